// An untidy desktop full of icons, and on it a window with an old room and two old fish of its own.
#pragma once

#include "script/level_funcs.h"

namespace windoze {

// Sets up the desktop as piles of things that rest on one another, so a changed position can leave
// what stands above it without support. The window is a single light model with a hollow shape.
// The old fish, their things and the plug are separate models placed in its empty cells, with
// coordinates of the whole room and not of the window. The pointers are set in models(), which has
// to run before the level code uses them.
struct WindozeModels : Level {
    Model *bonuslevel = nullptr, *notepad = nullptr, *staravelka = nullptr, *staramala = nullptr, *budik = nullptr;
    // Its two lower cells, 23, 18 and 23, 19, close the gap in the window's left frame, and the
    // upper one is inside, at 24, 17.
    Model* spuntik = nullptr;

    // Each icon is a block of 2 by 2 cells with its upper left corner at x, y.
    void addIcon(int x, int y, const std::string& picture) { addModel("item_light", x, y, picture, "XX\nXX"); }

    void models() override {
        createRoom(45, 33, "win-p.jpg");
        setRoomWaves(5, 10, 5);

        room = addModel("item_fixed", 0, 0, "win-w.png", R"(
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX..X
X...........................................X
X............................................
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
X...........................................X
XXXXXXX.....................................X
XXXXXXX.....................................X
XXXXXXX.....................................X
XXXXXXX.....................................X
XXXXXXX.....................................X
XXXXXXX.....................................X
XX...XX.....................................X
XX...XX.....................................X
XXXXXXX.....................................X
X....XX......................................
XXXXXXX......................................
XX...XX.....................................X
XX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XX...XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXXX)");
        // A query box
        addModel("item_light", 33, 4, "dotaz.png", R"(
XXXXXXX
XXXXXXX
XXXXXXX
XXXXXXX
XXXXXXX)");
        // The palette
        addModel("item_light", 28, 22, "color.png", R"(
XXXXXXXX
XXXXXXXX
XXXXXXXX
XXXXXXXX
XXXXXXXX
XXXXXXXX)");
        // One of five icons in column 1, at rows 8, 10, 12, 14 and 16, each on the next; the
        // lowest stands on the ledge of row 18.
        addIcon(1, 12, "icon1.png");
        // The window, with the ledges of its own little room
        bonuslevel = addModel("item_light", 23, 9, "bonus_00.png", R"(
XXXXXXXXXXXXXXXXXXX
XXXXXXXXXXXXXXXXXXX
X.....X..X........X
X....XX..X........X
X.................X
X.................X
X..X..............X
XX.XXXXXX.........X
X.................X
............XX....X
..................X
XXXXXX.X..........X
XXXXXXXXXXXXXXXXXXX)");
        addIcon(1, 16, "icon2.png");
        // The computer
        addModel("item_light", 3, 2, "tento.png", R"(
.XX.
.XX.
XXXX)");
        addIcon(37, 2, "icon25.png");
        // This icon and those at 31, 28 and 33, 28 carry the palette, the palette carries the
        // window, and on the window stands the query box with one more icon on top.
        addIcon(29, 28, "icon21.png");
        // The bin
        addModel("item_light", 9, 20, "kos.png", R"(
XX
XX
XX)");
        // Row 29 is open under the notepad, and the small fish is the only thing beneath it. On
        // the notepad stands the bin, and on the bin a tower of icons.
        small = addFish("fish_small", 11, 29, LOOK_RIGHT);
        // The icon at 4, 5 is right above the big fish, and the computer stands on that icon.
        big = addFish("fish_big", 3, 7, LOOK_RIGHT);
        // The level code shows phases 0 to 9 of it: two for each of 0 to 4 typed steps.
        notepad = addModel("item_light", 7, 23, "notepad_00.png", R"(
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX)");
        addIcon(8, 14, "icon14.png");
        addIcon(5, 16, "icon27.png");
        addIcon(31, 28, "icon7.png");
        addIcon(8, 12, "icon29.png");
        addIcon(4, 5, "icon3.png");
        addIcon(4, 14, "icon24.png");
        addIcon(18, 21, "icon22.png");
        addIcon(7, 8, "icon28.png");
        addIcon(8, 6, "icon11.png");
        // A panel
        addModel("item_light", 17, 23, "kestrow.png", R"(
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX
XXXXXXXXXX)");
        // The diskette
        addModel("item_light", 41, 0, "disketa.png", R"(
.XX.
.XX.
XXXX)");
        addIcon(8, 16, "icon16.png");
        addIcon(5, 12, "icon31.png");
        addIcon(8, 10, "icon32.png");
        addIcon(33, 28, "icon5.png");
        addIcon(8, 18, "icon17.png");
        addIcon(1, 8, "icon7.png");
        addIcon(1, 14, "icon33.png");
        addIcon(1, 10, "icon2.png");
        // In the window: the old big fish and the old small fish
        staravelka = addModel("fish_EXTRA-WXYZ", 24, 13, "XXXX\nXXXX");
        // The old fish are added with a shape but no picture name; their pictures come from this
        // folder.
        addFishAnim(staravelka, LOOK_RIGHT, "images/fishes/ex_big");
        // Row 11 is full between the frame at 23 and the ledge at 29: this fish takes cells 24 to
        // 26 and the book 27 and 28.
        staramala = addModel("fish_extra-wxyz", 24, 11, "XXX");
        addFishAnim(staramala, LOOK_RIGHT, "images/fishes/ex_small");
        // A steel cylinder
        addModel("item_heavy", 29, 19, "old-valec.png", R"(
X
X)");
        // Planks
        addModel("item_light", 35, 13, "old-prkna.png", R"(
...X
XXXX
X...)");
        // A candle
        addModel("item_light", 36, 15, "old-svicka.png", R"(
X
X
X)");
        // A book
        addModel("item_light", 27, 11, "old-kniha.png", R"(
XX)");
        // An alarm clock
        budik = addModel("item_light", 24, 12, "old-budik.png", R"(
X)");
        // The plug in the window's opening: the old fish leave through it
        spuntik = addModel("output_left", 23, 17, R"(
.X
X.
X.)");
    }
};

}  // namespace windoze
