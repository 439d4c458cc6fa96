// The briefcase's film, and the demonstration in which the game plays itself: the hardest test of the rules.
#include "tests/screens.h"

#include "host/demo.h"
#include "host/pilot.h"
#include "host/terminal/level_screen.h"

namespace {

// The way to the two cells at which the demonstration starts.
const std::string WAY_TO_THE_WORKSHOP =
    "drrrrrddddrrrrrrrrrrdrrrrrrrrdddrrrrddrrrDDRRRRRRRRRRRRRRDRRRRRRRRDDDRRRRDRRRRRRDDDrrr"
    "DdDdDdDdDdDdDdllDdLLLLLLUULlLlUllllll";
// Indices of the two fish among the level's models; the briefcase itself is model 1 in a later
// test.
constexpr int SMALL = 2, BIG = 3;

// The test swims to the starting cells, then steps cycle by cycle until the show has begun and
// ended, noting which help line was the latest when each fish died. Afterwards it checks that the
// game can be stepped, and finished, from where the show left it.
TEST_F(GameTest, the_demonstration_runs_as_written) {
    // Other tests cut this string at fixed places (24, 30 and 119 moves), so a changed route has
    // to fail here first.
    ASSERT_EQ(WAY_TO_THE_WORKSHOP.size(), 123u);
    Game game = play("briefcase");
    for (const char letter : WAY_TO_THE_WORKSHOP) game.press(letter);
    std::map<std::string, std::string> deaths;  // by the help line that tells of them
    std::string line;
    bool hasBegun = false;
    bool smallWasAlive = true, bigWasAlive = true;
    // level_isShowing() is still false while the last moves are carried out, so the loop may end
    // only once the show has been seen.
    for (int cycles = 0; !hasBegun || game.level_isShowing(); ++cycles) {
        calls.clear();
        const int lineLasts = game.talk().cyclesLeft();
        game.cycle();
        // One cycle may take at most one cycle off the current line: with 40 left before, at least
        // 39 must be left after. A bigger drop means that a new line or a restart broke it off.
        ASSERT_GE(game.talk().cyclesLeft(), lineLasts - 1) << line << " is cut off";
        hasBegun |= game.level_isShowing();
        for (const auto& [cycle, id] : spoken())
            if (id.starts_with("help")) line = id;
        const bool smallIsAlive = game.model_isAlive(SMALL), bigIsAlive = game.model_isAlive(BIG);
        // Only the change from alive to dead counts, and the flags follow a revival too, so the
        // big fish can die under three different lines. Names are appended, so two deaths under
        // one line would give a longer word and fail the comparison.
        if (smallWasAlive && !smallIsAlive) deaths[line] += "small";
        if (bigWasAlive && !bigIsAlive) deaths[line] += "big";
        smallWasAlive = smallIsAlive;
        bigWasAlive = bigIsAlive;
        // Keeps a show that never starts or never ends from hanging the test.
        ASSERT_LT(cycles, 20000);
    }
    const std::map<std::string, std::string> expected = {{"help5", "big"},    {"help6", "small"}, {"help9", "big"},
                                                         {"help10", "small"}, {"help12", "big"},  {"help13", "small"}};
    EXPECT_EQ(deaths, expected);
    EXPECT_EQ(line, "help23");
    EXPECT_EQ(game.scriptErrors(), 0) << console.back();
    EXPECT_EQ(game.model_getLoc(SMALL), (Cell{17, 25}));
    EXPECT_EQ(game.model_getLoc(BIG), (Cell{16, 26}));
    EXPECT_EQ(game.attempt(), 1);
    // The whole show counts as one step. One step back leaves exactly the moves of the way there,
    // and the step forward (-1) brings the show's result back, so the record differs from the way
    // again.
    for (const int steps : {1, -1}) {
        game.stepBack(steps);
        game.endStepping();
        // These cycles give the level time to start the show once more, which it must not do
        // although the step back has put the fish on the starting cells.
        run(game, 4);
        EXPECT_EQ(game.moves() == WAY_TO_THE_WORKSHOP, steps == 1) << game.moves();
        EXPECT_FALSE(game.level_isShowing());
    }

    swim(game, "ruurULUUULlddddddruuuuRDDDrRDRRDDDDDDDRRRRRRRRRRRRRRRRRRRRRRRRRRRR"
               "llddddrddddrrrrrrrrrrrrrrrrrrrrrrrrrrr");
    EXPECT_TRUE(game.room().isSolved()) << "the room can still be finished";
}

// The text of a line differs in length between languages, and so may the cycles it takes. The
// story therefore holds no cycle numbers, only the order of help lines and moves, and that order
// must be the English one.
TEST_F(GameTest, every_line_of_the_demonstration_comes_with_its_scene_in_every_language) {
    std::string inEnglish;
    for (const char* lang : {"en", "bg", "cs", "de", "de_CH", "es", "fr", "it", "nl", "pl", "ru", "sl", "sv"}) {
        settings.set("lang", lang);
        Game game = play("briefcase");
        swim(game, WAY_TO_THE_WORKSHOP);
        int lines = 0;
        std::string story;  // lines and moves as they follow one another
        for (int cycles = 0; game.level_isShowing(); ++cycles) {
            ASSERT_LT(cycles, 20000) << lang;
            calls.clear();
            game.cycle();
            for (const auto& [cycle, id] : spoken())
                if (id.starts_with("help")) {
                    // The lines must come as help1, help2 and so on, so a skipped, repeated or
                    // swapped line fails at once.
                    EXPECT_EQ(id, "help" + std::to_string(++lines)) << lang;
                    story += "\n" + id + " ";
                }
            for (const std::string& call : calls)
                if (call.find("level_action_") != std::string::npos) story += call.substr(call.find(' '));
        }
        EXPECT_EQ(lines, 23) << lang;
        // The first language in the list sets the standard, so "en" has to stay in front.
        if (inEnglish.empty()) inEnglish = story;
        EXPECT_EQ(story, inEnglish) << lang;
    }
}

// The move that ends it begins on the two cells that start it.
TEST_F(GameTest, a_replay_ends_the_demonstration_for_good) {
    // The numbers are cycles watched before the interruption: the first few catch the show while
    // it is being set up, 1500 catches it well under way.
    for (const int watched : {0, 1, 2, 3, 40, 1500}) {
        SCOPED_TRACE(watched);
        Game game = play("briefcase");
        swim(game, WAY_TO_THE_WORKSHOP);
        ASSERT_TRUE(game.level_isShowing());
        run(game, watched);
        swim(game, "l");
        run(game, 100);
        EXPECT_FALSE(game.level_isShowing());
        // None of the show's own moves may stay in the record, just the player's way and the one
        // move that ended the show.
        EXPECT_EQ(game.moves(), WAY_TO_THE_WORKSHOP + 'l');
        // One cell to the left of (25, 23), where the small fish stands when the way has been
        // swum.
        EXPECT_EQ(game.model_getLoc(SMALL), (Cell{24, 23}));
        EXPECT_EQ(game.scriptErrors(), 0);
    }
}

// Plays the same show through the shell, with keys and clicks, and judges it by what stands on the
// screen.
class DemonstrationTest : public ScreensTest {
  protected:
    // Ends with the show running. The film that comes after 24 moves is left with Escape, and F2
    // then saves, so the save on disk holds 24 moves while the game goes on to 123.
    void walkToTheWorkshop() {
        constexpr int MOVES_TO_THE_FILM = 24;
        start();
        shell->open<LevelScreen>(*world.find("briefcase"));
        steer(WAY_TO_THE_WORKSHOP.substr(0, MOVES_TO_THE_FILM));
        ASSERT_TRUE(waitFor("Good morning, agents", 200)) << text();
        press(Key::escape);
        press(Key::f2);
        steer(WAY_TO_THE_WORKSHOP.substr(MOVES_TO_THE_FILM) + "ll");  // whoever taps along has not seen it coming
        ASSERT_TRUE(waitFor("Esc Back ", 4)) << text();
    }
    bool isRunning() { return text().starts_with("Esc Back "); }
    bool showsDeadFish() { return shows("<x)") || shows("(x>"); }
    bool isFishInHand() { return shows("[>") || shows("[<") || shows("[("); }
    // Input that must neither end the show nor reach the player's game; the caller repeats it at
    // each tick and checks that the show still runs.
    void pester() {
        const Key keys[] = {{Key::left},
                            {U' '},
                            {Key::up},
                            {.code = Key::leftClick, .x = 26, .y = 12},
                            {.code = Key::rightClick, .x = 20, .y = 14}};
        for (const Key& key : keys) shell->key(key);
    }
};

// Each case waits for a moment of the show, saves in the middle of it, leaves in one particular
// way, and then expects the player's game with its 123 moves, as if nothing had been shown.
TEST_F(DemonstrationTest, leaves_the_players_own_game_alone) {
    struct Case {
        const char* moment;
        std::function<bool()> hasCome;
        Key wayToLeave;
    };
    const Case cases[] = {
        {"its first words", [&] { return shows("Welcome to the workshop"); }, {Key::escape}},
        {"a dead fish", [&] { return showsDeadFish(); }, {U'-'}},
        {"the advice to start again", [&] { return shows("press Backspace to start again"); }, {Key::backspace}},
        {"the advice to load a game", [&] { return shows("press Backspace to start again"); }, {Key::f3}},
        {"a fresh room", [&] { return movesShown() == 0; }, {.code = Key::leftClick, .x = 30, .y = 0}},
        {"its last words", [&] { return shows("Now it's your turn"); }, {U'-'}}};
    const int ownMoves = static_cast<int>(WAY_TO_THE_WORKSHOP.size());
    for (const auto& [moment, hasCome, wayToLeave] : cases) {
        SCOPED_TRACE(moment);
        walkToTheWorkshop();
        for (int ticks = 0; !hasCome(); ++ticks) {
            // A show that ends before the awaited moment fails here too, as isRunning() turns
            // false.
            ASSERT_TRUE(isRunning() && !isFishInHand() && ticks < 6000) << text();
            pester();
            wait(1);
        }
        const std::string oldSave = *files.read("saves/briefcase.txt");
        type({U' ', Key::f2});
        // With its quotes the string matches only a record of exactly the player's moves, so a
        // move of the show added to it would be noticed.
        EXPECT_NE(files.read("saves/briefcase.txt").value_or("").find('"' + WAY_TO_THE_WORKSHOP + '"'),
                  std::string::npos);
        // Puts the save of 24 moves back. Were F3 to load it instead of just ending the show, the
        // counter would read 24 and not 123.
        files.write("saves/briefcase.txt", oldSave);
        shell->key(wayToLeave);
        wait(10);
        shell->dismissNotice();
        EXPECT_FALSE(isRunning() || showsDeadFish()) << text();
        EXPECT_EQ(picture().at(59, 0).letter, U'[') << "she is still in hand";
        EXPECT_EQ(movesShown(), ownMoves);
        EXPECT_EQ(movesAfter(U"-"), ownMoves - 1);
        EXPECT_EQ(movesAfter(U"+"), ownMoves);
        EXPECT_FALSE(isRunning()) << "it comes again when somebody swims there";
        // Stepping back and forth over the last move has not started the show, but swimming that
        // move anew does.
        press(U'-');
        steer("l", 6);
        EXPECT_TRUE(isRunning() && waitFor("Welcome to the workshop", 50)) << text();
    }
}

TEST_F(DemonstrationTest, an_attempt_shows_the_film_once) {
    constexpr int PUSHED = 24;  // moves, after which the briefcase falls
    walkToTheWorkshop();
    press(Key::escape);
    wait(2);
    type({Key::backspace, U'-'});  // the attempt goes on, but as another one
    // Steps back to 22 moves, two short of the fall. From 25 moves downwards it pauses after each
    // step, so that a film that wanted to start would have time to replace the level's title.
    while (movesShown() > PUSHED - 2) {
        press(U'-');
        if (movesShown() <= PUSHED + 1) wait(30);
        ASSERT_TRUE(text().starts_with("Briefcase Message")) << text();
    }
    steer("rr");
    EXPECT_FALSE(waitFor("Good morning, agents", 100)) << "it has fallen again";
    press(Key::backspace);
    steer(WAY_TO_THE_WORKSHOP.substr(0, PUSHED));
    EXPECT_TRUE(waitFor("Good morning, agents", 100)) << text();
}

// Two moves right and two left bring her back to the starting cells, so only the pushed sign can
// be what holds the show back. It must do so without a script error.
TEST_F(DemonstrationTest, does_not_begin_where_a_thing_is_in_its_way) {
    walkToTheWorkshop();
    press(Key::escape);
    steer("rrll", 4);  // the sign drops behind her, and she pushes it along
    wait(20);
    EXPECT_FALSE(isRunning()) << text();
    EXPECT_TRUE(shell->consoleLines().empty()) << shell->consoleLines().front();
}

TEST_F(GameTest, a_key_held_down_does_not_rush_past_the_demonstration) {
    Game game = play("briefcase");
    Pilot pilot(game);
    // Four moves to the left are still to be made, and the held key has to supply them.
    swim(game, WAY_TO_THE_WORKSHOP.substr(0, 119));
    pilot.press(dir_left);
    pilot.hold(dir_left);
    ASSERT_TRUE(runUntil(
        game, [&] { return game.level_isShowing(); }, 100));
    // The key is still down. A fresh move to the left would end the show, but a held one must
    // neither end it nor add to the record.
    run(game, 2);
    EXPECT_TRUE(game.level_isShowing());
    EXPECT_EQ(game.moves(), WAY_TO_THE_WORKSHOP);
    EXPECT_EQ(game.model_getLoc(SMALL), (Cell{25, 23}));
}

TEST_F(GameTest, the_briefcase_opens_for_its_film_when_it_has_landed) {
    constexpr int BRIEFCASE = 1;
    Game game = play("briefcase");
    for (const char letter : WAY_TO_THE_WORKSHOP.substr(0, 30)) game.press(letter);
    int landed = -1;
    std::string film;
    for (int i = 0; film.empty() && i < 1000; ++i) {
        // Overwritten for as long as the briefcase falls, so it ends as the last falling cycle. If
        // that is cycle 50, the film must be handed over in cycle 60, when cycles() already says
        // 61.
        if (game.model_getAction(BRIEFCASE) == "move_down") landed = game.cycles();
        game.cycle();
        film = game.takeDemo();
    }
    EXPECT_EQ(film, "script/briefcase/demo_briefcase");
    EXPECT_EQ(game.cycles() - 1, landed + 10) << "ten cycles after it was seen at rest";
    run(game, 400);
    EXPECT_TRUE(wasSpoken("kuf-m-ven"));
}

TEST_F(GameTest, the_film_lasts_as_long_as_its_table_and_its_lines) {
    Talk fonts;
    fonts.addFont("font_white", {255, 255, 254});
    DemoScreen film(session, "script/briefcase/demo_briefcase", fonts);
    EXPECT_TRUE(console.empty());
    int cycles = 0;
    for (; !film.isFinished() && cycles < 5000; ++cycles) film.cycle();
    // An assertion that stops the test, because the loop below reads the first ten of these lines
    // by index.
    ASSERT_EQ(film.page().size(), 11u);
    EXPECT_EQ(film.pictureCount(), 294);

    // A line holds the film up for as long as it outlasts the frames that go with it.
    int waits = 0;
    // The frames that go with the first ten lines. A first line that takes 100 cycles to read
    // outlasts its 75 frames and adds 100 - 75 - 1 = 24; one that takes 76 or fewer adds nothing.
    for (size_t line = 0; const int frames : {75, 162, 99, 79, 127, 104, 99, 61, 21, 76})
        waits += std::max(0, readingTime(film.page()[line++].text) - frames - 1);
    // If no line held the film up, the sum below would prove nothing about waiting.
    EXPECT_GT(waits, 0);
    EXPECT_EQ(cycles, 964 + waits);
    EXPECT_EQ(film.page()[0].colour, (Colour{255, 255, 254})) << "the level has registered the font";
}

}  // namespace
