// Saving, loading, undo and redo: the fields of all models as text, and the store of undo states.
#include "script/share/prog_save.h"

#include <algorithm>
#include <utility>

#include "script/level_funcs.h"

namespace {

// So many stored states may replace one another before the next one takes a slot of its own.
constexpr int UNDO_MAX_OVERWRITES = 10;

// The fields that hold the host's part of the state: of each model, and in the first model that of the room.
constexpr const char *EXTRA_PARAMS = "__extra_params", *ROOM_PARAMS = "__room_params";

using Models = std::vector<std::unique_ptr<Model>>;

std::string saveModels(const Models& models) {
    ValueWriter writer;
    writer.beginTable();
    for (const auto& model : models) {
        writer.key(model->index);
        model->saveFields(writer);
    }
    writer.endTable();
    return writer.text();
}

// Reads everything before it changes anything, so a damaged text leaves the models as they are.
void restoreModels(const Models& models, const std::string& text) {
    const Value saved = readValue(text);
    for (const auto& [key, fields] : saved.allPlaces()) fields.allPlaces();
    for (const auto& model : models)
        if (saved.has(model->index)) model->restoreFields(saved[model->index]);
}

void checkNumbers(const Value& value) {
    if (value.holds<Value::Table>()) {
        for (const auto& [key, entry] : value.allPlaces()) checkNumbers(entry);
    } else if (value.holds<int>() || value.holds<double>()) {
        if (value > MAX_SAVED_NUMBER || value < -MAX_SAVED_NUMBER)
            throw ScriptError("a number is too large for a saved game");
    }
}

}  // namespace

Phrases::Text Phrases::shorten(const std::string& text) {
    Text shortened;
    for (size_t from = 0, end = 0; from < text.size(); from = end) {
        end = std::min(text.find(',', from), text.size() - 1) + 1;
        const auto [phrase, isNew] = numbers.try_emplace(text.substr(from, end - from), std::ssize(phrases));
        if (isNew) phrases.push_back(&phrase->first);
        shortened.push_back(phrase->second);
    }
    return shortened;
}

std::string Phrases::write(const Text& text) const {
    std::string written;
    for (const int number : text) written += *phrases[static_cast<size_t>(number)];
    return written;
}

// What the plan is still to end, as it is now.
std::vector<std::pair<Value*, Value>> Level::heldByPlan() {
    std::vector<std::pair<Value*, Value>> held;
    for (Model* fish : toBeFreed)
        held.emplace_back(&fish->field(EXTRA_PARAMS)["busy"], host->model_getExtraParams(fish->index)["busy"]);
    if (dialogField) held.emplace_back(dialogField, *dialogField);
    for (const auto& [field, value] : toBeReset) held.emplace_back(field, *field);
    return held;
}

// The state as it would be without the plan, which no load brings back.
std::string Level::writeState() {
    for (const auto& model : modelsTable) model->field(EXTRA_PARAMS) = host->model_getExtraParams(model->index);
    modelsTable.at(0)->field(ROOM_PARAMS) = host->game_getExtraParams();
    const auto held = heldByPlan();
    for (Model* fish : toBeFreed) fish->field(EXTRA_PARAMS)["busy"] = false;
    if (dialogField) *dialogField = 0;
    for (const auto& [field, value] : toBeReset) *field = value;
    std::string text = saveModels(modelsTable);
    for (const auto& [field, value] : held) *field = value;
    return text;
}

void Level::restoreExtraParams() {
    for (const auto& model : modelsTable) host->model_change_setExtraParams(model->index, model->field(EXTRA_PARAMS));
    host->game_change_setExtraParams(modelsTable.at(0)->field(ROOM_PARAMS));
}

UndoState Level::collectState(const std::string& moves) {
    for (const auto& model : modelsTable) {
        const Cell loc = model->getLoc();
        model->X = loc.x;
        model->Y = loc.y;
        model->lookLeft = model->isLeft();
    }
    return {moves, undo->phrases->shorten(writeState()), host->game_getBg()};
}

void Level::applyState(const UndoState& state) {
    host->level_load(state.moves);
    host->game_changeBg(state.bg);
    const auto held = heldByPlan();  // nothing, if the plan has been dropped
    restoreModels(modelsTable, undo->phrases->write(state.serialized));
    for (const auto& [field, value] : held) *field = value;
    for (const auto& model : modelsTable) {
        host->model_change_setLocation(model->index, model->X, model->Y);
        if (model->lookLeft != model->isLeft()) model->change_turnSide();
    }
    restoreExtraParams();
    justRestored = Restored::byUndo;
}

void Level::script_save() {
    const std::string models = writeState();
    checkNumbers(readValue(models));  // what could not be loaded must not replace a good save
    host->level_save(models);
}

void Level::script_load() {
    if (!saved_moves) throw ScriptError("global variable 'saved_moves' is not set");
    host->level_load(*saved_moves);
}

void Level::script_loadState() {
    undo->seen_restarts.reset();
    if (!saved_models) throw ScriptError("global variable 'saved_models' is not set");
    checkNumbers(readValue(*saved_models));
    restoreModels(modelsTable, *saved_models);
    restoreExtraParams();
    justRestored = Restored::byLoad;
}

void Level::script_saveUndo(const std::string& moves, bool keepLast) {
    if (undo->seen_restarts != getRestartCount()) {
        undo->seen_restarts = getRestartCount();
        undo->num_overwrites = -1;
        undo->index = 0;
        undo->stack.clear();
        undo->phrases = std::make_shared<Phrases>();
    }
    const auto top = undo->stack.find(undo->index - 1);
    if (top != undo->stack.end() && top->second->moves == moves) return;

    if (keepLast) undo->num_overwrites = 0;
    if (undo->index == 0) undo->num_overwrites = -1;
    if (undo->num_overwrites > 0) {
        --undo->index;
        --undo->num_overwrites;
    } else {
        undo->num_overwrites = undo->num_overwrites == 0 ? UNDO_MAX_OVERWRITES : 0;
    }
    undo->stack[undo->index++] = std::make_shared<UndoState>(collectState(moves));
    // No redo reaches a future that was given up.
    undo->stack.erase(undo->index);
    undo->stack.erase(undo->index + 1);
}

void Level::script_loadUndo(const std::string& lastMoves, int steps) {
    if (undo->hold > 0) {
        --undo->hold;
        return;
    }
    if (undo->hold < 0) undo->hold = 2;

    const auto top = undo->stack.find(undo->index - 1);
    const bool isAtTop = top != undo->stack.end() && top->second->moves == lastMoves;
    const auto target = undo->stack.find((isAtTop ? undo->index - 1 : undo->index) - steps);
    if (target == undo->stack.end()) return;
    undo->index = target->first + 1;
    undo->num_overwrites = 0;
    undo->seen_restarts = getRestartCount();
    undo->stepped = true;
    applyState(*target->second);
}

void Level::script_loadFinalUndo() {
    undo->hold = -1;
    if (!std::exchange(undo->stepped, false)) return;
    if (const auto top = undo->stack.find(undo->index - 1); top != undo->stack.end()) applyState(*top->second);
}
