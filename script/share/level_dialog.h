// Loads sets of dialogue files: one file a language, all checked against the first, which is English.
#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "script/host.h"

// What the player can choose from: the languages of the texts, and those of the speech.
inline const std::string LANGUAGE_LIST = "script/select_lang.txt", SPEECH_LIST = "script/select_speech.txt";

// The codes that such a list offers, in its order.
std::vector<std::string> readChoices(Host& host, const std::string& file);

class DialogState {
  public:
    DialogState(Host& host, std::string codename) : host(host), codename(std::move(codename)) {}

    // Registers the lines of <prefix>dialogs_<lang> for every language that has such a file. Their speech lies in
    // sound/<codename>/, or below the sound prefix where one is given.
    void dialogLoad(const std::string& prefix, const std::string& soundPrefix = "");
    // The same, unless this very set has been loaded this way before.
    void dialogLoadOnce(const std::string& prefix, const std::string& soundPrefix);

  private:
    struct Line {
        std::string font, subtitle;
    };

    void dialogId(const std::string& id, const std::string& fontName, const std::string& english);
    void dialogStr(const std::string& text);

    Host& host;
    std::string codename;
    std::vector<std::string> loadedSets;  // by prefix
    std::string SOUND_PREFIX, DEFAULT_LANG, filename, lang;
    std::string name, font;                         // the line opened last
    std::unordered_map<std::string, Line> dialogs;  // the lines of the default language
    bool lacksLines = false;  // its file broke off at a mistake, so no line of a translation is known to be extra
};
