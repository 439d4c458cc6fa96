// The glinting of crystals, gems, crowns and pearls. Their pictures: 0 at rest, 1 to 3 ever brighter.
// A glint takes the steps 1 to 6, one a cycle; when it begins is for each level to say.
#pragma once

#include "script/level_funcs.h"

// What a step of the quick glint, 1 2 3 2 1 0, adds to the phase. Nothing before and after it.
constexpr int quickGlintChange(int step) {
    if (step < 1 || step > 6) return 0;
    return step <= 3 ? 1 : -1;
}

// The phase at a step of the glint that lingers at its brightest, 1 2 3 3 2 1. It is 0 before and after it.
constexpr int lingeringGlintPhase(int step) {
    if (step < 1 || step > 6) return 0;
    return step <= 3 ? step : 7 - step;
}

// A crystal that glints quickly every 17 to 116 cycles, counting up from the phase in which it rests.
inline Update glintingCrystal(Level& level, Model* crystal) {
    auto& glob = crystal->field("glob", -level.random(100));  // the step of the glint; below 0 it waits
    return [&level, &glob, crystal] {
        const int step = ++glob;
        if (step == 7) glob = -10 - level.random(100);
        else if (step > 0) crystal->afaze += quickGlintChange(step);
        crystal->updateAnim();
    };
}
