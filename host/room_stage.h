// A stage with a room on it: what a level asks about its models and changes in them, and how all of it looks.
#pragma once

#include <string>
#include <vector>

#include "host/room.h"
#include "host/stage.h"

class RoomStage : public Stage {
  public:
    using Stage::Stage;

    const Room& room() const { return scene.room; }

    struct Picture {
        std::string file;  // the first of an object's pictures
        std::string anim, head, effect;
        int phase = 0, headPhase = 0;
        Cell shift{0, 0};  // drawn so many cells off its place
    };
    const Picture& picture(int model) const { return scene.pictures.at(static_cast<size_t>(model)); }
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
    const std::vector<Rope>& ropes() const { return scene.ropes; }
    Pixels screenShift() const { return scene.screenShift; }
    const std::string& background() const { return scene.background; }
    bool isBackgroundChanged() const { return scene.background != scene.firstBackground; }

    void level_createRoom(int width, int height, const std::string& picture) override;
    void game_setRoomWaves(double amplitude, double period, double speed) override;
    int game_addModel(const std::string& kind, int x, int y, const std::string& shape) override;
    void game_addDecor(const std::string& kind, int model1, int model2, int x1, int y1, int x2, int y2) override;
    bool model_equals(int model, int x, int y) override { return room().at(x, y) == model; }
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
    Cell model_getLoc(int model) override { return {room().body(model).x, room().body(model).y}; }
    std::string_view model_getAction(int model) override;
    std::string_view model_getState(int model) override;
    int model_getTouchDir(int model) override { return room().body(model).touch; }
    bool model_isAlive(int model) override { return room().body(model).alive; }
    bool model_isOut(int model) override { return room().body(model).out; }
    bool model_isLeft(int model) override { return room().body(model).left; }
    bool model_isAtBorder(int model) override;
    int model_getW(int model) override { return room().body(model).w; }
    int model_getH(int model) override { return room().body(model).h; }
    void model_setGoal(int model, std::string_view goal) override;
    void model_change_turnSide(int model) override;
    void model_setBusy(int model, bool busy) override;
    void model_change_setLocation(int model, int x, int y) override;
    Value model_getExtraParams(int model) override;
    void model_change_setExtraParams(int model, const Value& params) override;

    Value game_getExtraParams() override;
    void game_change_setExtraParams(const Value& params) override;
    std::string game_getBg() override { return scene.background; }
    void game_changeBg(const std::string& picture) override;
    void game_setScreenShift(double x, double y) override;
    void game_setFastFalling(bool fast) override;
    bool level_isAtRest() override { return room().isAtRest(); }
    bool level_isSolved() override { return room().isSolved(); }

  protected:
    // All that a level builds up anew when it begins.
    struct Scene {
        Room room;
        std::vector<Picture> pictures;  // one for each model
        std::vector<Rope> ropes;
        Pixels screenShift;
        std::string background, firstBackground;
        bool fallsFast = false;
    };
    Scene scene;

    // Things fall by themselves in this round, as no fish pushes them down.
    bool isFalling() const;
    bool isFallingFast() const { return scene.fallsFast && isFalling(); }  // as the level lets them

  private:
    void showPhase(const char* operation, int model, std::string_view anim, int phase);
};
