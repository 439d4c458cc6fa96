// The wreck of a ship: the fish start on deck, each in a hat, and the way out leads down through the hull.
#pragma once

#include "script/level_funcs.h"

namespace wreck {

struct WreckModels : Level {
    Model* meduza = nullptr;

    void models() override {
        createRoom(28, 20, "potopena-pozadi.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "potopena-hotovo.png", R"(
.......................XX...
.......................XX...
...............XXXXXXXXXXXXX
..X....................XX...
.XXX...................XX...
.XXX...................XX...
.XXX...................XX...
..XXX..................XX...
..XXX..................XX...
..XXX..................XX...
...XXXX................XX...
...XXXXXXXXX.X....XXXXXXXXXX
....XXXXXXXXXX......XXXXXXXX
....XXXXXXXXXX....XXXXX.....
.....XXXXXXXXX..............
.....XXXXXXXXX.............X
......XXXXXXXX....XXXXXXXXXX
XXXXXXXXXXXXXX....XXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The steel cylinder that no fish can move
        addModel("item_heavy", 3, 3, "potopena-1-tmp.png", R"(
XXXXXXXXXXXXX)");
        // The big hat
        addModel("item_light", 16, 5, "klobrc.png", R"(
X.XX.X
XXXXXX)");
        // The steel arch
        addModel("item_heavy", 13, 9, "potopena-3-tmp.png", R"(
XXX
X.X)");
        // The cap
        addModel("item_light", 7, 7, "cepicka.png", R"(
XX
X.)");
        small = addFish("fish_small", 5, 9, LOOK_RIGHT);
        big = addFish("fish_big", 17, 7, LOOK_LEFT);
        // A shell on the hat
        addModel("item_light", 16, 4, "muslicka.png", R"(
X)");
        // The jellyfish
        meduza = addModel("item_light", 22, 8, "medusa_00.png", R"(
X
X
X)");
        // The figure of a fish
        addModel("item_light", 17, 12, "rybicka_h_00.png", R"(
XX)");
    }
};

}  // namespace wreck
