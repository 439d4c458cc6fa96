// The ship's galley. The big fish is shut in a chamber at the top right; the only way out is at the lower left.
#pragma once

#include "script/level_funcs.h"

namespace kitchen {

struct KitchenModels : Level {
    Model *zavazedlo2 = nullptr, *zavazedlo1 = nullptr, *papir = nullptr, *spindira = nullptr, *stolek = nullptr;
    Model *mecik = nullptr, *kreslak = nullptr;

    void models() override {
        createRoom(51, 34, "kuchyne-pozadi.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "kuchyne-okoli.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXX..........XXXXXX......XXXXXX...............XXX
XXX.............XXX.........XXXXX...............XXX
XX..........................XXXXX.....XXX.......XXX
X.....................XXXXXXXXXXX...............XXX
X..............................X................XXX
X........XXX...................X................XXX
X..............................X................XXX
X..............................X................XXX
X..............................X................XXX
X..............................XXXXXXXX..XXX....XXX
X........XXXXXXXXXXXXXXX.X......................XXX
X..........XXXXXXXXXX....X......................XXX
X........................XXXXXXXXXXXXXX.XXXXXXXXXXX
X...............................................XXX
X.................................................X
X.......................XXXXXXXXXXXXXXX...........X
X.....XXXXXXX.....................................X
X.................................................X
X............XXXXXXXX.............................X
XXXXXXX...XXXXXXXXXXX.............................X
.....XX.....XXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXX......X
...........XXXX.......XXXXXXXXXXXXXXX.....XX......X
X..........XXX..........XXXXXXXXXXX........X......X
X..........XXX.............................X......X
X..........XXX.............................X......X
X..........XXX.............................X......X
X..........XXX.............................X......X
X..........XX.....................................X
X.................................................X
X.................................................X
X.................................................X
X.........................XX......................X
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        big = addFish("fish_big", 32, 7, LOOK_RIGHT);
        small = addFish("fish_small", 2, 28, LOOK_RIGHT);
        // A steel bar in the corridor below the chamber
        addModel("item_heavy", 31, 11, "3-ocel.png", R"(
X
X)");
        // The right serving table, which drops across the corridor when pushed
        zavazedlo2 = addModel("item_light", 38, 6, "stolek-a.png", R"(
XX
X.
X.
XX)");
        // The left serving table
        zavazedlo1 = addModel("item_light", 36, 6, "stolek.png", R"(
XX
.X
.X
XX)");
        // A parchment
        papir = addModel("item_light", 38, 2, "mapa_v.png", R"(
XXX)");
        // A pot
        spindira = addModel("item_light", 23, 2, "hrnec.png", R"(
XX
XX)");
        // A small table
        stolek = addModel("item_light", 8, 3, "stolekv.png", R"(
XXXXX
..X..
..X..)");
        // A smaller table
        addModel("item_light", 3, 30, "stolekm.png", R"(
XXX
.X.
.X.)");
        // A barrel
        addModel("item_light", 11, 8, "sud.png", R"(
XX
XX
XX)");
        // A sword
        mecik = addModel("item_light", 30, 25, "mec.png", R"(
....X..
XXXXXXX
....X..)");
        // An armchair
        kreslak = addModel("item_light", 8, 28, "kreslo.png", R"(
XX.
XX.
X..
XXX
X.X)");
        // A goblet
        addModel("item_light", 11, 1, "pohar.png", R"(
X
X)");
        // A piece of a mast
        addModel("item_light", 25, 6, "stozar_v_l.png", R"(
X
X
X
X
X)");
        // A short yard
        addModel("item_light", 29, 25, "rahno_m.png", R"(
XXXX)");
        // A table
        addModel("item_light", 28, 27, "stul.png", R"(
.XXXX
..XXX
..XXX
..XXX
..XXX
XXXXX)");
        // A steel frame
        addModel("item_heavy", 38, 29, "17-ocel.png", R"(
XXXXXX
X....X
X.....
X.....)");
        // A steel trough
        addModel("item_heavy", 35, 18, "18-ocel.png", R"(
X....X
X....X
XXXXXX)");
        // An egg
        addModel("item_light", 15, 10, "vejce.png", R"(
X)");
        // A long yard
        addModel("item_light", 13, 18, "rahno_v.png", R"(
XXXXXXXX)");
    }
};

}  // namespace kitchen
