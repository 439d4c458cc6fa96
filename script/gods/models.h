// A hall strewn with sports gear, where two gods play battleships. The blue one has to leave.
#pragma once

#include "script/level_funcs.h"

namespace gods {

// Builds the hall, the two gods, the gear around them and the fish. Walls and items are drawn as
// text, with X for a taken cell, and placed by the column and row of the drawing's top left
// corner. The pointers kept here serve the match, the gods' pictures and the talk of the fish,
// while the other gear is added without one. Some of that talk tests where the bat and the cricket
// ball are, so their places matter beyond this struct.
struct GodsModels : Level {
    // All null until models() has run. The match reads fields of buh1 and buh2 as soon as it is
    // constructed, so it cannot be made earlier.
    Model *objekty = nullptr, *buh2 = nullptr, *buh1 = nullptr, *palka = nullptr, *hul = nullptr, *kriketak = nullptr;

    void models() override {
        createRoom(46, 38, "pozadi.jpg");
        setRoomWaves(5, 20, 3);

        // The falling wreck: it stays in a closed pocket, and only its picture moves
        objekty = addModel("item_light", 0, 0, "potop_00.png", R"(
X)");
        // 46 columns by 38 rows. The dot that opens the first row is the wreck's pocket, with X to
        // its right and below it; an X there would lie on top of that model. In row 33 the wall
        // begins at column 34, so the golf club at 33, 32 has its head in the free cell 33, 33 and
        // its shaft along the top of the wall. The cricket ball at 39, 31 sits above the shaft's
        // last cell, 33 + 6 = 39.
        room = addModel("item_fixed", 0, 0, "lode-w.png", R"(
.XXXXXXXXXXXXXXXXXX......XXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXX...XXXXXXXXXXXXXXXXXXXXXX
...........................XXXXXXXXXXXXXXXXXXX
...........................XXXXXXXXXXXXXXXXXXX
...........................XXXXXXXXXXXXXXXXXXX
..................................XXXXXXXXXXXX
.....................................XXXXXXXXX
..........................X...........XXXXXXXX
....XXXXX...............XXXXXXXXXXX....XXXXXXX
....XXXXX......XX.......XXXXXXXXXXX....XXXXXXX
XXXXXXXXXX..............XXXXXXXXXXX....XXXXXXX
XXXXXXXXXX..............XXXXXXXXXX........XXXX
XXXXXXXXXXX.....XX......XXXXXXXXX.............
XXXXXXXXXXX.....XX.......XXXXXXXX.............
XXXXXXXXXXXX.XXXXX.......XXXXXXXXX...........X
XXXXXXX......XXXX.........XXXXXXXX...........X
XXXXX.........XX...........XXXXXXXX.........XX
XXXX.........................XXXXXXXXX....XXXX
XXX.............................XXXXXXXXXXXXXX
XX................................XXXXXX...XXX
.X.................................XXXXX......
XX..................................XXXX......
X...................................XXXX......
X....................................XXX.....X
X....................................XXX.....X
X....................................XXX.....X
X.....................................XX.....X
X.....................................XX.....X
X.....................................XX.....X
X.....................................XX.....X
X.....................................XX.....X
X............................................X
X............................................X
X.................................XXXXXXXXXXXX
XX.................XXXXXXXXXXXXXXXXXXXXXXXXXXX
XXX....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The blue god
        buh2 = addModel("item_light", 6, 29, "neptun_00.png", R"(
..XX..
..XX..
.XXXX.
.XXXX.
XXXXXX
XXXXXX)");
        // The yellow god
        buh1 = addModel("item_light", 18, 28, "poseidon_00.png", R"(
.XX..
XXX..
XXX..
XXXX.
XXXXX
XXXXX)");
        // Steel
        addModel("item_heavy", 14, 10, "3-ocel.png", R"(
XXXXXX
..X...)");
        // Right above the wall cell 14, 14. Two free rows, 11 and 12, part it from the steel piece
        // that spans row 10.
        addModel("item_heavy", 14, 13, "4-ocel.png", R"(
X)");
        // Its lower end at 16, 8 is right above the wall cell 16, 9, while the upper arm reaches
        // over columns 17 to 20.
        addModel("item_heavy", 16, 7, "5-ocel.png", R"(
.XXXX
XX...)");
        // The small ball
        addModel("item_light", 8, 7, "ping.png", R"(
X)");
        // The table tennis bat
        palka = addModel("item_light", 23, 2, "palka.png", R"(
.XXX
XXXX
.XXX)");
        // A domino
        addModel("item_light", 26, 5, "domino.png", R"(
X
X)");
        // A skittle
        addModel("item_light", 13, 10, "kuzelka.png", R"(
X
X
X
X)");
        // A shoe
        addModel("item_light", 16, 34, "bota.png", R"(
XXX)");
        // The golf club
        hul = addModel("item_light", 33, 32, "hul.png", R"(
XXXXXXX
X......)");
        // The cricket ball
        kriketak = addModel("item_light", 39, 31, "tenisak.png", R"(
X)");
        small = addFish("fish_small", 41, 15, LOOK_LEFT);
        // Column 40 is the first free one beside the wall, which fills columns 37 to 39 in this
        // row; any further left the fish would overlap it.
        big = addFish("fish_big", 40, 23, LOOK_LEFT);
    }
};

}  // namespace gods
