// The Last Voyage: a longship seen from the side, with five of her crew still seated on the deck.
#pragma once

#include "script/level_funcs.h"

namespace viking1 {

struct Viking1Models : Level {
    Model *melodak1 = nullptr, *hlavni = nullptr, *basak = nullptr, *piskac = nullptr, *melodak2 = nullptr;
    Model* snecek = nullptr;

    void models() override {
        createRoom(36, 29, "drakar1-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "drakar1-w.png", R"(
...................................
...................................
..................X................
..................XX...............
..................XX...............
....XXXXXXXXXXXXXXXXXXXXXXXX.......
..................XX........X......
..................XX........X......
..................XX........X......
...XX..X..........XX........X......
..XXXX............XX........X......
....XX............XX........X......
..XXXX............XX........X......
....XX............XX........X......
....XX............XX...............
....XX............X.............X..
...XXX............X.............X..
...XXX.........................XXX.
..XXXX........................XXXX.
..XXXXX......................XXXXXX
..XXXXXXXXXXX................XXXXXX
..XXXXXXXXXXXXX..........XXXXXXXXXX
..XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
..XXXXXXXXXXXXXXXXXXXXXXXX...XXXXXX
..XXXXXXXXXXXXXXXXXXXXXXX.....XXXX.
...XXXXXX..XXXXXXXXXXXXXX.....XXXX.
...XXXXX....XXXXXXXXXXXXXX..XXXXX..
....XXXX....XXXXXXXXXXXXXXXXXXXXX..
.....XXXX..XXXXXXXXXXXXXXXXXXXXX...)");
        // The first melody singer
        melodak1 = addModel("item_light", 13, 17, "vik2_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The leader
        hlavni = addModel("item_light", 9, 16, "vik1_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The bass singer
        basak = addModel("item_light", 17, 18, "vik6_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The whistler
        piskac = addModel("item_light", 21, 18, "vik7_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The second melody singer
        melodak2 = addModel("item_light", 25, 17, "vik5_00.png", R"(
XXX
XXX
XXX
XXX)");
        small = addFish("fish_small", 21, 15, LOOK_LEFT);
        big = addFish("fish_big", 8, 11, LOOK_LEFT);
        // An axe
        addModel("item_light", 13, 14, "sekera1.png", R"(
XX..
XXXX
XX..)");
        // A shield seen edge-on
        addModel("item_light", 13, 11, "stit-na_vysku.png", R"(
X
X
X)");
        // A shield seen from the front
        addModel("item_light", 5, 7, "stit_zepredu.png", R"(
XX
XX
XX)");
        // The little snail on the whistler's head
        snecek = addModel("item_light", 21, 17, "maly_snek_00.png", R"(
X)");
        // A skull
        addModel("item_light", 26, 15, "lebzna1.png", R"(
XX
X.)");
        // An axe on the yard
        addModel("item_light", 24, 1, "sekera2.png", R"(
.X.
.X.
XXX
XXX)");
    }
};

}  // namespace viking1
