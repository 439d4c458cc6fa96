// The fish admire the corals and pester a crab that only wants to sleep.
#include "models.h"

namespace corals {

struct Corals : CoralsModels {
    static constexpr int ASLEEP = 0;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky14.ogg");
        return {prog_init_room(), prog_init_valec(), prog_init_krab()};
    }

    Update prog_init_room() {
        auto& zvednout = room->field("zvednout", 0);        // the cylinder was lifted, or he has said that it must be
        auto& uvod = room->field("uvod", random(42) + 14);  // cycles until the corals are admired
        auto& ahojkrabe = room->field("ahojkrabe", 0);      // she has greeted the crab
        auto& pobliz = room->field("pobliz", 0);            // cycles for which a fish has been beside the crab
        auto& nesahat = room->field("nesahat", 0);          // the crab has protested at a push
        auto& bud = room->field("bud", 0);                  // it has complained of being woken
        auto& rozhovor = room->field("rozhovor", 0);        // the fish have wondered what it is good for
        auto& veselit = room->field("veselit", 0);          // she has proposed to cheer it up
        auto& spi = krab->field("spi");
        auto& dopad = krab->field("dopad");

        const auto remark = [&, this] {
            if (zvednout == 0 && dist(big, valec) <= 1 && !big->isMoving() && random(6) == 1 && valec->Y > 14) {
                zvednout = 1;
                addv(4, "re-v-ocel");
            } else if (uvod <= 0) {
                if (spi == ASLEEP) admireCorals();
                uvod = 800 + random(300);
                uvod += random(400);
            } else if (ahojkrabe == 0 && dist(small, krab) <= 1 && random(20) == 1) {
                ahojkrabe = 1;
                addm(1, "re-m-ahoj");
            } else if (spi == ASLEEP && pobliz > 20) {
                spi = 1;
            } else if (bud == 0 && pobliz > random(800)) {
                bud = 1;
                krab->planDialog(2, "re-k-budi");
                if (ahojkrabe == 0 && random(2) == 1) {
                    ahojkrabe = 1;
                    addm(5, "re-m-ahoj");
                }
            } else if (isRange(dopad, 1, 10)) {
                dopad = 1000;
                krab->planDialog(0, "re-k-au");
            } else if (nesahat == 0 && krab->isMovingSideways()) {
                nesahat = 1;
                if (isOddCycle()) bud = 1;
                krab->planDialog(0, "re-k-nesahej");
            } else if (pobliz == random(500) + 30) {
                krab->planDialog(5, odd(pobliz) ? "re-k-spim" : "re-k-otravujete");
            } else if (rozhovor == 0 && pobliz > 1 && random(333) == 1) {
                rozhovor = 1;
                discussCrab();
            } else if (veselit == 0 && spi > ASLEEP &&
                       random(2000 + 100 * pokus) <= 2 * bud + 2 * nesahat + ahojkrabe + rozhovor) {
                veselit = 1;
                addm(10, "re-m-rozveselit");
                addv(7, "re-v-nevsimej");
            }
        };

        return [&, this, remark] {
            if (isQuiet()) remark();
            --uvod;
            if (dist(small, krab) <= 1 || dist(big, krab) <= 1) ++pobliz;
            else pobliz = 0;
            if (isEvery(3000)) rozhovor = 0;
        };
    }

    void admireCorals() {
        const auto say = [this](Model* fish, const char* line) { fish->planDialog(3 + random(9), line); };
        switch (random(10)) {
            case 0: say(small, "re-m-libi2"); break;
            case 1:
            case 2:
            case 6:
                say(big, "re-v-koraly0");
                say(small, "re-m-libi0");
                break;
            case 3:
            case 4:
            case 7:
                say(big, "re-v-koraly1");
                say(small, "re-m-libi1");
                break;
            case 5:
                say(small, "re-m-libi2");
                say(big, "re-v-pokoj");
                break;
            case 8:
                say(big, "re-v-koraly0");
                say(small, "re-m-libi2");
                break;
            case 9:
                say(big, "re-v-koraly1");
                say(small, "re-m-libi0");
                break;
        }
    }

    void discussCrab() {
        addmOneOf(7, "re-m-uzitecny", 2);
        if (isOddCycle()) {
            addv(7, "re-v-obejit");
        } else {
            addv(6, "re-v-nech");
            addv(3, "re-v-nervozni");
        }
    }

    Update prog_init_valec() {
        auto& zvednout = room->field("zvednout");
        return [&, this] {
            if (valec->dir == dir_up) zvednout = 1;
        };
    }

    // Its pictures: 0 still, 1 awake, 2 to 5 talking, 6 to 9 only in a fall.
    Update prog_init_krab() {
        auto& spi = krab->field("spi", ASLEEP);     // awake: the cycles since it woke or last talked
        auto& dopad = krab->field("dopad", 10000);  // cycles since it last fell
        auto& afaze = krab->afaze;

        return [&, this] {
            const bool talks = krab->isTalking();
            if (talks) spi = 1;

            if (spi == ASLEEP) {
                if (!krab->isMoving()) afaze = 0;
                else spi = 1;
            } else if (talks) {
                afaze = getCycles() % 4 + 2;
            } else if (krab->dir == dir_down) {
                afaze = random(9) + 1;
            } else {
                const int drowsiness = random(spi) % 100;
                if (drowsiness == 99) crabFallsAsleep();
                else if (isRange(drowsiness, 20, 25)) afaze = 0;
                else if (isRange(drowsiness, 26, 28)) afaze = random(4) + 2;
                else afaze = 1;
            }

            if (spi > ASLEEP) ++spi;
            if (krab->dir == dir_down) dopad = 0;
            else ++dopad;
            krab->updateAnim();
        };
    }

    // It won't be woken again at once, and what has been said may be said again.
    void crabFallsAsleep() {
        krab->field("spi") = ASLEEP;
        room->field("pobliz") = -14 - random(50);
        for (const char* said : {"ahojkrabe", "nesahat", "bud"})
            if (random(2) == 1) room->field(said) = 0;
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Corals>(opening); }

}  // namespace corals
