// A cuttlefish that waves its arms and blinks, and walks on its arms when it stands on them.
// Its shape is a row of three cells with a column of two under the right end. Its pictures: 0 to 2 lying,
// 3 to 5 falling, 6 to 8 lying with its eye shut, 9 and 11 standing, 10 and 12 standing with its eye shut.
#pragma once

#include "script/level_funcs.h"

inline Update wavingCuttlefish(Level& level, Model* sepie) {
    auto& mrk = sepie->field("mrk", 0);    // cycles of the blink that are left
    auto& nohy = sepie->field("nohy", 0);  // the pose of the arms
    return [&level, &mrk, &nohy, sepie] {
        const int x = sepie->X, y = sepie->Y;
        const bool falls = sepie->dir == dir_down;
        const bool stands = level.isWater(x, y + 1) && level.isWater(x + 1, y + 1) && !level.isWater(x + 2, y + 3);

        if (mrk > 0) --mrk;
        else if (level.chance(15)) mrk = 2 + level.random(3);
        const bool blinks = mrk > 0;

        if (falls || !stands) {
            if (level.isOddCycle()) nohy = (nohy + 2 + 2 * level.random(2)) % 3;
            sepie->afaze = nohy + (falls ? 3 : blinks ? 6 : 0);
        } else {
            nohy = sepie->isMovingSideways() ? (nohy + 1) % 2 : 0;
            sepie->afaze = 2 * nohy + (blinks ? 10 : 9);
        }
        sepie->updateAnim();
    };
}
