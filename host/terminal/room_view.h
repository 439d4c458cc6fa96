// The picture of a room, as large as its part of the canvas allows. Whatever fills cells is drawn in coloured
// pixels, and where it really is; what is a mere picture is drawn in signs, through which the pixels show.
#pragma once

#include <set>

#include "host/game.h"
#include "host/terminal/palette.h"
#include "host/terminal/pictures.h"
#include "host/terminal/screen.h"

constexpr Colour WATER{0, 0, 95};
constexpr char32_t PICTURE_SIGN = U'*', ROPE_SIGN = U'│', BACKDROP_SIGN = U'·';

class RoomView {
  public:
    RoomView(const Game& game, const Pictures& pictures);

    // In the middle of so many lines, from line `top` down. The fish in hand is drawn brighter than the other.
    void draw(Canvas& canvas, int top, int lines, int fishInHand);
    // The cell under a click, or one outside the room. Where a letter holds two, the other fish counts first, then the
    // one in hand, then water; of two outside, one beside the fish in hand, then one beside water.
    Cell cellAt(int x, int y, int fishInHand) const;

  private:
    // How a model was drawn last, and in which of its two tones.
    struct Shimmer {
        int phase = 0;
        bool isReversed = false, isLit = false;
    };

    void layOut(int columns, int top, int lines);
    Colour chooseWater();
    void findReach();
    void followPhases();
    bool isShown(int model) const;
    bool isParked(int model) const;
    bool isLit(int model) const { return shimmers.at(static_cast<size_t>(model)).isLit; }
    Colour colourOf(int model, Cell cell, bool isInHand) const;

    void drawCell(Canvas& canvas, Cell cell, Colour colour) const;
    void drawBones(Canvas& canvas, const Body& fish) const;
    void drawBody(Canvas& canvas, int model, bool isInHand) const;

    std::optional<Colour> paperAt(const Canvas& canvas, int x, int row) const;
    void signWater(Canvas& canvas, int x, int row, char32_t sign, Colour ink) const;
    void signCell(Canvas& canvas, Cell cell, char32_t sign, std::optional<Colour> ink = {}) const;
    void drawBackdrop(Canvas& canvas, int model) const;
    void drawRope(Canvas& canvas, const Game::Rope& rope) const;
    void drawShifted(Canvas& canvas, int model) const;
    void drawReflection(Canvas& canvas, const Body& mirror) const;

    const Game& game;
    const Room& room;
    const Pictures& pictures;
    Palette palette;
    std::vector<Shimmer> shimmers;  // one for each model
    std::vector<std::string>
        backgrounds;  // the unnamed ones that the level has changed to, in the order of their coming
    std::set<std::pair<int, int>> reach;  // the cells that no wall parts from the fish
    Colour water = WATER;
    int left = 0, topRow = 0;      // of the room, in pixels
    int firstRow = 0, endRow = 0;  // even a shaken room stays between them
    int scale = 1;                 // pixels along a cell's side
};

// A fish in letters, large enough to see its face: ><(°>, or ><#o> for one of the second pair. From the front, as it
// talks to the player: (°_°), or #°_°#.
std::string portrait(const Body& fish, const Game::Picture& picture);
