// The excursion boat from its other side, after the party: steel bars now weigh the cabin down.
#pragma once

#include "script/level_funcs.h"

namespace party2 {

// Builds the boat's room, sets out its pieces at their starting cells and keeps pointers to those
// that the behaviour code reads or moves later. models() has to run before prog_init(), which goes
// through these pointers while it sets up its updates. Positions are cells counted from 0 at the
// top left, x before y, and a shape's text spreads right and down from there. The guests' own
// cells merely park them, as their pictures are placed from the cabin's position.
struct Party2Models : Level {
    Model *ocel = nullptr, *glass1 = nullptr, *glass_plate = nullptr, *kuk = nullptr, *ruka = nullptr;
    // The drawing code shifts a guest by the cabin's position plus 3 or 9 across and 1 down, less
    // its own. For kuk at 22, 16 and the cabin at 19, 15, window 1 gives no shift and window 2
    // gives 19 + 9 - 22 = 6 to the right.
    Model *frkavec = nullptr, *hnat = nullptr, *lahev = nullptr, *frk = nullptr, *kabina = nullptr;

    void models() override {
        createRoom(52, 33, "party1-p.jpg");
        setRoomWaves(5, 10, 5);

        // The 33 rows of 52 characters must match the size given to createRoom. Row 19 is the
        // deck, with a gap at x 23 to 29 that the cabin's lowest row fills exactly, so gap and
        // cabin have to be moved together.
        room = addModel("item_fixed", 0, 0, "party2-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXX.XXXXXXXXXXXX..XXXXXXXXX..XXXXXXXXXX
XXXXXXXXXXXXXX....XXXXXX..XX....XXXXXXX....XXXXXXXXX
XXXXXX..X..X........XX............XXX........XXXXXXX
XXXXXX.............................X...........XXXXX
XXXX.............................................XXX
XX...............................................XXX
XX................................................XX
XX................................................XX
XX.................................................X
X..................................................X
X..................................................X
X..................................................X
X..................................................X
....................................................
....................................................
XX................................................XX
XXXXXXXXXXXXXXXXXXXXXXX.......XXXXXXXXXXXXXXXXXXXXXX
X..................................................X
X..................................................X
X..................................................X
X...X...X.....X..X...X..X.......X...X....X....X....X
X...X...X..X..X..X.X.X..X...X...X...X....X....X....X
X..................................................X
...................................................X
..XXX..X......X....X.X..X.......X........X........X.
...XX.XXXX.XXXXXX.XXXXXXXXXXXXXXXXXXXX.XXXXXXXXXXXX.
....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX..
.....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX..
X..XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // What is seen behind the windows; like the guests, it sits in a closed gap of the cabin
        addModel("item_light", 19, 15, "kabina_okna.png", R"(
........
.......X)");
        // The steel
        ocel = addModel("item_heavy", 5, 25, "1-ocel.png", R"(
XXXXXXXXXX
X...X.X..X)");
        // Glasses
        addModel("item_light", 12, 21, "sklenicka_pr.png", R"(
X)");
        // The eight glasses fill x 6 to 13 on row 21, one above each cell of the tray on row 22,
        // though they are not added in that order.
        addModel("item_light", 10, 21, "sklenicka_lezici.png", R"(
X)");
        addModel("item_light", 13, 21, "sklenicka_rozb.png", R"(
X)");
        addModel("item_light", 11, 21, "sklenicka_pr.png", R"(
X)");
        // The one glass that wobbles
        glass1 = addModel("item_light", 7, 21, "sklenicka_00.png", R"(
X)");
        addModel("item_light", 6, 21, "sklenicka_pr.png", R"(
X)");
        addModel("item_light", 9, 21, "sklenicka_pr_roz.png", R"(
X)");
        // On row 25 the cells 1 to 4 are free between the wall and the steel, which begins at x 5.
        big = addFish("fish_big", 1, 25, LOOK_RIGHT);
        // Steel bars on the cabin's roof
        for (int x : {23, 26, 29}) addModel("item_heavy", x, 12, "14-ocel.png", "X\nX\nX");
        // The tray
        glass_plate = addModel("item_light", 6, 22, "tacek_00.png", R"(
XXXXXXXX)");
        // Starts on the row just above the big one, where a post at x 4 leaves the cells 1 to 3
        // free.
        small = addFish("fish_small", 1, 24, LOOK_RIGHT);
        // The eighth glass
        addModel("item_light", 8, 21, "sklenicka_roz.png", R"(
X)");
        // A peeping guest
        kuk = addModel("item_light", 22, 16, "kuk_00.png", R"(
X)");
        // A waving hand
        ruka = addModel("item_light", 21, 17, "ruka_00.png", R"(
X)");
        // The guest with the party horn
        frkavec = addModel("item_light", 23, 17, "frkavec_00.png", R"(
X)");
        // A leg
        hnat = addModel("item_light", 25, 17, "hnat_00.png", R"(
X)");
        // A bottle
        lahev = addModel("item_light", 27, 17, "lahev_00.png", R"(
X)");
        // The horn, unrolled
        frk = addModel("item_light", 29, 17, "frk_00.png", R"(
X)");
        // The cabin
        kabina = addModel("item_light", 19, 15, "kabina_.png", R"(
.XXXXXXXXXXXX.
..X.XXX.X.XXX.
XX.X.X.X.X.XXX
XXXXXXXXXXXXXX
....XXXXXXX...)");
    }
};

}  // namespace party2
