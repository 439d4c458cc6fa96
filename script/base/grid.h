// Cells and directions, as the levels, the framework and the host all name them.
#pragma once

struct Cell {
    int x, y;
    bool operator==(const Cell&) const = default;
};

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
