// A coral reef behind a gate of steel. The turtle on its shelf has to cross a chasm to the exit on the left.
#pragma once

#include "script/level_funcs.h"

namespace turtle {

// Lays out the reef as a grid of cells and sets the fish, the turtle, the steel and the corals in
// it. An object gets the x and y of its top left cell and a map in which X is solid: the turtle at
// (28, 20) is three rows high, so it stands on the shelf in row 23. The scripts work on the
// pointers that are set here, so models() has to run before prog_init().
struct TurtleModels : Level {
    // Kept because the scripts animate them; zelva is the final goal as well.
    Model *zelva = nullptr, *perla = nullptr, *rybka = nullptr;

    void models() override {
        // The size has to agree with the map of the room below, 50 columns by 37 rows.
        createRoom(50, 37, "zelva-p.jpg");
        setRoomWaves(5, 10, 5);

        // The way out is the gap at the left border in rows 25 to 27, exactly as high as the
        // turtle. The gaps in the top row are at most five cells wide, too narrow for its seven.
        room = addModel("item_fixed", 0, 0, "zelva-w.png", R"(
XXX..XXXXXXXXXXXXXXX...XXXXXXXX.XXXXXXXXXXXXX.....
XX.........XXXXXXXXX...............XXXXXXXXX.....X
X............XXXXXXXXXX...............XXXXX......X
X.............XXXXXXX...................XXX.....XX
X..............XXXX............XXXX......XX.....XX
X..............XXX..............XX.......XX....XXX
X...............X........................XX....XXX
X...............X........................XX.....XX
X........................................XX.....XX
X........................................XX......X
X........................................XX......X
XX..........................XXXXX........XX......X
XXX..........................XXXXXXXXXXXXX.......X
XXX.............................XXXXXX...........X
XXXX.............................XXXXX...........X
XXXXX..............................XXXX..........X
XXXXXXXXXXXXX....................................X
XXXXXXXX.........................................X
XXXXXX...........................................X
XXXXX............................................X
XXXXXX...........................................X
XXXXXXX...............................X.........XX
XXXXXXX.........................................XX
XXXXXXXX.............XXXXXXXXXXXXXXXX...........XX
XXXXXXXXXXX.............XXXXXXXXXX..............XX
...........................XXX.........XX.......XX
.......................................XX........X
.......................................X.........X
XXX.................................XXXX.........X
XX.................................XXXX..........X
XX................................XXXX...........X
XX................................XXXX...........X
XXX...................XXXXXXXXXXXXXXXX..........XX
XXX..................XXXXXXXXXXXXXXXXXX........XXX
XXXXXXXXXXXXXX.XXX.XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The turtle
        zelva = addModel("item_light", 28, 20, "z-_00.png", R"(
..XXX..
..XXX..
XXXXXXX)");
        // A coral
        addModel("item_light", 26, 6, "koral2.png", R"(
XXXXX.
X..X..
...X..
...X..
...XXX)");
        // A steel anchor
        addModel("item_heavy", 16, 28, "3-ocel.png", R"(
....X.....
..XXX.....
...X......
XXXXXXXXXX)");
        big = addFish("fish_big", 43, 23, LOOK_LEFT);
        // A steel cross
        addModel("item_heavy", 34, 7, "5-ocel.png", R"(
.X.
XXX
.X.)");
        // A dull pearl
        addModel("item_light", 14, 34, "perla_00.png", R"(
X)");
        // The pearl that glints
        perla = addModel("item_light", 21, 22, "perla_00.png", R"(
X)");
        // A shell
        addModel("item_light", 23, 30, "musle_troj.png", R"(
XXX)");
        // The four bars of the steel gate
        addModel("item_heavy", 38, 19, "14-ocel.png", R"(
X
X)");
        // Fills rows 16 to 18, between the first bar and the rock at (38, 15), so this column of
        // the gate cannot be lifted.
        addModel("item_heavy", 38, 16, "15-ocel.png", R"(
X
X
X)");
        // Stands on the next bar: six cells and three close rows 16 to 24 of column 39.
        addModel("item_heavy", 39, 16, "16-ocel.png", R"(
X
X
X
X
X
X)");
        addModel("item_heavy", 39, 22, "17-ocel.png", R"(
X.
X.
XX)");
        small = addFish("fish_small", 44, 13, LOOK_LEFT);
        // A steel hammer
        addModel("item_heavy", 42, 30, "20-ocel.png", R"(
XXXXX
...XX)");
        // A steel block
        addModel("item_heavy", 35, 21, "24-ocel.png", R"(
XX
XX)");
        // A steel peg
        addModel("item_heavy", 31, 1, "25-ocel.png", R"(
X
X)");
        // The little fish
        rybka = addModel("item_light", 31, 3, "rybicka_h_00.png", R"(
XX)");
        // Nine more corals
        addModel("item_light", 2, 2, "koral1.png", R"(
.XX....
..X....
XXX....
..X.XX.
..XXXXX
...X...
...X...
...X...
...XX..)");
        addModel("item_light", 10, 6, "koral3.png", R"(
.X.
.X.
XX.
.X.
.XX)");
        addModel("item_light", 33, 9, "koral4.png", R"(
......XX
XXXXXXX.
.X.X.X..)");
        addModel("item_light", 21, 0, "koral5.png", R"(
X.....
XXX...
..XXXX
...XX.
..XX..
..X...)");
        // Carries two corals on its top row: koral1 at (5, 10) and (6, 10), koral3 at (11, 10).
        addModel("item_light", 5, 11, "koral6.png", R"(
XXXXXXX
.X..X..
XXX.X..
....XXX
....X.X)");
        // Its lowest cell, (14, 33), rests on the dull pearl, which fills a hole in the floor.
        addModel("item_light", 11, 31, "koral7.png", R"(
...X
XXXX
...X)");
        // Holds up the steel hammer with its cell at (43, 31).
        addModel("item_light", 38, 31, "koral8.png", R"(
X....X
XXXXXX
...X..)");
        // Lies on the gate: only (39, 15) has support, from the top of the six-cell bar.
        addModel("item_light", 39, 14, "koral9.png", R"(
X.....
XXXXXX
.X...X)");
        // Balances on one cell, (10, 23), at the very edge of the ledge that roofs the exit.
        addModel("item_light", 7, 19, "koral10.png", R"(
.....XXXXXX.
.XXXXX..X.XX
XX..........
.XXX........
...X........)");
    }
};

}  // namespace turtle
