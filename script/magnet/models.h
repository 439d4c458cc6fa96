// Three halls of the saucer, and a double magnet that rides on a shelf.
#pragma once

#include "script/level_funcs.h"

namespace magnet {

struct MagnetModels : Level {
    Model *magnetek = nullptr, *bambitka = nullptr, *superpristroj = nullptr, *konstrukce1 = nullptr;
    Model* konstrukce2 = nullptr;

    void models() override {
        createRoom(35, 31, "paprsky-pozadi.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "paprsky-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XX................................X
XX.................................
XX.................................
XX.................................
XX.................................
XX.................................
XXXX.........XXXXXXXXXXXXXXXXXXXXXX
XXXX.........XXXXXXXXXXXXXXXXXXXXXX
XXXX...XX......................XXXX
XXXX...XX......................XXXX
XXXX...XXXX....................XXXX
XXXX..........................XXXXX
XXXX..........................XXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXX
XXXXXXXXXXX......................XX
XXXXXXXXXXX......................XX
XXXXXXXXXXX.......................X
XXXXXXXXXXX.......................X
XXXXXXXXXXX.......................X
XXXXXXXXXXX................XX.....X
XXXXXXXXXXX...............XXX...XXX
XXXXXXXXXXX...............XXX...XXX
XXXXXXXXXXX....XXX.XXXXXXXXXX...XXX
XXXXXXXXXXX....XXX.XXXXXXXXXX...XXX
XXXXXXXXXXX....XXX.XXXXXXXXXXXXXXXX
XXXXXXXXXXX....XXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXX....XXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXX....XXXXXXXXXXXXXXXXXXXX)");
        small = addFish("fish_small", 25, 7, LOOK_LEFT);
        big = addFish("fish_big", 24, 4, LOOK_LEFT);
        // The double magnet: the shelf runs through its gap
        magnetek = addModel("item_light", 20, 5, "magnety-oba-_00.png", R"(
XXX
X.X
X.X
...
...
X.X
X.X
XXX)");
        // The gun
        bambitka = addModel("item_light", 25, 18, "zbran.png", R"(
XX.
.X.
.X.
.XX
.X.)");
        // The radio
        superpristroj = addModel("item_light", 18, 11, "radio-_00.png", R"(
X..
X..
XXX
XXX)");
        // A steel hook before the upper exit
        addModel("item_heavy", 29, 2, "6-ocel.png", R"(
X.
XX
.X
.X
.X
.X)");
        // An upright steel bar
        konstrukce1 = addModel("item_heavy", 25, 22, "7-ocel.png", R"(
X
X
X)");
        // A steel T
        addModel("item_heavy", 6, 7, "8-ocel.png", R"(
XXXXX
..X..
..X..)");
        // The steel cross over the lower exit
        konstrukce2 = addModel("item_heavy", 11, 20, "9-ocel.png", R"(
.....X
.....X
.....X
XXXXXX
.....X)");
    }
};

}  // namespace magnet
