// A skull and a telephone receiver on one side of a deep pit, and the way out on the other.
#pragma once

#include "script/level_funcs.h"

namespace hole {

// Lays out the level: models() makes the room and its walls, then adds the objects and the two
// fish. Starting places matter as much as shapes, since the script tells by them whether the skull
// wears its headdress and whether the receiver is at hand. The prawn and the cross are added
// without a pointer being kept.
struct HoleModels : Level {
    // With celenka at (11, 18) and lebka at (10, 20) the headdress counts as worn, because 11 = 10
    // + 1 and 18 + 2 = 20. Meanwhile complaints() holds its countdown at 0.
    Model *celenka = nullptr, *barva = nullptr, *lebka = nullptr, *ocel = nullptr, *shrimp = nullptr;
    Model* sluchatko = nullptr;

    // barva and lebka share the place (10, 20) and fill opposite diagonals of one box, so neither
    // can be pushed sideways without the other.
    void models() override {
        createRoom(50, 40, "pozadi.jpg");
        setRoomWaves(5, 10, 5);

        // The right edge is open from row 19 to row 27. The steel fills the top two of these rows
        // and rests on the prawn, which stands on the ledge at (47, 24).
        room = addModel("item_fixed", 0, 0, "popredi.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXX...................XXXXXXXXXXXXXX
XXXXXXXX.................................XXXXXXXXX
XXXXXXX.....................................XXXXXX
XXXXXX.......................................XXXXX
XXXXX.........................................XXXX
XX.............................................XXX
X...............................................XX
X................XX..X.X.X.X.X..XX..............XX
X...............XXXX.X.X.X.X.X.XXXX.............XX
X................XX..X.X.X.X.X..XX..............XX
X...............................................XX
X................................................X
X................................................X
X...............................................XX
X...............................................XX
XX..............................................XX
XXX...........................................XXXX
XXX.............................................XX
XXXX..............................................
XXXX..............................................
XXXXX............XX......XX......XX................
XXXXXXXXXXXXXXX..XX......XX......XX..XXXXXXXXX....
XXXXXXXXXXXXXXX..XX......XX......XX..XXXXXXXXXX...
XXXXXXXXXXXXXXX..XX......XX......XX..XXXXXXXXXXX..
XXXXXXXXXXXXXXX..XX......XX......XX..XXXXXXXXXXX..
XXXXXXXXXXXXXXX..XX......XX......XX..XXXXXXXXXXX..
XXXXXXXXXXXXXXX..XX......XX......XX..XXXXXXXXXXX..
XXXXXXXXXXXXXXX..XXX.....XX......XX..XXXXXXXXXXXXX
XXXXXXXXXXXXXXX...XX.....XX..X...XX..XXXXXXXXXXXXX
XXXXXXXXXXXXXXX...XX.....XX..X...XX..XXXXXXXXXXXXX
XXXXXXXXXXXXXXX...XX.....XX..X...XX..XXXXXXXXXXXXX
XXXXXXXXXXXXXXX...XXX....XX..X...XX..XXXXXXXXXXXXX
XXXXXXXXXXXXXXXXX..XX....XX..X...XX..XXXXXXXXXXXXX
XXXXXXXXXXXXXXXXX..XX....XX..X...XX..XXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXX..XX...XX..X...XX..XXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXX...XX..X...XXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXX..XX..XXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXX..XXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The headdress
        celenka = addModel("item_light", 11, 18, "nindpar.png", R"(
.X
XX
.X)");
        // The prawn that holds up the steel
        addModel("item_light", 47, 21, "kreveta.png", R"(
.X
.X
XX)");
        // A cross
        addModel("item_light", 4, 17, "kriz.png", R"(
.X.
.X.
XXX
.X.
.X.)");
        // The skull's red colour: it fills the two cells of their box that the skull leaves free
        barva = addModel("item_light", 10, 20, "barva_00.png", R"(
.X
X.)");
        // The skull
        lebka = addModel("item_light", 10, 20, "lebka_00.png", R"(
X.
.X)");
        // The steel in the way out
        ocel = addModel("item_heavy", 48, 19, "ocel_00.png", R"(
XX
XX)");
        // The shrimp
        shrimp = addModel("item_light", 43, 20, "shrimp_00.png", R"(
XXX
..X)");
        big = addFish("fish_big", 39, 8, LOOK_LEFT);
        // While the receiver stands at (11, 13), isSmallAtReceiver() wants her facing right with X
        // from 8 to 10 and Y from 19 to 23. The receiver's first row and column are empty, so its
        // place lies outside its filled cells.
        small = addFish("fish_small", 29, 12, LOOK_LEFT);
        // The receiver
        sluchatko = addModel("item_light", 11, 13, "zsluch_00.png", R"(
...
.XX
..X
..X
..X
..X
..X
..X
.XX)");
    }
};

}  // namespace hole
