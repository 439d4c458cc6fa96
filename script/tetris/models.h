// A hall with ten blocks in a row, a well to stack them in, and a steel pipe in the shaft above it.
#pragma once

#include "script/level_funcs.h"

namespace tetris {

// Sets up the hall, the ten blocks, the cart, the pipe, the bar and the fish. The level script
// takes the blocks as a run of ten models starting at first_cube, so their order of creation
// matters as much as their places. It also waits for the pipe to stand at the well's left column,
// then checks whether a block reaches above the fully packed height. models() must run before
// prog_init(), which collects the blocks from first_cube.
struct TetrisModels : Level {
    // One pointer stands for all ten blocks; a model added between them would push the last block
    // out of the run.
    Model *first_cube = nullptr, *trubka = nullptr;

    void models() override {
        createRoom(51, 32, "tetris-p.png");
        setRoomWaves(5, 10, 5);

        // The well is columns 29 to 38, ten wide, with its floor at row 21. Ten blocks of four
        // cells make 40, which is four full rows, 17 to 20; that is where PACKED_TOP comes from,
        // so a change to the well or the blocks must be matched there. The pipe's foot is also ten
        // wide and starts at column 28, so it fits the well only after moving one cell right, to
        // WELL_X.
        room = addModel("item_fixed", 0, 0, "tetris-w2.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXX...............XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXX...............XXXXXXXXXXXX
XXXXX..................................XXXXXXXXXXXX
X......................................XXXXXXXXXXXX
X......................................XXXXXXXXXXXX
XXXXX..................................XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX..........XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXX............XXXXXXXXXXXX
XXXXXXXXXXXX...........................XXXXXXXXXXXX
XXXXXXXXXXXXX...............X..........XXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXX..........XXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXX..........XXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXX..........XXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The ten blocks, one after another with nothing between them: I
        first_cube = addModel("item_light", 28, 13, "dlouha.png", R"(
XXXX)");
        // O
        addModel("item_light", 26, 12, "ctverec.png", R"(
XX
XX)");
        // S
        addModel("item_light", 23, 12, "zidle2l.png", R"(
.XX
XX.)");
        // J
        addModel("item_light", 20, 12, "elko2o.png", R"(
XXX
..X)");
        // Z, standing
        addModel("item_light", 18, 11, "zidle1s.png", R"(
.X
XX
X.)");
        // T, standing
        addModel("item_light", 16, 11, "lods.png", R"(
X.
XX
X.)");
        // Z
        addModel("item_light", 13, 12, "zidle1l.png", R"(
XX.
.XX)");
        // L
        addModel("item_light", 10, 12, "elko1l.png", R"(
..X
XXX)");
        // T
        addModel("item_light", 8, 12, "lodo.png", R"(
XXX
.X.)");
        // L
        addModel("item_light", 5, 12, "elko1o.png", R"(
XXX
X..)");
        // The cart
        addModel("item_light", 12, 15, "vozik.png", R"(
...............X.
XXXXXXXXXXXXXXXXX
.X...X...........)");
        // The pipe
        trubka = addModel("item_heavy", 28, 3, "12-ocel.png", R"(
.........X
.........X
.........X
.........X
.........X
.........X
XXXXXXXXXX)");
        // The bar on the blocks
        addModel("item_heavy", 5, 10, "13-ocel.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXX)");
        // The big fish starts in the alcove at the left, where rows 11 and 12 reach out to column
        // 1.
        big = addFish("fish_big", 1, 11, LOOK_RIGHT);
        small = addFish("fish_small", 14, 19, LOOK_RIGHT);
    }
};

}  // namespace tetris
