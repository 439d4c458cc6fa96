// The tower room: three rods, five pieces with their rims, and a steel hook that bars the way out.
#pragma once

#include "script/level_funcs.h"

namespace hanoi {

// Builds the room from models whose starting places the level's talk depends on. The five pieces
// form one tower at X 3, two rows each, with Y 3, 5, 7, 9 and 11. The level compares a moved piece
// with its starting height, so changing a Y here also changes where the finished tower must stand.
struct HanoiModels : Level {
    // Each piece is 13 columns wide with a hole in the seventh, so at X 3 the hole lies on column
    // 9, where the first rod is.
    Model *zluta = nullptr, *zelena = nullptr, *cyanova = nullptr, *modra = nullptr, *fialova = nullptr;
    // At Y 0 its foot is in row 15, on the block at column 55. One column further right it clears
    // that block, and with the foot in row 19 its Y is 4, the height that the closing words test.
    Model* ocel = nullptr;

    void models() override {
        createRoom(57, 21, "pozadi.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "popredi.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX......
X........................................................
X........................................................
X................XX..................XX..................
X................XX..................XX..................
X................XX..................XX..................
X................XX..................XX..................
X................XX..................XX..................
X................XX..................XX..................
X................XX..................XX..................
X................XX..................XX..................
X................XX..................XX..................
X................XX..................XX..................
XXXXXXXXX..XXXXXXXXXXXXXXXX..XXXXXXXXXXXXXXXX..XXXXXXXX..
X........................................................
X........................................................
X.....X......X..........X......X..........X......X.....X.
X.....XX....XX..........XX....XX..........XX....XX.......
X........................................................
X........................................................
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The steel bars under the rods
        addModel("item_heavy", 7, 16, "vocel.png", R"(
XXXXXX)");
        // Fits between the blocks in columns 24 and 31 and rests on the ledges one row below.
        addModel("item_heavy", 25, 16, "vocel.png", R"(
XXXXXX)");
        addModel("item_heavy", 43, 16, "vocel.png", R"(
XXXXXX)");
        // The rims, each lying in its piece
        addModel("item_light", 3, 3, "nejvysez.png", R"(
.X.........X.)");
        // Its two cells lie just inside the walls of the green piece, in columns 5 and 13 of the
        // room.
        addModel("item_light", 3, 5, "nahorez.png", R"(
..X.......X..)");
        addModel("item_light", 3, 7, "uprostredz.png", R"(
...X.....X...)");
        addModel("item_light", 3, 9, "dolez.png", R"(
....X...X....)");
        addModel("item_light", 3, 11, "nejnizez.png", R"(
.....X.X.....)");
        // The rods
        addModel("item_light", 9, 0, "tyc.png", R"(
.
X
X
X
X
X
X
X
X
X
X
X
X
X)");
        // One cell shorter than the outer rods, with 12 solid cells against 13.
        addModel("item_light", 27, 0, "styc.png", R"(
.
X
X
X
X
X
X
X
X
X
X
X
X)");
        addModel("item_light", 46, 0, "tyc.png", R"(
.
X
X
X
X
X
X
X
X
X
X
X
X
X)");
        // The pieces from the top down: yellow
        zluta = addModel("item_light", 3, 3, "nejvyse.png", R"(
X...........X
.XXXXX.XXXXX.)");
        // Green
        zelena = addModel("item_light", 3, 5, "nahore.png", R"(
XX.........XX
..XXXX.XXXX..)");
        // Cyan
        cyanova = addModel("item_light", 3, 7, "uprostred.png", R"(
XXX.......XXX
...XXX.XXX...)");
        // Blue
        modra = addModel("item_light", 3, 9, "dole.png", R"(
XXXX.....XXXX
....XX.XX....)");
        // Violet
        fialova = addModel("item_light", 3, 11, "nejnize.png", R"(
XXXXX...XXXXX
.....X.X.....)");
        // The hook
        ocel = addModel("item_heavy", 51, 0, "ocel.png", R"(
XXXXX
....X
....X
....X
....X
....X
....X
....X
....X
....X
....X
....X
....X
....X
....X
....X)");
        small = addFish("fish_small", 43, 1, LOOK_RIGHT);
        big = addFish("fish_big", 51, 14, LOOK_RIGHT);
    }
};

}  // namespace hanoi
