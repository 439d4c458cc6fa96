// The levels of Secret Computer.
#include "tests/scenes.h"

namespace {

// ---- tetris

using tetris_level = Scenes;

// ---- emulator

using emulator_level = Scenes;

// ---- warcraft

using warcraft_level = Scenes;

// ---- windoze

using windoze_level = Scenes;

// ---- hardware

using hardware_level = Scenes;

// ---- floppy

using floppy_level = Scenes;

}  // namespace
