// The game as a player meets it: keys go in, and the canvas is read back.
#pragma once

#include "host/terminal/shell.h"
#include "tests/fixture.h"

class ScreensTest : public GameTest {
  protected:
    // Starts the game, anew if it was running.
    void start(const std::string& locale = "C") {
        shell.reset();
        options.emplace(files);
        shell.emplace(files, *options, locale, 1);
    }
    void solve(const std::string& codename) { recordSolution(session, world, codename, solution(codename), "en"); }

    void press(char32_t code) { shell->key({code}); }
    void type(const std::u32string& keys) {
        for (const char32_t code : keys) press(code);
    }
    void wait(int ticks) {
        for (int i = 0; i < ticks; ++i) shell->tick();
    }
    bool waitFor(const std::string& text, int ticks) {
        for (int i = 0; i < ticks && !shows(text); ++i) wait(1);
        return shows(text);
    }
    // With the arrows and the space bar, as a rule one key a round.
    void steer(const std::string& moves, int ticksPerKey = 2) {
        bool isBig = false;
        for (const char letter : moves) {
            if (std::exchange(isBig, std::isupper(letter)) != (std::isupper(letter) != 0)) press(U' ');
            press(Key::up + static_cast<char32_t>(std::string_view("udlr").find(char(std::tolower(letter)))));
            wait(ticksPerKey);
        }
    }

    // In the menu: goes to the row with this label, and returns the keys that it took.
    std::u32string goToRow(const std::string& label) {
        std::u32string keys;
        for (; keys.size() < 20 && !shows("><(°> " + label); press(Key::up)) keys += Key::up;
        return keys;
    }

    Canvas picture(Size size = {80, 24}) {
        Canvas canvas(size.width, size.height);
        shell->draw(canvas);
        return canvas;
    }
    std::string text(Size size = {80, 24}) {
        const Canvas canvas = picture(size);
        std::u32string all;
        for (int y = 0; y < size.height; ++y, all += U'\n')
            for (int x = 0; x < size.width; ++x) all += canvas.at(x, y).letter;
        return encode(all);
    }
    bool shows(const std::string& part) { return text().find(part) != std::string::npos; }
    int movesShown() { return std::stoi(encode(decode(text()).substr(75, 5))); }
    int movesAfter(const std::u32string& keys) {
        type(keys);
        wait(10);  // a thing may have to fall
        shell->dismissNotice();
        return movesShown();
    }

    std::optional<Settings> options;
    std::optional<Shell> shell;
};
