// The anemone: it passes the time with its stem and its bloom, and closes while a fish is near.
// Its pictures: four of the bloom (0 is closed) for each of two positions of the stem.
#pragma once

#include "script/level_funcs.h"

namespace imprisoned {

struct Anemone {
    enum Activity { undecided, stamping, waving, swayingThenClosed, swayingThenWide, shy };
    enum SwayStep { beginSway, sway, beginPose, pose };

    Level& level;
    Model* sasanka;
    Value& cinnost = sasanka->field("cinnost", undecided);  // the activity
    Value& akcnost = sasanka->field("akcnost", 1);          // cycles from one step to the next
    Value& fazec = sasanka->field("fazec");                 // the step within the activity
    Value& noha = sasanka->field("noha", 0);                // the stem
    Value& kvet = sasanka->field("kvet", 1);                // the bloom
    Value& counts = sasanka->field("counts");               // steps left

    void operator()() {
        if (cinnost != shy && (level.dist(level.small, sasanka) < 3 || level.dist(level.big, sasanka) < 3)) {
            cinnost = shy;
            counts = level.random(10) + 15;
            akcnost = 1;
        }
        if (cinnost == undecided) {
            cinnost = level.randint(stamping, swayingThenWide);
            fazec = 0;
            akcnost = 2 + level.random(2);
        }
        if (level.isEvery(akcnost)) {
            switch (cinnost) {
                case stamping:
                case waving: danceStep(); break;
                case swayingThenClosed:
                case swayingThenWide: swayStep(); break;
                case shy: shyStep(); break;
            }
        }
        sasanka->showPhase(noha * 4 + kvet);
    }

    void danceStep() {
        noha = fazec / 4;
        if (cinnost == stamping) {
            kvet = fazec % 2 + 1;
            akcnost = 2;
            if (kvet == 2) sasanka->talk("ncp-x-tup");
        } else {
            kvet = fazec % 2 * 2 + 1;
            akcnost = 3;
        }
        if (++fazec == 8) repeatOrStop();
    }

    void swayStep() {
        switch (fazec) {
            case beginSway:
                counts = level.random(10) + 7;
                kvet = 1;
                fazec = sway;
                break;
            case sway:
                noha = 1 - noha;
                if (--counts == 0) fazec = beginPose;
                break;
            case beginPose:
                kvet = cinnost == swayingThenClosed ? 0 : 3;
                counts = cinnost == swayingThenClosed ? level.random(8) + 5 : level.random(6) + 3;
                fazec = pose;
                break;
            case pose:
                if (--counts == 0) repeatOrStop();
                break;
        }
    }

    void repeatOrStop() {
        if (level.chance(30)) cinnost = undecided;
        else fazec = 0;
    }

    // Closed, but for a peep at the end.
    void shyStep() {
        akcnost = 2;
        --counts;
        if (counts == 0) {
            cinnost = undecided;
        } else if (counts == 1) {
            kvet = 1;
            noha = 1 - noha;
        } else {
            kvet = 0;
        }
    }
};

}  // namespace imprisoned
