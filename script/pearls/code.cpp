// A cave full of pearls, and one too few: she does the fetching and begs the clam, he admires them and tells stories.
#include "clam.h"
#include "models.h"
#include "script/share/glint.h"

namespace pearls {

struct Pearls : PearlsModels {
    // Where the plea counter waits for her to come to the clam. It counts down to the first and up to the others.
    enum Plea { firstPlea = 0, secondPlea = -1, thirdPlea = -60 };
    static constexpr int GLITTERING_PEARLS = 12;  // the last two are dull

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky04.ogg");
        return {prog_init_room(), prog_init_small(), Clam(*this, zeva), prog_init_perla1()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);                               // the introduction is planned
        auto& fofr = room->field("fofr", randint(300, 1500));              // she complains after so many steps
        auto& flakat = room->field("flakat", 0);                           // she has complained
        auto& jestejednu = room->field("jestejednu", randint(500, 5000));  // the plea counter
        // Quiet cycles until a talk; -1 once it is planned.
        auto& otyci = room->field("otyci", randint(500, 3000));        // about the pipe
        auto& morvessa = room->field("morvessa", randint(300, 1000));  // about the pearl in vinegar
        auto& opoteru = room->field("opoteru", randint(600, 1200));    // about marbles
        auto& steps = small->field("fofr");

        return [&, this] {
            if (!isQuiet()) return;
            if (jestejednu > firstPlea) --jestejednu;
            else if (jestejednu < secondPlea && jestejednu != thirdPlea) ++jestejednu;
            countDown(otyci, morvessa, opoteru);

            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (fofr <= steps && flakat == 0) {
                flakat = 1;
                addm(1, "jed-m-flakas");
                addvOneOf(random(5), "jed-v-uzivat", 2);
            } else if (jestejednu == firstPlea && facesClam() && chance(5)) {
                jestejednu = -20 - random(40);
                plea("jed-m-perlorodka0", Clam::askedShort);
            } else if (jestejednu == secondPlea && facesClam()) {
                jestejednu = -80 - random(40);
                plea("jed-m-perlorodka1", Clam::askedShort);
            } else if (jestejednu == thirdPlea && facesClam()) {
                jestejednu = 10000 + random(10000);
                plea("jed-m-perlorodka2", Clam::askedLong);
            } else if (otyci == 0 && flakat == 1) {
                otyci = -1;
                addm(random(5), "jed-m-trubka");
            } else if (morvessa == 0) {
                morvessa = -1;
                addv(random(10), "jed-v-ocet");
                addm(random(4), "jed-m-moc");
                addv(random(5), "jed-v-vzdelat");
            } else if (opoteru == 0) {
                opoteru = -1;
                addv(random(10), "jed-v-poter");
                if (chance(60)) addm(random(5), "jed-m-kulicka");
            }
        };
    }

    void intro() {
        addm(10 + random(200), "jed-m-libi");
        addmOneOf(random(5), "jed-m-perly", 2);
        const int reminder = random(7) / 2;
        if (reminder < 3) addv(random(5), "jed-v-poslani" + std::to_string(reminder));
    }

    bool facesClam() const { return dist(small, zeva) < 3 && look_at(small, zeva); }

    void plea(const char* line, Clam::Activity opening) {
        addm(1, line);
        planDialogSet(randint(1, 20), "jed-x-nedam", opening, zeva, "cinnost");
    }

    Update prog_init_small() {
        auto& fofr = small->field("fofr", 0);  // her steps so far
        return [&, this] {
            if (small->isMoving() && host->level_isNewRound()) ++fofr;
        };
    }

    Update prog_init_perla1() {
        struct Pearl {
            Model* model;
            Value& counter;  // below 0 it waits; from 0 to 5 the pearl glints
        };
        auto& globpole = room->field("globpole", createArray(GLITTERING_PEARLS));  // the counters
        std::vector<Pearl> glittering;
        for (int k = 0; k < GLITTERING_PEARLS; ++k) {
            globpole[k] = -10 - random(50);
            glittering.push_back({getModelsTable()[perla1->index + k], globpole[k]});
        }
        return [this, glittering] {
            for (const Pearl& pearl : glittering) {
                const int count = ++pearl.counter;
                pearl.model->afaze = count < 6 ? lingeringGlintPhase(count + 1) : 0;
                if (count == 6) pearl.counter = -10 - random(50);
                pearl.model->updateAnim();
            }
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Pearls>(opening); }

}  // namespace pearls
