// Second Mate's Cabin: like the first mate's, but larger, and with a second parrot.
#pragma once

#include "script/level_funcs.h"

namespace cabin2 {

struct Cabin2Models : Level {
    Model *truhla = nullptr, *papouch = nullptr, *lampa = nullptr, *chobot = nullptr, *lebka = nullptr;
    Model *poklop = nullptr, *papzivy = nullptr;

    void models() override {
        createRoom(28, 24, "kajuta2p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "kajuta2w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXX.....................XXX
XXXX....................XXXX
XXXX.....................XXX
XXXX.....................XXX
XXXX.....................XXX
XXXX....X..............X.XXX
XXXX....XX...............XXX
XXXX....XX.XXXXX....XXXXXXXX
XXXX....X...............XXXX
XXXX....X................XXX
XXXX....X................XXX
XXXX....X..........XXXXXXXXX
XXXX....X......X.........XXX
XX.......X...............XXX
X........................XXX
X...............XXXXXXXXXXXX
XXXX....XXXXXXX.............
XXXX........................
XXXX........................
XXXX................XXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The chest
        truhla = addModel("item_light", 3, 16, "truhla.png", R"(
XX
XX)");
        // The skeleton of a parrot
        papouch = addModel("item_light", 8, 16, "papoucha_00.png", R"(
XX.
XXX)");
        // The lamp
        lampa = addModel("item_light", 20, 2, "lampa.png", R"(
XXXXX
X....)");
        // The octopus
        chobot = addModel("item_light", 4, 5, "chobotnice_00.png", R"(
XX..X
XXXXX)");
        // The skull
        lebka = addModel("item_light", 18, 11, "lebzna.png", R"(
XX
.X)");
        // The upright pipe
        addModel("item_heavy", 19, 15, "trubka1.png", R"(
X
X)");
        // The lying pipe, a hatch between the upper and the middle chamber
        poklop = addModel("item_heavy", 15, 8, "trubka2.png", R"(
XXXXXX)");
        small = addFish("fish_small", 21, 14, LOOK_LEFT);
        big = addFish("fish_big", 21, 15, LOOK_LEFT);
        // The parrot that is not quite dead
        papzivy = addModel("item_light", 11, 16, "pap-zivy_00.png", R"(
X..
XXX)");
    }
};

}  // namespace cabin2
