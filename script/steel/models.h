// A maze of nothing but steel. Each piece and the walls have three pictures: the usual one and two of the alert.
#pragma once

#include "script/level_funcs.h"

namespace steel {

// Sets up the starting position: the walls, the loose steel and the two fish, each placed by its
// top left cell, with X for a filled cell in the text shapes. The alert finds the pieces by
// walking the models table, so only the cylinder that triggers it needs a field here. models() has
// to run before the room's routine, which follows these pointers without a null check.
struct SteelModels : Level {
    // It shares its picture and shape with the other long bars, so only this pointer tells the
    // trigger apart.
    Model* valec = nullptr;

    void models() override {
        // Picture 0 shows only until the first flash; after that the alert alternates between 1
        // and 2.
        createRoom(42, 25, "steel-pozadi0.jpg");
        setRoomWaves(5, 10, 5);

        // Row 3 has one-cell gaps at columns 7, 17 and 32, and each starts out plugged by a long
        // bar.
        room = addModel("item_fixed", 0, 0, "steel-prostredi_00.png", R"(
..........................................
..........................................
..........................................
X....XX.XXXXXXXXX.XXXXXXXXXXXXXX.XXXXXXXXX
X....XX.XXXX............................XX
X....XX.XXXX.............................X
X..........X..XX..............X..X.......X
X..........X.XXXXX............X..X.......X
X............XX...............X..X.......X
XXXX.X........................XX.X......XX
XXXX.X.X.......................XXXX...XXXX
XXXXXX.X.....X...........X....XXX........X
XXXXXXXX....XX.X.........X.....XX........X
XXXXX............XXX...........XXXXXX....X
XXXX............XXXX...........XXXXXX....X
XXXXXXXXXXX.X....XX................XX....X
XXXXXXXXXXX..............................X
XXXXXXXXXXX.............X................X
XXXXXXXXXXXXXX.XXXXX....XXXXXXXXXX....XXXX
XXXXXXXXXXXXXX.XXXXX.....................X
XXXXXXXXXXXXXXXXXXXX.....................X
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The cylinder that sets off the alert
        valec = addModel("item_heavy", 32, 4, "t3p_00.png", R"(
X
X
X)");
        // Long bars
        addModel("item_heavy", 32, 1, "t3p_00.png", R"(
X
X
X)");
        // Bottom of the pile in column 32: it fills rows 7 to 9 and stands on the wall at row 10.
        // The cylinder rests on it at rows 4 to 6, and another bar on that at rows 1 to 3.
        addModel("item_heavy", 32, 7, "t3p_00.png", R"(
X
X
X)");
        addModel("item_heavy", 17, 2, "t3p_00.png", R"(
X
X
X)");
        // Lowest of three in column 12, on the wall at row 12; the bars from rows 7 and 4 stand on
        // it.
        addModel("item_heavy", 12, 9, "t3p_00.png", R"(
X
X
X)");
        addModel("item_heavy", 12, 4, "t3p_00.png", R"(
X
X
X)");
        addModel("item_heavy", 7, 5, "t3p_00.png", R"(
X
X
X)");
        addModel("item_heavy", 7, 2, "t3p_00.png", R"(
X
X
X)");
        // Short bars
        addModel("item_heavy", 36, 11, "t2p_00.png", R"(
X
X)");
        // Holds up the long bar that plugs the gap at column 17.
        addModel("item_heavy", 17, 5, "t2p_00.png", R"(
X
X)");
        addModel("item_heavy", 15, 4, "t2p_00.png", R"(
X
X)");
        addModel("item_heavy", 15, 10, "t2p_00.png", R"(
X
X)");
        addModel("item_heavy", 15, 16, "t2p_00.png", R"(
X
X)");
        addModel("item_heavy", 12, 13, "t2p_00.png", R"(
X
X)");
        addModel("item_heavy", 12, 7, "t2p_00.png", R"(
X
X)");
        addModel("item_heavy", 7, 8, "t2p_00.png", R"(
X
X)");
        addModel("item_heavy", 5, 7, "t2p_00.png", R"(
X
X)");
        // A cube
        addModel("item_heavy", 26, 4, "t1p_00.png", R"(
X)");
        // A beam
        addModel("item_heavy", 22, 7, "t4p_00.png", R"(
XXX)");
        // The fork
        addModel("item_heavy", 26, 15, "t5p_00.png", R"(
X....X..X
X....X..X
XXXXXXXXX)");
        // The branching piece
        addModel("item_heavy", 20, 5, "t6p_00.png", R"(
......X....
......XXX..
......X....
XXXXXXXXX..
.X.....X...
.X....XXXXX)");
        // The corner piece
        addModel("item_heavy", 34, 19, "t7p_00.png", R"(
XXX
.XX)");
        // Another cube
        addModel("item_heavy", 18, 12, "t8p_00.png", R"(
X)");
        // The alert skips both fish by comparing these pointers.
        small = addFish("fish_small", 34, 7, LOOK_LEFT);
        big = addFish("fish_big", 34, 8, LOOK_LEFT);
    }
};

}  // namespace steel
