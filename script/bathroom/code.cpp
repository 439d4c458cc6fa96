// A dumped bathroom. Somebody lives in the washing machine and rides its drum; the fish discuss the fittings.
#include "models.h"

namespace bathroom {

// The machine's pictures: 0 to 3 the empty drum turning, 4 and 5 the creature, 6 to 9 the drum turning with it.
constexpr int FIRST_RIDING_PHASE = 6;
constexpr const char* WASH = "d13a0a1a2a3a0a1a2a3a0a1a2a3a0a1a2a3d8a3a2a1a0a3a2a1a0a3a2a1a0a3a2a1a0";
constexpr const char* PEEK = "d?2-8S[tvor],1a4d?2-5a5a4d?1-3a5d?1-3a4d?2-7a5d?1-3S[tvor],0a0d?2-4";
constexpr const char* RIDE =
    "d?1-3S[tvor],1a4d?1-5a5d?1-5a4d?1-5a6a7a8a9a6a7a8a9a6a7a8a9a6a7a8a9d?2-5a4d?1-3a5d1a4d?1-3"
    "a9a8a7a6a9a8a7a6a9a8a7a6a9a8a7a6d?1-3a4d?1-3S[tvor],0a0";

struct Bathroom : BathroomModels {
    // The numbers matter: the timed talks are saved as 1 and 2, and those about the machine are drawn as 6 and 7.
    enum Talk { none, residents, toilets, shower, treasure, showerDown, greeting, havingFun };

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky02.ogg");
        return {prog_init_room(), prog_init_whirlpool()};
    }

    Update prog_init_room() {
        auto& nextTimed = room->field("switch", odd(pokus) ? residents : toilets);
        auto& kdy = room->field("kdy", randint(20, 39));  // cycles until the next timed talk
        auto& bav = room->field("bav", random(150));      // cycles without a talk about the machine
        auto& sprs = room->field("sprs", 0);              // the shower has been noticed
        auto& sp = room->field("sp", 0);                  // so has its fall
        auto& pokl = room->field("pokl", 0);              // and the treasure in the corner behind it
        auto& tvor = whirlpool->field("tvor");

        return [&, this] {
            countDown(kdy, bav);
            if (!isQuiet()) return;

            // Of several talks that fall due together only the last is held, but all of them are spent.
            int talk = none;
            if (kdy == 0) {
                talk = nextTimed;
                nextTimed = residents + toilets - nextTimed;
                kdy = randint(500, 1499);
            }
            if (sprs == 0 && (dist(small, sprc) < 2 || sprc->isMoving()) && random(20) == 1) {
                sprs = 1;
                talk = shower;
            }
            const bool machineMoves = whirlpool->isMoving();
            if (bav == 0 && ((tvor > 0 && dist(small, whirlpool) < 2) || machineMoves)) {
                const int draw = random(whirlpool->isTalking() || machineMoves ? 200 : 500);
                if (draw == greeting || draw == havingFun) talk = draw;
            }
            if (sp == 0 && sprc->dir == dir_down && random(10) == 1) {
                sp = 1;
                talk = showerDown;
            }
            if (pokl == 0 && small->X <= sprc->X && small->Y <= sprc->Y) {
                pokl = 1;
                talk = treasure;
            }
            if (talk >= greeting) bav = randint(1000, 1999);
            planTalk(talk);
        };
    }

    void planTalk(int talk) {
        switch (talk) {
            case residents: residentsTalk(); break;
            case toilets: toiletsTalk(); break;
            case shower: showerTalk(); break;
            case treasure: addm(randint(2, 11), "br-m-poklady"); break;
            case showerDown:
                addv(7, "br-v-nechat");
                if (random(7) > 0) addm(7, "br-m-nefunguje");
                break;
            case greeting:
                if (whirlpool->isTalking()) adddel(13);
                if (random(7) > 0) addm(7, "br-m-ahoj");
                addv(7, "br-v-draha");
                if (random(6) > 0) addm(7, "br-m-zkusit");
                break;
            case havingFun:
                if (whirlpool->isTalking()) adddel(16);
                addm(7, "br-m-bavi");
                break;
        }
    }

    void residentsTalk() {
        if (random(4) > 0) addv(7, "br-v-komfort");
        addm(7, "br-m-bydli");
        if (random(5) > 0) {
            addv(7, "br-v-santusak");
            if (random(6) > 0) addm(7, "br-m-podvodnik");
        }
    }

    void toiletsTalk() {
        addmOneOf(7, "br-m-vsim", 3);
        addvOneOf(0, "br-v-nerozvadet", 3);
        if (random(7) > 0) {
            addm(10, "br-m-dva");
            addv(5, "br-v-dost");
        }
    }

    void showerTalk() {
        addm(7, "br-m-sprcha");
        addv(7, "br-v-lazen");
        if (random(7) > 0) {
            addm(9, "br-m-zapnout");
            addv(6, "br-v-shodit");
        }
    }

    Update prog_init_whirlpool() {
        auto& tvor = whirlpool->field("tvor", 0);  // the creature is out of hiding; the animation strings set it

        return [&, this] {
            const int cycle = getCycles();
            if (!whirlpool->hasAnim()) {
                const int draw = random(5);
                if (draw < 3) setanim(whirlpool, WASH);
                else if (cycle > 20) setanim(whirlpool, draw == 3 ? PEEK : RIDE);
            }
            if (odd(cycle)) {
                goanim(whirlpool);
            } else if (tvor == 1 && whirlpool->afaze >= FIRST_RIDING_PHASE && !whirlpool->isTalking()) {
                if (random(20) == 1) whirlpool->talk("br-x-pracka", VOLUME_FULL);
            }
            whirlpool->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Bathroom>(opening); }

}  // namespace bathroom
