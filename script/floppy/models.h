// A disk drive with a giant diskette in it, two viruses and a cockroach.
#pragma once

#include "script/level_funcs.h"

namespace floppy {

// Sets the stage for the level: models() makes the room and adds its wall, its items and the two
// fish. Walls and items are drawn as text, X for a taken cell and a dot for a free one, and placed
// by the column and row of the drawing's top left corner, counted from 0. Five items keep a
// pointer for code that builds on this struct, while the others are added without one. Items and
// wall fit together cell by cell, so a shape, its place and the wall around it have to change
// together.
struct FloppyModels : Level {
    // Null until models() has run, so the member initialisers of a derived struct must not follow
    // these pointers.
    Model *disketa = nullptr, *ocelkriz = nullptr, *vir1 = nullptr, *svab = nullptr, *vir2 = nullptr;

    void models() override {
        createRoom(51, 35, "disketa-p-opr.jpg");
        setRoomWaves(5, 10, 5);

        // 51 columns by 35 rows, the size given to createRoom. Row 32 is the floor under the
        // diskette, which is ten rows high from row 22 and so ends at row 31. The single dot in
        // row 32, at column 21, lies right below the stem of the steel cross: 20 + 1 = 21, ending
        // at row 28 + 3 = 31. A row shifted by one cell would break such a fit.
        room = addModel("item_fixed", 0, 0, "disketa-okoli.png", R"(
XX..........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XX..........XX.........XX.........XX.........XX....
XX..........XX.........XX.........XX.........XX....
XX..........XX.........XX.........XX.........XX..XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...................................XX.....XX...XX
XX......................XXX..........XXXX.XXXX...XX
XX...................................XXXX.XXXX...XX
XX...................................XXXX.XXXX...XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XX...............................................XX
XXXXXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXX..........XX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The diskette
        disketa = addModel("item_light", 4, 22, "1-tmp.png", R"(
XXXXXXXXXX
X........X
X........X
X........X
X........X
X........X
X........X
X........X
X........X
XXXXXXXXXX)");
        // The steel cross
        ocelkriz = addModel("item_heavy", 20, 28, "2-ocel.png", R"(
.X.
XXX
.X.
.X.)");
        // A steel staircase
        addModel("item_heavy", 24, 8, "3-ocel.png", R"(
X......
X......
X......
XXX....
..X....
..X....
..XXX..
....X..
....X..
....XXX)");
        // A crank
        addModel("item_light", 7, 18, "klika.png", R"(
..X
XXX
X..)");
        // A virus
        vir1 = addModel("item_light", 24, 6, "vir-_00.png", R"(
X)");
        // A rod
        addModel("item_light", 21, 25, "souc.png", R"(
X
X
X)");
        // A chip
        addModel("item_light", 30, 10, "chip-1.png", R"(
XX
XX
XX
XX
XX
XX)");
        // Both fish start in rows where the wall has X only in its two outer columns on each side.
        // The nearest thing under the small one is the rod, which begins at row 25, four rows
        // lower.
        small = addFish("fish_small", 20, 21, LOOK_LEFT);
        big = addFish("fish_big", 17, 18, LOOK_LEFT);
        // The cockroach
        svab = addModel("item_light", 39, 12, "svab_00.png", R"(
XXXXX
X...X)");
        // A hook
        addModel("item_heavy", 40, 7, "11-ocel.png", R"(
..X
..X
X.X
XXX
..X)");
        // The other virus
        vir2 = addModel("item_light", 28, 12, "virus-_00.png", R"(
X)");
        // A nut
        addModel("item_heavy", 26, 9, "13-ocel.png", R"(
X)");
        // A bracket
        addModel("item_heavy", 34, 28, "14-ocel.png", R"(
XXX
..X
XXX)");
    }
};

}  // namespace floppy
