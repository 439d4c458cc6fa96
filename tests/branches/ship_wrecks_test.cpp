// The levels of Ship Wrecks.
#include "tests/scenes.h"

namespace {

// ---- submarine

using submarine_level = Scenes;

// ---- party1

using party1_level = Scenes;

// ---- elk

using elk_level = Scenes;

// ---- wreck

using wreck_level = Scenes;

// ---- viking1

using viking1_level = Scenes;

// ---- airplane

using airplane_level = Scenes;

// ---- bathyscaph

using bathyscaph_level = Scenes;

// ---- tank

using tank_level = Scenes;

// ---- viking2

using viking2_level = Scenes;

// ---- party2

using party2_level = Scenes;

// ---- gods

using gods_level = Scenes;

}  // namespace
