// Sprites of old 8-bit games make the fish nostalgic. Two of the sprites still move; no music plays.
#include <array>

#include "models.h"

namespace emulator {

// The knight's states. His pictures: 0 at rest, 1 his special move, 2 to 5 flickering, 6 transformed.
enum Knight { resting, changing, transformed, changingBack, specialMove = 5, specialMoveEnd = 9 };

// What is counted in `roompole`.
enum Spoken { minerLine = 1, partsLine };

struct Emulator : EmulatorModels {
    // Indexed by Spoken, whose values begin at 1, hence three elements for two kinds of line.
    std::array<int, 3> roompole{};  // lines spoken in this attempt: an undo does not take these back

    std::vector<Update> prog_init() override {
        return {prog_init_room(), prog_init_knightik(), prog_init_trubys(), prog_init_big(), prog_init_small()};
    }

    Update prog_init_room() {
        room->setEffect("zx");
        auto& pocitadlo = room->field("pocitadlo", 0);           // quiet cycles in a row
        auto& nekdy = room->field("nekdy", 100 + random(5000));  // quiet cycles until she notices the pixels
        auto& load = room->field("load", 0);                     // long silences so far
        // Each of these is 1 once its remark has had its turn.
        auto& uvod = room->field("uvod", 0);            // the introduction
        auto& pixely = room->field("pixely", 0);        // the pixels
        auto& hra = room->field("hra", 0);              // his wish to play the old games
        auto& premyslis = room->field("premyslis", 0);  // what he is thinking about
        auto& lore = room->field("lore", 0);            // the knight
        auto& tlaci = room->field("tlaci", 0);          // no steel
        auto& skladat = room->field("skladat", 0);      // the rocket's parts
        auto& miner = room->field("miner", 0);
        // The list in prog_init is evaluated from left to right, so these two fields are looked up
        // before the fish's own setups give them their starting values. That is fine because they
        // are read only when the update runs.
        auto& nehybe_se = big->field("nehybe_se");
        auto& tlacit_jeste = small->field("tlacit_jeste");

        return [&, this] {
            if (!isQuiet()) {
                // Only the unbroken silence starts again; `nekdy` keeps what it has counted and
                // goes on from there.
                pocitadlo = 0;
                return;
            }
            countDown(nekdy);
            ++pocitadlo;

            // One chain, so at most one branch is taken per cycle, and an earlier remark goes
            // before a later one. Reordering the branches changes who gets to speak.
            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (pixely == 0 && nekdy == 0) {
                pixely = 1;
                addm(9, "zx-m-pixel");
                // The wish for games has three ways in; suggestGames sets `hra`, which closes the
                // other two.
                if (chance(40) && hra == 0) suggestGames(hra, 5);
            } else if (hra == 0 && big->isMoving() && jet->isMoving()) {
                suggestGames(hra, 20 + random(50));
            } else if (premyslis == 0 && nehybe_se > 90 && pocitadlo > 500 + random(200)) {
                premyslis = 1;
                addm(0, "zx-m-premyslis");
                if (hra == 0 && chance(25)) suggestGames(hra, 4);
                else memoryTalk();
            } else if (lore == 0 && smallFacesKnight() && chance(20)) {
                lore = 1;
                addm(9 * random(2), "zx-m-knight");
            } else if (load < 4 && pocitadlo > 400 + 200 * load + random(200)) {
                // The marks lie at 400, 600, 800 and 1000 quiet cycles, plus a random part below
                // 200 that is drawn anew each cycle. A silence counts even if he says nothing, and
                // after the fourth there are no more.
                ++load;
                if (load == 1 || random(2) == 0) addv(0, "zx-v-nahravani");
            } else if (tlaci == 0 && smallIsPushing() && tlacit_jeste == 0) {
                tlaci = 1;
                addm(5, "zx-m-ocel");
            } else if (skladat == 0 && roompole[partsLine] < 2 && smallMovesWithPart() && random(8) == 0) {
                // Spent even if partsRemark declines, whereas `roompole` counts only remarks
                // really made, at most two in an attempt.
                skladat = 1;
                partsRemark();
            } else if (miner == 0 && !big->isMoving() && dist(manic, big) < 6 && chance(8)) {
                miner = 1;
                minerRemark();
            }
        };
    }

    // The knight stands at column 42 from row 2 down, by the right edge, so she faces him when she
    // is level with him and not turned left.
    bool smallFacesKnight() const { return dist(knightik, small) < 5 && isRange(small->Y, 2, 4) && !small->isLeft(); }
    bool smallIsPushing() const { return small->isMoving() && small->getState() == "pushing"; }
    bool smallMovesWithPart() const { return isAnyMoving({jet1, jet2, jet3}) && small->isMoving(); }

    void intro() {
        const int variant = pokus <= 2 ? pokus : random(2) + 1;
        if (variant == 1) {
            addm(random(42) + 9, "zx-m-pametnici");
            // Attempts below 5 always get the answer. From 5 to 8 it depends on the draw, and from
            // 9 on only the chance of 50 is left.
            if (pokus < 5 + random(5) || chance(50)) addv(15, "zx-v-osmibit");
        } else {
            addv(random(42) + 9, "zx-v-roboti");
            addm(9, "zx-m-highway");
        }
    }

    void suggestGames(Value& hra, int delay) {
        hra = 1;
        addv(delay, "zx-v-hry");
    }

    void memoryTalk() {
        // Of the six values, 0 and 1 give the first line alone, 2 to 4 give both and 5 the second
        // alone, so he always says something for her to answer.
        const int jokes = random(6);
        if (jokes < 5) addv(12, "zx-v-pamet");
        if (jokes > 1) addv(5 + random(4), "zx-v-otazka");
        if (random(5) > 0) addm(10 + random(4), "zx-m-necodosebe");
    }

    void partsRemark() {
        if (pokus > 2 && chance(60)) return;
        ++roompole[partsLine];
        addm(9, "zx-m-jetpack");
    }

    void minerRemark() {
        // Up to the third attempt he always speaks. Later the chance of silence is 10, or 60 once
        // the line has been heard in this attempt; it is set to 1 below, not counted up, so it
        // stays at 60.
        if (pokus > 3 && chance(10 + 50 * roompole[minerLine])) return;
        roompole[minerLine] = 1;
        addv(5, "zx-v-manicminer");
    }

    Update prog_init_knightik() {
        auto& stav = knightik->field("stav", resting);
        auto& poc = knightik->field("poc", random(200) + 100);  // cycles left in this state
        auto& afaze = knightik->afaze;

        return [&, this] {
            switch (stav) {
                case resting:
                case transformed:
                    if (poc > 0) {
                        --poc;
                    } else {
                        // Relies on the order of the enum: resting is followed by changing, and
                        // transformed by changingBack.
                        ++stav;
                        poc = 42;
                    }
                    break;
                case changing:
                case changingBack:
                    if (poc == 0) {
                        // The state must change first, since the next two lines read the new one:
                        // changing ends in picture 6 for 200 cycles, changingBack in picture 0 for
                        // 300.
                        stav = stav == changing ? transformed : resting;
                        afaze = stav == transformed ? 6 : 0;
                        poc = stav == transformed ? 200 : 300;
                    } else if (--poc % 3 == 2) {
                        // From 42 the count drops to 41, and 41 % 3 is 2, so the flicker begins at
                        // once and recurs at 38, 35 and so on down to 2: 14 draws in all.
                        afaze = random(4) + 2;
                    }
                    break;
                case specialMoveEnd:
                    stav = resting;
                    afaze = 0;
                    break;
                default:
                    // Steps 5, 6, 7, 8 to 9, where the case above ends the move. Picture 1 thus
                    // shows for five cycles, and `poc` keeps its value for the rest that follows.
                    if (isRange(stav, specialMove, specialMoveEnd)) ++stav;
            }
            if (stav == resting && random(100) == 14) {
                stav = specialMove;
                afaze = 1;
            }
            knightik->updateAnim();
        };
    }

    Update prog_init_trubys() {
        return [this] { trubys->showNextPhase(4); };
    }

    Update prog_init_big() {
        auto& nehybe_se = big->field("nehybe_se", 0);  // cycles for which he has not moved
        return [&, this] { nehybe_se = big->isMoving() ? 0 : nehybe_se + 1; };
    }

    Update prog_init_small() {
        auto& tlacit_jeste = small->field("tlacit_jeste", 20 + random(80));  // cycles of pushing until she says so
        return [&, this] {
            // Not reset when she stops, so separate pushes add up until she has had enough.
            if (tlacit_jeste > 0 && smallIsPushing()) --tlacit_jeste;
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Emulator>(opening); }

}  // namespace emulator
