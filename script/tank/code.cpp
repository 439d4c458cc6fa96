// Shut in a sunken tank, the fish wonder how it came here, and what to make of its ammunition and its ladder.
#include "models.h"

namespace tank {

struct Tank : TankModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky09.ogg");
        return {prog_init_room(), prog_init_zebr()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", pokus <= 2 ? pokus : random(pokus));  // which introduction is due; 0 none
        auto& omunici = room->field("omunici", 0);            // 1 once she has worried about the ammunition
        auto& ozebriku = room->field("ozebriku", random(3));  // 0 while he may still remark on the ladder
        auto& otanku = room->field("otanku", random(1000 * pokus) + 1000);  // quiet cycles until the story; -1 told

        return [&, this] {
            if (!isQuiet()) return;
            countDown(otanku);
            if (uvod > 0) {
                intro(uvod);
                uvod = 0;
            } else if (otanku == 0) {
                otanku = -1;
                tankStory();
            } else if (omunici == 0 && chance(10) && smallTouchesAmmunition()) {
                omunici = 1;
                addm(random(20), "sv-m-munice");
                addv(5, "sv-v-nevim");
            } else if (ozebriku == 0 && dist(big, zebr) <= 2 && chance(10)) {
                ozebriku = 1;
                addv(10, "sv-v-zebrik");
                addm(6, "sv-m-ven");
                addv(4, "sv-v-ucpat");
            }
        };
    }

    // There are two; a higher number leaves the fish silent.
    void intro(int number) {
        if (number == 1) {
            if (pokus == 1 || chance(30)) addm(10, "sv-m-pomohli");
            addv(5 + random(10), "sv-v-bezsneku");
            addm(5, "sv-m-utecha");
        } else if (number == 2) {
            addv(30 + random(70), "sv-v-chtel");
            addm(5, "sv-m-doscasu");
        }
    }

    void tankStory() {
        addm(30, "sv-m-tank");
        addv(5, "sv-v-obojzivelny");
        addm(5, "sv-m-kecy");
        addv(0, "sv-v-proc");
        addv(random(40) + 20, "sv-v-potopena");
        addm(5, "sv-m-pravdepodob");
    }

    bool smallTouchesAmmunition() { return dist(small, mun1) <= 1 || dist(small, mun2) <= 1 || dist(small, mun3) <= 1; }

    // Whoever has lifted the ladder needs no hint about it.
    Update prog_init_zebr() {
        auto& ozebriku = room->field("ozebriku");
        return [&, this] {
            if (int(zebr->Y) < int(zebr->YStart)) ozebriku = 1;
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Tank>(opening); }

}  // namespace tank
