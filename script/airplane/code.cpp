// A sunken airliner: the fish wonder at the wreck and its seats, and an eye rolls about without a pause.
#include <array>

#include "models.h"

namespace airplane {

struct Airplane : AirplaneModels {
    enum Activity { RESTING, SWING_1_2, SWING_3_4, CIRCLE_FORWARD, CIRCLE_BACKWARD, TWITCH };

    std::optional<int> lastWreck;  // not undone, so an intro that comes again names another type

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky14.ogg");
        return {prog_init_room(), prog_init_ocicko()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);          // the intro is planned
        auto& ooku = room->field("ooku", 0);          // the remark on the eye is planned
        auto& osedadle = room->field("osedadle", 0);  // remarks on the seats so far

        return [&, this] {
            if (!isQuiet()) return;
            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (ooku == 0 && ocicko->X >= 23 && chance(1)) {
                addv(random(30), "let-v-oko");
                addm(5, "let-m-oko");
                ooku = 1;
            } else if (aSeatMoves() && small->dir != dir_no && chance(1)) {
                addm(0, "let-m-sedadlo");
                if (osedadle == 0 || chance(30)) addv(5 + random(15), "let-v-budrada");
                ++osedadle;
            }
        };
    }

    bool aSeatMoves() const { return sed1->dir != dir_no || sed2->dir != dir_no || sed3->dir != dir_no; }

    void intro() {
        if (pokus > 1) adddel(10 * pokus);
        if (chance(110 - 10 * pokus)) addm(20 + random(30), "let-m-divna");
        const int draw = random(lastWreck ? 2 : 3);
        lastWreck = draw == lastWreck ? 2 : draw;
        addv(5 + random(10), "let-v-vrak" + std::to_string(*lastWreck));
    }

    struct Eye {
        Value& afaze;
        Value& cinnost;  // its Activity
        Value& citac;    // swings or cycles that the activity has left
        Value& faze;     // the step of a swing

        void countDown() const {
            if (--citac != 0) return;
            cinnost = RESTING;
            afaze = 0;
        }
    };

    Update prog_init_ocicko() {
        const Eye eye{ocicko->afaze, ocicko->field("cinnost", RESTING), ocicko->field("citac"), ocicko->field("faze")};
        return [this, eye] {
            switch (int(eye.cinnost)) {
                case RESTING:
                    if (chance(10)) startActivity(eye);
                    break;
                case SWING_1_2: swing(eye, 1, 2); break;
                case SWING_3_4: swing(eye, 3, 4); break;
                case CIRCLE_FORWARD: circle(eye, {3, 4, 2, 1}); break;
                case CIRCLE_BACKWARD: circle(eye, {4, 3, 1, 2}); break;
                case TWITCH:
                    if (chance(40)) eye.afaze = random(5);
                    eye.countDown();
                    break;
            }
            ocicko->updateAnim();
        };
    }

    void startActivity(const Eye& eye) {
        const int draw = random(8);
        if (draw <= 3) {
            eye.cinnost = draw < 3 ? SWING_1_2 : SWING_3_4;
            eye.citac = draw < 3 ? 5 + random(5) : 2 + random(3);
            eye.faze = random(2) * 2;
        } else if (draw <= 6) {
            eye.cinnost = CIRCLE_FORWARD + random(2);
            eye.citac = 12 + random(12);
        } else {
            eye.cinnost = TWITCH;
            eye.citac = 2 + random(10);
        }
    }

    // The eye lingers on either side and passes through the middle in between.
    void swing(const Eye& eye, int first, int second) {
        switch (int(eye.faze)) {
            case 0:
                eye.afaze = first;
                if (chance(20)) eye.faze = 1;
                break;
            case 1:
                eye.afaze = 0;
                eye.faze = 2;
                break;
            case 2:
                eye.afaze = second;
                if (chance(20)) eye.faze = 3;
                break;
            case 3:
                eye.afaze = 0;
                eye.countDown();
                if (eye.cinnost != RESTING) eye.faze = 0;
                break;
        }
    }

    // `next` holds the phases that follow 1, 2, 3 and 4.
    void circle(const Eye& eye, const std::array<int, 4>& next) {
        eye.afaze = eye.afaze == 0 ? 1 + random(4) : next.at(int(eye.afaze) - 1);
        eye.countDown();
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Airplane>(opening); }

}  // namespace airplane
