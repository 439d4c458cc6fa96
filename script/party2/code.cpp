// The excursion boat again, on the morning after: the fish remark on the guests whenever enough of them have shown.
#include <algorithm>
#include <cstdlib>

#include "guests.h"

namespace party2 {

struct Party2 : Guests {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky15.ogg");
        return {prog_init_room(), prog_init_kuk(),   prog_init_ruka(), prog_init_frkavec(),
                prog_init_hnat(), prog_init_lahev(), prog_init_frk(),  prog_init_glass1()};
    }

    Update prog_init_room() {
        auto& okno1 = windowHeld(1) = 0;
        auto& okno2 = windowHeld(2) = 0;
        auto& okna = room->field("okna", 0);  // how many windows were held in the cycle before
        auto& uvod = room->field("uvod", 0);  // 1 once the introduction is planned
        // How often both windows have yet to fill before a remark on the picnic, on tiredness, on harmlessness.
        auto& opikniku = room->field("opikniku", random(8) + 1);
        auto& ounave = room->field("ounave", drawApart(5, 20, {int(opikniku)}));
        auto& oublizeni = room->field("oublizeni", drawApart(9, 32, {int(opikniku), int(ounave)}));
        auto& otezkosti = room->field("otezkosti", random(500));  // cycles with the steel far right; -1 remarked on

        return [&, this] {
            offerWindow(okno1 == 0, okno2 == 0);
            const int held = int(okno1) + int(okno2);
            const bool bothJustFilled = held == 2 && okna < 2;
            okna = held;
            if (!isQuiet()) return;

            if (bothJustFilled) countDown(opikniku, ounave, oublizeni);
            if (ocel->X >= 23 && otezkosti > 0) --otezkosti;

            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (opikniku == 0) {
                opikniku = random(50) + 50;
                addmOneOf(20, "pt2-m-piknik", 4);
            } else if (ounave == 0) {
                ounave = random(50) + 50;
                addvOneOf(20, "pt2-v-unaveni", 2);
            } else if (oublizeni == 0) {
                oublizeni = random(50) + 50;
                addvOneOf(20, "pt2-v-nemohou", 2);
            } else if (otezkosti == 0) {
                otezkosti = -1;
                addvOneOf(20, "pt2-v-minule", 2);
            }
        };
    }

    // A number in the range that lies more than 3 from the others, so that the remarks don't crowd.
    int drawApart(int from, int to, std::initializer_list<int> others) {
        for (;;) {
            const int drawn = randint(from, to);
            if (std::ranges::all_of(others, [&](int other) { return std::abs(drawn - other) > 3; })) return drawn;
        }
    }

    void intro() {
        const int lines = pokus == 1 ? 1 : pokus == 2 ? random(3) + 1 : random(5) % 4;
        adddel(10 + random(10));
        if (lines >= 1) addm(0, "pt2-m-parnik");
        if (lines >= 2) addv(random(30) + 10, "pt2-v-zmena");
        if (lines == 3) {
            planBusy(small, true);
            addm(5, "pt2-m-hrac");
            adddel(10);
            planBusy(small, false);
        }
    }

    Update prog_init_glass1() {
        auto& glassWav = glass1->field("wav", 0);  // cycles of wobbling left
        auto& trayWav = glass_plate->field("wav", 0);
        return [&, this] {
            wobble(glass1, glassWav);
            wobble(glass_plate, trayWav);
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Party2>(opening); }

}  // namespace party2
