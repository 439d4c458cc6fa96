// Silver's hideout: the map lies on a row of pillars, high above the cave in which the fish start.
#pragma once

#include "script/level_funcs.h"

namespace map {

// Builds the room and its items, and keeps pointers to those that the level's script drives.
// Positions are cells counted from the top left corner, and each item's pattern is laid out from
// its own position. Several items are placed to rest on or fit between others, so moving one start
// position can upset its neighbours. The order of the calls matters too, because the script finds
// the snails by index.
struct MapModels : Level {
    // Null until models() has run. The two eyes and the two crystals have pointers of their own,
    // while sneci stands for a whole run of models.
    Model *mapous = nullptr, *voko1 = nullptr, *voko2 = nullptr, *kr1 = nullptr, *kr2 = nullptr, *sneci = nullptr;

    void models() override {
        createRoom(48, 33, "mapa-p.jpg");
        setRoomWaves(5, 10, 5);

        // The line break that opens the pattern is not a row. Counting from 0, the pillar tops are
        // row 9; the map, four rows high from row 5, ends at row 8 and so rests on them.
        room = addModel("item_fixed", 0, 0, "mapa-okoli.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXX........XXXXXXXXXXXXX
................................................
................................................
................................................
................................................
................................................
...........................................XX...
....................................XX.....XX...
....................................XX.....XXXXX
.XX..XX..XX..XX..XX..XX..XX..XX..XX.........XXXX
.XX..XX..XX..XX..XX..XX..XX..XX.......XXXX.XXXXX
...........................................XXXXX
...........................................XXXXX
X......................................XX..XXXXX
XX...................................X........XX
XXX............................................X
XXXX...........................................X
XXXXXXXXXXXXXXXXX..............................X
XXX......XXXXXXXX..............................X
XX..........XXXXX..............................X
X.............XXX..............................X
X.............XXX..............................X
X.............XXX....................X.........X
XXXXXX........XXX...................XX.........X
XXXXXXX.......XXX...................XX.........X
XXXXXXX.......XXX..................XXX.........X
XXXX.......XXXXXXXXXX..............XXX.........X
X..........XXXXXXXXXXXX...........XXXXXXX.X....X
X.................................XXXXXXXXX....X
X................................XXXXXXXXXX...XX
XXXXXXXX.XXXXXXXXXXX.XXXXXXX.XX.XXXXXXXXXXXXXXXX
XXXXXXXX.XXXXXXXXXXXXXXXXXXX.XX.XXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // A pistol
        addModel("item_light", 18, 19, "pistole.png", R"(
XX.
.X.
.X.
.XX
.X.
.X.
.X.)");
        // The map
        mapous = addModel("item_light", 8, 5, "mapa-b.png", R"(
XXXXXX.
XXXXXXX
XXXXXXX
XXXXXXX)");
        // A steel arch
        addModel("item_heavy", 36, 12, "3-ocel.png", R"(
XXX
X.X
X.X
X.X)");
        // A small table
        addModel("item_light", 10, 23, "stolekm.png", R"(
XXX
.X.
.X.)");
        small = addFish("fish_small", 26, 22, LOOK_LEFT);
        // Each eye starts one column right of its fish's position and one row above it: 4, 20 for
        // this fish at 3, 21. Move a fish and its eye must move along, as no wall lies under the
        // eye.
        big = addFish("fish_big", 3, 21, LOOK_RIGHT);
        // Steel posts on either side of the snails
        addModel("item_heavy", 13, 28, "19-ocel.png", R"(
X
X)");
        // With the post at column 13 this leaves columns 14 to 17 free in rows 28 and 29, exactly
        // room for eight snails. Wall closes the space above and below.
        addModel("item_heavy", 18, 28, "19-ocel.png", R"(
X
X)");
        // A hat
        addModel("item_light", 38, 8, "klobouk.png", R"(
XXXXX
XXXXX)");
        // Glass eyes, one on each fish
        voko1 = addModel("item_light", 4, 20, "oko_00.png", R"(
X)");
        voko2 = addModel("item_light", 27, 21, "oko_00.png", R"(
X)");
        // The crystal under the arch
        kr1 = addModel("item_light", 37, 13, "krystal_m_00.png", R"(
X)");
        // The crystal on the hat
        kr2 = addModel("item_light", 42, 7, "krystal_c_00.png", R"(
X)");
        // A column of three balls
        addModel("item_light", 42, 24, "kouled.png", R"(
X)");
        addModel("item_light", 42, 25, "koulec.png", R"(
X)");
        // The lowest ball rests on the single wall cell at column 42, row 27, and carries the
        // other two.
        addModel("item_light", 42, 26, "kouleb.png", R"(
X)");
        // Nine snails in a run of indices; this one speaks for all
        sneci = addModel("item_light", 5, 29, "maly_snek_00.png", R"(
X)");
        // An item added between sneci and the last snail would be animated as a snail and push the
        // last one out of the nine.
        addModel("item_light", 14, 28, "malysnek_00.png", R"(
X)");
        addModel("item_light", 15, 28, "malysnek_00.png", R"(
X)");
        addModel("item_light", 16, 28, "maly_snek_00.png", R"(
X)");
        addModel("item_light", 17, 28, "malysnek_00.png", R"(
X)");
        addModel("item_light", 14, 29, "malysnek_00.png", R"(
X)");
        addModel("item_light", 15, 29, "malysnek_00.png", R"(
X)");
        addModel("item_light", 16, 29, "malysnek_00.png", R"(
X)");
        addModel("item_light", 17, 29, "malysnek_00.png", R"(
X)");
    }
};

}  // namespace map
