// A cave-in of crystals that take new colours in every attempt, which the fish notice after a few restarts.
#include "models.h"
#include "script/share/glint.h"

namespace gems {

struct Gems : GemsModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky03.ogg");
        std::vector<Update> updates{prog_init_room()};
        for (Model* crystal : drahokamy) updates.push_back(prog_init_drahokamy(crystal));
        return updates;
    }

    Update prog_init_room() {
        auto& uz = room->field("uz", 30 + random(20));  // the cycle of the next talk; once it is missed, none comes
        return [&, this] {
            if (uz != getCycles() || !bothReady()) return;
            const int topic = random(pokus + 1);
            talkAbout(topic > 4 ? random(3) : topic);
            uz += 666 + random(2222);
        };
    }

    void talkAbout(int topic) {
        switch (topic) {
            case 0:
                addv(1, "zav-v-sto");
                if (random(3) > 0) addv(6, "zav-v-trpyt");
                if (big->Y == big->YStart) addm(9, "zav-m-pohnout");
                break;
            case 1:
                addm(1, "zav-m-krasa");
                addv(9, "zav-v-venku");
                break;
            case 2:
                addv(1, "zav-v-zaval");
                addm(9, "zav-m-hopskok");
                break;
            case 3:
                addm(1, "zav-m-kameny");
                addv(9, "zav-v-zeleny");
                break;
            case 4:
                addv(1, "zav-v-restart");
                addm(8, "zav-m-pravda");
                break;
        }
    }

    // The pictures are six colours of four phases each.
    Update prog_init_drahokamy(Model* crystal) {
        Update glint = glintingCrystal(*this, crystal);
        crystal->showPhase(4 * random(6));
        return glint;
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Gems>(opening); }

}  // namespace gems
