// A practice room: the fish give hints, warn when a move has spoiled the room, and set one trap themselves.
#include "models.h"

namespace cellar {

// Compares where the fish and things stand with a set of known situations and plans the lines that
// belong to the one that matches. The main update is one long else-if chain, so a cycle handles
// one situation at most, and an earlier test takes precedence over a later one. Fields of the room
// record how far each talk has come, while the state of the trap lives in the closure. A second
// small update shares osejvu with the first and closes the talk about saving.
struct Cellar : CellarModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky15.ogg");
        // Braces are evaluated from left to right, so osejvu has its starting 0 before
        // prog_init_soup() asks for it without a default.
        return {prog_init_room(), prog_init_soup()};
    }

    Update prog_init_room() {
        // From the second attempt on, steps 0 and 1 are skipped, and the lines tied to them stay
        // unsaid.
        auto& cast1 = room->field("cast1", pokus == 1 ? 0 : 2);  // how far the talk in the start chamber has come
        auto& ocel1 = room->field("ocel1", 0);
        auto& osejvu = room->field("osejvu", 0);            // talk about saving: 1 advice given, 2 over
        auto& cast2 = room->field("cast2", 0);              // jars and axe: 1 reached, 3 settled
        auto& restartovat = room->field("restartovat", 0);  // 1 once a wrong move has been announced
        auto& neuvazovat = room->field("neuvazovat", 0);
        auto& nepoustej = room->field("nepoustej", 0);
        auto& uhnimi = room->field("uhnimi", 0);  // 1 she is in his way, 2 she has moved off again
        auto& mamstrach = room->field("mamstrach", 0);
        auto& oknize = room->field("oknize", 0);         // the book: 1 talked about, 2 in its place
        auto& delayrada = room->field("delayrada", -1);  // quiet cycles until the next advice on it
        auto& poslrada = room->field("poslrada", 0);     // which advice came last

        // The trap: 1 once it has snapped, 2 once it is admitted. Undo must not bring this back, since stepping
        // back out of the trap is what the fish admit it upon.
        enum { hintsOn, trapped, admitted };
        // The locals above are references to fields, so capturing them by reference still works
        // after this function has returned.
        return [&, this, roompole = hintsOn]() mutable {
            if (!isQuiet()) return;
            // The trap sets both values at once. An undo takes the field restartovat back to 0 but
            // leaves roompole at trapped, so this pair shows that the player has stepped back.
            if (roompole == trapped && restartovat == 0) {
                roompole = admitted;
                addv(10, "pra-v-schvalne");
                addm(5, "pra-m-znovu");
            }
            // Nothing sets roompole back to hintsOn, so the hints stay off after the trap, even
            // once it is admitted.
            if (roompole != hintsOn) return;
            countDown(delayrada);
            const auto wrongMove = [&](int delay) {
                restartovat = 1;
                addv(delay, "pra-v-spatne");
            };

            if (cast1 == 0) {
                cast1 = 1;
                addm(10 + random(20), "pra-m-pravidla");
            } else if (cast1 == 1 && big->Y == tal->Y + 1 && small->Y > tal->Y + 1) {
                // With the bowl still on row 29, he is at 30 and she at 31 or lower; they start at
                // 31 and 30.
                cast1 = 2;
                addv(5, "pra-v-klesnout");
            } else if (cast1 <= 2 && snek->X == 5 && tal->Y == 26 && big->Y == 27) {
                // The bowl has risen from row 29 to 26 with him right beneath, and the snail is
                // still in its first column.
                cast1 = 3;
                addv(5, "pra-v-nahore");
            } else if (ocel1 == 0 && val1->X == 11 && small->X == 8 && !small->isLeft()) {
                ocel1 = 1;
                addm(5, "pra-m-nepohnu");
            } else if (cast1 <= 3 && big->X == 9 && sek->Y == 24) {
                cast1 = 4;
                addm(0, "pra-m-zpatky");
            } else if (osejvu == 0 && sek->Y == 27 && (small->X > 15 || big->X > 15)) {
                osejvu = 1;
                addv(5, "pra-v-problem");
                addm(5, "pra-m-reseni");
            } else if (cast2 == 0 && (small->X >= 22 || big->X >= 21) && jah->X == 22) {
                cast2 = 1;
                addv(15, "pra-v-zapeklita");
                addm(15 + random(15), "pra-m-vyrazit");
                addv(5, "pra-v-dobrynapad");
            } else if (cast2 < 2 && isAt(sek, 14, 27) && isAt(small, 15, 28)) {
                // This branch must precede the next, whose test she also passes on row 28. With
                // the jar at 20, cast2 becomes 3 and closes both; with it at 18, nothing is said
                // and the chain ends for this cycle.
                if (jah->X > 19) {
                    cast2 = 3;
                    addv(0, "pra-v-vzit");
                    addm(5, "pra-m-prisun");
                }
            } else if (cast2 < 2 && isAt(sek, 14, 27) && jah->X < 22 && (small->X >= 20 || small->Y <= 28)) {
                cast2 = 3;
                addm(10, "pra-m-chytit");
                wrongMove(20 + random(60));
            } else if (restartovat == 0 && isAt(mer, 35, 30)) {
                wrongMove(10 + random(30));
            } else if (osejvu == 1 && small->X >= 29 && big->X >= 29 && (small->Y < 19 || big->Y < 19)) {
                osejvu = 2;
                addv(random(40), "pra-v-ukladani");
            } else if (neuvazovat == 0 && small->Y == 21 && isRange(small->X, 23, 28) && small->isLeft()) {
                neuvazovat = 1;
                addm(2, "pra-m-uvazovat");
            } else if (nepoustej == 0 && soup->Y <= 10 && small->Y >= 14 && small->X >= 22) {
                nepoustej = 1;
                addm(5, "pra-m-pustis");
            } else if (uhnimi != 1 && soup->Y == 9 && isRange(small->X, 22, 24) && isRange(small->Y, 11, 12)) {
                // The plate's Y is that of its single upper cell, so its long row lies at 10, just
                // above her.
                uhnimi = 1;
                addv(5, "pra-v-zavazis");
            } else if (uhnimi == 1 && soup->Y == 9 && (small->X > 26 || small->Y > 13)) {
                // This lets the warning come again. At X 25 and Y 12 neither test holds, so uhnimi
                // stays 1 and small moves at the edge don't repeat it.
                uhnimi = 2;
            } else if (mamstrach == 0 && uhnimi > 0 && soup->Y <= 10 && small->X >= 32 && isRange(small->Y, 13, 14)) {
                mamstrach = 1;
                addm(5, "pra-m-strach");
                addv(5, "pra-v-prekvapit");
            } else if (restartovat == 0 && small->Y >= 14 && isRange(small->X, 23, 33) && big->Y < soup->Y) {
                wrongMove(10 + random(30));
            } else if (oknize == 0 && small->Y < 10) {
                oknize = 1;
                addm(20, "pra-m-kniha");
                addv(2, "pra-v-valec");
                addm(10, "pra-m-jakudelat");
                addv(5, "pra-v-nezapomen");
            } else if (oknize == 1 && isAt(knih, 26, 7)) {
                oknize = 2;
                delayrada = 100 + random(50);
            } else if (delayrada == 0 && knih->X == 26) {
                // While he is below row 3 the reminders alternate, with poslrada going 0, 2, 1, 2.
                // The wait is 50 to 99 cycles after a 2 and 150 to 449 after a 1.
                if (big->Y <= 3 || poslrada == 2) {
                    addv(10, "pra-v-nezapomen");
                    poslrada = 1;
                    delayrada = 150 + random(300);
                } else {
                    addv(10, "pra-v-objet");
                    if (poslrada == 0) addm(0, "pra-m-neradit");
                    poslrada = 2;
                    delayrada = 50 + random(50);
                }
            } else if (restartovat == 0 && svic->X == 3 && isRange(svic->Y, 21, 22) && !svic->isMoving()) {
                // The candle is eight cells tall, so here it stands in the one-cell gap at column
                // 3 of row 23. One that is still moving doesn't count.
                restartovat = 1;
                roompole = trapped;
                addm(10, "pra-m-stava");
                addv(0, "pra-v-dopredu");
                addm(5, "pra-m-restart");
            } else if (restartovat == 0 && isAt(val2, 15, 11)) {
                wrongMove(10 + random(30));
            }
        };
    }

    Update prog_init_soup() {
        auto& osejvu = room->field("osejvu");
        return [&, this] {
            // There is no test for quiet here, so a move of the plate counts even during talk.
            if (soup->isMoving()) osejvu = 2;
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Cellar>(opening); }

}  // namespace cellar
