// The framework: every level includes this file and nothing else of the system.
//
// A level is a folder script/<codename>/ with the room drawn in `models.h`, its behaviour in `code.cpp` and its
// lines in one file a language. Its class inherits all that the framework offers, listed here module by module.
//
// What has to be saved and undone is kept in fields of the models; base/value.h tells what a field can do.
//
// Never two random draws in one expression, as in `fish->planDialog(random(9), oneOf("a", 3))` or
// `random(3) - random(3)`: each compiler makes them in an order of its own, and a seed no longer tells what happens.
// Give the first one a name:
//
//     const int delay = random(9);
//     fish->planDialog(delay, oneOf("a", 3));
//
// Only &&, || and ?: keep the order, and so does a list in braces.
#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <random>
#include <string>
#include <vector>

#include "script/host.h"
#include "script/share/blackjokes.h"
#include "script/share/borejokes.h"
#include "script/share/level_creation.h"
#include "script/share/level_dialog.h"
#include "script/share/level_plan.h"
#include "script/share/prog_finder.h"
#include "script/share/prog_save.h"

// What a part of the room does in every game cycle.
using Update = std::function<void()>;

// One step of each countdown. One that has come to 0, or has been put below it, stays there.
template <class... Countdown>
void countDown(Countdown&... countdowns) {
    ((countdowns > 0 ? void(--countdowns) : void()), ...);
}

// One step of a wait. True, and no step, when nothing was left of it.
inline bool runsOut(Value& delay) {
    if (delay <= 0) return true;
    --delay;
    return false;
}

// What a level is opened with. The undo store of the attempt before lives on in the next one, and so do its
// lines: the host keeps them, and they are not read again.
struct Opening {
    Host& host;
    std::string codename;
    unsigned seed = 0;
    std::shared_ptr<UndoStore> undo = nullptr;
    std::shared_ptr<DialogState> dialogs = nullptr;
};

// The part of a level that is there before all its members, so that their initialisers may draw, read `pokus` and
// ask the host. The room and its models come later.
class LevelBase {
  public:
    LevelBase() = default;
    explicit LevelBase(const Opening& opening);

    Host* host = nullptr;
    std::string codename;

  protected:
    int pokus = 0;  // which attempt this is, from 1
    std::mt19937 generator;
};

class Level : public virtual LevelBase {
  public:
    virtual ~Level() = default;

    // The host's entry points. It sets saved_moves and saved_models before it lets a game be loaded.
    void script_update();
    void script_save();
    void script_load();
    void script_loadState();
    void script_saveUndo(const std::string& moves, bool keepLast);
    void script_loadUndo(const std::string& lastMoves, int steps);
    void script_loadFinalUndo();
    std::optional<std::string> saved_moves, saved_models;
    std::shared_ptr<UndoStore> undo;
    std::shared_ptr<DialogState> dialogs;

    // What the framework and the idle talk use by name; `models` sets them.
    Model *room = nullptr, *small = nullptr, *big = nullptr;

    // level_creation: the room and its models. Pictures lie in images/<codename>/.
    void createRoom(int width, int height, const std::string& picture);
    void setRoomWaves(double double_amp, double periode, double inv_speed);
    // A model from its drawing: a row of cells a line, "X" filled, "." free. With a picture, it shows that.
    // Kinds: "item_fixed", a wall; "item_light", an object; "item_heavy", one of steel; "fish_small" and "fish_big",
    // with "fish_extra-wxyz" and "fish_EXTRA-WXYZ" as a second pair; "output_left", a way out for whoever swims left
    // into it.
    Model* addModel(const std::string& kind, int x, int y, std::string_view drawing);
    Model* addModel(const std::string& kind, int x, int y, const std::string& picture, std::string_view drawing);
    // One of the two fish, of the usual shape and with the usual pictures.
    Model* addFish(const std::string& kind, int x, int y, int lookDir);
    void addItemAnim(Model* model, const std::string& picture);
    void addHeadAnim(Model* model, const std::string& directory, const std::string& anim, const std::string& phase);
    void addFishAnim(Model* model, int lookDir, const std::string& directory);
    // getModelsTable()[i] is the Model* with that index, or a script error when there is none.
    const ModelList& getModelsTable() const { return allModels; }
    const ModelList& getUnitTable() const { return unitTable; }  // the fish alone, in the order of their making
    std::vector<Model*> modelsFrom(const Model* first, int count) const;  // so many that were made one after another
    void setBackground(const std::string& picture) { host->game_changeBg(picturePath(picture)); }
    // A model's setEffect takes "none", "invisible", "reverse" for a picture turned left to right, "mirror" for one
    // that shows the fish in front of it, and "zx" for the stripes of an old computer that is loading its tape.

    // level_plan: chance, tables, options, and timed actions
    int random(int limit);            // 0 to limit - 1
    int randint(int start, int max);  // start to max
    bool chance(int percent) { return random(100) < percent; }
    // Two ways not to draw the same twice running: 0 to limit - 1, but in place of `last` a new draw, or `limit`.
    int randomExcept(int limit, int last);
    int randomOrSpare(int limit, int last);
    // One of several lines, each as likely as the others; or of those numbered from 0, "<line>0" and so on.
    std::string oneOf(std::initializer_list<const char*> lines);
    std::string oneOf(const char* line, int count) { return line + std::to_string(random(count)); }
    Value createArray(int size) const;
    bool isIn(const Value& item, const Value& table) const;
    bool isRange(double value, double min, double max) const { return min <= value && value <= max; }
    int countPairs(const Value& table) const { return static_cast<int>(table.keys().size()); }
    std::optional<std::string> optionsGetParam(const std::string& name) { return host->options_getParam(name); }
    double optionsGetAsInt(const std::string& name);
    void planTimeAction(double delay, std::function<void()> action) {
        ::planTimeAction(*host, delay, std::move(action));
    }
    void planDialog(int actor_index, double delay, const std::string& dialog, std::function<void()> action = {}) {
        ::planDialog(*host, actor_index, delay, dialog, std::move(action));
    }

    // The game's clock. It starts anew with every attempt, is saved and loaded with the game, and runs on through
    // an undo.
    int getCycles() const { return host->game_getCycles(); }
    bool isEvery(int cycles) const;
    bool isOddCycle() const { return !isEvery(2); }

    // level_dialog: further sets of lines; the level's own and those of the idle talk are loaded by themselves
    void dialogLoad(const std::string& prefix, const std::string& soundPrefix = "") {
        dialogs->dialogLoadOnce(prefix, soundPrefix);
    }

    // prog_compatible: conversations and the places of things
    bool no_dialog() { return !host->dialog_isDialog() && !host->game_isPlanning(); }
    bool isReady(const Model* fish) const { return fish->isAlive() && !fish->isOut(); }
    bool bothReady() const { return isReady(small) && isReady(big); }
    bool bothRest() const { return small->getAction() == "rest" && big->getAction() == "rest"; }
    // Both fish are ready and nobody talks or is about to: the moment for a remark.
    bool isQuiet() { return no_dialog() && bothReady(); }
    bool odd(double number) const;
    int getRestartCount() { return host->level_getRestartCounter(); }
    void addm(double time, const std::string& text) { small->planDialog(time, text); }
    void addv(double time, const std::string& text) { big->planDialog(time, text); }
    // The same with oneOf. The line is drawn after the delay, so that may be a draw too.
    void addmOneOf(double time, const char* line, int count) { addm(time, oneOf(line, count)); }
    void addvOneOf(double time, const char* line, int count) { addv(time, oneOf(line, count)); }
    void addmOneOf(double time, std::initializer_list<const char*> lines) { addm(time, oneOf(lines)); }
    void addvOneOf(double time, std::initializer_list<const char*> lines) { addv(time, oneOf(lines)); }
    void adddel(double time);
    // The plan may be dropped at any time: by a shout at the border, game_killPlan, an undo or a load. Then a dropped
    // planSet never happens, but the field of a planDialogSet line that has begun becomes 0, and a fish that a
    // dropped planBusy would have freed is free. Saved games and undo states hold them as 0 and as free. An undo or a
    // redo lets the plan go on if the earlier of the two states was stored with all of it; a planSet that has happened
    // since stays undone. A talk that is planned again after that, and that the player has just heard, is over in one
    // cycle, pauses and all.
    void planSet(Model* model, const std::string& variable_name, Value value);
    // A planSet for the step that ends something ("on the telephone", "don't disturb"), or that must not be left half
    // done: it happens even when it is dropped, and saved games and undo states hold it as done.
    void planReset(Model* model, const std::string& variable_name, Value value = 0);
    void planReset(Value& field, Value value);  // also for an element of a table in a field
    void planDialogSet(double time, const std::string& text, Value value, Model* model,
                       const std::string& variable_name);
    void planBusy(Model* model, bool value, double delay = 0);
    void tellThePlayer(Model* fish, double time, const std::string& text);  // it is busy, facing out, for this line
    bool isAnyMoving(const std::vector<Model*>& things) const;
    bool isAt(const Model* model, int x, int y) const { return model->X == x && model->Y == y; }
    int xdist(const Model* one, const Model* second) const;
    int ydist(const Model* one, const Model* second) const;
    int dist(const Model* one, const Model* second) const;
    bool look_at(const Model* fish, const Model* object) const;
    bool modelEquals(const Model* model, int x, int y) { return host->model_equals(model->index, x, y); }
    bool isWater(int x, int y) { return host->model_equals(-1, x, y); }

    // prog_goanim: animation strings such as "a0d?30-200S[stav],1a1R"
    void setanim(Model* model, const std::string& anim_string);
    void resetanim(Model* model);
    void goanim(Model* model);
    bool endanim(const Model* model) const;
    Update animated(Model* model, const std::string& anim_string);  // for a model that does nothing but this

    // prog_finder: the first step of a shortest way for a model to a cell
    int findDir(const Model* model, int destX, int destY) { return ::findDir(*host, model->index, destX, destY); }

    // prog_save: true in the first cycle after an undo, a redo or a load. Fields, phases, effects, shifts and the
    // background are back by then, and looping sounds have ended; music, loops and captured state are the level's.
    bool isRestored() const { return restored != Restored::no; }
    bool isUndone() const { return restored == Restored::byUndo; }  // or redone; not loaded

    // Death remarks: a level may put a function of its own here, or {} for none, and the standard one back later.
    std::function<void()> stdBlackJoke;

  protected:
    // What a level defines: its room, and what its parts do in every cycle, in the order of the list.
    virtual void models() = 0;
    virtual std::vector<Update> prog_init() = 0;

    // Runs a level's parts in the order that all levels share.
    void init(const Opening& opening);

  private:
    enum class Restored { no, byLoad, byUndo };

    std::unique_ptr<Model> createObject(int model_index) const;
    void initModels();
    void prog_update();
    void updateModels();
    void animateUnits();
    void animateHead(Model* fish);
    void loadFonts();
    void borderShoutLoad();
    void borderShout();
    void shout(Model* fish);
    void stdBublesLoad();
    void stdBubles();
    void endDialogSet();
    void tidyUpPlan();
    std::string writeState();
    std::vector<std::pair<Value*, Value>> heldByPlan();
    void restoreExtraParams();
    UndoState collectState(const std::string& moves);
    void applyState(const UndoState& state);

    std::string picturePath(const std::string& picture) const;
    std::vector<std::string> pictureSequence(const std::string& first) const;

    std::vector<std::unique_ptr<Model>> modelsTable;
    ModelList allModels, unitTable;
    std::vector<Update> update_table;
    std::optional<BoreJokes> borejokes;
    std::optional<BlackJokes> blackjokes;
    bool wasRestart = true;
    Restored justRestored = Restored::no, restored = Restored::no;  // since the last cycle began; before it began
    Value* dialogField = nullptr;                                   // of the planDialogSet line that is being spoken
    std::vector<Model*> toBeFreed;                    // one entry for each planBusy that is still to free a fish
    std::vector<std::pair<Value*, Value>> toBeReset;  // the field and the value of each planReset to come
};

// The last line of every level's code. `prepare` sees the level before its room is built.
template <class L>
std::unique_ptr<Level> openLevel(const Opening& opening, const std::function<void(L&)>& prepare = {}) {
    struct Opened final : L {
        explicit Opened(const Opening& opening) : LevelBase(opening) {}
        using Level::init;
    };
    auto level = std::make_unique<Opened>(opening);
    if (prepare) prepare(*level);
    level->init(opening);
    return level;
}
