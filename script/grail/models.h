// A cave with 25 grails, all alike. One stands on a pedestal and wears a halo.
#pragma once

#include "script/level_funcs.h"

namespace grail {

// Sets up the cave and keeps pointers to the models that the level's code follows; they are null
// until models() has run. The level finds its grails by size: whatever is 2 by 2 becomes a goal,
// so no other model here may have that size. Much of the steel rests on grails, so moving a grail
// in this layout also takes away what holds a piece of steel up.
struct GrailModels : Level {
    // The halo starts at {22, 13}, one row above its grail at {22, 14}. The level tests for just
    // that offset, so the two have to be moved together.
    Model *light = nullptr, *aura = nullptr, *dark = nullptr;

    void models() override {
        createRoom(51, 36, "gral-pozadi.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "gral-zed.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX........XXXXXXX.......
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX..........XXXXX.......
XXXXXXX...XXXXXX..XXXX...XXXX..........XXXX........
XXXX..........X.....XX.....XX..........XXXX........
XXX..............................XXX...XXXXX.......
XXX..............................XXX..............X
XXX..XX...........................X...............X
XXX..XX..................................X.XXX....X
XX...XX..................................X.XXX....X
XX...XXX.........XXXXXXXXXXXXX....XXXXXXXX.XXX....X
XX...XXXX........XXXXXXXXXXXXX....XXX.XXXX..XX....X
.........XXXX....XXXXXXXXXXX.......................
.........XXXX....XXXXXXXXXXX.......................
XXXXX...........................XXXXXXXXXXXXXXXX.XX
XXXXX...........................XXX...XXXX..XXXX..X
XXXXX....XXXXXX...............................XX..X
XX..X....XXXXXX................................X..X
X..............XXXXXXX..XXXXXXXX...................
X...X..........XXXXX...............................
X...XXXXXXX.....................XXXXXXXXXXXXXXXXXXX
X...XXXXXXX.....................XXXXXXXXXXXXXXXXXXX
X....XXXX...........XXXXXXXX....XXXX..XXXXXXXXXXXXX
X.....XX............XXXXXXX............XXXXXXXXXXXX
X..................................................
X..................................................
X.....................XX...............XX....XXXXXX
X....................XXXX..............XX...XXXXXXX
X....................XXXX....XXXX.X....XX...XXXXXXX
X....................XXX.....XXXX.X............XXXX
X..XXXXX......................XXX.X.............XXX
X..XXXXX.......................XX.X....XXXXXX...XXX
X.................................X.............XXX
X..................................................
.......XXXXXXXXX...................................
..........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The grail that wears the halo at first
        light = addModel("item_light", 22, 14, "gral_00.png", R"(
XX
XX)");
        // The halo
        aura = addModel("item_light", 22, 13, "aura_00.png", R"(
XX)");
        // The pedestal
        addModel("item_heavy", 20, 16, "8-ocel.png", R"(
..XX..
..XX..
XXXXXX)");
        // Steel
        addModel("item_heavy", 32, 27, "12-ocel.png", R"(
.X
.X
.X
.X
XX)");
        // Lies in a pocket of the rock, on top of the grail at {37, 11}.
        addModel("item_heavy", 37, 10, "16-ocel.png", R"(
X)");
        // Stands on the rock right beside the grail at {25, 19}.
        addModel("item_heavy", 27, 20, "16-ocel.png", R"(
X)");
        // A grail like all the others
        dark = addModel("item_light", 5, 4, "gral_00.png", R"(
XX
XX)");
        // More steel
        addModel("item_heavy", 23, 6, "16-ocel.png", R"(
X)");
        addModel("item_heavy", 19, 33, "22-ocel.png", R"(
XXX)");
        // Stands on the grail at {1, 11}.
        addModel("item_heavy", 2, 8, "27-ocel.png", R"(
X
X
X)");
        addModel("item_heavy", 10, 9, "30-ocel.png", R"(
X
X)");
        // Rests on the steel at {10, 9} and in turn carries the grail at {10, 4}.
        addModel("item_heavy", 9, 6, "29-ocel.png", R"(
.X
XX
XX)");
        big = addFish("fish_big", 46, 32, LOOK_LEFT);
        small = addFish("fish_small", 1, 33, LOOK_RIGHT);
        addModel("item_heavy", 42, 7, "33-ocel.png", R"(
X.
X.
X.
XX)");
        // Its lowest cell, {45, 4}, stands on the steel at {45, 5}.
        addModel("item_heavy", 44, 1, "35-ocel.png", R"(
.X
XX
XX
.X)");
        // Fills the gap in the rock at column 48 and stands on the grail at {48, 17}. Its side
        // cell at {49, 14} lies under rock, so it cannot be lifted.
        addModel("item_heavy", 48, 13, "40-ocel.png", R"(
X.
XX
X.
X.)");
        addModel("item_heavy", 45, 5, "30-ocel.png", R"(
X
X)");
        addModel("item_heavy", 2, 24, "43-ocel.png", R"(
.X.
XXX
XX.)");
        // The other grails
        constexpr Cell PLACES[] = {{23, 19}, {21, 19}, {19, 19}, {29, 15}, {26, 15}, {24, 15}, {20, 15}, {18, 15},
                                   {32, 32}, {41, 28}, {43, 24}, {48, 17}, {45, 17}, {37, 11}, {42, 11}, {6, 31},
                                   {3, 27},  {9, 17},  {1, 11},  {10, 4},  {23, 7},  {34, 2},  {25, 19}};
        // Adds 23 grails to light and dark, which makes 25. The four in row 19 hold up the foot of
        // the pedestal, whose shaft passes through a gap in the rock above them.
        for (const auto [x, y] : PLACES) addModel("item_light", x, y, "gral_00.png", "XX\nXX");
    }
};

}  // namespace grail
