// The levels of City In the Deep.
#include "tests/scenes.h"

namespace {

// ---- elevator1

using elevator1_level = Scenes;

// ---- city

using city_level = Scenes;

// ---- ufo

using ufo_level = Scenes;

// ---- columns

using columns_level = Scenes;

// ---- pavement

using pavement_level = Scenes;

// ---- pyramid

using pyramid_level = Scenes;

// ---- music

using music_level = Scenes;

// ---- crabshow

using crabshow_level = Scenes;

// ---- elevator2

using elevator2_level = Scenes;

// ---- atlantis

using atlantis_level = Scenes;

}  // namespace
