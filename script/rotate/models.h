// A floor that turns rollers, and a socket for the rod that powers it.
#pragma once

#include "script/level_funcs.h"

namespace rotate {

struct RotateModels : Level {
    static constexpr int ROLLERS = 5;

    ModelList valecek, svetelko;
    Model *ocel1 = nullptr, *ocel2 = nullptr, *ocel3 = nullptr, *tyc = nullptr, *tma = nullptr;

    void models() override {
        createRoom(28, 14, "pozadi.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "popredi.png", R"(
......XXXXXXXX.XXXXXXXXXXXXX
XXXXXX...............XXXXXXX
XXXXXX................XXXXXX
XXXXX................XXXXXXX
XXXXX..X............XXXXXXXX
XXXXX.................XXXXXX
..............XXXXXXX.XXXXXX
XX........................XX
...........................X
...........................X
XXXXXX.X.XXXXXXXXXXXXXXXXXXX
XXXXXX.X.XXXXXXXXXXXXXXXXXXX
XXXXXX.XXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The steel that hangs in the way out
        ocel1 = addModel("item_heavy", 5, 2, "ocel1.png", R"(
.X.
.X.
XX.
.X.
.XX)");
        // The steel behind it
        ocel2 = addModel("item_heavy", 1, 6, "ocel2.png", R"(
XX)");
        // The steel bar on the rollers
        ocel3 = addModel("item_heavy", 15, 4, "ocel3.png", R"(
XXXXX)");
        // The rollers
        for (int i = 0; i < ROLLERS; ++i) valecek.add(addModel("item_light", 15 + i, 5, "valec_00.png", "X"));
        // The rod
        tyc = addModel("item_light", 7, 7, "tyc_00.png", R"(
X
X
X)");
        // A light for each roller. Their cells are parked side by side in the walled-off corner of the top row;
        // their boxes all begin at the room's corner, so a view shift is the cell where the picture is to be.
        for (std::string gap; std::ssize(gap) < ROLLERS; gap += '.')
            svetelko.add(addModel("item_light", 0, 0, "svetlo_00.png", gap + "X"));
        small = addFish("fish_small", 23, 7, LOOK_LEFT);
        big = addFish("fish_big", 23, 8, LOOK_LEFT);
        // The darkness: a picture of the whole room, parked beside the lights
        tma = addModel("item_light", 0, 0, "tma.png", R"(
.....X)");
    }
};

}  // namespace rotate
