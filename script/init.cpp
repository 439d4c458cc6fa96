// What runs once as the game starts: it settles the languages of subtitles and speech.
#include "script/system.h"

// Some systems name a locale after its language in English; this is what its first five letters stand for.
static const std::map<std::string, std::string> winCodes = {
    {"Czech", "cs"}, {"Engli", "en"}, {"Frenc", "fr"}, {"Germa", "de"}, {"Itali", "it"},
    {"Polis", "pl"}, {"Spani", "es"}, {"Dutch", "nl"}, {"Bulga", "bg"}, {"Swedi", "sv"},
    {"Slove", "sl"}, {"Portu", "pt"}, {"Russi", "ru"}, {"Esper", "eo"}};

void script::init(Host& host) {
    const std::string lang = host.getParam("lang").value_or("").substr(0, 5);
    if (const auto code = winCodes.find(lang); code != winCodes.end()) host.setParam("lang", code->second);
    if (!host.getParam("speech")) host.setParam("speech", "cs");
}
