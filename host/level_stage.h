// A level on that stage: its script, its attempts, and the ways back: restart, saved games, undo and redo.
#pragma once

#include <memory>
#include <utility>

#include "host/heard.h"
#include "host/room_stage.h"
#include "host/save.h"
#include "host/world.h"
#include "script/system.h"

class LevelStage : public RoomStage {
  public:
    struct Task {
        std::string codename;
        script::LevelFile file;
        int depth = 1;
    };

    const std::string& moves() const { return now.moves; }
    char lastMove() const { return now.moves.empty() ? '\0' : now.moves.back(); }
    int cycles() const { return now.cycles; }
    int attempt() const { return now.number; }
    int scriptErrors() const { return errors; }
    bool hasSavedGame() const;
    void endStepping();  // the key for undo or redo has been let go
    // The film that the level has asked for; taken once. An attempt shows it once, although a step back or a load may
    // lead to before it.
    std::string takeDemo();

    int game_getCycles() override { return now.cycles; }
    void game_planAction(Action action) override;
    void game_killPlan() override;
    void game_onPlanDropped(std::function<void()> tidyUp) override { now.onPlanDropped = std::move(tidyUp); }
    bool level_isNewRound() override { return now.roundCycle == 0; }
    int level_getRestartCounter() override { return now.number; }
    int level_getDepth() override { return task.depth; }
    void level_save(const std::string& models) override { savedModels = models; }
    void level_load(const std::string& moves) override;
    void level_newDemo(const std::string& script) override;

  protected:
    static constexpr int ROUND_CYCLES = 2;

    LevelStage(Session& session, Task task) : RoomStage(session), task(std::move(task)) {}
    // Starts an attempt. When that fails, it throws, and the one before goes on as if nothing had happened.
    void begin(int number, unsigned seed, const std::function<void()>& restore = {});
    void beginNext() { begin(now.number + 1, now.seed + 1); }
    void beginAgain() { begin(now.number, now.seed + 1); }  // which counts as no attempt

    // A fault in a script is told on the console and counted; the game goes on.
    bool guard(const std::function<void()>& script);
    bool passesToNewRound();  // one cycle passes: whether a round begins with it
    void nextRound();
    void callPlan();
    void update();
    bool makeMove(char letter);  // false when the fish stays where it is
    void callOffMove();
    void giveUpFuture();  // whatever had been undone

    Save makeSave();
    void restore(const Save& save);
    // The player's saved game. When one of them fails, it tells the player why, and is false.
    bool writeSaved(const Save& save);
    bool loadSaved();
    // 1 undoes a move, -1 redoes it. Returns its letter, or 0 when there is none. Where the step leads back to another
    // attempt, it is the letter of the last move there.
    char step(int steps);
    // The moves that were taken back before they had ended, the first one last. There is no state to redo them by.
    std::string& unfinished() { return now.unfinished; }

    // A game that lies aside, with its steps back.
    struct KeptGame {
        Save save;
        UndoStore history;
    };
    KeptGame keepGame();
    void giveBack(const KeptGame& game);
    void putBehind(const KeptGame& game);  // a step back from here leads to it

  private:
    // What a restart makes anew; plans and the lines that are playing go with it.
    struct Attempt {
        int number = 1;
        unsigned seed = 0;
        std::unique_ptr<Level> level;
        std::string moves, unfinished, wantedDemo;
        std::function<void()> onPlanDropped;
        int cycles = 0;
        int roundCycle = ROUND_CYCLES - 1;
        size_t storedMoves = std::string::npos;  // the length of the moves when the last undo state was stored
        size_t movesWithPlan = 0;                // a state of so many moves, or more, was stored with all of the plan
        std::optional<UndoStore> earlier;        // until this attempt has a move: the states of the one before
        Heard heard;
    };

    int noteCycle() const override { return now.cycles; }
    bool passesOver(const std::string& line, bool dialogue) override;
    void keepHistory(const Attempt& before);
    void replay(const std::string& moves);
    void storeUndoState();

    const Task task;
    Attempt now;
    int errors = 0;
    std::map<std::string, int> filmsShown;  // and in which attempt last
    std::string savedModels;
};

// What it takes to play a level of the world map. A ScriptError says when there is none.
LevelStage::Task taskFor(const World& world, const std::string& level);
