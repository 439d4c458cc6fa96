// The fish talk about cleaning up, and the broom sweeps whenever it is moved.
#include "models.h"

namespace broom {

struct Broom : BroomModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky01.ogg");
        return {prog_init_room(), prog_init_metla()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);  // above 2: quiet cycles until the broom remark is due, at 2
        auto& namet = room->field("namet", 0);

        // Whether the broom came down on him. Undo must not bring this back: only then is he there to complain.
        enum { unharmed, hit, complained };
        return [&, this, roompole = unharmed]() mutable {
            const bool besideLedges = metla->X == 12 && isRange(metla->Y, 12, 14);
            if (besideLedges && !isReady(big) && !small->isOut()) roompole = hit;

            if (!isQuiet()) return;
            if (uvod > 2) --uvod;
            if (uvod == 0) {
                addmOneOf(random(40) + 10, "kos-m-uklid", 3);
                addvOneOf(random(20), "kos-v-poradek", 3);
                uvod = random(150) + 50;
            } else if (uvod == 2) {
                uvod = 1;
                if (roompole == unharmed) {
                    addvOneOf(0, "kos-v-koste", 2);
                } else if (roompole == hit) {
                    addv(0, "kos-v-koste2");
                    roompole = complained;
                } else if (chance(60)) {
                    addvOneOf(0, "kos-v-koste", 3);
                }
            } else if (namet == 0 && chance(3) && metla->Y >= 15) {
                namet = 1;
                addmOneOf(40, {"kos-m-zamet0", "kos-m-zamet2", "kos-m-zamet3"});
                if (chance(70)) addm(random(20) + 10, "kos-m-zamet1");
            }
        };
    }

    Update prog_init_metla() {
        return [this] {
            if (isOddCycle()) metla->afaze = !metla->isMovingSideways() ? 0 : metla->afaze == 2 ? 1 : 2;
            metla->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Broom>(opening); }

}  // namespace broom
