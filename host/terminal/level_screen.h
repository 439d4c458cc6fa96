// A level being played: the room between its title and the subtitles, and the keys that steer it.
#pragma once

#include "host/pilot.h"
#include "host/terminal/room_view.h"
#include "host/terminal/shell.h"

class LevelScreen : public Screen {
  public:
    LevelScreen(Shell& shell, const World::Node& node);

    void key(const Key& key) override;
    void tick() override;
    void draw(Canvas& canvas) override;
    Size leastSize() const override;

  private:
    void steer(const Key& key);
    void click(const Key& key);
    void leaveDemonstration();
    void restart();
    void load();
    void step(int steps);
    void openMenu();
    void advance();
    bool cycle();
    void leaveSolved();
    int fishInHand() const { return game.isDemonstrating() ? -1 : pilot.fish(); }
    void drawTitle(Canvas& canvas) const;
    void drawFish(Canvas& canvas) const;
    void drawSubtitles(Canvas& canvas) const;

    Shell& shell;
    const World::Node& node;
    Game game;
    Pilot pilot;
    RoomView view;
    bool isFast = false;
    std::optional<std::string> verdict;  // once the level is solved: how the solution compares
};
