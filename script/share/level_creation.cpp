// Building a room: the room itself, its models, and the pictures of objects and fish.
#include "script/share/level_creation.h"

#include <algorithm>

#include "script/level_funcs.h"

// Fields lie in a map sorted by name, so the same state is written in the same order. Merely
// asking for a field creates its entry, as the references at the end of Model do; such entries
// without a value are left out.
void Model::saveFields(ValueWriter& writer) const {
    writer.beginTable();
    for (const auto& [name, value] : fields) {
        if (!value.isSet()) continue;
        writer.key(name);
        writer.value(value);
    }
    writer.endTable();
}

// Values are assigned into the entries that exist, and the map is not replaced. Members like afaze
// and X, and the references that level code keeps from field(), point into these entries and would
// dangle if the map were cleared. Keys that are not strings are passed over.
void Model::restoreFields(const Value& saved) {
    for (const auto& [key, value] : saved.allPlaces())
        if (const auto* name = std::get_if<std::string>(&key)) fields[*name] = value;
}

// The overlay is silently dropped for a dead model and for one that is busy, turning or being
// activated. animateHead counts on this and does not check for a turn itself.
void Model::useSpecialAnim(std::string_view anim, int phase) {
    const std::string_view action = getAction();
    if (action != "busy" && action != "turn" && action != "activate" && isAlive())
        host.model_useSpecialAnim(index, anim, phase);
}

void Model::planDialog(double delay, const std::string& line, std::function<void()> action) {
    ::planDialog(host, index, delay, line, std::move(action));
}

// The test is made on signed numbers, before the cast: -1 would otherwise become a huge index.
// With three models, 0 to 2 are valid and 3 throws.
Model* ModelList::operator[](int number) const {
    if (number < 0 || number >= std::ssize(models)) throw ScriptError("there is no model " + std::to_string(number));
    return models[static_cast<size_t>(number)];
}

void Level::createRoom(int width, int height, const std::string& picture) {
    host->level_createRoom(width, height, picturePath(picture));
    host->sound_addSound("impact_light", "sound/share/sp-impact_light_00.ogg");
    host->sound_addSound("impact_light", "sound/share/sp-impact_light_01.ogg");
    host->sound_addSound("impact_heavy", "sound/share/sp-impact_heavy_00.ogg");
    host->sound_addSound("impact_heavy", "sound/share/sp-impact_heavy_01.ogg");
    host->sound_addSound("dead_small", "sound/share/sp-dead_small.ogg");
    host->sound_addSound("dead_big", "sound/share/sp-dead_big.ogg");
}

// The host takes the plain amplitude and the speed, so the first value is halved and the last
// inverted: 10, 100, 5 is passed on as 5, 100, 0.2. inv_speed must not be 0.
void Level::setRoomWaves(double double_amp, double periode, double inv_speed) {
    host->game_setRoomWaves(double_amp / 2, periode, 1 / inv_speed);
}

// The shape passed on ends with a line break: both "\nXX\nX" and "XX\nX" become "XX\nX\n".
Model* Level::addModel(const std::string& kind, int x, int y, std::string_view drawing) {
    if (drawing.starts_with('\n')) drawing.remove_prefix(1);  // a drawing begins below its opening quote
    std::string shape(drawing);
    if (!shape.ends_with('\n')) shape += '\n';
    const int index = host->game_addModel(kind, x, y, shape);
    // modelsTable owns the record, while allModels and the caller get a bare pointer. That pointer
    // stays good when the table grows, since the record itself does not move. Models must enter
    // allModels in the order of the host's indices, because modelsFrom uses an index as a position
    // there.
    Model* model = modelsTable.emplace_back(createObject(index)).get();
    allModels.add(model);
    return model;
}

std::unique_ptr<Model> Level::createObject(int model_index) const {
    return std::make_unique<Model>(*host, model_index);
}

Model* Level::addModel(const std::string& kind, int x, int y, const std::string& picture, std::string_view drawing) {
    Model* model = addModel(kind, x, y, drawing);
    addItemAnim(model, picturePath(picture));
    return model;
}

// Any kind other than "fish_small" gets the body of four by two cells and the big fish's pictures.
Model* Level::addFish(const std::string& kind, int x, int y, int lookDir) {
    const bool isSmall = kind == "fish_small";
    Model* fish = addModel(kind, x, y, isSmall ? "XXX" : "XXXX\nXXXX");
    addFishAnim(fish, lookDir, isSmall ? "images/fishes/small" : "images/fishes/big");
    return fish;
}

// The row starts with the first model itself. A count that runs past the last model ends in the
// ScriptError of ModelList; a count of 0 gives an empty row.
std::vector<Model*> Level::modelsFrom(const Model* first, int count) const {
    std::vector<Model*> row;
    for (int i = 0; i < count; ++i) row.push_back(allModels[first->index + i]);
    return row;
}

std::string Level::picturePath(const std::string& picture) const { return "images/" + codename + "/" + picture; }

// A picture named ..._00.png is followed by ..._01.png and so on, as far as there are files.
std::vector<std::string> Level::pictureSequence(const std::string& first) const {
    // The first picture is taken without a look whether its file exists; only its followers are
    // checked.
    std::vector<std::string> sequence{first};
    if (!first.ends_with("_00.png")) return sequence;
    // Cuts off "00.png", six characters, and keeps the underscore: "box_00.png" leaves "box_",
    // from which "box_01.png" is made.
    const std::string base = first.substr(0, first.size() - 6);
    for (int n = 1;; ++n) {
        const std::string next = base + (n < 10 ? "0" : "") + std::to_string(n) + ".png";
        // The first gap ends the sequence: with 00, 01 and 03 on disk, only 00 and 01 are used.
        if (!host->file_exists(next)) return sequence;
        sequence.push_back(next);
    }
}

void Level::addItemAnim(Model* model, const std::string& picture) {
    for (const std::string& phase : pictureSequence(picture)) model->addAnim("default", phase);
    model->setAnim("default", 0);
}

// Only the left picture is looked for, and the right one is taken to be there as well. Without the
// left one neither side is added, and the level goes on after a warning.
void Level::addHeadAnim(Model* model, const std::string& directory, const std::string& anim, const std::string& phase) {
    const std::string left = directory + "/heads/left/head_" + phase + ".png";
    if (!host->file_exists(left)) {
        host->print("SCRIPT_WARNING head anim is not available\t" + anim + "\t" + directory + "\t" + phase);
        return;
    }
    model->addAnim(anim, left);
    model->addAnim(anim, directory + "/heads/right/head_" + phase + ".png", LOOK_RIGHT);
}

void Level::addFishAnim(Model* model, int lookDir, const std::string& directory) {
    // From here on animateUnits moves the body and head of this fish in every cycle.
    unitTable.add(model);
    // Only a fish that faces left and is to look right is turned; a wish to look left changes
    // nothing.
    if (model->isLeft() && lookDir == LOOK_RIGHT) model->change_turnSide();
    model->setGoal("goal_escape");

    const auto addBody = [&](const std::string& anim, const std::string& first, bool backward = false) {
        std::vector<std::string> sequence = pictureSequence(directory + "/left/body_" + first + "_00.png");
        // Sinking shows the pictures of rising in reverse order.
        if (backward) std::reverse(sequence.begin(), sequence.end());
        for (const std::string& left : sequence) {
            model->addAnim(anim, left);
            // The 5 is the length of "/left": what follows it is put behind "/right", so
            // "small/left/body_rest_00.png" pairs with "small/right/body_rest_00.png".
            model->addAnim(anim, directory + "/right" + left.substr(directory.size() + 5), LOOK_RIGHT);
        }
    };
    addBody("skeleton", "skeleton");
    addBody("rest", "rest");
    addBody("vertical_up", "vertical");
    addBody("vertical_down", "vertical", true);
    addBody("swam", "swam");
    addBody("turn", "turn");
    addBody("talk", "talk");

    // animateHead draws its talking phase from 0 to 2, so this animation needs these three
    // pictures.
    for (const char* phase : {"talking_00", "talking_01", "talking_02"})
        addHeadAnim(model, directory, "head_talking", phase);
    addHeadAnim(model, directory, "head_pushing", "pushing");
    addHeadAnim(model, directory, "head_blink", "blink");
    for (const char* phase :
         {"talking_00", "pushing", "blink", "shock", "smile", "talking_01", "talking_02", "scowl_00", "scowl_01"})
        addHeadAnim(model, directory, "head_all", phase);
    model->runAnim("rest");
}
