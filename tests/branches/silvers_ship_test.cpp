// The levels of Silver's Ship.
#include "tests/scenes.h"

namespace {

// ---- cabin1

using cabin1_level = Scenes;

TEST_F(cabin1_level, remarks) {
    constexpr int CHEST = 1, PARROT = 2, OCTOPUS = 4, PIPE = 6, SMALL = 8, BIG = 9;
    expectScenes({
        {.moves = wayOut(), .cycles = 1, .lines = {she("k1-m-fuj"), by(OCTOPUS, "k1-chob-"), by(CHEST, "k1-x-vrz")}},
        {.places = {{SMALL, 17, 6}}, .lines = {she("k1-m-diky"), he("k1-v-radose")}},
        {.places = {{PARROT, 8, 18}}, .lines = {by(PARROT, "k1-pap-prekazet")}},
        {.places = {{BIG, 10, 3}}, .lines = {by(PARROT, "k1-pap-prcice")}},
        {.places = {{PIPE, 14, 18}}, .lines = {by(PARROT, "k1-pap-sestlustej")}},
    });
}

TEST_F(cabin1_level, the_mood_or_the_skull_is_talked_about_and_never_both) {
    std::set<int> kinds;
    for (unsigned seed = 0; seed < 6; ++seed) {
        calls.clear();
        Game game = open(seed);
        game.model_change_setLocation(8, 15, 10);
        run(game, 900);
        EXPECT_EQ(timesSaid("k1-v-citis") + timesSaid("k1-m-podivin"), 1);
        kinds.insert(timesSaid("k1-v-citis"));
    }
    EXPECT_EQ(kinds.size(), 2u);
}

TEST_F(cabin1_level, the_parrot_is_content_once_the_fish_he_told_off_has_gone) {
    Game game = open();
    field(0, "atmosf") = field(0, "podiv") = -1;
    game.model_change_setLocation(8, 8, 14);
    ASSERT_TRUE(runUntilSaid(game, "k1-pap-vodprejskni"));
    game.model_change_setLocation(8, 17, 13);
    run(game, 600);
    EXPECT_EQ(timesSaid("k1-pap-noproto"), 1);
}

TEST_F(cabin1_level, his_bump_shakes_the_cabin_once) {
    Game game = open();
    ASSERT_TRUE(runUntil(game, [&] { return field(0, "mov") == 1; }) && runUntilQuiet(game));
    game.press('D');
    ASSERT_TRUE(runUntil(game, [&] { return game.screenShift().y != 0; }, 10));
    EXPECT_DOUBLE_EQ(game.screenShift().y, 13.5);
    EXPECT_EQ(game.screenShift().x, 0);
    EXPECT_TRUE(runUntilSaid(game, "k1-v-promin") && runUntilQuiet(game));
    swim(game, "D");
    EXPECT_LT(game.screenShift().y, 1);
}

TEST_F(cabin1_level, only_the_parrot_remarks_on_a_death) {
    Game game = open();
    game.model_change_setExtraParams(8, Value::Table{{"alive", false}});
    run(game, 600);
    EXPECT_EQ(timesSaid("k1-pap-karamba"), 1);
    EXPECT_EQ(timesSaid("smrt-"), 0);
}

TEST_F(cabin1_level, the_blocked_passage_is_remembered) {
    expectRemembered({.places = {{6, 14, 18}}, .lines = {by(2, "k1-pap-sestlustej")}});
}

// ---- snowman

using snowman_level = Scenes;

TEST_F(snowman_level, remarks) {
    constexpr int SNOWMAN = 2;
    expectScenes({
        {.seed = 1, .cycles = 200, .lines = {she("tr-m-chlad"), he("tr-v-jid")}, .never = {"tr-x-koste"}},
        {.moves = "r", .lines = {by(SNOWMAN, "tr-x-koste"), she("tr-m-au")}},
    });
}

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
    save(game);
    game.load();
    run(game, 10);
    EXPECT_EQ(field(2, "uder"), 2);
    swim(game, "llrr");
    run(game, 10);
    EXPECT_EQ(field(2, "uder"), 3);
    for (int i = 0; i < 2; ++i) undo(game);
    EXPECT_EQ(field(2, "uder"), 2);
}

TEST_F(snowman_level, a_death_gets_one_remark_that_depends_on_where_the_snowman_stands) {
    constexpr int SMALL = 5, BIG = 6;
    const std::tuple<int, bool, int, int> deaths[] = {  // who, the snowman is downstairs, her remarks, his remarks
        {BIG, false, 1, 0}, {BIG, true, 0, 0}, {SMALL, false, 0, 0}, {SMALL, true, 0, 1}};
    for (const auto& [fish, isDownstairs, hers, his] : deaths) {
        calls.clear();
        Game game = open();
        if (isDownstairs) game.model_change_setLocation(2, 7, 14);
        game.model_change_setExtraParams(fish, Value::Table{{"alive", false}});
        if (isDownstairs && fish == BIG) game.model_change_setLocation(SMALL, 10, 10);
        run(game, 600);
        EXPECT_EQ(timesSaid("tr-m-cvicit"), hers);
        EXPECT_EQ(timesSaid("tr-v-prezil"), his);
        EXPECT_EQ(timesSaid("smrt-"), 0);
    }
}

// ---- cannons

using cannons_level = Scenes;

// ---- kitchen

using kitchen_level = Scenes;

// ---- cabin2

using cabin2_level = Scenes;

TEST_F(cabin2_level, remarks) {
    constexpr int PARROT = 2, LAMP = 3, HATCH = 7, SMALL = 8, BIG = 9;
    expectScenes({
        {.cycles = 9000, .lines = {he("ka2-v-nekde"), by(PARROT, "k1-pap-"), he("ka2-v-myslet"), she("ka2-m-tezko")},
         .never = {"ka2-v-papousek"}},
        {.cycles = 2000, .lines = {he("ka2-v-kostry")}},
        {.places = {{SMALL, 5, 15}}, .lines = {she("ka2-m-posledni")}},
        {.places = {{SMALL, 8, 4}}, .lines = {she("ka2-m-chapadlo")}},
        {.places = {{SMALL, 10, 5}}, .never = {"ka2-m-hej"}},
        {.places = {{LAMP, 10, 2}}, .lines = {she("ka2-m-svitit")}},
        {.places = {{HATCH, 15, 6}, {BIG, 16, 7}}, .lines = {he("ka2-v-hrbet")}},
    });
}

TEST_F(cabin2_level, she_speaks_to_the_octopus_once_she_has_complained_of_it) {
    Game game = open();
    game.model_change_setLocation(8, 8, 4);
    ASSERT_TRUE(runUntilSaid(game, "ka2-m-chapadlo"));
    game.model_change_setLocation(8, 10, 5);
    EXPECT_TRUE(runUntilSaid(game, "ka2-m-hej"));
}

TEST_F(cabin2_level, the_parrot_lives_behind_her_back_and_is_bones_when_she_turns) {
    constexpr int PARROT = 10;
    Game game = open();
    swim(game, "r");
    for (int time = 0; time < 2; ++time) {
        calls.clear();
        ASSERT_TRUE(runUntilSaid(game, "ka2-v-papousek"));
        ASSERT_TRUE(runUntil(game, [&] { return game.picture(PARROT).phase == 0; }, 20));
        game.press('l');
        ASSERT_TRUE(runUntil(game, [&] { return game.picture(PARROT).phase > 4; }, 10));
        for (const int phase : {6, 7, 8, 9, 9}) {
            EXPECT_EQ(game.picture(PARROT).phase, phase);
            game.cycle();
        }
        ASSERT_TRUE(runUntilSaid(game, "ka2-m-kostra", 200));
        swim(game, "r");
    }
}

TEST_F(cabin2_level, the_death_remarks_are_back_after_the_first_cabin) {
    play("cabin1").cycle();
    for (unsigned seed = 0; seed < 20; ++seed) {  // this deep in the world most deaths pass in silence
        Game game = open(seed);
        game.model_change_setExtraParams(8, Value::Table{{"alive", false}});
        run(game, 200);
    }
    EXPECT_GT(timesSaid("smrt-"), 0);
}

TEST_F(cabin2_level, the_treasure_is_remembered) {
    expectRemembered({.places = {{8, 5, 15}}, .lines = {she("ka2-m-posledni")}});
}

// ---- captain

using captain_level = Scenes;

// ---- map

using map_level = Scenes;

}  // namespace
