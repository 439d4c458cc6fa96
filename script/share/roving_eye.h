// A lone eye that cannot keep still: it glances to and fro, rolls and darts about.
// Its pictures: 0 straight ahead, 1 and 2 to opposite sides, 3 and 4 to the other two.
#pragma once

#include <array>

#include "script/level_funcs.h"

// An Update.
class RovingEye {
  public:
    RovingEye(Level& level, Model* ocko) : level(level), ocko(ocko) {}

    void operator()() {
        switch (cinnost) {
            case resting:
                if (level.chance(10)) chooseActivity();
                break;
            case glancing: glance(1, 2); break;
            case glancingCrosswise: glance(3, 4); break;
            case rolling: roll({3, 4, 2, 1}); break;
            case rollingBack: roll({4, 3, 1, 2}); break;
            case darting:
                if (level.chance(40)) ocko->afaze = level.random(5);
                useUpCycle();
                break;
        }
        ocko->updateAnim();
    }

  private:
    enum Activity { resting, glancing, glancingCrosswise, rolling, rollingBack, darting };
    enum Glance { oneSide, between, otherSide, back };

    void chooseActivity() {
        const int draw = level.random(8);
        if (draw < 3) {
            startGlancing(glancing, 5 + level.random(5));
        } else if (draw == 3) {
            startGlancing(glancingCrosswise, 2 + level.random(3));
        } else if (draw < 7) {
            cinnost = level.random(2) == 0 ? rolling : rollingBack;
            citac = 12 + level.random(12);
        } else {
            cinnost = darting;
            citac = 2 + level.random(10);
        }
    }

    void startGlancing(Activity activity, int passes) {
        cinnost = activity;
        citac = passes;
        faze = level.random(2) == 0 ? oneSide : otherSide;
    }

    void glance(int onePhase, int otherPhase) {
        switch (faze) {
            case oneSide:
                ocko->afaze = onePhase;
                if (level.chance(20)) faze = between;
                break;
            case between:
                ocko->afaze = 0;
                faze = otherSide;
                break;
            case otherSide:
                ocko->afaze = otherPhase;
                if (level.chance(20)) faze = back;
                break;
            case back:
                ocko->afaze = 0;
                if (--citac == 0) cinnost = resting;
                else faze = oneSide;
                break;
        }
    }

    // `next` holds what follows the phases 1 to 4. From straight ahead the eye sets off to any side.
    void roll(const std::array<int, 4>& next) {
        const int phase = ocko->afaze;
        ocko->afaze = level.isRange(phase, 1, 4) ? next[static_cast<size_t>(phase - 1)] : 1 + level.random(4);
        useUpCycle();
    }

    void useUpCycle() {
        if (--citac > 0) return;
        cinnost = resting;
        ocko->afaze = 0;
    }

    Level& level;
    Model* ocko;
    Value& cinnost = ocko->field("cinnost", resting);  // its Activity
    Value& citac = ocko->field("citac");               // passes of a glance that are left, or else cycles
    Value& faze = ocko->field("faze");                 // the step of a Glance
};
