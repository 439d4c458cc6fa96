// A sunken airliner: the fish wonder at the wreck and its seats, and an eye rolls about without a pause.
#include "models.h"
#include "script/share/roving_eye.h"

namespace airplane {

struct Airplane : AirplaneModels {
    std::optional<int> lastWreck;  // not undone, so an intro that comes again names another type

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky14.ogg");
        return {prog_init_room(), RovingEye(*this, ocicko)};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);          // the intro is planned
        auto& ooku = room->field("ooku", 0);          // the remark on the eye is planned
        auto& osedadle = room->field("osedadle", 0);  // remarks on the seats so far

        return [&, this] {
            if (!isQuiet()) return;
            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (ooku == 0 && ocicko->X >= 23 && chance(1)) {
                addv(random(30), "let-v-oko");
                addm(5, "let-m-oko");
                ooku = 1;
            } else if (isAnyMoving({sed1, sed2, sed3}) && small->isMoving() && chance(1)) {
                addm(0, "let-m-sedadlo");
                if (osedadle == 0 || chance(30)) addv(5 + random(15), "let-v-budrada");
                ++osedadle;
            }
        };
    }

    void intro() {
        if (pokus > 1) adddel(10 * pokus);
        if (chance(110 - 10 * pokus)) addm(20 + random(30), "let-m-divna");
        const int draw = random(lastWreck ? 2 : 3);
        lastWreck = draw == lastWreck ? 2 : draw;
        addv(5 + random(10), "let-v-vrak" + std::to_string(*lastWreck));
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Airplane>(opening); }

}  // namespace airplane
