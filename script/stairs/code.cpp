// A shell that has to go up the stairs, and a snail that crawls to and fro in its pictures.
#include "models.h"

namespace stairs {

// Each prog_init_ method looks its fields up once and returns a lambda that holds references to
// them, so the state lives in the models' fields and not in the lambda.
struct Stairs : StairsModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky03.ogg");
        return {prog_init_room(), prog_init_plzik(), prog_init_snecek()};
    }

    Update prog_init_room() {
        // The opening to come: 0 she speaks, 1 both do, 2 he does, 3 none.
        auto& uvod = room->field("uvod", pokus == 1 ? 0 : pokus == 2 ? 1 : random(4));
        auto& prehnala = room->field("prehnala", pokus == 1 ? 22 : 21);  // the column at which the shell went too far
        auto& setk = room->field("setk", 0);

        return [&, this] {
            if (!isQuiet()) return;
            // The first attempt starts at 0, her line alone; the second at 1, both lines; a 2
            // drawn later gives his alone. Setting 3 ends the opening.
            if (uvod < 3) {
                if (uvod <= 1) addm(random(30), "sch-m-spadlo");
                if (uvod >= 1) addv(random(30), "sch-v-lastura");
                uvod = 3;
            } else if (plzik->X >= prehnala) {
                // No column of the 40 in this room reaches 100, so the remark isn't made again.
                prehnala = 100;
                addmOneOf(random(40), "sch-m-moc", 3);
            } else if (setk == 0 && isAt(plzik, 10, 14)) {
                // With the shell at 10, 14 its lower cell is at 11, 15, the one-cell notch in the
                // ledge.
                setk = 1;
                addv(random(40), "sch-v-setkani");
            }
        };
    }

    Update prog_init_plzik() {
        enum { rest, stirring, waking, lively, settling, hanging = 10, moved = 15, calm = 20 };
        auto& stav = plzik->field("stav", rest);  // above `calm` it counts down to it
        auto& afaze = plzik->afaze;

        return [&, this] {
            if (plzik->isMoving()) stav = moved;
            // This test comes second so that it wins over `moved`. It looks at the cell beneath
            // the shell's lower right part; as long as that is water, the state is set anew in
            // each cycle.
            if (isWater(plzik->X + 1, plzik->Y + 2)) stav = hanging;
            // Gives 21 to 40. The default case takes one off per cycle down to 20, which leads on
            // to `lively`; until then the picture stays as it was.
            const auto calmDown = [&] { stav = calm + 1 + random(20); };

            switch (stav) {
                case rest:
                    afaze = 0;
                    if (chance(2)) stav = stirring;
                    break;
                case stirring:
                    afaze = 5;
                    stav = waking;
                    break;
                case waking:
                    afaze = 1 + random(3);
                    stav = lively;
                    break;
                case lively:
                    if (isOddCycle() && chance(20)) afaze = 1 + random(3);
                    if (random(1000) < 5) stav = settling;
                    break;
                case settling:
                    afaze = 5;
                    stav = rest;
                    break;
                case hanging:
                    afaze = 4;
                    calmDown();
                    break;
                case moved:
                    afaze = 5;
                    // During a move the state is set back to `moved` in each cycle, so the
                    // countdown starts in the first cycle at rest.
                    if (!plzik->isMoving()) calmDown();
                    break;
                case calm: stav = lively; break;
                default: --stav; break;
            }
            plzik->updateAnim();
        };
    }

    Update prog_init_snecek() {
        enum { resting, posing, crawling, posingOnTheWay };
        auto& cinnost = snecek->field("cinnost", resting);
        auto& sour = snecek->field("sour", random(6) * 3);      // its place on the way, 0 to 15
        auto& smer = snecek->field("smer", random(2) * 2 - 1);  // the way it crawls, -1 or 1

        return [&, this] {
            switch (cinnost) {
                case resting:
                    if (chance(1)) cinnost = posing;
                    else if (chance(2)) cinnost = crawling;
                    break;
                case posing:
                    if (chance(3)) cinnost = resting;
                    break;
                case crawling:
                    // It leaves the crawl only where sour is a multiple of 3, because the posing
                    // pictures are chosen by sour / 3. At either end it turns instead of stepping,
                    // which keeps sour within 0 to 15.
                    if (sour % 3 == 0 && chance(30)) cinnost = resting;
                    else if (sour % 3 == 0 && chance(10)) cinnost = posingOnTheWay;
                    else if (chance(2) || sour == (smer < 0 ? 0 : 15)) smer = -smer;
                    else sour += smer;
                    break;
                case posingOnTheWay:
                    if (chance(3)) cinnost = crawling;
                    break;
            }
            const bool poses = cinnost == posing || cinnost == posingOnTheWay;
            // With smer at -1, pictures 0 to 15 show the crawl and 16 to 21 the poses; with 1 they
            // are 22 to 37 and 38 to 43. At sour 6 that makes 9 and 19, or 28 and 40. Resting uses
            // the crawling picture of its place, which stands still as sour doesn't change.
            if (smer < 0) snecek->afaze = poses ? 21 - sour / 3 : 15 - sour;
            else snecek->afaze = poses ? 38 + sour / 3 : 22 + sour;
            snecek->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Stairs>(opening); }

}  // namespace stairs
