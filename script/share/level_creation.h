// Model objects: the records through which level code asks about the things in a room and commands them.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "script/host.h"

constexpr int LOOK_LEFT = 0, LOOK_RIGHT = 1;
constexpr int VOLUME_LOW = 50, VOLUME_LOWER = 75, VOLUME_FULL = 100;
constexpr int TALK_INDEX_BOTH = -1;  // the actor of a line that both fish speak

class Model {
  public:
    Model(Host& host, int index) : index(index), host(host) {}
    Model(const Model&) = delete;

    // A field by its name. With a first value it is set to that; without one it has none until it gets one.
    // All fields are saved and undone with the model, and a reference to one stays good through both.
    Value& field(const std::string& name) { return fields[name]; }
    Value& field(const std::string& name, Value first) { return fields[name] = std::move(first); }
    void saveFields(ValueWriter& writer) const;
    void restoreFields(const Value& saved);

    void addAnim(const std::string& anim, const std::string& picture, std::optional<int> lookDir = {}) {
        host.model_addAnim(index, anim, picture, lookDir);
    }
    void runAnim(std::string_view anim, int phase = 0) { host.model_runAnim(index, anim, phase); }
    void setAnim(std::string_view anim, int phase) { host.model_setAnim(index, anim, phase); }
    void useSpecialAnim(std::string_view anim, int phase);
    void setEffect(std::string_view effect) { host.model_setEffect(index, effect); }
    void setViewShift(int x, int y) { host.model_setViewShift(index, x, y); }
    Cell getViewShift() const { return host.model_getViewShift(index); }
    Cell getLoc() const { return host.model_getLoc(index); }
    std::string_view getAction() const { return host.model_getAction(index); }
    std::string_view getState() const { return host.model_getState(index); }
    int getTouchDir() const { return host.model_getTouchDir(index); }
    bool isAlive() const { return host.model_isAlive(index); }
    bool isOut() const { return host.model_isOut(index); }
    bool isLeft() const { return host.model_isLeft(index); }
    bool isAtBorder() const { return host.model_isAtBorder(index); }
    int getW() const { return host.model_getW(index); }
    int getH() const { return host.model_getH(index); }
    bool isTalking() const { return host.model_isTalking(index); }
    void talk(const std::string& line, int volume = VOLUME_FULL, int loops = 0) {
        host.model_talk(index, line, volume, loops);
    }
    void killSound() { host.model_killSound(index); }
    void planDialog(double delay, const std::string& line, std::function<void()> action = {});
    void setGoal(std::string_view goal) { host.model_setGoal(index, goal); }
    void change_turnSide() { host.model_change_turnSide(index); }
    void setBusy(bool busy) { host.model_setBusy(index, busy); }
    void updateAnim() { setAnim("default", afaze); }
    void showPhase(int phase) {
        afaze = phase;
        updateAnim();
    }
    void showNextPhase(int phases) { showPhase((afaze + 1) % phases); }  // round and round

    // In the round that is under way: swimming, pushed, lifted or falling.
    bool isMoving() const { return dir != dir_no; }
    bool isMovingSideways() const { return dir == dir_left || dir == dir_right; }
    bool isAtStart() const { return X == XStart && Y == YStart; }
    bool hasAnim() const { return !anim.text().empty(); }  // an animation string is under way

    const int index;

  private:
    Host& host;
    std::map<std::string, Value> fields;

  public:
    // The fields that the framework keeps. X, Y, dir and lookLeft are those of the round that is under way.
    Value &afaze = fields["afaze"], &X = fields["X"], &Y = fields["Y"], &XStart = fields["XStart"],
          &YStart = fields["YStart"], &dir = fields["dir"], &lookLeft = fields["lookLeft"],
          &talk_phase = field("talk_phase", false), &anim = fields["anim"], &anim_pos = fields["anim_pos"],
          &anim_delay = fields["anim_delay"], &anim_label = fields["anim_label"];
};

// Models by number. The number may come from a field, and so from a saved game: a wrong one is a script error.
class ModelList {
  public:
    void add(Model* model) { models.push_back(model); }
    Model* operator[](int number) const;
    size_t size() const { return models.size(); }
    auto begin() const { return models.begin(); }
    auto end() const { return models.end(); }

  private:
    std::vector<Model*> models;
};
