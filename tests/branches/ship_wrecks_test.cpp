// The levels of Ship Wrecks.
#include "tests/scenes.h"

namespace {

// ---- submarine

using submarine_level = Scenes;

TEST_F(submarine_level, remarks) {
    expectScenes({
        {.cycles = 200, .lines = {he("zr-v-"), she("zr-m-")}},
        {.cycles = 5000, .lines = {she("zr-m-komu"), he("zr-v-nevim")}},
        {.moves = "lll", .cycles = 10, .lines = {by(0, "zr-x-nabito")}},
        {.moves = "ll", .cycles = 100, .never = {"zr-x-nabito"}},
        {.places = {{6, 9, 7}}, .cycles = 10, .lines = {he("zr-v-opatrne")}},
        {.places = {{6, 9, 7}, {3, 6, 6}, {2, 6, 4}}, .cycles = 100, .never = {"zr-v-opatrne"}},
    });
}

TEST_F(submarine_level, the_torpedo_is_remembered) {
    expectRemembered({.places = {{4, 12, 8}}, .cycles = 50, .lines = {by(0, "zr-x-nabito")}});
}

TEST_F(submarine_level, she_complains_once_when_he_leaves_first) {
    Game game = open(7, 50);  // so late an attempt that he does not call meanwhile
    swim(game, "UUU");
    run(game, 400);
    ASSERT_TRUE(running->big->isOut());
    EXPECT_EQ(timesSaid("zr-m-takfajn") + timesSaid("zr-m-tojeon") + timesSaid("zr-m-pockej"), 1);
}

// Pushing the bottle drops the cross on her. He only reminds her of a warning that he has really given.
TEST_F(submarine_level, he_told_her_so) {
    for (const bool isWarned : {true, false}) {
        calls.clear();
        Game game = open(7, 50);
        swim(game, "lllllll");
        if (!isWarned) running->adddel(30);
        swim(game, "l");
        runUntilQuiet(game);
        swim(game, "l");
        run(game, 600);
        ASSERT_FALSE(running->small->isAlive());
        EXPECT_EQ(timesSaid("zr-v-opatrne"), isWarned ? 1 : 0);
        EXPECT_EQ(timesSaid("zr-v-vzdyt"), isWarned ? 1 : 0);
    }
}

TEST_F(submarine_level, only_his_faces_in_the_mirror_try_her_patience) {
    const struct {
        int fish, x, y;
        bool pullsFaces, isRebuked;
    } cases[] = {{7, 7, 2, true, true},   {7, 6, 3, true, true}, {7, 5, 2, false, false},
                 {7, 7, 1, false, false}, {6, 8, 3, true, false}};
    for (const auto& c : cases) {
        SCOPED_TRACE(testing::Message() << "fish " << c.fish << " at " << c.x << "," << c.y);
        Game game = open(7, 50);
        swim(game, "r");
        calls.clear();
        game.model_change_setLocation(c.fish, c.x, c.y);
        run(game, 120);
        const auto isFace = [](const std::string& call) { return call.find("head_all") != std::string::npos; };
        EXPECT_EQ(std::ranges::any_of(calls, isFace), c.pullsFaces);
        EXPECT_EQ(timesSaid("zr-m-obliceje") + timesSaid("zr-m-prestan"), c.isRebuked ? 1 : 0);
    }
}

TEST_F(submarine_level, the_periscope_moves_without_a_jump_and_comes_back_to_rest) {
    Game game = open();
    int last = 0, highest = 0, timesSunk = 0;
    for (int i = 0; i < 5000; ++i) {
        game.cycle();
        const int phase = model(1)->afaze;
        ASSERT_LE(std::abs(std::min(phase, 6) - std::min(last, 6)), 1) << "cycle " << i;  // 6 and 7 are both up
        if (last == 1 && phase == 0) ++timesSunk;
        highest = std::max(highest, last = phase);
    }
    EXPECT_EQ(highest, 7);
    EXPECT_GT(timesSunk, 1);
}

// ---- party1

using party1_level = Scenes;

// ---- elk

using elk_level = Scenes;

TEST_F(elk_level, remarks) {
    constexpr int PARROT = 1, ELK = 3;
    expectScenes({
        {.lines = {she("deu-m-valka"), he("deu-v-nepratelstvi"), she("deu-m-bojovat"), he("deu-v-losa")}},
        {.attempt = 2, .lines = {she("deu-m-valka"), he("deu-v-nepratelstvi")},
         .never = {"deu-m-bojovat", "deu-m-zvlastni"}},
        {.places = {{6, 25, 22}},
         .lines = {he("deu-v-radsi"), by(ELK, "deu-l-pozalsta"), by(PARROT, "deu-p-schnell")}},
        {.attempt = 2, .places = {{6, 25, 22}},
         .lines = {she("deu-m-zvlastni"), he("deu-v-slysel"), by(ELK, "deu-l-los")}},
        {.places = {{6, 24, 22}}, .never = {"deu-v-radsi"}},
        {.cycles = 20000, .lines = {by(PARROT, "deu-p-los"), by(ELK, "deu-l-los")}},
    });
}

TEST_F(elk_level, the_meeting_is_remembered) {
    expectRemembered({.places = {{6, 25, 22}}, .lines = {he("deu-v-radsi")}});
}

TEST_F(elk_level, timed_remarks_grow_rarer_and_never_repeat_their_kind) {
    Game game = open();
    for (int count = 1; count <= 15; ++count) {
        const int before = field(0, "poslhlaska");
        ASSERT_TRUE(runUntil(game, [&] { return field(0, "pochlasek") == count; }));
        EXPECT_NE(int(field(0, "poslhlaska")), before);
        EXPECT_GE(int(field(0, "dalsihlaska")), 30 * count);
    }
}

TEST_F(elk_level, the_elk_gestures_after_it_has_introduced_itself) {
    Game game = open(7, 2);
    game.model_change_setLocation(6, 25, 22);
    ASSERT_TRUE(runUntilSaid(game, "deu-m-zvlastni"));
    ASSERT_TRUE(runUntil(game, [&] { return model(3)->isTalking(); }));
    EXPECT_TRUE(runUntil(game, [&] { return model(3)->afaze == 7; }, 150));
    EXPECT_FALSE(model(3)->isTalking());
    EXPECT_TRUE(runUntil(game, [&] { return field(3, "cinnost") == 0; }, 150));
}

TEST_F(elk_level, the_snail_looks_out_for_a_while_after_a_fall) {
    Game game = open();
    const Model* snail = model(2);
    run(game, 20);
    EXPECT_EQ(int(snail->afaze), 0);
    game.model_change_setLocation(snail->index, 13, 0);
    ASSERT_TRUE(runUntil(game, [&] { return snail->Y == 3 && snail->dir == dir_no; }, 50));
    run(game, 8);
    EXPECT_EQ(int(snail->afaze), 2);
    EXPECT_TRUE(runUntil(game, [&] { return snail->afaze == 0; }, 110));
}

// ---- wreck

using wreck_level = Scenes;

TEST_F(wreck_level, remarks) {
    expectScenes({
        {.lines = {he("pot-v-lod"), she("pot-m-soud"), he("pot-v-jmeno")}},
        {.places = {{5, 20, 14}}, .lines = {she("pot-m-"), he("pot-v-plav")}},
    });
}

TEST_F(wreck_level, her_remark_in_the_hull_is_remembered) {
    expectRemembered({.places = {{5, 20, 14}}, .lines = {he("pot-v-plav")}});
}

TEST_F(wreck_level, he_gives_up_on_the_steel_only_where_he_touches_it) {
    const struct {
        int x, y;
        bool isTurned, remarks;
    } cases[] = {{16, 3, false, true}, {16, 3, true, false}, {10, 4, true, true}, {16, 4, false, false}};
    for (const auto& c : cases) {
        SCOPED_TRACE(testing::Message() << c.x << "," << c.y << (c.isTurned ? " looking right" : ""));
        calls.clear();
        Game game = open();
        game.model_change_setLocation(2, 8, 1);  // the hat and its shell, out of the way on top of the steel
        game.model_change_setLocation(7, 8, 0);
        game.model_change_setLocation(6, c.x, c.y);
        if (c.isTurned) swim(game, "R");
        run(game, 700);
        EXPECT_EQ(timesSaid("pot-v-nehnu") + timesSaid("pot-v-trub"), c.remarks ? 1 : 0);
        EXPECT_EQ(timesSaid("pot-m-nezb") + timesSaid("pot-m-dovn"), c.remarks ? 1 : 0);
    }
}

TEST_F(wreck_level, in_the_hull_he_may_find_it_deserted_and_then_looks_out) {
    for (const int velkadole : {0, 1}) {
        calls.clear();
        Game game = open();
        field(0, "velkadole") = velkadole;
        game.model_change_setLocation(6, 14, 14);
        run(game, 700);
        EXPECT_EQ(timesSaid("pot-v-nikdo"), velkadole == 0 ? 1 : 0);
        EXPECT_EQ(timesSaid("pot-m-vidis"), 0);
        swim(game, "R");
        run(game, 500);
        EXPECT_EQ(timesSaid("pot-m-vidis"), 1);
        EXPECT_EQ(timesSaid("pot-v-vidim"), 1);
    }
}

// ---- viking1

using viking1_level = Scenes;

// ---- airplane

using airplane_level = Scenes;

// ---- bathyscaph

using bathyscaph_level = Scenes;

// ---- tank

using tank_level = Scenes;

// ---- viking2

using viking2_level = Scenes;

// ---- party2

using party2_level = Scenes;

// ---- gods

using gods_level = Scenes;

}  // namespace
