// A room and its rules as a plain value: what stands where, who moves what, what falls, and what harms a fish.
//
// Time passes in rounds. A round begins with every model where it was and with the moves that it will make;
// they are carried out when the round ends.
#pragma once

#include <string_view>
#include <vector>

#include "script/base/grid.h"

// An outputLeft is a light object that only other objects move, and a way out for a fish that swims left into it and
// into nothing else.
enum class Kind { fixed, light, heavy, outputLeft, smallFish, bigFish };
enum class Goal { none, escape, alive, out };

struct Body {
    Kind kind = Kind::light;
    bool extra = false;  // a fish of the second pair
    int x = 0, y = 0, w = 0, h = 0;
    std::vector<Cell> cells;  // the filled ones, counted from the top left of the box
    Goal goal = Goal::none;

    bool alive = true;
    bool out = false;
    bool leaving = false;  // past the edge or in an output, and out when the round ends
    bool left = true;      // the side it faces
    bool busy = false;

    // In this round:
    int dir = dir_no;
    int touch = dir_no;  // against what it cannot move, or what cannot move it
    bool pushing = false, turning = false, activated = false;
    bool entersOutput = false;

    unsigned mark = 0;  // a fish's own bit in the sets of fish below
    unsigned load = 0;  // the fish that held it up when the last move began

    bool isFish() const { return kind == Kind::smallFish || kind == Kind::bigFish; }
    bool isReady() const { return alive && !out && !leaving; }
    bool operator==(const Body&) const = default;
};

class Room {
  public:
    Room() = default;
    Room(int width, int height);

    int width() const { return w; }
    int height() const { return h; }

    // A shape has a row a line, "X" for each cell that the model fills.
    int add(Kind kind, int x, int y, std::string_view shape, bool extra = false);
    const std::vector<Body>& bodies() const { return models; }
    const Body& body(int model) const { return models.at(static_cast<size_t>(model)); }

    static constexpr int WATER = -1, OUTSIDE = -2;
    int at(int x, int y) const;
    // The cell itself, or for one outside the one next to it at the edge.
    Cell nearest(Cell cell) const;

    // Ends the round and begins the next one, in which whatever nothing holds falls.
    void nextRound();
    // Whether a fish may move now: nothing falls, moves or leaves in this round.
    bool isAtRest() const;
    // Lets a fish swim one cell in this round, pushing what it can. False when it cannot.
    bool move(int fish, int dir);
    // Takes back the move that a fish is making in this round.
    void callOffMove();
    void turn(int fish);
    void activate(int fish);
    bool isSolved() const;
    bool hasDeadFish() const;

    void setGoal(int model, Goal goal) { edit(model).goal = goal; }
    void setBusy(int model, bool busy) { edit(model).busy = busy; }
    void face(int model, bool left) { edit(model).left = left; }
    // Puts a model somewhere as it is, whatever stands there.
    void place(int model, int x, int y);
    void setLife(int model, bool alive, bool out);

    bool operator==(const Room&) const = default;

  private:
    struct Support;

    Body& edit(int model) { return models.at(static_cast<size_t>(model)); }
    void fill();
    Support support() const;
    bool isPastEdge(const Body& body) const;
    bool hasOutputAhead(int fish, int dir) const;
    void carryOutMoves();
    void harm();
    void letFall();
    void touchAhead(int fish, int dir);

    int w = 0, h = 0;
    std::vector<Body> models;
    std::vector<int> grid;  // the model in each cell
    bool settled = false;   // nothing has changed since everything was found to rest
};
