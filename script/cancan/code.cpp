// A pianist plays for as long as the piano is left in peace, and crabs that stand side by side dance the cancan.
#include <array>

#include "models.h"
#include "script/share/cuttlefish.h"

namespace cancan {

struct Cancan : CancanModels {
    static constexpr int CANCAN = 1;  // the only dance that the crabs know

    std::vector<Update> prog_init() override {
        room->field("druh", CANCAN);
        return {prog_init_krab1(),         prog_init_krab(krab2, 20), prog_init_krab(krab3, 30),
                prog_init_krab(krab4, 40), prog_init_klavir(),        wavingCuttlefish(*this, sepie),
                prog_init_rejnok(),        prog_init_sasanka(),       prog_init_big()};
    }

    // The first crab finds the partners and counts the steps for all.
    Update prog_init_krab1() {
        auto& krok = krab1->field("krok", 0);  // the step of the dance, 0 to 7
        const std::array crabs{krab1, krab2, krab3, krab4};
        const std::array muze{&krab1->field("muze"), &krab2->field("muze"), &krab3->field("muze"),
                              &krab4->field("muze")};
        return [&krok, this, crabs, muze, dance = prog_init_krab(krab1, 10)] {
            for (Value* hasPartner : muze) *hasPartner = 0;
            for (size_t i = 0; i < crabs.size(); ++i)
                for (size_t j = i + 1; j < crabs.size(); ++j)
                    if (crabs[i]->Y == crabs[j]->Y && dist(crabs[i], crabs[j]) == 1) *muze[i] = *muze[j] = 1;
            if (isEvery(2)) krok = (krok + 1) % 8;
            dance();
        };
    }

    Update prog_init_krab(Model* krab, int firstWait) {
        auto& ceka = krab->field("ceka", firstWait);  // cycles until it is ready to dance
        auto& muze = krab->field("muze");             // another crab stands right beside it
        auto& krok = krab1->field("krok");
        auto& druh = room->field("druh");
        return [&, this, krab] {
            countDown(ceka);
            if (krab->isMoving() || !klavir->isTalking()) ceka = 20;
            if (muze == 1 && ceka == 0) {
                if (druh == CANCAN) krab->afaze = odd(krok) ? 0 : 6 + krok / 2;
            } else if (krab->afaze > 5 || (isEvery(3) && chance(40))) {
                krab->afaze = random(6);
            }
            krab->updateAnim();
        };
    }

    Update prog_init_klavir() {
        auto& ruce = klavir->field("ruce", 0);  // where the hands are, 0 to 3
        // Below 0 the cycles until the player turns to the audience, above 0 those until he turns back.
        auto& otocka = klavir->field("otocka", -100 - random(100));
        auto& mrknuti = klavir->field("mrknuti", 0);    // cycles of winking that are left
        auto& vyruseni = klavir->field("vyruseni", 0);  // quiet cycles until he gets over a disturbance

        return [&, this] {
            if (klavir->isMoving()) {
                klavir->killSound();
                vyruseni = 20 + random(25);
            }
            if (vyruseni > 0) {
                if (no_dialog() && --vyruseni == 0) strikeUp();
                klavir->afaze = chance(3) ? 8 : 6;
            } else {
                if (!klavir->isTalking()) strikeUp();
                if (otocka > 0 && mrknuti > 0) wink(ruce, otocka, mrknuti);
                else play(ruce, otocka, mrknuti);
                if (otocka == 0) otocka = -150 - random(300);
            }
            klavir->updateAnim();
        };
    }

    void strikeUp() { klavir->talk("kan-klavir-music", VOLUME_LOW, -1); }

    void wink(Value& ruce, Value& otocka, Value& mrknuti) {
        ruce = ruce == 0 ? 2 : ruce == 2 ? 0 : 2 * random(2);
        klavir->afaze = ruce == 0 ? 8 : 9;
        --mrknuti;
        --otocka;
    }

    void play(Value& ruce, Value& otocka, Value& mrknuti) {
        ruce = (ruce + random(3) + 1) % 4;
        if (otocka > 0) {
            klavir->afaze = 4 + ruce;
            if (chance(7)) mrknuti = 1 + random(4);
            --otocka;
        } else {
            klavir->afaze = ruce;
            if (++otocka == 0) {
                otocka = 50 + random(10);
                mrknuti = 0;
            }
        }
    }

    Update prog_init_rejnok() {
        auto& pozice = rejnok->field("pozice", 0);  // the wave of its fins, 0 to 5
        auto& nespi = rejnok->field("nespi", 0);    // steps for which it stays awake
        return [&, this] {
            if (isEvery(2) || nespi > 20) {
                pozice = (pozice + 1) % 6;
                if (rejnok->isMoving()) nespi = 20 + random(60);
                rejnok->afaze = pozice;
                if (nespi > 0) {
                    if (!chance(13)) rejnok->afaze += 6;
                    --nespi;
                }
            }
            rejnok->updateAnim();
        };
    }

    Update prog_init_sasanka() {
        auto& noha = sasanka->field("noha", 0);  // the pose of the stalk
        auto& kvet = sasanka->field("kvet", 0);  // and of the flower
        return [&, this] {
            if (isWater(sasanka->X, sasanka->Y - 1)) {
                const int beat = getCycles() % 8;
                noha = beat / 4;
                kvet = beat % 4 == 0 || beat % 4 == 3 ? 1 : 0;
                sasanka->afaze = 4 * noha + kvet + 1;
            } else {
                sasanka->afaze = 1;
            }
            sasanka->updateAnim();
        };
    }

    Update prog_init_big() {
        auto& ptalnyni = big->field("ptalnyni", 0);  // he has asked about this silence
        return [&, this] {
            if (klavir->isTalking()) {
                ptalnyni = 0;
            } else if (ptalnyni == 0 && random(1000) < 15) {
                ptalnyni = 1;
                addv(3, "kan-v-proc");
            }
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Cancan>(opening); }

}  // namespace cancan
