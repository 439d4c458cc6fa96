// The host around a level: queues, restarts, saved games, undo.
#include "fixture.h"

namespace {

// Ten cells wide and four high. The small fish starts at x 0 in the top row with free water to her
// right; the big one touches a and b, so that each of his first moves to the right pushes both.
// Tests below count on these places, such as the x of 3 that the first one waits for.
constexpr const char* POND = "\nsss.......\n..........\nBBBBab....\n##########\n";

// The steps of a show are queued here all at once, before the first cycle, and are then worked off
// in order. A step that returns false is called again; true lets the next one begin.
TEST_F(GameTest, a_show_makes_single_steps_and_outlives_its_own_restart) {
    int steps = 0;
    Game game = draw(POND);
    game.level_planShow([&](int) {
        if (game.model_getLoc(level->small->index).x == 3) return true;
        // Adds up the actions that succeed. She starts at x 0 facing left, so the first action
        // only turns her and three more take her to x 3: four actions, but just "rrr" in the
        // record of moves.
        steps += game.level_action_move('r');
        return false;
    });
    game.level_planShow([&](int) { return game.level_action_save(); });
    // A fourth move after the save gives the load something to take back: without the load, the
    // final moves would not be "rrr".
    game.level_planShow([&](int) { return game.level_action_move('r'); });
    game.level_planShow([&](int) { return game.level_action_restart(); });
    game.level_planShow([&](int) { return game.level_action_load(); });
    game.level_planShow([&](int count) { return count >= 3; });
    ASSERT_TRUE(runUntil(game, [&] { return !game.level_isShowing(); }));
    EXPECT_EQ(steps, 4) << "a turn and three moves";
    EXPECT_EQ(game.moves(), "rrr");
    EXPECT_EQ(game.attempt(), 2);
    EXPECT_FALSE(level->small->isLeft()) << "the side that a fish faces comes back, too";
    EXPECT_FALSE(std::filesystem::exists(folder / "saves")) << "the player's saved game is not touched";

    // The second step would never end by itself. That the show is over after four cycles proves
    // that an error drops the whole queue, not merely the step that threw.
    game.level_planShow([](int) -> bool { throw ScriptError("lost"); });
    game.level_planShow([](int) { return false; });
    run(game, 4);
    EXPECT_FALSE(game.level_isShowing());
    EXPECT_EQ(game.scriptErrors(), 1);
}

TEST_F(GameTest, a_saved_game_brings_everything_back_or_changes_nothing) {
    Game game = draw(POND, [](DrawnLevel& level) { level.room->field("stav", 0); });
    run(game, 2);
    swim(game, "RRdl");
    // A number as key, quotes and a line break: the value has to survive being written as text and
    // read again.
    level->room->field("stav") = Value::Table{{0, 5}, {"x", "\"y\"\n"}};
    const Room before = game.room();
    game.save();
    run(game, 2);
    swim(game, "Ruuu");
    game.load();
    EXPECT_EQ(game.moves(), "RRdl");
    EXPECT_EQ(game.room(), before);
    EXPECT_EQ(level->room->field("stav")["x"], "\"y\"\n");
    EXPECT_EQ(game.attempt(), 1);

    const std::string file = "saves/pond.txt";
    const std::string good = *files.read(file);
    swim(game, "R");
    // Each call starts from the good text, so the damages do not add up. A refused load must print
    // exactly one line and leave the moves at "RRdlR", the four loaded ones and the R made since.
    const auto damage = [&](const std::string& from, const std::string& to) {
        std::string text = good;
        files.write(file, text.replace(text.find(from), from.size(), to));
        console.clear();
        game.load();
        EXPECT_EQ(console.size(), 1u) << to;
        EXPECT_EQ(game.moves(), "RRdlR") << to;
        run(game, 4);
    };
    damage("\"pond\"", "\"lake\"");
    damage("\"RRdl\"", "\"RRRRRRRRRRR\"");
    damage("{0:", "{0");
    damage("saved_moves", "moves");
    damage("saved_moves(\"RRdl\")", "");
    // Still well-formed, unlike the "{0" above: entry 0 becomes 7, and what stood there moves to
    // the key 99. So the contents have to be checked as well as the syntax.
    damage("{0:", "{0:7,99:");
    damage(good, "");
    swim(game, "L");
    // Only R and L were made since the load, so three steps back are one more than could be
    // needed.
    for (int i = 0; i < 3; ++i) {
        game.stepBack(1);
        game.endStepping();
    }
    EXPECT_EQ(game.moves(), "RRdl") << "undo still leads back to the loaded game, and no further";
    EXPECT_EQ(game.scriptErrors(), 0);
}

TEST_F(GameTest, a_save_that_still_waits_is_not_made_of_the_next_attempt) {
    Game game = draw(POND);
    swim(game, "RR");
    game.save();
    run(game, 2);
    EXPECT_TRUE(game.takeSaved());
    game.press('R');
    ASSERT_TRUE(runUntil(game, [&] { return !game.room().isAtRest(); }));  // at rest it would be made at once
    // Still waiting when the restart comes. Were it carried out afterwards, it would replace the
    // saved "RR" with the empty record of the new attempt.
    game.save();
    game.restart();
    run(game, 4);
    game.load();
    EXPECT_EQ(game.moves(), "RR");
}

TEST_F(GameTest, a_save_waits_neither_for_later_moves_nor_behind_a_busy_fish) {
    // In the first case, moves pressed after the save must not get into it. In the second, her r
    // cannot be made while she is busy, and the save must not wait for it. Both have to leave
    // "RR".
    for (const auto& [before, after, isSheBusy] : {std::tuple{"RR", "rr", false}, {"RRr", "", true}}) {
        Game game = draw(POND);
        level->small->setBusy(isSheBusy);
        for (const char letter : std::string(before)) game.press(letter);
        game.save();
        game.save();  // two in the same round are answered together
        for (const char letter : std::string(after)) game.press(letter);
        run(game, 20);
        ASSERT_TRUE(game.takeSaved() && !game.isSavePending()) << before;
        game.load();
        EXPECT_EQ(game.moves(), "RR") << before;
    }
}

TEST_F(GameTest, a_save_gets_one_answer_also_when_the_level_restarts_itself) {
    for (const bool dies : {false, true})
        for (const bool restarts : {false, true}) {
            SCOPED_TRACE(testing::Message() << "dies: " << dies << ", restarts: " << restarts);
            Game game = draw("\n.aaa......\n.sss......\n..........\nBBBBb.....\n##########\n");
            swim(game, dies ? "Rd" : "R");
            game.press('R');
            game.save();
            if (restarts) game.level_action_restart();
            // takeSaved and takeRefusal hand out an answer once, so sums over twenty cycles reveal
            // a second answer as well as a missing one.
            int saves = 0, refusals = 0;
            for (int i = 0; i < 20; ++i) {
                game.cycle();
                saves += game.takeSaved();
                refusals += !game.takeRefusal().empty();
            }
            EXPECT_EQ(saves, dies ? 0 : 1);
            EXPECT_EQ(refusals, dies ? 1 : 0);
        }
}

TEST_F(GameTest, undo_goes_back_before_the_last_push_and_revives_the_dead) {
    Game game = draw("\n.aaa......\n.sss......\n..........\nBBBBb.....\n##########\n");
    run(game, 2);
    swim(game, "RR");
    swim(game, "d");
    EXPECT_FALSE(level->small->isAlive());
    // A positive number goes back, a negative one forward again. The two cycles let the game go on
    // from the state it has reached.
    const auto step = [&](int steps) {
        game.stepBack(steps);
        game.endStepping();
        run(game, 2);
    };
    step(1);
    EXPECT_EQ(game.moves(), "RR");
    EXPECT_TRUE(level->small->isAlive());
    EXPECT_EQ(level->things['a']->getLoc(), (Cell{1, 0}));
    step(1);
    EXPECT_EQ(game.moves(), "R");
    step(-1);
    step(-1);
    EXPECT_EQ(game.moves(), "RRd");
    EXPECT_FALSE(level->small->isAlive());
    // Three moves were made, so the later steps find nothing older and must do no harm.
    for (int i = 0; i < 5; ++i) step(1);
    EXPECT_EQ(game.moves(), "");
    swim(game, "R");
    step(-1);
    EXPECT_EQ(game.moves(), "R") << "that future is given up";
}

// The object a lies on the last cell of the ledge. One push to the right sends it five rows down,
// which leaves time to press keys while it falls.
constexpr const char* CLIFF =
    "\n..........\n..........\n..........\nsss.......\nBBBBa.....\n#####.....\n#####.....\n#####.....\n#####.....\n"
    "#####.....\n##########\n";

TEST_F(GameTest, steps_back_and_forward_mean_the_same_at_any_pace) {
    // Minus is a step back, plus a step forward. In "uu-r-++" the moves go uu, u, ur, u, ur, and
    // the last plus finds no future left, hence "ur".
    const std::pair<const char*, const char*> cases[] = {{"rrr-", "rr"},   {"rrr--+", "rr"},   {"rR--++", "rR"},
                                                         {"rr--u-+", "u"}, {"uuu--r-+", "ur"}, {"uuu--r-++", "ur"},
                                                         {"uR-+-", "u"},   {"uu-r-++", "ur"},  {"r-u+", "u"}};
    // At pace 0 the keys come with no cycle between them; at 30 there is ample time for each. The
    // outcome must not depend on it.
    for (const auto& [keys, moves] : cases)
        for (const int pace : {0, 1, 2, 3, 4, 7, 30}) {
            SCOPED_TRACE(testing::Message() << keys << " with " << pace << " cycles between them");
            Game game = draw(CLIFF);
            run(game, 4);
            for (const char key : std::string(keys)) {
                if (std::isalpha(key)) game.tap(key);
                else game.stepBack(key == '-' ? 1 : -1), game.endStepping();
                run(game, pace);
            }
            run(game, 40);
            EXPECT_EQ(game.moves(), moves);
        }
}

TEST_F(GameTest, a_step_back_amid_a_fall_takes_back_the_push_and_not_a_key_that_waits_for_its_end) {
    Game game = draw(CLIFF);
    game.tap('R');
    run(game, 8);
    ASSERT_FALSE(game.room().isAtRest());
    for (int i = 0; i < 3; ++i) game.tap('r');
    game.stepBack(1);
    game.endStepping();
    run(game, 20);
    EXPECT_EQ(game.moves(), "");
}

// The store itself, with nothing but states coming in.
TEST_F(GameTest, undo_states_share_slots) {
    // Writes each state as its slot and its moves. The moves are mere names in this test, so
    // "1:12" is state 12 in slot 1.
    const auto slots = [&] {
        std::string all;
        for (const auto& [slot, state] : level->undo->stack) all += std::to_string(slot) + ":" + state->moves + " ";
        return all;
    };
    const Game game = draw(POND);
    // Saved without the flag, thirteen states end in three slots: the first and the last two.
    // Saving the same moves twice adds nothing. With the flag, as for "14" below, a state gets a
    // slot of its own and displaces none.
    for (int i = 1; i <= 13; ++i) {
        level->script_saveUndo(std::to_string(i), false);
        level->script_saveUndo(std::to_string(i), false);
    }
    EXPECT_EQ(slots(), "0:1 1:12 2:13 ");
    level->script_saveUndo("14", true);
    EXPECT_EQ(slots(), "0:1 1:12 2:13 3:14 ");

    std::string loaded;
    for (int i = 0; i < 5; ++i) {
        // The first argument tells the store where the game stands now. If it matches the state
        // reached, the step goes one further back; if not, as with "moved on" below, it returns to
        // that state itself.
        level->script_loadUndo(i == 0 ? "14" : game.moves(), 1);
        loaded += game.moves() + " ";
    }
    EXPECT_EQ(loaded, "13 13 13 12 1 ") << "the second and third call of a run are ignored";
    level->script_loadFinalUndo();
    level->script_loadUndo("moved on", 1);
    EXPECT_EQ(game.moves(), "1") << "moves were made since the top state";
    level->script_saveUndo("new", false);
    EXPECT_EQ(slots(), "0:1 1:new ");

    // Nothing has been saved in this test, so both calls throw, and yet the next state starts
    // again at slot 0.
    EXPECT_THROW(level->script_load(), ScriptError);
    EXPECT_THROW(level->script_loadState(), ScriptError);
    level->script_saveUndo("after", false);
    EXPECT_EQ(slots(), "0:after ") << "a loaded game begins a new history";
}

TEST_F(GameTest, a_restart_hands_on_the_undo_store_and_begins_anew) {
    Game game = draw(POND, [](DrawnLevel& level) { level.room->field("pokus", level.getRestartCount()); });
    run(game, 2);
    swim(game, "RR");
    game.restart();
    // Read before any cycle of the new attempt: `level` already points at the new object, yet the
    // store still holds the old moves. Four cycles later a single state is left.
    EXPECT_EQ(level->undo->stack.rbegin()->second->moves, "RR");
    EXPECT_EQ(level->room->field("pokus"), 2);
    EXPECT_EQ(game.cycles(), 0);
    EXPECT_EQ(game.moves(), "");
    run(game, 4);
    EXPECT_EQ(level->undo->stack.size(), 1u);
}

TEST_F(GameTest, a_fault_in_a_level_is_told_and_the_game_goes_on) {
    int updates = 0;
    Game game = draw(POND, {}, [&](DrawnLevel&) {
        // Only the second update throws. Five updates in five cycles show that the level is not
        // switched off by it.
        if (++updates == 2) throw ScriptError("case '7' is not a function");
    });
    run(game, 5);
    EXPECT_EQ(updates, 5);
    EXPECT_EQ(game.scriptErrors(), 1);
    EXPECT_EQ(console, std::vector<std::string>{"pond: case '7' is not a function"});
}

TEST_F(GameTest, settings_and_solutions_are_kept) {
    EXPECT_EQ(nearestLanguage("cs_CZ", {"en", "cs", "de", "de_CH", "pt_BR"}), "cs");
    EXPECT_EQ(nearestLanguage("de_CH.UTF-8", {"en", "cs", "de", "de_CH", "pt_BR"}), "de_CH");
    EXPECT_EQ(nearestLanguage("pt", {"en", "pt_BR"}), "pt_BR");
    EXPECT_EQ(nearestLanguage("C", {"en", "cs"}), "en");

    settings.keep("lang", "q\"\\");
    Settings next(files);
    EXPECT_EQ(next.load(), "");
    EXPECT_EQ(next.get("lang"), "q\"\\");

    // A solution counts by its length alone here, so a row of u will do. The best known one has 54
    // moves: 60 is worse, 54 equal, 50 better, and 70 must not displace the 50.
    const auto note = [&](int moves) {
        return recordSolution(session, world, "start", std::string(static_cast<size_t>(moves), 'u'), "en");
    };
    EXPECT_EQ(note(60), "Best solution:      54\nSolved by Mardelle\n");
    EXPECT_EQ(note(54), "Your solution is as good as the best known one.\n");
    EXPECT_TRUE(note(50).starts_with("You have BETTER solution!\n"));
    note(70);
    EXPECT_EQ(readSolution(stage, "start")->size(), 50u) << "a longer one does not replace it";
}

}  // namespace
