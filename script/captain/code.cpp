// The captain's cabin: his skull tells stories, his eye looks about, his hook has a word to add and his jewels sparkle.
#include <algorithm>
#include <array>

#include "models.h"
#include "script/share/glint.h"
#include "script/share/roving_eye.h"

namespace captain {

struct Captain : CaptainModels {
    enum Speech { silent = 0, skullTalks = 101, skullGrimaces = 102, hookTalks = 301 };
    static constexpr int STORY_COUNT = 5, STORY_OF_THE_FACE = 4;
    static constexpr int SHORT_SPARKLE = 11;  // the first step of the gem's own sparkle

    // A turn of the skull to tell a story.
    struct Turn {
        Value& kec;     // which story
        Value& kecdel;  // quiet cycles until it is due; -1 once it is planned
    };

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky15.ogg");
        return {prog_init_room(),     prog_init_diamant(diamant3), RovingEye(*this, ocko),
                prog_init_lebkic(),   prog_init_diamant(diamant1), prog_init_hakahak(),
                prog_init_diamantv(), prog_init_diamant(diamant2)};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);    // the opening is planned
        auto& ohaku = room->field("ohaku", 0);  // they have talked about the hook
        auto& ooku = room->field("ooku", 0);    // one of them has remarked on the eye

        return [&, this, turns = drawTurns()] {
            if (!isQuiet()) return;
            for (const Turn& turn : turns) countDown(turn.kecdel);
            const auto due = std::ranges::find_if(turns, [](const Turn& turn) { return turn.kecdel == 0; });

            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (ohaku == 0 && look_at(small, hakahak) && dist(small, hakahak) <= 2 && chance(1)) {
                ohaku = 1;
                addm(20, "tm-m-hak");
                addv(5 + random(10), "tm-v-lodni");
                planDialogSet(3, "tm-x-site", hookTalks, hakahak, "cinnost");
            } else if (due != turns.end()) {
                due->kecdel = -1;
                const Speech speech = due->kec == STORY_OF_THE_FACE ? skullGrimaces : skullTalks;
                planDialogSet(30, "tm-leb-kecy" + due->kec, speech, lebkic, "cinnost");
            } else if (ooku == 0 && dist(small, ocko) <= 3 && chance(1)) {
                ooku = 1;
                addm(10, "tm-m-oko");
                if (chance(25)) addv(10, "tm-v-silha");
            } else if (ooku == 0 && dist(big, ocko) <= 4 && chance(1)) {
                ooku = 1;
                addv(10, "tm-v-silha");
            }
        };
    }

    // Four different stories, ever further apart: the fields kec1 to kec4 and kecdel1 to kecdel4.
    std::vector<Turn> drawTurns() {
        std::vector<Turn> turns;
        for (const int wait : {300, 1000, 3000, 10000}) {
            int story = random(STORY_COUNT);
            while (std::ranges::any_of(turns, [&](const Turn& turn) { return turn.kec == story; }))
                story = random(STORY_COUNT);
            const std::string number = std::to_string(turns.size() + 1);
            turns.push_back({room->field("kec" + number, story), room->field("kecdel" + number, wait + random(wait))});
        }
        return turns;
    }

    void intro() {
        adddel(10 + random(30));
        const int draw = random(4);
        if (draw < 3) addm(0, "tm-m-hara");
        switch (draw) {
            case 1: addv(5 + random(10), "tm-v-kaj1"); break;
            case 2: addv(5 + random(10), "tm-v-kaj2"); break;
            case 3: addv(0, "tm-v-kaj1"); break;
        }
    }

    Update prog_init_lebkic() {
        static constexpr std::array TALKING_PHASES{0, 2, 3};
        auto& cinnost = lebkic->field("cinnost", silent);  // its Speech
        return [&, this] {
            if (isOddCycle()) {
                switch (cinnost) {
                    case silent: lebkic->afaze = chance(3) ? 1 : 0; break;
                    case skullTalks: lebkic->afaze = TALKING_PHASES[static_cast<size_t>(random(3))]; break;
                    case skullGrimaces: lebkic->afaze = random(4); break;
                }
            }
            lebkic->updateAnim();
        };
    }

    Update prog_init_hakahak() {
        auto& cinnost = hakahak->field("cinnost", silent);  // its Speech
        return [&, this] {
            if (cinnost == silent) hakahak->afaze = 0;
            else hakahak->afaze = hakahak->afaze == 1 ? 2 * random(2) : 1;
            hakahak->updateAnim();
        };
    }

    Update prog_init_diamant(Model* crystal) {
        auto& faze = crystal->field("faze", 0);  // the step of its sparkle; 0 while there is none
        return [&, this, crystal] {
            if (faze != 0) sparkle(crystal, faze);
            else if (chance(5)) faze = 1;
            crystal->updateAnim();
        };
    }

    // The gem sparkles more often than the crystals, half of the time with pictures of its own.
    Update prog_init_diamantv() {
        auto& faze = diamantv->field("faze", 0);
        return [&, this] {
            switch (faze) {
                case 0:
                    if (chance(10)) faze = random(2) == 0 ? 1 : SHORT_SPARKLE;
                    break;
                case SHORT_SPARKLE:
                case SHORT_SPARKLE + 1:
                case SHORT_SPARKLE + 2:
                    diamantv->afaze = faze == SHORT_SPARKLE + 1 ? 5 : 4;
                    ++faze;
                    break;
                case SHORT_SPARKLE + 3: diamantv->afaze = faze = 0; break;
                default: sparkle(diamantv, faze);
            }
            diamantv->updateAnim();
        };
    }

    // A step of the quick glint, or the cycle's pause after it.
    static void sparkle(Model* stone, Value& faze) {
        stone->afaze += quickGlintChange(faze);
        if (++faze > 7) faze = 0;
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Captain>(opening); }

}  // namespace captain
