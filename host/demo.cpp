#include "host/demo.h"

#include <algorithm>

#include "script/system.h"

// The plan of a poster never ends: a paragraph that has not begun after so many cycles never will.
static constexpr int MAX_CYCLES_TO_NEXT = 1000;

DemoScreen::DemoScreen(Session& session, const std::string& script, const Talk& fonts) : Stage(session) {
    lines.takeFonts(fonts);
    const auto file = script::demoFiles().find(script);
    if (file == script::demoFiles().end()) throw ScriptError(script + ": there is no such film or poster");
    file->second(*this);
}

void DemoScreen::cycle() {
    lines.pass();
    showNext();
    try {
        plan.callHead();
    } catch (const std::exception& error) {
        print(error.what());
    }
    ++cycles;
}

std::ptrdiff_t DemoScreen::paragraphs() const {
    return std::ranges::count_if(shown, [](const Subtitle& line) { return !line.text.empty(); });
}

bool DemoScreen::goOn() {
    const auto before = paragraphs();
    for (int i = 0; i < MAX_CYCLES_TO_NEXT && !isFinished() && paragraphs() == before; ++i) cycle();
    return paragraphs() > before;
}

bool DemoScreen::isGap(const std::string& line) const {
    return lines.subtitle(line, lang()).text.find_first_not_of(' ') == std::string::npos;
}

// Posters hand over their lines without a pause, and then fillers for ever: each line waits for the one before it
// to be read, and a gap that follows a gap is nothing new.
void DemoScreen::model_talk(int actor, const std::string& line, int, int, bool) {
    const bool gap = isGap(line);
    if (gap && endsWithGap) return;
    endsWithGap = gap;
    waiting.push_back({actor, line});
    showNext();
}

void DemoScreen::showNext() {
    while (!waiting.empty() && lines.playing().empty()) {
        const Line next = std::move(waiting.front());
        waiting.pop_front();
        if (isGap(next.id)) {
            shown.push_back({});
            continue;
        }
        Stage::model_talk(next.actor, next.id, 100, 0, false);
        shown.push_back(lines.subtitle(next.id, lang()));
    }
}

void DemoScreen::demo_display(const std::string& picture, int x, int y) {
    note("demo_display", picture, x, y);
    ++pictures;
}
