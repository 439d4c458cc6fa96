// A hall of odd exhibits. The big fish is walled up in its top left chamber.
#pragma once

#include "script/level_funcs.h"

namespace crabshow {

struct CrabshowModels : Level {
    Model *cihla = nullptr, *drzka = nullptr, *lbalon = nullptr, *rbalon = nullptr, *balon1 = nullptr;
    Model *balon2 = nullptr, *balon3 = nullptr, *hlava1 = nullptr, *hlava2 = nullptr, *hlava3 = nullptr;
    Model *krab = nullptr, *shrimp = nullptr, *krabik = nullptr;

    void models() override {
        createRoom(39, 32, "secret-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "secret-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXX.XX.....XX.XX.....XX.XX.....XX.XXXX
X..XXX.......XXX.......XXX.......XXX..X
X...X.........X...................X...X
X...X.............................X...X
X...X...................X.........X...X
X...X.........X.........X.........X...X
X...X.........X.......................X
X...XXXXXXXXXXXXXX....XXXXX....XXXX...X
X...X...................X.........X...X
X.......................X.........X...X
X...X.........X...................X...X
X...X.........X...................X...X
X...X.........X.........X.........X...X
X...X.................................X
X...XX....XXXXXX...XXXXXXXXXXX...XX...X
X...X.........X.........X.........X...X
X...X.............................X...X
....X...................X.........X...X
........................X.........X...X
....X...................X.........X...X
X...X.................................X
XXXXXXXX....XXX.XXXXXXX.XX...XXXXXX...X
X...X.........X.........X..............
X...X.........X.........X..............
X.......................X.........X....
X...X.........X...................X...X
X...X.............................X...X
X...X.............................X...X
XXXXXXXXXXXXXXXXXXXXX.X.X.X.X.X.XXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The brick that shuts the big fish in
        cihla = addModel("item_light", 14, 4, "zed-big.png", R"(
X
X)");
        // The statue head
        drzka = addModel("item_light", 18, 26, "hlava_00.png", R"(
XX
XX
XX)");
        // Steel bars on both sides of it
        addModel("item_heavy", 17, 26, "6-ocel.png", R"(
X
X
X)");
        addModel("item_heavy", 20, 26, "6-ocel.png", R"(
X
X
X)");
        // A loose stone
        addModel("item_light", 34, 14, "zed-small.png", R"(
X)");
        small = addFish("fish_small", 14, 19, LOOK_LEFT);
        big = addFish("fish_big", 7, 5, LOOK_RIGHT);
        // The balls under the crab's left and right leg
        lbalon = addModel("item_light", 26, 7, "balonek_00.png", R"(
X)");
        rbalon = addModel("item_light", 31, 7, "balonek_00.png", R"(
X)");
        // Three more balls
        balon1 = addModel("item_light", 12, 14, "balonek_00.png", R"(
X)");
        balon2 = addModel("item_light", 15, 18, "balonek_00.png", R"(
X)");
        balon3 = addModel("item_light", 19, 25, "balonek_00.png", R"(
X)");
        // Antique heads in the capitals, the first one broken
        addModel("item_light", 23, 1, "anticka_hlava_ulomena.png", R"(
.X)");
        hlava1 = addModel("item_light", 3, 1, "anticka_hlava_00.png", R"(
.X)");
        hlava2 = addModel("item_light", 13, 1, "anticka_hlava_00.png", R"(
.X)");
        hlava3 = addModel("item_light", 33, 1, "anticka_hlava_00.png", R"(
.X)");
        // The crab on the balls
        krab = addModel("item_light", 26, 4, "kr_00.png", R"(
..XX..
XXXXXX
X....X)");
        // The shrimp
        shrimp = addModel("item_light", 20, 20, "shrimp_00.png", R"(
XXX
X..)");
        // The small crab
        krabik = addModel("item_light", 29, 21, "krab_00.png", R"(
XX)");
    }
};

}  // namespace crabshow
