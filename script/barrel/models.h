// A giant barrel of waste amid the creatures that it has bred.
#pragma once

#include "script/level_funcs.h"

namespace barrel {

// Lays out the dump: the wall map, the barrel, the creatures around it, the two fish and some
// steel. Positions are absolute, and several things lean on each other, so a moved piece can take
// the support from its neighbours. Creatures keep their pointers in fields, because each gets its
// own behaviour from the level's code, while the steel is added without one. The pointers are null
// until models() has filled them.
struct BarrelModels : Level {
    // The eye at 19,13 lies on the middle of the headless crab at 18,14. The goggling fish has its
    // left cell, 37,14, on the barrel's lowest rim, so it loses that support when the barrel
    // moves.
    Model *barel = nullptr, *kachnicka = nullptr, *had = nullptr, *ocicko = nullptr, *kukajda = nullptr;
    // The deep-sea creature also leans on the barrel: its cell at 37,6 lies on the rim at row 7.
    // The living baguette lies on the rock block that begins at row 4, and the shark lies on top
    // of it. The foot stands on the single rock cell at 24,32.
    Model *killer = nullptr, *hlubinna = nullptr, *krabik = nullptr, *baget = nullptr, *nozka = nullptr;
    // The two heads are added at the same place, 13,29, and their cells interlock without sharing
    // any: in row 30 the left one has columns 14, 16, 17 and 19, the right one 15 and 18. The
    // empty first row in the left shape keeps both drawn from one origin, so a change of place has
    // to be made to both.
    Model *pldik = nullptr, *shark = nullptr, *pldotec = nullptr, *levahlava = nullptr, *pravahlava = nullptr;

    void models() override {
        // 50 columns by 39 rows, which the wall map below must match.
        createRoom(50, 39, "barely-poz.jpg");
        setRoomWaves(5, 10, 5);

        // The top edge is open in columns 12 to 20, nine cells and so exactly as wide as the
        // barrel, and again in columns 24 to 28. The upper right corner is open too, down to row
        // 2. The barrel stands with the left cell of its lowest rim on the rock at 29,16; the
        // other cells of that rim have open water below them.
        room = addModel("item_fixed", 0, 0, "barely-okoli.png", R"(
XXXXXXXXXXXX.........XXX.....XXXXXXXXXXXXXXXXXXXX.
XXXXXXXXXXX..........X.............XXXXXXXXXX.....
XXXXXXXXX............................XXXXX........
XXXXXXX..............X..........................XX
XXXXXX...............XXXXXXX...................XXX
XXXXX................XXXXXXX...................XXX
XXXXX................XXXXXXX....................XX
XXXX.................XXXXXXX....................XX
XXXX.................XXX..XX.....................X
XXXX.................XX..........................X
XXXXX............................................X
XXXXX............................................X
XXXX.................XXXXXXXX....................X
XXXX.................XXXXXXXX....................X
XXX..................XXXXXXXX....................X
XXX.................XXXXXXXXX..............X.....X
XXX.................XXXXXXXXXX............XXX....X
XXX.................XXXXXXXXXX............XXX....X
XXX.......................................XXX....X
XXX.......................................XXX....X
XXXX......................................XXX....X
XXXX......................................XXX....X
XXXX......................................XXX....X
XXXX......................................XXX....X
XXXXXXXXXXX...............................XXX....X
XXXXXXXXX.................................XXX....X
XXXXXX.....................................XX....X
XXXX.......................................XX....X
XXX........................................XX....X
XX...............................................X
XX...............................................X
X................................................X
X..................X....X...XX.............XXXXXXX
....XXXXX........XXX....X...XXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXX......X...XXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXX..........XXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXX..........XXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The barrel
        barel = addModel("item_light", 29, 3, "barel_00.png", R"(
XXXXXXXXX
.XXXXXXX.
.XXXXXXX.
.XXXXXXX.
XXXXXXXXX
.XXXXXXX.
.XXXXXXX.
.XXXXXXX.
XXXXXXXXX
.XXXXXXX.
.XXXXXXX.
.XXXXXXX.
XXXXXXXXX)");
        // Starts to the left of the barrel, one row above the rock block that covers columns 21 to
        // 28 from row 12 down.
        small = addFish("fish_small", 23, 11, LOOK_RIGHT);
        // Starts on the far side of the barrel, which fills columns 29 to 37, so it stands between
        // the two fish and both of them face it.
        big = addFish("fish_big", 41, 10, LOOK_LEFT);
        // The duck
        kachnicka = addModel("item_light", 19, 34, "kachna_00.png", R"(
XX..
.XXX
.XXX)");
        // The snake
        had = addModel("item_light", 10, 14, "had_00.png", R"(
.XXXX.
.XXXX.
.XX...
.XXXX.
..XXXX
....XX
....XX
..XXXX
XXXXX.
XXX...)");
        // The eye
        ocicko = addModel("item_light", 19, 13, "oko_00.png", R"(
X)");
        // The goggling fish
        kukajda = addModel("item_light", 37, 14, "kukajda_00.png", R"(
XXXX
.XXX)");
        // The grinning creature
        killer = addModel("item_light", 28, 28, "killer_00.png", R"(
X.XX
XXXX
XXXX
XXXX)");
        // The deep-sea creature
        hlubinna = addModel("item_light", 37, 5, "hlubinna_00.png", R"(
.XX
XXX
.XX
.XX
.X.)");
        // The headless crab
        krabik = addModel("item_light", 18, 14, "krab_00.png", R"(
XXX)");
        // A steel beam
        addModel("item_heavy", 43, 29, "12-ocel.png", R"(
XX
XX
XX)");
        // The living baguette
        baget = addModel("item_light", 21, 2, "baget_00.png", R"(
XXXXXX
.XXXX.)");
        // The foot
        nozka = addModel("item_light", 23, 28, "noha_00.png", R"(
X.
X.
X.
XX)");
        // The pink creature's little one
        pldik = addModel("item_light", 38, 32, "pldik_00.png", R"(
XXX)");
        // The shark
        shark = addModel("item_light", 22, 0, "shark_00.png", R"(
..X..XX
XXXXXX.
.....X.)");
        // The pink creature
        pldotec = addModel("item_light", 5, 29, "pld_00.png", R"(
..XXX..
.XXXXX.
XXXXXXX
XXXXXXX)");
        // A steel girder
        addModel("item_heavy", 28, 1, "18-ocel.png", R"(
XXXXXX
XXXXXX
X.....)");
        // The left head of the two-headed creature
        levahlava = addModel("item_light", 13, 29, "double1_00.png", R"(
.......
.X.XX.X)");
        // Its right head
        pravahlava = addModel("item_light", 13, 29, "double2_00.png", R"(
XX......
..X..X..
......XX)");
    }
};

}  // namespace barrel
