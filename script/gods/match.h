// The gods' endless series of matches: whose turn it is, what each shot is answered with, and the quarrels.
#pragma once

#include "god.h"
#include "models.h"

namespace gods {

class Match {
  public:
    explicit Match(GodsModels& level)
        : yellow{level.buh1, 1, "b1-", YELLOW_TALKS, 101},
          blue{level.buh2, 2, "b2-", BLUE_TALKS, 201},
          shodit(level.room->field("shodit", -1)),
          stavhry(level.room->field("stavhry", NEW_MATCH)),
          hraje(level.room->field("hraje")),
          cekani(level.room->field("cekani")),
          level(level),
          ships(level.room->field("planek"), [&level](int limit) { return level.random(limit); }) {}

    void step() {
        switch (stavhry) {
            case NEW_MATCH:
                ships.initLode();
                yellow.lodi = blue.lodi = Battleships::getNShips();
                hraje = yellow.player;
                awaitShot();
                break;
            case BEFORE_SHOT:
                if (!hasWaited()) break;
                (hraje == yellow.player ? yellow : blue).cinnost = SHOOTS;
                stavhry = AFTER_SHOT;
                break;
            case AFTER_SHOT:
                if (blue.lodi == 0 || yellow.lodi == 0) endMatch();
                else awaitShot();
                break;
            case BETWEEN_MATCHES:
                if (!hasWaited()) break;
                say(yellow, 0, "b1-zacinam", YELLOW_TALKS);
                stavhry = NEW_MATCH;
                break;
        }
    }

    void play(const God& god) {
        if (god.cinnost == SHOOTS) {
            shoot(god);
        } else if (god.cinnost == OWES_NUMBER && god.cekat > 0) {
            --god.cekat;
        } else if (god.cinnost == OWES_NUMBER) {
            god.model->talk(numberLine(god), god.volume);
            god.cinnost = IDLE;
        }
    }

    const God yellow, blue;
    Value& shodit;  // the picture of a wreck that is to start falling, or -1

  private:
    enum State { NEW_MATCH, BEFORE_SHOT, AFTER_SHOT, BETWEEN_MATCHES };

    void awaitShot() {
        cekani = random(10) + 5;
        stavhry = BEFORE_SHOT;
    }

    // The gods wait in silence only: they interrupt nobody.
    bool hasWaited() { return level.no_dialog() && runsOut(cekani); }

    void endMatch() {
        if (blue.lodi == 0) say(blue, 3, "b2-vyhral", BLUE_TALKS);
        if (yellow.lodi == 0) say(yellow, 8, "b1-vyhral", YELLOW_TALKS);
        stavhry = BETWEEN_MATCHES;
        cekani = random(100) + 100;
        if (random(2) == 0) {
            say(blue, random(30) + 10, "b2-znovu", BLUE_TALKS);
            say(yellow, random(10) + 5, "b1-dobre", YELLOW_TALKS);
        } else {
            say(yellow, random(30) + 10, "b1-znovu", YELLOW_TALKS);
            say(blue, random(10) + 5, "b2-dobre", BLUE_TALKS);
        }
    }

    void shoot(const God& god) {
        const Shot shot = ships.hrajlode(god.player);
        god.px = shot.x;
        god.py = shot.y;
        const int delay = random(10) + 5;
        say(god, delay, coordinateLine(god), god.talks);
        god.cinnost = OWES_NUMBER;
        god.cekat = delay + random(4) + 9;
        if (&god == &yellow) blueAnswers(shot.result);
        else yellowAnswers(shot.result);
    }

    void blueAnswers(Result result) {
        switch (result) {
            case MISS:
                ponder(blue, 1, 2);
                sayOneOf(blue, 0, "b2-voda", 5, BLUE_MISS);
                gesture(yellow, random(2) + 1);
                hraje = blue.player;
                break;
            case HIT:
                ponder(blue, 2, 4);
                sayOneOf(blue, 0, "b2-zasah", 4, BLUE_HIT);
                if (random(3) == 0) blueLooks(BLUE_SULKS);
                gesture(yellow, random(3) + 2);
                break;
            case SUNK:
                ponder(blue, 1, 3);
                sayOneOf(blue, 0, "b2-potop", 3, BLUE_SUNK);
                if (random(3) != 0) blueLooks(BLUE_SULKS);
                bothFlail(7);
                scoreSinking(yellow);
                break;
            case WATER_AGAIN:
                complainOfRepeat(BLUE_COMPLAINS);
                say(blue, 1, "b2-voda1", BLUE_TALKS);
                hraje = blue.player;
                break;
            case SHIP_AGAIN: complainOfRepeat(BLUE_TALKS); break;
            default: break;  // the blue god never cheats
        }
    }

    void yellowAnswers(Result result) {
        switch (result) {
            case MISS:
                ponder(yellow, 1, 3);
                sayOneOf(yellow, 0, "b1-voda", 5, YELLOW_MISS);
                gesture(blue, random(3) + 1);
                hraje = yellow.player;
                break;
            case HIT:
                ponder(yellow, 3, 5);
                sayOneOf(yellow, 0, "b1-zasah", 4, YELLOW_HIT);
                gesture(blue, random(3) + 3);
                break;
            case SUNK:
                ponder(yellow, 1, 3);
                sayOneOf(yellow, 0, "b1-potop", 3, YELLOW_SUNK);
                bothFlail(10);
                scoreSinking(blue);
                break;
            case SUNK_BEYOND_DOUBT:
                quarrelOverSinking();
                scoreSinking(blue);
                break;
            case HIT_AFTER_DENIAL:
                sayOneOf(yellow, random(20) + 20, "b1-zasah", 4, YELLOW_HIT);
                quarrelOverOldMiss();
                break;
            case SUNK_AFTER_DENIAL:
                sayOneOf(yellow, random(20) + 20, "b1-potop", 3, YELLOW_SUNK);
                quarrelOverOldMiss();
                scoreSinking(blue);
                break;
            default: break;  // the blue god is never told that he repeats himself
        }
    }

    void complainOfRepeat(Speech speech) {
        level.adddel(10 + random(10));
        blueLooks(BLUE_IS_WEARY);
        sayOneOf(blue, random(15) + 10, "b2-rikal", 2, speech);
    }

    void quarrelOverSinking() {
        sayOneOf(yellow, random(20) + 20, "b1-voda", 5, YELLOW_MISS);
        level.adddel(5);
        blueLooks(BLUE_IS_OUTRAGED);
        say(blue, 10 + random(10), "b2-podvadis", BLUE_PROTESTS);
        say(blue, 8, coordinateLine(blue), BLUE_PROTESTS);
        say(blue, 0, numberLine(blue), BLUE_PROTESTS);
        say(blue, 0, "b2-nemuze", BLUE_PROTESTS);
        say(yellow, random(30) + 10, "b1-spletl", YELLOW_ADMITS);
        sayOneOf(yellow, random(5) + 5, "b1-potop", 3, YELLOW_SUNK);
    }

    void quarrelOverOldMiss() {
        say(blue, random(10), "b2-podvadis", BLUE_PROTESTS);
        say(blue, random(10), "b2-spatne", BLUE_PROTESTS);
        if (random(2) == 0) say(yellow, random(30) + 10, "b1-spletl", YELLOW_ADMITS);
        else say(yellow, random(5) + 2, "b1-nepodvadim", YELLOW_DENIES);
    }

    void scoreSinking(const God& shooter) {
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
