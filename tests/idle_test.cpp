// What every level says by itself: bore jokes, death remarks, shouts at the border, the border report.
#include "fixture.h"

namespace {

constexpr const char* POND = "\n.sss......\n..........\n.BBBB.....\n##########\n";
// The small fish dies as soon as she sinks below her load.
constexpr const char* TRAP = "\n.aaa......\n.sss......\n..........\n.....BBBB.\n##########\n";

TEST_F(GameTest, bored_fish_joke_without_repeating_themselves) {
    Game game = draw(POND, {}, {}, 3);
    std::vector<int> starts;
    bool wasPlanning = false;
    while (starts.size() < 6) {
        game.cycle();
        if (game.game_isPlanning() && !wasPlanning) starts.push_back(game.cycles());
        wasPlanning = game.game_isPlanning();
        ASSERT_LT(game.cycles(), 60000);
    }
    EXPECT_TRUE(starts[0] > 600 && starts[0] <= 1201) << starts[0];
    const auto lines = spoken();
    std::set<std::string> said;
    for (const auto& [cycle, line] : lines) {
        EXPECT_TRUE(line.starts_with("ob-")) << line;
        EXPECT_TRUE(cycle >= starts[4] || said.insert(line).second) << line << " twice in four jokes";
    }

    // A single move, and they have to be bored from the start again.
    Game busy = draw(POND, {}, {}, 3);
    for (int i = 0; i < 5; ++i) {
        run(busy, 550);
        swim(busy, i % 2 ? "r" : "l");
    }
    EXPECT_FALSE(busy.game_isPlanning());
    EXPECT_EQ(spoken().size(), lines.size());
}

struct Death {
    int depth;
    bool both;
    std::vector<std::string> allowed;
    std::string certain;
};

TEST_F(GameTest, the_survivor_speaks_by_depth) {
    const Death deaths[] = {
        {1, false, {"smrt-v-1", "smrt-v-2", "smrt-v-3", "smrt-v-4", "smrt-v-restart"}, "smrt-v-restart"},
        {2, false, {}, ""},
        {3, false, {"smrt-v-1", "smrt-v-2", "smrt-v-3", "smrt-v-4", "smrt-v-restart"}, "smrt-v-restart"},
        {16, false, {}, ""},
        {15, true, {"smrt-x-obe", "smrt-v-obe", "smrt-m-obe"}, ""},
    };
    for (const Death& death : deaths) {
        Game game = draw(TRAP, {}, {}, death.depth);
        run(game, 2);
        calls.clear();
        swim(game, "d");
        ASSERT_FALSE(level->small->isAlive());
        if (death.both) game.model_change_setExtraParams(level->big->index, Value::Table{{"alive", false}});
        run(game, 300);
        for (const auto& [cycle, line] : spoken())
            EXPECT_TRUE(std::ranges::count(death.allowed, line)) << death.depth << " " << line;
        EXPECT_TRUE(death.certain.empty() || wasSpoken(death.certain)) << death.depth;
        EXPECT_EQ(game.attempt(), 1);
    }
}

TEST_F(GameTest, final_levels_restart_themselves_unless_a_level_says_otherwise) {
    for (const bool isSilent : {false, true}) {
        Game game = draw(
            TRAP, [&](DrawnLevel& level) { if (isSilent) level.stdBlackJoke = [] {}; }, {}, 15);
        run(game, 2);
        calls.clear();
        game.press('d');
        ASSERT_TRUE(runUntil(game, [&] { return !level->small->isAlive(); }));
        const int lastAlive = game.cycles() - 2;
        int cycles = 0;
        while (game.attempt() == 1 && cycles < 1000) {
            cycles = game.cycles();
            game.cycle();
        }
        EXPECT_EQ(wasSpoken("smrt-v-autorest"), !isSilent);
        EXPECT_EQ(cycles, isSilent ? 1000 : lastAlive + 87);
    }
}

TEST_F(GameTest, whoever_leaves_shouts_and_ends_the_conversation) {
    Game game = draw(POND, [](DrawnLevel& level) {
        level.room->field("zvykacka", true);
        level.addm(500, "ob-m-co");
    });
    run(game, 2);
    swim(game, "LLL");
    run(game, 4);
    const auto shouts = spoken();
    ASSERT_EQ(shouts.size(), 1u);
    EXPECT_TRUE(shouts[0].second.starts_with("sp-shout_big_0"));
    EXPECT_FALSE(game.game_isPlanning());
    calls.clear();
    swim(game, "ll");
    run(game, 4);
    ASSERT_EQ(spoken().size(), 1u);
    EXPECT_EQ(spoken()[0].second, "ob-m-zvykacka") << "she remembers his chewing gum";
    EXPECT_TRUE(game.room().isSolved());
    while (level->small->isTalking()) {
        ASSERT_FALSE(game.isFinished());
        ASSERT_LT(game.cycles(), 1000);
        game.cycle();
    }
    EXPECT_TRUE(game.isFinished());
}

TEST_F(GameTest, the_border_report_comes_first_at_once_and_then_more_rarely) {
    std::optional<BorderReport> report;
    int reports = 0;
    Game game = draw(
        POND,
        [&](DrawnLevel& level) {
            level.small->setGoal("goal_alive");
            level.big->setGoal("goal_alive");
            level.room->setGoal("goal_out");  // a task that is never done
            report.emplace(level);
        },
        [&](DrawnLevel&) { reports += report->stdBorderReport(); }, 15);
    run(game, 2);
    EXPECT_EQ(reports, 1) << "the small fish starts at the upper edge";
    std::vector<std::string> lines;
    int arrivals = 0;
    for (int i = 0; i < 60; ++i) {
        swim(game, "L");
        ASSERT_TRUE(runUntilQuiet(game));
        run(game, 4);
        ++arrivals;
        swim(game, "R");
    }
    EXPECT_TRUE(reports >= 5 && reports <= 14) << reports << " reports for " << arrivals << " arrivals";
    for (const auto& [cycle, line] : spoken())
        if (line.starts_with("cil-")) lines.push_back(line);
    EXPECT_EQ(lines.size(), static_cast<size_t>(reports));
    for (size_t i = 1; i < lines.size(); ++i) EXPECT_NE(lines[i].back(), lines[i - 1].back());
}

}  // namespace
