// The world map: the tree of levels, which of them are solved, open or still out of reach, and the way into one.
// The ending appears on it only when it has been earned.
#pragma once

#include "host/solutions.h"
#include "host/terminal/shell.h"

class MapScreen : public Screen {
  public:
    explicit MapScreen(Shell& shell);

    void key(const Key& key) override;
    void resume() override;
    void draw(Canvas& canvas) override;

  private:
    using Node = World::Node;

    bool isEnding(const Node& node) const { return node.codename == shell.world.ending().codename; }
    void addEndingIfEarned();
    bool canEnter(const Node& node) const;
    void enter();
    void chooseOpenLevel();
    void chooseNextToEnter();
    void chooseNearest(int dir);
    void click(Cell cell);

    Cell place(const Node& node) const;
    Canvas::Glyph mark(const Node& node) const;
    void drawLink(Canvas& canvas, const Node& node) const;
    void drawEnding(Canvas& canvas) const;
    void drawCaption(Canvas& canvas) const;
    void drawLegend(Canvas& canvas) const;

    Shell& shell;
    std::vector<Node> nodes;  // those on the map: the tree, and after it the ending
    Progress progress;
    const Node* chosen;
    Cell first, last;   // the corners of the map, in its own units
    Size size{80, 24};  // of the window, as it was drawn last
};
