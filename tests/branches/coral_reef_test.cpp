// The levels of Coral Reef.
#include "tests/scenes.h"

namespace {

// ---- corals

using corals_level = Scenes;

// ---- labyrinth

using labyrinth_level = Scenes;

// ---- imprisoned

using imprisoned_level = Scenes;

// ---- society

using society_level = Scenes;

// ---- creatures

using creatures_level = Scenes;

// ---- cancan

using cancan_level = Scenes;

// ---- pearls

using pearls_level = Scenes;

// ---- turtle

using turtle_level = Scenes;

}  // namespace
