// The screens that are pages of text: a note, the help, films and posters, and the console.
#pragma once

#include "host/demo.h"
#include "host/terminal/shell.h"

inline const std::string INTRO = "script/share/demo_intro";

// Opens the help or the console for their keys; false for any other key.
bool openCommonPage(Shell& shell, const Key& key);

std::string wayBack(const Shell& shell);  // the key that leaves, and what it does

// A text that stays until a key other than an arrow is pressed.
class NotePage : public Screen {
  public:
    NotePage(Shell& shell, std::string heading, std::string text)
        : shell(shell), heading(std::move(heading)), text(std::move(text)) {}

    void key(const Key& key) override;
    void draw(Canvas& canvas) override;

  private:
    Shell& shell;
    std::string heading, text;
};

// The keys, and beside them what the colours of a room mean.
class HelpPage : public Screen {
  public:
    explicit HelpPage(Shell& shell) : shell(shell) {}

    void key(const Key& key) override;
    void draw(Canvas& canvas) override;

  private:
    Shell& shell;
};

// A film or a poster. It has no pictures: its lines fill a page, and bubbles drift along with its frames. A key brings
// the next paragraph, and after the last one closes the page.
class DemoPage : public Screen {
  public:
    DemoPage(Shell& shell, const std::string& script, const Talk& fonts = {})
        : shell(shell), demo(shell.session, script, fonts) {}

    void key(const Key& key) override;
    void tick() override;
    void draw(Canvas& canvas) override;

  private:
    Shell& shell;
    DemoScreen demo;
};

// What the scripts have printed, and a line for commands.
class ConsolePage : public Screen {
  public:
    explicit ConsolePage(Shell& shell) : shell(shell) {}

    void key(const Key& key) override;
    void draw(Canvas& canvas) override;

  private:
    void carryOut();

    Shell& shell;
    std::u32string typed;
    int scrolled = 0;  // lines up from the last
};
