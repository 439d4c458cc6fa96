// A small hollow in the reef, crowded with creatures. The only way out is through the floor.
#pragma once

#include "script/level_funcs.h"

namespace society {

struct SocietyModels : Level {
    Model *valec = nullptr, *kun = nullptr, *rybusa = nullptr, *sepie = nullptr, *krab4 = nullptr, *krab3 = nullptr;
    Model *krab2 = nullptr, *snek = nullptr, *krab1 = nullptr;

    void models() override {
        createRoom(24, 14, "mikro-p.jpg");
        setRoomWaves(4, 10, 5);

        room = addModel("item_fixed", 0, 0, "mikro-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXX
XXXX.................XXX
XXX....................X
XXXXXXXX...............X
XXX....................X
XX.....................X
X.......XXX.....XXX....X
X.......XXX.....XXX....X
X..............XXX.....X
XX.............XX......X
XXXXXXX....XXXXX......XX
XXXXXXX.XXXXXX.......XXX
XXXXXXX.XXXXX.......XXXX
XXXXXXXXXXXXX......XXXXX)");
        small = addFish("fish_small", 15, 3, LOOK_LEFT);
        big = addFish("fish_big", 2, 7, LOOK_RIGHT);
        // The steel column
        valec = addModel("item_heavy", 6, 7, "mikro-3-tmp.png", R"(
X
X
X)");
        // A steel bar
        addModel("item_heavy", 13, 1, "mikro-4-tmp.png", R"(
XXXXX)");
        // The seahorse
        kun = addModel("item_light", 18, 3, "konik_00.png", R"(
X
X)");
        // The little fish
        rybusa = addModel("item_light", 17, 2, "rybicka_h_00.png", R"(
XX)");
        // The cuttlefish
        sepie = addModel("item_light", 15, 5, "sepijka_00.png", R"(
XXXX)");
        // Three of the hermit crabs
        krab4 = addModel("item_light", 13, 3, "poustevnicek_b_00.png", R"(
XX.
.XX)");
        krab3 = addModel("item_light", 10, 3, "poustevnicek_z_00.png", R"(
XX.
.XX)");
        krab2 = addModel("item_light", 9, 4, "poustevnicek_f_00.png", R"(
XX.
.XX)");
        // The snail
        snek = addModel("item_light", 7, 2, "maly_snek_00.png", R"(
X)");
        // The fourth hermit crab
        krab1 = addModel("item_light", 4, 5, "poustevnicek_m_00.png", R"(
XX.
.XX)");
    }
};

}  // namespace society
