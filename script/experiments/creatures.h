// The exhibits that live for themselves: two-part creatures, a corpse, blobs, a swinging thing and a mutant.
#pragma once

#include "models.h"

namespace experiments {

struct Creatures : ExperimentsModels {
    // ---- The two-part creatures: the lower half sleeps until they are pulled apart, then they look at each other.

    enum Position { apart, onTheRight, onTheLeft, sameColumn };  // of the upper half, seen from the lower one
    static constexpr int ASLEEP = -99, WAKING = -7, STARTLING = -4, AWAKE = 1;

    Update prog_init_horni(Model* horni, Model* dolni) {
        auto& oci = horni->field("oci", 0);  // where its eyes look
        auto& poloha = horni->field("poloha", apart);
        auto& zije = dolni->field("zije");
        return [&, this, horni, dolni] {
            poloha = zije >= AWAKE ? positionOf(horni, dolni) : apart;
            if (isEvery(3) && chance(40)) oci = random(5);
            if (chance(2)) horni->afaze = 5;
            else horni->afaze = poloha != apart ? poloha : oci;
            horni->updateAnim();
        };
    }

    Position positionOf(const Model* horni, const Model* dolni) const {
        const int d = xdist(horni, dolni);
        if (d == 0) return sameColumn;
        if (horni->Y != dolni->Y || d < -3 || d > 3) return apart;
        return d > 0 ? onTheRight : onTheLeft;
    }

    Update prog_init_dolni(Model* dolni, Model* horni) {
        auto& oci = dolni->field("oci", 0);
        auto& zije = dolni->field("zije", ASLEEP);  // counts up from WAKING to AWAKE
        auto& poloha = horni->field("poloha");
        return [&, this, horni, dolni] {
            auto& afaze = dolni->afaze;
            if (zije == ASLEEP && horni->X != dolni->X) zije = WAKING;
            if (zije >= AWAKE) {
                if (isEvery(3) && chance(40)) oci = 2 + random(4);
                if (chance(2)) afaze = 1;
                else if (poloha == sameColumn) afaze = 3;
                else if (poloha != apart) afaze = 3 + poloha;
                else afaze = oci;
            } else if (zije != ASLEEP) {
                ++zije;
                afaze = 1;
            }
            dolni->updateAnim();
        };
    }

    // ---- The corpse

    Update prog_init_kostra() {
        auto& citac = kostra->field("citac", 200 + random(200));  // cycles until it decays further
        return [&, this] {
            if (kostra->afaze < 8) {
                if (citac == 0) {
                    ++kostra->afaze;
                    citac = 200 + random(200);
                } else {
                    --citac;
                }
            }
            kostra->updateAnim();
        };
    }

    // ---- The blobs. Their pictures: 0 to 4 looking about, 5 eyes shut, 6 and 7 jumping.

    Update prog_init_qldik(Model* qldik) {
        qldik->afaze = 5;
        auto& zije = qldik->field("zije", 0);  // it sleeps until it is moved
        auto& oci = qldik->field("oci", 0);
        return [&, this, qldik] {
            if (qldik->isMoving()) zije = 1;
            if (zije == 1 && isEvery(3)) {
                if (chance(20)) oci = random(5);
                qldik->afaze = chance(4) ? 5 : int(oci);
            }
            qldik->updateAnim();
        };
    }

    Update prog_init_qldik3() {
        auto& oci = qldik3->field("oci", 0);
        auto& skace = qldik3->field("skace", 0);  // steps of jumping that are left
        return [&, this] {
            if (isEvery(2)) {
                if (skace > 0) {
                    qldik3->afaze = odd(skace--) ? 6 : 7;
                } else {
                    if (chance(1)) skace = 3 + 2 * random(7);
                    const bool blinks = chance(4);
                    if (!blinks && chance(30)) oci = random(5);
                    qldik3->afaze = blinks ? 5 : int(oci);
                }
            }
            qldik3->updateAnim();
        };
    }

    // ---- The little creature that swings while it is moved

    Update prog_init_malej() {
        auto& houpe = malej->field("houpe", 0);  // it swings
        auto& oci = malej->field("oci", 0);
        auto& faze = malej->field("faze");  // the step within a swing
        return [&, this] {
            if (isEvery(3) && chance(10)) oci = random(5);
            if (malej->isMoving() && houpe == 0) {
                faze = 0;
                houpe = 1;
            }
            if (houpe == 0) {
                malej->afaze = chance(2) ? 4 : int(oci);
            } else {
                switch (++faze) {
                    case 1: malej->afaze = 5; break;
                    case 4: malej->afaze = 6; break;
                    case 6:
                        if (malej->isMoving()) faze = 0;
                        else houpe = oci = 0;
                        break;
                }
            }
            malej->updateAnim();
        };
    }

    // ---- The mutant. Once it has sunk into one of the phases 6 to 8, only a door rouses it.

    Update prog_init_mutant() {
        return [this] {
            if (isOddCycle()) mutant->afaze = isAnyMoving({dvere1, dvere2}) ? 9 : nextMutantPhase(mutant->afaze);
            mutant->updateAnim();
        };
    }

    int nextMutantPhase(int phase) {
        if (phase <= 4) {
            const int draw = random(20);
            if (draw == 0) return 5;
            if (draw <= 3) return random(5);
        } else if (phase == 5 || phase == 9) {
            if (random(4) == 2) return 5 + random(5);
            const int draw = random(20);
            if (draw <= 1) return random(5);
            if (draw <= 7) return 6 + random(3);
        }
        return phase;
    }
};

}  // namespace experiments
