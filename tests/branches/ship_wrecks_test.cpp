// The levels of Ship Wrecks.
#include <array>

#include "script/gods/prog_ships.h"
#include "tests/scenes.h"

namespace {

// ---- submarine

using submarine_level = Scenes;

// Neighbouring scenes fence in a trigger from both sides. Three of her moves to the left bring
// zr-x-nabito within 10 cycles, while two must not bring it in 100. Model 6 at 9,7 alone draws his
// warning, but the same place stays without it once models 3 and 2 are set down as well, so the
// position of one object is not the whole condition.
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
    // Checked first, because the count below means nothing unless the three moves have really
    // taken him out.
    ASSERT_TRUE(running->big->isOut());
    // The three lines are alternatives, so their counts are added: a single one of them, whichever
    // it is, gives 1, while silence gives 0 and a second complaint gives 2.
    EXPECT_EQ(timesSaid("zr-m-takfajn") + timesSaid("zr-m-tojeon") + timesSaid("zr-m-pockej"), 1);
}

// Pushing the bottle drops the cross on her. He only reminds her of a warning that he has really given.
TEST_F(submarine_level, he_told_her_so) {
    for (const bool isWarned : {true, false}) {
        calls.clear();
        Game game = open(7, 50);
        // Seven moves bring her up to the bottle without pushing it. The eighth is kept apart so
        // that the delay can be slipped in just before it.
        swim(game, "lllllll");
        // A delay of 30 put into the plan just before the eighth move keeps him from giving the
        // warning. The moves are the same in both rounds, so the warning is the only difference
        // when the cross falls.
        if (!isWarned) running->adddel(30);
        swim(game, "l");
        runUntilQuiet(game);
        swim(game, "l");
        run(game, 600);
        // She has to be dead in both rounds, otherwise the missing reminder in the second would
        // prove nothing about the warning.
        ASSERT_FALSE(running->small->isAlive());
        EXPECT_EQ(timesSaid("zr-v-opatrne"), isWarned ? 1 : 0);
        EXPECT_EQ(timesSaid("zr-v-vzdyt"), isWarned ? 1 : 0);
    }
}

// The table varies one thing at a time. Fish 7 pulls faces at 7,2 and 6,3 but no longer one column
// further left or one row higher. Fish 6 at 8,3 pulls faces too, yet nobody rebukes it, so faces
// and rebuke are checked separately.
TEST_F(submarine_level, only_his_faces_in_the_mirror_try_her_patience) {
    const struct {
        int fish, x, y;
        bool pullsFaces, isRebuked;
    } cases[] = {{7, 7, 2, true, true},
                 {7, 6, 3, true, true},
                 {7, 5, 2, false, false},
                 {7, 7, 1, false, false},
                 {6, 8, 3, true, false}};
    for (const auto& c : cases) {
        SCOPED_TRACE(testing::Message() << "fish " << c.fish << " at " << c.x << "," << c.y);
        Game game = open(7, 50);
        swim(game, "r");
        // Cleared after the move and before the fish is placed, so that a face or remark from the
        // way there is not counted for the place under test.
        calls.clear();
        put(game, {c.fish, c.x, c.y});
        run(game, 120);
        // A face is recognised by the name head_all in the recorded calls, whatever the rest of
        // the call says.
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
        // Phases are capped at 6 before they are compared. Going from 7 to 5 counts as 6 to 5, a
        // step of one, and passes; going from 7 to 4 counts as two and fails.
        ASSERT_LE(std::abs(std::min(phase, 6) - std::min(last, 6)), 1) << "cycle " << i;  // 6 and 7 are both up
        // Here last still holds the phase of the previous cycle. The next line overwrites it, so
        // the two must not change places, or no sinking would ever be counted.
        if (last == 1 && phase == 0) ++timesSunk;
        highest = std::max(highest, last = phase);
    }
    // Shows that the periscope came all the way up. Without this and the count of sinkings, one
    // that never moved would pass the check for jumps.
    EXPECT_EQ(highest, 7);
    EXPECT_GT(timesSunk, 1);
}

// ---- party1

using party1_level = Scenes;

// Model 10 draws the remark at 36,27 but not one column to the left. At attempt 6 the same place
// stays silent, and the opening talk is missing too, so both depend on the attempt as well as on
// the position.
TEST_F(party1_level, remarks) {
    expectScenes({
        {.cycles = 12000,
         .lines = {she("pt1-m-parnicek"), he("pt1-v-predtucha"), she("pt1-m-predtucha"), she("pt1-m-kostlivec"),
                   she("pt1-m-vylezt"), he("pt1-v-pryc")}},
        {.places = {{10, 36, 27}}, .lines = {he("pt1-v-valec"), she("pt1-m-nemuzu")}},
        {.places = {{10, 35, 27}}, .never = {"pt1-v-valec"}},
        {.attempt = 6, .cycles = 3000, .never = {"pt1-m-parnicek", "pt1-v-predtucha", "pt1-m-kostlivec"}},
        {.attempt = 6, .places = {{10, 36, 27}}, .never = {"pt1-v-valec"}},
    });
}

TEST_F(party1_level, the_glass_under_the_steel_is_remembered) {
    expectRemembered({.places = {{10, 36, 27}}, .lines = {he("pt1-v-valec")}});
}

TEST_F(party1_level, he_warns_against_spilling_when_a_glass_slides) {
    // The count itself steers the loop: another seed is tried only while nothing has been said.
    // The check after the loop therefore fails both when twenty seeds bring no warning and when
    // one way out brings two.
    for (unsigned seed = 0; seed < 20 && timesSaid("pt1-v-pozor") == 0; ++seed) {
        Game game = open(seed);
        run(game, 600);
        // Nothing may be said while the glasses are left alone, so that the warning can only come
        // from the swim that follows.
        EXPECT_EQ(timesSaid("pt1-v-pozor"), 0);
        swim(game, wayOut(150));
    }
    EXPECT_EQ(timesSaid("pt1-v-pozor"), 1);
}

TEST_F(party1_level, nobody_shows_up_before_the_foreboding) {
    for (unsigned seed = 0; seed < 5; ++seed) {
        Game game = open(seed);
        // A cinnost other than 0 in any of the models 5 to 8 counts as showing up. The run stops
        // at the first such cycle, and by then her foreboding must already have been spoken.
        const auto someoneShows = [&] {
            return std::ranges::any_of(std::array{5, 6, 7, 8}, [&](int i) { return field(i, "cinnost") != 0; });
        };
        calls.clear();
        ASSERT_TRUE(runUntil(game, someoneShows));
        EXPECT_EQ(timesSaid("pt1-m-predtucha"), 1);
    }
}

TEST_F(party1_level, the_passengers_come_even_if_the_foreboding_is_cut_short) {
    for (const bool byLoading : {false, true}) {
        calls.clear();
        Game game = open();
        swim(game, wayOut(1));
        // Stops after his half of the foreboding and before hers, so that the plan still holds her
        // answer when it is cut short.
        ASSERT_TRUE(runUntilSaid(game, "pt1-v-predtucha"));
        if (byLoading) {
            saveAndLoad(game);
        } else {
            game.game_killPlan();
        }
        EXPECT_TRUE(runUntil(game, [&] { return field(5, "cinnost") != 0; })) << byLoading;
        // Proves that the talk was really cut. If her line still came, the passengers would merely
        // have followed the usual course.
        EXPECT_EQ(timesSaid("pt1-m-predtucha"), 0);
    }
}

TEST_F(party1_level, the_walkers_show_their_pictures_in_one_window_after_the_other) {
    using Run = std::vector<int>;
    // Each piece counts from first to last and shows each phase for the given number of cycles.
    // For example {0, 5, 4} followed by {6, 6, 8} gives 0000 1111 and so on up to 5555, then eight
    // times 6, which is 32 entries.
    const auto phases = [](std::initializer_list<std::array<int, 3>> pieces) {  // first, last, cycles each
        Run run;
        for (const auto& [first, last, cycles] : pieces)
            for (int phase = first; phase <= last; ++phase) run.insert(run.end(), cycles, phase);
        return run;
    };
    constexpr int LADY = 6, CAPTAIN = 7, SAILOR = 8;
    // Each walker has two complete passages, written cycle by cycle. The lady either walks
    // straight through in 60 cycles or stops at phase 6 to show 15, which takes 71. The captain
    // may break off after 7 for 15 16 17 18 18 17 16 15 15 and then go on with 8.
    const std::map<int, std::set<Run>> wanted = {
        {LADY, {phases({{0, 14, 4}}), phases({{0, 5, 4}, {6, 6, 8}, {15, 15, 4}, {6, 6, 3}, {7, 14, 4}})}},
        {CAPTAIN,
         {phases({{0, 14, 3}}),
          phases({{0, 7, 3}, {15, 18, 1}, {18, 18, 1}, {17, 17, 1}, {16, 16, 1}, {15, 15, 2}, {8, 14, 3}})}},
        {SAILOR, {phases({{0, 0, 1}, {1, 9, 2}}), phases({{10, 10, 3}, {11, 22, 4}})}}};
    session.trace = {};
    Game game = open(7, 6);
    std::map<int, std::set<Run>> seen;
    std::map<int, Run> current;
    std::map<int, int> place;
    for (int cycle = 0; cycle < 6000; ++cycle) {
        game.cycle();
        std::set<int> windows;
        for (const int walker : {LADY, CAPTAIN, SAILOR}) {
            const Game::Picture& picture = game.picture(walker);
            Run& run = current[walker];
            if (picture.effect == "invisible") {
                // A passage is complete once the walker turns invisible; the exchange stores it
                // and leaves an empty run for the next one. A passage still going on when the
                // cycles run out is not stored, so it cannot spoil the comparison with a truncated
                // run.
                if (!run.empty()) seen[walker].insert(std::exchange(run, {}));
                continue;
            }
            // The two windows lie six cells apart, so a visible walker is shifted either by
            // nothing or by 6.
            ASSERT_TRUE(picture.shift == (Cell{0, 0}) || picture.shift == (Cell{6, 0}));
            ASSERT_TRUE(windows.insert(picture.shift.x).second) << "two in one window";
            if (run.empty()) {
                // Places are numbered 0 left of both windows, 1 between them and 2 right of both.
                // The window with shift 0 lies between places 0 and 1, the one with shift 6
                // between 1 and 2.
                const int leftOfWindow = picture.shift.x / 6;
                // The captain's pictures face the other way from those of the other two, so for
                // him the mirrored picture means walking left instead of right.
                const int rightwards = (picture.effect == "reverse") != (walker == CAPTAIN) ? 1 : 0;
                // A walker has to enter from the side where he last went out. Walking right
                // through the left window he must come from 0 + 1 - 1 = 0 and ends at 1; walking
                // left through it he must come from 1 and ends at 0. The first appearance has no
                // earlier place and is free.
                EXPECT_TRUE(!place.contains(walker) || place[walker] == leftOfWindow + 1 - rightwards) << walker;
                place[walker] = leftOfWindow + rightwards;
            }
            run.push_back(picture.phase);
        }
    }
    // Equality demands both things: that no other sequence of pictures occurred, and that each of
    // the listed ones was seen at least once.
    EXPECT_EQ(seen, wanted);
}

TEST_F(party1_level, the_blower_goes_on_in_a_saved_game_and_frees_his_window_as_he_sinks) {
    constexpr int BLOWER = 5;
    Game game = open(7, 6);
    swim(game, wayOut(1));
    // The game is saved in the middle of his act, when faze is 6, since that is the state that has
    // to survive loading.
    ASSERT_TRUE(runUntil(game, [&] { return field(BLOWER, "faze") == 6; }));
    const int window = field(BLOWER, "okno");
    saveAndLoad(game);
    // globpole is indexed by the number of the window, and 1 marks it as taken. The number is read
    // before saving, so after loading he must still hold the same one.
    const auto isTaken = [&] { return field(0, "globpole")[window] == 1; };
    ASSERT_TRUE(runUntil(
        game, [&] { return game.picture(BLOWER).phase == 6; }, 30));
    // Window 1 is the one without a shift; the other lies six cells to the right.
    EXPECT_EQ(game.picture(BLOWER).shift.x, window == 1 ? 0 : 6);
    EXPECT_TRUE(isTaken());
    // The window is given up before he is out of sight: after it is free he still shows the phases
    // 4 to 0, one in each cycle, and only then turns invisible.
    ASSERT_TRUE(runUntil(game, [&] { return !isTaken(); }));
    for (const int phase : {4, 3, 2, 1, 0}) {
        game.cycle();
        EXPECT_EQ(game.picture(BLOWER).phase, phase);
        EXPECT_NE(game.picture(BLOWER).effect, "invisible");
    }
    game.cycle();
    EXPECT_EQ(game.picture(BLOWER).effect, "invisible");
}

TEST_F(party1_level, a_glass_wobbles_on_after_its_fall) {
    constexpr int GLASS = 17;
    Game game = open();
    run(game, 5);
    put(game, {GLASS, 2, 20});
    ASSERT_TRUE(runUntil(
        game, [&] { return game.picture(GLASS).phase != 0; }, 10));
    std::string phases;
    // Collects one digit for each cycle until the glass rests. The limit of 100 keeps a glass that
    // never comes to rest from looping for ever.
    for (; game.picture(GLASS).phase != 0 && phases.size() < 100; game.cycle())
        phases += std::to_string(game.picture(GLASS).phase);
    EXPECT_TRUE(phases.starts_with("222111222111") && phases.ends_with("222111222")) << phases;
    // Tells a glass that has really settled from a loop that was ended by the limit.
    EXPECT_EQ(game.picture(GLASS).phase, 0);
}

// ---- elk

using elk_level = Scenes;

// At the second attempt the opening loses its later lines, and the meeting at 25,22 is commented
// with other words than at the first. One column to the left there is no remark about the meeting.
TEST_F(elk_level, remarks) {
    constexpr int PARROT = 1, ELK = 3;
    expectScenes({
        {.lines = {she("deu-m-valka"), he("deu-v-nepratelstvi"), she("deu-m-bojovat"), he("deu-v-losa")}},
        {.attempt = 2,
         .lines = {she("deu-m-valka"), he("deu-v-nepratelstvi")},
         .never = {"deu-m-bojovat", "deu-m-zvlastni"}},
        {.places = {{6, 25, 22}}, .lines = {he("deu-v-radsi"), by(ELK, "deu-l-pozalsta"), by(PARROT, "deu-p-schnell")}},
        {.attempt = 2,
         .places = {{6, 25, 22}},
         .lines = {she("deu-m-zvlastni"), he("deu-v-slysel"), by(ELK, "deu-l-los")}},
        {.places = {{6, 24, 22}}, .never = {"deu-v-radsi"}},
        {.cycles = 20000,
         .lines = {by(PARROT, "deu-p-los"), by(ELK, "deu-l-los")},
         .again = {"deu-p-los", "deu-l-los"}},
    });
}

TEST_F(elk_level, the_meeting_is_remembered) {
    expectRemembered({.places = {{6, 25, 22}}, .lines = {he("deu-v-radsi")}});
}

// Each round waits for the next timed remark by its running number. The kind is read before the
// wait and must differ afterwards, and the pause until the next one has a growing lower bound: at
// least 30 after the first remark, 450 after the fifteenth.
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
    put(game, {6, 25, 22});
    ASSERT_TRUE(runUntilSaid(game, "deu-m-zvlastni"));
    ASSERT_TRUE(runUntil(game, [&] { return model(3)->isTalking(); }));
    // The gesture, phase 7, is awaited only after the elk has begun to speak, and it must no
    // longer be talking by then. Afterwards cinnost has to go back to 0, so the gesture may not
    // last.
    EXPECT_TRUE(runUntil(
        game, [&] { return model(3)->afaze == 7; }, 150));
    EXPECT_FALSE(model(3)->isTalking());
    EXPECT_TRUE(runUntil(
        game, [&] { return field(3, "cinnost") == 0; }, 150));
}

TEST_F(elk_level, the_snail_looks_out_for_a_while_after_a_fall) {
    Game game = open();
    const Model* snail = model(2);
    run(game, 20);
    EXPECT_EQ(int(snail->afaze), 0);
    put(game, {snail->index, 13, 0});
    // Height and direction are checked together: the snail has to be at row 3 and no longer
    // moving, so that the cycles that follow are counted from the end of the fall.
    ASSERT_TRUE(runUntil(
        game, [&] { return snail->Y == 3 && snail->dir == dir_no; }, 50));
    run(game, 8);
    EXPECT_EQ(int(snail->afaze), 2);
    EXPECT_TRUE(runUntil(
        game, [&] { return snail->afaze == 0; }, 110));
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
    // The place 16,3 appears twice and differs only in the way he looks, which alone decides
    // whether he speaks. At 10,4 he has to be turned to touch the steel, and at 16,4 he does not
    // touch it at all.
    const struct {
        int x, y;
        bool isTurned, remarks;
    } cases[] = {{16, 3, false, true}, {16, 3, true, false}, {10, 4, true, true}, {16, 4, false, false}};
    for (const auto& c : cases) {
        SCOPED_TRACE(testing::Message() << c.x << "," << c.y << (c.isTurned ? " looking right" : ""));
        calls.clear();
        Game game = open();
        put(game, {2, 8, 1});  // the hat and its shell, out of the way on top of the steel
        put(game, {7, 8, 0});
        put(game, {6, c.x, c.y});
        if (c.isTurned) swim(game, "R");
        run(game, 700);
        EXPECT_EQ(timesSaid("pot-v-nehnu") + timesSaid("pot-v-trub"), c.remarks ? 1 : 0);
        // Her answer is tied to his remark: where he says nothing she must be silent too, and
        // where he speaks she answers once.
        EXPECT_EQ(timesSaid("pot-m-nezb") + timesSaid("pot-m-dovn"), c.remarks ? 1 : 0);
    }
}

TEST_F(wreck_level, in_the_hull_he_may_find_it_deserted_and_then_looks_out) {
    for (const int velkadole : {0, 1}) {
        calls.clear();
        Game game = open();
        // The field is set by hand so that both outcomes are tested: with 0 he finds the hull
        // deserted, with 1 he does not mention it.
        field(0, "velkadole") = velkadole;
        put(game, {6, 14, 14});
        run(game, 700);
        EXPECT_EQ(timesSaid("pot-v-nikdo"), velkadole == 0 ? 1 : 0);
        // The talk about the view must wait until he turns. If it came already here, the check
        // after the turn could not tell what had set it off.
        EXPECT_EQ(timesSaid("pot-m-vidis"), 0);
        swim(game, "R");
        run(game, 500);
        EXPECT_EQ(timesSaid("pot-m-vidis"), 1);
        EXPECT_EQ(timesSaid("pot-v-vidim"), 1);
    }
}

// ---- viking1

using viking1_level = Scenes;

TEST_F(viking1_level, remarks) {
    expectScenes({
        {.cycles = 1500,
         .lines = {she("dr-m-tojesnad"), she("dr-m-musela"), he("dr-v-mozna"), she("dr-m-hruza"), by(1, "d1-1-hudba"),
                   by(3, "d1-4-brb"), by(4, "d1-3-brb"), by(1, "d1-2-brb"), by(2, "d1-5-nevadi"), by(111, "d1-z-p1")},
         .again = {"d1-z-p1"}},
    });
}

TEST_F(viking1_level, nobody_grumbles_twice_alike) {
    for (unsigned seed = 0; seed < 6; ++seed) {
        calls.clear();
        Game game = open(seed);
        ASSERT_TRUE(runUntilSaid(game, "d1-z-p2"));
        // A set swallows repetitions, so a size of five needs five different lines. If one of them
        // were spoken twice in place of another, only four would be left.
        std::set<std::string> grumbles;
        for (const Said& heard : said())
            if (heard.line.find("-brb") != std::string::npos) grumbles.insert(heard.line);
        EXPECT_EQ(grumbles.size(), 5u) << "seed " << seed;
    }
}

TEST_F(viking1_level, the_song_has_sixteen_blocks_and_begins_again) {
    Game game = open();
    // A p part belongs to each of the sixteen blocks, so eighteen of them mean one whole song and
    // the first two blocks of the next.
    ASSERT_TRUE(runUntil(game, [&] { return timesSaid("d1-z-p") == 18; }));
    const std::map<char, int> channels = {{'p', 111}, {'b', 121}, {'v', 131}};
    std::map<int, std::string> blocks;  // by the cycle of their start
    // Parts that start in the same cycle are joined in the order in which they were spoken,
    // without their common beginning. The lines d1-z-b1 and d1-z-p2 of one cycle become b1p2.
    for (const auto& [cycle, line] : spoken())
        if (line.starts_with("d1-z-")) blocks[cycle] += line.substr(5);
    std::string song;
    // With -2 a first block in cycle 0 still has a distance of 2 and passes the check below.
    int before = -2;
    for (const auto& [cycle, parts] : blocks) {
        // Two entries in neighbouring cycles would mean that the parts of one block had started
        // one after the other, so the distance between entries must be greater than one.
        EXPECT_GT(cycle - std::exchange(before, cycle), 1) << "a block waits for the whistler";
        song += parts + " ";
    }
    EXPECT_EQ(song, "p1 p1 p2 b1p2 b2p1 b2p1 v0b3p2 v0b3p2 b2p1v1 b2p1v2 v0b3p2 v0b3p2 b2p1v1 b2p1v2 v0b3p2 v0b3p2 "
                    "p1 p1 ");
    // The sixth character names the channel, and each channel has its own actor, for example 111
    // for p. A letter missing from the table makes at throw, which fails the test as well.
    for (const Said& heard : said())
        EXPECT_TRUE(!heard.line.starts_with("d1-z-") || heard.actor == channels.at(heard.line[5])) << heard.line;
    EXPECT_EQ(game.picture(11).phase, 2) << "the snail is awake";
}

TEST_F(viking1_level, the_opening_talk_and_the_countdown_are_remembered) {
    expectRemembered({.lines = {she("dr-m-tojesnad")}});
    calls.clear();
    Game game = open();
    swim(game, "D");
    ASSERT_TRUE(runUntilSaid(game, "dr-m-hruza") && runUntilQuiet(game));
    save(game);
    const int left = field(0, "dohrat");
    // The game plays on into the song before it is loaded, so that the countdown has moved away
    // from the saved value and loading has something to bring back.
    ASSERT_TRUE(runUntilSaid(game, "d1-z-p1"));
    game.load();
    calls.clear();
    run(game, 100);
    // A countdown started afresh or left at the later state would miss this value. The tolerance
    // of 10 allows for a few cycles more or less around the 100.
    EXPECT_NEAR(int(field(0, "dohrat")), left - 100, 10);
    EXPECT_EQ(timesSaid("dr-") + timesSaid("d1-"), 0);
}

TEST_F(viking1_level, the_song_comes_although_the_complaint_was_dropped) {
    for (const bool isUndone : {false, true}) {
        calls.clear();
        Game game = open();
        ASSERT_TRUE(runUntilSaid(game, "d1-1-hudba"));
        swim(game, "D");
        if (isUndone) {
            undo(game);
            redo(game);  // forward again, into the middle of the talk
        } else {
            saveAndLoad(game);
        }
        EXPECT_TRUE(runUntilSaid(game, "d1-z-p1", 100));
        // The complaint itself must stay away. Only then does the song above show that it does not
        // depend on that line having been spoken.
        EXPECT_EQ(timesSaid("d1-5-nevadi"), 0);
    }
}

// ---- airplane

using airplane_level = Scenes;

TEST_F(airplane_level, remarks) {
    expectScenes({
        {.cycles = 200, .lines = {she("let-m-divna"), he("let-v-vrak")}},
        {.attempt = 11, .cycles = 300, .lines = {he("let-v-vrak")}, .never = {"let-m-divna"}},
        {.places = {{11, 23, 24}}, .lines = {he("let-v-oko"), she("let-m-oko")}},
        {.places = {{11, 22, 25}}, .never = {"let-v-oko"}},
    });
}

TEST_F(airplane_level, the_eye_remark_is_remembered) {
    expectRemembered({.places = {{11, 23, 24}}, .cycles = 1000, .lines = {he("let-v-oko")}});
}

TEST_F(airplane_level, she_asks_about_the_seats_when_she_pushes_one_herself) {
    constexpr int SEAT = 7;
    for (const bool sheMoves : {false, true}) {
        Game game = open();
        run(game, 300);
        // The remark need not come at the first push, so seat and fish are put back and the same
        // push is made 300 times. For him the many pushes give weight to the silence.
        for (int i = 0; i < 300; ++i) {
            put(game, {SEAT, 20, 22});
            put(game, {(sheMoves ? running->small : running->big)->index, 24, 22});
            swim(game, sheMoves ? "l" : "L");
        }
        runUntilQuiet(game);
        EXPECT_EQ(timesSaid("let-m-sedadlo") > 0, sheMoves);
        EXPECT_EQ(timesSaid("let-v-budrada") > 0, sheMoves);
    }
}

TEST_F(airplane_level, an_intro_that_comes_again_names_another_wreck) {
    Game game = open();
    std::string last;
    for (int i = 0; i < 20; ++i) {
        calls.clear();
        // Setting uvod back to 0 brings the opening again within the same game. Only neighbouring
        // rounds are compared, so a wreck may return later, just not twice running.
        field(0, "uvod") = 0;
        ASSERT_TRUE(runUntilSaid(game, "let-v-vrak"));
        EXPECT_NE(said().back().line, last);
        last = said().back().line;
    }
}

TEST_F(airplane_level, the_eye_circles_both_ways_and_comes_to_rest) {
    constexpr int EYE = 11;
    Game game = open();
    // The two activities go round in opposite directions: 3 and 4 change places in the order of
    // phases, while both end with 1 and 0. Five cycles are allowed by citac, and after the fifth
    // cinnost must be 0 again.
    for (const auto& [activity, wanted] : {std::pair{3, "32410"}, std::pair{4, "42310"}}) {
        field(EYE, "cinnost") = activity;
        field(EYE, "citac") = 5;
        model(EYE)->afaze = 1;
        std::string phases;
        for (int i = 0; i < 5; ++i) {
            game.cycle();
            phases += std::to_string(game.picture(EYE).phase);
        }
        EXPECT_EQ(phases, wanted);
        EXPECT_EQ(int(field(EYE, "cinnost")), 0);
    }
}

// ---- bathyscaph

using bathyscaph_level = Scenes;

constexpr int POLITE_SNAIL = 6, ALARM_CLOCK = 7, YELLOW_RECEIVER = 9, BLUE_RECEIVER = 11;
// Places where a receiver counts as lifted. With the yellow one off only the blue telephone rings;
// with both off neither does, and the alarm clock starts instead.
constexpr Place YELLOW_OFF{YELLOW_RECEIVER, 1, 17}, BLUE_OFF{BLUE_RECEIVER, 6, 17};

TEST_F(bathyscaph_level, remarks) {
    expectScenes({
        {.cycles = 40, .lines = {she("bat-m-tohle")}},
        {.cycles = 5000,
         .lines = {by(YELLOW_RECEIVER, "bat-t-phone0"), by(POLITE_SNAIL, "bat-s-prome"), he("bat-v-zved"),
                   by(POLITE_SNAIL, "bat-s-snek")},
         .never = {"bat-t-budik", "bat-p-"},
         .again = {"bat-t-phone0", "bat-s-prome", "bat-v-zved", "bat-s-snek"}},
        {.places = {YELLOW_OFF},
         .cycles = 3000,
         .lines = {by(BLUE_RECEIVER, "bat-t-phone1"), he("bat-v-zved0")},
         .never = {"bat-t-phone0", "bat-v-zved1"},
         .again = {"bat-t-phone1", "bat-v-zved0"}},
        {.places = {YELLOW_OFF, BLUE_OFF},
         .cycles = 1500,
         .lines = {by(ALARM_CLOCK, "bat-t-budik"), he("bat-v-vyp")},
         .never = {"bat-t-phone", "bat-v-klid"},
         .again = {"bat-v-vyp"}},
        {.places = {{YELLOW_RECEIVER, 35, 17}, {1, 35, 15}}, .lines = {she("bat-m-sluch")}},
    });
}

TEST_F(bathyscaph_level, a_lifted_receiver_brings_a_call_which_ends_even_if_its_lines_are_dropped) {
    for (const bool isDropped : {false, true}) {
        calls.clear();
        Game game = open();
        put(game, YELLOW_OFF);
        ASSERT_TRUE(runUntilSaid(game, "bat-t-phone1"));
        // The blue receiver is lifted while its telephone is ringing. That has to stop the ringing
        // and set halo to 2 within three cycles.
        put(game, BLUE_OFF);
        ASSERT_TRUE(runUntil(
            game, [&] { return field(0, "halo") == 2; }, 3));
        EXPECT_FALSE(model(BLUE_RECEIVER)->isTalking());
        if (isDropped) game.game_killPlan();
        EXPECT_TRUE(runUntilSaid(game, "bat-t-budik"));
        const auto isCaller = [](const Said& s) { return s.actor == 0 && s.line.starts_with("bat-p-"); };
        // The caller's lines come from actor 0. They must be missing when the plan was dropped,
        // which shows that the alarm clock did not need them to be spoken to the end.
        EXPECT_EQ(std::ranges::any_of(said(), isCaller), !isDropped);
    }
}

TEST_F(bathyscaph_level, the_moved_clock_stays_silent_also_in_a_saved_game) {
    Game game = open();
    swim(game, "u");
    put(game, YELLOW_OFF);
    put(game, BLUE_OFF);
    ASSERT_TRUE(runUntilSaid(game, "bat-t-budik"));
    run(game, 100);
    // The clock must still be ringing just before it is moved, otherwise its silence afterwards
    // would prove nothing.
    EXPECT_TRUE(model(ALARM_CLOCK)->isTalking());
    put(game, {ALARM_CLOCK, 15, 14});
    ASSERT_TRUE(runUntilSaid(game, "bat-v-klid"));
    EXPECT_FALSE(model(ALARM_CLOCK)->isTalking());
    saveAndLoad(game);
    calls.clear();
    run(game, 1000);
    // With both receivers off and the clock moved nothing is left to ring, and the loaded game
    // must not repeat his remark about the silence either.
    EXPECT_EQ(timesSaid("bat-t-") + timesSaid("bat-v-klid"), 0);
}

TEST_F(bathyscaph_level, after_an_undo_the_alarm_is_off_and_the_telephones_ring_again) {
    Game game = open();
    swim(game, "u");
    put(game, YELLOW_OFF);
    put(game, BLUE_OFF);
    ASSERT_TRUE(runUntilSaid(game, "bat-t-budik"));
    // The only move was made before the receivers were put aside, so going back over it returns to
    // a state in which both telephones can ring.
    undo(game);
    game.cycle();
    EXPECT_FALSE(model(ALARM_CLOCK)->isTalking());
    calls.clear();
    EXPECT_TRUE(runUntilSaid(game, "bat-t-phone"));
}

// ---- tank

using tank_level = Scenes;

TEST_F(tank_level, remarks) {
    expectScenes({
        {.cycles = 3500,
         .lines = {she("sv-m-pomohli"), he("sv-v-bezsneku"), she("sv-m-utecha"), she("sv-m-tank"),
                   he("sv-v-obojzivelny"), she("sv-m-kecy"), he("sv-v-proc"), he("sv-v-potopena"),
                   she("sv-m-pravdepodob")}},
        {.attempt = 2, .lines = {he("sv-v-chtel"), she("sv-m-doscasu")}, .never = {"sv-v-bezsneku", "sv-m-tank"}},
        {.places = {{1, 2, 2}}, .lines = {she("sv-m-munice"), he("sv-v-nevim")}},
        {.places = {{1, 2, 4}}, .never = {"sv-m-munice"}},
    });
}

TEST_F(tank_level, the_ammunition_is_remembered) {
    expectRemembered({.places = {{1, 2, 2}}, .lines = {she("sv-m-munice")}});
}

// Both rounds end with ladder and fish in the same places. They differ only in whether the ladder
// was elsewhere, at 15,6, for ten cycles, so the talk has to depend on that memory and not on the
// position.
TEST_F(tank_level, the_ladder_is_talked_of_only_if_it_was_never_lifted) {
    constexpr int BIG = 2, LADDER = 10;
    for (const bool isLifted : {false, true}) {
        Game game = open();
        field(0, "ozebriku") = 0;
        put(game, {LADDER, isLifted ? 15 : 6, isLifted ? 6 : 13});
        run(game, 10);
        put(game, {LADDER, 6, 13});
        put(game, {BIG, 1, 14});
        calls.clear();
        run(game, 700);
        for (const char* line : {"sv-v-zebrik", "sv-m-ven", "sv-v-ucpat"}) EXPECT_EQ(timesSaid(line), isLifted ? 0 : 1);
    }
}

// ---- viking2

using viking2_level = Scenes;

TEST_F(viking2_level, remarks) {
    expectScenes({
        {.lines = {she("dr1-m-dlouho"), he("dr1-v-urcite"), by(19, "dr1-x-erik"), by(6, "dr-7-sm")},
         .again = {"dr-7-sm"}},
        {.cycles = 5000,
         .lines = {by(7, "dr-8-ztichni"), by(7, "dr-8-nenechas"), by(7, "dr-8-aaa"), by(281, "dr-x-buch"),
                   by(5, "dr-6-checheche"), by(271, "dr-7-brble"), by(6, "dr-7-sm")},
         .again = {"dr-8-", "dr-x-buch", "dr-6-checheche", "dr-7-"}},
        {.cycles = 5000,
         .lines = {by(4, "dr-5-srab"), by(4, "dr-5-srab"), by(4, "dr-5-srab"), by(1, "dr-1-achjo")},
         .again = {"dr-5-srab", "dr-1-achjo"}},
        {.cycles = 5000,
         .lines = {by(18, "dr-2-odskocit"), by(1, "dr-1-pockej")},
         .again = {"dr-2-odskocit", "dr-1-pockej"}},
        {.cycles = 5000, .lines = {by(13, "dr-x-pes"), she("dr-m-podivej"), he("dr-v-na")}, .again = {"dr-x-pes"}},
    });
}

TEST_F(viking2_level, the_quarrel_runs_its_course_and_nobody_repeats_himself) {
    Game game = open();
    // Waits until pravvousy is down to 0 and the laugher has gone beyond his second remark. The
    // further 3000 cycles give time for repetitions that should not come.
    ASSERT_TRUE(runUntil(
        game, [&] { return field(0, "pravvousy") == 0 && field(0, "chechthlaska") > 2; }, 60000));
    run(game, 3000);
    std::map<int, std::string> last;
    int exchanges = 0, lastWords = 0;
    for (const auto& [actor, line] : said()) {
        // These checks read as "if, then": a line beginning with dr-3- must come from actor 2, one
        // with dr-4- from actor 3. Actors 4 and 18 may not say the same line twice in a row, where
        // other speakers may talk in between.
        EXPECT_TRUE(!line.starts_with("dr-3-") || actor == 2) << line;
        EXPECT_TRUE(!line.starts_with("dr-4-") || actor == 3) << line;
        EXPECT_TRUE((actor != 4 && actor != 18) || line != last[actor]) << line;
        last[actor] = line;
    }
    // The comparison adds 1 for each opening that was spoken exactly once, so two of the three
    // exchanges take place. The next loop adds up the counts themselves, since the closing remarks
    // may be shared out in different ways as long as they come to eight.
    for (const char* opening : {"dr-3-radeji", "dr-4-myslis", "dr-4-erik"}) exchanges += timesSaid(opening) == 1;
    for (const char* remark : {"dr-3-mlad", "dr-3-chlap", "dr-4-stejne"}) lastWords += timesSaid(remark);
    EXPECT_EQ(timesSaid("dr-3-spravny") + timesSaid("dr-3-cojeto"), 1);
    EXPECT_EQ(exchanges, 2);
    EXPECT_EQ(lastWords, 8);
    for (const char* once : {"dr-1-procja", "dr-1-chechtajici", "dr-m-podivej"}) EXPECT_EQ(timesSaid(once), 1) << once;
}

TEST_F(viking2_level, the_blow_is_timed_and_the_laugh_drops_the_plan) {
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "dr-x-buch"));
    // A line is put into the plan 20 cycles ahead. It must never be heard, because the laugh that
    // comes before it drops the plan.
    running->addm(20, "dr1-m-dlouho");
    calls.clear();
    std::string sleeper, victim;
    for (int cycle = 0; cycle < 10; ++cycle, game.cycle()) {
        sleeper += std::to_string(game.picture(7).phase);
        // The victim is read from the second picture on, so its string is one shorter. Four zeros
        // cover cycles 1 to 4 and the stars begin at cycle 5, the same cycle in which the sleeper
        // changes from 2 to 1. Phases from 3 upwards count alike as a star.
        if (cycle > 0) victim += game.picture(6).phase >= 3 ? "*" : std::to_string(game.picture(6).phase);
    }
    EXPECT_EQ(sleeper, "2222211110");
    EXPECT_EQ(victim, "0000*****");
    EXPECT_GE(game.picture(5).phase, 2) << "the laugher shakes";
    run(game, 590);
    EXPECT_EQ(timesSaid("dr-6-checheche"), 1);
    EXPECT_EQ(timesSaid("dr1-m-dlouho") + timesSaid("dr-7-sm"), 0);
}

TEST_F(viking2_level, the_opening_talk_and_the_dog_are_remembered) {
    expectRemembered({.lines = {she("dr1-m-dlouho")}});
    expectRemembered({.seed = 3, .cycles = 3000, .lines = {she("dr-m-podivej")}});
}

TEST_F(viking2_level, the_crew_talks_although_the_opening_was_dropped) {
    for (const bool isUndone : {false, true}) {
        calls.clear();
        Game game = open();
        ASSERT_TRUE(runUntilSaid(game, "dr1-m-dlouho"));
        swim(game, "l");
        if (isUndone) {
            undo(game);
            redo(game);  // forward again, into the middle of the talk
        } else {
            saveAndLoad(game);
        }
        EXPECT_TRUE(runUntilSaid(game, "dr-7-sm", 150));
        EXPECT_TRUE(runUntilSaid(game, "dr-5-srab"));
        // Confirms that the rest of the opening was dropped, so the crew cannot have been set
        // going by its last line.
        EXPECT_EQ(timesSaid("dr1-x-erik"), 0);
    }
}

TEST_F(viking2_level, the_crown_sinks_and_a_death_in_the_opening_silences_the_crew) {
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "dr1-v-urcite"));
    EXPECT_GT(game.model_getLoc(8).y, 2);
    kill(game, running->small->index);
    run(game, 2000);
    // Equal counts mean that each line beginning with dr- is the dog's. The opening lines begin
    // with dr1- and are not counted here, so they do not disturb the comparison.
    EXPECT_EQ(timesSaid("dr-"), timesSaid("dr-x-pes"));
    EXPECT_GT(timesSaid("dr-x-pes"), 5);
}

// ---- party2

using party2_level = Scenes;

TEST_F(party2_level, remarks) {
    expectScenes({
        {.cycles = 300, .lines = {she("pt2-m-parnik")}, .never = {"pt2-v-zmena"}},
        {.cycles = 8000,
         .lines = {she("pt2-m-piknik"), he("pt2-v-nemohou")},
         .never = {"pt2-v-minule"},
         .again = {"pt2-v-nemohou"}},
        {.cycles = 8000, .lines = {he("pt2-v-unaveni")}},
    });
}

TEST_F(party2_level, the_steel_far_right_is_remembered) {
    expectRemembered({.places = {{2, 24, 25}}, .cycles = 1000, .lines = {he("pt2-v-minule")}});
}

TEST_F(party2_level, she_holds_still_to_address_the_player) {
    // Whether she speaks to the player depends on the seed. Seeds without the line are passed
    // over, the first one with it is checked and ends the test, and twenty without it are a
    // failure.
    for (unsigned seed = 0; seed < 20; ++seed) {
        calls.clear();
        Game game = open(seed, 2);
        if (!runUntilSaid(game, "pt2-m-hrac", 400)) continue;
        EXPECT_EQ(timesSaid("pt2-v-zmena"), 1);
        EXPECT_EQ(running->small->getAction(), "busy");
        runUntilQuiet(game);
        EXPECT_EQ(running->small->getAction(), "rest");
        return;
    }
    FAIL() << "she never does";
}

TEST_F(party2_level, the_guests_take_turns_and_the_horn_reaches_the_other_window) {
    constexpr int BLOWER = 19, HORN = 22;
    // The number of different pictures each figure has to show in the course of the run. Fewer
    // would mean a part of an act that never comes, more a picture that does not belong to it.
    const std::map<int, size_t> pictures = {{17, 24}, {18, 7}, {BLOWER, 7}, {20, 22}, {21, 15}, {HORN, 2}};
    session.trace = {};
    Game game = open();
    std::map<int, std::set<int>> shown;
    for (int cycle = 0; cycle < 20000; ++cycle) {
        game.cycle();
        std::set<int> columns;
        for (const auto& [figure, count] : pictures) {
            const Game::Picture& picture = game.picture(figure);
            if (picture.effect == "invisible") continue;
            shown[figure].insert(picture.phase);
            // Figures rest at different cells, so the shift is added to the figure's own place.
            // The sum must be one of the two windows, 22,16 or 28,16.
            const Cell own = game.model_getLoc(figure), at{own.x + picture.shift.x, own.y + picture.shift.y};
            ASSERT_TRUE(at == (Cell{22, 16}) || at == (Cell{28, 16})) << figure;
            // The horn is left out of the rule of one figure to a window. It belongs to the blower
            // and is checked against him below.
            if (figure != HORN) {
                ASSERT_TRUE(columns.insert(at.x).second) << "two in one window";
                continue;
            }
            const Game::Picture& blower = game.picture(BLOWER);
            ASSERT_EQ(blower.phase, 6);
            ASSERT_EQ(blower.effect, picture.effect);
            // The horn sticks out six cells from the blower, on the side he faces. Unmirrored, a
            // blower in the window at 28 has it at 22; mirrored, one at 22 has it at 28.
            ASSERT_EQ(at.x - game.model_getLoc(BLOWER).x - blower.shift.x, picture.effect == "reverse" ? 6 : -6);
        }
    }
    for (const auto& [figure, count] : pictures) EXPECT_EQ(shown[figure].size(), count) << figure;
}

TEST_F(party2_level, the_leg_repeats_its_full_act_also_in_a_saved_game) {
    constexpr int LEG = 20;
    Game game = open();
    swim(game, wayOut(1));
    const auto isShowing = [&] { return field(LEG, "zprava") == 3; };
    // Waits for a negative drazdit, the state in which the leg goes over to repeating its full
    // act, and keeps the text of that act for comparison.
    ASSERT_TRUE(runUntil(
        game, [&] { return field(LEG, "drazdit") < 0; }, 10000));
    const std::string act = model(LEG)->anim.text();
    EXPECT_TRUE(act.ends_with("a21"));
    saveAndLoad(game);
    ASSERT_TRUE(runUntil(game, isShowing, 5));
    // The showing that was under way when the game was saved has to end first. The one after it is
    // started entirely by the loaded game, and it must have the same text and begin with phase 0.
    ASSERT_TRUE(runUntil(
        game, [&] { return !isShowing(); }, 40));
    ASSERT_TRUE(runUntil(game, isShowing));
    EXPECT_EQ(model(LEG)->anim.text(), act);
    EXPECT_EQ(game.picture(LEG).phase, 0);
}

// ---- gods

using gods_level = Scenes;

constexpr int FALLING_WRECK = 0, HALL = 1, BLUE_GOD = 2, YELLOW_GOD = 3;

TEST_F(gods_level, remarks) {
    expectScenes({
        {.cycles = 3000,
         .lines = {he("lod-v-silenost"), she("lod-m-pravda"), by(YELLOW_GOD, "b1-"), by(BLUE_GOD, "b2-"),
                   she("lod-m-costim"), he("lod-v-internovat"), she("lod-m-jednoho"), he("lod-v-koho")},
         .again = {"b1-", "b2-"}},
        {.places = {{14, 43, 12}}, .lines = {she("cil-m-hlaska"), she("lod-m-bohove")}},
        {.seed = 1, .cycles = 9000, .lines = {he("lod-v-hravost")}},
    });
}

TEST_F(gods_level, the_fish_name_different_gods_at_the_same_time) {
    for (unsigned seed = 0; seed < 4; ++seed) {
        calls.clear();
        Game game = open(seed);
        ASSERT_TRUE(runUntilSaid(game, "lod-v-koho"));
        // Waits only for her. He must be talking in that very cycle, which proves that the two
        // answers overlap.
        ASSERT_TRUE(runUntil(game, [&] { return running->small->isTalking(); }));
        EXPECT_TRUE(running->big->isTalking());
        // One line for yellow and one for blue, whoever says which. If both named the yellow god,
        // the sums would be 2 and 0.
        EXPECT_EQ(timesSaid("lod-m-zluty") + timesSaid("lod-v-zluty"), 1);
        EXPECT_EQ(timesSaid("lod-m-modry") + timesSaid("lod-v-modry"), 1);
    }
}

TEST_F(gods_level, the_balls_are_compared_only_while_one_lies_at_the_lower_right) {
    // The two rounds differ by one column of model 13. The remark about the balls comes at 25 and
    // not at 24, while the line waited for comes in both.
    for (const int x : {24, 25}) {
        calls.clear();
        Game game = open();
        put(game, {13, x, 33});
        field(HALL, "omicich") = 3;
        ASSERT_TRUE(runUntilSaid(game, "lod-v-rozliseni"));
        EXPECT_EQ(timesSaid("lod-v-micky"), x == 25 ? 1 : 0);
    }
}

TEST_F(gods_level, a_shot_is_called_by_its_row_and_its_column) {
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "b1-"));
    const std::string column = std::to_string(int(field(YELLOW_GOD, "px")));
    // Rows count from 1, so the question mark fills index 0 and row 1 becomes a. A shot with py 3
    // and px 7 is expected as b1-c@7, followed within 16 cycles by b1-7.
    EXPECT_EQ(said().back().line, std::string("b1-") + "?abcdefghij"[int(field(YELLOW_GOD, "py"))] + "@" + column);
    EXPECT_TRUE(runUntilSaid(game, "b1-" + column, 16));
}

TEST_F(gods_level, a_match_is_won_by_seven_sinkings_and_the_next_begins) {
    Game game = open();
    std::map<std::string, int> heard;
    for (int cycle = 0; cycle < 60000 && heard["b1-zacinam"] == 0; ++cycle) {
        // Cleared before each cycle, so that a line is counted once and not again in all the
        // cycles after it.
        calls.clear();
        game.cycle();
        // Cuts off closing digits from 1 to 5, so that variants are counted together: b1-potop3
        // and b1-potop1 both become b1-potop.
        for (const Said& s : said()) ++heard[s.line.substr(0, s.line.find_last_not_of("12345") + 1)];
        ASSERT_LE(game.picture(YELLOW_GOD).phase, 46);
        ASSERT_LE(game.picture(BLUE_GOD).phase, 45);
    }
    EXPECT_EQ(heard["b1-zacinam"], 1);
    EXPECT_EQ(heard["b1-vyhral"] + heard["b2-vyhral"], 1);
    // The loser announces the sinkings of its own ships. If the blue god has won, the yellow one
    // must have said it seven times and the blue one fewer.
    EXPECT_EQ(heard[heard["b2-vyhral"] ? "b1-potop" : "b2-potop"], 7);
    EXPECT_LT(heard[heard["b2-vyhral"] ? "b2-potop" : "b1-potop"], 7);
    // By now the next match has begun, and both fleets of seven must be complete again.
    EXPECT_EQ(int(field(BLUE_GOD, "lodi")) + int(field(YELLOW_GOD, "lodi")), 14);
}

TEST_F(gods_level, the_yellow_god_has_eyes_for_a_second_hit_running) {
    Game game = open();
    for (int i = 0; i < 300; ++i) {
        // The fields are set again in each round, because the cycle may change them. The many
        // rounds are there to try different outcomes of the same situation.
        field(HALL, "posl") = field(YELLOW_GOD, "mluveni") = 103;
        field(YELLOW_GOD, "oci") = 0;
        game.cycle();
        ASSERT_LE(int(field(YELLOW_GOD, "oci")), 2);
    }
}

TEST_F(gods_level, the_boards_and_a_falling_wreck_come_back_from_a_saved_game_and_an_undo) {
    Game game = open();
    const auto isWreckSeen = [&] { return game.picture(FALLING_WRECK).effect == "none"; };
    const auto shotsOfYellow = [&] { return field(HALL, "planek")[1][gods::recordBoard]; };
    swim(game, "l");
    const Value none = shotsOfYellow();
    ASSERT_TRUE(runUntil(game, isWreckSeen, 30000));
    // The shots must have changed the board by now, or finding it unchanged after the undo would
    // prove nothing.
    ASSERT_FALSE(shotsOfYellow() == none);
    undo(game);
    // The picture is read only after a cycle has been played, so that it reflects the state
    // brought back by the undo.
    game.cycle();
    EXPECT_FALSE(isWreckSeen());
    EXPECT_TRUE(shotsOfYellow() == none);

    ASSERT_TRUE(runUntil(game, isWreckSeen, 30000));
    const Value played = field(HALL, "planek");
    saveAndLoad(game);
    run(game, 2);
    EXPECT_TRUE(field(HALL, "planek") == played);
    EXPECT_TRUE(isWreckSeen());
    EXPECT_TRUE(runUntil(
        game, [&] { return !isWreckSeen(); }, 38));
    // The wreck has sunk the whole way when it disappears; a load that had restarted or cut short
    // the fall would not end at 37 in time.
    EXPECT_EQ(game.picture(FALLING_WRECK).shift.y, 37);
}

TEST_F(gods_level, fleets_are_sound_and_every_match_ends_with_one_of_them_sunk) {
    using namespace gods;
    // A fixed seed makes the sixty matches the same in each run, so a failure can be repeated.
    std::mt19937 generator(1);
    std::set<int> results[3];
    for (int match = 0; match < 60; ++match) {
        Value planek;
        Battleships ships(planek, [&](int limit) { return static_cast<int>(generator() % limit); });
        const auto at = [&](int player, int board, int x, int y) { return int(planek[player][board][x][y]); };
        ships.initLode();
        for (const int player : {1, 2}) {
            std::array<int, 8> sizes{};
            for (int x = 1; x <= 10; ++x)
                for (int y = 1; y <= 10; ++y) {
                    const int ship = at(player, fleetBoard, x, y);
                    ++sizes.at(ship);
                    // Looking right and down is enough, since each pair of neighbours is met from
                    // one of its two cells. At the edge min compares a cell with itself, which
                    // passes. Two different ships may therefore never touch along a side.
                    for (const int next : {at(player, fleetBoard, std::min(x + 1, 10), y),
                                           at(player, fleetBoard, x, std::min(y + 1, 10))})
                        ASSERT_TRUE(ship == 0 || next == 0 || next == ship);
                }
            // Index 0 counts the water: 64 cells, with 36 left for the seven ships, which makes up
            // the 100 of the board. A ship number above 7 makes at throw.
            ASSERT_EQ(sizes, (std::array{64, 4, 4, 4, 6, 6, 5, 7}));
        }

        std::set<int> sunkShips[3];
        int h = 1;
        // The condition looks at the player whose turn it is. A sinking does not pass the turn, so
        // after the seventh h is still the winner and the loop ends.
        for (int shots = 0; sunkShips[h].size() < 7; ++shots) {
            ASSERT_LT(shots, 1000);
            const auto [result, x, y] = ships.hrajlode(h);
            const int ship = at(3 - h, fleetBoard, x, y);
            results[h].insert(result);
            ASSERT_EQ(ships.getLastHit() == -1, ship == 0);
            // Water is answered for a cell without a ship, but also for a ship's cell that is
            // marked as denied on the shooter's record. A player can thus be told of a miss
            // although he has hit.
            ASSERT_EQ(result == miss || result == waterAgain, ship == 0 || at(h, recordBoard, x, y) == denied);
            if (result == sunk || result == sunkBeyondDoubt || result == sunkAfterDenial) {
                // Insertion fails if the ship is already in the set, so no ship may be reported
                // sunk twice to the same player.
                ASSERT_TRUE(sunkShips[h].insert(ship).second);
            }
            // Only an answer of water passes the turn, and 3 - h swaps the players 1 and 2.
            if (result == miss || result == waterAgain) h = 3 - h;
        }
    }
    // Over all matches the two players meet different answers: 1, 3 and 4 occur for both, 8 and 9
    // only for the first, 5, 6 and 7 only for the second. Each must turn up at least once, so
    // fewer matches might miss a rare one.
    EXPECT_EQ(results[1], (std::set{1, 3, 4, 8, 9}));
    EXPECT_EQ(results[2], (std::set{1, 3, 4, 5, 6, 7}));
}

}  // namespace
