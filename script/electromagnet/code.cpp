// The saucer's back door: a lever that flickers, an alien magnet that buzzes, a gun with one shot, and much small talk.
#include <array>

#include "models.h"
#include "script/share/boredom.h"

namespace electromagnet {

// A buzz of the alien magnet climbs through its first steps, jumps about among the middle ones until its time is up,
// climbs down again and ends with the step after the middle ones.
struct Buzz {
    int firstMiddle, end;
    std::array<int, 10> phases;  // of each step
};
constexpr Buzz ARC{4, 9, {1, 2, 3, 4, 5, 6, 7, 8, 9, 0}};  // it stings a fish between the poles
constexpr Buzz GLOW{2, 5, {13, 14, 10, 11, 12, 0}};

struct Electromagnet : ElectromagnetModels {
    Boredom boredom;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky06.ogg");
        return {prog_init_room(), prog_init_plutonium(), prog_init_killozap(), prog_init_lever(),
                prog_init_alienmagnet()};
    }

    Update prog_init_room() {
        auto& was_intro = room->field("was_intro", false);
        return [&, this] {
            if (pokus < 3 && !was_intro) {
                was_intro = true;
                addv(20, "init-0");
                addm(16, "init-1");
                addv(16, "init-2");
                addmOneOf(16, "init-3-", 4);
                addv(16, "init-4");
            }
            if (bothReady() && boredom.runsOver(*this)) smallTalk();
        };
    }

    void smallTalk() {
        switch (random(7)) {
            case 0:  // the lever, while it is in its place
                if (lever->X < 10) break;
                addm(0, "rand-0-0");
                addv(16, "rand-0-1");
                addm(16, "rand-0-2");
                addv(16, "rand-0-3");
                addm(16, "rand-0-4");
                addv(16, "rand-0-5");
                break;
            case 1:  // what the magnets are for
                addm(0, "rand-1-0");
                addv(16, "rand-1-1");
                addm(16, "rand-1-2");
                addv(16, "rand-1-3");
                break;
            case 2:  // the can
                addm(0, "rand-2-0");
                addv(16, "rand-2-1");
                addm(16, "rand-2-2");
                addvOneOf(16, "rand-2-3-", 3);
                addm(16, "rand-2-4");
                break;
            case 3:  // the crystal
                addv(0, "rand-3-0");
                addm(16, "rand-3-1");
                addvOneOf(16, "rand-3-2-", 6);
                addm(16, "rand-3-3");
                break;
            case 4:  // how alien magnets behave
                addv(0, "rand-4-0");
                addm(16, "rand-4-1");
                addv(16, "rand-4-2");
                break;
            case 5:  // the fuel rod
                addv(0, "rand-5-0");
                addm(16, "rand-5-1");
                addv(16, "rand-5-2");
                addmOneOf(16, "rand-5-3-", 2);
                break;
            case 6:  // the angular object
                addm(0, "rand-6-0");
                addv(16, "rand-6-1");
                addm(16, "rand-6-2");
                addv(16, "rand-6-3");
                addm(16, "rand-6-4");
                addv(16, "rand-6-5");
                break;
        }
    }

    Update prog_init_plutonium() {
        return [this] { plutonium->showPhase(getCycles() % 12 / 3); };
    }

    // The gun goes off once, when he pushes it towards the piece of wall.
    Update prog_init_killozap() {
        constexpr int UNHARMED = 0, BURNT = 8;
        auto& damagestate = damage_wall->field("damagestate", UNHARMED);  // the phase to show next; ends past BURNT
        return [&, this] {
            if (damagestate == UNHARMED && isAt(killozap, 3, 2) && killozap->dir == dir_left && big->X < 9 &&
                big->Y == 3) {
                killozap->talk("laser");
                damagestate = 1;
                talkAfterTheShot();
            }
            if (damagestate == UNHARMED) return;
            damage_wall->showPhase(damagestate <= BURNT ? damagestate++ : BURNT);
        };
    }

    void talkAfterTheShot() {
        addmOneOf(8, "shoot-0-", 4);
        addv(12, "shoot-1");
        addmOneOf(12, "shoot-2-", 2);
        addvOneOf(12, "shoot-3-", 2);
        addm(12, "shoot-4");
        addv(12, "shoot-5");
        addm(12, "shoot-6");
    }

    // The lever flickers in phases 0 to 4, and in 7 to 11 once it has been thrown. How far the phase climbs while it
    // is thrown depends on the length of a round: the host puts up with a phase that has no picture.
    Update prog_init_lever() {
        return [this] {
            auto& afaze = lever->afaze;
            if (lever->dir == dir_left) afaze = max(afaze + 1, 5);
            else afaze = random(5) + (afaze > 5 ? 7 : 0);
            lever->updateAnim();
        };
    }

    Update prog_init_alienmagnet() {
        enum Doing { resting, arcing, glowing };
        auto& doesanimation = alienmagnet->field("doesanimation", resting);
        auto& animationstate = alienmagnet->field("animationstate", 0);  // the step of the buzz
        auto& waytobuzz = alienmagnet->field("waytobuzz", 0);            // the charge for the next one
        auto& runtime = alienmagnet->field("runtime");                   // cycles until the buzz dies down
        return [&, this] {
            if (doesanimation == resting) {
                if (random(50) > 47) ++waytobuzz;
                if (waytobuzz <= 12) return;
                doesanimation = arcing + random(2);
                animationstate = 0;
                waytobuzz = random(3);
                runtime = 20 + random(20);
                runtime += random(20);
                return;
            }
            const Buzz& buzz = doesanimation == arcing ? ARC : GLOW;
            const int step = animationstate;
            if (doesanimation == arcing && step == 0 && runtime > 1) stingFishInTheGap();
            if (step == buzz.end) doesanimation = resting;
            else animationstate = runtime > 1 ? stepOn(buzz, step) : stepDown(buzz, step);
            --runtime;
            alienmagnet->showPhase(buzz.phases.at(static_cast<size_t>(step)));
        };
    }

    // From a middle step it goes to any other middle step.
    int stepOn(const Buzz& buzz, int step) {
        if (step < buzz.firstMiddle) return step + 1;
        const int next = randint(buzz.firstMiddle, buzz.end - 2);
        return next < step ? next : next + 1;
    }

    static int stepDown(const Buzz& buzz, int step) {
        return step == 0 ? buzz.end : std::min(step, buzz.firstMiddle) - 1;
    }

    void stingFishInTheGap() {
        const auto isInGap = [&](const Model* fish) {
            return isRange(fish->X - alienmagnet->X, 1, 5) && ydist(fish, alienmagnet) == 0;
        };
        if (isInGap(small)) addmOneOf(0, "s-hurt-", 3);
        if (isInGap(big)) addvOneOf(0, "b-hurt-", 3);
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Electromagnet>(opening); }

}  // namespace electromagnet
