// A ruined corner of the city. The passage to its only door is paved with holes.
#pragma once

#include "script/level_funcs.h"

namespace pavement {

// Builds the ruined corner and sets its loose pieces on the posts and ledges of the wall text,
// keeping pointers to some of them. models() has to run before prog_init(), whose updates go
// through vladce, xichtik and chobot. Most of the balance lies in matching numbers: a piece's
// lowest row is one less than the row of what holds it up, so changing the wall text or a position
// can leave a piece without its support.
struct PavementModels : Level {
    Model *vladce = nullptr, *xichtik = nullptr, *val1 = nullptr, *val2 = nullptr, *val3 = nullptr, *chobot = nullptr;

    void models() override {
        createRoom(47, 36, "diry-p.jpg");
        setRoomWaves(5, 10, 5);

        // Rows 18 and 19 run out to the left edge and form the door, two cells high. Row 33 is the
        // pavement, where single wall cells alternate with gaps one cell wide.
        room = addModel("item_fixed", 0, 0, "diry-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXX............X............................XXX
XXX............X............................XXX
XXX............X............................XXX
XXXXXXXXXXX...XX............................XXX
XXX..............................X.X.X.X....XXX
XXX.........................................XXX
XXX.........................................XXX
XXX.........................................XXX
XXX...............X.X.X.....................XXX
XXX.........................................XXX
XXX.........................................XXX
XXX.......XXX...XX..........................XXX
XXX.......XXX...XX..................X.......XXX
XXX.......XXXXXXXX..........................XXX
XXXXXXXX..XXX...............................XXX
XXX.......X.................................XXX
.......................................X....XXX
............................................XXX
XXX..X.X..X.XX..............................XXX
XXX..X.XXXXXXX.......XXXXX..................XXX
XXX..X.X.............XXXXX..................XXX
XXX..XXX.............XXXXX..................XXX
XXX..................XXXXXXXXX..............XXX
XXX..................XXXXXXXXX..............XXX
XXX..................XXXXXXXXX..............XXX
XXX..........X..........XXX.................XXX
XXX.....................XXX.........X.......XXX
XXX............X........XXX.................XXX
XXX.....................XXX.................XXX
XXX.....................XXX.................XXX
XXX.....................XXX.................XXX
XXXX.X.X.X.X.X.X.X.X.X.XXXXX.X.X.X.X.X.X.X.XXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // A stack of four parapet bars
        addModel("item_light", 35, 27, "atikaa.png", R"(
XXXX)");
        // Lies on the first bar, which itself rests on a single wall cell at 36, 28.
        addModel("item_light", 35, 26, "atikab.png", R"(
XXXX)");
        // Set one cell to the right of the others, so it covers x 36 to 39 and its last cell juts
        // out over the bar below.
        addModel("item_light", 36, 25, "atikac.png", R"(
XXXX)");
        addModel("item_light", 35, 24, "atikad.png", R"(
XXXX)");
        // The statue head
        vladce = addModel("item_light", 40, 30, "hlava_00.png", R"(
XX
XX
XX)");
        // A lintel
        addModel("item_light", 24, 17, "preklad.png", R"(
XXXXX
.XXX.
..X..)");
        // A bridge
        addModel("item_light", 33, 3, "most.png", R"(
XXXXXXX
XXXXXXX
X.X.X.X)");
        // The small head
        xichtik = addModel("item_light", 15, 32, "hlava_m-_00.png", R"(
X)");
        // Three upright pieces of steel
        val1 = addModel("item_heavy", 26, 22, "diry-9-tmp.png", R"(
X
X)");
        // Covers rows 12 and 13 and stands on the lone wall cell at 36, 14.
        val2 = addModel("item_heavy", 36, 12, "diry-10-tmp.png", R"(
X
X)");
        // Likewise covers rows 16 and 17, above the lone wall cell at 39, 18.
        val3 = addModel("item_heavy", 39, 16, "diry-11-tmp.png", R"(
X
X)");
        // A steel arch
        addModel("item_heavy", 20, 19, "diry-12-tmp.png", R"(
.XXXXX.
XX...XX)");
        // A steel hook
        addModel("item_heavy", 12, 18, "diry-13-tmp.png", R"(
XX
X.)");
        // A flat piece of steel
        addModel("item_heavy", 18, 9, "diry-14-tmp.png", R"(
XX)");
        // The capital of a column
        addModel("item_light", 9, 3, "hlavice.png", R"(
XXX
.X.)");
        // Its base
        addModel("item_light", 12, 23, "patka.png", R"(
.X.
.X.
.X.
XXX)");
        // Three pieces of its shaft
        addModel("item_light", 20, 9, "sloupek_a.png", R"(
XXX)");
        // Fills x 7 from row 17 to row 19, exactly between the wall above and the post below, and
        // so bars the straight way to the door. The other way there is the shaft at x 3 and 4,
        // which comes up from the bottom of the room.
        addModel("item_light", 7, 17, "sloupek_b.png", R"(
X
X
X)");
        // Lies on the ledge of row 5, inside the small chamber at the top left.
        addModel("item_light", 6, 4, "sloupek_c.png", R"(
XXX)");
        // The octopus
        chobot = addModel("item_light", 13, 30, "chobotnice_00.png", R"(
X...X
XXXXX)");
        // A small snail
        addModel("item_light", 15, 28, "maly_snek_00.png", R"(
X)");
        // Both fish start at x 27 in the open middle of the room, facing the side with the door,
        // this one two rows above the other.
        small = addFish("fish_small", 27, 10, LOOK_LEFT);
        big = addFish("fish_big", 27, 12, LOOK_LEFT);
    }
};

}  // namespace pavement
