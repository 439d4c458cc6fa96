// A long, low cave under a reef, with two snails on a shelf and a mussel in the passage to the left.
#pragma once

#include "script/level_funcs.h"

namespace reef {

struct ReefModels : Level {
    Model *matrace = nullptr, *lastura = nullptr, *snek1 = nullptr, *snek2 = nullptr, *dvere = nullptr;

    void models() override {
        createRoom(52, 15, "utes-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "utes-w.png", R"(
XXXXXXXXXXXXXXXXXXXXX................XX....XXXXXXXXX
XXXXXXXXXXXXXXXXXXXXX............XXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXX...........XXXXXXXXXXXXXXXXXXXXX
.XXXXXXXXXXXXXXXXXXX..........XXXXXXXXX.............
..XXXXXXXXXXXXXXXXX...........XXXX.................X
...XXXXXXXXXXXXXXX......XXXXXXX...................XX
....XXXXXXXXXXXXX................................XXX
.....XXXXXXXXXXX.........................XXXXXXXXXXX
......XXXXXXXXX..........................XXXXXXXXXXX
.......XXXXXX.......................................
..................................................XX
X................................................XXX
X......X.XXXXXXXX...............................XXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX........XXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The steel beam
        addModel("item_heavy", 20, 2, "1-ocel.png", R"(
XXXXX....
....X....
....XXXXX)");
        // The mattress
        matrace = addModel("item_light", 27, 12, "matrace.png", R"(
XXXX)");
        small = addFish("fish_small", 44, 4, LOOK_LEFT);
        big = addFish("fish_big", 43, 10, LOOK_LEFT);
        // The shell
        lastura = addModel("item_light", 5, 11, "plz_00.png", R"(
XX
.X)");
        // A snail
        snek1 = addModel("item_light", 41, 6, "malysnek_00.png", R"(
X)");
        // Another snail
        snek2 = addModel("item_light", 43, 6, "malysnek_00.png", R"(
X)");
        // The mussel
        dvere = addModel("item_light", 15, 10, "musla.png", R"(
X
X)");
    }
};

}  // namespace reef
