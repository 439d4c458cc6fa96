// A motor that roars and shakes the whole room while its key is in, and two fish who blame each other for it.
#include <cmath>
#include <numbers>

#include "models.h"

namespace engine {

// A watch for a start or a stop of the motor: idle, waiting for it, or the fish that has brought it about.
enum Watch { IDLE = -1, WAITING, WAS_SMALL, WAS_BIG };
// Which of the two reactions to the motor came last.
enum Reaction { noneYet, toStart, toStop };

struct Engine : EngineModels {
    // These last for an attempt; undo leaves them alone.
    Watch who = WAS_SMALL;  // the fish that moved last
    bool hasRun = false;
    int shakeSteps = 0, radius = 0;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky13.ogg");
        return {prog_init_room(), prog_init_klicek(), prog_init_fish(small, 35), prog_init_fish(big, 8)};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", pokus == 1 ? 2 : pokus == 2 ? 1 : 3 + random(2));  // the intro to come, or 0
        auto& omotoru = room->field("omotoru", random(50) + 30);  // quiet cycles until they discuss the motor; -1 never
        auto& oklici = room->field("oklici", 0);                  // the wrench has had its chance of a remark
        auto& zapnula = room->field("zapnula", IDLE);             // the watch for a start
        auto& vypnula = room->field("vypnula", IDLE);             // the watch for a stop
        auto& jeli = room->field("jeli", noneYet);                // their last reaction
        auto& smallGotFar = small->field("vylezla");
        auto& bigGotFar = big->field("vylezla");

        return [&, this] {
            if (small->isMoving()) who = WAS_SMALL;
            else if (big->isMoving()) who = WAS_BIG;

            if (isAt(motorek, klicek->X + 2, klicek->Y - 2)) {
                vypnula = WAITING;
                notice(zapnula);
                runMotor();
            } else {
                zapnula = WAITING;
                notice(vypnula);
                restMotor();
            }

            if (!isQuiet()) return;
            countDown(omotoru);
            if (smallGotFar == 1 || bigGotFar == 1) omotoru = -1;
            if (uvod > 0) {
                intro(uvod);
                uvod = 0;
            } else if (omotoru == 0) {
                omotoru = -1;
                motorTalk();
            }
            if (oklici == 0 && small->isMoving() && klicisko->isMoving() && chance(7)) {
                oklici = 1;
                if (chance(35)) {
                    addv(5, "mot-v-klic");
                    addm(7, "mot-m-ublizit");
                }
            } else if (zapnula > WAITING) {
                reactToStart(zapnula == WAS_SMALL, jeli);
                zapnula = IDLE;
            } else if (vypnula > WAITING) {
                reactToStop(vypnula == WAS_SMALL, jeli);
                vypnula = IDLE;
            }
        };
    }

    // What a watch has waited for has happened: the fish forget what they were about to say.
    void notice(Value& watch) {
        if (watch != WAITING) return;
        watch = who;
        host->game_killPlan();
    }

    // The view goes round on a circle that widens as the motor gathers speed.
    void runMotor() {
        hasRun = true;
        if (!klicek->isTalking()) klicek->talk("mot-x-motor", VOLUME_FULL, -1);
        if (!isEvery(3)) return;
        if (radius < 30) radius += 2;
        const double angle = ++shakeSteps * std::numbers::pi / 20;
        host->game_setScreenShift(radius * std::sin(angle), radius * std::cos(angle));
    }

    void restMotor() {
        if (klicek->isTalking()) klicek->killSound();
        radius = 0;
        host->game_setScreenShift(0, 0);
    }

    void intro(int variant) {
        adddel(random(50) + 10);
        if (variant == 4) return;
        const auto takesFirst = [&] { return variant == 1 || (variant == 3 && random(2) == 0); };
        addm(0, takesFirst() ? "mot-m-info" : "mot-m-tak");
        const int delay = random(10);
        addv(delay, takesFirst() ? "mot-v-konvencni" : "mot-v-zavery");
    }

    void motorTalk() {
        if (hasRun) {
            addv(30, "mot-v-znovu0");
        } else {
            addmOneOf(30, "mot-m-akce", 3);
            addvOneOf(random(10), "mot-v-funkce", 3);
        }
    }

    void reactToStart(bool byHer, Value& jeli) {
        enum Variant { silence, quarrel, complaint, mayday };
        const int variant = jeli == noneYet ? quarrel : random(4);
        jeli = toStart;
        if (variant == mayday) {
            addm(random(30) + 20, "mot-m-mayday");
        } else if (variant != silence) {
            const int delay = random(20) + 10, answerDelay = random(10) + 10;
            if (byHer) {
                addvOneOf(delay, "mot-v-zvuky", 2);
                if (variant == quarrel) addmOneOf(answerDelay, "mot-m-nemuzu", 2);
            } else {
                addmOneOf(delay, "mot-m-zvuky", 2);
                addvOneOf(answerDelay, "mot-v-nemuzu", 2);
            }
        }
    }

    void reactToStop(bool byHer, Value& jeli) {
        if (jeli == toStart || chance(60)) {
            const int delay = random(10) + 5;
            if (byHer) addvOneOf(delay, "mot-v-konecne", 2);
            else addmOneOf(delay, "mot-m-konecne", 2);
        }
        if (jeli == toStart) jeli = toStop;
    }

    // The key turns while the motor is heard, and never stops half way round.
    Update prog_init_klicek() {
        return [this] {
            auto& afaze = klicek->afaze;
            if (klicek->isTalking()) afaze = (afaze + 1) % 3;
            else if (afaze == 1) afaze = 2;
            klicek->updateAnim();
        };
    }

    // Once a fish has been to its column, the work has begun and it is too late to wonder about the motor.
    Update prog_init_fish(Model* fish, int column) {
        auto& vylezla = fish->field("vylezla", 0);  // it has been there
        return [&vylezla, fish, column] {
            if (fish->X == column) vylezla = 1;
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Engine>(opening); }

}  // namespace engine
