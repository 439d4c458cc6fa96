// Left over from a war: a parrot in a corridor, an elk in a cave, cartridges and steel.
#pragma once

#include "script/level_funcs.h"

namespace elk {

// Sets out the figures and keeps pointers to those the scripts drive; the other items are added
// without one.
struct ElkModels : Level {
    // Null until models() has run, so updates that use these figures must be set up after it.
    Model *papouch = nullptr, *snecik = nullptr, *loos = nullptr;

    void models() override {
        createRoom(45, 32, "deutsche-pozadi.jpg");
        setRoomWaves(5, 10, 5);

        // Each X is an occupied cell, and x and y give the top left corner of a shape, with y
        // growing downwards. The parrot at 17, 8 fills rows 8 and 9 and so stands on the wall in
        // row 10. The hook's foot at 31, 19 rests on the antler cell at 31, 20. Move one figure
        // and whatever leans on it loses its support.
        room = addModel("item_fixed", 0, 0, "deutsche-okoli.png", R"(
.............................................
.............................................
....XX....XX.................................
....XX....XX.................................
XXXXXX....XXXXXXXXXXXX.......................
XXXXXX....XXXXXXXXXXXX.......................
X....X....X.....X............................
X............................................
X............................................
X............................................
XXXXX.XXXX.XXXXX.XXXXX..............XX...X...
XXXXXXXXXXXXXXXXXXXXXX...............XX.XX...
XXXXXXXXXXXXXXXXXXXXXX...........XXXXXXXXX...
XXXXXXXXXXXXXXXXXXX...........XXXXXXXXXXXX...
XXXXXXXXXXXXXXXX.............XXXX.....XXXX...
XXXXXXXXXXXXXX..............XXX........XXXXXX
XXXXXXXXXXXXX..............XXXX........XXXX..
XXXXXXXXXXXX..............XXXXX........XXX...
XXXXXXXXXXXX.............XXXX..........XX....
XXXXXXXXXXXX............XXX............XX....
XXXXXXXXXXXXX...........X..............XX....
XXXXXXXXXXXXX..........................XX....
XXXXXXXXXXXXXX.........................XX....
XXXXXXXXXXXXXXX........................XX....
XXXXXXXXXXXXXXXX.......................XX....
XXXXXXXXXXXXXXXXX......................XX....
XXXXXXXXXXXXXXXXXX................XXXXXX.....
XXXXXXXXXXXXXXXXXXX...............XXX........
XXXXXXXXXXXXXXXXXXXX........XXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXX......XXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The parrot
        papouch = addModel("item_light", 17, 8, "papoucha_00.png", R"(
XX.
XXX)");
        // The snail
        snecik = addModel("item_light", 11, 1, "maly_snek_00.png", R"(
X)");
        // The elk
        loos = addModel("item_light", 29, 20, "los_00.png", R"(
.XX.XX.
XXX.XXX
XXXXXXX
XXX.XXX
.XXXXX.
..XXXX.
.XXXX..
.XX....)");
        // The steel hook on its antlers
        addModel("item_heavy", 31, 15, "4-ocel.png", R"(
XX
X.
X.
X.
X.)");
        big = addFish("fish_big", 34, 17, LOOK_LEFT);
        // She starts 21 columns to the left of the elk's corner, so the meeting, which needs her
        // within 2 of him, has to wait until she swims over.
        small = addFish("fish_small", 8, 8, LOOK_RIGHT);
        // A cartridge
        addModel("item_light", 13, 8, "naboj.png", R"(
X
X)");
        // The steel on the shelf
        addModel("item_heavy", 29, 6, "9-ocel.png", R"(
XXX.....
..XXXX..
..X..XX.
..XX..X.
...XX.X.
....XXXX)");
        // A cartridge that stands on the parrot
        addModel("item_light", 17, 6, "naboj.png", R"(
X
X)");
    }
};

}  // namespace elk
