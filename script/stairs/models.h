// A staircase with a shell at its foot and a potted plant near the way out.
#pragma once

#include "script/level_funcs.h"

namespace stairs {

// Only the models that the script refers to get a pointer; the plant and the furniture are added
// and not kept. Both pointers are null until models() has run.
struct StairsModels : Level {
    Model *plzik = nullptr, *snecek = nullptr;

    void models() override {
        // Columns and rows count from 0 at the upper left. The shell placed at 6, 25 fills columns
        // 6 and 7 of row 25 and column 7 of row 26, right above the floor in row 27.
        createRoom(40, 30, "schody-p.jpg");
        setRoomWaves(5, 10, 5);

        // The 30 rows of 40 characters match the size given to createRoom. They have to start at
        // the left margin: a raw string keeps its spaces, so an indent would become part of the
        // map.
        room = addModel("item_fixed", 0, 0, "schody-w.png", R"(
........................................
........................................
XXXXXXXXXX.............XXX....XXXXXXXXXX
XXXXXXXXXXX..XXXXX...XXXXXX...XXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
.....XXXXXXXXXXXXXXXXXXXXXXX......XXXXXX
............XXXXXXX...................XX
..............XXXXX...................XX
XXXX..................................XX
XXXXXX................................XX
XXXXXXXX..............................XX
XXXXXXXXXX............................XX
XXXXXXXXXXX.XXXXXXXX............XXXXXXXX
XXXXXXXXXXXXXXXXXXXX..........XXXXXXXXXX
XXXXXXXXXXXXXXXXXXXX........XXXXXXXXXXXX
XX........................XXXXXX......XX
XX......................XXXXXX........XX
XX....................XXXXXX............
XX..................XXXXXX..............
XX................XXXXXX................
XX..............XXXXXX..................
XX............XXXXXX..................XX
XX..........XXXXXX....................XX
XX........XXXXXX......................XX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The shell
        plzik = addModel("item_light", 6, 25, "plz_00.png", R"(
XX
.X)");
        // The potted plant
        addModel("item_light", 9, 10, "lebeda.png", R"(
X
X
X
X)");
        // Both fish start in column 6, as the shell does, and above it.
        small = addFish("fish_small", 6, 22, LOOK_RIGHT);
        big = addFish("fish_big", 6, 20, LOOK_RIGHT);
        // The table
        addModel("item_light", 30, 23, "stul.png", R"(
XXXXXXX
.X...X.
.X...X.
.X...X.)");
        // A chair
        addModel("item_light", 34, 20, "zidle_m.png", R"(
X..X
X..X
XXXX
...X
...X)");
        // The other chair
        addModel("item_light", 29, 20, "zidle_v.png", R"(
X..X
X..X
XXXX
X...
X...)");
        // The snail
        snecek = addModel("item_light", 15, 2, "snek_00.png", R"(
XXXXXX
...XXX)");
    }
};

}  // namespace stairs
