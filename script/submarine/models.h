// A sunken submarine: the small fish is shut inside the hull, the big one floats above it before a mirror.
#pragma once

#include "script/level_funcs.h"

namespace submarine {

struct SubmarineModels : Level {
    Model *peri = nullptr, *lahev = nullptr, *naboj = nullptr, *zrcadlo = nullptr;

    void models() override {
        createRoom(37, 15, "zrc-p.jpg");
        setRoomWaves(6, 10, 5);

        room = addModel("item_fixed", 0, 0, "zrc-w.png", R"(
..................................
..................................
..................................
................................XX
..............................XXXX
...XXXXX.XXXXXX..XXXXX.XXXXXXXXXX.
.........X.....................XX.
.XXX...........................XXX
.XXX.XXXXXXX..XXXXXXXXXXXXXXXXXXXX
..XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.
...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.
..............................XXXX
................................XX)");
        // The periscope
        peri = addModel("item_heavy", 21, 2, "peri_00.png", R"(
XX.
.X.
.X.
.X.
.X.
.XX)");
        // A cross
        addModel("item_light", 8, 5, "kriz.png", R"(
X)");
        // The bottle
        lahev = addModel("item_light", 8, 6, "lahev.png", R"(
X
X)");
        // The torpedo
        naboj = addModel("item_light", 13, 7, "naboj.png", R"(
XX)");
        // A nut
        addModel("item_light", 27, 7, "matka_a.png", R"(
X)");
        small = addFish("fish_small", 17, 7, LOOK_LEFT);
        big = addFish("fish_big", 3, 2, LOOK_RIGHT);
        // The mirror comes last, so that all it reflects is drawn before it
        zrcadlo = addModel("item_light", 11, 2, "zrcadlo.png", R"(
XX
XX
XX)");
    }
};

}  // namespace submarine
