/*
 * Advances the caged colony one step at a time, as a small state machine for each creature over a
 * shared grid of cell states. A step blanks the phase buffer, lets the creatures act in order of
 * number, and then hands the buffer to the models. The grid keeps the creatures apart: a move
 * marks its target cell before the creature leaves its own, so those acting later in the same step
 * already see the claim. A resting creature chooses what to do next, and the longer activities
 * count their own steps in `faze` until they return to rest or turn into a fall.
 */
#include "prog_pld.h"

namespace experiments {

namespace {

// The mirrored phases end at facing(1, 17) = 35, so this is the next number.
constexpr int NO_CREATURE = 36;        // the phase of an empty cell
constexpr int GRID_ROWS = dyklec + 2;  // with the frame

int beside(int x, int side) { return side == 0 ? x + 1 : x - 1; }

// Phases 6 to 17 face right; their mirror images follow 18 further on.
int facing(int side, int phase) { return phase + 18 * side; }

// The frame, and the post in the lower half of the middle column.
bool isCageWall(int x, int y) { return x == 0 || x > dxklec || y == 0 || y > dyklec || (x == 3 && y >= 4); }

}  // namespace

// All 27 records are made at once, though only the first `pocet` are in use, so the references in
// `pldik` exist before any birth. The braces below must follow the order of the members of
// Creature.
void Colony::initPldici(Model* leader) {
    cells = level.modelsFrom(leader, npldiku);
    auto& records = leader->field("pldik", Value::Table{});
    for (int i = 0; i < npldiku; ++i) {
        auto& record = records[i] = Value::Table{};
        const auto zero = [&](const char* name) -> Value& { return record[name] = 0; };
        pldik.push_back(
            {zero("xs"), zero("ys"), zero("cinnost"), zero("faze"), zero("smer"), zero("delit"), zero("otec")});
    }
    auto& grid = leader->field("klec", Value::Table{});
    for (int x = 0; x <= dxklec + 1; ++x) {
        auto& column = grid[x] = Value::Table{};
        // The cells are stored column by column, frame included, and cell() relies on this order
        // for its index.
        for (int y = 0; y < GRID_ROWS; ++y) klec.push_back(&(column[y] = isCageWall(x, y) ? pldzed : pldnic));
    }

    // The first creature's own cell is not marked yet. Its first step finds the cell below empty,
    // and startFalling then marks both.
    pocet = 1;
    Creature& first = creature(0);
    first.xs = 3;
    first.ys = 1;
    first.delit = 200 + level.random(200);
    phases.fill(NO_CREATURE);
    draw(first, 0);
    show();
}

void Colony::progPldici() {
    // Cells that nobody draws in this step show as empty, so a creature must be drawn in every
    // step, even when it only waits.
    phases.fill(NO_CREATURE);
    const int living = pocet;  // a newborn takes its first step next time
    for (int number = 0; number < living; ++number) step(number);
    show();
}

void Colony::step(int number) {
    Creature& one = creature(number);
    const int delit = one.delit;
    // The count runs during every activity, but only rest() acts on it, and only in the step where
    // it reaches 0. If the creature can't divide then, the next step sets a new wait of 10 to 19.
    one.delit = delit > 0 ? delit - 1 : 10 + level.random(10);
    const Side side = level.random(2) == 1 ? left : right;
    switch (one.cinnost) {
        case resting: rest(number, side); break;
        case falling: fall(one); break;
        // A dividing parent has no end of its own: it stays like this until its child's grow()
        // sets it to rest.
        case dividing: draw(one, facing(one.smer, level.chance(4) ? 13 : 11)); break;
        case growing: grow(one); break;
        case walking: walk(one); break;
        case steppingOff: stepOff(one); break;
        case climbing: climb(one); break;
    }
}

// ---- What a resting creature decides

void Colony::rest(int number, Side side) {
    Creature& one = creature(number);
    const int x = one.xs, y = one.ys;
    const bool musibyt = cell(x, y) == pldzust;  // it has to stay
    const bool kliddole = isFirm(x, y + 1);      // it has firm ground
    // Falling comes first, so a creature that has lost its footing neither divides nor walks.
    if (cell(x, y + 1) == pldnic) {
        startFalling(one);
    } else if (kliddole && one.delit == 0 && cell(beside(x, side), y) == pldnic) {
        divide(number, side);
    } else if (level.chance(4) && kliddole && !musibyt) {
        tryToMove(one, side);
    } else {
        if (level.chance(10)) one.faze = level.random(5);
        // Phase 5 is shown without being stored, so the earlier picture can return in the next
        // step.
        fazeplda(x, y, level.chance(2) ? 5 : int(one.faze));
    }
}

void Colony::divide(int number, Side side) {
    Creature& parent = creature(number);
    const int x = parent.xs, y = parent.ys;
    begin(parent, dividing);
    parent.smer = side;
    parent.delit = 100 + level.random(300);
    cell(x, y) = pldjsem;
    // The creature underneath is pinned, or it could walk away while the parent is busy dividing
    // on top of it.
    if (cell(x, y + 1) == pldjsem) cell(x, y + 1) = pldzust;
    draw(parent, 4 - side);

    // There is a record left: the inside has 5 * 6 - 3 = 27 open cells, each creature holds at
    // least one, and the caller has just found an empty one.
    Creature& newborn = creature(pocet++);
    begin(newborn, growing);
    newborn.xs = beside(x, side);
    newborn.ys = y;
    newborn.smer = side;
    newborn.delit = 100 + level.random(300);
    newborn.otec = number;
    cell(newborn.xs, y) = pldjdu;
    draw(newborn, NO_CREATURE);
}

void Colony::tryToMove(Creature& one, Side side) {
    const int x = one.xs, y = one.ys, next = beside(x, side);
    // Both cells are taken from the start: the old one as in motion, the target as awaiting an
    // arrival.
    const auto setOut = [&](Activity activity, Value& target, int phase) {
        begin(one, activity);
        one.smer = side;
        cell(x, y) = pldodch;
        target = pldjdu;
        draw(one, phase);
    };
    Value& neighbour = cell(next, y);
    if (neighbour == pldnic && isFirm(next, y + 1)) {
        setOut(walking, neighbour, 4 - side);
    } else if (neighbour == pldnic && cell(next, y + 1) == pldnic) {
        setOut(steppingOff, neighbour, facing(side, 10));
    } else if (isFirm(next, y) && cell(x, y - 1) == pldnic && cell(next, y - 1) == pldnic) {
        // Climbing needs a firm neighbour and room above both cells. A neighbouring creature is
        // pinned as a foothold; a wall needs no pin. Only the cell overhead is claimed now, the
        // one beyond it in climb().
        if (neighbour == pldjsem) neighbour = pldzust;
        setOut(climbing, cell(x, y - 1), 18);
    } else {
        draw(one, one.faze);
    }
}

// ---- What takes several steps

void Colony::startFalling(Creature& one) {
    const int x = one.xs, y = one.ys;
    begin(one, falling);
    cell(x, y) = pldodch;
    cell(x, y + 1) = pldjdu;
    fazeplda(x, y, 20);
    fazeplda(x, y + 1, 19);
}

void Colony::fall(Creature& one) {
    const int x = one.xs, y = one.ys, below = cell(x, y + 1);
    // With `faze` 0 the creature hangs between two cells and now takes the lower one; with 1 it
    // has arrived and looks further down. Each cell of a fall therefore takes two steps.
    if (one.faze == 0) {
        moveTo(one, x, y + 1, pldodch);
        one.faze = 1;
        draw(one, 2);
    } else if (below == pldnic) {
        startFalling(one);
    } else if (below == pldjdu || below == pldodch) {  // it waits for the one below
        begin(one, resting, 2);
        // It rests but stays marked as in motion, so others don't take it for firm ground while
        // the cell below is unsettled.
        cell(x, y) = pldodch;
        draw(one, 2);
    } else {
        begin(one, resting);
        cell(x, y) = pldjsem;
        draw(one, 18);
    }
}

void Colony::grow(Creature& one) {
    constexpr int COMPLETE = 16, LINGERING = 21;
    const int faze = ++one.faze, side = one.smer;
    // From here on the newborn counts as firm ground for others.
    if (faze == 4) cell(one.xs, one.ys) = pldjsem;
    if (faze < 10) {
        draw(one, facing(side, faze <= 3 ? 12 : faze <= 6 ? 14 : 15));
    } else if (faze < COMPLETE) {
        draw(one, facing(side, 16));
        // This sets 20, so the next step reaches 21 and lingers. From there `faze` goes back to
        // 15, and completes at 16 in the step after, or to 20, and lingers again.
        if (level.chance(10)) one.faze = LINGERING - 1;
    } else if (faze == LINGERING) {
        draw(one, facing(side, 17));
        one.faze = (level.chance(20) ? COMPLETE : LINGERING) - 1;
    } else {
        begin(one, resting);
        draw(one, 0);
        Creature& parent = creature(one.otec);
        parent.cinnost = resting;
        // A parent has a lower number than its child and has already drawn itself in this step, so
        // this picture replaces that one.
        draw(parent, 4 - side);
        release(parent.xs, parent.ys + 1);
    }
}

void Colony::walk(Creature& one) {
    const int faze = ++one.faze, side = one.smer, next = beside(one.xs, side);
    if (faze <= 2) {
        draw(one, facing(side, 4 + 2 * faze));
        // The walker spans two cells: to the right, phases 6 and 7 in the first step, then 8 and
        // 9. The third step completes the move.
        fazeplda(next, one.ys, facing(side, 5 + 2 * faze));
    } else {
        moveTo(one, next, one.ys, pldjsem);
        begin(one, resting);
        draw(one, 0);
    }
}

void Colony::stepOff(Creature& one) {
    const int faze = ++one.faze, side = one.smer, next = beside(one.xs, side);
    if (faze <= 2) {
        draw(one, facing(side, 10));
    } else if (faze == 3) {
        draw(one, 21 + side);
        // Phase 21 lands in the left cell and 22 in the right one, whichever way it steps.
        fazeplda(next, one.ys, 22 - side);
    } else {
        moveTo(one, next, one.ys, pldodch);
        // Starting at `faze` 1 skips the move down, since the creature is already in its new cell
        // and must first look below.
        begin(one, falling, 1);
        draw(one, 2);
    }
}

void Colony::climb(Creature& one) {
    const int faze = ++one.faze, side = one.smer, x = one.xs, y = one.ys, next = beside(x, side);
    if (faze == 1) {
        fazeplda(x, y - 1, 20);
        draw(one, 19);
    } else if (faze == 2) {
        moveTo(one, x, y - 1, pldodch);
        // This cell was not claimed at the start, so another creature may have taken it since.
        if (cell(next, y - 1) == pldnic) {
            cell(next, y - 1) = pldjdu;
            draw(one, 21 + side);
            fazeplda(next, y - 1, 22 + side);
        } else {  // another was quicker
            begin(one, falling, 1);
            draw(one, 2);
            release(next, y);
        }
    } else {
        // `y` is already the upper row here, because the second step moved the creature up. The
        // pinned neighbour is therefore at y + 1, while in the second step it was at y.
        moveTo(one, next, y, pldjsem);
        begin(one, resting);
        draw(one, 18);
        release(next, y + 1);
    }
}

// ---- Records and cells

void Colony::begin(Creature& one, Activity activity, int faze) {
    one.cinnost = activity;
    one.faze = faze;
}

void Colony::moveTo(Creature& one, int x, int y, CageCell state) {
    // The old cell must be cleared before the coordinates are overwritten.
    cell(one.xs, one.ys) = pldnic;
    one.xs = x;
    one.ys = y;
    cell(x, y) = state;
}

// Nobody leans on the creature in this cell any longer.
void Colony::release(int x, int y) {
    // Other states are left alone, so callers may also pass a wall, such as the floor under a
    // parent.
    if (cell(x, y) == pldzust) cell(x, y) = pldjsem;
}

// Numbers and places may come from a saved game, so they are checked.
Colony::Creature& Colony::creature(int number) {
    if (number < 0 || number >= npldiku) throw ScriptError("the colony has no such creature");
    return pldik[static_cast<size_t>(number)];
}

Value& Colony::cell(int x, int y) {
    if (x < 0 || x > dxklec + 1 || y < 0 || y >= GRID_ROWS) throw ScriptError("the cage has no such cell");
    return *klec[static_cast<size_t>(x * GRID_ROWS + y)];
}

bool Colony::isFirm(int x, int y) {
    const int state = cell(x, y);
    // A pldzust cell doesn't count, so while one creature leans on it, a second can't start to.
    return state == pldjsem || state == pldzed;
}

// ---- Pictures

void Colony::fazeplda(int x, int y, int anim) {
    // Models are numbered from 1, column by column, six to a column except the middle one, which
    // has three. Cell (3, 3) gives 15, and (4, 1) gives 19 - 3 = 16.
    int p = dyklec * (x - 1) + y;
    if (p > 15) p -= 3;  // the post has no models
    if (p >= 1 && p <= npldiku) phases[static_cast<size_t>(p - 1)] = anim;
    else
        level.host->print("SCRIPT_WARNING out of array; p=" + std::to_string(p) + "; x=" + std::to_string(x) +
                          "; y=" + std::to_string(y) + "; anim=" + std::to_string(anim));
}

void Colony::show() {
    for (size_t i = 0; i < cells.size(); ++i) cells[i]->showPhase(phases[i]);
}

}  // namespace experiments
