// The library at home, with a bookcase on either side of a shaft. A wreck has broken in.
#pragma once

#include "script/level_funcs.h"

namespace library {

// Builds the room's starting layout: one fixed wall map, the two fish, and loose pieces placed on
// that map's grid by column and row of their top left cell. The spiny creature and the pipe stay
// reachable through pointers, which are null until models() has run; the books and maps are added
// without keeping a pointer to them. Shapes and positions must agree with the wall map, since each
// shelf is simply a row of its X cells.
struct LibraryModels : Level {
    Model *sklibak = nullptr, *trubka = nullptr;

    void models() override {
        createRoom(21, 37, "vrak-pozadi.jpg");
        setRoomWaves(5, 10, 5);

        // The map must stay 21 characters wide and 37 rows high to match createRoom. Rows count
        // from 0 at the top.
        room = addModel("item_fixed", 0, 0, "vrak-okoli.png", R"(
........XXXXXXXXXXXXX
...........XXXXXXXXXX
...........XXXXXXXXXX
.....XX....X..XXXXXXX
...XXX........XXXXXXX
XXXXXX........XXXXXXX
XXXXX.........XXXXXXX
XXXXXXXXX.....XXXXXXX
XXXXXXXXXX....XXXXXXX
XXXXXXXXXX....XXXXXXX
XXXXXXXXX.....XXXXXXX
XXXXXXX.......XXXXXXX
XXXXXX........XXXXXXX
XXXXX.........XXXXXXX
XXXX.....X....XXXXXXX
XXXX.....X....XXXXXXX
X........X....XXX.XXX
X........X....XX...XX
X........X....X....XX
XXXX.....X......XXXXX
X........X........XXX
X........X........XXX
X........X........XXX
XXXX.....X.....XXXXXX
X........X........XXX
X........X........XXX
X........X........XXX
XXXX.....X......XXXXX
X........X........XXX
X........X........XXX
X........X........XXX
...............XXXXXX
..................XXX
X.X.......XXX.....XXX
XXX...............XXX
XXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXX)");
        big = addFish("fish_big", 4, 28, LOOK_RIGHT);
        small = addFish("fish_small", 5, 27, LOOK_RIGHT);
        // The spiny creature
        sklibak = addModel("item_light", 8, 5, "ostnatec_00.png", R"(
.XX
XX.)");
        // The steel pipe
        trubka = addModel("item_heavy", 8, 11, "4-ocel.png", R"(
XX
.X
XX)");
        // Books and maps on the shelves
        addModel("item_light", 1, 16, "kniha-a.png", R"(
X
X
X)");
        addModel("item_light", 2, 16, "kniha-b.png", R"(
X
X
X)");
        addModel("item_light", 2, 20, "kniha-c.png", R"(
X
X
X)");
        addModel("item_light", 16, 20, "mapa_v.png", R"(
X
X
X)");
        addModel("item_light", 3, 24, "kniha-a.png", R"(
X
X
X)");
        addModel("item_light", 1, 25, "kniha-mala.png", R"(
X
X)");
        addModel("item_light", 16, 18, "kniha-lezi-b.png", R"(
XXX)");
        // Rests by its left end alone: it covers columns 3 to 5 of row 22, while the shelf in row
        // 23 stops at column 3.
        addModel("item_light", 3, 22, "kniha-lezi-a.png", R"(
XXX)");
        addModel("item_light", 16, 24, "kniha-tlusta.png", R"(
XX
XX
XX)");
        addModel("item_light", 17, 29, "kniha-mala-a.png", R"(
X
X)");
        addModel("item_light", 17, 33, "kniha-mala.png", R"(
X
X)");
        addModel("item_light", 15, 28, "kniha-b.png", R"(
X
X
X)");
        addModel("item_light", 16, 28, "kniha-a.png", R"(
X
X
X)");
        addModel("item_light", 16, 32, "kniha-c.png", R"(
X
X
X)");
        // Fills rows 30 to 32 and stands on the single wall cell at column 2 of row 33.
        addModel("item_light", 2, 30, "mapa_v.png", R"(
X
X
X)");
        addModel("item_light", 15, 20, "kniha-a.png", R"(
X
X
X)");
    }
};

}  // namespace library
