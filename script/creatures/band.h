// The octopus that snores until it is moved and then plays a tune, and the crabs and anemones that dance to it.
// The tune is spoken by the room, and they dance to whatever the room speaks.
#pragma once

#include <array>

#include "models.h"

namespace creatures {

struct Band : CreaturesModels {
    // The octopus's `cinnost`. It counts the cycles from each of these to the next.
    enum Activity { snoring = 0, woken = 1, strikingUp = 19, playing = 21, lastBeat = 36, closing = 80, done = 90 };
    // The crabs' `krabfaze`; the two steps of the dance are also their pictures.
    enum Step { noDance = 1, justOver = 2, leftKick = 7, rightKick = 9 };

    Update prog_init_balalajka() {
        auto& cinnost = balalajka->field("cinnost", snoring);
        auto& hrala = balalajka->field("hrala", 0);                    // performances begun
        auto& tcatcat = balalajka->field("tcatcat", 10 + random(15));  // breaths until it smacks its lips

        return [&, this] {
            if (balalajka->isMoving() && cinnost == snoring) cinnost = woken;
            switch (cinnost) {
                case snoring: snore(tcatcat); break;
                case woken:
                    ++hrala;
                    host->game_killPlan();
                    balalajka->afaze = 2;
                    balalajka->killSound();
                    break;
                case strikingUp: room->talk("kor-room-music", VOLUME_LOW); break;
                case done: cinnost = snoring; break;
                default: perform(cinnost);
            }
            if (cinnost >= playing && cinnost < closing && !room->isTalking()) cinnost = closing;
            else if (cinnost == lastBeat) cinnost = playing;
            else if (cinnost > snoring) ++cinnost;
            balalajka->updateAnim();
        };
    }

    void snore(Value& tcatcat) {
        const int breath = getCycles() % 18;
        if (breath == 0 && tcatcat == 0) {
            balalajka->talk("kor-chob-tca");
            tcatcat = 10 + random(15);
        } else if (breath == 0) {
            balalajka->talk("kor-chob-psi");
            --tcatcat;
        } else if (breath == 11) {
            balalajka->talk("kor-chob-chro");
        } else {
            balalajka->afaze = breath < 11 ? 0 : 1;
        }
    }

    void perform(int step) {
        auto& afaze = balalajka->afaze;
        if (step == 6 || step == 13) afaze = 3;
        else if (step == 10 || step == 15) afaze = 4;
        else if (step == 17 || step == closing + 3) afaze = 5;
        else if (isRange(step, playing, 28)) afaze = odd(step) ? 6 : chance(10) ? 7 : 8;
        else if (isRange(step, 29, lastBeat)) afaze = odd(step) ? 9 : 10;
    }

    // The first crab sets the step for all.
    Update prog_init_krab1() {
        auto& krabfaze = krab1->field("krabfaze", noDance);
        return [&, this, dance = prog_init_krab(krab1)] {
            if (room->isTalking()) krabfaze = getCycles() % 4 < 2 ? leftKick : rightKick;
            else krabfaze = krabfaze == noDance || krabfaze == justOver ? noDance : justOver;
            dance();
        };
    }

    Update prog_init_krab(Model* krab) {
        auto& krabfaze = krab1->field("krabfaze");
        auto& cekat = krab->field("cekat", 0);  // cycles for which it stays awake after a dance
        return [&, this, krab] {
            if (krabfaze == justOver) cekat = 30 + random(70);
            if (krabfaze == noDance || krabfaze == justOver) {
                krab->afaze = cekat == 0 ? 1 : 0;
                if (cekat != 0) --cekat;
            } else if (!isWater(krab->X, krab->Y + 1) && !isWater(krab->X + 1, krab->Y + 1)) {
                krab->afaze = krabfaze;
            } else if (chance(50)) {
                krab->afaze = 2 + random(4);  // with legs over the edge it can only flail
            }
            krab->updateAnim();
        };
    }

    // The first anemone sets the figure for all.
    Update prog_init_sas1() {
        static constexpr std::array FIGURE{2, 1, 1, 2, 6, 5, 5, 6};
        auto& sasfaze = sas1->field("sasfaze", -1);  // the picture of the dance, -1 without one
        return [&, this, dance = prog_init_sas(sas1)] {
            sasfaze = room->isTalking() ? FIGURE.at(static_cast<size_t>(getCycles() % 8)) : -1;
            dance();
        };
    }

    Update prog_init_sas(Model* sas) {
        auto& sasfaze = sas1->field("sasfaze");
        auto& kvet = sas->field("kvet", 1 + 2 * random(2));  // the pose of the flower
        auto& noha = sas->field("noha", random(2));          // and of the stalk
        return [&, this, sas] {
            const int x = sas->X, y = sas->Y;
            if (!isWater(x + 1, y - 1) && !modelEquals(room, x + 1, y - 1)) {
                sas->afaze = 0;  // something lies on it
            } else if (sasfaze >= 0) {
                sas->afaze = sasfaze;
            } else {
                const int cycle = getCycles();
                if (cycle % 3 == 0 && chance(50)) kvet = 1 + 2 * random(2);
                if (cycle % 4 == 0 && chance(30)) noha = random(2);
                sas->afaze = 4 * noha + kvet;
            }
            sas->updateAnim();
        };
    }
};

}  // namespace creatures
