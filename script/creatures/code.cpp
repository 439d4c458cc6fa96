// The fish among the sleepers of the reef: what they think of the octopus's music, of corals, and of two holes.
#include <algorithm>

#include "band.h"
#include "script/share/cuttlefish.h"

namespace creatures {

// Runs the fish's talk, while the sleepers around them move by the inherited updates. One pass of
// the room's update starts at most one conversation: a verdict on the latest performance comes
// first, then the talk of the holes, then a remark on corals, and last the intro. The octopus's
// `cinnost` and `hrala` tie the two sides together: the band writes them, and the fish only read
// them, to keep silent through the music and to count performances.
struct Creatures : Band {
    // `kreseni`: how far the talk about the way to the steel L has come.
    enum Holes { unnoticed, wayShown, bothEmpty, anemoneFallen };
    // Notches one cell deep in the ledge under the anemones: row 6 is open at columns 10 and 23,
    // and row 7 is solid below both.
    static constexpr Cell LEFT_HOLE{10, 6}, RIGHT_HOLE{23, 6};

    // Filled in prog_init, because the pointers are still null until models() has run.
    std::vector<Model*> windflowers;

    std::vector<Update> prog_init() override {
        windflowers = {sas1, sas2, sas3, sas4, sas5, sas6};
        // A braced list is evaluated from left to right, so the leaders set `krabfaze` and
        // `sasfaze` to their starting values before the followers below look them up without a
        // default.
        std::vector<Update> updates{prog_init_room(), prog_init_krab1(), prog_init_balalajka(), prog_init_sas1()};
        for (Model* sas : {sas2, sas3, sas4, sas5, sas6}) updates.push_back(prog_init_sas(sas));
        for (Model* krab : {krab2, krab3, krab4, krab5, krab6}) updates.push_back(prog_init_krab(krab));
        updates.push_back(wavingCuttlefish(*this, sepie));
        return updates;
    }

    Update prog_init_room() {
        auto& quvod = room->field("quvod", 20 + random(20));        // cycles until the intro, -1 never
        auto& qhlaska = room->field("qhlaska", 100 + random(100));  // cycles until a remark on corals
        auto& pouzito = room->field("pouzito", Value::Table{});     // the numbers of those made, each mapped to true
        auto& vydrz = room->field("vydrz", 2 + random(2));          // how many performances the fish enjoy
        auto& komentovaly = room->field("komentovaly", 0);          // the last performance that they spoke of
        auto& kreseni = room->field("kreseni", unnoticed);
        auto& cinnost = balalajka->field("cinnost");
        auto& hrala = balalajka->field("hrala");

        // The locals above are references to the fields, so the update can go on using them after
        // this method has returned. A plain `auto` would leave it with dangling copies.
        return [&, this] {
            // Leaving before the countdowns makes the timers stand still during talk and music.
            // From `closing` on the tune is over, so the fish may speak before the snoring
            // resumes.
            if (!isQuiet() || (cinnost != snoring && cinnost < closing)) return;
            countDown(quvod);
            // Once the octopus has been woken, the intro is dropped for good, even if its time had
            // not yet come.
            if (hrala > 0) quvod = -1;
            countDown(qhlaska);

            if (komentovaly < hrala) {
                // Copied, not incremented: if `hrala` went from 1 to 3 while the fish had no
                // chance to speak, one verdict covers both.
                komentovaly = hrala;
                // With a `vydrz` of 2 the third performance already earns a groan, with 3 only the
                // fourth.
                if (komentovaly <= vydrz) praise();
                else groan();
            } else if (kreseni == unnoticed && big->X >= 30 && big->Y == 5 && elko->X == 30) {
                // The steel L begins in column 30, so this talk needs it to be in its starting
                // column.
                kreseni = wayShown;
                addv(5, "kor-v-odsud");
                addm(8, "kor-m-budesmuset");
            } else if (kreseni == wayShown && isEmpty(LEFT_HOLE) && isEmpty(RIGHT_HOLE)) {
                // A silent step. It makes sure that an anemone found in a hole later got there
                // after the way was shown.
                kreseni = bothEmpty;
            } else if (kreseni == bothEmpty && (isOneOf(windflowers, LEFT_HOLE) || isOneOf(windflowers, RIGHT_HOLE))) {
                kreseni = anemoneFallen;
                addm(10, "kor-m-neniono");
                addm(20, "kor-m-tudiru");
            } else if (qhlaska == 0) {
                qhlaska = 200 + random(600);
                const int remark = random(6);
                // A remark drawn again stays unsaid, but the timer has already been reset, so the
                // remarks thin out and end after all six.
                if (!pouzito.has(remark)) remarkOnCorals(remark);
                pouzito[remark] = true;
            } else if (quvod == 0) {
                intro();
                quvod = -1;
            }
        };
    }

    bool isEmpty(Cell cell) { return isWater(cell.x, cell.y); }

    bool isOneOf(const std::vector<Model*>& things, Cell cell) {
        return std::ranges::any_of(things, [&](const Model* thing) { return modelEquals(thing, cell.x, cell.y); });
    }

    // Draws 0 and 1 both reach the default, so half of the verdicts open with one of his two
    // lines; a `reply` of 2 leaves it unanswered.
    void praise() {
        switch (random(4)) {
            case 2: addv(0, "kor-v-odvaz"); break;
            case 3:
                addm(6, "kor-m-vsimlsis");
                addv(2, "kor-v-avidelas");
                addm(4, "kor-m-tovis");
                break;
            default: {
                addvOneOf(6, {"kor-v-vali", "kor-v-juchacka"});
                const int reply = random(3);
                if (reply == 0) addm(3, "kor-m-hraje");
                else if (reply == 1) addm(3, "kor-m-nachob");
            }
        }
    }

    // Draws 0 and 1 are hers alone, 2 and 3 his alone. In 4 she may come in before him, in 5 she
    // follows him.
    void groan() {
        const auto sheGroans = [this] { addmOneOf(5, {"kor-m-jinou", "kor-m-neprehani"}); };
        const auto heGroans = [this] { addvOneOf(5, {"kor-v-lezekrkem", "kor-v-kostice"}); };
        switch (random(6)) {
            case 0:
            case 1:
                if (random(3) == 0) sheGroans();
                else addm(5, "kor-m-lezekrkem");
                break;
            case 2:
            case 3: heGroans(); break;
            case 4:
                if (random(3) == 0) sheGroans();
                heGroans();
                break;
            case 5:
                heGroans();
                sheGroans();
                break;
        }
    }

    // The cases must match the caller's random(6): a number without a case would be marked as used
    // with nothing said.
    void remarkOnCorals(int remark) {
        switch (remark) {
            case 0: addm(10, "kor-m-dusi"); break;
            case 1: addm(10, "kor-m-pocit"); break;
            case 2: addm(10, "kor-m-bizarni"); break;
            case 3: addv(10, "kor-v-bermudy"); break;
            case 4: addv(10, "kor-v-inteligentni"); break;
            case 5: addv(10, "kor-v-jedovate"); break;
        }
    }

    void intro() {
        // Variants 0 and 1 give the same talk, and 3 is 2 with one more line. A `pokus` of 500
        // gives 1 or 2, 1500 always 3, and 2001 any of the four.
        const int variant = isRange(pokus, 1, 1000) ? 1 + random(2) : isRange(pokus, 1001, 2000) ? 3 : random(4);
        if (variant < 2) {
            addv(10, "kor-v-podivej");
            addm(2, "kor-m-vzdyt");
            addv(6, "kor-v-treba");
        } else {
            addm(10, "kor-m-podivej");
            addv(5, "kor-v-spitu");
            if (chance(40)) addm(2, "kor-m-avlada");
            addv(10, "kor-v-nicje");
            if (variant == 3) addm(5, "kor-m-pokud");
        }
    }
};

// The namespace keeps this function apart from those of the same name and signature in other
// levels.
std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Creatures>(opening); }

}  // namespace creatures
