/*
 * Passes keys, ticks and drawing to the front screen of a stack, and lays notices over it. Each
 * draw measures the canvas against that screen's least size; while it is too small, keys and ticks
 * are dropped, so playing time and notices stand still too. Messages of the session go to a
 * bounded log, and those not marked as debugging also become the notice.
 */
#include "host/terminal/shell.h"

#include "host/terminal/map_screen.h"
#include "script/system.h"

static constexpr size_t CONSOLE_LINES = 1000;

Shell::Shell(const Files& files, Settings& settings, const std::string& locale, unsigned seed)
    : session{files, settings, [this](const std::string& line) { print(line); }},
      stage(session),
      world(stage),
      seeds(seed) {
    // Faults met while the members were built are already in the log, and the first of them
    // explains the empty map.
    if (world.nodes().empty()) throw ScriptError(log.empty() ? "The world map is empty." : log.front());
    startUp(locale);
    open<MapScreen>();
}

void Shell::startUp(const std::string& locale) {
    Settings& settings = session.settings;
    // Set before loading, so that a saved choice can replace it. From de_DE.UTF-8 it takes de_DE;
    // a bare C stays C.
    settings.set("lang", locale.substr(0, 5));
    if (const std::string fault = settings.load(); !fault.empty()) print(fault);
    script::init(stage);
    settings.set("lang", nearestLanguage(lang(), readChoices(stage, LANGUAGE_LIST)));
}

void Shell::keep(const std::string& option, const std::string& value) {
    Settings& settings = session.settings;
    if (!settings.keep(option, value) && !settings.isLeftAlone()) print("The options could not be saved.");
}

void Shell::tellOfUnreadableOptions() {
    // The flag is raised only when the options are left alone, since || stops at the first true
    // test. Later ticks then stay silent.
    if (!session.settings.isLeftAlone() || std::exchange(hasToldOfOptions, true)) return;
    print(session.files.locate(OPTIONS_FILE) + " cannot be read. It is left alone: no change of options is kept.");
}

// That a translation is missing matters to its translator, who looks at the console; faults matter to everybody.
void Shell::print(const std::string& line) {
    log.push_back(line);
    if (log.size() > CONSOLE_LINES) log.pop_front();
    if (!line.starts_with("DEBUG:")) notify(line);
}

void Shell::notify(const std::string& text) {
    notice = text;
    noticeTicks = 10 + readingTime(text);
}

void Shell::key(const Key& key) {
    if (isOver() || !fits) return;
    screens.back()->key(key);
    dropClosedScreens();
}

void Shell::tick() {
    if (isOver() || !fits) return;
    playtime.tick();
    tellOfUnreadableOptions();
    if (noticeTicks > 0) --noticeTicks;
    // This follows the countdown, so a notice that the screen raises now keeps its full time.
    screens.back()->tick();
    dropClosedScreens();
}

void Shell::dropClosedScreens() {
    // A screen that closes only marks itself; it is erased here, after its key or tick has
    // returned, so it is not destroyed while running. However many go, the one now in front is
    // resumed once.
    if (std::erase_if(screens, [](const auto& screen) { return screen->isClosed(); }) > 0 && !isOver())
        screens.back()->resume();
}

void Shell::draw(Canvas& canvas) {
    if (isOver()) return;
    const auto [width, height] = screens.back()->leastSize();
    fits = canvas.width() >= width && canvas.height() >= height;
    int y = 0;
    if (!fits) {
        const std::string text = fillIn(label("too_small"), {std::to_string(width), std::to_string(height)});
        for (const std::string& line : wrap(text, canvas.width())) canvas.write(0, y++, line, colour::yellow);
        return;
    }
    screens.back()->draw(canvas);
    if (noticeTicks == 0) return;
    for (const std::string& line : wrap(notice, canvas.width() - 2)) {
        const std::string blanks(static_cast<size_t>(canvas.width()), ' ');
        canvas.write(0, y++, " " + line + blanks, colour::black, colour::yellow);
    }
}
