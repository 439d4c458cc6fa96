// The soft pink creature. It wobbles after it has been moved, ever more slowly; otherwise it fidgets and blinks.
// A level makes it sad by setting its field "smutny" to a number of cycles; a wobble ends the sadness.
// Its pictures: 0 at rest, 1 to 3 wobbling, 4 and 5 a gesture, 6 and 7 as 0 and 4 but turned the other way,
// 9 to 13 as 0 and 4 to 7 with closed eyes, 14 sad, 15 sad with closed eyes.
#pragma once

#include "script/level_funcs.h"

// An Update.
struct WobblingCreature {
    static constexpr int FULL_WOBBLE = 8, FALLING = -1;

    Level& level;
    Model* creature;
    Value& afaze = creature->afaze;
    Value& vlnit = creature->field("vlnit", 0);    // wobble steps to come, or FALLING
    Value& del = creature->field("del", 0);        // cycles until the next of them
    Value& ocko = creature->field("ocko", 0);      // its eyes are closed while this is above 0
    Value& smer = creature->field("smer", 0);      // 1 while it is turned the other way
    Value& faze = creature->field("faze", 0);      // the step of the gesture, 0 for none
    Value& smutny = creature->field("smutny", 0);  // cycles of sadness to come

    void operator()() const {
        if (creature->dir == dir_down) vlnit = FALLING;
        else if (creature->isMoving() || vlnit == FALLING) vlnit = FULL_WOBBLE;

        if (vlnit > 0) {
            smutny = 0;
            wobble();
        } else if (smutny > 0) {
            afaze = blink() ? 15 : 14;
            --smutny;
        } else {
            fidget();
        }
        creature->updateAnim();
    }

    void wobble() const {
        if (del > 0) {
            --del;
            return;
        }
        del = vlnit >= 6 ? 1 : vlnit >= 3 ? 2 : 3;
        afaze = (afaze + (level.random(2) == 0 ? 1 : 3)) % 4;
        --vlnit;
        if (vlnit == 0) del = afaze = 0;
        else if (vlnit == 1) afaze = 3;
    }

    void fidget() const {
        if (level.chance(10)) smer = 1 - smer;
        const int step = faze;
        if (step != 0 || level.chance(10)) faze = (step + 1) % 6;

        int phase = smer == 1 ? 6 : 0;
        if (step == 1 || step == 4) phase = smer == 1 ? 7 : 4;
        if (step == 2 || step == 3) phase = 5;
        if (blink()) phase = phase == 0 ? 9 : phase + 6;
        afaze = phase;
    }

    // Whether its eyes are closed in this cycle.
    bool blink() const {
        if (ocko == 0 && level.chance(10)) ocko = 3;
        countDown(ocko);
        return ocko > 0;
    }
};
