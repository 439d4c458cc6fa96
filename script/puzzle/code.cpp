// A portrait in twenty pieces. Nobody has to put it together, but whoever does is thanked by the picture itself.
#include "models.h"
#include "script/share/wobbling_creature.h"

namespace puzzle {

struct Puzzle : PuzzleModels {
    enum Picture { inPieces, finished, admired };
    static constexpr int COLUMNS = 4, PIECES = 20;
    static constexpr int PITCH = 4;  // cells from one piece to its neighbour in the picture

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky10.ogg");
        return {prog_init_room(), prog_init_prvni(), WobblingCreature{*this, pld}, countMoves(small), countMoves(big)};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 1);                  // the intro is still to come
        auto& tahy = room->field("tahy", 500 + random(500));  // moves until the big fish grumbles; stops at 1
        auto& opldovi = room->field("opldovi", 0);            // the talk about the creature is planned
        auto& hotovo = prvni->field("hotovo");

        return [&, this] {
            if (!isQuiet()) return;
            if (uvod == 1) {
                uvod = 0;
                intro();
            } else if (opldovi == 0 && dist(small, pld) < 4 && look_at(small, pld) && chance(1)) {
                opldovi = 1;
                creatureTalk();
            } else if (tahy == 1 && big->isMoving()) {
                addvOneOf(10, "puc-v-fuska", 2);
                tahy = 500 + random(500);
            } else if (hotovo == finished) {
                hotovo = admired;
                completionTalk();
            }
        };
    }

    void intro() {
        const int variant = pokus <= 2 ? 1 + random(2) : random(3);
        adddel(10 + random(20));
        if (variant == 1) {
            if (random(2) == 0) addm(0, "puc-m-koukej");
            else addv(0, "puc-v-podivej");
        } else if (variant == 2) {
            addv(0, "puc-v-videl");
            addm(10, "puc-m-oblicej");
        }
    }

    void creatureTalk() {
        addmOneOf(10, {"puc-m-pld0", "puc-m-pld1", "puc-m-hele"});
        addm(5 + random(30), "puc-m-slizka");
        planSet(pld, "smutny", 60 + random(60));
        pld->planDialog(3, "puc-x-pldik");
    }

    void completionTalk() {
        addv(5, "puc-v-fuska2");
        addm(3 + random(10), "puc-m-stalo");
        addm(5 + random(20), "puc-m-obraz");
        adddel(5);
        planReset(prvni, "faze", 1);  // the talk comes only once, so the picture changes even if it is cut short
        addv(20, "puc-v-nesmysl");
    }

    Update prog_init_prvni() {
        auto& hotovo = prvni->field("hotovo", inPieces);  // how far the Picture has come
        auto& faze = prvni->field("faze", 0);             // the phase of all pieces; from 1 it runs on to 4

        return [&, this] {
            if (hotovo == inPieces && isWhole()) hotovo = finished;
            for (int i = 0; i < PIECES; ++i) {
                piece(i)->showPhase(faze);
            }
            if (isRange(faze, 1, 3)) ++faze;
        };
    }

    Model* piece(int number) const { return getModelsTable()[prvni->index + number]; }

    // Anywhere in the room will do.
    bool isWhole() const {
        const int left = prvni->X, bottom = prvni->Y;
        for (int i = 1; i < PIECES; ++i)
            if (!isAt(piece(i), left + i % COLUMNS * PITCH, bottom - i / COLUMNS * PITCH)) return false;
        return true;
    }

    Update countMoves(Model* fish) {
        return [this, fish, &tahy = room->field("tahy")] {
            if (tahy > 1 && fish->isMoving() && host->level_isNewRound()) --tahy;
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Puzzle>(opening); }

}  // namespace puzzle
