// A temple that the big fish admires and the two of them wreck, under the eyes of a great many stone heads.
#include "heads.h"
#include "models.h"

namespace columns {

// A statue's state counts on by itself from `crumbling` or `breaking`, and is the picture that it shows next.
enum GroupState { whole, crumbling, crumbled = 8 };
enum SeatedState { sitting, falling, breaking, broken = 10 };

// What the big fish has said of the statues. A later remark shuts out the earlier ones.
enum Remark { nothing, warned, regretted, pleaded };

struct Columns : ColumnsModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky05.ogg");
        return {prog_init_room(),
                prog_init_samotna(),
                RowOfHeads(*this, rada1beg, rada1end),
                RowOfHeads(*this, rada2beg, rada2end),
                prog_init_sochoradi(),
                prog_init_chlapik()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", pokus == 1 ? 12 : random(4));  // tens: her praise; units: the other lines
        if (pokus != 1) uvod += 10 * random(2);
        auto& kochani = room->field("kochani", random(2));  // 0 while he may still stop to admire the temple
        auto& pady = room->field("pady", nothing);
        auto& osose = room->field("osose", random(1500) + 500);  // quiet cycles until she asks about the statue
        const auto &group = sochoradi->field("cinnost"), &seated = chlapik->field("cinnost");

        return [&, this] {
            if (!isQuiet()) return;
            countDown(osose);

            if (uvod > 0) {
                intro(uvod >= 10, uvod % 10);
                uvod = 0;
            } else if (osose == 0 && seated == sitting) {
                addm(20, "sl-m-sedi");
                addv(5, "sl-v-vordamis");
                addm(20 + random(50), "sl-m-tehdy");
                osose = -1;
            } else if (kochani == 0 && pady <= warned && big->isMoving() && chance(2)) {
                kochani = 1;
                big->setBusy(true);
                addv(0, "sl-v-nechme");
                adddel(30 + random(90));
                planBusy(big, false);
            } else if (pady <= nothing && isAt(small, 33, 27) && ocel->Y < 26) {
                addv(0, "sl-v-opatrne");
                pady = warned;
            } else if (pady <= warned && group >= crumbled) {
                addv(0, "sl-v-skoda");
                pady = regretted;
            } else if (pady <= regretted && sochoradi->Y == 16 && samotna->X >= 14 && seated == sitting) {
                pady = pleaded;
                addv(0, "sl-v-pust");
            }
        };
    }

    void intro(bool praises, int lines) {
        const bool praisesFirst = praises && chance(40);
        if (praisesFirst) addm(10 + random(40), "sl-m-velkolepe");
        if (lines >= 1) addv(20, "sl-v-stopa");
        if (praises && !praisesFirst) addm(5 + random(30), "sl-m-velkolepe");
        if (lines >= 2) addv(5, "sl-v-vkapse");
        if (lines >= 3) addm(5 + random(20), "sl-m-trvat");
    }

    Update prog_init_samotna() {
        return [this] {
            if (chance(2)) samotna->afaze = random(2) * 2;
            if (samotna->isMoving()) samotna->afaze = RowOfHeads::SHOCKED_FACE;
            samotna->updateAnim();
        };
    }

    Update prog_init_sochoradi() {
        auto& cinnost = sochoradi->field("cinnost", whole);
        return [&, this] {
            if (cinnost == 4 || cinnost == 5 || cinnost == 7) thud();
            if (cinnost == whole) {
                if (sochoradi->dir == dir_up) cinnost = crumbling;
            } else {
                collapse(sochoradi, cinnost, crumbled);
            }
            sochoradi->updateAnim();
        };
    }

    Update prog_init_chlapik() {
        auto& cinnost = chlapik->field("cinnost", sitting);
        return [&, this] {
            if (cinnost == 5 || cinnost == 9) thud();
            if (cinnost == sitting) {
                if (chlapik->dir == dir_down) cinnost = falling;
            } else if (cinnost != falling) {
                collapse(chlapik, cinnost, broken);
            } else if (!chlapik->isMoving()) {
                chlapik->afaze = 1;
                cinnost = breaking;
                outcry();
            }
            chlapik->updateAnim();
        };
    }

    // One picture a cycle; when all have been shown, the upper row of heads is shocked, and there it ends.
    void collapse(Model* statue, Value& cinnost, int end) {
        if (cinnost > end) return;
        if (cinnost == end) rada1beg->field("cinnost") = RowOfHeads::shocked;
        else statue->afaze = cinnost;
        ++cinnost;
    }

    void thud() { host->sound_playSound("impact_light", VOLUME_FULL); }

    void outcry() {
        small->killSound();
        host->game_killPlan();
        if (!isReady(small)) return;
        addm(2, "sl-m-jekot");
        if (isReady(big)) addv(0, "sl-v-barbarka");
        addm(20 + random(20), "sl-m-nelibila");
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Columns>(opening); }

}  // namespace columns
