// The game menu: the way back, below it whatever the screen behind it offers, and the player's options.
#pragma once

#include <functional>

#include "host/terminal/shell.h"

class MenuScreen : public Screen {
  public:
    struct Command {
        std::string label;
        std::function<void()> action;  // the menu closes, then this happens
    };

    MenuScreen(Shell& shell, const std::vector<Command>& commands);

    void key(const Key& key) override;
    void draw(Canvas& canvas) override;

  private:
    struct Entry {
        std::string label;
        std::function<void(int step)> choose;
        std::function<std::string()> value = {};  // a command has none
    };

    Entry volume(const std::string& label, const std::string& option);
    Entry language(const std::string& label, const std::string& option, const std::string& list);

    Shell& shell;
    std::vector<Entry> entries;
    int chosen = 0;    // who comes here by mistake leaves with the next key
    int valuesAt = 0;  // their column, as it was drawn last
};
