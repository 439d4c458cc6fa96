// A crashed UFO has filled a cavern with steel. Nothing here lives but the fish, who wonder how to get inside.
#include "models.h"

namespace ufo {

// The parts of the introduction, as the bits of `uvod`.
constexpr int INTRO_UFO = 1, INTRO_STEEL = 2;

enum Conversation { none = 0, tangle, wayIn };

struct Ufo : UfoModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky13.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", pokus == 1 ? INTRO_UFO : pokus == 2 ? INTRO_STEEL : random(4));
        auto& hlaska1 = room->field("hlaska1", random(2) + 1);  // the conversation for when the long bar has sunk
        auto& hlaska2 = room->field("hlaska2", hlaska1 == tangle ? wayIn : tangle);  // the one for later
        auto& hlaskacount = room->field("hlaskacount", -1);                          // quiet cycles until then

        return [&, this] {
            if (!isQuiet()) return;
            countDown(hlaskacount);
            if (uvod > 0) {
                intro(uvod);
                uvod = 0;
            } else if (hlaska1 > none && dlouha->Y > 9) {
                adddel(randint(50, 249));
                hlaskacount = randint(1000, 2999);
                converse(hlaska1);
                hlaska1 = none;
            } else if (hlaskacount == 0) {
                adddel(20);
                hlaskacount = -1;
                converse(hlaska2);
                hlaska2 = none;
            }
        };
    }

    void intro(int parts) {
        if (parts & INTRO_UFO) {
            addv(randint(20, 39), "ufo-v-znicilo");
            addm(randint(2, 11), "ufo-m-osmy");
        }
        if (parts & INTRO_STEEL) {
            adddel(randint(40, 339));
            addmOneOf(0, {"ufo-m-valce", "ufo-m-moc"});
            addv(10, "ufo-v-hur");
            addm(1, "ufo-m-ne");
            addv(3, "ufo-v-vpredu");
        }
    }

    void converse(int conversation) {
        if (conversation == tangle) {
            addm(0, "ufo-m-zvlastni");
            addv(randint(5, 19), "ufo-v-rikam");
            tellThePlayer(small, 10, "ufo-m-vidim");
        } else if (conversation == wayIn) {
            addv(0, "ufo-v-dovnitr");
            addm(randint(5, 14), "ufo-m-tajemstvi");
            addvOneOf(randint(10, 99), "ufo-v-zjistit", 2);
            addmOneOf(5, {"ufo-m-tady", "ufo-m-nevim"});
        }
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Ufo>(opening); }

}  // namespace ufo
