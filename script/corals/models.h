// A small cave with three corals, a sleeping crab, and a steel cylinder that sinks in front of the way out.
#pragma once

#include "script/level_funcs.h"

namespace corals {

struct CoralsModels : Level {
    Model *valec = nullptr, *krab = nullptr;

    void models() override {
        createRoom(28, 25, "recycled-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "recycled-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXX...........XXX...XXXXX
XXXX.....................XXX
XXX.......................XX
XX........................XX
X..........................X
X.....XX...................X
X.....XX...................X
X..........................X
X..........................X
X..........................X
X..........................X
X..........................X
X..........................X
X....................X.....X
XX...................X....XX
XX..................XX....XX
XXX................XXX....XX
XXXXXXXXXXXXX...XXXXXX....XX
XXXXXX....................XX
XXX.......................XX
..........................XX
.........................XXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // A coral
        addModel("item_light", 20, 8, "koral1.png", R"(
.XX
.X.
.X.
.X.
.XX
XX.)");
        // A smaller coral
        addModel("item_light", 9, 8, "koral2.png", R"(
.X.
.X.
.XX
.X.
XX.)");
        // The steel cylinder
        valec = addModel("item_heavy", 13, 3, "3-ocel.png", R"(
XX
X.
X.
X.
X.
X.
X.)");
        // A wide coral
        addModel("item_light", 6, 13, "koral3.png", R"(
.XXXXX
..X..X
..X...
..X...
XXX...)");
        // The crab
        krab = addModel("item_light", 6, 5, "krab_00.png", R"(
XX)");
        small = addFish("fish_small", 15, 6, LOOK_LEFT);
        big = addFish("fish_big", 9, 5, LOOK_RIGHT);
    }
};

}  // namespace corals
