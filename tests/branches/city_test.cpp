// The levels of City In the Deep.
#include "tests/scenes.h"
#include "tests/screens.h"

namespace {

// ---- elevator1

using elevator1_level = Scenes;

// Plays ten levels and checks who says what and when, and how pictures and counters follow the
// game. Scripted scenes give moves or places and the lines that must or must not come; an id that
// ends in a dash stands for a group of lines. The other tests open a game, drive it by moves, by
// put() or cycle by cycle, and often set a field by hand to bring on an event that would take long
// to come. The log in calls is shared with the helpers that count lines, so it is cleared where a
// count must start anew. Several tests undo, save or load to see which state comes back.
TEST_F(elevator1_level, remarks) {
    expectScenes({
        {.cycles = 1500,
         .lines = {he("zd1-v-civil"), she("zd1-m-dolu"), by(5, "zd1-x-huhu")},
         .never = {"zd1-m-tlac"},
         .again = {"zd1-x-huhu"}},
        {.places = {{6, 10, 30}},
         .cycles = 1500,
         .lines = {she("zd1-m-"), he("zd1-v-")},
         .never = {"zd1-v-lebka", "zd1-v-civil", "zd1-v-krecek"}},
        {.places = {{7, 23, 30}}, .cycles = 1500, .lines = {he("zd1-v-lebka"), she("zd1-m-stejne")}},
        {.moves = wayOut(127), .lines = {he("zd1-v-krecek"), she("zd1-m-slap")}},
    });
    expectRemembered({.places = {{7, 23, 30}}, .cycles = 1500, .lines = {he("zd1-v-lebka")}});
}

// Both lifts are checked at the same two cells, 6, 7 and 27, 7, so a change to one map that closes
// a gap shows up with the lift and the column in the message.
TEST_F(elevator1_level, the_top_floor_has_a_gap_on_each_side_of_the_shaft_in_both_lifts) {
    for (const char* lift : {"elevator1", "elevator2"}) {
        const Game game = play(lift);
        for (const int x : {6, 27}) EXPECT_EQ(game.room().at(x, 7), Room::WATER) << lift << ' ' << x;
    }
}

// The four moves up must add to jede of model 7 and leave that of model 6 at 0. Then just one
// complaint may follow: by the time zd1-m-slap is heard, zd1-v-krecek has come once and
// zd1-m-cesta not at all.
TEST_F(elevator1_level, only_who_rides_up_complains_of_the_ride) {
    Game game = open();
    swim(game, wayOut(16));
    // Lines still playing from the way here would otherwise mix with those the ride brings.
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

// The first scene above forbids zd1-m-tlac in a fresh attempt. Hearing it here, with the ride's
// counter back at 0, shows that something learned on the ride has outlived the undo.
TEST_F(elevator1_level, an_undo_takes_back_the_ride_but_not_what_she_knows_of_it) {
    Game game = open();
    swim(game, wayOut(20));
    calls.clear();
    // The second condition ends the loop if the moves run out before 20 undos.
    for (int i = 0; i < 20 && !game.moves().empty(); ++i) undo(game);
    EXPECT_EQ(field(7, "jede"), 0);
    // This makes the introduction due once more, and in it the line can show what is remembered.
    field(0, "uvod") = 0;
    EXPECT_TRUE(runUntilSaid(game, "zd1-m-tlac", 400));
}

// The line that ended each wait is compared with the one before; the first call passes because
// last is still empty. The picture must have left phase 0 two cycles after a call begins and be
// back there two cycles after quiet returns.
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

// Model numbers in this level, used for speakers as well as for fields and pictures.
constexpr int CITY_HEAD = 1, CITY_CRAB = 11;

// Writing a number into cinnost starts that announcement at once, so the three with several parts
// can be heard without waiting for their draw. Each is played in a game of its own.
TEST_F(city_level, announcements_in_several_parts) {
    const auto head = [](const char* line) { return by(CITY_HEAD, line); };
    const std::map<int, std::vector<Said>> episodes = {
        {6,
         {head("vit-hs-jidelna1"), she("vit-m-jakze"), he("vit-v-vazne"), she("vit-m-nechutne"),
          head("vit-hs-jidelna2")}},
        {9,
         {by(CITY_CRAB, "vit-x-beg"), head("vit-hs-reklama1"), head("vit-hs-reklama2"), head("vit-hs-reklama3"),
          head("vit-hs-reklama4"), head("vit-hs-reklama5"), by(CITY_CRAB, "vit-x-end")}},
        {10, {head("vit-hs-klid1"), head("vit-hs-klid2"), head("vit-hs-klid3"), head("vit-hs-klid4")}},
    };
    for (const auto& [activity, lines] : episodes) {
        Game game = open();
        field(CITY_HEAD, "cinnost") = activity;
        for (const Said& wanted : lines) {
            calls.clear();
            // The wait is for the next line of the level, whichever it is. An extra or misplaced
            // line thus ends it and fails the comparison below, where a wait for the wanted line
            // would pass over it.
            ASSERT_TRUE(runUntilSaid(game, "vit-", 300)) << wanted.line;
            // SHE and HE are no model numbers; they are turned into the index that the fish has in
            // this level. Other speakers are given by their index already.
            const int actor = wanted.actor == Said::SHE  ? running->small->index
                              : wanted.actor == Said::HE ? running->big->index
                                                         : wanted.actor;
            EXPECT_EQ(said().back().line, wanted.line);
            EXPECT_EQ(said().back().actor, actor) << wanted.line;
        }
        EXPECT_TRUE(runUntil(
            game, [&] { return field(CITY_HEAD, "delay") >= 100; }, 200))
            << "a new interval";
    }
}

TEST_F(city_level, every_announcement_comes_once_in_a_pass_and_the_fish_remark_on_some) {
    Game game = open();
    // prodleva at 200 marks the end of a pass. By then promluvila is 10, as many as the openings
    // listed below, and both tables have been used up.
    ASSERT_TRUE(runUntil(
        game, [&] { return field(CITY_HEAD, "prodleva") == 200; }, 20000));
    EXPECT_EQ(field(CITY_HEAD, "promluvila"), 10);
    EXPECT_TRUE(field(CITY_HEAD, "obecne").keys().empty() && field(CITY_HEAD, "specialni").keys().empty());
    // The last announcement may still be under way, so its lines are waited for before they are
    // counted.
    ASSERT_TRUE(runUntil(game, [&] { return field(CITY_HEAD, "cinnost") == 0; }));
    for (const char* line :
         {"vitejte", "demoni0", "dite0", "lod0", "soud0", "jidelna1", "kacir", "vodovod0", "reklama1", "pojis0"})
        EXPECT_EQ(timesSaid(std::string("vit-hs-") + line), 1) << line;
    EXPECT_GE(timesSaid("vit-hs-klid1"), 1) << "an idle face can start this one too";

    // The remarks alone, with many chances for them
    calls.clear();
    // Each round raises promluvila by one, from 15 to 114, and waits until komentovaly has caught
    // up with it. That gives the fish a hundred chances to remark, while the delay is put back to
    // 1000 every time.
    for (int i = 0; i < 100; ++i) {
        field(CITY_HEAD, "delay") = 1000;
        field(CITY_HEAD, "promluvila") = 15 + i;
        ASSERT_TRUE(runUntil(game, [&] { return field(0, "komentovaly") == 15 + i; }));
    }
    for (const char* line : {"vit-v-nevsimla", "vit-v-automat", "vit-m-nebo", "vit-m-nezkusime"})
        EXPECT_TRUE(wasSpoken(line)) << line;
    EXPECT_TRUE(wasSpoken("vit-m-hlava") || wasSpoken("vit-v-hlava"));
    EXPECT_FALSE(wasSpoken("vit-v-proc")) << "by now he has heard enough history";
}

// The greeting puts the seven crabs into state 1, 2 or 0. Ten cycles after the head falls silent
// the first state is negative, and 32 cycles later the table equals a new array and the crab shows
// phase 1 again.
TEST_F(city_level, crabs_stir_by_their_distance_from_the_head_and_calm_down) {
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "vit-hs-vitejte"));
    // This is a reference, so the later checks read the states as they are at that moment.
    const Value& states = field(0, "globpole");
    EXPECT_EQ(states, Value(Value::Table{{0, 1}, {1, 1}, {2, 2}, {3, 2}, {4, 0}, {5, 0}, {6, 0}}));
    EXPECT_NE(model(CITY_CRAB)->afaze, 1);
    ASSERT_TRUE(runUntil(game, [&] { return !model(CITY_HEAD)->isTalking(); }));
    run(game, 10);
    EXPECT_LT(states[0], 0);
    run(game, 32);
    EXPECT_EQ(states, running->createArray(7));
    EXPECT_EQ(model(CITY_CRAB)->afaze, 1);
}

// The small fish is put to the right of the crab and swims left into it. From the cycle in which
// the crab turns left its pictures must be 6, 0, 8, 0, one a cycle, which is why each is checked
// before the next cycle.
TEST_F(city_level, a_pushed_crab_walks) {
    Game game = open();
    put(game, {CITY_CRAB, 30, 20});
    put(game, {running->small->index, 32, 20});
    put(game, {4, 39, 20});
    game.press('l');
    game.press('l');
    ASSERT_TRUE(runUntil(
        game, [&] { return model(CITY_CRAB)->dir == dir_left; }, 20));
    for (const int phase : {6, 0, 8, 0}) {
        EXPECT_EQ(model(CITY_CRAB)->afaze, phase);
        game.cycle();
    }
}

TEST_F(city_level, the_head_remembers_what_it_has_announced) {
    expectRemembered({.lines = {by(CITY_HEAD, "vit-hs-vitejte")}});

    Game game = open();
    // The move gives undo() something to take back, and the announcements come after it, so the
    // undo returns to a time when obecne was still empty.
    swim(game, wayOut(1));
    ASSERT_TRUE(runUntil(game, [&] { return field(CITY_HEAD, "promluvila") == 2; }));
    save(game);
    // A copy is needed here, because the undo and the load change the field itself.
    const Value made = field(CITY_HEAD, "obecne");
    undo(game);
    EXPECT_TRUE(field(CITY_HEAD, "obecne").keys().empty());
    game.load();
    run(game, 10);
    EXPECT_EQ(field(CITY_HEAD, "obecne"), made);
}

// ---- ufo

using ufo_level = Scenes;

constexpr int LONG_BAR = 15;

// The attempt decides which introduction comes: ufo-v-znicilo belongs to the first and must not
// come in the second, while ufo-v-hur must not come in the first.
TEST_F(ufo_level, introductions) {
    expectScenes({
        {.lines = {he("ufo-v-znicilo"), she("ufo-m-osmy")}, .never = {"ufo-v-hur", "ufo-m-zvlastni", "ufo-v-dovnitr"}},
        {.attempt = 2,
         .cycles = 700,
         .lines = {she("ufo-m-"), he("ufo-v-hur"), she("ufo-m-ne"), he("ufo-v-vpredu")},
         .never = {"ufo-v-znicilo"}},
    });
    expectRemembered({.places = {{LONG_BAR, 28, 17}}, .lines = {he("ufo-v-")}});
}

// The sunken bar makes two conversations due, and chance picks which is first. In each game one
// alone may come within 900 cycles, and when hlaska2 has reached 0 both must have been heard once.
TEST_F(ufo_level, the_sunken_bar_brings_both_conversations_in_either_order) {
    std::set<std::string> openings;
    for (unsigned seed = 1; seed <= 6; ++seed) {
        Game game = open(seed);
        ASSERT_TRUE(runUntilSaid(game, "ufo-m-osmy") && runUntilQuiet(game));
        calls.clear();
        put(game, {LONG_BAR, 28, 17});
        ASSERT_TRUE(runUntilSaid(game, "ufo-", 300));
        openings.insert(said().back().line);
        run(game, 900);
        EXPECT_EQ(timesSaid("ufo-m-zvlastni") + timesSaid("ufo-v-dovnitr"), 1);
        ASSERT_TRUE(runUntil(
                        game, [&] { return field(0, "hlaska2") == 0; }, 6000) &&
                    runUntilQuiet(game));
        for (const char* line : {"ufo-v-rikam", "ufo-m-vidim", "ufo-m-tajemstvi", "ufo-v-zjistit"})
            EXPECT_EQ(timesSaid(line), 1) << line;
    }
    // Both openings have to turn up among the six seeds. A change in how the level draws its
    // random numbers may call for other seeds, even if the talks are still right.
    EXPECT_EQ(openings, (std::set<std::string>{"ufo-m-zvlastni", "ufo-v-dovnitr"}));
}

// Row 9 is one row short and row 10 is enough. With the stone under it the bar stays in row 9 for
// 600 cycles and the talk stays due; once the stone is gone it sinks to row 10 and the talk
// begins.
TEST_F(ufo_level, the_bar_must_sink_two_rows) {
    constexpr int STONE = 10;
    Game game = open();
    put(game, {LONG_BAR, 23, 9});
    run(game, 600);
    // Had the bar sunk already, the next check would say nothing about the limit.
    ASSERT_EQ(model(LONG_BAR)->Y, 9) << "it stands on the stone";
    EXPECT_NE(field(0, "hlaska1"), 0);
    put(game, {STONE, 43, 22});
    EXPECT_TRUE(runUntil(
        game, [&] { return field(0, "hlaska1") == 0; }, 300));
    EXPECT_EQ(model(LONG_BAR)->Y, 10);
}

// While she gives her retort the small fish must be busy and the big one not. A few cycles after
// the last line she has to be free again, or the player could no longer steer her.
TEST_F(ufo_level, she_stops_for_her_retort) {
    Game game = open();
    field(0, "hlaska1") = 1;
    put(game, {LONG_BAR, 28, 17});
    ASSERT_TRUE(runUntilSaid(game, "ufo-m-vidim"));
    EXPECT_EQ(running->small->getAction(), "busy");
    EXPECT_EQ(running->big->getAction(), "rest");
    runUntilQuiet(game);
    run(game, 3);
    EXPECT_EQ(running->small->getAction(), "rest");
}

// ---- columns

using columns_level = Scenes;

constexpr int FIRST_UPPER_HEAD = 9, LAST_UPPER_HEAD = 26, STATUE_GROUP = 52, SEATED_STATUE = 53;
// Here the statue counts as lifted; two tests below share the place.
constexpr Place SEATED_STATUE_ALOFT = {SEATED_STATUE, 11, 5};

// The third and fourth scenes differ only in model 2: with model 7 moved alone sl-v-opatrne must
// not come, and with both moved it must. In the last scene the lifted statue brings a talk of its
// own and rules out sl-m-sedi.
TEST_F(columns_level, remarks) {
    expectScenes({
        {.lines = {he("sl-v-stopa"), he("sl-v-vkapse")}, .never = {"sl-m-trvat"}},
        {.cycles = 4000, .lines = {she("sl-m-velkolepe"), she("sl-m-sedi"), he("sl-v-vordamis"), she("sl-m-tehdy")}},
        {.places = {{7, 33, 27}}, .cycles = 100, .never = {"sl-v-opatrne"}},
        {.places = {{7, 33, 27}, {2, 30, 20}}, .cycles = 100, .lines = {he("sl-v-opatrne")}},
        {.places = {SEATED_STATUE_ALOFT},
         .cycles = 4000,
         .lines = {she("sl-m-jekot"), he("sl-v-barbarka"), she("sl-m-nelibila")},
         .never = {"sl-m-sedi"}},
    });
    expectRemembered({.places = {SEATED_STATUE_ALOFT}, .lines = {he("sl-v-barbarka")}});
}

TEST_F(columns_level, the_lifted_group_crumbles_before_the_heads_and_an_undo_mends_it) {
    Game game = open();
    // The way out is played move by move until one of the moves sets off the collapse, so the test
    // does not depend on the number of that move.
    for (const char letter : wayOut()) {
        if (field(STATUE_GROUP, "cinnost") != 0) break;
        ASSERT_TRUE(runUntilQuiet(game));
        // Cleared before each move, the log holds only the sounds of the move that lifted the
        // group when the three thuds are counted.
        calls.clear();
        swim(game, {letter});
    }
    ASSERT_TRUE(runUntil(
        game, [&] { return field(STATUE_GROUP, "cinnost") == 9; }, 20));
    EXPECT_EQ(game.picture(STATUE_GROUP).phase, 7);
    const auto isThud = [](const std::string& call) { return call.ends_with("\"impact_light\", 100)"); };
    EXPECT_EQ(std::ranges::count_if(calls, isThud), 3);
    // The group has reached its last phase before the first upper head is done. All heads from 9
    // to 26 must then show phase 1.
    ASSERT_TRUE(runUntil(
        game, [&] { return field(FIRST_UPPER_HEAD, "cinnost") == 0; }, 40));
    for (int head = FIRST_UPPER_HEAD; head <= LAST_UPPER_HEAD; ++head) EXPECT_EQ(game.picture(head).phase, 1) << head;
    EXPECT_TRUE(runUntilSaid(game, "sl-v-skoda", 300));
    put(game, {3, 15, 15});
    EXPECT_TRUE(runUntilSaid(game, "sl-v-pust", 300));
    undo(game);
    game.cycle();
    EXPECT_EQ(game.picture(STATUE_GROUP).phase, 0);
}

// The fish is busy while it admires, and the crash has to end that, or it would stay beyond the
// player's control.
TEST_F(columns_level, the_crash_frees_the_big_fish_from_its_admiration) {
    Game game = open();
    swim(game, "L");
    field(0, "kochani") = 0;
    // The moves go right, right, left, left and over again, so the fish keeps returning to the
    // same place until chance sets kochani. The limit of 500 moves ends the test if that never
    // happens.
    for (int i = 0; i < 500 && field(0, "kochani") == 0; ++i) swim(game, i % 4 < 2 ? "R" : "L");
    ASSERT_TRUE(runUntilSaid(game, "sl-v-nechme", 20));
    ASSERT_EQ(model(8)->getAction(), "busy");
    put(game, {SEATED_STATUE, SEATED_STATUE_ALOFT.x, SEATED_STATUE_ALOFT.y});
    ASSERT_TRUE(runUntilSaid(game, "sl-m-nelibila", 400));
    EXPECT_NE(model(8)->getAction(), "busy");
}

// ---- pavement

using pavement_level = Scenes;

constexpr int ADVISER = 5, PAVEMENT_OCTOPUS = 20;

TEST_F(pavement_level, advice_and_the_octopus) {
    expectScenes({
        {.lines = {by(ADVISER, "dir-hs-uvod"), by(ADVISER, "dir-hs-konec")}},
        {.places = {{PAVEMENT_OCTOPUS, 31, 10}}, .cycles = 20, .lines = {by(PAVEMENT_OCTOPUS, "k1-chob-p")}},
    });
    expectRemembered({.cycles = 430, .lines = {by(ADVISER, "dir-hs-uvod")}});
}

// Eighteen pieces of advice are heard in one game, each brought on by setting kdydalsi to 1. No
// opening may follow itself, and the fish get more retorts to choose from as the advice goes on.
TEST_F(pavement_level, advice_does_not_repeat_itself_and_wears_on_the_fish) {
    Game game = open();
    std::string lastOpening;
    std::set<std::string> endings;
    std::set<int> faces;
    int retorts = 0;
    for (int piece = 1; piece <= 18; ++piece) {
        calls.clear();
        field(0, "kdydalsi") = 1;
        ASSERT_TRUE(runUntilSaid(game, "dir-hs-konec"));
        run(game, 6);
        faces.insert(model(ADVISER)->afaze);
        ASSERT_TRUE(runUntilQuiet(game));
        // The wait grows by 100 with each piece: at least 299 cycles after the first and 1999
        // after the eighteenth. The 1 taken off allows for a cycle already counted.
        EXPECT_GE(field(0, "kdydalsi"), 100 * (piece + 2) - 1);
        for (const auto& [actor, line] : said()) {
            if (line.starts_with("dir-hs-uvod")) {
                // exchange() stores this opening and hands back the one before it, so the two are
                // compared in one step.
                EXPECT_NE(std::exchange(lastOpening, line), line);
            } else if (line.starts_with("dir-hs-konec")) {
                // insert() reports false for an ending already in the set. As the set is emptied
                // after the ninth piece, nine endings must differ before one may return.
                EXPECT_TRUE(endings.insert(line).second) << line;
            } else if (line.starts_with("dir-")) {
                ++retorts;
                // The character at index 4 tells the speaker: it is m in a line of the small fish.
                EXPECT_EQ(actor, (line[4] == 'm' ? running->small : running->big)->index);
                // The last digit is the number of the retort. After the first piece only 0 is
                // allowed, after the third 0 to 2, and from the fifth on 0 to 4.
                EXPECT_LT(line.back() - '0', std::min(piece, 5)) << line;
            }
        }
        if (piece == 9) endings.clear();
    }
    EXPECT_GT(retorts, 5);
    EXPECT_GT(faces.size(), 3u) << "the head's mouth moves";
}

// ---- pyramid

using pyramid_level = Scenes;

// Two scenes with the same place enclose the wait for pyr-m-nudi: it must not have come after 400
// cycles but must have after 1000. Two rows lower, at 30, 21, it does not come in that time.
TEST_F(pyramid_level, remarks) {
    expectScenes({
        {.cycles = 200, .lines = {he("pyr-v-vsim")}},
        {.places = {{1, 30, 19}}, .cycles = 400, .never = {"pyr-m-nudi"}},
        {.places = {{1, 30, 19}}, .cycles = 1000, .lines = {she("pyr-m-nudi"), he("pyr-v-sark")}},
        {.places = {{1, 30, 21}}, .cycles = 1000, .never = {"pyr-m-nudi", "pyr-m-dest"}},
        {.moves = "ur",
         .places = {{1, 20, 6}},
         .cycles = 4000,
         .lines = {she("pyr-m-plaz"), he("pyr-v-druha")},
         .again = {"pyr-m-plaz"}},
        {.moves = "ur", .places = {{1, 30, 24}}, .cycles = 2000, .never = {"pyr-m-plaz"}},
    });
    expectRemembered({.places = {{1, 35, 21}}, .lines = {she("pyr-m-dest"), he("pyr-v-sbohem")}});
}

// Chance has a part in this remark, so five seeds are played and one hearing is enough.
TEST_F(pyramid_level, he_reassures_the_pharaoh_on_the_way_out) {
    for (unsigned seed = 0; seed < 5; ++seed) {
        Game game = open(seed);
        run(game, 200);
        swim(game, wayOut());
    }
    EXPECT_GT(timesSaid("pyr-v-sfing"), 0);
}

// She must reach phase 5 no earlier than cycle 1719 and no later than 2794. Moving the stele has
// to bring her back to phase 0 within ten cycles.
TEST_F(pyramid_level, the_woman_gives_up_in_the_end_and_starts_anew_when_moved) {
    constexpr int STELE = 11;
    Game game = open();
    ASSERT_TRUE(runUntil(
        game, [&] { return game.picture(STELE).phase == 5; }, 2794));
    EXPECT_GE(game.cycles(), 1719);
    put(game, {STELE, 27, 13});
    run(game, 10);
    EXPECT_EQ(game.picture(STELE).phase, 0);
}

// The worm crawls by a shift of its picture, equal in x and y and kept between -16 and 4, while
// the model stays at 37, 16. The first step comes exactly in cycle 33.
TEST_F(pyramid_level, only_the_picture_of_the_worm_travels_along_the_slope) {
    constexpr int WORM = 18;
    Game game = open();
    run(game, 32);
    EXPECT_EQ(game.picture(WORM).shift, (Cell{0, 0}));
    game.cycle();
    EXPECT_EQ(game.picture(WORM).shift, (Cell{-1, -1}));
    int slides = 0;
    for (int i = 0; i < 3000; ++i) {
        const int before = game.picture(WORM).shift.y;
        game.cycle();
        const Cell shift = game.picture(WORM).shift;
        ASSERT_TRUE(shift.x == shift.y && shift.y >= -16 && shift.y <= 4) << shift.x << ", " << shift.y;
        // A shift that grows means the worm has slid back down; more than ten such slides must
        // happen in 3000 cycles.
        slides += shift.y > before;
    }
    EXPECT_GT(slides, 10);
    EXPECT_EQ(game.model_getLoc(WORM), (Cell{37, 16}));
}

// The picture's shift and the fields stav and mez belong together: if one came back without the
// others, the worm would go on from a wrong place. The undo and the load are therefore checked in
// turn.
TEST_F(pyramid_level, the_worm_comes_back_with_its_counter_and_its_target) {
    constexpr int WORM = 18;
    Game game = open();
    game.cycle();
    swim(game, wayOut(1));
    run(game, 100);
    ASSERT_NE(game.picture(WORM).shift, (Cell{0, 0}));
    undo(game);
    EXPECT_EQ(game.picture(WORM).shift, (Cell{0, 0}));
    EXPECT_LT(field(WORM, "stav"), 0);

    run(game, 100);
    save(game);
    const Cell shift = game.picture(WORM).shift;
    const int step = field(WORM, "stav"), target = field(WORM, "mez");
    // The worm has to move on first, or the load would have nothing to bring back.
    ASSERT_TRUE(runUntil(game, [&] { return game.picture(WORM).shift != shift; }));
    game.load();
    EXPECT_EQ(game.picture(WORM).shift, shift);
    // One step of difference is allowed, as the counter may run on by a cycle around the load.
    EXPECT_NEAR(int(field(WORM, "stav")), step, 1);
    EXPECT_EQ(field(WORM, "mez"), target);
}

// ---- music

using music_level = Scenes;

const std::vector<Place> LOUDSPEAKERS_DROPPED = {{1, 30, 8}, {2, 24, 8}, {3, 17, 8}};

// Two fallen loudspeakers must leave the fish and the head silent about it; only the third brings
// the closing talk.
TEST_F(music_level, remarks) {
    expectScenes({
        {.cycles = 6000, .lines = {she("ves-m-krab")}},
        {.cycles = 6000, .lines = {he("ves-v-v")}},
        {.places = {{1, 30, 8}, {2, 24, 8}},
         .lines = {by(0, "sp-smrt"), by(0, "sp-smrt")},
         .never = {"ves-v-pokoj", "ves-hs-papa"}},
        {.places = LOUDSPEAKERS_DROPPED,
         .lines = {by(0, "sp-smrt"), by(0, "sp-smrt"), by(0, "sp-smrt"), he("ves-v-pokoj"), by(4, "ves-hs-papa"),
                   she("ves-m-uz")}},
    });
}

// The numbers are waits after the previous sound, not times from the start: 30, 35, 3 and 2 cycles
// put the four starts at 30, 65, 68 and 70. After a load the loudspeakers begin within a few
// cycles and the announcement is left out.
TEST_F(music_level, the_music_starts_on_time_and_again_after_a_load) {
    const auto heardAt = [&](Game& game, int actor) {
        int updates = 0;
        // The limit makes a silent model return 100, which fails the comparison instead of hanging
        // the test.
        for (; !game.model_isTalking(actor) && updates < 100; ++updates) game.cycle();
        return updates;
    };
    Game game = open();
    for (const auto& [actor, later] : {std::pair{4, 30}, {1, 35}, {2, 3}, {3, 2}})
        EXPECT_EQ(heardAt(game, actor), later) << actor;
    saveAndLoad(game);
    calls.clear();
    for (const auto& [actor, later] : {std::pair{1, 2}, {2, 3}, {3, 2}})
        EXPECT_EQ(heardAt(game, actor), later) << actor;
    run(game, 100);
    EXPECT_EQ(timesSaid("ves-hs-hrajeme"), 0);
    EXPECT_EQ(timesSaid("ves-ampliony"), 3);
}

TEST_F(music_level, turning_the_sound_down_is_thanked_for_once) {
    struct Case {
        const char *atStart, *later;
        int thanks;
    };
    // The cases fix both conditions: the volume must end at 15 or less, so 16 is too loud, and
    // lower than it began, so 10 to 9 earns thanks but 10 to 10 and 5 to 10 do not.
    for (const Case& test : {Case{"40", "15", 1}, {"40", "16", 0}, {"10", "10", 0}, {"10", "9", 1}, {"5", "10", 0}}) {
        settings.set("volume_sound", test.atStart);
        Game game = open();
        run(game, 100);
        calls.clear();
        settings.set("volume_sound", test.later);
        run(game, 500);
        EXPECT_EQ(timesSaid("ves-m-dik"), test.thanks) << test.atStart << " to " << test.later;
        EXPECT_EQ(timesSaid("ves-v-stejne"), test.thanks);
    }
}

using music_menu = ScreensTest;

// The same rule is tried through the real menu. Eight steps leave the volume at 20, still too loud
// for thanks, and the ninth goes far enough.
TEST_F(music_menu, the_thanks_come_when_the_player_turns_the_sound_down_far_enough) {
    solve("pyramid");
    start();
    for (int i = 0; i < 80 && !shows("A Bit of Music"); ++i) press(Key::tab);
    press(Key::enter);
    ASSERT_TRUE(waitFor("by nobody's request", 100)) << text();
    const auto turnDown = [&](size_t steps) {
        press(Key::f10);
        goToRow("Sound volume");
        type(std::u32string(steps, Key::left));
        press(Key::escape);
    };
    turnDown(8);
    EXPECT_FALSE(waitFor("turning it down", 400)) << "at 20 %";
    turnDown(1);
    EXPECT_TRUE(waitFor("turning it down", 400)) << text();
    EXPECT_TRUE(waitFor("by heart", 200)) << text();
}

// The undo takes the head back to stav 0, before the music, although the announcement has been
// made. The level must get past that state without announcing again, or the talk about the broken
// loudspeakers would never come.
TEST_F(music_level, nobody_waits_for_ever_after_an_undo_to_the_first_seconds) {
    Game game = open();
    swim(game, wayOut(1));
    run(game, 100);
    undo(game);
    ASSERT_EQ(field(4, "stav"), 0);
    run(game, 100);
    putAll(game, LOUDSPEAKERS_DROPPED);
    EXPECT_TRUE(runUntilSaid(game, "ves-hs-papa", 300));
    EXPECT_EQ(timesSaid("ves-hs-hrajeme"), 1) << "the music has been announced";
}

TEST_F(music_level, a_loudspeaker_sounds_again_after_an_undo_and_is_silent_after_the_redo) {
    Game game = open();
    const std::string way = wayOut();
    // Moves are played one at a time until the first loudspeaker breaks, wherever on the way out
    // that is.
    for (size_t i = 0; i < way.size() && field(0, "rozbito") == 0; ++i) swim(game, way.substr(i, 1));
    run(game, 10);
    // Each loudspeaker that sounds adds 1, so the result runs from 0 to 3. The five cycles give
    // the sounds time to start or stop.
    const auto sounding = [&] {
        run(game, 5);
        return game.model_isTalking(1) + game.model_isTalking(2) + game.model_isTalking(3);
    };
    ASSERT_EQ(sounding(), 2);
    // The count is kept outside the loop because the same number of moves has to be redone.
    int steps = 0;
    for (; steps < 5 && field(0, "rozbito") == 1; ++steps) undo(game);
    EXPECT_EQ(sounding(), 3);
    for (; steps > 0; --steps) {
        redo(game);
    }
    EXPECT_EQ(sounding(), 2);
}

// ---- crabshow

using crabshow_level = Scenes;

TEST_F(crabshow_level, remarks) {
    expectScenes({
        {.moves = wayOut(), .cycles = 100, .lines = {she("sec-m-ven"), she("sec-m-balonky")}},
        {.places = {{1, 16, 6}},
         .cycles = 12000,
         .lines = {she("sec-m-krab"), he("sec-v-ktery"), she("sec-m-dole"), he("sec-v-normalni")},
         .never = {"sec-v-ven", "sec-v-pocit"}},
        {.attempt = 2,
         .seed = 1,
         .cycles = 5000,
         .lines = {he("sec-v-pocit"), she("sec-m-pocity"), he("sec-v-pockej"), he("sec-v-oci"), she("sec-m-program")}},
        {.lines = {he("sec-v-mesto")}},
    });
    expectRemembered({.places = {{1, 16, 6}}, .cycles = 200, .lines = {she("sec-m-ven")}});
}

// Eighteen cries are collected in the order they were heard, and no two neighbours may be the
// same.
TEST_F(crabshow_level, no_cry_follows_itself_and_three_of_them_get_a_hint) {
    Game game = open();
    ASSERT_TRUE(runUntil(
        game, [&] { return field(0, "pocetvykriku") == 18; }, 12000));
    std::vector<std::string> cries;
    std::vector<size_t> hinted;
    for (const auto& [actor, line] : said()) {
        if (line.starts_with("sec-v-ven") || line == "sec-v-zavreny") cries.push_back(line);
        // The number of cries so far is noted at each hint, so 5, 11, 16 means that the hints came
        // after the fifth, eleventh and sixteenth cry.
        if (line == "sec-m-kamen") hinted.push_back(cries.size());
    }
    EXPECT_EQ(std::ranges::adjacent_find(cries), cries.end());
    EXPECT_EQ(hinted, (std::vector<size_t>{5, 11, 16}));
}

TEST_F(crabshow_level, the_statue_pulls_a_face_after_it_was_talked_about) {
    Game game = open();
    field(0, "osose") = 1;
    ASSERT_TRUE(runUntilSaid(game, "sec-m-situace", 300));
    EXPECT_EQ(game.picture(2).phase, 0);
    // The phases must come in this order, since each wait begins where the one before it ended.
    for (const int phase : {5, 10, 11, 9})
        EXPECT_TRUE(runUntil(
            game, [&] { return game.picture(2).phase == phase; }, 100))
            << phase;
}

// An empty shrimp set means that the shrimp is not checked in that case. With one ball or both in
// place the legs use all three positions; with both balls taken away they keep to 1, and with no
// fish put above it the eyes wander.
TEST_F(crabshow_level, the_crab_watches_fish_above_it_and_walks_while_it_has_a_ball) {
    constexpr int SMALL = 6, BIG = 7, LEFT_BALL = 8, RIGHT_BALL = 9, CRAB = 17, SHRIMP = 18;
    struct Case {
        std::vector<Place> places;
        std::set<int> eyes, legs, shrimp;
    };
    for (const Case& test : std::vector<Case>{
             {{{SMALL, 25, 3}}, {0}, {0, 1, 2}, {2}},
             {{{BIG, 25, 2}, {LEFT_BALL, 25, 7}}, {1}, {0, 1, 2}, {}},
             {{{BIG, 25, 2}, {SMALL, 30, 3}}, {2}, {0, 1, 2}, {0}},
             {{{LEFT_BALL, 25, 7}, {RIGHT_BALL, 32, 7}}, {0, 1, 2}, {1}, {}},
         }) {
        Game game = open();
        putAll(game, test.places);
        run(game, 10);
        Case seen;
        for (int i = 0; i < 60; ++i) {
            game.cycle();
            // One phase number holds both parts: 13, for instance, means eyes 1, the rest after
            // division by 3, and legs 2, the whole part after division by 6.
            seen.eyes.insert(game.picture(CRAB).phase % 3);
            seen.legs.insert(game.picture(CRAB).phase / 6);
            if (!test.shrimp.empty()) seen.shrimp.insert(game.picture(SHRIMP).phase);
        }
        EXPECT_EQ(std::tie(seen.eyes, seen.legs, seen.shrimp), std::tie(test.eyes, test.legs, test.shrimp));
    }
}

// ---- elevator2

using elevator2_level = Scenes;

// Where model 6 speaks, the place of the other models decides its lines: with model 7 at 7, 30 it
// says zd2-x-neklast and not zd2-x-fuj, and with models 8 and 5 moved the reverse holds.
TEST_F(elevator2_level, remarks) {
    expectScenes({
        {.attempt = 3, .lines = {she("zd2-m-dalsi"), he("zd2-v-odlis")}, .never = {"zd2-v-vlevo", "zd2-v-symbol"}},
        {.places = {{8, 8, 20}},
         .cycles = 900,
         .lines = {he("zd2-v-vlevo"), she("zd2-m-nevid"), he("zd2-v-symbol"), she("zd2-m-douf")}},
        // Once the cross has been moved, it is too late to worry.
        {.places = {{8, 8, 20}, {6, 3, 27}}, .lines = {he("zd2-v-vlevo")}, .never = {"zd2-v-symbol"}},
        {.places = {{7, 30, 30}}, .lines = {she("zd2-m-lebka")}},
        {.places = {{8, 6, 30}, {5, 11, 31}},
         .cycles = 6000,
         .lines = {by(6, "zd2-x-"), by(6, "zd2-x-necurat")},
         .never = {"zd2-x-neklast", "zd2-x-nechteme"},
         .again = {"zd2-x-hus", "zd2-x-kricet", "zd2-x-nechme", "zd2-x-pokoj", "zd2-x-fuj"}},
        {.places = {{7, 7, 30}}, .cycles = 3000, .lines = {by(6, "zd2-x-neklast")}, .never = {"zd2-x-fuj"}},
        {.places = {{8, 30, 29}}, .lines = {he("zd2-v-haml")}},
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
            // Adding 6 keeps the sum from going below 0: a step back from phase 0 gives 5. If the
            // cabin has stopped or turned in this cycle, the wheel must stand still.
            EXPECT_EQ(game.picture(2).phase, model(1)->dir == dir ? (before + step + 6) % 6 : before);
        }
    };
    expectSteps(dir_down, 2);
    swim(game, "");
    EXPECT_EQ(model(1)->getLoc().y, 26) << "the ropes hold nothing";
    // The keys are only handed over here; the moves are played by the cycles in expectSteps(),
    // which can thus watch the wheel while the cabin rises.
    for (const char letter : wayOut(30)) game.press(letter);
    expectSteps(dir_up, -1);
}

// ---- atlantis

using atlantis_level = Scenes;

TEST_F(atlantis_level, remarks) {
    constexpr int SMALL = 4;
    expectScenes({
        {.cycles = 9000,
         .lines = {he("sp-v-zahynuli"), she("sp-m-vytazeny"), he("sp-v-trapne"), she("sp-m-costim"), he("sp-v-vratit"),
                   she("sp-m-vratit"), she("sp-m-spunt"), he("sp-v-co"), she("sp-m-vymluva")},
         .again = {"sp-m-spunt", "sp-v-co", "sp-m-vymluva"}},
        {.places = {{SMALL, 0, 20}}, .lines = {she("cil-m-hlaska"), he("sp-v-ven")}},
    });
}

TEST_F(atlantis_level, the_introduction_is_remembered) { expectRemembered({.lines = {he("sp-v-zahynuli")}}); }

// Two talks are made due in the same cycle. When sp-m-spunt is heard exactly one line of the other
// group has come, and both counters hold long waits again, so neither talk is lost or repeated at
// once.
TEST_F(atlantis_level, talks_that_fall_due_together_come_in_turn_and_are_set_again) {
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "sp-m-costim"));
    field(0, "nechat") = field(0, "zatraceny") = 1;
    ASSERT_TRUE(runUntilSaid(game, "sp-m-spunt", 1500));
    EXPECT_EQ(timesSaid("sp-v-centrala") + timesSaid("sp-m-vydrz"), 1);
    EXPECT_GE(field(0, "nechat"), 499);
    EXPECT_GE(field(0, "zatraceny"), 1000);
}

// Each entry gives a model, a phase and the longest time it may last. The phase comes by chance,
// hence the wait of up to 10000 cycles, but it must end within 71 cycles for the crab and 101 for
// the head.
TEST_F(atlantis_level, a_crab_wakes_and_a_head_gets_over_its_grimace) {
    constexpr int CRAB = 7, HEAD = 11;
    Game game = open();
    for (const auto& [index, phase, longest] : {std::tuple{CRAB, 1, 71}, {HEAD, 1, 101}, {HEAD, 2, 101}}) {
        const Value& afaze = model(index)->afaze;
        ASSERT_TRUE(runUntil(
            game, [&] { return afaze == phase; }, 10000))
            << index;
        EXPECT_TRUE(runUntil(
            game, [&] { return afaze != phase; }, longest))
            << index;
    }
}

}  // namespace
