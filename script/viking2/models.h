// Eight Vikings in a Boat: the crew in a row on the deck, their dog at the stern, the figurehead in the prow.
#pragma once

#include "script/level_funcs.h"

namespace viking2 {

struct Viking2Models : Level {
    Model *viking1 = nullptr, *viking3 = nullptr, *viking4 = nullptr, *viking5 = nullptr, *viking6 = nullptr;
    Model *viking7 = nullptr, *viking8 = nullptr, *pesos = nullptr, *viking2 = nullptr, *hlavadr = nullptr;

    void models() override {
        createRoom(53, 29, "drakar-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "drakar-w.png", R"(
.........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.......
........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.......
.........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX........
..........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX........
..........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX........
.........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX........
.........XXXXXX..........XXXXXXXXXXXXXXXXXXX........
.........XX................XX......XXXXXXXXX........
...........................XX...........XXXXX.......
..XXXX.....................XX.............XXXX......
..XX.X......................................X.......
...XXX.....................XX.......................
....XX.....................XX.......................
....XX.....................XX.......................
....XX.....................XX.......................
....XX.....................X........................
....XXX.............................................
....XXXX...........................................X
.....XXXX..........................................X
.....XXXXXX.......................................XX
......XXXXXXX...................................XXXX
......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
.......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
..........XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.
............XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX...
..............XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.....
.................XXXXXXXXXXXXXXXXXXXXXXXXXXX........)");
        // The chief
        viking1 = addModel("item_light", 14, 17, "vik1_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The old viking, who is for beards
        viking3 = addModel("item_light", 22, 17, "vik6_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The young stammerer, who is for braids
        viking4 = addModel("item_light", 26, 17, "vik7_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The coward
        viking5 = addModel("item_light", 30, 17, "vik2_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The laugher
        viking6 = addModel("item_light", 34, 17, "vik5_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The noisy one
        viking7 = addModel("item_light", 38, 17, "vik3_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The sleeper, drawn with room to swing his arm
        viking8 = addModel("item_light", 39, 14, "spalici_00.png", R"(
......
......
......
...XXX
...XXX
...XXX
...XXX)");
        // A crown
        addModel("item_light", 4, 2, "korunka.png", R"(
.X..
XXXX
...X)");
        // A shield
        addModel("item_light", 25, 16, "stit.png", R"(
XXX)");
        // A curved steel bar
        addModel("item_heavy", 0, 0, "ocel-1.png", R"(
...XXXXXX
..XX.....
.XX......
XX.......
X........
X........
X........
X........
X........)");
        // A shield in the gap of the mast
        addModel("item_light", 25, 10, "stit.png", R"(
XXX)");
        // A short steel bar
        addModel("item_heavy", 34, 15, "ocel-2.png", R"(
X
X)");
        // The dog
        pesos = addModel("item_light", 45, 17, "pesos_00.png", R"(
.XX
.X.
.XX
XX.)");
        // Short steel bars
        addModel("item_heavy", 25, 8, "ocel-2.png", R"(
X
X)");
        addModel("item_heavy", 28, 15, "ocel-2.png", R"(
X
X)");
        small = addFish("fish_small", 16, 11, LOOK_LEFT);
        big = addFish("fish_big", 15, 13, LOOK_LEFT);
        // The impatient one
        viking2 = addModel("item_light", 18, 17, "vik2_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The figurehead, walled in
        hlavadr = addModel("item_light", 2, 9, "drakar-hlava_00.png", R"(
...
..X)");
    }
};

}  // namespace viking2
