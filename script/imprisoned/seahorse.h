// The seahorse: it blinks when nobody watches, neighs when it falls, and answers a smile with three winks and a stare.
#pragma once

#include <cstdlib>

#include "script/level_funcs.h"

namespace imprisoned {

// Each call plays one cycle: falls are checked first, then act() takes one step of a state machine
// and chooses the picture, and updateAnim() comes last. The state and a single counter are fields
// of the model. Blinks and pauses share that counter, so a state that needs its own count is
// entered through enter(). A fall overrides whatever was going on, and a wink or stare that it
// cuts short is not resumed.
struct Seahorse {
    static constexpr int OPEN = 0, SHUT = 1, HALF_SHUT = 2, STARING = 3;  // its pictures
    enum State {
        idle,
        blinking,
        falling,
        firstWink,
        secondWink,
        thirdWink,
        winked,
        smiledAt,
        beforeWinks,
        afterWinks = 10,
        beginStare,
        staring
    };

    Level& level;
    Model* konik;
    const Model* elko;  // the steel that it stands on at first
    // Members are initialised in the order of declaration, so konik must stay above the references
    // that are taken from it.
    Value& stav = konik->field("stav", idle);
    Value& mrkani = konik->field("mrkani", 0);  // the step of a blink, or the cycles left of a pause
    Value& afaze = konik->afaze;

    void operator()() {
        // Tested before stav changes, so that the neigh sounds only in the first cycle of a fall.
        if (stav != falling && konik->dir == dir_down) konik->talk("ncp-x-ihaha");
        if (konik->dir == dir_down || elko->dir == dir_down) stav = falling;
        else if (stav == falling) stav = idle;
        act();
        konik->updateAnim();
    }

    void act() {
        switch (stav) {
            case idle:
                if (level.chance(isWatchedBy(level.small) || isWatchedBy(level.big) ? 0 : 15)) enter(blinking, 0);
                afaze = OPEN;
                break;
            case blinking: blinkStep(idle); break;
            case falling: afaze = STARING; break;
            case smiledAt: enter(beforeWinks, 10); break;
            case beforeWinks:
                // The counter is already 0 here, as the first step of a wink needs.
                if (--mrkani == 0) stav = firstWink;
                break;
            case firstWink: blinkStep(secondWink); break;
            case secondWink: blinkStep(thirdWink); break;
            case thirdWink: blinkStep(winked); break;
            case winked: enter(afterWinks, 10); break;
            case afterWinks:
                // Ten cycles count from 10 down to 0 and the eleventh moves on, while beforeWinks
                // leaves in its tenth.
                if (mrkani > 0) --mrkani;
                else stav = beginStare;
                break;
            case beginStare:
                afaze = STARING;
                enter(staring, level.random(10) + 10);
                break;
            case staring:
                if (mrkani > 0) {
                    --mrkani;
                } else {
                    afaze = OPEN;
                    stav = idle;
                }
                break;
        }
    }

    void enter(State state, int count) {
        stav = state;
        mrkani = count;
    }

    // Steps 0 to 3 take one cycle each. The counter grows before the chosen case runs, so the 0
    // that enter() sets in step 3 stands and the next wink starts afresh.
    void blinkStep(State next) {
        switch (mrkani++) {
            case 0:
            case 2: afaze = HALF_SHUT; break;
            case 1:
                afaze = SHUT;
                konik->talk("ncp-x-tik");
                break;
            case 3:
                afaze = OPEN;
                enter(next, 0);
                break;
        }
    }

    bool isWatchedBy(const Model* fish) const {
        return std::abs(level.ydist(fish, konik)) <= 1 && std::abs(level.xdist(fish, konik)) <= 3 &&
               level.look_at(fish, konik);
    }
};

}  // namespace imprisoned
