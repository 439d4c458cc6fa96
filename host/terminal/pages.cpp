/*
 * Turns texts into full-screen pages: each one wraps its text into lines, places them by the size
 * of the canvas and closes itself when its keys say so. Notes and films share a frame and a
 * centred block, while the help puts a legend of the room's colours beside its text. The console
 * keeps a typed line and a scroll position between drawings, and hands finished lines to the
 * scripts.
 */
#include "host/terminal/pages.h"

#include <algorithm>
#include <utility>

#include "host/terminal/room_view.h"
#include "script/system.h"

namespace {

constexpr int PAGE_WIDTH = 70, HELP_HEIGHT = 20;
constexpr int LEGEND_WIDTH = 36, SAMPLE_WIDTH = 3;

// A page may come in the midst of play: arrows, and a key that is still held down, were meant for the room.
bool asksToGoOn(const Key& key) { return !key.isRepeat && key.dir() == dir_no; }

void drawFrame(Canvas& canvas, const Shell& shell, const std::string& heading, const char* howToClose) {
    const int left = (canvas.width() - textWidth(heading)) / 2;
    canvas.write(left - 7, 0, "><(°>", colour::orange);
    canvas.write(canvas.write(left, 0, heading, colour::white) + 2, 0, "<°)))><", colour::blue);
    canvas.writeCentred(canvas.height() - 1, shell.label(howToClose), colour::grey);
}

// As a block in the middle of the page. Of more lines than fit, the last ones.
void drawBlock(Canvas& canvas, const std::vector<Subtitle>& lines, int width) {
    // Two rows stay free above the block and two below. On 24 rows that leaves 20: 6 lines begin
    // at row 9, while of 25 lines the first 5 are dropped and the rest begin at row 2.
    const int room = canvas.height() - 4, count = static_cast<int>(lines.size());
    int y = 2 + std::max(0, room - count) / 2;
    for (auto line = lines.begin() + std::max(0, count - room); line != lines.end(); ++line)
        canvas.write((canvas.width() - width) / 2, y++, line->text, line->colour);
}

void drawLegend(Canvas& canvas, const Shell& shell, Cell corner, int width) {
    int y = corner.y;
    // Moves y past the wrapped label and one blank row, so each sample must be drawn before its
    // label is explained.
    const auto explain = [&](const char* label) {
        for (const std::string& line : wrap(shell.label(label), width - SAMPLE_WIDTH - 1))
            canvas.write(corner.x + SAMPLE_WIDTH + 1, y++, line, colour::white);
        ++y;
    };
    for (const auto& [family, label] : {std::pair{Family::wall, "look_wall"},
                                        {Family::steel, "look_steel"},
                                        {Family::light, "look_light"},
                                        {Family::leaving, "look_leaving"}}) {
        const auto shades = shadesOf(family);
        // A family with fewer shades than the sample has cells repeats them: the wall shows its
        // only one three times.
        for (size_t i = 0; i < SAMPLE_WIDTH; ++i)
            canvas.put(corner.x + static_cast<int>(i), y, {U' ', colour::white, shades[i % shades.size()].plain});
        explain(label);
    }
    canvas.write(corner.x, y, encode({PICTURE_SIGN, ROPE_SIGN, BACKDROP_SIGN}), colour::white, WATER);
    explain("look_picture");
}

}  // namespace

bool openCommonPage(Shell& shell, const Key& key) {
    if (key.code == Key::f1) shell.open<HelpPage>();
    else if (key.code == U':') shell.open<ConsolePage>();
    else return false;
    return true;
}

std::string wayBack(const Shell& shell) { return "Esc " + shell.label("menu_back"); }

void NotePage::key(const Key& key) {
    if (asksToGoOn(key)) close();
}

void NotePage::draw(Canvas& canvas) {
    drawFrame(canvas, shell, heading, "no_arrow");
    std::vector<Subtitle> lines;
    int width = 0;
    for (const std::string& line : wrap(text, PAGE_WIDTH)) {
        lines.push_back({line, colour::white});
        // The widest line sets the width, so a short note stands in the middle while its lines
        // keep a common left edge.
        width = std::max(width, textWidth(line));
    }
    drawBlock(canvas, lines, width);
}

void HelpPage::key(const Key& key) {
    // Arrows close this page too, but a repeat does not: the key that opened it may still be held
    // down.
    if (!key.isRepeat) close();
}

void HelpPage::draw(Canvas& canvas) {
    drawFrame(canvas, shell, shell.world.title("menu", shell.lang()).branch, "any_key");
    const auto keys = wrap(shell.label("help") + "\n" + shell.label("more_help"), PAGE_WIDTH);
    int keysWidth = 0;
    for (const std::string& line : keys) keysWidth = std::max(keysWidth, textWidth(line) + 3);
    // The legend takes what the keys leave over, up to its full width. With 80 columns and
    // keysWidth 43 it gets 35, and the whole begins at column 1.
    const int legendWidth = std::min(LEGEND_WIDTH, canvas.width() - keysWidth - 2);
    const Cell corner{(canvas.width() - keysWidth - legendWidth) / 2, (canvas.height() - HELP_HEIGHT) / 2};
    for (int y = corner.y; const std::string& line : keys) canvas.write(corner.x, y++, line, colour::white);
    drawLegend(canvas, shell, {corner.x + keysWidth, corner.y + 1}, legendWidth);
}

void DemoPage::key(const Key& key) {
    // Escape is tested first, so it leaves without moving the film on.
    if (asksToGoOn(key) && (key.code == Key::escape || !demo.goOn())) close();
}

void DemoPage::tick() {
    demo.cycle();
    if (demo.isFinished()) close();
}

void DemoPage::draw(Canvas& canvas) {
    drawFrame(canvas, shell, shell.world.title("menu", shell.lang()).branch, "no_arrow");
    canvas.writeRight(canvas.height() - 1, wayBack(shell), colour::grey);
    // The bubbles move one column right with each picture: a count of 10 puts them at 2, 10, 18
    // and so on. After 8 pictures the pattern repeats without a jump.
    for (int x = demo.pictureCount() % 8; x < canvas.width(); x += 8) canvas.write(x, 1, "°", colour::blue);
    std::vector<Subtitle> lines;
    for (const Subtitle& paragraph : demo.page()) {
        if (!lines.empty()) lines.emplace_back();
        for (const std::string& line : wrap(paragraph.text, PAGE_WIDTH)) lines.push_back({line, paragraph.colour});
    }
    while (!lines.empty() && lines.back().text.empty()) lines.pop_back();
    // The full page width, not that of the widest line, keeps the left edge still as paragraphs
    // come and go.
    drawBlock(canvas, lines, PAGE_WIDTH);
}

void ConsolePage::key(const Key& key) {
    switch (key.code) {
        case Key::escape: close(); break;
        case Key::enter: carryOut(); break;
        // Scrolling is not bounded here, because the number of wrapped lines depends on the width
        // of the canvas; draw() brings the value back into range.
        case Key::up: ++scrolled; break;
        case Key::down: --scrolled; break;
        case Key::pageUp: scrolled += 20; break;
        case Key::pageDown: scrolled -= 20; break;
        case Key::backspace:
            // The text is held as whole code points, so this removes one of them and not a single
            // byte of its encoding.
            if (!typed.empty()) typed.pop_back();
            break;
        default:
            if (key.isLetter()) typed += key.code;
    }
}

void ConsolePage::carryOut() {
    // Takes the line and empties the prompt in one step, whether or not the command turns out to
    // be known.
    const std::string line = encode(std::exchange(typed, {}));
    if (line.empty()) return;
    shell.stage.print("> " + line);
    if (!script::command(shell.stage, line)) shell.stage.print(noSuchCommand(line));
    shell.dismissNotice();  // the answer is here to be read
    scrolled = 0;
}

void ConsolePage::draw(Canvas& canvas) {
    canvas.write(0, 0, "score()  hf()", colour::grey);
    canvas.writeRight(0, wayBack(shell), colour::grey);
    std::vector<std::string> lines;
    for (const std::string& printed : shell.consoleLines())
        for (std::string& line : wrap(printed, canvas.width())) lines.push_back(std::move(line));
    const int count = static_cast<int>(lines.size()), prompt = canvas.height() - 1;
    // Output has the rows from 1 to prompt - 1. On 24 rows that is 22, so 30 lines can be scrolled
    // up by 8 at most.
    scrolled = std::clamp(scrolled, 0, std::max(0, count - (prompt - 1)));
    for (int y = prompt - 1, i = count - 1 - scrolled; y > 0 && i >= 0; --y, --i)
        canvas.write(0, y, lines[static_cast<size_t>(i)], colour::white);
    const std::string line = "> " + encode(typed) + "_";
    // A line wider than the canvas starts left of its edge, so that the end being typed stays in
    // view: 85 columns on a canvas of 80 start at -5.
    canvas.write(std::min(0, canvas.width() - textWidth(line)), prompt, line, colour::yellow);
}
