// A skull that is vain of its headdress, and a telephone receiver that grants every wish, for a moment.
#include "models.h"

namespace hole {

// After the skull's three calls the small fish may try the receiver, once.
enum Telephoning { mayWish = 3, wished };
// The steel only seems to go: it fades with the receiver's first answer, and comes back with the second.
enum Fade { solid, wishedAway, fading, gone, returning };

struct Hole : HoleModels {
    static constexpr int COMPLAINTS = 4, FULL_RED = 5, RECEIVER_PHASES = 6, FADED = 10;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky05.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        const int lvolani = 100 + random(50);
        const int ldejte = 200 + random(400);
        auto& uvod = room->field("uvod", 0);     // the opening has been planned
        auto& zbyva = barva->field("zbyva", 0);  // cycles for which the skull will still be red
        auto& skullTalks = lebka->field("cinnost", 0);
        auto& volfaze = lebka->field("volfaze", 0);    // calls made
        auto& ooo = lebka->field("ooo", 0);            // cycles of talk for which it will still whoop
        auto& vinnetou = lebka->field("vinnetou", 0);  // it has protested at being pushed
        auto& receiverTalks = sluchatko->field("cinnost", 0);
        auto& mizeni = ocel->field("mizeni", solid);  // the steel's vanishing

        return [&, this, complain = complaints(ldejte, zbyva, ooo), call = calls(lvolani, volfaze)] {
            if (uvod == 0) {
                uvod = 1;
                addm(5, "m-strasidelna");
                addv(5, "v-bojim");
            }
            shrimp->showPhase(random(5));
            if (lebka->X > 45 && lebka->Y > 17 && lebka->dir == dir_right && vinnetou == 0 && no_dialog()) {
                skullSays(0, "l-vinnetou");
                vinnetou = 1;
            }
            flush(zbyva);
            if (receiverTalks != 0 || sluchatko->afaze != 0) sluchatko->showNextPhase(RECEIVER_PHASES);
            followReceiver(mizeni, receiverTalks != 0);
            if (skullTalks == 1) moveJaw(ooo);
            if (bothReady()) complain();
            if (volfaze == mayWish && isQuiet() && isSmallAtReceiver()) {
                wish();
                volfaze = wished;
                mizeni = wishedAway;
            }
            if (mizeni == fading && ocel->afaze < FADED) ocel->showPhase(ocel->afaze + 1);
            else if (mizeni == returning && ocel->afaze > 0) ocel->showPhase(ocel->afaze - 1);
            if (volfaze < mayWish) call();
        };
    }

    // ---- The skull

    void skullSays(int delay, const std::string& line) { planDialogSet(delay, line, 1, lebka, "cinnost"); }

    // Its pictures: 0 to 3 speech, 4 and 5 whooping.
    void moveJaw(Value& ooo) {
        if (ooo == 0) return lebka->showPhase(random(4));
        lebka->showPhase(lebka->afaze == 5 ? 4 : 5);
        --ooo;
    }

    void flush(Value& zbyva) {
        if (zbyva == 0) {
            if (barva->afaze != 0) barva->showPhase(barva->afaze - 1);
        } else {
            --zbyva;
            if (barva->afaze != FULL_RED) barva->showPhase(barva->afaze + 1);
        }
    }

    // `ldejte` counts the cycles to the next complaint.
    Update complaints(int ldejte, Value& zbyva, Value& ooo) {
        auto& dejfaze = lebka->field("dejfaze", 0);  // complaints that have had their reply

        return [&, this, ldejte]() mutable {
            if (celenka->X == lebka->X + 1 && celenka->Y + 2 == lebka->Y) {
                ldejte = 0;
            } else if (ldejte != 0) {
                --ldejte;
            } else if (!no_dialog()) {
                ldejte = 10;
            } else {
                const bool isNew = dejfaze < COMPLAINTS;
                const int number = isNew ? static_cast<int>(dejfaze++) : random(COMPLAINTS);
                const bool turnsRed = number == 3;
                if (turnsRed) zbyva = 100;
                if (number >= 2) ooo = 20;
                skullSays(turnsRed ? 6 : 0, "l-dejte" + std::to_string(number));
                if (isNew) reply(number);
                ldejte = 500 + random(50);
            }
        };
    }

    void reply(int complaint) {
        switch (complaint) {
            case 0: addm(0, "m-nedame0"); break;
            case 1: addv(0, "v-nedame0"); break;
            case 2:
                addm(0, "m-nedame1");
                tellThePlayer(big, 5, "v-neber");
                break;
            case 3: addv(0, "v-nedame1"); break;
        }
    }

    // ---- The receiver

    void receiverAnswers() { planDialogSet(0, "s-prejete", 1, sluchatko, "cinnost"); }

    bool isReceiverAtSkull() const {
        return isRange(sluchatko->X - lebka->X, 0, 2) && isRange(lebka->Y - sluchatko->Y, 5, 9);
    }

    // Its mouthpiece is just ahead of her.
    bool isSmallAtReceiver() const {
        return !small->isLeft() && isRange(sluchatko->X - small->X, 1, 3) && isRange(small->Y - sluchatko->Y, 6, 10);
    }

    // `lvolani` counts the cycles to the next call.
    Update calls(int lvolani, Value& volfaze) {
        return [&, this, lvolani]() mutable {
            if (lvolani != 0) {
                --lvolani;
                return;
            }
            if (!isReceiverAtSkull()) return;
            if (!no_dialog()) {
                lvolani = 50;
                return;
            }
            skullSays(10, "l-halo" + volfaze);
            receiverAnswers();
            lvolani = 200 + random(10);
            if (++volfaze == mayWish && bothReady()) {
                addm(10, "m-sluchatko");
                addv(0, "v-zkus");
            }
        };
    }

    void wish() {
        addm(0, "m-zmizet");
        receiverAnswers();
        addv(0, "v-vratte");
        receiverAnswers();
    }

    void followReceiver(Value& mizeni, bool receiverTalks) {
        if (receiverTalks && (mizeni == wishedAway || mizeni == gone)) ++mizeni;
        if (!receiverTalks && mizeni == fading) mizeni = gone;
        // The talk was cut short, and no second answer will bring the steel back.
        if (isRange(mizeni, wishedAway, gone) && no_dialog()) mizeni = returning;
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Hole>(opening); }

}  // namespace hole
