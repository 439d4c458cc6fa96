// Directions as the framework and the levels name them, and the path finder.
#pragma once

#include "script/host.h"

constexpr int dir_no = 0, dir_up = 1, dir_down = 2, dir_left = 3, dir_right = 4;

// The step of one cell in a direction; none for dir_no and any other value.
constexpr Cell getDirShift(int dir) {
    switch (dir) {
        case dir_up: return {0, -1};
        case dir_down: return {0, 1};
        case dir_left: return {-1, 0};
        case dir_right: return {1, 0};
        default: return {0, 0};
    }
}

// The first step of a shortest way on which a model touches nothing until its box covers the cell; else dir_no.
// A fish that is dead or gone has no way, so a show that leads it somewhere ends.
int findDir(Host& host, int model, int destX, int destY);
