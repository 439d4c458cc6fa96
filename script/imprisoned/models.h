// A cramped cave in which both fish begin caged in corals, with an anemone, a snail and a seahorse.
#pragma once

#include "script/level_funcs.h"

namespace imprisoned {

struct ImprisonedModels : Level {
    Model *koral1 = nullptr, *koral2 = nullptr, *koral3 = nullptr, *elko = nullptr, *valec = nullptr;
    Model *sasanka = nullptr, *snek = nullptr, *konik = nullptr, *koral0 = nullptr;

    void models() override {
        createRoom(47, 39, "ncp-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "ncp-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXX.......XXXXXXXXX.....XXXXXXXXXXXXXXXXXXXXXX
XX..........................XXXXXXXXXXXXXXXXXXX
X............................XXXXXXXXXXXXXXXXXX
X.................XXXX..................XXXXXXX
X.................XXXXXXX................XXXXXX
X............XXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXX
X............XXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXX
X............XXXXXXXXXXXX...X..XXXXXXXXXXXXXXXX
XX...........XXXXXX............XXXXXXXXXXXXXXXX
XX...........XXXXXX..................XXXXXXXXXX
XXX..........X.......................XXXXXXXXXX
XXXX.........X.......................XXXXXXXXXX
XXXXX.X..............................XXXXXXXXXX
XXXXXXX..............................XXXXXXXXXX
X........................XXXX.X....XXXXXXXXXXXX
X................XXXXXXXXXXXX.X....XXXXXXXXXXXX
XXXXXXXXXX...XXXXXXXXXXXXXXXXXX....XXXXXXXXXXXX
XXXXX..XXX...XXX....XXXX..XXXXX....XXXXXXXXXXXX
XXXX........................................XXX
XXXX........................................XXX
XXXX........................................XXX
XXXX........................................XXX
XXXX......XXXX....XXXXXXXXXXXXXXXXXXXXXX....XXX
XXXX.....XXXX......XXXX...XXXXXXXXXXXXXX....XXX
XXXX.....XXXX................XXXXXXXXXXX....XXX
XXXX....XXXXXX..............................XXX
XXXX....XXXXXXXXXXXXXXXXX....XXXXXXXXXXX....XXX
XXXX....XXXXXXXXXXXXXXXXX......XXXXXXXXX....XXX
XXXX....XXXXXXXXXXXXXXXXX.......XXXXXXXX....XXX
........X.......................XXXXXXXX....XXX
.......XX.XXXXXXXXXXXXXXXX......XXXXXXXX....XXX
.................XXXXXX.........XXXXXXXX....XXX
XXX..............................XXXXXXXXXX.XXX
XXX...............................XXXXXXXXX.XXX
XXX...............................XXXXXXXXXXXXX
XXX..XXXX.XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXX.XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The red coral, her cage
        koral1 = addModel("item_light", 18, 11, "coral_cerv.png", R"(
XXXXXXX
X......
XXXXXXX
X......
XXXXXXX)");
        // The green coral, his cage
        koral2 = addModel("item_light", 24, 9, "koral_zel.png", R"(
X.X......
XXXXXXXXX
..X....XX
..X.....X
.XX.....X
.XX....XX)");
        // The white coral
        koral3 = addModel("item_light", 8, 15, "koral_bily.png", R"(
.X.....X.
XXXXXXXXX)");
        // The first of four steel bars
        addModel("item_heavy", 35, 20, "newcolorproblem-7-tmp.png", R"(
X
X
X)");
        // The steel L over the shaft
        elko = addModel("item_heavy", 39, 22, "newcolorproblem-11-tmp.png", R"(
XXXX
...X
...X
...X
...X)");
        // The cylinder that fits the pit
        valec = addModel("item_heavy", 11, 32, "newcolorproblem-12-tmp.png", R"(
X.
X.
XX
X.)");
        // A steel beam
        addModel("item_heavy", 18, 26, "newcolorproblem-13-tmp.png", R"(
XXXXXXXXXXXXXXX)");
        // The anemone
        sasanka = addModel("item_light", 17, 2, "sasanka_00.png", R"(
.X
.X)");
        // A steel peg
        addModel("item_heavy", 29, 8, "newcolorproblem-16-tmp.png", R"(
X
X)");
        // The snail
        snek = addModel("item_light", 25, 30, "maly_snek_00.png", R"(
X)");
        // The shell that the seahorse stands on
        addModel("item_light", 40, 21, "musle_troj.png", R"(
XXX)");
        // A big shell
        addModel("item_light", 41, 31, "shell_velka.png", R"(
XX
XX)");
        // The other three bars
        addModel("item_heavy", 36, 20, "newcolorproblem-7-tmp.png", R"(
X
X
X)");
        addModel("item_heavy", 37, 20, "newcolorproblem-7-tmp.png", R"(
X
X
X)");
        addModel("item_heavy", 38, 20, "newcolorproblem-7-tmp.png", R"(
X
X
X)");
        // A heap of corals
        addModel("item_light", 4, 9, "korala.png", R"(
XXXX
XXXX
.XX.
.XX.
.X..)");
        addModel("item_light", 5, 3, "koralb.png", R"(
.XX..
XXX..
XXX..
XXXXX
XXXXX
XXXXX)");
        addModel("item_light", 8, 3, "koralc.png", R"(
.XX..
XXXXX
XXXXX)");
        addModel("item_light", 12, 2, "korald.png", R"(
XX
XX)");
        // A small shell
        addModel("item_light", 23, 3, "shell1.png", R"(
X)");
        small = addFish("fish_small", 20, 12, LOOK_RIGHT);
        big = addFish("fish_big", 27, 12, LOOK_LEFT);
        // The seahorse
        konik = addModel("item_light", 41, 19, "konik_00.png", R"(
X
X)");
        // The long coral
        koral0 = addModel("item_light", 22, 4, "koral_dlouhy.png", R"(
XXXXXXXXXXX
..........X)");
    }
};

}  // namespace imprisoned
