// An octopus that curls its tentacles, keeps an eye on fish above it, and squelches when it is moved.
// Its pictures: three looks of the eyes for each of three positions of the tentacles. Its sounds are "k1-chob-...".
#pragma once

#include <limits>

#include "script/level_funcs.h"

struct OctopusEyes {
    int sight = std::numeric_limits<int>::max();  // how many rows above itself it notices a fish
    int shut = 10, open = 10;                     // chances in percent, each cycle, while it is left alone
};

class Octopus {
  public:
    Octopus(Level& level, Model* chobot, OctopusEyes eyes = {}) : level(level), chobot(chobot), eyes(eyes) {}

    void operator()() {
        const int cycle = level.getCycles();
        const bool moves = chobot->isMoving();
        if (moves) akcnost = 7;
        else if (akcnost > 2 && cycle % 5 == 0) --akcnost;
        squelch();
        if (!moves && cycle % akcnost == 0) chapadla = (chapadla + (level.random(2) == 0 ? 1 : 2)) % 3;
        look(moves || sees(level.small) || sees(level.big));
        chobot->showPhase(oci + 3 * chapadla);
    }

  private:
    static constexpr int OPEN = 0, ALERT = 1, SHUT = 2;

    void squelch() {
        if (chobot->dir == lastdir) return;
        lastdir = chobot->dir;
        if (!chobot->isMoving() || chobot->isTalking()) return;
        chobot->talk(chobot->dir == dir_down ? "k1-chob-p" : level.oneOf({"k1-chob-1", "k1-chob-2", "k1-chob-3"}));
    }

    bool sees(const Model* fish) const {
        return level.xdist(fish, chobot) == 0 && level.isRange(level.ydist(fish, chobot), -eyes.sight, 0);
    }

    void look(bool isWatched) {
        if (isWatched) oci = ALERT;
        else if (oci == OPEN) oci = level.chance(eyes.shut) ? SHUT : OPEN;
        else if (level.chance(oci == SHUT ? eyes.open : 20)) oci = OPEN;
    }

    Level& level;
    Model* chobot;
    OctopusEyes eyes;
    Value& lastdir = chobot->field("lastdir", dir_no);
    Value& oci = chobot->field("oci", OPEN);         // the eyes
    Value& chapadla = chobot->field("chapadla", 0);  // the tentacles
    Value& akcnost = chobot->field("akcnost", 2);    // cycles between two curls; more after it was moved
};
