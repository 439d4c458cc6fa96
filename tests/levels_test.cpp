// Every level: it can be finished and stands whatever a player does.
#include "fixture.h"

#include <random>

#include "tests/figures.h"

namespace {

class LevelTest : public GameTest, public testing::WithParamInterface<std::string> {};

TEST_P(LevelTest, has_a_way_out) {
    session.trace = {};
    const std::string moves = solution(GetParam());
    ASSERT_FALSE(moves.empty());
    Game game = play(GetParam());
    // The whole solution is pressed before the game runs on, and the comparison with moves()
    // afterwards shows that each letter was swum in its order.
    for (const char letter : moves) game.press(letter);
    EXPECT_TRUE(runUntil(
        game, [&] { return game.isFinished(); }, 20000));
    EXPECT_EQ(game.moves(), moves);
    EXPECT_EQ(game.scriptErrors(), 0);
    EXPECT_EQ(console, std::vector<std::string>{}) << "no warning while it is loaded or played";
}

// Nothing that the rest of the way relies on is lost or left behind.
TEST_P(LevelTest, can_be_finished_from_a_saved_game_and_after_an_undo) {
    session.trace = {};
    const std::string moves = solution(GetParam());
    Game first = play(GetParam(), 1);
    swim(first, moves.substr(0, moves.size() / 2));
    first.save();
    ASSERT_TRUE(runUntil(first, [&] { return first.takeSaved(); }));

    Game game = play(GetParam(), 2);
    game.load();
    ASSERT_EQ(game.moves(), first.moves());
    // With a solution of 40 letters the saved game holds 20, and the next 10 are swum here from
    // index 20. The check above must stop the test first, as substr throws when it starts past the
    // end.
    swim(game, moves.substr(game.moves().size(), moves.size() / 4));
    game.stepBack(1);
    game.endStepping();
    // Counts from what the undo has left, so the moves taken back are pressed again, however many
    // they were.
    for (const char letter : moves.substr(game.moves().size())) game.press(letter);
    EXPECT_TRUE(runUntil(
        game, [&] { return game.isFinished(); }, 20000));
    EXPECT_EQ(game.moves(), moves);
    EXPECT_EQ(console, std::vector<std::string>{});
}

// Keeps one flag a cell, row by row: in a room 10 wide, cell (3, 2) has index 23. The exchange
// sets the flag and returns its old value, so the second claim on a cell is found at once. Cells
// outside must be skipped first, or (-1, 2) would count as index 19, the end of the row above.
bool hasTwoOnOneCell(const Room& room) {
    std::vector<char> taken(static_cast<size_t>(room.width() * room.height()));
    for (const Body& body : room.bodies()) {
        if (!body.isReady()) continue;
        for (const Cell cell : body.cells) {
            const int x = body.x + cell.x, y = body.y + cell.y;
            const bool isInside = x >= 0 && y >= 0 && x < room.width() && y < room.height();
            if (isInside && std::exchange(taken[static_cast<size_t>(y * room.width() + x)], true)) return true;
        }
    }
    return false;
}

// Whatever a player may do, no script fails and the room stays sound.
TEST_P(LevelTest, stands_whatever_the_player_does) {
    session.trace = {};
    for (unsigned seed = 1; seed <= 2; ++seed) {
        std::mt19937 chance(seed);
        Game game = play(GetParam(), seed, 1 + static_cast<int>(seed) * 2);
        const std::string letters = fishOf(game.room(), 'w') < 0 ? "udlrUDLR" : "udlrUDLRwxyzWXYZ";
        // Chance would never find the way to where a second pair of fish takes over.
        const std::string wayOut = solution(GetParam());
        // Seed 1 plays by chance from the start. Seed 2 first swims the solution up to and
        // including the first letter of the second pair, and does so again whenever the game is
        // back at cycle 0 without moves.
        const size_t handOver = seed == 2 ? wayOut.find_first_of("wxyzWXYZ") : std::string::npos;
        for (int cycle = 0; cycle < 10000; ++cycle) {
            if (handOver != std::string::npos && game.cycles() == 0 && game.moves().empty())
                swim(game, wayOut.substr(0, handOver + 1));
            // One draw picks at most one action: 0 to 399 press a key, 403 to 439 step, and 440 or
            // 460 and above do nothing. A multiple of 3 steps by -1, so 405 gives -1 and 406 gives
            // 1.
            const unsigned draw = chance() % 1000;
            if (game.movesToCome() < 2 && draw < 400) game.press(letters[chance() % letters.size()]);
            if (draw == 400) game.restart();
            if (draw == 401) game.save();
            if (draw == 402) game.load();
            if (draw > 402 && draw < 440) game.stepBack(draw % 3 ? 1 : -1);
            if (draw > 440 && draw < 460) game.endStepping();
            game.cycle();
            game.takeDemo();
            ASSERT_FALSE(hasTwoOnOneCell(game.room())) << "in cycle " << cycle << " of seed " << seed;
        }
        ASSERT_EQ(game.scriptErrors(), 0) << console.back();
    }
}

INSTANTIATE_TEST_SUITE_P(All, LevelTest, testing::ValuesIn(levelFolders()),
                         [](const auto& info) { return info.param; });

TEST_F(GameTest, all_lines_exist_in_all_their_languages) {
    struct Counter : Stage {
        using Stage::Stage;
        int entries = 0;
        // Counts the entry instead of passing it on to the stage.
        void dialog_addDialog(const std::string&, const std::string&, const std::string&, const std::string&,
                              const std::string&) override {
            ++entries;
        }
    };
    // Each prefix gets a fresh counter. The figures are lower bounds, so added lines pass.
    for (const auto& [prefix, entries] : figures::LEAST_LINES) {
        Counter counter(session);
        DialogState(counter, "pond").dialogLoad(std::string("script/") + prefix);
        EXPECT_GE(counter.entries, entries) << prefix << " has lost a line" << figures::WHERE;
    }
    EXPECT_EQ(console, std::vector<std::string>{});
}

}  // namespace
