// A second house with a lift, and a cross that wants to be left in peace.
#pragma once

#include "script/level_funcs.h"

namespace elevator2 {

// Builds the room of the second lift and hands the cabin, winch, cross and skull to the script in
// code.cpp. models() sets their pointers and the inherited room, small and big, and must have run
// before prog_init(), which uses them at once. The stone head, amphora and shell keep no pointer,
// because the script leaves them alone.
struct Elevator2Models : Level {
    Model *vytah = nullptr, *stroj = nullptr, *dedek = nullptr, *hlava = nullptr;

    void models() override {
        createRoom(34, 36, "zdviz2-p.jpg");
        setRoomWaves(5, 10, 5);

        // The shaft's left wall, column 13, is open in rows 11 and 12, 22 and 23, and 30 and 31;
        // the right one, column 20, only in the last pair and in rows 26 and 27. The cabin's lower
        // half, which opens to the left, is level with the highest doorway at Y 7, one row below
        // its start. The amphora fills that doorway.
        room = addModel("item_fixed", 0, 0, "zdviz2-w.png", R"(
..................................
..................................
.....XXXXXXXXXX....XXXXXXXXXX.....
.....XXXXXXXX........XXXXXXXX.....
.....XXXXX..............XXXXX.....
..................................
X................................X
XXXXXX.XXXXXXX......XXXXXXX.XXXXXX
X............X......X............X
X............X......X............X
X............X......X............X
X...................X............X
X...................X............X
X............X......X............X
X............X......X............X
X............X......X............X
X............X......X............X
X............X......X............X
X............X......X............X
X............X......X............X
X............X......X............X
X............X......X............X
X...................X............X
X...................X............X
X............X......X............X
X............X......X............X
X............X...................X
X............X...................X
X............X......X............X
X............X......X............X
X................................X
X................................X
XXXXXXXXXXXXXX......XXXXXXXXXXXXXX
XXXXXXXXXXXXXXX....XXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXX..XXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The cabin
        vytah = addModel("item_heavy", 14, 6, "zdviz-1-tmp.png", R"(
XXXXXX
X.....
X.....
XXXXXX
.....X
.....X
XXXXXX)");
        // The winch
        stroj = addModel("item_heavy", 13, 3, "stroj_00.png", R"(
..XXXX..
..XXXX..
XXXXXXXX
X......X)");
        // A small stone head in the pit
        addModel("item_light", 16, 34, "hlava_m-_00.png", R"(
X)");
        // An amphora
        addModel("item_light", 13, 11, "amfora_zelena.png", R"(
X
X)");
        // A shell
        addModel("item_light", 8, 31, "shell1.png", R"(
X)");
        // The talking cross
        dedek = addModel("item_light", 3, 29, "kriz_00.png", R"(
.X.
XXX
.X.)");
        // Her start already meets her part of the condition for "zd2-v-vlevo", X above 20 and Y
        // below 30, so after the opening that line waits only for him to look at the cross.
        small = addFish("fish_small", 25, 25, LOOK_LEFT);
        big = addFish("fish_big", 4, 24, LOOK_LEFT);
        // The skull
        hlava = addModel("item_light", 28, 30, "lebzna.png", R"(
XX
.X)");
    }
};

}  // namespace elevator2
