// Shelves of twinkling treasure, and two fish who go round and round the same four quarrels.
#include <array>

#include "models.h"
#include "script/share/glint.h"

namespace alibaba {

enum Step { candlesticks, insults, pottery, junk, STEPS };
constexpr int LONG_TWINKLE = 1, SHORT_TWINKLE = 8;  // the first step of each

struct Alibaba : AlibabaModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky07.ogg");
        std::vector<Update> updates{prog_init_room(),  prog_init_universal(), prog_init_big(),  prog_init_pc(pc2),
                                    prog_init_db(db1), prog_init_db(db2),     prog_init_pc(pc1)};
        prog_init_pf(pf2);
        prog_init_pf(pf1);
        for (Model* crystal : crystals) updates.push_back(prog_init_krystal(crystal));
        return updates;
    }

    // Which step comes next is no field: the conversation goes on through an undo.
    Update prog_init_room() {
        auto& cas = room->field("cas", random(100) + 10);  // quiet cycles until the next step
        auto& zakaz = room->field("zakaz", 0);             // 1 once the big fish has been high up: no more pottery
        return [&, this, next = 0]() mutable {
            if (!isQuiet()) return;
            if (cas > 0) {
                --cas;
                return;
            }
            cas = random(1000) + 600;
            const int step = next == pottery && zakaz == 1 ? junk : next;
            next = (step + 1) % STEPS;
            planStep(step);
        };
    }

    void planStep(int step) {
        switch (step) {
            case candlesticks:
                addm(7, "kni-m-svicny");
                if (pokus < 3 || random(3) > 0) addv(7, "kni-v-ber");
                break;
            case insults:
                addv(7, "kni-v-prolezt");
                addm(7, "kni-m-tloustka");
                addv(7, "kni-v-padavko");
                addm(7, "kni-m-hromado");
                adddel(7);
                tellThePlayer(big, 1, "kni-v-vypni");
                break;
            case pottery:
                addm(7, "kni-m-hrncirstvi");
                addv(7, "kni-v-amforstvi");
                addm(7, "kni-m-amfornictvi");
                break;
            case junk:
                addm(7, "kni-m-mise");
                addv(7, "kni-v-proc");
                addm(7, "kni-m-cetky");
                adddel(14);
                tellThePlayer(small, 1, "kni-m-kramy");
                break;
        }
    }

    Update prog_init_big() {
        auto& zakaz = room->field("zakaz");
        return [&, this] {
            if (big->Y < 18) zakaz = 1;
        };
    }

    // The gem and the two crowns twinkle, one at a time.
    Update prog_init_universal() {
        auto& co = universal->field("co", 0);    // the step of the twinkle; 0 while there is none
        auto& kdo = universal->field("kdo", 0);  // which of the treasures has it
        return [&, this] {
            if (co == 0) {
                if (const int draw = random(10); draw == 1 || draw == 2) {
                    co = draw == 1 ? LONG_TWINKLE : SHORT_TWINKLE;
                    kdo = random(3);
                }
            } else {
                const int phase = twinklePhase(co);
                treasure(kdo)->afaze = phase;
                co = phase == 0 ? 0 : co + 1;
            }
            treasure(kdo)->updateAnim();
        };
    }

    Model* treasure(int which) { return getModelsTable()[universal->index + which]; }

    // Both twinkles end with a step in phase 0.
    static int twinklePhase(int step) {
        constexpr std::array SHORT_PHASES{4, 5, 5, 4, 0};
        return step < SHORT_TWINKLE ? lingeringGlintPhase(step) : SHORT_PHASES.at(size_t(step - SHORT_TWINKLE));
    }

    // A ring that blinks now and then, from one of its two resting looks, the phases 0 and 3.
    Update prog_init_pc(Model* ring) {
        auto& stav = ring->field("stav", 0);  // cycles until the end of the next blink
        return [this, &stav, ring] {
            if (stav > 0) --stav;
            else stav = random(300) + 50;
            switch (stav) {
                case 8: ring->afaze = random(2) == 1 ? 0 : 3; break;
                case 7:
                case 6: ++ring->afaze; break;
                case 3:
                case 2: --ring->afaze; break;
            }
            ring->updateAnim();
        };
    }

    // A ring that keeps one of its two looks for the whole attempt.
    void prog_init_pf(Model* ring) { ring->showPhase(random(2)); }

    // A jewel that looks different while it moves.
    static Update prog_init_db(Model* jewel) {
        return [jewel] { jewel->showPhase(jewel->isMoving() ? 1 : 0); };
    }

    // The pictures are seven colours of four phases each.
    Update prog_init_krystal(Model* crystal) {
        auto& glob1 = crystal->field("glob1", 0);              // the step of the glint; 0 while there is none
        auto& glob2 = crystal->field("glob2", 4 * random(7));  // the first phase of its colour
        crystal->afaze = glob2;
        return [this, &glob1, &glob2, crystal] {
            if (glob1 == 6) glob1 = 0;
            else if (glob1 > 0 || random(25) == 1) ++glob1;
            crystal->showPhase(glob2 + lingeringGlintPhase(glob1));
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Alibaba>(opening); }

}  // namespace alibaba
