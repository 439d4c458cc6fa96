// The everyday words of level code: planned fields and busy fish, and how models lie to one another.
#include <algorithm>
#include <cmath>
#include <cstdint>
#include <limits>
#include <utility>

#include "script/level_funcs.h"

bool Level::odd(double number) const { return std::fmod(number, 2) == 1; }

void Level::adddel(double time) {
    planTimeAction(time, [] {});
}

void Level::planSet(Model* model, const std::string& variable_name, Value value) {
    // The step keeps copies of the name and the value, and looks the field up only when it runs.
    planTimeAction(0, [=] { model->field(variable_name) = value; });
}

void Level::planReset(Model* model, const std::string& variable_name, Value value) {
    planReset(model->field(variable_name), std::move(value));
}

void Level::planReset(Value& field, Value value) {
    // The pair is stored outside the plan, so tidyUpPlan can still write the value if the step is
    // dropped. The field must live until then.
    toBeReset.emplace_back(&field, std::move(value));
    // The step takes the front pair rather than one of its own, which fits because steps run in
    // the order of planning.
    planTimeAction(0, [this] {
        *toBeReset.front().first = toBeReset.front().second;
        toBeReset.erase(toBeReset.begin());
    });
}

void Level::planDialogSet(double time, const std::string& text, Value value, Model* model,
                          const std::string& variable_name) {
    model->planDialog(time, text, [=, this] {
        dialogField = &model->field(variable_name);
        *dialogField = value;
    });
    planTimeAction(0, [this] { endDialogSet(); });
}

void Level::endDialogSet() {
    // The pointer is cleared as it is read, so a second call changes nothing.
    if (dialogField) *std::exchange(dialogField, nullptr) = 0;
}

void Level::planBusy(Model* model, bool value, double delay) {
    // Listed at planning time, not when the step runs, so tidyUpPlan frees the fish even if the
    // plan is dropped early.
    if (!value) toBeFreed.push_back(model);
    planTimeAction(delay, [=, this] {
        if (!value) toBeFreed.erase(toBeFreed.begin());  // steps come in the order in which they were planned
        model->setBusy(value);
    });
}

void Level::tellThePlayer(Model* fish, double time, const std::string& text) {
    planBusy(fish, true);
    fish->planDialog(time, text);
    planBusy(fish, false);
}

// Nothing that a dropped step was to end may go on for good.
void Level::tidyUpPlan() {
    endDialogSet();
    // Resets come after the dialog field's 0, so a field in both ends with its reset value; of
    // several resets of one field, the last planned wins.
    for (const auto& [field, value] : std::exchange(toBeReset, {})) *field = value;
    for (Model* fish : std::exchange(toBeFreed, {})) fish->setBusy(false);
}

bool Level::isAnyMoving(const std::vector<Model*>& things) const {
    return std::ranges::any_of(things, &Model::isMoving);
}

// The distance of two ranges of cells: 0 when they overlap, negative when the first lies before the second.
static int rangeDist(int64_t first, int firstSize, int64_t second, int secondSize) {
    const int64_t firstEnd = first + firstSize - 1, secondEnd = second + secondSize - 1;
    // Cells 2 to 4 against 7 to 8 give 4 - 7 = -3, and the other way round 7 - 4 = 3. Neighbours
    // without a gap give -1 or 1. The sums are 64 bits wide so that they cannot overflow before
    // the check below.
    const int64_t distance = firstEnd < second ? firstEnd - second : secondEnd < first ? first - secondEnd : 0;
    if (std::abs(distance) > std::numeric_limits<int>::max()) throw ScriptError("a number is too large");
    return static_cast<int>(distance);
}

int Level::xdist(const Model* one, const Model* second) const {
    return rangeDist(int(one->X), one->getW(), int(second->X), second->getW());
}

int Level::ydist(const Model* one, const Model* second) const {
    return rangeDist(int(one->Y), one->getH(), int(second->Y), second->getH());
}

// The larger gap counts: -3 across and 2 down give 3. Boxes that touch, even at a corner, are at
// 1, and only overlapping ones at 0.
int Level::dist(const Model* one, const Model* second) const {
    return std::max(std::abs(xdist(one, second)), std::abs(ydist(one, second)));
}

// Rows play no part, and an object that shares a column with the fish is not looked at, whichever
// way the fish faces.
bool Level::look_at(const Model* fish, const Model* object) const {
    const int dx = xdist(fish, object);
    return fish->isLeft() ? dx > 0 : dx < 0;
}
