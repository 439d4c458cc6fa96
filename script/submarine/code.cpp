// The big fish calls into the hull and then admires himself in the mirror, while the small one waits to be let out
// and somebody watches through the periscope.
#include "models.h"

namespace submarine {

// What the eye in the periscope does. A movement takes one state for each of its pictures, counted on from its name.
enum Periscope {
    startResting = 0,
    resting = 1,
    rising = 2,
    nearlyUp = 7,
    startLooking = 8,
    looking = 9,
    deciding = 10,
    startDipping = 11,
    awaitingDip = 12,
    dipping = 13,
    returning = 16,
    dipped = 19,
    sinking = 20,
    sunk = 26,
};

// The warning at the bottle.
enum Warning { armed, reached, finished };

struct Submarine : SubmarineModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky06.ogg");
        zrcadlo->setEffect("mirror");
        return {prog_init_room(), prog_init_peri(), prog_init_naboj(), prog_init_small(), prog_init_big()};
    }

    Update prog_init_room() {
        auto& odjel = room->field("odjel", 0);  // she has complained that he left without her
        auto& qopatrne = room->field("qopatrne", armed);
        auto& hulakat = room->field("hulakat", random(30) + 10 * pokus);  // quiet cycles until he calls; -1 never
        auto& oci = room->field("oci", 0);                                // she has asked about the eyes
        auto& reklopatrne = room->field("reklopatrne", 0);  // he warned her when she last came to the bottle
        auto& cinnost = peri->field("cinnost");
        auto& trpelivost = small->field("trpelivost");

        return [&, this] {
            if (small->isTalking() || big->isTalking()) hulakat = -1;

            if (odjel == 0 && big->isOut() && isReady(small)) {
                odjel = 1;
                addmOneOf(10, {"zr-m-takfajn", "zr-m-tojeon", "zr-m-pockej"});
            } else if (qopatrne != finished && reklopatrne == 1 && !small->isAlive() && small->X == 8 && isReady(big)) {
                qopatrne = finished;
                addv(3, "zr-v-vzdyt");
            }

            if (qopatrne == armed && small->X == 9 && lahev->X == 8 && small->isLeft() && isReady(small) &&
                isReady(big)) {
                qopatrne = reached;
                reklopatrne = no_dialog() ? 1 : 0;
                if (reklopatrne == 1) addv(1, "zr-v-opatrne");
            }
            if (qopatrne == reached && !small->isLeft()) qopatrne = armed;

            if (!isQuiet()) return;
            if (hulakat > 0) {
                --hulakat;
            } else if (hulakat == 0) {
                hulakat = -1;
                addvOneOf(3, {"zr-v-hej", "zr-v-halo", "zr-v-jetunekdo"});
                addmOneOf(9, {"zr-m-nervi", "zr-m-nepovykuj", "zr-m-tadyjsem"});
            }
            if (trpelivost == 0 && no_dialog()) {
                addmOneOf(0, {"zr-m-obliceje", "zr-m-prestan"});
                trpelivost = random(600) + 100;
            }
            if (cinnost == nearlyUp && oci == 0 && no_dialog() && chance(50)) {
                oci = 1;
                addm(5, "zr-m-komu");
                addv(10, "zr-v-nevim");
            }
        };
    }

    Update prog_init_peri() {
        auto& cinnost = peri->field("cinnost", startResting);
        auto& delay = peri->field("delay");  // cycles of the present wait, or dips still to come
        return [&, this] {
            cinnost = periscopeStep(cinnost, delay);
            peri->updateAnim();
        };
    }

    // Does the work of one state and returns the next.
    int periscopeStep(int state, Value& delay) {
        auto& afaze = peri->afaze;
        switch (state) {
            case startResting:
                delay = random(100) + 50;
                afaze = 0;
                return resting;
            case resting: return runsOut(delay) ? rising : resting;
            case startLooking: delay = random(30) + 15; return looking;
            case looking:
                if (isEvery(3)) afaze = 6 + random(2);
                return runsOut(delay) ? deciding : looking;
            case deciding: return chance(30) ? sinking : startDipping;
            case startDipping: delay = random(5) + 2; return awaitingDip;
            case awaitingDip: return chance(20) ? dipping : awaitingDip;
            case dipped: return runsOut(delay) ? startLooking : awaitingDip;
            case sunk: return startResting;
        }
        if (state >= sinking) afaze = 5 - (state - sinking);
        else if (state >= returning) afaze = 4 + (state - returning);
        else if (state >= dipping) afaze = 5 - (state - dipping);
        else afaze = 1 + (state - rising);
        return state + 1;
    }

    Update prog_init_naboj() {
        auto& nabita = naboj->field("nabita", 0);  // the torpedo has been announced as loaded
        return [&, this] {
            if (nabita == 0 && isAt(naboj, 12, 8)) {
                nabita = 1;
                room->talk("zr-x-nabito");
            }
        };
    }

    Update prog_init_small() {
        small->field("trpelivost", random(50) + 30);  // patience: cycles of his grimacing that she will still bear
        return [this, xicht = 0]() mutable {
            pullFaces(small, facesMirror(small) && ydist(small, zrcadlo) == 0, 9, xicht);
        };
    }

    Update prog_init_big() {
        auto& trpelivost = small->field("trpelivost");
        return [&, this, xicht = 0]() mutable {
            const bool atMirror = facesMirror(big) && isRange(big->Y - zrcadlo->Y, 0, 1);
            if (atMirror && trpelivost > 0) --trpelivost;
            pullFaces(big, atMirror, 8, xicht);
        };
    }

    // Close before the glass and turned towards it, at whatever height.
    bool facesMirror(const Model* fish) const { return !fish->isLeft() && isRange(xdist(fish, zrcadlo), -2, -1); }

    // xicht is the face being pulled: one of the fish's first head pictures, or 0 for none.
    void pullFaces(Model* fish, bool atMirror, int faces, int& xicht) {
        if (!atMirror) xicht = 0;
        else if (chance(30)) xicht = random(faces);
        if (xicht != 0) fish->useSpecialAnim("head_all", xicht);
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Submarine>(opening); }

}  // namespace submarine
