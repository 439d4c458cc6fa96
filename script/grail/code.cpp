// The last room of the treasure cave. She wants only the grail with the halo, he wants them all, and he is right:
// the halo makes any grail glow that it happens to rest on.
#include <algorithm>

#include "models.h"
#include "script/share/prog_border.h"

namespace grail {

struct Grail : GrailModels {
    // What the fish have seen of the halo.
    enum Insight { inPlace = 0, parted = 1, wornByAnother = 3, admitted = 4 };
    enum Picture { plain, glowing };
    static constexpr int NEVER = -1;

    std::vector<Model*> grails;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky04.ogg");
        for (Model* model : getModelsTable())
            if (model->getW() == 2 && model->getH() == 2) grails.push_back(model);
        setFinalGoals(*this, grails);
        return {prog_init_room(), prog_init_light(), prog_init_aura()};
    }

    bool areLeft(int least, int most) const {
        const auto left = std::ranges::count_if(grails, [](const Model* model) { return !model->isOut(); });
        return least <= left && left <= most;
    }

    // After seven attempts, the two opening talks take turns.
    int introWait() {
        if (pokus <= 7) return 15 + random(20);
        return odd(pokus) ? NEVER : 20 + random(25);
    }
    int proposalWait() {
        if (pokus <= 7) return 20 + random(50);
        return odd(pokus) ? 20 + random(20) : NEVER;
    }

    Update prog_init_room() {
        auto& uztovedi = room->field("uztovedi", inPlace);
        auto& tusili = room->field("tusili", 0);           // he has had his hunch
        auto& jestejeden = room->field("jestejeden", 0);   // he has said that one is left
        auto& uztobude = room->field("uztobude", 0);       // he has said that few are left
        auto& uvod = room->field("uvod", introWait());     // quiet cycles until she spots the Holy Grail
        auto& pokr = room->field("pokr", proposalWait());  // and from then until she proposes to take it

        return [&, this, border = BorderReport(*this)]() mutable {
            showGrails(uztovedi);
            if (!isQuiet()) return;

            if (uvod > 0) {
                --uvod;
            } else if (uvod == 0) {
                uvod = NEVER;
                intro();
            } else if (pokr > 0) {
                --pokr;
            } else if (pokr == 0) {
                pokr = NEVER;
                addm(10, "gr-m-svaty0");
                addv(8, "gr-v-vsechny0");
            } else if (border.stdBorderReport()) {
                if (uztovedi >= wornByAnother) addm(8, "gr-m-vsechny1");
                else quarrelOverTask();
            } else if (tusili == 0 && uztovedi <= parted && random(1000) == 1) {
                tusili = 1;
                addv(10, "gr-v-tuseni");
                addm(10, "gr-m-tuseni");
            } else if (uztovedi == wornByAnother && random(30) == 1) {
                uztovedi = admitted;
                addm(8, "gr-m-vsechny0");
            } else if (jestejeden == 0 && areLeft(1, 1) && random(30) == 1) {
                jestejeden = 1;
                addv(10, "gr-v-skoro1");
            } else if (uztobude == 0 && areLeft(1, 3) && random(150) == 1) {
                uztobude = 1;
                addv(10, "gr-v-skoro0");
            }
        };
    }

    void showGrails(Value& uztovedi) {
        const int x = aura->X, y = aura->Y + 1;
        for (Model* model : grails) {
            const bool glows = isAt(model, x, y);
            model->setAnim("default", glows ? glowing : plain);
            if (glows && model != light && uztovedi < wornByAnother) uztovedi = wornByAnother;
        }
    }

    void intro() {
        addm(10, "gr-m-gral");
        addv(8, "gr-v-jiste");
        const std::string argument = std::to_string(random(2));
        addm(8, "gr-m-zare" + argument);
        addv(8, "gr-v-nic" + argument);
    }

    void quarrelOverTask() {
        addm(10, "gr-m-svaty1");
        addv(6, "gr-v-vsechny1");
        if (pokus == 1 || chance(70)) addm(8, "gr-m-jensvaty");
    }

    Update prog_init_light() {
        auto& uztovedi = room->field("uztovedi");
        light->setAnim("default", glowing);
        return [&, this] {
            if (uztovedi == inPlace && !isAt(light, aura->X, aura->Y + 1)) uztovedi = parted;
        };
    }

    Update prog_init_aura() {
        return [this] { aura->showNextPhase(12); };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Grail>(opening); }

}  // namespace grail
