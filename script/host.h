// The game host as the system sees it: whatever a script needs from the outside it asks for here.
// A host overrides what it offers; asking for anything else is a script error.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "script/base/calls.h"
#include "script/base/error.h"
#include "script/base/grid.h"
#include "script/base/value.h"

// A step of a queue: called once a cycle with its count of calls from 0, until it answers true.
using Action = std::function<bool(int count)>;

constexpr int CELL_PIXELS = 15;

class Host {
  public:
    virtual ~Host() = default;

    // Room and models
    virtual void level_createRoom(int /*width*/, int /*height*/, const std::string& /*picture*/) {
        absent("level_createRoom");
    }
    virtual void game_setRoomWaves(double /*amplitude*/, double /*period*/, double /*speed*/) {
        absent("game_setRoomWaves");
    }
    virtual int game_addModel(const std::string& /*kind*/, int /*x*/, int /*y*/, const std::string& /*shape*/) {
        absent("game_addModel");
    }
    // A "rope" between a point of one model and a point of another, in pixels from their top left corners.
    // It is only drawn: it holds nothing.
    virtual void game_addDecor(const std::string& /*kind*/, int /*model1*/, int /*model2*/, int /*x1*/, int /*y1*/,
                               int /*x2*/, int /*y2*/) {
        absent("game_addDecor");
    }
    // Whether a cell belongs to a model; index -1 asks for empty water.
    virtual bool model_equals(int /*model*/, int /*x*/, int /*y*/) { absent("model_equals"); }

    // Pictures of a model
    virtual void model_addAnim(int /*model*/, const std::string& /*anim*/, const std::string& /*picture*/,
                               std::optional<int> /*lookDir*/) {
        absent("model_addAnim");
    }
    virtual void model_runAnim(int /*model*/, std::string_view /*anim*/, int /*phase*/ = 0) { absent("model_runAnim"); }
    virtual void model_setAnim(int /*model*/, std::string_view /*anim*/, int /*phase*/) { absent("model_setAnim"); }
    virtual void model_useSpecialAnim(int /*model*/, std::string_view /*anim*/, int /*phase*/) {
        absent("model_useSpecialAnim");
    }
    virtual void model_setEffect(int /*model*/, std::string_view /*effect*/) { absent("model_setEffect"); }
    // The model is drawn so many cells right of and below its place; the cells that it fills stay.
    virtual void model_setViewShift(int /*model*/, int /*x*/, int /*y*/) { absent("model_setViewShift"); }
    virtual Cell model_getViewShift(int /*model*/) { absent("model_getViewShift"); }

    // State of a model
    virtual Cell model_getLoc(int /*model*/) { absent("model_getLoc"); }
    virtual std::string_view model_getAction(int /*model*/) { absent("model_getAction"); }
    virtual std::string_view model_getState(int /*model*/) { absent("model_getState"); }
    virtual int model_getTouchDir(int /*model*/) { absent("model_getTouchDir"); }
    virtual bool model_isAlive(int /*model*/) { absent("model_isAlive"); }
    virtual bool model_isOut(int /*model*/) { absent("model_isOut"); }
    virtual bool model_isLeft(int /*model*/) { absent("model_isLeft"); }
    virtual bool model_isAtBorder(int /*model*/) { absent("model_isAtBorder"); }
    virtual int model_getW(int /*model*/) { absent("model_getW"); }
    virtual int model_getH(int /*model*/) { absent("model_getH"); }

    // Commands to a model
    virtual void model_setGoal(int /*model*/, std::string_view /*goal*/) { absent("model_setGoal"); }
    virtual void model_change_turnSide(int /*model*/) { absent("model_change_turnSide"); }
    virtual void model_setBusy(int /*model*/, bool /*busy*/) { absent("model_setBusy"); }
    virtual void model_change_setLocation(int /*model*/, int /*x*/, int /*y*/) { absent("model_change_setLocation"); }
    // What else belongs to a model's state, such as its life and its look: a table, in which "busy" is a flag.
    virtual Value model_getExtraParams(int /*model*/) { absent("model_getExtraParams"); }
    virtual void model_change_setExtraParams(int /*model*/, const Value& /*params*/) {
        absent("model_change_setExtraParams");
    }

    // Talk. An actor is a model, -1 for both fish, or a number of no model as a channel of its own.
    // loops: 0 plays a line once, -1 until it is killed. dialogue: conversations wait for it to end.
    virtual void model_talk(int /*actor*/, const std::string& /*line*/, int /*volume*/ = 100, int /*loops*/ = 0,
                            bool /*dialogue*/ = false) {
        absent("model_talk");
    }
    virtual bool model_isTalking(int /*actor*/) { absent("model_isTalking"); }
    virtual void model_killSound(int /*actor*/) { absent("model_killSound"); }
    virtual bool dialog_isDialog() { absent("dialog_isDialog"); }
    virtual void dialog_addDialog(const std::string& /*line*/, const std::string& /*lang*/,
                                  const std::string& /*sound*/, const std::string& /*font*/ = "",
                                  const std::string& /*subtitle*/ = "") {
        absent("dialog_addDialog");
    }
    virtual void dialog_addFont(const std::string& /*font*/, int /*red*/, int /*green*/, int /*blue*/) {
        absent("dialog_addFont");
    }

    // Sound
    virtual void sound_addSound(const std::string& /*name*/, const std::string& /*file*/) { absent("sound_addSound"); }
    virtual void sound_playSound(const std::string& /*name*/, int /*volume*/) { absent("sound_playSound"); }
    virtual void sound_playMusic(const std::string& /*file*/) { absent("sound_playMusic"); }
    virtual void sound_stopMusic() { absent("sound_stopMusic"); }

    // The game and its plan queue
    virtual int game_getCycles() { absent("game_getCycles"); }
    virtual void game_planAction(Action /*action*/) { absent("game_planAction"); }
    virtual bool game_isPlanning() { absent("game_isPlanning"); }
    virtual void game_killPlan() { absent("game_killPlan"); }
    // Called whenever the plan has been dropped: by game_killPlan, an undo or a load.
    virtual void game_onPlanDropped(std::function<void()> /*tidyUp*/) { absent("game_onPlanDropped"); }
    // What belongs to the state of the whole room: its background and the screen shift.
    virtual Value game_getExtraParams() { absent("game_getExtraParams"); }
    virtual void game_change_setExtraParams(const Value& /*params*/) { absent("game_change_setExtraParams"); }
    virtual std::string game_getBg() { absent("game_getBg"); }
    virtual void game_changeBg(const std::string& /*picture*/) { absent("game_changeBg"); }
    // The whole room is drawn so many pixels right of and below its place.
    virtual void game_setScreenShift(double /*x*/, double /*y*/) { absent("game_setScreenShift"); }
    // Things fall more quickly, with the same outcome.
    virtual void game_setFastFalling(bool /*fast*/) { absent("game_setFastFalling"); }
    // If the fish that the player steers is busy, a free one takes its place.
    virtual void game_checkActive() { absent("game_checkActive"); }

    // The level, its show queue, and what the player could do with a key
    virtual bool level_isNewRound() { absent("level_isNewRound"); }
    virtual bool level_isAtRest() { absent("level_isAtRest"); }  // nothing moves, turns or falls in this round
    virtual int level_getRestartCounter() { absent("level_getRestartCounter"); }
    virtual bool level_isSolved() { absent("level_isSolved"); }
    virtual int level_getDepth() { absent("level_getDepth"); }
    virtual void level_save(const std::string& /*models*/) { absent("level_save"); }
    virtual void level_load(const std::string& /*moves*/) { absent("level_load"); }
    // Show actions outlive a restart that one of them asks for: they hold no model, only its index.
    // While a show runs the player's moves are not taken; the player's restart, load and undo end it.
    virtual void level_planShow(Action /*action*/) { absent("level_planShow"); }
    // The show that has been planned is a mere demonstration. The host keeps the player's own game as it is when the
    // show begins, and gives it back when he leaves.
    virtual void level_letPlayerLeaveShow() { absent("level_letPlayerLeaveShow"); }
    virtual bool level_isShowing() { absent("level_isShowing"); }
    virtual void level_newDemo(const std::string& /*script*/) { absent("level_newDemo"); }
    // False until the room takes a move. A fish that faces the other way only turns; a busy one moves as well.
    virtual bool level_action_move(char /*letter*/) { absent("level_action_move"); }
    virtual bool level_action_save() { absent("level_action_save"); }
    virtual bool level_action_load() { absent("level_action_load"); }
    virtual bool level_action_restart() { absent("level_action_restart"); }

    // The demo screen
    virtual void demo_display(const std::string& /*picture*/, int /*x*/, int /*y*/) { absent("demo_display"); }

    // Settings, files and messages
    virtual std::optional<std::string> options_getParam(const std::string& /*name*/) { absent("options_getParam"); }
    virtual std::optional<std::string> getParam(const std::string& /*name*/) { absent("getParam"); }
    virtual void setParam(const std::string& /*name*/, const std::string& /*value*/) { absent("setParam"); }
    virtual bool file_exists(const std::string& /*path*/) { absent("file_exists"); }
    // Carries out the calls of a data file, each with the meaning given to its name. False when a mistake,
    // which the host has told, ended the file early.
    virtual bool file_include(const std::string& /*path*/, const Calls& /*calls*/) { absent("file_include"); }
    virtual void sendMsg(const std::string& /*listener*/, const std::string& /*message*/) { absent("sendMsg"); }
    // Shows a line on the host's console.
    virtual void print(const std::string& /*line*/) { absent("print"); }

  private:
    [[noreturn]] static void absent(const char* operation) {
        throw ScriptError(std::string(operation) + " is not available here");
    }
};
