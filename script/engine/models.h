// The engine room: a motor on a shelf, its key half way in, and what the mechanics left behind.
#pragma once

#include "script/level_funcs.h"

namespace engine {

struct EngineModels : Level {
    Model *klicek = nullptr, *motorek = nullptr, *klicisko = nullptr;

    void models() override {
        createRoom(41, 27, "motor-pozadi.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "motor-okoli.png", R"(
XXXXXXXXXXXXX....XXXXXXXXXXXXXXXX....XXXX
XXXXXXXXXXXXX....XXXXXXXXXXXXXXXX....XXXX
XXXXXXXXXXXXX....XXXXXXXXXXXXXXXX....XXXX
XXX.........X....X..............X....XXXX
XXX.............................X....XXXX
XXX.........X....X...................XXXX
XXX.........X....X...................XXXX
XXX.........X....X...................XXXX
XXX.........X....X.......XX..........XXXX
XXX.........X....X........X..........XXXX
XXX.........X.............X..........XXXX
XXX...................................XXX
XXX.......................X..........XXXX
XXX......................XX..........XXXX
XXX......................X...........XXXX
XXX......................X...........XXXX
XXX.........XXXXXXXXXXXXXX...........XXXX
XXX....................X.X...........XXXX
XXX....................X.X...........XXXX
XXX....................X.XXXXXX......XXXX
XXX....................X.............XXXX
XXXXXXXXXX...........................XXXX
XXXXXXXXXX...........................XXXX
XXXXXXXXXX....XXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXX..XXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The motor's key
        klicek = addModel("item_light", 11, 12, "key_00.png", R"(
XX..
XXXX
XX..)");
        // The motor, with the slot for the key on its left
        motorek = addModel("item_light", 14, 10, "motor.png", R"(
...XXX...
XXXXXXXX.
XXXXXXXXX
..XXXXXXX
XXXXXXXX.
XXXXXX...)");
        small = addFish("fish_small", 32, 20, LOOK_LEFT);
        big = addFish("fish_big", 17, 19, LOOK_RIGHT);
        // A nut
        addModel("item_light", 9, 18, "matka_a.png", R"(
X)");
        // Two tall steel bars in the channel
        addModel("item_heavy", 24, 17, "6-ocel.png", R"(
X
X
X)");
        addModel("item_heavy", 24, 20, "6-ocel.png", R"(
X
X
X)");
        // A short steel bar
        addModel("item_heavy", 9, 19, "8-ocel.png", R"(
X
X)");
        // Two flat steel bars in the walls of the left shaft
        addModel("item_heavy", 16, 4, "9-ocel.png", R"(
XX)");
        addModel("item_heavy", 12, 4, "9-ocel.png", R"(
XX)");
        // The pipe wrench
        klicisko = addModel("item_light", 27, 15, "hasak.png", R"(
XXX..XX.
..XXXX..
..XXXX..
.XX..XXX)");
        // A nut
        addModel("item_light", 17, 22, "matka_a.png", R"(
X)");
        // A screw
        addModel("item_light", 3, 20, "sroub.png", R"(
XX)");
        // A nut
        addModel("item_light", 4, 19, "matka_a.png", R"(
X)");
    }
};

}  // namespace engine
