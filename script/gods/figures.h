// The pictures of the two gods, made up anew in every cycle from hands and face, and the wreck of a sunk ship.
#pragma once

#include <array>

#include "god.h"

namespace gods {

// Uses up one of the hand moves that a god has to make, if it is time for one. Slow ones wait for their beat.
inline bool takeHandMove(const God& god, bool isOnBeat) {
    if (god.cinruky < 0) ++god.cinruky;
    else if (god.cinruky > 0 && isOnBeat) --god.cinruky;
    else return false;
    return true;
}

struct BlueFigure {
    Level& level;
    const God& god;
    Value& xicht = god.model->field("xicht");  // his face

    void update() const {
        const int cycle = level.getCycles();
        changeFace(cycle);
        if (god.mluveni == blueIsWeary || god.mluveni == blueIsOutraged) pose(cycle);
        else gesture(cycle);
        god.model->updateAnim();
    }

    void changeFace(int cycle) const {
        switch (god.mluveni) {
            case silent:
                if ((xicht != 3 && xicht != 4 && xicht != 6 && xicht != 7) || level.chance(4)) {
                    const int face = level.random(6) + 3;
                    xicht = face == 5 || face == 8 ? 3 : face;
                }
                break;
            case blueSulks: keepToFaces(8, 3); break;
            case blueIsWeary: keepToFaces(0, 5); break;
            case blueIsOutraged: keepToFaces(1, 5); break;
            case blueProtests: xicht = xicht == 5 ? 6 : 5; break;
            default:
                if (level.odd(cycle)) xicht = level.random(3);
        }
    }

    // A face and the one after it, drawn anew now and then.
    void keepToFaces(int first, int percent) const {
        if ((xicht != first && xicht != first + 1) || level.chance(percent)) xicht = first + level.random(2);
    }

    // Of the four ordinary positions, one bit is one hand.
    static int xor1(int position) { return position ^ 1; }
    static int xor2(int position) { return position ^ 2; }

    void gesture(int cycle) const {
        if (god.ruka > 3) god.ruka = level.random(4);
        if (god.cinruky == 0) {
            if (level.chance(2)) god.ruka = level.random(4);
        } else if (takeHandMove(god, cycle % 3 == 0)) {
            god.ruka = level.chance(30) ? xor1(god.ruka) : xor2(god.ruka);
        }
        god.model->afaze = int(god.ruka) * 10 + int(xicht);
    }

    void pose(int cycle) const {
        static constexpr std::array borrowed{0, 6, 9};  // position 4 has no pictures of its own
        if (god.ruka < 4 || (level.odd(cycle) && level.chance(30))) god.ruka = 4 + level.random(3);
        god.model->afaze = god.ruka == 4 ? borrowed.at(int(xicht)) : int(god.ruka) * 3 + 25 + int(xicht);
    }
};

struct YellowFigure {
    Level& level;
    const God& god;
    Value& oci = god.model->field("oci", 0);     // his eyes
    Value& pusa = god.model->field("pusa", 0);   // his mouth
    Value& posl = level.room->field("posl", 0);  // the kind of line that he spoke last

    void update() const {
        const int cycle = level.getCycles();
        if (god.mluveni == silent) {
            pusa = 0;
            if (level.chance(3)) oci = level.random(2);
        } else {
            moveMouth(cycle);
            moveEyes();
        }
        moveHands(cycle);
        god.model->showPhase(int(god.ruka) * 12 + int(oci) * 4 + int(pusa));
    }

    void moveMouth(int cycle) const {
        if ((level.odd(cycle) && god.mluveni != yellowTalks) || cycle % 4 == 1)
            pusa = (int(pusa) + (level.random(2) == 1 ? 1 : 2)) % 3;
    }

    void moveEyes() const {
        const bool isFirst = posl != god.mluveni;
        posl = god.mluveni;
        switch (god.mluveni) {
            case yellowTalks:
            case yellowMiss:
                if (isFirst) oci = level.random(3) / 2;
                else if (level.chance(3)) oci = 1 - int(oci);
                break;
            case yellowHit:
            case yellowSunk:
                // The silence between two such lines may have left his eyes at 0, which has no counterpart here.
                if (isFirst || oci == 0) oci = 2 - level.random(3) / 2;
                else if (level.chance(3)) oci = 3 - int(oci);
                break;
            case yellowAdmits:
                if (isFirst) oci = 0;
                break;
            case yellowDenies:
                if (isFirst) oci = 2;
                break;
        }
    }

    void moveHands(int cycle) const {
        if (god.cinruky == 0) {
            if (level.chance(4)) god.ruka = level.random(4);
        } else if (takeHandMove(god, cycle % 2 == 0)) {
            god.ruka = level.randomOrSpare(3, god.ruka);
        }
    }
};

// A picture that sinks through the room, one at a time. Its phase is -1 while none does.
class Wreck {
  public:
    Wreck(Level& level, Model* model) : level(level), model(model) { vanish(); }

    void shinkShip(int phase) {
        if (model->afaze != -1) return;
        model->setEffect("none");
        shiftY = 0;
        shiftX = level.randint(10, 30);
        speedY = 1;
        speedX = level.randint(-1, 1);
        model->showPhase(phase);
    }

    void update() {
        if (model->afaze < 0) return;
        model->setViewShift(shiftX, shiftY);
        shiftY += speedY;
        shiftX += speedX;
        if (shiftY >= level.room->getH()) vanish();
    }

  private:
    void vanish() {
        model->afaze = -1;
        model->setEffect("invisible");
    }

    Level& level;
    Model* model;
    Value &shiftX = model->field("shiftX"), &shiftY = model->field("shiftY");
    Value &speedX = model->field("speedX"), &speedY = model->field("speedY");
};

}  // namespace gods
