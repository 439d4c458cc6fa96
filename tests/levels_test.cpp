// Every level: it can be finished and stands whatever a player does.
#include "fixture.h"

#include <random>

namespace {

class LevelTest : public GameTest, public testing::WithParamInterface<std::string> {};

TEST_P(LevelTest, has_a_way_out) {
    session.trace = {};
    const std::string moves = solution(GetParam());
    ASSERT_FALSE(moves.empty());
    Game game = play(GetParam());
    for (const char letter : moves) game.press(letter);
    EXPECT_TRUE(runUntil(game, [&] { return game.isFinished(); }, 20000));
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
    swim(game, moves.substr(game.moves().size(), moves.size() / 4));
    game.stepBack(1);
    game.endStepping();
    for (const char letter : moves.substr(game.moves().size())) game.press(letter);
    EXPECT_TRUE(runUntil(game, [&] { return game.isFinished(); }, 20000));
    EXPECT_EQ(game.moves(), moves);
    EXPECT_EQ(console, std::vector<std::string>{});
}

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
        const std::string letters = game.fishOf('w') < 0 ? "udlrUDLR" : "udlrUDLRwxyzWXYZ";
        // Chance would never find the way to where a second pair of fish takes over.
        const std::string wayOut = solution(GetParam());
        const size_t handOver = seed == 2 ? wayOut.find_first_of("wxyzWXYZ") : std::string::npos;
        for (int cycle = 0; cycle < 10000; ++cycle) {
            if (handOver != std::string::npos && game.cycles() == 0 && game.moves().empty())
                swim(game, wayOut.substr(0, handOver + 1));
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
        void dialog_addDialog(const std::string&, const std::string&, const std::string&, const std::string&,
                              const std::string&) override {
            ++entries;
        }
    };
    // The least number of entries over all languages: a translation may be added, but none may get lost.
    const std::pair<const char*, int> sets[] = {
        {"start/", 418}, {"briefcase/", 458}, {"briefcase/brief_", 146}, {"cellar/", 372}, {"library/", 399},
        {"stairs/", 73}, {"broom/", 159},     {"reef/", 205},            {"wc/", 133},     {"share/bore_", 607},
        {"share/black_", 296}, {"share/border_", 88}, {"share/intro_", 12},
        // The levels beyond the house.
        {"airplane/", 105}, {"alibaba/", 157}, {"atlantis/", 342}, {"aztec/", 186}, {"barrel/", 367},
        {"bathroom/", 280}, {"bathyscaph/", 273}, {"cabin1/", 422}, {"cabin2/", 302}, {"cancan/", 14},
        {"cannons/", 101}, {"captain/", 143}, {"cave/", 288}, {"chest/", 254}, {"city/", 466}, {"columns/", 159},
        {"computer/", 255}, {"corals/", 220}, {"corridor/", 510}, {"crabshow/", 243}, {"creatures/", 367},
        {"duckie/", 132}, {"dump/", 244}, {"electromagnet/", 397}, {"elevator1/", 217}, {"elevator2/", 242},
        {"elk/", 189}, {"emulator/", 167}, {"ending/", 320}, {"engine/", 291}, {"experiments/", 364}, {"fdto/", 200},
        {"floppy/", 356}, {"gems/", 142}, {"gods/", 1097}, {"grail/", 211}, {"hanoi/", 216}, {"hardware/", 176},
        {"hole/", 140}, {"imprisoned/", 163}, {"key/", 258}, {"keys/", 234}, {"kitchen/", 396}, {"labyrinth/", 213},
        {"linux/", 536}, {"magnet/", 264}, {"map/", 186}, {"music/", 97}, {"noground/", 55}, {"nowall/", 112},
        {"party1/", 144}, {"party2/", 155}, {"pavement/", 280}, {"pearls/", 209}, {"propulsion/", 243},
        {"puzzle/", 157}, {"pyramid/", 131}, {"reactor/", 195}, {"rotate/", 1}, {"rush/", 80}, {"snowman/", 113},
        {"society/", 178}, {"steel/", 25}, {"submarine/", 194}, {"tank/", 177}, {"tetris/", 155}, {"turtle/", 345},
        {"ufo/", 194}, {"viking1/", 244}, {"viking2/", 643}, {"warcraft/", 184}, {"windoze/", 344}, {"wreck/", 276},
        // The posters.
        {"atlantis/demo_", 12}, {"barrel/demo_", 47}, {"ending/demo_", 55}, {"floppy/demo_", 138}, {"gods/demo_", 37},
        {"grail/demo_", 35}, {"linux/demo_", 10}, {"map/demo_", 11}, {"propulsion/demo_", 22}, {"turtle/demo_", 34},
    };
    for (const auto& [prefix, entries] : sets) {
        Counter counter(session);
        DialogState(counter, "pond").dialogLoad(std::string("script/") + prefix);
        EXPECT_GE(counter.entries, entries) << prefix;
    }
    EXPECT_EQ(console, std::vector<std::string>{});
}

}  // namespace
