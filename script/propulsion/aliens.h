// The two aliens, who have fallen out: the angry one shifts its legs, the sad one turns about, and both pull faces.
#pragma once

#include "models.h"

namespace propulsion {

// An alien's field `hybese`. It has also moved once the small fish has spoken to it.
enum Movement { notMoved, firstMove, hasMoved };

inline void noteMovement(const Model* alien, Value& hybese) {
    if (hybese == notMoved && alien->isMoving()) hybese = firstMove;
    else if (hybese == firstMove && !alien->isMoving()) hybese = hasMoved;
}

inline Update prog_init_nasrany(PropulsionModels& level) {
    static constexpr int MID_STEP = 1, QUARREL_FACE = 3;
    Model* nasrany = level.nasrany;
    auto& obadva = level.room->field("obadva");
    auto& nohy = nasrany->field("nohy", level.random(2) * 2);  // its stance: 0 or 2, and 1 between them
    auto& kamjde = nasrany->field("kamjde", nohy);             // the stance that it wants
    auto& vyraz = nasrany->field("vyraz", level.random(4));    // its face
    auto& hybese = nasrany->field("hybese", notMoved);

    return [&, nasrany] {
        noteMovement(nasrany, hybese);
        if (obadva == 1) {
            vyraz = QUARREL_FACE;
            if (nohy == MID_STEP) nohy = kamjde;
        } else {
            if (nohy != kamjde) nohy = nohy == MID_STEP ? +kamjde : MID_STEP;
            else if (level.isEvery(3) && level.chance(9)) vyraz = level.random(4);
            if (nohy != MID_STEP && level.chance(1)) kamjde = 2 - nohy;
        }
        // Picture 7 is both the last of the middle stance and the first of stance 2.
        nasrany->showPhase(vyraz + (nohy == 0 ? 0 : nohy == MID_STEP ? 4 : 7));
    };
}

inline Update prog_init_smutny(PropulsionModels& level) {
    enum Mood { calm, fidgeting };
    static constexpr int QUARREL_FACE = 4;
    Model* smutny = level.smutny;
    auto& obadva = level.room->field("obadva");
    auto& strana = smutny->field("strana", level.random(2));  // the side that it faces
    auto& cinnost = smutny->field("cinnost", calm);
    auto& vyraz = smutny->field("vyraz", level.random(4) + 1);  // its face
    auto& hybese = smutny->field("hybese", notMoved);

    return [&, smutny] {
        noteMovement(smutny, hybese);
        if (obadva == 1) {
            vyraz = QUARREL_FACE;
        } else {
            const bool isThirdCycle = level.isEvery(3);
            if (cinnost == calm) {
                if (level.chance(1)) strana = 1 - strana;
                if (level.random(1000) < 5) cinnost = fidgeting;
            } else {
                if (level.chance(5)) cinnost = calm;
                if (isThirdCycle) strana = 1 - strana;
            }
            if (isThirdCycle && level.chance(6)) vyraz = level.random(4) + 1;
        }
        smutny->afaze = 5 * strana;
        if (!level.chance(4)) smutny->afaze += vyraz;
        smutny->updateAnim();
    };
}

}  // namespace propulsion
