// A dumped bathroom: two toilets, a shower, a washing machine and much small junk.
#pragma once

#include "script/level_funcs.h"

namespace bathroom {

struct BathroomModels : Level {
    Model *whirlpool = nullptr, *sprc = nullptr;

    void models() override {
        createRoom(31, 32, "bathroom-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "bathroom-zed.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
X......................X......X
X......................X..XXXXX
X.................XXXXXX....XXX
X..................X.........XX
X..................X..........X
X.................XXX.........X
X................XXXXX......XXX
X............................XX
X.............................X
X.............................X
XXXXXXX....................XXXX
XXX..........................XX
X.............................X
X.............................X
X.........................XXXXX
XXXXX.......................XXX
XXX...........................X
X.............................X
X.............................X
XXXX..........................X
X....................XXXXXXXXXX
X.............................X
X.............................X
X.............................X
XXXXXX.XX.....................X
XXXXXX.XX.....................X
..............................X
..............................X
XXX.X..XX.......XXXXXXXXXXXXXXX
XXX.XXXXX.......XXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        small = addFish("fish_small", 26, 23, LOOK_LEFT);
        big = addFish("fish_big", 25, 24, LOOK_LEFT);
        // The toilets
        addModel("item_light", 21, 25, "hajzl.png", R"(
..X
..X
XXX
.XX)");
        addModel("item_light", 2, 21, "hajzl.png", R"(
..X
..X
XXX
.XX)");
        // A crate
        addModel("item_light", 15, 26, "bedna.png", R"(
XX
XX
XX)");
        // A radio
        addModel("item_light", 16, 23, "radio.png", R"(
XX
XX
XX)");
        // A suitcase
        addModel("item_light", 17, 20, "kufr.png", R"(
XX
XX
XX)");
        // A basket
        addModel("item_light", 16, 17, "kos.png", R"(
XX
XX
XX)");
        // The washing machine
        whirlpool = addModel("item_light", 21, 17, "pracka_00.png", R"(
XXX
XXX
XXX
XXX)");
        // A toilet roll
        addModel("item_light", 3, 19, "hajzlak.png", R"(
X)");
        // A shell
        addModel("item_light", 19, 28, "shell1.png", R"(
X)");
        // A toilet roll
        addModel("item_light", 26, 28, "hajzlak.png", R"(
X)");
        // A balloon
        addModel("item_light", 4, 2, "balonek1.png", R"(
X)");
        // Detergent
        addModel("item_light", 25, 19, "sapon.png", R"(
X
X)");
        // The shower
        sprc = addModel("item_light", 4, 1, "sprcha.png", R"(
.XXXXXX
.X....X
.X.....
.X.....
.X.....
.X.....
.X.....
.X.....
.X.....
XXX....)");
        // Flippers
        addModel("item_light", 13, 1, "ploutve.png", R"(
XXXXXXX..
..XXXXXXX)");
        // A brush
        addModel("item_light", 2, 14, "kartac.png", R"(
XXXXXXX
XXX...X)");
        // A piece of steel
        addModel("item_heavy", 8, 27, "20-ocel.png", R"(
X
X)");
        // A flower pot
        addModel("item_light", 1, 4, "kvetinac.png", R"(
XXX
.XX)");
        // A shoe
        addModel("item_light", 3, 3, "bota.png", R"(
XX)");
        // Another shoe
        addModel("item_light", 2, 6, "botka.png", R"(
XX)");
        // A hat
        addModel("item_light", 2, 7, "klobouk.png", R"(
XX
XX)");
        // A chair
        addModel("item_light", 1, 7, "zidle.png", R"(
X.
X.
XX
XX)");
        // A toilet roll
        addModel("item_light", 26, 1, "hajzlak.png", R"(
X)");
        // A balloon
        addModel("item_light", 28, 20, "balonek1.png", R"(
X)");
        // A ball
        addModel("item_light", 28, 10, "koulea.png", R"(
X)");
        // A balloon
        addModel("item_light", 29, 6, "balonek2.png", R"(
X)");
        // A mussel
        addModel("item_light", 27, 14, "musla.png", R"(
XX)");
    }
};

}  // namespace bathroom
