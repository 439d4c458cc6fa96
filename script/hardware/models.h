// The inside of a computer: eight processors in a grid of nine sockets, and hardware keys in the corridor above.
#pragma once

#include "script/level_funcs.h"

namespace hardware {

// Lays out the level: models() makes the room, then adds walls, processors, keys and finally the
// two fish. In a shape, X is a filled cell, counted from the model's top left corner. The places
// interlock, so changing a wall, a processor or a key can leave its neighbours without support.
struct HardwareModels : Level {
    // Null until models() has run. Each holds up the key in the shaft above it.
    Model *k1 = nullptr, *k2 = nullptr, *k3 = nullptr;

    void models() override {
        createRoom(40, 27, "pozadi2.jpg");
        setRoomWaves(5, 10, 5);

        // Single cells in rows 15 and 20 carry the upper processors: the one at (5, 12) has its
        // lower left corner cut out, so its cell (5, 14) lies on the peg at (5, 15).
        room = addModel("item_fixed", 0, 0, "puzzle-w.png", R"(
XXXXXXXXXXXX..XXXXXXX..XXXXXXX..XXXXXXXX
XXXXXXXXXXXX..XXXXXXX..XXXXXXX..XXXXXXXX
XXXXXXXXXXXX..XXXXXXX..XXXXXXX..XXXXXXXX
XXXXXXXXXXXX..XXXXXXX..XXXXXXX..XXXXXXXX
XXXXXXXXXXXX..XXXXXXX..XXXXXXX..XXXXXXXX
XXXXXXXX............X........X.........X
XXXXXXXX............X........X.........X
XXXXXXXX............X........X.........X
XXXXXXXX...............................X
XXXXXXXX...............................X
XXXXXXXX......XXXXXXX..XXXXXXX..XXXXXXXX
X.................................XXXXXX
X.................................XXXXXX
X.................................XXXXXX
X.................................XXXXXX
X....X........X........X..........XXXXXX
X.................................XXXXXX
X.................................XXXXXX
X.................................XXXXXX
X.................................XXXXXX
X....X........X........X..........XXXXXX
X.................................XXXXXX
X.................................XXXXXX
..................................XXXXXX
..................................XXXXXX
XXXXXX......XXX......XXX......XXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The processors, each with a comb of its own on the right
        addModel("item_light", 23, 22, "procesor8.png", R"(
XX...XX
X.....X
XXXXXXX
..XXXXX)");
        // The last column has room for teeth in the top three rows, and each processor has a
        // different one of the eight combinations: procesor8 has none, this one just the top
        // tooth.
        addModel("item_light", 23, 17, "procesor7.png", R"(
XX...XXX
X.....X.
XXXXXXX.
..XXXXX.)");
        addModel("item_light", 5, 12, "procesor6.png", R"(
XX...XX.
X.....XX
XXXXXXX.
..XXXXX.)");
        addModel("item_light", 5, 22, "procesor3.png", R"(
XX...XXX
X.....XX
XXXXXXX.
..XXXXX.)");
        addModel("item_light", 14, 12, "procesor5.png", R"(
XX...XX.
X.....X.
XXXXXXXX
..XXXXX.)");
        addModel("item_light", 14, 22, "procesor2.png", R"(
XX...XXX
X.....X.
XXXXXXXX
..XXXXX.)");
        addModel("item_light", 23, 12, "procesor1.png", R"(
XX...XX.
X.....XX
XXXXXXXX
..XXXXX.)");
        addModel("item_light", 5, 17, "procesor4.png", R"(
XX...XXX
X.....XX
XXXXXXXX
..XXXXX.)");
        // The keys next to the holes in the floor
        k1 = addModel("item_heavy", 31, 5, "val0.png", R"(
XX
XX
.X
.X
.X)");
        k2 = addModel("item_heavy", 22, 5, "val1.png", R"(
XX
XX
XX
.X
.X)");
        k3 = addModel("item_heavy", 13, 5, "val2.png", R"(
XX
XX
.X
XX
.X)");
        // The keys in the shafts
        addModel("item_heavy", 30, 0, "val3.png", R"(
XX
XX
XX
XX
.X)");
        addModel("item_heavy", 21, 0, "val4.png", R"(
XX
XX
.X
.X
XX)");
        // Its right foot at (13, 4) stands on the top left cell of k3 at (13, 5), and nothing else
        // holds it.
        addModel("item_heavy", 12, 0, "val5.png", R"(
XX
XX
XX
.X
XX)");
        // The other keys in the corridor
        addModel("item_heavy", 33, 5, "val6.png", R"(
XX
XX
.X
XX
XX)");
        addModel("item_heavy", 24, 5, "val7.png", R"(
XX
XX
XX
XX
XX)");
        // The wall at column 20 keeps it from going right, and k3 stands close on its left.
        addModel("item_heavy", 15, 5, "val-spec.png", R"(
...XX
...XX
....X
XX..X
XXXXX)");
        // She starts in the socket at (14, 17), the one without a processor.
        small = addFish("fish_small", 17, 18, LOOK_LEFT);
        big = addFish("fish_big", 35, 7, LOOK_LEFT);
    }
};

}  // namespace hardware
