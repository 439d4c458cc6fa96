// The briefcase's film, and the demonstration in which the game plays itself: the hardest test of the rules.
#include "fixture.h"

#include "host/demo.h"

namespace {

// The way to the two cells at which the demonstration starts.
const std::string WAY_TO_THE_WORKSHOP =
    "drrrrrddddrrrrrrrrrrdrrrrrrrrdddrrrrddrrrDDRRRRRRRRRRRRRRDRRRRRRRRDDDRRRRDRRRRRRDDDrrrDdDdDdDdDdDdDdllDdLLLLLLUULlLlUllllll";

TEST_F(GameTest, the_demonstration_runs_as_written) {
    ASSERT_EQ(WAY_TO_THE_WORKSHOP.size(), 123u);
    constexpr int SMALL = 2, BIG = 3;
    Game game = play("briefcase");
    for (const char letter : WAY_TO_THE_WORKSHOP) game.press(letter);
    std::map<std::string, std::string> deaths;  // by the help line that tells of them
    std::string line;
    bool hasBegun = false;
    bool smallWasAlive = true, bigWasAlive = true;
    while (!hasBegun || game.level_isShowing()) {
        calls.clear();
        game.cycle();
        game.takeDemo();
        hasBegun |= game.level_isShowing();
        for (const auto& [cycle, id] : spoken())
            if (id.starts_with("help")) line = id;
        const bool smallIsAlive = game.model_isAlive(SMALL), bigIsAlive = game.model_isAlive(BIG);
        if (smallWasAlive && !smallIsAlive) deaths[line] += "small";
        if (bigWasAlive && !bigIsAlive) deaths[line] += "big";
        smallWasAlive = smallIsAlive;
        bigWasAlive = bigIsAlive;
        ASSERT_LT(game.cycles(), 5000);
    }
    const std::map<std::string, std::string> expected = {
        {"help5", "big"}, {"help6", "small"}, {"help9", "big"}, {"help12", "big"}, {"help13", "small"}};
    EXPECT_EQ(deaths, expected);
    EXPECT_EQ(line, "help23");
    EXPECT_EQ(game.scriptErrors(), 0) << console.back();
    EXPECT_EQ(game.model_getLoc(SMALL), (Cell{17, 25}));
    EXPECT_EQ(game.model_getLoc(BIG), (Cell{16, 26}));
    EXPECT_EQ(game.attempt(), 4);
}

TEST_F(GameTest, the_briefcase_opens_for_its_film_when_it_has_landed) {
    constexpr int BRIEFCASE = 1;
    Game game = play("briefcase");
    for (const char letter : WAY_TO_THE_WORKSHOP.substr(0, 30)) game.press(letter);
    int landed = -1;
    std::string film;
    while (film.empty() && game.cycles() < 1000) {
        if (game.model_getAction(BRIEFCASE) == "move_down") landed = game.cycles();
        game.cycle();
        film = game.takeDemo();
    }
    EXPECT_EQ(film, "script/briefcase/demo_briefcase");
    EXPECT_EQ(game.cycles() - 1, landed + 10) << "ten cycles after it was seen at rest";
    while (!wasSpoken("kuf-m-ven")) game.cycle();
}

TEST_F(GameTest, the_film_lasts_as_long_as_its_table_and_its_lines) {
    Talk fonts;
    fonts.addFont("font_white", {255, 255, 254});
    DemoScreen film(session, "script/briefcase/demo_briefcase", fonts);
    EXPECT_TRUE(console.empty());
    int cycles = 0, waits = 0;
    for (; !film.isFinished(); ++cycles) {
        calls.clear();
        film.cycle();
        const bool isIdle = std::ranges::none_of(calls, [](const std::string& call) { return call.size() > 0; });
        waits += isIdle && film.model_isTalking(1);
        ASSERT_LT(cycles, 5000);
    }
    EXPECT_EQ(film.pictureCount(), 294);
    EXPECT_GE(cycles, 964);
    EXPECT_LE(cycles, 964 + waits);
    EXPECT_EQ(film.page().size(), 11u);
    EXPECT_EQ(film.page()[0].colour, (Colour{255, 255, 254})) << "the level has registered the font";
}

}  // namespace
