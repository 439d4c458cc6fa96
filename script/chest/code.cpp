// A giant's chest: the fish doubt that this is the treasure they are after, and never run out of talk about it.
#include <algorithm>

#include "models.h"
#include "script/share/glint.h"

namespace chest {

enum Topic { lid, loot, fineSight, soreEyes, TOPICS };
enum Flash { idle, brightening, fading };

struct Chest : ChestModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky10.ogg");
        std::vector<Update> updates{prog_init_room()};
        for (Model* crystal : drahokamy) updates.push_back(glintingCrystal(*this, crystal));
        updates.insert(updates.end(), {prog_init_prsten(), prog_init_koruna(koruna1), prog_init_koruna(koruna2)});
        return updates;
    }

    // The next topic is planned as soon as the last is over, so the bore jokes never get a word in.
    Update prog_init_room() {
        auto& posl = room->field("posl", fineSight);  // the last topic
        intro();
        return [&, this] {
            if (!isQuiet()) return;
            posl = randomExcept(TOPICS, posl);
            talkAbout(posl);
        };
    }

    // The more attempts there have been, the more often the fish keep quiet.
    void intro() {
        const int draw = random(pokus + 1);
        const auto isAmong = [&](std::initializer_list<int> values) { return std::ranges::count(values, draw) > 0; };
        if (isAmong({0, 2, 4, 10, 20, 30, 50})) {
            addv(random(30), "tru-v-nasly");
            addm(7, "tru-m-co");
            addvOneOf(10 + random(6), {"tru-v-poklad", "tru-v-gral"});
            if (random(5) == 1) addm(7, "tru-m-zrada");
            planDoubts();
        } else if (isAmong({1, 3, 5, 11, 43})) {
            addv(random(30), "tru-v-vkupe");
            if (random(3) > 0) addm(8, "tru-m-zrada");
            planDoubts();
        }
    }

    void planDoubts() {
        addm(10 + random(10), "tru-m-oznamit");
        if (pokus < 3 || random(6) > 0) {
            addv(5 + random(5), "tru-v-stacit");
            addm(7 + random(6), "tru-m-zpochybnit");
        }
        addv(8 + random(9), "tru-v-nejspis");
        if (chance(50)) addm(9, "tru-m-nejistota");
    }

    void talkAbout(int topic) {
        const int pause = 500 + random(1000);
        switch (topic) {
            case lid: {
                addmOneOf(pause, "tru-m-truhla", 2);
                addvOneOf(10 + random(14), "tru-v-truhla", 2);
                break;
            }
            case loot:
                addmOneOf(pause, "tru-m-vzit", 3);
                addvOneOf(10, "tru-v-vzit", 3);
                break;
            case fineSight: addv(pause, "tru-v-zrak"); break;
            case soreEyes: addm(pause, "tru-m-trpyt"); break;
        }
    }

    // The ring rests in phase 3, and its sparkle wanders from there through 0 1 2 or through 4 5 and back.
    Update prog_init_prsten() {
        auto& afaze = prsten->afaze;
        afaze = 3;
        prsten->updateAnim();
        return [&, this] {
            switch (afaze) {
                case 3: {
                    const int draw = random(20);
                    if (draw == 1) afaze = 0;
                    else if (draw == 2) afaze = 4;
                    break;
                }
                case 0: afaze = random(5) < 2 ? 3 : 1; break;
                case 1: afaze = random(4) < 2 ? 0 : 2; break;
                case 2: afaze = random(3) < 2 ? 1 : 2; break;
                case 4: afaze = random(5) < 2 ? 3 : 5; break;
                case 5: afaze = random(4) < 2 ? 4 : 5; break;
            }
            prsten->updateAnim();
        };
    }

    // A crown has a long flash, in the phases 1 to 3, and a short one, in 4 and 5.
    Update prog_init_koruna(Model* koruna) {
        auto& blesk = koruna->field("blesk", idle);  // how far the flash has come
        return [this, &blesk, koruna] {
            auto& afaze = koruna->afaze;
            switch (blesk) {
                case idle:
                    if (const int draw = random(20); draw == 1 || draw == 2) {
                        blesk = brightening;
                        afaze = draw == 1 ? 1 : 4;
                    }
                    break;
                case brightening:
                    if (afaze == 3 || afaze == 5) blesk = fading;
                    else ++afaze;
                    break;
                case fading:
                    if (afaze == 0) blesk = idle;
                    else if (afaze == 4) afaze = 0;
                    else --afaze;
                    break;
            }
            koruna->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Chest>(opening); }

}  // namespace chest
