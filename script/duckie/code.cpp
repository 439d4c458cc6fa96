// Nothing moves by itself in this room: the fish remark on the duck, the tap and a snowman, and he pulls faces.
#include "models.h"

namespace duckie {

// How it stands with her complaint that nothing moves, which may follow the snowman or the duck.
enum Complaint { notInMind = 0, due = 1, made = 3 };

struct Duckie : DuckieModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky03.ogg");
        return {prog_init_room(), prog_init_big()};
    }

    Update prog_init_room() {
        auto& osneh = room->field("osneh", 0);  // 1 once they have talked of the snowman
        auto& okach = room->field("okach", 0);  // of the duck
        auto& okoh = room->field("okoh", 0);    // of the tap
        auto& oanim = room->field("oanim", notInMind);

        return [&, this] {
            if (!isQuiet()) return;
            if (oanim == due) {
                oanim = made;
                complaintTalk();
            } else if (osneh == 0 && big->isLeft() && small->isLeft() && random(1000) < 2) {
                addv(5, "odp-v-snehulak");
                addm(random(10), "odp-m-blaznis");
                osneh = 1;
                if (oanim == notInMind && chance(60)) oanim = due;
            } else if (okoh == 0 && isRange(xdist(kohoutek, big), -1, 1) && random(1000) < 3) {
                addm(10, "odp-m-kohout");
                addv(10, "odp-v-vtip");
                okoh = 1;
            } else if (okach == 0 && random(1000) < 1) {
                addv(100, "odp-v-kachna");
                addmOneOf(5, "odp-m-zda", 2);
                okach = 1;
                if (oanim == notInMind && chance(90)) oanim = due;
            }
        };
    }

    void complaintTalk() {
        addm(20 + random(50), "odp-m-predmet");
        switch (random(4)) {
            case 0: addv(5, "odp-v-pozadi"); break;
            case 1: addv(5, "odp-v-pohni"); break;
            default:
                addv(5, "odp-v-coja");
                planSet(big, "xichtit", 1);
                adddel(15 + random(20));
                planReset(big, "xichtit");
                addv(3, "odp-v-nestacim");
        }
    }

    Update prog_init_big() {
        auto& xichtit = big->field("xichtit", 0);  // 1 while he pulls faces
        return [&, this] {
            const int face = xichtit == 1 ? random(9) : 0;
            if (face != 0) big->useSpecialAnim("head_all", face);
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Duckie>(opening); }

}  // namespace duckie
