// The hall where it all began, without the steel cylinder and with a pet under the table.
#pragma once

#include "script/level_funcs.h"

namespace ending {

struct EndingModels : Level {
    // Null until models() has run; the pet's script needs `pldik` when it is set up.
    Model *zidlev = nullptr, *pldik = nullptr;

    void models() override {
        createRoom(29, 27, "prvni-p.jpg");
        setRoomWaves(4, 12, 5);

        // The floor is row 22, and the furniture ends in row 21 above it. The table's legs stand
        // in columns 13 and 17, so the pet, in columns 14 to 16, exactly fills the gap between
        // them.
        room = addModel("item_fixed", 0, 0, "prvni-w.png", R"(
.............................
.............XX.XX...........
..............X.X............
..............X.X............
.XXXX.........X.X.....XX.X.XX
XXXXX.....XXXXX.X...XXXXXXXXX
XXXXXXXXXXXXXXX.XXXXXXXXXXXXX
XXXXXXXXXXXXXXX.XXXXXXXXXXXXX
XXXXXXXXXXX.....XXXXXXXXXXXXX
XXXXXXX...........XXXXXXXXXXX
XXXX.................XXXXXXXX
XXX....................XXXXXX
XXX....................XXXXXX
XXX.....................XXXXX
XXX......................XXXX
XXX........................XX
XXX..........................
XXX..........................
XXX..........................
XXXX.........................
XXXXX.....................XXX
XXXXXXX..................XXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // Her chair
        addModel("item_light", 7, 17, "zidle_m.png", R"(
X...
X...
XXXX
X..X
X..X)");
        // His chair
        zidlev = addModel("item_light", 20, 17, "zidle_v.png", R"(
...X
...X
XXXX
X..X
X..X)");
        // The table
        addModel("item_light", 12, 18, "stul.png", R"(
XXXXXXX
.X...X.
.X...X.
.X...X.)");
        // She sits on the cushion in row 18, which lies on her chair's seat in row 19.
        small = addFish("fish_small", 8, 17, LOOK_RIGHT);
        // His chair's seat is in row 19 too, but he has no cushion. He looks left and she looks
        // right, so they face each other across the table.
        big = addFish("fish_big", 19, 17, LOOK_LEFT);
        // The cushion
        addModel("item_light", 8, 18, "polstar.png", R"(
XXX)");
        // The pet
        pldik = addModel("item_light", 14, 21, "pldik_00.png", R"(
XXX)");
    }
};

}  // namespace ending
