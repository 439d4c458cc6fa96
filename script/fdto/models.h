// The agency's building: a turning sign made of loose pieces, a traffic light, a seahorse and balls in a coral.
#pragma once

#include "script/level_funcs.h"

namespace fdto {

struct FdtoModels : Level {
    Model *semafor = nullptr, *vrsek = nullptr, *o = nullptr, *f = nullptr, *nahore = nullptr, *dole = nullptr;
    Model *spodek = nullptr, *obrryb = nullptr, *konik = nullptr, *koral = nullptr;

    void models() override {
        createRoom(33, 23, "fdto-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "fdto-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXX............................X
X...............................X
X.........XXXXXXXXXXXXXXXXX.....X
X...................X...........X
X...................X..........XX
X...................X.......XXXXX
X...................X............
X...................X............
X...................X............
X...................XXXXXXX.X...X
X...................XX....XXX...X
X....................X..........X
X.......................X.......X
X...................X...........X
X...................X...........X
X...................X...........X
X...................X...........X
X...................X...........X
X...................X...........X
X...................X...........X
X...................X...........X
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The traffic light
        semafor = addModel("item_light", 4, 11, "semafor_00.png", R"(
X.
X.
X.
X.
X.
X.
X.
X.
X.
XX
.X)");
        // The antenna
        addModel("item_heavy", 13, 8, "antena.png", R"(
X)");
        addModel("item_light", 12, 9, "prazdne.png", R"(
XXX)");
        // The cap of the sign
        vrsek = addModel("item_light", 11, 10, "vrsek_00.png", R"(
XXXXX)");
        // The letter O
        o = addModel("item_light", 11, 11, "o_00.png", R"(
XXXXXX
X....X
.....X
.....X
.....X
.....X
.....X
.....X
.....X)");
        // The letter F
        f = addModel("item_light", 10, 11, "f_00.png", R"(
X
X
X
X
X
X
X
X
X)");
        // The pieces inside the O, from the top down
        nahore = addModel("item_light", 11, 12, "nahore_00.png", R"(
....X
XXXXX
X....)");
        dole = addModel("item_light", 11, 14, "dole_00.png", R"(
....X
XXXXX
X....)");
        spodek = addModel("item_light", 11, 16, "spodek_00.png", R"(
....X
XXXXX
X....)");
        addModel("item_light", 11, 18, "dt.png", R"(
....X
XXXXX
X....)");
        // The whale
        obrryb = addModel("item_light", 10, 20, "velryb_00.png", R"(
X....XX
XXXXXXX)");
        // The seahorse
        konik = addModel("item_light", 28, 3, "konik_00.png", R"(
X
X
X)");
        // Balls, each in one of six looks
        for (const Cell ball : {Cell{20, 12}, {24, 11}, {25, 16}, {26, 16}, {25, 17}, {25, 18}, {26, 18}})
            addModel("item_light", ball.x, ball.y, "micek_0" + std::to_string(random(6)) + ".png", "X");
        // The coral
        koral = addModel("item_light", 25, 16, "koral.png", R"(
..X
.XX
..X
..X
XXX
X..)");
        // A crab
        addModel("item_light", 25, 19, "krab_00.png", R"(
XX)");
        small = addFish("fish_small", 7, 19, LOOK_RIGHT);
        big = addFish("fish_big", 6, 20, LOOK_RIGHT);
    }
};

}  // namespace fdto
