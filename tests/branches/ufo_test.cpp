// The levels of UFO and UFO Exit.
#include "tests/scenes.h"

namespace {

// ---- reactor

using reactor_level = Scenes;

// ---- magnet

using magnet_level = Scenes;

// ---- engine

using engine_level = Scenes;

// ---- electromagnet

using electromagnet_level = Scenes;

// ---- steel

using steel_level = Scenes;

// ---- corridor

using corridor_level = Scenes;

// ---- experiments

using experiments_level = Scenes;

// ---- propulsion

using propulsion_level = Scenes;

}  // namespace
