// What every level says by itself: bore jokes, death remarks, shouts at the border, the border report.
#include "fixture.h"

#include <set>
#include <sstream>

namespace {

// Nothing here can fall on a fish or be pushed, so the fish live until a test makes them die. Both
// start one cell from the left edge, and the small one lies in the top row, which the test of the
// border report relies on.
constexpr const char* POND = "\n.sss......\n..........\n.BBBB.....\n##########\n";
// The small fish dies as soon as she sinks below her load.
constexpr const char* TRAP = "\n.aaa......\n.sss......\n..........\n.....BBBB.\n##########\n";

TEST_F(GameTest, bored_fish_joke_without_repeating_themselves) {
    Game game = draw(POND, {}, {}, 3);
    std::vector<int> starts;
    bool wasPlanning = false;
    while (starts.size() < 6) {
        game.cycle();
        // Notes the cycle in which a conversation begins, not each one in which it goes on:
        // planning now, but not in the cycle before.
        if (game.game_isPlanning() && !wasPlanning) starts.push_back(game.cycles());
        wasPlanning = game.game_isPlanning();
        ASSERT_LT(game.cycles(), 60000);
    }
    EXPECT_TRUE(starts[0] > 600 && starts[0] <= 1201) << starts[0];
    const auto lines = spoken();
    std::set<std::string> said;
    for (const auto& [cycle, line] : lines) {
        EXPECT_TRUE(line.starts_with("ob-")) << line;
        // Only lines before the fifth joke have to be new. From starts[4] on, the first condition
        // holds, so the line is not even put into the set and may repeat.
        EXPECT_TRUE(cycle >= starts[4] || said.insert(line).second) << line << " twice in four jokes";
    }

    // A single move, and they have to be bored from the start again.
    Game busy = draw(POND, {}, {}, 3);
    // Each wait of 550 cycles is shorter than the 600 before any joke, but together they make
    // 2750, well past the 1201 by which the first joke began above. Silence thus shows that a move
    // resets the count.
    for (int i = 0; i < 5; ++i) {
        run(busy, 550);
        swim(busy, i % 2 ? "r" : "l");
    }
    EXPECT_FALSE(busy.game_isPlanning());
    EXPECT_EQ(spoken().size(), lines.size());
}

struct Death {
    int depth;
    // Whether the big fish is killed too, once the small one has died under her load.
    bool both;
    // What may be said at all. Empty means that any line is a failure.
    std::vector<std::string> allowed;
    // A line that has to come in every run, or empty if none is sure to.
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
        // Only the small fish has a load to die under, so his death is set directly in the model's
        // parameters.
        if (death.both) game.model_change_setExtraParams(level->big->index, Value::Table{{"alive", false}});
        run(game, 300);
        for (const auto& [cycle, line] : spoken())
            EXPECT_TRUE(std::ranges::count(death.allowed, line)) << death.depth << " " << line;
        EXPECT_TRUE(death.certain.empty() || wasSpoken(death.certain)) << death.depth;
        EXPECT_EQ(game.attempt(), 1);
    }
}

// All that is said in many attempts in which the same fish die.
class DeathTalk : public GameTest {
  protected:
    // The remarks are drawn by chance. So many attempts are needed for the rarest to turn up and
    // for a share of one in four to be measured.
    static constexpr int ATTEMPTS = 400;
    using Talks = std::map<std::string, int>;  // "he:v-1 he:v-restart ", and in how many attempts

    // The fish go by their letters in the drawing.
    Talks talksAfter(const std::string& deaths, int depth, const std::string& moves = "") {
        Talks talks;
        Game game = draw(POND, {}, {}, depth);
        // The restart stands in the loop's last part, so each round kills the fish in a fresh
        // attempt of the same game.
        for (int i = 0; i < ATTEMPTS; ++i, game.restart()) {
            swim(game, moves);
            calls.clear();
            for (const char fish : deaths)
                game.model_change_setExtraParams(level->things[fish]->index, Value::Table{{"alive", false}});
            // The remark is not yet planned at the moment of death. Without these cycles, the wait
            // for quiet could end before anything was said.
            run(game, 10);
            runUntilQuiet(game);
            // The whole exchange is the key, in its order. Attempts without a word are counted
            // under the empty string.
            ++talks[talk()];
        }
        return talks;
    }
    static std::set<std::string> linesOf(const Talks& talks) {
        std::set<std::string> lines;
        for (const auto& [talk, times] : talks) {
            std::istringstream words(talk);
            for (std::string word; words >> word;) lines.insert(word);
        }
        return lines;
    }

  private:
    std::string talk() const {
        const std::pair<const Model*, std::string> speakers[] = {
            {level->small, "she"}, {level->big, "he"}, {level->room, "room"}};
        std::string all;
        for (const std::string& call : calls)
            for (const auto& [model, name] : speakers) {
                // The comma after the index keeps model 1 from matching model 12. If 2 is his
                // index, the call with "smrt-v-1" becomes "he:v-1 ".
                const std::string start = "model_talk(" + std::to_string(model->index) + ", \"smrt-";
                if (const size_t at = call.find(start); at != std::string::npos) {
                    const size_t from = at + start.size();
                    all += name + ":" + call.substr(from, call.find('"', from) - from) + " ";
                }
            }
        return all;
    }
};

TEST_F(DeathTalk, in_the_first_level_the_survivor_always_speaks_and_then_suggests_a_restart) {
    for (const auto& [dead, survivor, remarks] : {std::tuple{"B", "she:m-", 5}, {"s", "he:v-", 4}}) {
        Talks talks = talksAfter(dead, 1);
        // Erasing does two things: it fails if the exchange never occurred, and it leaves behind
        // whatever was not foreseen. So the comparison with an empty map also rules out silence.
        for (int i = 1; i <= remarks; ++i)
            EXPECT_TRUE(talks.erase(survivor + std::to_string(i) + " " + survivor + "restart ")) << survivor << i;
        EXPECT_EQ(talks, Talks{});
    }
}

TEST_F(DeathTalk, every_line_comes_from_its_own_fish_even_from_beyond_the_grave) {
    struct Case {
        const char* dead;
        int depth;
        // Each of these has to occur at least once in all the attempts. They are taken out before
        // the rest is compared with `others`, since some come from the dead fish and begin
        // differently.
        std::set<std::string> rarest;
        std::string others;  // how all other lines begin
    };
    const Case cases[] = {
        {"B", 4, {"she:m-0", "he:v-zahrobi"}, "she:m-"},
        {"s", 4, {"she:m-zahrobi", "he:v-posmrtny", "she:m-posmrtny"}, "he:v-"},
        {"B", 9, {"he:v-zahrobi"}, "she:m-"},
        {"s", 9, {"she:m-zahrobi", "he:v-posmrtny", "she:m-posmrtny"}, "he:v-"},
        {"B", 15, {"she:m-autorest"}, "she:m-autorest"},
        {"s", 15, {"he:v-autorest"}, "he:v-autorest"},
    };
    for (const auto& [dead, depth, rarest, others] : cases) {
        SCOPED_TRACE(std::string(dead) + " dies at depth " + std::to_string(depth));
        std::set<std::string> lines = linesOf(talksAfter(dead, depth));
        for (const std::string& line : rarest) EXPECT_TRUE(lines.erase(line)) << line;
        for (const std::string& line : lines) EXPECT_TRUE(line.starts_with(others)) << line;
    }
}

TEST_F(DeathTalk, deep_in_the_game_two_dead_fish_answer_a_parrot_one_time_in_four) {
    for (const int depth : {9, 15}) {
        Talks talks = talksAfter("sB", depth);
        // 400 attempts make 100 expected answers, and 33 more or fewer are let pass. If the
        // exchange never came, the lookup yields 0 and the check fails.
        EXPECT_NEAR(talks["room:x-obe he:v-obe she:m-obe "], ATTEMPTS / 4, ATTEMPTS / 12) << depth;
        EXPECT_EQ(talks.size(), 2u) << "that, or nothing";
    }
    const Talks silence = {{"", ATTEMPTS}};
    EXPECT_EQ(talksAfter("sB", 8), silence);
    // He swims out before she dies, so there is a survivor, but none in the room to speak.
    EXPECT_EQ(talksAfter("s", 9, "LLL"), silence) << "he has left the room";
}

TEST_F(GameTest, final_levels_restart_themselves_unless_a_level_says_otherwise) {
    for (const bool isSilent : {false, true}) {
        Game game = draw(
            TRAP,
            [&](DrawnLevel& level) {
                // The level replaces the standard remark with an empty function, and with it goes
                // the restart.
                if (isSilent) level.stdBlackJoke = [] {};
            },
            {}, 15);
        run(game, 2);
        calls.clear();
        game.press('d');
        ASSERT_TRUE(runUntil(game, [&] { return !level->small->isAlive(); }));
        const int lastAlive = game.cycles() - 2;
        int cycles = 0;
        while (game.attempt() == 1 && cycles < 1000) {
            // Taken before the cycle, because a restart sets the game's count back to 0. With no
            // restart, the loop stops at 1000, which is the figure expected of the silent level.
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
        // Planned 500 cycles ahead, so it is still waiting when he leaves. It must be dropped, not
        // spoken later.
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
    // Solved is not yet finished: the game has to let her end her line first.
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
            // The report belongs to a level, so it is made anew whenever one starts. It lives
            // outside so that the updates can reach it.
            report.emplace(level);
        },
        [&](DrawnLevel&) { reports += report->stdBorderReport(); }, 15);
    run(game, 2);
    EXPECT_EQ(reports, 1) << "the small fish starts at the upper edge";
    std::vector<std::string> lines;
    int arrivals = 0;
    for (int i = 0; i < 60; ++i) {
        // He starts one cell from the left edge: L takes him to it and R away again, so each round
        // is a new arrival.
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
    // Two reports in a row must not end in the same character, so the same line never comes twice
    // running.
    for (size_t i = 1; i < lines.size(); ++i) EXPECT_NE(lines[i].back(), lines[i - 1].back());
}

}  // namespace
