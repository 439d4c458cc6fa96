// The levels of Silver's Ship.
#include "tests/scenes.h"

namespace {

// ---- cabin1

using cabin1_level = Scenes;

// ---- snowman

using snowman_level = Scenes;

// ---- cannons

using cannons_level = Scenes;

// ---- kitchen

using kitchen_level = Scenes;

// ---- cabin2

using cabin2_level = Scenes;

// ---- captain

using captain_level = Scenes;

// ---- map

using map_level = Scenes;

}  // namespace
