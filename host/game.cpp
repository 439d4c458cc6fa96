#include "host/game.h"

#include <algorithm>

#include "host/moves.h"

static constexpr int CYCLES_TO_NOTICE = 10;  // that the room has restarted itself

Game::Game(Session& session, Task task, unsigned seed, int attempt) : LevelStage(session, std::move(task)) {
    begin(attempt, seed);
}

void Game::cycle() {
    lines.pass();
    if (hasRestartedItself()) --cyclesToNotice;
    if (passesToNewRound()) beginRound();
    callPlan();
    if (callShow()) return;
    update();
    countFarewell();
    if (std::exchange(request, Request::none) != Request::restart) return;
    restart();
    cyclesToNotice = CYCLES_TO_NOTICE;
}

void Game::beginRound() {
    nextRound();
    playersMove = {};
    if (!room().isAtRest()) return;
    writeDueSave();
    if (takesMoves()) takeMove();
}

// Fish that stay in a solved room shout again and again: only what they say at first is waited for.
void Game::countFarewell() {
    if (!room().isSolved() || !room().isAtRest()) farewell.reset();
    else farewell = farewell ? std::max(0, *farewell - 1) : std::max(ROUND_CYCLES, lines.cyclesLeft());
}

// ---- The player's moves

size_t Game::movesToCome() const {
    return static_cast<size_t>(std::ranges::count_if(wishes, [](const Wish& wish) { return wish.letter != 0; }));
}

void Game::press(char letter) {
    leaveDemonstration();
    wish({letter});
}

void Game::wish(Wish wanted) {
    if (fishOf(room(), wanted.letter) < 0 || level_isShowing() || hasRestartedItself()) return;
    wishes.push_back(wanted);
    unfinished().clear();
}

void Game::takeMove() {
    if (wishes.empty()) {
        const char letter = autopilot ? autopilot() : '\0';
        if (letter) unfinished().clear();
        make({letter, true});
    } else if (isFree(room(), wishes.front().letter)) {
        make(wishes.front());
        wishes.pop_front();
    } else {
        waitForFish(wishes.front());
    }
}

// Of a move that gives way nothing is left to be told when it has not moved the fish.
void Game::make(Wish move) {
    const bool isMade = isFree(room(), move.letter) && makeMove(move.letter);
    if (isMade || !move.givesWay) playersMove = move;
}

// The move of a busy fish waits, unless it is the other pair's turn: then it would be in the way of all their moves.
void Game::waitForFish(Wish& wanted) {
    const Body& fish = room().body(fishOf(room(), wanted.letter));
    const auto playsOn = [](const Body& body) { return body.extra && body.isReady() && !body.busy; };
    if (!fish.extra && std::ranges::none_of(room().bodies(), playsOn)) return;
    const char knock = fish.extra && fish.isReady() && !wanted.hasKnocked ? knockFor(room(), fish) : '\0';
    if (!knock) return wishes.pop_front();
    makeMove(knock);
    wanted.hasKnocked = true;
}

void Game::activate(int fish) {
    if (room().isAtRest()) scene.room.activate(fish);
}

void Game::game_checkActive() {
    note("game_checkActive");
    wantsActiveCheck = true;
}

// ---- Restarting, saving, loading and undo

void Game::letGo() {
    show = {};
    wishes.clear();
    farewell.reset();
    cyclesToNotice = 0;
}

void Game::restart() {
    leaveDemonstration();
    saveInTime();
    letGo();
    guard([&] { beginNext(); });
}

void Game::save() {
    if (isDemonstrating()) writeSave();
    else wishes.push_back({});
}

bool Game::load() {
    leaveDemonstration();
    if (!loadSaved()) return false;
    letGo();
    return true;
}

char Game::stepBack(int steps) {
    if (!isDemonstrating()) return steps > 0 ? undo() : redo();
    if (steps > 0) leaveDemonstration();
    return '\0';
}

// Keys may be ahead of the fish: of their moves, the last that still waits is taken back first. But who sees something
// fall wants that back, and not a key that waits for its end.
char Game::undo() {
    std::erase_if(wishes, [&](const Wish& wish) {
        return isFalling() || !isFree(room(), wish.letter) || !room().body(fishOf(room(), wish.letter)).isReady();
    });
    if (wishes.empty()) {
        const char letter = step(1);
        letGo();
        return letter;
    }
    giveUpFuture();
    unfinished() += wishes.back().letter;
    wishes.pop_back();
    return unfinished().back();
}

char Game::redo() {
    if (const char letter = wishes.empty() ? step(-1) : '\0') {
        letGo();
        return letter;
    }
    std::string later = unfinished();
    if (later.empty()) return '\0';
    const char letter = later.back();
    later.pop_back();
    wish({letter});
    unfinished() = later;
    return letter;
}

// A save waits for the moves before it, but not for one that has to wait itself.
void Game::writeDueSave() {
    const auto isSave = [](const Wish& wish) { return wish.letter == 0; };
    const auto move = std::ranges::find_if_not(wishes, isSave);
    const bool canMove = move != wishes.end() && takesMoves() && isFree(room(), move->letter);
    const size_t wishesBefore = wishes.size();
    if (canMove) wishes.erase(wishes.begin(), move);
    else std::erase_if(wishes, isSave);
    if (wishes.size() < wishesBefore) writeSave();
}

// Before a restart, which may be the level's own: that does not wait for the player's save.
void Game::saveInTime() {
    if (isSavePending() && (room().isAtRest() || room().hasDeadFish())) writeSave();
}

void Game::writeSave() {
    if (room().hasDeadFish() && !isDemonstrating()) {
        refusal = "not_saved";
        return;
    }
    guard([&] {
        const Save save = isDemonstrating() ? show.own->save : makeSave();
        if (save.moves.empty() && hasSavedGame()) refusal = "nothing_to_save";
        else hasSaved = writeSaved(save);
    });
}

// ---- Shows

// True when its step has led to a new room. If there are further steps, the show goes on there.
bool Game::callShow() {
    if (!level_isShowing()) return false;
    if (!guard([&] { show.steps.callHead(); })) show.steps.clear();  // the further ones rely on the one that failed
    const Request wanted = std::exchange(request, Request::none);
    const bool isRoomNew = wanted != Request::none && carryOutForShow(wanted);
    if (!level_isShowing()) {
        if (const Show ended = std::exchange(show, {}); ended.own) putBehind(*ended.own);
        if (isRoomNew) cyclesToNotice = CYCLES_TO_NOTICE;
    }
    return isRoomNew;
}

// A show explains what it does: its own restart doesn't cut it off in the middle of a sentence.
bool Game::carryOutForShow(Request wanted) {
    saveInTime();
    wishes.clear();
    const auto begun = lines.playing();
    return guard([&] {
        if (wanted == Request::load) restore(*show.save);
        else if (isDemonstrating()) beginAgain();
        else beginNext();
        lines.finish(begun);
    });
}

// The player and a demonstration never move at the same time. His keys and clicks give way to it, with the move that
// they have begun; a replay goes on, and nothing is shown.
void Game::level_letPlayerLeaveShow() {
    note("level_letPlayerLeaveShow");
    const auto isReplayed = [&](const Wish& move) { return isFree(room(), move.letter) && !move.givesWay; };
    if (isReplayed(playersMove) || std::ranges::any_of(wishes, isReplayed)) {
        show = {};
        return;
    }
    if (playersMove.givesWay) callOffMove();
    playersMove = {};
    if (!guard([&] { show.own = keepGame(); })) show = {};
    else if (isSavePending()) writeSave();
    wishes.clear();
}

void Game::leaveDemonstration() {
    if (!isDemonstrating()) return;
    const Show left = std::exchange(show, {});
    guard([&] { giveBack(*left.own); });
}

void Game::level_planShow(Action action) {
    note("level_planShow");
    show.steps.add(std::move(action));
}

bool Game::level_action_move(char letter) {
    if (!level_isNewRound() || !room().isAtRest()) return false;
    note("level_action_move", std::string_view(&letter, 1));
    const int fish = fishOf(room(), letter);
    if (fish < 0 || !room().body(fish).isReady()) return true;
    if (turnsFirst(room(), letter)) scene.room.turn(fish);
    else makeMove(letter);
    return true;
}

bool Game::level_action_save() {
    if (!room().isAtRest()) return false;
    note("level_action_save");
    show.save = makeSave();
    return true;
}

bool Game::level_action_load() {
    note("level_action_load");
    if (show.save) request = Request::load;
    return true;
}

bool Game::level_action_restart() {
    note("level_action_restart");
    request = Request::restart;
    return true;
}
