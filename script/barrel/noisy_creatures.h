// The creatures that are heard: the duck quacks, the killer growls, the deep-sea creature buzzes and the foot stamps.
#pragma once

#include "silent_creatures.h"

namespace barrel {

// Its pictures: 0 to 4 looking about, 5 to 8 quacking.
inline Update prog_init_kachnicka(Level& level, Model* duck) {
    // Above 0 it counts the quiet cycles down, below 0 the quacking ones up.
    auto& cinnost = duck->field("cinnost", level.randint(10, 109));
    return [&, duck] {
        auto& afaze = duck->afaze;
        if (cinnost > 0) {
            if (duck->isTalking()) duck->killSound();
            lookAbout(level, afaze);
            if (--cinnost == 0) {
                afaze = 5;
                cinnost = -30 - level.random(60);
            }
        } else {
            if (!duck->isTalking()) duck->talk("bar-x-kchkch", VOLUME_LOW, -1);
            afaze = afaze == 8 ? 5 : afaze + 1;
            if (++cinnost == 0) {
                afaze = 0;
                cinnost = 30 + level.random(100);
            }
        }
        duck->updateAnim();
    };
}

// Its pictures: a grin for either position of the tail, then for either a plain face and a blink.
inline Update prog_init_killer(Level& level, Model* killer) {
    auto& ocas = killer->field("ocas", 0);    // the position of its tail
    auto& usmev = killer->field("usmev", 0);  // cycles of a grin left
    return [&, killer] {
        if (level.isOddCycle()) ocas = 1 - ocas;
        if (usmev > 0) {
            --usmev;
            killer->afaze = ocas;
        } else {
            if (level.chance(2)) {
                usmev = level.randint(10, 39);
                killer->talk(level.oneOf("bar-x-gr", 3), VOLUME_LOW);
            }
            killer->afaze = 2 + 2 * ocas + (level.chance(7) ? 1 : 0);
        }
        killer->updateAnim();
    };
}

// Its pictures: three steps of the fin each for resting, blinking and buzzing.
inline Update prog_init_hlubinna(Level& level, Model* hlubinna) {
    auto& ploutvicka = hlubinna->field("ploutvicka", 0);  // the step of its fin's beat
    auto& zzzeni = hlubinna->field("zzzeni", 0);          // cycles of a buzz left
    return [&, hlubinna] {
        ploutvicka = (ploutvicka + 1) % 5;
        int phase = min(ploutvicka, 4 - ploutvicka);
        if (zzzeni > 0) {
            phase += 6;
            --zzzeni;
        } else if (level.chance(5)) {
            phase += 3;
        } else if (level.random(1000) < 15) {
            phase += 6;
            zzzeni = 5;
            hlubinna->talk("bar-x-zzz", VOLUME_LOW);
        }
        hlubinna->showPhase(phase);
    };
}

// Its pictures: five looks and a blink with the foot down, and the same with the foot raised.
inline Update prog_init_nozka(Level& level, Model* foot) {
    // Above 0 it counts the cycles of rest down, below 0 those of stamping up.
    auto& cinnost = foot->field("cinnost", level.randint(20, 119));
    auto& dup = foot->field("dup", 0);  // 1 while it is raised
    auto& oci = foot->field("oci", 0);  // where it looks
    return [&, foot] {
        lookAbout(level, oci);
        if (cinnost > 0) {
            dup = 0;
            if (--cinnost == 0) cinnost = -20 - level.random(60);
        } else {
            if (level.isEvery(3)) {
                dup = 1 - dup;
                if (dup == 0) foot->talk("bar-x-tup", VOLUME_LOW);
            }
            if (cinnost < -1 || dup == 0) ++cinnost;  // it never comes to rest in mid-air
            if (cinnost == 0) cinnost = 10 + level.random(150);
        }
        foot->showPhase((level.chance(4) ? 5 : int(oci)) + 6 * dup);
    };
}

}  // namespace barrel
