// A sunken temple: two statues tied together by a long cornice, and two rows of stone heads below them.
#pragma once

#include <tuple>
#include <utility>

#include "script/level_funcs.h"

namespace columns {

struct ColumnsModels : Level {
    Model *ocel = nullptr, *samotna = nullptr, *sochoradi = nullptr, *chlapik = nullptr;
    Model *rada1beg = nullptr, *rada1end = nullptr, *rada2beg = nullptr, *rada2end = nullptr;

    void models() override {
        createRoom(40, 30, "sloupy-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "sloupy-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXX.........XXXXXXXX....XX.......XXX
XXXXX............XXXXX................XX
XXX...............XXX..................X
X................XXXX..................X
.................XXX...................X
X................XXX....................
X................XXX....................
.................XXX........X...XXXXXXXX
.................XXX........XXXXXXXXXXXX
.................XXX............XXXXXXXX
.................XXX.............XX...XX
.................XXX.............XX...XX
XXXXXXXXXX......XXXXX............XX...XX
XXXXXXX..........................XX...XX
XXXXXXX..........................XX...XX
..............XXXXXXXXXXX........XX...XX
..............XX.............XXXXXX...XX
..............X..................XX...XX
.................................XX...XX
................................XXXXXXXX
................................XXXXXXXX
..............................XXXXX.....
XXXXXXXXXXXXXX..........................
XXXXXXXXXXXXXXXX........................
........................................
XXXXXXXXXXXXXXXXXXXX....................
XXXXXXXXXXXXXXXXXXXXXX..................
........................................
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The frieze
        addModel("item_light", 0, 7, "vlys.png", R"(
.XXXXXXXXXXX
XXXXXXXXXXX.
XXXXXXXXXX..
XXXXXXXXXX..
XXXXXXXXXX..
XXXXXXXXXX..)");
        // The steel
        ocel = addModel("item_heavy", 28, 26, "3-ocel.png", R"(
XX
.X)");
        // The lone head
        samotna = addModel("item_light", 6, 6, "hlava_m-_00.png", R"(
X)");
        // A column
        addModel("item_light", 23, 10, "stalagnat.png", R"(
XXX
.X.
.X.
.X.
.X.
XXX)");
        // A column on its base
        addModel("item_light", 32, 2, "patka.png", R"(
.X.
.X.
.X.
.X.
.X.
XXX)");
        // The stump of a column
        addModel("item_light", 19, 19, "troska.png", R"(
X.
X.
X.
X.
X.
XX)");
        small = addFish("fish_small", 27, 21, LOOK_LEFT);
        big = addFish("fish_big", 9, 2, LOOK_LEFT);
        // The two rows of heads
        std::tie(rada1beg, rada1end) = addHeads(18, 25);
        std::tie(rada2beg, rada2end) = addHeads(24, 28);
        // The middle piece, which reaches into both statues
        addModel("item_light", 11, 21, "stred.png", R"(
XX........................
.XXX......................
...XXX....................
.....XXX..................
.......XXX................
.........XXX.............X
...........XXX............
.............XXXXXXXXXX...)");
        // The group of statues
        sochoradi = addModel("item_light", 0, 17, "leva_00.png", R"(
XXXXXXXXXXXXXX
XXXXXXXXXXXXXX
XXXXXXXXXXXXXX
XXXXXXXXXXXXXX
XXXXXXXXXXX..X
XXXXXXXXXXXX..)");
        // The seated statue
        chlapik = addModel("item_light", 34, 22, "prava_00.png", R"(
......
.XXXXX
.XXXXX
.XXXXX
.X.XXX
..XXXX
XXXXXX)");
    }

    // Heads side by side from the left edge on. Gives the first and the last.
    std::pair<Model*, Model*> addHeads(int count, int y) {
        std::vector<Model*> heads;
        for (int x = 0; x < count; ++x) heads.push_back(addModel("item_light", x, y, "hlava_m-_00.png", "X"));
        return {heads.front(), heads.back()};
    }
};

}  // namespace columns
