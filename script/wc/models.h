// A flooded closet: the toilet stands over its drain, and a long steel bar before the way out.
#pragma once

#include "script/level_funcs.h"

namespace wc {

struct WcModels : Level {
    void models() override {
        createRoom(23, 22, "wc-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "wc-w.png", R"(
.......................
.......................
X......................
XXXXX.XXXXX.XXXXX.XXXXX
XXXXXXXXXXXXXXXXX.XXXXX
XXXXXXXXXXXXXXXXX.XXXXX
XXXXXXXXXXX.......XXXXX
XX.XXXXXX..............
X......................
.................XX....
.................XXX...
.................XXXXXX
.................XXXXXX
.................XXXXXX
.................XXXXXX
.......................
.................XXXXXX
..XXXXXX.........XXXXXX
XXXXXXXXXXXX.....XXXXXX
XXXXXXXXXXXXX...XXXXXXX
XXXXXXXXXXXXX...XXXXXXX
XXXXXXXXXXXXXX..XXXXXXX)");
        // The toilet
        addModel("item_light", 11, 9, "hajzl.png", R"(
.....X
.....X
.....X
.....X
.....X
XXXXXX
XXXXXX
.XXXX.
..XXX.
.XXXXX)");
        // The block
        addModel("item_light", 16, 7, "hajzlak.png", R"(
XX
XX)");
        // The short steel bar
        addModel("item_heavy", 17, 3, "3-ocel.png", R"(
X
X
X
X)");
        // The long steel bar
        addModel("item_heavy", 1, 8, "4-ocel.png", R"(
X
X
X
X
X
X
X
X
X
X)");
        small = addFish("fish_small", 7, 12, LOOK_RIGHT);
        big = addFish("fish_big", 7, 9, LOOK_RIGHT);
    }
};

}  // namespace wc
