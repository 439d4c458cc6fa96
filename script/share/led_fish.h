// A fish that swims by itself, in a show: the player cannot steer meanwhile, and the moves count like any other.
#pragma once

#include "script/level_funcs.h"

// The position counts from 1, as the direction codes do.
constexpr char charAt(std::string_view text, int position) { return text.at(static_cast<size_t>(position - 1)); }

// Leads a fish to a cell. The way is sought anew for every step, and the show ends as soon as there is none: the fish
// has arrived, is shut off, dead or gone. `atEnd` is not called for a show that the player ends by an undo or a load.
inline void planLeading(Level& level, const Model* fish, int x, int y, std::function<void()> atEnd = {}) {
    const std::string_view letters = fish == level.small ? "udlr" : "UDLR";
    level.host->level_planShow([=, host = level.host, index = fish->index](int) {
        const int dir = findDir(*host, index, x, y);
        if (dir != dir_no) host->level_action_move(charAt(letters, dir));
        else if (atEnd) atEnd();
        return dir == dir_no;
    });
}
