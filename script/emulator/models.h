// The screen of an 8-bit home computer, full of sprites from four old games. Nothing here is of steel.
#pragma once

#include "script/level_funcs.h"

namespace emulator {

struct EmulatorModels : Level {
    Model *jet = nullptr, *jet2 = nullptr, *jet1 = nullptr, *knightik = nullptr, *manic = nullptr, *trubys = nullptr;
    Model* jet3 = nullptr;

    void models() override {
        createRoom(47, 36, "zx-pozadi.png");
        setRoomWaves(0, 1, 1);

        room = addModel("item_fixed", 0, 0, "zx-tmp.png", R"(
XXX.......XXXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXX
XXXXXX....XXXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXX
XXXXXX....XXXXXXXXXXXXXXXXXXX.XXXXXXXXXX.....XX
XXXXXX....XXXXXXX............................XX
XXXXXX.......................................XX
XXXX...............................XXXXXXX...XX
XXXX.................................XXXXXXXXXX
XXXXXXXXXXXX.XXXXXXXX................XXXXXXXXXX
XXXXXXXXXXXX.XXXXXXXX....XX...................X
XXXXXXXXXXXXXXXXX.............................X
XXXXXXXXXXXXXXXX...................XXX........X
XXXXXXXXXXXXXXXX........................XXX...X
XXXXXXXXXXXXXXXX..............................X
XXXXXXXXXXXXXXXX..............................X
XXXXXXXX....XX..X..................XXX........X
XXXXXXXX........X..................XXX...XX...X
XX..............XXXX.................X...XX...X
X...................XXXXXXX...................X
X...........XX........XXXX....................X
X..........X...........XX.....................X
X.............XX.......X.................XX...X
X.....XXXXXXXXXXXXX....X.............X...XX...X
X...XXXXXXXXXXXXXXX....X.............X...XX...X
X...XXXXXXXXXXXXXXX....X.............X...XX...X
X...XXXXXXXXXXXXXXX....X.............X...XX...X
X...XXXXXXXXXXXXXXX....X.............X...XX...X
X......................X....XXXXXXXXXXXXXXX...X
X......................X....XXXXXXXXXXXXXXX...X
X......................X....XXXXXXXXXXXXXXX...X
X......................X........XX...XXXX.....X
X......................X..............XXX.....X
X...XX.................X......................X
X........XXXXXX....XXXXX......................X
XXXXXXXXXXXXXXX...............................X
X.XXXXXXXXXXXXX.............XXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The robot game's hero
        addModel("item_light", 12, 15, "hwhero.png", R"(
XX
XX
XX)");
        // A robot
        addModel("item_light", 4, 19, "hwlife.png", R"(
XX
XX
XX)");
        // The score panel
        addModel("item_light", 6, 27, "hwscore.png", R"(
XXXXXXXXXXXXX
XXXXXXXXXXXXX
XXXXXXXXXXXXX
XXXXXXXXXXXXX
XXXXXXXXXXXXX)");
        // Two more pieces of the robot game
        addModel("item_light", 14, 15, "hwtron.png", R"(
XX
XX)");
        addModel("item_light", 22, 3, "hwzone.png", R"(
XXXXX
XXXXX
XXXXX
XXXXX
XXXXX)");
        // Poison
        addModel("item_light", 39, 31, "jed.png", R"(
.X.
XXX
XXX)");
        // An azure and a violet piece of the jet-pack game
        addModel("item_light", 35, 8, "jpazur.png", R"(
XXX
XXX)");
        addModel("item_light", 34, 11, "jpfial.png", R"(
XXX
XXX)");
        // Its hero
        jet = addModel("item_light", 31, 8, "jphero.png", R"(
XX.
XXX
XX.
XX.
.X.)");
        // A flat bar
        addModel("item_light", 32, 13, "jppodkl.png", R"(
XXXXXX)");
        // The middle of the rocket
        jet2 = addModel("item_light", 40, 12, "jprak2.png", R"(
.X.
XXX
XXX)");
        // Its foot
        jet1 = addModel("item_light", 40, 17, "jprak3.png", R"(
XXX
XXX
XXX)");
        // The knight in his niche
        knightik = addModel("item_light", 42, 2, "knight_00.png", R"(
XXX
XXX
XXX
XXX)");
        // The miner
        manic = addModel("item_light", 10, 5, "mmhero.png", R"(
X
X)");
        // Three more robots
        addModel("item_light", 6, 18, "hwlife.png", R"(
XX
XX
XX)");
        addModel("item_light", 10, 16, "hwlife.png", R"(
XX
XX
XX)");
        addModel("item_light", 8, 17, "hwlife.png", R"(
XX
XX
XX)");
        // The restless sprite beside the miner
        trubys = addModel("item_light", 14, 5, "mmtrub_00.png", R"(
XX
XX)");
        big = addFish("fish_big", 14, 17, LOOK_LEFT);
        small = addFish("fish_small", 8, 20, LOOK_LEFT);
        // The rocket's tip
        jet3 = addModel("item_light", 40, 8, "jprak1.png", R"(
.X
.X
.X)");
        // The computer's badge, held in place by one cell in a pocket of the wall
        addModel("item_light", 0, 31, "spectrum.png", R"(
..
..
..
.X)");
    }
};

}  // namespace emulator
