/*
 * Carries out what a level asks of its stage, on one Scene that holds the room, a picture for each
 * model and the ropes. A model's number is its index both in the room and in scene.pictures, so
 * the room is created first and the two lists then grow together. Changes are passed to note with
 * their arguments; several setters compare with the scene first and note only a real change. The
 * getExtraParams calls hand the state out as a table, and their setExtraParams partners bring it
 * back, mostly by way of the ordinary setters.
 */
#include "host/room_stage.h"

#include <algorithm>

#include "script/share/level_creation.h"

static constexpr const char* USUAL_ANIM = "default";

// A name that the table lacks stands for its usual value, which is what lets model_getExtraParams
// leave such values out.
static Value entry(const Value& table, const char* name, const Value& usual) {
    return table.has(name) ? table[name] : usual;
}

// Must come before the first game_addModel: it replaces the room but leaves scene.pictures and
// scene.ropes as they are, and the pictures are matched to the room's models by index.
void RoomStage::level_createRoom(int width, int height, const std::string& picture) {
    note("level_createRoom", width, height, picture);
    scene.room = Room(width, height);
    // firstBackground stays as it is from here on: isBackgroundChanged compares with it, and
    // game_change_setExtraParams falls back to it.
    scene.background = scene.firstBackground = picture;
}

// The waves are noted and nothing more; the scene keeps no trace of them.
void RoomStage::game_setRoomWaves(double amplitude, double period, double speed) {
    note("game_setRoomWaves", amplitude, period, speed);
}

int RoomStage::game_addModel(const std::string& kind, int x, int y, const std::string& shape) {
    struct Sort {
        Kind kind;
        bool extra = false;
    };
    // The two extra kinds differ in the case of their letters alone: small letters give a small
    // fish, capitals a big one.
    static const std::map<std::string, Sort> kinds = {{"item_fixed", {Kind::fixed}},
                                                      {"item_light", {Kind::light}},
                                                      {"item_heavy", {Kind::heavy}},
                                                      {"output_left", {Kind::outputLeft}},
                                                      {"fish_small", {Kind::smallFish}},
                                                      {"fish_big", {Kind::bigFish}},
                                                      {"fish_extra-wxyz", {Kind::smallFish, true}},
                                                      {"fish_EXTRA-WXYZ", {Kind::bigFish, true}}};
    const auto known = kinds.find(kind);
    // An unknown kind is turned down before anything is noted or added, so the pictures and the
    // models stay in step.
    if (known == kinds.end()) throw ScriptError("there is no kind of model called " + kind);
    note("game_addModel", kind, x, y, shape);
    scene.pictures.emplace_back();
    return scene.room.add(known->second.kind, x, y, shape, known->second.extra);
}

void RoomStage::game_addDecor(const std::string& kind, int model1, int model2, int x1, int y1, int x2, int y2) {
    if (kind != "rope") throw ScriptError("there is no kind of decoration called " + kind);
    // Both models must have been added already. With three pictures the numbers 0 to 2 pass, while
    // -1 and 3 throw.
    const auto end = [&](int model, double x, double y) {
        if (model < 0 || model >= std::ssize(scene.pictures)) throw ScriptError("a rope needs a model at each end");
        return Rope::End{model, {x, y}};
    };
    note("game_addDecor", kind, model1, model2, x1, y1, x2, y2);
    scene.ropes.push_back({end(model1, x1, y1), end(model2, x2, y2)});
}

// Keeps one file for each model: the first picture given for the usual animation. Further phases
// and other animations are noted but leave the file alone.
void RoomStage::model_addAnim(int model, const std::string& anim, const std::string& picture,
                              std::optional<int> lookDir) {
    note("model_addAnim", model, anim, picture, lookDir.value_or(LOOK_LEFT));
    std::string& file = scene.pictures.at(static_cast<size_t>(model)).file;
    if (anim == USUAL_ANIM && file.empty()) file = picture;
}

// The phase counts only when the animation changes: asking for the one already shown, even with
// another phase, does nothing. model_setAnim compares both and so can move within an animation.
void RoomStage::model_runAnim(int model, std::string_view anim, int phase) {
    if (picture(model).anim != anim) showPhase("model_runAnim", model, anim, phase);
}

void RoomStage::model_setAnim(int model, std::string_view anim, int phase) {
    if (picture(model).anim != anim || picture(model).phase != phase) showPhase("model_setAnim", model, anim, phase);
}

// Takes the operation's name so that the note bears the call that the level made, while both
// callers share the same change.
void RoomStage::showPhase(const char* operation, int model, std::string_view anim, int phase) {
    note(operation, model, anim, phase);
    Picture& shown = scene.pictures.at(static_cast<size_t>(model));
    shown.anim = anim;
    shown.phase = phase;
}

// The head has its own animation and phase beside those of the body, so neither call disturbs the
// other. A repeated request ends before the note.
void RoomStage::model_useSpecialAnim(int model, std::string_view anim, int phase) {
    Picture& shown = scene.pictures.at(static_cast<size_t>(model));
    if (shown.head == anim && shown.headPhase == phase) return;
    note("model_useSpecialAnim", model, anim, phase);
    shown.head = anim;
    shown.headPhase = phase;
}

// Notes even an unchanged effect, so a caller that wants no needless note has to compare first, as
// model_change_setExtraParams does.
void RoomStage::model_setEffect(int model, std::string_view effect) {
    note("model_setEffect", model, effect);
    scene.pictures.at(static_cast<size_t>(model)).effect = effect;
}

void RoomStage::model_setViewShift(int model, int x, int y) {
    if (picture(model).shift != Cell{x, y}) note("model_setViewShift", model, x, y);
    scene.pictures.at(static_cast<size_t>(model)).shift = {x, y};
}

std::string_view RoomStage::model_getAction(int model) {
    const Body& body = room().body(model);
    // The order of the tests decides when several hold: a movement hides a turn, a turn hides an
    // activation, and "busy" is told only of a model that does none of these.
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

std::string_view RoomStage::model_getState(int model) {
    const Body& body = room().body(model);
    // Leaving outranks talking, and talking outranks pushing: a fish that talks while it pushes is
    // "talking".
    if (body.leaving) return "goout";
    if (lines.isTalking(model)) return "talking";
    return body.pushing ? "pushing" : "normal";
}

bool RoomStage::model_isAtBorder(int model) {
    const Body& body = room().body(model);
    // Measures the box, not the filled cells. In a room 20 wide, a box of width 3 touches the
    // right edge from x = 17 on, as 17 + 3 = 20.
    return body.x <= 0 || body.y <= 0 || body.x + body.w >= room().width() || body.y + body.h >= room().height();
}

void RoomStage::model_setGoal(int model, std::string_view goal) {
    // Goal::none has no name here, so this call can swap a goal for another but cannot take it
    // away. The transparent std::less<> lets a string_view be looked up without building a string.
    static const std::map<std::string, Goal, std::less<>> goals = {
        {"goal_escape", Goal::escape}, {"goal_alive", Goal::alive}, {"goal_out", Goal::out}};
    const auto known = goals.find(goal);
    if (known == goals.end()) throw ScriptError("there is no goal called " + std::string(goal));
    note("model_setGoal", model, goal);
    scene.room.setGoal(model, known->second);
}

void RoomStage::model_change_turnSide(int model) {
    note("model_change_turnSide", model);
    scene.room.face(model, !room().body(model).left);
}

void RoomStage::model_setBusy(int model, bool busy) {
    note("model_setBusy", model, busy);
    scene.room.setBusy(model, busy);
}

void RoomStage::model_change_setLocation(int model, int x, int y) {
    note("model_change_setLocation", model, x, y);
    scene.room.place(model, x, y);
}

// Only what is not as usual is written down: it is stored for every model with every move.
Value RoomStage::model_getExtraParams(int model) {
    const Body& body = room().body(model);
    const Picture& shown = picture(model);
    // What counts as usual here must match the fallbacks in model_change_setExtraParams, or a
    // model would come back changed. A living, idle model gives an empty table; a dead one in
    // phase 2 gives just alive = false and phase = 2. The head's animation is not carried.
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

// Sets the whole state, not only the names given: whatever the table lacks goes back to its usual
// value, so an empty table makes a model alive, in the room and not busy.
void RoomStage::model_change_setExtraParams(int model, const Value& params) {
    const auto flag = [&](const char* name, bool usual) { return static_cast<bool>(entry(params, name, usual)); };
    const bool alive = flag("alive", true), out = flag("out", false), busy = flag("busy", false);
    note("model_change_setExtraParams", model, alive, out, busy);
    const Body& body = room().body(model);
    // leaving needs a test of its own: out becomes true only when the round ends, so a fish on its
    // way out can still match both flags.
    if (body.alive != alive || body.out != out || body.leaving) scene.room.setLife(model, alive, out);
    scene.room.setBusy(model, busy);
    model_setAnim(model, entry(params, "anim", USUAL_ANIM).text(), entry(params, "phase", 0));
    if (const Value effect = entry(params, "effect", ""); effect.text() != picture(model).effect)
        model_setEffect(model, effect.text());
    model_setViewShift(model, entry(params, "shiftX", 0), entry(params, "shiftY", 0));
}

Value RoomStage::game_getExtraParams() {
    return Value::Table{{"bg", scene.background}, {"shiftX", scene.screenShift.x}, {"shiftY", scene.screenShift.y}};
}

// Without an entry the background goes back to the level's first one and the shift to 0. Both
// setters note only what really changes.
void RoomStage::game_change_setExtraParams(const Value& params) {
    game_changeBg(entry(params, "bg", scene.firstBackground).text());
    game_setScreenShift(entry(params, "shiftX", 0).number(), entry(params, "shiftY", 0).number());
}

void RoomStage::game_changeBg(const std::string& picture) {
    if (picture != scene.background) note("game_changeBg", picture);
    scene.background = picture;
}

void RoomStage::game_setScreenShift(double x, double y) {
    if (scene.screenShift != Pixels{x, y}) note("game_setScreenShift", x, y);
    scene.screenShift = {x, y};
}

void RoomStage::game_setFastFalling(bool fast) {
    if (fast != scene.fallsFast) note("game_setFastFalling", fast);
    scene.fallsFast = fast;
}

// Something moves down and no fish moves at all. When a fish swims down and pushes a stone before
// it, both have dir_down, and the fish's own movement makes this false.
bool RoomStage::isFalling() const {
    const auto& bodies = room().bodies();
    return std::ranges::any_of(bodies, [](const Body& body) { return body.dir == dir_down; }) &&
           std::ranges::none_of(bodies, [](const Body& body) { return body.isFish() && body.dir != dir_no; });
}
