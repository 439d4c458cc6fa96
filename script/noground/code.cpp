// A room almost without walls. The fish remark on that and on the junk, ever more rarely from attempt to attempt.
#include "models.h"

namespace noground {

struct Noground : NogroundModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky06.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);                   // the intro is planned or skipped
        auto& smet = room->field("smet", randint(200, 1199));  // quiet cycles until the junk remark; -1 never
        const int skipPercent = 10 * (pokus - 1);
        if (chance(skipPercent)) uvod = 1;
        if (chance(skipPercent)) smet = -1;

        return [&, this] {
            if (!isQuiet()) return;
            countDown(smet);
            if (uvod == 0) {
                intro();
                uvod = 1;
            } else if (smet == 0) {
                addvOneOf(0, "nog-v-smetiste", 2);
                smet = -1;
            }
        };
    }

    // She answers with one of her lines, with both, or not at all.
    void intro() {
        addv(randint(10, 39), "nog-v-zvlastni");
        const int answer = random(6);
        if (answer <= 1 || answer == 4) addm(random(5), "nog-m-uvedom0");
        if (isRange(answer, 2, 4)) addm(random(5), "nog-m-uvedom1");
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Noground>(opening); }

}  // namespace noground
