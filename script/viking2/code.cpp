// Eight vikings who haven't noticed that their voyage is over. Here is who talks when; crew.h has the speakers'
// faces, stern.h those who need no cue.
#include "crew.h"

namespace viking2 {

struct Viking2 : Crew {
    // The room's field `quvod`; above 0 it counts down to the opening talk. The crew is hushed during that talk, and
    // for good once a fish is dead or gone.
    enum { openNow = 0, hushed = -1, conversing = -2 };
    // The room's field `qvousy`; between these two it is `quarrelOpened` plus the number of the first exchange.
    enum { quarrelOpened = 10, quarrelFading = 20 };

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky05.ogg");
        return {prog_init_room(),    prog_init_viking1(), prog_init_viking3(), prog_init_viking4(),
                prog_init_viking5(), prog_init_viking6(), prog_init_viking7(), prog_init_viking8(),
                prog_init_pesos(),   prog_init_viking2(), prog_init_hlavadr()};
    }

    Update prog_init_room() {
        auto& quvod = room->field("quvod", pokus == 1 || chance(40) ? 10 + random(10) : conversing);
        auto& chechtoni = room->field("chechtoni", 0);              // 1 when the laugher has just finished
        auto& chechthlaska = room->field("chechthlaska", 0);        // laughs that the chief has taken notice of
        auto& moczbabelcu = room->field("moczbabelcu", 0);          // 1 when the coward has asked once too often
        auto& qvousy = room->field("qvousy", 0);                    // how far the quarrel about beards has come
        auto& pravvousy = room->field("pravvousy", 70);             // the chance of its next step, in 10000
        auto& qpejsek = room->field("qpejsek", 300 + random(600));  // until the fish notice the dog; then -1
        auto& lastval = room->field("lastval", 0);                  // what the impatient one asked last
        auto &coward = viking5->field("cinnost"), &dostal = viking7->field("dostal");

        return [&, this] {
            if (!bothReady()) {
                quvod = hushed;
                qpejsek = -1;
            }

            if (quvod > 0) {
                --quvod;
            } else if (quvod == openNow) {
                intro();
                quvod = hushed;
            } else if (quvod == conversing && dostal == heldBack) {
                dostal = noisy;
            }
            if (qpejsek > 0 && !pesos->isTalking()) --qpejsek;
            if (quvod != conversing) return;

            if (moczbabelcu == 1) {
                if (no_dialog()) chiefSays(2 + random(20), "dr-1-achjo");
                moczbabelcu = 0;
            } else if (chechtoni == 1) {
                if (no_dialog()) {
                    ++chechthlaska;
                    if (chechthlaska == 1) chiefSays(5 + random(20), "dr-1-procja");
                    if (chechthlaska == 2) chiefSays(5 + random(20), "dr-1-chechtajici");
                }
                chechtoni = 0;
            } else if (no_dialog()) {
                if (random(1000) < 7 && coward == idle) {
                    coward = asking;
                } else if (pravvousy > random(10000)) {
                    quarrel(qvousy, pravvousy);
                } else if (random(1000) < 4) {
                    pesterChief(lastval);
                } else if (qpejsek == 0 && pesos->isTalking()) {
                    qpejsek = -1;
                    dogTalk();
                }
            }
        };
    }

    void chiefSays(int delay, const std::string& line) { planDialogSet(delay, line, chiefTalks, viking1, "cinnost"); }
    void beardSays(int delay, const std::string& line) { planDialogSet(delay, line, beardTalks, viking3, "cinnost"); }
    void braidsSays(int delay, const std::string& line, int face = braidsTalks) {
        planDialogSet(delay, line, face, viking4, "cinnost");
    }

    void intro() {
        addm(5, "dr1-m-dlouho");
        addv(5, "dr1-v-urcite");
        for (const char* guess : {"dr1-v-olaf", "dr1-v-leif", "dr1-v-harold", "dr1-v-snorr", "dr1-v-thorson"})
            if (random(4) > 0) addv(30 + random(30), guess);
        if (random(6) > 0) planDialogSet(50 + random(30), "dr1-x-erik", figureheadTalks, hlavadr, "mluvi");
        planReset(room, "quvod", conversing);
    }

    // The next step of the quarrel: its opening, two different exchanges, and then ever rarer last words.
    void quarrel(Value& qvousy, Value& pravvousy) {
        if (qvousy == 0) {
            beardSays(10, oneOf({"dr-3-spravny", "dr-3-cojeto"}));
            braidsSays(6, oneOf({"dr-4-magazin", "dr-4-copy"}));
            qvousy = quarrelOpened;
            pravvousy = 50;
        } else if (qvousy == quarrelFading) {
            pravvousy -= 5;
            if (random(4) == 0) braidsSays(10, "dr-4-stejne");
            else beardSays(10, oneOf({"dr-3-mladez", "dr-3-chlap", "dr-3-mladi"}));
        } else {
            const int exchange = 1 + randomExcept(3, qvousy - quarrelOpened - 1);
            quarrelExchange(exchange);
            qvousy = qvousy == quarrelOpened ? quarrelOpened + exchange : quarrelFading;
            pravvousy = 40;
        }
    }

    void quarrelExchange(int exchange) {
        switch (exchange) {
            case 1:
                beardSays(6, "dr-3-radeji");
                braidsSays(3, "dr-4-moderni");
                break;
            case 2:
                braidsSays(6, "dr-4-myslis");
                beardSays(0, "dr-3-samozrejme");
                braidsSays(10, "dr-4-budu");
                braidsSays(5, "dr-4-hmmm", braidsHums);
                braidsSays(2, "dr-4-ne");
                break;
            case 3:
                braidsSays(6, "dr-4-erik");
                beardSays(0, "dr-3-nesmysl");
                braidsSays(0, "dr-4-taky");
                beardSays(0, "dr-3-nemel");
                break;
        }
    }

    void pesterChief(Value& lastval) {
        const auto exchange = [this](const std::string& question, const std::string& answer) {
            planSet(viking2, "cinnost", aboutToAsk);
            viking2->planDialog(5, question);
            chiefSays(3, answer);
        };
        switch (drawAnother(lastval, 3)) {
            case 1: exchange(oneOf({"dr-2-uzbudeme1", "dr-2-uzbudeme2"}), "dr-1-aztambudem"); break;
            case 2: exchange("dr-2-odskocit", "dr-1-pockej"); break;
            case 3: exchange("dr-2-netrva", "dr-1-trpelivost"); break;
            case 4: exchange("dr-2-urcite", "dr-1-bojovnik"); break;
        }
    }

    void dogTalk() {
        addm(10 + random(30), "dr-m-podivej");
        const bool ofBreathing = random(2) == 0;
        if (ofBreathing || random(2) == 0) addm(3, "dr-m-nedycha");
        if (ofBreathing) addv(6, "dr-v-napsa");
        else addv(7, "dr-v-nato");
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Viking2>(opening); }

}  // namespace viking2
