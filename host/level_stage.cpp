#include "host/level_stage.h"

#include <algorithm>

#include "host/moves.h"

static constexpr int MAX_PLAN_CALLS = 1000;  // in one cycle: a level may plan without end

LevelStage::Task taskFor(const World& world, const std::string& level) {
    const World::Node* node = world.find(level);
    if (!node) throw ScriptError("there is no level called " + level);
    const auto file = script::levelFiles().find(node->datafile);
    if (file == script::levelFiles().end()) throw ScriptError(level + ": there is no level at " + node->datafile);
    return {.codename = level, .file = file->second, .depth = node->depth};
}

static std::string saveFile(const std::string& codename) { return "saves/" + codename + ".txt"; }

// ---- Attempts

void LevelStage::begin(int number, unsigned seed, const std::function<void()>& restore) {
    Attempt before = std::exchange(now, {.number = number, .seed = seed});
    Scene sceneBefore = std::exchange(scene, {});
    const auto playingBefore = lines.exchangePlaying({});
    ActionQueue planBefore = std::exchange(plan, {});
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
        scene = std::move(sceneBefore);
        lines.exchangePlaying(playingBefore);
        plan = std::move(planBefore);
        throw;
    }
}

// For a step back out of the new attempt. One that was left without a move hands on what it had kept itself.
void LevelStage::keepHistory(const Attempt& before) {
    const auto hasMove = [](const auto& slot) { return !slot.second->moves.empty(); };
    const auto keep = [&](const UndoStore& history) {
        if (!now.earlier && std::ranges::any_of(history.stack, hasMove)) now.earlier = history;
    };
    if (before.earlier) keep(*before.earlier);
    keep(*before.level->undo);
}

bool LevelStage::guard(const std::function<void()>& script) {
    try {
        script();
        return true;
    } catch (const std::exception& error) {
        ++errors;
        print(task.codename + ": " + error.what());
        return false;
    }
}

// ---- Cycles and rounds

bool LevelStage::passesToNewRound() {
    now.roundCycle = isFallingFast() ? 0 : (now.roundCycle + 1) % ROUND_CYCLES;
    return now.roundCycle == 0;
}

void LevelStage::nextRound() {
    scene.room.nextRound();
    if (room().isAtRest()) storeUndoState();
}

void LevelStage::update() {
    guard([&] { now.level->script_update(); });
    ++now.cycles;
}

bool LevelStage::makeMove(char letter) {
    if (!swim(scene.room, letter)) return false;
    now.moves += letter;
    now.earlier.reset();
    giveUpFuture();
    return true;
}

void LevelStage::giveUpFuture() {
    auto& states = now.level->undo->stack;
    states.erase(states.lower_bound(now.level->undo->index), states.end());
}

void LevelStage::callOffMove() {
    scene.room.callOffMove();
    now.moves.pop_back();
}

// ---- The plan

void LevelStage::game_planAction(Action action) {
    if (!game_isPlanning()) now.heard.beginTalk();
    Stage::game_planAction(std::move(action));
    const bool isStateStored = now.storedMoves == now.moves.size();  // and so without this action
    now.movesWithPlan = isStateStored ? now.moves.size() + 1 : now.moves.size();
}

void LevelStage::game_killPlan() {
    Stage::game_killPlan();
    if (now.onPlanDropped) now.onPlanDropped();
}

// A death is always news.
bool LevelStage::passesOver(const std::string& line, bool dialogue) {
    return dialogue && now.heard.passesOver(line, now.cycles, room().hasDeadFish());
}

// A talk that is passed over leaves no pauses: the plan goes on until somebody speaks.
void LevelStage::callPlan() {
    guard([&] {
        int calls = 0;
        do plan.callHead();
        while (++calls < MAX_PLAN_CALLS && now.heard.passesOverPause() && game_isPlanning() && !dialog_isDialog());
    });
}

void LevelStage::level_newDemo(const std::string& script) {
    note("level_newDemo", script);
    now.wantedDemo = script;
}

std::string LevelStage::takeDemo() {
    const std::string film = std::exchange(now.wantedDemo, "");
    const bool isNew = !film.empty() && std::exchange(filmsShown[film], now.number) != now.number;
    return isNew ? film : "";
}

// ---- Saved games

Save LevelStage::makeSave() {
    Save save{.level = task.codename, .moves = now.moves, .models = "", .faces = "", .seed = now.seed};
    save.cycles = std::min(now.cycles, MAX_SAVED_NUMBER);
    for (const Body& body : room().bodies()) save.faces += body.left ? 'l' : 'r';
    now.level->script_save();
    save.models = std::exchange(savedModels, "");
    return save;
}

void LevelStage::restore(const Save& save) {
    if (save.level != task.codename) throw ScriptError("the saved game belongs to another level");
    begin(now.number, save.seed, [&] {
        now.cycles = save.cycles;
        replay(save.moves);
        for (size_t i = 0; i < room().bodies().size() && i < save.faces.size(); ++i)
            scene.room.face(static_cast<int>(i), save.faces[i] == 'l');
        now.level->saved_moves = save.moves;
        now.level->script_load();
        now.level->saved_models = save.models;
        now.level->script_loadState();
        now.storedMoves = std::string::npos;  // the new history begins with the loaded game itself
    });
}

// Brings the fresh room to the state after these moves.
void LevelStage::replay(const std::string& moves) {
    const auto settle = [&] {
        do scene.room.nextRound();
        while (!room().isAtRest());
    };
    settle();
    for (const char letter : moves) {
        if (!makeMove(letter)) throw ScriptError("the saved moves do not fit this room");
        settle();
    }
}

bool LevelStage::hasSavedGame() const { return session.files.exists(saveFile(task.codename)); }

bool LevelStage::writeSaved(const Save& save) {
    const bool isWritten = session.files.write(saveFile(task.codename), save.toText());
    if (!isWritten) print("The game could not be saved.");
    return isWritten;
}

bool LevelStage::loadSaved() {
    const std::string file = saveFile(task.codename);
    const auto text = session.files.read(file);
    try {
        if (text) restore(Save::fromText(*text, file));
        else print(file + ": this file cannot be read");
        return text.has_value();
    } catch (const std::exception& error) {
        print("The saved game cannot be loaded: " + std::string(error.what()));
        return false;
    }
}

// ---- Undo

// Each move has a state of its own: a step back takes back one.
void LevelStage::storeUndoState() {
    if (now.storedMoves == now.moves.size()) return;
    now.storedMoves = now.moves.size();
    guard([&] { now.level->script_saveUndo(now.moves, true); });
}

// After a restart or a load, the first step leads back to the attempt before.
char LevelStage::step(int steps) {
    const bool leavesAttempt = now.earlier.has_value();
    if (leavesAttempt) {
        if (steps < 0) return '\0';  // nothing has been undone in this attempt
        *now.level->undo = *std::exchange(now.earlier, std::nullopt);
        const auto before = std::exchange(now.level->undo->seen_restarts, now.number);
        for (auto& [film, attempt] : filmsShown)
            if (attempt == before) attempt = now.number;  // that attempt goes on as this one
        now.unfinished.clear();
        now.heard = {};
        now.movesWithPlan = std::string::npos;  // none of those states knows the new attempt's plan
    }
    const std::string before = now.moves;
    const bool wasUnderWay = now.storedMoves < before.size(), wasPlanning = game_isPlanning();
    guard([&] { now.level->script_loadUndo(before, steps); });
    if (now.moves == before) return '\0';
    now.heard.noteStep(now.cycles, wasPlanning && !game_isPlanning());
    if (leavesAttempt || before.size() != now.moves.size() + 1) return lastMove();
    if (wasUnderWay) now.unfinished += before.back();
    return before.back();
}

LevelStage::KeptGame LevelStage::keepGame() {
    storeUndoState();
    return {makeSave(), *now.level->undo};
}

void LevelStage::giveBack(const KeptGame& game) {
    restore(game.save);
    *now.level->undo = game.history;
    now.earlier.reset();
}

void LevelStage::putBehind(const KeptGame& game) {
    *now.level->undo = game.history;
    now.earlier.reset();
    now.storedMoves = now.movesWithPlan = std::string::npos;
    now.heard = {};
    storeUndoState();
}

void LevelStage::endStepping() {
    guard([&] { now.level->script_loadFinalUndo(); });
}

// The next cycle begins a round in the loaded state. After an undo or a redo, the plan goes on if the earlier of the
// two states was stored with all of it. A loaded game begins without one.
void LevelStage::level_load(const std::string& moves) {
    note("level_load", moves);
    const bool isStep = now.storedMoves != std::string::npos;
    if (!isStep || std::min(moves.size(), now.moves.size()) < now.movesWithPlan) game_killPlan();
    now.moves = moves;
    now.storedMoves = moves.size();
    now.roundCycle = ROUND_CYCLES - 1;
    lines.endLoops();
}
