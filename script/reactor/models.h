// The power plant of the flying saucer: fuel rods on a floor full of slots, and a pink creature shut in below.
#pragma once

#include "script/level_funcs.h"

namespace reactor {

// Sets up the hall with its rods, a loose block, the fish and the creature, and keeps pointers to
// the first rod and to the creature. The order of the addModel calls matters: the level's script
// takes 13 models in a row starting at tyc, so nothing may be slipped in among the rods, and
// another number of rods needs another GLOWING_RODS. The rods differ in length, but their rows are
// chosen so that they all end in row 12, on top of the floor that begins in row 13.
struct ReactorModels : Level {
    Model *tyc = nullptr, *pld = nullptr;

    void models() override {
        createRoom(44, 30, "reaktor-p.jpg");
        setRoomWaves(5, 10, 5);

        // The slots between the posts are one cell wide, as are the rods: the post in column 14,
        // for instance, has slots in columns 13 and 15. The slot in column 6 leads down into the
        // creature's chamber, rows 16 to 21.
        room = addModel("item_fixed", 0, 0, "reaktor-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXX....................................XXXX
XXXX....................................XXXX
XXXX....................................XXXX
XXXX....................................XXXX
XXXX....................................XXXX
XXXX....................................XXXX
XXXX....................................XXXX
XXXX....................................XXXX
XXXX....................................XXXX
XXXXXX.XXXXXX.X.X.X.X.X.X.X.X.X.......X.XXXX
XXXXXX.XXXXXX.X.X.X.X.X.X.X.X.X.......X.XXXX
XXXXXX.XXXXXX.X.X.X.X.X.X.X.X.X.......X.XXXX
XXX.......XXX.X.XXX.X.X.X.XXX.X.......X.XXXX
XXX.......XXX.XXXXX.X.X.X.XXX.X.......X.XXXX
XXX.......XXX.XXXXX.X.X.XXXXXXX..........XXX
XXX.......XXX.XXXXX.X.X.XXXXXX............XX
XXX.......XXXXXXXXX.X.X.XXXXXX............XX
XXX.......XXXXXXXXX.X.XXXXXXXX............XX
XXXXXXXXXXXXXXXXXXX.XXXXXXXXXX...........XXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.XXXXX....XXXX
XXXXXXXXXXXXXXXXXXXXXXX.................XXXX
XXXXXXXXXXXXXXXXXXXXXXX.................XXXX
XXXXXXXXXXXXXXXXXXXXXXX......X..XXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXX......XXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXXXXXXXX)");
        // Thirteen glowing rods in a run of indices; this one sounds for all
        tyc = addModel("item_light", 38, 8, "plutonium-5-_00.png", R"(
X
X
X
X
X)");
        addModel("item_light", 30, 8, "plutonium-5-_00.png", R"(
X
X
X
X
X)");
        addModel("item_light", 28, 8, "plutonium-5-_00.png", R"(
X
X
X
X
X)");
        addModel("item_light", 26, 10, "plutonium-3-_00.png", R"(
X
X
X)");
        addModel("item_light", 24, 9, "plutonium-4-_00.png", R"(
X
X
X
X)");
        addModel("item_light", 22, 9, "plutonium-4-_00.png", R"(
X
X
X
X)");
        // The starting row is 13 minus the length, so these eight cells run from row 5 to row 12.
        addModel("item_light", 20, 5, "plutonium-8-_00.png", R"(
X
X
X
X
X
X
X
X)");
        addModel("item_light", 18, 11, "plutonium-2-_00.png", R"(
X
X)");
        addModel("item_light", 16, 9, "plutonium-4-_00.png", R"(
X
X
X
X)");
        addModel("item_light", 14, 6, "plutonium-7-_00.png", R"(
X
X
X
X
X
X
X)");
        addModel("item_light", 12, 10, "plutonium-3-_00.png", R"(
X
X
X)");
        addModel("item_light", 10, 5, "plutonium-8-_00.png", R"(
X
X
X
X
X
X
X
X)");
        // The blank top row counts for the position: placed at row 11, the rod has its only solid
        // cell in row 12. It is the last of the 13, and the stub after it must stay outside the
        // run.
        addModel("item_light", 8, 11, "plutonium-1-_00.png", R"(
.
X)");
        // A stub of a rod that neither glows nor sounds
        addModel("item_light", 7, 12, "plutonium-1a.png", R"(
X)");
        // The steel block in the passage
        addModel("item_heavy", 34, 24, "ocel.png", R"(
XX
XX)");
        small = addFish("fish_small", 32, 13, LOOK_LEFT);
        big = addFish("fish_big", 32, 10, LOOK_LEFT);
        // The pink creature
        pld = addModel("item_light", 3, 16, "pld_00.png", R"(
..XXX..
.XXXXX.
XXXXXXX
..XXXX.)");
    }
};

}  // namespace reactor
