// A statue head gives advice that nobody has asked for, and the fish like it less each time.
#include "models.h"
#include "script/share/octopus.h"
#include "script/share/statue_head.h"

namespace pavement {

constexpr int ENDINGS = 9, RETORTS = 5;

struct Pavement : PavementModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky02.ogg");
        return {prog_init_room(), prog_init_vladce(), prog_init_xichtik(), prog_init_chobot()};
    }

    // A piece of advice is one sentence in two lines: any opening goes with any ending.
    Update prog_init_room() {
        auto& pocetrad = room->field("pocetrad", 0);                  // pieces of advice so far
        auto& kdydalsi = room->field("kdydalsi", 200 + random(200));  // quiet cycles until the next
        auto& posluvod = room->field("posluvod", random(5));          // the last opening
        auto& konce = room->field("konce", Value::Table{});           // the endings used in this pass

        return [&, this] {
            if (!isQuiet()) return;
            countDown(kdydalsi);
            if (kdydalsi != 0) return;

            ++pocetrad;
            kdydalsi = (100 + random(200)) * (pocetrad + 2);
            posluvod = randomOrSpare(4, posluvod);
            vladce->planDialog(20, "dir-hs-uvod" + posluvod);
            vladce->planDialog(0, "dir-hs-konec" + std::to_string(drawEnding(konce)));
            planRetort(pocetrad);
        };
    }

    int drawEnding(Value& used) {
        if (countPairs(used) >= ENDINGS) used = Value::Table{};
        int ending = random(ENDINGS);
        while (used.has(ending)) ending = random(ENDINGS);
        used[ending] = true;
        return ending;
    }

    // The retorts run from mild to exasperated; each piece of advice brings one more within reach.
    void planRetort(int piecesHeard) {
        const int temper = random(std::min(piecesHeard, RETORTS) + 1);
        adddel(random(10));
        if (temper == 0) return;
        if (random(2) == 0) addm(0, "dir-m-rada" + std::to_string(temper - 1));
        else addv(0, "dir-v-rada" + std::to_string(temper - 1));
    }

    Update prog_init_vladce() {
        auto& ksichty = vladce->field("ksichty", 0);  // the expression that it talks with; 0 at rest
        return [&, this] {
            if (ksichty != 0) moveStatueMouth(*this, vladce, ksichty);
            else if (vladce->isTalking()) ksichty = 1 + random(STATUE_EXPRESSIONS);
            vladce->updateAnim();
        };
    }

    Update prog_init_xichtik() {
        return [this] {
            if (random(1000) < 5) xichtik->afaze = random(3);
            xichtik->updateAnim();
        };
    }

    Update prog_init_chobot() { return Octopus(*this, chobot, {.sight = 1, .shut = 5, .open = 7}); }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Pavement>(opening); }

}  // namespace pavement
