// A steel cylinder under the stars, and no wall anywhere.
#pragma once

#include "script/level_funcs.h"

namespace nowall {

struct NowallModels : Level {
    void models() override {
        createRoom(30, 34, "pozadi.png");

        // The sky: it takes no cell and lies above the room, from where its picture is shifted down
        room = addModel("item_fixed", 0, -37, "hvezdy2.jpg", R"(
.)");
        // The steel cylinder
        addModel("item_heavy", 4, 14, "vocel.png", R"(
...XXXXXXXXXXXXXXXXXXXXXXX
...X..............X......X
...X..............X......X
...X..............X......X
...X........XXXXXXX......X
...X..........X..........X
...X........XXX..........X
...X.....................X
.........................X
.........................X
...X.....................X
...X.....................X
...X.....................X
...X.....................X
...X.........XXXXXXXXXXXXX
XXXXXXXXXXXXXX............)");
        // Pearls
        addModel("item_light", 11, 28, "perla_00.png", R"(
X)");
        addModel("item_light", 15, 16, "perla_00.png", R"(
X)");
        // Crabs
        addModel("item_light", 15, 15, "krab_00.png", R"(
XX)");
        addModel("item_light", 15, 17, "krab_00.png", R"(
XX)");
        // A snail
        addModel("item_light", 17, 16, "plz_00.png", R"(
X.
XX)");
        // Mattresses
        addModel("item_light", 17, 27, "matrace.png", R"(
XXXX)");
        addModel("item_light", 22, 24, "matrace.png", R"(
XXXX)");
        // A small dragon
        addModel("item_light", 20, 26, "drak_m_00.png", R"(
XX..
.XXX)");
        // A bat
        addModel("item_light", 25, 25, "netopejr_00.png", R"(
X.
XX
X.)");
        // A tall piece of gold
        addModel("item_light", 5, 12, "zlato3.png", R"(
X.
X.
X.
X.
X.
X.
X.
X.
X.
X.
XX
.X
.X
.X
.X
.X
.X)");
        // A small steel block
        addModel("item_heavy", 3, 32, "mocel.png", R"(
X
X)");
        small = addFish("fish_small", 15, 19, LOOK_LEFT);
        big = addFish("fish_big", 11, 30, LOOK_LEFT);
    }
};

}  // namespace nowall
