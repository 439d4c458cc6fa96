// The rollers, the floor that turns them, and the lights under them. It is all pictures: nothing is moved by it.
// A roller's pictures: 0 to 11 its twelve angles, then ever more blurred ones for each stage of power.
#pragma once

#include <algorithm>
#include <array>

#include "models.h"

namespace rotate {

constexpr int ANGLES = 12;
constexpr int SPENT = 14;  // the rod's last picture

struct PowerStage {
    int flicker;           // the rod's step through its pictures, by which the stage is known
    int speed;             // of the rollers, in angles a cycle
    int minfaze, maxfaze;  // the rollers' pictures
};
constexpr std::array<PowerStage, 6> STAGES{
    {{1, 2, 12, 17}, {2, 3, 18, 21}, {3, 4, 22, 24}, {4, 6, 25, 26}, {6, 12, 27, 28}, {12, -12, 29, 30}}};

class Rollers {
  public:
    explicit Rollers(RotateModels& level) : room(level.room), tyc(level.tyc) {
        for (int i = 0; i < RotateModels::ROLLERS; ++i) {
            rollers.push_back({level.valecek[i], level.svetelko[i]});
            level.svetelko[i]->setEffect("invisible");
        }
    }

    // From now on the angle is kept apart from the picture.
    void powerUp() {
        for (const Roller& roller : rollers) {
            roller.rychlost = 1;
            roller.orifaze = roller.model->afaze;
        }
    }

    void enter(const PowerStage& stage) {
        defrychlost = stage.speed;
        minfaze = stage.minfaze;
        maxfaze = stage.maxfaze;
    }

    void showAtRest() {
        for (const Roller& roller : rollers) {
            roller.model->afaze = roller.orifaze;
            roller.model->setEffect("none");
            roller.model->updateAnim();
        }
    }

    // One cycle of the floor.
    void turn() {
        for (const Roller& roller : rollers) roller.otacsmer = 0;
        for (const Roller& roller : rollers) {
            if (isDriven(roller.model)) drive(roller);
            else roller.light->setEffect("invisible");
        }
        for (const Roller& roller : rollers) tocvalec(roller);
    }

  private:
    static constexpr int FLOOR_Y = 9, SOCKET_X = 6, SHAFT_X = 8, SHAFT_BOTTOM_Y = 11;

    struct Roller {
        Model *model, *light;
        Value& otacsmer = model->field("otacsmer", 0);  // its direction in this cycle, 1 or -1; 0 when not driven
        Value& orifaze = model->field("orifaze");       // its true angle while the power is on
        Value& rychlost = model->field("rychlost");     // its own speed
    };

    bool isDriven(const Model* roller) const {
        if (roller->X == SHAFT_X) return roller->Y == SHAFT_BOTTOM_Y;
        return roller->Y == FLOOR_Y && !roller->isMoving() && (roller->X != SOCKET_X || tyc->afaze == SPENT);
    }

    void drive(const Roller& roller) {
        const int x = roller.model->X, y = roller.model->Y;
        nastavvalec(roller, x % 2 != 0 ? 1 : -1);
        roller.light->afaze = energie;
        roller.light->setViewShift(x, y + 1);
        roller.light->setEffect("none");
        roller.light->updateAnim();
    }

    // Gives a direction to a roller and to all that rest on it.
    void nastavvalec(const Roller& roller, int smer) {
        for (const Roller& other : rollers) {
            const Model *upper = other.model, *lower = roller.model;
            if (!upper->isMoving() && upper->X == lower->X && upper->Y + 1 == lower->Y) nastavvalec(other, smer);
        }
        roller.otacsmer = smer;
    }

    // Turns a roller by one cycle.
    void tocvalec(const Roller& roller) {
        Value& afaze = roller.model->afaze;
        if (energie == 0) {
            if (roller.otacsmer != 0) afaze = (afaze + roller.otacsmer + ANGLES) % ANGLES;
        } else if (roller.otacsmer != 0) {
            spin(roller);
        } else if (roller.rychlost != 0) {
            roller.rychlost = slower(roller.rychlost);
            najdiafazi(roller);
        }
        roller.model->updateAnim();
    }

    void spin(const Roller& roller) {
        roller.orifaze = (roller.orifaze + roller.otacsmer * defrychlost + ANGLES) % ANGLES;
        if (roller.rychlost != defrychlost) {
            roller.rychlost = defrychlost;
            return najdiafazi(roller);
        }
        Value& afaze = roller.model->afaze;
        afaze += roller.otacsmer;
        if (afaze > maxfaze) afaze = minfaze;
        else if (afaze < minfaze) afaze = maxfaze;
    }

    // Down through the speeds of the stages, then 1, then 0.
    static int slower(int speed) {
        const auto stage = std::ranges::find(STAGES, speed, &PowerStage::speed);
        if (stage == STAGES.end()) return 0;
        return stage == STAGES.begin() ? 1 : std::prev(stage)->speed;
    }

    // The picture for a roller's angle and speed: the pictures of a stage share the twelve angles evenly.
    static void najdiafazi(const Roller& roller) {
        const int speed = roller.rychlost;
        if (speed == 1) roller.model->afaze = roller.orifaze;
        for (const PowerStage& stage : STAGES)
            if (stage.speed == speed)
                roller.model->afaze = stage.minfaze + roller.orifaze * (stage.maxfaze - stage.minfaze + 1) / ANGLES;
    }

    Model *room, *tyc;
    std::vector<Roller> rollers;
    Value& energie = room->field("energie");
    Value& defrychlost = room->field("defrychlost");  // the speed of a driven roller in this stage
    Value &minfaze = room->field("minfaze"), &maxfaze = room->field("maxfaze");
};

}  // namespace rotate
