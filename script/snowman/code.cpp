// A frozen mess hall, and a snowman who takes his broom to the small fish whenever she comes too close.
#include "models.h"

namespace snowman {

struct Snowman : SnowmanModels {
    static constexpr int AT_REST = 0, STRIKING = 1, FALLING = 2;  // the snowman's pictures

    // Which death has had its remark in this attempt. An undo doesn't make the fish repeat it.
    struct {
        bool big = false, small = false;
    } roompole;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky05.ogg");
        return {prog_init_room(), prog_init_snehulak()};
    }

    Update prog_init_room() {
        stdBlackJoke = [] {};  // this room has death remarks of its own

        auto& rozh = room->field("rozh", 10 + random(50));  // the cycle of the next talk about the cold
        auto& uder = snehulak->field("uder");
        return [&, this] {
            const int cycle = getCycles();
            if (rozh == cycle) {
                rozh += 500 + random(1000);
                if (no_dialog()) coldTalk(cycle);
            }
            if (!roompole.big && isReady(small) && !isReady(big) && !big->isOut() && snehulak->Y <= 5) {
                roompole.big = true;
                addm(11, "tr-m-cvicit");
            }
            if (!roompole.small && isReady(big) && !small->isAlive() && snehulak->Y >= 5) {
                roompole.small = true;
                addv(14, "tr-v-prezil");
            }
            if (uder > 4 && odd(pokus) && isQuiet()) {
                uder = -10;
                addv(4, "tr-v-agres");
            }
        };
    }

    void coldTalk(int cycle) {
        if (random(5) == 1) return addm(2, "tr-m-ztuhl");
        addmOneOf(3, {"tr-m-chlad1", "tr-m-chlad2"});
        if (cycle < 2000 || random(3) == 1) addvOneOf(5, {"tr-v-jid1", "tr-v-jid2"});
    }

    Update prog_init_snehulak() {
        auto& prastil = snehulak->field("prastil", 0);  // runs from -3 to -1 after a strike; 0 ready for the next
        auto& uder = snehulak->field("uder", 0);        // strikes so far
        auto& afaze = snehulak->afaze;
        return [&, this] {
            if (snehulak->dir == dir_down && ocel->dir != dir_down) {
                afaze = FALLING;
            } else {
                if (afaze == FALLING) afaze = STRIKING;
                const bool wasAtRest = afaze == AT_REST;
                swingBroom(prastil);
                if (wasAtRest && afaze == STRIKING) {
                    snehulak->talk("tr-x-koste");
                    if (no_dialog()) addmOneOf(2, {"tr-m-au1", "tr-m-au2"});
                    ++uder;
                }
            }
            snehulak->updateAnim();
        };
    }

    bool isUnderBroom() { return isReady(small) && isAt(small, snehulak->X - 2, snehulak->Y + 2) && !small->isLeft(); }

    // One strike when she comes, and one after another while she pushes him.
    void swingBroom(Value& prastil) {
        auto& afaze = snehulak->afaze;
        if (!isUnderBroom()) {
            afaze = AT_REST;
            prastil = 0;
        } else if (snehulak->dir == dir_right) {
            if (isOddCycle()) afaze = afaze == AT_REST ? STRIKING : AT_REST;
        } else if (prastil == 0) {
            afaze = STRIKING;
            prastil = -3;
        } else if (prastil == -3) {
            prastil = -2;
        } else {
            afaze = AT_REST;
            prastil = -1;
        }
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Snowman>(opening); }

}  // namespace snowman
