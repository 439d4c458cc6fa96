#include "host/terminal/terminal.h"

#include <langinfo.h>
#include <poll.h>
#include <termios.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <clocale>
#include <csignal>
#include <cstdlib>
#include <map>

#include "host/terminal/shell.h"

#define NCURSES_WIDECHAR 1
#define NCURSES_NOMACROS  // they would take words such as `move` and `erase` from everybody else
#include <curses.h>

namespace {

using namespace std::chrono_literals;
using Clock = std::chrono::steady_clock;

constexpr auto TICK = 100ms;
// A key held down comes again and again at such a pace. Fingers are slower, and pasted keys are faster.
constexpr auto FASTEST_REPEAT = 15ms, SLOWEST_REPEAT = 100ms;

// From the environment, since a machine may name a locale that it has not installed.
std::string localeName() {
    for (const char* variable : {"LC_ALL", "LC_CTYPE", "LANG"})
        if (const char* name = std::getenv(variable); name && *name) return name;
    return "C";
}

// Many terminals go by one of these plain names, which promise eight colours, although they have 256.
SCREEN* openScreen() {
    const std::string name = std::getenv("TERM") ? std::getenv("TERM") : "";
    SCREEN* screen = nullptr;
    if (name == "xterm" || name == "screen" || name == "tmux")
        screen = newterm((name + "-256color").c_str(), stdout, stdin);
    return screen ? screen : newterm(nullptr, stdout, stdin);
}

// Of the usual 256: from 16 on a cube of six steps a side, from 232 on a ramp of greys.
int paletteColour(Colour colour) {
    const bool isGrey = colour.red == colour.green && colour.green == colour.blue;
    if (isGrey && colour.red >= 8 && colour.red <= 238) return 232 + (colour.red - 3) / 10;
    const auto step = [](int part) { return part < 48 ? 0 : part < 115 ? 1 : std::min(5, (part - 35) / 40); };
    return 16 + 36 * step(colour.red) + 6 * step(colour.green) + step(colour.blue);
}

int colourNumber(Colour colour) {
    if (COLORS > 256) return colour.red << 16 | colour.green << 8 | colour.blue;
    return COLORS == 256 ? paletteColour(colour) : basicColour(colour);
}

// The press and the release of a quick click come as one key, the release on top.
Key clickKey() {
    for (MEVENT event{}; getmouse(&event) == OK;) {
        if (event.bstate & BUTTON1_PRESSED) return {.code = Key::leftClick, .x = event.x, .y = event.y};
        if (event.bstate & BUTTON3_PRESSED) return {.code = Key::rightClick, .x = event.x, .y = event.y};
    }
    return {.code = 0};
}

// Its code is 0 for what is no key at all, such as a window that has changed its size.
Key functionKey(wint_t code) {
    static const std::map<wint_t, Key> keys = {{KEY_UP, {Key::up}},        {KEY_SR, {Key::up, true}},
                                               {KEY_DOWN, {Key::down}},    {KEY_SF, {Key::down, true}},
                                               {KEY_LEFT, {Key::left}},    {KEY_SLEFT, {Key::left, true}},
                                               {KEY_RIGHT, {Key::right}},  {KEY_SRIGHT, {Key::right, true}},
                                               {KEY_PPAGE, {Key::pageUp}}, {KEY_NPAGE, {Key::pageDown}},
                                               {KEY_ENTER, {Key::enter}},  {KEY_BACKSPACE, {Key::backspace}},
                                               {KEY_F(1), {Key::f1}},      {KEY_F(2), {Key::f2}},
                                               {KEY_F(3), {Key::f3}},      {KEY_F(5), {Key::f5}},
                                               {KEY_F(6), {Key::f6}},      {KEY_F(10), {Key::f10}},
                                               {KEY_RESIZE, {0}}};
    if (code == KEY_MOUSE) return clickKey();
    const auto key = keys.find(code);
    return key == keys.end() ? Key{} : key->second;
}

Key letterKey(wint_t code) { return {code == 0x7F || code == '\b' ? char32_t{Key::backspace} : char32_t{code}}; }

// ncurses itself gives the terminal back when the game is interrupted or told to end.
class Terminal {
  public:
    Terminal() {
        if (!isatty(STDIN_FILENO) || !isatty(STDOUT_FILENO))
            throw std::runtime_error("The game needs a terminal. `./play help` tells what can be done without one.");
        std::setlocale(LC_CTYPE, "");
        if (std::string_view(nl_langinfo(CODESET)) != "UTF-8") std::setlocale(LC_CTYPE, "C.UTF-8");
        screen = openScreen();
        if (!screen) throw std::runtime_error("This terminal is unknown: TERM must name one, such as xterm-256color.");
        if (!has_colors()) {
            giveBack();
            throw std::runtime_error("The game needs a terminal with colours, such as TERM=xterm-256color.");
        }
        std::signal(SIGHUP, SIG_IGN);  // isGone tells of it, and the game ends in order
        start_color();
        cbreak();
        noecho();
        keepOutputGoing();
        curs_set(0);
        keypad(stdscr, true);
        defineShiftedArrows();
        set_escdelay(50);
        mousemask(BUTTON1_PRESSED | BUTTON1_RELEASED | BUTTON3_PRESSED | BUTTON3_RELEASED, nullptr);
        mouseinterval(0);
    }
    Terminal(const Terminal&) = delete;
    ~Terminal() { giveBack(); }

    void show(Shell& shell) {
        Canvas canvas(COLS, LINES);
        shell.draw(canvas);
        for (int y = 0; y < canvas.height(); ++y)
            for (int x = 0; x < canvas.width(); ++x) put(x, y, canvas.at(x, y));
        wrefresh(stdscr);
    }

    std::optional<Key> waitForKey(Clock::time_point until) {
        const auto wait = std::chrono::ceil<std::chrono::milliseconds>(until - Clock::now());
        wtimeout(stdscr, static_cast<int>(std::max(wait, 0ms).count()));
        wint_t code = 0;
        const int kind = wget_wch(stdscr, &code);
        if (kind == ERR) return std::nullopt;
        Key key = kind == KEY_CODE_YES ? functionKey(code) : letterKey(code);
        if (key.code == 0) return std::nullopt;
        const auto pause = Clock::now() - lastTime;
        key.isRepeat = key.code == last.code && !key.isClick() && pause <= SLOWEST_REPEAT &&
                       (pause >= FASTEST_REPEAT || last.isRepeat);
        last = key;
        lastTime += pause;
        return key;
    }

    // ncurses tells the end of input no differently from a wait without a key.
    static bool isGone() {
        pollfd input{.fd = STDIN_FILENO};
        return poll(&input, 1, 0) > 0 && (input.revents & (POLLHUP | POLLERR | POLLNVAL));
    }

  private:
    // Ctrl+S, which saves elsewhere, would stop the terminal's output: the picture would freeze, and the game go on.
    // ncurses gives the terminal its own settings back.
    static void keepOutputGoing() {
        termios settings;
        if (tcgetattr(STDIN_FILENO, &settings) != 0) return;
        settings.c_iflag &= ~static_cast<tcflag_t>(IXON);
        tcsetattr(STDIN_FILENO, TCSADRAIN, &settings);
        def_prog_mode();  // it holds when the game goes on after a Ctrl+Z, too
    }

    // tmux and screen send them, but their descriptions lack them.
    static void defineShiftedArrows() {
        for (const auto& [sequence, key] : {std::pair{"\033[1;2A", KEY_SR},
                                            {"\033[1;2B", KEY_SF},
                                            {"\033[1;2C", KEY_SRIGHT},
                                            {"\033[1;2D", KEY_SLEFT}})
            define_key(sequence, key);
    }

    static void put(int x, int y, const Canvas::Glyph& glyph) {
        int pair = alloc_pair(colourNumber(glyph.ink), colourNumber(glyph.paper));
        // Not every font's half block meets its neighbours: a blank leaves no seam.
        const wchar_t letter[] = {glyph.ink == glyph.paper ? L' ' : static_cast<wchar_t>(glyph.letter), L'\0'};
        cchar_t cell;
        if (setcchar(&cell, letter, A_NORMAL, 0, &pair) == OK) mvwadd_wch(stdscr, y, x, &cell);
    }

    void giveBack() {
        endwin();
        delscreen(screen);
    }

    SCREEN* screen = nullptr;
    Key last;
    Clock::time_point lastTime;
};

}  // namespace

void playOnTerminal(const Files& files, Settings& settings) {
    Terminal terminal;
    Shell shell(files, settings, localeName(), std::random_device()());
    for (auto nextTick = Clock::now(); !shell.isOver() && !terminal.isGone();) {
        if (Clock::now() >= nextTick) {
            // After a pause, as when the game was suspended, it does not hurry to catch up.
            nextTick = std::max(nextTick + TICK, Clock::now());
            shell.tick();
            terminal.show(shell);
        }
        if (const auto key = terminal.waitForKey(nextTick)) shell.key(*key);
    }
}
