// The saucer's back door, shut by a steel frame that hangs on magnets.
#pragma once

#include "script/level_funcs.h"

namespace electromagnet {

struct ElectromagnetModels : Level {
    Model *item_named_S = nullptr, *item_named_a = nullptr, *item_named_x = nullptr, *item_named_d = nullptr;
    Model *item_named_y = nullptr, *item_named_h = nullptr, *lever = nullptr, *item_named_g = nullptr;
    Model *item_named_f = nullptr, *plutonium = nullptr, *killozap = nullptr, *damage_wall = nullptr;
    Model *item_named_e = nullptr, *item_named_J = nullptr, *item_named_s = nullptr, *thingy = nullptr;
    Model *item_named_B = nullptr, *item_named_c = nullptr, *item_named_b = nullptr, *item_named_z = nullptr;
    Model* alienmagnet = nullptr;

    void models() override {
        createRoom(48, 20, "background.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "foreground.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX......XXXXXX.X
XX....................XXXXXXXX.................X
...............................................X
...............................................X
..X...............XXXXX........................X
XXX............................................X
XXXX.........................................X.X
XXX..........................................X.X
XX......XXXXXX...............................X.X
XX........XXX...........................XXXXXX.X
XX........XXX..........................XXXXXXX.X
XX........XXX.......XXXXX.............XXXXXXXX.X
XXX......XXXXX.....XXXXXXX...............XXXXX.X
XXX.XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX...XXXXX.X
XXX.XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX...XXXXX.X
XXX.XXXXXXXXXXXXXXXXXXXXXXXXX.XXXXXXXX...XXXXX.X
XXX.XXXXXXXXXXXXXXXXXXXXX........XXXXX...XXXXX.X
XXX..........................................X.X
XXXXXXXXXX.....XXXXXXXXXX.XXXXXXXXXXXX.XXXXX.X.X
XXXXXXXXXXXXXXXXXXXXXXXXX.XXXXXXXXXXXXXXXXX..X.X)");
        small = addFish("fish_small", 33, 10, LOOK_LEFT);
        big = addFish("fish_big", 33, 8, LOOK_LEFT);
        // A steel block
        item_named_S = addModel("item_heavy", 37, 12, "steel-1.png", R"(
X)");
        // The lowest of the five stacked bars
        item_named_a = addModel("item_light", 19, 10, "item_named_a.png", R"(
XXXXXXX)");
        // A nut
        item_named_x = addModel("item_light", 44, 18, "screw-nut.png", R"(
X)");
        // The fourth bar
        item_named_d = addModel("item_light", 18, 7, "item_named_d.png", R"(
XXXXXXXXXX)");
        // A piece of power line
        item_named_y = addModel("item_light", 16, 2, "powerline.png", R"(
.XX
.X.
XX.)");
        // The crystal
        item_named_h = addModel("item_light", 4, 10, "cristall.png", R"(
X.
XX
.X)");
        // The lever: three cells far apart that move as one
        lever = addModel("item_light", 10, 1, "lever_00.png", R"(
....................................X
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.....................................
.X...................................
..................................X..)");
        // The small magnet
        item_named_g = addModel("item_light", 43, 4, "magnet-small.png", R"(
X.X)");
        // The can
        item_named_f = addModel("item_light", 29, 16, "can.png", R"(
X
X)");
        // The fuel rod
        plutonium = addModel("item_light", 3, 13, "plutonium-5-_00.png", R"(
X
X
X
X
X)");
        // The laser gun
        killozap = addModel("item_light", 9, 6, "kill-o-zap.png", R"(
....X
XXXXX)");
        // The piece of wall that takes the shot
        damage_wall = addModel("item_heavy", 0, 2, "damage-wall_00.png", R"(
X
X
X)");
        // The topmost bar
        item_named_e = addModel("item_light", 19, 6, "item_named_e.png", R"(
XXXXXXXXX)");
        // A steel block under the small magnet
        item_named_J = addModel("item_heavy", 45, 5, "steel-1.png", R"(
X)");
        // A nut
        item_named_s = addModel("item_light", 6, 12, "screw-nut.png", R"(
X)");
        // The angular object under the ceiling
        thingy = addModel("item_light", 3, 1, "thingy.png", R"(
.XXXXXXXXXXXXXXXXX..........
XXXX.XXXXXXXX...XXXXXXXXXXXX
...............XXXXXXXXXXX..
.......................XXXX.)");
        // The steel frame in the exit
        item_named_B = addModel("item_heavy", 29, 0, "steelbig.png", R"(
.......XX........X
.......XX.........
.......XX........X
XXXXXXXXXXXXXXXX.X
..XXX......XXX....)");
        // The third bar
        item_named_c = addModel("item_light", 20, 8, "item_named_c.png", R"(
XXXXX)");
        // The second bar
        item_named_b = addModel("item_light", 19, 9, "item_named_b.png", R"(
XXXXXXXX)");
        // A nut
        item_named_z = addModel("item_light", 29, 15, "screw-nut.png", R"(
X)");
        // The alien magnet: two poles and a gap
        alienmagnet = addModel("item_light", 3, 5, "alienmagnet_00.png", R"(
XXX....XXX)");
    }
};

}  // namespace electromagnet
