// The fish admire each other's hats, guess whose ship this was, and look around inside its hull.
#include "models.h"

namespace wreck {

constexpr int HULL_TOP = 12;     // the first row below the deck
constexpr int PASSAGE_ROW = 14;  // from here down a fish can see out through the passage

enum Introduction { hatsDue, titleJokeDue, introduced };
enum BigBelow { remarkDue, outlookDue, allSaid };

struct Wreck : WreckModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky02.ogg");
        return {prog_init_room(), prog_init_meduza()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", hatsDue);
        auto& ooceli = room->field("ooceli", 0);      // he has found that the steel won't move
        auto& maladole = room->field("maladole", 0);  // she has had her say about the inside of the hull
        auto& velkadole = room->field("velkadole", random(2) == 0 ? remarkDue : outlookDue);

        return [&, this] {
            if (!isQuiet()) return;
            if (uvod == hatsDue) {
                hatTalk();
                uvod = pokus == 1 || chance(15) ? titleJokeDue : introduced;
            } else if (uvod == titleJokeDue) {
                uvod = introduced;
                addv(20 + random(30), "pot-v-lod");
                addm(9, "pot-m-soud");
                addv(2, "pot-v-jmeno");
                adddel(10);
            } else if (ooceli == 0 && bigIsAtSteel()) {
                ooceli = 1;
                addvOneOf(0, {"pot-v-nehnu", "pot-v-trub"});
                addmOneOf(15, {"pot-m-nezb", "pot-m-dovn"});
            } else if (maladole == 0 && small->Y >= HULL_TOP && chance(5)) {
                maladole = 1;
                addmOneOf(5, {"pot-m-zatuch", "pot-m-moc"});
                if (chance(50) || pokus == 1) addv(random(10), "pot-v-plav");
            } else if (velkadole == remarkDue && big->Y >= HULL_TOP) {
                velkadole = outlookDue;
                addv(random(10), "pot-v-nikdo");
            } else if (velkadole != allSaid && big->Y >= PASSAGE_ROW && !big->isLeft() && chance(8)) {
                velkadole = allSaid;
                outlookTalk();
            }
        };
    }

    // Facing the end of the steel cylinder, or with his back right under it.
    bool bigIsAtSteel() const { return (isAt(big, 16, 3) && big->isLeft()) || (big->Y == 4 && big->X < 16); }

    void hatTalk() {
        const auto exchange = [this](Model* first, const char* line, const char* answer) {
            first->planDialog(0, line);
            (first == big ? small : big)->planDialog(random(8), answer);
        };
        adddel(10 + random(15));
        switch (random(5)) {
            case 0: exchange(big, "pot-v-slus", "pot-m-dik"); break;
            case 1: exchange(big, "pot-v-cepic", "pot-m-klob"); break;
            case 2: exchange(big, "pot-v-hlave", "pot-m-zima"); break;
            case 3: exchange(small, "pot-m-pujc", "pot-v-leda"); break;
            case 4: exchange(small, "pot-m-velik", "pot-v-kras"); break;
        }
    }

    void outlookTalk() {
        if (small->Y < PASSAGE_ROW || chance(40)) {
            addm(5, "pot-m-vidis");
            addv(random(3), "pot-v-vidim");
        } else {
            addv(5, "pot-v-ponur");
            addm(random(5), "pot-m-hnil");
        }
    }

    Update prog_init_meduza() {
        return [this] { meduza->showPhase(random(3)); };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Wreck>(opening); }

}  // namespace wreck
