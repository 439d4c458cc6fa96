#include "host/settings.h"

#include "script/share/calls.h"

static const std::string OPTIONS_FILE = "options.txt";

std::string Settings::load() {
    const auto text = files.read(OPTIONS_FILE);
    if (!text) return "";
    try {
        runCalls(*text, OPTIONS_FILE, {{"option", [&](const Args& option) { kept[option.text(0)] = option.text(1); }}});
    } catch (const DataError& error) {
        return error.what();
    }
    for (const auto& [name, value] : kept) values[name] = value;
    return "";
}

std::optional<std::string> Settings::get(const std::string& name) const {
    const auto value = values.find(name);
    return value == values.end() ? std::nullopt : std::optional(value->second);
}

bool Settings::keep(const std::string& name, const std::string& value) {
    values[name] = kept[name] = value;
    std::string text;
    for (const auto& [key, entry] : kept) text += "option(" + quote(key) + ", " + quote(entry) + ")\n";
    return files.write(OPTIONS_FILE, text);
}
