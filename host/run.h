// Playing without a terminal: a level runs through given moves and reports how it ended.
#pragma once

#include <istream>
#include <string>

#include "host/game.h"
#include "host/world.h"

// The outcome of `run` as its exit status.
enum class Outcome { solved = 0, open = 1, wrongCall = 2 };

struct RunOptions {
    std::string level, moves;
    int cycles = -1;  // -1: until the room is at rest
    unsigned seed = 0;
    int attempt = 1;
};

Outcome runLevel(Session& session, const World& world, const RunOptions& options);

// Prints a room as a drawing that can be read back.
Outcome printRoom(Session& session, const World& world, const std::string& level);

// Carries out console commands, one a line. An unknown one, or a fault in a file that they read, is no success.
Outcome readCommands(Session& session, std::istream& lines);
