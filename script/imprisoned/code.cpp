// Two caged fish complain of the lack of room, and make faces at a seahorse that winks back.
#include "anemone.h"
#include "models.h"
#include "seahorse.h"

namespace imprisoned {

struct Imprisoned : ImprisonedModels {
    static constexpr int SMALL_SMILE = 4, BIG_SMILE = 6;  // pictures of "head_all"

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky03.ogg");
        return {prog_init_room(),
                Anemone{*this, sasanka},
                prog_init_snek(),
                prog_init_face(small, SMALL_SMILE),
                prog_init_face(big, BIG_SMILE),
                Seahorse{*this, konik, elko}};
    }

    // Each field tells that its remark has been made.
    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);              // the opening one
        auto& sas = room->field("sas", 0);                // on the anemone
        auto& kuk = room->field("kuk", 0);                // on the seahorse's stare
        auto& okoralech = room->field("okoralech", 0);    // on the corals
        auto& obarvach = room->field("obarvach", 0);      // on the colours
        auto& neprojedes = room->field("neprojedes", 0);  // on the corner above the way out
        auto& mohlabys = room->field("mohlabys", 0);      // on the cylinder in its pit

        return [&, this] {
            if (!isQuiet()) return;
            if (uvod == 0) {
                uvod = 1;
                addmOneOf(20 + random(30), "ncp-m-tesno", 2);
                if (chance(30)) addv(random(8), "ncp-v-dostala");
            } else if (sas == 0 && look_at(small, sasanka) && dist(small, sasanka) < 3 && chance(20)) {
                sas = 1;
                addv(random(5), "ncp-v-sasanka");
            } else if (kuk == 0 && konik->afaze == Seahorse::STARING && look_at(small, konik) &&
                       dist(small, konik) < 4) {
                kuk = 1;
                addm(random(5), "ncp-m-nekoukej");
            } else if (okoralech == 0 && isAnyMoving({koral0, koral1, koral2, koral3}) && chance(2)) {
                okoralech = 1;
                coralTalk();
            } else if (neprojedes == 0 && isAt(big, 4, 29) && chance(10)) {
                neprojedes = 1;
                addv(random(3), "ncp-v-neprojedu");
            } else if (obarvach == 0 && random(10000) < 5) {
                obarvach = 1;
                addm(random(10), "ncp-m-barvy");
            } else if (mohlabys == 0 && isAt(valec, 3, 34)) {
                mohlabys = 1;
                addv(random(3), "ncp-v-tak");
                if (chance(80)) addm(random(10), "ncp-m-muzes");
            }
        };
    }

    void coralTalk() {
        if (big->isMoving()) {
            addv(0, "ncp-v-mekky");
        } else if (random(5) == 4) {
            addm(0, "ncp-m-komari");
            addv(random(3), "ncp-v-ceho");
            addm(random(3), "ncp-m-koraly");
        } else {
            addm(0, "ncp-m-tvrdy");
        }
    }

    Update prog_init_snek() {
        enum { resting, startled, rising, travelling, waiting, settling };
        auto& stav = snek->field("stav", resting);
        auto& count = snek->field("count");  // cycles left of the waiting or the settling
        auto& afaze = snek->afaze;

        return [&, this] {
            const bool moves = snek->isMoving();
            switch (stav) {
                case resting:
                    if (moves) stav = startled;
                    break;
                case startled:
                    afaze = 3;
                    stav = rising;
                    break;
                case rising:
                    afaze = 1;
                    stav = travelling;
                    break;
                case travelling:
                    afaze = 2;
                    if (!moves) {
                        stav = waiting;
                        count = 20;
                    }
                    break;
                case waiting:
                    if (--count == 0) {
                        stav = settling;
                        count = 5;
                    }
                    if (moves) stav = rising;
                    break;
                case settling:
                    afaze = 1;
                    if (--count == 0) {
                        afaze = 0;
                        stav = resting;
                    }
                    if (moves) stav = startled;
                    break;
            }
            snek->updateAnim();
        };
    }

    // A fish that has rested a while with the seahorse before it makes a face, and gets a wink for it.
    Update prog_init_face(Model* fish, int face) {
        auto& seahorseState = konik->field("stav");
        return [&seahorseState, this, fish, face, boring = 0, xicht = 0]() mutable {
            boring = fish->getAction() == "rest" ? boring + 1 : 0;
            // The gap has a sign: from the left, any distance will do.
            if (isRange(boring, 15, 39) && look_at(fish, konik) && ydist(fish, konik) == 0 && xdist(fish, konik) < 3) {
                if (xicht != face) seahorseState = Seahorse::smiledAt;
                xicht = face;
                fish->useSpecialAnim("head_all", xicht);
            } else {
                xicht = 0;
            }
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Imprisoned>(opening); }

}  // namespace imprisoned
