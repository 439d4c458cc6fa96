// An outing that went to the bottom: the fish watch its passengers uneasily and make off with their glasses.
#include <algorithm>

#include "passengers.h"

namespace party1 {

struct Party1 : Passengers {
    enum { pending = 0, planned = 1, over = 2 };  // a remark; a skipped one is over from the start
    static constexpr int TRAY = 8, FIRST_WOBBLE = 1000;

    std::vector<Model*> glasses;  // from left to right, then the tray

    std::vector<Update> prog_init() override {
        glasses = modelsFrom(sklenka, TRAY + 1);
        host->sound_playMusic("music/rybky15.ogg");
        entries = &room->field("globpole", Value::Table{});
        return {prog_init_room(),    prog_init_frkavec(), prog_init_dama(),
                prog_init_kapitan(), prog_init_lodnik(),  prog_init_sklenka()};
    }

    // Every further attempt makes it so many percent likelier that a remark is skipped.
    int pendingOrSkipped(int percent) { return random(100) >= 100 - percent * (pokus - 1) ? over : pending; }

    Update prog_init_room() {
        auto& uvod1 = room->field("uvod1", pendingOrSkipped(30));      // the first sight of the boat
        auto& uvod2 = room->field("uvod2", pendingOrSkipped(30));      // his foreboding; over once she sees a skeleton
        auto& nevylit = room->field("nevylit", pendingOrSkipped(20));  // the warning against spilling
        auto& ovalci = room->field("ovalci", pendingOrSkipped(20));    // a glass as a prop for the steel
        auto& bojise = room->field("bojise", pending);                 // her fear of the passengers
        // Nobody may show up before he has had his foreboding.
        for (int window : {1, 2}) globpole(window) = uvod2 == pending ? taken : vacant;

        return [&, this] {
            if (!isQuiet()) return;
            if (uvod1 == pending) {
                addm(random(20) + 20, "pt1-m-parnicek");
                uvod1 = planned;
            } else if (uvod2 == pending) {
                addv(random(20) + 20, "pt1-v-predtucha");
                addm(0, "pt1-m-predtucha");
                for (int window : {1, 2}) planReset(globpole(window), vacant);
                uvod2 = planned;
            } else if (uvod2 == planned && windowIsTaken()) {
                uvod2 = over;
                addm(10 + random(10), "pt1-m-kostlivec");
            } else if (bojise == pending && uvod2 == over && windowIsTaken() && random(1000) < 3) {
                bojise = planned;
                addmOneOf(20, "pt1-m-vylezt", 3);
                addvOneOf(random(10) + 5, "pt1-v-pryc", 2);
            } else if (ovalci == pending && glassPropsSteel()) {
                ovalci = planned;
                addv(3, "pt1-v-valec");
                addm(random(5), "pt1-m-nemuzu");
            } else if (nevylit == pending && glassSlides() && chance(1)) {
                nevylit = planned;
                addv(0, "pt1-v-pozor");
            }
        };
    }

    bool windowIsTaken() { return globpole(1) != vacant || globpole(2) != vacant; }

    // A glass stands on the hull just where the steel's left leg will come next.
    bool glassPropsSteel() {
        return ocel->X == 37 &&
               std::any_of(glasses.begin(), glasses.begin() + TRAY, [&](Model* glass) { return isAt(glass, 36, 27); });
    }

    bool glassSlides() { return std::ranges::any_of(glasses, &Model::isMovingSideways); }

    Update prog_init_sklenka() {
        for (int i = 0; i <= TRAY; ++i) globpole(FIRST_WOBBLE + i) = 0;
        return [this] {
            for (int i = 0; i <= TRAY; ++i) wobble(glasses[i], globpole(FIRST_WOBBLE + i));
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Party1>(opening); }

}  // namespace party1
