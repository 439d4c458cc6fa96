/*
 * Builds a vertical list of entries, each a label with a function to call and, for options, a
 * function that reads the current value. The keyboard moves one index through the list and a click
 * sets it from the row, then both end in the same call with a step of 1 or -1. Values are read
 * anew at each drawing, so a changed setting shows without being stored here. Drawing also records
 * the column of the values, which the next click is measured against.
 */
#include "host/terminal/menu_screen.h"

#include <algorithm>
#include <cstdlib>

#include "script/share/level_dialog.h"

static constexpr int FIRST_ROW = 4, ROW_STEP = 2, NAME_WIDTH = 30, VALUE_WIDTH = 24;

MenuScreen::MenuScreen(Shell& shell, const std::vector<Command>& commands) : shell(shell) {
    entries = {{"menu_back", [this](int) { close(); }}};
    for (const Command& command : commands)
        entries.push_back({command.label, [this, action = command.action](int) {
                               // The action is copied into the entry, since the list of commands
                               // need not outlive the constructor.
                               close();
                               action();
                           }});
    entries.insert(entries.end(), {language("menu_lang", "lang", LANGUAGE_LIST),
                                   language("menu_speech", "speech", SPEECH_LIST),
                                   {"menu_subtitles", [&shell](int) { shell.toggle("subtitles"); },
                                    [&shell] { return shell.isOn("subtitles") ? "[x]" : "[ ]"; }},
                                   volume("menu_sound", "volume_sound"),
                                   volume("menu_music", "volume_music")});
}

MenuScreen::Entry MenuScreen::volume(const std::string& label, const std::string& option) {
    // A setting never made counts as 100, and text that is no number as 0. The clamp comes before
    // the cast, so a huge number cannot overflow the int.
    const auto percent = [this, option] {
        const std::string text = shell.session.settings.get(option).value_or("100");
        return static_cast<int>(std::clamp(std::strtol(text.c_str(), nullptr, 10), 0L, 100L));
    };
    const auto choose = [=, this](int step) {
        shell.keep(option, std::to_string(std::clamp(percent() + 10 * step, 0, 100)));
    };
    return {label, choose, [=] { return std::to_string(percent()) + " %"; }};
}

MenuScreen::Entry MenuScreen::language(const std::string& label, const std::string& option, const std::string& list) {
    const auto current = [this, option] { return shell.session.settings.get(option).value_or(""); };
    const auto choose = [=, this, codes = readChoices(shell.stage, list)](int step) {
        // Adding count keeps the remainder from going negative: of three codes, a step back from 0
        // gives (0 - 1 + 3) % 3 = 2. A current code that is not listed gives at = count and so
        // counts as the first. An empty list must not reach the division.
        const auto count = std::ssize(codes), at = std::ranges::find(codes, current()) - codes.begin();
        if (count > 0) shell.keep(option, codes[static_cast<size_t>((at + step + count) % count)]);
    };
    return {label, choose, [=, this] { return shell.world.languageName(current()); }};
}

void MenuScreen::key(const Key& key) {
    const int count = static_cast<int>(entries.size());
    if (key.isClick()) {
        const int row = key.y - FIRST_ROW;
        // The test for a negative row has to be there, because -2 % 2 is 0 as well. A click at y =
        // 8 gives row 4 and so entry 2, while y = 7 falls between two entries and does nothing.
        if (row < 0 || row % ROW_STEP != 0 || row / ROW_STEP >= count) return;
        chosen = row / ROW_STEP;
    }
    const Entry& entry = entries[static_cast<size_t>(chosen)];
    switch (key.code) {
        case Key::escape:
        case Key::f10: return close();
        case Key::up: chosen = (chosen + count - 1) % count; return;
        case Key::down: chosen = (chosen + 1) % count; return;
        case Key::enter:
        case U' ': return entry.choose(1);
        // One column of tolerance around the left mark steps back; a click anywhere else on the
        // row steps forward.
        case Key::leftClick: return entry.choose(std::abs(key.x - valuesAt) <= 1 ? -1 : 1);
        case Key::right:
        case Key::left:
        case Key::rightClick:
            if (entry.value) entry.choose(key.code == Key::right ? 1 : -1);
    }
}

void MenuScreen::draw(Canvas& canvas) {
    const World::Title title = shell.world.title("menu", shell.lang());
    canvas.writeCentred(1, title.branch + " · " + title.level, colour::white);
    // A longer name begins farther left: the values stay where they are, so that a click on one can be repeated.
    valuesAt = (canvas.width() + NAME_WIDTH - VALUE_WIDTH) / 2;
    int nameWidth = NAME_WIDTH;
    for (const Entry& entry : entries) nameWidth = std::max(nameWidth, textWidth(shell.label(entry.label)) + 1);
    const int left = valuesAt - nameWidth;
    for (int i = 0; const Entry& entry : entries) {
        const int y = FIRST_ROW + ROW_STEP * i;
        const Colour ink = i == chosen ? colour::yellow : colour::white;
        // The index moves on inside this condition, so the row and the ink must be worked out
        // before it.
        if (i++ == chosen) canvas.write(left - 6, y, "><(°>", colour::orange);
        canvas.write(left, y, shell.label(entry.label), ink);
        if (entry.value) canvas.write(valuesAt, y, "‹ " + entry.value() + " ›", ink);
    }
}
