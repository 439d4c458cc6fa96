// The drive: the animal that runs and rests in its cage, the stand, the hose between them, and the plutonium.
#pragma once

#include "models.h"

namespace propulsion {

enum Activity { working, slowing, slowingFurther, resting };

// The resting animal has three looks, each with a blinking twin. Between looks 1 and 2 it passes through 0.
inline int restingPhase(Level& level, Value& kouka, Value& makoukat) {
    if (level.chance(5)) makoukat = level.random(3);
    if (kouka != makoukat) {
        if (kouka == 0 || makoukat == 0) kouka = makoukat;
        else kouka = 0;
    }
    return 2 * kouka + (level.chance(5) ? 1 : 0);
}

inline int drawEndurance(Level& level, int activity) {
    switch (activity) {
        case slowing: return 15 + level.random(20);
        case slowingFurther: return 20 + level.random(25);
        case resting: return 50 + level.random(400);
        default: return 100 + level.random(300);
    }
}

inline Update prog_init_veve(PropulsionModels& level) {
    Model* veve = level.veve;
    auto& cinnost = veve->field("cinnost", working);
    auto& vydrz = veve->field("vydrz", level.random(200) + 200);  // cycles left of this activity
    auto& kouka = veve->field("kouka");                           // where it looks while it rests
    auto& makoukat = veve->field("makoukat");                     // where it wants to look

    return [&, veve] {
        auto& afaze = veve->afaze;
        const int cycle = level.getCycles();
        const bool takesStep = cinnost == slowing ? level.odd(cycle) : cycle % 4 == 0;
        if (cinnost == working) afaze = level.isRange(afaze, 8, 10) ? afaze + 1 : 8;
        else if (cinnost == resting) afaze = restingPhase(level, kouka, makoukat);
        else if (takesStep) afaze = afaze == 6 ? 7 : 6;

        if (vydrz > 0) {
            --vydrz;
        } else {
            cinnost = cinnost == resting ? int{working} : cinnost + 1;
            vydrz = drawEndurance(level, cinnost);
            if (cinnost == resting) kouka = makoukat = 0;
        }
        veve->updateAnim();
    };
}

inline Update prog_init_bublik(PropulsionModels& level) {
    Model* bublik = level.bublik;
    auto& bublat = bublik->field("bublat", -level.random(30) - 10);  // cycles of bubbling left; below 0, of quiet

    return [&, bublik] {
        if (bublat > 0) {
            bublik->afaze = 1 + level.randomOrSpare(2, bublik->afaze - 1);
            if (--bublat == 0) bublat = -10 - level.random(30);
        } else {
            bublik->afaze = 0;
            if (++bublat == 0) bublat = 10 + level.random(30);
        }
        bublik->updateAnim();
    };
}

// The hose pulses while the animal works, as long as it joins cage and stand.
inline Update prog_init_hadice(PropulsionModels& level) {
    Model* hadice = level.hadice;
    auto& cinnost = level.veve->field("cinnost");
    const auto isJoined = [&level, hadice] {
        const int x = hadice->X, y = hadice->Y;
        return level.isAt(level.veve, x + 2, y - 1) && level.isAt(level.bublik, x - 1, y + 3);
    };

    return [&, hadice, isJoined] {
        if (level.isOddCycle() && cinnost == working && isJoined()) hadice->afaze = 1 - hadice->afaze;
        hadice->updateAnim();
    };
}

inline Update prog_init_plut1(PropulsionModels& level) {
    return [plut1 = level.plut1] { plut1->showNextPhase(3); };
}

}  // namespace propulsion
