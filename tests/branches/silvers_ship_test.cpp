// The levels of Silver's Ship.
#include "host/demo.h"
#include "tests/scenes.h"

namespace {

// ---- cabin1

using cabin1_level = Scenes;

// The first scene plays the moves of the whole way out and asks for only one cycle; the others put
// a single model in its spot and rely on the default number of cycles.
TEST_F(cabin1_level, remarks) {
    // Model numbers of this level. The tests below write them bare: 8 is the small fish, 9 the big
    // one, 2 the parrot and 6 the pipe.
    constexpr int CHEST = 1, PARROT = 2, OCTOPUS = 4, PIPE = 6, SMALL = 8, BIG = 9;
    expectScenes({
        {.moves = wayOut(), .cycles = 1, .lines = {she("k1-m-fuj"), by(OCTOPUS, "k1-chob-"), by(CHEST, "k1-x-vrz")}},
        {.places = {{SMALL, 17, 6}}, .lines = {she("k1-m-diky"), he("k1-v-radose")}},
        {.places = {{PARROT, 8, 18}}, .lines = {by(PARROT, "k1-pap-prekazet")}},
        {.places = {{BIG, 10, 3}}, .lines = {by(PARROT, "k1-pap-prcice")}},
        {.places = {{PIPE, 14, 18}}, .lines = {by(PARROT, "k1-pap-sestlustej")}},
    });
}

// Plays the same position under six seeds, because the choice between the two talks is drawn by
// chance.
TEST_F(cabin1_level, the_mood_or_the_skull_is_talked_about_and_never_both) {
    std::set<int> kinds;
    for (unsigned seed = 0; seed < 6; ++seed) {
        // The record of calls outlives each game, so without this the lines of the previous seed
        // would be counted again.
        calls.clear();
        Game game = open(seed);
        put(game, {8, 15, 10});
        run(game, 900);
        // A sum of 1 rules out both talks coming together, neither coming, and one of them coming
        // twice.
        EXPECT_EQ(timesSaid("k1-v-citis") + timesSaid("k1-m-podivin"), 1);
        kinds.insert(timesSaid("k1-v-citis"));
    }
    // The set gathers 0 and 1, so a size of 2 shows that both choices came up; had all six seeds
    // drawn the same talk, it would hold one element.
    EXPECT_EQ(kinds.size(), 2u);
}

TEST_F(cabin1_level, the_parrot_is_content_once_the_fish_he_told_off_has_gone) {
    Game game = open();
    field(0, "atmosf") = field(0, "podiv") = -1;
    put(game, {8, 8, 14});
    // The telling-off has to be heard before she is moved away, otherwise the contented line would
    // be awaited without its cause.
    ASSERT_TRUE(runUntilSaid(game, "k1-pap-vodprejskni"));
    put(game, {8, 17, 13});
    run(game, 600);
    EXPECT_EQ(timesSaid("k1-pap-noproto"), 1);
}

// Three ways of losing the plan are tried on the same situation: the parrot's line is planned but
// still waits for another speaker to finish.
TEST_F(cabin1_level, the_parrot_talks_on_after_losing_a_line_that_had_not_begun) {
    const std::map<std::string, std::function<void(Game&)>> losses = {
        {"a shout", dropPlan}, {"a load", saveAndLoad}, {"an undo and a redo", [](Game& game) {
                                                             // The redo brings back the move that was undone, so
                                                             // the position is the same as before and only the
                                                             // waiting talk is disturbed.
                                                             undo(game);
                                                             redo(game);
                                                         }}};
    for (const auto& [name, lose] : losses) {
        Game game = open();
        ASSERT_TRUE(runUntil(game, [&] { return field(2, "stav") == 1; })) << name;
        game.model_talk(9, "k1-v-citis", VOLUME_FULL, 0, true);  // keeps the parrot waiting
        swim(game, "ll");
        // Checks that the parrot's line has still not begun after her two moves; if it had, the
        // loss below would test a different case.
        ASSERT_EQ(field(2, "stav"), 1) << name;
        lose(game);
        // Only what is spoken after the loss may count, so earlier lines of the parrot are
        // forgotten here.
        calls.clear();
        // A name that ends in a dash stands for a whole family of lines, so whichever line of the
        // parrot comes next will do.
        EXPECT_TRUE(runUntilSaid(game, "k1-pap-")) << name;
    }
}

TEST_F(cabin1_level, the_octopus_is_talked_about_where_the_drawn_talk_wants_her) {
    // The talks have different borders: talk 1 is heard with her at column 4 but not at 9, while
    // talk 2 is still heard at 9 but no longer at 10.
    const std::tuple<int, int, int, int> visits[] = {// the drawn talk, her column, how often each talk is heard
                                                     {1, 4, 1, 0},
                                                     {1, 9, 0, 0},
                                                     {2, 9, 0, 1},
                                                     {2, 10, 0, 0}};
    for (const auto& [talk, x, warnings, praises] : visits) {
        calls.clear();
        Game game = open();
        // Sets the draw by hand, so that the result depends on her column alone and not on the
        // seed.
        field(0, "chob") = talk;
        put(game, {8, x, 5});
        run(game, 600);
        EXPECT_EQ(timesSaid("k1-v-opatrne"), warnings) << x;
        EXPECT_EQ(timesSaid("k1-pap-drahousek"), praises) << x;
    }
}

// Runs the same scene twice, in silence and with a line of his already under way. In the second
// run the moment passes and the remark must not be made up for later in the 600 cycles.
TEST_F(cabin1_level, the_chest_is_talked_about_only_if_nobody_speaks_at_that_moment) {
    for (const bool isBusy : {false, true}) {
        calls.clear();
        Game game = open();
        field(0, "truh") = 0;
        if (isBusy) running->addv(0, "k1-v-promin");
        put(game, {8, 4, 14});
        run(game, 600);
        // Either of two lines may open the talk, so their counts are added: 1 in silence, 0 when
        // somebody speaks.
        EXPECT_EQ(timesSaid("k1-m-copak") + timesSaid("k1-m-myslis"), isBusy ? 0 : 1);
    }
}

TEST_F(cabin1_level, his_bump_shakes_the_cabin_once) {
    Game game = open();
    // The bump is made only once the field stands at 1 and all speech is over, so that the line
    // awaited below can come from the bump alone.
    ASSERT_TRUE(runUntil(game, [&] { return field(0, "mov") == 1; }) && runUntilQuiet(game));
    // Capital letters move the big fish, lower-case ones the small fish.
    game.press('D');
    // The shift must appear within ten cycles of the key; the test stops here if the screen stays
    // still, as the values below would then mean nothing.
    ASSERT_TRUE(runUntil(
        game, [&] { return game.screenShift().y != 0; }, 10));
    // The shake is purely vertical: its first visible shift is exactly 13.5 down the y axis, with
    // nothing on x.
    EXPECT_DOUBLE_EQ(game.screenShift().y, 13.5);
    EXPECT_EQ(game.screenShift().x, 0);
    EXPECT_TRUE(runUntilSaid(game, "k1-v-promin") && runUntilQuiet(game));
    // He bumps a second time, after the shake and its line are over. A new shake would start at
    // 13.5 again, so a shift below 1 shows that there was none.
    swim(game, "D");
    EXPECT_LT(game.screenShift().y, 1);
}

// The general death remarks, whose names begin with "smrt-", must keep silent here so that the
// parrot's single line stands alone.
TEST_F(cabin1_level, only_the_parrot_remarks_on_a_death) {
    Game game = open();
    kill(game, 8);
    run(game, 600);
    EXPECT_EQ(timesSaid("k1-pap-karamba"), 1);
    EXPECT_EQ(timesSaid("smrt-"), 0);
}

TEST_F(cabin1_level, the_blocked_passage_is_remembered) {
    expectRemembered({.places = {{6, 14, 18}}, .lines = {by(2, "k1-pap-sestlustej")}});
}

// ---- snowman

using snowman_level = Scenes;

// The two scenes differ by her move to the right: without it the broom line may not be heard in
// 200 cycles, with it the snowman strikes.
TEST_F(snowman_level, remarks) {
    constexpr int SNOWMAN = 2;
    expectScenes({
        {.seed = 1, .cycles = 200, .lines = {she("tr-m-chlad"), he("tr-v-jid")}, .never = {"tr-x-koste"}},
        {.moves = "r", .lines = {by(SNOWMAN, "tr-x-koste"), she("tr-m-au")}},
    });
}

// Each round leads her to the snowman, waits and leads her back. In attempt 1 the count goes 0, 0,
// 0, 0, 1, 1, so the remark comes at the fifth strike and is not repeated at the sixth; in attempt
// 2 it stays at 0.
TEST_F(snowman_level, he_wonders_at_the_fifth_strike_of_every_other_attempt) {
    for (const int attempt : {1, 2}) {
        calls.clear();
        Game game = open(7, attempt);
        for (int strike = 1; strike <= 6; ++strike) {
            swim(game, "r");
            run(game, 200);
            swim(game, "l");
            EXPECT_EQ(timesSaid("tr-v-agres"), attempt == 1 && strike >= 5 ? 1 : 0) << strike;
        }
    }
}

TEST_F(snowman_level, she_is_struck_once_a_visit_and_the_count_is_saved_and_undone) {
    Game game = open();
    swim(game, "r");
    run(game, 100);
    EXPECT_EQ(timesSaid("tr-x-koste"), 1);
    swim(game, "l");
    run(game, 100);
    EXPECT_EQ(timesSaid("tr-x-koste"), 1) << "not while she turns her back";
    swim(game, "r");
    run(game, 10);
    // The load falls between the second visit and the reading of the count, so a 2 below means
    // that the first strike survived it.
    saveAndLoad(game);
    run(game, 10);
    EXPECT_EQ(field(2, "uder"), 2);
    // Two moves away and two back make a new visit, which raises the count from 2 to 3.
    swim(game, "llrr");
    run(game, 10);
    EXPECT_EQ(field(2, "uder"), 3);
    // Two undos take back the return to the snowman, and the count must follow the position from 3
    // to 2.
    for (int i = 0; i < 2; ++i) undo(game);
    EXPECT_EQ(field(2, "uder"), 2);
}

// Goes through both victims and both places of the snowman. The big fish's death is remarked on
// while the snowman stands in his first place, the small fish's once he is downstairs; the other
// two pairs pass in silence.
TEST_F(snowman_level, a_death_gets_one_remark_that_depends_on_where_the_snowman_stands) {
    constexpr int SMALL = 5, BIG = 6;
    const std::tuple<int, bool, int, int> deaths[] = {// who, the snowman is downstairs, her remarks, his remarks
                                                      {BIG, false, 1, 0},
                                                      {BIG, true, 0, 0},
                                                      {SMALL, false, 0, 0},
                                                      {SMALL, true, 0, 1}};
    for (const auto& [fish, isDownstairs, hers, his] : deaths) {
        calls.clear();
        Game game = open();
        if (isDownstairs) put(game, {2, 7, 14});
        kill(game, fish);
        if (isDownstairs && fish == BIG) put(game, {SMALL, 10, 10});
        run(game, 600);
        EXPECT_EQ(timesSaid("tr-m-cvicit"), hers);
        EXPECT_EQ(timesSaid("tr-v-prezil"), his);
        // In all four cases the general death remarks stay out, even where the level itself has
        // nothing to say.
        EXPECT_EQ(timesSaid("smrt-"), 0);
    }
}

// ---- cannons

struct cannons_level : Scenes {
    // She swims until she is held at the edge; after what comes then, she must be able to finish the level.
    void expectFreeAfter(const char* name, const std::function<void(Game&)>& event) {
        // Several events go through this helper, so the name is attached to each failure to tell
        // which of them went wrong.
        SCOPED_TRACE(name);
        calls.clear();
        Game game = open();
        // Looks up the running level at each call instead of keeping a pointer to the fish, since
        // the events include loading a game.
        const auto isHeld = [&] { return isBusy(game, running->small->index); };
        for (const char letter : wayOut()) {
            swim(game, {letter});
            // The hold is not part of the move itself but comes in the cycles after it, so each
            // step is followed by three of them before she is checked.
            run(game, 3);
            if (isHeld()) break;
        }
        // The loop also ends when the moves run out without a hold. This assertion leaves only the
        // helper, not the test that called it, so the remaining events are still tried.
        ASSERT_TRUE(isHeld());
        EXPECT_EQ(running->small->getLoc().x, 26);
        event(game);
        run(game, 3);
        ASSERT_FALSE(isHeld());
        // The moves already made are cut off the front of the way out. After an undo the list is
        // one shorter, so the move taken back is played again: with 9 moves left of 10, the rest
        // begins at the tenth.
        swim(game, wayOut().substr(game.moves().size()));
        // Reaching the end proves more than a free fish: the hold has left nothing behind that
        // would spoil the later moves.
        EXPECT_TRUE(game.room().isSolved());
    }
};

// Seeds 7 and 1 bring two different openings. The later talk must not come within 500 cycles, and
// the remembered scene gives it 1300.
TEST_F(cannons_level, remarks) {
    expectScenes({
        {.seed = 7, .cycles = 200, .lines = {he("del-v-dve"), she("del-m-voda")}},
        {.seed = 1, .cycles = 200, .lines = {she("del-m-ci"), he("del-v-splet")}},
        {.cycles = 500, .never = {"del-v-mec"}},
    });
    expectRemembered({.cycles = 1300, .lines = {he("del-v-mec"), she("del-m-tus")}});
}

TEST_F(cannons_level, each_cannon_keeps_its_own_beat) {
    // For each cannon, the pictures of one round of four cycles. Cannons 2 and 14 beat alike, the
    // other two are shifted against them.
    const std::map<int, std::vector<int>> phases = {
        {2, {0, 2, 1, 2}}, {13, {1, 2, 0, 2}}, {6, {2, 0, 2, 1}}, {14, {0, 2, 1, 2}}};
    Game game = open();
    // Eight cycles make two full rounds, so the repetition is checked as well. Cannon 6, for
    // example, shows 2, 0, 2, 1 and then the same again.
    for (int cycle = 0; cycle < 8; ++cycle) {
        game.cycle();
        for (const auto& [cannon, beat] : phases) EXPECT_EQ(int(model(cannon)->afaze), beat[cycle % 4]) << cannon;
    }
}

TEST_F(cannons_level, she_hesitates_at_the_edge_until_her_lines_an_undo_or_a_load_free_her) {
    expectFreeAfter("her lines", [&](Game& game) {
        runUntilQuiet(game);
        // Two lines share this beginning, and both have to be heard before she is released.
        EXPECT_EQ(timesSaid("del-m-jedn"), 2);
    });
    expectFreeAfter("an undo", undo);
    expectFreeAfter("a load", saveAndLoad);
}

TEST_F(cannons_level, a_dropped_plan_frees_her_at_the_edge) {
    expectFreeAfter("a shout, which drops the plan", dropPlan);
    // A redo leads to the moment of her arrival, before the remark: she makes it anew, and is then free.
    expectFreeAfter("an undo and a redo", [&](Game& game) {
        undo(game);
        redo(game);
        // Right after the redo she has arrived but the remark is not yet planned, so nothing may
        // hold her at this point.
        EXPECT_FALSE(isBusy(game, running->small->index));
        // Forgets whatever was said before the undo, so that the two lines counted below belong to
        // the remark made anew.
        calls.clear();
        // Three cycles let the remark begin; only then does waiting for quiet mean waiting for its
        // end.
        run(game, 3);
        runUntilQuiet(game);
        EXPECT_EQ(timesSaid("del-m-jedn"), 2);
    });
}

// ---- kitchen

using kitchen_level = Scenes;

// Model 4 at the same spot brings the "stolky1" line when it is moved alone, but no line of that
// family once model 1 has been put at column 5, row 14 as well.
TEST_F(kitchen_level, remarks) {
    expectScenes({
        {.cycles = 800, .lines = {she("kuch-m-objev0"), he("kuch-v-stolky0")}},
        {.attempt = 2,
         .cycles = 400,
         .lines = {she("kuch-m-objev3"), he("kuch-v-varil"), he("kuch-v-problem"), she("kuch-m-noproblem"),
                   he("kuch-v-podivej")}},
        {.cycles = 2600, .lines = {he("kuch-v-odsud"), she("kuch-m-premyslim")}},
        {.cycles = 2600, .lines = {he("kuch-v-stolky2")}},
        {.places = {{4, 39, 9}}, .lines = {he("kuch-v-stolky1")}},
        {.places = {{2, 25, 2}}, .lines = {she("kuch-m-hrnec")}},
        {.places = {{2, 13, 3}},
         .cycles = 1500,
         .lines = {she("kuch-m-stolky"), he("kuch-v-serie"), she("kuch-m-pekne")}},
        {.places = {{1, 45, 25}}, .cycles = 1500, .lines = {he("kuch-v-obavam")}},
        {.places = {{6, 45, 14}}, .lines = {he("kuch-v-svitek"), she("kuch-m-")}},
        // Once he is out of the chamber, he has nothing more to say about it.
        {.places = {{1, 5, 14}, {4, 39, 9}},
         .cycles = 2600,
         .lines = {she("kuch-m-zapeklite")},
         .never = {"kuch-v-stolky", "kuch-v-odsud"},
         .again = {"kuch-m-zapeklite"}},
    });
    expectRemembered({.places = {{1, 13, 29}}, .lines = {he("kuch-v-kreslo0")}});
}

// What was said is remembered apart from the position: an undo sets the field back but does not
// bring the talk again, whereas a restart does.
TEST_F(kitchen_level, the_sword_talk_outlasts_an_undo_but_not_a_restart) {
    Game game = open();
    // Puts model 1 at its spot afresh each time and reports whether the complete talk was heard;
    // one missing line of the three makes it false.
    const auto talksOfTheSword = [&] {
        calls.clear();
        put(game, {1, 38, 25});
        run(game, 1500);
        return wasSpoken("kuch-v-mec") && wasSpoken("kuch-m-porcovani") && wasSpoken("kuch-v-nedela");
    };
    // Gives the undo below a move to take back.
    swim(game, "u");
    EXPECT_TRUE(talksOfTheSword());
    EXPECT_TRUE(field(1, "pryc") == 1);
    undo(game);
    EXPECT_TRUE(field(1, "pryc") == 0);
    // The field is 0 again, as before the talk, and still the talk stays away; the field alone
    // therefore cannot be what prevents it.
    EXPECT_FALSE(talksOfTheSword());
    game.restart();
    EXPECT_TRUE(talksOfTheSword());
}

// ---- cabin2

using cabin2_level = Scenes;

// The last two scenes reach their remarks by real moves from the way out instead of placing
// models. The small fish at column 10, row 5 must not say "ka2-m-hej" there, because nothing has
// led up to it.
TEST_F(cabin2_level, remarks) {
    constexpr int PARROT = 2, LAMP = 3, HATCH = 7, SMALL = 8, BIG = 9;
    expectScenes({
        {.cycles = 9000,
         .lines = {he("ka2-v-nekde"), by(PARROT, "k1-pap-"), he("ka2-v-myslet"), she("ka2-m-tezko")},
         .never = {"ka2-v-papousek"},
         .again = {"k1-pap-"}},
        {.cycles = 2000, .lines = {he("ka2-v-kostry")}},
        {.places = {{SMALL, 5, 15}}, .lines = {she("ka2-m-posledni")}},
        {.places = {{SMALL, 8, 4}}, .lines = {she("ka2-m-chapadlo")}},
        {.places = {{SMALL, 10, 5}}, .never = {"ka2-m-hej"}},
        {.places = {{LAMP, 10, 2}}, .lines = {she("ka2-m-svitit")}},
        {.places = {{HATCH, 15, 6}, {BIG, 16, 7}}, .lines = {he("ka2-v-hrbet")}},
        {.moves = wayOut(129), .lines = {she("ka2-m-svitit")}},
        {.moves = wayOut(393), .lines = {she("ka2-m-hej")}},
    });
}

// The second spot is the one where the remarks scene demands silence; having complained at the
// first spot is what makes the difference.
TEST_F(cabin2_level, she_speaks_to_the_octopus_once_she_has_complained_of_it) {
    Game game = open();
    put(game, {8, 8, 4});
    ASSERT_TRUE(runUntilSaid(game, "ka2-m-chapadlo"));
    put(game, {8, 10, 5});
    EXPECT_TRUE(runUntilSaid(game, "ka2-m-hej"));
}

TEST_F(cabin2_level, the_parrot_lives_behind_her_back_and_is_bones_when_she_turns) {
    // This is the model whose pictures are watched, not the number 2 that speaks the parrot's
    // lines in the remarks above.
    constexpr int PARROT = 10;
    Game game = open();
    swim(game, "r");
    // A second round shows that the change to bones is not final and can be brought about again.
    for (int time = 0; time < 2; ++time) {
        calls.clear();
        ASSERT_TRUE(runUntilSaid(game, "ka2-v-papousek"));
        ASSERT_TRUE(runUntil(
            game, [&] { return game.picture(PARROT).phase == 0; }, 20));
        game.press('l');
        ASSERT_TRUE(runUntil(
            game, [&] { return game.picture(PARROT).phase > 4; }, 10));
        // Pictures above 4 are the bones. The first one seen must be 6, and from there one step
        // follows in each cycle until 9, which is listed twice because it stays.
        for (const int phase : {6, 7, 8, 9, 9}) {
            EXPECT_EQ(game.picture(PARROT).phase, phase);
            game.cycle();
        }
        ASSERT_TRUE(runUntilSaid(game, "ka2-m-kostra", 200));
        swim(game, "r");
    }
}

// The first cabin keeps the general death remarks silent. One cycle of it is played beforehand, so
// a setting left behind would show up here as lasting silence.
TEST_F(cabin2_level, the_death_remarks_are_back_after_the_first_cabin) {
    play("cabin1").cycle();
    for (unsigned seed = 0; seed < 20; ++seed) {  // this deep in the world most deaths pass in silence
        Game game = open(seed);
        kill(game, 8);
        run(game, 200);
    }
    // The calls are not cleared between the seeds, so one remark in any of the twenty games is
    // enough.
    EXPECT_GT(timesSaid("smrt-"), 0);
}

TEST_F(cabin2_level, the_treasure_is_remembered) {
    expectRemembered({.places = {{8, 5, 15}}, .lines = {she("ka2-m-posledni")}});
}

// ---- captain

using captain_level = Scenes;

// Model numbers gathered in a type of their own, because several tests of this level use them.
struct CaptainsCabin {
    static constexpr int SMALL = 3, BIG = 4, EYE = 11, SKULL = 14, HOOK = 16, GEM = 22;
};

// The second and third scenes put her at the same spot; only the move to the right, which turns
// her, decides whether she talks about the hook. In the last scene he is near the eye and she is
// far off, so the remark is his.
TEST_F(captain_level, remarks) {
    using C = CaptainsCabin;
    expectScenes({
        {.cycles = 1000, .lines = {by(C::SKULL, "tm-leb-kecy")}, .never = {"tm-m-hak", "tm-m-oko", "tm-v-silha"}},
        {.moves = "r",
         .places = {{C::SMALL, 27, 12}},
         .cycles = 1500,
         .lines = {she("tm-m-hak"), he("tm-v-lodni"), by(C::HOOK, "tm-x-site")}},
        {.places = {{C::SMALL, 27, 12}}, .cycles = 1500, .never = {"tm-m-hak"}},  // with her back to it
        {.places = {{C::SMALL, 36, 22}}, .cycles = 1500, .lines = {she("tm-m-oko")}},
        {.places = {{C::SMALL, 4, 9}, {C::BIG, 28, 22}},
         .cycles = 1500,
         .lines = {he("tm-v-silha")},
         .never = {"tm-m-oko"}},
    });
}

TEST_F(captain_level, the_eye_is_remembered) {
    expectRemembered({.places = {{CaptainsCabin::SMALL, 36, 22}}, .cycles = 1500, .lines = {she("tm-m-oko")}});
}

TEST_F(captain_level, nobody_is_harmed_by_the_steel_on_the_map) {
    Game game = open();
    run(game, 50);
    EXPECT_TRUE(running->small->isAlive() && running->big->isAlive());
}

TEST_F(captain_level, the_skull_tells_four_different_stories_and_moves_its_jaw_to_them) {
    for (unsigned seed = 0; seed < 4; ++seed) {
        calls.clear();
        Game game = open(seed);
        // Sets all four countdowns to 1 so that the stories fall due at once and fit into the
        // cycles run below.
        for (const char* countdown : {"kecdel1", "kecdel2", "kecdel3", "kecdel4"}) field(0, countdown) = 1;
        const Model* skull = model(CaptainsCabin::SKULL);
        ASSERT_TRUE(runUntil(game, [&] { return skull->afaze > 1; }));
        EXPECT_TRUE(skull->isTalking());
        run(game, 1000);
        EXPECT_EQ(timesSaid("tm-leb-kecy"), 4);
        // Four stories were told and none of the five endings may occur twice, hence all four are
        // different.
        for (const char story : std::string("01234")) EXPECT_LE(timesSaid(std::string("tm-leb-kecy") + story), 1);
        // With the stories over, the jaw must rest: no picture above 1 may appear for another 100
        // cycles.
        EXPECT_FALSE(runUntil(
            game, [&] { return skull->afaze > 1; }, 100));
    }
}

// Talking moves the jaw through pictures above 1. After the load and a pause of 150 cycles none of
// them may be seen, so the interrupted story does not leave the jaw moving.
TEST_F(captain_level, the_skull_is_still_after_loading_a_game_saved_during_a_story) {
    Game game = open();
    swim(game, wayOut(1));
    ASSERT_TRUE(runUntilSaid(game, "tm-leb-kecy"));
    saveAndLoad(game);
    run(game, 150);
    EXPECT_FALSE(runUntil(
        game, [&] { return model(CaptainsCabin::SKULL)->afaze > 1; }, 100));
}

TEST_F(captain_level, the_eye_and_the_gem_show_all_their_pictures_and_no_others) {
    Game game = open();
    std::set<int> eye, gem;
    for (int i = 0; i < 1500; ++i) {
        game.cycle();
        eye.insert(int{model(CaptainsCabin::EYE)->afaze});
        gem.insert(int{model(CaptainsCabin::GEM)->afaze});
    }
    // Comparing whole sets catches a picture that never comes as well as one that should not.
    EXPECT_EQ(eye, (std::set{0, 1, 2, 3, 4}));
    EXPECT_EQ(gem, (std::set{0, 1, 2, 3, 4, 5}));
}

// ---- map

using map_level = Scenes;

// The distance of model 2 decides how much is said: nothing about it at column 8, row 2, one line
// at column 3, row 5, and the full exchange at column 28 of that row.
TEST_F(map_level, remarks) {
    expectScenes({
        {.cycles = 300, .lines = {she("map-m-ukol"), he("map-v-jasne"), she("map-m-neplacej")}},
        {.places = {{5, 0, 11}}, .cycles = 200, .lines = {she("cil-m-hlaska"), he("map-v-ukol")}},
        {.places = {{2, 8, 2}}, .cycles = 200, .never = {"map-m-pohnout"}},
        {.places = {{2, 3, 5}}, .cycles = 300, .lines = {she("map-m-pohnout")}, .never = {"map-m-uz"}},
        {.places = {{2, 28, 5}}, .cycles = 300, .lines = {she("map-m-pohnout"), he("map-v-dal"), she("map-m-uz")}},
    });
    expectRemembered({.places = {{2, 2, 5}}, .cycles = 300, .lines = {she("map-m-pohnout"), she("map-m-uz")}});
}

TEST_F(map_level, the_intro_does_not_come_again_after_a_load) {
    Game game = open();
    // Lets the introduction begin, so that the quiet awaited next is the one after it.
    run(game, 30);
    ASSERT_TRUE(runUntilQuiet(game));
    saveAndLoad(game);
    calls.clear();
    run(game, 200);
    EXPECT_EQ(timesSaid("map-"), 0);
}

TEST_F(map_level, the_intro_comes_again_after_a_restart) {
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "map-m-ukol", 300));
    game.restart();
    calls.clear();
    // Unlike a load, a restart begins the level anew, and with it the introduction.
    EXPECT_TRUE(runUntilSaid(game, "map-m-ukol", 300));
}

TEST_F(map_level, the_poster_tells_of_the_parrot_and_stays) {
    DemoScreen screen(session, "script/map/demo_poster");
    for (int i = 0; i < 2000; ++i) screen.cycle();
    // Has to stop the test when the page is empty, because front() may not be called on an empty
    // container.
    ASSERT_FALSE(screen.page().empty());
    EXPECT_NE(screen.page().front().text.find("parrot"), std::string::npos);
    EXPECT_FALSE(screen.isFinished());
}

TEST_F(map_level, all_nine_snails_speak_as_one) {
    constexpr int FIRST_SNAIL = 17;
    Game game = open();
    // This condition also acts: at each check it sets the countdown to 0, so the talk is due again
    // and again until the snails' own talk is drawn, which the value 111 reports.
    const auto askForTalk = [&] {
        field(0, "obec") = 0;
        return field(FIRST_SNAIL, "mluvi") == 111;
    };
    ASSERT_TRUE(runUntil(game, askForTalk, 10000));
    EXPECT_TRUE(wasSpoken("map-m-sneci") && wasSpoken("map-x-hlemyzdi"));
    EXPECT_TRUE(model(FIRST_SNAIL)->isTalking());
    // The nine snails are models 17 to 25, and all must show the speaking picture in the same
    // cycle although the talk was read from the first alone.
    for (int snail = FIRST_SNAIL; snail < FIRST_SNAIL + 9; ++snail) EXPECT_EQ(int(model(snail)->afaze), 2) << snail;
    EXPECT_TRUE(runUntil(game, [&] { return model(FIRST_SNAIL + 8)->afaze == 0; }));
}

TEST_F(map_level, eyes_and_crystals_come_to_life_again_and_again) {
    Game game = open();
    // Each thing has to reach picture 3, return to 0 and do both once more, so a single awakening
    // would not be enough.
    for (const int thing : {10, 11, 12, 13})
        for (const int phase : {3, 0, 3, 0})
            EXPECT_TRUE(runUntil(game, [&] { return model(thing)->afaze == phase; })) << thing;
}

}  // namespace
