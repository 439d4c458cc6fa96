// What the fish say about the laboratory and its exhibits.
#pragma once

#include <algorithm>

#include "specimens.h"

namespace experiments {

struct Remarks : Specimens {
    static constexpr int DISGUST_PAUSE = 50;

    // The room's fields, and those of the exhibits that the fish talk about. A flag is 1 once its remark is done.
    struct Memory {
        explicit Memory(Remarks& level) : level(level) {}
        Remarks& level;
        Value& own(const char* name, int first) { return level.room->field(name, first); }
        bool isSkipped(int byAttempt) { return level.random(byAttempt) < level.pokus; }

        Value& uvod = own("uvod", level.pokus > 15 ? level.random(2) : 0);  // the opening
        Value& pokusy = own("pokusy", 0);                                   // his verdict on the experiments
        Value& bojidole = own("bojidole", 0);                               // her fright at the mutant
        Value& nerus = own("nerus", level.pokus / 2);                 // the higher, the less likely she is to hush him
        Value& hnerus = own("hnerus", 0);                             // in this cycle he got a line that she may hush
        Value& zij = own("zij", isSkipped(10));                       // it is all alive
        Value& kdy = own("kdy", level.random(1000 * level.pokus));    // the cycle of the next word on the creatures
        Value& kdy2 = own("kdy2", level.random(2000 * level.pokus));  // and of her next fit of curiosity
        Value& pldicim = own("pldicim", isSkipped(20));               // she has seen the colony
        Value& pldiciv = own("pldiciv", 0);                           // he has
        Value& kouk = own("kouk", 0);                                 // the stalks stare at her
        Value& fuja = own("fuja", -42);                               // the cycle of her last cry of disgust
        Value& ruk = own("ruk", 0);                                   // the hand
        Value& zku = own("zku", 0);                                   // the test tubes
        Value& nep = own("nep", 0);                                   // the barricade
        Value& vic = own("vic", 0);                                   // his remarks on the heap so far
        Value& mrt = own("mrt", 0);                                   // the corpse
        Value& nedobre = own("nedobre", level.pokus % 3 == 0);        // the bottle
        Value& jej = own("jej", 0);                                   // a lower half wakes
        Value& kolem = own("kolem", 0);                               // it is all too much for her

        const Value &zije1 = level.dolni1->field("zije"), &zije2 = level.dolni2->field("zije");
        const Value &rozbit = level.lahvac->field("rozbit"), &hand = level.ruka->field("cinnost");
    };

    std::vector<Model*> tubes;  // those that bubble

    Update prog_init_room() {
        return [this, m = Memory(*this)] {
            const int cycle = getCycles();
            // An old saved game has no clock and loads with 0: a pause that lies in the future is over.
            if (m.fuja > cycle) m.fuja = cycle - DISGUST_PAUSE - 1;
            if (isQuiet()) {
                lookAround(m, cycle);
                meetExhibits(m, cycle);
                sumUp(m);
                talkOfTheWayOut(m, cycle);
                talkOfMishaps(m);
                grumble(m, cycle);
            }
            if (m.hnerus == 1 && random(5) + m.nerus < 4) {
                ++m.nerus;
                addm(10, "bank-m-nerus");
            }
            m.hnerus = 0;
            if (cycle > m.kdy) m.kdy += 1000 + random(10000);
            if (cycle > m.kdy2) m.kdy2 += 1000 + random(10000);
            if (cycle % 800 == 777) forgetOne(m);
        };
    }

    Update prog_init_zataras() {
        auto& nep = room->field("nep");
        return [&, this] {
            if (zataras->isMoving()) nep = 1;
        };
    }

    bool twoInThree() { return random(3) != 1; }
    static bool isByTheCage(const Model* fish) { return fish->X > 27 && fish->Y < 17; }
    void giveVerdict() { addvOneOf(10, {"bank-v-pokusy1", "bank-v-pokusy2"}); }

    void lookAround(const Memory& m, int cycle) {
        if (m.uvod == 0) {
            m.uvod = 1;
            addmOneOf(14 + random(42), {"bank-m-labolator1", "bank-m-labolator2", "bank-m-labolator3"});
            if (random(5) < pokus && random(4) == 1) {
                m.pokusy = 1;
                giveVerdict();
            }
        }
        if (m.bojidole == 0 && small->Y > 26 && small->X < 20) {
            m.bojidole = 1;
            addm(10, "bank-m-bojim");
            if (twoInThree()) addm(10, "bank-m-ocicka");
            if (twoInThree()) addv(15, "bank-v-pomoc");
        }
        if (cycle == m.kdy2) {
            if (random(5) < 3) {
                addm(20, "bank-m-prohlednout");
                addvOneOf(22, {"bank-v-vypad1", "bank-v-vypad2"});
            } else {
                addm(20, "bank-m-tvorove");
            }
        }
    }

    void meetExhibits(const Memory& m, int cycle) {
        if (m.pldicim == 0 && isByTheCage(small)) {
            m.pldicim = 1;
            addm(8, "bank-m-nesetkala");
        }
        if (m.pldiciv == 0 && isByTheCage(big)) {
            m.pldiciv = 1;
            addv(25, "bank-v-mnozeni");
        }
        if (m.kouk == 0 && small->Y > 26 && small->X < oka->X) {
            m.kouk = 1;
            addm(2, "bank-m-kouka");
        }
        const bool squirms = (m.rozbit == wriggling && dist(small, lahvac) < 4) ||
                             (oka->isMoving() && dist(small, oka) < 4);
        if (squirms && m.fuja + DISGUST_PAUSE < cycle) {
            m.fuja = cycle;
            addm(5, "bank-m-fuj");
        }
        if (m.ruk == 0 && m.hand == grabbing) {
            m.ruk = 1;
            addm(12, "bank-m-nervozni");
        }
        if (m.zku == 0 && std::ranges::any_of(tubes, [&](const Model* tube) { return dist(small, tube) < 2; })) {
            m.zku = 1;
            addm(7, "bank-m-zkumavka");
        }
    }

    void sumUp(const Memory& m) {
        if (m.kolem != 0 || !no_dialog()) return;
        int done = 0;
        for (const Value* flag : {&m.kouk, &m.zku, &m.ruk, &m.pldicim, &m.pldiciv, &m.bojidole, &m.jej, &m.zij, &m.uvod,
                                  &m.pokusy, &m.nep, &m.mrt, &m.nedobre})
            done += int(*flag);
        if (done > 7) {
            m.kolem = 1;
            addm(42, "bank-m-hlavakolem");
        }
    }

    // The barricade, and the row of things on the middle shelf with which it can be pushed away.
    void talkOfTheWayOut(const Memory& m, int cycle) {
        if (m.nep == 0 && big->X == 40 && big->Y > 13) {
            m.nep = 1;
            addvOneOf(4, {"bank-v-neproplavu1", "bank-v-neproplavu2"});
        }
        if (m.vic >= 2 || cycle % 8 != 1) return;
        const auto heap = std::ranges::count_if(getModelsTable(), [&](const Model* model) {
            return isRange(model->Y, 18, 20) && isRange(model->X, 15, 28);
        });
        if (m.vic == 0 && heap == 5) {
            m.vic = 1;
            addv(5, "bank-v-nahazet");
        } else if (m.vic == 1 && heap == 7) {
            m.vic = 2;
            addv(5, "bank-v-jeste");
        }
    }

    void talkOfMishaps(const Memory& m) {
        if (m.mrt == 0 && dist(small, kostra) < 3) {
            m.mrt = 1;
            if (twoInThree()) addm(1, "bank-m-mrtvolka");
            if (const int draw = random(5); draw > 0) addm(9, draw <= 2 ? "bank-m-prehnal1" : "bank-m-prehnal2");
        }
        if (m.nedobre == 0 && lahvac->isMoving()) {
            m.nedobre = 1;
            addv(10, "bank-v-flaska");
        }
        if (lahvac->afaze == SHATTERING_PHASE && random(2) == 1) addm(5, "bank-m-rozbila");
        const auto startles = [&](const Model* dolni, const Value& zije) {
            return zije == STARTLING && dist(dolni, small) < 11;
        };
        if (m.jej == 0 && (startles(dolni1, m.zije1) || startles(dolni2, m.zije2))) {
            m.jej = 1;
            addm(5, "bank-m-jejda");
        }
    }

    void grumble(const Memory& m, int cycle) {
        if (m.pokusy == 0 && (big->X > 32 || big->Y > 17)) {
            m.pokusy = 1;
            if (twoInThree()) {
                giveVerdict();
                m.hnerus = 1;
            }
        }
        if (m.zij == 0 && cycle > (10000 - m.kdy.number() - m.kdy2.number()) / 16) {
            m.zij = 1;
            addv(random(50), "bank-v-zije");
            m.hnerus = 1;
        }
        if (cycle == m.kdy) {
            if (random(3) == 1) {
                addv(20, "bank-v-potvory");
                if (random(3) == 1) m.hnerus = 1;
            } else {
                addm(20, "bank-m-organismy");
            }
        }
    }

    // One remark may be made again.
    void forgetOne(const Memory& m) {
        Value* const fields[] = {&m.bojidole, &m.ruk,   &m.kouk,  &m.mrt,    &m.nedobre,
                                 &m.jej,      &m.kolem, &m.nerus, &m.pokusy, &m.zij};
        *fields[random(10)] = 0;
    }
};

}  // namespace experiments
