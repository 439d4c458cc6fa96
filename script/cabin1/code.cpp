// A cabin with a rude parrot's skeleton, an octopus, a skull and a chest. It shakes when the big fish bumps into it.
#include "models.h"
#include "script/share/mates_cabin.h"
#include "script/share/octopus.h"

namespace cabin1 {

struct Cabin1 : Cabin1Models {
    enum { shakeOff = 0, shakeArmed = 1, shakeDone = 2 };
    static constexpr int PARROT_PLANNED = 1, PARROT_TELLING_OFF = 102;
    enum { toldNobody = 0, toldSmall = 1, toldBig = 2, toldEnough = 3 };

    double screenShiftX = 0, screenShiftY = 0;  // in pixels; neither saved nor undone

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky04.ogg");
        return {prog_init_room(), creakingChest(*this, truhla), prog_init_papouch(), Octopus(*this, chobot),
                prog_init_small()};
    }

    void parrotSays(int delay, const std::string& line) { planParrotLine(*this, papouch, delay, line); }

    Update prog_init_room() {
        stdBlackJoke = [] {};  // here only the parrot has anything to say about a death

        auto& nekro = room->field("nekro", 0);  // he has said it
        // Cycles until the talk about the mood of the place, or else about the skull; -1 never.
        auto& atmosf = room->field("atmosf", chance(50) ? random(200) + 100 : -1);
        auto& podiv = room->field("podiv", atmosf >= 0 ? -1 : 20);
        auto& podekovat = room->field("podekovat", 0);      // it is too late for her thanks
        auto& chob = room->field("chob", random(2) + 1);    // which talk about the octopus is to come; 0 none
        auto& truh = room->field("truh", random(40) + 10);  // cycles beside the chest until she wonders about it
        auto& mov = room->field("mov", shakeOff);

        return [&, this] {
            if (!small->isAlive() || !big->isAlive()) {
                if (nekro == 0) parrotSays(6, "k1-pap-karamba");
                nekro = 1;
                return;
            }
            if (chobot->isMoving()) podekovat = 1;
            if (atmosf >= 0 && isDue(atmosf, 20)) atmosphereTalk();
            if (podiv >= 0 && facesSkull() && isDue(podiv, 10)) skullTalk();
            if (podekovat == 0 && small->Y <= 7 && small->X == 17) {
                podekovat = 1;
                if (no_dialog()) {
                    addm(5, "k1-m-diky");
                    addv(3, "k1-v-radose");
                }
            }
            octopusTalk(chob);
            if (truh >= 0 && dist(small, truhla) < 2) chestTalk(truh);
            shake(mov);
        };
    }

    // One step of a countdown, which ends at -1. If somebody talks when it runs out, it is put off by `wait` steps.
    bool isDue(Value& countdown, int wait) {
        if (countdown == 0 && !no_dialog()) countdown += wait;
        return --countdown < 0;
    }

    void atmosphereTalk() {
        addv(50, "k1-v-citis");
        addm(1, "k1-m-kolebku");
        addv(2, "k1-v-cit");
    }

    bool facesSkull() { return xdist(small, lebka) <= 2 && look_at(small, lebka) && !lebka->isMoving(); }

    void skullTalk() {
        addm(20, "k1-m-podivin");
        addv(2, "k1-v-proc");
        addm(2, "k1-m-lebku");
        addv(2, "k1-v-jejeho");
        if (random(2) == 0) addm(5, "k1-m-mysli");
    }

    void octopusTalk(Value& chob) {
        if (chob == 1 && isAt(small, chobot->X + 1, chobot->Y)) {
            chob = 0;
            if (!no_dialog()) return;
            addv(0, "k1-v-opatrne");
            addm(3, "k1-m-tospisona");
        } else if (chob == 2 && look_at(small, chobot) && dist(small, chobot) == 2) {
            chob = 0;
            if (!no_dialog()) return;
            addm(4, "k1-m-chobotnice");
            addv(6, "k1-v-patrila");
            parrotSays(8, "k1-pap-drahousek");
        }
    }

    void chestTalk(Value& truh) {
        if (truh > 0) {
            --truh;
        } else if (!no_dialog()) {
            truh = -10;
        } else {
            truh = -1;
            if (random(2) == 0) {
                addm(0, "k1-m-copak");
                addv(3, "k1-v-kdovi");
                parrotSays(6, "k1-pap-drahokamy");
            } else {
                addm(0, "k1-m-myslis");
                addv(random(10), "k1-v-bedna");
            }
        }
    }

    // The cabin jumps by a cell when he swims into its wall, and glides back.
    void shake(Value& mov) {
        if (mov == shakeOff && chance(1)) mov = shakeArmed;
        if (mov == shakeOff) return;
        if (mov == shakeArmed && big->getTouchDir() != dir_no && room->getTouchDir() != dir_no) {
            const Cell step = getDirShift(room->getTouchDir());
            shiftScreen(CELL_PIXELS * step.x, CELL_PIXELS * step.y);
            if (no_dialog()) {
                mov = shakeDone;
                addm(4, "k1-m-codelas");
                addv(3, "k1-v-promin");
            }
        }
        shiftScreen(-screenShiftX / 10, -screenShiftY / 10);
    }

    void shiftScreen(double x, double y) {
        screenShiftX += x;
        screenShiftY += y;
        host->game_setScreenShift(screenShiftX, screenShiftY);
    }

    Update prog_init_papouch() {
        auto& stav = papouch->field("stav", PARROT_IDLE);
        auto& strcil = papouch->field("strcil", 0);               // he has complained of being pushed
        auto& smalse = papouch->field("smalse", 0);               // he has gloated over a blocked way
        auto& nekoukej = papouch->field("nekoukej", toldNobody);  // whom he has told to go away
        auto& tlustej = papouch->field("tlustej", 0);             // he has called the big fish fat

        const auto tellOff = [&, this](int whom) {
            nekoukej = whom;
            planDialogSet(0, "k1-pap-vodprejskni", PARROT_TELLING_OFF, papouch, "stav");
        };
        const auto remark = [&, this, tellOff] {
            if (strcil == 0 && papouch->isMovingSideways() && random(6) == 0) {
                strcil = 1;
                parrotSays(0, "k1-pap-nestrkej");
            } else if (smalse == 0 && papouch->Y == 18) {
                smalse = 1;
                parrotSays(0, "k1-pap-prekazet");
            } else if (smalse == 0 && hatchPartsTheFish()) {
                smalse = 1;
                parrotSays(0, "k1-pap-prcice");
            } else if (nekoukej == toldNobody && dist(small, papouch) <= 1 && chance(5)) {
                tellOff(toldSmall);
            } else if (nekoukej == toldNobody && dist(big, papouch) <= 1 && chance(5)) {
                tellOff(toldBig);
            } else if (hasObeyed(nekoukej) && chance(25)) {
                parrotSays(0, "k1-pap-noproto");
            } else if (tlustej == 0 && trubka->X >= 13 && trubka->Y == 18) {
                tlustej = 1;
                parrotSays(0, "k1-pap-sestlustej");
                awaitOwnLine(stav);
            } else if (random(250) == 0) {
                planParrotIdleTalk(*this, papouch);
                awaitOwnLine(stav);
            }
        };

        return [&, this, remark] {
            if (stav == PARROT_SPEAKING && nekoukej != toldNobody) nekoukej = toldEnough;
            if (stav == PARROT_SPEAKING || stav == PARROT_TELLING_OFF) papouch->afaze = random(2);
            if (stav == PARROT_IDLE && no_dialog()) remark();
            papouch->updateAnim();
        };
    }

    // The parrot waits for the line he has just planned, but not for ever: it may be dropped before it begins.
    void awaitOwnLine(Value& stav) {
        stav = PARROT_PLANNED;
        planReset(papouch, "stav", PARROT_IDLE);
    }

    // The big fish is above the closed hatch, and the small one below it.
    bool hatchPartsTheFish() { return poklop->Y == 7 && isRange(small->Y, 8, 16) && small->X > 7 && big->Y < 7; }

    bool hasObeyed(int told) {
        return (told == toldSmall || told == toldBig) && dist(told == toldSmall ? small : big, papouch) > 2;
    }

    Update prog_init_small() {
        auto& leb = small->field("leb", 0);  // she has touched the skull before
        return [&, this] {
            const bool pushesSkull = lebka->isMoving() && lebka->dir != dir_down && small->isMoving();
            if (pushesSkull && no_dialog() && (leb == 0 || chance(10)) && host->level_isNewRound()) {
                leb = 1;
                small->talk("k1-m-fuj");
            }
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Cabin1>(opening); }

}  // namespace cabin1
