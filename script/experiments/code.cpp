// The aliens' laboratory, where everything is alive: here the cage and the test tubes, and the order of it all.
#include "prog_pld.h"
#include "remarks.h"
#include "script/share/roving_eye.h"

namespace experiments {

struct Experiments : Remarks {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky05.ogg");
        // The tubes are fetched before the list below is evaluated, because prog_init_zkum reads
        // `tubes` while it sets up their fields.
        tubes = modelsFrom(zkum, 16);
        return {prog_init_room(),
                prog_init_klicka(),
                prog_init_zataras(),
                prog_init_horni(horni1, dolni1),
                prog_init_dolni(dolni1, horni1),
                prog_init_zkum(),
                prog_init_horni(horni2, dolni2),
                prog_init_dolni(dolni2, horni2),
                prog_init_kostra(),
                RovingEye(*this, oko),
                prog_init_qldik(qldik1),
                prog_init_qldik(qldik2),
                prog_init_qldik3(),
                prog_init_lahvac(),
                prog_init_oka(),
                prog_init_malej(),
                prog_init_ruka(),
                prog_init_pldicek(),
                prog_init_mutant()};
    }

    Update prog_init_klicka() {
        return [this] { klicka->showPhase(getCycles() % 2); };
    }

    Update prog_init_zkum() {
        std::vector<Value*> globs;  // cycles left of a tube's bubbling; below 0, of its quiet
        for (Model* tube : tubes) {
            const int spell = tubeSpell();
            globs.push_back(&tube->field("glob", random(2) == 0 ? -spell : spell));
        }
        return [this, globs] {
            const auto cycle = static_cast<size_t>(getCycles());
            // Tubes with even and odd places in the run take turns, so a tube changes its picture
            // at most every second cycle, though its countdown runs in each.
            for (size_t k = 0; k < tubes.size(); ++k) bubble(tubes[k], *globs[k], (cycle + k) % 2 == 1);
        };
    }

    // The result is at least 10, so negating it always gives a quiet spell and the count never
    // starts at 0.
    int tubeSpell() { return 10 + random(100); }

    void bubble(Model* tube, Value& glob, bool isItsTurn) {
        const int left = glob;
        if (left > 0) {
            // A count of 1 jumps straight to a new negative spell, and -1 to a new positive one,
            // so the two moods alternate without passing through 0.
            glob = left == 1 ? -tubeSpell() : left - 1;
            // Adding 1 or 2 modulo 3 never gives the same picture twice running: from 2 it goes to
            // 0 or 1.
            if (isItsTurn) tube->afaze = (int(tube->afaze) + (random(2) > 0 ? 1 : 2)) % 3;
        } else {
            glob = left == -1 ? tubeSpell() : left + 1;
            tube->afaze = 0;
        }
        tube->updateAnim();
    }

    Update prog_init_pldicek() {
        // The colony is built here, once, and lives inside the closure; `mutable` lets each call
        // change it.
        return [colony = Colony(*this, pldicek)]() mutable { colony.progPldici(); };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Experiments>(opening); }

}  // namespace experiments
