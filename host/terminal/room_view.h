// The picture of a room in coloured pixels, as large as its part of the canvas allows.
#pragma once

#include "host/game.h"
#include "host/terminal/screen.h"

class RoomView {
  public:
    RoomView() = default;
    // Lays the room out in the middle of so many columns and lines, from line `top` down.
    RoomView(const Room& room, int top, Size space);

    // The fish in hand is drawn brighter than the other.
    void draw(Canvas& canvas, const Game& game, int fishInHand) const;
    // The cell under a click. Where a letter holds two, a fish counts first, then water.
    Cell cellAt(const Room& room, int x, int y) const;

  private:
    void drawCell(Canvas& canvas, const Room& room, Cell cell, Colour colour) const;
    void drawBones(Canvas& canvas, const Room& room, const Body& fish) const;

    int left = 0, topRow = 0;
    int scale = 1;  // pixels along a cell's side
};

// A fish in letters, large enough to see its face: ><(°>
std::string portrait(const Body& fish, const Game::Picture& picture);
