// Four cannons that never stand still, a hunch about a sword, and a way out that seems too easy to be true.
#include <array>

#include "models.h"

namespace cannons {

struct Cannons : CannonsModels {
    enum Opener { gunDecks, whoseShip, planned };

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky06.ogg");
        return {prog_init_room(), prog_init_delo(delo1, 1), prog_init_delo(delo3, 0), prog_init_delo(delo2, 3),
                prog_init_delo(delo4, 1)};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", chance(50) ? gunDecks : whoseShip);  // the opening exchange to come
        auto& tuseni = room->field("tuseni", 0);                              // he has had his hunch
        auto& jo = room->field("jo", 0);                                      // she has had her doubts at the edge
        auto& pocitadlo = room->field("pocitadlo", 500 + random(500));        // quiet cycles until the hunch

        return [&, this] {
            if (isQuiet()) {
                if (uvod == gunDecks) {
                    addv(20 + random(30), "del-v-dve");
                    addm(random(5), "del-m-voda");
                } else if (uvod == whoseShip) {
                    addm(20 + random(30), "del-m-ci");
                    addv(random(5), "del-v-splet");
                }
                uvod = planned;
                if (pocitadlo < 1 && tuseni == 0) {
                    addv(random(5), "del-v-mec");
                    addm(random(5), "del-m-tus");
                    tuseni = 1;
                }
                --pocitadlo;
            } else if (isReady(small) && big->isOut() && jo == 0 && (small->X < 2 || small->X > 25)) {
                jo = 1;
                hesitateAtTheEdge();
            }
        };
    }

    // She stops at once, even if her lines have to wait their turn: a few more strokes and she would be gone.
    void hesitateAtTheEdge() {
        small->setBusy(true);
        addmOneOf(0, "del-m-jedn", 2);
        addm(random(5), "del-m-jedn2");
        planBusy(small, false);
    }

    // All cannons run through the same phases, each so many cycles ahead.
    Update prog_init_delo(Model* delo, int offset) {
        return [this, delo, offset] {
            static constexpr std::array PHASES{2, 0, 2, 1};
            delo->showPhase(PHASES[(getCycles() + offset) % PHASES.size()]);
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Cannons>(opening); }

}  // namespace cannons
