// The game's command line: play, or run a level or a console command without a terminal.
#include <algorithm>
#include <iostream>

#include "host/run.h"
#include "host/terminal/terminal.h"
#include "host/text.h"
#include "script/share/level_dialog.h"

namespace {

// Printed to standard output when help is asked for, and to standard error after a WrongCall.
const char* const USAGE = "./play                      play the game\n"
                          "./play run LEVEL [options]  run a level without a terminal\n"
                          "    --moves LETTERS   u d l r move the small fish, U D L R the big fish\n"
                          "                      (w x y z and W X Y Z a second pair, where there is one)\n"
                          "    --cycles N        go on to this game cycle (else until the room is at rest)\n"
                          "    --seed N          the seed of all chance in the level\n"
                          "    --attempt N       which attempt it is, from 1\n"
                          "    --lang CODE       the language of the subtitles, which --trace prints\n"
                          "    --trace           print what the level makes the host do, with its cycle\n"
                          "./play room LEVEL           print the room as a drawing\n"
                          "./play console              read console commands, score() and hf(), from standard input\n"
                          "./play bench                measure how fast levels load and run\n"
                          "                            (--benchmark_filter=cellar: only that one)\n"
                          "\n"
                          "A level goes by the name of its folder in script/, such as cellar.\n"
                          "The exit status is 0 for success, 1 when a run has not solved its level, and 2 for a\n"
                          "wrong call or a fault.\n";

// Kept apart from other faults so that main can print USAGE after the message. It derives from
// std::exception too, so its handler has to stand first there.
struct WrongCall : std::runtime_error {
    using std::runtime_error::runtime_error;
};

// Refuses signs below zero, empty text and numbers too large for an int. std::stoi throws for the
// last two, and that becomes a WrongCall naming the text.
int wholeNumber(const std::string& text) {
    size_t end = 0;
    int value = -1;
    try {
        value = std::stoi(text, &end);
    } catch (const std::exception&) {
        throw WrongCall("a whole number was expected, not " + text);
    }
    // std::stoi stops quietly at the first character that is no digit: for "12x" it gives 12 with
    // end at 2, while the text has 3 characters.
    if (end != text.size() || value < 0) throw WrongCall("a whole number was expected, not " + text);
    return value;
}

// The language on offer that a code means, such as "de" for "de_AT".
std::string languageFor(Session& session, const std::string& code) {
    Stage stage(session);
    const std::string nearest = nearestLanguage(code, readChoices(stage, LANGUAGE_LIST));
    // Cuts off region and encoding, so that "de_AT" and "de" compare as equal.
    const auto plain = [](const std::string& lang) { return lang.substr(0, lang.find_first_of("_-.")); };
    // The nearest choice may still be another language, and that is refused instead of being taken
    // silently.
    if (plain(nearest) != plain(code)) throw WrongCall("there is no language " + code);
    return nearest;
}

using Words = std::vector<std::string>;

// Reads the options from left to right, so a later one overrides an earlier one of the same name.
// Language and trace go straight into the session; the rest is gathered for runLevel.
Outcome run(const Words& words, Session& session, const World& world) {
    if (words.size() < 2) throw WrongCall("run needs a level");
    RunOptions options{.level = words[1]};
    for (size_t i = 2; i < words.size(); ++i) {
        const std::string& option = words[i];
        // Moves the loop's own index on, so that the value is not read as an option next. With
        // "--seed 7" at 2 and 3, i becomes 3 here and 4 in the loop. Whatever follows is taken as
        // the value, even if it looks like an option.
        const auto value = [&]() -> const std::string& {
            if (++i == words.size()) throw WrongCall(option + " needs a value");
            return words[i];
        };
        if (option == "--moves") options.moves = value();
        else if (option == "--cycles") options.cycles = wholeNumber(value());
        else if (option == "--seed") options.seed = static_cast<unsigned>(wholeNumber(value()));
        else if (option == "--attempt") options.attempt = wholeNumber(value());
        else if (option == "--lang") session.settings.set("lang", languageFor(session, value()));
        else if (option == "--trace") session.trace = session.console;
        else throw WrongCall("there is no option " + option);
    }
    // wholeNumber lets 0 through, which is no attempt.
    if (options.attempt < 1) throw WrongCall("attempts count from 1");
    return runLevel(session, world, options);
}

Outcome carryOut(const Words& words) {
    const Files files(GAME_FOLDER, Files::playerFolder());
    Settings settings(files);
    // Console lines pass through harmless before they reach standard output, as the error messages
    // in main do.
    Session session{files, settings, [](const std::string& line) { std::cout << harmless(line) << '\n'; }};
    Stage stage(session);
    settings.set("package", "Mardelle");
    settings.set("version", GAME_VERSION);
    // Help wins wherever it stands among the words, so "run cellar --help" runs nothing.
    const bool wantsHelp = std::ranges::count(words, "--help") + std::ranges::count(words, "-h") > 0;
    // The check for no words has to come before words[0]. The empty command matches no name below
    // and so ends up at the terminal game.
    const std::string command = wantsHelp ? "help" : words.empty() ? "" : words[0];
    // A run depends on nothing but its own options, so that it can be repeated.
    if (command == "run") return run(words, session, World(stage));
    // Only the missing level gets a message of its own; room with too many words falls through to
    // the general refusal.
    if (command == "room" && words.size() == 1) throw WrongCall("room needs a level");
    if (command == "room" && words.size() == 2) return printRoom(session, World(stage), words[1]);
    if (command == "console" && words.size() == 1) return readCommands(session, std::cin);
    if (command == "help") {
        std::cout << USAGE;
        return Outcome::solved;
    }
    // Any word left over here was no call, so the game on the terminal starts only without one.
    if (!command.empty()) throw WrongCall("There is no such call.");
    playOnTerminal(files, settings);
    return Outcome::solved;
}

}  // namespace

int main(int argc, char** argv) {
    try {
        // The program's own name, argv[0], is left out, so words[0] is the command.
        return static_cast<int>(carryOut(Words(argv + 1, argv + argc)));
    } catch (const WrongCall& error) {
        std::cerr << harmless(error.what()) << '\n' << USAGE;
    } catch (const std::exception& error) {
        std::cerr << harmless(error.what()) << '\n';
    }
    // Both handlers end here, so a wrong call and a fault give the same exit status.
    return static_cast<int>(Outcome::wrongCall);
}
