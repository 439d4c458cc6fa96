// The music runs out, the dead crew complains of the silence, and then sings a song of its own for good.
#include "band.h"

namespace viking1 {

struct Viking1 : Band {
    std::vector<Update> prog_init() override {
        return {prog_init_room(),   prog_init_melodak1(), prog_init_hlavni(), prog_init_basak(),
                prog_init_piskac(), prog_init_melodak2(), prog_init_snecek()};
    }

    Update prog_init_room() {
        host->sound_playMusic("music/rybky04.ogg");
        auto& blok = room->field("blok", beforeSong);             // the block of the song that sounds now
        auto& startblok = room->field("startblok", 0);            // 1 in the first cycle of a block
        auto& uvod = room->field("uvod", 0);                      // 1 once the opening talk is planned
        auto& dohrat = room->field("dohrat", randint(300, 700));  // quiet cycles until the music stops; then -1

        return [&, this] {
            startblok = 0;
            if (blok >= armed && !host->model_isTalking(PISKAC_SONG)) {
                blok = int(blok) % LAST_BLOCK + 1;
                startblok = 1;
            }
            if (blok > armed) host->sound_stopMusic();

            if (!isQuiet()) return;
            countDown(dohrat);
            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (dohrat == 0) {
                dohrat = -1;
                host->sound_stopMusic();
                complaint();
            }
        };
    }

    // From 0, nothing but a pause, to 4, the whole talk.
    int openingLength() {
        if (pokus == 1) return 4;
        if (pokus >= 4 && random(2) == 0) return 0;
        return random(5);
    }

    void intro() {
        const int length = openingLength();
        if (length > 0) {
            addm(20, "dr-m-tojesnad");
            if (random(2) == 0) addv(3, "dr-v-jiste");
        }
        if (length >= 2) addm(random(20) + 5, "dr-m-musela");
        if (length == 4) addv(random(15) + 3, "dr-v-mozna");
        else adddel(random(20) + 25);
        if (length >= 3) addm(0, "dr-m-hruza");
    }

    void complaint() {
        adddel(10);
        planSet(melodak1, "afaze", 3);
        const std::string silence = oneOf("d1-1-hudba", 3);
        melodak1->planDialog(random(10) + 5, silence);
        adddel(5);
        planSet(basak, "hlasky", 2);
        planSet(piskac, "hlasky", 2);
        adddel(10);
        planSet(melodak1, "hlasky", 1);
        const std::string neverMind = oneOf("d1-5-nevadi", 3);
        hlavni->planDialog(30 + random(10), neverMind);
        adddel(10);
        planReset(room, "blok", armed);
    }

    Update prog_init_hlavni() {
        return [this] { hlavni->showPhase(hlavni->isTalking() ? random(3) : 0); };
    }

    // The snail wakes up when the song begins.
    Update prog_init_snecek() {
        auto& blok = room->field("blok");
        return [&, this] {
            if (blok > armed && snecek->afaze < 2) ++snecek->afaze;
            snecek->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Viking1>(opening); }

}  // namespace viking1
