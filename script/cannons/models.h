// Two gun decks and the hold of a warship, with a way out at either end of each deck.
#pragma once

#include "script/level_funcs.h"

namespace cannons {

struct CannonsModels : Level {
    Model *delo1 = nullptr, *delo3 = nullptr, *delo2 = nullptr, *delo4 = nullptr;

    void models() override {
        createRoom(30, 27, "dela-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "dela-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XX..........................XX
XX..........................XX
XX..........................XX
XX..........................XX
..............................
..............................
..............................
XX..........................XX
XXXXXXXXXX.............XXXXXXX
XX...................XX.....XX
XX.................XX.......XX
.................XX...........
...............XX.............
..............................
XX...XX................XX...XX
XXXXXXXXXX..........XXXXXXXXXX
XXX..........XX............XXX
XXX............XX..........XXX
XXX..............XX........XXX
XXX................XX......XXX
XXXX......................XXXX
XXXXX....................XXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // Steel on the middle deck, left
        addModel("item_heavy", 3, 15, "ocel-1.png", R"(
XX
XX)");
        // The upper left cannon
        delo1 = addModel("item_light", 2, 2, "delo_00.png", R"(
XXXXX.
XX..XX
....XX)");
        // Steel on the middle deck, right
        addModel("item_heavy", 25, 15, "ocel-1.png", R"(
XX
XX)");
        // Steel on the upper deck, left
        addModel("item_heavy", 4, 8, "ocel-1.png", R"(
XX
XX)");
        // Steel on the upper deck, right
        addModel("item_heavy", 24, 8, "ocel-1.png", R"(
XX
XX)");
        // The upper right cannon
        delo3 = addModel("item_light", 22, 2, "delorev_00.png", R"(
.XXXXX
XX..XX
XX....)");
        // A barrel in the hold
        addModel("item_light", 11, 21, "sud.png", R"(
XX
XX
XX)");
        // A barrel that both fish hold up
        addModel("item_light", 16, 4, "sud.png", R"(
XX
XX
XX)");
        // The sword
        addModel("item_light", 12, 16, "mec.png", R"(
....X..
XXXXXXX
....X..)");
        small = addFish("fish_small", 14, 7, LOOK_RIGHT);
        big = addFish("fish_big", 17, 7, LOOK_LEFT);
        // An axe
        addModel("item_light", 9, 13, "sekera.png", R"(
XX
X.
X.
X.)");
        // The lower left cannon
        delo2 = addModel("item_light", 1, 13, "delo_00.png", R"(
XXXXX.
XX..XX
....XX)");
        // The lower right cannon
        delo4 = addModel("item_light", 23, 13, "delorev_00.png", R"(
.XXXXX
XX..XX
XX....)");
        // Cannonballs
        addModel("item_light", 9, 23, "koulea.png", R"(
X)");
        addModel("item_light", 10, 23, "kouleb.png", R"(
X)");
        addModel("item_light", 11, 20, "koulec.png", R"(
X)");
        addModel("item_light", 8, 9, "kouled.png", R"(
X)");
    }
};

}  // namespace cannons
