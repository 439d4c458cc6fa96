// Five pieces on three rods, and a steel hook that seems to let only one fish out. The fish comment on the stacking.
#include <algorithm>
#include <array>

#include "models.h"

namespace hanoi {

// What `uvod` holds. Below introOver it is the number of the intro's next line.
enum Talk { introOver = 6, playing, stackedWrongly, playingAfterCopyTalk };

struct IntroLine {
    bool isHis;
    const char* id;
    int pause;  // quiet cycles after it
};
constexpr std::array<IntroLine, introOver> INTRO{{{true, "v-tady", 5},
                                                  {false, "m-co", 0},
                                                  {true, "v-jacity", 5},
                                                  {false, "m-bude", 0},
                                                  {true, "v-mamja", 0},
                                                  {true, "v-alehrac", 0}}};

constexpr int SECOND_PILLAR = 38, HOOK_ON_FLOOR = 4;

struct Hanoi : HanoiModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky09.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        auto& hraje = room->field("hraje", false);  // the top piece has moved
        auto& uvod = room->field("uvod", 0);
        auto& cekuvod = room->field("cekuvod", 20);          // quiet cycles until the intro's next line
        auto& konec = room->field("konec", true);            // no closing word has been said
        auto& rekurzivni = room->field("rekurzivni", true);  // the remark on the bottom piece is still due
        auto& tahu = room->field("tahu", 0);                 // cycles in which a fish has moved since play began
        for (const char* exchange : {"tesi", "vyhecoval", "nepomahas"}) room->field(exchange, true);  // still to come

        // nehraje: the second track has not begun. No undo takes it back.
        return [&, this, nehraje = true]() mutable {
            if (bothReady() && hraje && (small->isMoving() || big->isMoving()) && uvod != stackedWrongly)
                remarkOnLongPlay(++tahu);
            if (zluta->isMoving()) hraje = true;
            if (nehraje && hraje && no_dialog()) {
                host->sound_playMusic("music/rybky10.ogg");
                nehraje = false;
                if (uvod < playing) uvod = random(2) == 0 && bothReady() ? copyTalk() : playing;
            }
            if (konec && closingWord()) konec = false;
            if (nehraje && uvod < introOver && isQuiet()) {
                if (cekuvod == 0) {
                    const IntroLine& line = INTRO.at(static_cast<size_t>(int(uvod++)));
                    (line.isHis ? big : small)->planDialog(0, line.id);
                    cekuvod = line.pause;
                } else {
                    --cekuvod;
                }
            }
            if (bothReady() && isStackedWrongly()) {
                if (uvod == playing) {
                    addv(20, "v-orechove");
                    addm(5, "m-hazet");
                }
                uvod = stackedWrongly;
            }
            if (standsOnTheRight(fialova) && isReady(small) && rekurzivni && uvod != stackedWrongly) {
                addm(5, "m-rekurzivni");
                rekurzivni = false;
            }
        };
    }

    std::array<Model*, 5> tower() const { return {zluta, zelena, cyanova, modra, fialova}; }

    // In the right compartment, as high as in the tower at the start.
    bool standsOnTheRight(const Model* piece) const { return piece->X > SECOND_PILLAR && piece->Y == piece->YStart; }

    // A piece that is put on one that belongs above it sinks a row into that.
    bool isStackedWrongly() const {
        const auto pieces = tower();
        for (size_t i = 0; i < pieces.size(); ++i)
            for (size_t j = i + 1; j < pieces.size(); ++j) {
                const Model *earlier = pieces[i], *later = pieces[j];
                if (earlier->X != later->X || earlier->Y != later->Y + 1) continue;
                if (earlier != zluta || later != fialova || !isSheInTheTopPiece()) return true;
            }
        return false;
    }

    // In one of the two slots that the bottom piece leaves when it lies in the top one.
    bool isSheInTheTopPiece() const {
        return isAt(small, zluta->X + 2, zluta->Y) || isAt(small, zluta->X + 8, zluta->Y);
    }

    Talk copyTalk() {
        addv(20, "v-kopie");
        addm(3, "m-inspiroval");
        return playingAfterCopyTalk;
    }

    // One fish has left the other behind, or the whole tower has been moved. False as long as neither has happened.
    bool closingWord() {
        if (big->isOut() && ocel->X == ocel->XStart && isReady(small)) {
            addm(5, "m-predstavujes");
            addm(0, "m-restartuj");
        } else if (small->isOut() && ocel->Y == HOOK_ON_FLOOR && isReady(big)) {
            addv(5, "v-nenifer");
            addv(0, "v-restartovat");
        } else if (big->isOut() && ocel->Y == HOOK_ON_FLOOR && isReady(small)) {
            tellThePlayer(small, 0, "m-citovat");
        } else if (std::ranges::all_of(tower(), [this](const Model* piece) { return standsOnTheRight(piece); })) {
            addv(0, "v-pochvalil");
        } else {
            return false;
        }
        return true;
    }

    // He says the same four times. Her first three answers come in any order, each once.
    void remarkOnLongPlay(int cycles) {
        if (cycles != 2400 && cycles != 3600 && cycles != 4800 && cycles != 6000) return;
        addv(0, "v-bavit");
        if (cycles == 2400) {
            switch (random(3)) {
                case 0: lookingForward(); break;
                case 1: goaded(); break;
                default: notHelping(0);
            }
        } else if (cycles == 3600) {
            const bool isFirstChoice = random(2) == 0;
            if (isFirstChoice && room->field("tesi")) lookingForward();
            else if (!isFirstChoice && room->field("nepomahas")) notHelping(5);
            else goaded();
        } else if (cycles == 4800) {
            if (room->field("tesi")) lookingForward();
            else if (room->field("vyhecoval")) goaded();
            else notHelping(5);
        } else {
            addm(5, "m-trikrat");
            addv(2, "v-jineho");
            addm(2, "m-vicedat");
            addv(2, "v-plny");
        }
    }

    void lookingForward() {
        room->field("tesi") = false;
        addm(5, "m-tesise");
        addv(0, "v-budou");
    }

    void goaded() {
        room->field("vyhecoval") = false;
        addm(5, "m-vyhecoval");
        tellThePlayer(big, 0, "v-looser");
    }

    void notHelping(int delay) {
        room->field("nepomahas") = false;
        addm(delay, "m-nepomahas");
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Hanoi>(opening); }

}  // namespace hanoi
