// A square of the sunken city, with a talking stone head and seven crabs for an audience.
#pragma once

#include "script/level_funcs.h"

namespace city {

// Lays out the level: the room's map first, then the movable pieces and both fish. Coordinates are
// column and row, counted from 0 at the top left.
struct CityModels : Level {
    // Both are null until models() has run. krabi is just the first crab; the other six are found
    // by their place after it.
    Model *vladce = nullptr, *krabi = nullptr;

    void models() override {
        // The size has to agree with the map below, which has 23 lines of 50 cells.
        createRoom(50, 23, "vitejte1-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "vitejte1-w.png", R"(
XXXXXXXXXXX...........XXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXX...........................XXXXXXXXXXXXXX
XXXXXXX.............................XXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.......XXXXXXXXXXX
XXXXXXX........................X.........XXXXXXXXX
XXXXX.........................................XXXX
XXXX..........................................XXXX
XXX.....................................XXXXXXXXXX
XXX....................XXXX.............XXXXXXXXXX
XXX....................XXXXXXX..XXXXXXXXXXXXXXXXXX
XXX...........XXXXXXX..XXXXXXX..XXXXX..XXXX..XXXXX
XXX...........XXXXXXX...XXXXXX..XXXX....XX....XXXX
XXXXXXXXX.....XXXXXX......XXXXXXXXX.....XX.....XXX
XXXXXXXXX.....XXXXX.........XXXXX..............XXX
XXXXX.........XXXXX............................XXX
XXXX...........................................XXX
XXXXXXXXXX....XXXXX............................XXX
XXXXXXXXX.....XXXXX............................XXX
XXXXXXXXX....................................XXXXX
XXXXXXXXX...................................XXXXXX
XXXXXXXXX...............................XXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The statue head
        vladce = addModel("item_light", 24, 5, "hlava_00.png", R"(
XX
XX
XX)");
        // Steel bars on either side of it
        addModel("item_heavy", 27, 5, "2-ocel.png", R"(
X
X
X
X)");
        // This bar fills rows 4 to 9 and stands on the rock at column 20, row 10. The head covers
        // columns 24 and 25.
        addModel("item_heavy", 20, 4, "3-ocel.png", R"(
X
X
X
X
X
X)");
        // A small snail
        addModel("item_light", 34, 20, "maly_snek_00.png", R"(
X)");
        // Two stone wedges
        addModel("item_light", 23, 18, "preklad.png", R"(
XXXXX
.XXX.
..X..)");
        // Its flat top lies right under the rock that ends in row 17, and its tip in row 20 meets
        // the floor.
        addModel("item_light", 14, 18, "prekladb.png", R"(
XXXXX
.XXX.
..X..)");
        // An ornament
        addModel("item_light", 35, 7, "ornament.png", R"(
XXXX.
.XXXX)");
        // A stone hand
        addModel("item_light", 9, 13, "ruka.png", R"(
XXXXX
X....)");
        small = addFish("fish_small", 21, 17, LOOK_LEFT);
        big = addFish("fish_big", 25, 16, LOOK_RIGHT);
        // The crabs, which must follow one another
        krabi = addModel("item_light", 20, 2, "krab_00.png", R"(
XX)");
        // Sits on the statue head, whose top row is 5.
        addModel("item_light", 24, 4, "krab_00.png", R"(
XX)");
        addModel("item_light", 30, 11, "krab_00.png", R"(
XX)");
        // Starts right above the big fish's cell at 25, 16.
        addModel("item_light", 25, 15, "krab_00.png", R"(
XX)");
        addModel("item_light", 10, 12, "krab_00.png", R"(
XX)");
        // Holds up the stone hand: its right half, at column 9, is under the hand's lowest cell in
        // row 14, while its left half stands on rock.
        addModel("item_light", 8, 15, "krab_00.png", R"(
XX)");
        addModel("item_light", 41, 19, "krab_00.png", R"(
XX)");
    }
};

}  // namespace city
