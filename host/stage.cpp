/*
 * Carries out the calls that scripts make: talk goes to lines, actions to plan, files and settings
 * to the session. Talk, sound and plan calls are noted in the trace, if there is one, before they
 * take effect. Data files run through here as well, and a mistake in one ends in the console and
 * in the count of faults.
 */
#include "host/stage.h"

#include <algorithm>
#include <charconv>

void Stage::model_talk(int actor, const std::string& line, int volume, int loops, bool dialogue) {
    // Noted before the choice below, so the trace also tells of lines that are passed over. The
    // clamp concerns the trace alone: a volume of 150 is told as 100, and Talk receives none.
    note("model_talk", actor, line, std::clamp(volume, 0, 100), loops, dialogue);
    if (!passesOver(line, dialogue)) lines.speak(actor, line, lang(), loops, dialogue);
}

void Stage::model_killSound(int actor) {
    note("model_killSound", actor);
    lines.silence(actor);
}

void Stage::dialog_addDialog(const std::string& line, const std::string& language, const std::string& sound,
                             const std::string& font, const std::string& subtitle) {
    note("dialog_addDialog", line, language, sound, font, subtitle);
    // Entry holds three strings in this order; the compiler would not notice if two were swapped.
    lines.addLine(line, language, {sound, font, subtitle});
}

void Stage::dialog_addFont(const std::string& font, int red, int green, int blue) {
    note("dialog_addFont", font, red, green, blue);
    lines.addFont(font, {red, green, blue});
}

void Stage::sound_addSound(const std::string& name, const std::string& file) { note("sound_addSound", name, file); }

void Stage::sound_playSound(const std::string& name, int volume) { note("sound_playSound", name, volume); }

void Stage::sound_playMusic(const std::string& file) { note("sound_playMusic", file); }

void Stage::game_planAction(Action action) {
    note("game_planAction");
    plan.add(std::move(action));
}

void Stage::game_killPlan() {
    note("game_killPlan");
    plan.clear();
}

// A level may ask in every cycle: only an answer that is news is told.
std::optional<std::string> Stage::options_getParam(const std::string& name) {
    const std::optional<std::string> value = getParam(name);
    if (session.trace) {
        const std::string answer = value.value_or("");
        // try_emplace stores the first answer; later ones are exchanged for the one told before.
        // Answers of "", "", "1", "1" are thus told twice, and an unset parameter looks like an
        // empty one.
        const auto [told, isFirst] = optionsTold.try_emplace(name, answer);
        if (isFirst || std::exchange(told->second, answer) != answer) note("options_getParam", name, answer);
    }
    return value;
}

// A mistake in a data file is told, and the game goes on with what was read before it.
bool Stage::file_include(const std::string& path, const Calls& calls) {
    const auto text = session.files.read(path);
    try {
        // Thrown inside the try so that an unreadable file is counted and printed just like a
        // mistake within one.
        if (!text) throw DataError(session.files.locate(path) + ": this file cannot be read");
        runCalls(*text, path, calls);
        return true;
    } catch (const DataError& error) {
        ++faults;
        print(error.what());
        return false;
    }
}

void Stage::writeText(std::string& call, std::string_view text) {
    std::string quoted = quote(text);
    std::ranges::replace(quoted, '\n', 'n');  // each line break has its backslash already
    call += quoted;
}

// Six significant digits at most, in any locale: a third gives 0.333333, and 2.0 gives 2. to_chars
// writes no closing zero, so its end pointer bounds the text.
void Stage::writeFraction(std::string& call, double number) {
    char digits[32];
    call.append(digits, std::to_chars(digits, std::end(digits), number, std::chars_format::general, 6).ptr);
}
