// The levels of Orvane.
#include "tests/scenes.h"

namespace {

// ---- hanoi

using hanoi_level = Scenes;

namespace tower {
constexpr int YELLOW = 12, GREEN = 13, CYAN = 14, BLUE = 15, VIOLET = 16, HOOK = 17, SMALL = 18, BIG = 19;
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
    game.model_change_setLocation(HOOK, 52, 4);
    game.model_change_setLocation(SMALL, 52, 2);
    swim(game, "rrr");
    EXPECT_TRUE(runUntilSaid(game, "v-restartovat"));
    EXPECT_EQ(timesSaid("v-nenifer"), 1);
}

// The talk about copying takes the place of the one about a wrong stacking. No undo brings the intro back.
TEST_F(hanoi_level, play_begins_with_the_top_piece) {
    using namespace tower;
    int copyTalks = 0;
    for (unsigned seed = 1; seed <= 8; ++seed) {
        Game game = open(seed);
        swim(game, "l");
        calls.clear();
        game.model_change_setLocation(YELLOW, 21, 9);
        run(game, 250);
        game.model_change_setLocation(GREEN, 21, 10);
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
            field(0, "tahu") = cycles - 1;
            swim(game, "l");
            runUntilQuiet(game);
        }
        EXPECT_EQ(timesSaid("v-bavit"), 4);
        for (const char* line : {"v-budou", "v-looser", "m-nepomahas", "v-plny"}) EXPECT_EQ(timesSaid(line), 1) << line;
    }
}

TEST_F(hanoi_level, a_dropped_plan_frees_the_fish_that_faces_the_player) {
    using namespace tower;
    for (const int fish : {SMALL, BIG}) {
        Game game = open();
        if (fish == SMALL) {
            game.model_change_setLocation(HOOK, 52, 4);
            game.model_change_setLocation(BIG, 52, 1);
            swim(game, "RRR");
        } else {
            field(0, "hraje") = true;
            field(0, "tesi") = false;
            field(0, "tahu") = 4799;
            swim(game, "l");
        }
        ASSERT_TRUE(runUntilSaid(game, fish == SMALL ? "m-citovat" : "v-looser"));
        EXPECT_TRUE(game.room().body(fish).busy);
        game.game_killPlan();
        EXPECT_FALSE(game.room().body(fish).busy);
    }
}

// ---- rush

using rush_level = Scenes;

namespace cars {
constexpr int RED = 1, VIOLET = 3, BROWN = 4, PINK = 5, ORANGE = 7, BLACK = 9, GREEN = 10, YELLOW = 11;
constexpr int GREENS_PAD = 12, SMALL = 16, BIG = 17;
}  // namespace cars

TEST_F(rush_level, remarks) {
    expectScenes({
        {.seed = 7, .cycles = 1600,
         .lines = {he("v-upozornit"), she("m-silou"), he("v-mdneni"), she("m-myslis"), he("v-zopakuje"),
                   she("m-obdivovat")}},
        {.seed = 1, .moves = "uuu", .cycles = 1200, .never = {"v-upozornit", "m-hraje", "v-mdneni"}},
        {.seed = 1, .moves = "UUUUUURR", .lines = {she("m-hraje")}},
    });
    expectRemembered({.seed = 1, .places = {{cars::GREENS_PAD, 33, 34}, {cars::GREEN, 5, 3}},
                      .lines = {she("m-hraje")}});
}

TEST_F(rush_level, the_red_car_is_watched_on_its_way_out_and_back) {
    Game game = open();
    swim(game, wayOut(760));
    runUntilQuiet(game);
    for (const char* line : {"m-vysunout", "v-chytra", "sp-shout_small_02", "v-codelas", "smrt-m-restart"})
        EXPECT_EQ(timesSaid(line), 1) << line;
    EXPECT_EQ(console, std::vector<std::string>{});
}

TEST_F(rush_level, lights_tell_where_a_car_is_about_to_go) {
    using namespace cars;
    struct Case {
        const char* what;
        std::vector<Place> places;
        std::map<int, int> frames;
        bool sheFacesRight = false;
    };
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
        for (const auto& [index, x, y] : one.places) game.model_change_setLocation(index, x, y);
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
    expectScenes({
        {.seed = 1, .lines = {he("vidis-v"), she("budova-m"), he("rozkladaci-v"), she("drzel-m"), by(CAP, "ne")}},
        {.cycles = 1500, .lines = {he("hybeme-v"), she("agenti-m"), he("podvodou-v"), she("cely-m")}},
        {.cycles = 1500, .lines = {she("mrka-m"), he("nemrka-v"), she("ted"), he("nebyl-v")}},
        {.seed = 4, .moves = "uuuuuuuu", .cycles = 1500, .lines = {he("semafor-v"), she("nacekala-m")},
         .never = {"vidis-v", "zelena-v", "hybeme-v", "mrka-m"}},
        {.seed = 4, .moves = "uuuuuuuudd", .lines = {she("nacekala-m"), he("zelena-v")}},
        {.places = {{LETTER_O, 1, 2}, {LIGHT, 18, 11}}, .lines = {she("proc-m")}, .never = {"proc-v"}},
        {.places = {{CORAL, 29, 7}}, .lines = {he("proc-v")}, .never = {"proc-m"}},
    });
}

TEST_F(fdto_level, the_light_follows_her_and_breaks_when_she_leaves) {
    using namespace agency;
    Game game = open();
    for (const auto& [moves, frame] : {std::pair{"uuuuuu", 2}, {"u", 1}, {"u", 0}}) {
        swim(game, moves);
        EXPECT_EQ(game.picture(LIGHT).phase, frame);
    }
    game.model_change_setLocation(SMALL, 30, 8);
    swim(game, "r");
    ASSERT_TRUE(runUntilSaid(game, "rozbil-v"));
    std::map<int, int> shown;
    for (int i = 0; i < 12; ++i, game.cycle()) ++shown[game.picture(LIGHT).phase];
    EXPECT_EQ(shown, (std::map<int, int>{{1, 2}, {3, 10}}));
}

TEST_F(fdto_level, the_sign_turns_once_for_each_slogan_and_its_phase_is_restored) {
    using namespace agency;
    Game game = open();
    ASSERT_TRUE(runUntil(game, [&] { return game.picture(CAP).phase == 5; }));
    save(game);
    ASSERT_TRUE(runUntil(game, [&] { return game.picture(LETTER_O).phase == 23; }, 18));
    run(game, 250);
    EXPECT_EQ(game.picture(CAP).phase, 0);
    EXPECT_EQ(timesSaid("nevi-b") + timesSaid("nejlepsi-b"), 1);
    game.load();
    run(game, 2);
    EXPECT_GE(game.picture(CAP).phase, 5);
    EXPECT_EQ(game.picture(LETTER_O).phase, game.picture(CAP).phase);

    Game undone = open();
    swim(undone, "u");
    ASSERT_TRUE(runUntil(undone, [&] { return undone.picture(CAP).phase == 5; }));
    undo(undone);
    EXPECT_EQ(field(CAP, "afaze"), 0);
    EXPECT_EQ(field(LETTER_O, "afaze"), 0);
}

// ---- rotate

using rotate_level = Scenes;

// ---- nowall

using nowall_level = Scenes;

// ---- hole

using hole_level = Scenes;

// ---- key

using key_level = Scenes;

// ---- keys

using keys_level = Scenes;

// ---- linux

using linux_level = Scenes;

}  // namespace
