// What the two rooms of the excursion boat share: glasses that wobble when moved, and figures in the cabin's windows.
#pragma once

#include "script/share/level_creation.h"
#include "script/share/prog_finder.h"

// One cycle of a thing that stands still in phase 0 and tilts in phases 1 and 2, while it moves and a little longer.
// The counter holds the cycles of wobbling that are left.
inline void wobble(Model* glass, Value& counter) {
    int left = counter;
    if (glass->isMoving() && left <= 6) left += left == 0 ? 9 : 6;
    if (left == 0) {
        glass->afaze = 0;
    } else {
        --left;
        glass->afaze = 2 - left / 3 % 2;
    }
    counter = left;
    glass->updateAnim();
}

// A figure is drawn only while it is in a window, and there it may face either way.
inline void showFigure(Model* figure, bool inWindow, bool reversed) {
    figure->setEffect(!inWindow ? "invisible" : reversed ? "reverse" : "none");
}
