// The colony in the cage: it begins as one creature, and they fall, rest, divide, walk and climb until the cage is
// full. Nothing really moves: a model fills each open cell, and a creature is the phase that its cell shows.
// All its state lies in fields of the first of these models, the leader.
#pragma once

#include <array>

#include "script/level_funcs.h"

namespace experiments {

constexpr int npldiku = 27;            // creatures at most, and open cells
constexpr int dxklec = 5, dyklec = 6;  // the inside of the cage; its cells count from 1

// What is in a cell of the cage. A creature claims only empty cells, so two never meet in one.
enum CageCell {
    pldnic,   // empty
    pldjdu,   // a creature is arriving, or has just been born here
    pldjsem,  // a creature is present
    pldodch,  // the creature here is in motion
    pldzust,  // another leans on the creature here, which therefore stays
    pldzed,   // wall
};

class Colony {
  public:
    // Sets up a colony of one creature, at the top of the cage.
    Colony(Level& level, Model* leader) : level(level), pocet(leader->field("pocet", 0)) { initPldici(leader); }

    // One step of every creature.
    void progPldici();

  private:
    enum Activity { resting, falling, dividing, growing, walking, steppingOff, climbing };
    enum Side { right, left };

    struct Creature {
        Value &xs, &ys;  // its cell
        Value& cinnost;  // its activity
        Value& faze;     // the step within that; at rest, its picture
        Value& smer;     // the side of its move
        Value& delit;    // steps until it may divide
        Value& otec;     // the number of its parent
    };

    void initPldici(Model* leader);
    void step(int number);
    void rest(int number, Side side);
    void divide(int number, Side side);
    void tryToMove(Creature& one, Side side);
    void startFalling(Creature& one);
    void fall(Creature& one);
    void grow(Creature& one);
    void walk(Creature& one);
    void stepOff(Creature& one);
    void climb(Creature& one);

    static void begin(Creature& one, Activity activity, int faze = 0);
    void moveTo(Creature& one, int x, int y, CageCell state);
    void release(int x, int y);
    Creature& creature(int number);
    Value& cell(int x, int y);
    bool isFirm(int x, int y);

    void fazeplda(int x, int y, int anim);
    void draw(const Creature& one, int anim) { fazeplda(one.xs, one.ys, anim); }
    void show();

    Level& level;
    Value& pocet;  // how many creatures there are
    // The places of the leader's tables `pldik` and `klec`, which stay the same through undo and load.
    std::vector<Creature> pldik;
    std::vector<Value*> klec;
    std::vector<Model*> cells;
    std::array<int, npldiku> phases{};  // what this step has drawn so far
};

}  // namespace experiments
