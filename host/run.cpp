/*
 * Plays levels and carries out commands without a screen of its own, and turns the result into an
 * Outcome. runLevel hands all the moves to a Game, runs its cycles until nothing is left to wait
 * for, and prints one line of results. printRoom reads the room from a Game that has run no cycle,
 * while readCommands needs only a plain Stage.
 */
#include "host/run.h"

#include <algorithm>
#include <iostream>

#include "host/demo.h"
#include "host/moves.h"
#include "host/text.h"

namespace {

// Plays a film that the level has started; the level waits meanwhile.
void playDemo(Session& session, const std::string& script, const Talk& fonts) {
    DemoScreen film(session, script, fonts);
    while (!film.isFinished()) film.cycle();
}

// Gives the top left corner of the fish's box, as in "4,7", or "-" when the room has no fish for
// the letter.
std::string place(const Game& game, char letter) {
    const int fish = fishOf(game.room(), letter);
    if (fish < 0) return "-";
    const Body& body = game.room().body(fish);
    return std::to_string(body.x) + "," + std::to_string(body.y);
}

// Solved is tested first, so "dead" is told only of a room that is not solved.
std::string describe(const Game& game) {
    return game.room().isSolved() ? "solved" : game.room().hasDeadFish() ? "dead" : "open";
}

}  // namespace

Outcome runLevel(Session& session, const World& world, const RunOptions& options) {
    Game game(session, taskFor(world, options.level), options.seed, options.attempt);
    for (const char letter : options.moves) {
        // Letters are checked before the first cycle, so a wrong one ends the run before any move
        // is played.
        if (fishOf(game.room(), letter) < 0) throw ScriptError(std::string("no fish moves by the letter ") + letter);
        game.press(letter);
    }
    // A given number of cycles is kept to exactly, and 0 runs none. Otherwise at least one cycle
    // runs, and then more while the room moves, the level still shows something, or moves are left
    // in an unsolved room. Moves left over after the solution do not prolong the run.
    const auto goesOn = [&] {
        if (options.cycles >= 0) return game.cycles() < options.cycles;
        return game.cycles() == 0 || !game.room().isAtRest() || game.level_isShowing() ||
               (game.movesToCome() > 0 && !game.room().isSolved());
    };
    while (goesOn()) {
        game.cycle();
        if (const std::string demo = game.takeDemo(); !demo.empty()) playDemo(session, demo, game.talk());
    }
    std::cout << describe(game) << " moves=" << game.moves().size() << " cycles=" << game.cycles()
              << " small=" << place(game, 'u') << " big=" << place(game, 'U') << '\n';
    // An error in a script outweighs the room: even a solved one then ends as wrongCall.
    if (game.scriptErrors() > 0) return Outcome::wrongCall;
    return game.room().isSolved() ? Outcome::solved : Outcome::open;
}

Outcome printRoom(Session& session, const World& world, const std::string& level) {
    const Game game(session, taskFor(world, level));
    const Room& room = game.room();
    std::cout << "room " << room.width() << ' ' << room.height() << '\n';
    // Told once for the whole room, before the models, as soon as one of them has the goal to get
    // out.
    if (std::ranges::any_of(room.bodies(), [](const Body& body) { return body.goal == Goal::out; }))
        std::cout << "final\n";
    for (const Body& body : room.bodies()) {
        static const std::map<Kind, const char*> names = {{Kind::fixed, "fixed"},     {Kind::light, "light"},
                                                          {Kind::heavy, "heavy"},     {Kind::outputLeft, "output_left"},
                                                          {Kind::smallFish, "small"}, {Kind::bigFish, "big"}};
        std::cout << (body.extra ? "extra_" : "") << names.at(body.kind) << ' ' << body.x << ' ' << body.y
                  << (body.goal == Goal::out ? " out" : "") << (body.isFish() && !body.left ? " right" : "") << '\n';
        // A fish takes a single line; any other model is followed by as many rows as its box is
        // high, so a reader must go by the kind and the drawing.
        if (body.isFish()) continue;
        // Starts from a box of dots and fills in the cells. A box of 2 by 2 with the cells (0,0),
        // (0,1) and (1,1) prints "X." and then "XX".
        std::vector<std::string> rows(static_cast<size_t>(body.h), std::string(static_cast<size_t>(body.w), '.'));
        for (const Cell cell : body.cells) rows[static_cast<size_t>(cell.y)][static_cast<size_t>(cell.x)] = 'X';
        for (const std::string& row : rows) std::cout << row << '\n';
    }
    return Outcome::solved;
}

Outcome readCommands(Session& session, std::istream& lines) {
    Stage stage(session);
    Outcome outcome = Outcome::solved;
    for (std::string line; std::getline(lines, line);) {
        // An unknown command does not stop the rest: the loop goes on, and outcome remembers the
        // failure.
        if (line.empty() || script::command(stage, line)) continue;
        std::cerr << harmless(noSuchCommand(line)) << '\n';
        outcome = Outcome::wrongCall;
    }
    // Asked after the last line, since any command may have read a faulty file.
    return stage.faultyFiles() > 0 ? Outcome::wrongCall : outcome;
}
