// A deep cave, cut in two by a steel pole that rests on a vase that rests on a bat.
#pragma once

#include "script/level_funcs.h"

namespace cave {

struct CaveModels : Level {
    Model *netopyr = nullptr, *tycka = nullptr, *das = nullptr, *blbec = nullptr, *rybka = nullptr, *vaza = nullptr;

    void models() override {
        createRoom(32, 28, "jeskyne-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "jeskyne-w.png", R"(
..XXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
.......XXXX..XXXX...XXXX..XXXXXX
X..........................XXXXX
X...........................XXXX
X............................XXX
XX...........................XXX
XX.....XXXXXXXXX..............XX
XX.....XXXXXXXX...............XX
XX......XXXXX......X.........XXX
X........XXX.......X.........XXX
X.........X........XX.......XXXX
X...........................XXXX
XX...........................XXX
XX...........................XXX
XXX.........................XXXX
XXX....XXX.................XXXXX
XXX............................X
XXXX...........................X
XXX............................X
XX........................X....X
XX...........XX..........XX....X
XXX..........XX..........XX....X
XXXXXXXXXX.........X...........X
XXXXXXXXXX.........X............
XXXXXXXXXXX........XX...........
XXXXXXXXXXX........XX.....XXXXXX
XXXXXXXXXXXXXXXXXXXXXX...XXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The bat
        netopyr = addModel("item_light", 18, 19, "netopejr_00.png", R"(
X.
XX
X.)");
        small = addFish("fish_small", 2, 1, LOOK_LEFT);
        big = addFish("fish_big", 2, 2, LOOK_LEFT);
        // The pole
        tycka = addModel("item_heavy", 10, 15, "tyc_00.png", R"(
XXXXXXXXXXXXXXXXX)");
        // The monster that shifts its colours
        das = addModel("item_light", 17, 7, "das-_00.png", R"(
XXXX
...X)");
        // A stalactite
        addModel("item_light", 18, 3, "krapnik3.png", R"(
X
X
X
X)");
        // An amphora
        addModel("item_light", 18, 24, "amfora.png", R"(
X
X)");
        // The red creature
        blbec = addModel("item_light", 11, 24, "zahavec_00.png", R"(
XXXX
.X..)");
        // The white fish
        rybka = addModel("item_light", 26, 18, "rybicka_h_00.png", R"(
XX)");
        // A little shell
        addModel("item_light", 12, 23, "muslicka.png", R"(
X)");
        // The vase under the pole
        vaza = addModel("item_light", 18, 16, "vazav_00.png", R"(
X
X
X)");
        // A red vase
        addModel("item_light", 18, 22, "vaza_cervena.png", R"(
X
X)");
    }
};

}  // namespace cave
