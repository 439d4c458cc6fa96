// A locksmith's cave: four keys under the pins and cylinders that bar the way out.
#pragma once

#include <array>

#include "script/level_funcs.h"

namespace keys {

struct KeysModels : Level {
    std::array<Model*, 4> klic{};  // the keys, from the left

    void models() override {
        createRoom(22, 22, "pozadi.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "popredi.png", R"(
XXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXX...........
XXXXXXXXX.............
XXXXXXX.............XX
XXXXXX...........X..XX
XXXXX............X..XX
XXX..............X..XX
XX.......XX......X..XX
XX.....XXXXX....XX..XX
XX....XX............XX
XX....X.............XX
XX....X.............XX
XX....X.............XX
XX....X.............XX
XX..................XX
XX....X.............XX
XX....X.............XX
XX..................XX
XX..................XX
XXXX..XXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXX)");
        // An L of steel
        addModel("item_heavy", 7, 16, "vocel.png", R"(
XX
X.
X.
X.)");
        // The steel pins above the keys
        addModel("item_heavy", 11, 5, "ocel1.png", R"(
X.
X.
XX)");
        addModel("item_heavy", 12, 5, "ocel2.png", R"(
XX
.X
.X)");
        addModel("item_heavy", 14, 5, "ocel3.png", R"(
XX
X.
X.)");
        addModel("item_heavy", 15, 5, "ocel4.png", R"(
.X
.X
XX)");
        // The cylinders on the pins, narrow and wide
        addModel("item_light", 11, 2, "mvalec.png", R"(
X
X
X)");
        addModel("item_light", 12, 2, "vvalec.png", R"(
XX
XX
XX)");
        addModel("item_light", 14, 2, "vvalec.png", R"(
XX
XX
XX)");
        addModel("item_light", 16, 2, "mvalec.png", R"(
X
X
X)");
        for (int x = 12; auto& key : klic)
            key = addModel("item_light", x++, 10, "klic_00.png", R"(
X
X)");
        // An upright lock
        addModel("item_light", 13, 15, "szamek.png", R"(
X
X)");
        // A lying lock
        addModel("item_light", 5, 15, "vzamek.png", R"(
XX)");
        small = addFish("fish_small", 12, 17, LOOK_LEFT);
        big = addFish("fish_big", 12, 12, LOOK_LEFT);
    }
};

}  // namespace keys
