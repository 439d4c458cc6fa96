// Inside the aliens' drive: an animal in a cage, which has to leave the room, and two of the crew.
#pragma once

#include "script/level_funcs.h"

namespace propulsion {

struct PropulsionModels : Level {
    Model *veve = nullptr, *bublik = nullptr, *hadice = nullptr, *nasrany = nullptr, *smutny = nullptr;
    Model* plut1 = nullptr;

    void models() override {
        createRoom(41, 38, "pohon-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "pohon-w.png", R"(
........................................X
XXX...XXX...XXX...XXX...XXX...XXX...XXXXX
XX.........................XXX........XXX
...........................XXX.........XX
X..........................XXX..........X
X..........................XXX..........X
X..........................XXX..........X
X.......................................X
X......XXX.......................XX.....X
X.......X........................XX.....X
X.......X........................XX.....X
X.......X........................XX.....X
XX......X........................XX.....X
XX......X........................XX.....X
XXX....XXX.......................XX.....X
XXXX..XXXXX......................XX.....X
XXXXXXXXXXXXX....................XX.....X
XXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXX.....X
XXXXXXXXXXXXXXXXXXXXXXXXX...............X
XXXXXXXXXXXXXXXXXXXXXXXXX...............X
XXXX...............XXXXXXXXXX...........X
XX..................XXXXXXXXX...........X
X.......................................X
X.......................................X
X.......................................X
X.......................................X
X..........................XX...........X
X..........................XX...........X
X.....X....................XX...........X
X.....X....................XX...........X
X.....X....................XXX..........X
X.....X......XXXXXXXXXXXXXXXXXXXX.......X
........................................X
........................................X
......XXXXXXXX...XXXXXXXXXXX............X
......XXXXXXXX...XXXXXXXXXXX............X
X................XXXXXXXXXXX............X
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The cage with the animal
        veve = addModel("item_light", 16, 24, "pohon_00.png", R"(
XXXX.
XXXXX
XXXXX
XXXX.)");
        // Its bubbling stand
        bublik = addModel("item_light", 13, 28, "podstavec_00.png", R"(
...XXX..
XXXXXXXX
XXXXXXXX)");
        // The hose between them
        hadice = addModel("item_light", 14, 25, "hadice_00.png", R"(
XX
X.
X.
X.)");
        // A pipe
        addModel("item_light", 21, 22, "rura.png", R"(
..XXX
..X..
..X..
XXX..
..X..)");
        // The drinks machine
        addModel("item_light", 23, 27, "cola.png", R"(
XXX
XXX
XXX
XXX)");
        // The angry alien
        nasrany = addModel("item_light", 6, 3, "ufo_00.png", R"(
.XXX.
XXXXX
..X..
..X..
.XXX.)");
        // A steel T
        addModel("item_heavy", 2, 0, "7-ocel.png", R"(
XXX
.X.
.X.
.X.
.X.
.X.
.X.
.X.
.XX)");
        // A second one
        addModel("item_heavy", 20, 0, "8-ocel.png", R"(
XXX
.X.
.X.
.X.
.X.
.X.
.X.
.X.
.X.)");
        // Wires
        addModel("item_light", 21, 29, "draty_.png", R"(
X.
XX)");
        // The sad alien
        smutny = addModel("item_light", 33, 3, "ufon-_00.png", R"(
XX
XX
XX
XX
XX)");
        // A steel post on its foot
        addModel("item_heavy", 7, 29, "11-ocel.png", R"(
...X....
...X....
...X....
XXXXXXXX
XXX....X)");
        // A steel staircase
        addModel("item_heavy", 27, 7, "12-ocel.png", R"(
...XXX
...X..
...X..
...X..
..XX..
..X...
..X...
..X...
.XX...
XXX...)");
        // A stove
        addModel("item_light", 33, 33, "kamna.png", R"(
X....XX
XXXXXXX)");
        // A steering wheel
        addModel("item_light", 35, 35, "volant.png", R"(
XX
.X)");
        // The third steel T
        addModel("item_heavy", 14, 0, "15-ocel.png", R"(
XXX
.X.
.X.
.X.
.X.
.X.
.X.
.X.
.X.
XX.)");
        // A steel bar
        addModel("item_heavy", 27, 22, "16-ocel.png", R"(
X
X
X)");
        // A piece of plutonium
        addModel("item_light", 27, 25, "plutonium-1a.png", R"(
X)");
        // The glowing plutonium bar
        plut1 = addModel("item_light", 33, 32, "plutonium-4-_00.png", R"(
XXXX)");
        // A nut
        addModel("item_light", 5, 36, "matka_a.png", R"(
X)");
        small = addFish("fish_small", 32, 26, LOOK_LEFT);
        big = addFish("fish_big", 14, 12, LOOK_LEFT);
        // Another piece of plutonium
        addModel("item_light", 28, 25, "plutonium-1a.png", R"(
X)");
    }
};

}  // namespace propulsion
