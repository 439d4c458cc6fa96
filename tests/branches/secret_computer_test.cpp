// The levels of Secret Computer.
#include "host/demo.h"
#include "tests/scenes.h"

#include "host/pilot.h"

namespace {

// ---- tetris

using tetris_level = Scenes;

TEST_F(tetris_level, remarks) {
    constexpr int PIPE = 12;
    expectScenes({
        {.cycles = 2500,
         .lines = {she("tet-m-vypadala"), he("tet-v-ucta"), she("tet-m-usudek"), he("tet-v-myslim"), he("tet-v-lepsi"),
                   he("tet-v-uprava"), she("tet-m-program")},
         .never = {"tet-v-kostky"}},
        {.places = {{PIPE, 29, 3}}, .cycles = 200, .lines = {he("tet-v-kostky"), she("tet-m-lepe")}},
    });
    expectRemembered({.places = {{PIPE, 29, 3}}, .cycles = 200, .lines = {he("tet-v-kostky")}});
}

TEST_F(tetris_level, a_tightly_packed_well_gets_no_reproach) {
    Game game = open();
    // Only the moves before the first "UUUU" are swum, so the test reaches the level with the well
    // still as that prefix leaves it.
    swim(game, wayOut(wayOut().find("UUUU")));
    // Waiting for konec, and then for silence, gives the reproach its chance. A count of zero
    // taken earlier would prove nothing.
    ASSERT_TRUE(runUntil(game, [&] { return field(0, "konec") == 1; }));
    runUntilQuiet(game);
    EXPECT_EQ(timesSaid("tet-v-kostky"), 0);
}

// ---- emulator

using emulator_level = Scenes;

TEST_F(emulator_level, remarks) {
    constexpr int BIG = 19, SMALL = 20;
    expectScenes({
        {.cycles = 3000,
         .lines = {she("zx-m-pametnici"), he("zx-v-osmibit"), he("zx-v-nahravani"), she("zx-m-premyslis")},
         .never = {"zx-v-roboti", "zx-v-manicminer", "zx-m-ocel"},
         .again = {"zx-v-nahravani"}},
        {.attempt = 2, .cycles = 200, .lines = {he("zx-v-roboti"), she("zx-m-highway")}, .never = {"zx-m-pametnici"}},
        {.places = {{SMALL, 38, 3}}, .cycles = 200, .never = {"zx-m-knight"}},  // with her back to him
        {.moves = "r", .places = {{SMALL, 38, 3}}, .cycles = 200, .lines = {she("zx-m-knight")}},
        {.cycles = 3000, .lines = {she("zx-m-pixel")}},
    });
    expectRemembered({.places = {{BIG, 5, 5}}, .cycles = 200, .lines = {he("zx-v-manicminer")}});
}

TEST_F(emulator_level, the_work_on_the_way_out_is_talked_about_once) {
    Game game = open();
    field(20, "tlacit_jeste") = 3;
    // The moves go in one at a time, each after the talk has died down, so that a running dialogue
    // cannot hide a second remark. The count must be exactly 1: a line left out fails just like a
    // repeated one.
    for (const char move : wayOut(400)) {
        runUntilQuiet(game);
        swim(game, std::string(1, move));
    }
    for (const char* line : {"zx-m-ocel", "zx-m-jetpack", "zx-v-hry"}) EXPECT_EQ(timesSaid(line), 1) << line;
}

TEST_F(emulator_level, the_knight_flickers_into_his_other_shape_and_back) {
    Game game = open();
    // Both are references to live values, so the conditions below see every change without looking
    // the fields up again.
    const Value &stav = field(13, "stav"), &afaze = model(13)->afaze;
    ASSERT_TRUE(runUntil(game, [&] { return stav == 1; }));
    // Each row holds a state, its length in cycles and the phase that follows it. The flicker
    // takes 43 cycles, the other shape 201 and the flicker back 43, 287 in all.
    for (const auto& [state, cycles, phaseAfter] : {std::tuple{1, 43, 6}, {2, 201, 6}, {3, 43, 0}}) {
        // Stopping one cycle short and then running one more pins the length exactly: state 1 must
        // still hold after 42 cycles and be gone after the 43rd.
        run(game, cycles - 1);
        EXPECT_TRUE(stav == state);
        // While flickering the phase lies between 2 and 5. In state 2 it rests at 6, the value the
        // first flicker ended on.
        EXPECT_TRUE(state == 2 ? afaze == 6 : afaze >= 2 && afaze <= 5);
        run(game, 1);
        EXPECT_TRUE(stav != state && afaze == phaseAfter) << state;
    }
    // Phase 1 comes up on its own after the change back and lasts five cycles: it is still there
    // after four and 0 after the fifth.
    ASSERT_TRUE(runUntil(game, [&] { return afaze == 1; }));
    run(game, 4);
    EXPECT_TRUE(afaze == 1);
    run(game, 1);
    EXPECT_TRUE(afaze == 0);
}

// ---- warcraft

using warcraft_level = Scenes;

TEST_F(warcraft_level, remarks) {
    constexpr int KNIGHT = 1, SMALL = 16, BIG = 17, ARCHER = 22;
    expectScenes({
        {.cycles = 1800,
         .lines = {she("war-m-kam"), he("war-v-povedome"), she("war-m-"), he("war-v-vesnicane"), she("war-m-peoni"),
                   he("war-v-pohadka"), she("war-m-pichat"), he("war-v-prozradit"), she("war-m-aznato")},
         .never = {"war-k-", "war-a-", "war-v-doly"}},
        {.places = {{BIG, 30, 20}, {SMALL, 47, 33}}, .cycles = 20, .lines = {by(KNIGHT, "war-k-ready")}},
        {.places = {{ARCHER, 33, 18}}, .cycles = 20, .lines = {by(ARCHER, "war-a-move")}},
    });
}

TEST_F(warcraft_level, a_knight_speaks_once_for_a_whole_fall) {
    Game game = open();
    // The knight is dropped through open water and passes many cycles falling. The move line must
    // come once for all of them, and the ready line must not come in its place.
    put(game, {1, 33, 15});
    run(game, 100);
    EXPECT_EQ(timesSaid("war-k-move"), 1);
    EXPECT_EQ(timesSaid("war-k-ready"), 0);
}

TEST_F(warcraft_level, a_mine_that_moves_is_talked_about_once) {
    Game game = open();
    for (int drops = 0; drops < 10; ++drops) {
        // Every drop gets 40 cycles to take effect, and then the talk is allowed to end. The later
        // nine thus find nobody speaking, and only the memory of the first can keep them silent.
        put(game, {11, 32, 15});
        run(game, 40);
        runUntilQuiet(game);
    }
    EXPECT_EQ(timesSaid("war-v-doly"), 1);
    EXPECT_EQ(timesSaid("war-m-povazuji"), 1);
}

TEST_F(warcraft_level, the_tribute_is_remembered) {
    expectRemembered(
        {.places = {{8, 20, 30}, {17, 47, 11}}, .cycles = 300, .lines = {he("war-v-blizzard"), she("war-m-hodiny")}});
}

TEST_F(warcraft_level, the_fish_are_free_after_the_tribute_however_it_ends) {
    constexpr int PLATE = 8, SMALL = 16, BIG = 17;
    // Each way to end the tribute gets a fresh game, so one ending cannot free the fish for the
    // next.
    const std::map<std::string, std::function<void(Game&)>> endings{
        {"spoken", [](Game& game) { runUntilQuiet(game); }},
        {"dropped", dropPlan},
        {"undone", undo},
        {"loaded", saveAndLoad},
    };
    for (const auto& [name, end] : endings) {
        SCOPED_TRACE(name);
        Game game = open();
        // One move is made first, so that there is something for the undo to take back.
        swim(game, wayOut(1));
        put(game, {PLATE, 20, 30});
        put(game, {BIG, 47, 11});
        run(game, 10);
        // Both fish must be held before the ending is tried, or the check after it would pass even
        // if the tribute had not begun.
        ASSERT_TRUE(isBusy(game, SMALL) && isBusy(game, BIG));
        end(game);
        run(game, 5);
        EXPECT_FALSE(isBusy(game, SMALL) || isBusy(game, BIG));
    }
}

// ---- windoze

class windoze_level : public Scenes {
  protected:
    static constexpr int WINDOW = 4, SMALL = 10, BIG = 11, NOTEPAD = 12, OLD_BIG = 32, OLD_SMALL = 33, PLUG = 39;
    // These are counts of moves, not of cycles. Up to 66 moves resit is 0, from 67 to 157 it is 1,
    // and from 158 on it is 2.
    static constexpr size_t AT_WINDOW = 66, MID_GAME = 100, BOTH_OUT = 158;  // moves of the way out

    // The closing R is his push against the window. It starts phase 1 but adds nothing to the
    // recorded moves, which stay at 66.
    std::string knock() { return wayOut(AT_WINDOW) + "R"; }

    // Runs two cycles before it looks, so a caller that counts cycles must allow for them. In
    // phase 1 the old pair is free, the young pair busy, the death remarks are off and the window
    // shows phase 1. Phases 0 and 2 look alike in all this, and only resit tells them apart.
    void expectPhase(Game& game, int resit) {
        run(game, 2);
        EXPECT_EQ(field(0, "resit"), resit);
        for (const int fish : {SMALL, BIG}) EXPECT_EQ(isBusy(game, fish), resit == 1);
        for (const int fish : {OLD_SMALL, OLD_BIG}) EXPECT_EQ(isBusy(game, fish), resit != 1);
        EXPECT_EQ(static_cast<bool>(running->stdBlackJoke), resit != 1) << "the death remarks";
        EXPECT_EQ(game.picture(WINDOW).phase, resit == 1);
    }
};

TEST_F(windoze_level, remarks) {
    // The first knock brings the whole conversation. On the second attempt the same knock brings a
    // shorter one without its opening line. The last scene swims all 158 moves of the old pair's
    // part, because its remark belongs to the return of the young pair.
    expectScenes({
        {.moves = knock(),
         .cycles = 3000,
         .lines = {he("win-v-pockej"), she("win-m-zavrene"), he("win-v-osvobodit"), she("win-m-ven"), he("win-v-citim"),
                   she("win-m-vzit"), he("win-v-nehrajem")},
         .never = {"win-m-costim"}},
        {.attempt = 2,
         .moves = knock(),
         .cycles = 1500,
         .lines = {he("win-v-osvobodit"), he("win-v-nehrajem")},
         .never = {"win-v-pockej"}},
        {.cycles = 3000,
         .lines = {she("win-m-okno"), he("win-v-hra"), she("win-m-nic3"), he("win-v-hav"), she("win-m-zahrat")}},
        {.moves = wayOut(BOTH_OUT),
         .cycles = 6000,
         .lines = {she("win-m-costim")},
         .never = {"ob-"},
         .again = {"win-m-costim"}},
    });
    expectRemembered({.places = {{SMALL, 20, 12}}, .lines = {she("win-m-vga")}});
}

TEST_F(windoze_level, she_types_into_the_notepad) {
    Game game = open();
    for (const char* topic : {"obonusu", "odire", "ooknech", "obordelu"}) field(0, topic) = 1;
    ASSERT_TRUE(runUntilSaid(game, "win-v-premyslej", 30000));
    // Halving drops the lowest bit of the phase, so 8 and 9 both count as text 4.
    EXPECT_EQ(game.picture(NOTEPAD).phase / 2, 4);
}

TEST_F(windoze_level, what_she_was_typing_is_finished_when_a_step_back_has_interrupted_her) {
    Game game = open();
    for (const char* topic : {"obonusu", "odire", "ooknech", "obordelu"}) field(0, topic) = 1;
    // The interruption has to come in the middle of the typing, at phase 4 or 5, while the
    // finished text is 8 or 9.
    ASSERT_TRUE(runUntil(
        game, [&] { return game.picture(NOTEPAD).phase / 2 == 2; }, 30000));
    swim(game, "l");
    game.restart();
    undo(game);
    run(game, 200);
    EXPECT_EQ(game.picture(NOTEPAD).phase / 2, 4);
}

TEST_F(windoze_level, a_move_out_of_turn_is_dropped) {
    Game game = open();
    // The leading "xZ" belongs to the old pair and is dropped in phase 0. After the 66 moves Z
    // opens phase 1, L and l are now out of turn, and x counts again: 66 + 2 = 68 moves.
    swim(game, "xZ" + wayOut(AT_WINDOW) + "ZLl" + "x");
    EXPECT_EQ(game.moves(), wayOut(AT_WINDOW + 2));
}

TEST_F(windoze_level, her_push_against_the_window_starts_nothing) {
    Game game = open();
    put(game, {SMALL, 20, 12});
    swim(game, "r");
    // The touch has to be registered first. Otherwise phase 0 would only show that she never
    // reached the window.
    EXPECT_EQ(game.model_getTouchDir(WINDOW), dir_right);
    expectPhase(game, 0);
}

TEST_F(windoze_level, the_plug_lets_out_only_a_fish_that_meets_nothing_else) {
    // Two starting places, (24, 18) and (25, 17), differ in whether he gets out. In both the plug
    // must end in the window's column, so the push itself works either way.
    for (const auto& [y, leaves] : {std::pair{18, true}, {17, false}}) {
        Game game = open();
        swim(game, knock());
        put(game, {OLD_BIG, leaves ? 24 : 25, y});
        swim(game, "Y");
        EXPECT_EQ(game.model_isOut(OLD_BIG), leaves);
        EXPECT_EQ(game.model_getLoc(PLUG).x, game.model_getLoc(WINDOW).x);
    }
}

TEST_F(windoze_level, no_fish_pushes_the_plug_in_from_outside) {
    Game game = open();
    // A copy of the place, taken before the push, so that it can be compared afterwards.
    const Cell plug = model(PLUG)->getLoc();
    put(game, {SMALL, plug.x - 3, plug.y + 1});
    swim(game, "r");
    EXPECT_EQ(model(PLUG)->getLoc(), plug);
    // A push that shifts nothing is not recorded as a move.
    EXPECT_EQ(game.moves(), "");
}

TEST_F(windoze_level, undo_and_redo_give_the_turn_to_the_right_pair) {
    Game game = open();
    // The game stands at 161 moves. The inner loop makes 95 steps, which lead back to 66 and then
    // forward to 161 again, across both changes of turn.
    swim(game, wayOut(BOTH_OUT + 3));
    std::set<int> phases;
    for (const int steps : {1, -1})
        for (size_t i = AT_WINDOW; i < BOTH_OUT + 3; ++i) {
            game.stepBack(steps);
            game.endStepping();
            // The expected phase is worked out from the number of moves alone: 66 gives 0, 67 and
            // 157 give 1, 158 gives 2.
            const int resit = game.moves().size() <= AT_WINDOW ? 0 : game.moves().size() < BOTH_OUT ? 1 : 2;
            expectPhase(game, resit);
            phases.insert(resit);
        }
    // Guards the loop itself: if the stepping had stalled, fewer than three phases would have been
    // seen.
    EXPECT_EQ(phases.size(), 3u);
    swim(game, wayOut().substr(game.moves().size()));
    EXPECT_TRUE(game.room().isSolved());
}

TEST_F(windoze_level, a_game_saved_in_any_phase_can_be_finished) {
    const std::pair<std::string, int> saves[] = {
        {wayOut(AT_WINDOW), 0}, {knock(), 1}, {wayOut(MID_GAME), 1}, {wayOut(BOTH_OUT), 2}};
    for (const auto& [moves, resit] : saves) {
        Game game = open();
        swim(game, moves);
        save(game);
        // The restart wipes out the running state, so what is checked next can only come from the
        // saved game.
        game.restart();
        game.load();
        expectPhase(game, resit);
        // The rest is cut by the game's own count, not by the length of the string swum. After
        // knock() that string has 67 letters while the game has recorded 66 moves.
        swim(game, wayOut().substr(game.moves().size()));
        EXPECT_TRUE(game.room().isSolved()) << "saved after " << moves.size();
    }
}

TEST_F(windoze_level, the_death_of_an_old_fish_is_remarked_on_and_that_of_both_restarts) {
    for (const auto& [first, second, line] :
         {std::tuple{OLD_BIG, OLD_SMALL, "win-m-jejda"}, {OLD_SMALL, OLD_BIG, "win-v-real"}}) {
        Game game = open();
        swim(game, knock());
        kill(game, first);
        run(game, 2000);
        EXPECT_EQ(timesSaid(line), 1);
        kill(game, second);
        // The restart comes exactly on the 62nd cycle after the second death: the attempt is still
        // 1 after 61.
        run(game, 61);
        EXPECT_EQ(game.attempt(), 1);
        run(game, 1);
        EXPECT_EQ(game.attempt(), 2);
        expectPhase(game, 0);
        // This key comes two cycles into the new attempt, as expectPhase has run them, and must
        // not be queued as a move.
        game.tap('u');
        EXPECT_EQ(game.movesToCome(), 0) << "who steers on has not seen that coming";
    }
}

TEST_F(windoze_level, a_loss_that_is_undone_brings_no_restart_but_the_next_one_does) {
    Game game = open();
    swim(game, wayOut(MID_GAME));
    // Both rounds use the same game. After the undo the 100 cycles must pass without a restart,
    // and yet the second loss must still bring one.
    for (const bool isUndone : {true, false}) {
        kill(game, SMALL);
        kill(game, BIG);
        run(game, 30);
        if (isUndone) undo(game);
        run(game, 100);
        EXPECT_EQ(game.attempt(), isUndone ? 1 : 2);
    }
}

TEST_F(windoze_level, the_player_steers_the_pair_whose_turn_it_is) {
    Game game = open();
    Pilot pilot(game);
    // The pilot is asked to check its fish after every cycle, which is how it follows a change of
    // turn.
    const auto steer = [&] {
        for (int i = 0; i < 20; ++i) {
            game.cycle();
            pilot.checkActive();
        }
    };
    const auto click = [&](int fish) { pilot.click(game.model_getLoc(fish), false); };
    swim(game, wayOut(AT_WINDOW));
    // In phase 0 a click on an old fish must not select it.
    click(OLD_BIG);
    EXPECT_EQ(pilot.fish(), SMALL);
    click(BIG);
    pilot.click({30, game.model_getLoc(WINDOW).y}, true);
    steer();
    EXPECT_EQ(pilot.fish(), OLD_BIG) << "the mouse alone can knock at the window";
    EXPECT_EQ(game.moves(), wayOut(AT_WINDOW)) << "the click was not meant for the old fish";
    // Now the young pair is out of turn, so this click must change nothing: the next press still
    // moves the old big fish, giving Z, and after the switch down gives x for the small one.
    click(SMALL);
    pilot.press(dir_right);
    pilot.switchFish();
    pilot.press(dir_down);
    steer();
    EXPECT_EQ(game.moves(), wayOut(AT_WINDOW) + "Zx");

    // The last lower-case y is her final move, so one more than its index is the number of moves
    // until she is out.
    const size_t sheIsOut = wayOut().rfind('y') + 1;
    swim(game, wayOut(sheIsOut).substr(game.moves().size()));
    steer();
    // With his partner gone there is nobody to switch to, and he must stay selected.
    pilot.switchFish();
    EXPECT_EQ(pilot.fish(), OLD_BIG);
    swim(game, wayOut(BOTH_OUT).substr(sheIsOut));
    steer();
    EXPECT_EQ(pilot.fish(), BIG);
}

// ---- hardware

struct hardware_level : Scenes {
    static constexpr int ROOM = 0, K1 = 9, SMALL = 18, BIG = 19;
};

TEST_F(hardware_level, remarks) {
    expectScenes({
        {.cycles = 2200,
         .lines = {she("pz-m-pocitace"), by(ROOM, "pz-x-pocitac")},
         .never = {"pz-v-hej", "pz-m-nepasuje"}},
        {.places = {{K1, 23, 7}}, .cycles = 300, .lines = {she("pz-m-nepasuje")}},
        {.places = {{K1, 32, 11}}, .cycles = 300, .never = {"pz-m-nepasuje"}},  // falls all the way down
    });
}

TEST_F(hardware_level, the_opening_is_a_question_and_its_answer_and_sometimes_more) {
    std::set<std::string> heard;
    for (unsigned seed = 0; seed < 40; ++seed) {
        // The record of spoken lines outlives a game, so it is emptied for each seed.
        calls.clear();
        Game game = open(seed);
        run(game, 450);
        // Exactly one of the two questions opens each game, and the equal counts below tie each
        // answer to its own question.
        EXPECT_EQ(timesSaid("pz-m-co") + timesSaid("pz-v-co"), 1);
        EXPECT_EQ(timesSaid("pz-v-klice"), timesSaid("pz-m-co"));
        EXPECT_EQ(timesSaid("pz-m-spoje"), timesSaid("pz-v-co"));
        EXPECT_LE(timesSaid("pz-m-vylez"), 1);
        for (const Said& line : said()) heard.insert(line.line);
    }
    // No single seed has to say all of these, but over 40 seeds each must turn up at least once.
    for (const char* line : {"pz-v-zaskladanej", "pz-m-co", "pz-v-co1", "pz-m-vylez", "pz-v-dat"})
        EXPECT_TRUE(heard.contains(line)) << line;
}

TEST_F(hardware_level, he_is_bored_by_her_moves_only_while_he_waits_above) {
    for (const bool isAbove : {true, false}) {
        calls.clear();
        Game game = open();
        // With patience set to 2, her first move passes in silence and the second brings the
        // complaint. The bool isAbove then serves as the expected count, 1 or 0.
        field(SMALL, "trpelivost") = 2;
        if (!isAbove) put(game, {BIG, 1, 11});
        swim(game, "l");
        run(game, 300);
        EXPECT_EQ(timesSaid("pz-v-hej"), 0);
        swim(game, "l");
        run(game, 400);
        EXPECT_EQ(timesSaid("pz-v-hej"), isAbove);
        EXPECT_EQ(timesSaid("pz-m-nech"), isAbove);
    }
}

TEST_F(hardware_level, remembers_the_computer) { expectRemembered({.cycles = 2200, .lines = {she("pz-m-pocitace")}}); }

// ---- floppy

struct floppy_level : Scenes {
    static constexpr int ROOM = 0, VIR1 = 5, SMALL = 8, BIG = 9, SVAB = 10, VIR2 = 12;
};

TEST_F(floppy_level, remarks) {
    // Attempt 9 does not start the opening talk, while attempt 10 does. The scenes for single
    // places use attempt 9 so that this talk is not in their way.
    expectScenes({
        {.cycles = 900,
         .lines = {he("disk-v-tady"), she("disk-m-tady"), she("disk-m-vejit"), he("disk-v-metrova"),
                   she("disk-m-velka"), she("disk-m-ukol")}},
        {.attempt = 9, .never = {"disk-v-tady"}},
        {.attempt = 10, .lines = {he("disk-v-tady")}},
        {.attempt = 9, .places = {{SMALL, 14, 28}}, .lines = {she("disk-m-zvednem"), he("disk-v-tezko")}},
        {.attempt = 9, .places = {{BIG, 16, 28}}, .lines = {he("disk-v-kriz"), she("disk-m-depres")}},
        {.attempt = 9, .places = {{SMALL, 36, 13}}, .lines = {by(SVAB, "disk-x-nepohnes")}},
        {.attempt = 9, .places = {{SMALL, 4, 0}}, .lines = {she("cil-m-hlaska"), she("disk-m-ukol")}},
        {.moves = wayOut(625), .lines = {by(SVAB, "disk-x-au")}},
    });
}

TEST_F(floppy_level, small_talk_takes_one_of_three_topics_and_then_rests_long) {
    std::set<std::string> topics;
    for (unsigned seed = 0; seed < 20; ++seed) {
        Game game = open(seed, 9);
        run(game, 30);
        calls.clear();
        // A zero makes the small talk due at once. Lines from the first 30 cycles were cleared
        // just before, so they cannot pass for a topic.
        field(ROOM, "obecna") = 0;
        ASSERT_TRUE(runUntilSaid(game, "disk-m-", 100));
        topics.insert(said().back().line);
        const int rest = field(ROOM, "obecna");
        // The pause is read right after the line is spoken. It is at least 1500 cycles and grows
        // by less than the cycles already played.
        EXPECT_GE(rest, 1500);
        EXPECT_LT(rest, 1500 + game.game_getCycles());
    }
    EXPECT_EQ(topics, (std::set<std::string>{"disk-m-nahrat", "disk-m-zmatlo", "disk-m-tvorecci"}));
}

TEST_F(floppy_level, the_settling_of_the_room_disturbs_nobody) {
    Game game = open();
    run(game, 100);
    EXPECT_EQ(model(VIR1)->Y, 7);
    EXPECT_EQ(field(VIR1, "stav"), 1);
    EXPECT_EQ(field(VIR2, "stav"), 1);
    // Objects may move by themselves while the room settles, but this must not count as moving the
    // cockroach or wake its protest.
    EXPECT_EQ(field(SVAB, "pohyby"), 0);
    EXPECT_EQ(field(ROOM, "nepo"), 0);
}

TEST_F(floppy_level, the_cockroach_cries_when_it_lands_and_complains_once_of_much_moving) {
    Game game = open(7, 9);
    run(game, 60);
    field(ROOM, "nepo") = 3;  // no protest of its own is in the way
    put(game, {SVAB, 40, 25});
    ASSERT_TRUE(runUntilSaid(game, "disk-x-au", 100));
    EXPECT_EQ(field(SVAB, "stav"), 120);
    EXPECT_GT(field(SVAB, "pohyby"), 0);
    // The count of movements is set directly, which spares the test hundreds of real ones. Over
    // 400 cycles the complaint may come only once.
    field(SVAB, "pohyby") = 241;
    run(game, 400);
    EXPECT_EQ(timesSaid("disk-x-uzne"), 1);
}

TEST_F(floppy_level, a_cockroach_that_was_moved_no_longer_boasts) {
    expectScenes({{.attempt = 9,
                   .places = {{SVAB, 40, 25}, {SMALL, 37, 31}},
                   .lines = {by(SVAB, "disk-x-mazany")},
                   .never = {"disk-x-nepohnes"}}});
}

TEST_F(floppy_level, a_virus_cut_short_in_its_chatter_is_awake_again) {
    const std::function<void(Game&)> interruptions[] = {dropPlan, saveAndLoad};
    for (const auto& interrupt : interruptions) {
        calls.clear();
        Game game = open(7, 9);
        swim(game, "r");
        run(game, 60);
        put(game, {VIR2, 30, 28});
        ASSERT_TRUE(runUntilSaid(game, "disk-x-vir", 10000));
        // There are two viruses, and the state checked next belongs to this one, so it must be the
        // speaker.
        EXPECT_EQ(said().back().actor, VIR2);
        EXPECT_EQ(field(VIR2, "stav"), 110);
        interrupt(game);
        run(game, 2);
        // Without this reset the virus would stay at 110, the state of one still talking, though
        // its line has been cut off.
        EXPECT_EQ(field(VIR2, "stav"), 0);
    }
}

TEST_F(floppy_level, the_poster_shows_its_lines_in_four_paragraphs) {
    DemoScreen screen(session, "script/floppy/demo_poster");
    for (int i = 0; i < 5000; ++i) screen.cycle();
    std::string layout;
    // The page becomes a string with x for a line of text and a blank for an empty one: paragraphs
    // of 2, 1, 6 and 4 lines, each followed by an empty line.
    for (const Subtitle& line : screen.page()) layout += line.text.empty() ? ' ' : 'x';
    EXPECT_EQ(layout, "xx x xxxxxx xxxx ");
    // After 5000 cycles the poster is still up and has not ended by itself.
    EXPECT_FALSE(screen.isFinished());
}

TEST_F(floppy_level, remembers_the_cross) {
    expectRemembered({.attempt = 9, .places = {{BIG, 16, 28}}, .lines = {he("disk-v-kriz")}});
}

}  // namespace
