/*
 * Plays Battleships on working copies of the boards kept in planek. initLode stores a random fleet
 * and an empty record for each player, and has to run before the first shot. hrajlode copies the
 * opponent's fleet and the shooter's record, picks a target from the record alone, scores it
 * against the fleet and writes back just the record. A shot leaves the fleet unchanged, so a
 * ship's full set of cells can be looked up at each hit and compared with the marks.
 */
#include "script/gods/prog_ships.h"

#include <algorithm>
#include <array>
#include <span>
#include <vector>

namespace gods {
namespace {

using Cells = std::vector<Cell>;
using Random = Battleships::Random;

// For ships 1 to 7: how many cells each has, and where they lie from its anchor.
constexpr int nkostek[nlodi] = {4, 4, 4, 6, 6, 5, 7};
// Short rows are filled up with {0, 0}. The counts in nkostek must match the cells given here, or
// the anchor itself would become part of a ship.
constexpr Cell tvary[nlodi][7] = {
    {{1, 0}, {0, 1}, {1, 1}, {2, 1}},
    {{1, 0}, {0, 1}, {1, 1}, {2, 1}},
    {{1, 0}, {0, 1}, {1, 1}, {2, 1}},
    {{1, 0}, {0, 1}, {1, 1}, {2, 1}, {1, 2}, {3, 1}},
    {{1, 0}, {0, 1}, {1, 1}, {2, 1}, {1, 2}, {3, 1}},
    {{2, 0}, {0, 1}, {1, 1}, {2, 1}, {3, 1}},
    {{1, 0}, {3, 0}, {0, 1}, {1, 1}, {2, 1}, {3, 1}, {4, 1}},
};

bool isOnBoard(Cell cell) { return cell.x >= 1 && cell.x <= maxlodex && cell.y >= 1 && cell.y <= maxlodey; }

// May return cells off the board, such as {0, 5} for {1, 5}, so callers test them before reading.
std::array<Cell, 4> neighbours(Cell cell) {
    return {{{cell.x - 1, cell.y}, {cell.x + 1, cell.y}, {cell.x, cell.y - 1}, {cell.x, cell.y + 1}}};
}

// Column by column.
Cells cellsWhere(const std::function<bool(Cell)>& fits) {
    Cells cells;
    for (int x = 1; x <= maxlodex; ++x)
        for (int y = 1; y <= maxlodey; ++y)
            if (fits({x, y})) cells.push_back({x, y});
    return cells;
}

// A working copy of one board.
class Board {
  public:
    Board() = default;
    explicit Board(const Value& stored) {
        for (const Value& x : stored.keys())
            for (const Value& y : stored[x].keys()) at({x, y}) = int(stored[x][y]);
    }

    Value stored() const {
        Value::Table columns;
        for (int x = 1; x <= maxlodex; ++x) {
            Value::Table column;
            for (int y = 1; y <= maxlodey; ++y) column[y] = at({x, y});
            columns[x] = std::move(column);
        }
        return columns;
    }

    // Coordinates start at 1, the arrays at 0. A cell off the board throws std::out_of_range.
    int& at(Cell cell) { return entries.at(cell.x - 1).at(cell.y - 1); }
    int at(Cell cell) const { return entries.at(cell.x - 1).at(cell.y - 1); }
    bool holds(Cell cell, int code) const { return isOnBoard(cell) && at(cell) == code; }
    bool borders(Cell cell, int code) const {
        return std::ranges::any_of(neighbours(cell), [&](Cell next) { return holds(next, code); });
    }
    Cells holding(int code) const {
        return cellsWhere([&](Cell cell) { return at(cell) == code; });
    }

  private:
    std::array<std::array<int, maxlodey>, maxlodex> entries{};
};

struct Berth {
    Cell anchor;
    int sm;  // quarter turns

    Cell place(Cell offset) const {
        // Each turn maps {x, y} to {-y, x}. With anchor {5, 5} and sm 1, offset {2, 1} becomes
        // {-1, 2} and lands on {4, 7}.
        for (int turn = 0; turn < sm; ++turn) offset = {-offset.y, offset.x};
        return {anchor.x + offset.x, anchor.y + offset.y};
    }
};

std::span<const Cell> shapeOf(int ship) { return std::span(tvary[ship - 1]).first(nkostek[ship - 1]); }

// Ships may touch at a corner, but not along an edge.
bool hasRoom(const Board& fleet, int ship, const Berth& berth) {
    const auto isShip = [&](Cell cell) { return isOnBoard(cell) && fleet.at(cell) != 0; };
    return std::ranges::all_of(shapeOf(ship), [&](Cell offset) {
        const Cell cell = berth.place(offset);
        return fleet.holds(cell, 0) && std::ranges::none_of(neighbours(cell), isShip);
    });
}

// Puts a ship into any berth that has room for it; false when there is none.
bool umistilod(Board& fleet, int ship, const Random& random) {
    std::vector<Berth> berths;
    for (int x = 1; x <= maxlodex; ++x)
        for (int y = 1; y <= maxlodey; ++y)
            for (int sm = 0; sm < 4; ++sm)
                if (const Berth berth{{x, y}, sm}; hasRoom(fleet, ship, berth)) berths.push_back(berth);
    if (berths.empty()) return false;
    // random(limit) has to return 0 to limit - 1, or at throws.
    const Berth berth = berths.at(random(static_cast<int>(berths.size())));
    for (const Cell offset : shapeOf(ship)) fleet.at(berth.place(offset)) = ship;
    return true;
}

// Places ship 7 first and ship 1 last. When one finds no berth, the whole board is dropped and
// placing starts over, so a returned fleet is complete.
Board newFleet(const Random& random) {
    for (;;) {
        Board fleet;
        int ship = nlodi;
        while (ship > 0 && umistilod(fleet, ship, random)) --ship;
        if (ship == 0) return fleet;
    }
}

enum class Aim { hunt, search, blind };

Aim chooseAim(int h, const Board& record, const Random& random) {
    const bool nacata = !record.holding(damaged).empty();  // a ship is hit but still afloat
    if (h == 2) return nacata && random(100) < 90 ? Aim::hunt : Aim::search;
    // With a damaged ship, draws 0 to 49 hunt, 50 to 69 search and 70 to 99 go blind. Without one,
    // 0 to 69 all search.
    const int draw = random(100);
    if (draw >= 70) return Aim::blind;
    return nacata && draw < 50 ? Aim::hunt : Aim::search;
}

Cells huntingGround(const Board& record) {
    const Cells beside = cellsWhere([&](Cell c) { return record.at(c) == untried && record.borders(c, damaged); });
    // The cells of a ship hang together by their edges. With nothing untried beside a damaged
    // cell, the rest of that ship must lie under denied cells.
    return beside.empty() ? record.holding(denied) : beside;
}

// Player 2 prefers the middle of the board.
Cells searchingGround(int h, const Board& record, const Random& random) {
    if (h == 2 && random(100) < 75) {
        const Cells inner = cellsWhere(
            [&](Cell c) { return record.at(c) == untried && c.x > 1 && c.x < maxlodex && c.y > 1 && c.y < maxlodey; });
        if (!inner.empty()) return inner;
    }
    return record.holding(untried);
}

Cell chooseTarget(int h, const Board& record, const Random& random) {
    const Aim aim = chooseAim(h, record, random);
    Cells candidates;
    if (aim == Aim::hunt) candidates = huntingGround(record);
    if (aim == Aim::search) candidates = searchingGround(h, record, random);
    if (!candidates.empty()) return candidates.at(random(static_cast<int>(candidates.size())));
    const int x = random(maxlodex) + 1;
    return {x, random(maxlodey) + 1};
}

// Ships 1 to 3 get picture 3 or 4 at random, ships 4 and 5 get 0, ship 6 gets 1 and ship 7 gets 2.
int pictureOf(int ship, const Random& random) {
    if (ship == 0) return -1;
    if (ship <= 3) return random(2) + 3;
    return ship <= 5 ? 0 : ship - 5;
}

// Ships do not touch along an edge, so an untried cell beside a wreck must be water. Other marks
// there are kept.
void markWreck(Board& record, const Cells& ship) {
    for (const Cell cell : ship) record.at(cell) = wrecked;
    for (const Cell cell : ship)
        for (const Cell next : neighbours(cell))
            if (record.holds(next, untried)) record.at(next) = ruledOut;
}

// A shot that has struck a ship: enters it in the record and gives the answer.
Result strike(int h, Board& record, const Cells& ship, Cell target, const Random& random) {
    Cells others = ship;
    std::erase(others, target);
    const auto isDamaged = [&](Cell cell) { return record.at(cell) == damaged; };
    const auto leavesDoubt = [&](Cell cell) { return record.borders(cell, untried) || record.borders(cell, denied); };
    const bool wasDenied = record.at(target) == denied;
    // Must be set before leavesDoubt is asked, or the target's own old mark would count as doubt.
    record.at(target) = damaged;

    if (std::ranges::all_of(others, isDamaged)) {
        // Has to come before markWreck, which turns untried neighbours into ruledOut and would so
        // remove the doubt.
        const bool isBeyondDoubt = h == 2 && std::ranges::none_of(others, leavesDoubt);
        markWreck(record, ship);
        return wasDenied ? sunkAfterDenial : isBeyondDoubt ? sunkBeyondDoubt : sunk;
    }
    if (wasDenied) return hitAfterDenial;
    // Needs an earlier hit on the same ship; the sinking shot has already returned above. The
    // denied mark keeps the ship from counting as sunk until player 2 shoots there again.
    if (h == 2 && std::ranges::any_of(others, isDamaged) && random(100) < 10) {
        record.at(target) = denied;
        return miss;
    }
    return hit;
}

}  // namespace

void Battleships::initLode() {
    planek = Value::Table{};
    for (const int player : {1, 2})
        planek[player] = Value::Table{{int{fleetBoard}, newFleet(random).stored()},
                                      {int{recordBoard}, Board().stored()}};
}

Shot Battleships::hrajlode(int h) {
    const Board fleet(planek[3 - h][fleetBoard]);
    Board record(planek[h][recordBoard]);
    const Cell target = chooseTarget(h, record, random);
    const int ship = fleet.at(target);
    posltrefena = pictureOf(ship, random);

    // A ruledOut cell has not been shot at, so it goes on as a first shot. Returning without
    // storing is enough, since the record has not changed.
    if (h == 1 && record.at(target) != untried && record.at(target) != ruledOut)
        return {ship == 0 ? waterAgain : shipAgain, target.x, target.y};
    Result result = miss;
    if (ship == 0) record.at(target) = missed;
    else result = strike(h, record, fleet.holding(ship), target, random);
    planek[h][recordBoard] = record.stored();
    return {result, target.x, target.y};
}

}  // namespace gods
