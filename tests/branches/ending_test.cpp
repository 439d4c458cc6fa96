// The homecoming.
#include "tests/scenes.h"

namespace {

// ---- ending

struct ending_level : Scenes {
    static constexpr int ROOM = 0, SMALL = 4, BIG = 5, PET = 7, SUCK = 251;
    // Lower-case letters are the small fish's strokes and upper-case ones the big fish's: she goes
    // four to the right and one up, then he goes up, four to the left and up.
    const std::string WALK = "rrrruULLLLU";
};

TEST_F(ending_level, the_show_ends_above_the_table_and_leaves_the_way_out_to_the_player) {
    expectScenes({{.cycles = 1500,
                   .lines = {he("z-v-doma"), she("z-m-pocit"), by(PET, "bar-x-suckano"), by(SUCK, "bar-x-suck"),
                             he("z-v-sef"), she("z-m-nemluv"), he("z-v-slyset"), she("z-m-netusi"),
                             by(ROOM, "z-c-konkretne"), by(ROOM, "z-c-hodin@0"), she("z-m-dlouho"), he("z-v-pozdrav"),
                             she("z-m-oblicej"), he("z-v-forky"), by(TALK_INDEX_BOTH, "z-o-blahoprejeme")},
                   .again = {"bar-x-suck0", "bar-x-suck1", "bar-x-suck2", "bar-x-suck3"}}});
    expectRemembered({.lines = {he("z-v-doma")}});

    calls.clear();
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "z-o-blahoprejeme"));
    EXPECT_TRUE(isBusy(game, SMALL) && isBusy(game, BIG));
    ASSERT_TRUE(runUntilQuiet(game));
    ASSERT_EQ(game.moves(), WALK);
    // The show has already swum WALK, so those letters are cut off the front of the way out and
    // just the remainder is pressed. This needs a recorded way out that begins with WALK.
    for (const char letter : wayOut().substr(WALK.size())) game.press(letter);
    EXPECT_TRUE(runUntil(game, [&] { return game.isFinished(); }));
}

TEST_F(ending_level, the_play_time_becomes_words) {
    const auto hours = [](int count) { return std::to_string(count * 3600); };
    // Seconds are rounded to the nearest hour, so 1799 gives none and 1800 gives one. Numbers are
    // built from spoken parts: 115 is 100 and 15, while 1234 is tisic, 200, 30 and 4. The form of
    // the word for thousands changes between 4999 and 5007. Huge input stops at 20999; negative
    // input and text that is no number count as zero.
    const std::pair<std::string, std::string> cases[] = {
        {"1799", "hodin@0"},
        {"1800", "1 hodin@1"},
        {hours(20), "20 hodin@20"},
        {hours(115), "100 15 hodin@115"},
        {hours(300), "3 sta hodin@300"},
        {hours(1234), "tisic 200 30 4 hodin@1234"},
        {hours(4999), "4 tisice 9 set 90 9 hodin@4999"},
        {hours(5007), "5 tisic 7 hodin@5007"},
        {"1e300", "20 tisic 9 set 90 9 hodin@20999"},
        {"-90000", "hodin@0"},
        {"long", "hodin@0"},
    };
    for (const auto& [seconds, words] : cases) {
        settings.set("playtime", seconds);
        calls.clear();
        Game game = open();
        ASSERT_TRUE(runUntilSaid(game, "z-c-hodin"));
        std::string heard;
        // Cutting four characters takes off the "z-c-" prefix, so that the room's lines join into
        // one sentence that can be compared whole.
        for (const Said& line : said())
            if (line.actor == ROOM) heard += " " + line.line.substr(4);
        EXPECT_EQ(heard, " konkretne " + words);
    }
}

TEST_F(ending_level, the_hours_are_shown_in_the_players_language_or_the_next_best) {
    settings.set("playtime", std::to_string(1234 * 3600));
    // A regional code falls back on its language, as de_CH does on German, and sl, which has no
    // text of its own here, gets the English word.
    const std::pair<std::string, std::string> cases[] = {
        {"en", "Hours"},  {"cs", "hodin"},  {"fr", "heures"}, {"de", "stunden"}, {"de_CH", "stunden"},
        {"it", "Ore"},    {"pl", "godzin"}, {"es", "Horas"},  {"nl", "uren"},    {"sv", "timmar"},
        {"bg", "часове"}, {"ru", "часов"},  {"sl", "Hours"},
    };
    for (const auto& [lang, word] : cases) {
        settings.set("lang", lang);
        calls.clear();
        Game game = open();
        ASSERT_TRUE(runUntilSaid(game, "z-c-hodin"));
        std::string shown;
        for (const Talk::Playing& line : game.talk().playing()) shown += line.subtitle.text;
        EXPECT_TRUE(shown.find(word) != std::string::npos && shown.ends_with(": 1234.")) << lang << ": " << shown;
    }
}

// 999 is spoken as 9, set, 90, 9 and hodin, so the save falls after the second word. The play time
// is then set to zero to prove that the loaded game finishes the old sentence and doesn't count
// anew.
TEST_F(ending_level, a_game_saved_within_the_sentence_goes_on_with_it) {
    settings.set("playtime", std::to_string(999 * 3600));
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "z-c-set"));
    save(game);
    settings.set("playtime", "0");
    game.load();
    calls.clear();
    ASSERT_TRUE(runUntilSaid(game, "z-o-blahoprejeme"));
    EXPECT_EQ(timesSaid("z-c-set"), 0);
    EXPECT_EQ(timesSaid("z-c-hodin@999"), 1);
}

TEST_F(ending_level, no_undo_or_redo_costs_the_congratulations) {
    for (const char* line : {"z-m-pocit", "z-c-konkretne", "z-c-hodin", "z-m-dlouho", "z-v-forky"})
        for (const bool isRedone : {false, true}) {
            SCOPED_TRACE(testing::Message() << line << (isRedone ? ", undo and redo" : ", undo"));
            calls.clear();
            Game game = open();
            for (const char letter : {'u', 'U', 'd', 'D'}) {
                swim(game, {letter});
                run(game, 40);
            }
            // The four strokes above take at least 160 cycles, in which an early line may already
            // have been spoken; waiting for it again would then fail.
            ASSERT_TRUE(timesSaid(line) > 0 || runUntilSaid(game, line));
            run(game, 12);
            undo(game);
            if (isRedone) redo(game);
            ASSERT_TRUE(runUntilSaid(game, "z-o-blahoprejeme"));
            ASSERT_TRUE(runUntilQuiet(game));
            swim(game, "dud");
            // The undoing goes back towards the start, with 600 cycles after each step in which a
            // repeated show would be heard. There is no wait once the moves are used up, because
            // at the start the show may rightly begin again.
            for (int i = 0; i < 9 && !game.moves().empty(); ++i) {
                undo(game);
                if (!game.moves().empty()) run(game, 600);
            }
            EXPECT_EQ(timesSaid("z-o-blahoprejeme"), 1) << "only the start brings them back";
        }
}

TEST_F(ending_level, a_fish_that_is_dead_or_out_does_not_walk) {
    for (const auto& [param, value] : {std::pair{"alive", false}, std::pair{"out", true}}) {
        calls.clear();
        Game game = open();
        ASSERT_TRUE(runUntilSaid(game, "z-c-hodin"));
        // The change comes while the hours are being spoken, before the walk, so the show has to
        // notice it on the way and still reach the congratulations.
        game.model_change_setExtraParams(SMALL, Value::Table{{param, value}});
        ASSERT_TRUE(runUntilSaid(game, "z-o-blahoprejeme"));
        EXPECT_FALSE(game.level_isShowing());
        EXPECT_EQ(game.moves().find_first_of("udlr"), std::string::npos);
    }
}

TEST_F(ending_level, a_fish_that_leaves_during_the_congratulations_frees_the_other) {
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "z-m-oblicej"));
    ASSERT_TRUE(isBusy(game, SMALL));
    // He is set down close to the edge, so that three strokes take him out while the talk is still
    // going on.
    put(game, {BIG, 24, 16});
    swim(game, "RRR");
    ASSERT_TRUE(runUntil(game, [&] { return model(BIG)->isOut(); }));
    EXPECT_FALSE(isBusy(game, SMALL));
}

}  // namespace
