// A sunken house with a lift in its shaft, and a haunted cross in the cellar.
#pragma once

#include "script/level_funcs.h"

namespace elevator1 {

// Lays out the house and puts its models in place for the script in code.cpp. models() fills these
// pointers as well as room, small and big, which are inherited from Level. It has to run before
// prog_init(), whose updates use them without a null check. The amphora keeps no pointer, as the
// script does not refer to it.
struct Elevator1Models : Level {
    Model *vytah = nullptr, *stroj = nullptr, *shelka = nullptr, *hlavicka = nullptr, *dedek = nullptr;
    Model* llebka = nullptr;

    void models() override {
        createRoom(34, 36, "zdviz1-p.jpg");
        setRoomWaves(5, 10, 5);

        // The shaft, columns 14 to 19, is as wide as the cabin and narrows at row 33, so the cabin
        // can sink from Y 6 to Y 26, where its floor fills row 32. Its upper half opens to the
        // right and meets the doorway in rows 26 and 27 at Y 25; its lower half opens to the left
        // and meets rows 22 and 23 at Y 18.
        room = addModel("item_fixed", 0, 0, "zdviz1-w.png", R"(
..................................
..................................
.....XXXXXXXXXX....XXXXXXXXXX.....
.....XXXXXXXX........XXXXXXXX.....
.....XXXXX..............XXXXX.....
..................................
X................................X
XXXXXX.XXXXXXX......XXXXXXX.XXXXXX
X................................X
X................................X
X............X......X............X
X............X......X............X
X............X......X............X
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
        // A shell
        shelka = addModel("item_light", 7, 31, "shell1.png", R"(
X)");
        // A small stone head
        hlavicka = addModel("item_light", 8, 31, "hlava_m-_00.png", R"(
X)");
        // The cross, from which the ghost speaks
        dedek = addModel("item_light", 3, 29, "kriz_00.png", R"(
.X.
XXX
.X.)");
        // She starts six rows above the shell, beyond the two that notices() allows, so the talk
        // about it waits until they are nearer in height.
        small = addFish("fish_small", 26, 25, LOOK_LEFT);
        big = addFish("fish_big", 4, 24, LOOK_RIGHT);
        // The skull
        llebka = addModel("item_light", 29, 30, "lebzna.png", R"(
XX
.X)");
        // An amphora
        addModel("item_light", 13, 8, "amfora_zelena.png", R"(
X
X)");
    }
};

}  // namespace elevator1
