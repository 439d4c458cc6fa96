// A chamber of pipes and cans, with a tap and a pink duck.
#pragma once

#include "script/level_funcs.h"

namespace duckie {

struct DuckieModels : Level {
    Model* kohoutek = nullptr;

    void models() override {
        createRoom(27, 21, "odpadky-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "odpadky-w.png", R"(
XXXXXXX....XXXXXXXXXXXXXXXX
XXXXXXX....XXXXXXXXXXXXXXXX
XXXXXXX.XX.XXXXXXXXXXXXXXXX
XXXXXXX.XX.XXXXXXXXXXXXXXXX
XXXXXXX.XX.XXXXXXXXXXXXXXXX
XXXXXXX.XX............XXXXX
XXXX..................XXXXX
XXX....................XXXX
XXX....................XXXX
XXX......................XX
XXX......................XX
XXX......................XX
XXX......................XX
XXXXXXXXX....XXXXXXX...XXXX
XXX..........X..........XXX
XXX..........X...........XX
XXX....XXXXXXXXXXXXXX....XX
.......XXXXXXXXXXXXXX......
.......XXXXXXXXXXXXXXX.....
XXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        small = addFish("fish_small", 9, 12, LOOK_LEFT);
        big = addFish("fish_big", 16, 8, LOOK_LEFT);
        // Two bends of pipe
        addModel("item_light", 11, 10, "roura_m.png", R"(
X.
XX)");
        addModel("item_light", 8, 10, "roura_st.png", R"(
XXX
X..
X..)");
        // A can
        addModel("item_light", 5, 12, "cola.png", R"(
XX)");
        // A board
        addModel("item_light", 8, 9, "prkno.png", R"(
XXXX)");
        // The tap
        kohoutek = addModel("item_light", 11, 6, "kohoutek.png", R"(
.X
XX
X.)");
        // The pink duck
        addModel("item_light", 15, 10, "kachna.png", R"(
XX..
XXXX
.XXX)");
        // A can
        addModel("item_light", 14, 9, "cola.png", R"(
XX)");
        // An arch of pipe
        addModel("item_light", 14, 6, "roura_v.png", R"(
XXXXXX
X....X)");
        // Steel scrap
        addModel("item_heavy", 19, 7, "odpadky-11-tmp.png", R"(
.X.
.X.
.X.
.X.
.X.
XXX)");
        // The can above the channels
        addModel("item_light", 8, 1, "cola.png", R"(
XX)");
    }
};

}  // namespace duckie
