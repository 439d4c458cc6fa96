// Four hermit crabs chatter ever more eagerly until the big fish shouts them down, and then begin again.
#include <algorithm>
#include <array>

#include "models.h"

namespace society {

struct Society : SocietyModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky01.ogg");
        return {prog_init_room(),           prog_init_kun(),
                prog_init_rybusa(),         prog_init_sepie(),
                prog_init_krab(krab4, 200), prog_init_krab(krab3, 200),
                prog_init_krab(krab2, 200), prog_init_snek(),
                prog_init_krab(krab1, 300)};
    }

    std::array<Model*, 4> crabs() const { return {krab1, krab2, krab3, krab4}; }

    Update prog_init_room() {
        auto& okrikla = room->field("okrikla", 0);      // he has shouted, and the crabs are yet to fall silent
        auto& vsichni = room->field("vsichni", 0);      // all four crabs have chattered at once
        auto& okriknuti = room->field("okriknuti", 2);  // how many shouts he has to choose from
        auto& prekazka = room->field("prekazka", 0);    // the remarks made: on the column stuck in the shaft,
        auto& kuk = room->field("kuk", 0);              // on the little fish's eyes,
        auto& kobyla = room->field("kobyla", 0);        // and on the seahorse

        return [&, this] {
            if (!isQuiet()) return;
            if (isAt(valec, 7, 9) && !valec->isMoving() && prekazka == 0) {
                if (random(2) == 0) addv(0, "mik-v-sakra");
                else addv(random(4), "mik-v-projet");
                prekazka = 1;
            } else if (okrikla != 1 && vsichni == 1) {
                const std::string shout = oneOf("mik-v-ticho", okriknuti);
                addv(random(5), shout);
                planSet(room, "okrikla", 1);
            } else if (okrikla == 1) {
                for (Model* krab : crabs()) krab->killSound();
                vsichni = 0;
                commentOnSilence(okriknuti);
                okrikla = 0;
                muteCrabs();
            } else if (look_at(small, rybusa) && rybusa->afaze > 0 && chance(10) && kuk == 0) {
                addm(random(5), "mik-m-proc");
                addv(random(5), "mik-v-videt");
                kuk = 1;
            } else if (kobyla == 0 && facesSeahorse() && random(200) < 1) {
                addm(0, "mik-m-konik");
                kobyla = 1;
            }
        };
    }

    // From its left any distance will do; from its right she has to touch it.
    bool facesSeahorse() {
        return look_at(small, kun) && (small->Y == kun->Y || small->Y == kun->Y + 1) && xdist(small, kun) < 2 &&
               !kun->isMoving();
    }

    void commentOnSilence(Value& okriknuti) {
        switch (random(7)) {
            case 0:
                addm(20 + random(15), "mik-m-krab");
                if (chance(50)) addm(random(6), "mik-m-poust");
                break;
            case 1: addm(10 + random(25), "mik-m-tusit"); break;
            case 2:
            case 3:
            case 4: {
                const std::string content = oneOf({"mik-v-proto", "mik-v-tak"});
                addv(10 + random(15), content);
                if (okriknuti == 3) answerHisContent();
                okriknuti = 3;
                break;
            }
        }
    }

    void answerHisContent() {
        switch (random(6)) {
            case 0: addm(6 + random(5), "mik-m-nezlob"); break;
            case 1: addm(10 + random(25), "mik-m-myslit"); break;
            case 2:
                addm(random(5), "mik-m-nezlob");
                addm(5 + random(15), "mik-m-myslit");
                break;
        }
    }

    // Until the comments and a pause are over, or the plan is dropped.
    void muteCrabs() {
        adddel(30 + random(20));
        for (Model* krab : crabs()) {
            krab->field("drzej") = 0;
            planReset(krab, "drzej", 1);
        }
    }

    Update prog_init_krab(Model* krab, int reserve) {
        auto& drzej = krab->field("drzej", 1);  // cheek: it speaks up with a chance of drzej in `reserve`
        auto& keca = krab->field("keca", 0);    // it chatters
        auto& okrikla = room->field("okrikla");

        return [&, this, krab, reserve] {
            keca = krab->isTalking() ? 1 : 0;
            if (keca == 0 && random(reserve) < drzej) {
                if (allOthersChatter(krab)) room->field("vsichni") = 1;
                krab->talk(oneOf("mik-x-stebet", 4));
                ++drzej;
                keca = 1;
            }
            krab->afaze = keca == 1 ? 2 * random(2) : 0;
            if (chance(5)) ++krab->afaze;
            if (okrikla == 1) drzej = 1;
            krab->updateAnim();
        };
    }

    bool allOthersChatter(const Model* krab) const {
        return std::ranges::all_of(crabs(), [&](Model* other) { return other == krab || other->field("keca") == 1; });
    }

    // A creature that holds a pose for `pauza` cycles. `change` gives it the next pose and the next pause.
    Update posing(Model* creature, int firstPause, std::function<void(Value& afaze, Value& pauza)> change) {
        auto& pauza = creature->field("pauza", firstPause);
        return [&pauza, creature, change = std::move(change)] {
            if (pauza > 0) --pauza;
            else change(creature->afaze, pauza);
            creature->updateAnim();
        };
    }

    Update prog_init_kun() {
        return posing(kun, random(10), [this](Value& afaze, Value& pauza) {
            switch (afaze) {
                case 0:
                    afaze = random(2) + 2;
                    pauza = 10 - afaze + random((5 - afaze) * 20);
                    break;
                case 1:
                    afaze = random(4);
                    pauza = 10 + random(10);
                    break;
                case 2:
                    pauza = random(150);
                    afaze = pauza < 20 ? 3 : 1;
                    break;
                case 3:
                    afaze = 0;
                    pauza = random(20);
                    break;
            }
        });
    }

    Update prog_init_rybusa() {
        return posing(rybusa, random(50), [this](Value& afaze, Value& pauza) {
            switch (afaze) {
                case 0:
                    afaze = 1;
                    pauza = 10 + random(20);
                    return;
                case 1: afaze = random(4); break;
                case 2: afaze = 1 + 2 * random(2); break;
                case 3: afaze = 1 + random(2); break;
            }
            pauza = afaze == 0 ? 20 + random(100) : 10 + random(5);
        });
    }

    Update prog_init_snek() {
        return posing(snek, 3, [this](Value& afaze, Value& pauza) {
            switch (afaze) {
                case 0: afaze = 2 * random(2); break;
                case 1: afaze = random(4); break;
                case 2: afaze = 1 + 2 * random(2); break;
                case 3: afaze = random(3); break;
            }
            pauza = 5 + random(20);
        });
    }

    Update prog_init_sepie() {
        auto& mrk = sepie->field("mrk", 0);        // its eye is shut
        auto& pozice = sepie->field("pozice", 0);  // the pose of its arms
        return [&, this] {
            if (random(7) < 4) pozice = random(3);
            if (random(10) < 4) mrk = random(2);
            sepie->showPhase(3 * mrk + pozice);
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Society>(opening); }

}  // namespace society
