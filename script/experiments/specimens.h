// The exhibits that answer to the fish: the creature in the bottle, the eye stalks and the hand in the jar.
#pragma once

#include <cstdlib>

#include "creatures.h"

namespace experiments {

struct Specimens : Creatures {
    // ---- The creature in the bottle

    enum Bottle { whole, breaking, settling = 5, lying, freed, wriggling = 10 };
    static constexpr int SHATTERING_PHASE = 25, LYING_PHASE = 27;
    static constexpr int FAST_TURN = 10, SLOW_TURN = 20;  // where their six steps begin in `stav`

    Update prog_init_lahvac() {
        auto& rozbit = lahvac->field("rozbit", whole);
        auto& vnitrek = lahvac->field("vnitrek", random(4));  // how it sits in the bottle
        auto& stav = lahvac->field("stav", 0);                // a pose, a step of a turn, or a countdown
        auto& smer = lahvac->field("smer", random(2));        // which way it turns
        auto& pada = lahvac->field("pada", 0);                // the bottle has moved down
        return [&, this] {
            if (rozbit == whole) {
                if (isEvery(4))
                    if (const int draw = random(4); draw < 2) vnitrek = (vnitrek + (draw == 0 ? 1 : 3)) % 4;
                if (stav >= FAST_TURN) turnInBottle(stav, smer);
                else if (stav == 0) sitInBottle(stav, smer, vnitrek);
                else poseInBottle(stav, vnitrek % 2);
                if (lahvac->dir == dir_down) pada = 1;
                else if (pada == 1) rozbit = breaking;
            } else {
                liveAmongShards(rozbit, stav);
            }
            lahvac->updateAnim();
        };
    }

    void sitInBottle(Value& stav, Value& smer, int vnitrek) {
        if (chance(5)) {
            stav = random(2) == 0 ? FAST_TURN : SLOW_TURN;
            smer = 1 - smer;
            lahvac->afaze = 0;
        } else if (chance(7)) {
            stav = 1 + random(2);
            lahvac->afaze = 7 + 4 * stav + vnitrek % 2;
        } else {
            lahvac->afaze = vnitrek;
        }
    }

    // The poses 1 to 4. Most of their pictures come in pairs, of which `twin` picks one.
    void poseInBottle(Value& stav, int twin) {
        const int pose = stav;
        const auto change = [&](int next, int phase) {
            stav = next;
            lahvac->afaze = phase;
        };
        if (pose <= 2) {
            if (chance(7)) change(0, 7 + 4 * pose + twin);
            else if (chance(7) && pose == 2) change(3, 19);
            else lahvac->afaze = (chance(5) ? 7 : 9) + 4 * pose + twin;
        } else if (pose == 3) {
            if (chance(7)) change(2, 15 + twin);
            else if (chance(7)) change(4, 22 + twin);
            else lahvac->afaze = twin == 1 && chance(10) ? 19 : 20 + twin;
        } else if (chance(7)) {
            change(3, 20 + twin);
        }
    }

    void turnInBottle(Value& stav, int smer) {
        if (stav >= SLOW_TURN && !isEvery(3)) return;
        const int step = stav % 10;
        lahvac->afaze = smer == 0 ? 5 + step : 10 - step;
        stav = step == 5 ? 0 : stav + 1;
    }

    void liveAmongShards(Value& rozbit, Value& stav) {
        auto& afaze = lahvac->afaze;
        switch (rozbit) {
            default: afaze = 23 + rozbit++; break;  // the four cycles of breaking
            case settling:
                stav = 30 + random(30);
                rozbit = lying;
                break;
            case lying:
                if (stav == 0 || lahvac->isMovingSideways()) {
                    rozbit = freed;
                    stav = 0;
                } else {
                    --stav;
                }
                break;
            case freed:
                if (lahvac->isMoving()) {
                    stav = 10 + random(10);
                    rozbit = wriggling;
                    afaze = 31 + random(3);
                } else {
                    restAmongShards(stav);
                }
                break;
            case wriggling:
                if (stav == 0) {
                    stav = 10 + random(10);
                    rozbit = lying;
                    afaze = LYING_PHASE;
                } else {
                    if (isOddCycle()) afaze = 31 + (afaze - 31 + (random(2) == 0 ? 1 : 2)) % 3;
                    --stav;
                }
                break;
        }
    }

    void restAmongShards(Value& stav) {
        auto& afaze = lahvac->afaze;
        const bool changes = chance(7);
        if (stav == 0) {
            if (changes) stav = 1 + random(2);
            afaze = stav == 0 ? LYING_PHASE : stav == 1 ? 28 : 30;
        } else {
            if (stav == 1) afaze = changes || chance(5) ? 28 : 29;
            if (changes) stav = 0;
        }
    }

    // ---- The eye stalks

    enum Gaze { farRight = 2, halfRight, straight, halfLeft, farLeft };  // these are its phases too

    Update prog_init_oka() {
        auto& impuls = oka->field("impuls", 0);  // how widely they wobble
        auto& kuk = oka->field("kuk", 0);        // cycles for which they still peer at the player
        auto& smer = oka->field("smer", straight);
        auto& novysmer = oka->field("novysmer", straight);  // the gaze that they turn to
        auto& faze = oka->field("faze");                    // the step within a wobble
        return [&, this, smallActive = true]() mutable {
            if (oka->isMoving()) {
                if (impuls == 0) faze = 0;
                impuls = 4;
            }
            if (impuls > 0) {
                wobbleStalks(impuls, faze);
            } else if (kuk > 0) {
                oka->afaze = 1;
                --kuk;
                smer = straight;
            } else {
                if (big->isMoving() || !small->isAlive()) smallActive = false;
                else if (small->isMoving() || !big->isAlive()) smallActive = true;
                if (small->isAlive() || big->isAlive()) novysmer = gazeAt(smallActive ? small : big);
                if (smer != novysmer) smer += smer < novysmer ? 1 : -1;
                oka->afaze = smer;
                if (random(200) < 1) kuk = 4 + random(4);
            }
            oka->updateAnim();
        };
    }

    // A full swing is the phases 7 to 14; each weaker one leaves out two more in the middle.
    void wobbleStalks(Value& impuls, Value& faze) {
        oka->afaze = faze < impuls ? 7 + faze : 15 - 2 * impuls + faze;
        if (++faze == 2 * impuls) {
            faze = 0;
            --impuls;
        }
    }

    Gaze gazeAt(const Model* fish) const {
        const int dx = xdist(fish, oka), across = std::abs(dx), up = std::abs(ydist(fish, oka));
        if (across >= 2 * up) return dx < 0 ? farLeft : farRight;
        if (up >= 2 * across) return straight;
        return dx < 0 ? halfLeft : halfRight;
    }

    // ---- The hand in the jar

    enum Hand { idling, flickering, grabbing };

    Update prog_init_ruka() {
        auto& cinnost = ruka->field("cinnost", idling);
        auto& smer = ruka->field("smer", 0);  // which way round it idles, and to which side it grabs
        auto& faze = ruka->field("faze", 0);
        return [&, this] {
            if (isOddCycle()) {
                if (const Model* prey = fishOverJar()) {
                    if (cinnost != grabbing) faze = 0;
                    cinnost = grabbing;
                    smer = prey->isLeft() ? 0 : 1;
                } else if (cinnost == grabbing) {
                    cinnost = idling;
                    faze = 0;
                }
                moveHand(cinnost, smer, faze);
            }
            ruka->updateAnim();
        };
    }

    // Of two fish within its reach, the lower one.
    const Model* fishOverJar() const {
        const auto isOver = [&](const Model* fish) {
            return xdist(ruka, fish) == 0 && isRange(ydist(ruka, fish), 1, 9);
        };
        if (!isOver(small)) return isOver(big) ? big : nullptr;
        return isOver(big) && big->Y > small->Y ? big : small;
    }

    void moveHand(Value& cinnost, Value& smer, Value& faze) {
        auto& afaze = ruka->afaze;
        if (cinnost == grabbing) {
            faze = 1 - faze;
            afaze = 8 + faze + 2 * smer;
        } else if (cinnost == flickering) {
            afaze = odd(--faze) ? 7 : 0;
            if (faze == 0) cinnost = idling;
        } else if (chance(2)) {
            cinnost = flickering;
            afaze = 0;
            faze = 2 * (2 + random(3));
        } else {
            if (chance(3)) smer = 1 - smer;
            faze = (faze + (smer == 0 ? 1 : 6)) % 7;
            afaze = faze;
        }
    }
};

}  // namespace experiments
