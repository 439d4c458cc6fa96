// The house with its workshop: a briefcase on a shelf at the top, and steel and tools further down.
#pragma once

#include "script/level_funcs.h"

namespace briefcase {

// Builds the starting layout of the workshop: the wall map, the two fish and the loose objects,
// each placed by cell and sketched as text. models() fills room, small and big of Level and the
// two pointers kept here; the other objects are added without keeping a pointer. HelpDemo swims to
// fixed cells such as 17,25 and throws when a fish finds no free step, so check its schedule after
// changing walls or objects.
struct BriefcaseModels : Level {
    // Null until models() has run.
    Model *kufr = nullptr, *ocel = nullptr;

    // A position is the top left cell of the sketch, empty cells included. The briefcase is placed
    // at row 3 with four empty rows, so it fills rows 7 to 9 and rests on the shelf in row 10.
    void models() override {
        createRoom(48, 37, "kufrik-p.jpg");
        setRoomWaves(5, 10, 5);

        // The line break after the opening bracket is no row: the 37 lines of 48 characters after
        // it match createRoom. The shaft in columns 18 to 21 leads down to rows 33 and 34, which
        // are open to the right edge.
        room = addModel("item_fixed", 0, 0, "kufrik-w.png", R"(
...XX...........................................
...XX...........................................
...XX...........................................
X....XXXXXXXXXXXXXXXXXXXXXXXXXXXXX..............
X.....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX...
X...............X...............XXXXXXXXXXXXXX..
X...............X................XXXXXXXXXXXXXXX
X................................XXXXXXXXXXXXXXX
X..................................XXXXXXXXXXXXX
X...................................XXXXXXXXXXXX
XXXXXXXXXXXXXXXXX.....................XXXXXXXXXX
XXXXXXXXXXXXXXXXX......................XXXXXXXXX
XXXXXXXXXXXXXXXXX........................XXXXXXX
XXXX.....XXXXXXXX........................XXXXXXX
XX.......XXXXXXXXXXXXXXXXXXXX.............XXXXXX
X..............XXXXXXXXXXXXX..............XXXXXX
X...............XXXXXXXXXXXX..XXXXX.......XXXXXX
X...............XXXXXXXXXXXX..XXXXX.......XXXXXX
X..........XX...XXXX...X...X..XXXXX.......XXXXXX
X................X............XXXXX.......XXXXXX
XXXXX............X............XXXXX.......XXXXXX
XXXXX............X.............XXXX.......XXXXXX
XXXXX.....................................XXXXXX
XXXXX....................................XXXXXXX
XXXXX....................XXXX............XXXXXXX
XXXXX....................XXXX...........XXXXXXXX
XXXXXX..................XXXXXXX.......XXXXXXXXXX
X.......................XXXXXXXXX....XXXXXXXXXXX
X................X......XXXXXXXXXXXXXXXXXXXXXXXX
XX..............XX....XXXXXXXXXXXXXXXXXXXXXXXXXX
XXXX.........XXXXX....XXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXX...........X....XXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXX..........X....XXXXXXXXXXXXXXXXXXXXXX....
XXXXXXXX.........X..............................
XXXXXXXXX........X..............................
XXXXXXXXXXXXXXXXXX.............XXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The briefcase: only its lower rows fill cells
        kufr = addModel("item_light", 10, 3, "kufr_00.png", R"(
........
........
........
........
XXXXXXXX
XXXXXXXX
XXXXXXXX)");
        small = addFish("fish_small", 2, 4, LOOK_RIGHT);
        big = addFish("fish_big", 3, 6, LOOK_RIGHT);
        // The steel bar
        ocel = addModel("item_heavy", 28, 18, "4-ocel.png", R"(
X.
X.
X.
X.
X.
XX)");
        // The sign board
        addModel("item_light", 24, 18, "cedule.png", R"(
XXX
XXX
XXX
XXX
XXX)");
        // The nut
        addModel("item_light", 25, 23, "matka_a.png", R"(
X)");
        // The hammer
        addModel("item_light", 5, 23, "kladivo.png", R"(
X...
XXXX
X...)");
        // The pliers
        addModel("item_light", 11, 27, "kleste.png", R"(
XXXXX
XX...
XXXXX)");
        // The canister
        addModel("item_light", 11, 15, "kanystr.png", R"(
.X
XX
XX)");
        // The small steel piece
        addModel("item_heavy", 13, 26, "10-ocel.png", R"(
XX)");
    }
};

}  // namespace briefcase
