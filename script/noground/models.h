// Four cells of wall in open water. What shuts the fish in is a steel frame, and it can be moved.
#pragma once

#include "script/level_funcs.h"

namespace noground {

struct NogroundModels : Level {
    void models() override {
        createRoom(19, 19, "noground-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "noground-w.png", R"(
...............
...............
...............
...............
....X..........
...............
...............
...............
...............
...X........X.X)");
        // The frame
        addModel("item_heavy", 2, 4, "noground-1-tmp.png", R"(
X....XXXXXXXXXX
X.............X
X.............X
X.............X
XXXX..........X
...X..........X
...X..........X
...X..........X
.XXX..........X
.X............X
.X....XXXX....X
.XX...X..X....X
..XXXXX..XXXXXX)");
        big = addFish("fish_big", 6, 6, LOOK_RIGHT);
        small = addFish("fish_small", 7, 8, LOOK_RIGHT);
        // A horseshoe
        addModel("item_light", 12, 11, "podkova.png", R"(
X.X
X.X
XXX)");
        // A hammer
        addModel("item_light", 6, 10, "kladivo.png", R"(
.X.
.X.
.X.
XXX)");
        // A poker
        addModel("item_light", 12, 8, "pohr.png", R"(
XX
.X
.X
.X
.X)");
        // A canister
        addModel("item_light", 14, 13, "kanystr.png", R"(
.X
XX
XX)");
    }
};

}  // namespace noground
