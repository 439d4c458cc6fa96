// A cave whose door is barred by three steel bars: the pins of a huge lock. Its key lies on the bottom.
#pragma once

#include "script/level_funcs.h"

namespace key {

// Places the fish and items in a room where columns and rows must fit each other, so moving one
// means checking its neighbours. Each bar is one model with its pin, 16 rows lower, and both rise
// together. The pins belong in the shafts at columns 23, 27 and 32. The key's teeth start at
// columns 16, 20 and 25, with the same gaps of 4 and 5. With the key at X 19 they stand under the
// pins, and at Y 18 they hold them all in row 17, which puts every bar at Y 1.
struct KeyModels : Level {
    // These are null until models() has filled them in, so nothing may read them earlier.
    Model *item_named_S = nullptr, *item_named_x = nullptr, *item_named_d = nullptr, *item_named_j = nullptr;
    Model *item_named_y = nullptr, *item_named_cactus = nullptr, *item_named_h = nullptr, *item_named_M = nullptr;
    Model *item_named_g = nullptr, *item_named_C = nullptr, *item_named_f = nullptr, *icicle = nullptr;
    Model *item_named_A = nullptr, *item_named_J = nullptr, *item_named_n = nullptr, *item_named_m = nullptr;
    Model *item_named_B = nullptr, *item_named_s = nullptr, *item_named_coral = nullptr, *item_named_p = nullptr;
    Model *item_named_q = nullptr, *item_named_a = nullptr, *item_named_z = nullptr;

    void models() override {
        createRoom(37, 36, "background.jpg");
        setRoomWaves(5, 10, 5);

        // Columns and rows count from 0. The doorway is rows 6 and 7 at the left edge. Slots in
        // columns 2, 4 and 6 cross it from row 1 to row 9, so a bar of five cells can have a Y
        // from 1 to 5.
        room = addModel("item_fixed", 0, 0, "foreground.png", R"(
XXXXXXXXXX...X..........XXXXXXXXXXXXX
XX.X.X.XXX...X......X...XXXXXXXXXXXXX
XX.X.X.XXXXX.XX........XXXXXXXXXXXXXX
XX.X.X.XXXXX........XXXXX....XXXXXXXX
XX.X.X.X.........................XXXX
XX.X.X.X........X..................XX
............................X......XX
........................X..........XX
.X.X.X.X.........X..................X
.X.X.X.X........................X...X
XXXXXXX......X.XXX..................X
XXXXXX......XX.XXX..................X
XXXX.........X.....................XX
XXX...........................XXXXXXX
XX...............X..........XXXXXXXXX
X.........................XXXXXXXXXXX
........XXX.............XXXXXXXXXXXXX
X..........XX...........XXX.XXXX.XXXX
......................X.XXX.XXXX.XXXX
X.....................X.XXX.XXXX.XXXX
......................X.XXX.XXXX.XXXX
X.....................X.XXX.XXXX.XXXX
..................................XXX
X..................................XX
...................................XX
X..................................XX
...................................XX
X.................................XXX
.................................XXXX
X...............................XXXXX
XX..............................XXXXX
XXX.............................XXXXX
XXXXXX.........................XXXXXX
XXXXXXXXXXX.................XXXXXXXXX
XXXXXXXXXXXX....XXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        small = addFish("fish_small", 8, 17, LOOK_LEFT);
        big = addFish("fish_big", 6, 19, LOOK_LEFT);
        item_named_S = addModel("item_light", 14, 0, "stone.png", R"(
.XXXXXXXX
XX.....XX
.X...XXX.
.X.......)");
        // A lying barrel
        item_named_x = addModel("item_light", 27, 12, "barrellay.png", R"(
XXX
XXX)");
        // It stands on the wall at column 22, row 18. Its foot also covers column 23 of row 17,
        // the very cell that the left bar's pin needs when the door is open.
        item_named_d = addModel("item_light", 21, 13, "broom.png", R"(
.X.
.X.
.X.
.X.
XXX)");
        // The key, with its three teeth up
        item_named_j = addModel("item_light", 12, 29, "key.png", R"(
....X...X....X
....X...X....X
....X...X....X
XXX.X...X....X
X.XXXXXXXXXXXX
XXX...........)");
        item_named_y = addModel("item_light", 30, 12, "pearl.png", R"(
X)");
        item_named_cactus = addModel("item_light", 3, 26, "cactus.png", R"(
...X..
...X..
...X..
...X..
XXXX..
...X.X
...XXX)");
        // It is perched on top of the short pillar at column 32, row 9.
        item_named_h = addModel("item_light", 32, 8, "pearl.png", R"(
X)");
        // The arm rests on row 2, and the leg hangs in column 12, where it stops the gap under the
        // opening in the roof.
        item_named_M = addModel("item_heavy", 10, 1, "steelangle.png", R"(
XXX
..X
..X)");
        // It stands on the tip of the cactus's arm, at column 3 of row 30, and has no other
        // support.
        item_named_g = addModel("item_light", 3, 29, "pearl.png", R"(
X)");
        // The right bar of the door, and far from it the pin by which it is lifted
        item_named_C = addModel("item_heavy", 6, 1, "rightsteel.png", R"(
X..........................
X..........................
X..........................
X..........................
X..........................
...........................
...........................
...........................
...........................
...........................
...........................
...........................
...........................
...........................
...........................
...........................
..........................X)");
        // A standing barrel
        item_named_f = addModel("item_light", 28, 30, "barrelstand.png", R"(
XX
XX
XX)");
        // Its head lies in the hollow of the big stone, held only by the stone's hook at column
        // 19, row 2. The idle talk compares its Y with this starting row, so the two must change
        // together.
        icicle = addModel("item_light", 17, 1, "icicle.png", R"(
XXX
.X.
.X.
.X.
.X.
.X.)");
        // The left bar and its pin
        item_named_A = addModel("item_heavy", 2, 3, "leftsteel.png", R"(
X.....................
X.....................
X.....................
X.....................
X.....................
......................
......................
......................
......................
......................
......................
......................
......................
......................
......................
......................
.....................X)");
        // The bolt
        item_named_J = addModel("item_heavy", 1, 4, "locksteel.png", R"(
........X
........X
X........
X........)");
        // Its shape follows the step below it: the left end lies on row 16, the middle on row 17.
        item_named_n = addModel("item_light", 10, 15, "animal.png", R"(
XXX.
.XXX)");
        // It stands on the upright barrel by a single cell, at column 29, and juts out on both
        // sides.
        item_named_m = addModel("item_light", 28, 28, "canister.png", R"(
XXX
.XX)");
        // The middle bar and its pin
        item_named_B = addModel("item_heavy", 4, 2, "middlesteel.png", R"(
X.......................
X.......................
X.......................
X.......................
X.......................
........................
........................
........................
........................
........................
........................
........................
........................
........................
........................
........................
.......................X)");
        // It stands on the ledge in row 10. One free row is left between its top and the foot of
        // the big stone.
        item_named_s = addModel("item_light", 15, 5, "ladder.png", R"(
X
X
X
X
X)");
        // It sits on the key's last tooth
        item_named_coral = addModel("item_light", 24, 24, "coral.png", R"(
...X.
...X.
...X.
...X.
XXXX.
X.XXX)");
        // Its head rests on the key's first tooth, at column 16, and its handle hangs just left of
        // that tooth, so a key that slides left meets the handle.
        item_named_p = addModel("item_light", 14, 27, "hammer.png", R"(
XXX.
XXXX
.X..
.X..)");
        // It fills the corner that the big stone's drawing leaves open and stands on the stone
        // itself.
        item_named_q = addModel("item_light", 14, 0, "stones.png", R"(
X)");
        // Three pieces of steel in the doorway, which move as one
        item_named_a = addModel("item_heavy", 3, 6, "3steel.png", R"(
X.X.X
X.X.X)");
        // The lying barrel, the pearl at column 30 and this one touch in row 12, so a push to the
        // left here passes on to all three.
        item_named_z = addModel("item_light", 31, 12, "pearl.png", R"(
X)");
    }
};

}  // namespace key
