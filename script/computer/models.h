// A heap of rubbish with an old computer in it. The way out lies behind the monitor.
#pragma once

#include "script/level_funcs.h"

namespace computer {

// Lays out the start of a level on a grid of cells. models() opens the room, adds the wall map,
// then places the loose objects and both fish by the column and row of their top left corner.
// Three objects are kept in fields beside the inherited room, small and big, which are usable only
// once models() has run.
struct ComputerModels : Level {
    Model *monitoor = nullptr, *pociitac = nullptr, *vrtidlo = nullptr;

    void models() override {
        createRoom(36, 27, "pocitac-pozadi.jpg");
        setRoomWaves(5, 10, 5);

        // The raw string keeps every character, so indenting the rows would put spaces into the
        // map. Its 27 rows of 36 match createRoom. The right edge is open from row 17 down, and
        // the monitor, on columns 22 to 31 and rows 11 to 18, stands just before that gap.
        room = addModel("item_fixed", 0, 0, "pocitac-okoli.png", R"(
XXXXXXXXXXXXXXX....XXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXX....XXXXXXXXXXXXXXXXX
XXXXXXXXXXX........XXXXXXXXXXXXXXXXX
XXXXXXXX......XX...XXXXXXXXXXXXXXXXX
XXXXXX........XX...XXXXXXXXX...XXXXX
XXXXX.........XX....X...........XXXX
XXXXX...........................XXXX
XXXXXX..........................XXXX
XX..............................XXXX
X....XXXXXXX....................XXXX
X....XXXXXXXXX..................XXXX
X...XXXXXXXXXXX.................XXXX
X...XXXXXXXXXXXX................XXXX
X...XXXXXXXXXXX.................XXXX
XX...XXXXXXXXX..................XXXX
XX...XXXXXXXX...................XXXX
X....XXXXXXX....................XXXX
X...XXXXXXX.........................
X...XXXXXXX.........................
X....XXXXXX.....................X...
X.....XXXXXX....................X...
X...............................X...
XX..............................X...
XXXXXX...............XXXXXXXXXXXX...
XXXXXXXXX............XXXXXXXXXXXX...
XXXXXXXXXXXXXXXXXXX..XXXXXXXXXXXX...
XXXXXXXXXXXXXXXXXXX..XXXXXXXXXXXX...)");
        // The monitor
        monitoor = addModel("item_light", 22, 11, "monitor.png", R"(
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
.XX....XX.)");
        // The computer case
        pociitac = addModel("item_light", 21, 19, "pocitac.png", R"(
XXXXXXXXXXX
XXXXXXXXXXX
XXXXXXXXXXX
XXXXXXXXXXX)");
        // The keyboard
        addModel("item_light", 10, 23, "klavesnice.png", R"(
XXXXXXXXX
XXXXXXXXX)");
        // A steel block
        addModel("item_heavy", 22, 8, "4-ocel.png", R"(
XXX
XXX
XXX)");
        // A flat piece of pipe
        addModel("item_light", 24, 6, "roura_st_a.png", R"(
X...
XXXX)");
        // The corkscrew
        vrtidlo = addModel("item_light", 9, 4, "vyvrtka.png", R"(
...X
XXXX
...X)");
        // The corkscrew's lowest cell is column 12, row 6, right above this one, so the two
        // positions belong together.
        small = addFish("fish_small", 12, 7, LOOK_LEFT);
        big = addFish("fish_big", 8, 6, LOOK_RIGHT);
        // A can
        addModel("item_light", 7, 8, "cola.png", R"(
XX)");
        // A canister
        addModel("item_light", 5, 21, "kanystr.png", R"(
XXX
.XX)");
        // A bent piece of pipe
        addModel("item_light", 15, 0, "roura_st.png", R"(
XXX
X..
X..)");
        // Another can
        addModel("item_light", 7, 23, "cola.png", R"(
XX)");
    }
};

}  // namespace computer
