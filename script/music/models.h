// A cave with three loudspeakers and a singing head, each on a pillar.
#pragma once

#include "script/level_funcs.h"

namespace music {

// Builds the cave and keeps pointers to the models that the level's script drives. Each
// loudspeaker starts on top of a column of wall, since the script plays its tune until it moves
// down and counts it as broken once that fall ends. The script polls all three to learn whether
// the tune still plays, and the head and the crab act on it.
struct MusicModels : Level {
    // Null until models() has run. The numbers go from right to left, and amp1 is the first to
    // join in.
    Model *amp1 = nullptr, *amp2 = nullptr, *amp3 = nullptr, *hlava = nullptr, *krabik = nullptr;

    void models() override {
        createRoom(40, 30, "ves-p.jpg");
        setRoomWaves(5, 10, 4);

        // The columns that carry the loudspeakers and the head have their tops in row 6. A
        // loudspeaker two rows high must therefore start at row 4, and the head, three rows high,
        // at row 3.
        room = addModel("item_fixed", 0, 0, "ves-w.png", R"(
XXXXXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXX
XX...........X......XXXX..XXXXX.XXXXXX..
X............X......XXX....XXX...XXXXX..
X..........XXX.....XXXX....XXX......X...
X.......................................
X.......................................
XX.............X.....XX.....X.....XX....
XXXXX.....XXX..X.....XX.....X.....XX....
XXXXXX....XXX..X.....XX.....X.....XX....
XXXX.......XX..X.....XX.....X.....XX....
XXXX...........X.....XX.....X.....XX....
XXXX...........X.....XX.....X.....XX....
XXXX...........X............X.....XX....
XXXX...........X.....XX.....X.....XX....
XXXX...........X.....XX.....X.....XX....
XXXX...........X.....XX.....X.....XX....
XXX............X.....XX.....X.....XX....
XX...................XX.....X.....XX....
XX.............X.....XX.....X.....XX....
X..............X.....XX.....X.....XX....
X..............X.....XX.....X.....XX....
X..............X.....XX...........XX...X
X..............X.....XX...........XX...X
X..............X.....XX.....XXXXXXXX...X
XX.............X.....XX.....X..........X
XX.............X.....XX................X
XXX..................XX....XXXX...XX..XX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The loudspeakers
        amp1 = addModel("item_light", 28, 4, "amp_00.png", R"(
XX
XX)");
        amp2 = addModel("item_light", 21, 4, "amp_00.png", R"(
XX
XX)");
        // Only its right half is supported, as the column here is one cell wide, at 15. The middle
        // one covers both cells of a wider column, 21 and 22.
        amp3 = addModel("item_light", 14, 4, "amp_00.png", R"(
XX
XX)");
        // The singing head
        hlava = addModel("item_light", 33, 3, "hlava_00.png", R"(
XX
XX
XX)");
        small = addFish("fish_small", 5, 20, LOOK_LEFT);
        big = addFish("fish_big", 4, 21, LOOK_LEFT);
        // A stalactite
        addModel("item_light", 17, 2, "stalaktit.png", R"(
XXX
.X.
.X.
.X.)");
        // A heavy bar
        addModel("item_heavy", 5, 7, "ves-8-tmp.png", R"(
XXXXX)");
        // A stone column
        addModel("item_light", 6, 2, "stalagnat.png", R"(
XXX
.X.
.X.
.X.
XXX)");
        // A small pillar
        addModel("item_light", 5, 17, "sloupek.png", R"(
X
X
X)");
        // A skull
        addModel("item_light", 4, 25, "lebka.png", R"(
.X
XX)");
        // A heavy frame
        addModel("item_heavy", 7, 12, "ves-12-tmp.png", R"(
..X....
.XXX...
XX.X.X.
...X.X.
...XXX.
...X.X.
...X.X.
...XXX.
...X.X.
...X.X.
..XXXX.
.....X.
.....X.
...XXXX
......X)");
        // The dancing crab
        krabik = addModel("item_light", 11, 2, "krab_00.png", R"(
XX)");
        // A stalagmite
        addModel("item_light", 26, 21, "stalagnit.png", R"(
.X.
.X.
.X.
.X.
XXX)");
        // Two small heads
        addModel("item_light", 15, 17, "hlava_m-_00.png", R"(
X)");
        // Both small heads fill one-cell gaps in the column at 15, this one just above the floor
        // and the other at row 17.
        addModel("item_light", 15, 26, "hlava_m-_00.png", R"(
X)");
        // A heavy block
        addModel("item_heavy", 35, 5, "ves-17-tmp.png", R"(
X)");
    }
};

}  // namespace music
