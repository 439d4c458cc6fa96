// Battleships for two gods: places the fleets and plays one shot at a time. Player 1 is careless, shoots blind
// and now and then calls a hit a miss; player 2 is methodical and finds him out.
#pragma once

#include <functional>

#include "script/host.h"

namespace gods {

constexpr int maxlodex = 10, maxlodey = 10;  // columns and rows of a board, counted from 1
constexpr int nlodi = 7;                     // ships in a fleet, numbered from 1

// A player's two boards. The fleet holds ship numbers and 0 for water; the record of his shots holds marks.
enum BoardKind { fleetBoard = 1, recordBoard = 2 };
enum Mark { untried = 0, missed = 1, ruledOut = 2, damaged = 3, wrecked = 4, denied = 6 };

enum Result {
    miss = 1,  // or a hit that player 1 denies
    hit = 3,
    sunk = 4,
    sunkBeyondDoubt = 5,  // player 2 could tell that the ship had to lie there
    hitAfterDenial = 6,
    sunkAfterDenial = 7,
    waterAgain = 8,  // player 1 has shot there before
    shipAgain = 9,
};

struct Shot {
    Result result;
    int x, y;
};

class Battleships {
  public:
    using Random = std::function<int(int limit)>;

    // All of a match lies in planek[player][board][x][y], so it is saved and undone with that value.
    Battleships(Value& planek, Random random) : planek(planek), random(std::move(random)) {}

    static int getNShips() { return nlodi; }
    void initLode();       // new fleets and empty records
    Shot hrajlode(int h);  // one shot of player h
    // The picture of the ship under the last shot; -1 for water.
    int getLastHit() const { return posltrefena; }

  private:
    Value& planek;
    Random random;
    int posltrefena = -1;
};

}  // namespace gods
