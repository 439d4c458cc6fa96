// A tall shaft with a light switch at the top, doors and hatches on the way, and two robot dogs at the bottom.
#pragma once

#include "script/level_funcs.h"

namespace corridor {

// Sets up the shaft in its lit state, for the level code that derives from it. models() creates
// the room and its wall map, then fits doors, bars, bolts, hatches and posts into gaps of that
// map, so a change to the map can leave them loose or overlapping. The models that the level code
// animates are kept in fields, and prog_init() uses those pointers at once, so models() must have
// run before it.
struct CorridorModels : Level {
    // These nine and the two fish are what showDark() leaves visible. A model added without a
    // field, such as a bar or a bolt, vanishes in the dark.
    Model *rightpes = nullptr, *leftpes = nullptr, *vypinac = nullptr, *dvere1 = nullptr, *dvere2 = nullptr;
    Model *dvere3 = nullptr, *dvere4 = nullptr, *poklop2 = nullptr, *poklop1 = nullptr;

    void models() override {
        // showLight() names this same background when the light returns, so change both together.
        createRoom(34, 37, "chodba-p2.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "chodba-okoli.png", R"(
XXX.XXXXXXXXXXXXXXXXXXXXXXXXXX.XXX
XXX.XXXXXX.XXXXXXXXXXXX.XXXXXX.XXX
..................................
..................................
..................................
...X....XXXX..XXXXXX..XXXX....X...
XXXX....XXXX..XXXXXX..XXXX....XXXX
XXX.....X.X.....XX.....X.X.....XXX
XXX.....X.X.....XX.....X.X.....XXX
XXX............................XXX
XXX.............XXX............XXX
XXXXXXXXXXXX....XXX...XXXXXXXXXXXX
XXX............................XXX
XXX............................XXX
XXX............................XXX
XXX.....XXXXXXXXXXXXXXXXXX.....XXX
XXX.....XXXXXXXXXXXXXXXXXX.....XXX
XXX............................XXX
XXX............................XXX
XXXXXXXXXXXXXXX....XXXXXXXXXXXXXXX
XXXXXXXXXXXXXXX....XXXXXXXXXXXXXXX
XXX............................XXX
XXX............................XXX
XXX.....XXX...XXXXXX...XXX.....XXX
XXX...........XXXXXX...........XXX
XXX............XXXX............XXX
XXX.............XX.............XXX
XXX............................XXX
XXX............................XXX
XXX............................XXX
XXX............................XXX
XXX............................XXX
XXX............................XXX
XXX...........X....X...........XXX
XXX..........XX....XX..........XXX
XXX.........XXX....XXX.........XXX
XXXXXXXXXXXXXXX....XXXXXXXXXXXXXXX)");
        // The right robot dog
        rightpes = addModel("item_light", 22, 30, "robright_00.png", R"(
XX.......
X....XXX.
XX....XXX
.XXXXXXXX
.XXXXXXX.
XX.....XX)");
        // The left robot dog
        leftpes = addModel("item_light", 3, 30, "robleft_00.png", R"(
.......XX
.XXX....X
XXX....XX
XXXXXXXX.
.XXXXXXX.
XX.....XX)");
        // The light switch
        vypinac = addModel("item_light", 15, 3, "vypinac_00.png", R"(
XX
XX)");
        small = addFish("fish_small", 27, 6, LOOK_LEFT);
        big = addFish("fish_big", 4, 5, LOOK_RIGHT);
        // The bars across the side exits
        addModel("item_heavy", 3, 0, "chodba-4-tmp.png", R"(
X
X
X
X
X)");
        // Stands on the wall at row 5 and fills column 30 up to row 0, which closes the side
        // opening in rows 2 to 4.
        addModel("item_heavy", 30, 0, "chodba-4-tmp.png", R"(
X
X
X
X
X)");
        // Blocks above and below the upper doors
        addModel("item_heavy", 10, 1, "chodba-25-tmp.png", R"(
X)");
        // Carries the door in rows 2 and 3, which in turn carries the block in the notch at row 1.
        addModel("item_heavy", 10, 4, "chodba-25-tmp.png", R"(
X)");
        addModel("item_heavy", 23, 1, "chodba-25-tmp.png", R"(
X)");
        addModel("item_heavy", 23, 4, "chodba-25-tmp.png", R"(
X)");
        // The doors
        dvere1 = addModel("item_light", 23, 2, "dvere-b_00.png", R"(
X
X)");
        // The numbers don't follow position: 1 is upper right, 2 lower left, 3 upper left and 4
        // lower right.
        dvere2 = addModel("item_light", 9, 9, "dvere-b_00.png", R"(
X
X)");
        dvere3 = addModel("item_light", 10, 2, "dvere-a_00.png", R"(
X
X)");
        dvere4 = addModel("item_light", 24, 9, "dvere-a_00.png", R"(
X
X)");
        // Bolts on the lower doors
        addModel("item_heavy", 9, 7, "chodba-14-tmp.png", R"(
X
X)");
        // Sits in a slot between the walls at columns 23 and 25, with only the door at row 9
        // beneath it.
        addModel("item_heavy", 24, 7, "chodba-14-tmp.png", R"(
X
X)");
        // The hatches
        poklop2 = addModel("item_light", 25, 22, "poklop_00.png", R"(
XXXXX)");
        // Covers columns 4 to 8, but only column 8 has wall under it; the rest lies over the gap
        // in row 23.
        poklop1 = addModel("item_light", 4, 22, "poklop_00.png", R"(
XXXXX)");
        // The plank over the exit
        addModel("item_heavy", 12, 32, "chodba-20-tmp.png", R"(
XXXXXXXXXX)");
        // The posts on it
        addModel("item_heavy", 14, 26, "chodba-21-tmp.png", R"(
X
X
X)");
        // With the post above it and the cap at row 25, this fills column 14 between the ceiling
        // at row 24 and the plank at row 32, so the plank can't rise. Column 19 is packed the same
        // way.
        addModel("item_heavy", 14, 29, "chodba-21-tmp.png", R"(
X
X
X)");
        addModel("item_heavy", 19, 29, "chodba-21-tmp.png", R"(
X
X
X)");
        addModel("item_heavy", 19, 26, "chodba-21-tmp.png", R"(
X
X
X)");
        // Their caps
        addModel("item_heavy", 19, 25, "chodba-25-tmp.png", R"(
X)");
        addModel("item_heavy", 14, 25, "chodba-25-tmp.png", R"(
X)");
        // A nut
        addModel("item_light", 12, 34, "matka_a.png", R"(
X)");
    }
};

}  // namespace corridor
