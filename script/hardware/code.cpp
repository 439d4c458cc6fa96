// A sliding puzzle inside a computer. She does the work below, he waits among the keys above, and both say so.
#include "models.h"

namespace hardware {

struct Hardware : HardwareModels {
    // Any higher value counts down to `secondTalkDue`.
    enum OpeningState { openingDue, openingDone, secondTalkDue };
    static constexpr int COMPUTER_SPEAKS = 5;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky03.ogg");
        return {prog_init_room(), prog_init_small()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", pokus == 1 || chance(80) ? openingDue : openingDone);
        auto& hlaska = room->field("hlaska", random(1000) + 500);  // quiet cycles until the computer speaks; -1 never
        room->field("mluveni", 0);                                 // whether it is speaking
        auto& nudise = room->field("nudise", 0);                   // he has said that he is bored
        auto& nepas = room->field("nepas", 0);                     // she has said that a key does not fit
        const auto& pohyby = small->field("pohyby");
        const auto& trpelivost = small->field("trpelivost");

        return [&, this] {
            if (!isQuiet()) return;
            countDown(hlaska);
            if (uvod > secondTalkDue) --uvod;

            if (uvod == openingDue) {
                uvod = chance(30) ? random(100) + 20 : openingDone;
                intro();
            } else if (uvod == secondTalkDue) {
                uvod = openingDone;
                addm(8, "pz-m-vylez");
                addv(10, "pz-v-dat");
            } else if (hlaska == 0) {
                hlaska = -1;
                addm(20, "pz-m-pocitace");
                planDialogSet(30 + random(20), "pz-x-pocitac", COMPUTER_SPEAKS, room, "mluveni");
            } else if (nudise == 0 && pohyby >= trpelivost && big->Y <= 8) {
                nudise = 1;
                addv(20, "pz-v-hej");
                addm(0, "pz-m-nech");
            } else if (nepas == 0 && (isStuck(k1) || isStuck(k2) || isStuck(k3))) {
                nepas = 1;
                addm(10, "pz-m-nepasuje");
            }
        };
    }

    void intro() {
        if (chance(30)) addv(random(20) + 5, "pz-v-zaskladanej");
        else adddel(random(20));

        if (chance(40)) {
            addm(random(8) + 3, "pz-m-co");
            addvOneOf(random(4), {"pz-v-klice1", "pz-v-klice2"});
        } else {
            addvOneOf(random(8) + 3, {"pz-v-co1", "pz-v-co2"});
            addmOneOf(random(4), {"pz-m-spoje1", "pz-m-spoje2", "pz-m-spoje3"});
        }
    }

    // The key has left the corridor and come to rest short of the bottom.
    static bool isStuck(const Model* key) { return key->Y > 5 && key->Y < 20 && !key->isMoving(); }

    Update prog_init_small() {
        auto& pohyby = small->field("pohyby", 0);       // her moves so far
        small->field("trpelivost", 300 + random(700));  // how many of them his patience lasts
        return [&, this] {
            if (host->level_isNewRound() && small->isMoving()) ++pohyby;
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Hardware>(opening); }

}  // namespace hardware
