// The two-headed creature. Each head looks about by itself; when both have gaze 0, they may do something together.
// The pictures of a head: 0, 3 and 5 the three gazes at rest, each followed by its alert form; 2 the joint action.
#pragma once

#include "script/level_funcs.h"

namespace barrel {

struct Head {
    enum Activity { looking, resting, together };

    Level& level;
    Model* model;
    Value& kouka = model->field("kouka", level.random(3));  // its gaze
    Value& makoukat = model->field("makoukat", kouka);      // the gaze that it is turning to
    Value& cinnost = model->field("cinnost", looking);      // its Activity

    // A cycle of the head that begins and ends the joint action for both.
    void lead(const Head& other) const {
        if (isWilling() && other.isWilling() && level.chance(5)) cinnost = other.cinnost = together;
        update();
        if (cinnost == together && level.chance(3)) cinnost = other.cinnost = looking;
    }

    bool isWilling() const { return kouka == 0 && makoukat == 0 && cinnost == looking; }

    void update() const {
        if (kouka < makoukat) ++kouka;
        else if (kouka > makoukat) --kouka;

        const int base = kouka == 0 ? 0 : kouka == 1 ? 3 : 5;
        switch (cinnost) {
            case looking:
                if (level.random(1000) < 5) cinnost = resting;
                else if (level.chance(5)) makoukat = level.random(3);
                model->afaze = level.chance(95) ? base + 1 : base;
                break;
            case resting:
                model->afaze = base;
                if (level.random(1000) < 5) cinnost = looking;
                break;
            case together: model->afaze = 2; break;
        }
        model->updateAnim();
    }
};

}  // namespace barrel
