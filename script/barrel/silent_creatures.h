// The creatures that only change their looks: the snake, the goggling fish, the crab, the baguette and the shark.
#pragma once

#include "script/level_funcs.h"

namespace barrel {

// Its pictures: four steps of the gut for each of three mouths.
inline Update prog_init_had(Level& level, Model* had) {
    auto& streva = had->field("streva", level.random(4));  // the step of its gut
    auto& huba = had->field("huba", level.random(3));      // its mouth: 0 shut, 1 and 2 chewing
    return [&, had] {
        if (level.isEvery(3)) {
            if (level.random(1000) < 15) huba = huba == 0 ? 1 + level.random(2) : 0;
            else if (huba != 0 && level.chance(50)) huba = 3 - huba;
        }
        streva = (streva + 1) % 4;
        had->showPhase(4 * huba + streva);
    };
}

// Its pictures: three steps of the fin for each of five looks, and for closed eyes.
inline Update prog_init_kukajda(Level& level, Model* kukajda) {
    auto& ploutvicka = kukajda->field("ploutvicka", 0);  // the step of its fin's beat
    auto& oci = kukajda->field("oci", 0);                // where it looks
    auto& mrknuti = kukajda->field("mrknuti", 0);        // cycles of a blink left
    return [&, kukajda] {
        ploutvicka = (ploutvicka + 1) % 6;
        const int fin = ploutvicka <= 1 ? 0 : ploutvicka == 3 || ploutvicka == 4 ? 2 : 1;
        if (level.chance(3)) oci = level.random(5);
        if (mrknuti > 0) {
            --mrknuti;
            kukajda->afaze = fin + 15;
        } else {
            kukajda->afaze = fin + 3 * oci;
            if (level.chance(4)) mrknuti = level.randint(2, 4);
        }
        kukajda->updateAnim();
    };
}

// Now and then, on an odd cycle, a creature turns to another of its five looks.
inline void lookAbout(Level& level, Value& look) {
    if (level.isOddCycle() && level.chance(10)) look = level.random(5);
}

// Its pictures: five looks and a blink.
inline Update prog_init_krabik(Level& level, Model* krabik) {
    auto& oci = krabik->field("oci", 0);  // where it looks
    return [&, krabik] {
        lookAbout(level, oci);
        krabik->showPhase(level.chance(10) ? 5 : int(oci));
    };
}

inline Update prog_init_baget(Level& level, Model* baget) {
    return [&level, baget] { baget->showPhase(level.chance(6) ? 1 : 0); };
}

// Its pictures: open and closed eyes for each of two mouths.
inline Update prog_init_shark(Level& level, Model* shark) {
    auto& oci = shark->field("oci", level.random(2));    // its eyes
    auto& pusa = shark->field("pusa", level.random(2));  // its mouth
    return [&, shark] {
        if (level.random(1000) < 5) oci = 1 - oci;
        if (level.random(1000) < 5) pusa = 1 - pusa;
        shark->afaze = oci + 2 * pusa;
        if (oci == 0 && level.chance(3)) ++shark->afaze;
        shark->updateAnim();
    };
}

}  // namespace barrel
