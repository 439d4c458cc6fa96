/*
 * Holds the bodies of a room and a grid that says which body fills which cell, and moves them on
 * round by round. A move merely gives directions to the fish and what it pushes; the next round
 * carries them out, lets fish die from what has moved, and then decides what falls. Collisions and
 * support are read from the grid, so it has to be filled again after a change of place or life.
 * The settled mark spares quiet rounds the search for harm and falls, until a move or a new fill
 * clears it.
 */
#include "host/room.h"

#include <algorithm>
#include <utility>

// What holds each model up: a wall or the room's lower edge, and which fish, directly or through other models.
struct Room::Support {
    std::vector<char> onSolid;      // through any chain
    std::vector<unsigned> byFish;   // through any chain, as a set of marks
    std::vector<unsigned> touches;  // the fish right below it
};

namespace {

// How many cells stick out past the two edges of one axis: in a room of 10, size 3 at -1 gives 1,
// and at 8 gives 1 as well.
int overhang(int position, int size, int roomSize) {
    return std::max(0, -position) + std::max(0, position + size - roomSize);
}

}  // namespace

Room::Room(int width, int height) : w(width), h(height), grid(static_cast<size_t>(width * height), WATER) {}

// Each X in the shape is a cell; other characters only take up room. "XX\n.X" gives the cells
// (0,0), (1,0) and (1,1). The result is the model's index, by which the other methods know it.
int Room::add(Kind kind, int x, int y, std::string_view shape, bool extra) {
    Body body;
    body.kind = kind;
    body.extra = extra;
    body.x = x;
    body.y = y;
    int column = 0;
    for (const char c : shape) {
        if (c == '\n') {
            ++body.h;
            column = 0;
            continue;
        }
        if (c == 'X') body.cells.push_back({column, body.h});
        body.w = std::max(body.w, ++column);
    }
    // Counts a last line that has no line break after it, while a closing line break adds no empty
    // row.
    if (column > 0) ++body.h;
    // One bit for each fish in the order of adding: the third gets 1 << 2 = 4. The count has to be
    // taken before this body joins the models.
    if (body.isFish()) body.mark = 1u << std::ranges::count_if(models, &Body::isFish);
    models.push_back(std::move(body));
    fill();
    return static_cast<int>(models.size()) - 1;
}

// Gives a model's index or one of the markers WATER and OUTSIDE. Both are negative, so callers
// test for a model with >= 0.
int Room::at(int x, int y) const {
    if (x < 0 || x >= w || y < 0 || y >= h) return OUTSIDE;
    return grid[static_cast<size_t>(y * w + x)];
}

Cell Room::nearest(Cell cell) const { return {std::clamp(cell.x, 0, w - 1), std::clamp(cell.y, 0, h - 1)}; }

// The dead, the departed and those about to leave fill no cell.
void Room::fill() {
    std::ranges::fill(grid, WATER);
    for (size_t i = 0; i < models.size(); ++i) {
        if (!models[i].isReady()) continue;
        for (const Cell cell : models[i].cells) {
            const int x = models[i].x + cell.x, y = models[i].y + cell.y;
            // A body partly past the edge fills just those of its cells that are still inside.
            if (at(x, y) != OUTSIDE) grid[static_cast<size_t>(y * w + x)] = static_cast<int>(i);
        }
    }
    // Places or lives may have changed, so the next round must look for harm and falls again.
    settled = false;
}

Room::Support Room::support() const {
    const size_t count = models.size();
    Support held{std::vector<char>(count), std::vector<unsigned>(count), std::vector<unsigned>(count)};
    std::vector<std::pair<size_t, size_t>> restsOn;
    for (size_t i = 0; i < count; ++i) {
        const Body& body = models[i];
        if (body.kind == Kind::fixed || body.isFish() || !body.isReady()) continue;
        for (const Cell cell : body.cells) {
            const int x = body.x + cell.x, y = body.y + cell.y + 1, below = at(x, y);
            // Only the lower edge carries; a cell beyond the side of the room also has OUTSIDE
            // below it, but gets no hold from that.
            if (below == OUTSIDE && y >= h) held.onSolid[i] = true;
            if (below < 0 || below == static_cast<int>(i)) continue;
            const Body& other = this->body(below);
            if (other.kind == Kind::fixed) held.onSolid[i] = true;
            else if (other.isFish()) held.touches[i] |= other.mark;
            else restsOn.emplace_back(i, below);
        }
    }
    held.byFish = held.touches;
    // Passes support up through the piles until nothing changes. With A on B, B on C and C on a
    // fish, the first pass may reach only B and the second A. Marks are only ever added, so this
    // ends, even where things interlock and rest on each other.
    for (bool changed = true; changed;) {
        changed = false;
        for (const auto& [upper, lower] : restsOn) {
            const bool solid = held.onSolid[upper] || held.onSolid[lower];
            const unsigned fish = held.byFish[upper] | held.byFish[lower];
            changed |= solid != static_cast<bool>(held.onSolid[upper]) || fish != held.byFish[upper];
            held.onSolid[upper] = solid;
            held.byFish[upper] = fish;
        }
    }
    return held;
}

// The order matters: harm needs the new places together with the directions that led there, and
// letFall overwrites those directions. The first step runs in settled rounds too, as it clears the
// marks that last one round.
void Room::nextRound() {
    carryOutMoves();
    if (!settled) {
        harm();
        letFall();
    }
}

void Room::carryOutMoves() {
    bool changed = false;
    for (Body& body : models) {
        body.touch = dir_no;
        body.pushing = body.turning = body.activated = false;
        // A body that passed the edge stays in the leaving state for one round and counts as out
        // from the next. It gave up its cells when it began to leave, so no new fill is needed.
        if (body.leaving) {
            body.leaving = false;
            body.out = true;
            body.dir = dir_no;
        } else if (body.dir != dir_no) {
            const Cell step = getDirShift(body.dir);
            body.x += step.x;
            body.y += step.y;
            // The exchange stands first so that the mark is always used up, even if the body is
            // past the edge as well.
            body.leaving = std::exchange(body.entersOutput, false) || isPastEdge(body);
            changed = true;
        }
    }
    if (changed) fill();
}

// A fish is gone once half of its body lies past the edge, an object with its first cell.
bool Room::isPastEdge(const Body& body) const {
    // A fish 4 wide is gone with 2 cells over the edge, one 3 wide with 1. The lower limit of 1
    // matters for a width of 1, where half rounds to 0 and the fish would be gone at once.
    const int acrossX = overhang(body.x, body.w, w), acrossY = overhang(body.y, body.h, h);
    if (body.isFish()) return acrossX >= std::max(1, body.w / 2) || acrossY >= std::max(1, body.h / 2);
    return body.kind != Kind::fixed &&
           std::ranges::any_of(body.cells, [&](Cell c) { return at(body.x + c.x, body.y + c.y) == OUTSIDE; });
}

// Kills the fish that what has just moved lies on, or that hold up more than they can.
void Room::harm() {
    unsigned bigFish = 0;
    for (const Body& body : models)
        if (body.kind == Kind::bigFish) bigFish |= body.mark;
    // A death empties cells and may shift a load onto another fish, so support is worked out anew
    // until a pass kills nobody. Only fish still ready can die, so the loop ends.
    for (bool somebodyDied = true; somebodyDied;) {
        const Support held = support();
        unsigned killed = 0;
        for (size_t i = 0; i < models.size(); ++i) {
            const Body& body = models[i];
            // What also stands on something solid weighs on no fish.
            if (held.onSolid[i] || held.byFish[i] == 0) continue;
            // One big fish among those that hold a heavy thing is enough to relieve them all.
            const bool isTooHeavy = body.kind == Kind::heavy && !(held.byFish[i] & bigFish);
            for (const Body& fish : models) {
                if (!(held.byFish[i] & fish.mark)) continue;
                const bool touches = held.touches[i] & fish.mark;
                // The other fish may help to hold what is pushed, and a load may settle; lifting harms nobody.
                const bool cameFromTheSide = (body.dir == dir_left || body.dir == dir_right) && touches &&
                                             held.byFish[i] == held.touches[i];
                // Coming down right on a fish kills it. Through other things it does so only if
                // that fish was not already bearing the thing when the last move began, which is
                // what load records.
                const bool cameDown = body.dir == dir_down && (touches || !(body.load & fish.mark));
                if (isTooHeavy || cameFromTheSide || cameDown) killed |= fish.mark;
            }
        }
        somebodyDied = false;
        for (Body& fish : models)
            if (fish.isReady() && (killed & fish.mark)) {
                fish.alive = false;
                somebodyDied = true;
            }
        if (somebodyDied) fill();
    }
}

void Room::letFall() {
    // Worked out after harm, since a fish that has just died holds nothing up any more.
    const Support held = support();
    settled = true;
    for (size_t i = 0; i < models.size(); ++i) {
        Body& body = models[i];
        if (body.leaving) {
            settled = false;
            continue;  // it swims on the way it came
        }
        // A body without cells could rest on nothing and would fall for ever.
        const bool canFall = body.kind != Kind::fixed && !body.isFish() && body.isReady() && !body.cells.empty();
        // This also ends the move just carried out: a fish, or a thing that is held, gets no
        // direction.
        body.dir = canFall && !held.onSolid[i] && held.byFish[i] == 0 ? dir_down : dir_no;
        if (body.dir != dir_no) settled = false;
    }
}

bool Room::isAtRest() const {
    return settled && std::ranges::none_of(models, [](const Body& b) { return b.dir != dir_no || b.turning; });
}

// Every cell of the fish must have an output or the fish itself on its left, so a fish two cells
// high needs outputs along its whole front.
bool Room::hasOutputAhead(int fish, int dir) const {
    return dir == dir_left && std::ranges::all_of(body(fish).cells, [&](Cell cell) {
               const int other = at(body(fish).x + cell.x - 1, body(fish).y + cell.y);
               return other == fish || (other >= 0 && body(other).kind == Kind::outputLeft);
           });
}

// Gathers all that would have to move along, and gives out directions only once nothing stops
// them. When something does, only touch marks are left behind.
bool Room::move(int fish, int dir) {
    const bool entersOutput = hasOutputAhead(fish, dir);
    const Cell step = getDirShift(dir);
    std::vector<int> pushed{fish};
    std::vector<char> isPushed(models.size());
    isPushed[static_cast<size_t>(fish)] = true;
    // The edge lets the fish through if its goal is to escape, and a pushed thing if its goal is
    // to get out. Fish cannot be pushed, and a heavy thing stops the small fish even behind
    // others. An output stops the fish itself but not a thing that it pushes.
    const auto isStopped = [&](int i, int other) {
        if (other == OUTSIDE) {
            const Goal goal = body(i).goal;
            return goal != (i == fish ? Goal::escape : Goal::out);
        }
        const Kind kind = body(other).kind;
        return kind == Kind::fixed || body(other).isFish() || (kind == Kind::outputLeft && i == fish) ||
               (kind == Kind::heavy && body(fish).kind == Kind::smallFish);
    };
    // The list grows during the loop, so it is walked by index. A fish that enters an output
    // pushes nothing, and the search is skipped.
    for (size_t k = 0; k < pushed.size() && !entersOutput; ++k) {
        const int i = pushed[k];
        for (const Cell cell : body(i).cells) {
            const int other = at(body(i).x + cell.x + step.x, body(i).y + cell.y + step.y);
            if (other == WATER || (other >= 0 && isPushed[static_cast<size_t>(other)])) continue;
            if (isStopped(i, other)) {
                touchAhead(fish, dir);
                return false;
            }
            if (other >= 0) {
                isPushed[static_cast<size_t>(other)] = true;
                pushed.push_back(other);
            }
        }
    }
    // Records who bears what before anything moves; harm compares with it later. What stands on
    // something solid counts as borne by nobody.
    const Support held = support();
    for (size_t i = 0; i < models.size(); ++i) models[i].load = held.onSolid[i] ? 0 : held.byFish[i];
    for (const int i : pushed) edit(i).dir = dir;
    // The list always starts with the fish itself, so it pushes something only from two entries
    // on.
    edit(fish).pushing = pushed.size() > 1;
    edit(fish).entersOutput = entersOutput;
    settled = false;
    return true;
}

// Takes back directions not yet carried out, those of falling things too. The move has cleared
// settled, so the next round decides on the falls again.
void Room::callOffMove() {
    for (Body& body : models) {
        body.dir = dir_no;
        body.pushing = body.entersOutput = false;
    }
}

// Marks the fish and what lies directly before it, even when the obstacle is further along the
// row.
void Room::touchAhead(int fish, int dir) {
    const Cell step = getDirShift(dir);
    for (const Cell cell : body(fish).cells) {
        const int other = at(body(fish).x + cell.x + step.x, body(fish).y + cell.y + step.y);
        if (other >= 0 && other != fish) edit(fish).touch = edit(other).touch = dir;
    }
}

void Room::turn(int fish) {
    edit(fish).left = !body(fish).left;
    edit(fish).turning = true;
}

void Room::activate(int fish) { edit(fish).activated = true; }

// Every model has to reach its goal; one without a goal does not stand in the way.
bool Room::isSolved() const {
    return std::ranges::all_of(models, [](const Body& body) {
        switch (body.goal) {
            case Goal::escape: return body.alive && body.out;
            case Goal::alive: return body.alive;
            case Goal::out: return body.out;
            case Goal::none: break;
        }
        return true;
    });
}

bool Room::hasDeadFish() const {
    return std::ranges::any_of(models, [](const Body& body) { return body.isFish() && !body.alive; });
}

// Drops a step still pending, which would otherwise carry the model on from its new place in the
// next round.
void Room::place(int model, int x, int y) {
    Body& body = edit(model);
    body.x = x;
    body.y = y;
    body.dir = dir_no;
    body.entersOutput = false;
    fill();
}

void Room::setLife(int model, bool alive, bool out) {
    Body& body = edit(model);
    body.alive = alive;
    body.out = out;
    // Otherwise the next round would finish the departure and set out again, whatever was asked
    // for here.
    body.leaving = false;
    fill();
}
