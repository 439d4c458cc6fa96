// Another lift, and an old grouch in a cross who shakes his fist at whoever comes near.
#include "models.h"
#include "script/share/elevator.h"

namespace elevator2 {

// What the cross does with its arms while it speaks.
enum Gesture { silent = 0, waving = 101, raging = 102 };

struct Elevator2 : Elevator2Models {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky01.ogg");
        addElevatorRopes(*host, vytah, stroj);
        return {prog_init_room(), winchWheel(vytah, stroj), prog_init_dedek()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);          // the opening is over
        auto& odedkovi = room->field("odedkovi", 0);  // he has pointed the cross out
        auto& ritual = room->field("ritual", 0);      // he has worried about moving it
        auto& ohlavem = room->field("ohlavem", 0);    // she has remarked on the skull
        auto& ohlavev = room->field("ohlavev", 0);    // and he
        auto& blizko = room->field("blizko", 0);      // quiet cycles until the cross again minds being looked at
        auto& jikry = room->field("jikry", 0);        // it has forbidden her to spawn here
        auto& curat = room->field("curat", 0);        // and him to pee
        const auto& pohlse = dedek->field("pohlse");

        return [&, this] {
            if (!isQuiet()) return;
            countDown(blizko);
            const int smallDist = dist(small, dedek), bigDist = dist(big, dedek);

            if (uvod == 0) {
                uvod = 1;
                addm(randint(5, 20), "zd2-m-dalsi");
                addvOneOf(random(5), "zd2-v-odlis", 2);
            } else if (odedkovi == 0 && small->X > 20 && small->Y < 30 && look_at(big, dedek)) {
                odedkovi = 1;
                addv(randint(5, 10), "zd2-v-vlevo");
                addmOneOf(randint(1, 5), "zd2-m-nevid", 2);
            } else if (ritual == 0 && chance(5) && odedkovi == 1 && pohlse == 0) {
                addv(1, "zd2-v-symbol");
                addm(randint(1, 5), "zd2-m-douf");
                ritual = 1;
            } else if (ohlavem == 0 && noticesSkull(small)) {
                ohlavem = 1;
                addm(1, "zd2-m-lebka");
            } else if (ohlavev == 0 && noticesSkull(big)) {
                ohlavev = 1;
                addv(1, "zd2-v-haml");
            } else if (blizko == 0 &&
                       ((smallDist < 5 && look_at(small, dedek)) || (bigDist < 5 && look_at(big, dedek)))) {
                blizko = 100 + random(400);
                shooAway();
            } else if (dedek->isMoving() && chance(2)) {
                cryOut(ritual == 1);
            } else if (smallDist < 3 && bigDist < 3 && chance(1)) {
                protest(randint(2, 6), "zd2-x-nechteme");
            } else if ((smallDist <= 1 || bigDist <= 1) && chance(2)) {
                const std::string line = oneOf({"zd2-x-nechme", "zd2-x-pokoj", "zd2-x-fuj"});
                protest(randint(2, 6), line);
            } else if (smallDist < 3 && look_at(small, dedek) && jikry == 0 && chance(1)) {
                jikry = 1;
                protest(random(3), "zd2-x-neklast");
            } else if (bigDist < 3 && look_at(big, dedek) && curat == 0 && chance(1)) {
                curat = 1;
                protest(random(3), "zd2-x-necurat");
            }
        };
    }

    bool noticesSkull(const Model* fish) { return dist(fish, hlava) < 3 && look_at(fish, hlava) && chance(5); }

    void protest(int delay, const std::string& line, Gesture gesture = raging) {
        planDialogSet(delay, line, gesture, dedek, "mluvi");
    }

    void shooAway() {
        switch (random(3)) {
            case 0: protest(random(3), "zd2-x-hus0", waving); break;
            case 1: protest(random(3), "zd2-x-hus1"); break;
            case 2: protest(random(3), "zd2-x-kricet"); break;
        }
    }

    // The cross threatens the fish with a ritual only when it has overheard that they fear one.
    void cryOut(bool hasOverheard) {
        switch (random(3)) {
            case 0: protest(randint(2, 6), "zd2-x-krik0", waving); break;
            case 1: protest(randint(2, 6), "zd2-x-krik1"); break;
            case 2:
                if (hasOverheard) protest(randint(2, 6), "zd2-x-ritual");
                break;
        }
    }

    Update prog_init_dedek() {
        auto& mluvi = dedek->field("mluvi", silent);
        auto& pohlse = dedek->field("pohlse", 0);              // it has been moved
        auto& mavani = dedek->field("mavani", randint(1, 3));  // cycles for which its arms will stay up

        return [&, this] {
            if (dedek->isMoving()) pohlse = 1;
            if (mavani == 0) {
                dedek->afaze = mluvi == raging ? 1 : 0;
                mavani = randint(1, 3);
            } else if (mluvi == waving || mluvi == raging) {
                dedek->afaze = mluvi == raging ? 2 : 1;
                --mavani;
            } else {
                dedek->afaze = 0;
            }
            dedek->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Elevator2>(opening); }

}  // namespace elevator2
