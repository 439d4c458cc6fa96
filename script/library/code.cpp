// The fish quarrel about books and fairy tales, and a spiny creature gets in the way.
#include "models.h"

namespace library {

struct Library : LibraryModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky02.ogg");
        return {prog_init_room(), prog_init_sklibak()};
    }

    Update prog_init_room() {
        // Quiet cycles until the book talk. After it the value climbs to -2: then a remark on reading is due as soon
        // as he squeezes into the shelves. -1: nothing about books in this attempt.
        auto& oknihach = room->field("oknihach", 500 + random(1000));
        if (pokus > 1 && chance(20)) oknihach = -1;
        auto& rada = room->field("rada", 1000 + random(1000));  // quiet cycles until the advice
        auto& uvod = room->field("uvod", 0);
        auto& restrt = room->field("restrt", 0);
        auto& oost = room->field("oost", 0);
        auto& zavazim = room->field("zavazim", 0);
        auto& zavaziv = room->field("zavaziv", 0);
        auto& vlevo = room->field("vlevo", 0);

        return [&, this] {
            if (!isQuiet()) return;
            countDown(oknihach);
            if (oknihach < -2) ++oknihach;
            countDown(rada);

            const bool inShelves = big->X >= 12;
            const bool onLedge = isAt(sklibak, 8, 5);
            const bool atFootOfShaft = isAt(sklibak, 10, 31);
            const auto adviseRestart = [&] {
                restrt = 1;
                addm(40 + random(40), "vrak-m-restart");
            };

            if (uvod == 0) {
                uvod = 1;
                if (pokus == 1 || chance(70)) addvOneOf(10, "vrak-v-vraky", 3);
                if (pokus == 1 || chance(70)) addmOneOf(10, "vrak-m-vrak", 3);
            } else if (oknihach == 0 || (oknihach > 0 && inShelves)) {
                oknihach = -100;
                bookTalk(inShelves);
            } else if (rada == 0) {
                rada = -1;
                const int who = random(3) + 1;
                if (odd(who)) addv(20 + random(20), "vrak-v-policky");
                if (who >= 2) addm(20 + random(20), "vrak-m-predmety");
            } else if (oknihach == -2 && inShelves) {
                oknihach = -500;
                addmOneOf(5, "vrak-m-cteni", 3);
            } else if (oost == 0 && dist(small, sklibak) < 5 && chance(3)) {
                oost = 1;
                addm(5 + random(10), "vrak-m-ostnatec");
            } else if (zavazim == 0 && atFootOfShaft && dist(small, sklibak) <= 1) {
                oost = zavazim = 1;
                addm(3, "vrak-m-zivocich");
            } else if (zavaziv == 0 && (onLedge || atFootOfShaft) && dist(big, sklibak) <= 1) {
                oost = zavaziv = 1;
                addv(3, "vrak-v-potvurka");
            } else if (vlevo == 0 && atFootOfShaft && chance(2)) {
                vlevo = 1;
                addv(5, "vrak-v-snek");
                if (trubka->isAtStart()) {
                    addm(3, "vrak-m-ocel");
                    adviseRestart();
                }
            } else if (restrt == 0 && ((sklibak->X < 8 && sklibak->Y == 5) || (sklibak->X > 10 && sklibak->Y == 31))) {
                adviseRestart();  // the creature has been pushed off its way
            }
        };
    }

    void bookTalk(bool inShelves) {
        if (inShelves) addvOneOf(3, "vrak-v-nevejdu", 2);
        addmOneOf(10, "vrak-m-kupovat", 2);
        addm(10, "vrak-m-naco");
        nameTitles(small, "vrak-m-knihy", 7, 3 + random(2));
        addv(20 + random(20), "vrak-v-vyhodit");
        nameTitles(big, "vrak-v-knihy", 5, 2 + random(2));
        addm(0, "vrak-m-pohadky");
    }

    // So many of the numbered titles, none of them twice.
    void nameTitles(Model* fish, const std::string& line, int titles, int count) {
        auto& vyber = room->field("vyber", Value::Table{});
        while (countPairs(vyber) < count) {
            const int title = random(titles);
            if (vyber[title].isSet()) continue;
            vyber[title] = true;
            fish->planDialog(5 + random(10), line + std::to_string(title));
        }
    }

    Update prog_init_sklibak() {
        auto& afaze = sklibak->afaze;  // 0 and 1 at rest, 2 while it moves and for a while after
        return [&, this] {
            if (isEvery(2)) {
                if (afaze == 2) {
                    if (chance(3)) afaze = random(2);
                } else {
                    if (chance(5)) afaze = 1 - afaze;
                    if (sklibak->isMoving()) afaze = 2;
                }
            }
            sklibak->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Library>(opening); }

}  // namespace library
