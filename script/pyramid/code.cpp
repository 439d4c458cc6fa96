// A tomb with a blinking pharaoh, a woman on a stele who grows more and more bored, and a worm on the roof.
#include "models.h"

namespace pyramid {

enum PharaohPhase { staring, blinking, jolted };
enum StelePhase { standing, stirring, impatient, weary, wearyAndImpatient, givenUp };

// The worm's counter: a crawl takes it from 0 to the turn test, and it stays at `sliding` all the way down.
enum WormStep { crawlStart = 0, crawlEnd = 28, turnTest = 30, sliding = 32 };
constexpr int CRAWL_PHASES[crawlEnd + 1] = {0, 0, 0, 0, 0, 1, 1, 2, 2, 2, 2, 3, 3, 4, 4,
                                            4, 4, 4, 4, 4, 5, 5, 6, 6, 6, 6, 7, 7, 0};

// The row in which a model is drawn.
int viewY(const Model* model) { return model->Y + model->getViewShift().y; }

void incViewShift(Model* model, int dx, int dy) {
    const Cell shift = model->getViewShift();
    model->setViewShift(shift.x + dx, shift.y + dy);
}

struct Pyramid : PyramidModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky07.ogg");
        return {prog_init_room(), prog_init_faraon(), prog_init_stela(), prog_init_cerv()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod");  // 0 while the intro is to come; no value in an attempt without one
        if (chance(70) || pokus == 1) uvod = 0;
        auto& hodinky = room->field("hodinky", 0);    // the bored woman was talked about
        auto& cervik = room->field("cervik", 0);      // the question about the worm was answered
        auto& desticky = room->field("desticky", 0);  // the tablets were read

        return [&, this] {
            if (!isQuiet()) return;
            if (uvod == 0) {
                intro();
                uvod = 1;
            } else if (hodinky == 0 && look_at(small, stela) && isRange(small->Y, 15, 20) && womanLooksBored()) {
                steleTalk();
                hodinky = 1;
            } else if (look_at(small, cerv) && cervik == 0 && abs(small->Y - viewY(cerv)) <= 1 && chance(4)) {
                addm(0, "pyr-m-plaz");
                if (chance(50)) {
                    addv(random(5), "pyr-v-druha");
                    cervik = 1;
                }
            } else if (faraon->afaze == jolted && big->isMoving() && faraon->isMoving() && host->level_isNewRound() &&
                       chance(20)) {
                addv(0, "pyr-v-sfing");
                adddel(10);
            } else if (desticky == 0 && chance(3) && (canRead(deska1) || canRead(deska2) || canRead(deska3))) {
                addm(0, "pyr-m-dest");
                addv(random(15), "pyr-v-sbohem");
                desticky = 1;
            }
        };
    }

    void intro() {
        if (chance(33)) {
            addm(10 + random(20), "pyr-m-kam");
        } else if (chance(50)) {
            addv(30 + random(30), "pyr-v-vsim");
        } else {
            addm(10 + random(20), "pyr-m-kam");
            addv(random(40), "pyr-v-vsim");
        }
    }

    bool womanLooksBored() const {
        return stela->afaze == impatient || stela->afaze == wearyAndImpatient || stela->afaze == givenUp;
    }

    void steleTalk() {
        addm(0, "pyr-m-nudi");
        addv(2 + random(3), "pyr-v-sark");
        if (chance(50)) addm(random(5), "pyr-m-comy");
        if (chance(50)) addm(random(5), "pyr-m-zkus");
        if (chance(50)) addm(random(5), "pyr-m-nic");
    }

    // The small fish has the tablet right before her nose, and it lies still.
    bool canRead(const Model* tablet) const {
        return look_at(small, tablet) && small->Y == tablet->Y && dist(small, tablet) < 2 && !tablet->isMoving();
    }

    Update prog_init_faraon() {
        auto& delay = faraon->field("delay", 100 + random(200));
        auto& afaze = faraon->afaze;
        return [&, this] {
            if (faraon->isMoving()) {
                delay = 15 + random(20);
                afaze = jolted;
            }
            if (delay > 0) {
                --delay;
            } else if (afaze == staring) {
                delay = 20 + random(20);
                afaze = blinking;
            } else {
                delay = 100 + random(200);
                afaze = staring;
            }
            faraon->updateAnim();
        };
    }

    Update prog_init_stela() {
        auto& konstanta = stela->field("konstanta", 10);  // the factor of the long waits
        auto& faze = stela->field("faze", 0);             // the next step of her schedule
        auto& delay = stela->field("delay", 0);
        return [&, this] {
            if (stela->isMoving()) {
                stela->afaze = standing;
                delay = faze = 0;
            }
            if (delay > 0) --delay;
            else delay = steleStep(faze++, konstanta);
            stela->updateAnim();
        };
    }

    // Sets the woman's picture for a step of her schedule and tells how long to wait for the next one.
    int steleStep(int step, const Value& factor) {
        const auto show = [&](StelePhase phase, int wait) {
            stela->afaze = phase;
            return wait;
        };
        switch (step) {
            case 0: return factor * (50 + random(30));
            case 1:
            case 3:
            case 5:
            case 7:
            case 9:
            case 11: return show(stirring, 0);
            case 2:
            case 6:
            case 10: return show(impatient, 20 + random(30));
            case 4: return show(standing, factor * (30 + random(20)));
            case 8: return show(standing, factor * (20 + random(10)));
            case 12: return show(standing, factor * (5 + random(5)));
            case 13: return show(weary, factor * (30 + random(20)));
            case 14:
            case 16: return show(wearyAndImpatient, 20 + random(30));
            case 15: return show(weary, factor * (20 + random(10)));
            case 17: return show(weary, factor * (5 + random(5)));
            default: return show(givenUp, 30000);
        }
    }

    // The worm keeps its cells: only its picture crawls up the slope and slides down again.
    Update prog_init_cerv() {
        auto& stav = cerv->field("stav", -5);
        auto& mez = cerv->field("mez", random(15));  // the row that it is heading for
        return [&, this] {
            if (stav < sliding) ++stav;
            if (stav == turnTest) {
                if (viewY(cerv) > mez) stav = crawlStart;
                else mez += 2 + random(19 - mez);
            }
            const int step = stav;
            if (step >= crawlStart && step <= crawlEnd) cerv->afaze = CRAWL_PHASES[step];
            if (step == crawlEnd) {
                incViewShift(cerv, -1, -1);
            } else if (step == sliding && viewY(cerv) < mez) {
                incViewShift(cerv, 1, 1);
            } else if (step == sliding) {
                stav = crawlStart;
                mez = random(mez - 2);
            }
            cerv->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Pyramid>(opening); }

}  // namespace pyramid
