// The game as the player sees it: a stack of screens with the world map at the bottom, and what they share.
#pragma once

#include <deque>
#include <memory>
#include <random>

#include "host/playtime.h"
#include "host/terminal/pictures.h"
#include "host/terminal/screen.h"
#include "host/world.h"

class Shell {
  public:
    // `locale` names the system's language, for a player who has not chosen one.
    Shell(const Files& files, Settings& settings, const std::string& locale, unsigned seed);
    Shell(const Shell&) = delete;

    bool isOver() const { return screens.empty(); }
    void key(const Key& key);
    void tick();
    void draw(Canvas& canvas);

    // For the screens. A screen whose script fails is not opened; the player is told why.
    template <class S, class... Values>
    void open(Values&&... values) {
        try {
            screens.push_back(std::make_unique<S>(*this, std::forward<Values>(values)...));
        } catch (const std::exception& error) {
            print(error.what());
        }
    }
    std::string lang() const { return stage.lang(); }
    std::string label(const std::string& key) const { return world.label(key, lang()); }
    void keep(const std::string& option, const std::string& value);
    bool isOn(const std::string& option) const { return session.settings.get(option) != "0"; }
    void toggle(const std::string& option) { keep(option, isOn(option) ? "0" : "1"); }
    // Shows a text for a few seconds, over whatever screen is in front.
    void notify(const std::string& text);
    void dismissNotice() { noticeTicks = 0; }
    const std::deque<std::string>& consoleLines() const { return log; }
    unsigned newSeed() { return static_cast<unsigned>(seeds()); }

  private:
    // Before the world is read, since its faults are told here.
    std::deque<std::string> log;
    std::string notice;
    int noticeTicks = 0;

  public:
    Session session;
    Stage stage;
    const World world;
    const Pictures pictures{session};

  private:
    void startUp(const std::string& locale);
    void print(const std::string& line);
    void tellOfUnreadableOptions();
    void dropClosedScreens();

    std::mt19937 seeds;
    Playtime playtime{session.settings};
    std::vector<std::unique_ptr<Screen>> screens;
    bool hasToldOfOptions = false;
    bool fits = true;  // while the window is too small, the game waits
};
