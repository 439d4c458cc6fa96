// The undo store: the states of a level that the player can step back and forward to.
#pragma once

#include <map>
#include <optional>
#include <string>

// No number in a saved game is larger, so a level may copy a field into an int and go on adding to it.
constexpr int MAX_SAVED_NUMBER = 100'000'000;

struct UndoState {
    std::string moves, serialized, bg;
};

struct UndoStore {
    std::map<int, UndoState> stack;  // by slot; the current state is in slot index - 1
    int index = 0;                   // the slot for the next state
    // Above 0, so many of the next states replace the top one. At 0, the next state takes a slot of its own, and those
    // after it replace it. At -1, the next state takes a slot of its own, and so does the one after it.
    int num_overwrites = -1;
    std::optional<int> seen_restarts;  // the attempt that the stack belongs to; none after a game was loaded
    int hold = -1;                     // key repeat: -1 idle, 2 and 1 ignore the next call, 0 lets every call through
    bool stepped = false;              // this run of the key has loaded a state
};
