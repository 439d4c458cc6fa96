// A stone head addresses a city that sank long ago. Seven crabs hang on its lips; the fish do not.
#include "head.h"
#include "models.h"

namespace city {

// Runs the remarks of the fish, the stone head and the crabs as three updates in each cycle. The
// head counts its announcements in a field, and the fish compare that with their own count to find
// a new one to remark on. The crabs ask whether the head or the first crab is talking, and each
// then walks, listens or settles by its own entry in a shared table.
constexpr int CRABS = 7;

// A crab's state. Below 0 it is calming down, with so many cycles to go.
enum CrabState { calm = 0, stirredNear, stirredFar, firstStep, lastStep = 6 };
constexpr int CRAB_AT_REST = 1;  // its phase

struct City : CityModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky03.ogg");
        return {prog_init_room(), prog_init_vladce(), prog_init_krabi()};
    }

    Update prog_init_room() {
        auto& komentovaly = room->field("komentovaly", 0);  // announcements that have had their chance of a remark
        // How often each topic has been drawn: it is spoken only once in so many draws.
        auto& qnevsimla = room->field("qnevsimla", 0);
        auto& qautomat = room->field("qautomat", 0);
        auto& qnezkusime = room->field("qnezkusime", 0);
        auto& qhlava = room->field("qhlava", 0);
        const auto &cinnost = vladce->field("cinnost"), &promluvila = vladce->field("promluvila");

        return [&, this] {
            // A new announcement waits here until the head is idle and silent.
            if (komentovaly >= promluvila || !isQuiet() || cinnost != Head::idle || vladce->isTalking()) return;
            // The count is taken over before the dice are thrown, so an announcement that draws no
            // remark isn't tried again. The first one never gets a remark.
            komentovaly = promluvila;
            if (komentovaly <= 1 || !chance(50)) return;
            switch (random(4)) {
                case 0:
                    if (countModulo(qnevsimla, 4) == 1) addv(8, "vit-v-nevsimla");
                    break;
                case 1:
                    if (countModulo(qautomat, 6) != 1) break;
                    addv(8, "vit-v-automat");
                    addm(9, "vit-m-nebo");
                    break;
                case 2:
                    if (countModulo(qnezkusime, 8) != 2) break;
                    addm(8, "vit-m-nezkusime");
                    if (komentovaly < 15) addv(5, "vit-v-proc");
                    break;
                case 3:
                    if (countModulo(qhlava, 2) != 0) break;
                    if (random(2) == 0) addm(8, "vit-m-hlava");
                    else addv(8, "vit-v-hlava");
                    break;
            }
        };
    }

    // Returns the new count, which wraps to 0. With modulus 4 and a test for 1, a topic is spoken
    // on draws 1, 5 and 9.
    static int countModulo(Value& counter, int modulus) { return counter = (counter + 1) % modulus; }

    // The head holds references to fields of its model, so a copy of it still works on the same
    // state.
    Update prog_init_vladce() { return Head(*this, vladce, krabi); }

    // The state is a reference into the table, so it can be changed even through a const Crab.
    struct Crab {
        Model* model;
        Value& state;
    };

    Update prog_init_krabi() {
        auto& globpole = room->field("globpole", createArray(CRABS));  // the state of each crab
        std::vector<Crab> crabs;
        for (int i = 0; i < CRABS; ++i) {
            // The crabs must be added one after another, with krabi first.
            Model* crab = getModelsTable()[krabi->index + i];
            crab->showPhase(CRAB_AT_REST);
            crabs.push_back({crab, globpole[i]});
        }

        return [this, crabs] {
            const bool someoneTalks = vladce->isTalking() || krabi->isTalking();
            for (const auto& [crab, state] : crabs) {
                // Walking comes before listening, so a crab on the move ignores the talk.
                if (crab->isMovingSideways()) walk(crab->afaze, state);
                else if (someoneTalks && dist(vladce, crab) <= 10) listen(crab, state);
                else settle(crab->afaze, state);
                crab->updateAnim();
            }
        };
    }

    static void walk(Value& afaze, Value& state) {
        constexpr int PHASES[] = {0, 6, 0, 8};
        // Any standing state counts as firstStep, so a calm crab goes to step 1 and phase 6, then
        // through 0, 8, 0 and round again.
        const int step = (max(state, firstStep) - firstStep + 1) % 4;
        state = firstStep + step;
        afaze = PHASES[step];
    }

    void listen(Model* crab, Value& state) {
        if (dist(vladce, crab) <= 4) {
            state = stirredNear;
            crab->afaze = stirredPhase();
        } else {
            state = stirredFar;
            // Far from the head, a crab at rest stirs at once, but one already stirred seldom
            // changes.
            if (crab->afaze == CRAB_AT_REST || chance(10)) crab->afaze = stirredPhase();
            if (chance(5)) crab->afaze = CRAB_AT_REST;
        }
    }

    void settle(Value& afaze, Value& state) {
        if (state == calm) {
            afaze = CRAB_AT_REST;
        } else if (state == stirredNear) {
            // A crab that was near takes 20 to 39 cycles to calm down, one farther off 5 to 24.
            state = -(random(20) + 20);
        } else if (state == stirredFar) {
            state = -(random(20) + 5);
        } else if (isRange(state, firstStep, lastStep)) {
            state = -(random(10) + 4);
            afaze = 0;
        } else if (state < 0) {
            // Rest grows likelier as the count nears 0: 4 in 20 at -20, and certain from -4 on.
            if (random(-state) < 4) afaze = CRAB_AT_REST;
            else if (afaze == CRAB_AT_REST) afaze = stirredPhase();
            ++state;
        }
    }

    int stirredPhase() {
        // Draws 1 to 5 and turns the resting phase 1 into 0, so the result is never rest.
        const int phase = random(5) + 1;
        return phase == CRAB_AT_REST ? 0 : phase;
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<City>(opening); }

}  // namespace city
