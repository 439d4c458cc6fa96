// A gondola where something is always ringing, and a polite snail that expects a call.
#include "devices.h"

namespace bathyscaph {

struct Bathyscaph : BathyscaphModels {
    std::optional<Devices> devices;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky07.ogg");
        return {prog_init_room(), prog_init_dhled(), prog_init_snek(), prog_init_ibudik(), prog_init_mikroskop()};
    }

    Update prog_init_room() {
        devices.emplace(*this, pokus);
        return [this, fishRemarks = initFishRemarks(), snailRemarks = initSnailRemarks()] {
            devices->update();
            fishRemarks();
            snailRemarks();
        };
    }

    Update initFishRemarks() {
        auto& nemam = room->field("nemam", 200);  // quiet cycles until he may offer to stop the noise
        auto& mikros = room->field("mikros", 0);  // she has admired the microscope
        auto& odsud = room->field("odsud", 0);    // she has found the receiver out of reach
        auto& teduz = room->field("teduz", 0);    // he has enjoyed the silence

        return [&, this] {
            if (!isQuiet()) return;
            if (getCycles() == 20 && random(pokus) < 3) {
                addm(5, "bat-m-tohle");
            } else if (mikros == 0 && dist(small, mikroskop) < 3 && mikroskop->isMoving() && random(10) == 1) {
                mikros = 1;
                addm(6, "bat-m-mikro");
            } else if (odsud == 0 && zluty->X > 32 && dist(small, zluty) < 4 && random(30) == 1) {
                odsud = 1;
                addm(7, "bat-m-sluch");
            } else if (teduz == 0 && devices->aktivni == finished && random(70) == 1) {
                teduz = 1;
                addv(8, "bat-v-klid");
            } else if (nemam > 0) {
                --nemam;
            } else if (devices->aktivni == clockRings && random(100) == 1) {
                nemam = 200 + random(200);
                addv(1, "bat-v-vyp");
            } else if (const Model* receiver = devices->ringing(); receiver && random(100) == 1) {
                nemam = 200 + random(200);
                addv(1, dist(small, receiver) < dist(big, receiver) ? "bat-v-zved1" : "bat-v-zved0");
            }
        };
    }

    Update initSnailRemarks() {
        auto& uhnu = room->field("uhnu", 500 + random(500));  // cycles until the snail may offer to move aside

        return [&, this] {
            if (no_dialog()) {
                if (devices->pronej == 0 && devices->ringing() && random(30) == 1) {
                    devices->pronej = random(100);
                    snailSays(3, oneOf("bat-s-prome", 3));
                } else if (uhnu == 0 && isLull()) {
                    uhnu = 300 + random(300);
                    offerToMove();
                }
            }
            countDown(uhnu);
        };
    }

    bool isLull() const { return devices->aktivni == finished || (devices->aktivni == idle && devices->poc > 30); }

    int snailOffers = 0;

    void offerToMove() {
        const int offer = random(4);
        // Offer 1 harks back to an earlier one, so it can't come first.
        if (offer != 1 || snailOffers > 0) snailSays(12, "bat-s-snek" + std::to_string(offer));
        ++snailOffers;
    }

    void snailSays(int delay, const std::string& line) { planDialogSet(delay, line, 111, snek, "mluvi"); }

    Update prog_init_dhled() {
        auto& padal = dhled->field("padal", 0);  // 1 while it falls, 2 to 4 while it shows that it has landed
        return [&, this] {
            if (padal == 4) {
                dhled->afaze = 0;
                padal = 0;
            } else if (padal >= 2) {
                ++padal;
            } else if (dhled->dir == dir_down) {
                padal = 1;
            } else if (padal == 1) {
                dhled->afaze = 1;
                padal = 2;
            }
            dhled->updateAnim();
        };
    }

    Update prog_init_snek() {
        auto& mluvi = snek->field("mluvi", 0);  // it speaks
        return [&, this] { snek->showPhase(isOddCycle() && mluvi != 0 ? random(2) : 0); };
    }

    Update prog_init_ibudik() {
        return [this] { ibudik->showPhase(isOddCycle() && ibudik->isTalking() ? 1 : 0); };
    }

    Update prog_init_mikroskop() {
        auto& poc = mikroskop->field("poc", 0);  // cycles until its next picture
        return [&, this] {
            if (poc > 0) {
                --poc;
            } else {
                mikroskop->afaze = random(3);
                poc = random(6);
            }
            if (mikroskop->isMoving()) poc = 0;
            mikroskop->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Bathyscaph>(opening); }

}  // namespace bathyscaph
