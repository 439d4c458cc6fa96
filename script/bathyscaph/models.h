// The gondola of a deep-sea craft, full of instruments and telephones.
#pragma once

#include "script/level_funcs.h"

namespace bathyscaph {

// Builds the gondola and keeps pointers to those things in it that the level's scripts animate,
// ring or measure distances to. The pointers are null until models() has run, and prog_init()
// reads through them and the room at once, so models() has to come first. The steel bars get no
// pointer because no script asks about them.
struct BathyscaphModels : Level {
    Model *dhled = nullptr, *snek = nullptr, *ibudik = nullptr, *mikroskop = nullptr, *zluty = nullptr;
    Model *mtel = nullptr, *modry = nullptr, *ztel = nullptr;

    // Devices counts a receiver as resting only in its telephone's column and exactly three rows
    // above it: yellow 6 + 3 = 9, blue 11 + 3 = 14. The empty top row of each receiver's shape is
    // one of those three, so move the pairs together.
    void models() override {
        createRoom(46, 20, "batyskaf-p.jpg");
        setRoomWaves(8, 20, 12);

        // The shape is 45 columns by 19 rows, one short of the room each way.
        room = addModel("item_fixed", 0, 0, "batyskaf-w.png", R"(
.............................................
.............................................
................XXXXXXXXXXXXXX...............
..............XXX............XXX.............
...XX........XX................XX........XX..
...XXXXXXXXXXX..................XXXXXXXXXXX..
...XXXXXXXXXX....................XXXXXXXXXX..
...XX......XX..X.................XX......XX..
...XX......X......X...............X......XX..
...XX......X......................X......XX..
...XX......X.............................XX..
...XX......X..........XXXXXXXX...........XX..
.XXXXXX....X......................X....XXXXXX
.XXXXXX....XX....................XX....XXXXXX
.XXXXXX.....X....................X.....XXXXXX
.XXXXXX.....XX..................XX.....XXXXXX
.XXXXXX......XXXXXXXXXXXXXXXXXXXX......XXXXXX
...............XXXXXXXXXXXXXXXX..............
..................XXXXXXXXXX.................)");
        small = addFish("fish_small", 26, 8, LOOK_LEFT);
        big = addFish("fish_big", 15, 11, LOOK_RIGHT);
        // Two steel bars, one on the other
        addModel("item_heavy", 29, 8, "batyskaf-3-tmp.png", R"(
X
X
X)");
        // It fills rows 5 to 7, directly above the first bar, which stands in rows 8 to 10 on the
        // shelf at row 11.
        addModel("item_heavy", 29, 5, "batyskaf-3-tmp.png", R"(
X
X
X)");
        // The telescope
        dhled = addModel("item_light", 18, 5, "dalekohled_00.png", R"(
X
X
X)");
        // The snail
        snek = addModel("item_light", 28, 14, "snek_00.png", R"(
X.X
XXX)");
        // The alarm clock
        ibudik = addModel("item_light", 15, 15, "budik_00.png", R"(
X)");
        // The microscope
        mikroskop = addModel("item_light", 22, 4, "mikroskop_00.png", R"(
.XX
XX.
.X.)");
        // The yellow receiver
        zluty = addModel("item_light", 22, 6, "sluch_00.png", R"(
....
XXXX
X..X)");
        // The blue telephone
        mtel = addModel("item_light", 20, 14, "mtelefon.png", R"(
X..X
XXXX)");
        // The blue receiver
        modry = addModel("item_light", 20, 11, "msluch_00.png", R"(
....
XXXX
X..X)");
        // The yellow telephone
        ztel = addModel("item_light", 22, 9, "telefon.png", R"(
X..X
XXXX)");
    }
};

}  // namespace bathyscaph
