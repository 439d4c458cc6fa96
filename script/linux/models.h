// Two quarrelling Linux users among steel and mascots, with a command line under the bottom corridor.
#pragma once

#include "script/level_funcs.h"

namespace linux {

struct LinuxModels : Level {
    Model *text = nullptr, *cursor = nullptr, *linuxak1 = nullptr, *linuxak2 = nullptr, *bubble1 = nullptr;
    Model* bubble2 = nullptr;

    void models() override {
        createRoom(29, 32, "pozadi.jpg");
        setRoomWaves(5, 10, 5);

        // The snakes
        addModel("item_light", 6, 12, "python.png", R"(
XX...
.XXX.
...XX)");
        room = addModel("item_fixed", 0, 0, "popredi.png", R"(
XX....XXXXXXXXX....XXXXXXXXXX
XX....XX...........XXXXXXXXXX
XX..........................X
XX..........................X
XX.................XXXXX....X
XX.................XXXXX....X
XX.................XXXXX....X
XX.................XXXXX....X
XX...XXXXXXXXX....XXXXXX....X
XX......XXXX..........XX....X
XX.....XX...................X
XXX.........................X
XXX.......X.................X
XXX.........................X
XX...................XX.....X
XX...............X....X.....X
XX......X...................X
X...........................X
X...........................X
XX..........................X
XX......X......XX..X........X
XXX.....XXX....XXXXX..X.....X
XXX.......X....XXXXX..X.....X
XXX.......X....XXXXXX.X....XX
XXX..XXXXXX....XXXXXXX....XXX
XXX..X........X...........XXX
XXXX.....XXXXXX..........XXXX
XXXXX......X.X........XXXXXXX
XXXXX......X.X....XXXXXXXXXXX
XXXXXX...........XXXXXXXXXXXX
XXXXX..XXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The command line: its phase is the text on it
        text = addModel("item_heavy", 5, 30, "text_00.png", R"(
X)");
        // Its phase is the number of characters typed
        cursor = addModel("item_heavy", 6, 30, "cursor_00.png", R"(
X)");
        // Steel
        addModel("item_heavy", 16, 7, "ocel1.png", R"(
XXX)");
        addModel("item_heavy", 15, 6, "ocel2.png", R"(
XXXX
X...)");
        addModel("item_heavy", 8, 7, "ocel3.png", R"(
XXXXXXX)");
        addModel("item_heavy", 2, 8, "ocel4.png", R"(
XX
XX
X.)");
        // The Linux user who likes his comfort
        linuxak1 = addModel("item_light", 10, 15, "linuxak1_00.png", R"(
X..
XX.
X..
X..
XX.
XXX)");
        // The one of the old school
        linuxak2 = addModel("item_light", 19, 18, "linuxak2_00.png", R"(
XXX
.XX
..X
..X
.XX
..X)");
        // The mascot of a graphics program
        addModel("item_light", 18, 17, "wilber.png", R"(
XX)");
        // Three frozen bubbles, from the top down
        bubble1 = addModel("item_light", 12, 27, "bubble1_00.png", R"(
X)");
        bubble2 = addModel("item_light", 12, 28, "bubble2_00.png", R"(
X)");
        addModel("item_light", 12, 29, "bubble3.png", R"(
X)");
        small = addFish("fish_small", 11, 2, LOOK_LEFT);
        big = addFish("fish_big", 15, 2, LOOK_RIGHT);
    }
};

}  // namespace linux
