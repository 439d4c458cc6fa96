// The first level: the fish teach the controls, give hints, and a steel cylinder boasts.
#include "models.h"

namespace start {

// The two updates work together through fields of trubka: the room sets cinnost to 1 to start the
// cylinder's performance, and the cylinder counts it on and puts it back to 0. In return pohnul
// tells the room that the cylinder has been moved sideways.
struct Start : StartModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky04.ogg");
        // The list is evaluated in order, so the room binds to cinnost and pohnul before
        // prog_init_trubka gives them their 0. That is early enough, since both lambdas exist
        // before either runs.
        return {prog_init_room(), prog_init_trubka()};
    }

    Update prog_init_room() {
        auto& qcount = room->field("qcount", 0);                          // cycles until the opening
        auto& qnavod1 = room->field("qnavod1", pokus == 1 ? 110 : 400);   // idle cycles until the tutorial
        auto& qnavod2 = room->field("qnavod2", pokus == 1 ? 500 : 2000);  // or the cycle from which it comes anyway
        auto& uzreklnavod = room->field("uzreklnavod", 0);
        auto& kecyoceli = room->field("kecyoceli", random(100) + 80);  // quiet cycles until the cylinder speaks
        auto& malanemuze = room->field("malanemuze", 0);
        auto& malanepohne = room->field("malanepohne", 0);  // cycles since she asked for help; -2 once he has helped
        auto& tlustoch = room->field("tlustoch", 0);        // his remarks at the chair: 1 and 3 made, 2 back for more
        auto& restrt = room->field("restrt", 0);
        auto& cinnost = trubka->field("cinnost");
        auto& pohnul = trubka->field("pohnul");

        // `boring` lives in the lambda itself, hence `mutable`. A single cycle in which the fish
        // don't both rest sets it back to 0.
        return [&, this, boring = 0]() mutable {
            boring = bothRest() ? boring + 1 : 0;
            // qcount goes on counting after this, so the opening isn't repeated.
            if (++qcount == 3) intro();

            // While the cylinder performs, this block is skipped and the counters in it stand
            // still.
            if (isQuiet() && cinnost == 0) {
                if (qnavod1 > 0 && boring >= qnavod1) {
                    qnavod1 = -1;
                    addm(5, "1st-m-proc");
                    callThePlayer();
                } else if (qnavod2 != -1 && getCycles() >= qnavod2) {
                    qnavod1 = -1;
                    callThePlayer();
                }
                // Here -1 means that the tutorial is due in this very cycle. Afterwards qnavod1 is
                // 600 and qnavod2 is switched off, so a repeat takes 600 idle cycles and no longer
                // depends on the cycle number.
                if (qnavod1 == -1) {
                    qnavod1 = 600;
                    qnavod2 = -1;
                    tutorial();
                    if (uzreklnavod == 0) {
                        uzreklnavod = 1;
                        addv(35, "1st-v-davej");
                        addm(0, "1st-m-nechtoho");
                        addv(5, "1st-v-takdobre");
                    }
                }

                // The first wait is 80 to 179 cycles, later ones 300 to 899. Only cycles that
                // reach this block count.
                if (kecyoceli == 0) {
                    kecyoceli = random(600) + 300;
                    cinnost = 1;
                } else {
                    --kecyoceli;
                }

                if (malanemuze == 0 && pohnul == 0 && small->X == 13) {
                    malanemuze = 1;
                    addm(random(5) + 2, "1st-m-neprojedu");
                }
                if (malanepohne == 0 && pohnul == 0 && small->X == 12 && small->Y >= 10) {
                    malanepohne = 1;
                    addm(0, "1st-m-nepohnu");
                }
                // Counts on from 1 in cycles that reach this block. If the cylinder goes left
                // while the count is below 50, he replies. The -1 lasts only until the next test,
                // which turns it into -2.
                if (malanepohne > 0) {
                    ++malanepohne;
                    if (trubka->dir == dir_left) {
                        if (malanepohne < 50) addv(0, "1st-v-takukaz");
                        malanepohne = -1;
                    }
                }
                // This also happens when she hasn't asked: 0 then becomes -2 directly, which rules
                // out her request above.
                if (malanepohne != -2 && trubka->dir == dir_left) {
                    addm(4, "1st-m-hmmm");
                    malanepohne = -2;
                }

                if (zidlev->X >= 20 && big->X >= 21 && big->Y == 15) {
                    if (tlustoch == 0) {
                        addv(10, "1st-v-nemuzu");
                        if (chance(50)) addv(4, "1st-v-pribral");
                        tlustoch = 1;
                    } else if (tlustoch == 2) {
                        addv(10, "1st-v-posunout");
                        tlustoch = 3;
                    }
                }
                // Column 20 changes nothing: after his first remark he has to go back to 19 or
                // less and return to 21 or more to make the second. At 3 he is done.
                if (big->X < 20 && tlustoch == 1) tlustoch = 2;

                // With the cylinder in column 9 she has to be in column 6 or less. restrt is
                // shared with the test further down, so only one of the two talks about starting
                // again is held.
                if (restrt == 0 && trubka->X <= 9 && small->X <= trubka->X - 3) {
                    restrt = 1;
                    smallIsShutIn();
                }
            }

            // Stands outside the block above, so it needn't wait for the cylinder to finish its
            // performance.
            if (no_dialog() && restrt == 0 && small->isOut() && isReady(big) && big->X <= 23 && zidlev->X >= 20) {
                restrt = 1;
                bigIsLeftBehind();
            }
        };
    }

    void intro() {
        addm(15 + random(5), "1st-m-cotobylo");
        addv(6, "1st-v-netusim");
        addv(random(10) + 10, "1st-v-ven");
        addm(3, "1st-m-pockej");
    }

    // Leaves the small fish busy. tutorial() has to be planned after it, as the caller does in the
    // same cycle, because the release is in there.
    void callThePlayer() {
        planBusy(small, true, 3);
        addm(5, "1st-m-hej");
    }

    // Between the keys and the mouse the player has a hundred cycles to try.
    void tutorial() {
        planBusy(big, true, 4);
        addv(5, "1st-v-navod1");
        planBusy(small, false, 3);
        planBusy(big, false, 1);
        planBusy(small, true, 100);
        planBusy(big, true, 2);
        addm(3, "1st-m-navod4");
        addv(0, "1st-v-navod5");
        addm(2, "1st-m-navod6");
        planBusy(big, false, 3);
        planBusy(small, false, 2);
        addv(20, "1st-v-navod7");
        addm(20, "1st-m-navod8");
    }

    void nameTheKey() {
        if (!chance(50)) return;
        addm(0, "1st-m-backspace");
        addv(0, "1st-v-jedno");
    }

    // Each planBusy with true needs its false later in the plan. The key may go unnamed between
    // them, so the releases must not move into nameTheKey().
    void smallIsShutIn() {
        planBusy(small, true);
        addm(10, "1st-m-pokud");
        planBusy(big, true, 3);
        addv(3, "1st-v-znovu");
        nameTheKey();
        planBusy(small, false, 3);
        addv(5, "1st-v-najit");
        planBusy(big, false);
    }

    // Only the big fish is made busy and released, since the small one is already out.
    void bigIsLeftBehind() {
        addv(30, "1st-v-chyba");
        tellThePlayer(big, 10, "1st-v-nedostanu");
        planBusy(big, true, 50);
        addv(3, "1st-v-stiskni");
        nameTheKey();
        planBusy(big, false);
    }

    // The cylinder wakes up, speaks its line with moving phases, and goes back to rest.
    Update prog_init_trubka() {
        auto& cinnost = trubka->field("cinnost", 0);
        auto& pohnul = trubka->field("pohnul", 0);
        // Needs no start value: states 1 to 4 set it before state 5 reads it.
        auto& delay = trubka->field("delay");
        auto& afaze = trubka->afaze;

        return [&, this] {
            if (trubka->isMovingSideways()) pohnul = 1;
            // One state per cycle, except where one waits. From picture 0, states 1 to 4 climb to
            // 4; state 5 counts 7 down to 0; state 6 shows 5; state 7 flickers between 4 and 5 for
            // 8 cycles; 8 plans the line and 9 lasts while it is spoken.
            switch (cinnost) {
                case 1:
                case 2:
                case 3:
                case 4:
                    ++afaze;
                    delay = 7;
                    ++cinnost;
                    break;
                case 5:
                    if (delay > 0) --delay;
                    else ++cinnost;
                    break;
                case 6:
                    afaze = 5;
                    delay = 8;
                    ++cinnost;
                    break;
                case 7:
                    if (delay > 0) {
                        afaze = chance(10) ? 4 : 5;
                        --delay;
                    } else {
                        ++cinnost;
                    }
                    break;
                case 8:
                    trubka->planDialog(0, "1st-x-ocel");
                    ++cinnost;
                    break;
                case 9:
                    if (trubka->isTalking()) talkingPhase();
                    else ++cinnost;
                    break;
                case 10:
                    // The talk may end on any phase from 4 to 8. Starting from 5 lets the five
                    // steps down in states 11 to 15 end exactly at 0.
                    afaze = 5;
                    ++cinnost;
                    break;
                case 11:
                case 12:
                case 13:
                case 14:
                case 15:
                    --afaze;
                    ++cinnost;
                    break;
                case 16: cinnost = 0; break;
            }
            trubka->updateAnim();
        };
    }

    // Steps about the ring of phases 5 to 8, with 4 now and then in place of 5.
    void talkingPhase() {
        auto& afaze = trubka->afaze;
        // Has to come before the step: from 4 a step down would give 3, which is off the ring.
        if (afaze == 4) afaze = 5;
        if (getCycles() % 3 == 1) {
            afaze += random(2) == 0 ? 1 : -1;
            if (afaze == 4) afaze = 8;
            else if (afaze == 9) afaze = 5;
        }
        if (afaze == 5 && chance(40)) afaze = 4;
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Start>(opening); }

}  // namespace start
