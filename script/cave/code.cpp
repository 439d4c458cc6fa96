// The deepest cave: a bat that lifts weights, three more odd creatures, and what the fish make of them.
#include "models.h"

namespace cave {

struct Cave : CaveModels {
    enum Progress { untold, told, followedUp };

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky05.ogg");
        return {prog_init_room(),  prog_init_netopyr(), liftedByBat(tycka), prog_init_das(),
                prog_init_blbec(), prog_init_rybka(),   liftedByBat(vaza)};
    }

    Update prog_init_room() {
        // What has been talked about:
        auto& vzperac = room->field("vzperac", 0);          // the bat's strength
        auto& blbecek = room->field("blbecek", 0);          // the red creature
        auto& neprojedu = room->field("neprojedu", 0);      // the narrow gap
        auto& orybe = room->field("orybe", 0);              // the white fish
        auto& kecy = room->field("kecy", untold);           // whether the Grail can be down here
        auto& potvurka = room->field("potvurka", untold);   // the monster
        auto& onetopyrovi = room->field("onetopyrovi", 0);  // what the bat really is

        return [&, this] {
            if (!isQuiet()) return;
            if (look_at(small, netopyr) && isRange(small->Y, 18, 21) && vzperac == 0 && isBatLifting() && chance(4)) {
                vzperac = 1;
                addm(random(20), "jes-m-netopyr");
                addv(random(5), "jes-v-tojo");
            } else if (look_at(small, blbec) && dist(small, blbec) < 3 && blbecek == 0 && chance(2)) {
                blbecek = 1;
                addm(random(5), "jes-m-tvor");
            } else if (isAt(big, 3, 15) && isAt(tycka, 10, 15) && neprojedu == 0 && chance(3)) {
                neprojedu = 1;
                addv(0, "jes-v-uzke");
            } else if (look_at(small, rybka) && isAt(tycka, 10, 17) && chance(30) && orybe == 0) {
                orybe = 1;
                addm(random(5), "jes-m-ryba");
                addv(random(5), "jes-v-kamen");
            } else if (random(1000) < 3 && kecy == untold) {
                kecy = told;
                grailTalk();
            } else if (kecy == told && big->Y > 19 && chance(30)) {
                kecy = followedUp;
                addm(random(5), "jes-m-takvidis");
            } else if (potvurka == untold && chance(5) && look_at(small, das) && dist(small, das) < 4) {
                potvurka = told;
                addmOneOf(1, "jes-m-potvora", 3);
                addvOneOf(random(5), "jes-v-potvora", 3);
            } else if (onetopyrovi == 0 && look_at(small, netopyr) && dist(small, netopyr) < 4 && random(1000) < 2) {
                onetopyrovi = 1;
                batTalk();
            } else if (potvurka == told && isAt(das, 17, 7) && random(1000) < 4) {
                potvurka = followedUp;
                addvOneOf(random(5), "jes-v-nechut", 2);
            }
        };
    }

    void grailTalk() {
        const int replies = random(3);
        addv(random(5), "jes-v-gral");
        if (replies >= 1) addm(random(5), "jes-m-deprese");
        if (replies >= 2) addv(random(5), "jes-v-nevim");
    }

    void batTalk() {
        addm(1, "jes-m-netopyr0");
        addvOneOf(random(5), "jes-v-netopyr", 3);
        addmOneOf(random(5), {"jes-m-netopyr1", "jes-m-netopyr2", "jes-m-netopyr3"});
    }

    // The bat's pictures: 0 and 1 at rest, 2 and 3 lifting, each pair with the two states of its eyes.
    bool isBatLifting() const { return isRange(netopyr->afaze, 2, 3); }
    bool isBatLoaded() const { return isAt(tycka, 10, 15) && isAt(vaza, 18, 16) && isAt(netopyr, 18, 19); }

    Update prog_init_netopyr() {
        auto& kridla = netopyr->field("kridla", -(random(200) + 20));  // counts up to 0, the next lift
        auto& oci = netopyr->field("oci", 0);                          // its eyes
        auto& vzpira = netopyr->field("vzpira", 0);                    // cycles of this lift so far
        return [&, this] {
            if (oci == 0 && chance(30)) oci = 1;
            else if (chance(60)) oci = 0;

            if (!isBatLoaded()) {
                netopyr->afaze = oci;
            } else if (kridla < 0) {
                ++kridla;
            } else if (vzpira < 7) {
                netopyr->afaze = oci + 2;
                ++vzpira;
            } else {
                vzpira = 0;
                kridla = -(random(300) + 5);
                netopyr->afaze = oci;
            }
            netopyr->updateAnim();
        };
    }

    // Only the picture rises.
    Update liftedByBat(Model* load) {
        return [this, load] { load->showPhase(isBatLifting() ? 1 : 0); };
    }

    // Its colours go round from 0 to 5, now and then by way of 6 to 8 in place of 2 to 4.
    Update prog_init_das() {
        return [this] {
            auto& afaze = das->afaze;
            switch (afaze) {
                case 1: afaze = chance(10) ? 6 : 2; break;
                case 5: afaze = 0; break;
                case 8: afaze = 5; break;
                default: ++afaze;
            }
            das->updateAnim();
        };
    }

    // Each step of its motion has three pictures: a calm face and two startled ones.
    Update prog_init_blbec() {
        auto& faze = blbec->field("faze", 0);          // the step
        auto& udivenej = blbec->field("udivenej", 0);  // cycles for which it will still look startled
        return [&, this] {
            if (isEvery(2)) faze = (faze + 1) % 3;
            if (blbec->isMoving()) udivenej = random(100) + 30;
            blbec->afaze = 3 * faze;
            if (udivenej > 0) {
                --udivenej;
                blbec->afaze += chance(20) ? 1 : 2;
            }
            blbec->updateAnim();
        };
    }

    Update prog_init_rybka() {
        const auto longRest = [this] { return -random(200) - 100; };
        auto& faze = rybka->field("faze", longRest());  // counts up while it rests; 1 to 4 the steps of its stirring
        return [&, this, longRest] {
            auto& afaze = rybka->afaze;
            switch (faze) {
                case 1:
                    afaze = 2;
                    if (chance(25)) faze = 2;
                    break;
                case 2:
                    afaze = 1;
                    faze = 3;
                    break;
                case 3:
                    afaze = 3;
                    if (chance(25)) faze = 4;
                    break;
                case 4:
                    afaze = 1;
                    faze = chance(15) ? 1 : longRest();
                    break;
                default: afaze = faze < -10 ? 0 : 1; ++faze;
            }
            rybka->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Cave>(opening); }

}  // namespace cave
