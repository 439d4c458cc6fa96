#include "host/game.h"

#include <algorithm>

namespace {

// Up, down, left and right: of the small fish, the big fish, and the same two of the second pair.
constexpr std::string_view MOVE_LETTERS = "udlrUDLRwxyzWXYZ";
constexpr size_t FISH_LETTERS = 4, PAIR_LETTERS = 8;
constexpr const char* USUAL_ANIM = "default";

int dirOf(char letter) {
    const size_t at = MOVE_LETTERS.find(letter);
    return at == std::string_view::npos ? dir_no : static_cast<int>(at % FISH_LETTERS) + dir_up;
}

bool encloses(const Body& outer, const Body& inner) {
    return outer.x <= inner.x && inner.x + inner.w <= outer.x + outer.w && outer.y <= inner.y &&
           inner.y + inner.h <= outer.y + outer.h;
}

bool isSideways(int dir) { return dir == dir_left || dir == dir_right; }

std::string saveFile(const std::string& codename) { return "saves/" + codename + ".txt"; }

Value entry(const Value& table, const char* name, const Value& usual) { return table.has(name) ? table[name] : usual; }

}  // namespace

Game::Game(Session& session, Task task) : Stage(session), task(std::move(task)), attempts(this->task.attempt) {
    begin(attempts, this->task.seed);
}

// Starts an attempt. When that fails, the one before goes on as if nothing had happened.
void Game::begin(int attempt, unsigned seed, const std::function<void()>& restore) {
    Attempt before = std::exchange(now, {});
    const auto playingBefore = lines.exchangePlaying({});
    ActionQueue planBefore = std::exchange(plan, {});
    const int attemptsBefore = std::exchange(attempts, attempt);
    const unsigned seedBefore = std::exchange(task.seed, seed);
    try {
        Opening opening{*this, task.codename, seed};
        if (before.level) {
            // A load changes the undo store, and may fail after that.
            opening.undo = restore ? std::make_shared<UndoStore>(*before.level->undo) : before.level->undo;
            opening.dialogs = before.level->dialogs;
        }
        now.level = task.file(opening);
        if (restore) restore();
        if (before.level) keepHistory(before);
    } catch (...) {
        now = std::move(before);
        lines.exchangePlaying(playingBefore);
        plan = std::move(planBefore);
        attempts = attemptsBefore;
        task.seed = seedBefore;
        throw;
    }
}

// For a step back out of the new attempt. One that was left without a move hands on what it had kept itself.
void Game::keepHistory(const Attempt& before) {
    const auto leadsElsewhere = [&](const auto& slot) { return slot.second.moves != now.moves; };
    const auto keep = [&](const UndoStore& history) {
        if (!now.earlier && std::ranges::any_of(history.stack, leadsElsewhere)) now.earlier = history;
    };
    if (before.earlier) keep(*before.earlier);
    keep(*before.level->undo);
}

bool Game::guard(const std::function<void()>& script) {
    try {
        script();
        return true;
    } catch (const std::exception& error) {
        ++errors;
        print(task.codename + ": " + error.what());
        return false;
    }
}

void Game::cycle() {
    lines.pass();
    now.roundCycle = now.fallsFast && isFalling() ? 0 : (now.roundCycle + 1) % ROUND_CYCLES;
    if (now.roundCycle == 0) beginRound();
    guard([&] { plan.callHead(); });
    callShow();
    if (carryOutRequest()) return;
    guard([&] { now.level->script_update(); });
    ++now.cycles;
    decideWhoSteers();
    countFarewell();
    carryOutRequest();
}

// Things fall by themselves in this round: no fish pushes them down.
bool Game::isFalling() const {
    const auto& bodies = now.room.bodies();
    return std::ranges::any_of(bodies, [](const Body& body) { return body.dir == dir_down; }) &&
           std::ranges::none_of(bodies, [](const Body& body) { return body.isFish() && body.dir != dir_no; });
}

void Game::callShow() {
    if (show.isEmpty()) return;
    ++showCycles;
    isShowRunning = true;
    if (!guard([&] { show.callHead(); })) show.clear();  // its further steps rely on the one that failed
    isShowRunning = false;
}

void Game::beginRound() {
    const auto present = [&] { return std::ranges::count_if(now.room.bodies(), &Body::isReady); };
    const auto presentBefore = present();
    now.keepsLastState |= std::ranges::any_of(now.room.bodies(),
                                              [](const Body& body) { return !body.isFish() && body.dir != dir_no; });
    now.room.nextRound();
    now.keepsLastState |= present() < presentBefore;
    now.playersMove = {};
    now.canCallOffMove = false;
    if (!now.room.isAtRest()) return;
    storeUndoState();
    if (isSaveDue()) writeSave();
    if (takesMoves()) takeMove();
}

void Game::takeMove() {
    if (!wishes.empty()) {
        if (!isFree(wishes.front().letter)) return waitForFish(fishOf(wishes.front().letter));
        now.hasKnocked = false;
        now.playersMove = wishes.front();
        wishes.pop_front();
        if (now.movesBeforeSave > 0u) --*now.movesBeforeSave;
        now.canCallOffMove = swim(now.playersMove.letter) && now.playersMove.givesWay;
    } else if (autopilot && show.isEmpty()) {
        const char letter = autopilot();
        now.canCallOffMove = isFree(letter) && swim(letter);
    }
}

// The move of a busy fish waits, unless it is the other pair's turn: then it would be in the way of all their moves.
void Game::waitForFish(int fish) {
    const Body& wanted = now.room.body(fish);
    const auto playsOn = [](const Body& body) { return body.extra && body.isReady() && !body.busy; };
    if (!wanted.extra && std::ranges::none_of(now.room.bodies(), playsOn)) return;
    now.hasKnocked = wanted.extra && wanted.isReady() && !now.hasKnocked && knockFor(wanted);
    if (!now.hasKnocked) wishes.pop_front();
}

// The second pair is called in by a push that moves nothing, which no list of moves holds. So their first move
// stands for it too: the big fish presses against the thing that they are in. False when he is not there to do so.
bool Game::knockFor(const Body& captive) {
    for (const char letter : MOVE_LETTERS.substr(FISH_LETTERS, FISH_LETTERS)) {
        if (!isFree(letter) || !now.room.body(fishOf(letter)).isReady()) return false;
        Room tried = now.room;
        tried.move(fishOf(letter), dirOf(letter));
        const auto isKnockedAt = [&](const Body& body) {
            return body.touch != dir_no && body.kind != Kind::fixed && encloses(body, captive);
        };
        if (std::ranges::none_of(tried.bodies(), isKnockedAt)) continue;
        swim(letter);
        return true;
    }
    return false;
}

bool Game::isExtraTurn() const {
    const auto hasFreeFish = [&](bool extra) {
        return std::ranges::any_of(
            now.room.bodies(), [&](const Body& body) { return body.isFish() && body.extra == extra && !body.busy; });
    };
    return !hasFreeFish(false) && hasFreeFish(true);
}

char Game::letterOf(bool big, int dir) const {
    const size_t first = (isExtraTurn() ? PAIR_LETTERS : 0) + (big ? FISH_LETTERS : 0);
    return dir == dir_no ? '\0' : MOVE_LETTERS[first + static_cast<size_t>(dir - dir_up)];
}

bool Game::isFree(char letter) const {
    const int fish = fishOf(letter);
    return fish >= 0 && !now.room.body(fish).busy;
}

// The player and a show never move at the same time. Until the player's move is carried out the fish still stand
// where they stood, so a level may well start again the very show that this move has ended.
void Game::decideWhoSteers() {
    if (show.isEmpty() || !moveEndsShow) return;
    const auto endsShow = [&](Wish wanted) { return isFree(wanted.letter) && !wanted.givesWay; };
    if (endsShow(now.playersMove) || (!wishes.empty() && endsShow(wishes.front()))) {
        show.clear();
        if (owesLoad && showSave) guard([&] { returnFromShow(); });
        return;
    }
    std::erase_if(wishes, [](Wish wanted) { return wanted.givesWay; });
    if (std::exchange(now.canCallOffMove, false)) {
        now.room.callOffMove();
        now.moves.pop_back();
    }
}

// The player's save that still waits is then made of the player's own game.
void Game::returnFromShow() {
    const auto movesBeforeSave = now.movesBeforeSave;
    restore(*showSave);
    now.movesBeforeSave = movesBeforeSave;
}

// Fish that stay in a solved room shout again and again: only what they say at first is waited for.
void Game::countFarewell() {
    if (!now.room.isSolved() || !now.room.isAtRest()) now.farewell.reset();
    else now.farewell = now.farewell ? std::max(0, *now.farewell - 1) : std::max(ROUND_CYCLES, lines.cyclesLeft());
}

// A step back leads to before the last change of the room, or over a stretch of mere swimming.
void Game::storeUndoState() {
    if (now.storedMoves == now.moves.size()) return;
    now.storedMoves = now.moves.size();
    guard([&] { now.level->script_saveUndo(now.moves, now.keepsLastState); });
    now.keepsLastState = false;
}

int Game::fishOf(char letter) const {
    const size_t at = MOVE_LETTERS.find(letter);
    if (at == std::string_view::npos) return -1;
    const Kind kind = at % PAIR_LETTERS < FISH_LETTERS ? Kind::smallFish : Kind::bigFish;
    const auto fish = std::ranges::find_if(
        now.room.bodies(), [&](const Body& body) { return body.kind == kind && body.extra == (at >= PAIR_LETTERS); });
    return fish != now.room.bodies().end() ? static_cast<int>(fish - now.room.bodies().begin()) : -1;
}

// Moves a fish as a key does: it turns if need be and goes on in one go. False when it stays where it is.
bool Game::swim(char letter) {
    const int fish = fishOf(letter), dir = dirOf(letter);
    if (fish < 0 || !now.room.body(fish).isReady()) return false;
    const bool turns = isSideways(dir) && now.room.body(fish).left != (dir == dir_left);
    if (!now.room.move(fish, dir)) {
        if (turns) now.room.turn(fish);
        return false;
    }
    if (turns) now.room.face(fish, dir == dir_left);
    now.moves += letter;
    now.earlier.reset();
    return true;
}

void Game::wish(Wish wanted) {
    if (fishOf(wanted.letter) < 0 || isShowInCharge()) return;
    if (!show.isEmpty() && showCycles >= CYCLES_TO_NOTICE_A_SHOW) wanted.givesWay = false;
    wishes.push_back(wanted);
    decideWhoSteers();
}

void Game::activate(int fish) {
    if (now.room.isAtRest()) now.room.activate(fish);
}

// ---- Restarting, saving, loading and undo

void Game::restart() {
    request = Request::restart;
    keepsShow = false;
    carryOutRequest();
}

bool Game::level_action_restart() {
    note("level_action_restart");
    request = Request::restart;
    keepsShow = isShowRunning;
    return true;
}

// Restarts and loads wait until the script that asked for them has returned.
bool Game::carryOutRequest() {
    const Request wanted = std::exchange(request, Request::none);
    if (wanted == Request::none) return false;
    // A level that restarts or loads by itself does not wait for the player's save.
    if (isSavePending() && (now.room.isAtRest() || now.room.hasDeadFish())) writeSave();
    if (!keepsShow) show.clear();
    wishes.clear();
    // A show explains what it does: its own restart doesn't cut it off in the middle of a sentence.
    const auto begun = keepsShow ? lines.playing() : std::vector<Talk::Playing>{};
    return guard([&] {
        if (wanted == Request::restart) begin(attempts + 1, task.seed + 1);
        else restore(*showSave);
        owesLoad = wanted == Request::restart;
        lines.finish(begun);
    });
}

Save Game::makeSave() {
    Save save{.level = task.codename, .moves = now.moves, .models = "", .faces = "", .seed = task.seed};
    save.cycles = std::min(now.cycles, MAX_SAVED_NUMBER);
    for (const Body& body : now.room.bodies()) save.faces += body.left ? 'l' : 'r';
    now.level->script_save();
    save.models = std::exchange(savedModels, "");
    return save;
}

void Game::restore(const Save& save) {
    if (save.level != task.codename) throw ScriptError("the saved game belongs to another level");
    begin(attempts, save.seed, [&] {
        now.cycles = save.cycles;
        replay(save.moves);
        for (size_t i = 0; i < now.room.bodies().size() && i < save.faces.size(); ++i)
            now.room.face(static_cast<int>(i), save.faces[i] == 'l');
        now.level->saved_moves = save.moves;
        now.level->script_load();
        now.level->saved_models = save.models;
        now.level->script_loadState();
        now.storedMoves = std::string::npos;  // the new history begins with the loaded game itself
    });
}

// Brings the fresh room to the state after these moves.
void Game::replay(const std::string& moves) {
    const auto settle = [&] {
        do now.room.nextRound();
        while (!now.room.isAtRest());
    };
    settle();
    for (const char letter : moves) {
        if (!swim(letter)) throw ScriptError("the saved moves do not fit this room");
        settle();
    }
}

// It does not wait for a move that has to wait itself.
bool Game::isSaveDue() const {
    if (!now.movesBeforeSave) return false;
    return *now.movesBeforeSave == 0 || wishes.empty() || !takesMoves() || !isFree(wishes.front().letter);
}

void Game::writeSave() {
    now.movesBeforeSave.reset();
    hasRefused = now.room.hasDeadFish();
    if (hasRefused) return;
    guard([&] {
        hasSaved = session.files.write(saveFile(task.codename), makeSave().toText());
        if (!hasSaved) print("The game could not be saved.");
    });
}

bool Game::hasSavedGame() const { return session.files.exists(saveFile(task.codename)); }

void Game::load() {
    const std::string file = saveFile(task.codename);
    const auto text = session.files.read(file);
    if (!text) return print(file + ": this file cannot be read");
    try {
        restore(Save::fromText(*text, file));
        show.clear();
        wishes.clear();
    } catch (const std::exception& error) {
        print("The saved game cannot be loaded: " + std::string(error.what()));
    }
}

bool Game::level_action_save() {
    if (!now.room.isAtRest()) return false;
    note("level_action_save");
    showSave = makeSave();
    return true;
}

bool Game::level_action_load() {
    note("level_action_load");
    if (!showSave) return true;
    request = Request::load;
    keepsShow = isShowRunning;
    return true;
}

// After a restart or a load, the first step leads back to the attempt before.
void Game::stepBack(int steps) {
    if (now.earlier) {
        if (steps < 0) return;  // nothing has been undone in this attempt
        *now.level->undo = *std::exchange(now.earlier, std::nullopt);
        now.level->undo->seen_restarts = attempts;
    }
    const std::string before = now.moves;
    guard([&] { now.level->script_loadUndo(before, steps); });
    if (steps < 0 && now.moves == before) return;  // there was nothing to redo
    show.clear();
    wishes.clear();
}

void Game::endStepping() {
    guard([&] { now.level->script_loadFinalUndo(); });
}

void Game::game_planAction(Action action) {
    Stage::game_planAction(std::move(action));
    now.movesPlannedBy = now.moves.size() + (now.storedMoves == now.moves.size());
}

// The next cycle begins a round in the loaded state. After an undo, the plan goes on if that state was stored with all
// of it. A redo or a load leads to a state with a plan of its own.
void Game::level_load(const std::string& moves) {
    note("level_load", moves);
    const bool isUndo = now.storedMoves != std::string::npos && moves.size() <= now.moves.size();
    if (!isUndo || moves.size() < now.movesPlannedBy) game_killPlan();
    now.moves = moves;
    now.storedMoves = moves.size();
    now.farewell.reset();
    now.canCallOffMove = now.hasKnocked = now.keepsLastState = false;
    now.movesBeforeSave.reset();
    now.roundCycle = ROUND_CYCLES - 1;
    lines.endLoops();
}

void Game::game_killPlan() {
    Stage::game_killPlan();
    if (now.onPlanDropped) now.onPlanDropped();
}

// ---- What the level asks for

bool Game::level_action_move(char letter) {
    if (now.roundCycle != 0 || !now.room.isAtRest()) return false;
    note("level_action_move", std::string_view(&letter, 1));
    const int fish = fishOf(letter), dir = dirOf(letter);
    if (fish < 0 || !now.room.body(fish).isReady()) return true;
    if (isSideways(dir) && now.room.body(fish).left != (dir == dir_left)) now.room.turn(fish);
    else swim(letter);
    return true;
}

void Game::level_planShow(Action action) {
    note("level_planShow");
    if (show.isEmpty()) {
        moveEndsShow = owesLoad = false;
        showCycles = 0;
    }
    show.add(std::move(action));
}

void Game::level_letMoveEndShow() {
    note("level_letMoveEndShow");
    moveEndsShow = true;
}

void Game::level_newDemo(const std::string& script) {
    note("level_newDemo", script);
    now.wantedDemo = script;
}

void Game::level_createRoom(int width, int height, const std::string& picture) {
    note("level_createRoom", width, height, picture);
    now.room = Room(width, height);
    now.background = now.firstBackground = picture;
}

void Game::game_setRoomWaves(double amplitude, double period, double speed) {
    note("game_setRoomWaves", amplitude, period, speed);
}

int Game::game_addModel(const std::string& kind, int x, int y, const std::string& shape) {
    struct Sort {
        Kind kind;
        bool extra = false;
    };
    static const std::map<std::string, Sort> kinds = {{"item_fixed", {Kind::fixed}},
                                                      {"item_light", {Kind::light}},
                                                      {"item_heavy", {Kind::heavy}},
                                                      {"output_left", {Kind::outputLeft}},
                                                      {"fish_small", {Kind::smallFish}},
                                                      {"fish_big", {Kind::bigFish}},
                                                      {"fish_extra-wxyz", {Kind::smallFish, true}},
                                                      {"fish_EXTRA-WXYZ", {Kind::bigFish, true}}};
    const auto known = kinds.find(kind);
    if (known == kinds.end()) throw ScriptError("there is no kind of model called " + kind);
    note("game_addModel", kind, x, y, shape);
    now.pictures.emplace_back();
    return now.room.add(known->second.kind, x, y, shape, known->second.extra);
}

void Game::game_addDecor(const std::string& kind, int model1, int model2, int x1, int y1, int x2, int y2) {
    if (kind != "rope") throw ScriptError("there is no kind of decoration called " + kind);
    const auto end = [&](int model, double x, double y) {
        if (model < 0 || model >= std::ssize(now.pictures)) throw ScriptError("a rope needs a model at each end");
        return Rope::End{model, {x, y}};
    };
    note("game_addDecor", kind, model1, model2, x1, y1, x2, y2);
    now.ropes.push_back({end(model1, x1, y1), end(model2, x2, y2)});
}

void Game::model_addAnim(int model, const std::string& anim, const std::string& picture, std::optional<int> lookDir) {
    note("model_addAnim", model, anim, picture, lookDir.value_or(LOOK_LEFT));
    std::string& file = now.pictures.at(static_cast<size_t>(model)).file;
    if (anim == USUAL_ANIM && file.empty()) file = picture;
}

void Game::model_runAnim(int model, std::string_view anim, int phase) {
    if (picture(model).anim != anim) showPhase("model_runAnim", model, anim, phase);
}

void Game::model_setAnim(int model, std::string_view anim, int phase) {
    if (picture(model).anim != anim || picture(model).phase != phase) showPhase("model_setAnim", model, anim, phase);
}

void Game::showPhase(const char* operation, int model, std::string_view anim, int phase) {
    note(operation, model, anim, phase);
    Picture& shown = now.pictures.at(static_cast<size_t>(model));
    shown.anim = anim;
    shown.phase = phase;
}

void Game::model_useSpecialAnim(int model, std::string_view anim, int phase) {
    Picture& shown = now.pictures.at(static_cast<size_t>(model));
    if (shown.head == anim && shown.headPhase == phase) return;
    note("model_useSpecialAnim", model, anim, phase);
    shown.head = anim;
    shown.headPhase = phase;
}

void Game::model_setEffect(int model, std::string_view effect) {
    note("model_setEffect", model, effect);
    now.pictures.at(static_cast<size_t>(model)).effect = effect;
}

void Game::model_setViewShift(int model, int x, int y) {
    if (picture(model).shift != Cell{x, y}) note("model_setViewShift", model, x, y);
    now.pictures.at(static_cast<size_t>(model)).shift = {x, y};
}

std::string_view Game::model_getAction(int model) {
    const Body& body = now.room.body(model);
    switch (body.dir) {
        case dir_up: return "move_up";
        case dir_down: return "move_down";
        case dir_left: return "move_left";
        case dir_right: return "move_right";
        default: break;
    }
    if (body.turning) return "turn";
    if (body.activated) return "activate";
    return body.busy ? "busy" : "rest";
}

std::string_view Game::model_getState(int model) {
    const Body& body = now.room.body(model);
    if (body.leaving) return "goout";
    if (lines.isTalking(model)) return "talking";
    return body.pushing ? "pushing" : "normal";
}

bool Game::model_isAtBorder(int model) {
    const Body& body = now.room.body(model);
    return body.x <= 0 || body.y <= 0 || body.x + body.w >= now.room.width() || body.y + body.h >= now.room.height();
}

void Game::model_setGoal(int model, std::string_view goal) {
    static const std::map<std::string, Goal, std::less<>> goals = {
        {"goal_escape", Goal::escape}, {"goal_alive", Goal::alive}, {"goal_out", Goal::out}};
    const auto known = goals.find(goal);
    if (known == goals.end()) throw ScriptError("there is no goal called " + std::string(goal));
    note("model_setGoal", model, goal);
    now.room.setGoal(model, known->second);
}

void Game::model_change_turnSide(int model) {
    note("model_change_turnSide", model);
    now.room.face(model, !now.room.body(model).left);
}

void Game::model_setBusy(int model, bool busy) {
    note("model_setBusy", model, busy);
    now.room.setBusy(model, busy);
}

void Game::model_change_setLocation(int model, int x, int y) {
    note("model_change_setLocation", model, x, y);
    now.room.place(model, x, y);
}

// Only what is not as usual is written down: it is stored for every model with every move.
Value Game::model_getExtraParams(int model) {
    const Body& body = now.room.body(model);
    const Picture& shown = picture(model);
    Value::Table params;
    if (!body.alive) params["alive"] = false;
    if (body.out) params["out"] = true;
    if (body.busy) params["busy"] = true;
    if (shown.anim != USUAL_ANIM) params["anim"] = shown.anim;
    if (shown.phase != 0) params["phase"] = shown.phase;
    if (!shown.effect.empty()) params["effect"] = shown.effect;
    if (shown.shift.x != 0) params["shiftX"] = shown.shift.x;
    if (shown.shift.y != 0) params["shiftY"] = shown.shift.y;
    return params;
}

void Game::model_change_setExtraParams(int model, const Value& params) {
    const auto flag = [&](const char* name, bool usual) { return static_cast<bool>(entry(params, name, usual)); };
    const bool alive = flag("alive", true), out = flag("out", false), busy = flag("busy", false);
    note("model_change_setExtraParams", model, alive, out, busy);
    const Body& body = now.room.body(model);
    if (body.alive != alive || body.out != out || body.leaving) now.room.setLife(model, alive, out);
    now.room.setBusy(model, busy);
    model_setAnim(model, entry(params, "anim", USUAL_ANIM).text(), entry(params, "phase", 0));
    if (const Value effect = entry(params, "effect", ""); effect.text() != picture(model).effect)
        model_setEffect(model, effect.text());
    model_setViewShift(model, entry(params, "shiftX", 0), entry(params, "shiftY", 0));
}

Value Game::game_getExtraParams() {
    return Value::Table{{"bg", now.background}, {"shiftX", now.screenShift.x}, {"shiftY", now.screenShift.y}};
}

void Game::game_change_setExtraParams(const Value& params) {
    game_changeBg(entry(params, "bg", now.firstBackground).text());
    game_setScreenShift(entry(params, "shiftX", 0).number(), entry(params, "shiftY", 0).number());
}

void Game::game_changeBg(const std::string& picture) {
    if (picture != now.background) note("game_changeBg", picture);
    now.background = picture;
}

void Game::game_setScreenShift(double x, double y) {
    if (now.screenShift != Pixels{x, y}) note("game_setScreenShift", x, y);
    now.screenShift = {x, y};
}

void Game::game_setFastFalling(bool fast) {
    if (fast != now.fallsFast) note("game_setFastFalling", fast);
    now.fallsFast = fast;
}

void Game::game_checkActive() {
    note("game_checkActive");
    now.wantsActiveCheck = true;
}
