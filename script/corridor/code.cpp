// A shaft whose light can be switched off, and two robot dogs, one of which has a past to deny.
#include <algorithm>
#include <utility>

#include "models.h"
#include "script/share/dark_heads.h"

namespace corridor {

struct Corridor : CorridorModels {
    enum Switch { lightOn, switchingOff, lightOff };
    enum DarkTalk { heCalls, sheIsAfraid };
    enum Dog { leftDog, rightDog };

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky02.ogg");
        addDarkHeads(*this);
        return {prog_init_look(),
                prog_init_room(),
                prog_init_pes(rightpes, rightDog),
                prog_init_pes(leftpes, leftDog),
                prog_init_vypinac(),
                prog_init_blinker(dvere1, {.faze = 0, .pocit = 2, .reload = 5}),
                prog_init_blinker(dvere2, {.faze = 0, .pocit = 1, .reload = 1}),
                prog_init_blinker(dvere3, {.faze = 0, .pocit = 2, .reload = 4}),
                prog_init_blinker(dvere4, {.faze = 0, .pocit = 1, .reload = 2}),
                prog_init_blinker(poklop2, {.faze = 1, .pocit = 1, .reload = 3}),
                prog_init_blinker(poklop1, {.faze = 0, .pocit = 1, .reload = 3})};
    }

    Update prog_init_look() {
        auto& dark = room->field("dark", false);

        // A state may have been stored before its look had followed the switch, so a restored look is not trusted.
        return [&, this, darked = false]() mutable {
            if (dark) showDarkHeads(*this);
            if (dark == darked && !isRestored()) return;
            darked = dark == true;
            if (darked) showDark();
            else showLight();
        };
    }

    void showDark() {
        setBackground("dark.png");
        const auto luminous = {small,  big,    leftpes, rightpes, vypinac, dvere1,
                               dvere2, dvere3, dvere4,  poklop1,  poklop2};
        for (Model* model : getModelsTable())
            if (std::ranges::count(luminous, model) == 0) model->setEffect("invisible");
    }

    void showLight() {
        setBackground("chodba-p2.jpg");
        for (Model* model : getModelsTable()) model->setEffect("none");
    }

    Update prog_init_room() {
        auto& dark = room->field("dark");
        auto& bliknul = room->field("bliknul", 0);      // changes of the light, and one more for each first remark
        auto& oci = room->field("oci", 0);              // she may complain once `bliknul` is above this; 0 never
        auto& tma = room->field("tma");                 // quiet cycles until the next talk in the dark
        auto& last = room->field("last", random(2));    // the DarkTalk that they had last
        auto& rpesvelka = room->field("rpesvelka", 0);  // he has recognised the dog
        auto& rpesmala = room->field("rpesmala", 0);    // she has come near the dogs
        room->field("nerusit", 0);                      // the dog's scene is on: the switch doesn't cut it short
        room->field("pesmluvi", 0);                     // the dog is speaking

        return [&, this] {
            if (!isQuiet()) return;
            if (!dark) tma = random(100) + 50;
            else if (tma.isSet() && tma > 0) --tma;

            if (bliknul == 1) {
                bliknul = 2;
                addmOneOf(random(10) + 10, "ch-m-rozsvit", 3);
                addvOneOf(random(15) + 2, "ch-v-pockej", 3);
            } else if (bliknul == 3) {
                bliknul = 4;
                addmOneOf(random(10), "ch-m-blik", 3);
                oci = bliknul + 2;
            } else if (oci > 0 && oci < bliknul) {
                if (chance(40)) {
                    oci = 0;
                    addm(3, "ch-m-blik0");
                } else {
                    oci = bliknul;
                }
            } else if (tma == 0) {
                tma = random(300) + 100;
                if (chance(80)) last = 1 - last;
                talkInTheDark(last);
            } else if (rpesvelka == 0 && big->Y >= 20 && chance(2)) {
                rpesvelka = 1;
                robotDogScene();
            } else if (rpesmala == 0 && small->Y >= 28 && (small->X <= 11 || small->X >= 20) && chance(3)) {
                if (rpesvelka == 1 && random(3) < 2) addv(2, "ch-v-pozor");
                else addm(2, "ch-m-doufam");
                rpesmala = 1;
            }
        };
    }

    void talkInTheDark(int kind) {
        if (kind == heCalls) {
            addvOneOf(0, "ch-v-halo", 3);
            addmOneOf(random(20), "ch-m-tady", 3);
        } else {
            addmOneOf(0, "ch-m-bojim", 3);
            addvOneOf(random(20), "ch-v-neboj", 3);
        }
    }

    void robotDogScene() {
        room->field("nerusit") = 1;
        const std::string charge = std::to_string(random(4));  // the dog denies just what she accuses it of
        addv(10, "ch-v-robopes");
        addm(random(5), "ch-m-ten");
        addv(random(10), "ch-v-zapada");
        addm(5 + random(10), "ch-m-odpoved" + charge);
        if (chance(70)) {
            addv(random(20) + 10, "ch-v-smysl");
            if (chance(80)) addm(random(10) + 5, "ch-m-vubec");
        }
        room->field("cpsa") = random(2);  // the Dog that moves its mouth
        dogSays(0, oneOf("ch-r-nevsimej", 3));
        dogSays(0, "ch-r-hracka");
        dogSays(10, oneOf("ch-r-ikdyz", 4));
        dogSays(10, "ch-r-anavic" + charge);
        planReset(room, "nerusit");
    }

    void dogSays(int leastDelay, const std::string& line) {
        planDialogSet(leastDelay + random(20), line, 10, room, "pesmluvi");
    }

    // Three steps of its idling, in three sets of pictures: lit, dark, and lit with an open mouth.
    Update prog_init_pes(Model* pes, Dog which) {
        auto &dark = room->field("dark"), &pesmluvi = room->field("pesmluvi"), &cpsa = room->field("cpsa");
        auto& faze = pes->field("faze", 0);

        return [&, this, pes, which] {
            faze = (faze + 1) % 3;
            if (dark) pes->afaze = faze + 3;
            else if (pesmluvi != 0 && cpsa == which && random(2) == 0) pes->afaze = faze + 6;
            else pes->afaze = faze;
            pes->updateAnim();
        };
    }

    Update prog_init_vypinac() {
        auto& stav = vypinac->field("stav", lightOn);

        return [&, this, afterLoad = true]() mutable {
            if (std::exchange(afterLoad, false)) return;
            const bool isPushed = vypinac->isMovingSideways() && host->level_isNewRound();
            if (stav == lightOn && isPushed) {
                stav = switchingOff;
                vypinac->talk("ch-x-click1");
            } else if (stav == switchingOff) {
                stav = lightOff;
                changeLight(true);
            } else if (stav == lightOff && isPushed) {
                stav = lightOn;
                vypinac->talk("ch-x-click2");
                changeLight(false);
            }
            vypinac->showPhase(stav);
        };
    }

    void changeLight(bool toDark) {
        room->field("dark") = toDark;
        ++room->field("bliknul");
        if (room->field("nerusit") == 0) host->game_killPlan();
    }

    // How a door or a hatch blinks: its first phase, the countdown to its first change, and to each further one.
    struct Blinking {
        int faze, pocit, reload;
    };

    Update prog_init_blinker(Model* model, Blinking blinking) {
        auto& dark = room->field("dark");
        auto& faze = model->field("faze", blinking.faze);
        auto& pocit = model->field("pocit", blinking.pocit);

        return [&, model, blinking] {
            if (pocit > 0) {
                --pocit;
            } else {
                pocit = blinking.reload;
                faze = 1 - faze;
            }
            model->showPhase(faze + (dark ? 2 : 0));
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Corridor>(opening); }

}  // namespace corridor
