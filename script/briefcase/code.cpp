// The briefcase falls, opens and plays its film; further down, the game shows by itself what fish can do.
#include "demo_help.h"
#include "models.h"

namespace briefcase {

struct Briefcase : BriefcaseModels {
    std::vector<Update> prog_init() override { return {prog_init_room(), prog_init_kufr(), prog_init_ocel()}; }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);
        auto& do_prace = room->field("do_prace", 0);
        auto& znovu = room->field("znovu", 0);
        auto& dilna = room->field("dilna", 0);
        auto& zvedni = room->field("zvedni", 0);
        auto& hotovo = kufr->field("hotovo");
        auto& ukazano = room->field("ukazano", 0);  // no demonstration begins until one of them has moved away

        return [&, this] {
            if (!bothReady() || host->level_isShowing()) return;
            if (!isAt(small, 25, 23) || !isAt(big, 27, 21)) {
                ukazano = 0;
            } else if (isRestored()) {
                ukazano = 1;  // an undo or a load has brought them here
            } else if (ukazano == 0 && isFirstWayFree()) {
                ukazano = 1;
                return demonstrate();
            }
            if (!no_dialog()) return;

            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (do_prace == 0 && hotovo == 1) {
                do_prace = 1;
                const bool isFirst = pokus == 1 || (pokus > 2 && random(2) == 0);
                addv(10, isFirst ? "kuf-v-doprace" : "kuf-v-dotoho");
                addm(5, "kuf-m-ven");
                addv(0, "kuf-v-ukol");
            } else if (znovu == 0 && do_prace == 1 && dilna == 0 && chance(5)) {
                znovu = 1;
                if (pokus == 1) {
                    addv(20, "kuf-v-jeste");
                    addm(2, "kuf-m-disk");
                    addv(6, "kuf-v-restart");
                    addm(3, "kuf-m-pravda");
                }
            } else if (dilna == 0 && znovu == 1 && (small->Y >= 22 || big->Y >= 22)) {
                dilna = 1;
                addm(30, "kuf-m-dodilny");
                addv(5, "kuf-v-napad");
            } else if (zvedni == 0 && ocel->Y == 18 && isRange(small->Y, 22, 24) && isRange(small->X, 29, 30)) {
                zvedni = 1;
                addm(0, "kuf-m-nezvednu");
            } else if (zvedni <= 1 && ocel->Y == 16 && chance(7)) {
                zvedni = 2;
                addm(0, "kuf-m-kousek");
            }
        };
    }

    void intro() {
        const int variant = pokus > 2 ? random(3) : 0;
        if (pokus == 1 || variant == 2) addm(6, "kuf-m-je");
        if (pokus == 1) addv(4, "kuf-v-noco");
        if (pokus <= 2 || variant == 1) addv(9, "kuf-v-hod");
    }

    // The small fish sets out to the left. When a thing lies there, the show could not go on.
    bool isFirstWayFree() { return isWater(24, 23); }

    // It begins with the big fish looking left.
    void demonstrate() {
        if (!big->isLeft()) host->level_planShow([host = host](int) { return host->level_action_move('L'); });
        HelpDemo(*host, small->index, big->index).plan();
        host->level_letPlayerLeaveShow();
    }

    // The briefcase falls, lands, opens for the film, closes, and destroys its disk.
    Update prog_init_kufr() {
        auto& faze = kufr->field("faze", 0);
        auto& hotovo = kufr->field("hotovo", 0);
        auto& delay = kufr->field("delay");
        auto& afaze = kufr->afaze;

        return [&, this] {
            const auto holdFor = [&](int cycles) {
                delay = cycles;
                ++faze;
            };
            const auto show = [&](int picture) {
                afaze = picture;
                ++faze;
            };
            const int step = faze;
            if (step == 0) {
                if (kufr->dir == dir_down) ++faze;
            } else if (step == 1) {
                afaze = 0;
                if (!kufr->isMoving()) ++faze;
            } else if (step <= 6) {
                show(step - 2);
            } else if (step == 7) {
                holdFor(3);
            } else if (step == 8) {
                if (runsOut(delay)) {
                    host->level_newDemo("script/briefcase/demo_briefcase");
                    ++faze;
                }
            } else if (step == 9) {
                holdFor(4);
            } else if (step <= 13) {
                if (runsOut(delay)) show(13 - step);
            } else if (step == 14) {
                holdFor(37);
            } else if (step == 15) {
                if (runsOut(delay)) ++faze;
            } else if (step <= 21) {
                show(step - 11);
            } else if (step == 22) {
                show(0);
                hotovo = 1;
            }
            kufr->updateAnim();
        };
    }

    // Whoever moves the steel bar needs no more talk about where to go.
    Update prog_init_ocel() {
        return [this] {
            if (!ocel->isMoving()) return;
            for (const char* field : {"dilna", "do_prace", "znovu"}) room->field(field) = 1;
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Briefcase>(opening); }

}  // namespace briefcase
