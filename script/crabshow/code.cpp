// The big fish cries to be let out, a crab treads two balls, and a shrimp and a small crab copy its every look.
#include "models.h"

namespace crabshow {

enum Grimace { idle, starting, running };
// The crab's eyes have the first three places; its roaming gaze passes the middle once more on its way back.
enum Gaze { left, middle, right, middleAgain };

constexpr int REPEATED_CRY = 2, TWO_LINE_CRY = 3;

// One step forward or back among the four phases of a ball or of the gaze.
void turn(Value& phase, int step) { phase = (phase + step + 4) % 4; }

// A ball turns the way it is pushed. False when it does not move sideways.
bool roll(Model* ball) {
    if (!ball->isMovingSideways()) return false;
    turn(ball->afaze, ball->dir == dir_left ? -1 : 1);
    return true;
}

struct Crabshow : CrabshowModels {
    // Each follows what the one before has done in this cycle: the balls, the crab, the shrimp, the small crab.
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky04.ogg");
        return {prog_init_room(),
                prog_init_drzka(),
                prog_init_treadBall(lbalon, 0, 1),
                prog_init_treadBall(rbalon, 5, -1),
                prog_init_balon1(),
                prog_init_plainBall(balon2),
                prog_init_plainBall(balon3),
                prog_init_krab(),
                prog_init_shrimp(),
                prog_init_krabik()};
    }

    // The countdowns count quiet cycles; a talk is due at 0 and over at -1.
    Update prog_init_room() {
        auto& uvod = room->field("uvod", 10 + random(10));              // until his next cry
        auto& poslvykrik = room->field("poslvykrik", -1);               // which cry was the last
        auto& pocetvykriku = room->field("pocetvykriku", 0);            // cries so far
        auto& venku = room->field("venku", 1);                          // 0: he is free and not yet greeted
        auto& obaloncich = room->field("obaloncich", random(20) + 40);  // until the ball remark, while one moves
        auto& omeste = room->field("omeste", random(2));                // 0: the city remark may come
        auto& okrabech = room->field("okrabech", 0);                    // 0: the crab talk may come
        auto& osose = room->field("osose", random(4000) + 3000);        // until the statue talk
        auto& opocitech = room->field("opocitech", -1);                 // until the talk about feelings
        if (pokus > 1 && chance(50)) opocitech = random(1500) + 1000;

        return [&, this] {
            if (!isQuiet()) return;
            if (uvod > 0 && cihla->isAtStart()) {
                --uvod;
            } else if (uvod > 0) {
                uvod = -1;
                venku = 0;
            }
            countDown(osose, opocitech);
            if (obaloncich > 0 && isAnyMoving({balon1, balon2, balon3, lbalon, rbalon})) --obaloncich;

            if (uvod == 0) {
                uvod = 100 + random(200);
                poslvykrik = cry(++pocetvykriku, poslvykrik);
            } else if (venku == 0) {
                venku = 1;
                addmOneOf(random(10) + 10, "sec-m-ven", 2);
            } else if (obaloncich == 0) {
                obaloncich = -1;
                addm(5, "sec-m-balonky");
            } else if (omeste == 0 && random(3000) == 0) {
                omeste = 1;
                addv(10, "sec-v-mesto");
            } else if (okrabech == 0 && random(2000) == 0) {
                okrabech = 1;
                crabTalk();
            } else if (osose == 0) {
                osose = -1;
                statueTalk();
            } else if (opocitech == 0) {
                opocitech = -1;
                feelingsTalk();
            }
        };
    }

    // Plans the cry of this number, never the same as the last, and tells which it is.
    int cry(int number, int last) {
        const int variant = randomOrSpare(REPEATED_CRY, last);
        if (number == 5 || number == 11 || number == 16) {
            addv(3, "sec-v-zavreny");
            addm(10, "sec-m-kamen");
            return TWO_LINE_CRY;
        }
        addv(3, "sec-v-ven" + std::to_string(variant));
        return variant;
    }

    void crabTalk() {
        addm(20, "sec-m-krab");
        addv(10, "sec-v-ktery");
        addmOneOf(5, "sec-m-dole", 2);
        addvOneOf(5 + random(20), "sec-v-normalni", 2);
    }

    void statueTalk() {
        addv(40, "sec-v-socha");
        addm(random(10) + 4, "sec-m-situace");
        adddel(random(15) + 5);
        planSet(drzka, "cinnost", starting);
    }

    void feelingsTalk() {
        addv(20, "sec-v-pocit");
        addm(5, "sec-m-pocity");
        addv(0, "sec-v-pockej");
        addv(random(30) + 40, "sec-v-oci");
        addm(4, "sec-m-program");
    }

    Update prog_init_drzka() {
        auto& cinnost = drzka->field("cinnost", idle);  // how far it is with its one grimace
        return [&, this] {
            if (cinnost == starting) {
                setanim(drzka, "a5d2a10d11a11d4a10d4a11d4a10d4a11d4a10d?20-40a9");
                cinnost = running;
            } else if (cinnost == running) {
                goanim(drzka);
            }
            drzka->updateAnim();
        };
    }

    // A ball that spins while the leg in that column of the crab stands on it.
    Update prog_init_treadBall(Model* ball, int legColumn, int sense) {
        auto& beh = krab->field("beh");
        return [&beh, this, ball, legColumn, sense] {
            if (!roll(ball) && isAt(krab, int(ball->X) - legColumn, int(ball->Y) - 3)) {
                turn(ball->afaze, sense);
                beh = 1;
            }
            ball->updateAnim();
        };
    }

    Update prog_init_balon1() {
        auto& pauza = balon1->field("pauza", random(200));  // cycles of rest; below 0, of turning by itself
        return [&, this] {
            if (!roll(balon1) && pauza == 0) pauza = random(320) - 60;
            if (pauza < 0) {
                turn(balon1->afaze, 1);
                ++pauza;
            } else {
                --pauza;
            }
            balon1->updateAnim();
        };
    }

    static Update prog_init_plainBall(Model* ball) {
        return [ball] {
            roll(ball);
            ball->updateAnim();
        };
    }

    Update prog_init_krab() {
        auto& beh = krab->field("beh", 0);         // a ball under it has turned in this cycle
        auto& oci = krab->field("oci", middle);    // its eyes
        auto& voci = krab->field("voci", middle);  // where they roam when no fish is above
        auto& mrac = krab->field("mrac", 1);       // which of its two faces it makes
        auto& nohy = krab->field("nohy", 1);       // its legs, 0 to 2
        krab->afaze = 10;

        return [&, this] {
            nohy = beh == 1 ? (int(nohy) + 1) % 3 : 1;
            beh = 0;
            if (random(20) == 1) mrac = 1 - mrac;
            if (isOverCrab(small)) {
                oci = gazeAt(small, 0);
            } else if (isOverCrab(big)) {
                oci = gazeAt(big, -1);
            } else if (isOddCycle()) {
                roam(voci);
                oci = voci == middleAgain ? int(middle) : int(voci);
            }
            krab->showPhase(int(oci) + 3 * int(mrac) + 6 * int(nohy));
        };
    }

    bool isOverCrab(const Model* fish) const { return xdist(fish, krab) == 0 && ydist(fish, krab) <= 0; }

    // The middle reaches from `firstMiddle` to 3 columns right of the crab's own.
    Gaze gazeAt(const Model* fish, int firstMiddle) const {
        const int column = fish->X - krab->X;
        return column < firstMiddle ? left : column > 3 ? right : middle;
    }

    void roam(Value& gaze) {
        const int draw = random(11);
        if (draw <= 5) turn(gaze, 1);
        else if (draw == 6) turn(gaze, -1);
        else if (draw == 9) gaze = random(4);
    }

    Update prog_init_shrimp() {
        auto& oci = krab->field("oci");
        auto& voci = krab->field("voci");
        shrimp->afaze = 4;
        return [&, this] {
            if (isOddCycle()) shrimp->afaze = shrimpPhase(oci, voci);
            shrimp->updateAnim();
        };
    }

    int shrimpPhase(int eyes, int gaze) {
        if (eyes == left) return 2;
        if (eyes == right) return 0;
        if (gaze == middle) {
            const int draw = random(10);
            return draw == 0 ? 3 : draw <= 6 ? 4 : 1;
        }
        if (gaze == middleAgain) return random(10) <= 3 ? 3 : 4;
        const int beat = getCycles() % 8 / 2;
        return beat == 0 ? 1 : beat == 2 ? 3 : 4;
    }

    Update prog_init_krabik() {
        auto& spi = krabik->field("spi", 0);  // for how many odd cycles it will still doze
        return [&, this] {
            if (isOddCycle()) {
                if (spi > 0) {
                    krabik->afaze = 1;
                    --spi;
                } else {
                    copyShrimp();
                    if (random(100) == 14) spi = random(30);
                }
            }
            krabik->updateAnim();
        };
    }

    void copyShrimp() {
        switch (shrimp->afaze) {
            case 0: krabik->afaze = 5; break;
            case 1: krabik->afaze = 2; break;
            case 2: krabik->afaze = 4; break;
            case 3: krabik->afaze = 3; break;
            case 4: krabik->afaze = 0; break;
        }
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Crabshow>(opening); }

}  // namespace crabshow
