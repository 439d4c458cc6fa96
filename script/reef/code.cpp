// A cave-in, a mattress and two snails that have to be moved, and talk about corals now and then.
#include "models.h"

namespace reef {

// Turns the positions of the fish, the mattress, the shell, the mussel and the snails into
// remarks, and animates the shell and the snails. One update watches for the remarks, and three
// more choose pictures. The remarks keep their state in fields of the room, so that one that has
// had its turn stays silent, while the coral talk comes back by the cycle count. The attempt
// number, pokus, makes several remarks rarer as it grows. The picture updates touch none of that
// state.
struct Reef : ReefModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky05.ogg");
        return {prog_init_room(), prog_init_lastura(), prog_init_snek(snek1), prog_init_snek(snek2)};
    }

    Update prog_init_room() {
        // 0 means that the remark is still to come. Up to attempt 4 the draw is always below 4, so
        // it starts at 0; in attempt 8 that happens about half the time.
        auto& mzaval = room->field("mzaval", pokus < 3 || random(pokus) < 4 ? 0 : 1);
        auto& vzaval = room->field("vzaval", 0);
        auto& nezvladnu = room->field("nezvladnu", 0);
        auto& lastu = room->field("lastu", 0);
        auto& matr = room->field("matr", 0);
        auto& rozhovor = room->field("rozhovor", 500 + random(500 + 42 * pokus));  // the cycle of the next coral talk
        auto& snm = room->field("snm", 0);
        auto& nezv = room->field("nezv", 0);
        auto& uz = room->field("uz", 0);
        auto& chud = room->field("chud", random(pokus + 1) > 3 ? 1 : 0);
        auto& vymena = room->field("vymena", 0);  // cycles until a second sight of the snail stack counts; -1 never
        auto& pomv = room->field("pomv", 0);      // sights of the stack so far

        return [&, this] {
            // Tested once a cycle, so several remarks below can still be queued in the same cycle.
            // It also stops the countdown of vymena while someone is talking.
            if (!no_dialog()) return;
            if (bothReady()) {
                const int cycle = getCycles();
                if (mzaval == 0 && small->X > 43 && !small->isLeft()) {
                    // The remark is certain early on and fades with time, to about one in four at
                    // cycle 400. The chance is used up even if she stays silent.
                    if (random(cycle) < 100) addm(4, "uts-m-otresy");
                    mzaval = 1;
                }
                if (vzaval == 0 && big->X > 43 && !big->isLeft()) {
                    addv(2, random(3 + pokus) < 4 ? "uts-v-projet0" : "uts-v-projet1");
                    // Clears the small fish's turn too, so she can speak before him but not after.
                    vzaval = mzaval = 1;
                }
                if (lastu == 0 && big->X < 7 && lastura->X < 3 && lastura->Y == 11) {
                    lastu = 1;
                    addm(11, "uts-m-lastura");
                }
                if (rozhovor <= cycle) {
                    // Counts from the cycle that was due, not from the present one: a talk due at
                    // 600 is followed by one at 7266 or a little later, even if a dialogue held it
                    // up.
                    rozhovor += 6666 + random(42 * pokus);
                    coralTalk();
                }

                const auto eitherSnail = [&](auto&& is) { return is(snek1) || is(snek2); };
                // The mattress is four cells wide, so at X 37 it ends in column 40, right beside
                // the shelf that begins in column 41.
                if (snm == 0 && matrace->X == 37 && eitherSnail([](Model* s) { return s->X > 40 && s->Y == 6; })) {
                    snm = 1;
                    addm(0, "uts-m-snek");
                }
                if (nezv == 0 && eitherSnail([](Model* s) { return s->Y == 13; })) {
                    nezv = 1;
                    addm(2, "uts-m-nezvedneme");
                }
                if (uz == 0 && dvere->Y == 10 && eitherSnail([&](Model* s) { return s->X < dvere->X; })) {
                    uz = 1;
                    addv(6, "uts-v-konecne");
                    if (random(pokus + 6 * chud) < 4) addm(7, "uts-m-chudak");
                    chud = 1;
                }
                if (chud == 0 && eitherSnail([](Model* s) { return s->isMoving(); }) && chance(1)) {
                    chud = 1;
                    addm(5, "uts-m-chudak");
                }
                if (vymena == 0 && snailsAreStacked()) {
                    // The first sight only starts a wait of at least 20 cycles. The remark needs
                    // the stack to be there once the wait is over, and -1 then keeps this test
                    // from passing again.
                    if (pomv == 0) {
                        pomv = 1;
                        vymena = 20 + random(300 + pokus);
                    } else {
                        pomv = 0;
                        vymena = -1;
                        addv(5, "uts-v-poradi");
                    }
                }
            }
            countDown(vymena);
            if (matr == 0 && isReady(small) && dist(small, matrace) < 2) {
                matr = 1;
                addm(7, "uts-m-matrace");
            }
            if (nezvladnu == 0 && small->isOut() && isReady(big) && lastura->X == 11) {
                nezvladnu = 1;
                addv(20, "uts-v-sam");
            }
        };
    }

    // One snail on the other, both on the mattress, in the middle of the cave.
    bool snailsAreStacked() {
        const int top = matrace->Y;
        // With the mattress in row 12, the snails must be in rows 10 and 11. Two snails side by
        // side would both be in row 11 and fail the test for the upper one.
        return isRange(matrace->X, 16, 20) && xdist(matrace, snek1) == 0 && xdist(matrace, snek2) == 0 &&
               min(snek1->Y, snek2->Y) == top - 2 && max(snek1->Y, snek2->Y) == top - 1;
    }

    void coralTalk() {
        addv(10, "uts-v-koraly");
        if (pokus < 4 || random(6) > 0) addm(10, "uts-m-tvorove");
        if (pokus == 1 || random(4) > 0) {
            addv(10, "uts-v-mikroskop");
            addm(10, "uts-m-zivocich");
            if (random(3) > 0) addm(10, "uts-m-zelvy");
            if (random(3) > 0) addm(10, "uts-m-batyskaf");
        }
    }

    Update prog_init_lastura() {
        auto& afaze = lastura->afaze;
        return [&, this] {
            if (afaze == 0) {
                if (chance(1)) afaze = 1;
            } else if (afaze <= 4) {
                if (chance(10)) afaze = random(5);
            } else if (afaze == 5) {
                afaze = 4;
            } else if (chance(10)) {
                afaze = random(2) + 2;
            }
            // Comes after the idle changes so that movement overrides them. A shell going up is
            // set to 4 and back to 5 within the cycle, before updateAnim.
            switch (lastura->dir) {
                case dir_up: afaze = 5; break;
                case dir_down: afaze = 0; break;
                case dir_left: afaze = 6; break;
                case dir_right: afaze = 1; break;
            }
            lastura->updateAnim();
        };
    }

    // Called once for each snail, and the pointer is captured by value because the parameter is
    // gone when the update runs. Movement counts only in phases 0 and 1: it turns 0 into 1 and
    // holds 1 until the snail lies still. At rest the phases can go round from 0 through 2 and 3
    // back to 0.
    Update prog_init_snek(Model* snek) {
        return [this, snek] {
            auto& afaze = snek->afaze;
            const bool moves = snek->isMoving();
            switch (afaze) {
                case 0:
                    if (moves) afaze = 1;
                    else if (chance(2)) afaze = 2;
                    break;
                case 1:
                    if (!moves && random(15) == 1) afaze = 2;
                    break;
                case 2: {
                    const int draw = random(20);
                    if (draw == 1) afaze = 1;
                    else if (isRange(draw, 2, 4)) afaze = 3;
                    break;
                }
                case 3:
                    if (chance(20)) afaze = 0;
                    break;
            }
            snek->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Reef>(opening); }

}  // namespace reef
