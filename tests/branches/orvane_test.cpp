// The levels of Orvane.
#include "tests/scenes.h"

namespace {

// ---- hanoi

using hanoi_level = Scenes;

// ---- rush

using rush_level = Scenes;

// ---- fdto

using fdto_level = Scenes;

// ---- rotate

using rotate_level = Scenes;

// ---- nowall

using nowall_level = Scenes;

// ---- hole

using hole_level = Scenes;

// ---- key

using key_level = Scenes;

// ---- keys

using keys_level = Scenes;

// ---- linux

using linux_level = Scenes;

}  // namespace
