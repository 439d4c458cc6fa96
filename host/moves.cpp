/*
 * Translates between move letters and the fish and directions of a room. A letter's place in one
 * table holds all three answers: pair, size of fish and direction. The functions that act on a
 * letter look up its fish first and leave the moving to Room. Whose turn it is gets worked out
 * from the busy marks each time, so nothing is stored here.
 */
#include "host/moves.h"

#include <algorithm>
#include <cctype>

namespace {

// Up, down, left and right: of the small fish, the big fish, and the same two of the second pair.
constexpr std::string_view MOVE_LETTERS = "udlrUDLRwxyzWXYZ";
// The table repeats every 4 letters by direction and every 8 by pair; the arithmetic below depends
// on that order.
constexpr size_t FISH_LETTERS = 4, PAIR_LETTERS = 8;

// Needs the direction constants to follow one another as up, down, left, right. An unknown letter
// gives a direction as well, so callers have to check fishOf.
int dirOf(char letter) { return static_cast<int>(MOVE_LETTERS.find(letter) % FISH_LETTERS) + dir_up; }

bool encloses(const Body& outer, const Body& inner) {
    return outer.x <= inner.x && inner.x + inner.w <= outer.x + outer.w && outer.y <= inner.y &&
           inner.y + inner.h <= outer.y + outer.h;
}

}  // namespace

bool movesBigFish(char letter) { return std::isupper(static_cast<unsigned char>(letter)) != 0; }

// For example, Y is at 14: 14 % 8 is 6, so it is a big fish, and 14 >= 8 makes it one of the
// second pair.
int fishOf(const Room& room, char letter) {
    const size_t at = MOVE_LETTERS.find(letter);
    if (at == std::string_view::npos) return -1;
    const Kind kind = at % PAIR_LETTERS < FISH_LETTERS ? Kind::smallFish : Kind::bigFish;
    const auto& bodies = room.bodies();
    const auto fish = std::ranges::find_if(
        bodies, [&](const Body& body) { return body.kind == kind && body.extra == (at >= PAIR_LETTERS); });
    return fish != bodies.end() ? static_cast<int>(fish - bodies.begin()) : -1;
}

bool isFree(const Room& room, char letter) {
    const int fish = fishOf(room, letter);
    return fish >= 0 && !room.body(fish).busy;
}

// While one fish of the first pair is free the turn stays with it, and also when nobody is free at
// all.
bool isExtraTurn(const Room& room) {
    const auto hasFreeFish = [&](bool extra) {
        return std::ranges::any_of(
            room.bodies(), [&](const Body& body) { return body.isFish() && body.extra == extra && !body.busy; });
    };
    return !hasFreeFish(false) && hasFreeFish(true);
}

char letterOf(const Room& room, bool big, int dir) {
    // The big fish of the second pair starts at 8 + 4 = 12; left adds 2, which gives 14, the
    // letter Y.
    const size_t first = (isExtraTurn(room) ? PAIR_LETTERS : 0) + (big ? FISH_LETTERS : 0);
    return dir == dir_no ? '\0' : MOVE_LETTERS[first + static_cast<size_t>(dir - dir_up)];
}

// The letter must have a fish in this room, since its body is looked up unchecked. Up and down
// need no turn.
bool turnsFirst(const Room& room, char letter) {
    const int dir = dirOf(letter);
    return (dir == dir_left || dir == dir_right) && room.body(fishOf(room, letter)).left != (dir == dir_left);
}

bool swim(Room& room, char letter) {
    const int fish = fishOf(room, letter), dir = dirOf(letter);
    if (fish < 0 || !room.body(fish).isReady()) return false;
    const bool turns = turnsFirst(room, letter);
    // A fish that is stopped still turns on the spot, although the answer is false.
    if (!room.move(fish, dir)) {
        if (turns) room.turn(fish);
        return false;
    }
    if (turns) room.face(fish, dir == dir_left);
    return true;
}

// Tries the big fish's four pushes, each on a copy of the room, so the real one stays as it is.
char knockFor(const Room& room, const Body& captive) {
    for (const char letter : MOVE_LETTERS.substr(FISH_LETTERS, FISH_LETTERS)) {
        // All four letters move the same fish, so if it cannot act for one, the others need no
        // trial.
        if (!isFree(room, letter) || !room.body(fishOf(room, letter)).isReady()) return '\0';
        Room tried = room;
        tried.move(fishOf(room, letter), dirOf(letter));
        const auto isKnockedAt = [&](const Body& body) {
            // The thing has to enclose the captive by its bounding box, not by its cells; walls do
            // not count.
            return body.touch != dir_no && body.kind != Kind::fixed && encloses(body, captive);
        };
        if (std::ranges::any_of(tried.bodies(), isKnockedAt)) return letter;
    }
    return '\0';
}
