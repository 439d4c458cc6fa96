#include "host/settings.h"

#include <sstream>
#include <vector>

#include "script/base/calls.h"

namespace {

using Options = std::map<std::string, std::string>;

// Takes the options up to the first mistake, and tells that mistake.
std::string takeOptions(const std::string& text, Options& options) {
    try {
        runCalls(text, OPTIONS_FILE, {{"option", [&](const Args& a) { options[a.text(0)] = a.text(1); }}});
        return "";
    } catch (const DataError& error) {
        return error.what();
    }
}

std::vector<std::string> linesOf(const std::string& text) {
    std::vector<std::string> lines;
    std::istringstream stream(text);
    for (std::string line; std::getline(stream, line);) lines.push_back(line);
    return lines;
}

// What a text holds. A typo costs no more than its own line.
struct OptionsText {
    Options options;
    std::string firstFault;

    explicit OptionsText(const std::string& text) : firstFault(takeOptions(text, options)) {
        if (firstFault.empty()) return;
        for (const std::string& line : linesOf(text)) takeOptions(line, options);
    }
};

std::string callFor(const std::string& name, const std::string& value) {
    return "option(" + quote(name) + ", " + quote(value) + ")";
}

// What follows the last call of a sound line: blanks and a comment. A "#" within a text begins none.
std::string tailOf(const std::string& line) {
    size_t comment = line.find('#');
    while (comment != line.npos && !OptionsText(line.substr(0, comment)).firstFault.empty())
        comment = line.find('#', comment + 1);
    return line.substr(line.rfind(')', comment) + 1);
}

// A line with the new value, if it is a sound one that sets this option.
std::string changeLine(const std::string& line, const std::string& name, const std::string& value) {
    OptionsText held(line);
    if (!held.firstFault.empty() || !held.options.contains(name)) return line;
    held.options[name] = value;
    std::string calls;
    for (const auto& option : held.options) calls += (calls.empty() ? "" : " ") + callFor(option.first, option.second);
    return calls + tailOf(line);
}

// All else stays as the player wrote it: comments, the order, and typos that are still to be mended.
std::string changeText(const std::string& text, const std::string& name, const std::string& value) {
    std::string changed;
    for (const std::string& line : linesOf(text)) changed += changeLine(line, name, value) + '\n';
    const Options held = OptionsText(changed).options;
    return held.contains(name) && held.at(name) == value ? changed : changed + callFor(name, value) + '\n';
}

}  // namespace

std::string Settings::readFile() {
    const auto text = files.read(OPTIONS_FILE);
    leftAlone |= !text && !files.isAbsent(OPTIONS_FILE);
    return text.value_or("");
}

std::string Settings::load() {
    const OptionsText file(readFile());
    for (const auto& [name, value] : file.options) values[name] = value;
    return file.firstFault;
}

std::optional<std::string> Settings::get(const std::string& name) const {
    const auto value = values.find(name);
    return value == values.end() ? std::nullopt : std::optional(value->second);
}

// The file is read anew: the player, or another running game, may have changed it meanwhile.
bool Settings::keep(const std::string& name, const std::string& value) {
    values[name] = value;
    const std::string text = readFile();
    return !leftAlone && files.write(OPTIONS_FILE, changeText(text, name, value));
}
