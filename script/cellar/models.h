// A cellar full of household things, with the way out on the left.
#pragma once

#include "script/level_funcs.h"

namespace cellar {

// Builds the room from text pictures and places the fish and things at their starting cells. Each
// X is a solid cell, and a position gives the top left corner of a picture, with Y growing
// downwards. Things that the level's code watches are kept in pointers, while the others are added
// and not remembered. The hints compare positions with fixed numbers, so moving a wall or a thing
// here means checking those numbers too.
struct CellarModels : Level {
    // These stay null until models() has run, and the updates read them without a test, so the
    // models must be built first.
    Model *tal = nullptr, *snek = nullptr, *val1 = nullptr, *sek = nullptr, *jah = nullptr, *med = nullptr,
          *mer = nullptr, *soup = nullptr, *knih = nullptr, *val2 = nullptr, *svic = nullptr;

    void models() override {
        // The size must agree with the wall picture below, which has 35 rows of 40 cells.
        createRoom(40, 35, "pravidla-p.jpg");
        setRoomWaves(5, 10, 5);

        // The walls start at 0, 0, so a row and column of this picture are room coordinates as
        // they stand. The openings in the left edge are on rows 21 and 22.
        room = addModel("item_fixed", 0, 0, "pravidla-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XX...................................XXX
XX....................................XX
XXX.............XXXXX.................XX
XXXXX...........XXXXX.................XX
XXXXXX................................XX
XXXXXX...........XXXXXXXXX............XX
XXXXXX........X.XXXXXXXXXXX...........XX
XXXXXX........X.X....XXXXXXXX........XXX
XX....XX.............XXXX............XXX
XX.....X.............X...............XXX
XX.....XXXXXXXX.X....X...............XXX
XX.....XXXXXXXXXX....XXXX............XXX
XX.....XXXXXXXXXX....XXXXX......XX...XXX
XX.....XXXXXXXXXX.....XXXX......XXXXXXXX
X.....................XXXXX.....XXXXXXXX
X.....................XXXXX.....XXXXXXXX
X.....................XXXXX......XXXXXXX
X.....XXXXXXXXXXXXXXXXXX.........XXXXXXX
X......................X..........XXXXXX
..................................XXXXXX
......................XXXXXXXX....XXXXXX
XXX.XXXXXXXXXXXXXXXXXXXXXXXXX......XXXXX
X........X.............XXXXXX.......XXXX
X.......................XXXXX........XXX
X.........................XXX.........XX
X..........XX...............X.........XX
X........XXXX.X........................X
X........XXXXXX........................X
X........XXXXXXXXXX........XXXX........X
X........XXXXXXXXXX.......XXXXX........X
XXXXX....XXXXXXXXXXXXXXXXXXXXXX........X
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX...XXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // She starts right under a stack: the bowl is on row 29, the cup on 28 and the snail on
        // 27.
        small = addFish("fish_small", 2, 30, LOOK_RIGHT);
        // He starts one row lower than she does, so the hint that wants him right under the bowl
        // and her below that can't match at the start.
        big = addFish("fish_big", 5, 31, LOOK_LEFT);
        // The bowl
        tal = addModel("item_light", 2, 29, "misa.png", R"(
XXXXX)");
        // The cup
        addModel("item_light", 4, 28, "cup.png", R"(
XX)");
        // The snail
        snek = addModel("item_light", 5, 27, "maly_snek_00.png", R"(
X)");
        // The first steel cylinder
        val1 = addModel("item_heavy", 11, 25, "6-ocel.png", R"(
X
X)");
        // The axe
        sek = addModel("item_light", 10, 24, "sekera_00.png", R"(
XXXXX
....X)");
        // The marmalade
        jah = addModel("item_light", 22, 29, "marmelada.png", R"(
XX
XX
XX)");
        // The honey
        med = addModel("item_light", 29, 27, "med.png", R"(
XX
XX
XX)");
        // The apricot jam
        mer = addModel("item_light", 29, 24, "merunkova.png", R"(
XX
XX
XX)");
        // The steel block
        addModel("item_heavy", 22, 20, "11-ocel.png", R"(
X)");
        // The shell
        addModel("item_light", 22, 21, "shell1.png", R"(
X)");
        // The long steel plate
        soup = addModel("item_heavy", 27, 12, "13-ocel.png", R"(
...X.....
XXXXXXXXX)");
        // The book
        knih = addModel("item_light", 28, 8, "kniha.png", R"(
XXX)");
        // The second steel cylinder
        val2 = addModel("item_heavy", 18, 2, "15-ocel.png", R"(
X
X)");
        // The candle
        svic = addModel("item_light", 6, 11, "svicka.png", R"(
X
X
X
X
X
X
X
X)");
    }
};

}  // namespace cellar
