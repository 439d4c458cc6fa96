// The clam, which opens now and then of its own accord, and whenever it has to say no.
// Its pictures: 0 shut, 1 and 2 a short opening, 3 and 4 a long one, 5 to 7 the flourish of the long one.
#pragma once

#include <array>

#include "script/level_funcs.h"

namespace pearls {

class Clam {
  public:
    enum Activity { IDLE, SHORT_OPENING, LONG_OPENING, ASKED_SHORT = 101, ASKED_LONG = 102 };

    Clam(Level& level, Model* zeva) : level(level), zeva(zeva) {}

    void operator()() {
        if (cinnost == IDLE && level.random(1000) < 10) {
            begin(level.chance(25) && pocet > 3 ? LONG_OPENING : SHORT_OPENING);
            ++pocet;
        }
        switch (cinnost) {
            case ASKED_SHORT: begin(SHORT_OPENING); break;
            case ASKED_LONG: begin(LONG_OPENING); break;
            case SHORT_OPENING: stepOpening(false); break;
            case LONG_OPENING: stepOpening(true); break;
        }
        zeva->updateAnim();
    }

  private:
    enum Step { AJAR = 1, OPEN, HOLD, SHUT, FLOURISH = 10 };

    void begin(Activity opening) {
        cinnost = opening;
        faze = AJAR;
    }

    void stepOpening(bool isLong) {
        switch (faze) {
            case AJAR:
                zeva->afaze = isLong ? 3 : 1;
                faze = OPEN;
                break;
            case OPEN:
                zeva->afaze = isLong ? 4 : 2;
                delay = isLong ? 20 + level.random(100) : level.random(10);
                faze = HOLD;
                break;
            case HOLD: hold(isLong); break;
            case SHUT:
                zeva->afaze = 0;
                cinnost = IDLE;
                break;
            default: flourish();
        }
    }

    void hold(bool mayFlourish) {
        if (delay <= 0) {
            zeva->afaze = 1;
            faze = SHUT;
        } else if (mayFlourish && level.chance(3)) {
            faze = FLOURISH;
        } else {
            --delay;
        }
    }

    void flourish() {
        static constexpr std::array PHASES{5, 6, 7, 7, 6, 5};
        const int step = faze - FLOURISH;
        if (step >= 0 && step < std::ssize(PHASES)) {
            zeva->afaze = PHASES[static_cast<size_t>(step)];
            ++faze;
        } else {
            zeva->afaze = 4;
            faze = HOLD;
        }
    }

    Level& level;
    Model* zeva;
    Value& cinnost = zeva->field("cinnost", IDLE);  // its Activity
    Value& faze = zeva->field("faze");              // the Step of an opening
    Value& delay = zeva->field("delay");            // cycles for which it still stays open
    Value& pocet = zeva->field("pocet", 0);         // how often it has opened of its own accord
};

}  // namespace pearls
