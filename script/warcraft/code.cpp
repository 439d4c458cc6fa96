// A battlefield whose soldiers report to whoever comes near. The fish pay it a tribute before they leave.
#include "models.h"

namespace warcraft {

// The parts of the opening; `uvod` holds the sum of those that are still to be planned.
enum OpeningPart { whereAreWe = 1, underTheCastle = 2, wholeOpening = 3 };

// The stems of a soldier's sounds, and how many there are of each.
struct Voice {
    const char *ready, *move;
    int variants;
};
constexpr Voice KNIGHT{"war-k-ready", "war-k-move", 3}, ARCHER{"war-a-ready", "war-a-move", 2};

// Keeps a condition in a field, and tells whether it has only just come to hold.
static bool begins(Value& held, bool holds) {
    const bool isNew = holds && held == 0;
    held = holds ? 1 : 0;
    return isNew;
}

struct Warcraft : WarcraftModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky09.ogg");
        return {prog_init_room(), prog_init_soldier(knight1, KNIGHT, 1), prog_init_soldier(knight2, KNIGHT, 0),
                prog_init_soldier(archer1, ARCHER, 1), prog_init_soldier(archer2, ARCHER, 1)};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", pokus == 1 ? wholeOpening : random(3));
        auto& oregistry = room->field("oregistry", random(5000) + 500);  // counts down to the tale; -1 after it
        auto& odolech = room->field("odolech", 0);                       // the mines have been talked about
        auto& oblizardu = room->field("oblizardu", 0);                   // the tribute has begun

        return [&, this] {
            if (oblizardu == 0 && isReady(big) && isAt(big, 47, 11)) {
                oblizardu = 1;
                tribute();
            }
            if (!isQuiet()) return;
            if (oregistry > 0) oregistry = max(oregistry - 10, 0);

            if (uvod > 0) {
                if (uvod == whereAreWe || uvod == wholeOpening) arrivalTalk();
                if (uvod == underTheCastle || uvod == wholeOpening) castleTalk();
                uvod = 0;
            } else if (odolech == 0 && (dul1->isMoving() || dul2->isMoving()) && chance(10)) {
                odolech = 1;
                addv(random(30) + 10, "war-v-doly");
                addm(random(20), "war-m-povazuji");
            } else if (oregistry == 0) {
                oregistry = -1;
                tale();
            }
        };
    }

    // The fish stop at once, even if other lines are still to be spoken first.
    void tribute() {
        big->setBusy(true);
        addv(5, "war-v-blizzard");
        if (isReady(small)) {
            small->setBusy(true);
            addm(4, "war-m-hodiny");
        }
        planBusy(big, false);
        planBusy(small, false);
    }

    void arrivalTalk() {
        addm(random(30) + 10, "war-m-kam");
        addv(random(30) + 10, "war-v-povedome");
    }

    void castleTalk() {
        const std::string complaint = oneOf({"war-m-hrad", "war-m-ocel"});
        addm(random(30) + 20, complaint);
        if (chance(50) || pokus == 1) {
            addv(random(200) + 10, "war-v-vesnicane");
            addm(4, "war-m-peoni");
        }
    }

    void tale() {
        addv(20, "war-v-pohadka");
        addm(random(40) + 10, "war-m-pichat");
        addv(2, "war-v-prozradit");
        addm(4, "war-m-aznato");
    }

    Update prog_init_soldier(Model* soldier, Voice voice, int hasGreetedBig) {
        // What held in the last cycle:
        auto& hybese = soldier->field("hybese", 0);                    // he moved
        auto& unejvelka = soldier->field("unejvelka", hasGreetedBig);  // the big fish was next to him
        auto& unejmala = soldier->field("unejmala", 0);                // the small fish was

        return [&, this, soldier, voice] {
            const bool bigArrives = begins(unejvelka, dist(soldier, big) <= 1);
            const bool smallArrives = begins(unejmala, dist(soldier, small) <= 1);
            if (begins(hybese, soldier->isMoving())) soldier->talk(oneOf(voice.move, voice.variants));
            else if (bigArrives || smallArrives) soldier->talk(oneOf(voice.ready, voice.variants));
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Warcraft>(opening); }

}  // namespace warcraft
