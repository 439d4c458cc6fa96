// A level being played: what the player wants, what the level shows, and whose move it is.
#pragma once

#include <deque>

#include "host/level_stage.h"

class Game : public LevelStage {
  public:
    // Throws a ScriptError when the level cannot be loaded.
    Game(Session& session, Task task, unsigned seed = 0, int attempt = 1);

    // One game cycle.
    void cycle();

    // The player's commands. Moves are made one after another, as soon as the room takes them. A running show takes
    // none, but a demonstration gives way to them. Saving waits for the moves before it and for the room to rest.
    void press(char letter);
    // The same for a key. Whoever taps along has not seen a demonstration coming, so it doesn't give way to taps.
    void tap(char letter) { wish({letter, true}); }
    // Nor does anybody see coming that a room restarts itself: for a second after that, nothing moves a fish.
    bool hasRestartedItself() const { return cyclesToNotice > 0; }
    size_t movesToCome() const;
    // Asked for a letter, or 0, whenever the room could take a move and none is waiting. It stands for a key held
    // down or a way to a click: nobody has chosen its moves one by one, so they give way to a show.
    std::function<char()> autopilot;
    void activate(int fish);
    void restart();
    void save();
    bool isSavePending() const { return movesToCome() < wishes.size(); }
    bool takeSaved() { return std::exchange(hasSaved, false); }  // true once for each game saved
    // Why a save was refused, once for each: the label of the notice that says so. Else it is empty.
    std::string takeRefusal() { return std::exchange(refusal, ""); }
    bool load();  // false when the saved game cannot be loaded
    // 1 undoes a move, -1 redoes it. Returns the letter of that move, or 0 when there is none.
    char stepBack(int steps);

    // While a demonstration runs, the player's own game lies aside. Whichever way he leaves, that is back first.
    bool isDemonstrating() const { return show.own.has_value(); }
    void leaveDemonstration();

    // Every goal is met and the fish have had their say.
    bool isFinished() const { return farewell == 0; }
    // True once after the level has asked that the player be given a fish that is free.
    bool takeActiveCheck() { return std::exchange(wantsActiveCheck, false); }

    void game_checkActive() override;
    void level_planShow(Action action) override;
    void level_letPlayerLeaveShow() override;
    bool level_isShowing() override { return !show.steps.isEmpty(); }
    bool level_action_move(char letter) override;
    bool level_action_save() override;
    bool level_action_load() override;
    bool level_action_restart() override;

  private:
    // A move, or a save if it has no letter.
    struct Wish {
        char letter = 0;
        bool givesWay = false;    // to a demonstration
        bool hasKnocked = false;  // the second pair has been called in for it
    };
    // It ends as a whole.
    struct Show {
        ActionQueue steps;
        std::optional<Save> save;     // its own: it never touches the player's saved game
        std::optional<KeptGame> own;  // the player's, from when the demonstration has begun
    };
    enum class Request { none, restart, load };

    void beginRound();
    void writeDueSave();
    void saveInTime();
    void writeSave();
    void wish(Wish wanted);
    char undo();
    char redo();
    void takeMove();
    void make(Wish move);
    void waitForFish(Wish& wanted);
    void countFarewell();
    bool takesMoves() const { return !room().isSolved() && show.steps.isEmpty() && !hasRestartedItself(); }
    bool callShow();
    bool carryOutForShow(Request wanted);
    void letGo();

    std::deque<Wish> wishes;
    Wish playersMove;  // of this round
    Show show;
    Request request = Request::none;  // of the script that is running: it is carried out when that has returned
    int cyclesToNotice = 0;           // that the room has restarted itself
    std::optional<int> farewell;      // once the level is solved: cycles until the last words are over
    bool hasSaved = false, wantsActiveCheck = false;
    std::string refusal;
};
