/*
 * Reads a text file of colours once, in the constructor, and afterwards answers look-ups by name.
 * Its lines run as script calls that fill two maps: things, with a pair of tones and single
 * colours by phase, and waters by background. A missing name gives an empty result, and RoomView
 * then falls back on a colour of its own.
 */
#include "host/terminal/pictures.h"

#include <sstream>

namespace {

const std::string PICTURES_FILE = "host/terminal/pictures.txt";
constexpr int LAST_PHASE = 9999;  // far more than any sequence has

Colour readColour(const std::string& text) {
    // Checked first, because stoi would also take a sign, blanks or 0x, and would stop quietly at
    // a foreign letter. Six digits fit an int: FF8000 gives 255, 128 and 0.
    if (text.size() != 6 || text.find_first_not_of("0123456789abcdefABCDEF") != text.npos)
        throw ScriptError(quote(text) + " is no colour: six hexadecimal digits were expected");
    const int value = std::stoi(text, nullptr, 16);
    return {value >> 16, value >> 8 & 0xFF, value & 0xFF};
}

}  // namespace

Pictures::Pictures(const Session& session) {
    const auto text = session.files.read(PICTURES_FILE);
    std::string firstFault = text ? "" : session.files.locate(PICTURES_FILE) + ": this file cannot be read";
    std::istringstream lines(text.value_or(""));
    // The empty lines in front let a fault tell its own line's number.
    for (std::string line, before; std::getline(lines, line); before += '\n') {
        try {
            readLine(before + line);
        } catch (const DataError& error) {
            if (firstFault.empty()) firstFault = error.what();
        }
    }
    if (!firstFault.empty()) session.console(firstFault);
}

void Pictures::readLine(const std::string& line) {
    const auto picture = [&](const Args& row) {
        things[row.text(0)].always = Shade{readColour(row.text(1)), readColour(row.text(2))};
    };
    const auto phases = [&](const Args& row) { addPhases(row); };
    const auto background = [&](const Args& row) { waters[row.text(0)] = readColour(row.text(1)); };
    runCalls(line, PICTURES_FILE, {{"picture", picture}, {"phases", phases}, {"background", background}});
}

void Pictures::addPhases(const Args& row) {
    int phase = row.number(1);
    // Bounding the first phase is enough to keep the counting below far from the limit of int.
    // From 3, two colours go to phases 3 and 4.
    if (phase < 0 || phase > LAST_PHASE) throw ScriptError("there is no phase " + std::to_string(phase));
    for (size_t i = 2; i < row.size(); ++i) things[row.text(0)].byPhase[phase++] = readColour(row.text(i));
}

std::optional<Shade> Pictures::shade(const std::string& picture, int phase) const {
    const auto thing = things.find(picture);
    if (thing == things.end()) return std::nullopt;
    const auto named = thing->second.byPhase.find(phase);
    // A colour named for this very phase wins and serves as both tones, so the thing does not
    // shimmer there. Otherwise the pair holds, which is empty if the file gave phases alone.
    return named == thing->second.byPhase.end() ? thing->second.always : Shade{named->second, named->second};
}

std::optional<Colour> Pictures::water(const std::string& background) const {
    const auto named = waters.find(background);
    return named == waters.end() ? std::nullopt : std::optional(named->second);
}

std::vector<Colour> Pictures::coloursOf(const std::string& picture) const {
    const auto thing = things.find(picture);
    if (thing == things.end()) return {};
    std::vector<Colour> colours;
    if (const auto& always = thing->second.always) colours = {always->plain, always->lit};
    for (const auto& [phase, colour] : thing->second.byPhase) colours.push_back(colour);
    return colours;
}
