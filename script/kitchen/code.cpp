// The big fish complains of his chamber until he is out of it, and both find fault with the galley's furnishings.
#include <array>

#include "models.h"

namespace kitchen {

struct Kitchen : KitchenModels {
    // A countdown runs down to `due` and waits there for its remark.
    enum Countdown { spent = -1, due = 0 };

    // What the fish remember for the whole attempt. It is no field, so that an undo does not make them forget.
    enum Memory { chairTalked = 1, standstills = 2, swordTalked = 3 };
    std::array<int, 4> roompole{};

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky01.ogg");
        return {prog_init_room(), prog_init_big(), prog_init_small()};
    }

    Update prog_init_room() {
        auto& zatrpocitadlo = room->field("zatrpocitadlo", 1000 + random(4000));   // until she curses the kitchen
        auto& klauspocitadlo = room->field("klauspocitadlo", 500 + random(1500));  // until he feels hemmed in
        auto& prycpocitadlo = room->field("prycpocitadlo", 500 + random(1500));    // until he cries for help
        auto& stoji = room->field("stoji", 0);                                     // cycles since a fish last moved
        // Each is 1 once its talk has had its turn.
        auto& uvod = room->field("uvod", 0);          // the opening
        auto& zavazi = room->field("zavazi", 0);      // the serving table across the corridor
        auto& stolecky = room->field("stolecky", 0);  // how the serving tables got there
        auto& hrncisko = room->field("hrncisko", 0);  // the pot
        auto& kresilko = room->field("kresilko", 0);  // the armchair
        auto& ss = room->field("ss", 0);              // the small table
        auto& osam = room->field("osam", 0);          // the lower hall
        auto& uprava = room->field("uprava", 0);      // the parchment
        auto &pryc = big->field("pryc"), &dole = big->field("dole");

        // At most one topic a cycle: the first whose turn has come.
        const auto talk = [&, this] {
            if (uvod == 0) {
                uvod = 1;
                intro(zatrpocitadlo);
            } else if (stolecky == 0 && pryc == 0 && random(70) == 1) {
                stolecky = 1;
                if (random(40 * pokus) < 50) addv(9 + random(100), "kuch-v-stolky0");
            } else if (zatrpocitadlo == due) {
                curse(9, zatrpocitadlo);
            } else if (zavazi == 0 && isAt(zavazedlo2, 39, 9) && random(10 * pokus) == 1) {
                zavazi = 1;
                blockedCorridorTalk(zatrpocitadlo);
            } else if (klauspocitadlo == due && pryc == 0) {
                klauspocitadlo = 2000 + random(10000);
                if (pokus < 6 || chance(50)) addv(9, "kuch-v-stolky2");
            } else if (prycpocitadlo == due && pryc == 0) {
                prycpocitadlo = spent;
                if (pokus < 10 || chance(50)) cryForHelp();
            } else if (hrncisko == 0 && dist(spindira, small) < 2 && chance(10)) {
                hrncisko = 1;
                if (pokus < 6 || chance(50)) potTalk();
            } else if (kresilko == 0 && dist(kreslak, big) < 4 && (chance(50) || roompole[chairTalked] == 0)) {
                kresilko = 1;
                chairTalk();
            } else if (ss == 0 && dist(small, stolek) < 2 && random(100) == 1) {
                ss = 1;
                tableTalk();
            } else if (osam == 0 && dole != 0 && random(100) == 1) {
                osam = 1;
                addv(5, "kuch-v-obavam");
            } else if (roompole[swordTalked] < 2 && dist(big, mecik) < 3 && random(50) == 1) {
                roompole[swordTalked] = 2;
                swordTalk();
            } else if (uprava == 0 && papir->isMoving() && random(14) == 1) {
                uprava = 1;
                parchmentTalk();
            } else if (stoji > 1000 + 2000 * roompole[standstills] && pryc == 1) {
                stoji = 0;
                ++roompole[standstills];
                addm(16, "kuch-m-zapeklite");
            }
        };

        return [&, talk, this] {
            if (isQuiet()) {
                countDown(zatrpocitadlo, klauspocitadlo, prycpocitadlo);
                talk();
            }
            ++stoji;
        };
    }

    void intro(Value& zatrpocitadlo) {
        const int pom1 = pokus == 1 ? 3 : random(20);
        if (pom1 <= 5) {
            addm(9 + random(35), "kuch-m-objev0");
        } else if (pom1 <= 9) {
            addm(9 + random(35), "kuch-m-objev1");
        } else if (pom1 <= 17) {
            addm(9 + random(42), "kuch-m-objev3");
            if (random(100) > 8 * pokus || chance(30)) {
                addv(12, "kuch-v-varil");
                addv(7, "kuch-v-problem");
                addm(14, "kuch-m-noproblem");
                addv(5, "kuch-v-podivej");
            }
        } else if (pom1 == 18) {
            curse(9 + random(35), zatrpocitadlo);
        }
    }

    // Whatever brings it on, she curses the kitchen only once.
    void curse(int delay, Value& zatrpocitadlo) {
        zatrpocitadlo = spent;
        addm(delay, "kuch-m-objev2");
    }

    void blockedCorridorTalk(Value& zatrpocitadlo) {
        if (pokus < 5 || chance(40)) {
            addv(9, "kuch-v-stolky1");
            if (chance(40) && zatrpocitadlo != spent) curse(9, zatrpocitadlo);
        }
    }

    void cryForHelp() {
        if (chance(70)) {
            addv(9, "kuch-v-odsud0");
            if (chance(30)) addv(9, "kuch-v-odsud1");
            if (chance(25)) addm(9, "kuch-m-premyslim0");
        } else {
            addv(9, "kuch-v-odsud1");
        }
        if (chance(90) || pokus == 1) {
            if (small->isMoving() && chance(50)) addm(6, "kuch-m-premyslim2");
            else if (chance(45)) addm(9, "kuch-m-premyslim0");
            else addm(16, "kuch-m-premyslim1");
        }
    }

    void potTalk() {
        const int remark = random(3);
        addm(9, "kuch-m-hrnec" + std::to_string(remark));
        if (remark == 0 && chance(35)) addm(9, "kuch-m-hrnec2");
    }

    void chairTalk() {
        addv(9, "kuch-v-kreslo0");
        if (chance(70)) addv(16, "kuch-v-ja");
        if (roompole[chairTalked] == 0 || chance(70)) {
            if (chance(50)) {
                addm(9, "kuch-m-kreslo0");
            } else {
                addv(9, "kuch-v-kreslo1");
                if (chance(65)) addm(7, "kuch-m-kreslo2");
            }
        }
        roompole[chairTalked] = 1;
    }

    void tableTalk() {
        addm(4, "kuch-m-stolky");
        addv(8, "kuch-v-serie");
        addm(8, "kuch-m-pekne");
    }

    void swordTalk() {
        addv(5, "kuch-v-mec");
        addm(8, "kuch-m-porcovani");
        addv(7, "kuch-v-nedela");
    }

    void parchmentTalk() {
        addvOneOf(7, "kuch-v-svitek", 2);
        addmOneOf(8, {"kuch-m-kuchari", "kuch-m-recept"});
    }

    Update prog_init_big() {
        auto& pryc = big->field("pryc", 0);  // he has left his chamber
        auto& dole = big->field("dole", 0);  // he is in the lower hall
        auto &zavazi = room->field("zavazi"), &stoji = room->field("stoji");
        return [&, this] {
            if (big->X < 32 || big->Y > 13) pryc = zavazi = 1;
            dole = big->X > 15 && big->Y > 20 ? 1 : 0;
            if (big->isMoving()) stoji = 0;
        };
    }

    Update prog_init_small() {
        auto& stoji = room->field("stoji");
        return [&, this] {
            if (small->isMoving()) stoji = 0;
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Kitchen>(opening); }

}  // namespace kitchen
