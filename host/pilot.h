// Steering: which fish the player has in hand, and what a key, a key held down or a click makes it do.
#pragma once

#include <optional>

#include "host/game.h"
#include "host/moves.h"

class Pilot {
  public:
    explicit Pilot(Game& game);
    Pilot(const Pilot&) = delete;

    int fish() const { return fishOf(game.room(), letter(dir_up)); }
    void switchFish();  // to the other one of the pair whose turn it is; not during a demonstration
    // Takes whoever moves by this letter in hand, and her where there is none.
    void takeMover(char letter) { take(movesBigFish(letter)); }
    // A fish is dead, the one in hand cannot swim, and no show takes care of that: no arrow does anything.
    bool isStuck() const;

    void press(int dir);
    // The key pressed last is still down. It counts until `release`, so the fish stops when the key is let go.
    void hold(int dir);
    void release() { isHeld = false; }
    // Takes the fish in that cell in hand, or swims there: round all things, or shoving them aside if need be. A cell
    // outside the room is reached over the edge next to it, round all things. A click at the edge on the fish in hand
    // leads it out, too.
    void click(Cell cell, bool shoves);
    // Forgets key and click, as after an undo.
    void stop();
    // After each cycle: when the fish in hand is gone, or busy and the level says so, the other takes over. A dead one
    // stays in hand, so that what was still meant for it moves nobody. What the player meant for one pair is not passed
    // on to the other.
    void checkActive();

  private:
    bool steersBig() const { return isBigInHand && attempt == game.attempt(); }
    void take(bool big) {
        isBigInHand = big;
        attempt = game.attempt();
    }
    int otherFish() const { return fishOf(game.room(), letterOf(game.room(), !steersBig(), dir_up)); }
    char letter(int dir) const { return letterOf(game.room(), steersBig(), dir); }
    char nextMove();
    int shove();
    int leave();

    Game& game;
    bool isBigInHand = false;
    int attempt = game.attempt();  // of which that is true: each begins with her
    std::ptrdiff_t deadFish = 0;
    bool wasExtraTurn = false;
    bool wantsFreeFish = false;  // the level has asked for one, and none has been found yet
    int pressed = dir_no;
    bool isHeld = false;
    std::optional<Cell> target;  // in the room
    bool shovesToTarget = false;
    bool leavesAtTarget = false;  // if that lies at the edge
};
