// The telepathic turtle has to leave the reef. When the fish rest for too long, it takes one of them for a ride.
#include "models.h"
#include "script/share/prog_border.h"
#include "telepathy.h"
#include "zelva.h"

namespace turtle {

struct Turtle : TurtleModels {
    enum LittleFish { idle, animating, fluttering };

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky05.ogg");
        setFinalGoals(*this, {zelva});
        return {prog_init_room(), Zelva{*this, zelva}, prog_init_perla(), prog_init_rybka()};
    }

    Update prog_init_room() {
        const Telepathy rides{*this};
        auto& hlouposti = room->field("hlouposti", random(1000) + 500);  // counts down to the next remark on the reef
        auto& kolikhlouposti = room->field("kolikhlouposti", 0);         // such remarks so far
        auto& poslhloupost = room->field("poslhloupost", random(3));     // the topic of the last one
        auto& uvod = room->field("uvod", 0);                             // the introduction is planned

        return [&, this, telepathy = rides, border = BorderReport(*this)]() mutable {
            telepathy.watchAndSteer();
            if (border.stdBorderReport()) addv(5, "zel-v-ukol");
            if (!isQuiet() || telepathy.isRiding()) return;

            telepathy.tryTakeover();
            hlouposti = std::max(0, int(hlouposti - 2));
            if (telepathy.isRiding()) {
                telepathy.rideTalk();
            } else if (telepathy.isTalkOwed()) {
                telepathy.afterRideTalk();
            } else if (uvod == 0) {
                uvod = 1;
                intro(telepathy.isSeenThrough());
            } else if (hlouposti == 0) {
                ++kolikhlouposti;
                hlouposti = kolikhlouposti * (1500 + random(1500));
                poslhloupost = randomOrSpare(2, poslhloupost);
                reefRemark(poslhloupost);
            }
        };
    }

    void intro(bool turtleIsKnown) {
        if (turtleIsKnown) {
            if (chance(120 - 10 * pokus)) addv(random(60) + 10, "zel-v-zmistnosti1");
            return;
        }
        addvOneOf(10 + random(25), "zel-v-zelva", 2);
        addmOneOf(randint(5, 20), "zel-m-fotky", 2);
        addv(5, "zel-v-zmistnosti0");
    }

    void reefRemark(int topic) {
        if (topic == 0) {
            addv(50, "zel-v-bizarni");
        } else if (topic == 1) {
            addm(50, "zel-m-priroda");
        } else {
            addv(50, "zel-v-tvary");
            if (chance(60)) addm(50, "zel-m-jednoduse");
        }
    }

    Update prog_init_perla() { return animated(perla, "a0d?0-90La1a2a3a2a1a0d?10-100G"); }

    Update prog_init_rybka() {
        auto& cinnost = rybka->field("cinnost", idle);  // what the LittleFish does; its animation strings set it too
        return [&, this] {
            if (rybka->isMoving()) {
                cinnost = animating;
                setanim(rybka, wriggle());
            }
            switch (cinnost) {
                case idle:
                    setanim(rybka, "a0d?30-200S[cinnost],2d?10-40s[cinnost],1r");
                    cinnost = animating;
                    break;
                case animating: goanim(rybka); break;
                case fluttering:
                    goanim(rybka);
                    if (isEvery(3)) rybka->afaze = random(3) + 1;
                    break;
            }
            rybka->updateAnim();
        };
    }

    // Four runs of random phases, each slower than the one before.
    std::string wriggle() {
        std::string anim;
        for (const char* wait : {"", "d1", "d2", "d3"})
            for (int left = random(5) + 5; left > 0; --left) anim += "a" + std::to_string(random(3) + 1) + wait;
        return anim + "S[cinnost],0";
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Turtle>(opening); }

}  // namespace turtle
