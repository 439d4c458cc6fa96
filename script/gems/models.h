// A cave filled by a block of 109 crystals, with both fish buried in it.
#pragma once

#include "script/level_funcs.h"

namespace gems {

// Builds a cave whose open middle is packed with single-cell crystals, except for two gaps that
// hold the fish. models() expands a short table of runs into one model for each cell and keeps the
// pointers in drahokamy, in table order rather than strictly row by row.
struct GemsModels : Level {
    std::vector<Model*> drahokamy;  // the crystals

    void models() override {
        createRoom(29, 18, "zaval-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "zaval-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXX....XX
XXXXXXXXXXXXXXXXXXXXXXX....XX
XXXXXXXXXX...XXXXXXXXXX....XX
XXXXXXXX.......XXXXXXXX....XX
XXXXXXX...........XXX......XX
XXXXXX.....................XX
XXXXX......................XX
XXXXX......................XX
XXXX.......................XX
XXX....................XXXXXX
XXX....................XXXXXX
XXX..........................
XXXX.........................
XXXXX...XXXXXXXXXXXXXXX......
XXXXXX..XXXXXXXXXXXXXXXXX..XX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        small = addFish("fish_small", 10, 11, LOOK_LEFT);
        big = addFish("fish_big", 18, 10, LOOK_LEFT);

        // The crystals, in runs along a row
        struct Run {
            int y, left, right;
        };
        // Both ends of a run count: {9, 8, 17} gives 17 - 8 + 1 = 10 crystals. The runs leave free
        // columns 10 to 12 of row 11 for the small fish, and columns 18 to 21 of rows 10 and 11
        // for the big one. Runs must not overlap, or two crystals would share a cell.
        constexpr Run RUNS[] = {{5, 8, 22},   {6, 8, 22},   {7, 8, 22},   {8, 8, 22},   {9, 8, 17},
                                {9, 22, 22},  {10, 8, 9},   {10, 13, 17}, {10, 22, 22}, {11, 8, 9},
                                {10, 10, 12}, {11, 13, 17}, {9, 18, 21},  {11, 22, 22}, {12, 8, 22}};
        for (const auto [y, left, right] : RUNS)
            for (int x = left; x <= right; ++x)
                drahokamy.push_back(addModel("item_light", x, y, "krystal_00.png", "X"));
    }
};

}  // namespace gems
