// The battlefield of a strategy game, with its soldiers, peasants, mines and a castle.
#pragma once

#include "script/level_funcs.h"

namespace warcraft {

// Builds the starting position: models() sets the size of the room, lays the rock over it and
// places things and fish on that map, each by the cell of its shape's upper left corner. In a
// shape X is a solid cell and a dot an empty one, so a neighbour may reach into the dots. The
// pointers kept here are null until models() has run, and other code of the level can reach those
// models through them.
struct WarcraftModels : Level {
    Model *knight1 = nullptr, *dul2 = nullptr, *dul1 = nullptr, *knight2 = nullptr, *archer1 = nullptr;
    Model* archer2 = nullptr;

    void models() override {
        // The map below has to fit these numbers: 37 rows of 52 cells, counted from 0. Its edge is
        // open on the left in rows 10 and 11 and on the right in rows 11 and 12.
        createRoom(52, 37, "warcr2-p1.png");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "warcr2-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXX...............................XXXXXXXXX.....XXXX
XXX.............................................XXXX
XXX...............XXXXXX.......................XXXXX
XXXXXXX...........XXXXXX..................XXXXXXXXXX
XXXXXXX................X..................XXXXXXXXXX
XXXXXXXXXX.............XX....XX..........XXXXXXXXXXX
XXXXXXXXXX.............XX...XXXX.........XXXXXXXXXXX
XXXXXXXXXX....XXXXXXX..XX..XXXXXX........XXXXXXXXXXX
XXXXXXXXXX....XXXX.........XXXXXX........XXXXXXXXXXX
..............XXXX...........XX........XXXXXXXXXXXXX
.............XXX......................X.............
XX............XX....................................
XX............XX...................................X
XXXXXXXXXXXXXX.......................XX............X
XXXX...............................................X
XXX................................................X
XXXX...............................................X
X..................................................X
X..........................................X.......X
X....XXXXXXXXXXXXXXXX..X..XXXXXX......XXXXXXXXXX...X
X....XXXXXXXXXXXXXXXX..X..XXXXXX......XXXXXXXXXX...X
X....XXXXXXXXXXXXXXXXXXX..XXXXXX......XXXXXXXX.....X
X..........................XXXX.........XXXXXX...XXX
X..........................XXXX.........XXXXXX...XXX
XXXXXXXXXXXXXXX.............XX..........XXXX......XX
XXXX.......XXXXX.........................XXX......XX
XXXX.......XXXXXXX.......................XXXXX...XXX
XXXX.......XXXXXXX.......................XXXXX...XXX
XXXX.......XXXXXX........................XXXXX.....X
XXXX.......XXXXXX..................................X
XXXX..........XXX........................XXXXXXXXXXX
X..X..........XXXX.......................XXXXXXXXXXX
X..X..........XXXX.................................X
X..................................................X
XXXXXX.............................................X
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // A knight
        knight1 = addModel("item_light", 44, 33, "jezdec.png", R"(
XX.
XXX
.XX)");
        // A tower
        addModel("item_light", 25, 33, "vez.png", R"(
.XX
.XX
XXX)");
        // The left mine
        dul2 = addModel("item_light", 7, 15, "dul.png", R"(
.XXXX.
XXXXXX
XXXXXX
XXXXXX
XXXXX.)");
        // Peasants
        addModel("item_light", 3, 16, "peasant.png", R"(
XX
.X)");
        // The peasant added later at 46, 17 stands on this one: its cell 46, 17 lies right above
        // 46, 18, the end of this one's upper row.
        addModel("item_light", 45, 18, "peasant.png", R"(
XX
.X)");
        addModel("item_light", 19, 6, "peasant.png", R"(
XX
.X)");
        // The plates before the two openings
        addModel("item_light", 2, 12, "surrend.png", R"(
XXXXXXXXXXXX
XXXXXXXXXXXX)");
        // It fills columns 38 to 49 of rows 12 and 13, so over its length only row 11 of the right
        // passage is free. Its left end is held between the rock at 38, 11 and at 38, 14, and so
        // it cannot be lifted from here.
        addModel("item_light", 38, 12, "exit.png", R"(
XXXXXXXXXXXX
XXXXXXXXXXXX)");
        // A spear
        addModel("item_light", 38, 6, "kopi.png", R"(
X
X
X
X
X)");
        // A ballista
        addModel("item_light", 11, 3, "balista.png", R"(
.XX.
XXXX
XXXX)");
        // The right mine
        dul1 = addModel("item_light", 38, 15, "dul.png", R"(
.XXXX.
XXXXXX
XXXXXX
XXXXXX
XXXXX.)");
        // A ballista
        addModel("item_light", 37, 3, "balista.png", R"(
.XX.
XXXX
XXXX)");
        // A spear
        addModel("item_light", 13, 6, "kopi.png", R"(
X
X
X
X
X)");
        // A tower
        addModel("item_light", 36, 33, "vez.png", R"(
.XX
.XX
XXX)");
        // A peasant
        addModel("item_light", 46, 17, "peasant.png", R"(
XX
.X)");
        // The castle, added below at 4, 29, covers columns 5 to 9 of row 34. The small fish is
        // therefore shut in this corner until the castle moves.
        small = addFish("fish_small", 1, 34, LOOK_RIGHT);
        big = addFish("fish_big", 47, 33, LOOK_LEFT);
        // The castle
        addModel("item_heavy", 4, 29, "hradt.png", R"(
..X.X..
.XXXXX.
XXXXXXX
XXXXXXX
XXXXXXX
.XXXXX.
..XXX..)");
        // Peasants who face the other way
        addModel("item_light", 5, 18, "peasantl.png", R"(
XX
X.)");
        addModel("item_light", 45, 25, "peasantl.png", R"(
XX
X.)");
        // A knight
        knight2 = addModel("item_light", 5, 1, "jezdec.png", R"(
XX.
XXX
.XX)");
        // The archers
        archer1 = addModel("item_light", 48, 29, "lucistnik.png", R"(
XX
XX)");
        archer2 = addModel("item_light", 42, 2, "lucistnik.png", R"(
XX
XX)");
    }
};

}  // namespace warcraft
