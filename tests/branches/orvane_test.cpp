// The levels of Orvane.
#include <set>

#include "tests/look.h"
#include "tests/scenes.h"

namespace {

// ---- hanoi

using hanoi_level = Scenes;

namespace tower {
constexpr int YELLOW = 12, GREEN = 13, CYAN = 14, BLUE = 15, VIOLET = 16, HOOK = 17, SMALL = 18, BIG = 19;
// The finished tower, from the top piece down: the pieces share column 40 and lie two rows apart.
const std::vector<Place> ON_THE_RIGHT{{YELLOW, 40, 3}, {GREEN, 40, 5}, {CYAN, 40, 7}, {BLUE, 40, 9}, {VIOLET, 40, 11}};
}  // namespace tower

TEST_F(hanoi_level, remarks) {
    using namespace tower;
    expectScenes({
        {.lines = {he("v-tady"), she("m-co"), he("v-jacity"), she("m-bude"), he("v-mamja"), he("v-alehrac")}},
        {.moves = "DDDDRRRRRRRR", .lines = {she("m-predstavujes"), she("m-restartuj")}},
        {.places = ON_THE_RIGHT, .lines = {he("v-pochvalil"), she("m-rekurzivni")}},
    });
    expectRemembered({.places = {{VIOLET, 40, 11}}, .lines = {she("m-rekurzivni")}});
}

TEST_F(hanoi_level, he_is_left_behind_the_fallen_hook) {
    using namespace tower;
    Game game = open();
    // The hook is moved first and she is put above it near the exit, so that three strokes take
    // her out and leave him behind.
    put(game, {HOOK, 52, 4});
    put(game, {SMALL, 52, 2});
    swim(game, "rrr");
    EXPECT_TRUE(runUntilSaid(game, "v-restartovat"));
    EXPECT_EQ(timesSaid("v-nenifer"), 1);
}

// The talk about copying takes the place of the one about a wrong stacking. No undo brings the intro back.
TEST_F(hanoi_level, play_begins_with_the_top_piece) {
    using namespace tower;
    int copyTalks = 0;
    // Which of the two talks is heard depends on the seed. Each game must bring exactly one of
    // them, and over the eight seeds both must turn up, which is why the sum at the end has to lie
    // strictly between 0 and 8.
    for (unsigned seed = 1; seed <= 8; ++seed) {
        Game game = open(seed);
        // This stroke gives the later undo a state to return to from before the play began.
        swim(game, "l");
        calls.clear();
        put(game, {YELLOW, 21, 9});
        run(game, 250);
        put(game, {GREEN, 21, 10});
        run(game, 200);
        copyTalks += timesSaid("m-inspiroval");
        EXPECT_EQ(timesSaid("m-inspiroval") + timesSaid("m-hazet"), 1);
        undo(game);
        run(game, 100);
        EXPECT_FALSE(field(0, "hraje"));
        EXPECT_EQ(timesSaid("v-tady"), 0);
        EXPECT_EQ(std::ranges::count_if(calls, [](auto& call) { return call.find("rybky10") != call.npos; }), 1);
    }
    EXPECT_TRUE(copyTalks > 0 && copyTalks < 8);
}

TEST_F(hanoi_level, long_play_brings_each_answer_once) {
    for (unsigned seed = 1; seed <= 8; ++seed) {
        calls.clear();
        Game game = open(seed);
        field(0, "hraje") = true;
        for (const int cycles : {2400, 3600, 4800, 6000}) {
            // The counter is set one short of the mark, so that the stroke below carries it over:
            // 2399 becomes 2400. Without this the test would have to play through thousands of
            // steps.
            field(0, "tahu") = cycles - 1;
            swim(game, "l");
            runUntilQuiet(game);
        }
        // The question comes at each of the four marks, but its four answers are all different, so
        // each answer is counted once.
        EXPECT_EQ(timesSaid("v-bavit"), 4);
        for (const char* line : {"v-budou", "v-looser", "m-nepomahas", "v-plny"}) EXPECT_EQ(timesSaid(line), 1) << line;
    }
}

TEST_F(hanoi_level, a_dropped_plan_frees_the_fish_that_faces_the_player) {
    using namespace tower;
    for (const int fish : {SMALL, BIG}) {
        Game game = open();
        // She speaks to the player after he has left past the moved hook; he does so when the long
        // play reaches 4800, for which the counter starts at 4799. Both ways lead to a fish that
        // is busy when the plan is dropped.
        if (fish == SMALL) {
            put(game, {HOOK, 52, 4});
            put(game, {BIG, 52, 1});
            swim(game, "RRR");
        } else {
            field(0, "hraje") = true;
            field(0, "tesi") = false;
            field(0, "tahu") = 4799;
            swim(game, "l");
        }
        ASSERT_TRUE(runUntilSaid(game, fish == SMALL ? "m-citovat" : "v-looser"));
        EXPECT_TRUE(isBusy(game, fish));
        // Dropping the plan also drops whatever step would have released the fish later, so the
        // release has to happen at once, without another cycle.
        game.game_killPlan();
        EXPECT_FALSE(isBusy(game, fish));
    }
}

// ---- rush

using rush_level = Scenes;

namespace cars {
constexpr int RED = 1, VIOLET = 3, BROWN = 4, PINK = 5, ORANGE = 7, BLACK = 9, GREEN = 10, YELLOW = 11;
constexpr int GREENS_PAD = 12, SMALL = 16, BIG = 17;
}  // namespace cars

TEST_F(rush_level, remarks) {
    // The second and third scenes share seed 1 and differ in who moves: three strokes of hers keep
    // the opening lines away, while his eight bring her remark.
    expectScenes({
        {.seed = 7,
         .cycles = 1600,
         .lines = {he("v-upozornit"), she("m-silou"), he("v-mdneni"), she("m-myslis"), he("v-zopakuje"),
                   she("m-obdivovat")}},
        {.seed = 1, .moves = "uuu", .cycles = 1200, .never = {"v-upozornit", "m-hraje", "v-mdneni"}},
        {.seed = 1, .moves = "UUUUUURR", .lines = {she("m-hraje")}},
    });
    expectRemembered(
        {.seed = 1, .places = {{cars::GREENS_PAD, 33, 34}, {cars::GREEN, 5, 3}}, .lines = {she("m-hraje")}});
}

TEST_F(rush_level, the_red_car_is_watched_on_its_way_out_and_back) {
    Game game = open();
    swim(game, wayOut(760));
    runUntilQuiet(game);
    for (const char* line : {"m-vysunout", "v-chytra", "sp-shout_small_02", "v-codelas", "smrt-m-restart"})
        EXPECT_EQ(timesSaid(line), 1) << line;
    // The long way out must not leave any message on the console either.
    EXPECT_EQ(console, std::vector<std::string>{});
}

TEST_F(rush_level, lights_tell_where_a_car_is_about_to_go) {
    using namespace cars;
    struct Case {
        const char* what;
        std::vector<Place> places;
        // Maps a car to the picture its lights should show. Cars that are left out of a case are
        // not checked.
        std::map<int, int> frames;
        bool sheFacesRight = false;
    };
    // He pushes from the left and she from the right. His push gives picture 2, hers gives 1, and
    // the two together cancel out to 0. When the two cars form a pair, both show the same picture,
    // though just one of them is touched. A car that is blocked stays at 0, and the red car shows
    // 3 when it is about to leave.
    const Case cases[] = {
        {"he is at a free car", {{BIG, 1, 6}}, {{YELLOW, 2}, {BROWN, 0}}},
        {"she is at a free car", {{SMALL, 17, 4}}, {{YELLOW, 0}, {BROWN, 1}}},
        {"she has her back to it", {{SMALL, 17, 4}}, {{BROWN, 0}}, true},
        {"he is at a car that is parked in", {{BIG, 3, 12}}, {{RED, 0}}},
        {"he is at the pair", {{BROWN, 9, 3}, {BIG, 1, 6}}, {{YELLOW, 2}, {BROWN, 2}}},
        {"she is at the pair", {{YELLOW, 7, 6}, {SMALL, 17, 3}}, {{YELLOW, 1}, {BROWN, 1}}},
        {"both are", {{YELLOW, 6, 6}, {BROWN, 10, 3}, {BIG, 2, 6}, {SMALL, 16, 3}}, {{YELLOW, 0}, {BROWN, 0}}},
        {"she is under a pad's end", {{GREENS_PAD, 23, 14}, {SMALL, 25, 15}}, {{GREEN, 1}}},
        {"she is about to push a pad away", {{SMALL, 26, 28}, {VIOLET, 7, 15}}, {{PINK, 2}}, true},
        {"the car below is about to leave",
         {{GREENS_PAD, 33, 34}, {ORANGE, 6, 18}, {BLACK, 9, 21}, {RED, 18, 12}, {SMALL, 33, 2}, {BIG, 2, 18}},
         {{GREEN, 2}, {ORANGE, 2}, {RED, 3}}},
    };
    for (const Case& one : cases) {
        Game game = open();
        putAll(game, one.places);
        // She faces left at first, so one turn is enough to make her face right. It comes after
        // the placing and before the cycle in which the lights are worked out.
        if (one.sheFacesRight) game.model_change_turnSide(SMALL);
        game.cycle();
        for (const auto& [car, frame] : one.frames) EXPECT_EQ(game.picture(car).phase, frame) << one.what;
    }
}

// ---- fdto

using fdto_level = Scenes;

namespace agency {
constexpr int LIGHT = 1, CAP = 4, LETTER_O = 5, CORAL = 20, SMALL = 22;
}

TEST_F(fdto_level, remarks) {
    using namespace agency;
    // The last two scenes set up the same question for different speakers: with the letter and the
    // light moved she asks it, with the coral moved he does, and in neither case may the other one
    // ask too.
    expectScenes({
        {.seed = 1,
         .lines = {he("vidis-v"), she("budova-m"), he("rozkladaci-v"), she("drzel-m"), by(CAP, "ne")},
         .again = {"nevi-b", "nejlepsi-b"}},
        {.cycles = 1500, .lines = {he("hybeme-v"), she("agenti-m"), he("podvodou-v"), she("cely-m")}},
        {.cycles = 1500, .lines = {she("mrka-m"), he("nemrka-v"), she("ted"), he("nebyl-v")}},
        {.seed = 4,
         .moves = "uuuuuuuu",
         .cycles = 1500,
         .lines = {he("semafor-v"), she("nacekala-m")},
         .never = {"vidis-v", "zelena-v", "hybeme-v", "mrka-m"}},
        {.seed = 4, .moves = "uuuuuuuudd", .lines = {she("nacekala-m"), he("zelena-v")}},
        {.places = {{LETTER_O, 1, 2}, {LIGHT, 18, 11}}, .lines = {she("proc-m")}, .never = {"proc-v"}},
        {.places = {{CORAL, 29, 7}}, .lines = {he("proc-v")}, .never = {"proc-m"}},
    });
}

TEST_F(fdto_level, the_light_follows_her_and_breaks_when_she_leaves) {
    using namespace agency;
    Game game = open();
    // The strokes add up in one game: after six of them the light shows picture 2, after seven 1
    // and after eight 0.
    for (const auto& [moves, frame] : {std::pair{"uuuuuu", 2}, {"u", 1}, {"u", 0}}) {
        swim(game, moves);
        EXPECT_EQ(game.picture(LIGHT).phase, frame);
    }
    put(game, {SMALL, 30, 8});
    swim(game, "r");
    ASSERT_TRUE(runUntilSaid(game, "rozbil-v"));
    // Counts how many cycles each picture is on show, beginning with the cycle in which he speaks.
    // Of the twelve, two show picture 1 and the other ten the broken light, picture 3, which then
    // stays.
    std::map<int, int> shown;
    for (int i = 0; i < 12; ++i, game.cycle()) ++shown[game.picture(LIGHT).phase];
    EXPECT_EQ(shown, (std::map<int, int>{{1, 2}, {3, 10}}));
}

TEST_F(fdto_level, the_sign_turns_once_for_each_slogan_and_its_phase_is_restored) {
    using namespace agency;
    Game game = open();
    ASSERT_TRUE(runUntil(game, [&] { return game.picture(CAP).phase == 5; }));
    save(game);
    // The turn goes on by one picture a cycle: from 5 it takes 18 cycles to reach 23, which is
    // exactly the limit given here. A slower sign would fail.
    ASSERT_TRUE(runUntil(
        game, [&] { return game.picture(LETTER_O).phase == 23; }, 18));
    // These cycles are enough for the turn to end and for a second one to show itself if a single
    // slogan had started two.
    run(game, 250);
    EXPECT_EQ(game.picture(CAP).phase, 0);
    EXPECT_EQ(timesSaid("nevi-b") + timesSaid("nejlepsi-b"), 1);
    // The save was made at picture 5, so after the load the cap has to go on from there and not
    // from 0. The letter must keep step with it.
    game.load();
    run(game, 2);
    EXPECT_GE(game.picture(CAP).phase, 5);
    EXPECT_EQ(game.picture(LETTER_O).phase, game.picture(CAP).phase);

    Game undone = open();
    // A stroke made before the sign turns gives the undo a state in which both phases are still 0.
    swim(undone, "u");
    ASSERT_TRUE(runUntil(undone, [&] { return undone.picture(CAP).phase == 5; }));
    undo(undone);
    EXPECT_EQ(field(CAP, "afaze"), 0);
    EXPECT_EQ(field(LETTER_O, "afaze"), 0);
}

// ---- rotate

class rotate_level : public Scenes {
  protected:
    // TO_THE_FAILURE is counted in cycles from the moment the dropped rod has switched the power
    // on to the first step of the blackout.
    static constexpr int ROLLER = 4, ROD = 9, LIGHT = 10, SMALL = 15, BIG = 16, OVERLAY = 17, TO_THE_FAILURE = 289;
    static constexpr Cell OPEN_WATER{12, 3};

    // Puts the rod in its place and waits at most five cycles for the power to come on. A fatal
    // assertion in a helper like this one leaves the helper alone, so the calling test still runs
    // on after a failure.
    void dropRod(Game& game) {
        put(game, {ROD, 6, 10});
        ASSERT_TRUE(runUntil(
            game, [&] { return field(0, "energie") == 1; }, 5));
    }
    // Waits for exactly this step of the blackout. A step that has already gone by is not
    // accepted, so callers ask for steps in rising order within one blackout.
    void runToStep(Game& game, int step) {
        ASSERT_TRUE(runUntil(
            game, [&] { return field(0, "jevidet") == step; }, 500));
    }
    // The last call that concerns music decides: the music plays if that call started it, and is
    // silent if it was another one or if there was none since the calls were cleared.
    bool musicPlays() const {
        bool plays = false;
        for (const std::string& call : calls)
            if (call.find("Music(") != std::string::npos) plays = call.find("sound_playMusic") != std::string::npos;
        return plays;
    }

    // Below the top row, where the lights are parked: all that fills a cell is seen, or in the dark the fish alone.
    void expectSeen(RoomView& view, Game& game, Colour water, bool areThingsSeen, const char* when) {
        SCOPED_TRACE(when);
        const Canvas canvas = look(view, game);
        EXPECT_EQ(colourAt(canvas, OPEN_WATER), water);
        for (int y = 1; y < game.room().height(); ++y)
            for (int x = 0; x < game.room().width(); ++x) {
                const int there = game.room().at(x, y);
                // The fish count as seen in every case, other things only when they are lit. A
                // cell of water must have the water's colour, which also catches a picture that
                // spills over its own cells.
                const bool isSeen = there == SMALL || there == BIG || (there != Room::WATER && areThingsSeen);
                ASSERT_EQ(colourAt(canvas, {x, y}) != water, isSeen) << x << ',' << y;
            }
        // The second cell of his body is looked at. In the dark its colour has no green left, and
        // in the light it must have some.
        const Cell he = model(BIG)->getLoc();
        EXPECT_EQ(colourAt(canvas, {he.x + 1, he.y}).green == 0, !areThingsSeen) << "he is dimmed";
    }
};

TEST_F(rotate_level, the_rod_sounds_once_on_the_way_out) {
    Game game = open();
    swim(game, wayOut());
    EXPECT_EQ(timesSaid("tyc-pauau"), 1);
    expectRemembered({.places = {{ROD, 6, 10}}, .cycles = 20, .lines = {by(ROD, "tyc-pauau")}});
}

TEST_F(rotate_level, the_floor_turns_what_rests_on_it) {
    struct Case {
        std::vector<Place> places;  // the first is the roller that is watched
        int direction;
        bool isLit;
    };
    // The floor turns rollers in opposite directions at neighbouring places, as 11 and 12 show. In
    // a stack of three the turning is passed on, so that the top one goes the same way as a roller
    // lying on the floor would, but without light. On the rod, or out at 15,5, a roller stands
    // still.
    const std::vector<Case> cases = {{{{ROLLER, 11, 9}}, 1, true},
                                     {{{ROLLER, 12, 9}}, -1, true},
                                     {{{ROLLER, 8, 11}}, -1, true},
                                     {{{ROLLER, 11, 7}, {5, 11, 8}, {6, 11, 9}}, 1, false},
                                     {{{ROLLER, 8, 9}, {5, 8, 10}, {6, 8, 11}}, -1, false},
                                     {{{ROLLER, 6, 9}, {ROD, 6, 10}}, 0, false},
                                     {{{ROLLER, 15, 5}}, 0, false}};
    for (const auto& [places, direction, isLit] : cases) {
        SCOPED_TRACE(testing::Message() << places[0].x << ',' << places[0].y);
        Game game = open();
        putAll(game, places);
        const auto shown = phasesShown(game, ROLLER, 14);
        // Twelve pictures make a full turn, so fourteen samples also cover the step across its
        // end. Adding 12 keeps the remainder from going negative: from 0, a step of -1 gives 11.
        for (size_t i = 1; i < shown.size(); ++i) EXPECT_EQ(shown[i], (shown[i - 1] + direction + 12) % 12);
        EXPECT_EQ(game.picture(LIGHT).effect == "none", isLit);
    }
}

TEST_F(rotate_level, the_power_rises_through_six_stages_and_a_lifted_roller_runs_down) {
    Game game = open();
    put(game, {ROLLER, 11, 9});
    dropRod(game);
    const int dropped = game.cycles();
    // The first and last picture of the roller in each stage. The faster it turns, the fewer
    // pictures a turn has: six in the first stage, then four, three, and two in each of the last
    // three.
    const std::vector<std::pair<int, int>> pictures = {{12, 17}, {18, 21}, {22, 24}, {25, 26}, {27, 28}, {29, 30}};
    for (int stage = 1; const auto& [first, last] : pictures) {
        // The first five stages are watched for 48 cycles each and the sixth for just 20, because
        // the roller has to be lifted before the power fails.
        const auto shown = phasesShown(game, ROLLER, stage < 6 ? 48 : 20);
        EXPECT_EQ(std::ranges::min(shown), first);
        EXPECT_EQ(std::ranges::max(shown), last);
        EXPECT_EQ(game.picture(LIGHT).phase, stage++);
        EXPECT_EQ(game.picture(ROD).phase, 1);
    }
    put(game, {ROLLER, 15, 5});
    ASSERT_TRUE(runUntil(
        game, [&] { return field(ROLLER, "rychlost") == 12; }, 3));
    const int angle = field(ROLLER, "orifaze");
    // The twelve angles are squeezed into the pictures of each slower stage: divided by 6 for two
    // pictures, by 4 for three, by 3 for four and by 2 for six. An angle of 7 thus gives 26, 23,
    // 20 and 15, and then picture 7 twice, as the roller has stopped.
    EXPECT_EQ(phasesShown(game, ROLLER, 6),
              (std::vector{25 + angle / 6, 22 + angle / 4, 18 + angle / 3, 12 + angle / 2, angle, angle}));
    runToStep(game, 1);
    // Lifting the roller doesn't change the time of the failure, which is counted from the rod
    // alone.
    EXPECT_EQ(game.cycles() - dropped, TO_THE_FAILURE);
}

TEST_F(rotate_level, the_blackout_is_seen_and_neither_lights_nor_overlay_hide_anything) {
    Game game = open();
    RoomView view(game, pictures);
    for (const auto& [index, x, y] : {Place{ROLLER, 11, 9}, {5, 8, 11}, {6, 6, 9}}) put(game, {index, x, y});
    dropRod(game);
    run(game, 10);  // the steel that the rod has held up sinks
    const auto signAt = [&](Cell cell) {
        const char32_t letter = look(view, game).at(cell.x, 1 + cell.y / 2).letter;
        return letter == PICTURE_SIGN || letter == U'+';
    };
    expectSeen(view, game, WATER, true, "with the lights on");
    EXPECT_TRUE(signAt({11, 10}) && signAt({8, 12}));
    // The rod lies in this cell and covers the light below the third roller until it has been
    // spent.
    EXPECT_FALSE(signAt({6, 10}));
    for (int x = 0; x < 6; ++x) EXPECT_EQ(colourAt(look(view, game), {x, 0}), WATER) << "nothing shows in the pocket";

    runToStep(game, 1);
    // The overlay is visible in this one step, so this is where it could hide the room.
    EXPECT_EQ(game.picture(OVERLAY).effect, "none");
    expectSeen(view, game, WATER, true, "under the overlay");
    // Up to cycle 99 only the fish show against black. From 100 the things are back while the
    // water stays black, and from 105 the water has its colour again. The music is asked for
    // before each step, so it may return with the last one at the earliest.
    for (int cycle = 1; cycle < 110; ++cycle) {
        EXPECT_FALSE(musicPlays()) << cycle;
        game.cycle();
        expectSeen(view, game, cycle < 105 ? colour::black : WATER, cycle >= 100, std::to_string(cycle).c_str());
        EXPECT_FALSE(signAt({11, 10})) << cycle;
        EXPECT_EQ(game.picture(OVERLAY).effect, "invisible");
    }
    EXPECT_TRUE(musicPlays());

    // Long after the blackout the third place has its light too, the roller is back to its slow
    // pictures below 12, and the rod has not sounded a second time.
    run(game, 400);
    expectSeen(view, game, WATER, true, "with the rod spent");
    EXPECT_TRUE(signAt({11, 10}) && signAt({6, 10}));
    EXPECT_EQ(game.picture(LIGHT).phase, 0);
    EXPECT_LT(game.picture(ROLLER).phase, 12);
    EXPECT_EQ(timesSaid("tyc-pauau"), 1);
}

TEST_F(rotate_level, every_blackout_is_whole_and_light_and_music_follow_undo_and_load) {
    Game game = open();
    RoomView view(game, pictures);
    // A cycle is run before looking, so that the picture and the music have caught up with the
    // undo, redo or load just made.
    const auto expectDark = [&](bool isDark, const char* when) {
        game.cycle();
        expectSeen(view, game, isDark ? colour::black : WATER, !isDark, when);
        EXPECT_EQ(musicPlays(), !isDark) << when;
    };
    for (const char* round : {"the first blackout", "the second blackout"}) {
        SCOPED_TRACE(round);
        run(game, 2);
        dropRod(game);
        // Step 10 lies well inside the dark part, so the single cycles run by the checks below
        // don't reach its end.
        runToStep(game, 10);
        // The stroke is made in the dark. The undo below takes it back and returns to a state from
        // before the failure, which lets the second round drop the rod again.
        swim(game, "l");
        expectDark(true, "when it has come");
        save(game);
        undo(game);
        expectDark(false, "after an undo");
    }
    redo(game);
    expectDark(true, "after a redo");
    runToStep(game, 110);
    expectDark(false, "when it is over");
    // The save is the one from the second round, made in the dark. Loading it now, with the light
    // back on, has to bring the darkness and the silence back.
    game.load();
    expectDark(true, "after a load");
    runToStep(game, 110);
    // This save is made after the blackout, so the light must stay on, and the spent rod has to
    // keep its last picture and its shift.
    saveAndLoad(game);
    expectDark(false, "after a load of a later game");
    EXPECT_EQ(game.picture(ROD).phase, 14);
    EXPECT_EQ(game.picture(ROD).shift, (Cell{-1, 0}));
}

// ---- nowall

using nowall_level = Scenes;

TEST_F(nowall_level, the_questions_go_round_without_the_first) {
    // After the fifth question the round goes back to the second, as the first is asked just once.
    // There are four answers for it, so they run out of step with the questions: question 4 gets
    // answer 0, and question 1 is then answered by 1 again.
    expectScenes({{.cycles = 3000,
                   .lines = {she("m-otazka0"), he("v-odpoved0"), she("m-otazka1"), he("v-odpoved1"), she("m-otazka2"),
                             he("v-odpoved2"), she("m-otazka3"), he("v-odpoved3"), she("m-otazka4"), he("v-odpoved0"),
                             she("m-otazka1"), he("v-odpoved1")},
                   .again = {"m-otazka1", "m-otazka2", "m-otazka3", "m-otazka4", "v-odpoved"}}});
    EXPECT_EQ(timesSaid("m-otazka0"), 1);
    expectRemembered({.cycles = 1000, .lines = {she("m-otazka0")}});
}

TEST_F(nowall_level, the_opening_is_one_remark_or_both) {
    std::set<std::pair<int, int>> openings;
    // The seed picks the opening. Each pair holds how often his and her remark were heard before
    // the first question, and over 24 seeds all three mixtures must come up, but never a game with
    // neither.
    for (unsigned seed = 0; seed < 24; ++seed) {
        calls.clear();
        Game game = open(seed);
        ASSERT_TRUE(runUntilSaid(game, "m-otazka0"));
        openings.emplace(timesSaid("v-zadne"), timesSaid("m-predmet"));
        // The prefix of a line has to fit its speaker: "m-" belongs to the small fish, anything
        // else heard up to here to the big one.
        for (const auto& [actor, line] : said())
            EXPECT_EQ(actor, (line.starts_with("m-") ? running->small : running->big)->index) << line;
    }
    EXPECT_EQ(openings, (std::set<std::pair<int, int>>{{0, 1}, {1, 0}, {1, 1}}));
}

TEST_F(nowall_level, the_sky_moves_and_hides_nothing) {
    Game game = open();
    RoomView view(game, pictures);
    std::set<std::vector<int>> skies;
    // The backdrop moves down one step a cycle and starts over after 37. Two full rounds are
    // watched so that the jump back to 0 is covered as well.
    for (int cycle = 1; cycle <= 2 * 37; ++cycle) {
        game.cycle();
        EXPECT_EQ(game.picture(0).shift, (Cell{0, cycle % 37}));
        const Canvas canvas = look(view, game);
        std::vector<int> stars;
        for (int y = 0; y < game.room().height(); ++y)
            for (int x = 0; x < game.room().width(); ++x) {
                const bool isWater = game.room().at(x, y) == Room::WATER;
                // Compared both ways: a star must not change the colour of the water it stands in,
                // and no thing may look like water.
                ASSERT_EQ(colourAt(canvas, {x, y}) == WATER, isWater) << x << ',' << y << " in cycle " << cycle;
                if (canvas.at(x, 1 + y / 2).letter != BACKDROP_SIGN) continue;
                EXPECT_TRUE(isWater) << x << ',' << y;
                // Row and column are packed into one number, so that a whole sky is a list that
                // can be compared with the others.
                stars.push_back(y * game.room().width() + x);
            }
        skies.insert(stars);
    }
    // Each of the 37 shifts gives a sky of its own, and the second round adds no new one.
    EXPECT_EQ(skies.size(), 37u);
}

// ---- hole

class hole_level : public Scenes {
  protected:
    static constexpr int HEADDRESS = 1, COLOUR = 4, SKULL = 5, STEEL = 6, BIG = 8, SMALL = 9, RECEIVER = 10;
    static constexpr Place HEADDRESS_OFF{HEADDRESS, 38, 19};

    // After the skull's calls she comes to the receiver, which has been stood in the open, and faces it.
    void makeWish(Game& game) {
        ASSERT_TRUE(runUntilSaid(game, "v-zkus") && runUntilQuiet(game));
        put(game, {RECEIVER, 38, 13});
        put(game, {SMALL, 35, 19});
        // She stands at the receiver with her back to it for a while, which must not be enough for
        // a wish.
        run(game, 20);
        EXPECT_FALSE(wasSpoken("m-zmizet")) << "she looks away";
        // Lines are counted anew from here, so the tests that use this helper count from the wish
        // on and not from the earlier calls.
        calls.clear();
        swim(game, "r");
        ASSERT_TRUE(runUntilSaid(game, "m-zmizet", 10));
    }
};

TEST_F(hole_level, remarks) {
    expectScenes({
        {.cycles = 1500,
         .lines = {she("m-strasidelna"), he("v-bojim"), by(SKULL, "l-halo0"), by(RECEIVER, "s-prejete"),
                   by(SKULL, "l-halo1"), by(RECEIVER, "s-prejete"), by(SKULL, "l-halo2"), by(RECEIVER, "s-prejete"),
                   she("m-sluchatko"), he("v-zkus")},
         .never = {"l-dejte", "l-halo3", "m-zmizet"}},
        {.places = {HEADDRESS_OFF, {RECEIVER, 39, 13}},
         .cycles = 2500,
         .lines = {by(SKULL, "l-dejte0"), she("m-nedame0"), by(SKULL, "l-dejte1"), he("v-nedame0"),
                   by(SKULL, "l-dejte2"), she("m-nedame1"), he("v-neber"), by(SKULL, "l-dejte3"), he("v-nedame1"),
                   by(SKULL, "l-dejte")},
         .never = {"l-halo"},
         .again = {"l-dejte"}},
    });
    // The skull goes on complaining, but the replies end with two of hers and two of his.
    EXPECT_EQ(timesSaid("m-nedame") + timesSaid("v-nedame"), 4) << "later complaints get no reply";
    expectRemembered({.places = {HEADDRESS_OFF}, .cycles = 1000, .lines = {she("m-nedame0")}});
}

TEST_F(hole_level, the_skull_protests_once_when_it_is_pushed_at_the_exit) {
    Game game = open();
    for (const char letter : wayOut()) {
        // Near the exit the talk is left to finish before the next stroke; otherwise the way out
        // would go on while the skull is still speaking.
        if (model(SKULL)->X > 44) runUntilQuiet(game);
        swim(game, {letter});
        // The protest may not be noted before the skull has got beyond column 45.
        EXPECT_TRUE(model(SKULL)->X > 45 || field(SKULL, "vinnetou") == 0);
    }
    EXPECT_EQ(timesSaid("l-vinnetou"), 1);
}

TEST_F(hole_level, the_skull_turns_red_before_its_fourth_complaint_and_whoops) {
    Game game = open();
    put(game, {HEADDRESS, HEADDRESS_OFF.x, HEADDRESS_OFF.y});
    ASSERT_TRUE(runUntilSaid(game, "v-neber"));
    // The colour is still off after the third complaint and its reply, and is on when the fourth
    // begins.
    EXPECT_EQ(game.picture(COLOUR).phase, 0);
    ASSERT_TRUE(runUntilSaid(game, "l-dejte3"));
    EXPECT_EQ(game.picture(COLOUR).phase, 5);
    EXPECT_GE(game.picture(SKULL).phase, 4);
    run(game, 110);
    EXPECT_EQ(game.picture(COLOUR).phase, 0);
}

TEST_F(hole_level, the_wish_makes_the_steel_fade_and_come_back) {
    Game game = open();
    makeWish(game);
    EXPECT_EQ(game.picture(STEEL).phase, 0);
    ASSERT_TRUE(runUntilSaid(game, "v-vratte"));
    run(game, 20);
    EXPECT_EQ(game.picture(STEEL).phase, 10);
    // The steel has faded from sight but still fills its place in the room, so it goes on blocking
    // the way.
    EXPECT_EQ(game.room().at(48, 19), STEEL);
    // She still faces the receiver all this time, yet the wish is not made again.
    run(game, 400);
    EXPECT_EQ(game.picture(STEEL).phase, 0);
    EXPECT_EQ(game.picture(RECEIVER).phase, 0);
    EXPECT_EQ(timesSaid("m-zmizet"), 1);
    EXPECT_EQ(timesSaid("s-prejete"), 2);
}

TEST_F(hole_level, the_steel_comes_back_when_the_wish_is_cut_short) {
    // The plan is dropped at three points: at her wish, at the receiver's answer, and when he asks
    // for the steel back. From any of them the steel has to return by itself, as the rest of the
    // plan can no longer bring it back.
    for (const char* line : {"m-zmizet", "s-prejete", "v-vratte"}) {
        SCOPED_TRACE(line);
        calls.clear();
        Game game = open();
        makeWish(game);
        ASSERT_TRUE(runUntilSaid(game, line));
        run(game, 12);
        game.game_killPlan();
        run(game, 200);
        EXPECT_EQ(field(STEEL, "mizeni"), 4);
        EXPECT_EQ(game.picture(STEEL).phase, 0);
    }
}

TEST_F(hole_level, he_is_free_when_his_word_to_the_player_is_cut_short) {
    Game game = open();
    put(game, {HEADDRESS, HEADDRESS_OFF.x, HEADDRESS_OFF.y});
    ASSERT_TRUE(runUntilSaid(game, "v-neber"));
    EXPECT_TRUE(isBusy(game, BIG));
    game.game_killPlan();
    EXPECT_FALSE(isBusy(game, BIG));
}

// ---- key

using key_level = Scenes;

TEST_F(key_level, remarks) {
    // The third attempt opens without any talk, so whatever is heard in the later scenes comes
    // from the moved thing or from the strokes.
    expectScenes({
        {.attempt = 2, .lines = {she("start-0"), he("start-1"), she("start-2"), he("start-3"), she("start-4")}},
        {.attempt = 3, .cycles = 200, .never = {"start-", "up-", "down-", "cactus-"}},
        {.attempt = 3, .places = {{8, 3, 22}}, .lines = {he("cactus-0big"), she("cactus-1big"), he("cactus-2big")}},
        {.attempt = 3, .moves = wayOut(), .lines = {he("up-0-0"), she("up-0-1")}},
    });
    expectRemembered({.attempt = 3, .places = {{8, 3, 22}}, .cycles = 200, .lines = {he("cactus-0big")}});
}

TEST_F(key_level, the_door_is_greeted_at_length_only_the_first_time) {
    Game game = open(7, 3);
    run(game, 60);
    for (int i = 0; i < 3; ++i) {
        // The bars are lifted, and fall again.
        for (const auto& [bar, x, y] : {Place{15, 2, 1}, {19, 4, 1}, {12, 6, 1}}) put(game, {bar, x, y});
        // The bars need time to fall, and the greeting and the farewell have to end before the
        // next lifting, or the rounds would run into each other.
        run(game, 30);
        ASSERT_TRUE(runUntilQuiet(game));
    }
    std::string heard;
    for (const Said& line : said()) heard += line.line + " ";
    // The first round has four lines for the open door and two for the closed one. The second and
    // third rounds both use the short version, two lines each way.
    EXPECT_EQ(heard, "up-0-0 up-0-1 up-0-2 up-0-3 down-0-0 down-0-1 up-1-0 up-1-1 down-1-0 down-1-1 "
                     "up-1-0 up-1-1 down-1-0 down-1-1 ");
}

TEST_F(key_level, the_coral_is_a_topic_until_it_has_moved) {
    // Once the coral has been moved, the old talk about it must not come up again even in 40000
    // cycles; another remark takes its place.
    expectScenes({
        {.cycles = 40000, .lines = {she("rdopt-0-0"), he("rdopt-0-1")}, .again = {"rdopt-0-"}},
        {.places = {{21, 24, 23}},
         .cycles = 40000,
         .lines = {she("rdopt-1-0")},
         .never = {"rdopt-0-"},
         .again = {"rdopt-1-0"}},
    });
}

// ---- keys

using keys_level = Scenes;

TEST_F(keys_level, remarks) {
    const Scene intro{.attempt = 2,
                      .lines = {she("init-0-0"), he("init-0-1"), she("init-0-2"), he("init-0-3"), she("init-0-4"),
                                he("init-0-5"), she("init-0-6"), he("init-0-7")}};
    expectScenes({intro, {.attempt = 3, .cycles = 200, .never = {"init-", "unlocking-"}}});
}

TEST_F(keys_level, he_never_sees_the_same_thing_twice) {
    Game game = open();
    // The answers are drawn at random, so one round could differ by luck. Fifteen rounds in one
    // game make a repeated answer likely to show.
    for (int i = 0; i < 15; ++i) {
        calls.clear();
        ASSERT_TRUE(runUntilSaid(game, "rand-0-7", 60000));
        std::vector<std::string> answers;
        for (const Said& line : said())
            if (line.line.starts_with("rand-0-5-")) answers.push_back(line.line);
        ASSERT_EQ(answers.size(), 2u);
        EXPECT_NE(answers[0], answers[1]);
    }
}

TEST_F(keys_level, keys_turn_in_their_locks_and_an_undo_turns_them_back) {
    constexpr int FIRST_KEY = 10;
    Game game = open(7, 3);
    swim(game, "U");
    run(game, 5);
    // One stroke turns four keys at once, those with the numbers 10 to 13, but just one sound is
    // made for them, and the first key makes it.
    for (int key = FIRST_KEY; key < FIRST_KEY + 4; ++key) EXPECT_EQ(model(key)->afaze, 3);
    ASSERT_EQ(timesSaid("unlocking-"), 1);
    EXPECT_TRUE(std::ranges::any_of(calls, [](const std::string& call) {
        return call.find("talk(10, \"unlocking-") != std::string::npos && call.find(", 100,") != std::string::npos;
    }));
    undo(game);
    run(game, 5);
    EXPECT_EQ(model(FIRST_KEY)->afaze, 0);
}

// ---- linux

struct linux_level : Scenes {
    static constexpr int ROOM = 1, TEXT = 2, CURSOR = 3, FIRST = 8, SECOND = 9, SMALL = 14;

    // The file of the last music that was started.
    std::string music() const {
        for (auto call = calls.rbegin(); call != calls.rend(); ++call)
            if (const size_t at = call->find("music/"); at != std::string::npos)
                return call->substr(at + 6, call->find('"', at) - at - 6);
        return "";
    }
    // Waits until a command is being typed, then until the cursor is back at 0, which is when
    // Enter has been pressed once and the new music has started. Texts from 14 on are the jokes
    // and start no music, so they are passed over.
    std::string nextMusic(Game& game) {
        const int before = timesSaid("enter");
        EXPECT_TRUE(runUntil(
            game, [&] { return model(CURSOR)->afaze > 0 && model(TEXT)->afaze < 14; }, 60000));
        EXPECT_TRUE(runUntil(game, [&] { return model(CURSOR)->afaze == 0; }));
        EXPECT_EQ(timesSaid("enter"), before + 1);
        return music();
    }
};

TEST_F(linux_level, remarks) {
    // Kept in a variable because it is played as a scene here and used again for the check at the
    // end.
    const Scene bubbles{.places = {{SMALL, 7, 29}},
                        .cycles = 300,
                        .lines = {he("v-dole"), by(SECOND, "2-bubliny"), by(FIRST, "1-odpadnou")}};
    expectScenes({
        bubbles,
        {.places = {{SMALL, 15, 0}}, .lines = {she("cil-m-"), she("m-ukolem"), he("v-alespon")}},
        {.moves = wayOut(600), .cycles = 1000, .lines = {he("v-snazit"), she("m-nestaci")}},
        {.cycles = 30000,
         .lines = {by(SECOND, "2-nezaujata"), by(FIRST, "1-podruhe"), by(SECOND, "2-naprogramovana"),
                   by(FIRST, "1-zkousel"), by(SECOND, "2-slackware"), by(SECOND, "2-hadi")},
         .again = {"1-", "2-"}},
        {.cycles = 60000,
         .lines = {she("m-vtipni"), by(FIRST, "1-rozdil"), by(TEXT, "text14"), by(SECOND, "2-trapnejsi"),
                   by(FIRST, "1-trilobyte"), by(TEXT, "text15")}},
    });
    expectRemembered(bubbles);
}

TEST_F(linux_level, some_things_are_said_only_once) {
    Game game = open();
    run(game, 60000);
    for (const char* line : {"m-samem", "m-vykaslat", "m-vtipni", "v-prepinani"}) EXPECT_EQ(timesSaid(line), 1) << line;
    // These are alternatives: one line of each pair is chosen, and the other must then stay
    // unsaid.
    EXPECT_EQ(timesSaid("v-musime") + timesSaid("m-nemyslis"), 1);
    EXPECT_EQ(timesSaid("v-vyrobil") + timesSaid("v-osobne"), 1);
}

TEST_F(linux_level, the_joke_is_typed_one_key_a_cycle) {
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "1-rozdil", 60000));
    calls.clear();
    ASSERT_TRUE(runUntilSaid(game, "2-trapnejsi"));
    std::string typed;
    std::vector<int> cycles;
    for (const auto& [cycle, line] : spoken()) {
        if (!line.starts_with("key") && !line.starts_with("space")) continue;
        // Every key becomes an x and every space a blank, so that the lengths of the words can be
        // checked whichever key sounds were picked.
        typed += line.starts_with("key") ? 'x' : ' ';
        cycles.push_back(cycle);
    }
    ASSERT_EQ(typed, "xxx xxxxxx x xx xxx xxxxx x xx xxxx x x");
    // The text has 39 characters, and from the first to the last there are 38 steps of one cycle
    // each.
    EXPECT_EQ(cycles.back() - cycles.front(), 38);
}

TEST_F(linux_level, the_bubbles_flash_one_after_the_other_while_she_holds_them_up) {
    constexpr int UPPER = 11, LOWER = 12, THIRD = 13;
    Game game = open();
    put(game, {THIRD, 16, 29});
    put(game, {SMALL, 11, 29});
    run(game, 10);
    calls.clear();
    run(game, 24);
    const auto flashes = [&](int bubble) {
        std::vector<int> cycles;
        // A call begins with the number of its cycle, which stoi reads up to the first character
        // that is no digit. Only changes to picture 1 are counted, as these are the flashes.
        for (const std::string& call : calls)
            if (call.find("model_setAnim(" + std::to_string(bubble) + ", \"default\", 1)") != std::string::npos)
                cycles.push_back(std::stoi(call));
        return cycles;
    };
    const std::vector<int> upper = flashes(UPPER), lower = flashes(LOWER);
    // A bubble flashes every 8 cycles, so 24 cycles hold three flashes. The size is asserted
    // because the lines below read the first two entries.
    ASSERT_EQ(upper.size(), 3u);
    EXPECT_EQ(upper[1] - upper[0], 8);
    EXPECT_EQ(lower.size(), 3u);
    // The lower bubble follows the upper one by a single cycle.
    EXPECT_EQ(std::ranges::count(lower, upper[0] + 1), 1);
}

TEST_F(linux_level, a_command_that_is_half_typed_goes_on_in_a_saved_game) {
    Game game = open();
    swim(game, wayOut(1));
    ASSERT_TRUE(runUntil(
        game, [&] { return model(CURSOR)->afaze == 5 && model(TEXT)->afaze < 14; }, 60000));
    save(game);
    // The command is first finished without loading, to learn which music had been chosen for it.
    // After the load the same half-typed command must press Enter once and start that very music,
    // not a newly drawn one.
    const std::string chosen = nextMusic(game);
    game.load();
    calls.clear();
    run(game, 100);
    EXPECT_EQ(timesSaid("enter"), 1);
    EXPECT_EQ(music(), chosen);
}

TEST_F(linux_level, the_music_comes_back_with_an_undo_and_a_saved_game) {
    Game game = open();
    swim(game, wayOut(1));
    const std::string first = music();
    const std::string second = nextMusic(game);
    // If both were the same, the checks after the undo and the load would prove nothing.
    ASSERT_NE(second, first);
    save(game);
    undo(game);
    run(game, 2);
    EXPECT_EQ(music(), first);
    game.load();
    run(game, 20);
    EXPECT_EQ(music(), second);
}

TEST_F(linux_level, the_track_that_plays_is_not_chosen_even_after_a_dropped_command) {
    Game game = open();
    // The next track is drawn at random, so the choice is repeated forty times. The playing track
    // is read before the calls are cleared, because music() finds it in them.
    for (int i = 0; i < 40; ++i) {
        const std::string playing = music();
        calls.clear();
        ASSERT_TRUE(runUntilSaid(game, "1-nebavi", 60000));
        game.game_killPlan();
        ASSERT_NE(nextMusic(game), playing);
    }
}

}  // namespace
