// The levels of Coral Reef.
#include <set>

#include "tests/look.h"
#include "tests/scenes.h"

namespace {

// ---- corals

using corals_level = Scenes;

// Plays eight levels headlessly and checks what their scripts make the actors say and do. A test
// opens a game, moves bodies or swims a few moves to set up a situation, runs some cycles, and
// then reads the spoken lines, the script fields and the poses held in afaze. Tables of scenes
// cover the remarks, while separate tests cover timing, undo, loading and animation. The log in
// calls belongs to the fixture, so tests clear it once the set-up is over and count from there.
// Many expectations are exact cycle counts or phase strings, so a change in a script's timing
// shows up here.
TEST_F(corals_level, remarks) {
    constexpr int CRAB = 5, SMALL = 6, BIG = 7;
    expectScenes({
        {.cycles = 200, .lines = {she("re-m-libi")}, .never = {"re-k-", "re-v-ocel", "re-m-ahoj"}},
        {.places = {{BIG, 14, 20}}, .cycles = 200, .lines = {he("re-v-ocel")}},
        {.places = {{SMALL, 3, 5}},
         .cycles = 6000,
         .lines = {she("re-m-ahoj"), she("re-m-uzitecny"), he("re-v-")},
         .again = {"re-m-ahoj", "re-m-uzitecny", "re-v-obejit", "re-v-nech", "re-v-nervozni"}},
        {.places = {{BIG, 2, 5}}, .cycles = 1000, .lines = {by(CRAB, "re-k-budi")}, .again = {"re-k-budi"}},
        {.places = {{SMALL, 3, 5}}, .cycles = 9000, .lines = {she("re-m-rozveselit"), he("re-v-nevsimej")}},
        {.places = {{CRAB, 4, 6}}, .cycles = 200, .lines = {by(CRAB, "re-k-au")}},
    });
}

TEST_F(corals_level, the_steel_remark_is_remembered) {
    expectRemembered({.places = {{7, 14, 20}}, .cycles = 200, .lines = {he("re-v-ocel")}});
}

TEST_F(corals_level, the_crab_protests_at_a_push) {
    Game game = open();
    run(game, 60);
    // The opening talk has to be over before the push, so that the ten cycles allowed below
    // measure the crab's answer and not a wait for its turn to speak.
    runUntilQuiet(game);
    swim(game, "ULL");
    EXPECT_TRUE(runUntilSaid(game, "re-k-nesahej", 10));
}

TEST_F(corals_level, the_cylinder_sinks_at_the_start_and_lifting_it_is_noticed) {
    constexpr int CYLINDER = 3;
    Game game = open();
    // The cylinder first has to reach row 16 by itself. The counter is still 0 then, which shows
    // that sinking does not count as lifting; the moves that follow bring it to 1.
    ASSERT_TRUE(runUntil(
        game, [&] { return game.model_getLoc(CYLINDER).y == 16; }, 100));
    EXPECT_EQ(field(0, "zvednout"), 0);
    game.game_planAction([](int) { return false; });  // no remark gets a word in
    swim(game, wayOut(70));
    EXPECT_EQ(field(0, "zvednout"), 1);
}

TEST_F(corals_level, the_crab_wakes_when_a_fish_lingers_and_dozes_off_when_left_alone) {
    constexpr int CRAB = 5, BIG = 7;
    Game game = open();
    // This is a reference, so the conditions below read the current value after each cycle without
    // looking the field up again.
    const Value& spi = field(CRAB, "spi");
    EXPECT_FALSE(runUntil(
        game, [&] { return spi != 0 || model(CRAB)->afaze != 0; }, 300));
    field(0, "bud") = field(0, "rozhovor") = field(0, "veselit") = 1;
    put(game, {BIG, 2, 5});
    ASSERT_TRUE(runUntil(
        game, [&] { return spi > 0; }, 30));
    // The wait above ends as soon as spi turns positive, so this exact value pins the moment of
    // waking. At the end the same counter must be -14 or lower, a fall of at least 36 after the
    // big fish has gone.
    EXPECT_EQ(field(0, "pobliz"), 22);

    put(game, {BIG, 15, 5});
    calls.clear();
    // Starting again from 0 ties the later reading to this stretch alone. To pass 700 within 95
    // cycles the field has to grow by more than 7 a cycle on average, yet no remark may come of it
    // while spi is not 0.
    field(0, "uvod") = 0;
    EXPECT_FALSE(runUntil(
        game, [&] { return spi == 0; }, 95));
    EXPECT_EQ(timesSaid("re-"), 0) << "the corals are admired only while it sleeps";
    EXPECT_GT(field(0, "uvod"), 700);
    ASSERT_TRUE(runUntil(game, [&] { return spi == 0; }));
    EXPECT_LE(field(0, "pobliz"), -14);
}

// ---- labyrinth

using labyrinth_level = Scenes;

TEST_F(labyrinth_level, remarks) {
    constexpr int CORAL = 1, SMALL = 4, BIG = 5;
    // A line under never in one scene is often the line that a later scene provokes, which shows
    // that the new position brings it on and not the passing of time. The first scene uses attempt
    // 3 because the joke bl-m-funkce can still come in attempts 1 and 2.
    expectScenes({
        {.attempt = 3, .cycles = 300, .never = {"bl-m-funkce", "bl-m-koral", "bl-v-koral", "bl-v-proc"}},
        {.places = {{CORAL, 14, 10}, {BIG, 14, 27}},
         .cycles = 1500,
         .lines = {he("bl-v-proc"), she("bl-m-zeptej")},
         .never = {"bl-m-tvar"}},
        {.places = {{CORAL, 14, 6}, {SMALL, 2, 12}}, .cycles = 1500, .lines = {she("bl-m-tvar"), he("bl-v-pestovany")}},
    });
}

TEST_F(labyrinth_level, the_question_why_is_remembered) {
    expectRemembered({.places = {{1, 14, 6}}, .lines = {he("bl-v-proc")}});
}

TEST_F(labyrinth_level, working_the_coral_makes_them_wonder_what_it_hangs_on) {
    constexpr int CORAL = 1, SNAIL = 2;
    Game game = open();
    put(game, {SNAIL, 12, 33});
    // The coral is put back at the same place every 6 cycles, so 200 rounds keep it moving for
    // 1200 cycles. The remarks must still come once and not once a drop.
    for (int drop = 0; drop < 200; ++drop) {
        put(game, {CORAL, 18, 13});
        run(game, 6);
    }
    EXPECT_EQ(timesSaid("bl-v-nevim"), 1);
    // The two lines are alternatives: the sum demands that exactly one of them is said, whichever
    // the draw picks.
    EXPECT_EQ(timesSaid("bl-m-koral0") + timesSaid("bl-v-koral1"), 1);
    EXPECT_EQ(timesSaid("bl-m-visi"), 1);
}

TEST_F(labyrinth_level, the_rhyme_waits_until_she_looks_at_the_snail_which_answers_each_verse) {
    constexpr int SNAIL = 2, SMALL = 4;
    Game game = open();
    run(game, 1200);
    // After 1200 cycles the counter still stands at 30. It goes down to 10 within 100 cycles once
    // she has been moved and turned, so time alone does not start the rhyme.
    EXPECT_EQ(field(0, "rikanka"), 30);
    put(game, {SMALL, 34, 27});
    game.model_change_turnSide(SMALL);
    run(game, 100);
    EXPECT_EQ(field(0, "rikanka"), 10);

    calls.clear();
    put(game, {SMALL, 25, 29});
    std::string phases = "0";
    for (int cycle = 0; cycle < 600; ++cycle) {
        game.cycle();
        // A phase is added only when it differs from the last one noted, so 0 0 1 1 2 is kept as
        // 012. The string starts with 0, so a snail still at rest adds nothing. The comparison
        // relies on phases of a single digit.
        if (const std::string phase = model(SNAIL)->afaze.toText(); !phases.ends_with(phase)) phases += phase;
    }
    // Three verses give three rounds of 0 1 2 1, and the last 0 is the snail back at rest.
    EXPECT_EQ(phases, "0121012101210");
    std::string talk;
    // Cutting off the three characters of the level prefix turns bl-m-snecku0 into m-snecku0.
    // Joining the lines in the order heard checks that verses and answers alternate, which
    // counting them would not.
    for (const Said& heard : said())
        if (heard.line.starts_with("bl-")) talk += heard.line.substr(3) + " ";
    EXPECT_EQ(talk, "m-snecku0 v-dost0 m-snecku1 v-dost1 m-snecku2 v-dost2 ");
}

TEST_F(labyrinth_level, the_snail_withdraws_when_the_rhyme_is_cut_short) {
    constexpr int SNAIL = 2, SMALL = 4;
    Game game = open();
    game.model_change_turnSide(SMALL);
    // Setting the counter to 0 brings the rhyme on at once instead of waiting for it to run down.
    field(0, "rikanka") = 0;
    ASSERT_TRUE(runUntil(game, [&] { return model(SNAIL)->afaze == 2; }));
    // The plan is dropped while the snail is in phase 2. It must come back to 0 within 20 cycles
    // all the same, so its return may not depend on steps that were still waiting in the plan.
    game.game_killPlan();
    run(game, 20);
    EXPECT_EQ(model(SNAIL)->afaze, 0);
}

TEST_F(labyrinth_level, the_credits_joke_comes_only_in_some_of_the_first_two_attempts) {
    constexpr int GAMES = 12;
    for (const int attempt : {1, 2, 3}) {
        int jokes = 0;
        // Twelve fixed seeds make the chance repeatable. The sum counts games with the joke: for
        // attempts 1 and 2 it must lie between 1 and 11, and for attempt 3 it must be 0.
        for (unsigned seed = 1; seed <= GAMES; ++seed) {
            Game game = open(seed, attempt);
            calls.clear();
            jokes += runUntilSaid(game, "bl-m-funkce", 200);
        }
        EXPECT_EQ(jokes > 0, attempt < 3) << attempt;
        EXPECT_LT(jokes, GAMES) << attempt;
    }
}

// ---- imprisoned

using imprisoned_level = Scenes;

TEST_F(imprisoned_level, remarks) {
    constexpr int CYLINDER = 6, ANEMONE = 8, SMALL = 21, BIG = 22, SEAHORSE = 23;
    expectScenes({
        {.cycles = 60, .lines = {she("ncp-m-tesno")}},
        {.cycles = 3000,
         .lines = {by(SEAHORSE, "ncp-x-tik"), by(ANEMONE, "ncp-x-tup")},
         .never = {"ncp-x-ihaha", "ncp-v-sasanka", "ncp-m-nekoukej", "ncp-v-tak"},
         .again = {"ncp-x-tik", "ncp-x-tup"}},
        {.places = {{SMALL, 14, 3}}, .cycles = 100, .lines = {he("ncp-v-sasanka")}},
        {.places = {{BIG, 4, 29}}, .cycles = 200, .lines = {he("ncp-v-neprojedu")}},
        {.places = {{CYLINDER, 3, 34}}, .cycles = 200, .lines = {he("ncp-v-tak"), she("ncp-m-muzes")}},
        {.cycles = 3000, .lines = {she("ncp-m-barvy")}},
    });
}

TEST_F(imprisoned_level, the_cylinder_in_the_pit_is_remembered) {
    expectRemembered({.places = {{6, 3, 34}}, .cycles = 100, .lines = {he("ncp-v-tak")}});
}

TEST_F(imprisoned_level, only_the_big_corals_are_talked_of_when_they_move) {
    constexpr int WHITE_CORAL = 3, SMALL_CORAL = 19;
    Game game = open();
    // One coral is dropped 300 times, 6 cycles apart, which leaves 1800 cycles for a remark. The
    // result is the total since the game was opened, not the number for this coral.
    const auto keepDropping = [&](int coral, int x, int y) {
        for (int drop = 0; drop < 300; ++drop) {
            put(game, {coral, x, y});
            run(game, 6);
        }
        return timesSaid("ncp-m-tvrdy") + timesSaid("ncp-m-koraly");
    };
    // The small coral has to go first: the count is never cleared, so a remark on the white one
    // would spoil the 0 expected here.
    EXPECT_EQ(keepDropping(SMALL_CORAL, 14, 2), 0);
    EXPECT_EQ(keepDropping(WHITE_CORAL, 8, 14), 1);
}

TEST_F(imprisoned_level, the_seahorse_answers_a_smile_with_three_winks_and_a_stare) {
    constexpr int SMALL = 21, SEAHORSE = 23;
    Game game = open();
    run(game, 60);
    runUntilQuiet(game);
    put(game, {SMALL, 35, 19});
    swim(game, "r");
    // State 8 marks the start of the answer. Recording from that cycle on is what makes the exact
    // string below possible.
    ASSERT_TRUE(runUntil(
        game, [&] { return field(SEAHORSE, "stav") == 8; }, 20));
    calls.clear();
    std::string phases;
    for (int cycle = 0; cycle < 35; ++cycle) {
        game.cycle();
        phases += model(SEAHORSE)->afaze.toText();
    }
    // The 35 cycles divide into 10 of rest, three winks of 2120 making 12, another 12 of rest, and
    // the first cycle of the stare in phase 3.
    EXPECT_EQ(phases, std::string(10, '0') + "212021202120" + std::string(12, '0') + "3");
    run(game, 300);
    EXPECT_EQ(timesSaid("ncp-m-nekoukej"), 1);
    EXPECT_EQ(timesSaid("ncp-x-tik"), 3) << "it does not blink while she watches";
}

TEST_F(imprisoned_level, the_seahorse_neighs_once_in_a_fall) {
    constexpr int STEEL_L = 5, SEAHORSE = 23;
    Game game = open();
    put(game, {STEEL_L, 40, 22});
    ASSERT_TRUE(runUntilSaid(game, "ncp-x-ihaha", 20));
    EXPECT_EQ(model(SEAHORSE)->afaze, 3);
    // A further 100 cycles give time for a second neigh and for the pose to end, so the count must
    // stay at 1 and phase 3 must be over.
    run(game, 100);
    EXPECT_EQ(timesSaid("ncp-x-ihaha"), 1);
    EXPECT_NE(model(SEAHORSE)->afaze, 3);
}

TEST_F(imprisoned_level, the_anemone_closes_before_a_fish_and_the_snail_takes_long_to_settle) {
    constexpr int ANEMONE = 8, SNAIL = 10, SMALL = 21;
    Game game = open();
    put(game, {SMALL, 14, 3});
    put(game, {SNAIL, 25, 29});
    std::string blooms, snail;
    for (int cycle = 0; cycle < 120; ++cycle) {
        game.cycle();
        // The remainder drops the group of four that the phase belongs to and keeps the position
        // within it: phases 1 and 5 both give 1. Each cycle therefore adds one digit from 0 to 3.
        blooms += (model(ANEMONE)->afaze % 4).toText();
        snail += model(SNAIL)->afaze.toText();
    }
    EXPECT_TRUE(blooms.starts_with(std::string(24, '0'))) << blooms;
    // The anemone spends exactly three cycles in position 1 with 0 on both sides. Positions 2 and
    // 3 may not turn up at all in the 120 cycles.
    EXPECT_NE(blooms.find("01110"), std::string::npos) << blooms;
    EXPECT_EQ(blooms.find_first_of("23"), std::string::npos) << blooms;
    // One digit is one cycle: 3 and 1 pass in a cycle each, then the snail stays 21 cycles in
    // phase 2 and four in phase 1 before it rests at 0.
    EXPECT_NE(snail.find("031" + std::string(21, '2') + "11110"), std::string::npos) << snail;
}

// ---- society

using society_level = Scenes;

TEST_F(society_level, remarks) {
    constexpr int SMALL = 1, COLUMN = 3, SNAIL = 11, CRAB1 = 12;
    // The last scene repeats the column's place without moving the snail under it, and the
    // complaints must stay away. It is the snail and the column together that bring them on.
    expectScenes({
        {.cycles = 2000,
         .lines = {by(CRAB1, "mik-x-stebet"), he("mik-v-ticho")},
         .never = {"mik-v-ticho2", "mik-m-proc", "mik-m-konik"},
         .again = {"mik-x-stebet", "mik-v-ticho"}},
        {.cycles = 30000, .lines = {he("mik-v-ticho2")}, .again = {"mik-v-ticho2"}},
        {.places = {{SMALL, 20, 3}},
         .cycles = 3000,
         .lines = {she("mik-m-proc"), he("mik-v-videt")},
         .never = {"mik-m-konik"}},
        {.places = {{SMALL, 19, 3}}, .cycles = 3000, .lines = {she("mik-m-konik")}},
        {.places = {{SNAIL, 7, 12}, {COLUMN, 7, 9}}, .cycles = 20, .lines = {he("mik-v-")}},
        {.places = {{COLUMN, 7, 9}}, .cycles = 100, .never = {"mik-v-sakra", "mik-v-projet"}},
    });
}

TEST_F(society_level, the_stuck_column_is_remembered) {
    // He is put out of the way of the crab that the column has held up.
    expectRemembered({.places = {{2, 10, 8}, {11, 7, 12}, {3, 7, 9}}, .cycles = 20, .lines = {he("mik-v-")}});
}

TEST_F(society_level, silenced_crabs_begin_again_whatever_becomes_of_the_plan) {
    constexpr int CRAB1 = 12;
    // The four ways in which a plan can end. Each gets a game of its own, so what one fate leaves
    // behind cannot help the next.
    const std::map<std::string, std::function<void(Game&)>> fates = {
        {"carried out", [&](Game& game) { runUntilQuiet(game); }},
        {"dropped", dropPlan},
        {"undone", [](Game& game) { swim(game, "UD"), undo(game), undo(game); }},
        {"saved and loaded", saveAndLoad},
    };
    for (const auto& [name, fate] : fates) {
        SCOPED_TRACE(name);
        Game game = open();
        swim(game, wayOut(1));
        // The value 0 means that the crab has been silenced. The ten quiet cycles after it prove
        // that the silence holds until the plan meets its fate.
        ASSERT_TRUE(runUntil(game, [&] { return field(CRAB1, "drzej") == 0; }));
        calls.clear();
        run(game, 10);
        EXPECT_EQ(timesSaid("mik-x-stebet"), 0);
        fate(game);
        run(game, 2);
        // All four crabs must have a positive value again two cycles after the plan is gone. One
        // left at 0 would mean that it still waits for a plan that no longer exists.
        for (const int crab : {8, 9, 10, CRAB1}) EXPECT_TRUE(field(crab, "drzej") > 0) << crab;
        EXPECT_TRUE(runUntilSaid(game, "mik-x-stebet"));
    }
}

// ---- creatures

using creatures_level = Scenes;

TEST_F(creatures_level, remarks) {
    constexpr int OCTOPUS = 2, BIG = 18;
    // The second and third scenes move nothing and differ in seed and attempt, which is enough to
    // get a different opening talk.
    expectScenes({
        {.cycles = 500,
         .lines = {by(OCTOPUS, "kor-chob-psi"), by(OCTOPUS, "kor-chob-chro"), by(OCTOPUS, "kor-chob-tca")},
         .never = {"kor-room-music", "kor-m-pokud"},
         .again = {"kor-chob-"}},
        {.seed = 1, .lines = {he("kor-v-podivej"), she("kor-m-vzdyt"), he("kor-v-treba")}},
        {.attempt = 1001, .lines = {she("kor-m-podivej"), he("kor-v-spitu"), he("kor-v-nicje"), she("kor-m-pokud")}},
        {.places = {{BIG, 30, 5}}, .lines = {he("kor-v-odsud"), she("kor-m-budesmuset")}, .never = {"kor-m-neniono"}},
        {.places = {{OCTOPUS, 18, 17}}, .lines = {by(0, "kor-room-music"), he("kor-v-")}},
    });
}

TEST_F(creatures_level, the_way_to_the_steel_is_remembered) {
    expectRemembered({.places = {{18, 30, 5}}, .lines = {he("kor-v-odsud")}});
}

TEST_F(creatures_level, only_an_anemone_in_a_hole_is_regretted) {
    constexpr int LAST_ANEMONE = 8, SNAIL = 10, BIG = 18;
    Game game = open();
    put(game, {BIG, 30, 5});
    ASSERT_TRUE(runUntilSaid(game, "kor-m-budesmuset"));
    run(game, 100);
    // The snail is tried in a hole before the anemone. In the reverse order the regret would
    // already have been said, and the silence would prove nothing about snails.
    put(game, {SNAIL, 10, 6});
    EXPECT_FALSE(runUntilSaid(game, "kor-m-neniono", 300));
    put(game, {LAST_ANEMONE, 22, 4});
    EXPECT_TRUE(runUntilSaid(game, "kor-m-neniono", 300));
    EXPECT_TRUE(runUntilSaid(game, "kor-m-tudiru", 300));
}

TEST_F(creatures_level, each_remark_on_corals_is_made_once) {
    Game game = open();
    for (int draw = 0; draw < 60; ++draw) {
        // The counter at 0 calls for the next remark at once, and waiting for quiet lets it finish
        // before the next draw. With 60 draws for six lines, a line that could repeat would be
        // likely to show a count above 1.
        field(0, "qhlaska") = 0;
        game.cycle();
        runUntilQuiet(game);
    }
    for (const char* line :
         {"kor-m-dusi", "kor-m-pocit", "kor-m-bizarni", "kor-v-bermudy", "kor-v-inteligentni", "kor-v-jedovate"})
        EXPECT_EQ(timesSaid(line), 1) << line;
}

TEST_F(creatures_level, all_dance_to_the_whole_tune_and_the_intro_is_lost) {
    constexpr int CRAB_ON_EDGE = 1, OCTOPUS = 2, LAST_ANEMONE = 8, CRAB = 12;
    Game game = open();
    // The intro has to be planned before the octopus is moved. Otherwise its absence at the end
    // would not show that the music drove it out.
    ASSERT_TRUE(runUntil(game, [&] { return game.game_isPlanning(); }));
    put(game, {OCTOPUS, 18, 17});
    ASSERT_TRUE(runUntilSaid(game, "kor-room-music"));
    run(game, 8);
    RoomView view(game, pictures);
    std::map<int, std::set<int>> phases;
    std::map<int, int> steps;  // that are seen, of each crab
    for (int cycle = 0; cycle < 64; ++cycle) {
        // The view is drawn before and after the same cycle, so a step counts only if the picture
        // changes on screen. A change of phase that is not drawn would not count.
        const Canvas before = look(view, game);
        game.cycle();
        const Canvas after = look(view, game);
        for (const int dancer : {CRAB_ON_EDGE, OCTOPUS, LAST_ANEMONE, CRAB})
            phases[dancer].insert(model(dancer)->afaze);
        for (int crab = 0; crab < std::ssize(game.room().bodies()); ++crab)
            if (game.picture(crab).file.find("krab") != std::string::npos)
                steps[crab] += colourOn(after, game, crab) != colourOn(before, game, crab);
    }
    // The entry for a crab is made even when nothing changed, so the size is the number of bodies
    // with a crab picture, whether they dance or not. Each must then change in at least 16 of the
    // 64 cycles, one in four.
    EXPECT_EQ(steps.size(), 6u);
    for (const auto& [crab, seen] : steps) EXPECT_GE(seen, 16) << "crab " << crab;
    phases[OCTOPUS].erase(7);  // a rare one
    EXPECT_EQ(phases[OCTOPUS], (std::set{6, 8, 9, 10}));
    EXPECT_EQ(phases[CRAB], (std::set{7, 9}));
    EXPECT_EQ(phases[CRAB_ON_EDGE], (std::set{2, 3, 4, 5}));
    EXPECT_EQ(phases[LAST_ANEMONE], (std::set{1, 2, 5, 6}));

    // The dance is over when the octopus is back at activity 0. The crab must then leave its
    // dancing phases for 0, and 300 cycles later stand in phase 1.
    ASSERT_TRUE(runUntil(game, [&] { return field(OCTOPUS, "cinnost") == 0; }));
    EXPECT_EQ(model(CRAB)->afaze, 0);
    run(game, 300);
    EXPECT_EQ(model(CRAB)->afaze, 1);
    EXPECT_EQ(timesSaid("kor-room-music"), 1);
    EXPECT_EQ(timesSaid("kor-m-podivej") + timesSaid("kor-v-podivej"), 0);
}

TEST_F(creatures_level, the_fish_weary_of_the_tune) {
    constexpr int OCTOPUS = 2;
    Game game = open();
    for (int performance = 1; performance <= 6; ++performance) {
        calls.clear();
        put(game, {OCTOPUS, 18, 17});
        run(game, 300);
        int groans = 0;
        for (const char* line :
             {"kor-m-jinou", "kor-m-neprehani", "kor-m-lezekrkem", "kor-v-lezekrkem", "kor-v-kostice"})
            groans += timesSaid(line);
        // The limit is read from the game and not fixed here. With a limit of 3, performances 1 to
        // 3 must pass without a groan and 4 to 6 must each draw at least one.
        EXPECT_EQ(groans > 0, field(0, "vydrz") < performance) << performance;
    }
}

// ---- cancan

using cancan_level = Scenes;

constexpr size_t UP_TO_THE_PUSH = 20;  // moves of the way out; the last ones push the piano

TEST_F(cancan_level, crabs_side_by_side_dance_in_step) {
    constexpr int PIANO = 6;
    Game game = open();
    // Crab 4 is moved away from the other three. It serves as the contrast: it must stay at phase
    // 5 or below, while phases from 6 up belong to the dance.
    put(game, {4, 3, 12});
    ASSERT_TRUE(runUntil(
        game, [&] { return model(1)->afaze == 9; }, 60));
    // Waiting for 9 and then for 6 lands on the first cycle of phase 6. Phase 9 and the 0 after it
    // take two cycles each, hence the limit of 4. Starting in the middle of a step would put the
    // loop below out of time.
    ASSERT_TRUE(runUntil(
        game, [&] { return model(1)->afaze == 6; }, 4));
    // Eight phases of two cycles make a round of 16 cycles.
    for (const int phase : {6, 0, 7, 0, 8, 0, 9, 0}) {
        for (const int crab : {1, 2, 3}) EXPECT_EQ(model(crab)->afaze, phase);
        EXPECT_TRUE(model(4)->afaze <= 5);
        run(game, 2);
    }
    EXPECT_TRUE(model(PIANO)->isTalking());
    EXPECT_EQ(timesSaid("kan-"), 1);
}

TEST_F(cancan_level, a_push_stops_the_tune_and_he_asks_once_in_a_silence) {
    constexpr int PIANO = 6;
    Game game = open();
    swim(game, wayOut(UP_TO_THE_PUSH));
    EXPECT_FALSE(model(PIANO)->isTalking());
    // The high value stretches the silence past the 1000 cycles watched, long enough for him to
    // ask and to show that he does not ask twice. The dance must then return within 200 more.
    field(PIANO, "vyruseni") = 1000;
    EXPECT_FALSE(runUntil(
        game, [&] { return model(1)->afaze > 5; }, 1000));
    EXPECT_EQ(timesSaid("kan-v-proc"), 1);
    EXPECT_TRUE(runUntil(
        game, [&] { return model(1)->afaze > 5; }, 200));
    EXPECT_EQ(field(running->big->index, "ptalnyni"), 0);
}

TEST_F(cancan_level, the_tune_comes_back_after_an_undo_and_a_load) {
    constexpr int PIANO = 6;
    Game game = open();
    // The piano gets two cycles to start playing, and a crab gets 30 more to reach a dancing
    // phase.
    const auto expectDance = [&] {
        run(game, 2);
        EXPECT_TRUE(model(PIANO)->isTalking());
        EXPECT_TRUE(runUntil(
            game, [&] { return model(1)->afaze > 5; }, 30));
    };
    swim(game, wayOut(2));
    undo(game);
    expectDance();
    // The moves already made are cut from the front of the way out. One of two was undone, so this
    // swims from the second move to the twentieth, which includes the push.
    swim(game, wayOut(UP_TO_THE_PUSH).substr(game.moves().size()));
    ASSERT_FALSE(model(PIANO)->isTalking());
    // Eighteen undos take the 20 moves back to 2, well before the push, so the tune has no reason
    // left to be silent.
    for (size_t step = 2; step < UP_TO_THE_PUSH; ++step) undo(game);
    expectDance();
    saveAndLoad(game);
    expectDance();

    swim(game, wayOut(UP_TO_THE_PUSH).substr(game.moves().size()));
    saveAndLoad(game);
    run(game, 2);
    EXPECT_FALSE(model(PIANO)->isTalking()) << "the player has not got over the push yet";
    EXPECT_TRUE(runUntil(
        game, [&] { return model(PIANO)->isTalking(); }, 150));
    expectDance();
}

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
    // These values bring the complaint within reach of a few moves. Capitals move him and small
    // letters her: his four moves and her first two leave her silent, and her third sets it off.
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
    put(game, {SMALL, 15, 15});
    ASSERT_TRUE(runUntil(
        game, [&] { return timesSaid("jed-x-nedam") == 3; }, 1500));
    EXPECT_TRUE(model(CLAM)->isTalking());
    // The wide opening in phase 4 must come within three cycles of the third refusal, while the
    // clam is still talking.
    EXPECT_TRUE(runUntil(
        game, [&] { return model(CLAM)->afaze == 4; }, 3));
    run(game, 1000);
    std::string pleas;
    // The last character of the line is the number of the plea. Collecting them gives both order
    // and count, and after 1000 more cycles a fourth plea would show as an extra digit.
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
    // The pearl may be caught in the middle of a glint, so it is first left to return to 0. The
    // next 1 is then certain to be the start of a new glint.
    ASSERT_TRUE(runUntil(
        game, [&] { return afaze == 0; }, 7));
    ASSERT_TRUE(runUntil(
        game, [&] { return afaze == 1; }, 60));
    // After the 1 already seen, the glint rises to 3, stays there for two cycles and falls back to
    // 0, one phase a cycle.
    for (const int phase : {2, 3, 3, 2, 1, 0}) {
        game.cycle();
        EXPECT_EQ(afaze, phase);
    }
    // The thirteenth pearl marks the limit: it must stay dark for 100 cycles in which the twelfth
    // goes on glinting.
    EXPECT_FALSE(runUntil(
        game, [&] { return model(PEARL13)->afaze != 0; }, 100));
}

// ---- turtle

struct turtle_level : Scenes {
    static constexpr int ROOM = 0, TURTLE = 1, BIG = 4, PEARL = 6, SMALL = 13;

    bool isRiding() { return field(ROOM, "natvrdo") == 1; }
    bool runUntilRide(Game& game) {
        return runUntil(
            game, [&] { return isRiding(); }, 20000);
    }
    // The flag alone is not enough. The show must also have ended and the bodies come to rest, or
    // a check or a swim that follows could meet a last move still under way.
    bool runUntilFree(Game& game) {
        return runUntil(game, [&] { return !isRiding() && !game.level_isShowing() && game.room().isAtRest(); });
    }
    // The value 1 means the small fish and anything else the big one, so the answer has a meaning
    // only once a ride has begun.
    Model* rider() { return model(field(ROOM, "tvrdaryba") == 1 ? SMALL : BIG); }
    // The target may lie in any cell that the fish covers. A body 3 wide at x = 10 covers columns
    // 10 to 12, hence the - 1 at the far end.
    bool riderHasArrived() {
        const auto [x, y] = rider()->getLoc();
        return running->isRange(field(ROOM, "tvrdex"), x, x + rider()->getW() - 1) &&
               running->isRange(field(ROOM, "tvrdey"), y, y + rider()->getH() - 1);
    }
};

TEST_F(turtle_level, remarks) {
    expectScenes({
        {.lines = {he("zel-v-zelva"), she("zel-m-fotky"), he("zel-v-zmistnosti0")}},
        {.places = {{SMALL, 0, 26}}, .lines = {she("cil-m-"), he("zel-v-ukol")}},
        {.cycles = 40000,
         .lines = {he("zel-v-tazelva"), she("zel-m-tazelva"), she("zel-m-potvora")},
         .again = {"zel-m-potvora"}},
        {.cycles = 40000, .lines = {he("zel-v-tvary")}, .again = {"zel-v-tvary"}},
    });
    expectRemembered({.lines = {he("zel-v-zelva")}});
}

TEST_F(turtle_level, a_resting_fish_is_led_away_and_the_player_cannot_steer_meanwhile) {
    for (unsigned seed = 1; seed <= 4; ++seed) {
        Game game = open(seed);
        ASSERT_TRUE(runUntilRide(game));
        calls.clear();
        // Kept now, because the checks after the ride still need to know who was led.
        const bool isHers = rider() == model(SMALL);
        run(game, 2);
        // The key pressed belongs to the other fish, the one not being led. No move may be queued
        // even for that one.
        game.press(isHers ? 'U' : 'u');
        EXPECT_EQ(game.movesToCome(), 0);
        EXPECT_TRUE(runUntil(
            game, [&] { return field(TURTLE, "stav") == 7; }, 20));
        ASSERT_TRUE(runUntilFree(game));
        EXPECT_TRUE(riderHasArrived());
        EXPECT_GE(game.moves().size(), 5u);
        // All moves recorded must be those of the led fish, so a single letter in the other case
        // fails the test.
        EXPECT_EQ(game.moves().find_first_not_of(isHers ? "udlr" : "UDLR"), std::string::npos);
        EXPECT_TRUE(runUntil(
            game, [&] { return field(TURTLE, "stav") == 4; }, 20));
        EXPECT_TRUE(runUntilSaid(game, isHers ? "zel-m-nevim" : "zel-v-nevim", 200));
        EXPECT_EQ(timesSaid(isHers ? "zel-v-coto" : "zel-m-coto"), 1);
    }
}

TEST_F(turtle_level, a_fish_that_carries_something_is_left_alone) {
    Game game = open();
    const auto [x, y] = model(SMALL)->getLoc();
    // The pearl is placed one row above her, so that it rests on her back.
    put(game, {PEARL, x + 2, y - 1});
    // The turtle gets as far as 3 in its count, and still no move in small letters may appear.
    // Moves of the big fish are allowed.
    EXPECT_TRUE(runUntil(
        game, [&] { return field(ROOM, "kolikrat") == 3; }, 5000));
    EXPECT_EQ(game.moves().find_first_of("udlr"), std::string::npos);
}

TEST_F(turtle_level, a_ride_goes_on_after_a_load_and_gives_the_fish_back) {
    Game game = open();
    ASSERT_TRUE(runUntilRide(game));
    ASSERT_TRUE(runUntil(game, [&] { return game.moves().size() == 2; }));
    save(game);
    ASSERT_TRUE(runUntilFree(game));
    // A copy is needed, because loading puts the game back to the two moves of the save. The rest
    // of the ride must then come out move for move the same.
    const std::string ride = game.moves();
    game.load();
    EXPECT_TRUE(isRiding());
    ASSERT_TRUE(runUntilFree(game));
    EXPECT_EQ(game.moves(), ride);
    // A step of the fish that was not led is refused during a ride, so its success here shows that
    // the player has control again.
    const std::string step = rider() == model(SMALL) ? "U" : "u";
    swim(game, step);
    EXPECT_EQ(game.moves(), ride + step);
}

TEST_F(turtle_level, undo_leads_back_past_a_ride_at_any_pace) {
    // In a longer pause the turtle may take a fish again.
    for (unsigned seed = 1; const int pace : {0, 1, 3, 10, 60, 140}) {
        SCOPED_TRACE(pace);
        Game game = open(seed++);
        swim(game, wayOut(3));
        ASSERT_TRUE(runUntilRide(game));
        // The seed was already raised when the game was opened, so paces 0, 3 and 60 wait 30
        // cycles and the others 200. The undo thus begins at different points of the ride.
        run(game, seed % 2 == 0 ? 30 : 200);
        for (int undos = 0; !game.moves().empty(); ++undos) {
            // The bound keeps a turtle that adds moves as fast as they are undone from holding the
            // test for ever.
            ASSERT_LT(undos, 80);
            const size_t before = game.moves().size();
            undo(game);
            run(game, pace);
            // This is checked after the pause, so moves that the turtle makes in the meantime may
            // not eat up what the undo gained.
            ASSERT_LT(game.moves().size(), before);
        }
        EXPECT_TRUE(runUntilRide(game)) << "the turtle has not given up for good";
    }
}

TEST_F(turtle_level, a_ride_ends_when_its_fish_dies) {
    Game game = open();
    ASSERT_TRUE(runUntilRide(game));
    run(game, 3);
    kill(game, rider()->index);
    run(game, 2);
    EXPECT_FALSE(isRiding() || game.level_isShowing());
}

TEST_F(turtle_level, the_turtle_shows_all_its_faces) {
    Game game = open();
    std::set<int> faces;
    const auto hasShownAll = [&] {
        // The wait can last 200000 cycles, and clearing the log at each check keeps it from piling
        // up.
        calls.clear();
        faces.insert(int(model(TURTLE)->afaze));
        return faces.size() == 46;
    };
    EXPECT_TRUE(runUntil(game, hasShownAll, 200000)) << faces.size();
    // With 46 different faces and 45 as the highest, the set is exactly 0 to 45, as long as no
    // phase is negative.
    EXPECT_EQ(*faces.rbegin(), 45);
}

}  // namespace
