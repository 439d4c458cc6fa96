// The homecoming.
#include "tests/scenes.h"

namespace {

// ---- ending

using ending_level = Scenes;

}  // namespace
