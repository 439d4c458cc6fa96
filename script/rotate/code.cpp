// A rod that drops into its socket powers the floor: the rollers turn ever faster, until the lights go out.
#include <utility>

#include "rollers.h"
#include "script/share/dark_heads.h"

namespace rotate {

// The steps of the blackout, one a cycle from the failure on.
enum Blackout { notYet = 0, failed = 1, dark = 2, thingsReturn = 100, lightReturns = 105, musicReturns = 109, over };

struct Rotate : RotateModels {
    static constexpr int SOCKET_Y = 10, STAGE_CYCLES = 48, LAST_FLICKER = 13;

    std::optional<Rollers> rollers;
    bool neztmaveno = true;  // the room has yet to be darkened
    bool musicPlays = false;

    std::vector<Update> prog_init() override {
        setMusic(true);
        addDarkHeads(*this);
        return {prog_init_room()};
    }

    Update prog_init_room() {
        rollers.emplace(*this);
        tma->setEffect("invisible");
        auto& energie = room->field("energie", 0);       // the stage of power, 1 to 6; 0 without any
        auto& jevidet = room->field("jevidet", notYet);  // the step of the blackout

        return [&, this, charge = charging(energie, jevidet)] {
            const bool isFloorOn = jevidet == notYet || jevidet == over;
            if (isRestored()) {
                neztmaveno = true;
                setMusic(isFloorOn);
            }
            if (neztmaveno && tyc->afaze == SPENT && tyc->Y == SOCKET_Y) showSpentRod();
            if (isFloorOn) {
                if (tyc->Y == SOCKET_Y && tyc->afaze != SPENT) charge();
                rollers->turn();
            } else {
                blackout(jevidet++, energie);
            }
            if (jevidet == dark) tma->setEffect("invisible");
        };
    }

    // One cycle of the rod in its socket.
    Update charging(Value& energie, Value& jevidet) {
        auto& rychlost = tyc->field("rychlost");    // the step of its flicker
        auto& pocitadlo = tyc->field("pocitadlo");  // cycles left in this stage
        auto& bliksmer = tyc->field("bliksmer");    // the direction of its flicker

        return [&, this] {
            const auto enter = [&](const PowerStage& stage) {
                rychlost = stage.flicker;
                rollers->enter(stage);
            };
            if (tyc->afaze == 0) {
                tyc->talk("tyc-pauau");
                pocitadlo = STAGE_CYCLES + 1;
                energie = 1;
                enter(STAGES.front());
                rollers->powerUp();
            }
            if (pocitadlo == 0) {
                if (energie < std::ssize(STAGES)) ++energie;
                const auto next = std::ranges::find_if(STAGES, [&](auto& stage) { return stage.flicker > rychlost; });
                if (next != STAGES.end()) {
                    enter(*next);
                } else {
                    jevidet = failed;
                    tma->setEffect("none");
                    setMusic(false);
                }
                pocitadlo = STAGE_CYCLES;
            }
            --pocitadlo;
            if (tyc->afaze <= 1) bliksmer = 1;
            else if (tyc->afaze == LAST_FLICKER) bliksmer = -1;
            tyc->afaze += bliksmer * rychlost;
            tyc->updateAnim();
        };
    }

    void blackout(int step, Value& energie) {
        if (step < thingsReturn) {
            if (neztmaveno) setBackground("tma.png");
            ztmavfg();
        } else if (step == thingsReturn) {
            energie = 0;
            showThings();
            setBackground("tma.png");
        } else if (step < lightReturns) {
            if (std::exchange(neztmaveno, false)) setBackground("tma.png");
        } else if (step == lightReturns) {
            setBackground("pozadi.jpg");
        } else if (step == musicReturns) {
            setMusic(true);
        }
    }

    // One cycle of darkness, in which nothing is seen but the fish.
    void ztmavfg() {
        showDarkHeads(*this);
        if (!std::exchange(neztmaveno, false)) return;
        for (Model* model : getModelsTable())
            if (model != small && model != big && model != tma) model->setEffect("invisible");
    }

    // All but the lights, which wait for the floor.
    void showThings() {
        rollers->showAtRest();
        tyc->afaze = SPENT;
        tyc->field("rychlost") = 0;
        showSpentRod();
        for (Model* model : {tyc, ocel1, ocel2, ocel3, room}) model->setEffect("none");
    }

    void showSpentRod() {
        tyc->setViewShift(-1, 0);
        tyc->updateAnim();
    }

    void setMusic(bool plays) {
        if (std::exchange(musicPlays, plays) == plays) return;
        if (plays) host->sound_playMusic("music/rybky03.ogg");
        else host->sound_stopMusic();
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Rotate>(opening); }

}  // namespace rotate
