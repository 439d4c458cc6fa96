// A hall of old art: a pyramid of amphoras with a seahorse in it, a totem, two dragons and a skull.
#pragma once

#include "script/level_funcs.h"

namespace aztec {

// Sets up the hall as a wall map and a list of loose things, each with its own column, row and
// shape. The four models that the level's code animates or asks about keep their pointers; the
// rest can still be reached through the models table, which is how the amphoras are found. The
// pyramid is spread over the whole of models(), in no order of tiers, so its shape shows only when
// the positions are read together.
struct AztecModels : Level {
    // Null until models() has run. The totem hangs by one arm: its cells at 38,18 and 39,18 rest
    // on the block below, while its stem fills part of the gap beside it. The skull rests on the
    // wall cells at 43,5 and 44,5.
    Model *sklebak = nullptr, *zlaty = nullptr, *konik = nullptr, *lebzna = nullptr;

    void models() override {
        // 48 columns and 39 rows, the same as the wall map below; a change to one needs the other.
        createRoom(48, 39, "bottles-p.jpg");
        setRoomWaves(5, 10, 5);

        // Row 10 holds the shelf under the pyramid, rock from column 22 to 33, and the level's
        // code has that row as a constant, so the two must change together. Rows 35 to 37 form a
        // passage that is open at the left edge. Column 45 is a shaft one cell wide, open from row
        // 1 to row 37.
        room = addModel("item_fixed", 0, 0, "bottles-wall.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXX......................XX
XXXXXXX..XXXXXX..XXXXXX............X..........XX
XXXXXX....XXXX....XXXX.............X..........XX
XXXXX..............................X..........XX
XXXXX.XXXX.........................X.......XX.XX
XXXXX..............................X........X.XX
XXXXX..............................X........X.XX
XXXXX..............................X........X.XX
XXXXX..............................X...X....X.XX
XXXXX.......XXXXXXXXX.XXXXXXXXXXXX.XXXXXX...X.XX
XXXX.............XXXX.XXXXXX................X.XX
XXXX.............XXX...XXXX...................XX
XXX..............XX.....XX....................XX
XXX...........................................XX
XX..........................................X.XX
XX..........................................X.XX
X...........................................X.XX
X...........................................X.XX
X...............................XX....XXX...X.XX
X...............................XX....XXX...X.XX
X.............................XXXX....XXX...X.XX
X.............................XXXX....XXX...X.XX
X............................XXXX...........X.XX
X............................XXX............X.XX
X...........................XXXX............X.XX
X...........................XXX...............XX
X..........................XXXX...............XX
X..........................XXX..............X.XX
X..........................XXX..............X.XX
X..........................XXX..............X.XX
X..........................XXX..............X.XX
XXXXXXXXXXXXXXX.XXXXX.XXXXXXXXXX......XXXXXXX.XX
XXXXXXXXXXXXXXX.XXXXX.XXXXXXXXXX......XXXXXXX.XX
XXXXXXXXXXXXXXX.XXXXX.XXXXXXXXXX......XXXXXXX.XX
..............................................XX
..............................................XX
..............................................XX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // Row 29 lies far below the shelf at row 10, so a short introduction has to wait until she
        // has swum up there.
        small = addFish("fish_small", 3, 29, LOOK_RIGHT);
        // One row below the small fish and in the same column, with both facing right.
        big = addFish("fish_big", 3, 30, LOOK_RIGHT);
        // A steel hook
        addModel("item_heavy", 8, 27, "bottles-3-tmp.png", R"(
XX
X.
X.
X.
X.)");
        // A red amphora
        addModel("item_light", 27, 8, "amfora_cervena.png", R"(
X
X)");
        // A green amphora
        addModel("item_light", 28, 8, "amfora_zelena.png", R"(
X
X)");
        // A vase
        addModel("item_light", 28, 4, "vaza.png", R"(
X
X)");
        // A tall vase
        addModel("item_light", 12, 15, "vazav.png", R"(
X
X
X)");
        // A tall vase
        addModel("item_light", 12, 29, "vazavh.png", R"(
X
X
X)");
        // The winding dragon
        addModel("item_light", 12, 11, "drak.png", R"(
..XXX....
....X....
...XX....
..XX.....
..X......
..X......
..X......
XXX......
.X.......
.X.......
XXX......
..XX.....
...XX....
....X....
....X....
....X....
....X....
XXXXXX...
.....XXXX)");
        // The grinning totem
        sklebak = addModel("item_light", 34, 15, "totem_00.png", R"(
..XX..
..XX..
XXXXXX
XXXXXX
..XX..
..XX..
..XX..
..XX..)");
        // The small gold dragon
        zlaty = addModel("item_light", 30, 35, "drak_m_00.png", R"(
...XX
XXXX.)");
        // A red vase
        addModel("item_light", 44, 26, "vaza_cervena.png", R"(
X
X)");
        // A small head
        addModel("item_light", 9, 4, "hlavicka.png", R"(
X)");
        // A column
        addModel("item_light", 39, 2, "sloupek.png", R"(
X
X
X
X
X
X
X)");
        // A steel bar
        addModel("item_heavy", 11, 20, "bottles-35-tmp.png", R"(
XX)");
        // The seahorse
        konik = addModel("item_light", 26, 8, "konik_00.png", R"(
X
X)");
        // More of the pyramid
        addModel("item_light", 25, 8, "amfora_zelena.png", R"(
X
X)");
        // Left end of the bottom tier: seven pieces at row 8, in columns 24 to 30, with the
        // seahorse third among them at column 26.
        addModel("item_light", 24, 8, "vaza.png", R"(
X
X)");
        // Left end of the second tier, five pieces at row 6 in columns 25 to 29. Pieces are two
        // cells high, so the tiers lie two rows apart: 8, 6, 4 and 2.
        addModel("item_light", 25, 6, "amfora_cervena.png", R"(
X
X)");
        // Stands straight on the seahorse, whose top cell is at 26,8.
        addModel("item_light", 26, 6, "vaza.png", R"(
X
X)");
        // The top piece. With tiers of 7, 5, 3 and 1 the pyramid has 16 pieces, one of them the
        // seahorse.
        addModel("item_light", 27, 2, "vaza.png", R"(
X
X)");
        addModel("item_light", 27, 6, "amfora_zelena.png", R"(
X
X)");
        // Left end of the third tier, three pieces at row 4 in columns 26 to 28.
        addModel("item_light", 26, 4, "amfora_zelena.png", R"(
X
X)");
        // Right end of the second tier.
        addModel("item_light", 29, 6, "amfora_zelena.png", R"(
X
X)");
        // Small heads
        addModel("item_light", 6, 4, "hlavicka.png", R"(
X)");
        // The four heads in columns 6 to 9 lie side by side at row 4 on the rock of row 5.
        addModel("item_light", 8, 4, "hlavicka.png", R"(
X)");
        addModel("item_light", 7, 4, "hlavicka.png", R"(
X)");
        // Lies on top of the wall that runs down column 35 from row 2.
        addModel("item_light", 35, 1, "hlavicka.png", R"(
X)");
        // Lies on the upper end of the wall in column 44, which begins again at row 15.
        addModel("item_light", 44, 14, "hlavicka.png", R"(
X)");
        // Holds up the small gold dragon, whose lower row covers columns 30 to 33 at row 36.
        // Without it there is open water between the dragon and the floor.
        addModel("item_light", 32, 37, "hlavicka.png", R"(
X)");
        // The skull
        lebzna = addModel("item_light", 42, 2, "skull_00.png", R"(
XXX
XXX
XXX)");
        // The rest of the pyramid
        addModel("item_light", 27, 4, "amfora_cervena.png", R"(
X
X)");
        // Bottom tier, between the green amphora and the red vase.
        addModel("item_light", 29, 8, "amfora.png", R"(
X
X)");
        // Second tier, over the joint made by the pieces at 28,8 and 28,4, so that column 28 is
        // filled from row 4 to row 9.
        addModel("item_light", 28, 6, "amfora.png", R"(
X
X)");
        // Right end of the bottom tier; the shelf goes on for three more columns, to 33.
        addModel("item_light", 30, 8, "vaza_cervena.png", R"(
X
X)");
    }
};

}  // namespace aztec
