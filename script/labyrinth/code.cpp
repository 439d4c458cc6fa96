// The fish wonder about the maze coral while they work it loose, and she chants a rhyme to the snail in it.
#include "models.h"

namespace labyrinth {

struct Labyrinth : LabyrinthModels {
    enum CoralTalk { nothingSaid, wondered, askedWhy };
    enum Cue { noCue, hornsOutSoon, hornsOutLate, hornsIn };

    // The attempt in which she jokes about the credits.
    const int creditsAttempt = random(2) + 1;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky04.ogg");
        return {prog_init_room(), prog_init_snecek()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);                                // the opening remark is made
        auto& osundavani = room->field("osundavani", nothingSaid);          // the talk of getting the coral down
        auto& otvaru = room->field("otvaru", 0);                            // they have talked of its shape
        auto& rikanka = room->field("rikanka", random(600) + 200 * pokus);  // cycles until the rhyme; -1 after it

        return [&, this] {
            if (!isQuiet()) return;
            // The last cycles pass only as the snail catches her eye.
            const bool facesSnail = look_at(small, snecek);
            if (rikanka > 30 || (rikanka > 10 && facesSnail) || (rikanka > 0 && facesSnail && small->Y == snecek->Y))
                --rikanka;

            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (osundavani == nothingSaid && muchoblud->isMoving() && chance(8)) {
                osundavani = wondered;
                wonderAtCoral(pokus == 1 ? 3 : random(4));
            } else if (osundavani < askedWhy && muchoblud->X <= 14 && chance(5)) {
                osundavani = askedWhy;
                addv(30, "bl-v-proc");
                addm(7, "bl-m-zeptej");
            } else if (otvaru == 0 && muchoblud->X <= 14 && muchoblud->Y <= 6 && chance(1)) {
                otvaru = 1;
                addm(random(100), "bl-m-tvar");
                addv(5, "bl-v-pestovany");
            } else if (rikanka == 0 && facesSnail) {
                rikanka = -1;
                rhyme(hornsOutSoon, 0, "bl-m-snecku0", "bl-v-dost0");
                rhyme(hornsOutLate, 0, "bl-m-snecku1", "bl-v-dost1");
                rhyme(hornsOutLate, 10, "bl-m-snecku2", "bl-v-dost2");
            }
        };
    }

    void intro() {
        adddel(random(20) + 10);
        if (random(2) == 0) addm(0, "bl-m-zvlastni0");
        else addv(0, "bl-v-zvlastni1");
        if (pokus == creditsAttempt) {
            addm(10, "bl-m-funkce");
            addv(3, "bl-v-pozadi");
        }
    }

    void wonderAtCoral(int lines) {
        adddel(20);
        if (lines >= 1) {
            if (random(2) == 0) addm(0, "bl-m-koral0");
            else addv(0, "bl-v-koral1");
        }
        if (lines >= 2) addm(random(10) + 3, "bl-m-visi");
        if (lines >= 3) {
            addvOneOf(random(10) + 3, "bl-v-nevim", 2);
        }
    }

    // The snail comes out for her verse and goes back in at his protest, or when she is cut short.
    void rhyme(Cue cue, int delay, const char* verse, const char* protest) {
        adddel(10);
        planSet(snecek, "zprava", cue);
        addm(delay, verse);
        planReset(snecek, "zprava", hornsIn);
        addv(0, protest);
    }

    Update prog_init_snecek() {
        auto& zprava = snecek->field("zprava", noCue);  // what the rhyme asks of the snail
        const auto takeCue = [&, this](const char* animation) {
            zprava = noCue;
            setanim(snecek, animation);
        };
        return [&, this, takeCue] {
            switch (zprava) {
                case hornsOutSoon: takeCue("d4a1d1a2"); break;
                case hornsOutLate: takeCue("d11a1d1a2"); break;
                case hornsIn: takeCue("d3a1d2a0"); break;
            }
            if (snecek->hasAnim()) goanim(snecek);
            snecek->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Labyrinth>(opening); }

}  // namespace labyrinth
