// A cavern crammed with the steel of a crashed UFO.
#pragma once

#include "script/level_funcs.h"

namespace ufo {

struct UfoModels : Level {
    Model* dlouha = nullptr;

    void models() override {
        createRoom(48, 30, "ufo-pozadi-1.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "ufo-prostredi.png", R"(
........XX......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
.......XX.......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
......XX........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
.....XX........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
....XX.........XXXXXXXXXXXXXXXXXXXXXX.......XXXX
...XX.........XXXXXXXXXXXXXXXXXX.XXX..........XX
..XX..........XXXX...XXXXXXXXXX..XXX..........XX
.XX...........XX.....XXXXXXXXXX..XXX..........XX
XX......................XXXXXXX..XXX..........XX
X.......................XXXXXXX..XXX..........XX
........................XXXXXXX..XXX..........XX
........................XXXXX..................X
........................XXXX...................X
...XXXX.................XXX..................X..
..XXXXX............X.........................XXX
.XXXXXX............X...........................X
XXXXXXXX...........XX............XXX...........X
XXXXXXXX...........XX............XXX...........X
XXXXXXXXX...........X..XXX.......XXX...........X
XXXXXXXXX...........X.XXXX.......XXX...........X
XXXXXXXXXX..........X.XXXX.......XXXXXXXXXX....X
XXXXXXXXXX..........X..XXX.......XXX...........X
XXXXXXXXXX..........X..XXX.....................X
XXXXXXXX............X..XXX...XXXXXXXXXXXXXXXXXXX
XXXXX...............X..XXX...XXXXXXXXXXXXXXXXXXX
XXXXXX..............X..XXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXX.............X..XXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // A steel crook at the left border
        addModel("item_heavy", 0, 9, "15-ocel.png", R"(
.X.
.XX
XX.
X..
X..
X..
X..)");
        small = addFish("fish_small", 39, 12, LOOK_LEFT);
        big = addFish("fish_big", 38, 14, LOOK_LEFT);
        // The ladder that carries the long bar
        addModel("item_heavy", 30, 16, "3-ocel.png", R"(
X.X
XXX
X.X
XXX
X.X
XXX
X.X)");
        // A steel bar
        addModel("item_heavy", 22, 14, "5-ocel.png", R"(
X
X
X
X
X)");
        // A flat stone
        addModel("item_light", 36, 19, "atikad.png", R"(
XXXX)");
        // A short bar with two angles on it
        addModel("item_heavy", 19, 12, "6-ocel.png", R"(
X
X)");
        addModel("item_heavy", 19, 10, "7-ocel.png", R"(
XX
X.)");
        addModel("item_heavy", 19, 7, "8-ocel.png", R"(
X.
X.
XX)");
        // A flat stone
        addModel("item_light", 23, 17, "atikaa.png", R"(
XXX)");
        // Two bars under the fork
        addModel("item_heavy", 15, 20, "10-ocel.png", R"(
X
X
X
X)");
        addModel("item_heavy", 15, 24, "11-ocel.png", R"(
X
X
X)");
        // The forked rod
        addModel("item_heavy", 12, 8, "12-ocel.png", R"(
X.X..
XXXX.
...XX
...X.
...X.
...X.
...X.
...X.
...X.
...X.
...X.
...X.)");
        // A beam on two legs
        addModel("item_heavy", 7, 11, "13-ocel.png", R"(
XXXXXXX
X...X..
X......)");
        // The long bar
        dlouha = addModel("item_heavy", 32, 8, "17-ocel.png", R"(
X
X
X
X
X
X
X
X)");
        // A flat stone
        addModel("item_light", 40, 22, "atikac.png", R"(
XXX)");
        // A small head
        addModel("item_light", 41, 21, "hlava_m-_00.png", R"(
X)");
        // A short bar under the beam
        addModel("item_heavy", 7, 14, "6-ocel.png", R"(
X
X)");
    }
};

}  // namespace ufo
