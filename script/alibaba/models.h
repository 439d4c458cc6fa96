// Ali-baba's hall: five floors of shelves full of treasure and pottery, with the only way out at the top.
#pragma once

#include "script/level_funcs.h"

namespace alibaba {

// Fills the hall and keeps the models that twinkle, blink or change their look. The behaviour
// reaches them in two ways: through these pointers, and for the crowns through their place in the
// table of models, so the order of the calls in models() matters as well as the positions. The
// pointers are null until models() has run.
struct AlibabaModels : Level {
    // Two for each of three candlesticks and two crowns, ten in all, each in the row right above
    // its support: the candlestick at 12, 26 has its pair at 12, 25 and 13, 25. Each gets a colour
    // and a glint of its own.
    std::vector<Model*> crystals;
    Model *universal = nullptr, *pc2 = nullptr, *switcher = nullptr, *pf2 = nullptr, *db1 = nullptr, *pf1 = nullptr;
    Model *db2 = nullptr, *pazur = nullptr, *pc1 = nullptr;

    void models() override {
        createRoom(40, 30, "pozadi.jpg");
        setRoomWaves(5, 10, 5);

        // The way out leads up through columns 25 to 28 of row 3, left along rows 1 and 2, and out
        // through columns 7 to 10 of row 0.
        room = addModel("item_fixed", 0, 0, "knihovna-zed1.png", R"(
XXXXXXX....XXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXX......................XXXXXXXXXXX
XXXXXXX......................XXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXX....XXXXXXXXXXX
X..............................X.......X
X......................................X
X..............................X.....XXX
X..............................X.......X
X...XXX....XXXXXXXXXXXXXXXXXXXXXX......X
X...XXX....XXXXXXXXXXXXXXXXXXXXXX......X
X.............XX.......................X
X......................................X
X......................................X
X...XXXXXXXXXX..XXXXXXXXXXX..XXX.......X
X...XXXXXXXXXXXXXXXXXXXXXXX..XXX.......X
X......................................X
X......................................X
X......................................X
X...XXX....XXXXXXXXXXXXXXXXXXXXXX......X
X...XXX....XXXXXXXXXXXXXXXXXXXXXX......X
X...............................X......X
X...............................X......X
X...........X..........................X
X...XXXXXXXXXXXXXXXXX..XXX....XXX......X
X...XXXXXXXXXXXXXXXXX..XXX....XXX......X
X...............................X......X
X...............................X......X
X......................................X
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // The gem; the two crowns, which twinkle in turn with it, must follow it directly
        universal = addModel("item_light", 25, 4, "drahokam_00.png", R"(
XX)");
        // Found by its index, not by a pointer: treasure() adds 0, 1 or 2 to the gem's index, so 1
        // is this crown and 2 the one at 18, 11. A model added in between would twinkle in place
        // of a crown.
        addModel("item_light", 18, 21, "koruna_00.png", R"(
XX
XX)");
        addModel("item_light", 18, 11, "koruna_00.png", R"(
XX
XX)");
        // Candlesticks
        addModel("item_light", 12, 26, "svicen.png", R"(
XX
XX)");
        addModel("item_light", 12, 16, "svicen.png", R"(
XX
XX)");
        addModel("item_light", 12, 6, "svicen.png", R"(
XX
XX)");
        small = addFish("fish_small", 5, 27, LOOK_RIGHT);
        // Starts in row 25. Once it gets above row 18, the talk about pottery is dropped and the
        // one about junk takes its turn.
        big = addFish("fish_big", 5, 25, LOOK_RIGHT);
        // Steel bars
        addModel("item_heavy", 6, 7, "3-ocel.png", R"(
XXXXXX)");
        // Each of the four lying bars bridges a gap in the shelf below it. This one covers columns
        // 25 to 30 over the gap at 27 and 28; the one at 6, 7 covers 6 to 11 over the gap from 7
        // to 10.
        addModel("item_heavy", 25, 12, "3-ocel.png", R"(
XXXXXX)");
        addModel("item_heavy", 6, 17, "3-ocel.png", R"(
XXXXXX)");
        addModel("item_heavy", 25, 22, "3-ocel.png", R"(
XXXXXX)");
        // Fills column 32 from the shelf above, which ends in row 9, down to row 16, and stands on
        // the middle of the ring pc2 in row 17.
        addModel("item_heavy", 32, 10, "7-ocel.png", R"(
X
X
X
X
X
X
X)");
        // Rings, jewels and long vases
        pc2 = addModel("item_light", 31, 17, "prsten-3_00.png", R"(
XXX)");
        switcher = addModel("item_light", 35, 5, "vazav.png", R"(
XXX)");
        pf2 = addModel("item_light", 25, 5, "prsten-_00.png", R"(
XXX)");
        addModel("item_light", 7, 5, "vazav.png", R"(
XXX)");
        // Only its right cell, 6, 6, has something under it, the left end of the steel bar at 6,
        // 7. The jewel db1 and a goblet are piled on top of it.
        addModel("item_light", 4, 6, "vazav1.png", R"(
XXX)");
        db1 = addModel("item_light", 4, 5, "drahokam_b_00.png", R"(
XXX)");
        pf1 = addModel("item_light", 7, 6, "prsten-_00.png", R"(
XXX)");
        addModel("item_light", 23, 7, "vazav.png", R"(
XXX)");
        db2 = addModel("item_light", 20, 6, "drahokam_b_00.png", R"(
XXX)");
        addModel("item_light", 22, 5, "vazav1.png", R"(
XXX)");
        // Overlaps the vase at 35, 5 in column 35 alone, and that vase in turn lies on the ledge
        // only with its cell in column 37.
        pazur = addModel("item_light", 33, 4, "prsten-4.png", R"(
XXX)");
        pc1 = addModel("item_light", 20, 4, "prsten-2_00.png", R"(
XXX)");
        // Vessels that stand
        addModel("item_light", 26, 6, "amfora_cervena-a.png", R"(
X
X)");
        addModel("item_light", 27, 6, "pohar.png", R"(
X
X)");
        addModel("item_light", 28, 6, "amfora_zelena-a.png", R"(
X
X)");
        addModel("item_light", 29, 6, "amfora-a.png", R"(
X
X)");
        addModel("item_light", 30, 6, "vaza_cervena-a.png", R"(
X
X)");
        // Vessels that lie
        addModel("item_light", 4, 4, "pohar-a.png", R"(
XX)");
        addModel("item_light", 20, 5, "amfora.png", R"(
XX)");
        addModel("item_light", 21, 7, "vaza_cervena.png", R"(
XX)");
        addModel("item_light", 24, 6, "amfora_zelena.png", R"(
XX)");
        // A pair of crystals on each candlestick and each crown
        for (const auto [left, y] : {Cell{12, 25}, {18, 20}, {12, 15}, {18, 10}, {12, 5}})
            for (const int x : {left, left + 1})
                crystals.push_back(addModel("item_light", x, y, "krystal_00.png", "X"));
    }
};

}  // namespace alibaba
