// The Winter Mess Hall: two storeys, and a snowman who holds up a steel bar.
#pragma once

#include "script/level_funcs.h"

namespace snowman {

struct SnowmanModels : Level {
    Model *ocel = nullptr, *snehulak = nullptr;

    void models() override {
        createRoom(29, 22, "trup-p1.jpg");
        setRoomWaves(0, 12, 7);

        room = addModel("item_fixed", 0, 0, "trup-hotovo.png", R"(
XX.........................XX
XX.........................XX
XX.........................XX
XX.........................XX
XX.........................XX
XX.........................XX
XX.........................XX
XX.........................XX
XXX..XXXXXXXXXXXXXXXXXX...XXX
.............................
.............................
XX.........................XX
XX.........................XX
XXX.......................XXX
XXX.......................XXX
XXXX.....................XXXX
XXXXX...................XXXXX
XXXXXXX...............XXXXXXX
XXXXXXXXXXXXXX.XXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The steel bar
        ocel = addModel("item_heavy", 2, 4, "posun-1-tmp.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The snowman; his broom is in the free column
        snehulak = addModel("item_light", 13, 4, "snehulak_00.png", R"(
..
.X
.X
.X)");
        // The small table
        addModel("item_light", 10, 15, "stolekm.png", R"(
XXX
.X.
.X.)");
        // The large table
        addModel("item_light", 15, 15, "stolekv.png", R"(
XXXXX
..X..
..X..)");
        small = addFish("fish_small", 10, 6, LOOK_RIGHT);
        big = addFish("fish_big", 12, 16, LOOK_LEFT);
    }
};

}  // namespace snowman
