// A cluttered boiler room: a broom on a ledge, a heavy bracket across the middle, coal and wood all over.
#pragma once

#include "script/level_funcs.h"

namespace broom {

// Builds the starting layout of the boiler room and keeps a pointer to the one loose object the
// script watches. Broom derives from this type and reads room as soon as prog_init() runs, so
// models() has to come first. The script also compares the broom's place with fixed cells, so
// ledges and script must change together.
struct BroomModels : Level {
    // Both ledges begin at column 15 and the sketch is three cells wide, so at X 12 it fills
    // columns 12 to 14, just past their ends. The script tests for that place.
    Model* metla = nullptr;

    void models() override {
        createRoom(36, 33, "koste-p.jpg");
        setRoomWaves(3, 10, 5);

        // The upper ledge is row 11, and the broom, five rows high from row 6, stands on it. Rows
        // 24 and 25 are open to the right edge.
        room = addModel("item_fixed", 0, 0, "koste-w.png", R"(
....................................
XXXXX..XXXXXXXXXX...XXXXXXXXX.XXXXXX
XXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXX.......................XX
XXXXXXXXXXX.......................XX
X.................................XX
X.................................XX
XXXXX.............................XX
X..............XXXXXXXXXXXXXX.....XX
X.................................XX
X.................................XX
X.................................XX
X................................XXX
X................................XXX
X..............XXXXXXXXXXXXXXX...XXX
X................................XXX
X................................XXX
X................................XXX
X................................XXX
X................................XXX
X.................................XX
X...................................
X...................................
XXXXXXXXXXXXXXXXXXXXXXX.......XXXXXX
XXXXXXXXXXXXXXXXXXXXXXXX......XXXXXX
XXXXXXXXXXXXXXXXXXXXXXXX.X....XXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX.XXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The heavy bracket
        addModel("item_heavy", 7, 18, "koste-1-tmp.png", R"(
XXXXXXXXXXXXXXXXXXXXXXX
......................X
......................X
......................X
......................X
......................X
......................X)");
        // The broom
        metla = addModel("item_light", 21, 6, "koste_00.png", R"(
.X.
.X.
.X.
XXX
XXX)");
        // Coal
        addModel("item_light", 11, 25, "uhli_b.png", R"(
X)");
        // Coal
        addModel("item_light", 12, 25, "uhli_c.png", R"(
X)");
        // Coal
        addModel("item_light", 17, 25, "uhli_d.png", R"(
X)");
        // Coal
        addModel("item_light", 9, 25, "uhli_a.png", R"(
X)");
        // A heavy piece
        addModel("item_heavy", 15, 25, "koste-10-tmp.png", R"(
X)");
        // Another heavy piece
        addModel("item_heavy", 20, 25, "koste-8-tmp.png", R"(
X)");
        // Wood
        addModel("item_light", 6, 17, "drevo_a.png", R"(
XXX)");
        // Wood
        addModel("item_light", 12, 17, "drevo_b.png", R"(
XXX)");
        // He starts right under the bar of the bracket, which fills row 18 from column 7 to 29. No
        // wall or other object supports it: its leg ends at row 24, above the gap in the floor, so
        // he carries it from the start.
        big = addFish("fish_big", 17, 19, LOOK_LEFT);
        small = addFish("fish_small", 2, 18, LOOK_RIGHT);
        // The coal bucket
        addModel("item_light", 3, 8, "uhlak.png", R"(
XXXX.
XXXXX)");
    }
};

}  // namespace broom
