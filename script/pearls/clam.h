// The clam, which opens now and then of its own accord, and whenever it has to say no.
// Its pictures: 0 shut, 1 and 2 a short opening, 3 and 4 a long one, 5 to 7 the flourish of the long one.
#pragma once

#include <array>

#include "script/level_funcs.h"

namespace pearls {

class Clam {
  public:
    enum Activity { idle, shortOpening, longOpening, askedShort = 101, askedLong = 102 };

    Clam(Level& level, Model* zeva) : level(level), zeva(zeva) {}

    void operator()() {
        if (cinnost == idle && level.random(1000) < 10) {
            begin(level.chance(25) && pocet > 3 ? longOpening : shortOpening);
            ++pocet;
        }
        switch (cinnost) {
            case askedShort: begin(shortOpening); break;
            case askedLong: begin(longOpening); break;
            case shortOpening: stepOpening(false); break;
            case longOpening: stepOpening(true); break;
        }
        zeva->updateAnim();
    }

  private:
    enum Step { ajar = 1, gaping, holding, shutting, flourishing = 10 };

    void begin(Activity opening) {
        cinnost = opening;
        faze = ajar;
    }

    void stepOpening(bool isLong) {
        switch (faze) {
            case ajar:
                zeva->afaze = isLong ? 3 : 1;
                faze = gaping;
                break;
            case gaping:
                zeva->afaze = isLong ? 4 : 2;
                delay = isLong ? 20 + level.random(100) : level.random(10);
                faze = holding;
                break;
            case holding: hold(isLong); break;
            case shutting:
                zeva->afaze = 0;
                cinnost = idle;
                break;
            default: flourish();
        }
    }

    void hold(bool mayFlourish) {
        if (delay <= 0) {
            zeva->afaze = 1;
            faze = shutting;
        } else if (mayFlourish && level.chance(3)) {
            faze = flourishing;
        } else {
            --delay;
        }
    }

    void flourish() {
        static constexpr std::array PHASES{5, 6, 7, 7, 6, 5};
        const int step = faze - flourishing;
        if (step >= 0 && step < std::ssize(PHASES)) {
            zeva->afaze = PHASES[static_cast<size_t>(step)];
            ++faze;
        } else {
            zeva->afaze = 4;
            faze = holding;
        }
    }

    Level& level;
    Model* zeva;
    Value& cinnost = zeva->field("cinnost", idle);  // its Activity
    Value& faze = zeva->field("faze");              // the Step of an opening
    Value& delay = zeva->field("delay");            // cycles for which it still stays open
    Value& pocet = zeva->field("pocet", 0);         // how often it has opened of its own accord
};

}  // namespace pearls
