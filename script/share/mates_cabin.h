// What the cabins of Silver's two mates share: a chest that creaks, and the small talk of a parrot's skeleton.
#pragma once

#include "script/level_funcs.h"

inline Update creakingChest(Level& level, Model* chest) {
    return [&level, chest] {
        if (chest->isMoving() && level.host->level_isNewRound()) chest->talk("k1-x-vrz");
    };
}

// Values of a parrot's field `stav`.
constexpr int PARROT_IDLE = 0, PARROT_SPEAKING = 101;

inline void planParrotLine(Level& level, Model* parrot, int delay, const std::string& line) {
    level.planDialogSet(delay, line, PARROT_SPEAKING, parrot, "stav");
}

inline void planParrotIdleTalk(Level& level, Model* parrot) {
    planParrotLine(level, parrot, 0,
                   level.oneOf({"k1-pap-sucharek", "k1-pap-kruty", "k1-pap-3xkruty", "k1-pap-kruci", "k1-pap-sakris",
                                "k1-pap-trhnisi", "k1-pap-problem"}));
}
