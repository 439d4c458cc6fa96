#include "host/pilot.h"

#include <algorithm>
#include <cstdlib>

Pilot::Pilot(Game& game) : game(game) {
    game.autopilot = [this] { return nextMove(); };
}

void Pilot::switchFish() {
    const int other = otherFish();
    if (!game.room().body(other).isReady() || game.isDemonstrating()) return;
    stop();
    take(!steersBig());
    game.activate(other);
}

bool Pilot::isStuck() const {
    return game.room().hasDeadFish() && !game.room().body(fish()).isReady() && !game.level_isShowing();
}

void Pilot::checkActive() {
    if (attempt != game.attempt()) stop();  // the key held down was meant for the one before
    const auto dead = std::ranges::count(game.room().bodies(), false, &Body::alive);
    const bool hasDied = std::exchange(deadFish, dead) < dead;
    if (hasDied || game.hasRestartedItself() || game.isDemonstrating()) target.reset();
    if (const bool isTheirs = isExtraTurn(game.room()); std::exchange(wasExtraTurn, isTheirs) != isTheirs) stop();
    const Body &inHand = game.room().body(fish()), &other = game.room().body(otherFish());
    wantsFreeFish = (game.takeActiveCheck() || wantsFreeFish) && inHand.busy;
    const bool isRelieved = wantsFreeFish && !other.busy;
    const bool hasLeft = inHand.alive && !inHand.isReady() && !game.level_isShowing();
    if (isRelieved || hasLeft) switchFish();
}

// A key for a busy fish is dropped: carried out a minute later, it would come as a nasty surprise.
void Pilot::press(int dir) {
    stop();
    pressed = dir;
    if (!game.room().body(fish()).busy) game.tap(letter(dir));
}

void Pilot::hold(int dir) { isHeld = dir == pressed; }

void Pilot::stop() {
    take(steersBig());  // in a new attempt that is her, whoever it was before
    pressed = dir_no;
    isHeld = false;
    target.reset();
}

void Pilot::click(Cell cell, bool shoves) {
    stop();
    const Room& room = game.room();
    const Cell nearest = room.nearest(cell);
    const bool isOutside = nearest != cell;
    const int clicked = room.at(nearest.x, nearest.y);
    if (clicked == otherFish() && !isOutside) return switchFish();
    const bool isOpen = clicked == Room::WATER || clicked == fish();
    const bool canShove = shoves && !isOutside && !isOpen && !room.body(clicked).isFish();
    if ((!isOpen && !canShove) || game.level_isShowing()) return;
    target = nearest;
    shovesToTarget = shoves && !isOutside;
    leavesAtTarget = isOutside || clicked == fish();
}

char Pilot::nextMove() {
    if (isHeld) return letter(pressed);
    if (!target) return '\0';
    int dir = findDir(game, fish(), target->x, target->y);
    if (dir == dir_no && leavesAtTarget && game.room().at(target->x, target->y) == fish()) dir = leave();
    if (dir == dir_no && shovesToTarget) dir = shove();
    if (dir == dir_no) target.reset();
    return letter(dir);
}

// A fish that has to stay presses against the edge once, as a key would do it.
int Pilot::leave() {
    for (const int dir : {dir_left, dir_right, dir_up, dir_down}) {
        const Cell step = getDirShift(dir);
        if (game.room().at(target->x + step.x, target->y + step.y) != Room::OUTSIDE) continue;
        if (!Room(game.room()).move(fish(), dir)) target.reset();
        return dir;
    }
    return dir_no;
}

// Straight for the target, first along the longer way, as far as the room gives. What does not give is
// pressed against once, as a key would do it.
int Pilot::shove() {
    const Body& body = game.room().body(fish());
    const int dx = target->x - std::clamp(target->x, body.x, body.x + body.w - 1);
    const int dy = target->y - std::clamp(target->y, body.y, body.y + body.h - 1);
    int first = dx < 0 ? dir_left : dx > 0 ? dir_right : dir_no;
    int second = dy < 0 ? dir_up : dy > 0 ? dir_down : dir_no;
    if (std::abs(dy) > std::abs(dx)) std::swap(first, second);
    for (const int dir : {first, second})
        if (dir != dir_no && Room(game.room()).move(fish(), dir)) return dir;
    target.reset();
    return first;
}
