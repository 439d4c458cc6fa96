// A cave of sleeping creatures: an octopus with a balalaika, a row of anemones, crabs and a cuttlefish.
#pragma once

#include "script/level_funcs.h"

namespace creatures {

// Builds the cave and keeps a pointer to each creature or thing that the level's updates must find
// again. Each piece is placed by the column and row of the top left corner of its drawing, where X
// is a solid cell and a dot is none. The updates use the same corner as X and Y, so the place of a
// solid cell within a drawing matters to them. The pointers are null until models() has run, so it
// has to come before any update is set up.
struct CreaturesModels : Level {
    Model *krab1 = nullptr, *balalajka = nullptr, *sas1 = nullptr, *sas2 = nullptr, *sas3 = nullptr, *sas4 = nullptr;
    Model *sas5 = nullptr, *sas6 = nullptr, *elko = nullptr, *krab2 = nullptr, *krab3 = nullptr, *krab4 = nullptr;
    Model *krab5 = nullptr, *krab6 = nullptr, *sepie = nullptr;

    // Pieces that no update refers to, such as the snail and the hook, are added without keeping
    // the pointer.
    void models() override {
        createRoom(43, 35, "koraly-p.jpg");
        setRoomWaves(5, 10, 5);

        // The drawing has 35 rows of 43 characters, to match createRoom. Its rim is open only at
        // columns 37 to 40 of the top row and at the left end of rows 20 and 21.
        room = addModel("item_fixed", 0, 0, "koraly-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....XX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.....X....XX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXX......X....XX
XXXXXXXXXX............XXXXXXXXXXX...X....XX
XXXXX.....................................X
XX........................................X
XX.......X.XXXXXXXXXXXX.XXXXXX.......XXX.XX
X........XXXXXXXXXXXXXXXXXXX.........XXXXXX
X........XXXXXXX.....XXXX.............XXXXX
XX.......XXXXX.........................XXXX
XXX......XXXX...........................XXX
XXX.....................................XXX
XX.......XXX.............XXXX............XX
X.......................XXXX.............XX
X........................XX..............XX
XXXX.....XXXXX..........................XXX
XXXX.....XXXX...........................XXX
XXXXXX..XXXX...........................XXXX
XXXXXXXXXXXX...........................XXXX
XXXX...XXXXXX..........................XXXX
................XXXXXXXXXXXXXX.........XXXX
............XXXXXXXXXXXXXXXXXX........XXXXX
XXX.....XXXXXXX.....XXXXXXXXXX.......XXXXXX
XXXXXXXXXXXX........XXXXXXXXX.......XXXXXXX
XX......XXX.........................XXXXXXX
X..................................XXXXXXXX
X..........................XXXXXXXXXXXXXXXX
X..........................XXXXXXXXXXXXXXXX
X..............XXXXXXXXXX..XXXXXXXXXXXXXXXX
XX...........XXXXXXXXXXXX..XXXXXXXXXXXXXXXX
XXX.......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXX....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXX..XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The crab that leads the dance
        krab1 = addModel("item_light", 23, 12, "krab_00.png", R"(
XX)");
        // The octopus
        balalajka = addModel("item_light", 18, 18, "balal_00.png", R"(
.XXX.
XXXXX)");
        // The anemones on their ledge
        sas1 = addModel("item_light", 10, 4, "sasanka_00.png", R"(
.X
.X)");
        // The empty left column of the drawing puts the stalk in column 13, not 12. That is why
        // prog_init_sas looks for a load at X + 1.
        sas2 = addModel("item_light", 12, 4, "sasanka_00.png", R"(
.X
.X)");
        // Two columns from one anemone to the next leave a single free cell between their stalks.
        sas3 = addModel("item_light", 14, 4, "sasanka_00.png", R"(
.X
.X)");
        sas4 = addModel("item_light", 16, 4, "sasanka_00.png", R"(
.X
.X)");
        sas5 = addModel("item_light", 18, 4, "sasanka_00.png", R"(
.X
.X)");
        // This one fills column 21. The ledge ends at column 22, so two steps to the right bring
        // it over the hole at 23.
        sas6 = addModel("item_light", 20, 4, "sasanka_00.png", R"(
.X
.X)");
        // A steel peg
        addModel("item_heavy", 26, 10, "ocel-2.png", R"(
X
X)");
        // A snail that sleeps through everything
        addModel("item_light", 27, 11, "maly_snek_00.png", R"(
X)");
        // The steel L
        elko = addModel("item_heavy", 30, 2, "ocel-1.png", R"(
XXXX
...X
...X)");
        // The other crabs
        krab2 = addModel("item_light", 37, 5, "krab_00.png", R"(
XX)");
        // Both halves stand on rock in row 15, so this crab can follow the dance steps.
        krab3 = addModel("item_light", 2, 14, "krab_00.png", R"(
XX)");
        // Only column 12 has rock below it. The cell under column 11 is water, so from this place
        // the crab flails while the others dance.
        krab4 = addModel("item_light", 11, 20, "krab_00.png", R"(
XX)");
        // Columns 4 and 5 both rest on the rock of row 17.
        krab5 = addModel("item_light", 4, 16, "krab_00.png", R"(
XX)");
        // Rock runs under it from column 15 to 24, so it could shift one cell to the right and
        // still have both halves supported.
        krab6 = addModel("item_light", 22, 27, "krab_00.png", R"(
XX)");
        // A steel hook
        addModel("item_heavy", 18, 24, "ocel-3.png", R"(
XX
.X
.X
.X)");
        // `big`, `small` and `room` are not declared here but inherited from Level.
        big = addFish("fish_big", 2, 26, LOOK_RIGHT);
        // One row above the big fish's top row, in the same column.
        small = addFish("fish_small", 2, 25, LOOK_RIGHT);
        // A shell
        addModel("item_light", 40, 6, "shell1.png", R"(
X)");
        // The cuttlefish
        sepie = addModel("item_light", 10, 11, "sepie_00.png", R"(
XXX
..X
..X)");
    }
};

}  // namespace creatures
