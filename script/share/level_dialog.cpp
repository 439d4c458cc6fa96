/*
 * Registers the subtitles and speech of a level with the host, language by language, and compares
 * each translation with the default language. dialogLoad goes through the language list and lets
 * the host run each file, whose entries call back into dialogId and dialogStr. The two share
 * state: dialogId leaves the name and font that the next dialogStr uses, so it must come first.
 * The first language for which a file is found becomes the default, so the order of the list
 * matters.
 */
#include "script/share/level_dialog.h"

#include <algorithm>

std::vector<std::string> readChoices(Host& host, const std::string& file) {
    std::vector<std::string> codes;
    host.file_include(file, {{"select_addFlag", [&](const Args& flag) { codes.push_back(flag.text(0)); }}});
    return codes;
}

// A font or a text that is not given is empty.
static const std::string& given(const Args& line, size_t i) {
    // Static, so that the reference handed out outlives the call.
    static const std::string nothing;
    return i < line.size() ? line.text(i) : nothing;
}

void DialogState::dialogLoad(const std::string& prefix, const std::string& soundPrefix) {
    SOUND_PREFIX = soundPrefix.empty() ? "sound/" + codename + "/" : soundPrefix;
    lacksLines = false;
    const Calls calls = {
        {"dialogId", [this](const Args& line) { dialogId(line.text(0), given(line, 1), given(line, 2)); }},
        {"dialogStr", [this](const Args& line) { dialogStr(given(line, 0)); }},
    };
    for (const std::string& code : readChoices(host, LANGUAGE_LIST)) {
        const std::string file = prefix + "dialogs_" + code + ".txt";
        if (host.file_exists(file)) {
            // Set once for the life of the object: sets loaded later are measured against the same
            // language.
            if (DEFAULT_LANG.empty()) DEFAULT_LANG = code;
            lang = code;
            filename = file;
            if (!host.file_include(file, calls) && lang == DEFAULT_LANG) lacksLines = true;
        } else if (code.size() <= 2 && host.options_getParam("lang") == code) {
            // Only the language that the player has chosen is reported, and only if its code has
            // at most two characters.
            host.print("DEBUG: missing translation; lang=" + quote(code) + "; file=" + quote(file));
        }
    }
}

// The set is noted after loading, so one whose loading throws can be tried again. Only the prefix
// counts, not the sound prefix.
void DialogState::dialogLoadOnce(const std::string& prefix, const std::string& soundPrefix) {
    if (std::ranges::count(loadedSets, prefix) > 0) return;
    dialogLoad(prefix, soundPrefix);
    loadedSets.push_back(prefix);
}

void DialogState::dialogId(const std::string& id, const std::string& fontName, const std::string& english) {
    name = id;
    font = fontName;
    const auto warn = [&](const std::string& what, const std::string& details) {
        host.print("WARNING: " + what + " foreign dialog; file=" + quote(filename) + "; name=" + quote(id) + details);
    };
    const auto prime = dialogs.find(id);
    if (prime == dialogs.end()) {
        if (lacksLines) return;
        // An extra line only earns a warning; name and font are already set, so a dialogStr after
        // it still registers its text.
        if (lang != DEFAULT_LANG) return warn("extra", "; subtitle=" + quote(english));
        // In the default language the English text is itself the subtitle, so it is registered at
        // once, then kept to check translations against.
        dialogStr(english);
        dialogs.emplace(id, Line{fontName, english});
        return;
    }
    const auto& [primeFont, primeSubtitle] = prime->second;
    if (primeFont != fontName) warn("bad font for", "; primeFont=" + quote(primeFont) + "; font=" + quote(fontName));
    if (primeSubtitle != english)
        warn("bad defaultSubtitle for",
             "; primeSubtitle=" + quote(primeSubtitle) + "; defaultSubtitle=" + quote(english));
}

// A line without a speech file is still registered, with an empty path. Prefix "sound/x/",
// language "cs" and name "a" lead to "sound/x/cs/a.ogg".
void DialogState::dialogStr(const std::string& text) {
    const std::string speech = SOUND_PREFIX + lang + "/" + name + ".ogg";
    host.dialog_addDialog(name, lang, host.file_exists(speech) ? speech : "", font, text);
}
