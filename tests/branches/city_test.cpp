// The levels of City In the Deep.
#include "tests/scenes.h"

namespace {

// ---- elevator1

using elevator1_level = Scenes;

TEST_F(elevator1_level, remarks) {
    expectScenes({
        {.cycles = 1500, .lines = {he("zd1-v-civil"), she("zd1-m-dolu"), by(5, "zd1-x-huhu")}, .never = {"zd1-m-tlac"}},
        {.places = {{6, 10, 30}}, .cycles = 1500, .lines = {she("zd1-m-"), he("zd1-v-")},
         .never = {"zd1-v-lebka", "zd1-v-civil", "zd1-v-krecek"}},
        {.places = {{7, 23, 30}}, .cycles = 1500, .lines = {he("zd1-v-lebka"), she("zd1-m-stejne")}},
    });
    expectRemembered({.places = {{7, 23, 30}}, .cycles = 1500, .lines = {he("zd1-v-lebka")}});
}

TEST_F(elevator1_level, only_who_rides_up_complains_of_the_ride) {
    Game game = open();
    swim(game, wayOut(16));
    ASSERT_TRUE(runUntilQuiet(game));
    field(0, "jizdav") = 2;
    field(0, "jizdam") = 2;
    EXPECT_EQ(field(7, "jede"), 0);
    swim(game, "UUUU");
    EXPECT_GE(field(7, "jede"), 4) << "once a cycle";
    EXPECT_EQ(field(6, "jede"), 0);
    EXPECT_TRUE(runUntilSaid(game, "zd1-m-slap", 300));
    EXPECT_EQ(timesSaid("zd1-v-krecek"), 1);
    EXPECT_EQ(timesSaid("zd1-m-cesta"), 0);
}

TEST_F(elevator1_level, an_undo_takes_back_the_ride_but_not_what_she_knows_of_it) {
    Game game = open();
    swim(game, wayOut(20));
    calls.clear();
    for (int i = 0; i < 20 && !game.moves().empty(); ++i) undo(game);
    EXPECT_EQ(field(7, "jede"), 0);
    field(0, "uvod") = 0;
    EXPECT_TRUE(runUntilSaid(game, "zd1-m-tlac", 400));
}

TEST_F(elevator1_level, the_ghost_never_repeats_itself_and_stirs_only_while_it_calls) {
    Game game = open();
    std::string last;
    for (int call = 0; call < 20; ++call) {
        calls.clear();
        ASSERT_TRUE(runUntilSaid(game, "zd1-x-huhu"));
        EXPECT_NE(said().back().line, last);
        last = said().back().line;
        run(game, 2);
        EXPECT_NE(game.picture(5).phase, 0);
        ASSERT_TRUE(runUntilQuiet(game));
        run(game, 2);
        EXPECT_EQ(game.picture(5).phase, 0);
    }
}

// ---- city

using city_level = Scenes;

// ---- ufo

using ufo_level = Scenes;

// ---- columns

using columns_level = Scenes;

constexpr int FIRST_UPPER_HEAD = 9, LAST_UPPER_HEAD = 26, STATUE_GROUP = 52, SEATED_STATUE = 53;
constexpr Place SEATED_STATUE_ALOFT = {SEATED_STATUE, 11, 5};

TEST_F(columns_level, remarks) {
    expectScenes({
        {.lines = {he("sl-v-stopa"), he("sl-v-vkapse")}, .never = {"sl-m-trvat"}},
        {.cycles = 4000, .lines = {she("sl-m-velkolepe"), she("sl-m-sedi"), he("sl-v-vordamis"), she("sl-m-tehdy")}},
        {.places = {{7, 33, 27}}, .cycles = 100, .never = {"sl-v-opatrne"}},
        {.places = {{7, 33, 27}, {2, 30, 20}}, .cycles = 100, .lines = {he("sl-v-opatrne")}},
        {.places = {SEATED_STATUE_ALOFT}, .cycles = 4000,
         .lines = {she("sl-m-jekot"), he("sl-v-barbarka"), she("sl-m-nelibila")}, .never = {"sl-m-sedi"}},
    });
    expectRemembered({.places = {SEATED_STATUE_ALOFT}, .lines = {he("sl-v-barbarka")}});
}

TEST_F(columns_level, the_lifted_group_crumbles_before_the_heads_and_an_undo_mends_it) {
    Game game = open();
    for (const char letter : wayOut()) {
        if (field(STATUE_GROUP, "cinnost") != 0) break;
        ASSERT_TRUE(runUntilQuiet(game));
        calls.clear();
        swim(game, {letter});
    }
    ASSERT_TRUE(runUntil(game, [&] { return field(STATUE_GROUP, "cinnost") == 9; }, 20));
    EXPECT_EQ(game.picture(STATUE_GROUP).phase, 7);
    const auto isThud = [](const std::string& call) { return call.ends_with("\"impact_light\", 100)"); };
    EXPECT_EQ(std::ranges::count_if(calls, isThud), 3);
    ASSERT_TRUE(runUntil(game, [&] { return field(FIRST_UPPER_HEAD, "cinnost") == 0; }, 40));
    for (int head = FIRST_UPPER_HEAD; head <= LAST_UPPER_HEAD; ++head) EXPECT_EQ(game.picture(head).phase, 1) << head;
    EXPECT_TRUE(runUntilSaid(game, "sl-v-skoda", 300));
    game.model_change_setLocation(3, 15, 15);
    EXPECT_TRUE(runUntilSaid(game, "sl-v-pust", 300));
    undo(game);
    game.cycle();
    EXPECT_EQ(game.picture(STATUE_GROUP).phase, 0);
}

TEST_F(columns_level, the_crash_frees_the_big_fish_from_its_admiration) {
    Game game = open();
    swim(game, "L");
    field(0, "kochani") = 0;
    for (int i = 0; i < 500 && field(0, "kochani") == 0; ++i) swim(game, i % 4 < 2 ? "R" : "L");
    ASSERT_TRUE(runUntilSaid(game, "sl-v-nechme", 20));
    ASSERT_EQ(model(8)->getAction(), "busy");
    game.model_change_setLocation(SEATED_STATUE, SEATED_STATUE_ALOFT.x, SEATED_STATUE_ALOFT.y);
    ASSERT_TRUE(runUntilSaid(game, "sl-m-nelibila", 400));
    EXPECT_NE(model(8)->getAction(), "busy");
}

// ---- pavement

using pavement_level = Scenes;

// ---- pyramid

using pyramid_level = Scenes;

// ---- music

using music_level = Scenes;

// ---- crabshow

using crabshow_level = Scenes;

// ---- elevator2

using elevator2_level = Scenes;

TEST_F(elevator2_level, remarks) {
    expectScenes({
        {.attempt = 3, .lines = {she("zd2-m-dalsi"), he("zd2-v-odlis")}, .never = {"zd2-v-vlevo", "zd2-v-symbol"}},
        {.places = {{8, 8, 20}}, .cycles = 900,
         .lines = {he("zd2-v-vlevo"), she("zd2-m-nevid"), he("zd2-v-symbol"), she("zd2-m-douf")}},
        // Once the cross has been moved, it is too late to worry.
        {.places = {{8, 8, 20}, {6, 3, 27}}, .lines = {he("zd2-v-vlevo")}, .never = {"zd2-v-symbol"}},
        {.places = {{7, 30, 30}}, .lines = {she("zd2-m-lebka")}},
        {.places = {{8, 6, 30}, {5, 11, 31}}, .cycles = 6000, .lines = {by(6, "zd2-x-"), by(6, "zd2-x-necurat")},
         .never = {"zd2-x-neklast", "zd2-x-nechteme"}},
        {.places = {{7, 7, 30}}, .cycles = 3000, .lines = {by(6, "zd2-x-neklast")}, .never = {"zd2-x-fuj"}},
    });
    expectRemembered({.places = {{7, 30, 30}}, .lines = {she("zd2-m-lebka")}});
}

TEST_F(elevator2_level, the_wheel_runs_forward_as_the_cabin_sinks_and_back_as_it_rises) {
    Game game = open();
    EXPECT_EQ(game.ropes().size(), 2u);
    const auto expectSteps = [&](int dir, int step) {
        ASSERT_TRUE(runUntil(game, [&] { return model(1)->dir == dir; }));
        for (int i = 0; i < 7; ++i) {
            const int before = game.picture(2).phase;
            game.cycle();
            EXPECT_EQ(game.picture(2).phase, model(1)->dir == dir ? (before + step + 6) % 6 : before);
        }
    };
    expectSteps(dir_down, 2);
    swim(game, "");
    EXPECT_EQ(model(1)->getLoc().y, 26) << "the ropes hold nothing";
    for (const char letter : wayOut(30)) game.press(letter);
    expectSteps(dir_up, -1);
}

// ---- atlantis

using atlantis_level = Scenes;

}  // namespace
