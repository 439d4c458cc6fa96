// A double magnet that sparks at the end of its shelf, a restless radio, and a remark on each find.
#include <array>

#include "models.h"

namespace magnet {

// The magnet's sparks, each as likely as the others: the four regular ones are here twice.
constexpr std::array SPARKS{
    "a1d?0-2a0S[kolik],0",
    "a1d?0-2a0S[kolik],0",
    "a1d?0-2a2a1a0S[kolik],0",
    "a1d?0-2a2a1a0S[kolik],0",
    "a1d?0-2a2a3a2a1a0S[kolik],0",
    "a1d?0-2a2a3a2a1a0S[kolik],0",
    "a1d?0-2a2a3a4a2a1a0S[kolik],0",
    "a1d?0-2a2a3a4a2a1a0S[kolik],0",
    "a1d?0-2a?1-4a?1-4a1a0S[kolik],0",
    "a1d?0-2a?1-4a?1-4a?1-4a1a0S[kolik],0",
    "a1d?0-2a?1-4a?1-4a?1-4a?1-4a1a0S[kolik],0",
};

struct Magnet : MagnetModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky09.ogg");
        return {prog_init_room(), prog_init_magnetek(), prog_init_superpristroj()};
    }

    Update prog_init_room() {
        // Each is 1 once its remark is made.
        auto& zacatek = room->field("zacatek", 0);        // the opening
        auto& hybe = room->field("hybe", 0);              // the magnet moves
        auto& vyresime = room->field("vyresime", 0);      // enough of his theories
        auto& pristrojek = room->field("pristrojek", 0);  // the radio
        auto& zelezo = room->field("zelezo", 0);          // the steel
        auto& nezvlada = room->field("nezvlada", 0);      // she wishes she could move steel
        auto& blesky = room->field("blesky", 0);          // the magnetic field
        auto& malomista = room->field("malomista", 0);    // the tight shaft
        auto& bouchacka = room->field("bouchacka", 0);    // the gun; also when they have kept silent about it

        auto& nahoda = room->field("nahoda", 0);               // the variant drawn last
        auto& cas = room->field("cas", 500 + random(4000));    // quiet cycles until her wish comes by itself
        auto& cas1 = room->field("cas1", 500 + random(7000));  // quiet cycles until they heed a spark
        auto& kolik = magnetek->field("kolik");

        return [&, this] {
            if (!isQuiet()) return;
            countDown(cas, cas1);

            if (hybe == 0 && small->isMoving() && magnetek->isMoving()) {
                hybe = 1;
                addm(random(42) + 9, "pap-m-zvlastni");
                addv(9, "pap-v-prekvapeni");
                perhapsRebuke(vyresime);
            } else if (zacatek == 0) {
                zacatek = 1;
                addv(51, "pap-v-ha");
                addm(beat(), "pap-m-magnet");
                if (chance(35)) addv(beat(), "pap-v-potrebovat");
            } else if (pristrojek == 0 && dist(superpristroj, small) < 2 && chance(30)) {
                pristrojek = 1;
                radioTalk(nahoda, vyresime);
            } else if (zelezo == 0 && dist(konstrukce2, small) < 1 && chance(10)) {
                zelezo = 1;
                steelTalk(nahoda, nezvlada);
            } else if (nezvlada == 0 && cas == 0) {
                steelWish(nezvlada);
            } else if (blesky == 0 && kolik != 0 && cas1 == 0) {
                if (pokus < 6 || chance(60)) {
                    blesky = 1;
                    fieldTalk();
                }
            } else if (malomista == 0 && gunBlocksHimInTheShaft() && chance(30)) {
                malomista = 1;
                addv(9, "pap-v-tesno");
            } else if (bouchacka == 0 && dist(bambitka, small) < 3) {
                bouchacka = 1;
                if (pokus < 4 || chance(30)) gunTalk(nahoda);
            }
        };
    }

    // The usual pause before an answer.
    int beat() { return 5 + random(4); }

    bool gunBlocksHimInTheShaft() const { return big->X == 26 && isRange(big->Y, 14, 17) && bambitka->isAtStart(); }

    void perhapsRebuke(Value& vyresime) {
        if (vyresime == 0 && chance(50)) {
            vyresime = 1;
            addm(beat(), "pap-m-teorie");
        }
    }

    void radioTalk(Value& nahoda, Value& vyresime) {
        addm(9, "pap-m-radio");
        nahoda = random(3);
        if (pokus > 5 && chance(40)) nahoda = 4;
        switch (nahoda) {
            case 0:
                addv(beat(), "pap-v-radio");
                if (chance(60)) addm(beat(), "pap-m-nechme");
                addv(16, "pap-v-divny");
                break;
            case 1:
                addv(beat(), "pap-v-divny");
                if (chance(50)) addm(beat(), "pap-m-nechme");
                break;
            case 2:
                addv(beat(), "pap-v-radio");
                perhapsRebuke(vyresime);
                break;
        }
    }

    void steelTalk(Value& nahoda, Value& nezvlada) {
        addm(9, "pap-m-ocel");
        nahoda = random(2);
        if (pokus > 5 && chance(40)) nahoda = 2;
        switch (nahoda) {
            case 0:
                addv(beat(), "pap-v-vufu");
                if (nezvlada == 0 && chance(40)) steelWish(nezvlada);
                break;
            case 1: steelWish(nezvlada); break;
        }
    }

    void steelWish(Value& nezvlada) {
        nezvlada = 1;
        addm(9, "pap-m-naucit");
        addm(15 + random(8), "pap-m-nepohnu");
    }

    void fieldTalk() {
        addv(9, "pap-v-pole");
        if (chance(70)) addm(beat(), "pap-m-nedobre");
        else addm(beat(), "pap-m-mraz");
    }

    void gunTalk(Value& nahoda) {
        addm(9, "pap-m-coje");
        nahoda = random(5);
        switch (nahoda) {
            case 0:
                addm(16, "pap-m-pistole");
                addv(beat(), "pap-v-laserova");
                addm(12, "pap-m-jejedno");
                addv(beat(), "pap-v-nemir");
                addm(beat(), "pap-m-nejde");
                break;
            case 1: addm(16, "pap-m-pistole"); break;
            case 2:
                addv(beat(), "pap-v-laserova");
                if (chance(40)) addm(12, "pap-m-jejedno");
                break;
        }
    }

    Update prog_init_magnetek() {
        auto& kolik = magnetek->field("kolik", 0);  // the spark that has begun in this very cycle, from 1
        return [&, this] {
            kolik = 0;
            if (!magnetek->hasAnim() && isRange(magnetek->X, 11, 12) && chance(10)) {
                const int spark = random(SPARKS.size());
                kolik = spark + 1;
                setanim(magnetek, SPARKS[static_cast<size_t>(spark)]);
            }
            if (magnetek->hasAnim()) goanim(magnetek);
            magnetek->updateAnim();
        };
    }

    // The radio wanders up and down its pictures, with a flourish whenever it reaches the top.
    Update prog_init_superpristroj() {
        enum Way { up, down };
        constexpr int TOP = 6;
        auto& faze = superpristroj->field("faze", 0);   // where it is, 0 to TOP
        auto& smer = superpristroj->field("smer", up);  // which way it goes
        auto& afaze = superpristroj->afaze;
        return [&, this] {
            if (faze < TOP && random(3) == 0) smer = smer == up ? down : up;
            if (superpristroj->hasAnim()) {
                goanim(superpristroj);
            } else if (smer == up && faze < TOP) {
                afaze = ++faze;
            } else if (smer == up) {
                faze = TOP - 1;
                smer = down;
                setanim(superpristroj, "a6a7a8a7a6");
            } else if (faze > 0) {
                afaze = --faze;
            } else {
                smer = up;
                afaze = faze = 1;
            }
            superpristroj->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Magnet>(opening); }

}  // namespace magnet
