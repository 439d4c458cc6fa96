// The levels of Dump.
#include "host/terminal/palette.h"
#include "tests/scenes.h"

namespace {

// ---- computer

struct computer_level : Scenes {
    // These are model numbers, used both to place models and to read their fields; the countdowns
    // belong to number 0.
    static constexpr int MONITOR = 1, STEEL = 4, PIPE = 5, BIG = 8;

    // Lets the countdowns run out and hears the talk to its end.
    void bringTalk(Game& game, std::initializer_list<const char*> countdowns) {
        // A failed ASSERT returns from this helper and not from the test that called it, so the
        // test goes on to its own checks.
        ASSERT_TRUE(runUntilQuiet(game));
        // A countdown at 1 is about to run out, which spares the test the long wait.
        for (const char* countdown : countdowns) field(0, countdown) = 1;
        game.cycle();
        // A countdown set to 1 can exceed 1 only after the level has given it a new value, so this
        // waits until each one that was set has been used. A countdown that was not set must be
        // above 1 as well.
        ASSERT_TRUE(runUntil(game, [&] { return field(0, "opocitaci1") > 1 && field(0, "opocitaci2") > 1; }));
        ASSERT_TRUE(runUntilQuiet(game));
    }
};

TEST_F(computer_level, remarks) {
    // The arrival lines belong to early attempts: they are due in attempt 2 and forbidden in
    // attempt 201. The two long talks are listed as separate scenes with equal settings, which
    // leaves open which of them comes first.
    expectScenes({
        {.attempt = 2, .cycles = 200, .lines = {she("poc-m-lezt"), he("poc-v-kam")}},
        {.attempt = 201, .cycles = 200, .never = {"poc-m-lezt", "poc-v-kam"}},
        {.cycles = 6000,
         .lines = {she("poc-m-myslis"), he("poc-v-multimed"), he("poc-v-vyresil"), she("poc-m-kcemu"),
                   he("poc-v-pssst")}},
        {.cycles = 6000,
         .lines = {he("poc-v-napad"), she("poc-m-mohlby"), he("poc-v-stahni"), she("poc-m-ukryta"),
                   she("poc-m-zezadu")}},
    });
}

TEST_F(computer_level, the_arrival_is_remembered) { expectRemembered({.lines = {she("poc-m-lezt")}}); }

TEST_F(computer_level, the_talks_alternate_across_an_undo_and_when_both_fall_due_together) {
    Game game = open();
    // This move gives the undo below something to take back.
    swim(game, "r");
    bringTalk(game, {"opocitaci1"});
    undo(game);
    run(game, 5);
    bringTalk(game, {"opocitaci2"});
    // Two talks have been brought, one on each side of the undo. One hearing of each proves that
    // the undo did not make the first talk come again.
    EXPECT_EQ(timesSaid("poc-m-myslis"), 1);
    EXPECT_EQ(timesSaid("poc-v-napad"), 1);
    // With both countdowns due in the same cycle, neither talk may swallow the other, so both
    // counts rise from 1 to 2.
    bringTalk(game, {"opocitaci1", "opocitaci2"});
    EXPECT_EQ(timesSaid("poc-m-myslis"), 2);
    EXPECT_EQ(timesSaid("poc-v-napad"), 2);
}

TEST_F(computer_level, she_calls_him_from_the_corkscrew_once_after_the_talk_about_the_data) {
    Game game = open();
    swim(game, "rrrrr");
    // At 9000 neither countdown can run out in the 1000 cycles that follow, so the check for 0
    // shows that being in the corkscrew is not enough.
    field(0, "opocitaci1") = field(0, "opocitaci2") = 9000;
    run(game, 1000);
    EXPECT_EQ(timesSaid("poc-m-vyvrtka"), 0);
    bringTalk(game, {"opocitaci1", "opocitaci2"});
    // The further 1500 cycles give the call time to come, and to come a second time, which the
    // count of 1 rules out.
    run(game, 1500);
    EXPECT_EQ(timesSaid("poc-m-vyvrtka"), 1);
}

TEST_F(computer_level, he_may_remark_on_the_monitor_when_he_faces_it) {
    int remarks = 0;
    constexpr int SEEDS = 12;
    for (int seed = 0; seed < SEEDS; ++seed) {
        calls.clear();
        // Attempt 201 is the one for which the remarks test forbids the arrival lines, so they
        // cannot get in the way here.
        Game game = open(seed, 201);
        swim(game, "L");
        field(0, "opocitaci1") = 9000;
        put(game, {BIG, 18, 13});
        run(game, 100);
        // Facing left he has not noticed the monitor yet. After the turn to the right the field
        // must be 1 for every seed, whether or not he says anything.
        EXPECT_EQ(int(field(0, "onachazeni")), 0);
        swim(game, "RR");
        run(game, 300);
        EXPECT_EQ(int(field(0, "onachazeni")), 1);
        remarks += timesSaid("poc-v-nenajde");
    }
    // The remark is left to chance: over twelve seeds it has to come at least once and fail to
    // come at least once.
    EXPECT_TRUE(remarks > 0 && remarks < SEEDS) << remarks;
}

TEST_F(computer_level, lifting_the_monitor_brings_one_complaint) {
    Game game = open(7, 201);
    run(game, 5);
    field(0, "opocitaci1") = 9000;
    put(game, {STEEL, 16, 20});
    put(game, {PIPE, 16, 17});
    // Each round puts the monitor and the fish back and lifts again. Sixty lifts give the
    // complaint plenty of chances to repeat, yet both lines may be heard just once in total.
    for (int lift = 0; lift < 60; ++lift) {
        put(game, {MONITOR, 22, 9});
        put(game, {BIG, 25, 16});
        swim(game, "U");
    }
    ASSERT_TRUE(runUntilQuiet(game));
    EXPECT_EQ(timesSaid("poc-m-kram"), 1);
    EXPECT_EQ(timesSaid("poc-v-mono"), 1);
}

// ---- noground

using noground_level = Scenes;

TEST_F(noground_level, remarks) {
    // In attempt 11 the bare beginning "nog-" forbids every line of this level, not just the three
    // of the first scene.
    expectScenes({
        {.cycles = 2000, .lines = {he("nog-v-zvlastni"), she("nog-m-uvedom"), he("nog-v-smetiste")}},
        {.attempt = 11, .cycles = 2000, .never = {"nog-"}},
    });
}

TEST_F(noground_level, intro_and_junk_remark_are_remembered) {
    for (const char* line : {"nog-v-zvlastni", "nog-v-smetiste"})
        expectRemembered({.cycles = 2000, .lines = {he(line)}});
}

TEST_F(noground_level, she_answers_with_either_line_with_both_or_not_at_all) {
    std::set<std::string> answers;
    // Her answer varies with the seed, and forty games are meant to bring up each of the four
    // outcomes.
    for (unsigned seed = 0; seed < 40; ++seed) {
        calls.clear();
        Game game = open(seed);
        run(game, 5);
        ASSERT_TRUE(runUntilQuiet(game));
        std::string answer;
        for (const Said& heard : said())
            if (heard.line.starts_with("nog-m-uvedom")) answer += heard.line.back();
        answers.insert(answer);
    }
    // The last characters of her lines are joined in the order of speaking, so "01" stands for
    // both lines with 0 first. The sets must be equal: an answer "10" fails, and so does an
    // outcome that no seed produced.
    EXPECT_EQ(answers, (std::set<std::string>{"", "0", "1", "01"}));
}

// ---- bathroom

struct bathroom_level : Scenes {
    static constexpr int SMALL = 1, MACHINE = 9, SHOWER = 15;
};

TEST_F(bathroom_level, remarks) {
    // Pairs of scenes mark the limits of a place. She speaks of the shower at column 11 and not at
    // column 12; the lines br-v-draha and br-m-bavi come at row 16 and not at row 15.
    expectScenes({
        {.cycles = 3500,
         .lines = {she("br-m-bydli"), she("br-m-vsim"), he("br-v-nerozvadet"), she("br-m-bydli")},
         .again = {"br-m-bydli"}},
        {.attempt = 2, .cycles = 500, .lines = {she("br-m-vsim"), he("br-v-nerozvadet")}, .never = {"br-m-bydli"}},
        {.places = {{SMALL, 11, 5}}, .lines = {she("br-m-sprcha"), he("br-v-lazen")}},
        {.places = {{SMALL, 12, 5}}, .never = {"br-m-sprcha", "br-m-poklady"}},
        {.places = {{SMALL, 21, 15}}, .cycles = 8000, .never = {"br-v-draha", "br-m-bavi"}},
        {.places = {{SMALL, 21, 16}},
         .cycles = 40000,
         .lines = {he("br-v-draha"), she("br-m-bavi")},
         .again = {"br-v-draha", "br-m-bavi"}},
    });
}

TEST_F(bathroom_level, the_treasure_is_remembered) {
    expectRemembered({.places = {{SMALL, 1, 1}}, .lines = {she("br-m-poklady")}});
}

TEST_F(bathroom_level, the_fall_of_the_shower_is_regretted_once) {
    Game game = open();
    run(game, 5);
    // The fifteen rounds take 1500 cycles, so a countdown of 9000 keeps the timed talk out of the
    // whole test.
    field(0, "kdy") = 9000;
    for (int fall = 0; fall < 15; ++fall) {
        // The shower is lifted back to the same height in each round and then has 100 cycles to
        // fall.
        put(game, {SHOWER, 9, 4});
        run(game, 100);
    }
    EXPECT_EQ(timesSaid("br-m-sprcha"), 1);
    EXPECT_EQ(timesSaid("br-v-nechat"), 1);
}

TEST_F(bathroom_level, a_displaced_timed_talk_is_spent_even_across_a_load) {
    Game game = open();
    swim(game, "l");
    run(game, 5);
    put(game, {SMALL, 1, 1});
    // The treasure at (1, 1) and the timed talk now fall due in the same cycle, and the treasure
    // is the one to be heard.
    field(0, "kdy") = 1;
    game.cycle();
    ASSERT_TRUE(runUntilQuiet(game));
    EXPECT_EQ(timesSaid("br-m-poklady"), 1);
    saveAndLoad(game);
    // In the remarks test br-m-bydli comes before br-m-vsim. Hearing br-m-vsim first, with
    // br-m-bydli not spoken at all, shows that the displaced talk counts as told and that the save
    // keeps this.
    EXPECT_TRUE(runUntilSaid(game, "br-m-vsim"));
    EXPECT_EQ(timesSaid("br-m-bydli"), 0);
}

TEST_F(bathroom_level, the_machine_shows_its_creature_and_is_noisy_only_during_a_ride) {
    Game game = open();
    std::set<int> phases;
    int noises = 0;
    for (int cycle = 0; cycle < 5000; ++cycle) {
        // The record is emptied before each cycle, so the noise counted below belongs to this very
        // cycle and can be matched with its picture.
        calls.clear();
        game.cycle();
        const int phase = game.picture(MACHINE).phase;
        phases.insert(phase);
        // The comparison works both ways: tvor must be 1 from phase 4 upwards and must not be 1
        // below it.
        ASSERT_EQ(field(MACHINE, "tvor") == 1, phase >= 4);
        if (timesSaid("br-x-pracka") == 0) continue;
        ++noises;
        // The creature may already be visible at phases 4 and 5, but a noise there fails.
        ASSERT_GE(phase, 6);
    }
    EXPECT_EQ(phases.size(), 10u);
    // Without a single noise the check inside the loop would not have run at all.
    EXPECT_GT(noises, 0);
}

// ---- duckie

struct duckie_level : Scenes {
    static constexpr int BIG = 2;

    // Has her complain again and again, until he answers with faces.
    bool bringFaces(Game& game) {
        return runUntil(game, [&] {
            // Every look at the condition sets oanim again. It stays at 1, which brings her next
            // complaint, until xichtit is 1; the look that ends the wait leaves 3 behind, so that
            // no further complaint is forced.
            field(0, "oanim") = field(BIG, "xichtit") == 1 ? 3 : 1;
            return field(BIG, "xichtit") == 1;
        });
    }
    static int cyclesWithFaces(Game& game, int cycles) {
        int faces = 0;
        for (int i = 0; i < cycles; ++i) {
            game.cycle();
            // The special head is the visible sign of a face, and each cycle that shows it adds
            // one. Counting moves the game on by as many cycles.
            faces += game.picture(BIG).head == "head_all";
        }
        return faces;
    }
};

TEST_F(duckie_level, remarks) {
    // The cockerel line depends on one column: it is due with him at 13 and forbidden at 14, both
    // at row 14 and for 4000 cycles.
    expectScenes({
        {.cycles = 6000, .lines = {he("odp-v-snehulak"), she("odp-m-blaznis")}, .never = {"odp-m-kohout"}},
        {.moves = "R",
         .cycles = 9000,
         .lines = {he("odp-v-kachna"), she("odp-m-zda"), she("odp-m-predmet")},
         .never = {"odp-v-snehulak"}},
        {.places = {{BIG, 13, 14}}, .cycles = 4000, .lines = {she("odp-m-kohout"), he("odp-v-vtip")}},
        {.places = {{BIG, 14, 14}}, .cycles = 4000, .never = {"odp-m-kohout"}},
    });
}

TEST_F(duckie_level, the_duck_is_remembered) { expectRemembered({.cycles = 9000, .lines = {he("odp-v-kachna")}}); }

TEST_F(duckie_level, he_stops_pulling_faces_however_the_talk_ends) {
    // Each ending takes a game in which he is pulling faces and breaks off or finishes the talk in
    // its own way. A new way to end a talk needs just another entry here.
    const std::map<std::string, std::function<void(Game&)>> endings{
        {"heard out", [&](Game& game) { EXPECT_TRUE(runUntilSaid(game, "odp-v-nestacim", 50)); }},
        {"dropped", dropPlan},
        {"saved and loaded", saveAndLoad},
        {"undone", [](Game& game) { swim(game, "L"), undo(game); }},
    };
    for (const auto& [name, end] : endings) {
        SCOPED_TRACE(name);
        calls.clear();
        Game game = open();
        ASSERT_TRUE(bringFaces(game));
        EXPECT_EQ(timesSaid("odp-v-coja"), 1);
        // Faces must be seen before the ending, or the zero after it would prove nothing.
        EXPECT_GT(cyclesWithFaces(game, 4), 0);
        end(game);
        EXPECT_EQ(cyclesWithFaces(game, 100), 0);
    }
}

// ---- puzzle

struct puzzle_level : Scenes {
    static constexpr int FIRST = 1, LAST = 20, PLD = 25, SMALL = 32;

    // The first so many pieces in their places in the bracket.
    static std::vector<Place> picture(int pieces = 20) {
        std::vector<Place> places;
        // The pieces fill rows of four, with 4 cells from one to the next. Piece 1 lies at (11,
        // 30), piece 6 (i = 5) at (15, 26) and piece 20 (i = 19) at (23, 14).
        for (int i = 0; i < pieces; ++i) places.push_back({FIRST + i, 11 + i % 4 * 4, 30 - i / 4 * 4});
        return places;
    }
    static void assemble(Game& game) { putAll(game, picture()); }
};

TEST_F(puzzle_level, remarks) {
    // With nineteen pieces the last one is left out, and the forbidden beginning "puc-v-fuska"
    // also covers puc-v-fuska2, the line that greets the finished picture.
    expectScenes({
        {.places = picture(19), .cycles = 200, .never = {"puc-v-fuska"}},
        {.places = {{SMALL, 39, 13}}, .cycles = 800, .never = {"puc-m-slizka"}},
        {.moves = "r",
         .places = {{SMALL, 41, 14}},
         .cycles = 800,
         .lines = {she("puc-m-"), she("puc-m-slizka"), by(PLD, "puc-x-pldik")}},
    });
}

TEST_F(puzzle_level, the_finished_picture_is_admired_once) {
    expectRemembered({.places = picture(),
                      .lines = {he("puc-v-fuska2"), she("puc-m-stalo"), she("puc-m-obraz"), he("puc-v-nesmysl")}});
}

TEST_F(puzzle_level, the_picture_changes_however_its_talk_ends) {
    // An undo is not among these endings, because it scatters the pieces again and must leave them
    // unchanged; the next test covers it.
    const std::map<std::string, std::function<void(Game&)>> endings{
        {"heard out", [](Game&) {}},
        {"dropped", dropPlan},
        {"saved and loaded", saveAndLoad},
    };
    for (const auto& [name, end] : endings) {
        SCOPED_TRACE(name);
        calls.clear();
        Game game = open();
        swim(game, "r");
        assemble(game);
        ASSERT_TRUE(runUntilSaid(game, "puc-v-fuska2"));
        // The change belongs to the end of the talk, so at its first line the last piece still
        // shows its old picture.
        EXPECT_EQ(game.picture(LAST).phase, 0);
        end(game);
        run(game, 400);
        for (int piece = FIRST; piece <= LAST; ++piece) EXPECT_EQ(game.picture(piece).phase, 4);
    }
}

TEST_F(puzzle_level, an_undo_during_the_talk_leaves_the_scattered_pieces_unchanged) {
    Game game = open();
    swim(game, "r");
    assemble(game);
    ASSERT_TRUE(runUntilSaid(game, "puc-v-fuska2"));
    // The pieces were placed after the one move, so taking that move back removes them from the
    // bracket as well.
    undo(game);
    run(game, 400);
    EXPECT_EQ(int(field(FIRST, "hotovo")), 0);
    EXPECT_EQ(game.picture(LAST).phase, 0);
}

TEST_F(puzzle_level, both_fish_use_up_moves_but_only_his_bring_the_grumble) {
    Game game = open();
    run(game, 5);
    ASSERT_TRUE(runUntilQuiet(game));
    // The small number brings the end of the allowance within reach. "Lu" is one move of his and
    // one of hers, and takes it from 4 to 2.
    field(0, "tahy") = 4;
    swim(game, "Lu");
    EXPECT_EQ(int(field(0, "tahy")), 2);
    // Her three moves exceed the two that are left, and still nothing is said: the grumble waits
    // for a move of his.
    swim(game, "dud");
    run(game, 30);
    EXPECT_EQ(timesSaid("puc-v-fuska"), 0);
    swim(game, "L");
    EXPECT_TRUE(runUntilSaid(game, "puc-v-fuska", 30));
    // A value above 490 shows that the allowance is filled up again once he has grumbled.
    EXPECT_GT(int(field(0, "tahy")), 490);
}

TEST_F(puzzle_level, neighbours_in_the_finished_picture_differ_in_colour) {
    Game game = open();
    Palette palette;
    palette.update(game.room());
    assemble(game);
    run(game, 60);
    palette.update(game.room());
    for (int piece = FIRST; piece <= LAST; ++piece)
        for (const int neighbour : {piece + 1, piece + 4}) {
            // The next number is a neighbour only within a row: piece 4 ends its row, so 5 is
            // skipped and 8 is still compared. For piece 20 both 21 and 24 lie beyond the last
            // piece.
            if (neighbour > LAST || (neighbour == piece + 1 && piece % 4 == 0)) continue;
            EXPECT_FALSE(palette.shade(piece).plain == palette.shade(neighbour).plain) << piece << " " << neighbour;
        }
}

// ---- dump

struct dump_level : Scenes {
    static constexpr int JELLYFISH = 1, BALL = 2, BOAT = 17, CLOCK = 31, SMALL = 35;

    // In how many of the next cycles the jellyfish and the ball change their pictures.
    static std::pair<int, int> steps(Game& game, int cycles) {
        std::pair<int, int> changes;
        for (int i = 0; i < cycles; ++i) {
            // Both pictures are read before the cycle and compared after it, so each count can
            // reach the number of cycles at most.
            const int jellyfish = game.picture(JELLYFISH).phase, ball = game.picture(BALL).phase;
            game.cycle();
            changes.first += game.picture(JELLYFISH).phase != jellyfish;
            changes.second += game.picture(BALL).phase != ball;
        }
        return changes;
    }
};

TEST_F(dump_level, remarks) {
    // With the jellyfish moved to (10, 12) her line sm-m-namaloval still comes, but his
    // sm-v-marnost must not follow.
    expectScenes({
        {.cycles = 3500,
         .lines = {she("sm-m-prolezame"), he("sm-v-jine"), by(CLOCK, "sm-x-tiktak"), he("sm-v-sbirka"),
                   she("sm-m-namaloval"), he("sm-v-marnost"), she("sm-m-proc"), he("sm-v-podivej"),
                   by(JELLYFISH, "sm-x-meduza")},
         .never = {"sm-v-budik", "sm-v-wembold"},
         .again = {"sm-x-tiktak"}},
        {.places = {{JELLYFISH, 10, 12}}, .cycles = 3500, .lines = {she("sm-m-namaloval")}, .never = {"sm-v-marnost"}},
        {.places = {{BOAT, 21, 8}}, .lines = {he("sm-v-wembold"), she("sm-m-codela"), he("sm-v-duchodce")}},
    });
}

TEST_F(dump_level, the_clock_is_remembered) {
    expectRemembered({.moves = "lr", .places = {{SMALL, 4, 16}}, .cycles = 2000, .lines = {he("sm-v-budik")}});
}

TEST_F(dump_level, the_ticking_leaves_room_for_talk_in_a_long_wait) {
    Game game = open();
    run(game, 10000);
    // More than 300 ticks in 10000 cycles means one in about every 33 on average, and the talks
    // checked below still have to find room between them.
    EXPECT_GT(timesSaid("sm-x-tiktak"), 300);
    EXPECT_EQ(timesSaid("sm-v-sbirka"), 1);
    EXPECT_GT(timesSaid("sm-m-kramy") + timesSaid("sm-v-kramy"), 0);
    EXPECT_GT(timesSaid("ob-"), 0);
    int lastTick = -100;
    for (const auto& [cycle, line] : spoken()) {
        if (line != "sm-x-tiktak") continue;
        // The exchange hands back the previous tick and stores this one in the same step, so each
        // tick is measured against the one just before it.
        ASSERT_GT(cycle - std::exchange(lastTick, cycle), readingTime("") + 5) << "ticks have piled up";
    }
}

TEST_F(dump_level, the_jellyfish_runs_only_on_the_ball_and_not_while_it_speaks) {
    Game game = open();
    EXPECT_EQ(steps(game, 10), std::pair(10, 10));
    // This brings on the talk that ends with the jellyfish's own line.
    field(0, "sbirka") = 1;
    ASSERT_TRUE(runUntilSaid(game, "sm-x-meduza"));
    EXPECT_EQ(steps(game, 10), std::pair(0, 0));
    // Cutting the speech short must set both moving again at once, with a change in each of the
    // next ten cycles.
    game.game_killPlan();
    EXPECT_EQ(steps(game, 10), std::pair(10, 10));
    // Away from the ball neither may change; the five cycles before the count let them come to a
    // stop.
    put(game, {JELLYFISH, 10, 12});
    run(game, 5);
    EXPECT_EQ(steps(game, 10), std::pair(0, 0));
}

// ---- barrel

struct barrel_level : Scenes {
    static constexpr int SMALL = 2, BIG = 3, DUCK = 4, GOGGLER = 7, FOOT = 13, PLDIK = 14, PLD = 16;
};

TEST_F(barrel_level, remarks) {
    expectScenes({
        {.cycles = 900,
         .lines = {he("bar-v-co"), she("bar-m-pobit"), by(PLDIK, "bar-x-suckne"), he("bar-v-priciny"),
                   by(PLDIK, "bar-x-suckano"), she("bar-m-no"), he("bar-v-sud"), she("bar-m-panb")}},
        {.attempt = 2, .lines = {she("bar-m-pobit"), he("bar-v-sud")}, .never = {"bar-v-co"}},
        {.places = {{BIG, 5, 26}},
         .cycles = 1200,
         .lines = {he("bar-v-pld"), she("bar-m-pudy"), he("bar-v-traverza"), by(PLDIK, "bar-x-suckne")}},
        {.places = {{SMALL, 24, 26}}, .cycles = 6000, .lines = {she("bar-m-noha")}},
        {.places = {{SMALL, 14, 0}}, .lines = {she("cil-m-hlaska"), she("bar-m-barel"), he("bar-v-genofond")}},
    });
}

TEST_F(barrel_level, the_crab_is_remembered) {
    expectRemembered({.moves = "R", .places = {{BIG, 13, 11}}, .cycles = 1000, .lines = {he("bar-v-krab")}});
}

TEST_F(barrel_level, duck_and_goggler_are_noticed_when_she_pushes_them_and_not_he) {
    // The first entry names std::tuple to fix the type, which lets the second be a plain list in
    // braces.
    for (const auto& [creature, y, line] : {std::tuple{DUCK, 30, "bar-m-kachna"}, {GOGGLER, 31, "bar-m-rybka"}}) {
        for (const int fish : {BIG, SMALL}) {
            calls.clear();
            Game game = open();
            run(game, 5);
            ASSERT_TRUE(runUntilQuiet(game));
            // A timer at -1 is spent, as the next test shows, so these two cannot bring a talk
            // between the pushes.
            field(0, "hl1") = field(0, "hl2") = -1;
            for (int push = 0; push < 100; ++push) {
                // Creature and fish are put back before each push, so the same push happens a
                // hundred times and a remark that could repeat would do so.
                put(game, {creature, 33, y});
                put(game, {fish, 37, fish == BIG ? 30 : 31});
                swim(game, fish == BIG ? "L" : "l");
            }
            // The creature started at 33, so 32 proves that the last push really moved it;
            // otherwise his count of 0 would mean little.
            EXPECT_EQ(int(model(creature)->X), 32);
            EXPECT_EQ(timesSaid(line), fish == BIG ? 0 : 1) << line;
        }
    }
}

TEST_F(barrel_level, each_topic_is_told_once_even_across_a_load) {
    Game game = open();
    swim(game, "u");
    std::vector<int> told;
    for (const char* timer : {"hl1", "hl2", "hl3", "hl4"}) {
        ASSERT_TRUE(runUntilQuiet(game));
        // Saving and loading before each timer shows whether the topics already told are kept in
        // the save; if they were lost, one could come twice.
        saveAndLoad(game);
        run(game, 20);
        field(0, timer) = 1;
        // The timer turns to -1 once it has been used, and the talk it started is then heard to
        // its end.
        ASSERT_TRUE(runUntil(game, [&] { return field(0, timer) == -1; }));
        ASSERT_TRUE(runUntilQuiet(game));
        // The counts add up over the loop, so the first entry tells whether the first topic was
        // one of the two kind ones.
        told.push_back(timesSaid("bar-m-rada") + timesSaid("bar-m-mutanti"));
    }
    EXPECT_EQ(told.front(), 1) << "a kind topic comes first";
    for (const char* line : {"bar-m-rada", "bar-m-mutanti", "bar-v-lih", "bar-x-vypr", "bar-v-sbirka"})
        EXPECT_EQ(timesSaid(line), 1) << line;
}

TEST_F(barrel_level, a_timer_that_a_damaged_save_leaves_without_a_topic_tells_nothing) {
    Game game = open();
    run(game, 5);
    ASSERT_TRUE(runUntilQuiet(game));
    // All four topics are marked as told while hl1 is still to run out, so the timer finds nothing
    // left to choose. It must end at -1 without starting a talk.
    field(0, "ozviratkach") = Value::Table{{0, true}, {1, true}, {2, true}, {3, true}};
    field(0, "hl1") = 1;
    ASSERT_TRUE(runUntil(game, [&] { return field(0, "hl1") == -1; }));
    EXPECT_FALSE(game.game_isPlanning());
}

TEST_F(barrel_level, every_creature_shows_all_its_pictures_and_no_others) {
    // The map leads from a model to its number of pictures, and the phases are expected to run
    // from 0 to one less than that.
    const std::map<int, int> pictures{{1, 5},  {4, 9},   {5, 12},  {6, 5},  {7, 18},  {8, 6},  {9, 9}, {10, 6},
                                      {12, 2}, {13, 12}, {14, 14}, {15, 4}, {16, 14}, {18, 7}, {19, 7}};
    std::map<int, std::set<int>> seen;
    Game game = open();
    for (int cycle = 0; cycle < 8000; ++cycle) {
        // This model is put back to its place every 500 cycles, the first time before the game has
        // run at all.
        if (cycle % 500 == 0) put(game, {PLD, 5, 28});
        game.cycle();
        for (const auto& [index, count] : pictures) seen[index].insert(game.picture(index).phase);
        // While cinnost is above 0 the foot is resting, and dup must be 0 during that time.
        ASSERT_TRUE(field(FOOT, "cinnost") <= 0 || field(FOOT, "dup") == 0) << "the foot rests in mid-air";
        // The two checks on the duck go together: from -29 to -1 it must be talking, and from 1 to
        // 29 it must be silent. At 0, and from 30 or -30 outwards, either is allowed.
        ASSERT_TRUE(field(DUCK, "cinnost") >= 0 || field(DUCK, "cinnost") <= -30 || model(DUCK)->isTalking());
        ASSERT_TRUE(field(DUCK, "cinnost") <= 0 || field(DUCK, "cinnost") >= 30 || !model(DUCK)->isTalking());
        ASSERT_EQ(field(18, "cinnost") == 2, field(19, "cinnost") == 2) << "the heads act together";
        calls.clear();
    }
    // Phase 8 must not have been seen, and then insert reports success. It also fills the gap, so
    // the thirteen phases that were seen become the fourteen the loop below expects; this line has
    // to stay before that loop.
    EXPECT_TRUE(seen[PLD].insert(8).second) << "the one picture that is never shown";
    for (const auto& [index, count] : pictures) {
        EXPECT_EQ(std::ssize(seen[index]), count) << "model " << index;
        // Together with the count, the highest phase rules out a number beyond the range that
        // stands in for one inside it.
        EXPECT_EQ(*seen[index].rbegin(), count - 1) << "model " << index;
    }
}

}  // namespace
