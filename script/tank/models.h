// The inside of a sunken tank, with its ammunition stacked under the turret's hatch.
#pragma once

#include "script/level_funcs.h"

namespace tank {

// Sets up the tank's walls, its loose contents and the fish, and keeps pointers to the four
// objects that the talk depends on. The room's routine measures the small fish's distance to the
// three stacked shells and the big one's to the ladder, while a second routine watches whether the
// ladder has risen. Those routines use the pointers unchecked, so models() must come first. The
// stack under the hatch is held up piece by piece, so moving one coordinate can make the things
// above it fall.
struct TankModels : Level {
    // The shell at 1, 6 and the cartridges have no pointer, so coming near them does not prompt
    // the remark about ammunition.
    Model *zebr = nullptr, *mun3 = nullptr, *mun2 = nullptr, *mun1 = nullptr;

    void models() override {
        createRoom(50, 37, "svatba-pozadi.jpg");
        setRoomWaves(5, 10, 5);

        // Columns 5 and 6 are open in rows 0 and 1: that is the hatch, filled at the start by the
        // upper two shells. Rows count downwards, so the ladder, which starts at row 13, counts as
        // lifted once its Y is 12 or less.
        room = addModel("item_fixed", 0, 0, "svatba-okoli.png", R"(
XXXXX..X..........................................
XXXXX..XXXXXXXXXXXXX..............................
XX.................XX.............................
X...................XX............................
X....................XX...........................
X........XX.XXXX......XX..........................
X......................XX.........................
XXXX...XX...............XX........................
XXX....XX...............XX........................
X......XX................XXXXXXXXXXXXXXXXXXXXXXXXX
X......XX....XXXXX.XXX...XXXXXXXXXXXXXXXXXXXXXXXXX
X......XX....XXXXX.XXX...XXXXXXXXXXXXXXXXXXXXXXXXX
X.............XXXX.XXX...XXXXXXXXXXXXXXXXXXXXXXXXX
X........................XXXXXXXXXXXXXXXXXXXXXXXXX
X...........................XXX...................
X.....................XXXXX.XXX...................
X.....................XX....XXX...................
X....XXXXXXXXXXXXX..........XXX...................
X...........................XXX...................
X.............................X...................
X.................................................
X.................................................
X.........X...............XXXXX...................
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX...................
..................................................
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX...........
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX..........
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.........
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        small = addFish("fish_small", 1, 18, LOOK_RIGHT);
        big = addFish("fish_big", 1, 19, LOOK_RIGHT);
        // The steel hook that bars the way out
        addModel("item_heavy", 24, 18, "3-ocel.png", R"(
XX.
X..
XXX
..X)");
        // The steel under the ammunition
        addModel("item_heavy", 5, 4, "4-ocel.png", R"(
XX
X.
X.)");
        // A long steel bar
        addModel("item_heavy", 6, 5, "5-ocel.png", R"(
X.......
XXXXXXXX
.......X)");
        // Steel cubes
        addModel("item_heavy", 5, 3, "6-ocel.png", R"(
X)");
        // Side by side with the cube at 5, 3, this makes a level base two cells wide for the
        // bottom shell at row 2. Both cubes rest on the steel at row 4, which in turn rests on the
        // raised end of the long bar at 6, 5.
        addModel("item_heavy", 6, 3, "7-ocel.png", R"(
X)");
        // Stands on the floor at row 23 and carries the cartridge at 6, 21.
        addModel("item_heavy", 6, 22, "6-ocel.png", R"(
X)");
        // A robot arm
        addModel("item_light", 10, 18, "roboruka.png", R"(
X.
XX
X.
X.)");
        // The ladder
        zebr = addModel("item_light", 6, 13, "zebrik.png", R"(
X
X
X
X)");
        // A shell
        addModel("item_light", 1, 6, "naboj.png", R"(
XX)");
        // The top shell of the stack
        mun3 = addModel("item_light", 5, 0, "naboj-a.png", R"(
XX)");
        // A cartridge
        addModel("item_light", 6, 21, "patron.png", R"(
X)");
        // A small snail
        addModel("item_light", 9, 4, "maly_snek_00.png", R"(
X)");
        // Cartridges
        addModel("item_light", 3, 6, "patron.png", R"(
X)");
        // Lies on the snail, which sits on the ledge at row 5.
        addModel("item_light", 9, 3, "patron.png", R"(
X)");
        // Fills the one-cell gap in the ledge at row 5, held up by the long bar running beneath it
        // in row 6.
        addModel("item_light", 11, 5, "patron.png", R"(
X)");
        // The middle shell of the stack
        mun2 = addModel("item_light", 5, 1, "naboj-a.png", R"(
XX)");
        // The bottom shell
        mun1 = addModel("item_light", 5, 2, "naboj-a.png", R"(
XX)");
    }
};

}  // namespace tank
