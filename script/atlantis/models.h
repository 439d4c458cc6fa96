// A cavern under the sunken city, with the giant plug beside its drain.
#pragma once

#include "script/level_funcs.h"

namespace atlantis {

// Lays out the level: the cavern walls, the loose things in it and the two fish, placed by
// absolute column and row counted from the top left cell. models() adds them one after another and
// stores the pointers for the plug, the crabs, the snails and the stone heads in fields. The
// steel, the beam and the column are added without keeping a pointer, so code that needs one of
// them must first give it a field. The fields hold nothing useful until models() has run.
struct AtlantisModels : Level {
    // The first crab lies in a two-cell pocket of the roof at 29,1 and stands on the steel piece
    // added at 29,2, so moving that steel takes away its floor. The second crab stands on the rock
    // ledge that begins at 41,19.
    Model *spunt = nullptr, *krab1 = nullptr, *hlava3 = nullptr, *snecik1 = nullptr, *krab2 = nullptr;
    // hlava1, snecik1 and hlava2 form one stack in column 11, at rows 23, 24 and 25, with rock
    // under them at row 26. The numbers do not follow the order of adding: hlava3 comes first,
    // then hlava2, then hlava1.
    Model *snecik2 = nullptr, *hlava2 = nullptr, *hlava1 = nullptr;

    void models() override {
        // Width and height must agree with the wall map below, which has 50 characters in a row
        // and 35 rows.
        createRoom(50, 35, "spunt-p.jpg");
        setRoomWaves(5, 10, 5);

        // Rows 17 to 23 are open at the left edge. The drain starts four cells wide at row 26,
        // columns 26 to 29, and narrows to column 26 alone in the last three rows. The plug, six
        // cells wide, rests on the rock to the left of that mouth, so editing rows 24 to 26 also
        // moves its support.
        room = addModel("item_fixed", 0, 0, "spunt-zed.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXX..XXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXX..................XXX....XXXXXXX
XXXXXXXXXXXXXXXXX..................XX.........XXXX
XXXXXXXXXXXXXXX................................XXX
XXXXXXXXXXXXXX...............X..................XX
XXXXXXXXXXXXX................XXXXXXX............XX
XXXXXXXXXXXX..................XXXXX..........XXXXX
XXXXXXXXXXXX...................XXX............XXXX
XXXXXXXXXXXX..................................XXXX
XXXXXXXXXXX....................................XXX
XXXXXXXXXX.....................................XXX
XXXXXXXXXX.....................................XXX
XXXXXXXXXX.....................................XXX
XXXXXXXXXXX....................................XXX
XXXXXXXXXXXX...................................XXX
XXXXXXXXXXXX...................................XXX
...............................................XXX
..............................................XXXX
...................XX....................XXXXXXXXX
...................XXX....................XXXXXXXX
...................XXXX....................XXXXXXX
...................XXXXXX........X.........XXXXXXX
...................XXXXXX..................XXXXXXX
XXXXXXXXXXX........XXXXXXX.................XXXXXXX
XXXXXXXXXXX........XXXXXXXX................XXXXXXX
XXXXXXXXXXXXX......XXXXXXXX....XX.........XXXXXXXX
XXXXXXXXXXXXX......XXXXXXX....XXX........XXXXXXXXX
XXXXXXXXXXXXX......XXXXXXX...XXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXX.....XXXXXXX...XXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXX....XXXXXXX..XXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXX..XXXXXXXX..XXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXXXXXXXXX)");
        // The plug
        spunt = addModel("item_light", 25, 21, "spunt.png", R"(
..XX..
XXXXXX
XXXXXX
.XXXX.
..XXX.)");
        // Steel
        addModel("item_heavy", 24, 14, "2-ocel.png", R"(
XXXX
.X..)");
        // She starts under a load: the steel added at 24,14 covers columns 24 to 27 of the row
        // above her, and a steel cube stands on it at 27,13. Changing her place leaves both
        // without support.
        big = addFish("fish_big", 26, 15, LOOK_LEFT);
        // Starts on the other side of that steel, whose lower cell at 25,15 stands in the same
        // row, between the two fish.
        small = addFish("fish_small", 22, 15, LOOK_RIGHT);
        // Steel
        addModel("item_heavy", 29, 2, "5-ocel.png", R"(
XXXXXXX
X......)");
        // Steel
        addModel("item_heavy", 38, 6, "6-ocel.png", R"(
XXXXXXXX
...XX...)");
        // A crab
        krab1 = addModel("item_light", 29, 1, "krab_00.png", R"(
XX)");
        // A small column
        addModel("item_light", 35, 21, "sloupek_b.png", R"(
X
X
X
X)");
        // A beam
        addModel("item_light", 32, 25, "atikac.png", R"(
XXXX)");
        // A steel cube
        addModel("item_heavy", 34, 24, "12-ocel.png", R"(
X)");
        // A small stone head
        hlava3 = addModel("item_light", 33, 21, "hlava_m-_00.png", R"(
X)");
        // A snail
        snecik1 = addModel("item_light", 11, 24, "maly_snek_00.png", R"(
X)");
        // Steel
        addModel("item_heavy", 40, 4, "15-ocel.png", R"(
X
X)");
        // A steel cube
        addModel("item_heavy", 31, 24, "12-ocel.png", R"(
X)");
        // A steel cube
        addModel("item_heavy", 27, 13, "19-ocel.png", R"(
X)");
        // A crab
        krab2 = addModel("item_light", 41, 18, "krab_00.png", R"(
XX)");
        // A snail
        snecik2 = addModel("item_light", 31, 25, "maly_snek_00.png", R"(
X)");
        // A small stone head
        hlava2 = addModel("item_light", 11, 25, "hlava_m-_00.png", R"(
X)");
        // A small stone head
        hlava1 = addModel("item_light", 11, 23, "hlava_m-_00.png", R"(
X)");
    }
};

}  // namespace atlantis
