// The inside of a pyramid, full of grave goods, with a worm on its outer slope.
#pragma once

#include "script/level_funcs.h"

namespace pyramid {

// Builds the tomb from the fixed walls, the two fish and the movable goods, and keeps pointers to
// the models that the level's script has to find again. Shapes are drawn as text, with X for a
// solid cell, and the two numbers before the picture's name place the top left corner of the
// drawing. Things are placed to rest on something: the stele fills rows 14 to 19 and stands on the
// ledge in row 20. The pointers stay null until models() has run, so code that uses them has to
// come later.
struct PyramidModels : Level {
    Model *faraon = nullptr, *deska2 = nullptr, *deska1 = nullptr, *deska3 = nullptr, *stela = nullptr;
    // The lower left cell of its drawing is blank: from column 37, row 16 it fills (38,16),
    // (39,16) and (39,17), and so lies against the steps of the right slope.
    Model* cerv = nullptr;

    void models() override {
        createRoom(43, 28, "bunker-p.jpg");
        setRoomWaves(2, 6, 4);

        // The map is 43 columns by 28 rows, the size given to createRoom, so change both together.
        // The slopes close the tomb down to row 21, and below them both sides are open in rows 22
        // to 24.
        room = addModel("item_fixed", 0, 0, "bunker-w.png", R"(
.....................X.....................
....................XXX....................
...................XXXXX...................
..................XXX.XXX..................
.................XXX...XXX.................
................XXX.....XXX................
...............XXX.......XXX...............
..............XXX.........XXX..............
.............XXX...........XXX.............
............XXX.............XXX............
...........XXX...............XXX...........
..........XXX.................XXX..........
.........XXX...........XXX.....XXX.........
........XXX...X.................XXX........
.......XXX.......................XXX.......
......XXX.........................XXX......
.....XXX...........................XXX.....
....XXX.........................X...XXX....
...XXX.....XX........................XXX...
..XXX.................................XXX..
.XXX.............X...X.....XX..........XXX.
XXX.....................................XXX
.......X................XX.......XX........
.............X..........................X..
.............XXX...X.X.X...................
XX......................................XXX
XX......................................XXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        small = addFish("fish_small", 37, 23, LOOK_LEFT);
        big = addFish("fish_big", 35, 24, LOOK_LEFT);
        // The pharaoh
        faraon = addModel("item_light", 18, 20, "faraon_00.png", R"(
XXX
XXX
XXX
.X.)");
        // A heavy hook
        addModel("item_heavy", 20, 17, "bunker-4-tmp.png", R"(
XX
.X
.X)");
        // Tablets
        deska2 = addModel("item_light", 11, 17, "desticka.png", R"(
XX)");
        // It shares only column 12 with deska2, one row below, and has nothing else under it, so
        // it loses its support when that tablet moves away.
        deska1 = addModel("item_light", 12, 16, "desticka.png", R"(
XX)");
        deska3 = addModel("item_light", 33, 21, "desticka.png", R"(
XX)");
        // A scarab
        addModel("item_light", 15, 23, "scarab.png", R"(
X)");
        // A mummified falcon
        addModel("item_light", 23, 11, "mumysokol.png", R"(
XXX)");
        // A table
        addModel("item_light", 21, 9, "stul.png", R"(
XXXXX
X...X)");
        // The stele with a woman on it
        stela = addModel("item_light", 27, 14, "stela_00.png", R"(
XX
XX
XX
XX
XX
XX)");
        // A heavy trough
        addModel("item_heavy", 6, 24, "bunker-14-tmp.png", R"(
X....X
X....X
XXXXXX)");
        // Another falcon
        addModel("item_light", 17, 26, "mumysokol.png", R"(
XXX)");
        // A mummified cat
        addModel("item_light", 32, 14, "mumycat.png", R"(
X
X
X)");
        // Two more scarabs
        addModel("item_light", 23, 23, "scarab.png", R"(
X)");
        addModel("item_light", 21, 23, "scarab.png", R"(
X)");
        // Another cat
        addModel("item_light", 14, 10, "mumycat.png", R"(
X
X
X)");
        // The worm, outside and out of reach
        cerv = addModel("item_light", 37, 16, "cerv_00.png", R"(
.XX
..X)");
    }
};

}  // namespace pyramid
