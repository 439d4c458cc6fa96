// The slapstick at the stern, which needs no cue: one viking makes noises until the sleeper beside him strikes,
// and a third finds that funny. The dog pants through it all.
#pragma once

#include "models.h"

namespace viking2 {

// Channels of their own, so that these sounds don't count as the noises that wear on the sleeper.
constexpr int GRUMBLE_CHANNEL = 271, BLOW_CHANNEL = 281;

struct Stern : Viking2Models {
    // The laugher's field `smich`.
    enum { straightFaced = 0, burstsOut = 1, laughing = 2 };
    // The noisy one's field `dostal`; from `struck` it counts up to `dazed`.
    enum { heldBack = -1, noisy = 0, struck = 1, dazed = 5 };
    // The sleeper's field `cinnost`.
    enum {
        asleep = 0,
        glances = 5,
        glancing = 6,
        dozesOff = 7,
        complains = 10,
        complaining = 11,
        warns = 20,
        warning = 21,
        roars = 22,
        windingUp = 23,
        strikes = 24,
        armDown = 25,
        armBack = 26
    };

    // A face with its eyes shut is the phase after it.
    int blinking(int face, int percent) { return chance(percent) ? face + 1 : face; }

    Update prog_init_viking6() {
        auto &smich = viking6->field("smich", straightFaced), &afaze = viking6->afaze;
        return [&, this] {
            if (smich == straightFaced) {
                afaze = blinking(0, 5);
            } else if (smich == burstsOut) {
                host->game_killPlan();
                viking6->planDialog(0, "dr-6-checheche");
                smich = laughing;
            } else if (viking6->isTalking()) {
                afaze = afaze == 2 ? 3 : 2;
            } else {
                afaze = 0;
                smich = straightFaced;
                room->field("chechtoni") = 1;
            }
            viking6->updateAnim();
        };
    }

    Update prog_init_viking7() {
        auto &dostal = viking7->field("dostal", heldBack), &afaze = viking7->afaze;
        auto& otrne = viking7->field("otrne");  // cycles until he may recover from a blow
        afaze = 1;

        return [&, this] {
            if (dostal == noisy) {
                if (viking7->isTalking()) {
                    afaze = afaze == 1 ? 2 : 1;
                } else {
                    afaze = 1;
                    if (chance(10)) viking7->talk("dr-7-sm" + std::to_string(1 + random(8)));
                }
            } else if (dostal == dazed) {
                countDown(otrne);
                if (host->model_isTalking(GRUMBLE_CHANNEL)) {
                    afaze = blinking(3 + 2 * random(2), 7);
                } else {
                    afaze = blinking(3, 7);
                    if (otrne == 0) dostal = noisy;
                    else if (chance(3)) host->model_talk(GRUMBLE_CHANNEL, "dr-7-brble" + std::to_string(1 + random(5)));
                }
            } else if (dostal >= struck) {
                afaze = 0;
                if (++dostal == dazed) {
                    otrne = 600 + random(1200);
                    viking6->field("smich") = burstsOut;
                }
            }
            viking7->updateAnim();
        };
    }

    Update prog_init_viking8() {
        auto& nervozita = viking8->field("nervozita", 0);  // cycles of noise put up with; 0 asks for new limits
        auto& mira0 = viking8->field("mira0");             // at how many he glances up,
        auto& mira1 = viking8->field("mira1");             // complains,
        auto& mira2 = viking8->field("mira2");             // and strikes
        auto &cinnost = viking8->field("cinnost", asleep), &delay = viking8->field("delay");

        // He doesn't interrupt a conversation, but swallows his anger for a little longer.
        const auto speakUp = [&, this](int state) {
            ++nervozita;
            if (no_dialog()) cinnost = state;
            else nervozita -= 20;
        };
        return [&, this, speakUp] {
            if (nervozita == 0) {
                nervozita = 1;
                const int patience = 200 + random(200);
                mira1 = patience;
                mira2 = patience + 150 + random(150);
                mira0 = 90 + random(patience - 80);
            }
            if (viking7->isTalking()) ++nervozita;

            if (cinnost != asleep) {
                sleeperActs(cinnost, delay, nervozita);
            } else if (nervozita == mira1) {
                speakUp(complains);
            } else if (nervozita == mira2) {
                speakUp(warns);
            } else if (nervozita == mira0) {
                ++nervozita;
                cinnost = glances;
            }
            viking8->updateAnim();
        };
    }

    void sleeperActs(Value& cinnost, Value& delay, Value& nervozita) {
        const auto goOn = [&](int state, int phase) {
            cinnost = state;
            viking8->afaze = phase;
        };
        switch (cinnost) {
            case glances:
                delay = 5;
                goOn(glancing, 3);
                break;
            case glancing:
                if (runsOut(delay)) cinnost = dozesOff;
                break;
            case dozesOff: goOn(asleep, 0); break;

            case complains:
                viking8->talk(oneOf({"dr-8-ztichni1", "dr-8-ztichni2"}));
                goOn(complaining, 3);
                break;
            case complaining:
                if (viking8->isTalking()) viking8->afaze = 3 + random(3);
                else goOn(asleep, 0);
                break;

            case warns:
                viking8->talk("dr-8-nenechas");
                goOn(warning, 3);
                break;
            case warning:
                if (viking8->isTalking()) viking8->afaze = 3 + random(3);
                else cinnost = roars;
                break;
            case roars:
                viking8->talk("dr-8-aaa");
                delay = 9;
                goOn(windingUp, 1);
                break;
            case windingUp:
                if (runsOut(delay)) cinnost = strikes;
                break;
            case strikes:
                host->model_talk(BLOW_CHANNEL, "dr-x-buch");
                viking7->field("dostal") = struck;
                nervozita = 0;
                delay = 4;
                goOn(armDown, 2);
                break;
            case armDown:
                if (!runsOut(delay)) break;
                delay = 3;
                goOn(armBack, 1);
                break;
            case armBack:
                if (runsOut(delay)) goOn(asleep, 0);
                break;
        }
    }

    Update prog_init_pesos() {
        enum { liesDown = 0, resting = 1, startsPanting = 2, panting = 3 };
        auto &cinnost = pesos->field("cinnost", liesDown), &delay = pesos->field("delay"), &afaze = pesos->afaze;
        return [&, this] {
            switch (cinnost) {
                case liesDown:
                    afaze = 2;
                    delay = 50 + random(100);
                    cinnost = resting;
                    break;
                case resting:
                    if (runsOut(delay)) cinnost = startsPanting;
                    break;
                case startsPanting:
                    pesos->talk("dr-x-pes", VOLUME_FULL, -1);
                    delay = 20 + random(100);
                    cinnost = panting;
                    break;
                case panting:
                    if (runsOut(delay)) {
                        pesos->killSound();
                        cinnost = liesDown;
                    } else {
                        afaze = afaze == 0 ? 1 : 0;
                    }
                    break;
            }
            pesos->updateAnim();
        };
    }
};

}  // namespace viking2
