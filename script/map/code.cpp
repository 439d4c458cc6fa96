// The last room of Silver's Ship: the map must go out and the fish stay. Glass eyes roll, crystals sparkle, and
// nine snails mind what they are called.
#include <array>

#include "models.h"
#include "script/share/prog_border.h"

namespace map {

// Runs the level through update closures: prog_init sets the goal and returns them, and the later
// work happens as they are called. The room closure takes at most one branch per quiet update, so
// the order of its tests is their priority. Lasting state sits in named fields on the models. One
// of these, mluvi on sneci, links smallTalk to the snails, so its name must agree in both places.
struct Map : MapModels {
    static constexpr int SNAILS = 9;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky06.ogg");
        setFinalGoals(*this, {mapous});
        return {prog_init_room(),  prog_init_voko(voko1), prog_init_voko(voko2),
                prog_init_kr(kr1), prog_init_kr(kr2),     prog_init_sneci()};
    }

    Update prog_init_room() {
        auto& poh = room->field("poh", 0);                      // they have seen the map move
        auto& obec = room->field("obec", 1000 + random(3000));  // quiet cycles until the next small talk
        auto& utb = room->field("utb", 0);                      // she has said that it is nearly out

        // The closure outlives this method. Capturing poh, obec and utb by reference works because
        // they refer to fields; a plain local would dangle.
        return [&, this, border = BorderReport(*this)]() mutable {
            if (!isQuiet()) return;
            const int cycle = getCycles();
            if (border.stdBorderReport()) {
                addv(10, "map-v-ukol");
            } else if (cycle == 10 + pokus) {
                intro();
            } else if (poh == 0 && mapous->X != mapous->XStart) {
                poh = 1;
                addm(7, "map-m-pohnout");
                addv(7, "map-v-dal");
            } else if (utb == 0 && (mapous->X == 1 || mapous->X == 2 || mapous->X == 28)) {
                utb = 1;
                addm(7, "map-m-uz");
            } else if (obec > 0) {
                --obec;
            } else {
                // The spread grows with time: at cycle 5000 the pause is 1000 to 2999 quiet
                // cycles.
                obec = 1000 + random(1000 + cycle / 5);
                smallTalk();
            }
        };
    }

    void intro() {
        if (random(3) > 0) addv(7, "map-v-mapa");
        else addm(7, "map-m-mapa");
        if (pokus < 4 || chance(60)) {
            addm(7, "map-m-ukol");
            addv(7, "map-v-jasne");
            addm(7, "map-m-neplacej");
        }
    }

    void smallTalk() {
        switch (random(4)) {
            case 0:
                addv(7, "map-v-cojetam");
                addv(7, "map-v-poklady");
                addm(7, "map-m-uvidime");
                break;
            case 1:
                addm(7, "map-m-sneci");
                planDialogSet(8, "map-x-hlemyzdi", 111, sneci, "mluvi");
                break;
            case 2: addv(8, "map-v-oci"); break;
            case 3:
                addv(8, "map-v-restart");
                addm(8, "map-m-pravidla");
                break;
        }
    }

    Update prog_init_voko(Model* voko) {
        static constexpr const char* STARE = "d?10-99a?1-4d?10-30a0";
        static constexpr const char* ROLL = "d?10-99a3a1a4a1a3a2a4a1a3a1a4a1a3a1a4a1a0";
        // The draw is even over seven entries, so listing STARE and ROLL twice gives each 2
        // chances in 7.
        static constexpr std::array LOOKS{
            "d?10-99a1d?2-3a2d?2-3a1d?2-3a2d?2-3a1d?2-3a2d?2-3a1d?2-3a2d?2-3a0",  // to and fro
            "d?10-99a3d?2-3a4d?2-3a3d?2-3a4d?2-3a3d?2-3a4d?2-3a3d?2-3a4d?2-3a0",  // up and down
            STARE,
            STARE,
            ROLL,
            ROLL,
            "d?10-99a?0-4d?2-8a?0-4d?2-8a?0-4d?2-8a?0-4d?2-8a0",  // here and there
        };
        return [this, voko] {
            if (!voko->hasAnim()) setanim(voko, LOOKS[random(LOOKS.size())]);
            goanim(voko);
            voko->updateAnim();
        };
    }

    Update prog_init_kr(Model* crystal) { return animated(crystal, "d?1-50a0a1a2a3d1a3a2a1a0R"); }

    Update prog_init_sneci() {
        auto& mluvi = sneci->field("mluvi", 0);  // the snails are speaking
        return [&, this, snails = modelsFrom(sneci, SNAILS)] {
            for (Model* snail : snails)
                snail->showPhase(mluvi != 0 || snail->isMoving() ? 2 : idleSnailPhase(snail->afaze));
        };
    }

    // Takes one random step: 0 leads to 1, 1 to 2 or 3, 2 back to 1, and 3 to 0. Phase 0 is left
    // with 1 chance in 100, so it lasts about 100 updates on average.
    int idleSnailPhase(int phase) {
        switch (phase) {
            case 0: return random(100) == 1 ? 1 : 0;
            case 1: {
                const int draw = random(6);
                return draw == 1 ? 3 : draw == 2 ? 2 : 1;
            }
            case 2: return random(10) == 1 ? 1 : 2;
            default: return random(4) == 1 ? 0 : 3;
        }
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Map>(opening); }

}  // namespace map
