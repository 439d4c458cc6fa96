// The captain's cabin, cluttered with spars, furniture, maps and jewels.
#pragma once

#include "script/level_funcs.h"

namespace captain {

// Places furniture, jewels and fish on the wall grid so that many of them bear on one another from
// the start. Captain in code.cpp uses these pointers in prog_init(), so models() has to run first.
// The pile on the right stands on a single wall cell: the hook hangs on the table, table and
// armchair stand on the knife, the knife lies on the steel in row 19, and that steel rests on (33,
// 20).
struct CaptainModels : Level {
    // The three numbered crystals share one sparkle routine in code.cpp, each with its own step
    // counter, so they glint independently. The gem diamantv has a separate routine because it
    // also shows pictures 4 and 5.
    Model *diamant3 = nullptr, *ocko = nullptr, *lebkic = nullptr, *diamant1 = nullptr, *hakahak = nullptr;
    Model *diamantv = nullptr, *diamant2 = nullptr;

    void models() override {
        createRoom(41, 29, "tamrosa-p.jpg");
        setRoomWaves(5, 10, 5);

        // Shafts in columns 15, 17 and 25 pierce the ceiling, rows 0 to 4. Upper mast pieces, five
        // cells high, plug the first two; steel fills rows 3 and 4 of the third and rests on the
        // long yard. The left edge is open in rows 21 to 23.
        room = addModel("item_fixed", 0, 0, "tamrosa-w.png", R"(
XXXXXXXXXXXXXXX.X.XXXXXXX.XXXXXXXXXXXXXXX
XXXXXXXXXXXXXXX.X.XXXXXXX.XXXXXXXXXXXXXXX
XXXXXXXXXXXXXXX.X.XXXXXXX.XXXXXXXXXXXXXXX
XXXXXXXXXXXXXXX.X.XXXXXXX.XXXXXXXXXXXXXXX
XXXXXXXXXXXXXXX.X.XXXXXXX.XXXXXXXXXXXXXXX
XXXXXXX...............................XXX
XXXXX........................XXXXX.....XX
XXXX.............XXXXXXXX..............XX
XXX.....................................X
XX............XX.XX.....X...............X
XX.............X.X......X...............X
XX.............X.X......X...............X
XX.............X.X......X...............X
XX.............XXX......X...............X
XX.............X........X...............X
XXX..........XXX........XXXX............X
XXX...........XX........XXXX..........XXX
XXXX..........X.........XXXX...........XX
XXXXXXXXXXXXXXXXXXXXX...XXXX...........XX
XXXXXXXXXXXXXXXXXXXXX...XXXX...........XX
XXXXXXXXXXXXXXXXXXXXX...XXXX.....X.....XX
...............XXXXXX..................XX
................................XXXX...XX
......................................XXX
XXXXXXXXXXX..XXXXX.......XXXXXXXXXXXXXXXX
XXXXXXXXXXX..XXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The large map
        addModel("item_light", 11, 11, "mapa_v.png", R"(
XXX)");
        // Steel
        addModel("item_heavy", 12, 9, "tamrosa-2-tmp.png", R"(
X
X)");
        // She starts under a load: the large map lies right above her in row 11 and carries the
        // steel of rows 9 and 10.
        small = addFish("fish_small", 12, 12, LOOK_LEFT);
        // The crystal diamant1 at (8, 11) starts directly above his top left cell.
        big = addFish("fish_big", 8, 12, LOOK_LEFT);
        // The lower piece of a mast
        addModel("item_light", 15, 5, "stozar_m.png", R"(
X
X
X
X)");
        // Its upper piece
        addModel("item_light", 15, 0, "stozar_v_l.png", R"(
X
X
X
X
X)");
        // The upper piece of another mast
        addModel("item_light", 17, 0, "stozar_v.png", R"(
X
X
X
X
X)");
        // A goblet
        addModel("item_light", 17, 5, "pohar.png", R"(
X
X)");
        // A crystal
        diamant3 = addModel("item_light", 26, 23, "krystal_m_00.png", R"(
X)");
        // Steel
        addModel("item_heavy", 26, 21, "tamrosa-10-tmp.png", R"(
XX
XX)");
        // The eye
        ocko = addModel("item_light", 35, 20, "oko_00.png", R"(
X)");
        // The short yard
        addModel("item_light", 30, 5, "rahno_m.png", R"(
XXXX)");
        // The long yard
        addModel("item_light", 22, 5, "rahno_v.png", R"(
XXXXXXXX)");
        // The talking skull
        lebkic = addModel("item_light", 9, 16, "lebza_00.png", R"(
XX
XX)");
        // A crystal
        diamant1 = addModel("item_light", 8, 11, "krystal_f_00.png", R"(
X)");
        // The hook
        hakahak = addModel("item_light", 31, 11, "hak_00.png", R"(
XX
X.
X.
X.
X.
X.)");
        // A table
        addModel("item_light", 32, 12, "stul.png", R"(
XXX
..X
..X
..X
..X
.XX)");
        // Steel
        addModel("item_heavy", 32, 19, "tamrosa-18-tmp.png", R"(
XX)");
        // A knife
        addModel("item_light", 31, 17, "nuz.png", R"(
....X
XXXXX)");
        // An armchair
        addModel("item_light", 35, 12, "kreslo.png", R"(
XX.
XX.
X..
XXX
X.X)");
        // Steel
        addModel("item_heavy", 25, 3, "tamrosa-21-tmp.png", R"(
X
X)");
        // The gem
        diamantv = addModel("item_light", 32, 21, "drahokam_00.png", R"(
XX)");
        // A crystal
        diamant2 = addModel("item_light", 19, 17, "krystal_c_00.png", R"(
X)");
        // The small map
        addModel("item_light", 34, 21, "mapa_m.png", R"(
XX)");
    }
};

}  // namespace captain
