// A laboratory aboard the UFO, crowded with living exhibits.
#pragma once

#include "script/level_funcs.h"

namespace experiments {

struct ExperimentsModels : Level {
    Model *klicka = nullptr, *zataras = nullptr, *horni1 = nullptr, *dolni1 = nullptr, *zkum = nullptr;
    Model *horni2 = nullptr, *dolni2 = nullptr, *kostra = nullptr, *oko = nullptr, *qldik1 = nullptr;
    Model *qldik2 = nullptr, *qldik3 = nullptr, *lahvac = nullptr, *oka = nullptr, *malej = nullptr, *ruka = nullptr;
    Model *dvere1 = nullptr, *dvere2 = nullptr, *pldicek = nullptr, *mutant = nullptr;

    void models() override {
        createRoom(48, 35, "banka-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "banka-w.png", R"(
.............................................
.............................................
.............................................
...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
...X........................................X
...X........................................X
...X........................................X
...X........................................X
...XXXXXX...................................X
...X........................................X
...X........................................X
...X..............XXXXXXXXXXXX..............X
...X........................................X
...X........................................X
...X........................................X
...X........................................X
...X.........XX...XXXXXXXXXXXXXXXXXXXXXX....X
...X..........X.............................X
...X..........X.............................X
...X..........X.............................X
...X........................................X
...X...........XXXXXXXXXXXX...XXXXXXXXXX....X
XXXXXXXX..................XXXXX.............X
..........................X...X.............X
............................................X
XXXXXXXX....................................X
...X...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....X
...X........................................X
...X........................................X
...X........................................X
...X........................................X
...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The colony's cage
        klicka = addModel("item_heavy", 32, 8, "klec_00.png", R"(
XXXXXXX
X.....X
X.....X
X.....X
X..X..X
X..X..X
X..X..X
XXXXXXX)");
        small = addFish("fish_small", 7, 13, LOOK_RIGHT);
        big = addFish("fish_big", 7, 10, LOOK_RIGHT);
        // A stepped piece of steel
        addModel("item_heavy", 6, 15, "banka-3-tmp.png", R"(
X....XXXX
XXXXXX...)");
        // A closed steel frame
        addModel("item_heavy", 17, 7, "banka-4-tmp.png", R"(
XXX
X.X
X.X
XXX)");
        // An open steel frame
        addModel("item_heavy", 24, 7, "banka-5-tmp.png", R"(
XXXX
X..X
...X
XXXX)");
        // The barricade in the shaft
        zataras = addModel("item_heavy", 37, 18, "banka-6-tmp.png", R"(
XXXX
X..X
XXXX)");
        // A steel hook
        addModel("item_heavy", 32, 17, "banka-7-tmp.png", R"(
XXXX
X...
X.X.
XXX.)");
        // A test tube on its side
        addModel("item_light", 12, 14, "zk_lezici.png", R"(
XX)");
        // The upper half of a two-part creature
        horni1 = addModel("item_light", 25, 8, "horni_tvor_00.png", R"(
XX)");
        // Its lower half
        dolni1 = addModel("item_light", 25, 9, "spodni_tvor_00.png", R"(
XX)");
        addBubblingTubes();
        // Test tubes that don't bubble
        addModel("item_light", 17, 27, "zk_y.png", R"(
X
X)");
        addModel("item_light", 25, 14, "zk_y.png", R"(
X
X)");
        addModel("item_light", 20, 27, "zk_z.png", R"(
X
X)");
        addModel("item_light", 28, 24, "zk_z.png", R"(
X
X)");
        // The second two-part creature
        horni2 = addModel("item_light", 34, 29, "horni_tvor_00.png", R"(
XX)");
        dolni2 = addModel("item_light", 34, 30, "spodni_tvor_00.png", R"(
XX)");
        // A knife
        addModel("item_light", 6, 7, "nuz.png", R"(
XXX)");
        // A small corpse
        kostra = addModel("item_light", 38, 30, "mrtvolka_00.png", R"(
XXX)");
        // A saw
        addModel("item_light", 35, 7, "pilka.png", R"(
XXXX)");
        // A syringe
        addModel("item_light", 36, 6, "injekc.png", R"(
XXXX)");
        // An eye
        oko = addModel("item_light", 7, 6, "oko_00.png", R"(
X)");
        // Three blobs
        qldik1 = addModel("item_light", 29, 15, "q_00.png", R"(
X)");
        qldik2 = addModel("item_light", 23, 30, "q_00.png", R"(
X)");
        qldik3 = addModel("item_light", 34, 18, "q_00.png", R"(
X)");
        // The creature in the bottle
        lahvac = addModel("item_light", 19, 13, "lahvac_00.png", R"(
.XX
.XX
.XX)");
        // Eye stalks
        oka = addModel("item_light", 26, 28, "oka_00.png", R"(
XX
XX
XX)");
        // A jar
        addModel("item_light", 29, 28, "med.png", R"(
XX
XX
XX)");
        // A little creature that swings
        malej = addModel("item_light", 9, 24, "mala_00.png", R"(
XX
XX)");
        // A hand in a jar
        ruka = addModel("item_light", 32, 28, "sklena_00.png", R"(
XX
XX
XX)");
        // A shrimp
        addModel("item_light", 38, 24, "kreveta.png", R"(
X..
XXX)");
        // The test tube in the hook
        addModel("item_light", 33, 18, "zk_y.png", R"(
X
X)");
        // The mutant's two doors
        dvere1 = addModel("item_light", 9, 27, "dvere.png", R"(
X
X
X
X)");
        dvere2 = addModel("item_light", 12, 27, "dvere.png", R"(
X
X
X
X)");
        addColonyCells();
        mutant = addModel("item_light", 5, 27, "mutant_00.png", R"(
...
.X.
.X.
XXX)");
    }

    // Sixteen in a run that begins with `zkum`, each named after the colour of what is in it.
    void addBubblingTubes() {
        struct Tube {
            int x, y;
            std::string colour;
        };
        const Tube run[] = {{15, 24, "b"}, {19, 24, "r"},  {21, 24, "zd"}, {27, 14, "c"}, {23, 14, "m"}, {20, 9, "c"},
                            {19, 27, "m"}, {26, 14, "f"},  {21, 27, "f"},  {24, 14, "o"}, {8, 5, "b"},   {19, 29, "o"},
                            {18, 29, "r"}, {17, 29, "zd"}, {20, 29, "m"},  {21, 29, "c"}};
        for (const auto& [x, y, colour] : run) {
            Model* tube = addModel("item_light", x, y, "zk_" + colour + "_00.png", "X\nX");
            if (!zkum) zkum = tube;
        }
    }

    // One model in each open cell of the cage, column by column from `pldicek` on. The colony is drawn on them.
    void addColonyCells() {
        for (int x = 33; x <= 37; ++x)
            for (int y = 9; y <= (x == 35 ? 11 : 14); ++y) {
                Model* cell = addModel("item_light", x, y, "p_00.png", "X");
                if (!pldicek) pldicek = cell;
            }
    }
};

}  // namespace experiments
