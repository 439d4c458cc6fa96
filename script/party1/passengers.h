// The four passengers, who come and go in the cabin's two windows. They never move: only their pictures are shifted.
#pragma once

#include <algorithm>

#include "models.h"
#include "script/share/party_boat.h"

namespace party1 {

enum { vacant = 0, taken = 1 };  // a window

struct Figure {
    Model* model;
    int reversedSide;                             // the strana in which it is drawn mirrored
    Value& cinnost = model->field("cinnost", 0);  // 0 unseen, else the variant of its showing
    Value& okno = model->field("okno");           // the window, 1 or 2
    Value& strana = model->field("strana");       // 0 leftwards, 1 rightwards
    Value& faze = model->field("faze");           // the step of its showing
    Value& delay = model->field("delay");         // cycles left in that step
    Value& afaze = model->afaze;
};

// A figure that walks to and fro between three places: 0 left of the windows, 1 between them, 2 right of them.
struct Walker : Figure {
    Value& kdeje = model->field("kdeje");      // where it is
    Value& kdebude = model->field("kdebude");  // where its pass ends
};

struct Passengers : Party1Models {
    // Entries 1 and 2 tell whether the windows are taken, those from 1000 on count the wobbles of the glasses.
    Value& globpole(int entry) { return (*entries)[entry]; }
    Value* entries = nullptr;

    Update prog_init_frkavec() {
        const Figure blower{frkavec, 1};
        return figureUpdate(
            blower,
            [=, this] {
                blower.okno = random(2) + 1;
                if (!takeWindow(blower)) return;
                blower.cinnost = 1;
                blower.strana = random(2);
            },
            [=, this] { blow(blower); });
    }

    Update prog_init_dama() {
        const Walker lady{{dama, 1}};
        return walkerUpdate(lady, 3, 3, [=, this] {
            const int step = lady.faze;
            if (step < PAUSE) return strollWithPause(lady, 3, 7);
            if (step >= 24) lady.afaze = step <= 27 ? 15 : 6;
            lady.faze = step == 30 ? 7 : step + 1;
        });
    }

    Update prog_init_kapitan() {
        const Walker captain{{kapitan, 0}};
        return walkerUpdate(captain, 2, 2, [=, this] {
            const int step = captain.faze;
            if (step < PAUSE) return strollWithPause(captain, 2, 8);
            if (step <= 27) captain.afaze = step <= 23 ? step - 5 : 42 - step;
            captain.faze = step == 28 ? 8 : step + 1;
        });
    }

    Update prog_init_lodnik() {
        const Walker sailor{{lodnik, 1}};
        return walkerUpdate(sailor, 0, 2, [=, this] {
            if (sailor.cinnost == 1) stroll(sailor, 0, 10, 1);
            else stroll(sailor, 10, 13, 3);
        });
    }

  private:
    static constexpr int PAUSE = 20;  // the first step of the pause that the lady and the captain may make

    void setViewShiftX(Model* figure, const Model* reference, int offset) {
        figure->setViewShift(int(reference->X) + offset - int(figure->X), 0);
    }

    // While it is unseen a figure now and then tries to claim a window; once it has one, it shows step by step.
    Update figureUpdate(const Figure& figure, Update claim, Update show) {
        figure.model->setEffect("invisible");
        return [=, this] {
            if (figure.okno.isSet()) setViewShiftX(figure.model, kabina, figure.okno == 1 ? 2 : 8);
            const bool showing = figure.cinnost != 0;
            showFigure(figure.model, showing, showing && figure.strana == figure.reversedSide);
            if (showing) show();
            else if (random(1000) < 8) claim();
            figure.model->updateAnim();
        };
    }

    bool takeWindow(const Figure& figure) {
        Value& window = globpole(figure.okno);
        if (window != vacant) return false;
        window = taken;
        figure.faze = 0;
        return true;
    }

    // The blower comes up, blows once or more, and gives the window up as he starts to go down.
    void blow(const Figure& blower) {
        constexpr int UP = 5, BREATHING = 6, BLOWING = 7, LEAVING = 9, GONE = 15;
        const int step = blower.faze;
        if ((step == BREATHING || step == BLOWING) && blower.delay > 0) {
            --blower.delay;
            return;
        }
        ++blower.faze;
        if (step <= UP) {
            blower.afaze = step;
            if (step == UP) blower.delay = random(10) + 5;
        } else if (step == BREATHING) {
            blower.afaze = 6;
            blower.delay = 10;
        } else if (step == BLOWING) {
            blower.afaze = 5;
            if (chance(75)) {
                blower.delay = 2 + random(10);
                blower.faze = BREATHING;
            }
        } else if (step == LEAVING) {
            globpole(blower.okno) = vacant;
        } else if (step > LEAVING) {
            blower.afaze = 14 - step;
            if (blower.faze == GONE) blower.cinnost = 0;
        }
    }

    // The two delays are those of the first picture in variants 1 and 2.
    Update walkerUpdate(const Walker& walker, int delay1, int delay2, Update show) {
        walker.kdeje = random(3);
        const auto claim = [=, this] {
            const int place = walker.kdeje;
            const bool rightwards = place == 1 ? random(2) == 1 : place == 0;
            const int goal = rightwards ? place + 1 : place - 1;
            walker.strana = rightwards ? 1 : 0;
            walker.kdebude = goal;
            walker.okno = std::max(place, goal);
            if (!takeWindow(walker)) return;
            walker.cinnost = random(2) + 1;
            walker.delay = walker.cinnost == 1 ? delay1 : delay2;
        };
        return figureUpdate(walker, claim, std::move(show));
    }

    // One cycle of a pass through so many phases, each held for the delay.
    void stroll(const Walker& walker, int firstPhase, int phases, int delay) {
        walker.afaze = firstPhase + int(walker.faze);
        if (walker.delay > 0) {
            --walker.delay;
            return;
        }
        walker.delay = delay;
        if (++walker.faze != phases) return;
        walker.cinnost = 0;
        globpole(walker.okno) = vacant;
        walker.kdeje = walker.kdebude;
    }

    // Variant 2 pauses before the given step, and comes back to it afterwards.
    void strollWithPause(const Walker& walker, int delay, int pauseBefore) {
        const int step = walker.faze;
        stroll(walker, 0, 15, delay);
        if (walker.cinnost == 2 && step != pauseBefore && walker.faze == pauseBefore) walker.faze = PAUSE;
    }
};

}  // namespace party1
