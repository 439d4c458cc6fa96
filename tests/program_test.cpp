// The program itself: its command line, and how it treats a terminal.
#include "fixture.h"

#include <pty.h>
#include <signal.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <termios.h>

#include <fstream>

namespace {

struct Result {
    int status;
    std::string output;
};

// Starts the built program as a process of its own, either through the shell with its output in a
// pipe or on a pseudo-terminal whose other end the test holds. Both ways point XDG_DATA_HOME at
// the test's folder, which keeps the data of whoever runs the tests out of it.
class ProgramTest : public GameTest {
  protected:
    Result call(const std::string& arguments, const std::string& input = "") {
        // The arguments go in unquoted, so a case can hold several words and do its own quoting;
        // the input stands between single quotes and must not contain one. Standard input is a
        // pipe here, which is why a call without arguments answers that it needs a terminal.
        const std::string command = "echo '" + input + "' | XDG_DATA_HOME='" + folder.string() +
                                    "' '" GAME_PROGRAM "' " + arguments + " 2>&1";
        FILE* pipe = popen(command.c_str(), "r");
        std::string output;
        // An int can tell EOF from the byte 0xFF. Closing the pipe before the end would cut the
        // program off in the middle of its output.
        for (int c; (c = std::fgetc(pipe)) != EOF;) output += static_cast<char>(c);
        const int status = pclose(pipe);
        return {WEXITSTATUS(status), output};
    }

    void startOnTerminal() {
        const winsize size{24, 80};
        game = forkpty(&terminal, nullptr, nullptr, &size);
        ASSERT_GE(game, 0);
        // forkpty() returns twice: the test goes back to its steps, while the child, whose
        // standard streams are now the terminal, goes on below to become the game.
        if (game > 0) return;
        for (const int ending : {SIGINT, SIGHUP}) signal(ending, SIG_DFL);  // whoever runs the tests may ignore them
        const rlimit seconds{20, 20};  // of work, which only a game that spins comes near
        setrlimit(RLIMIT_CPU, &seconds);
        const std::string data = "XDG_DATA_HOME=" + folder.string();
        const char* environment[] = {"TERM=xterm-256color", data.c_str(), nullptr};
        execle(GAME_PROGRAM, GAME_PROGRAM, nullptr, environment);
        // Reached when execle() fails. _exit() skips the exit handlers and buffers that the child
        // has copied from the test runner.
        _exit(127);
    }
    // Takes one byte at a time, so what follows the text is left for the next call. It has no time
    // limit of its own: it gives up when the terminal yields no more, as after the end of the
    // game.
    bool readUntil(const std::string& text) const {
        std::string seen;
        for (char c; !seen.ends_with(text) && read(terminal, &c, 1) == 1;) seen += c;
        return seen.ends_with(text);
    }

    int terminal = -1;
    pid_t game = 0;
};

TEST_F(ProgramTest, calls_and_their_answers) {
    // The status tells the kind of answer: 0 for a solved run or for something shown on request, 1
    // for a run that ends unsolved, 2 for a call that is refused. The text may stand anywhere in
    // the output.
    const std::tuple<std::string, int, std::string> cases[] = {
        {"run start --moves " + solution("start"), 0, "solved moves=54 "},
        {"run start --moves uU --cycles 50", 1, "open moves=2 cycles=50 small=8,16 big=19,16\n"},
        {"run cellar --moves d", 1, "dead moves=1 "},
        {"run start --cycles 30 --trace", 1, " model_talk(5, \"1st-m-cotobylo\", 100, 0, true)\n"},
        {"run computer --attempt 0", 2, "attempts count from 1"},
        {"run start --lang xx", 2, "there is no language xx"},
        {"run start --lang esperanto", 2, "there is no language esperanto"},
        {"run start --cycles 1 --trace --lang de_AT", 1, " options_getParam(\"lang\", \"de\")\n"},
        {"--help", 0, "./play run LEVEL"},
        {"-h", 0, "./play run LEVEL"},
        {"run --help", 0, "./play run LEVEL"},
        {"room", 2, "room needs a level"},
        {"room reef", 0, "room 52 15\nfixed 0 0\nXXXXXXXXXXXXXXXXXXXXX......"},
        {"run start --moves ux", 2, "no fish moves by the letter x"},
        {"run start --cycles many", 2, "a whole number was expected"},
        {"run start --seed", 2, "--seed needs a value"},
        {"run ../start", 2, "there is no level called"},
        {"room '\x1b[2J'", 2, "there is no level called  [2J"},
        {"swim", 2, "./play run LEVEL"},
        {"", 2, "needs a terminal"}};
    for (const auto& [arguments, status, part] : cases) {
        const Result result = call(arguments);
        EXPECT_EQ(result.status, status) << arguments;
        EXPECT_NE(result.output.find(part), std::string::npos) << arguments << '\n' << result.output;
    }
}

TEST_F(ProgramTest, a_seed_repeats_a_run) {
    const auto trace = [&](const char* seed) {
        return call(std::string("run reef --cycles 900 --trace --seed ") + seed).output;
    };
    // Compared inside EXPECT_TRUE, because EXPECT_EQ would print both traces of 900 cycles on a
    // failure.
    EXPECT_TRUE(trace("5") == trace("5"));
    EXPECT_FALSE(trace("5") == trace("6"));
}

TEST_F(ProgramTest, the_console_reads_standard_input) {
    const Result page = call("console", "hf()");
    EXPECT_EQ(page.status, 0);
    EXPECT_TRUE(page.output.starts_with("<!DOCTYPE html") && page.output.ends_with("</html>\n")) << page.output;
    const Result other = call("console", "exit()");
    EXPECT_EQ(other.status, 2);
    EXPECT_EQ(std::ranges::count(other.output, '\n'), 1);
}

TEST_F(ProgramTest, a_checkout_that_was_moved_or_copied_is_built_anew) {
    namespace fs = std::filesystem;
    fs::create_directories(folder / "first/tools");
    fs::copy_file(GAME_FOLDER "/tools/build", folder / "first/tools/build");
    // CMake notes the path of the source folder in its cache and refuses to use that cache from
    // another place. Without languages the project needs no compiler.
    std::ofstream(folder / "first/CMakeLists.txt")
        << "cmake_minimum_required(VERSION 3.16)\nproject(pond LANGUAGES NONE)\n";
    const auto builds = [&](const char* checkout) {
        return std::system(("'" + (folder / checkout).string() + "/tools/build' build/game ''").c_str()) == 0;
    };
    ASSERT_TRUE(builds("first"));
    // The mark lasts as long as the build folder is not wiped, so it tells a folder that was kept
    // from one made anew.
    std::ofstream(folder / "first/build/game/mark") << "";
    EXPECT_TRUE(builds("first") && fs::exists(folder / "first/build/game/mark")) << "one that has stayed is not";
    // The copy takes the build folder along, with a cache that still names `first`. It has to come
    // before the rename, which leaves no `first` to copy.
    fs::copy(folder / "first", folder / "copied", fs::copy_options::recursive);
    EXPECT_TRUE(builds("copied"));
    fs::rename(folder / "first", folder / "moved");
    EXPECT_TRUE(builds("moved"));
}

TEST_F(ProgramTest, play_and_test_find_their_checkout_through_a_link) {
    namespace fs = std::filesystem;
    fs::create_directories(folder / "checkout/tools");
    // A status of 7 shows that the script reached the build tool of its own checkout and passed on
    // its answer.
    std::ofstream(folder / "checkout/tools/build") << "#!/bin/sh\nexit 7\n";
    fs::permissions(folder / "checkout/tools/build", fs::perms::owner_all);
    for (const char* script : {"play", "test"}) {
        fs::copy_file(fs::path(GAME_FOLDER) / script, folder / "checkout" / script);
        // The target is relative to the folder that holds the link. As the script is called from
        // /, reading it relative to the working directory would find nothing.
        fs::create_symlink(fs::path("checkout") / script, folder / script);
        const int status = std::system(("cd / && '" + (folder / script).string() + "'").c_str());
        EXPECT_EQ(WEXITSTATUS(status), 7) << script;
    }
}

// Each step waits for what the game shows, however long that takes.
TEST_F(ProgramTest, the_terminal_is_left_as_it_was_found) {
    // \x03 is what Ctrl-C sends. That end may leave another status than 0, so the status is
    // checked for q alone, while screen and modes must come back after both.
    for (const char ending : {'q', '\x03'}) {
        std::filesystem::remove_all(folder);
        ASSERT_NO_FATAL_FAILURE(startOnTerminal());
        const auto echoes = [&] {
            termios modes{};
            tcgetattr(terminal, &modes);
            return (modes.c_lflag & ECHO) && (modes.c_lflag & ICANON);
        };
        ASSERT_TRUE(readUntil("◆"));
        EXPECT_FALSE(echoes());
        ASSERT_EQ(write(terminal, &ending, 1), 1);
        EXPECT_TRUE(readUntil("\x1b[?1049l")) << "the screen from before comes back";
        int status = 0;
        waitpid(game, &status, 0);
        EXPECT_TRUE(ending != 'q' || status == 0) << status;
        // Asked after waitpid(), when the game can change nothing more, and before close(), which
        // takes the terminal away.
        EXPECT_TRUE(echoes());
        close(terminal);
    }
}

TEST_F(ProgramTest, the_game_ends_in_order_when_its_terminal_is_gone) {
    ASSERT_NO_FATAL_FAILURE(startOnTerminal());
    ASSERT_TRUE(readUntil("◆"));
    // Closing this end hangs up the terminal, which sends SIGHUP to the game. The raw status is 0
    // just when the game exits by itself with code 0; death by a signal would leave the signal's
    // number in it.
    close(terminal);
    int status = 0;
    waitpid(game, &status, 0);
    EXPECT_EQ(status, 0);
}

}  // namespace
