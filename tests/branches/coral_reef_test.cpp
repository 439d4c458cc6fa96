// The levels of Coral Reef.
#include "tests/scenes.h"

namespace {

// ---- corals

using corals_level = Scenes;

// ---- labyrinth

using labyrinth_level = Scenes;

// ---- imprisoned

using imprisoned_level = Scenes;

// ---- society

using society_level = Scenes;

// ---- creatures

using creatures_level = Scenes;

// ---- cancan

using cancan_level = Scenes;

// ---- pearls

using pearls_level = Scenes;

TEST_F(pearls_level, remarks) {
    expectScenes({
        {.cycles = 2500,
         .lines = {she("jed-m-libi"), she("jed-m-perly"), he("jed-v-ocet"), she("jed-m-moc"), he("jed-v-vzdelat")}},
        {.cycles = 6000, .lines = {he("jed-v-poter")}, .never = {"jed-m-flakas", "jed-m-trubka", "jed-m-perlorodka"}},
    });
}

TEST_F(pearls_level, the_vinegar_story_is_remembered) {
    expectRemembered({.cycles = 2500, .lines = {he("jed-v-ocet")}});
}

TEST_F(pearls_level, only_her_own_steps_make_her_complain) {
    Game game = open();
    field(0, "fofr") = 3;
    field(0, "otyci") = 1;
    swim(game, "UDUDll");
    EXPECT_FALSE(runUntilSaid(game, "jed-m-flakas", 600));
    EXPECT_EQ(timesSaid("jed-m-trubka"), 0);
    swim(game, "l");
    ASSERT_TRUE(runUntilSaid(game, "jed-m-trubka", 600));
    EXPECT_EQ(timesSaid("jed-m-flakas"), 1);
    EXPECT_EQ(timesSaid("jed-v-uzivat"), 1);
}

TEST_F(pearls_level, she_begs_three_times_and_the_last_refusal_opens_the_clam_wide) {
    constexpr int SMALL = 1, CLAM = 3;
    Game game = open();
    field(0, "jestejednu") = 1;
    game.model_change_setLocation(SMALL, 15, 15);
    ASSERT_TRUE(runUntil(game, [&] { return timesSaid("jed-x-nedam") == 3; }, 1500));
    EXPECT_TRUE(model(CLAM)->isTalking());
    EXPECT_TRUE(runUntil(game, [&] { return model(CLAM)->afaze == 4; }, 3));
    run(game, 1000);
    std::string pleas;
    for (const Said& heard : said())
        if (heard.actor == SMALL && heard.line.starts_with("jed-m-perlorodka")) pleas += heard.line.back();
    EXPECT_EQ(pleas, "012");
}

TEST_F(pearls_level, twelve_pearls_glint_and_go_on_after_an_undo) {
    constexpr int PEARL12 = 22, PEARL13 = 23;
    Game game = open();
    swim(game, "ll");
    undo(game);
    const Value& afaze = model(PEARL12)->afaze;
    ASSERT_TRUE(runUntil(game, [&] { return afaze == 0; }, 7));
    ASSERT_TRUE(runUntil(game, [&] { return afaze == 1; }, 60));
    for (const int phase : {2, 3, 3, 2, 1, 0}) {
        game.cycle();
        EXPECT_EQ(afaze, phase);
    }
    EXPECT_FALSE(runUntil(game, [&] { return model(PEARL13)->afaze != 0; }, 100));
}

// ---- turtle

using turtle_level = Scenes;

}  // namespace
