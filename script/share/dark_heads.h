// The fish in a room without light: little is seen of them but their eyes, and those blink.
#pragma once

#include "script/level_funcs.h"

// The overlay "head_dark" of both fish: phase 0 with open eyes, phase 1 with none to be seen.
inline void addDarkHeads(Level& level) {
    for (const char* phase : {"dark_00", "dark_01"})
        level.addHeadAnim(level.small, "images/fishes/small", "head_dark", phase);
    for (const char* phase : {"dark_00", "dark_01"})
        level.addHeadAnim(level.big, "images/fishes/big", "head_dark", phase);
}

// For every cycle of darkness. It goes straight to the host, so that a fish that turns or is busy stays dark too.
inline void showDarkHeads(Level& level) {
    for (const Model* fish : {level.small, level.big}) {
        if (!fish->isAlive()) continue;
        const std::string_view action = fish->getAction();
        const bool hidesEyes = action == "turn" || action == "activate" || level.chance(6);
        level.host->model_useSpecialAnim(fish->index, "head_dark", hidesEyes ? 1 : 0);
    }
}
