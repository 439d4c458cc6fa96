// A treasure hall: a giant's open chest on the left, a rack of shelves on the right, and a steel tray beneath.
#pragma once

#include "script/level_funcs.h"

namespace chest {

struct ChestModels : Level {
    std::vector<Model*> drahokamy;  // the crystals
    Model *prsten = nullptr, *koruna1 = nullptr, *koruna2 = nullptr;

    void models() override {
        createRoom(39, 31, "truhla-p.jpg");
        setRoomWaves(7, 11, 7);

        room = addModel("item_fixed", 0, 0, "truhla-w.png", R"(
XXXX.XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XX...XXXXXXXXXXXXXXXX......XXXXXXXXXXXX
X....XXXXXXXXXXXXXXX........XXXXXX.....
X....XX................................
X....XX....................XXXXXXX.....
XXX.........................XXXX.......
XX...........................XXX.......
X......................................
X............................XXXXXXX...
X..............................XXXX....
X......................................
X............................XXXXXXX...
X.............................XXXX.....
X..............................XX......
XXXX..........................XXXXXXX..
XXX..........................XXXXX.....
XX.....................................
X.......................X....XXXXXX...X
X.......................X.............X
X.......................X.............X
X.......................XXX..XX....XXXX
X.......................XXX..XX....XXXX
X.......................XXXXXXX....XXXX
X.......................XXXXXXX....XXXX
........................XXXXXXX....XXXX
........................XXXXXXX....XXXX
........................XXXXXXX....XXXX
......................................X
......................................X
......................................X
......XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The crystals; a letter in the name of the picture tells the colour
        struct Crystal {
            int x, y;
            char colour;
        };
        constexpr Crystal CRYSTALS[] = {{3, 13, 'o'}, {18, 24, 'm'}, {27, 3, 'd'},  {28, 3, 'z'},  {30, 3, 't'},
                                        {31, 7, 'y'}, {32, 7, 'c'},  {33, 10, 'o'}, {35, 10, 'm'}, {36, 13, 't'}};
        for (const auto [x, y, colour] : CRYSTALS)
            drahokamy.push_back(addModel("item_light", x, y, std::string("krystal-") + colour + "_00.png", "X"));
        // The chest
        addModel("item_light", 5, 5, "truhla2.png", R"(
XXXXXXXXXXXX.....
XXXXXXXXXXX......
XXXXXXXXXX.......
XXXXXXXXX........
XXXXXXXX.........
XXXXXXX..........
XXXXXX...........
XXXXX............
XXXX.............
XXX..............
XX...............
XX...............
XX.............XX
XX.............XX
XX.............XX
XX.............XX
XX.............XX
XX.............XX
XX.............XX
XX.............XX
XXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXX)");
        // The steel inside it
        addModel("item_heavy", 8, 22, "2-ocel.png", R"(
..X
XXX
X..)");
        small = addFish("fish_small", 10, 4, LOOK_RIGHT);
        big = addFish("fish_big", 26, 9, LOOK_LEFT);
        // The table on its lid
        addModel("item_light", 8, 3, "stolek2.png", R"(
XXXXXXXX
X......X)");
        // A crown, points up
        addModel("item_light", 11, 13, "korunka.png", R"(
X.X.X
XXXXX)");
        // The grail
        addModel("item_light", 13, 19, "gral.png", R"(
XXX
XXX
XXX
.X.
.X.
XXX)");
        // A crown, points down
        addModel("item_light", 11, 17, "korunka1.png", R"(
XXXXX
X.X.X)");
        // The steel tray
        addModel("item_heavy", 13, 27, "12-ocel.png", R"(
X.....................X
X................X....X
XXXXXXXXXXXXXXXXXXXXXXX)");
        // A coin
        addModel("item_light", 34, 7, "mince-1.png", R"(
XX)");
        // The ring
        prsten = addModel("item_light", 32, 3, "prsten-2_00.png", R"(
XXX)");
        // A vase
        addModel("item_light", 2, 2, "vazavh.png", R"(
X
X
X)");
        // The two crowns that flash
        koruna1 = addModel("item_light", 12, 15, "koruna_00.png", R"(
XX
XX)");
        koruna2 = addModel("item_light", 29, 18, "koruna_00.png", R"(
XX
XX)");
    }
};

}  // namespace chest
