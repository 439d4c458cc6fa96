// The bodies and heads of the fish: how they swim, turn, talk, push and blink.
#include "script/level_funcs.h"

// An action not named here, standing still included, shows the resting body.
static std::string_view bodyAnim(std::string_view action) {
    if (action == "move_up") return "vertical_up";
    if (action == "move_down") return "vertical_down";
    if (action == "move_left" || action == "move_right") return "swam";
    return action == "turn" ? "turn" : "rest";
}

void Level::animateUnits() {
    for (Model* fish : unitTable) {
        const std::string_view action = fish->getAction();
        // Death is tested first, so a dead fish is a skeleton whatever its action says.
        if (!fish->isAlive()) fish->runAnim("skeleton");
        else if (action == "activate" || action == "busy") fish->setAnim("turn", 0);
        else fish->runAnim(bodyAnim(action));

        host->model_useSpecialAnim(fish->index, "", 0);
        if (fish->isAlive()) animateHead(fish);
    }
}

void Level::animateHead(Model* fish) {
    const std::string_view state = fish->getState();
    const bool isTalking = state == "talking" || host->model_isTalking(TALK_INDEX_BOTH);
    // The type of this field carries meaning: false means silent. The first cycle of speech finds
    // a bool and draws a phase from 0 to 2. After that, every second cycle adds 1 or 2 modulo 3,
    // so the mouth always changes: from 2 it goes to 0 or 1.
    Value& talk_phase = fish->talk_phase;
    if (!isTalking) talk_phase = false;
    else if (talk_phase.holds<bool>()) talk_phase = random(3);
    else if (isEvery(2)) talk_phase = (talk_phase + randint(1, 2)) % 3;

    // useSpecialAnim refuses a busy fish, so its speech is shown by the whole body's "talk"
    // pictures.
    if (fish->getAction() == "busy") {
        if (isTalking) fish->setAnim("talk", talk_phase);
    } else if (isTalking) {
        fish->useSpecialAnim("head_talking", talk_phase);
    } else if (state == "pushing") {
        fish->useSpecialAnim("head_pushing", 0);
    } else if (chance(6)) {
        // Reached only by a fish that neither talks nor pushes, so a blink does not cover those
        // heads.
        fish->useSpecialAnim("head_blink", 0);
    }
}
