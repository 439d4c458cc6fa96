#include "host/heard.h"

// A level needs about as long to repeat itself as the player had been away from its state, and some more when it first
// has to let somebody finish, or when it waits for chance.
static constexpr int SOME_MORE_CYCLES = 100;

bool Heard::passesOver(const std::string& line, int cycle) {
    if (talk.empty()) {
        std::erase_if(known, [&](const auto& entry) { return entry.second < cycle; });
        isKnown = known.contains(line);
        goesOn = cutOff.contains(line);
    }
    if (goesOn && !known.contains(line)) isKnown = false;
    if (isKnown) known.erase(line);
    cutOff.erase(line);
    talk.insert(line);
    said[line] = cycle;
    return isKnown;
}

void Heard::stepTo(size_t moves, int cycle, bool cutsTalkOff) {
    const int since = stored[moves];
    for (const auto& [line, when] : said)
        if (when >= since) known[line] = cycle + (cycle - since) + SOME_MORE_CYCLES;
    if (cutsTalkOff) cutOff.merge(talk);
}
