// The fish find their way through the junk and their opinions of it; a jellyfish runs on a ball and a clock ticks.
#include "models.h"

namespace dump {

constexpr int SPEAKING = 101;  // in the jellyfish's `keca`

// A tick is a planned line: it holds back all talk, which can begin only in these cycles of silence before it.
constexpr int SILENCE_BEFORE_TICK = 10;

struct Dump : DumpModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky15.ogg");
        return {prog_init_room(),        prog_init_meduza(),      prog_init_mic(),
                flickering(meduza2, 20), flickering(meduza1, 20), flickering(stonozka, 5),
                prog_init_ostnatec(),    flickering(uhor, 5),     prog_init_budik()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);                            // 1 after the opening talk
        auto& obudikovi = room->field("obudikovi", 0);                  // 1 after the remark on the clock
        auto& okramech = room->field("okramech", randint(1000, 3000));  // quiet cycles until a remark on the junk
        auto& olodi = room->field("olodi", 0);                          // 1 after the talk of the boat
        auto& sbirka = room->field("sbirka", randint(300, 1200));       // until the talk of the collection; then -1

        return [&, this] {
            if (!isQuiet()) return;
            countDown(okramech, sbirka);

            if (uvod == 0) {
                uvod = 1;
                addm(randint(15, 30), "sm-m-prolezame");
                const std::string answer = oneOf("sm-v-jine", 3);
                addv(random(5), answer);
            } else if (obudikovi == 0 && look_at(small, budik) && dist(small, budik) < 3 && chance(1)) {
                obudikovi = 1;
                addv(0, "sm-v-budik");
                if (random(2) == 0) addm(random(5), "sm-m-normalni");
            } else if (okramech == 0) {
                okramech = randint(1000, 3000);
                junkRemark();
            } else if (olodi == 0 && lod->isMoving()) {
                olodi = 1;
                boatTalk();
            } else if (sbirka == 0) {
                sbirka = -1;
                collectionTalk();
            }
        };
    }

    void junkRemark() {
        switch (random(4)) {
            case 0: addm(random(10), "sm-m-kramy0"); break;
            case 1: addm(random(10), "sm-m-kramy1"); break;
            case 2: addv(random(10), "sm-v-kramy2"); break;
            case 3: addv(random(10), "sm-v-kramy3"); break;
        }
    }

    void boatTalk() {
        if (random(2) == 0) {
            addv(random(7), "sm-v-lod");
            addm(random(7), "sm-m-dedek");
        }
        addv(random(7), "sm-v-wembold");
        addm(random(7), "sm-m-codela");
        const std::string closing = oneOf("sm-v-duchodce", 2);
        addv(random(7), closing);
    }

    void collectionTalk() {
        addv(random(10), "sm-v-sbirka");
        addm(random(7), "sm-m-namaloval");
        if (mic->field("beha") != 1) return;
        addv(random(7), "sm-v-marnost");
        addm(random(7), "sm-m-proc");
        addv(random(7), "sm-v-podivej");
        planDialogSet(random(7), "sm-x-meduza", SPEAKING, meduza, "keca");
    }

    Update prog_init_meduza() {
        auto& keca = meduza->field("keca", 0);
        auto& beha = mic->field("beha");
        return [&, this] {
            beha = keca != SPEAKING && isAt(mic, meduza->X, meduza->Y + 3) ? 1 : 0;
            if (beha == 1) meduza->showNextPhase(3);
        };
    }

    Update prog_init_mic() {
        auto& beha = mic->field("beha", 1);  // 1 while the jellyfish runs on it
        return [&, this] {
            if (beha == 1) mic->showNextPhase(4);
        };
    }

    Update flickering(Model* creature, int percent) {
        return [this, creature, percent] {
            if (!chance(percent)) return;
            creature->showPhase(random(2));
        };
    }

    Update prog_init_ostnatec() {
        auto& afaze = ostnatec->afaze;
        auto& kukuc = ostnatec->field("kukuc", randint(10, 30));  // cycles left of this peep, or of the next one
        return [&, this] {
            if (kukuc > 0 && afaze != 0) {
                --kukuc;
            } else if (kukuc == 0) {
                kukuc = randint(10, 30);
                afaze = 0;
            } else {
                afaze = chance(1) ? random(2) + 1 : 0;
            }
            ostnatec->updateAnim();
        };
    }

    Update prog_init_budik() {
        return [this, silence = 0]() mutable {
            switch (getCycles() % 9) {
                case 0: budik->afaze = 0; break;
                case 5: budik->afaze = 1; break;
            }
            budik->updateAnim();

            silence = no_dialog() && !budik->isTalking() ? silence + 1 : 0;
            if (silence >= SILENCE_BEFORE_TICK) budik->planDialog(0, "sm-x-tiktak");
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Dump>(opening); }

}  // namespace dump
