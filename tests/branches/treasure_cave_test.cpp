// The levels of Treasure Cave.
#include "tests/look.h"
#include "tests/scenes.h"

namespace {

// ---- aztec

using aztec_level = Scenes;

// Constants of a level carry its name where another level in this namespace needs the same word
// for a different model.
constexpr int AZTEC_SMALL = 1, TOTEM = 10;

// Column 26 in row 35 brings the remark about something alive, column 35 in the same row does not.
TEST_F(aztec_level, remarks) {
    expectScenes({
        {.cycles = 4000,
         .lines = {she("bot-m-vidis"), he("bot-v-uveznen"), she("bot-m-zajem"), he("bot-v-podivat"), he("bot-v-vsim"),
                   she("bot-m-vypada"), by(TOTEM, "bot-x-smich")},
         .never = {"bot-m-ble", "bot-m-zivy", "bot-m-vidim", "bot-v-lebka", "bot-m-padaji"},
         .again = {"bot-x-smich"}},
        {.places = {{AZTEC_SMALL, 26, 35}}, .lines = {she("bot-m-zivy")}},
        {.places = {{AZTEC_SMALL, 35, 35}}, .never = {"bot-m-zivy"}},
        {.places = {{AZTEC_SMALL, 32, 15}},
         .cycles = 3000,
         .lines = {by(TOTEM, "bot-x-"), she("bot-m-ble")},
         .again = {"bot-x-smich", "bot-x-gr"}},
    });
    expectRemembered({.places = {{AZTEC_SMALL, 26, 35}}, .lines = {she("bot-m-zivy")}});
}

TEST_F(aztec_level, the_short_introduction_waits_for_her_in_the_gallery_and_the_skull_gets_one_remark) {
    Game game = open();
    // Sets the draw by hand to the short introduction, which leaves out the line "bot-m-zajem" of
    // the long one.
    field(0, "uvod") = 2;
    // As long as she is not in the gallery, the introduction must hold back; only the move below
    // releases it.
    EXPECT_FALSE(runUntilSaid(game, "bot-m-vidis", 300));
    put(game, {AZTEC_SMALL, 40, 1});
    run(game, 400);
    EXPECT_EQ(timesSaid("bot-v-uveznen"), 1);
    EXPECT_EQ(timesSaid("bot-m-zajem"), 0);
    // Two lines about the skull are possible, and the sum allows just one of them.
    EXPECT_EQ(timesSaid("bot-m-vidim") + timesSaid("bot-v-lebka"), 1);
}

TEST_F(aztec_level, she_complains_only_of_an_amphora_that_falls_alone) {
    constexpr int SEAHORSE = 16, TOP_VASE = 21, LAST_VASE = 35;
    // The vase alone draws a complaint, the seahorse alone does not, and the vase together with
    // another vase does not either.
    const std::pair<std::vector<int>, int> cases[] = {{{TOP_VASE}, 1}, {{SEAHORSE}, 0}, {{TOP_VASE, LAST_VASE}, 0}};
    for (const auto& [dropped, complaints] : cases) {
        calls.clear();
        Game game = open();
        field(0, "uvod") = 0;
        // The fall is repeated thirty times, which gives the remark many chances to come and would
        // also reveal a second one.
        for (int drop = 0; drop < 30; ++drop) {
            // The count starts from 5 for each drop and is raised before use, so the first model
            // lands at column 6 and the second at 7, side by side in row 11.
            for (int x = 5; const int thing : dropped) put(game, {thing, x += 1, 11});
            run(game, 12);
        }
        // The last model dropped names the case: 21, 16 or 35.
        EXPECT_EQ(timesSaid("bot-m-padaji"), complaints) << dropped.back();
        EXPECT_EQ(timesSaid("bot-v-vsak"), complaints) << dropped.back();
    }
}

TEST_F(aztec_level, the_totem_pulls_faces_while_it_is_heard_and_then_rests) {
    // Each state comes with the first eight faces it must show: 10 runs through changing ones, 20
    // holds a single one.
    for (const auto& [state, faces] : {std::pair{10, "02342342"}, {20, "55555555"}}) {
        Game game = open();
        field(TOTEM, "cinnost") = state;
        std::string shown;
        // The cycle is played before the check, so the picture of the cycle in which the state
        // returns to 0 is recorded too. The limit of 100 ends the loop if it never does.
        do {
            game.cycle();
            shown += std::to_string(game.picture(TOTEM).phase);
        } while (field(TOTEM, "cinnost") != 0 && shown.size() < 100);
        EXPECT_TRUE(shown.starts_with(faces)) << shown;
        // Counts the zeros at the end: in "02300" the last other digit is at index 2, and 5 - 1 -
        // 2 gives 2. The rest must last 21 cycles.
        EXPECT_EQ(shown.size() - 1 - shown.find_last_not_of('0'), 21u) << shown;
    }
}

// ---- gems

using gems_level = Scenes;

constexpr int GEMS_BIG = 2;

// The topics are drawn at long intervals, hence the very long scenes. With the big fish at column
// 23, row 5 the line "zav-m-pohnout" must stay away while other talk goes on.
TEST_F(gems_level, remarks) {
    expectScenes({
        {.cycles = 40000,
         .lines = {he("zav-v-sto"), he("zav-v-trpyt"), she("zav-m-pohnout")},
         .again = {"zav-v-sto", "zav-v-trpyt", "zav-m-pohnout"}},
        {.cycles = 40000, .lines = {she("zav-m-krasa"), he("zav-v-venku")}, .again = {"zav-m-krasa", "zav-v-venku"}},
        {.places = {{GEMS_BIG, 23, 5}},
         .cycles = 20000,
         .lines = {he("zav-v-sto")},
         .never = {"zav-m-pohnout"},
         .again = {"zav-v-sto"}},
    });
}

// The save is loaded into a second, freshly opened game, so the clock read below can only have
// come from the save.
TEST_F(gems_level, a_loaded_game_has_the_clock_of_its_save_and_talks_on_in_time) {
    Game first = open();
    run(first, 6000);
    save(first);
    Game game = open();
    game.load();
    EXPECT_EQ(game.cycles(), first.cycles() - 1) << "the cycle in which it was saved comes again";
    calls.clear();
    EXPECT_TRUE(runUntilSaid(game, "zav-", 3000));
}

TEST_F(gems_level, each_restart_brings_a_further_topic) {
    // For each line, the attempt from which it may be heard.
    const std::map<std::string, int> firstAttempts = {{"zav-v-zaval", 2},  {"zav-m-hopskok", 2}, {"zav-m-kameny", 3},
                                                      {"zav-v-zeleny", 3}, {"zav-v-restart", 4}, {"zav-m-pravda", 4}};
    for (const int attempt : {1, 2, 3, 4}) {
        calls.clear();
        Game game = open(7, attempt);
        // Thirty talks in each attempt give every permitted topic a fair chance to be drawn.
        for (int talk = 0; talk < 30; ++talk) {
            // Makes the next talk due in the current cycle, which spares the long wait between two
            // talks.
            field(0, "uz") = game.game_getCycles();
            game.cycle();
            runUntilQuiet(game);
        }
        // Comparing two truth values asks for both directions: a line with the number 3 must be
        // missing in attempts 1 and 2 and heard in 3 and 4.
        for (const auto& [line, first] : firstAttempts)
            EXPECT_EQ(timesSaid(line) > 0, attempt >= first) << line << " in attempt " << attempt;
    }
}

TEST_F(gems_level, crystals_glint_in_their_own_colour_and_keep_it_until_a_restart) {
    // Each colour has four pictures in a row, so dividing by 4 gives the colour and drops the
    // frame of a glint that happens to be under way.
    const auto colours = [&](Game& game) {
        std::vector<int> shown;
        for (int crystal = 3; crystal <= 111; ++crystal) shown.push_back(game.picture(crystal).phase / 4);
        return shown;
    };
    Game game = open();
    const auto first = colours(game);
    // The 109 crystals must show all six colours between them and no seventh.
    EXPECT_EQ(std::set(first.begin(), first.end()), (std::set{0, 1, 2, 3, 4, 5}));
    // Starts a glint of the last crystal at once instead of waiting for its own time.
    field(111, "glob") = 0;
    for (const int frame : {1, 2, 3, 2, 1, 0, 0, 0}) {
        game.cycle();
        // The frame is added to the first picture of the crystal's colour: colour 5 in frame 3 is
        // picture 23.
        EXPECT_EQ(game.picture(111).phase, 4 * first.back() + frame);
    }
    swim(game, wayOut(3));
    undo(game);
    run(game, 300);
    EXPECT_EQ(colours(game), first);
    const int due = field(0, "uz");
    save(game);
    game.restart();
    // The restart draws the colours anew; with 109 crystals and six colours, the same result by
    // chance is practically impossible.
    EXPECT_NE(colours(game), first);
    game.load();
    game.cycle();
    EXPECT_EQ(colours(game), first);
    // The time of the next talk has to come back with the save as well, not only the colours.
    EXPECT_EQ(field(0, "uz"), due);
}

// ---- chest

using chest_level = Scenes;

// Attempt 1000 must skip the opening altogether and go straight to the talks that recur.
TEST_F(chest_level, remarks) {
    expectScenes({
        {.lines = {she("tru-m-oznamit"), he("tru-v-stacit"), she("tru-m-zpochybnit"), he("tru-v-nejspis")}},
        {.attempt = 1000,
         .cycles = 20000,
         .lines = {she("tru-m-truhla"), he("tru-v-truhla")},
         .never = {"tru-m-oznamit", "ob-"},
         .again = {"tru-m-truhla", "tru-v-truhla"}},
        {.cycles = 30000,
         .lines = {she("tru-m-vzit"), he("tru-v-vzit"), he("tru-v-zrak"), she("tru-m-trpyt")},
         .again = {"tru-m-vzit", "tru-v-vzit", "tru-v-zrak", "tru-m-trpyt"}},
    });
}

// Twelve seeds are used because the opening is drawn by chance.
TEST_F(chest_level, one_of_two_openings_is_planned_before_the_first_cycle) {
    std::set<std::string> firstLines;
    for (unsigned seed = 0; seed < 12; ++seed) {
        calls.clear();
        Game game = open(seed);
        // No cycle has been played yet, so the plan must already have been made while the level
        // was opened.
        EXPECT_TRUE(game.game_isPlanning());
        ASSERT_TRUE(runUntilSaid(game, "tru-m-oznamit", 500));
        firstLines.insert(said().front().line);
        // Three lines can follow the same purpose in the openings, and exactly one of them may be
        // heard.
        EXPECT_EQ(timesSaid("tru-v-poklad") + timesSaid("tru-v-gral") + timesSaid("tru-v-vkupe"), 1);
        // The two lines belong together: either both are spoken or neither is.
        EXPECT_EQ(timesSaid("tru-m-co"), timesSaid("tru-v-nasly"));
    }
    // Both first lines must turn up among the seeds, and no other.
    EXPECT_EQ(firstLines, (std::set<std::string>{"tru-v-nasly", "tru-v-vkupe"}));
}

TEST_F(chest_level, no_topic_comes_twice_running_even_after_an_undo_or_a_load) {
    // The high attempt number avoids the opening, so that only the recurring topics are planned.
    Game game = open(7, 1000);
    swim(game, wayOut(1));
    const int stored = field(0, "posl");
    EXPECT_NE(stored, 2);
    save(game);
    // Even rounds return to the save, odd ones make a move and take it back, so the memory of the
    // last topic is tested against both.
    for (int round = 0; round < 20; ++round) {
        if (round % 2 == 0) {
            game.load();
        } else {
            swim(game, "D");
            undo(game);
        }
        const int last = field(0, "posl");
        // Only a load has a known value to return to; after an undo it is enough that the next
        // topic differs from the one then stored.
        if (round % 2 == 0) {
            EXPECT_EQ(last, stored);
        }
        // Drops the current talk so that a new topic has to be drawn right away.
        game.game_killPlan();
        EXPECT_TRUE(runUntil(game, [&] { return game.game_isPlanning(); }));
        EXPECT_NE(field(0, "posl"), last);
    }
}

// One arm leads from 3 over 0 and 1 to 2, the other from 3 over 4 to 5.
TEST_F(chest_level, the_sparkle_of_the_ring_wanders_along_two_arms_from_its_rest) {
    constexpr int RING = 21;
    Game game = open();
    ASSERT_EQ(game.picture(RING).phase, 3);
    std::set<std::string> steps;
    for (int cycle = 0; cycle < 2000; ++cycle) {
        // A step is written as two digits, the picture before the cycle and the one after it: "34"
        // means from 3 to 4.
        const std::string from = std::to_string(game.picture(RING).phase);
        game.cycle();
        steps.insert(from + std::to_string(game.picture(RING).phase));
    }
    // The sparkle may pause at the rest and at both ends, as "33", "22" and "55" show. "00", "11"
    // and "44" are missing, so it must never stop on the way.
    EXPECT_EQ(steps,
              (std::set<std::string>{"33", "30", "03", "01", "10", "12", "21", "22", "34", "43", "45", "54", "55"}));
}

TEST_F(chest_level, a_crown_flashes_long_or_short) {
    constexpr int CROWN = 23;
    Game game = open();
    std::set<std::string> flashes;
    for (int i = 0; i < 20; ++i) {
        ASSERT_TRUE(runUntil(game, [&] { return field(CROWN, "blesk") != 0; }));
        std::string phases;
        // The condition doubles as a recorder: each check appends the current picture, including
        // the check that finds the flash over.
        runUntil(game, [&] {
            phases += std::to_string(game.picture(CROWN).phase);
            return field(CROWN, "blesk") == 0;
        });
        flashes.insert(phases);
    }
    // Twenty flashes must bring both forms, eight pictures long and six pictures long, and no
    // third.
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
                   she("kni-m-cetky"), she("kni-m-kramy"), she("kni-m-svicny")},
         .again = {"kni-"}},
        {.places = {{8, 22, 16}},
         .cycles = 8000,
         .lines = {he("kni-v-vypni"), she("kni-m-mise")},
         .never = {"kni-m-hrncirstvi"},
         .again = {"kni-v-vypni", "kni-m-mise"}},
    });
}

TEST_F(alibaba_level, the_climb_of_the_big_fish_is_saved_and_undone) {
    Game game = open();
    swim(game, wayOut(100));
    ASSERT_EQ(field(0, "zakaz"), 1);
    save(game);
    // Takes back every move. The limit of 100 keeps the loop from running forever should an undo
    // fail to shorten the list.
    for (int i = 0; i < 100 && !game.moves().empty(); ++i) undo(game);
    EXPECT_EQ(field(0, "zakaz"), 0);
    game.load();
    // The undos left a 0 behind, so this 1 must come from the save.
    EXPECT_EQ(field(0, "zakaz"), 1);
}

// She leaves while his line still holds him; he must be released all the same once it is over.
TEST_F(alibaba_level, the_big_fish_is_free_when_she_leaves_during_his_complaint) {
    Game game = open();
    put(game, {running->small->index, 7, 0});
    ASSERT_TRUE(runUntilSaid(game, "kni-v-vypni", 5000));
    // Confirms that he really is held at this moment, without which being free afterwards would
    // prove nothing.
    ASSERT_EQ(running->big->getAction(), "busy");
    game.press('u');
    ASSERT_TRUE(runUntil(
        game, [&] { return running->small->isOut(); }, 30));
    ASSERT_TRUE(runUntilQuiet(game));
    ASSERT_NE(running->big->getAction(), "busy");
    // Being no longer busy is not enough: he must also obey, and his new cell shows that he moved.
    swim(game, "R");
    EXPECT_EQ(running->big->getLoc(), (Cell{6, 25}));
}

// Each treasure is driven by a counter of its own. Setting it to the start of a flash lets the
// pictures be read cycle by cycle without waiting for chance.
TEST_F(alibaba_level, treasures_show_their_pictures_in_order) {
    struct Case {
        int model;
        const char* counter;
        int from;
        std::string phases;
    };
    constexpr int GEM = 1, RING = 25, CRYSTAL = 44;
    for (const auto& [index, counter, from, phases] : {Case{GEM, "co", 1, "1233210"},
                                                       {GEM, "co", 8, "45540"},
                                                       {RING, "stav", 8, "1222100"},
                                                       {CRYSTAL, "glob1", 1, "233210"}}) {
        Game game = open();
        // The resting picture has to be read before the counter is changed, as the pictures are
        // recorded relative to it.
        const int rest = model(index)->afaze;
        field(index, counter) = from;
        std::string shown;
        while (shown.size() < phases.size()) {
            game.cycle();
            // With a rest at 8, picture 10 is recorded as 2, so the expected strings hold for
            // whichever picture the treasure rests in.
            shown += std::to_string(game.picture(index).phase - rest);
        }
        EXPECT_EQ(shown, phases) << counter;
    }
}

// ---- cave

using cave_level = Scenes;

constexpr int BAT = 1, CAVE_SMALL = 2, CAVE_BIG = 3, POLE = 4, RED_CREATURE = 8, LIFTED_VASE = 11;

// The big fish at column 3, row 15 complains of the narrow place, but not when the vase has been
// put at column 7, row 19 as well. The remark about the vase needs her move to the right.
TEST_F(cave_level, remarks) {
    expectScenes({
        {.cycles = 4000, .lines = {he("jes-v-gral")}, .never = {"jes-m-takvidis", "jes-v-nechut", "jes-v-uzke"}},
        {.places = {{CAVE_SMALL, 21, 19}}, .cycles = 8000, .lines = {she("jes-m-netopyr"), he("jes-v-tojo")}},
        {.places = {{CAVE_SMALL, 21, 22}},
         .cycles = 8000,
         .lines = {she("jes-m-netopyr0"), he("jes-v-netopyr"), she("jes-m-netopyr")},
         .never = {"jes-v-tojo"}},
        {.places = {{CAVE_SMALL, 15, 23}}, .lines = {she("jes-m-tvor")}, .never = {"jes-v-nestezuj"}},
        {.places = {{CAVE_BIG, 3, 15}}, .lines = {he("jes-v-uzke")}},
        {.moves = "r", .places = {{LIFTED_VASE, 7, 19}}, .lines = {she("jes-m-ryba"), he("jes-v-kamen")}},
        {.places = {{LIFTED_VASE, 7, 19}, {CAVE_BIG, 3, 15}}, .never = {"jes-v-uzke", "jes-m-ryba"}},
        {.places = {{CAVE_BIG, 22, 22}}, .cycles = 4000, .lines = {she("jes-m-takvidis")}},
        {.places = {{CAVE_SMALL, 22, 7}},
         .cycles = 3000,
         .lines = {she("jes-m-potvora"), he("jes-v-potvora"), he("jes-v-nechut")}},
    });
    expectRemembered({.places = {{CAVE_BIG, 3, 15}}, .lines = {he("jes-v-uzke")}});
}

TEST_F(cave_level, the_bat_lifts_pole_and_vase_for_seven_cycles_and_only_while_they_lie_on_it) {
    Game game = open();
    const auto lifts = [&] {
        // Starts a beat of the wings at a known point, so that all twelve cycles can be predicted.
        field(BAT, "kridla") = -2;
        std::string shown;
        for (int cycle = 0; cycle < 12; ++cycle) {
            game.cycle();
            // Two neighbouring pictures of the bat share one height, so half the number gives 0
            // for down and 1 for lifted.
            shown += std::to_string(game.picture(BAT).phase / 2);
            // Pole and vase must follow in the very same cycle, otherwise they would seem to float
            // above the bat or sink into it.
            for (const int load : {POLE, LIFTED_VASE}) EXPECT_EQ(game.picture(load).phase, game.picture(BAT).phase / 2);
        }
        return shown;
    };
    // Two cycles down, seven lifted and three down again.
    EXPECT_EQ(lifts(), "001111111000");
    // With the vase gone from its place the same start leads to no lift at all, and the pole stays
    // down too.
    put(game, {LIFTED_VASE, 7, 19});
    EXPECT_EQ(lifts(), "000000000000");
}

TEST_F(cave_level, the_red_creature_is_startled_for_a_while_after_a_fall) {
    Game game = open();
    // The pictures go in threes, and the first of each three is the calm one.
    const auto isStartled = [&] { return game.picture(RED_CREATURE).phase % 3 != 0; };
    EXPECT_FALSE(runUntil(game, isStartled, 100));
    put(game, {RED_CREATURE, 4, 19});
    ASSERT_TRUE(runUntil(game, isStartled, 10));
    // The fright has to hold for these 29 cycles and then end within the next 110, since its
    // length is not fixed.
    EXPECT_FALSE(runUntil(game, std::not_fn(isStartled), 29));
    EXPECT_TRUE(runUntil(game, std::not_fn(isStartled), 110));
}

// ---- grail

using grail_level = Scenes;

constexpr int HOLY_GRAIL = 1, HALO = 2, GRAIL_SMALL = 14;

// Attempt 7 brings both talks about the grail, attempt 8 only the first and attempt 9 only the
// second. The halo counts as moved to another grail at column 5, row 3, but not one column
// further.
TEST_F(grail_level, remarks) {
    const Place atBorder{GRAIL_SMALL, 0, 33}, onAnotherGrail{HALO, 5, 3};
    expectScenes({
        {.attempt = 7,
         .cycles = 9000,
         .lines = {she("gr-m-gral"), he("gr-v-jiste"), she("gr-m-zare"), he("gr-v-nic"), she("gr-m-svaty0"),
                   he("gr-v-vsechny0"), he("gr-v-tuseni"), she("gr-m-tuseni")},
         .never = {"gr-m-vsechny", "gr-v-skoro"}},
        {.attempt = 8, .lines = {she("gr-m-gral")}, .never = {"gr-m-svaty0"}},
        {.attempt = 9, .lines = {she("gr-m-svaty0")}, .never = {"gr-m-gral"}},
        {.places = {atBorder}, .lines = {she("cil-m-"), she("gr-m-svaty1"), he("gr-v-vsechny1"), she("gr-m-jensvaty")}},
        {.places = {atBorder, onAnotherGrail},
         .cycles = 5000,
         .lines = {she("cil-m-"), she("gr-m-vsechny1"), she("gr-m-vsechny0")},
         .never = {"gr-m-svaty1", "gr-v-tuseni"}},
        {.places = {{HALO, 6, 3}}, .never = {"gr-m-vsechny0"}},
    });
    expectRemembered({.places = {onAnotherGrail}, .lines = {she("gr-m-vsechny0")}});
}

TEST_F(grail_level, he_counts_down_the_last_grails) {
    Game game = open();
    // Counts the bodies that have to leave the room and have not done so yet.
    const auto left = [&] {
        return std::ranges::count_if(game.room().bodies(), [](const Body& b) { return b.goal == Goal::out && !b.out; });
    };
    const std::string moves = wayOut();
    // Kept outside the loop, so that each stage goes on from the move where the last one stopped.
    size_t made = 0;
    // The calls are never cleared here, so the counts add up: the second 1 for the first line
    // means that it was not repeated when one grail was left.
    for (const auto& [grails, fewLeft, oneLeft] : {std::tuple{4, 0, 0}, {2, 1, 0}, {1, 1, 1}}) {
        while (left() > grails) swim(game, {moves.at(made++)});
        // The loop above stops at or below the wanted number; this catches two grails leaving in
        // one move.
        ASSERT_EQ(left(), grails);
        run(game, 1500);
        EXPECT_EQ(timesSaid("gr-v-skoro0"), fewLeft) << grails;
        EXPECT_EQ(timesSaid("gr-v-skoro1"), oneLeft) << grails;
    }
}

// All along the way out, on which the halo passes from grail to grail.
TEST_F(grail_level, on_the_terminal_the_grails_alone_are_yellow_and_the_one_under_the_halo_is_far_paler) {
    Game game = open();
    RoomView view(game, pictures);
    const Room& room = game.room();
    // Filled by every look along the way, so at the end they cover all positions and not just the
    // last.
    std::set<int> marked, haloed;
    const auto look = [&] {
        // One character shows two rows of the room, hence half the height.
        Canvas canvas(room.width(), room.height() / 2);
        view.draw(canvas, 0, canvas.height(), GRAIL_SMALL);
        const auto colourAt = [&](int x, int y) {
            const Canvas::Glyph& glyph = canvas.at(x, y / 2);
            return glyph.letter == U'▀' && y % 2 == 0 ? glyph.ink : glyph.paper;
        };
        const Body& halo = room.body(HALO);
        std::vector<Colour> plain, glowing;
        for (int y = 0; y < room.height(); ++y)
            for (int x = 0; x < room.width(); ++x) {
                const int index = room.at(x, y);
                if (index < 0 || room.body(index).isFish()) continue;
                const Body& body = room.body(index);
                const Colour seen = colourAt(x, y);
                // A grail is recognised by its size of two by two, and it wears the halo if that
                // lies in the same column one row higher.
                const bool isGrail = body.w == 2 && body.h == 2, wearsHalo = body.x == halo.x && body.y == halo.y + 1;
                ASSERT_EQ(isPlainlyYellow(seen), isGrail) << "model " << index;
                if (!isGrail) continue;
                marked.insert(index);
                if (wearsHalo) haloed.insert(index);
                (wearsHalo ? glowing : plain).push_back(seen);
            }
        // Compares each cell under the halo with each plain one. Blue counts with its sign,
        // because a paler yellow has more blue: a loss of blue lowers the sum instead of raising
        // it.
        for (const Colour a : glowing)
            for (const Colour b : plain)
                ASSERT_GE(std::abs(a.red - b.red) + std::abs(a.green - b.green) + a.blue - b.blue, 120);
    };
    // An assertion inside the lambda leaves only the lambda, so the failure has to be passed on
    // here to stop the test.
    ASSERT_NO_FATAL_FAILURE(look());
    EXPECT_EQ(marked.size(), 25u);
    EXPECT_EQ(haloed, std::set{HOLY_GRAIL});
    for (const char move : wayOut()) {
        swim(game, {move});
        ASSERT_NO_FATAL_FAILURE(look()) << "after move " << game.moves().size();
    }
    // Proves that the halo really changed grails on the way, so the comparison was not made on the
    // first one alone.
    EXPECT_GT(haloed.size(), 1u);
}

}  // namespace
