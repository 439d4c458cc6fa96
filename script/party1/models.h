// A sunken excursion boat: the cabin on the upper deck, a tray of glasses and a piece of steel below.
#pragma once

#include "script/level_funcs.h"

namespace party1 {

struct Party1Models : Level {
    Model *ocel = nullptr, *frkavec = nullptr, *dama = nullptr, *kapitan = nullptr, *lodnik = nullptr;
    Model *kabina = nullptr, *sklenka = nullptr;

    void models() override {
        createRoom(52, 33, "party1-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "party1-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXX..XXXXXXXXX..XXXXXXXXXXXX.XXXXXXXXXXXXXXXX
XXXXXXXXX....XXXXXXX....XX..XXXXXX....XXXXXXXXXXXXXX
XXXXXXX........XXX............XX........X..X..XXXXXX
XXXXX...........X.............................XXXXXX
XXX.............................................XXXX
XXX...............................................XX
XX................................................XX
XX................................................XX
X.................................................XX
X..................................................X
X..................................................X
X..................................................X
X..................................................X
....................................................
....................................................
XX................................................XX
XXXXXXXXXXXXXXXXXXXXXX.......XXXXXXXXXXXXXXXXXXXXXXX
X..................................................X
X..................................................X
X..................................................X
X....X....X....X...X...X...X...X..X..X..X...X..X...X
X....X....X....X...X...X...X...X..X..X..X...X..X...X
X..................................................X
X...................................................
.X........X....X...X.......X....X....X......X..XXX..
.XXXXXXXXXXXX.XXXXXXXXXXXXXXXXXXXX.XXXXXX.XXXX.XX...
..XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....
..XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX.....
.XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX..X
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // What is seen behind the windows; like the passengers, it sits in a closed gap of the cabin
        addModel("item_light", 19, 15, "kabina_okna_o.png", R"(
.......
......X)");
        // The steel
        ocel = addModel("item_heavy", 37, 25, "1-ocel.png", R"(
XXXXXXXXXX
X..X.X...X)");
        big = addFish("fish_big", 47, 25, LOOK_LEFT);
        small = addFish("fish_small", 48, 24, LOOK_LEFT);
        // The passenger with the party horn
        frkavec = addModel("item_light", 21, 16, "frkavec_00.png", R"(
X)");
        // The lady
        dama = addModel("item_light", 21, 16, "dama_00.png", R"(
..X)");
        // The captain
        kapitan = addModel("item_light", 21, 16, "kap_00.png", R"(
..
.X)");
        // The sailor
        lodnik = addModel("item_light", 21, 16, "lodnik_00.png", R"(
....
...X)");
        // The cabin
        kabina = addModel("item_light", 19, 15, "kabina_o.png", R"(
.XXXXXXXXXXXX.
.X.X.X.X.X.X..
X.X.X.X.X.X.XX
XXXXXXXXXXXXXX
...XXXXXXX....)");
        // Eight glasses from left to right; they and the tray are reached by counting on from the first
        sklenka = addModel("item_light", 38, 21, "sklenicka_00.png", R"(
X)");
        for (int x = 39; x <= 45; ++x) addModel("item_light", x, 21, "sklenicka_00.png", "X");
        // The tray
        addModel("item_light", 38, 22, "tacek_00.png", R"(
XXXXXXXX)");
    }
};

}  // namespace party1
