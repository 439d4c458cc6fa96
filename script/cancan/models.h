// The music hall of the reef: a piano, a chorus line of crabs, and a good deal of steel.
#pragma once

#include "script/level_funcs.h"

namespace cancan {

// Sets the level's starting position: the wall grid, then the pieces and both fish. Cancan in
// code.cpp follows these pointers in prog_init(), so models() has to run first. A position is the
// column and row of a shape's top left corner, counted from 0, and dots in a shape stay free. The
// piano at (20, 16), with .XXX.. on top, thus fills columns 21 to 23 of row 16, and the steel T
// rests there.
struct CancanModels : Level {
    Model *krab1 = nullptr, *krab2 = nullptr, *krab3 = nullptr, *krab4 = nullptr, *klavir = nullptr, *sepie = nullptr;
    // The anemone's shape begins with an empty column, so its X is 28 while its body stands in
    // column 29. code.cpp tests the cell above X, (28, 6), for water; at the start the pipe covers
    // it.
    Model *rejnok = nullptr, *trubka = nullptr, *sasanka = nullptr;

    void models() override {
        createRoom(41, 35, "kankan-p.jpg");
        setRoomWaves(5, 10, 5);

        // The grid has to match createRoom(): 41 characters wide, 35 rows high. Its border is open
        // only at the left, in rows 29 and 30.
        room = addModel("item_fixed", 0, 0, "kankan-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.......XXX
XXXXXX...XXXXXXXXXXXXXXXXX..............X
XXXX......XXXXXXXXXXXX..................X
XXX.....................................X
XX......................................X
XX......................................X
XX......................................X
XX........XX.XXXXXX.XXXXXXXXXX..........X
X..........................XX..........XX
X......................................XX
X...................XXXXXXXXXX.........XX
XXXX..XXXXXXXX...........XXXXX.........XX
XXXX..XXXXXXX.............XXXX.........XX
XXXX..XXXXXX................XXX.......XXX
XXXX..XXXXX...................X.......XXX
XXXX..XXXXX...................X.......XXX
XXXX..XXXXXX..................X........XX
XXXX..XXXXXXXXXXXXXXXXXXXXXXXXX.........X
XXXX..XXXXXXXXXXXXXXXXXXXXXXXXX.........X
XXXX..XXXXXXXXXXXXXXXXXXXX..............X
XXXX..XXXXXXXXXXXXXXXXXXXXXXXXXX....XXXXX
XXXX..XXXXXXXXXXX....................XXXX
XXXX..XXXXXXXXXXX.....................XXX
XXX....XXXX...........................XXX
XX......XXX......XXXXXXXXXXXX.....XXXXXXX
X........XX...X..XXXXXXXXXXXX.....XXXXXXX
X.............X....................XXXXXX
....................................XXXXX
....................................XXXXX
XXXXXXXXXXXXXXXXX.X......XXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The chorus line
        krab1 = addModel("item_light", 6, 12, "krab_00.png", R"(
XX)");
        // At two cells each, crabs in columns 6, 8, 10 and 12 fill the ledge below, columns 6 to
        // 13, without a gap. They dance only side by side on one row, so a shifted start breaks
        // the line.
        krab2 = addModel("item_light", 8, 12, "krab_00.png", R"(
XX)");
        krab3 = addModel("item_light", 10, 12, "krab_00.png", R"(
XX)");
        krab4 = addModel("item_light", 12, 12, "krab_00.png", R"(
XX)");
        // A steel T
        addModel("item_heavy", 19, 10, "tecko.png", R"(
X....
X....
X....
X....
X....
XXXXX
X....)");
        // The piano with its player
        klavir = addModel("item_light", 20, 16, "klavir_00.png", R"(
.XXX..
XXXXXX
.X....)");
        // Two steel bars
        addModel("item_heavy", 18, 7, "kankan-7-tmp.png", R"(
X
X)");
        addModel("item_heavy", 17, 6, "kankan-8-tmp.png", R"(
X
X
X)");
        // A steel rail
        addModel("item_heavy", 23, 10, "kankan-9-tmp.png", R"(
......X
XXXXXXX)");
        // The cuttlefish
        sepie = addModel("item_light", 27, 25, "sepie_00.png", R"(
XXX
..X
..X)");
        // A coral
        addModel("item_light", 14, 26, "koral_s.png", R"(
XX.
.X.
.XX)");
        // A steel cube
        addModel("item_heavy", 17, 25, "kankan-12-tmp.png", R"(
X)");
        // The ray
        rejnok = addModel("item_light", 31, 21, "rejnok_00.png", R"(
XXXXXX)");
        // A shell on a mussel, under a steel peg
        addModel("item_light", 10, 7, "shell1.png", R"(
X)");
        // Column 10 is a stack: the peg in rows 5 and 6, the shell in 7, the mussel in 8, the
        // ledge in 9.
        addModel("item_light", 10, 8, "muslicka.png", R"(
X)");
        addModel("item_heavy", 10, 5, "kankan-16-tmp.png", R"(
X
X)");
        // The steel pipe
        trubka = addModel("item_heavy", 24, 4, "kankan-17-tmp.png", R"(
XXXX..
X..X..
X..XXX
X.....)");
        // The anemone
        sasanka = addModel("item_light", 28, 7, "sasanka_00.png", R"(
.X
.X)");
        big = addFish("fish_big", 14, 15, LOOK_LEFT);
        small = addFish("fish_small", 14, 14, LOOK_LEFT);
        // A steel post
        addModel("item_heavy", 25, 28, "kankan-21-tmp.png", R"(
X
X
X)");
    }
};

}  // namespace cancan
