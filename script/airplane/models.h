// The cabin of a sunken airliner, with loose seats, heavy wreckage and a gyroscope that looks like an eye.
#pragma once

#include "script/level_funcs.h"

namespace airplane {

// Sets up the room and keeps hold of the models that the level's behaviour watches. Positions are
// the column and row of a shape's upper left corner, counted from 0, and the dots in a shape take
// up no cell. The pointers are null until models() has run, so prog_init() must come after it.
struct AirplaneModels : Level {
    // The fish may remark on a seat when one of these three moves. The eye starts in column 16 and
    // is spoken of from column 23 on, so it must first get seven cells to the right.
    Model *sed1 = nullptr, *sed2 = nullptr, *sed3 = nullptr, *ocicko = nullptr;

    void models() override {
        createRoom(45, 27, "letadlo-p.jpg");
        setRoomWaves(5, 10, 5);

        // The drawing has to match the 45 by 27 cells of createRoom. On the right the hull is open
        // in rows 12 to 17, and again in row 20 alone, where the angled piece lies with the short
        // column standing on it.
        room = addModel("item_fixed", 0, 0, "letadlo-w.png", R"(
..XXXXXXXXXXXXX.XXXXXXXXXXXXXXX..............
...XXXXXXXXXXXXXXXXXXXXXXXXXXX...............
...XXXXXXXXXXXXXXXXXXXXXXXXXX................
....XXXXXXXXXXXXXXXXXXXXXXXX.................
....XXXXXXXXXXXXXXXXXXXXXXXXXXX..............
.....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX........
......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
.......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
.......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
.....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
.....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....
...XXXXXXXXXXXXXXXXXXXXXXXXXXXXX.............
..XXXXXXXXXXXXXXXXXXXXXXXXXXX................
.XXXXXXXXXXXXXXXXXXXXXXXXX...................
XXXXXXXXXXXXXXXXXXXXXXX......................
XXXXXXXXXXXXXXXXXXX..........................
XXXXXXXXXXXXXXXX...........................XX
XXXXXXXXXXXXX..............................XX
XXXXXXXXXXX..................................
XXXXXXXXXX................................XXX
XXXXXXXXX.................................XXX
XXXXXXXX...................X..X...XXX.X..XXXX
XXXXXXXXX.................XXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXX......XXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        small = addFish("fish_small", 35, 19, LOOK_LEFT);
        big = addFish("fish_big", 16, 18, LOOK_LEFT);
        // The long column
        addModel("item_heavy", 34, 14, "letadlo-3-tmp.png", R"(
X
X
X
X
X
X
X
X
X)");
        // The short column
        addModel("item_heavy", 39, 14, "letadlo-4-tmp.png", R"(
X
X
X
X
X
X)");
        // The angled piece before the low opening
        addModel("item_heavy", 38, 20, "letadlo-5-tmp.png", R"(
.XXXX
XX...)");
        // The seats in the cabin
        sed1 = addModel("item_light", 27, 15, "sedadlo.png", R"(
..X
..X
..X
XXX)");
        sed2 = addModel("item_light", 25, 20, "sedadlo2.png", R"(
...X
...X
XXXX)");
        // The eye starts at 16, 20, within this seat's box of 3 by 4 cells but on one of its dots,
        // so the two do not overlap.
        sed3 = addModel("item_light", 14, 19, "sedadlo1.png", R"(
X..
X..
X..
XXX)");
        // Two seats outside the hull, out of reach
        addModel("item_light", 36, 1, "sedadlo3.png", R"(
XXXX
...X
...X)");
        // Shares its picture with sed3, but is not kept in a field: the remarks on moving seats
        // take no notice of it.
        addModel("item_light", 34, 0, "sedadlo1.png", R"(
X..
X..
X..
XXX)");
        // The eye
        ocicko = addModel("item_light", 16, 20, "oko_00.png", R"(
X)");
    }
};

}  // namespace airplane
