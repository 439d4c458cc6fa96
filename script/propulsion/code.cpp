// The last room of the UFO: its real drive is an animal in a wheel. The cage must go out and the fish stay.
#include "aliens.h"
#include "drive.h"
#include "models.h"
#include "script/share/prog_border.h"

namespace propulsion {

struct Propulsion : PropulsionModels {
    int pom1 = 0;  // how much of the intro or of the project talk is said

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky14.ogg");
        setFinalGoals(*this, {veve});
        return {prog_init_room(),         prog_init_veve(*this),   prog_init_bublik(*this), prog_init_hadice(*this),
                prog_init_nasrany(*this), prog_init_smutny(*this), prog_init_plut1(*this)};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);  // the intro has been planned
        // Quiet cycles until they talk of the project, of the life form and of the quarrel; -1 never again.
        auto& oprojektu = room->field("oprojektu", random(10 * pokus) + 10 * pokus);
        auto& oforme = room->field("oforme", random(1500) + 300);
        auto& ohadce = room->field("ohadce", random(3000) + 1000);
        room->field("obadva", 0);       // both aliens show their quarrel faces
        room->field("kteraprosba", 0);  // the wording of her last request, 1 or 2
        auto &angryMoves = nasrany->field("hybese"), &sadMoves = smutny->field("hybese");

        return [&, this, border = BorderReport(*this)]() mutable {
            if (border.stdBorderReport()) addv(5 + random(10), "poh-v-ukol");
            if (!isQuiet()) return;
            countDown(oprojektu, oforme, ohadce);

            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (oprojektu == 0) {
                oprojektu = -1;
                projectTalk();
            } else if (oforme == 0) {
                oforme = -1;
                lifeFormTalk();
            } else if ((sadMoves == firstMove || angryMoves == firstMove) && small->isMoving()) {
                request();
            } else if (ohadce == 0) {
                ohadce = 2000 + random(5000);
                quarrelTalk();
            }
        };
    }

    void intro() {
        adddel(10 + random(14));
        if (pokus == 1) pom1 = 3;
        else if (pokus == 2 || chance(30)) pom1 = random(2) + 1;

        if (odd(pom1)) addv(5, "poh-v-takhle");
        if (pom1 >= 2) addm(5, "poh-m-tosnadne");
        if (pom1 == 0 || random(100) >= 100.0 / pokus) return;
        addv(10, "poh-v-biosila");
        if (pokus == 1 || chance(20)) {
            addm(10 + random(40), "poh-m-reaktor");
            addv(7, "poh-v-automat");
            addm(7 + random(20), "poh-m-motor");
            addv(7, "poh-v-tocit");
        }
    }

    void projectTalk() {
        switch (pokus) {
            case 1: pom1 = 6; break;
            case 2: pom1 = randint(4, 6); break;
            case 3: pom1 = randint(2, 6); break;
            case 4: pom1 = randint(1, 6); break;
            default: pom1 = randint(0, 6);
        }
        adddel(10);
        if (pom1 >= 5) addv(0, "poh-v-neuveri");
        if (pom1 >= 6) addm(5, "poh-m-projekt");
        if (pom1 >= 1) addv(10, "poh-v-zarizeni");
        if (pom1 >= 4) addm(4, "poh-m-sest");
        if (pom1 >= 2) addv(10, "poh-v-klec");
        if (pom1 >= 3) addm(6, "poh-m-dobre");
    }

    void lifeFormTalk() {
        addv(20, "poh-v-forma");
        addm(3, "poh-m-princip");
        addv(10 + random(30), "poh-v-pomoct");
    }

    // She is polite to an alien that is being moved, once to each.
    void request() {
        auto& kteraprosba = room->field("kteraprosba");
        if (kteraprosba == 0) kteraprosba = random(2) + 1;
        else kteraprosba = 3 - kteraprosba;
        addm(0, "poh-m-dobryden" + (kteraprosba - 1));
        for (Model* alien : {smutny, nasrany})
            if (auto& hybese = alien->field("hybese"); hybese == firstMove) hybese = hasMoved;
    }

    void quarrelTalk() {
        planSet(room, "obadva", 1);
        adddel(50 + random(100));
        addm(0, "poh-m-pohadali");
        if (chance(60)) {
            addv(10, "poh-v-setkani");
            if (chance(60)) addm(5, "poh-m-sestra");
        }
        adddel(50 + random(100));
        planReset(room, "obadva");
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Propulsion>(opening); }

}  // namespace propulsion
