// The saucer's power plant: the fish pity a pink creature, guess what the glowing rods are, and drop them anyway.
#include "models.h"
#include "script/share/wobbling_creature.h"

namespace reactor {

struct Reactor : ReactorModels {
    static constexpr int GLOWING_RODS = 13;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky07.ogg");
        return {prog_init_room(), prog_init_tyc(), WobblingCreature{*this, pld}};
    }

    Update prog_init_room() {
        auto& pldpred = room->field("pldpred", random(2));  // 1: the creature scene comes first; -1: it is planned
        auto& zacni = room->field("zacni", 0);              // the talk about the rods is planned
        auto& tyce = room->field("tyce", random(5) + 4);    // landings that bring the remark
        auto& padlo = tyc->field("padlo");

        return [&, this] {
            const bool isCreaturesTurn = (pldpred == 1 && zacni == 0) || (pldpred == 0 && zacni == 1);
            if (isCreaturesTurn) {
                pldpred = -1;
                creatureScene(zacni == 0 ? random(30) + 20 : random(100) + 50);
            }
            if (zacni == 0) {
                zacni = 1;
                rodsTalk(isCreaturesTurn ? random(150) + 60 : random(30) + 20);
            }
            if (isQuiet() && padlo >= tyce && tyc->isTalking()) {
                tyce = 1000;
                addm(9, "rea-m-doufam");
                addv(5, "rea-v-nemudruj");
            }
        };
    }

    void creatureScene(int delay) {
        addm(delay, "rea-m-proboha");
        addv(14, "rea-v-coto");
        addm(6, "rea-m-nevim");
        planSet(pld, "smutny", 60);
        pld->planDialog(3, "rea-x-pldik");
    }

    void rodsTalk(int delay) {
        addm(delay, "rea-m-comyslis");
        addv(6, "rea-v-patrne");
        addv(random(130) + 30, "rea-v-ledaze");
        addm(random(70), "rea-m-mohl");
        addv(6, "rea-v-tozni");
        addm(random(200) + 20, "rea-m-anebo");
        addv(2, "rea-v-acoby");
        addm(12, "rea-m-cojavim");
        addv(random(20) + 2, "rea-v-radeji");
        addm(5, "rea-m-jakmuzes");
        addv(4, "rea-v-kolik");
        addv(random(10) + 15, "rea-v-takvidis");
    }

    struct Rod {
        Model* model;
        Value& pada = model->field("pada", false);  // it is on its way down
    };

    // The rods pulse in unison, and each one clangs when it lands.
    Update prog_init_tyc() {
        auto& padlo = tyc->field("padlo", 0);  // landings so far
        std::vector<Rod> rods;
        for (Model* rod : modelsFrom(tyc, GLOWING_RODS)) rods.push_back({rod});

        return [this, &padlo, rods] {
            const int phase = 2 - getCycles() % 6 / 2;
            for (const auto& [rod, pada] : rods) {
                rod->showPhase(phase);
                if (rod->dir == dir_down) {
                    pada = true;
                } else if (pada) {
                    pada = false;
                    tyc->talk("rea-x-reakttyc", VOLUME_FULL);
                    ++padlo;
                }
            }
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Reactor>(opening); }

}  // namespace reactor
