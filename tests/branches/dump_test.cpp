// The levels of Dump.
#include "tests/scenes.h"

namespace {

// ---- computer

using computer_level = Scenes;

// ---- noground

using noground_level = Scenes;

// ---- bathroom

using bathroom_level = Scenes;

// ---- duckie

using duckie_level = Scenes;

// ---- puzzle

using puzzle_level = Scenes;

// ---- dump

using dump_level = Scenes;

// ---- barrel

using barrel_level = Scenes;

}  // namespace
