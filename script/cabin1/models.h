// The First Mate's Cabin: three chambers, a shaft and a passage to the outside.
#pragma once

#include "script/level_funcs.h"

namespace cabin1 {

struct Cabin1Models : Level {
    Model *truhla = nullptr, *papouch = nullptr, *chobot = nullptr, *lebka = nullptr, *trubka = nullptr;
    Model* poklop = nullptr;

    void models() override {
        createRoom(24, 22, "kajuta1p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "kajuta1w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXX
XXX..................XXX
XXX.................XXXX
XXX..................XXX
XXX..................XXX
XXX..................XXX
XXX....X.............XXX
XXX....XXXX.....XXXXXXXX
XXX....X.............XXX
XXX....X.............XXX
XXX....X.............XXX
XXX....X......XXXXXXXXXX
XXX....X.............XXX
X......X.............XXX
X....................XXX
X............XXXXXXXXXXX
XXX....XXXXX............
XXX.....................
XXX..............XXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXX)");
        // The chest
        truhla = addModel("item_light", 2, 15, "truhla.png", R"(
XX
XX)");
        // The skeleton of a parrot
        papouch = addModel("item_light", 8, 15, "papoucha_00.png", R"(
XX.
XXX)");
        // The lamp
        addModel("item_light", 16, 2, "lampa.png", R"(
XXXXX
X....)");
        // The octopus
        chobot = addModel("item_light", 3, 5, "chobotnice_00.png", R"(
X...X
XXXXX)");
        // The skull
        lebka = addModel("item_light", 13, 10, "lebzna.png", R"(
XX
.X)");
        // The upright pipe
        trubka = addModel("item_heavy", 14, 14, "trubka1.png", R"(
X
X)");
        // The lying pipe, a hatch between the upper and the middle chamber
        poklop = addModel("item_heavy", 10, 7, "trubka2.png", R"(
XXXXXXX)");
        small = addFish("fish_small", 17, 13, LOOK_LEFT);
        big = addFish("fish_big", 16, 14, LOOK_LEFT);
    }
};

}  // namespace cabin1
