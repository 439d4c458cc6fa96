// The fish ride a lift by pushing it, and take no notice of the ghost that calls to them from a cross.
#include "models.h"
#include "script/share/elevator.h"

namespace elevator1 {

// What the small fish knows of the lift when the big one admires it.
enum RideUp { notSeen, seen, mentioned };

struct Elevator1 : Elevator1Models {
    // Kept on no model: an undo does not make her forget that the lift can go up.
    Value roompole = createArray(1);
    Value& rideUp = roompole[0];

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky01.ogg");
        return {prog_init_room(),  prog_init_vytah(),     winchWheel(vytah, stroj), prog_init_hlavicka(),
                prog_init_dedek(), prog_init_ride(small), prog_init_ride(big)};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);                    // the opening is over
        auto& lebzna = room->field("lebzna", 0);                // the skull has been talked about
        auto& lastura = room->field("lastura", 0);              // and the shell
        auto& jizdam = room->field("jizdam", 3 + random(15));   // cycles of riding after which she sighs; -1 never
        auto& jizdav = room->field("jizdav", 10 + random(50));  // the same for him
        if (pokus > 1) {
            if (chance(30)) uvod = 1;
            if (chance(50)) lastura = 1;
            if (chance(60)) lebzna = 1;
            if (chance(20)) jizdam = -1;
            if (chance(30)) jizdav = -1;
        }
        auto& huhuh = room->field("huhuh", 0);  // the number of the ghost's last call
        const auto &smallRide = small->field("jede"), &bigRide = big->field("jede");

        return [&, this] {
            if (!isQuiet()) return;
            if (uvod == 0) {
                intro();
                uvod = 1;
            }
            if (lastura == 0 && notices(small, shelka)) {
                shellTalk();
                lastura = 1;
            } else if (lebzna == 0 && notices(big, llebka)) {
                addv(20, "zd1-v-lebka");
                addm(random(8), "zd1-m-stejne");
                lebzna = 1;
            } else if (smallRide == jizdam) {
                addm(0, "zd1-m-cesta");
                jizdam = -1;
            } else if (bigRide == jizdav) {
                addv(0, "zd1-v-krecek");
                addm(3, "zd1-m-slap");
                jizdav = -1;
            } else if (random(1000) < 8) {
                huhuh = callAfter(huhuh);
                planDialogSet(5, "zd1-x-huhu" + huhuh, 101, dedek, "mluvi");
            }
        };
    }

    bool notices(const Model* fish, const Model* thing) {
        return look_at(fish, thing) && isRange(ydist(fish, thing), -2, 2) && chance(1);
    }

    void intro() {
        addv(50 + random(20), "zd1-v-civil");
        const int delay = random(10);
        const bool goesUp = rideUp == seen || (rideUp == mentioned && random(2) == 0);
        addm(delay, goesUp ? "zd1-m-tlac" : "zd1-m-dolu");
        if (rideUp == seen) rideUp = mentioned;
    }

    void shellTalk() {
        addmOneOf(0, {"zd1-m-last", "zd1-m-poved"});
        if (random(2) == 0) addv(random(10), "zd1-v-talis");
        else addv(random(3), "zd1-v-styd");
    }

    // The ghost does not begin with a complaint, and scolds the fish rather than repeat itself.
    int callAfter(int last) {
        const int call = 1 + random(last == 0 ? 3 : 4);
        return call == last ? 5 : call;
    }

    Update prog_init_vytah() {
        addElevatorRopes(*host, vytah, stroj);
        return [this] {
            if (vytah->dir == dir_up && rideUp == notSeen) rideUp = seen;
        };
    }

    Update prog_init_hlavicka() {
        return [this] {
            if (chance(hlavicka->afaze == 0 ? 2 : 5)) hlavicka->afaze = random(3);
            hlavicka->updateAnim();
        };
    }

    Update prog_init_dedek() {
        auto& mluvi = dedek->field("mluvi", 0);  // not 0 while the ghost calls
        return [&, this] { dedek->showPhase(mluvi != 0 ? 1 + random(2) : 0); };
    }

    Update prog_init_ride(Model* fish) {
        auto& jede = fish->field("jede", 0);  // cycles for which it has ridden upward
        return [&jede, fish, this] {
            if (vytah->dir == dir_up && isInCabin(fish)) ++jede;
        };
    }

    // The whole fish lies within the cabin's columns, between its roof and its floor.
    bool isInCabin(const Model* fish) const {
        return isRange(fish->X - vytah->X, 0, vytah->getW() - fish->getW()) &&
               isRange(fish->Y - vytah->Y, 1, vytah->getH() - 1 - fish->getH());
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Elevator1>(opening); }

}  // namespace elevator1
