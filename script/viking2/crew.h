// Those on board who speak when the room gives them the word: the chief, the two who quarrel, the two who keep
// asking, and the figurehead.
#pragma once

#include "stern.h"

namespace viking2 {

struct Crew : Stern {
    // What a speaker's field holds while a planned line of his plays.
    enum { chiefTalks = 210, beardTalks = 230, braidsTalks = 240, braidsHums = 241, figureheadTalks = 116 };
    // The field `cinnost` of the two who keep asking.
    enum { aboutToAsk = -1, idle = 0, asking = 1, fidgeting = 2 };

    // One of 1 to `count`; in place of the same as last time, the spare one behind them.
    int drawAnother(Value& last, int count) { return last = 1 + randomOrSpare(count, last - 1); }

    Update prog_init_viking1() {
        auto& cinnost = viking1->field("cinnost", idle);
        return [&, this] {
            if (cinnost == chiefTalks || chance(5)) viking1->afaze = random(3);
            viking1->updateAnim();
        };
    }

    Update prog_init_viking3() {
        auto& cinnost = viking3->field("cinnost", idle);
        return [&, this] { viking3->showPhase(blinking(cinnost == beardTalks ? 2 * random(2) : 0, 5)); };
    }

    Update prog_init_viking4() {
        auto& cinnost = viking4->field("cinnost", idle);
        return [&, this] {
            int face = 0;
            if (cinnost == braidsTalks) face = stammer(int(viking4->afaze) / 2);
            if (cinnost == braidsHums) face = 3;
            viking4->showPhase(blinking(2 * face, 5));
        };
    }

    // The stammerer's next face: 0 and 1 alternate while the words flow, 2 and 3 while he is stuck.
    int stammer(int face) {
        if (isEvery(2)) return face;
        if (face < 2) return chance(20) ? 2 + random(2) : 1 - face;
        return chance(35) ? random(2) : 5 - face;
    }

    // The coward and the impatient one look alike, but the coward blinks more.
    int askingFace(int blinkChance) {
        const int face = 2 + 2 * random(2);
        return face == 2 && chance(blinkChance) ? 1 + 2 * random(2) : face;
    }

    // What both do when they aren't asking: a short fidget after each question, and now and then without one.
    Update fidgets(Model* viking, int blinkChance) {
        auto& cinnost = viking->field("cinnost", idle);
        auto& faze = viking->field("faze", 0);  // the step within a state
        auto &delay = viking->field("delay"), &afaze = viking->afaze;
        return [&, this, blinkChance] {
            if (cinnost == idle) {
                faze = 0;
                if (random(1000) < 3) cinnost = fidgeting;
            } else if (faze == 0) {
                delay = 10 + random(5);
                faze = 1;
            } else if (faze == 1) {
                if (afaze == 3) afaze = 2 + random(2);
                else afaze = chance(blinkChance) ? 1 + 2 * random(2) : 2;
                if (runsOut(delay)) faze = 2;
            } else {
                afaze = 0;
                cinnost = idle;
            }
        };
    }

    Update prog_init_viking5() {
        auto &cinnost = viking5->field("cinnost"), &faze = viking5->field("faze");
        auto& poslhlaska = viking5->field("poslhlaska", 0);  // the question asked last
        auto& pochlasek = viking5->field("pochlasek", 0);    // how many he has asked

        return [&, this, fidget = fidgets(viking5, 10)] {
            if (cinnost != asking) {
                fidget();
            } else if (faze == 0) {
                viking5->afaze = 4;
                viking5->planDialog(0, "dr-5-srab" + std::to_string(drawAnother(poslhlaska, 4)));
                faze = 1;
                ++pochlasek;
            } else if (faze == 1) {
                if (viking5->isTalking()) viking5->afaze = askingFace(20);
                else faze = 2;
            } else {
                for (const int lastStraw : {3, 8, 15, 20, 30, 50})
                    if (pochlasek == lastStraw) room->field("moczbabelcu") = 1;
                cinnost = fidgeting;
                faze = 0;
            }
            viking5->updateAnim();
        };
    }

    Update prog_init_viking2() {
        auto &cinnost = viking2->field("cinnost"), &faze = viking2->field("faze");
        return [&, this, fidget = fidgets(viking2, 7)] {
            if (cinnost == aboutToAsk) {
                viking2->afaze = 2;
                if (viking2->isTalking()) cinnost = asking;
            } else if (cinnost != asking) {
                fidget();
            } else if (viking2->isTalking()) {
                viking2->afaze = askingFace(7);
            } else {
                faze = 0;
                cinnost = fidgeting;
            }
            viking2->updateAnim();
        };
    }

    Update prog_init_hlavadr() {
        auto& mluvi = hlavadr->field("mluvi", 0);  // not 0 while it speaks
        return [&, this] {
            if (getCycles() % 3 == 1) hlavadr->afaze = mluvi == 0 ? 0 : (int(hlavadr->afaze) + 1 + random(2)) % 3;
            hlavadr->updateAnim();
        };
    }
};

}  // namespace viking2
