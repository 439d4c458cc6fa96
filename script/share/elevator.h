// What the two houses with a lift share: the ropes between cabin and winch, and the winch's wheel.
#pragma once

#include "script/level_funcs.h"

// Two ropes side by side from the cabin's roof up to the wheel. They hold nothing.
inline void addElevatorRopes(Host& host, const Model* cabin, const Model* winch) {
    for (const int shift : {0, 3})
        host.game_addDecor("rope", cabin->index, winch->index, 43 + shift, 0, 58 + shift, 27);
}

// Phases a cycle: forward while the rope runs out, back while it is wound up, twice as fast when something falls.
inline int winchWheelStep(int cabinDir, int winchDir) {
    if (winchDir == dir_no && cabinDir == dir_down) return 2;
    if (winchDir == dir_up && cabinDir == dir_no) return 1;
    if (winchDir == dir_no && cabinDir == dir_up) return -1;
    if (winchDir == dir_down && cabinDir == dir_no) return -2;
    return 0;
}

// The wheel turns only as long as the winch stands right above the cabin.
inline Update winchWheel(const Model* cabin, Model* winch) {
    return [cabin, winch] {
        constexpr int PHASES = 6;
        const int cabinX = cabin->X, phase = winch->afaze;
        if (winch->X == cabinX - 1) winch->afaze = (phase + winchWheelStep(cabin->dir, winch->dir) + PHASES) % PHASES;
        winch->updateAnim();
    };
}
