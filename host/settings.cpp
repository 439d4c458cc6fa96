#include "host/settings.h"

#include <sstream>

#include "script/base/calls.h"

namespace {

const std::string OPTIONS_FILE = "options.txt";

// What the player's file holds. A typo costs no more than its own line, and that line stays for the player to mend.
struct OptionsFile {
    std::map<std::string, std::string> options;
    std::string faultyLines, firstFault;

    explicit OptionsFile(const Files& files) {
        const std::string text = files.read(OPTIONS_FILE).value_or("");
        firstFault = read(text);
        if (firstFault.empty()) return;
        std::istringstream lines(text);
        for (std::string line; std::getline(lines, line);)
            if (!read(line).empty()) faultyLines += line + '\n';
    }

    // Takes the options up to the first mistake, and tells that mistake.
    std::string read(const std::string& text) {
        try {
            runCalls(text, OPTIONS_FILE, {{"option", [&](const Args& a) { options[a.text(0)] = a.text(1); }}});
            return "";
        } catch (const DataError& error) {
            return error.what();
        }
    }

    std::string toText() const {
        std::string text = faultyLines;
        for (const auto& [name, value] : options) text += "option(" + quote(name) + ", " + quote(value) + ")\n";
        return text;
    }
};

}  // namespace

std::string Settings::load() {
    const OptionsFile file(files);
    for (const auto& [name, value] : file.options) values[name] = value;
    return file.firstFault;
}

std::optional<std::string> Settings::get(const std::string& name) const {
    const auto value = values.find(name);
    return value == values.end() ? std::nullopt : std::optional(value->second);
}

// The file is read anew: the player, or another running game, may have changed it meanwhile.
bool Settings::keep(const std::string& name, const std::string& value) {
    OptionsFile file(files);
    values[name] = file.options[name] = value;
    return files.write(OPTIONS_FILE, file.toText());
}
