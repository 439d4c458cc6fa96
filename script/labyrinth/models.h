// A coral grown like a maze, which hangs on one lone cell of rock and has to be led off it.
#pragma once

#include "script/level_funcs.h"

namespace labyrinth {

// Builds the room and places its models, handing on by name just those that the level's code needs
// later. `models` fills the two pointers here and the inherited `room`, `small` and `big`.
// `prog_init` and the parts it returns then dereference them with no null check, so the room has
// to be built first.
struct LabyrinthModels : Level {
    // The talk in code.cpp compares the coral's position with fixed cells: X <= 14 is four columns
    // left of its start at 18, and Y <= 6 is eight rows above 14. Move the start and those limits
    // need another look. The snail also holds the field `zprava`, through which the rhyme cues its
    // animation.
    Model *muchoblud = nullptr, *snecek = nullptr;

    void models() override {
        // The same 43 columns and 38 rows as the wall drawing below, so a change of size concerns
        // both.
        createRoom(43, 38, "bludiste-p.jpg");
        setRoomWaves(5, 10, 5);

        // Row and column count from 0 at the top left. The lone cell in row 15, column 19 lies in
        // the free cell one right and one down from the coral's corner at 18, 14, right under the
        // coral's top edge.
        room = addModel("item_fixed", 0, 0, "bludiste-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXX..............................XXXXXXXXX
XXX..................................XXXXXX
XX....................................XXXXX
XX.....................................XXXX
X.......................................XXX
X........................................XX
X........................................XX
X.........................................X
X.........................................X
X.........................................X
X.........................................X
X.........................................X
X........................................XX
X..................X.....................XX
X.......................................XXX
X.......................................XXX
X.......................................XXX
X......................................XXXX
X.................................XXXXXXXXX
X.................................XXXXXXXXX
X.................................XXXXXXXXX
X..................................XXXXXXXX
X..................................XXXXXXXX
X...................................XXXXXXX
X....................................XXXXXX
X....................................XXXXXX
XXXXX................................XXXXXX
XXXXX.................................XXXXX
XXXXX.................................XXXXX
XXXXXX...............................XXXXXX
XXXXXXXX...................................
XXXXXXXXXX.................................
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX...
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX....
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX...
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX...)");
        // The maze coral
        muchoblud = addModel("item_light", 18, 14, "koral_b.png", R"(
XXXXXXXXXXXXXXX
X.X.......X.X.X
X.XXXXX.X.X.X.X
X.X.....X...X.X
X.X.X.XXXXX.XXX
X...X.X.....X.X
XXX.XXX.XXXXX.X
X.....X.X...X.X
X.XXXXX.X.XXX.X
X.X.......X...X
X.XXXXX.XXX.X.X
X.X.....X.X.X.X
X.X.XXXXX.X.X.X
X.X.........X..
XXXXXXXXXXXXXXX
X..............
XXXXXXXXXXXXXXX)");
        // The little snail
        snecek = addModel("item_light", 19, 29, "maly_snek_00.png", R"(
X)");
        // The beam that carries the coral
        addModel("item_heavy", 19, 31, "3-ocel.png", R"(
XXXXXXXXXXXXXXX
..............X
..............X)");
        // Made before the big one, so she comes first in `getUnitTable`. Column 34 is just right
        // of the beam's leg, at 19 + 14 = 33.
        small = addFish("fish_small", 34, 31, LOOK_RIGHT);
        // Column 33 is the first one clear of the coral, whose right edge is at 18 + 14 = 32.
        big = addFish("fish_big", 33, 29, LOOK_RIGHT);
    }
};

}  // namespace labyrinth
