// A snail that looks out of its shell when it is pushed or falls, and takes its time to withdraw again.
// Its pictures: 0 withdrawn, 1 half way, 2 looking out.
#pragma once

#include "script/level_funcs.h"

inline Update startledSnail(Level& level, Model* snail) {
    auto& kouka = snail->field("kouka", 0);  // cycles for which it will still look out
    return [&level, &kouka, snail] {
        if (snail->isMoving()) kouka = 10 + level.random(100);
        else if (kouka > 0) --kouka;

        if (kouka > 0 && snail->afaze < 2) ++snail->afaze;
        else if (kouka == 0 && snail->afaze > 0) --snail->afaze;
        snail->updateAnim();
    };
}
