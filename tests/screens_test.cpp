// The screens, and the steering of the fish.
#include "tests/screens.h"

#include <fstream>

#include "host/pilot.h"
#include "host/terminal/level_screen.h"
#include "host/terminal/pages.h"
#include "tests/figures.h"

namespace {

// Follows one player from a fresh start to the next day. The count of moves and the cursor sign on
// the map are read back from the drawn text, so a change of wording or layout shows up here as
// well as a change of behaviour.
TEST_F(ScreensTest, from_the_map_through_the_first_level_to_the_second) {
    start();
    EXPECT_TRUE(shows("[◆]")) << text();
    press(U'i');
    EXPECT_TRUE(waitFor("intro video", 1));
    press(U'x');
    // The second level is tried while the first is unsolved, so Enter has to answer with the
    // locked message. The Up that follows takes the cursor back to the first level.
    press(Key::down);
    press(Key::enter);
    EXPECT_TRUE(shows("Briefcase Message: locked")) << text();
    press(Key::up);
    press(Key::enter);
    EXPECT_TRUE(waitFor("What on earth was that?", 50)) << text();
    steer(solution("start"));
    ASSERT_TRUE(waitFor("as good as the best known one", 100)) << text();
    // A repeat of a key that is still down must not close the note, or the player would never see
    // it. The fresh press of x below does close it.
    shell->key({.code = Key::right, .isRepeat = true});
    EXPECT_TRUE(shows("Moves: 54")) << "the key that brought him out is still down";
    press(U'x');
    EXPECT_TRUE(shows("[◆]") && shows("Briefcase Message · Dade House")) << text();

    press(Key::enter);
    // The first 24 moves are enough to set off the film, so the level is left unsolved here and
    // the map still shows it as open.
    steer(solution("briefcase").substr(0, 24));
    ASSERT_TRUE(waitFor("Good morning, agents", 200)) << text();
    press(Key::escape);
    EXPECT_TRUE(shows("Briefcase Message")) << "Esc ends the film";

    // The shell goes first and the options after it, since the shell was built on the options that
    // are about to be replaced. The files stay, and they alone carry the progress over to the new
    // shell.
    shell.reset();
    options.emplace(files);
    shell.emplace(files, *options, "C", 1);
    EXPECT_TRUE(shows("[◆]") && shows("Briefcase Message")) << "the next day: the way is still open";
    press(U'q');
    EXPECT_TRUE(shell->isOver());
}

TEST_F(ScreensTest, the_keys_of_a_level) {
    start();
    press(Key::enter);
    wait(24);
    press(Key::f3);
    EXPECT_TRUE(shows("no saved game"));
    steer("uu");
    press(Key::f2);
    EXPECT_TRUE(waitFor("The game is saved.", 4));
    steer("r");
    wait(40);
    EXPECT_EQ(movesShown(), 3);
    // The keys run one after another on the same game. Three moves are made and the save holds
    // two: minus gives 2, plus gives 3, Backspace 0, and F3 comes to the saved 2 and not to the 3
    // that were reached before the restart.
    const std::pair<char32_t, int> steps[] = {{U'-', 2}, {U'+', 3}, {Key::backspace, 0}, {Key::f3, 2}};
    for (const auto& [code, moves] : steps) {
        press(code);
        wait(2);
        EXPECT_EQ(movesShown(), moves) << int(code);
    }
    press(Key::f1);
    EXPECT_TRUE(shows("Restart level - Backspace"));
    press(U'x');
    type({Key::escape, Key::enter});
    EXPECT_EQ(movesShown(), 2) << "the menu opens on the way back";
    press(Key::f10);
    goToRow("World map");
    press(Key::enter);
    EXPECT_TRUE(shows("[◆]")) << "through the menu back to the map\n" << text();
}

// Loses an attempt in four ways, does one of six things that make no move, and then expects minus
// to lead back into the lost attempt. That makes 24 rounds, each with a new shell and a newly
// opened level.
TEST_F(ScreensTest, a_step_back_leads_out_of_a_lost_attempt_until_the_next_one_has_a_move) {
    struct Way {
        const char* name;
        std::u32string keys;
        std::string moves;
    };
    start();
    // The level and its menu are opened before the table is filled, because goToRow works on the
    // running shell: it moves to the row and returns the keys it took, which the table then
    // replays in each round.
    type({Key::enter, Key::escape});
    // Each way comes with its own three moves. The last one has no keys, since its third move
    // kills a fish and the 200 ticks of waiting below give the room time to restart itself.
    const Way ways[] = {{"restart", {Key::backspace}, "RRR"},
                        {"the menu's restart", U"\x1b" + goToRow("Restart level") + U"\n", "RRR"},
                        {"load", {Key::f3}, "RRR"},
                        {"a death, after which the room restarts itself", {}, "RRd"}};
    // None of these adds a move to the new attempt, so none of them may cut the way back. The push
    // in vain is a key that does steer a fish but leaves the count at 0.
    const std::pair<const char*, std::u32string> between[] = {{"nothing", {}},
                                                              {"a second restart", {Key::backspace}},
                                                              {"a save", {Key::f2}},
                                                              {"redo", U"+"},
                                                              {"a look at the menu", {Key::escape, Key::escape}},
                                                              {"a push in vain", {U' ', Key::down}}};
    for (const auto& [way, keys, moves] : ways)
        for (const auto& [deed, more] : between) {
            SCOPED_TRACE(testing::Message() << way << ", then " << deed);
            start();
            shell->open<LevelScreen>(*world.find("map"));
            // Saves at 0 moves, so that F3 in the load way lands on 0 just as a restart does, and
            // the same expectations hold for all four ways.
            ASSERT_EQ(movesAfter({Key::f2}), 0);
            steer(moves);
            ASSERT_EQ(movesAfter({}), 3);
            type(keys);
            wait(200);
            ASSERT_EQ(movesAfter(more), 0);
            // The first minus brings back the end of the lost attempt with its 3 moves, and not
            // the state before its last move. Only the second one takes a move back, to 2, and
            // plus makes it again.
            EXPECT_EQ(movesAfter(U"-"), 3);
            EXPECT_EQ(movesAfter(U"-"), 2);
            EXPECT_EQ(movesAfter(U"+"), 3);

            // Now the new attempt has a move of its own. The first minus takes that back to 0 and
            // the second stays there, although an attempt with 3 moves was dropped just before.
            EXPECT_EQ(movesAfter({Key::backspace, Key::right}), 1);
            EXPECT_EQ(movesAfter(U"--"), 0) << "its own start, and no further";
        }
}

TEST_F(ScreensTest, a_step_back_finds_what_was_there_to_be_lost) {
    // Presses the keys one at a time and compares the count after each. The blocks below share one
    // running game, so each goes on from the state in which the one before it ended.
    const auto expectMoves = [&](const std::vector<std::pair<char32_t, int>>& steps) {
        for (const auto& [key, moves] : steps) EXPECT_EQ(movesAfter({key}), moves) << int(key);
    };
    start();
    shell->open<LevelScreen>(*world.find("map"));
    {
        SCOPED_TRACE("an attempt without a move is none");
        expectMoves({{Key::backspace, 0}, {U'-', 0}, {Key::right, 1}, {U'-', 0}});
    }
    {
        SCOPED_TRACE("of one that was undone to its start, the future is left");
        // The count alone hides what happens here. Backspace opens an empty attempt, so plus has
        // nothing to redo. Minus then goes back to the earlier attempt, which stands at its own
        // start and also shows 0, and the next plus makes its undone move again.
        expectMoves({{Key::backspace, 0}, {U'+', 0}, {U'-', 0}, {U'+', 1}});
        // The same return to the undone attempt, but then a new move to the left is made from
        // there. It counts as move 1 and is taken back like any other.
        expectMoves({{U'-', 0}, {Key::backspace, 0}, {U'-', 0}, {Key::left, 1}, {U'-', 0}});
    }
    {
        SCOPED_TRACE("a loaded game counts without a move of its own");
        expectMoves({{Key::right, 1}, {Key::f2, 1}});
        shell->open<LevelScreen>(*world.find("map"));
        wait(10);
        // After the load there is nothing earlier to return to, so minus leaves the loaded move in
        // place. The restart drops the loaded game, and the next minus has to bring it back with
        // its 1 move.
        expectMoves({{Key::f3, 1}, {U'-', 1}, {Key::backspace, 0}, {U'-', 1}});
    }
    {
        SCOPED_TRACE("a load that fails loses nothing");
        files.write("saves/map.txt", "damaged");
        // The damaged file is tried at 1 move and again at 0 after a restart. Neither try may
        // change the count or take the place of the attempt that the last minus returns to.
        expectMoves({{Key::f3, 1}, {Key::backspace, 0}, {Key::f3, 0}, {U'-', 1}});
    }
}

TEST_F(ScreensTest, each_step_back_takes_back_one_move_and_each_step_forward_makes_it_again) {
    constexpr int MOVES = 30;  // of both fish, and a push is among them
    start();
    press(Key::enter);
    wait(24);  // things fall at first
    steer(solution("start").substr(0, MOVES));
    ASSERT_EQ(movesAfter({}), MOVES);
    for (const bool isHeld : {false, true}) {
        SCOPED_TRACE(isHeld);
        // The count is read straight after the key, with no tick between, so it has to change at
        // once. Without a held key, 0 to 3 ticks pass before the next one, for example 1 tick at
        // 29 moves, so that keys arrive at different stages of the animation.
        for (int moves = MOVES; moves > 0;) {
            shell->key({.code = U'-', .isRepeat = isHeld});
            EXPECT_EQ(movesShown(), --moves);
            if (!isHeld) wait(moves % 4);
        }
        for (int moves = 0; moves < MOVES;) {
            shell->key({.code = U'+', .isRepeat = isHeld});
            EXPECT_EQ(movesShown(), ++moves);
            if (!isHeld) wait(moves % 4);
        }
    }
}

// Takes a move back while it is still being carried out and makes it again at once. The count must
// not depend on how far the move had come.
TEST_F(ScreensTest, a_move_that_is_taken_back_on_its_way_can_be_made_again) {
    start();
    shell->open<LevelScreen>(*world.find("map"));
    steer("RR");
    ASSERT_EQ(movesAfter({U' ', Key::down}), 3) << text();  // something is falling on her
    // Each round leaves the repeated move 1, 3 or 6 ticks old, and the minus of the next round
    // then meets it at that stage. The last one is left to finish before the checks below the
    // loop.
    for (const int ticks : {1, 3, 6}) {
        press(U'-');
        EXPECT_EQ(movesAfter({}), 2);
        press(U'+');
        wait(ticks);
        EXPECT_EQ(movesShown(), 3) << ticks;
    }
    EXPECT_EQ(movesAfter({}), 3);
    // The move has been made again already, so a further plus must find nothing left to redo.
    EXPECT_EQ(movesAfter(U"+"), 3) << "once";
}

// Checks which fish the title line puts in brackets after a death, and after undo, redo, load and
// restart. Keys pressed for a dead fish must not pass to the living one.
TEST_F(ScreensTest, a_dead_fish_stays_in_hand_and_then_whoever_moved_last) {
    constexpr int HERS = 59, HIS = 66;  // where the brackets open
    // The opening bracket on the top row stands at column 59 when she is in hand and at column 66
    // when he is, so one cell is enough to tell.
    const auto isInHand = [&](int bracket) { return picture().at(bracket, 0).letter == U'['; };
    // The attempt is two moves of his and a fatal one of hers. One undo leaves only his moves, yet
    // she is in hand, as the move taken back was hers. A second undo takes back one of his and
    // picks him. The load picks him too, since both saved moves are his.
    const std::tuple<const char*, std::u32string, int> cases[] = {
        {"undo", U"-", HERS},
        {"undo, with him in hand", U" -", HERS},
        {"two moves undone", U"--", HIS},
        {"redo", U"--++", HERS},
        {"load", {Key::f3}, HIS},
        {"restart", {U' ', Key::backspace}, HERS},
    };
    for (const auto& [name, keys, inHand] : cases) {
        SCOPED_TRACE(name);
        start();
        shell->open<LevelScreen>(*world.find("map"));
        steer("RR");
        // The save is made before she dies, with 2 moves. It stays on disk after the loop, where
        // the F3 near the end of this test loads it.
        ASSERT_EQ(movesAfter({Key::f2}), 2);
        press(U' ');
        ASSERT_EQ(movesAfter({Key::down}), 3);
        wait(10);
        ASSERT_TRUE(isInHand(HERS) && shows("<x)><")) << text();
        EXPECT_TRUE(text().starts_with("Backspace")) << text();
        EXPECT_EQ(movesAfter({Key::right, Key::left}), 3) << "those were meant for her";
        type(keys);
        EXPECT_TRUE(isInHand(inHand)) << text();
    }
    start();
    shell->open<LevelScreen>(*world.find("map"));
    steer("RRd");
    wait(20);
    press(U' ');
    // With the living fish in hand the title line no longer offers Backspace, and he can go on:
    // his move to the left is the fourth.
    EXPECT_TRUE(isInHand(HIS) && !shows("Backspace")) << text();
    EXPECT_EQ(movesAfter({Key::left}), 4);
    wait(100);
    EXPECT_TRUE(movesShown() == 0 && isInHand(HERS)) << "the room has restarted itself\n" << text();
    // The held key goes on into the new attempt, in which she is in hand. If it were obeyed it
    // would steer her, so for 40 ticks the count has to stay at 0 until a fresh press comes.
    for (int i = 0; i < 40; ++i, wait(1)) shell->key({.code = Key::left, .isRepeat = true});
    EXPECT_EQ(movesShown(), 0) << "the key held down was meant for him";
    EXPECT_EQ(movesAfter({Key::right}), 1);
    // Loading the game of 2 moves replaces an attempt of 1 move. The minus below therefore goes
    // back to that one move, which was hers, and puts her in hand again.
    EXPECT_EQ(movesAfter({Key::f3}), 2);
    EXPECT_TRUE(isInHand(HIS)) << text();
    EXPECT_EQ(movesAfter(U"-"), 1);
    EXPECT_TRUE(isInHand(HERS)) << "the load is taken back\n" << text();
}

TEST_F(ScreensTest, undo_and_redo_do_not_interrupt_the_fish) {
    start();
    press(Key::enter);
    wait(24);  // things fall at first
    steer("uur");
    EXPECT_EQ(movesAfter({}), 3);
    EXPECT_EQ(movesAfter(U"-"), 2);
    EXPECT_EQ(movesAfter(U"+"), 3);
    // Undo and redo have brought the game back to the same three moves, and the talk that these
    // moves lead to must still come.
    EXPECT_TRUE(waitFor("Wait for me!", 400)) << text();
}

// Takes a move back just after a line has been read. The talk has to go on with the line after it
// instead of beginning again.
TEST_F(ScreensTest, after_a_step_back_nobody_reads_again_what_he_has_just_read) {
    struct Case {
        int moves;         // before the player waits to see what happens, and the fish explain the game
        const char* last;  // what he reads when he takes the last one back
        const char* next;
    };
    // With 61 moves the player has swum about for a while before he waits. The empty string in the
    // last case stands for no further line, so that case only checks that nothing is repeated.
    const Case cases[] = {{1, "You steer us", "Or you click somewhere"},
                          {61, "You steer us", "Or you click somewhere"},  // then they begin with another line
                          {1, "Or you click somewhere", "without moving anything"},
                          {1, "shoving things aside", ""}};
    for (const auto& [moves, last, next] : cases) {
        SCOPED_TRACE(testing::Message() << last << ", after moves: " << moves);
        start();
        press(Key::enter);
        wait(24);  // things fall at first
        // She goes up and down in turn and so stays near her place. Both counts are odd, which
        // means that the last move, the one to be taken back, is an up in every case.
        for (int i = 0; i < moves; ++i) steer(i % 2 ? "d" : "u", 5);
        ASSERT_TRUE(waitFor(last, 600)) << text();
        press(U'-');
        wait(60);  // it is said to its end
        // Looks at each tick until the next line appears, 300 ticks at most. An empty string would
        // be found in any text and end the loop at once, so it is tested for separately and that
        // case runs its full length.
        for (int ticks = 0; ticks < 300 && (!*next || !shows(next)); ++ticks, wait(1))
            ASSERT_FALSE(shows("Hey, you there") || shows("You steer us") || shows(last)) << text();
        EXPECT_TRUE(shows(next)) << text();
    }
    EXPECT_TRUE(waitFor("You steer us", 1000)) << "who still does nothing is told again in time\n" << text();
}

// The other side of the rule: a talk may be repeated when enough time has passed. The first half
// waits 1300 ticks before the step back, the second has the explanation come late in a second
// attempt.
TEST_F(ScreensTest, a_talk_is_told_anew_when_it_was_read_long_ago_or_comes_back_late) {
    start();
    shell->open<LevelScreen>(*world.find("viking1"));
    ASSERT_TRUE(waitFor("Look at that dragon!", 100)) << text();
    wait(1300);
    steer("r");
    press(U'-');
    EXPECT_TRUE(waitFor("Look at that dragon!", 100)) << text();

    start();
    type({Key::enter, Key::backspace});  // in a second attempt they explain the game after a longer wait
    wait(24);
    steer("u");
    ASSERT_TRUE(waitFor("You steer us", 800)) << text();
    press(U'-');
    wait(60);  // it is said to its end
    // The line read last was the answer. Going on from there, or repeating it alone, would make no
    // sense, so the talk has to begin at the question before it.
    EXPECT_TRUE(waitFor("Hey, you there", 600)) << "an answer needs its question\n" << text();
}

TEST_F(ScreensTest, a_talk_that_is_passed_over_holds_no_fish) {
    constexpr int HER_FACE = 60;
    start();
    press(Key::enter);
    wait(24);  // things fall at first
    steer("u");
    ASSERT_TRUE(waitFor("Fair enough.", 1000)) << text();
    press(U'-');
    wait(20);  // it is said to its end
    for (int ticks = 0, held = 0; ticks < 400; ++ticks, wait(1)) {
        // Counts the ticks in a row in which her face is drawn in grey and starts again from 0 at
        // any other colour. Short spells are allowed, but ten ticks without a break mean that she
        // is still held by a talk that is not being spoken.
        held = picture().at(HER_FACE, 0).ink == colour::grey ? held + 1 : 0;
        ASSERT_LT(held, 10) << text();
    }
}

TEST_F(ScreensTest, what_was_read_beside_a_dead_fish_is_not_read_again) {
    start();
    shell->open<LevelScreen>(*world.find("nowall"));
    ASSERT_TRUE(waitFor("What a very peculiar room!", 40)) << text();
    type({U' ', Key::down});
    // The second line has to be read while the dead fish is on show, for the step back must bring
    // the fish to life without forgetting what was read.
    ASSERT_TRUE(waitFor("Not one square of wall.", 40) && shows("<x)")) << text();
    wait(30);
    press(U'-');
    for (int ticks = 0; ticks < 100; ++ticks, wait(1)) ASSERT_FALSE(shows("Not one square of wall.")) << text();
}

// A remark on a death is not to be treated like a talk that was read already. The same fatal move
// is made and taken back three times, and the remark has to come each time.
TEST_F(ScreensTest, a_death_is_remarked_on_each_time) {
    start();
    shell->open<LevelScreen>(*world.find("map"));
    steer("RR");
    press(U' ');
    wait(200);  // they have more to say at first
    for (int deaths = 0; deaths < 3; ++deaths) {
        press(Key::down);
        EXPECT_TRUE(waitFor("I'll restart the level", 60)) << text();
        // This comes before the room restarts itself, so the step back returns to the state from
        // which the same key kills her again. The 60 ticks give the remark time to leave the
        // screen.
        press(U'-');
        wait(60);
        ASSERT_FALSE(shows("I'll restart the level") || shows("<x)")) << text();
    }
}

// A player who is still pressing keys when the room restarts must not spoil the new attempt. Four
// kinds of steering are kept up across the restart, and each has to be ignored for a while.
TEST_F(ScreensTest, for_a_second_after_a_room_has_restarted_itself_nothing_moves_a_fish) {
    const Key right{Key::right};
    const std::pair<const char*, Key> cases[] = {
        {"arrows", right},
        {"a key held down", {.code = Key::right, .isRepeat = true}},
        {"a key held down with Shift", {.code = Key::right, .shift = true, .isRepeat = true}},
        {"clicks", {.code = Key::leftClick, .x = 26, .y = 12}}};
    const auto steerUntilItRestarts = [&](const Key& key) {
        start();
        shell->open<LevelScreen>(*world.find("map"));
        steer("RRdR");
        // Sends the key once a tick until the count drops to 0, which is how the restart is
        // noticed, and gives up after 200 ticks. The new attempt has just begun when this returns.
        for (int i = 0; i < 200 && movesShown() > 0; ++i, wait(1)) shell->key(key);
    };
    for (const auto& [name, key] : cases) {
        SCOPED_TRACE(name);
        steerUntilItRestarts(key);
        // For nine ticks the key is still sent and the count has to stay at 0. The check after the
        // loop waits ten more ticks, so that a key which was only put off would show up, and then
        // a fresh press must work.
        for (int i = 1; i < 10; ++i, wait(1)) {
            EXPECT_EQ(movesShown(), 0);
            shell->key(key);
        }
        EXPECT_EQ(movesAfter({}), 0);
        EXPECT_EQ(movesAfter({Key::right}), 1);
    }
    steerUntilItRestarts(right);
    press(U'-');
    const int moves = movesShown();
    // The attempt that comes back had at least the four moves of the steering above, so a count
    // over 3 shows that it is the lost one and not the new one.
    EXPECT_GT(moves, 3);
    EXPECT_EQ(movesAfter({Key::left}), moves + 1) << "after a step back they work at once";
}

TEST_F(ScreensTest, a_game_with_a_dead_fish_does_not_replace_the_saved_one) {
    // Tries to save at different moments after a fatal move, from the same instant to 20 ticks
    // later. The refusal has to come even when the death has not been played out yet.
    for (const int ticksAfterTheMove : {0, 1, 2, 3, 20}) {
        // With the folder gone, each round writes its saved game anew and does not depend on the
        // round before.
        std::filesystem::remove_all(folder);
        start();
        shell->open<LevelScreen>(*world.find("cellar"));
        press(Key::f2);
        ASSERT_TRUE(waitFor("The game is saved.", 40));
        const auto saved = files.read("saves/cellar.txt");
        press(Key::down);
        wait(ticksAfterTheMove);
        press(Key::f2);
        EXPECT_TRUE(waitFor("A fish is dead: the game is not saved.", 20)) << text();
        EXPECT_EQ(files.read("saves/cellar.txt"), saved);
    }
}

TEST_F(ScreensTest, an_untouched_room_does_not_replace_a_saved_game) {
    start();
    press(Key::enter);
    steer("uu");
    press(Key::f2);
    ASSERT_TRUE(waitFor("The game is saved.", 40)) << text();
    const auto saved = files.read("saves/start.txt");
    for (const std::string& lang : readChoices(stage, LANGUAGE_LIST)) {
        start(lang);
        type({Key::enter, Key::f2});
        EXPECT_TRUE(waitFor(world.label("nothing_to_save", lang), 40)) << text();
        steer("u", 40);
        // A room that has been restarted counts as untouched again, even though a move was made in
        // it before. Saving there must leave the file with the two moves as it was.
        type({Key::backspace, Key::f2});
        wait(40);
        EXPECT_EQ(files.read("saves/start.txt"), saved);
    }
}

// The keys come faster than she swims: her three moves are still to be made when the last key comes.
TEST_F(ScreensTest, a_save_is_made_or_refused_before_a_key_that_would_drop_it) {
    start();
    type({Key::enter, Key::escape});
    // The second search goes on from the row where the first one stopped, so the keys to the
    // restart row are the keys to the map row followed by those that it took from there.
    const std::u32string toTheMap = goToRow("World map"), toTheRestart = toTheMap + goToRow("Restart level");
    const std::tuple<const char*, std::u32string, int> cases[] = {
        {"restart", {Key::backspace}, 0},
        {"load", {Key::f3}, 3},
        {"undo", U"-", 2},
        {"redo", U"+", 3},
        {"redo without Shift", U"=", 3},
        {"the menu's restart", U"\x1b" + toTheRestart + U"\n", 0},
        {"the menu's way to the map, and in again", U"\x1b" + toTheMap + U"\n\n", 0},
        {"another save", {Key::f2}, 3}};
    // Within this loop movesAfter is the expected count from the table and hides the helper of
    // that name, which is why the notice is dismissed and the count read by hand below.
    for (const auto& [name, keys, movesAfter] : cases) {
        SCOPED_TRACE(name);
        std::filesystem::remove_all(folder);
        start();
        // No tick passes between these keys, so the save is asked for before the moves are done.
        // The file has to hold all three, and the key that follows is applied only then, as with
        // undo, which shows 2 while the file keeps 3.
        type({Key::enter, Key::up, Key::up, Key::down, Key::f2});
        type(keys);
        EXPECT_TRUE(shows("The game is saved.")) << text();
        EXPECT_NE(files.read("saves/start.txt").value_or("").find("saved_moves(\"uud\")"), std::string::npos);
        shell->dismissNotice();
        EXPECT_EQ(movesShown(), movesAfter);

        shell->open<LevelScreen>(*world.find("cellar"));
        press(Key::f2);
        ASSERT_TRUE(waitFor("The game is saved.", 40));
        const auto saved = files.read("saves/cellar.txt");
        // The same rush with a fatal move. The refusal must also be settled before the following
        // key is obeyed, or a restart, for example, would remove the dead fish and with it the
        // reason to refuse.
        type({Key::down, Key::f2});
        type(keys);
        EXPECT_TRUE(shows("A fish is dead: the game is not saved.")) << text();
        wait(20);
        EXPECT_EQ(files.read("saves/cellar.txt"), saved);
    }
}

TEST_F(ScreensTest, a_film_or_a_solution_on_the_way_to_a_save_is_not_lost) {
    const auto rush = [&](const std::string& codename, const std::string& moves) {
        start();
        shell->open<LevelScreen>(*world.find(codename));
        // With 0 ticks a key the moves pile up unplayed, and the save and the menu key come on top
        // of them. The save has to work through them all, and may meet a film or the solution on
        // the way.
        steer(moves, 0);
        type({Key::f2, Key::escape});
        EXPECT_TRUE(shows("The game is saved.")) << text();
    };
    rush("briefcase", solution("briefcase").substr(0, 60));
    EXPECT_TRUE(shows("Game menu")) << text();
    // The film that was reached during the save waits behind the menu and begins when the menu is
    // closed. In the next rush the player goes to the map instead, and there it must not appear.
    press(Key::escape);
    EXPECT_TRUE(waitFor("Good morning, agents", 200)) << text();
    rush("briefcase", solution("briefcase").substr(0, 60));
    goToRow("World map");
    press(Key::enter);
    EXPECT_TRUE(shows("[◆]")) << "the film stays with its level\n" << text();
    rush("start", solution("start"));
    EXPECT_TRUE(waitFor("as good as the best known one", 200)) << text();
}

// Not even root can read a link that leads nowhere.
TEST_F(ScreensTest, a_damaged_solution_is_replaced_but_one_that_cannot_be_read_is_left_alone) {
    files.write("solved/start.txt", "saved_moves(");
    solve("start");
    EXPECT_EQ(readSolution(stage, "start"), solution("start"));

    std::filesystem::remove(folder / "solved/start.txt");
    std::filesystem::create_symlink("elsewhere.txt", folder / "solved/start.txt");
    start();
    press(Key::enter);
    // Up and down again adds 2 moves to the 54 of the solution, so the room is still solved from
    // the same place but with other moves than the recorded ones.
    steer("ud" + solution("start"));
    EXPECT_TRUE(waitFor("Your solution was not kept", 200)) << text();
    EXPECT_TRUE(std::filesystem::is_symlink(folder / "solved/start.txt"));
}

TEST_F(ScreensTest, the_note_tells_when_the_solution_was_not_kept) {
    std::filesystem::create_directories(folder);
    // A plain file takes the name of the folder for solutions, so nothing can be written into it.
    // The level must still count as solved on the screen, and the note has to own up to the
    // failure.
    std::ofstream(folder / "solved") << "no folder";
    start();
    press(Key::enter);
    steer(solution("start"));
    ASSERT_TRUE(waitFor("· solved", 200)) << text();
    wait(200);
    EXPECT_TRUE(shows("Your solution was not kept") && !shows("best known")) << text();
}

// Not even root can read a link that leads nowhere, as one to a disk that is not mounted yet.
TEST_F(ScreensTest, options_that_cannot_be_read_are_left_alone_and_that_is_said_once) {
    const std::string held = "option(\"playtime\", \"9000\")\n";
    std::filesystem::create_directories(folder);
    std::filesystem::create_symlink("elsewhere.txt", folder / "options.txt");
    start();
    wait(1);
    const Size wide{100 + textWidth(files.locate("options.txt")), 24};  // the notice names the file, and must not wrap
    EXPECT_NE(text(wide).find("left alone"), std::string::npos) << text(wide);
    shell->dismissNotice();
    press(Key::f10);
    goToRow("Choose language");
    press(Key::right);
    EXPECT_TRUE(shows("Čeština")) << "the choice holds for this run";
    // Writing the target makes the link readable in the middle of the run. The next choice of
    // language must still not overwrite it, for these options were never read at the start.
    std::ofstream(folder / "elsewhere.txt") << held;
    press(Key::right);
    wait(700);
    EXPECT_EQ(shell->consoleLines().size(), 1u);
    // The shell is closed before the files are looked at, so that anything it writes on the way
    // out is checked as well.
    shell.reset();
    EXPECT_TRUE(std::filesystem::is_symlink(folder / "options.txt"));
    EXPECT_EQ(files.read("options.txt"), held);
}

TEST_F(ScreensTest, arrows_close_the_help_but_no_film_note_or_poster) {
    // Waits for a page and presses all four arrows, after which the whole screen must be the same
    // as before, letter for letter. Then Esc has to close the page, which also clears the way for
    // the next one.
    const auto expectToStay = [&](const std::string& part) {
        ASSERT_TRUE(waitFor(part, 1000)) << text();
        const std::string before = text();
        type({Key::up, Key::down, Key::left, Key::right});
        EXPECT_TRUE(text() == before && shows("any key but an arrow")) << text();
        press(Key::escape);
        EXPECT_FALSE(shows(part));
    };
    start();
    shell->open<LevelScreen>(*world.find("briefcase"));
    steer(solution("briefcase").substr(0, 24));
    expectToStay("Good morning, agents");
    shell->open<NotePage>("Heading", "A note");
    expectToStay("A note");
    shell->open<DemoPage>(world.ending().poster);
    expectToStay("chocolate");
    type({Key::f1, Key::left});
    EXPECT_TRUE(shows("Briefcase Message")) << text();
}

TEST_F(ScreensTest, a_key_brings_the_next_paragraph_of_a_film_or_poster_and_esc_leaves_it) {
    const std::pair<std::string, std::string> demos[] = {{"script/briefcase/demo_briefcase", "script/briefcase/brief_"},
                                                         {"script/floppy/demo_poster", "script/floppy/demo_"}};
    start();
    for (const auto& [demo, lines] : demos) {
        SCOPED_TRACE(demo);
        // Is called for each dialogId command while the script of lines is read, so the film is
        // stepped through in the order of that script. No tick passes here, hence it is the key
        // and not time that brings a paragraph.
        const auto expectNext = [&](const Args& line) {
            const std::string firstWords = wrap(line.text(2), 30).at(0);
            EXPECT_FALSE(shows(firstWords)) << text();
            press(U' ');
            EXPECT_TRUE(shows(firstWords)) << text();
        };
        shell->open<DemoPage>(demo);
        stage.file_include(lines + "dialogs_en.txt", {{"dialogId", expectNext}});
        press(U' ');
        EXPECT_TRUE(shows("[◆]")) << "after the last one it closes\n" << text();

        shell->open<DemoPage>(demo);
        press(U' ');
        EXPECT_TRUE(shows("Esc Back")) << text();
        press(Key::escape);
        EXPECT_TRUE(shows("[◆]")) << text();
    }
}

// The row chosen at opening leads back to the game, the one above it is a volume and the one below
// it is the restart. Only the last changes the count, and one minus undoes that.
TEST_F(ScreensTest, whoever_opens_the_menu_by_mistake_loses_nothing) {
    start();
    press(Key::enter);
    wait(24);  // things fall at first
    steer("uu");
    EXPECT_EQ(movesAfter({Key::escape, Key::enter}), 2);
    EXPECT_EQ(movesAfter({Key::escape, Key::up, Key::enter, Key::escape}), 2) << "that was the volume";
    EXPECT_EQ(movesAfter({Key::escape, Key::down, Key::enter}), 0) << "a restart";
    EXPECT_EQ(movesAfter(U"-"), 2);
}

TEST_F(ScreensTest, the_menu_has_room_for_its_labels_and_its_signs_can_be_clicked) {
    const auto cellOf = [&](const std::string& part) {
        // Searches letters and not bytes, as the text holds many signs of more than one byte. Each
        // row takes 81 letters, 80 and the line break, so a find at 100 is column 19 of row 1.
        const std::u32string all = decode(text());
        const int at = static_cast<int>(all.find(decode(part)));
        return Cell{at % 81, at / 81};
    };
    for (const std::string& lang : readChoices(stage, LANGUAGE_LIST)) {
        start(lang);
        press(Key::f10);
        for (const char* label : {"menu_lang", "menu_speech", "menu_subtitles", "menu_sound", "menu_music"})
            EXPECT_TRUE(shows(" " + world.label(label, lang) + " ")) << text();
        const auto [x, y] = cellOf("‹ 100 %");
        const std::tuple<const char*, int, const char*> clicks[] = {
            {"‹", x, " 90 %"}, {"‹", x, " 80 %"}, {"the value", x + 3, " 90 %"}, {"›", x + 7, " 100 %"}};
        for (const auto& [sign, column, volume] : clicks) {
            shell->key({.code = Key::leftClick, .x = column, .y = y});
            EXPECT_TRUE(shows(volume)) << sign << '\n' << text();
        }
    }
}

TEST_F(ScreensTest, when_no_fish_can_swim_any_more_the_title_line_names_the_keys_that_help) {
    for (const std::string& lang : readChoices(stage, LANGUAGE_LIST)) {
        start(lang);
        shell->open<LevelScreen>(*world.find("cellar"));
        const std::string keys = "Backspace " + world.label("restart", lang) + "  - " + world.label("undo", lang) +
                                 "  F1 " + world.label("keys", lang) + " ";
        EXPECT_FALSE(shows("Backspace"));
        press(Key::down);
        EXPECT_TRUE(waitFor(keys, 20)) << text();
        press(U'-');
        EXPECT_FALSE(shows("Backspace")) << text();
    }
}

TEST_F(ScreensTest, a_room_can_be_left_by_mouse) {
    // Each click is followed by 60 ticks, so that the whole way is swum before the count is read.
    const auto click = [&](int x, int y) {
        shell->key({.code = Key::leftClick, .x = x, .y = y});
        wait(60);
    };
    start();
    press(Key::enter);
    steer(solution("start").substr(0, 35));
    wait(40);
    ASSERT_EQ(movesShown(), 35);
    click(70, 12);  // beyond the edge
    EXPECT_EQ(movesShown(), 39) << "she is out\n" << text();
    click(70, 0);  // the title line
    EXPECT_EQ(movesShown(), 39) << text();
    // She has left, so the click now steers him. It leads to the last cell inside the room, 14
    // moves on, and not out of it. It takes another click, on his nose, to send him over the edge.
    click(53, 12);  // the cell at the edge
    EXPECT_EQ(movesShown(), 53) << "he is there\n" << text();
    click(53, 12);  // his nose
    EXPECT_TRUE(waitFor("Moves: 55", 200)) << text();
}

TEST_F(ScreensTest, the_second_half_of_a_double_click_on_the_map_steers_nobody) {
    const Key click{.code = Key::leftClick, .x = 34, .y = 10};
    start();
    press(Key::enter);
    wait(2);
    picture();  // where a click leads depends on what was drawn
    // The same click at the same place is sent twice. Two ticks after the level was opened it must
    // do nothing, and 30 ticks later it steers, which shows that the time decides and not the
    // place.
    shell->key(click);
    wait(30);
    EXPECT_EQ(movesShown(), 0) << text();
    shell->key(click);
    wait(30);
    EXPECT_GT(movesShown(), 0) << text();
}

TEST_F(ScreensTest, a_click_on_a_letter_with_a_cell_of_each_fish_takes_the_other_one) {
    start();
    shell->open<LevelScreen>(*world.find("briefcase"));
    // After these 15 moves she is the one in hand, so the first click has to take him and the
    // second, at the same spot, her again.
    steer("Ddrrrrrddddllll");
    ASSERT_EQ(movesShown(), 15) << "she lies right below him\n" << text();
    for (const char* inHand : {"[><(((", ")><]"}) {
        shell->key({.code = Key::leftClick, .x = 20, .y = 5});
        EXPECT_TRUE(shows(inHand)) << text();
    }
}

TEST_F(ScreensTest, the_title_line_tells_the_pairs_apart) {
    const auto expectPair = [&](const std::string& hisBody, Colour hisPaper) {
        wait(2);
        EXPECT_TRUE(shows("[><" + hisBody)) << text();
        EXPECT_EQ(picture().at(70, 0).paper, hisPaper);
    };
    start();
    shell->open<LevelScreen>(*world.find("windoze"));
    for (const char letter : solution("windoze").substr(0, 66)) {
        // Steers one letter per call, and each call takes it that she is in hand at the start.
        // After a move of his the space bar therefore has to give the turn back to her, or the
        // next letter would steer the wrong fish.
        steer({letter});
        if (std::isupper(letter)) press(U' ');
        wait(40);
    }
    press(U' ');
    expectPair("(((", colour::black);
    press(Key::right);
    expectPair("###", colour::blue);
    press(U'-');
    expectPair("(((", colour::black);
}

TEST_F(ScreensTest, the_language_comes_from_the_system_until_the_player_chooses) {
    start("ru_RU.UTF-8");
    EXPECT_TRUE(shows("Как всё начиналось")) << text();
    press(Key::f10);
    // The menu is in Russian at this point, so the row has to be looked for by its Russian label.
    goToRow(world.label("menu_lang", "ru"));
    for (int i = 0; i < 100 && !shows("Esperanto"); ++i) press(Key::right);
    EXPECT_TRUE(shows("Ludmenuo") && shows("Esperanto")) << text();
    // Starts again with the same system language. Only the choice kept in the files can make the
    // map come up in Esperanto.
    start("ru_RU.UTF-8");
    EXPECT_TRUE(shows("Kiel ĉio komenciĝis")) << text();
}

TEST_F(ScreensTest, the_map_shows_every_level_and_leads_to_each) {
    for (const char* codename : {"start", "briefcase", "cellar", "library"}) solve(codename);
    start();
    // Leaves out the title line, which is the first 81 letters, and takes the 20 rows below it.
    // Signs are then counted by letter and compared with the standings that are worked out from
    // the files.
    const std::u32string map = decode(text()).substr(81, 20 * 81);
    std::map<char32_t, int> signs;
    for (const char32_t sign : map) ++signs[sign];
    const Progress progress(stage, world);
    std::map<Standing, int> levels;
    for (const World::Node& node : world.nodes()) ++levels[progress.standing(node.codename)];
    EXPECT_EQ(levels[Standing::solved], 4);
    const std::pair<const char*, Standing> standings[] = {{"stairs", Standing::open},     {"wc", Standing::locked},
                                                          {"submarine", Standing::open},  {"gods", Standing::locked},
                                                          {"computer", Standing::hidden}, {"barrel", Standing::hidden}};
    for (const auto& [codename, standing] : standings) EXPECT_EQ(progress.standing(codename), standing) << codename;
    for (const auto& [sign, standing] : {std::pair{U'●', Standing::solved},
                                         {U'◆', Standing::open},
                                         {U'○', Standing::locked},
                                         {U'?', Standing::hidden}})
        EXPECT_EQ(signs[sign], levels[standing]) << "do two levels lie too close in script/worldmap.txt?";

    // The fixed seed gives the same walk in each run. The four arrows have codes in a row, so a
    // remainder from 0 to 3 picks one of them.
    std::mt19937 chance(1);
    std::set<std::u32string> captions;
    for (int i = 0; i < 20000 && captions.size() < world.nodes().size(); ++i) {
        press(Key::up + chance() % 4);
        const Canvas canvas = picture();
        std::u32string caption;
        for (int x = 0; x < 80; ++x) caption += canvas.at(x, 21).letter;
        // The set keeps each caption once. Two levels with the same caption, or one that the
        // arrows cannot reach, would leave it short of the number of levels after 20000 steps.
        captions.insert(caption);
    }
    EXPECT_EQ(captions.size(), world.nodes().size()) << "each level has a title of its own, and the arrows reach it";
}

TEST_F(ScreensTest, the_last_final_level_opens_the_ending_and_its_poster_leads_back_to_the_map) {
    const auto finish = [&](const std::string& codename) {
        press(Key::enter);
        steer(solution(codename));
        return waitFor("· solved", 200);
    };
    // Takes a level with a poster for a final one and solves all but one of them, so that the
    // ending hangs on that single level.
    for (const World::Node& node : world.nodes())
        if (!node.poster.empty() && node.codename != "turtle") solve(node.codename);
    start();
    EXPECT_FALSE(shows("★")) << "one final level is left\n" << text();
    press(Key::enter);
    steer(solution("start"));
    // Records the last final level directly while another level is on the screen. The map has to
    // take it into account when it is shown again, without a new start.
    solve("turtle");
    ASSERT_TRUE(waitFor("· solved", 200)) << text();
    press(U'x');
    EXPECT_TRUE(shows("[★]") && shows("At Home · Dade House")) << "it goes before the other open levels\n" << text();
    for (const std::string& lang : readChoices(stage, LANGUAGE_LIST)) {
        start(lang);
        EXPECT_TRUE(shows("[★]  " + world.label("ending_open", lang) + " ")) << text();
    }

    start();
    press(Key::down);
    EXPECT_TRUE(!shows("[★]") && shows("Time to go home")) << text();
    press(Key::up);
    ASSERT_TRUE(finish("ending")) << text();
    press(U'x');
    EXPECT_TRUE(waitFor("chocolate", 300)) << text();
    press(Key::escape);
    EXPECT_TRUE(shows("★  At Home") && !shows("Time to go home")) << text();
}

TEST_F(ScreensTest, the_map_and_the_help_fit_in_every_language) {
    for (const std::string& lang : readChoices(stage, LANGUAGE_LIST)) {
        start(lang);
        for (const char* key : {"play", "quit", "solved", "hidden"})
            EXPECT_TRUE(shows(world.label(key, lang))) << lang << '\n' << text();
        EXPECT_TRUE(shows("Mardelle  ")) << text();
        for (const World::Node& node : world.nodes()) {
            const World::Title title = world.title(node.codename, lang);
            EXPECT_LE(textWidth(title.level + " · " + title.branch), 80) << title.level;
        }
        press(Key::f1);
        // At a width of 1000 the help is split only at its own line breaks, so each of its lines
        // must be on the screen in full and not cut off.
        for (const std::string& line : wrap(world.label("help", lang) + world.label("more_help", lang), 1000))
            EXPECT_TRUE(shows(line)) << text();
        EXPECT_TRUE(shows(" - Esc") && shows(world.label("any_key", lang))) << text();
        EXPECT_TRUE(lang != "en" || shows("right button"));
        for (const char* key : {"look_wall", "look_steel", "look_light", "look_leaving", "look_picture"})
            for (const std::string& word : wrap(world.label(key, lang), 18)) {
                const bool isTranslated = lang != "en" && figures::LABELLED_LANGUAGES.contains(lang);
                EXPECT_TRUE(!isTranslated || world.label(key, lang) != world.label(key, "en")) << lang << ' ' << key;
                // Looks for the last word of each wrapped row. A row without a space is taken
                // whole, since npos plus 1 comes to 0.
                EXPECT_TRUE(shows(word.substr(word.rfind(' ') + 1))) << word << '\n' << text();
            }
    }
}

// While a level is being written it may ask for a model that isn't there.
TEST_F(ScreensTest, a_fault_in_a_script_is_told_whatever_it_is) {
    struct PondScreen : Screen {
        // Runs the given function while the screen is being built, so its fault strikes inside the
        // shell's open. The shell must report it in one line and stay on the map.
        explicit PondScreen(Shell&, const std::function<void()>& open) { open(); }
        void key(const Key&) override {}
        void draw(Canvas&) override {}
    };
    start();
    shell->open<PondScreen>([&] { draw("sss.BBBB", [&](DrawnLevel& level) { level.host->model_getLoc(99); }); });
    EXPECT_EQ(shell->consoleLines().size(), 1u);
    EXPECT_TRUE(shows("[◆]")) << text();

    DemoScreen film(session, "script/briefcase/demo_briefcase");
    film.game_killPlan();
    film.game_planAction([](int) -> bool { throw std::out_of_range("there is no such thing"); });
    console.clear();
    film.cycle();
    EXPECT_EQ(console, std::vector<std::string>{"there is no such thing"});
}

TEST_F(ScreensTest, the_game_waits_while_the_window_is_too_small) {
    start();
    press(Key::enter);
    const std::string before = text();
    EXPECT_NE(text({60, 20}).find("too small: it needs 80 columns and 24 lines"), std::string::npos);
    wait(50);
    // Fifty ticks with a window that is too small leave the level just as it was, so the picture
    // in the normal size has to match the earlier one exactly.
    EXPECT_EQ(text(), before);
    text({1, 1});
}

TEST_F(ScreensTest, the_console_answers) {
    solve("start");
    start();
    type(U": score()\n");
    EXPECT_TRUE(shows("Steps: 54/54 (loss: 0%)")) << text();
    type(U"rm -rf é\n");
    EXPECT_TRUE(shows("no such command: rm -rf é")) << text();
    type(U"hf()\n");
    EXPECT_TRUE(shows("</html>"));
    // The answer is longer than the screen and only its end is visible, so its first line must be
    // reached by paging up.
    for (int i = 0; i < 30; ++i) press(Key::pageUp);
    EXPECT_TRUE(shows("<!DOCTYPE html")) << text();
}

TEST_F(ScreensTest, no_run_of_keys_brings_it_down) {
    for (const std::string& codename : levelFolders()) solve(codename);
    std::mt19937 chance(3);
    const std::u32string letters = U" \n\n\t\x1b-+:i";
    start();
    for (int i = 0; i < 4000; ++i) {
        // About two keys in three come from the range of special codes, the rest from letters that
        // open, close or undo something. The seed is fixed, so a failing run can be repeated.
        const char32_t code = chance() % 3 ? Key::up + chance() % (Key::other - Key::up + 1)
                                           : letters[chance() % letters.size()];
        shell->key({code, chance() % 9 == 0, chance() % 9 == 0, int(chance() % 100), int(chance() % 40)});
        wait(int(chance() % 4));
        picture({80 + int(chance() % 20), 24 + int(chance() % 16)});
        // A fault in a script or a screen would leave a line in the console. Only debugging
        // output, typed commands and the answer to an unknown command may be there.
        for (const std::string& line : shell->consoleLines())
            ASSERT_TRUE(line.starts_with("DEBUG:") || line.starts_with(">") || line.starts_with("There is no such"))
                << line;
        if (shell->isOver()) start();
    }
}

TEST(CanvasTest, texts_are_measured_in_letters_and_cannot_command_the_terminal) {
    EXPECT_EQ(wrap("один два три\n\nĉĉĉĉĉĉĉĉĉĉ", 8),
              (std::vector<std::string>{"один два", "три", "", "ĉĉĉĉĉĉĉĉ", "ĉĉ"}));
    EXPECT_EQ(wrapEvenly("один два три четыре", 16), (std::vector<std::string>{"один два", "три четыре"}));
    EXPECT_EQ(wrapEvenly("четыре а", 7), (std::vector<std::string>{"четыре", "а"})) << "no word breaks";
    EXPECT_EQ(shorten("Библиотека", 5), "Библ…");
    EXPECT_EQ(encode(decode("aé€🐟")), "aé€🐟");
    // Bytes that are not valid UTF-8 become question marks, one for the two stray bytes in the
    // middle and one for the sign that breaks off at the end.
    EXPECT_EQ(decode("a\xFF\x80z\xE2\x82"), U"a?z?");
    Canvas canvas(3, 1);
    // The a falls left of the canvas, so the escape character lands on the first cell, where it
    // has to become a space.
    canvas.write(-1, 0, "a\x1b[2J", colour::white);
    EXPECT_EQ(canvas.at(0, 0).letter, U' ');
}

constexpr const char* YARD = "\n#########\n#.......#\n#...#...#\n#sss#...#\n#########\n#BBBBa..#\n#########\n";

TEST_F(GameTest, a_click_leads_round_things_or_shoves_them) {
    Game game = draw(YARD);
    Pilot pilot(game);
    pilot.click({7, 3}, false);
    run(game, 30);
    // She begins with her nose at column 3 of the lower row. Two moves up, four to the right and
    // two down lead her round the wall and bring the nose to the clicked cell.
    EXPECT_EQ(game.moves(), "uurrrrdd");
    pilot.click({2, 5}, false);
    EXPECT_EQ(pilot.fish(), level->big->index);
    for (const bool shoves : {false, true}) {
        pilot.click({7, 5}, shoves);
        run(game, 30);
        // The first eight moves are hers and are skipped. The thing stands between him and the
        // cell, so he stays unless he may shove, and then two moves push it to the end of the row.
        EXPECT_EQ(game.moves().substr(8), shoves ? "RR" : "");
    }
}

TEST_F(GameTest, a_click_outside_leads_out_over_the_edge_right_there_or_nowhere) {
    struct Case {
        Cell click;
        bool mayLeave;
        std::string moves;
    };
    // Her nose is at column 6 of ten, so three moves reach the edge and the fourth leaves. To the
    // left the thing is in her way, and she neither shoves it nor looks for another way out.
    const Case cases[] = {{{10, 1}, true, "rrrr"}, {{50, 1}, true, "rrrr"}, {{10, 1}, false, "rrr"},
                          {{4, -1}, true, "uu"},   {{-1, 1}, true, ""},     {{10, 3}, true, ""},
                          {{4, 40}, true, ""},     {{4, 1}, true, ""}};
    for (const auto& [cell, mayLeave, moves] : cases) {
        SCOPED_TRACE(testing::Message() << cell.x << ' ' << cell.y);
        Game game = draw("\n..........\n.a..sss...\n##########\n#BBBB....#\n##########\n");
        if (!mayLeave) level->small->setGoal("goal_alive");
        run(game, 2);
        Pilot pilot(game);
        // The second click is made in the state that the first one left behind and must add
        // nothing, hence the same expected moves for both.
        for (const bool shoves : {false, true}) {
            pilot.click(cell, shoves);
            run(game, 30);
            EXPECT_EQ(game.moves(), moves);
        }
    }
}

TEST_F(GameTest, the_way_to_a_click_ends_when_the_room_restarts_itself) {
    Game game = draw(YARD);
    Pilot pilot(game);
    const auto swimOn = [&](int cycles) {
        for (int i = 0; i < cycles; ++i) {
            game.cycle();
            pilot.checkActive();
        }
    };
    pilot.click({7, 3}, false);
    swimOn(5);
    ASSERT_EQ(game.moves(), "uur");
    game.level_action_restart();
    // Five moves of the way were still to come. The restart empties the record, and none of them
    // may be made in the new attempt.
    swimOn(30);
    EXPECT_EQ(game.moves(), "");
}

TEST_F(GameTest, the_way_to_a_click_ends_when_a_fish_dies) {
    Game game = draw("\nsss.......\n##########\n......a...\n..........\n......BBBB\n##########\n");
    Pilot pilot(game);
    // The way would take seven moves along the top row, out of reach of the thing that falls on
    // him. It is given up all the same, and not a single move is made.
    pilot.click({9, 0}, false);
    for (int i = 0; i < 40; ++i) {
        game.cycle();
        pilot.checkActive();
    }
    EXPECT_FALSE(level->big->isAlive());
    EXPECT_EQ(game.moves(), "");
}

TEST_F(GameTest, a_held_key_stops_when_it_is_let_go_and_never_passes_to_the_other_fish) {
    Game game = draw("\n.......sss\n..........\n.....BBBB.\n##########\n");
    Pilot pilot(game);
    const auto hold = [&](int cycles) {
        // Plays a key that is down for the given number of cycles and lets it go after each, so
        // that nothing is held when the caller goes on.
        for (int i = 0; i < cycles; ++i) {
            pilot.hold(dir_left);
            game.cycle();
            pilot.checkActive();
            pilot.release();
        }
    };
    pilot.press(dir_left);
    hold(6);
    run(game, 10);
    EXPECT_EQ(game.moves(), "lll");
    hold(40);
    // From column 7, seven moves bring her to the edge and the eighth takes her out. The key is
    // held for many cycles more, and he is in hand by then, but it must not move him.
    EXPECT_EQ(game.moves(), "llllllll");
    EXPECT_EQ(pilot.fish(), level->big->index);

    level->big->setBusy(true);
    pilot.press(dir_up);
    level->big->setBusy(false);
    run(game, 10);
    EXPECT_EQ(game.moves(), "llllllll") << "a key for a busy fish is not kept for later";
}

}  // namespace
