// The mouth of the talking stone head of the sunken city. It has four expressions to speak with, numbered from 1.
#pragma once

#include "script/level_funcs.h"

constexpr int STATUE_EXPRESSIONS = 4;

// One cycle of the expression in `ksichty`. When the head has fallen silent, its mouth closes and `ksichty` is 0.
inline void moveStatueMouth(Level& level, Model* head, Value& ksichty) {
    struct Phases {
        int talking[3], silent;
    };
    static constexpr Phases EXPRESSIONS[STATUE_EXPRESSIONS] = {
        {{0, 14, 17}, 0}, {{3, 15, 19}, 0}, {{13, 16, 18}, 13}, {{5, 14, 17}, 10}};

    const int expression = ksichty;
    if (expression < 1 || expression > STATUE_EXPRESSIONS || level.isOddCycle()) return;
    const Phases& phases = EXPRESSIONS[expression - 1];
    if (head->isTalking()) {
        head->afaze = phases.talking[level.random(3)];
    } else {
        head->afaze = phases.silent;
        ksichty = 0;
    }
}
