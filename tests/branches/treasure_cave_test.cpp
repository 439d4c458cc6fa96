// The levels of Treasure Cave.
#include "tests/scenes.h"

namespace {

// ---- aztec

using aztec_level = Scenes;

// ---- gems

using gems_level = Scenes;

TEST_F(gems_level, remarks) {
    expectScenes({
        {.cycles = 40000, .lines = {he("zav-v-sto"), he("zav-v-trpyt"), she("zav-m-pohnout")}},
        {.cycles = 40000, .lines = {she("zav-m-krasa"), he("zav-v-venku")}},
    });
}

TEST_F(gems_level, each_restart_brings_a_further_topic) {
    const std::map<std::string, int> firstAttempts = {{"zav-v-zaval", 2},  {"zav-m-hopskok", 2}, {"zav-m-kameny", 3},
                                                      {"zav-v-zeleny", 3}, {"zav-v-restart", 4}, {"zav-m-pravda", 4}};
    for (const int attempt : {1, 2, 3, 4}) {
        calls.clear();
        Game game = open(7, attempt);
        for (int talk = 0; talk < 30; ++talk) {
            field(0, "uz") = game.game_getCycles();
            game.cycle();
            runUntilQuiet(game);
        }
        for (const auto& [line, first] : firstAttempts)
            EXPECT_EQ(timesSaid(line) > 0, attempt >= first) << line << " in attempt " << attempt;
    }
}

TEST_F(gems_level, crystals_glint_in_their_own_colour_and_keep_it_until_a_restart) {
    const auto colours = [&](Game& game) {
        std::vector<int> shown;
        for (int crystal = 3; crystal <= 111; ++crystal) shown.push_back(game.picture(crystal).phase / 4);
        return shown;
    };
    Game game = open();
    const auto first = colours(game);
    EXPECT_EQ(std::set(first.begin(), first.end()), (std::set{0, 1, 2, 3, 4, 5}));
    field(111, "glob") = 0;
    for (const int frame : {1, 2, 3, 2, 1, 0, 0, 0}) {
        game.cycle();
        EXPECT_EQ(game.picture(111).phase, 4 * first.back() + frame);
    }
    swim(game, wayOut(3));
    undo(game);
    run(game, 300);
    EXPECT_EQ(colours(game), first);
    const int due = field(0, "uz");
    save(game);
    game.restart();
    EXPECT_NE(colours(game), first);
    game.load();
    game.cycle();
    EXPECT_EQ(colours(game), first);
    EXPECT_EQ(field(0, "uz"), due);
}

// ---- chest

using chest_level = Scenes;

TEST_F(chest_level, remarks) {
    expectScenes({
        {.lines = {she("tru-m-oznamit"), he("tru-v-stacit"), she("tru-m-zpochybnit"), he("tru-v-nejspis")}},
        {.attempt = 1000, .cycles = 20000, .lines = {she("tru-m-truhla"), he("tru-v-truhla")},
         .never = {"tru-m-oznamit", "ob-"}},
        {.cycles = 30000, .lines = {she("tru-m-vzit"), he("tru-v-vzit"), he("tru-v-zrak"), she("tru-m-trpyt")}},
    });
}

TEST_F(chest_level, one_of_two_openings_is_planned_before_the_first_cycle) {
    std::set<std::string> firstLines;
    for (unsigned seed = 0; seed < 12; ++seed) {
        calls.clear();
        Game game = open(seed);
        EXPECT_TRUE(game.game_isPlanning());
        ASSERT_TRUE(runUntilSaid(game, "tru-m-oznamit", 500));
        firstLines.insert(said().front().line);
        EXPECT_EQ(timesSaid("tru-v-poklad") + timesSaid("tru-v-gral") + timesSaid("tru-v-vkupe"), 1);
        EXPECT_EQ(timesSaid("tru-m-co"), timesSaid("tru-v-nasly"));
    }
    EXPECT_EQ(firstLines, (std::set<std::string>{"tru-v-nasly", "tru-v-vkupe"}));
}

TEST_F(chest_level, no_topic_comes_twice_running_even_after_an_undo_or_a_load) {
    Game game = open(7, 1000);
    swim(game, wayOut(1));
    const int stored = field(0, "posl");
    EXPECT_NE(stored, 2);
    save(game);
    for (int round = 0; round < 20; ++round) {
        if (round % 2 == 0) {
            game.load();
        } else {
            swim(game, "D");
            undo(game);
        }
        const int last = field(0, "posl");
        if (round % 2 == 0) {
            EXPECT_EQ(last, stored);
        }
        game.game_killPlan();
        EXPECT_TRUE(runUntil(game, [&] { return game.game_isPlanning(); }));
        EXPECT_NE(field(0, "posl"), last);
    }
}

TEST_F(chest_level, a_crown_flashes_long_or_short) {
    constexpr int CROWN = 23;
    Game game = open();
    std::set<std::string> flashes;
    for (int i = 0; i < 20; ++i) {
        ASSERT_TRUE(runUntil(game, [&] { return field(CROWN, "blesk") != 0; }));
        std::string phases;
        runUntil(game, [&] {
            phases += std::to_string(game.picture(CROWN).phase);
            return field(CROWN, "blesk") == 0;
        });
        flashes.insert(phases);
    }
    EXPECT_EQ(flashes, (std::set<std::string>{"12332100", "455400"}));
}

// ---- alibaba

using alibaba_level = Scenes;

TEST_F(alibaba_level, remarks) {
    expectScenes({
        {.cycles = 12000,
         .lines = {she("kni-m-svicny"), he("kni-v-ber"), he("kni-v-prolezt"), she("kni-m-tloustka"),
                   he("kni-v-padavko"), she("kni-m-hromado"), he("kni-v-vypni"), she("kni-m-hrncirstvi"),
                   he("kni-v-amforstvi"), she("kni-m-amfornictvi"), she("kni-m-mise"), he("kni-v-proc"),
                   she("kni-m-cetky"), she("kni-m-kramy"), she("kni-m-svicny")}},
        {.places = {{8, 22, 16}}, .cycles = 8000, .lines = {he("kni-v-vypni"), she("kni-m-mise")},
         .never = {"kni-m-hrncirstvi"}},
    });
}

TEST_F(alibaba_level, the_climb_of_the_big_fish_is_saved_and_undone) {
    Game game = open();
    swim(game, wayOut(100));
    ASSERT_EQ(field(0, "zakaz"), 1);
    save(game);
    for (int i = 0; i < 100 && !game.moves().empty(); ++i) undo(game);
    EXPECT_EQ(field(0, "zakaz"), 0);
    game.load();
    EXPECT_EQ(field(0, "zakaz"), 1);
}

TEST_F(alibaba_level, the_big_fish_is_free_when_she_leaves_during_his_complaint) {
    Game game = open();
    game.model_change_setLocation(running->small->index, 7, 0);
    ASSERT_TRUE(runUntilSaid(game, "kni-v-vypni", 5000));
    ASSERT_EQ(running->big->getAction(), "busy");
    game.press('u');
    ASSERT_TRUE(runUntil(game, [&] { return running->small->isOut(); }, 30));
    ASSERT_TRUE(runUntilQuiet(game));
    ASSERT_NE(running->big->getAction(), "busy");
    swim(game, "R");
    EXPECT_EQ(running->big->getLoc(), (Cell{6, 25}));
}

TEST_F(alibaba_level, treasures_show_their_pictures_in_order) {
    struct Case {
        int model;
        const char* counter;
        int from;
        std::string phases;
    };
    constexpr int GEM = 1, RING = 25, CRYSTAL = 44;
    for (const auto& [index, counter, from, phases] : {Case{GEM, "co", 1, "1233210"}, {GEM, "co", 8, "45540"},
                                                       {RING, "stav", 8, "1222100"}, {CRYSTAL, "glob1", 1, "233210"}}) {
        Game game = open();
        const int rest = model(index)->afaze;
        field(index, counter) = from;
        std::string shown;
        while (shown.size() < phases.size()) {
            game.cycle();
            shown += std::to_string(game.picture(index).phase - rest);
        }
        EXPECT_EQ(shown, phases) << counter;
    }
}

// ---- cave

using cave_level = Scenes;

// ---- grail

using grail_level = Scenes;

}  // namespace
