// A cave in the reef, strewn with pearls, and the clam that will not part with another.
#pragma once

#include "script/level_funcs.h"

namespace pearls {

// Builds the cave cell by cell: the rock map first, then the fish, the clam, shells, steel and the
// pearls. The pointers are null until models() has run, so it has to come before prog_init(),
// whose updates work through zeva, small, room and perla1. The glitter takes perla1's index and
// counts on through the model table, so the order of the addModel calls matters as much as their
// positions.
struct PearlsModels : Level {
    Model *zeva = nullptr, *perla1 = nullptr, *perla2 = nullptr, *perla3 = nullptr, *perla4 = nullptr;
    Model *perla5 = nullptr, *perla6 = nullptr, *perla7 = nullptr, *perla8 = nullptr, *perla9 = nullptr;
    Model *perla10 = nullptr, *perla11 = nullptr, *perla12 = nullptr, *perla13 = nullptr, *perla14 = nullptr;

    void models() override {
        createRoom(33, 32, "jednicky-p.jpg");
        setRoomWaves(5, 10, 5);

        // X is rock and a dot is open. The map has the 33 columns and 32 rows given to createRoom.
        // The script keeps its counters as fields of this model.
        room = addModel("item_fixed", 0, 0, "jednicky-w.png", R"(
XXXXXXXXX.XXXXXXXXXXXXXXXXXXXXXXX
XXXXXX........XXXXX.....XXXXXXXXX
XXXXX.........................XXX
XXXX............................X
XXXX............................X
XXXX.....X......................X
XXXX.........XXXX.XXXXXXXXXX....X
XXXXX........XXX.XX.............X
..XXXXXX.....XXX................X
...............................XX
................X.....XXX......XX
................X.............XXX
.........................XX...XXX
X.X.....XXX.XXXX.........XXX.XXXX
X.XXXXXXXXX.X......XXXXXXXXXXXXXX
X.XXXXXXXX..........XXXXXXXXXXXXX
X.XXXXXXXX............XXXXXXXXXXX
X.XXXXXXXXXXX...........XXXXXXXXX
X.XXXXXXXXX...............XXXXXXX
X.XXXXX.....................XXXXX
X.XXX.........................XXX
X.XX...........................XX
X.X.............................X
X.X.............................X
................................X
................................X
......X.........................X
.....XXX...........XXXX...XXXXXXX
X.X..XXX..........XXXXX..........
X.X...XXX.......XXXXXXXX....XXX.X
X.XX.XXXX....XXXXXXXXXXXXXXXXXXXX
X.XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // Her steps are counted in her own field `fofr`, and the plea to the clam waits until she
        // is near it and looks at it.
        small = addFish("fish_small", 12, 11, LOOK_LEFT);
        big = addFish("fish_big", 11, 4, LOOK_LEFT);
        // The clam
        zeva = addModel("item_light", 10, 15, "zeva_00.png", R"(
XXXX
XXXX)");
        // A coral
        addModel("item_light", 6, 21, "koral.png", R"(
...X
...X
...X
XXXX
X...)");
        // A triple shell
        addModel("item_light", 17, 13, "musle_troj.png", R"(
XXX)");
        // A shell
        addModel("item_light", 16, 4, "musla.png", R"(
X
X)");
        // The steel pipe
        addModel("item_heavy", 9, 1, "1-ocel.png", R"(
X
X
X
X)");
        // Steel cubes
        addModel("item_heavy", 16, 9, "2-ocel.png", R"(
X)");
        // It sits in a gap one cell wide, with rock at columns 15 and 17, directly above perla1 in
        // row 8, which lies on the cube in row 9.
        addModel("item_heavy", 16, 7, "2-ocel.png", R"(
X)");
        addModel("item_heavy", 18, 5, "2-ocel.png", R"(
X)");
        // The pearls, one after another: the glitter finds them by their indices
        perla1 = addModel("item_light", 16, 8, "perla_00.png", R"(
X)");
        // The glitter reaches this one as perla1->index + 1, not through perla2. A model added in
        // between would glint in its place and push perla12 out of the run.
        perla2 = addModel("item_light", 16, 3, "perla_00.png", R"(
X)");
        perla3 = addModel("item_light", 24, 9, "perla_00.png", R"(
X)");
        // Stacked on perla3, which lies on the rock of row 10.
        perla4 = addModel("item_light", 24, 8, "perla_00.png", R"(
X)");
        perla5 = addModel("item_light", 27, 5, "perla_00.png", R"(
X)");
        perla6 = addModel("item_light", 24, 5, "perla_00.png", R"(
X)");
        perla7 = addModel("item_light", 21, 5, "perla_00.png", R"(
X)");
        // Lies in a pit one cell wide, with rock at columns 3 and 5.
        perla8 = addModel("item_light", 4, 30, "perla_00.png", R"(
X)");
        perla9 = addModel("item_light", 19, 26, "perla_00.png", R"(
X)");
        perla10 = addModel("item_light", 22, 26, "perla_00.png", R"(
X)");
        perla11 = addModel("item_light", 26, 26, "perla_00.png", R"(
X)");
        // The last that glints: offset 11 from perla1, where the loop over 12 pearls ends.
        perla12 = addModel("item_light", 25, 11, "perla_00.png", R"(
X)");
        // Offset 12 is past the loop, so no counter is made for it.
        perla13 = addModel("item_light", 29, 26, "perla_00.png", R"(
X)");
        perla14 = addModel("item_light", 31, 29, "perla_00.png", R"(
X)");
    }
};

}  // namespace pearls
