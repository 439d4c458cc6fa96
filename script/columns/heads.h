// A row of stone heads, along which their three faces run in waves.
#pragma once

#include "script/level_funcs.h"

namespace columns {

// The row's state is kept on its first head; the others carry only their face.
class RowOfHeads {
  public:
    enum State { resting, newSweep, sweepRight, sweepLeft, sweepBoth, flickering, spreading, shocked };
    static constexpr int FACES = 3, SHOCKED_FACE = 1;

    RowOfHeads(Level& level, Model* first, const Model* end)
        : level(level),
          last(end->index - first->index),
          cinnost(first->field("cinnost", resting)),
          faze(first->field("faze")),
          xicht1(first->field("xicht1")),
          xicht2(first->field("xicht2")) {
        for (int index = first->index; index <= end->index; ++index) heads.add(level.getModelsTable()[index]);
    }

    // One cycle.
    void operator()() {
        switch (cinnost) {
            case resting:
                if (isBored()) wakeUp();
                break;
            case newSweep:
                start(sweepRight + level.random(3));
                xicht1 = level.random(FACES);
                xicht2 = level.random(FACES);
                break;
            case sweepRight:
            case sweepLeft:
            case sweepBoth:
                if (level.isOddCycle()) sweep();
                break;
            case flickering:
                if (isBored()) cinnost = newSweep;
                else if (level.chance(20)) pullAnyFace(level.random(last + 1));
                break;
            case spreading:
                if (isBored()) cinnost = newSweep;
                else if (level.chance(50)) spread(level.random(last + 1));
                break;
            case shocked:
                start(sweepBoth);
                xicht1 = xicht2 = SHOCKED_FACE;
                break;
        }
        for (Model* head : heads) head->updateAnim();
    }

  private:
    Value& face(int head) { return heads[head]->afaze; }
    bool isBored() { return level.random(1000) < 15; }
    void pullAnyFace(int head) { face(head) = level.random(FACES); }

    void start(int state) {
        cinnost = state;
        faze = 0;
    }

    void wakeUp() {
        start(sweepRight + level.random(5));
        if (cinnost <= sweepBoth) xicht1 = otherFace();
        if (cinnost == sweepBoth) xicht2 = otherFace();
    }

    // A face that the first head is not making.
    int otherFace() { return level.randomExcept(FACES, face(0)); }

    // Sweeps from both ends cross in the middle and go on to the far end.
    void sweep() {
        face(cinnost == sweepLeft ? last - faze : +faze) = xicht1;
        if (cinnost == sweepBoth) face(last - faze) = xicht2;
        if (++faze > last) cinnost = resting;
    }

    // Mostly a head apes one of its neighbours.
    void spread(int head) {
        if (level.chance(20)) return pullAnyFace(head);
        const int neighbour = level.random(2) == 0 ? head - 1 : head + 1;
        if (level.isRange(neighbour, 0, last)) face(head) = face(neighbour);
    }

    Level& level;
    ModelList heads;
    int last;
    Value& cinnost;          // the State
    Value& faze;             // the step of a sweep
    Value &xicht1, &xicht2;  // the faces that a sweep leaves behind
};

}  // namespace columns
