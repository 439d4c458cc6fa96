// Bubbles: now and then it gurgles quietly.
#include "script/level_funcs.h"

void Level::stdBublesLoad() {
    for (int i = 0; i < 6; ++i) host->sound_addSound("bubles", "sound/share/sp-bubles_0" + std::to_string(i) + ".ogg");
}

void Level::stdBubles() {
    if (chance(2)) host->sound_playSound("bubles", 15);
}
