// The fish find themselves inside a falling-block game, and think that they could make a better one.
#include "models.h"

namespace tetris {

constexpr int BLOCKS = 10;
constexpr int WELL_X = 29;      // the well's left column
constexpr int PACKED_TOP = 17;  // packed without a gap, the blocks fill the well up to this row

struct Tetris : TetrisModels {
    std::vector<Model*> cubes;

    std::vector<Update> prog_init() override {
        cubes = modelsFrom(first_cube, BLOCKS);
        host->sound_playMusic("music/rybky07.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        auto& zacatek = room->field("zacatek", 0);  // the introduction has been planned
        // Quiet cycles until the long conversation; -1 after it.
        auto& pocitadlo = room->field("pocitadlo", 300 + random(400 + 500 * pokus));
        auto& konec = room->field("konec", 0);  // the pipe has come to rest in the well

        return [&, this] {
            if (!isQuiet()) return;
            countDown(pocitadlo);

            if (zacatek == 0) {
                zacatek = 1;
                intro();
            } else if (pocitadlo == 0) {
                pocitadlo = -1;
                betterGameTalk();
            } else if (konec == 0 && trubka->X == WELL_X && !trubka->isMoving()) {
                konec = 1;
                if (aBlockSticksOut()) loosePackingTalk();
            }
        };
    }

    bool aBlockSticksOut() const {
        for (const Model* cube : cubes)
            if (cube->Y < PACKED_TOP) return true;
        return false;
    }

    void intro() {
        addm(9 + random(35), "tet-m-vypadala");
        if (pokus < 5 || chance(50)) {
            addv(5, "tet-v-ucta");
            addm(9, "tet-m-usudek");
        }
    }

    void betterGameTalk() {
        addv(9, "tet-v-myslim");
        if (chance(50)) addm(9, "tet-m-ano");
        addv(9, "tet-v-lepsi");
        if (chance(50)) {
            addm(16, "tet-m-jaklepsi");
            addv(6, "tet-v-hybat");
        }
        if (chance(70)) addm(16, "tet-m-predmety");
        addv(16, "tet-v-uprava");
        addm(6, "tet-m-program");
        if (chance(50)) addm(60, "tet-m-pozor");
    }

    void loosePackingTalk() {
        addv(9, "tet-v-kostky");
        if (random(100) > 10 * (pokus - 3) || chance(50)) addm(15 + random(7), "tet-m-lepe");
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Tetris>(opening); }

}  // namespace tetris
