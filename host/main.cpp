// The game's command line: play, or run a level without a terminal.
#include <clocale>
#include <iostream>
#include <map>

#include "host/run.h"

namespace {

const char* const USAGE =
    "mardelle                      play the game\n"
    "mardelle run LEVEL [options]  run a level without a terminal\n"
    "    --moves LETTERS   u d l r move the small fish, U D L R the big fish\n"
    "    --cycles N        go on to this game cycle (else until the room is at rest)\n"
    "    --seed N          the seed of all chance in the level\n"
    "    --attempt N       which attempt it is, from 1\n"
    "    --lang CODE       the language of the subtitles\n"
    "    --trace           print what the level makes the host do, with its cycle\n"
    "mardelle room LEVEL           print the room as a drawing\n";

struct WrongCall : std::runtime_error {
    using std::runtime_error::runtime_error;
};

int number(const std::string& text) {
    size_t end = 0;
    int value = -1;
    try {
        value = std::stoi(text, &end);
    } catch (const std::exception&) {
    }
    if (end != text.size() || value < 0) throw WrongCall("a whole number was expected, not " + text);
    return value;
}

}  // namespace

int main(int argc, char** argv) {
    const std::vector<std::string> words(argv + 1, argv + argc);
    const Files files(GAME_FOLDER, Files::playerFolder());
    Settings settings(files);
    Session session{files, settings, [](const std::string& line) { std::cout << line << '\n'; }};
    try {
        Stage stage(session);
        const World world(stage);
        if (words.size() >= 2 && words[0] == "run") {
            RunOptions options{.level = words[1]};
            for (size_t i = 2; i < words.size(); ++i) {
                const auto value = [&] {
                    if (++i == words.size()) throw WrongCall(words[i - 1] + " needs a value");
                    return words[i];
                };
                if (words[i] == "--moves")
                    options.moves = value();
                else if (words[i] == "--cycles")
                    options.cycles = number(value());
                else if (words[i] == "--seed")
                    options.seed = static_cast<unsigned>(number(value()));
                else if (words[i] == "--attempt")
                    options.attempt = number(value());
                else if (words[i] == "--lang")
                    settings.set("lang", value());
                else if (words[i] == "--trace")
                    session.trace = session.console;
                else
                    throw WrongCall("there is no option " + words[i]);
            }
            return static_cast<int>(runLevel(session, world, options));
        }
        if (words.size() == 2 && words[0] == "room") return static_cast<int>(printRoom(session, world, words[1]));
        throw WrongCall("");
    } catch (const WrongCall& error) {
        std::cerr << error.what() << '\n' << USAGE;
    } catch (const std::exception& error) {
        std::cerr << error.what() << '\n';
    }
    return 2;
}
