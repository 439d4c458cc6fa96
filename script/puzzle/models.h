// A portrait cut into twenty jigsaw pieces, and a steel bracket of just its size.
#pragma once

#include "script/level_funcs.h"

namespace puzzle {

// Lays out the jigsaw: the room, the twenty scattered pieces, the steel around them, the creature
// and the fish. The script takes the pieces from the model table by counting on from prvni's
// index, both to change their pictures together and to test whether the portrait is whole. A
// piece's place in the order of addModel calls therefore decides where it belongs: four to a row,
// each row above the last, four cells from one to the next. Where the pieces start has no part in
// that test, which measures from wherever prvni is now.
struct PuzzleModels : Level {
    Model *prvni = nullptr, *puzz02 = nullptr, *puzz03 = nullptr, *puzz04 = nullptr, *puzz05 = nullptr;
    Model *puzz06 = nullptr, *puzz07 = nullptr, *puzz08 = nullptr, *puzz09 = nullptr, *puzz10 = nullptr;
    Model *puzz11 = nullptr, *puzz12 = nullptr, *puzz13 = nullptr, *puzz14 = nullptr, *puzz15 = nullptr;
    Model *puzz16 = nullptr, *puzz17 = nullptr, *puzz18 = nullptr, *puzz19 = nullptr, *puzz20 = nullptr;
    Model* pld = nullptr;

    void models() override {
        createRoom(53, 39, "puclik-p.jpg");
        setRoomWaves(5, 10, 5);

        // The map has the 53 columns and 39 rows given to createRoom. The intro flag, the move
        // counter and the creature talk's flag are fields of this model.
        room = addModel("item_fixed", 0, 0, "puclik-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXX...............................................
XXXXX................................................
XXXX.................................................
XXXX.................................................
XXX..................................................
XXX..................................................
XXX..................................................
XX...................................................
XX...................................................
XX...................................................
XX...................................................
XX..................................................X
XX..................................................X
XX..................................................X
XX..................................................X
XX..........................................XXXXXXXXX
X................................................XXXX
X..................................................XX
X...................................................X
X...................................................X
X...................................................X
X...................................................X
X...................................................X
X...................................................X
X...................................................X
X...................................................X
X...................................................X
X...................................................X
X...................................................X
X...................................................X
XX..................................................X
XX..................................................X
XX.............................................XXXXXX
XXX..................................XX..............
XXXXXX...............................XX..............
XXXXXX......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.XXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.XXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The pieces in a run of indices, row by row from the picture's bottom left corner
        prvni = addModel("item_light", 37, 24, "01-mona_00.png", R"(
..X.X
XXXXX
XXXX.
XXXX.
XXXXX)");
        // Number 1 in the run, so it belongs 4 cells right of prvni. Pieces are five cells wide
        // but four apart, so neighbours share a column: prvni fills its rows 0, 1 and 4, and this
        // piece fills rows 2 and 3.
        puzz02 = addModel("item_light", 29, 9, "02-mona_00.png", R"(
..X..
.XXXX
XXXXX
XXXX.
.XXX.)");
        puzz03 = addModel("item_light", 19, 7, "03-mona_00.png", R"(
..XX.
.XXX.
.XXXX
XXXXX
XXXXX)");
        puzz04 = addModel("item_light", 9, 7, "04-mona_00.png", R"(
....X
XXXXX
.XXXX
.XXXX
.XXXX)");
        // Number 4 begins the second row: 4 % 4 gives no shift to the right and 4 / 4 * 4 puts it
        // 4 cells up. Its bottom row, XX.X., fills the gaps in prvni's top row, ..X.X.
        puzz05 = addModel("item_light", 29, 24, "05-mona_00.png", R"(
..XX.
XXXXX
XXXXX
XXXXX
XX.X.)");
        // Number 5 belongs 4 right and 4 up from prvni. It starts there already: prvni is at 37,
        // 24 and this at 41, 20. Moving either one alone breaks the fit.
        puzz06 = addModel("item_light", 41, 20, "06-mona_00.png", R"(
.X.X.
.XXX.
.XXXX
.XXXX
.X.X.)");
        puzz07 = addModel("item_light", 24, 7, "07-mona_00.png", R"(
XXXXX
XXXXX
.XXXX
.XXXX
XX..X)");
        puzz08 = addModel("item_light", 11, 1, "08-mona_00.png", R"(
..X.X
.XXXX
.XXXX
.XXXX
.XXX.)");
        puzz09 = addModel("item_light", 37, 29, "09-mona_00.png", R"(
XXX..
XXXX.
XXXX.
XXXXX
XX..X)");
        puzz10 = addModel("item_light", 37, 19, "10-mona_00.png", R"(
..X..
XXXX.
XXXXX
.XXX.
..X..)");
        // Four rows are enough here, because the top row of puzz07, XXXXX, fills the whole shared
        // row below. Positions count from the top left corner, so the missing row does not shift
        // the target.
        puzz11 = addModel("item_light", 36, 11, "11-mona_00.png", R"(
..X..
XXXXX
.XXX.
XXXX.)");
        puzz12 = addModel("item_light", 16, 1, "12-mona_00.png", R"(
.XX..
.XXXX
XXXXX
XXXXX
.X.X.)");
        puzz13 = addModel("item_light", 42, 25, "13-mona_00.png", R"(
X.X..
XXXX.
XXXXX
XXXX.
...X.)");
        // It has a gap in the middle of each side. In the picture puzz10 fills the lower one,
        // puzz13 the left, puzz15 the right and puzz18 the upper.
        puzz14 = addModel("item_light", 29, 19, "14-mona_00.png", R"(
XX.XX
XXXXX
.XXX.
XXXXX
XX.XX)");
        // It starts interlocked with puzz10, which is not its neighbour below in the picture: both
        // have cells in row 19, this one at columns 38, 40 and 41, the other at 39.
        puzz15 = addModel("item_light", 37, 15, "15-mona_00.png", R"(
.X...
.XXX.
XXXX.
.XXX.
.X.XX)");
        puzz16 = addModel("item_light", 14, 7, "16-mona_00.png", R"(
..X.X
XXXXX
XXXXX
XXXXX
...XX)");
        puzz17 = addModel("item_light", 42, 30, "17-mona_00.png", R"(
XXXXX
XXXX.
XXXX.
XXXXX
.X.X.)");
        puzz18 = addModel("item_light", 30, 29, "18-mona_00.png", R"(
.XXXX
XXXXX
XXXX.
.XXX.
..X..)");
        puzz19 = addModel("item_light", 29, 14, "19-mona_00.png", R"(
.XXX.
.XXX.
XXXXX
XXXX.
..XXX)");
        // Number 19, the last: 19 % 4 * 4 = 12 right and 19 / 4 * 4 = 16 up from prvni. It starts
        // hooked into puzz02, with its prongs in row 9 at columns 30 and 32 around that piece's
        // cell at 31.
        puzz20 = addModel("item_light", 29, 5, "20-mona_00.png", R"(
XXXXX
XXXXX
.XXXX
XXXXX
.X.X.)");
        // The bracket
        addModel("item_heavy", 11, 13, "puclik-21-tmp.png", R"(
XXXXXXXXXXXXXXXXXX.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................X.
.................XX
.................X.
XXXXXXXXXXXXXXXXXX.)");
        // A steel block
        addModel("item_heavy", 30, 33, "puclik-22-tmp.png", R"(
XX
XX
XX)");
        // Steel pegs under the right stack
        addModel("item_heavy", 39, 34, "puclik-23-tmp.png", R"(
X
X)");
        // Its upper cell stands between the two prongs of puzz17, at columns 43 and 45 of row 34.
        addModel("item_heavy", 44, 34, "puclik-24-tmp.png", R"(
X
X)");
        // The pink creature
        pld = addModel("item_light", 44, 12, "pld_00.png", R"(
..XXX..
.XXXXX.
XXXXXXX
XXXXXXX)");
        // A steel corner
        addModel("item_heavy", 42, 1, "puclik-26-tmp.png", R"(
..........X
..........X
..........X
..........X
..........X
..........X
..........X
..........X
..........X
..........X
XXXXXXXXXXX)");
        // A steel bar on the bracket
        addModel("item_heavy", 12, 12, "puclik-27-tmp.png", R"(
XXXXXXXXXXXXXXXX)");
        // A steel wedge
        addModel("item_heavy", 6, 35, "puclik-28-tmp.png", R"(
XXXXX.
XXXXXX)");
        // Steel bars between the upper pieces
        addModel("item_heavy", 14, 6, "puclik-29-tmp.png", R"(
XXX)");
        // The three bars close row 6 from column 11 to 27 without a gap: this one covers 11 to 13,
        // the one before it 14 to 16 and the next 17 to 27. Above them are puzz08 and puzz12.
        addModel("item_heavy", 11, 6, "puclik-30-tmp.png", R"(
XXX)");
        addModel("item_heavy", 17, 6, "puclik-31-tmp.png", R"(
XXXXXXXXXXXX)");
        // Moves of either fish bring the counter `tahy` down, but the grumble that follows at 1
        // waits until the big one moves.
        small = addFish("fish_small", 35, 8, LOOK_LEFT);
        big = addFish("fish_big", 28, 1, LOOK_LEFT);
    }
};

}  // namespace puzzle
