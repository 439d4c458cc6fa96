// The gods' endless series of matches: whose turn it is, what each shot is answered with, and the quarrels.
#pragma once

#include "god.h"
#include "models.h"

namespace gods {

// Plays one match after another as a small state machine, in which step() decides when a shot is
// due and play() carries it out. step() marks the god whose turn it is; his next play() takes the
// shot from ships, speaks its row and lets the other god answer. The answer plans lines, looks and
// hand moves through the level, while the score and the turn change at once. The states therefore
// run ahead of the speech, and the wait before the next shot lets the talk catch up.
class Match {
  public:
    // The room and both gods must exist by now, since the fields are fetched from them here.
    // Inside this list level means the parameter, so it can be used before the member of the same
    // name is set.
    explicit Match(GodsModels& level)
        : yellow{level.buh1, 1, "b1-", yellowTalks, 101},
          blue{level.buh2, 2, "b2-", blueTalks, 201},
          shodit(level.room->field("shodit", -1)),
          stavhry(level.room->field("stavhry", newMatch)),
          hraje(level.room->field("hraje")),
          cekani(level.room->field("cekani")),
          level(level),
          ships(level.room->field("planek"), [&level](int limit) { return level.random(limit); }) {}

    void step() {
        switch (stavhry) {
            case newMatch:
                ships.initLode();
                // Each counts the ships its god has still to sink, not those he has left, so the
                // first to reach 0 has won.
                yellow.lodi = blue.lodi = Battleships::getNShips();
                hraje = yellow.player;
                awaitShot();
                break;
            case beforeShot:
                // While anyone talks the counter stands still, as && stops before runsOut(). The
                // pause of 5 to 14 cycles thus begins after the last answer.
                if (!hasWaited()) break;
                (hraje == yellow.player ? yellow : blue).cinnost = shoots;
                // The next step() reads lodi and hraje as the shot left them, so the god's play()
                // has to run between the two calls.
                stavhry = afterShot;
                break;
            case afterShot:
                if (blue.lodi == 0 || yellow.lodi == 0) endMatch();
                else awaitShot();
                break;
            case betweenMatches:
                if (!hasWaited()) break;
                say(yellow, 0, "b1-zacinam", yellowTalks);
                stavhry = newMatch;
                break;
        }
    }

    void play(const God& god) {
        if (god.cinnost == shoots) {
            shoot(god);
        } else if (god.cinnost == owesNumber && god.cekat > 0) {
            // With a delay of 7 and a draw of 2, shoot() sets cekat to 7 + 2 + 9 = 18. The next 18
            // calls count it down and the one after them speaks the number, by talk() and not
            // through the plan.
            --god.cekat;
        } else if (god.cinnost == owesNumber) {
            god.model->talk(numberLine(god), god.volume);
            god.cinnost = idle;
        }
    }

    // const fixes only the plain members; the Value references can still be assigned, which is how
    // the score and the activity change. The figures keep references to these two objects.
    const God yellow, blue;
    Value& shodit;  // the picture of a wreck that is to start falling, or -1

  private:
    enum State { newMatch, beforeShot, afterShot, betweenMatches };

    void awaitShot() {
        cekani = random(10) + 5;
        stavhry = beforeShot;
    }

    // The gods wait in silence only: they interrupt nobody.
    bool hasWaited() { return level.no_dialog() && runsOut(cekani); }

    void endMatch() {
        if (blue.lodi == 0) say(blue, 3, "b2-vyhral", blueTalks);
        if (yellow.lodi == 0) say(yellow, 8, "b1-vyhral", yellowTalks);
        stavhry = betweenMatches;
        cekani = random(100) + 100;
        if (random(2) == 0) {
            say(blue, random(30) + 10, "b2-znovu", blueTalks);
            say(yellow, random(10) + 5, "b1-dobre", yellowTalks);
        } else {
            say(yellow, random(30) + 10, "b1-znovu", yellowTalks);
            say(blue, random(10) + 5, "b2-dobre", blueTalks);
        }
    }

    void shoot(const God& god) {
        const Shot shot = ships.hrajlode(god.player);
        // Stored before any line is made, because coordinateLine() and numberLine() read the shot
        // from these fields.
        god.px = shot.x;
        god.py = shot.y;
        const int delay = random(10) + 5;
        say(god, delay, coordinateLine(god), god.talks);
        god.cinnost = owesNumber;
        god.cekat = delay + random(4) + 9;
        // The shooter is told by address, so play() must be given this match's own yellow or blue;
        // a copy of yellow would be answered by yellow himself.
        if (&god == &yellow) blueAnswers(shot.result);
        else yellowAnswers(shot.result);
    }

    void blueAnswers(Result result) {
        switch (result) {
            case miss:
                ponder(blue, 1, 2);
                sayOneOf(blue, 0, "b2-voda", 5, blueMiss);
                gesture(yellow, random(2) + 1);
                // The turn passes only on a miss or on water that was shot at before. After the
                // other results hraje stays as it is and the same god shoots again.
                hraje = blue.player;
                break;
            case hit:
                ponder(blue, 2, 4);
                sayOneOf(blue, 0, "b2-zasah", 4, blueHit);
                if (random(3) == 0) blueLooks(blueSulks);
                gesture(yellow, random(3) + 2);
                break;
            case sunk:
                ponder(blue, 1, 3);
                sayOneOf(blue, 0, "b2-potop", 3, blueSunk);
                if (random(3) != 0) blueLooks(blueSulks);
                bothFlail(7);
                scoreSinking(yellow);
                break;
            case waterAgain:
                complainOfRepeat(blueComplains);
                say(blue, 1, "b2-voda1", blueTalks);
                hraje = blue.player;
                break;
            case shipAgain: complainOfRepeat(blueTalks); break;
            default: break;  // the blue god never cheats
        }
    }

    void yellowAnswers(Result result) {
        switch (result) {
            case miss:
                ponder(yellow, 1, 3);
                sayOneOf(yellow, 0, "b1-voda", 5, yellowMiss);
                gesture(blue, random(3) + 1);
                hraje = yellow.player;
                break;
            case hit:
                ponder(yellow, 3, 5);
                sayOneOf(yellow, 0, "b1-zasah", 4, yellowHit);
                gesture(blue, random(3) + 3);
                break;
            case sunk:
                ponder(yellow, 1, 3);
                sayOneOf(yellow, 0, "b1-potop", 3, yellowSunk);
                bothFlail(10);
                scoreSinking(blue);
                break;
            case sunkBeyondDoubt:
                quarrelOverSinking();
                // Planned after the quarrel, so the wreck is asked for only once the yellow god
                // has owned up, although the score already counts.
                scoreSinking(blue);
                break;
            case hitAfterDenial:
                sayOneOf(yellow, random(20) + 20, "b1-zasah", 4, yellowHit);
                quarrelOverOldMiss();
                break;
            case sunkAfterDenial:
                sayOneOf(yellow, random(20) + 20, "b1-potop", 3, yellowSunk);
                quarrelOverOldMiss();
                scoreSinking(blue);
                break;
            default: break;  // the blue god is never told that he repeats himself
        }
    }

    void complainOfRepeat(Speech speech) {
        level.adddel(10 + random(10));
        blueLooks(blueIsWeary);
        sayOneOf(blue, random(15) + 10, "b2-rikal", 2, speech);
    }

    void quarrelOverSinking() {
        sayOneOf(yellow, random(20) + 20, "b1-voda", 5, yellowMiss);
        level.adddel(5);
        blueLooks(blueIsOutraged);
        say(blue, 10 + random(10), "b2-podvadis", blueProtests);
        // He repeats the disputed shot, which px and py still hold as this runs inside his own
        // shoot(). The text is made now, so later shots cannot alter it.
        say(blue, 8, coordinateLine(blue), blueProtests);
        say(blue, 0, numberLine(blue), blueProtests);
        say(blue, 0, "b2-nemuze", blueProtests);
        say(yellow, random(30) + 10, "b1-spletl", yellowAdmits);
        sayOneOf(yellow, random(5) + 5, "b1-potop", 3, yellowSunk);
    }

    void quarrelOverOldMiss() {
        say(blue, random(10), "b2-podvadis", blueProtests);
        say(blue, random(10), "b2-spatne", blueProtests);
        if (random(2) == 0) say(yellow, random(30) + 10, "b1-spletl", yellowAdmits);
        else say(yellow, random(5) + 2, "b1-nepodvadim", yellowDenies);
    }

    void scoreSinking(const God& shooter) {
        // Only the picture waits its turn in the plan. The counter below drops at once, because
        // step() checks it right after the shot.
        level.planSet(level.room, "shodit", ships.getLastHit());
        --shooter.lodi;
    }

    // He looks the cell up, and makes some moves of his hands as he answers.
    void ponder(const God& god, int fewestMoves, int mostMoves) {
        level.adddel(random(20) + 20);
        gesture(god, level.randint(fewestMoves, mostMoves));
    }
    void bothFlail(int spread) {
        gesture(yellow, -(random(spread) + 5));
        gesture(blue, -(random(spread) + 5));
    }
    // The sign sets the pace in takeHandMove(): -6 is used up in six updates running, whereas 3
    // needs three beats, which come every third cycle for the blue god and every second for the
    // yellow one.
    void gesture(const God& god, int moves) { level.planSet(god.model, "cinruky", moves); }
    void blueLooks(Speech look) { level.planSet(blue.model, "mluveni", look); }

    void say(const God& god, int delay, const std::string& line, Speech speech) {
        level.planDialogSet(delay, line, speech, god.model, "mluveni");
    }
    // The variants of a god's line are numbered from 1.
    void sayOneOf(const God& god, int delay, const char* line, int count, Speech speech) {
        say(god, delay, line + std::to_string(random(count) + 1), speech);
    }

    // The letter of the row is spoken; the column is only shown with it, and is heard as a line of its own.
    static std::string coordinateLine(const God& god) {
        // Rows count from 1: row 2 and column 3 of the blue god give "b2-b@3", and numberLine()
        // gives "b2-3". The cast is needed because adding to 'a' yields an int.
        return god.prefix + static_cast<char>('a' + int(god.py) - 1) + "@" + std::to_string(int(god.px));
    }
    static std::string numberLine(const God& god) { return god.prefix + std::to_string(int(god.px)); }

    int random(int limit) { return level.random(limit); }

    Value& stavhry;  // the State of the match
    Value& hraje;    // the player whose turn it is
    Value& cekani;   // silent cycles left to wait
    GodsModels& level;
    Battleships ships;
};

}  // namespace gods
