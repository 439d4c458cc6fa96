#include "host/terminal/level_screen.h"

#include <algorithm>

#include "host/solutions.h"
#include "host/terminal/menu_screen.h"
#include "host/terminal/pages.h"

static constexpr int TITLE_LINES = 1, SUBTITLE_LINES = 3;
static constexpr int FACES_WIDTH = 16, MOVES_WIDTH = 5;
// The keys that would drop a save that still waits, and for how many cycles at most they let it go first.
static constexpr char32_t KEYS_AFTER_SAVE[] = {U'-',    U'+',    U'=',     Key::backspace,
                                               Key::f2, Key::f3, Key::f10, Key::escape};
static constexpr int MAX_CYCLES_TO_SAVE = 20000;
static constexpr int DOUBLE_CLICK_CYCLES = 6;

LevelScreen::LevelScreen(Shell& shell, const World::Node& node)
    : shell(shell),
      node(node),
      game(shell.session, taskFor(shell.world, node.codename), shell.newSeed()),
      pilot(game),
      view(game, shell.pictures) {}

Size LevelScreen::leastSize() const {
    const Size usual = Screen::leastSize();
    return {std::max(usual.width, game.room().width()),
            std::max(usual.height, TITLE_LINES + (game.room().height() + 1) / 2 + SUBTITLE_LINES)};
}

void LevelScreen::key(const Key& key) {
    if (std::ranges::count(KEYS_AFTER_SAVE, key.code) > 0)
        for (int i = 0; i < MAX_CYCLES_TO_SAVE && game.isSavePending(); ++i) advance();
    if (verdict) return;
    if (key.dir() != dir_no) return steer(key);
    if (key.code == U'-') return step(1);
    if (key.code == U'+' || key.code == U'=') return step(-1);
    if (key.isRepeat || openCommonPage(shell, key)) return;
    switch (key.code) {
        case U' ': return pilot.switchFish();
        case Key::leftClick:
        case Key::rightClick: return click(key);
        case Key::backspace: return restart();
        case Key::f2: return game.save();
        case Key::f3: return load();
        case Key::f5: return shell.toggle("show_steps");
        case Key::f6: return shell.toggle("subtitles");
        case Key::f10: return openMenu();
        case Key::escape: return game.isDemonstrating() ? leaveDemonstration() : openMenu();
    }
}

void LevelScreen::steer(const Key& key) {
    isFast = key.shift;
    if (key.isRepeat) pilot.hold(key.dir());
    else pilot.press(key.dir());
}

void LevelScreen::click(const Key& key) {
    if (key.y < TITLE_LINES) return leaveDemonstration();
    // The first half of a double click on the map has opened the level.
    if (game.attempt() == 1 && game.cycles() < DOUBLE_CLICK_CYCLES) return;
    pilot.click(view.cellAt(key.x, key.y, pilot.fish()), key.code == Key::rightClick);
}

void LevelScreen::leaveDemonstration() {
    if (!game.isDemonstrating()) return;
    pilot.stop();
    game.leaveDemonstration();
}

void LevelScreen::restart() {
    if (game.isDemonstrating()) return leaveDemonstration();
    pilot.stop();
    game.restart();
}

void LevelScreen::load() {
    if (game.isDemonstrating()) return leaveDemonstration();
    if (!game.hasSavedGame()) return shell.notify(shell.label("no_save"));
    pilot.stop();
    if (game.load()) pilot.takeMover(game.lastMove());
}

// A terminal does not tell when a key is let go, so each step is a run of its own. Whoever made the move that is taken
// back, or made again, is in hand.
void LevelScreen::step(int steps) {
    pilot.stop();
    if (const char letter = game.stepBack(steps)) pilot.takeMover(letter);
    game.endStepping();
}

void LevelScreen::openMenu() {
    shell.open<MenuScreen>(
        std::vector<MenuScreen::Command>{{"restart", [this] { restart(); }}, {"map", [this] { close(); }}});
}

void LevelScreen::tick() {
    if (cycle() && isFast && !game.hasRestartedItself()) cycle();
    isFast = false;
    pilot.release();
}

// One game cycle, which opens no other screen: a film that the level asks for waits.
void LevelScreen::advance() {
    game.cycle();
    pilot.checkActive();
    if (game.takeSaved()) shell.notify(shell.label("saved"));
    if (const std::string refusal = game.takeRefusal(); !refusal.empty()) shell.notify(shell.label(refusal));
    if (!verdict && game.room().isSolved() && game.room().isAtRest())
        verdict = recordSolution(shell.session, shell.world, node.codename, game.moves(), shell.lang());
}

// False when another screen has come in front.
bool LevelScreen::cycle() {
    advance();
    if (game.isFinished()) {
        leaveSolved();
        return false;
    }
    const std::string film = game.takeDemo();
    if (!film.empty()) shell.open<DemoPage>(film, game.talk());
    return film.empty();
}

// The poster lies behind the note, and so comes after it.
void LevelScreen::leaveSolved() {
    close();
    if (!node.poster.empty()) shell.open<DemoPage>(node.poster);
    shell.open<NotePage>(shell.world.title(node.codename, shell.lang()).level + " · " + shell.label("solved"),
                         fillIn(shell.label("moves"), {std::to_string(game.moves().size())}) + "\n\n" + *verdict);
}

void LevelScreen::draw(Canvas& canvas) {
    view.draw(canvas, TITLE_LINES, canvas.height() - TITLE_LINES - SUBTITLE_LINES, fishInHand());
    drawTitle(canvas);
    drawFish(canvas);
    if (shell.isOn("subtitles")) drawSubtitles(canvas);
}

void LevelScreen::drawTitle(Canvas& canvas) const {
    const int space = canvas.width() - FACES_WIDTH - MOVES_WIDTH - 1;
    if (game.isDemonstrating()) {
        canvas.write(0, 0, wayBack(shell), colour::white);
        return;
    }
    if (pilot.isStuck()) {
        const std::string keys = "Backspace " + shell.label("restart") + "  - " + shell.label("undo") + "  F1 " +
                                 shell.label("keys");
        canvas.write(0, 0, shorten(keys, space), colour::grey);
        return;
    }
    const World::Title title = shell.world.title(node.codename, shell.lang());
    const int end = canvas.write(0, 0, shorten(title.level, space), colour::white);
    canvas.write(end, 0, shorten(" · " + title.branch, space - end), colour::grey);
}

// At the right end of the title line: the faces of the pair whose turn it is, the one in hand in brackets, and the
// moves so far. The second pair is drawn dark on its colours, each as if in a little window.
void LevelScreen::drawFish(Canvas& canvas) const {
    int x = canvas.width() - FACES_WIDTH - MOVES_WIDTH;
    for (const auto& [big, ink] : {std::pair{false, colour::orange}, std::pair{true, colour::blue}}) {
        const int fish = fishOf(game.room(), letterOf(game.room(), big, dir_up));
        const Body& body = game.room().body(fish);
        x = canvas.write(x, 0, fish == fishInHand() ? "[" : " ", colour::white);
        const std::string face = portrait(body, game.picture(fish));
        const Colour tint = body.isReady() && !body.busy ? ink : colour::grey;
        x = body.extra ? canvas.write(x, 0, face, colour::black, tint) : canvas.write(x, 0, face, tint);
        x = canvas.write(x, 0, fish == fishInHand() ? "]" : " ", colour::white);
    }
    if (shell.isOn("show_steps")) canvas.writeRight(0, std::to_string(game.moves().size()), colour::white);
}

// When there is more to read than fits below the room, it covers the room's lower edge.
void LevelScreen::drawSubtitles(Canvas& canvas) const {
    std::vector<Subtitle> lines;
    for (const Talk::Playing& playing : game.talk().playing())
        for (const std::string& line : wrapEvenly(playing.subtitle.text, canvas.width() - 2))
            lines.push_back({line, playing.subtitle.colour});
    int y = canvas.height() - std::max(SUBTITLE_LINES, static_cast<int>(lines.size()));
    for (const Subtitle& line : lines) canvas.writeCentred(y++, line.text, line.colour);
}
