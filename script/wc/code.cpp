// Two conversations out of three, and a remark down in the drain.
#include "models.h"

namespace wc {

// Draws two topics when the attempt begins and plays them from one update, which does nothing
// while isQuiet() is false and otherwise plans one thing a cycle at most. What is still due is
// kept in fields of the room, and each branch changes its own field so that it is not taken again.
struct Wc : WcModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky10.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        const bool beginsWithFirst = pokus == 1 || chance(50);
        auto& uvod = room->field("uvod", beginsWithFirst ? 1 : 2);  // the opening conversation; 0 once it is planned
        // This never repeats the opening topic: after 1 it is 0 or 1 plus 2, so 2 or 3, and after
        // 2 it is 0 or 2 plus 1, so 1 or 3.
        auto& druha = room->field("druha", beginsWithFirst ? random(2) + 2 : random(2) * 2 + 1);
        auto& omise = room->field("omise", 0);
        auto& timerdruhe = room->field("timerdruhe", random(1000) + 500);  // quiet cycles until the second one

        return [&, this] {
            if (!isQuiet()) return;
            countDown(timerdruhe);
            if (uvod > 0) {
                adddel(random(pokus == 1 ? 20 : 500) + 20);
                talkAbout(uvod);
                uvod = 0;
            } else if (timerdruhe == 0) {
                // With 0 left here, this branch would be taken again and the remark below never
                // reached.
                timerdruhe = -1;
                adddel(30);
                talkAbout(druha);
            } else if (omise == 0 && small->Y >= 19) {
                omise = 1;
                addm(10 + random(30), "wc-m-vlezt");
            }
        };
    }

    void talkAbout(int topic) {
        switch (topic) {
            case 1:
                addm(0, "wc-m-prasecinky");
                addv(random(10), "wc-v-hygiena");
                break;
            case 2:
                addm(0, "wc-m-hrbitov");
                addv(random(5), "wc-v-coze");
                addm(random(10) + 5, "wc-m-nevis");
                break;
            case 3:
                addv(0, "wc-v-oblibene");
                addm(0, "wc-m-coze");
                addv(5, "wc-v-neznas");
                addm(5, "wc-m-sochar");
                addv(10, "wc-v-zmatek");
                break;
        }
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Wc>(opening); }

}  // namespace wc
