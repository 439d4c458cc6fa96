#include "host/terminal/pages.h"

#include <algorithm>
#include <utility>

#include "script/system.h"

namespace {

constexpr int PAGE_WIDTH = 70;

void drawFrame(Canvas& canvas, const Shell& shell, const std::string& heading) {
    const int left = (canvas.width() - textWidth(heading)) / 2;
    canvas.write(left - 7, 0, "><(°>", colour::orange);
    canvas.write(canvas.write(left, 0, heading, colour::white) + 2, 0, "<°)))><", colour::blue);
    canvas.writeCentred(canvas.height() - 1, shell.label("any_key"), colour::grey);
}

// As a block in the middle of the page. Of more lines than fit, the last ones.
void drawBlock(Canvas& canvas, const std::vector<Subtitle>& lines, int width) {
    const int room = canvas.height() - 4, count = static_cast<int>(lines.size());
    int y = 2 + std::max(0, room - count) / 2;
    for (auto line = lines.begin() + std::max(0, count - room); line != lines.end(); ++line)
        canvas.write((canvas.width() - width) / 2, y++, line->text, line->colour);
}

}  // namespace

bool openCommonPage(Shell& shell, const Key& key) {
    if (key.code == Key::f1)
        shell.open<NotePage>(shell.world.title("menu", shell.lang()).branch,
                             shell.label("help") + "\n" + shell.label("more_help"));
    else if (key.code == U':')
        shell.open<ConsolePage>();
    else
        return false;
    return true;
}

// A key that is still held down from the screen before has not asked for the page to go.
void NotePage::key(const Key& key) {
    if (!key.isRepeat) close();
}

void NotePage::draw(Canvas& canvas) {
    drawFrame(canvas, shell, heading);
    std::vector<Subtitle> lines;
    int width = 0;
    for (const std::string& line : wrap(text, PAGE_WIDTH)) {
        lines.push_back({line, colour::white});
        width = std::max(width, textWidth(line));
    }
    drawBlock(canvas, lines, width);
}

void DemoPage::key(const Key& key) {
    if (!key.isRepeat) close();
}

void DemoPage::tick() {
    demo.cycle();
    if (demo.isFinished()) close();
}

void DemoPage::draw(Canvas& canvas) {
    drawFrame(canvas, shell, shell.world.title("menu", shell.lang()).branch);
    for (int x = demo.pictureCount() % 8; x < canvas.width(); x += 8) canvas.write(x, 1, "°", colour::blue);
    std::vector<Subtitle> lines;
    for (const Subtitle& paragraph : demo.page()) {
        if (!lines.empty()) lines.emplace_back();
        for (const std::string& line : wrap(paragraph.text, PAGE_WIDTH)) lines.push_back({line, paragraph.colour});
    }
    while (!lines.empty() && lines.back().text.empty()) lines.pop_back();
    drawBlock(canvas, lines, PAGE_WIDTH);
}

void ConsolePage::key(const Key& key) {
    switch (key.code) {
        case Key::escape: close(); break;
        case Key::enter: carryOut(); break;
        case Key::up: ++scrolled; break;
        case Key::down: --scrolled; break;
        case Key::pageUp: scrolled += 20; break;
        case Key::pageDown: scrolled -= 20; break;
        case Key::backspace:
            if (!typed.empty()) typed.pop_back();
            break;
        default:
            if (key.isLetter()) typed += key.code;
    }
}

void ConsolePage::carryOut() {
    const std::string line = encode(std::exchange(typed, {}));
    if (line.empty()) return;
    shell.stage.print("> " + line);
    if (!script::command(shell.stage, line)) shell.stage.print(noSuchCommand(line));
    shell.dismissNotice();  // the answer is here to be read
    scrolled = 0;
}

void ConsolePage::draw(Canvas& canvas) {
    canvas.write(0, 0, "score()  hf()", colour::grey);
    canvas.writeRight(0, "Esc " + shell.label("menu_back"), colour::grey);
    std::vector<std::string> lines;
    for (const std::string& printed : shell.consoleLines())
        for (std::string& line : wrap(printed, canvas.width())) lines.push_back(std::move(line));
    const int count = static_cast<int>(lines.size()), prompt = canvas.height() - 1;
    scrolled = std::clamp(scrolled, 0, std::max(0, count - (prompt - 1)));
    for (int y = prompt - 1, i = count - 1 - scrolled; y > 0 && i >= 0; --y, --i)
        canvas.write(0, y, lines[static_cast<size_t>(i)], colour::white);
    const std::string line = "> " + encode(typed) + "_";
    canvas.write(std::min(0, canvas.width() - textWidth(line)), prompt, line, colour::yellow);
}
