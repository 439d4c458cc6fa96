// The levels of Treasure Cave.
#include "tests/scenes.h"

namespace {

// ---- aztec

using aztec_level = Scenes;

// ---- gems

using gems_level = Scenes;

// ---- chest

using chest_level = Scenes;

// ---- alibaba

using alibaba_level = Scenes;

// ---- cave

using cave_level = Scenes;

// ---- grail

using grail_level = Scenes;

}  // namespace
