// What outlasts a dropped plan, an undo and a load, and what must not; shows; the host's further operations.
#include "fixture.h"

#include "host/pilot.h"
#include "host/playtime.h"

namespace {

// Checks what is kept and what is dropped when a plan is killed, a move is undone or redone, a
// game is loaded or an attempt restarted, and then shows, falling, the player's fish, ropes,
// playtime and the trace. A test draws a level from a text map, plans talk or sets fields in the
// start callback or later, moves the fish with swim, and compares fields, pictures or the list of
// moves. Storing and saving happen as cycles pass, so the short runs between the steps are part of
// the setup.
constexpr const char* POND = "\nsss.......\n..........\nBBBBab....\n##########\n";

// Positive counts undo and negative ones redo; each use is a complete stepping, begun and ended
// here.
void step(Game& game, int steps) {
    game.stepBack(steps);
    game.endStepping();
}

// The ways to lose the plan. Each comes when the big fish has pushed once, and leads to that moment.
enum class Loss { killPlan, undo, load };

// Each TEST_P body runs once for every value of Loss. A test prepares the pond, calls lose, and
// then checks what is left; what it prepares before lose belongs to the stored state, what it does
// in `later` comes after it.
class LostPlanTest : public GameTest, public testing::WithParamInterface<Loss> {
  protected:
    // The state is stored and saved; then `later` happens; then the plan is lost.
    void lose(
        Game& game, const std::function<void()>& later = [] {}) {
        // This push makes the moment that undo and load return to. The push further down gives the
        // undo a move to take back, so both ways end with the moves at R.
        swim(game, "R");
        game.save();
        run(game, 2);
        later();
        // Killing the plan leaves the moves and the stored states alone, so the checks on them at
        // the end are left out.
        if (GetParam() == Loss::killPlan) return game.game_killPlan();
        level->adddel(0);  // an undo drops only a plan that has grown since
        swim(game, "R");
        if (GetParam() == Loss::undo) step(game, 1);
        if (GetParam() == Loss::load) game.load();
        EXPECT_EQ(game.moves(), "R");
        EXPECT_EQ(game.scriptErrors(), 0);
    }
    // Lays out the pond anew.
    Game& pond(std::function<void(DrawnLevel&)> onUpdate = {}) {
        const auto onStart = [](DrawnLevel& level) {
            // The start value 7 differs from the 0 that a finished line leaves, so a test can tell
            // an untouched field from a closed mouth.
            level.room->field("mluvi", 7);
            // The text is this long so that the line is still being spoken when the plan is lost.
            level.host->dialog_addDialog("speech", "en", "", "", std::string(500, 'a'));
        };
        // The new game is built before the old one is destroyed. A reference from an earlier call
        // of pond is invalid from here on.
        current.reset(new Game(draw(POND, onStart, std::move(onUpdate))));
        run(*current, 2);
        return *current;
    }

    // Owns the game, since the tests hold just a reference to it.
    std::unique_ptr<Game> current;
};

INSTANTIATE_TEST_SUITE_P(Ways, LostPlanTest, testing::Values(Loss::killPlan, Loss::undo, Loss::load));

TEST_P(LostPlanTest, a_fish_is_free_if_a_dropped_step_would_have_freed_it) {
    for (const std::string how : {"directly", "by the plan", "for good"}) {
        Game& game = pond();
        if (how == "for good") {
            level->planBusy(level->small, false);  // a step that is over frees nobody later
            run(game, 2);
        }
        if (how == "by the plan") level->planBusy(level->small, true);
        else level->small->setBusy(true);
        // The pause keeps the release planned behind it from coming due by itself, so a fish found
        // at rest after the loss was freed by the loss. In the case "for good" nothing is planned
        // behind the pause, and the fish stays busy.
        level->adddel(1000);
        if (how != "for good") level->planBusy(level->small, false);
        lose(game, [&] { EXPECT_EQ(level->small->getAction(), "busy") << how; });
        EXPECT_EQ(level->small->getAction(), how == "for good" ? "busy" : "rest") << how;
    }
}

TEST_P(LostPlanTest, a_mouth_closes_only_if_its_line_had_begun) {
    for (const int delay : {0, 1000}) {
        Game& game = pond();
        // With delay 0 the line has begun, the field is 3, and losing the plan sets it to 0. With
        // delay 1000 it has not begun, and the 7 from the start must stay.
        level->planDialogSet(delay, "speech", 3, level->room, "mluvi");
        lose(game, [&] { EXPECT_EQ(level->room->field("mluvi"), delay == 0 ? 3 : 7); });
        EXPECT_EQ(level->room->field("mluvi"), delay == 0 ? 0 : 7);
    }
}

TEST_P(LostPlanTest, after_its_line_the_field_is_one_like_any_other) {
    Game& game = pond();
    level->planDialogSet(0, "sp-shout_big_00", 3, level->room, "mluvi");
    run(game, 20);
    EXPECT_EQ(level->room->field("mluvi"), 0);
    // The line is over by now, so losing the plan must not close the mouth once more and overwrite
    // the 5 with 0.
    level->room->field("mluvi") = 5;
    lose(game);
    EXPECT_EQ(level->room->field("mluvi"), 5);
}

TEST_P(LostPlanTest, a_dropped_reset_happens_and_a_dropped_set_does_not) {
    Game& game = pond();
    level->planReset(level->room, "halo", 1);
    // The first reset comes before the pause and happens at once, giving 1. The reset to 2 and the
    // set to 9 are still waiting when the plan goes: halo becomes 2, mluvi stays 7.
    level->adddel(1000);
    level->planReset(level->room, "halo", 2);
    level->planSet(level->room, "mluvi", 9);
    lose(game, [&] { EXPECT_EQ(level->room->field("halo"), 1); });
    EXPECT_EQ(level->room->field("halo"), 2);
    EXPECT_EQ(level->room->field("mluvi"), 7);
}

TEST_P(LostPlanTest, undo_and_load_bring_back_the_look_end_loops_and_tell_the_level) {
    const bool restores = GetParam() != Loss::killPlan;
    int restored = 0;
    Game& game = pond([&](DrawnLevel& level) { restored += level.isRestored(); });
    const auto dress = [&](char thing, int phase, const char* effect, Cell shift) {
        level->things[thing]->setAnim("default", phase);
        level->things[thing]->setEffect(effect);
        level->things[thing]->setViewShift(shift.x, shift.y);
    };
    // Puts the whole look into one text, so that a single comparison covers both things, the
    // background and the screen shift.
    const auto look = [&] {
        std::ostringstream all;
        for (const char thing : {'a', 'b'}) {
            const Game::Picture& shown = game.picture(level->things[thing]->index);
            const Cell shift = level->things[thing]->getViewShift();
            all << shown.phase << ' ' << shown.effect << ' ' << shift.x << ' ' << shift.y << ", ";
        }
        all << game.background() << ' ' << game.screenShift().x << ' ' << game.screenShift().y;
        return all.str();
    };
    dress('a', 4, "invisible", {-1, 2});
    game.game_changeBg("dark.png");
    game.game_setScreenShift(1.5, -15);
    // Everything changed in here comes after the stored state. Undo and load must take it back,
    // including the talk, which loops without end because of the -1; killing the plan must leave
    // it all as it is.
    lose(game, [&] {
        dress('a', 0, "none", {0, 0});
        dress('b', 2, "reverse", {3, 0});
        game.game_changeBg("light.png");
        game.game_setScreenShift(0, 7);
        level->room->talk("speech", VOLUME_LOW, -1);
    });
    // Thing b had no effect set when the state was stored, so it comes back with an empty one,
    // hence the two spaces.
    EXPECT_EQ(look(),
              restores ? "4 invisible -1 2, 0  0 0, dark.png 1.5 -15" : "0 none 0 0, 2 reverse 3 0, light.png 0 7");
    EXPECT_EQ(level->room->isTalking(), !restores);
    // The level must be told in exactly one cycle, so the counter has to stay at 1 through the
    // further ones.
    run(game, 5);
    EXPECT_EQ(restored, restores ? 1 : 0);

    game.restart();
    EXPECT_EQ(look(), "0  0 0, 0  0 0, images/pond/pond.png 0 0");
}

TEST_F(GameTest, an_undo_lets_the_talk_go_on_that_had_been_planned_by_then) {
    Game game = draw(POND, [](DrawnLevel& level) {
        for (const char* field : {"mluvi", "halo", "konec"}) level.room->field(field, 7);
        level.host->dialog_addDialog("speech", "en", "", "", std::string(200, 'a'));
        level.planBusy(level.small, true);
        level.planDialogSet(0, "speech", 3, level.room, "mluvi");
        level.planReset(level.room, "halo");
        level.planBusy(level.small, false);
        level.planSet(level.room, "konec", 1);
    });
    const auto state = [&] {
        std::string all(level->small->getAction());
        for (const char* field : {"mluvi", "halo", "konec"}) all += " " + level->room->field(field).toText();
        return all;
    };
    run(game, 10);
    swim(game, "RR");
    step(game, 1);
    EXPECT_EQ(game.moves(), "R");
    // Nothing was planned between the stored state and the undo, so the plan survives: the line
    // still holds mluvi at 3, and the steps behind it have yet to come.
    EXPECT_EQ(state(), "busy 3 7 7");
    ASSERT_TRUE(runUntilQuiet(game));
    EXPECT_EQ(state(), "rest 0 0 1");

    // This makes the plan grow after the undo, which is why the redo has to drop it.
    level->adddel(1000);
    step(game, -1);
    EXPECT_FALSE(game.game_isPlanning()) << "a redo leads to before this was planned";
    game.save();
    run(game, 4);
    game.load();
    EXPECT_FALSE(game.game_isPlanning()) << "nor does a loaded game begin with the talk of the start";
    game.restart();
    run(game, 4);
    EXPECT_TRUE(game.game_isPlanning());
    step(game, 1);
    EXPECT_FALSE(game.game_isPlanning()) << "and a step back out of a new attempt leaves its talk behind";
}

TEST_F(GameTest, a_plan_without_end_does_not_hang_the_game_while_its_talk_is_passed_over) {
    Game game = draw(POND);
    int calls = 0;
    const auto talk = [&] {
        level->host->dialog_addDialog("speech", "en", "", "", "Hm.");
        level->addm(0, "speech");
    };
    talk();
    run(game, 30);
    swim(game, "R");
    step(game, 1);
    talk();
    level->host->game_planAction([&](int) {
        // Turns a hang into a script error, which the check of scriptErrors below would then
        // report.
        if (++calls > 100000) throw ScriptError("this would go on for ever");
        return false;
    });
    run(game, 3);
    // More than 3 calls in 3 cycles show that the plan is run several times a cycle while talk is
    // passed over, and the guard shows that this has a bound.
    EXPECT_GT(calls, 3) << "there are no pauses";
    EXPECT_EQ(game.scriptErrors(), 0);
}

TEST_F(GameTest, undo_redo_and_load_bring_back_the_way_that_each_fish_faces) {
    struct Case {
        const char *moves, *faces;  // hers and his
        const char *later, *laterFaces;
    };
    // Against a wall a fish turns and makes no move.
    const Case cases[] = {
        {"lR", "lr", "Rr", "rr"},        // she turns as she swims
        {"rR", "rr", "Rl", "lr"},        // her turn to the right is in no list of moves
        {"lrddlR", "lr", "Rulr", "rr"},  // nor is that to the left
        {"L", "ll", "LR", "lr"},         // he turns
    };
    // The index is a bool: false picks r, true picks l. The small fish comes first.
    const auto faces = [&] { return std::string{"rl"[level->small->isLeft()], "rl"[level->big->isLeft()]}; };
    for (const Case& turns : cases) {
        SCOPED_TRACE(turns.moves);
        // She starts beside the wall at the right edge, so r merely turns her. In the third case
        // l, r, d, d bring her to the lower ledge, where the l meets the wall and again turns her
        // without a move.
        Game game = draw("\n......sss#\n#####....#\n######...#\n##########\n..cBBBBa..\n##########\n");
        swim(game, turns.moves);
        game.save();
        // Saving takes some cycles; going on earlier could mix the moves below into it.
        ASSERT_TRUE(runUntil(game, [&] { return game.takeSaved(); }));
        ASSERT_EQ(faces(), turns.faces);
        const std::string saved = game.moves();
        swim(game, turns.later);
        ASSERT_EQ(faces(), turns.laterFaces);
        // Counted from the recorded moves, not the keys pressed, because a turn against a wall
        // adds no move to step over.
        const size_t later = game.moves().size() - saved.size();
        for (size_t i = 0; i < later; ++i) step(game, 1);
        ASSERT_EQ(game.moves(), saved);
        EXPECT_EQ(faces(), turns.faces) << "after an undo";
        for (size_t i = 0; i < later; ++i) step(game, -1);
        EXPECT_EQ(faces(), turns.laterFaces) << "after a redo";
        game.load();
        EXPECT_EQ(faces(), turns.faces) << "after a load";
    }
}

TEST_F(GameTest, undo_keeps_a_turn_that_the_level_has_made_at_the_last_moment) {
    Game game = draw(POND);
    game.press('R');
    run(game, 2);
    level->small->change_turnSide();  // the next cycle ends his move and stores the state
    swim(game, "R");
    step(game, 1);
    ASSERT_EQ(game.moves(), "R");
    // The fish start out facing left, so facing right shows that the turn was stored along with
    // the move.
    EXPECT_FALSE(level->small->isLeft());
}

TEST_F(GameTest, redo_with_nothing_to_redo_changes_nothing) {
    Game game = draw(POND, [](DrawnLevel& level) { level.room->field("faze", 0); });
    run(game, 2);
    swim(game, "RR");
    step(game, 1);
    // This takes back the undo, so the game stands at its newest state. The second redo below must
    // then leave the field, the plan and the show alone.
    step(game, -1);
    level->room->field("faze") = 9;
    level->adddel(1000);
    game.level_planShow([](int) { return false; });
    step(game, -1);
    EXPECT_EQ(level->room->field("faze"), 9);
    EXPECT_TRUE(game.game_isPlanning() && game.level_isShowing());
}

// A show that takes the small fish to a cell, asking for its way in every cycle.
void planRide(Game& game, int x, int y, int& calls) {
    // The show keeps references to the game and to the counter, so both must outlive it. It ends
    // when findDir answers dir_no, be it on arrival or for want of a way.
    game.level_planShow([&game, &calls, x, y](int) {
        ++calls;
        const int dir = findDir(game, fishOf(game.room(), 'u'), x, y);
        // The index works because the directions are numbered up, down, left, right from dir_up
        // on.
        if (dir != dir_no) game.level_action_move("udlr"[dir - dir_up]);
        return dir == dir_no;
    });
}

TEST_F(GameTest, a_show_is_called_in_every_cycle_and_takes_no_move_of_the_player) {
    Game game = draw(POND);
    Pilot pilot(game);
    // This show ends at its first call, so the leave granted in the next line must not reach the
    // ride planned below.
    game.level_planShow([](int) { return true; });
    game.level_letPlayerLeaveShow();  // that holds for this show alone
    run(game, 2);
    game.press('U');
    int called = 0, cycles = 0;
    // The fish covers columns 0 to 2, so reaching column 7 takes five moves to the right; the
    // waiting U follows them.
    planRide(game, 7, 0, called);
    for (; game.level_isShowing() && cycles < 100; ++cycles) {
        pilot.press(dir_down);
        pilot.hold(dir_down);
        game.cycle();
    }
    pilot.stop();
    run(game, 10);
    EXPECT_EQ(game.moves(), "rrrrrU") << "a move from before the show waits, those during it are dropped";
    EXPECT_EQ(called, cycles);

    game.save();
    run(game, 2);
    const std::function<void()> ends[] = {[&] { step(game, 1); }, [&] { game.load(); }, [&] { game.restart(); }};
    // The save and the moves made above give load and undo something to return to; each way must
    // end a show that would not end by itself.
    for (const auto& end : ends) {
        game.level_planShow([](int) { return false; });
        end();
        EXPECT_FALSE(game.level_isShowing());
    }
}

TEST_F(GameTest, a_ride_of_a_dead_fish_ends) {
    Game game = draw("\n.a......\n........\nsss.....\n#.#.....\n########\n");
    run(game, 10);
    ASSERT_FALSE(level->small->isAlive());
    int called = 0;
    // The cells to the right are free, so the ride can end just because the path finder has no
    // direction for a dead fish.
    planRide(game, 7, 2, called);
    run(game, 2);
    EXPECT_FALSE(game.level_isShowing());
}

TEST_F(GameTest, fast_falling_is_quicker_with_the_same_outcome) {
    const auto fall = [&](bool fast) {
        std::string rows = "\nBBBBa.\n#####.\n";
        for (int i = 0; i < 10; ++i) rows += "......\n";
        int roundsOfFalling = 0;
        Game game = draw(rows + "...sss\n######\n", {}, [&](DrawnLevel& level) {
            // Counts rounds, not cycles, so the number must be the same at both speeds.
            roundsOfFalling += level.host->level_isNewRound() && level.things['a']->dir == dir_down;
        });
        game.game_setFastFalling(fast);
        swim(game, "R");
        EXPECT_FALSE(level->small->isAlive());
        EXPECT_EQ(roundsOfFalling, 12) << "the level sees every row";
        return std::pair(game.room(), game.cycles());
    };
    const auto slow = fall(false), fast = fall(true);
    EXPECT_EQ(fast.first, slow.first);
    // The thing goes down 12 rows, the ten empty ones and one at either end, and fast falling
    // saves one cycle in each.
    EXPECT_EQ(fast.second, slow.second - 12);
}

TEST_F(GameTest, the_player_is_given_a_free_fish_when_the_level_asks) {
    Game game = draw(POND);
    Pilot pilot(game);
    level->small->setBusy(true);
    // A busy fish alone does not make the pilot change; the level has to ask for it with
    // game_checkActive.
    pilot.checkActive();
    EXPECT_EQ(pilot.fish(), level->small->index);
    level->big->setBusy(true);
    game.game_checkActive();
    // Both fish are busy, so there is none to give. The request stays open and is met by the next
    // check after the big one is free.
    pilot.checkActive();
    level->big->setBusy(false);
    pilot.checkActive();
    EXPECT_EQ(pilot.fish(), level->big->index) << "as soon as there is one";
}

TEST_F(GameTest, a_rope_holds_nothing_and_belongs_to_its_attempt) {
    Game game = draw("\na..b\n...#\n####\n", [](DrawnLevel& level) {
        level.host->game_addDecor("rope", level.things['a']->index, level.things['b']->index, 7, 0, 1, 2);
    });
    game.restart();
    run(game, 6);
    // The restart runs the start callback again, so a rope left from the first attempt would make
    // two.
    ASSERT_EQ(game.ropes().size(), 1u);
    // The thing has fallen one row although the rope ties it to the other, which rests on the
    // wall.
    EXPECT_EQ(game.model_getLoc(game.ropes()[0].from.model), (Cell{0, 1}));
    EXPECT_EQ(game.ropes()[0].to.at, (Game::Pixels{1, 2}));
    EXPECT_THROW(game.game_addDecor("rope", 0, 9, 0, 0, 0, 0), ScriptError);
    EXPECT_THROW(game.game_addDecor("chain", 0, 1, 0, 0, 0, 0), ScriptError);
}

TEST_F(GameTest, the_playtime_adds_up_over_runs_and_the_sound_begins_at_full_volume) {
    const auto kept = [&] {
        Settings next(files);
        next.load();
        return next.get("playtime");
    };
    // A text that is no number counts as 0, so the first run starts from there.
    settings.keep("playtime", "long");
    for (const int before : {0, 65}) {
        Settings options(files);
        options.load();
        EXPECT_EQ(options.get("volume_sound"), "100");
        Playtime playtime(options);
        for (int i = 0; i < 650; ++i) playtime.tick();
        // Ten ticks make one unit: 650 add 65. The files lag behind at 60 until the run ends, so
        // the second run starts from 65 and the last check finds 130.
        EXPECT_EQ(options.get("playtime"), std::to_string(before + 65));
        EXPECT_EQ(kept(), std::to_string(before + 60)) << "should the game be killed now";
    }
    EXPECT_EQ(kept(), "130");
}

TEST_F(GameTest, the_trace_tells_an_option_when_it_is_first_read_and_when_it_has_changed) {
    // The option is read in every cycle, yet the trace may hold just the first read in cycle 0 and
    // the one in cycle 3, after the value has changed.
    Game game = draw("sss.BBBB\n########", {}, [](DrawnLevel& pond) { pond.optionsGetAsInt("volume_sound"); });
    run(game, 3);
    settings.set("volume_sound", "10");
    run(game, 3);
    std::erase_if(calls, [](const std::string& call) { return call.find("volume_sound") == call.npos; });
    EXPECT_EQ(calls, (std::vector<std::string>{R"(0 options_getParam("volume_sound", "100"))",
                                               R"(3 options_getParam("volume_sound", "10"))"}));
}

}  // namespace
