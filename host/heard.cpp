#include "host/heard.h"

#include <algorithm>

static constexpr int CYCLES_KNOWN = 1200;    // two minutes
static constexpr int CYCLES_TO_GO_ON = 200;  // later, an answer needs its question again

static bool has(const std::vector<std::string>& lines, const std::string& line) {
    return std::ranges::count(lines, line) > 0;
}

void Heard::beginTalk() {
    talk.clear();
    before.clear();
    isKnown = false;
}

bool Heard::passesOver(const std::string& line, int cycle, bool isNews) {
    if (talk.empty()) beginWith(line, cycle);
    talk.push_back(line);
    const bool goesOn = !before.empty();
    const bool passes = isKnown && !isNews && (!goesOn || has(before, line));
    if (!passes) read[line] = cycle;
    // Where the talk was cut off, the pause belongs to the new line behind it.
    isKnown = passes && (!goesOn || line != before.back());
    return passes;
}

// A level may leave out the first line when it repeats a talk, so any line tells that this one was cut off.
void Heard::beginWith(const std::string& line, int cycle) {
    const auto last = read.find(line);
    isKnown = last != read.end() && last->second < lastStep && last->second >= cycle - CYCLES_KNOWN;
    if (!has(cutOff, line)) return;
    isKnown = cutOffAt >= cycle - CYCLES_TO_GO_ON;
    if (isKnown) before = cutOff;
    cutOff.clear();
}

void Heard::noteStep(int cycle, bool cutsTalkOff) {
    lastStep = cycle;
    if (!cutsTalkOff || talk.empty()) return;
    cutOff = talk;
    cutOffAt = cycle;
}
