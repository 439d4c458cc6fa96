// Border shouts: a fish that leaves the room shouts, and so do both once the level is solved.
#include "script/level_funcs.h"

// Registers sp-shout_small_00 to 04 and sp-shout_big_00 to 04 in both languages; only cs comes
// with sound files.
void Level::borderShoutLoad() {
    const auto add = [&](const std::string& lang, bool hasSound) {
        for (const std::string fish : {"small", "big"})
            for (int i = 0; i < 5; ++i) {
                const std::string line = "sp-shout_" + fish + "_0" + std::to_string(i);
                host->dialog_addDialog(line, lang, hasSound ? "sound/share/border/" + lang + "/" + line + ".ogg" : "");
            }
    };
    add("en", false);
    add("cs", true);
}

void Level::borderShout() {
    for (Model* fish : unitTable) {
        const bool isSilent = isReady(fish) && !fish->isTalking();
        if (isSilent && host->level_isNewRound() && (fish->getState() == "goout" || host->level_isSolved())) {
            shout(fish);
            host->game_killPlan();
        }
    }
}

void Level::shout(Model* fish) {
    const bool isSolved = host->level_isSolved();
    if (fish == small) {
        // The zvykacka field is shared with BoreJokes::passingTime. The line about it waits until
        // the big fish is out or the level is solved.
        const bool forgotGum = room->field("zvykacka") && (big->isOut() || isSolved);
        small->talk(forgotGum ? "ob-m-zvykacka" : "sp-shout_small_0" + std::to_string(random(5)));
    } else if (fish == big) {
        const bool isLast = (small->isOut() || isSolved) && chance(15);
        big->talk(isLast ? "sp-shout_big_04" : "sp-shout_big_0" + std::to_string(random(4)));
    }
}
