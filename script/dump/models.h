// A junkyard in three galleries, with an alarm clock, a ferryman's boat and a jellyfish on a ball.
#pragma once

#include "script/level_funcs.h"

namespace dump {

struct DumpModels : Level {
    Model *meduza = nullptr, *mic = nullptr, *meduza2 = nullptr, *meduza1 = nullptr, *stonozka = nullptr;
    Model *lod = nullptr, *ostnatec = nullptr, *uhor = nullptr, *budik = nullptr;

    void models() override {
        createRoom(43, 32, "smetak-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "smetak-w.png", R"(
XXXXXX....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXX....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXX....XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXX........XXXXXXX....XXXXXXXXXXXXXXXXXX
XXXXXX....XXXXXXXX.........XXXXXX.....XXXXX
XXXXX.......XX..............XXX.........XXX
XXXX.....................................XX
XXX......................................XX
XX........................................X
XX........................................X
XXX.......................................X
XXX..........................XXXXXXX.....XX
XXXX..........XX....................XXXXXXX
XXXXX..........X.........................XX
XXXXXXX........X.........................XX
XXXXXXXXXXXX...XXXXXXXXXXXXX.XXXXX.......XX
XXX...................XXXXXX.X..XX......XXX
XX...............................XXX....XXX
X.......................................XXX
X...............XXXXXXXXX.XX............XXX
XX.....XXX......XXXXX...................XXX
XX.......X......XXX................X....XXX
X........X......XX.................X......X
X........XX.....XX.................X......X
XX........X.....XXX......XXX.XXXXXXX......X
XXXXXX....X..............XXXXXXX..........X
XXXXXX.................XXXXXXXX....XXX....X
XXXXXX.XXXX........................XXX....X
XXXXXX.XXXXXXXXX.......XX.........XXXX....X
XXXXXX.XXXXXXXXX.......XXXX....XXXXXXX....X
XXXXXX.XXXXXXXXX.......XXXXXXXXXXXXXXX....X
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The jellyfish on the ball
        meduza = addModel("item_light", 11, 11, "medusa_00.png", R"(
X
X
X)");
        // The ball
        mic = addModel("item_light", 11, 14, "balonek_00.png", R"(
X)");
        // A nut
        addModel("item_light", 16, 16, "matka_a.png", R"(
X)");
        // A can
        addModel("item_light", 18, 14, "cola.png", R"(
XX)");
        // A shark
        addModel("item_light", 20, 12, "zralok.png", R"(
X.
XX
XX)");
        // A ladder
        addModel("item_light", 14, 5, "zebrik.png", R"(
X
X
X
X
X
X
X)");
        // An amphora
        addModel("item_light", 10, 21, "amfora_zelena.png", R"(
X
X)");
        // Two more jellyfish
        meduza2 = addModel("item_light", 38, 10, "meduza_00.png", R"(
X
X)");
        meduza1 = addModel("item_light", 36, 10, "meduzaz_00.png", R"(
X
X)");
        // The bottle between them
        addModel("item_light", 37, 10, "flaska.png", R"(
X
X)");
        // An accordion
        addModel("item_light", 36, 21, "harmonika.png", R"(
XXXX
XXXX
XXXX
XXXX)");
        // The centipede
        stonozka = addModel("item_light", 28, 6, "mnohonozka_00.png", R"(
XXXXXXXX
X.X..X.X)");
        // A steel frame
        addModel("item_heavy", 29, 8, "smetak-13-tmp.png", R"(
XXXXXXX
X......
XXXXXXX)");
        // A mast
        addModel("item_light", 30, 9, "stozar_v.png", R"(
XXXXX)");
        // An anchor
        addModel("item_light", 34, 14, "kotva.png", R"(
XX
X.
XX)");
        // A chain
        addModel("item_light", 34, 18, "retez.png", R"(
XX
XX
XX)");
        // The boat of Wembold, the old ferryman
        lod = addModel("item_light", 26, 20, "wembold.png", R"(
...X..
XXXXXX
XXXXXX
XXXXX.)");
        // A small glass
        addModel("item_light", 37, 25, "sklenicka_pr.png", R"(
X)");
        // Two steel posts
        addModel("item_heavy", 28, 16, "smetak-19-tmp.png", R"(
X
X)");
        addModel("item_heavy", 28, 18, "smetak-20-tmp.png", R"(
X
X
X)");
        // A propeller
        addModel("item_light", 23, 24, "lodnisroub.png", R"(
XX
.X)");
        // A third post
        addModel("item_heavy", 31, 12, "smetak-20-tmp.png", R"(
X
X
X)");
        // The spiny creature
        ostnatec = addModel("item_light", 15, 8, "ostnatec_00.png", R"(
XXX
XXX)");
        // A rake
        addModel("item_light", 16, 10, "pohr.png", R"(
XXXXX
....X)");
        // A tennis ball
        addModel("item_light", 17, 14, "tenisak.png", R"(
X)");
        // A bottle
        addModel("item_light", 16, 17, "lahev.png", R"(
X
X)");
        // A sabre
        addModel("item_light", 9, 3, "savle.png", R"(
XXX)");
        // The eel
        uhor = addModel("item_light", 7, 17, "uhor_00.png", R"(
XXX
XX.
XXX)");
        // An axe
        addModel("item_light", 10, 19, "sekyrka.png", R"(
...XX
XXXXX
...XX)");
        // A shell
        addModel("item_light", 9, 18, "musla.png", R"(
XX)");
        // The alarm clock
        budik = addModel("item_light", 7, 16, "budik_00.png", R"(
X)");
        // A mast
        addModel("item_light", 5, 20, "stozar_v_l.png", R"(
X
X
X
X
X)");
        // A boot
        addModel("item_light", 11, 26, "bota.png", R"(
XX)");
        // A barrier
        addModel("item_light", 12, 25, "zavora.png", R"(
XXXXXX
.X...X
XX...X)");
        small = addFish("fish_small", 3, 19, LOOK_RIGHT);
        big = addFish("fish_big", 3, 17, LOOK_RIGHT);
    }
};

}  // namespace dump
