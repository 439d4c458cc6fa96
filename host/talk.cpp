/*
 * Finds the text and colour of a spoken line and keeps count of how long each line still plays.
 * speak looks a line up, fixes its length in cycles from the filled-in text and adds it to
 * nowPlaying; pass then counts it down and drops it at zero. Looping lines stand outside that
 * count and stay until they are taken out.
 */
#include "host/talk.h"

#include <algorithm>

namespace {

constexpr int SOUND_CYCLES = 8;   // what a line without a text lasts
constexpr int TUNE_CYCLES = 100;  // and one whose id ends in "-music": long enough to dance to
constexpr int GLANCE_CYCLES = 10;
constexpr int LETTERS_PER_CYCLE = 2;

int letterCount(const std::string& text) {
    // Bytes of the form 10xxxxxx continue a UTF-8 letter and are skipped, so "é", two bytes long,
    // counts once.
    return static_cast<int>(std::ranges::count_if(text, [](char c) { return (c & 0xC0) != 0x80; }));
}

}  // namespace

// "pt_BR" gives "pt_BR", "pt", "en". A plain code such as "cs" comes twice, which only repeats a
// lookup.
std::vector<std::string> fallbacks(const std::string& lang) { return {lang, lang.substr(0, 2), "en"}; }

int readingTime(const std::string& text) {
    // Five letters take 10 + 5 / 2 = 12 cycles.
    return text.empty() ? SOUND_CYCLES : GLANCE_CYCLES + letterCount(text) / LETTERS_PER_CYCLE;
}

std::string fillIn(const std::string& text, const std::vector<std::string>& values) {
    std::string filled;
    for (size_t i = 0; i < text.size(); ++i) {
        // "%1" gives place 0. Anything below '1', such as the closing zero after a final '%',
        // wraps to a huge number and so fails the test below: "100%" stays as it is, as does "%3"
        // when there are two values.
        const size_t place = text[i] == '%' ? static_cast<size_t>(text[i + 1] - '1') : values.size();
        if (place < values.size()) {
            filled += values[place];
            ++i;
        } else {
            filled += text[i];
        }
    }
    return filled;
}

Subtitle Talk::subtitle(const std::string& line, const std::string& lang) const {
    const size_t at = line.find('@');
    const auto entries = lines.find(line.substr(0, at));
    if (entries == lines.end()) return {};
    std::string text, font;
    // Text and font are sought separately, so a translation without a font of its own can borrow
    // the English one.
    for (const std::string& code : fallbacks(lang)) {
        const auto entry = entries->second.find(code);
        if (entry == entries->second.end()) continue;
        if (text.empty()) text = entry->second.subtitle;
        if (font.empty()) font = entry->second.font;
    }
    if (at != std::string::npos) text = fillIn(text, {line.substr(at + 1)});
    const auto colour = fonts.find(font);
    return {text, colour == fonts.end() ? Colour{} : colour->second};
}

void Talk::speak(int actor, const std::string& line, const std::string& lang, int loops, bool dialogue) {
    // The part before '@' is the id under which the line was added; a line that was never added is
    // ignored.
    if (!lines.contains(line.substr(0, line.find('@')))) return;
    // Said once more while it still plays, a line begins again.
    std::erase_if(nowPlaying, [&](const Playing& other) { return other.actor == actor && other.line == line; });
    Subtitle text = subtitle(line, lang);
    const bool isTune = text.text.empty() && line.ends_with("-music");
    // Two repeats of a 12-cycle line make 12 * 3 = 36. An endless line gets a single length, which
    // stays above zero and so keeps it from being erased in pass.
    const int cycles = (isTune ? TUNE_CYCLES : readingTime(text.text)) * (1 + std::max(0, loops));
    nowPlaying.push_back({actor, line, std::move(text), cycles, loops < 0, dialogue});
}

void Talk::finish(const std::vector<Playing>& begun) {
    // Added beside what plays now, without the check for doubles in speak. Loops are left out, as
    // they would not end by themselves.
    for (const Playing& line : begun)
        if (!line.loops) nowPlaying.push_back(line);
}

void Talk::silence(int actor) {
    std::erase_if(nowPlaying, [&](const Playing& line) { return line.actor == actor; });
}

bool Talk::isTalking(int actor) const { return std::ranges::count(nowPlaying, actor, &Playing::actor) > 0; }

bool Talk::isDialog() const { return std::ranges::any_of(nowPlaying, &Playing::dialogue); }

int Talk::cyclesLeft() const {
    int longest = 0;
    for (const Playing& line : nowPlaying)
        if (!line.loops) longest = std::max(longest, line.cyclesLeft);
    return longest;
}

void Talk::pass() {
    for (Playing& line : nowPlaying)
        if (!line.loops) --line.cyclesLeft;
    std::erase_if(nowPlaying, [](const Playing& line) { return line.cyclesLeft <= 0; });
}
