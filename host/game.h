// A level being played: the room, its level script, the queues, and the player's moves, saves, undo and restarts.
#pragma once

#include <deque>
#include <memory>
#include <string>
#include <utility>

#include "host/room.h"
#include "host/save.h"
#include "host/stage.h"
#include "script/system.h"

class Game : public Stage {
  public:
    struct Task {
        std::string codename;
        script::LevelFile file;
        int depth = 1;
        unsigned seed = 0;
        int attempt = 1;
    };

    // Throws a ScriptError when the level cannot be loaded.
    Game(Session& session, Task task);

    // One game cycle. A fault in a script is told on the console and counted; the game goes on.
    void cycle();
    int scriptErrors() const { return errors; }

    // The player's commands. Moves are made one after another, as soon as the room takes them. A running show
    // takes none, unless its level lets a move end it. Saving waits for the moves before it and for the room to rest.
    void press(char letter) { wish({letter}); }
    // The same for a key. Whoever taps along has not seen a show coming: its first second takes no taps.
    void tap(char letter) { wish({letter, true}); }
    size_t movesToCome() const { return wishes.size(); }
    // Asked for a letter, or 0, whenever the room could take a move and none is waiting. It stands for a key held
    // down or a way to a click: nobody has chosen its moves one by one, so they give way to a show.
    std::function<char()> autopilot;
    void activate(int fish);
    void restart();
    void save() { now.movesBeforeSave = wishes.size(); }
    bool isSavePending() const { return now.movesBeforeSave.has_value(); }
    bool takeSaved() { return std::exchange(hasSaved, false); }      // true once for each game saved
    bool takeRefused() { return std::exchange(hasRefused, false); }  // and for each one refused, as a fish was dead
    bool hasSavedGame() const;
    void load();
    void stepBack(int steps);  // 1 undoes, -1 redoes
    void endStepping();

    const Room& room() const { return now.room; }
    const std::string& moves() const { return now.moves; }
    int cycles() const { return now.cycles; }
    int attempt() const { return attempts; }
    // Every goal is met and the fish have had their say.
    bool isFinished() const { return now.farewell == 0; }
    // The film that the level has asked for; taken once.
    std::string takeDemo() { return std::exchange(now.wantedDemo, ""); }
    int fishOf(char letter) const;  // the model that a move letter moves, or -1
    // Where there is a second pair of fish, the pairs take turns: it is theirs while the level holds the first busy.
    bool isExtraTurn() const;
    char letterOf(bool big, int dir) const;  // for the pair whose turn it is

    struct Picture {
        std::string file;  // the first of an object's pictures
        std::string anim, head, effect;
        int phase = 0, headPhase = 0;
        Cell shift{0, 0};  // drawn so many cells off its place
    };
    const Picture& picture(int model) const { return now.pictures.at(static_cast<size_t>(model)); }
    struct Pixels {  // CELL_PIXELS to a cell
        double x = 0, y = 0;
        bool operator==(const Pixels&) const = default;
    };
    struct Rope {
        struct End {
            int model;
            Pixels at;  // from the top left corner of the model
        } from, to;
    };
    const std::vector<Rope>& ropes() const { return now.ropes; }
    Pixels screenShift() const { return now.screenShift; }
    const std::string& background() const { return now.background; }
    bool isBackgroundChanged() const { return now.background != now.firstBackground; }
    // True once after the level has asked that the player be given a fish that is free.
    bool takeActiveCheck() { return std::exchange(now.wantsActiveCheck, false); }

    void level_createRoom(int width, int height, const std::string& picture) override;
    void game_setRoomWaves(double amplitude, double period, double speed) override;
    int game_addModel(const std::string& kind, int x, int y, const std::string& shape) override;
    void game_addDecor(const std::string& kind, int model1, int model2, int x1, int y1, int x2, int y2) override;
    bool model_equals(int model, int x, int y) override { return now.room.at(x, y) == model; }
    void model_addAnim(int model, const std::string& anim, const std::string& picture,
                       std::optional<int> lookDir) override;
    void model_runAnim(int model, std::string_view anim, int phase) override;
    void model_setAnim(int model, std::string_view anim, int phase) override;
    void model_useSpecialAnim(int model, std::string_view anim, int phase) override;
    void model_setEffect(int model, std::string_view effect) override;
    void model_setViewShift(int model, int x, int y) override;
    Cell model_getViewShift(int model) override {
        note("model_getViewShift", model);
        return picture(model).shift;
    }
    Cell model_getLoc(int model) override { return {now.room.body(model).x, now.room.body(model).y}; }
    std::string_view model_getAction(int model) override;
    std::string_view model_getState(int model) override;
    int model_getTouchDir(int model) override { return now.room.body(model).touch; }
    bool model_isAlive(int model) override { return now.room.body(model).alive; }
    bool model_isOut(int model) override { return now.room.body(model).out; }
    bool model_isLeft(int model) override { return now.room.body(model).left; }
    bool model_isAtBorder(int model) override;
    int model_getW(int model) override { return now.room.body(model).w; }
    int model_getH(int model) override { return now.room.body(model).h; }
    void model_setGoal(int model, std::string_view goal) override;
    void model_change_turnSide(int model) override;
    void model_setBusy(int model, bool busy) override;
    void model_change_setLocation(int model, int x, int y) override;
    Value model_getExtraParams(int model) override;
    void model_change_setExtraParams(int model, const Value& params) override;

    int game_getCycles() override { return now.cycles; }
    void game_planAction(Action action) override;
    void game_killPlan() override;
    void game_onPlanDropped(std::function<void()> tidyUp) override { now.onPlanDropped = std::move(tidyUp); }
    Value game_getExtraParams() override;
    void game_change_setExtraParams(const Value& params) override;
    std::string game_getBg() override { return now.background; }
    void game_changeBg(const std::string& picture) override;
    void game_setScreenShift(double x, double y) override;
    void game_setFastFalling(bool fast) override;
    void game_checkActive() override;
    bool level_isNewRound() override { return now.roundCycle == 0; }
    bool level_isAtRest() override { return now.room.isAtRest(); }
    int level_getRestartCounter() override { return attempts; }
    bool level_isSolved() override { return now.room.isSolved(); }
    int level_getDepth() override { return task.depth; }
    void level_save(const std::string& models) override { savedModels = models; }
    void level_load(const std::string& moves) override;
    void level_planShow(Action action) override;
    void level_letMoveEndShow() override;
    bool level_isShowing() override { return !show.isEmpty(); }
    void level_newDemo(const std::string& script) override;
    bool level_action_move(char letter) override;
    bool level_action_save() override;
    bool level_action_load() override;
    bool level_action_restart() override;

  private:
    static constexpr int ROUND_CYCLES = 2;
    static constexpr int CYCLES_TO_NOTICE_A_SHOW = 10;

    struct Wish {
        char letter = 0;
        bool givesWay = false;  // to a show that has only just begun
    };

    // What a restart makes anew; plans and the lines that are playing go with it.
    struct Attempt {
        Room room;
        std::unique_ptr<Level> level;
        std::string moves, background, firstBackground, wantedDemo;
        std::vector<Picture> pictures;
        std::vector<Rope> ropes;
        Pixels screenShift;
        bool fallsFast = false, wantsActiveCheck = false;
        std::function<void()> onPlanDropped;
        int cycles = 0;
        int roundCycle = ROUND_CYCLES - 1;
        Wish playersMove;                        // what the player has pressed for this round
        bool canCallOffMove = false;             // the move of this round gives way to a show
        bool hasKnocked = false;                 // in the round before
        std::optional<size_t> movesBeforeSave;   // once a save is wanted: of those that were pressed before it
        std::optional<int> farewell;             // once the level is solved: cycles until the last words are over
        size_t storedMoves = std::string::npos;  // the length of the moves when the last undo state was stored
        bool keepsLastState = false;
        std::optional<UndoStore> earlier;  // until this attempt has a move: the states of the one before
        size_t movesPlannedBy = 0;         // a state of fewer moves was stored before the plan last grew
    };
    enum class Request { none, restart, load };

    int noteCycle() const override { return now.cycles; }
    void begin(int attempt, unsigned seed, const std::function<void()>& restore = {});
    void restore(const Save& save);
    void keepHistory(const Attempt& before);
    void replay(const std::string& moves);
    Save makeSave();
    void beginRound();
    void storeUndoState();
    bool isSaveDue() const;
    void writeSave();
    void wish(Wish wanted);
    void takeMove();
    bool isFree(char letter) const;
    void waitForFish(int fish);
    bool knockFor(const Body& captive);
    void decideWhoSteers();
    void returnFromShow();
    void countFarewell();
    void showPhase(const char* operation, int model, std::string_view anim, int phase);
    bool swim(char letter);
    bool isFalling() const;
    bool isShowInCharge() const { return !show.isEmpty() && !moveEndsShow; }
    bool takesMoves() const { return !now.room.isSolved() && !isShowInCharge(); }
    void callShow();
    bool carryOutRequest();
    bool guard(const std::function<void()>& script);

    Task task;
    int attempts = 1;
    int errors = 0;
    Attempt now;
    ActionQueue show;
    std::deque<Wish> wishes;
    bool hasSaved = false, hasRefused = false, isShowRunning = false, moveEndsShow = false;
    int showCycles = 0;  // since the show began
    Request request = Request::none;
    bool keepsShow = false;  // the request comes from the show itself
    std::string savedModels;
    std::optional<Save> showSave;  // a show never touches the player's own saved game
    bool owesLoad = false;         // the show has restarted the room, and is yet to load its save
};
