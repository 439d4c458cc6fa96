// The secret diskette has to leave the room. Two viruses and a cockroach live beside it and would rather stay put.
#include "models.h"
#include "script/share/prog_border.h"

namespace floppy {

// Runs the talk and the small animations of a room whose goal is the diskette. The room's update
// is one chain of conditions, so a cycle starts at most one conversation and earlier branches win.
// The viruses and the cockroach have updates of their own, which choose their pictures and their
// cries. Room and cockroach share two fields by name: `nepo`, which the room moves to approached
// and hasProtested and the cockroach to moved, and `pohyby`, which counts its pushes and sets off
// a complaint in the room.
struct Floppy : FloppyModels {
    enum VirusState { awake = 0, dormant = 1, chattering = 110 };
    enum CockroachState { restless = 0, atRest = 1, speaking = 120 };
    // How far the cockroach's acquaintance with the fish has got.
    enum Acquaintance { undisturbed, approached, moved, hasProtested };

    int roompole = 0;  // how often she has noticed the diskette in this attempt; an undo does not take that back

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky15.ogg");
        setFinalGoals(*this, {disketa});
        return {prog_init_room(), prog_init_vir(vir1), prog_init_svab(), prog_init_vir(vir2)};
    }

    Update prog_init_room() {
        // Left out from the ninth attempt on in every odd one: 9, 11, 13.
        auto& uvod = room->field("uvod", pokus > 7 && odd(pokus) ? 1 : 0);  // the opening is over, or left out
        auto& zv = room->field("zv", 0);                                    // she has been near the diskette
        auto& kr = room->field("kr", 0);                                    // he has seen the cross
        auto& obecna = room->field("obecna", 500 + random(2000));           // quiet cycles until the next small talk
        auto& nepo = room->field("nepo", undisturbed);
        auto& pohyby = svab->field("pohyby");

        // The fields are references, so capturing them by reference stays good after this function
        // returns. `border` is held by value and keeps its state from cycle to cycle, hence
        // mutable.
        return [&, this, border = BorderReport(*this)]() mutable {
            // Nothing below is lost while others talk: the countdown stands still and a `nepo` of
            // moved waits.
            if (!isQuiet()) return;
            if (uvod == 0 && random(50) == 1) {
                uvod = 1;
                intro();
            } else if (zv == 0 && dist(small, disketa) < 3 && random(30) == 1) {
                zv = 1;
                ++roompole;
                // She speaks at counts 1, 2, 3, 5 and 7, but not at 4 or 6; `zv` is set either
                // way.
                if (odd(roompole) || roompole == 2) liftingTalk();
            } else if (kr == 0 && dist(big, ocelkriz) < 2 && random(60) == 1) {
                kr = 1;
                addv(10, "disk-v-kriz");
                addm(7, "disk-m-depres");
            } else if (nepo == undisturbed && (dist(small, svab) < 2 || dist(big, svab) < 2) && random(20) == 1) {
                nepo = approached;
                cockroachSays(10, "disk-x-nepohnes");
            } else if (nepo == moved) {
                nepo = hasProtested;
                // Each line has three chances in four, so once in 16 it says neither.
                if (random(4) > 0) cockroachSays(3, oneOf("disk-x-jejda", 2));
                if (random(4) > 0) cockroachSays(6, "disk-x-mazany");
            } else if (pohyby % 121 == 120) {
                // Steps past the count that matched, or a cockroach left lying at 120 would
                // complain again and again. The next complaint is due at 241.
                ++pohyby;
                cockroachSays(3, "disk-x-uzne");
                if (random(3) > 0) addv(7, "disk-v-ulamu");
            } else if (border.stdBorderReport()) {
                addm(13, "disk-m-ukol");
            } else if (obecna > 0) {
                --obecna;
            } else {
                // The spread grows with the time played: at cycle 3000 the wait is 1500 to 4499.
                obecna = 1500 + random(getCycles());
                smallTalk();
            }
        };
    }

    void intro() {
        addv(10, "disk-v-tady");
        addm(8, "disk-m-tady");
        addm(6, "disk-m-vejit");
        addv(8, "disk-v-metrova");
        addm(6, "disk-m-velka");
        // Certain in the first attempt, then rarer: one in two in the third, one in four in the
        // seventh.
        if (random(pokus + 1) < 2) addm(20, "disk-m-ukol");
    }

    void liftingTalk() {
        addm(10, "disk-m-zvednem");
        addv(7, "disk-v-tezko");
        if (random(4) > 0) addv(8, "disk-v-nejde");
    }

    void smallTalk() {
        enum Topic { notebook, decoy, viruses };
        switch (random(3)) {
            case notebook:
                addm(10, "disk-m-nahrat");
                addv(7, "disk-v-mas");
                addm(10, "disk-m-sakra");
                addv(7, "disk-v-vratime");
                addv(10, "disk-v-naano");
                break;
            case decoy:
                addm(10, "disk-m-zmatlo");
                addv(7, "disk-v-neverim");
                break;
            case viruses:
                addm(10, "disk-m-tvorecci");
                addv(8, "disk-v-viry");
                addm(9, "disk-m-potvory");
                addv(8, "disk-v-pozor");
                break;
        }
    }

    // A virus sleeps through the settling of the room, wakes when it is moved, and chatters from then on.
    Update prog_init_vir(Model* vir) {
        auto& stav = vir->field("stav", dormant);
        auto& oci = vir->field("oci", 0);    // where it looks
        auto& huba = vir->field("huba", 0);  // its mouth, which stays shut
        // `vir` is a parameter and must be copied, as it is gone when the update runs.
        return [&, this, vir] {
            if (stav == dormant && vir->isMoving() && getCycles() > 10) stav = awake;
            else if (stav == awake && no_dialog() && random(600) == 1) chatter(vir);
            else if (stav != chattering && random(4) == 1) oci = random(3);
            // Three looks for each state of the mouth: shut gives the phases 0 to 2.
            vir->showPhase(3 * huba + oci);
        };
    }

    void chatter(Model* vir) {
        const std::string first = oneOf("disk-x-vir", 3);
        const std::string second = oneOf("disk-x-vir", 3);
        // The change of state is planned ahead of the lines and the change back behind them. Left
        // at chattering, the virus would neither move its eyes nor chatter again.
        planSet(vir, "stav", chattering);
        vir->planDialog(2, first);
        // If both draws give the same line, it is said just once.
        if (second != first) vir->planDialog(4, second);
        adddel(2);
        planReset(vir, "stav", awake);
    }

    Update prog_init_svab() {
        auto& stav = svab->field("stav", atRest);
        auto& pam = svab->field("pam", 0);        // it was going down in the last cycle
        auto& pohyby = svab->field("pohyby", 0);  // cycles in which it was moved
        auto& nepo = room->field("nepo");
        return [&, this] {
            animateCockroach(stav);
            // Movement in the first 20 cycles counts neither as a push nor as a fall.
            if (getCycles() > 20) {
                if (svab->isMoving()) {
                    // Only ever raises the stage; without the test each push after the protest
                    // would bring on another.
                    if (nepo < moved) nepo = moved;
                    ++pohyby;
                }
                if (svab->dir == dir_down) {
                    // Remembers the fall, so that the cry comes in the first cycle without
                    // downward movement. If someone is talking then, the cry is dropped, not put
                    // off.
                    pam = 1;
                } else if (pam == 1) {
                    pam = 0;
                    if (no_dialog()) cockroachSays(0, oneOf("disk-x-au", 3));
                }
            }
            svab->updateAnim();
        };
    }

    void animateCockroach(Value& stav) {
        auto& afaze = svab->afaze;
        switch (stav) {
            case restless:
                if (random(100) == 1) {
                    stav = atRest;
                    afaze = 3;
                } else {
                    // Phase 3 holds with one chance in two and comes back from 2 with one in
                    // seven, so 2 is seen far more.
                    afaze = random(afaze == 3 ? 2 : 7) == 1 ? 3 : 2;
                }
                break;
            case atRest:
                if (random(1000) == 1) stav = restless;
                else afaze = 0;
                break;
            default:
                // While it speaks, phases 1 and 2 alternate at random, each changing with one
                // chance in three.
                if (afaze == 2) afaze = random(3) == 1 ? 1 : 2;
                else afaze = random(3) == 1 ? 2 : 1;
        }
    }

    // The field is passed by name, which must match the one in prog_init_svab; the value speaking
    // leads animateCockroach to its default branch.
    void cockroachSays(int delay, const std::string& line) { planDialogSet(delay, line, speaking, svab, "stav"); }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Floppy>(opening); }

}  // namespace floppy
