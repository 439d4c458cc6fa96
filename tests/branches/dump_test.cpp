// The levels of Dump.
#include "host/terminal/palette.h"
#include "tests/scenes.h"

namespace {

// ---- computer

using computer_level = Scenes;

// ---- noground

using noground_level = Scenes;

// ---- bathroom

using bathroom_level = Scenes;

// ---- duckie

using duckie_level = Scenes;

// ---- puzzle

struct puzzle_level : Scenes {
    static constexpr int FIRST = 1, LAST = 20, PLD = 25, SMALL = 32;

    // The first so many pieces in their places in the bracket.
    static std::vector<Place> picture(int pieces = 20) {
        std::vector<Place> places;
        for (int i = 0; i < pieces; ++i) places.push_back({FIRST + i, 11 + i % 4 * 4, 30 - i / 4 * 4});
        return places;
    }
    static void assemble(Game& game) {
        for (const auto& [piece, x, y] : picture()) game.model_change_setLocation(piece, x, y);
    }
};

TEST_F(puzzle_level, remarks) {
    expectScenes({
        {.places = picture(19), .cycles = 200, .never = {"puc-v-fuska"}},
        {.places = {{SMALL, 39, 13}}, .cycles = 800, .never = {"puc-m-slizka"}},
        {.moves = "r", .places = {{SMALL, 41, 14}}, .cycles = 800,
         .lines = {she("puc-m-"), she("puc-m-slizka"), by(PLD, "puc-x-pldik")}},
    });
}

TEST_F(puzzle_level, the_finished_picture_is_admired_once) {
    expectRemembered({.places = picture(),
                      .lines = {he("puc-v-fuska2"), she("puc-m-stalo"), she("puc-m-obraz"), he("puc-v-nesmysl")}});
}

TEST_F(puzzle_level, the_picture_changes_however_its_talk_ends) {
    const std::map<std::string, std::function<void(Game&)>> endings{
        {"heard out", [](Game&) {}},
        {"dropped", [](Game& game) { game.game_killPlan(); }},
        {"saved and loaded", [](Game& game) { save(game), game.load(); }},
    };
    for (const auto& [name, end] : endings) {
        SCOPED_TRACE(name);
        calls.clear();
        Game game = open();
        swim(game, "r");
        assemble(game);
        ASSERT_TRUE(runUntilSaid(game, "puc-v-fuska2"));
        EXPECT_EQ(game.picture(LAST).phase, 0);
        end(game);
        run(game, 400);
        for (int piece = FIRST; piece <= LAST; ++piece) EXPECT_EQ(game.picture(piece).phase, 4);
    }
}

TEST_F(puzzle_level, both_fish_use_up_moves_but_only_his_bring_the_grumble) {
    Game game = open();
    run(game, 5);
    ASSERT_TRUE(runUntilQuiet(game));
    field(0, "tahy") = 4;
    swim(game, "Lu");
    EXPECT_EQ(int(field(0, "tahy")), 2);
    swim(game, "dud");
    run(game, 30);
    EXPECT_EQ(timesSaid("puc-v-fuska"), 0);
    swim(game, "L");
    EXPECT_TRUE(runUntilSaid(game, "puc-v-fuska", 30));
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
            if (neighbour > LAST || (neighbour == piece + 1 && piece % 4 == 0)) continue;
            EXPECT_FALSE(palette.shade(piece).plain == palette.shade(neighbour).plain) << piece << " " << neighbour;
        }
}

// ---- dump

using dump_level = Scenes;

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
        {.places = {{BIG, 5, 26}}, .cycles = 1200,
         .lines = {he("bar-v-pld"), she("bar-m-pudy"), he("bar-v-traverza"), by(PLDIK, "bar-x-suckne")}},
        {.places = {{SMALL, 24, 26}}, .cycles = 6000, .lines = {she("bar-m-noha")}},
        {.places = {{SMALL, 14, 0}}, .lines = {she("cil-m-hlaska"), she("bar-m-barel"), he("bar-v-genofond")}},
    });
}

TEST_F(barrel_level, the_crab_is_remembered) {
    expectRemembered({.moves = "R", .places = {{BIG, 13, 11}}, .cycles = 1000, .lines = {he("bar-v-krab")}});
}

TEST_F(barrel_level, duck_and_goggler_are_noticed_when_she_pushes_them_and_not_he) {
    for (const auto& [creature, y, line] : {std::tuple{DUCK, 30, "bar-m-kachna"}, {GOGGLER, 31, "bar-m-rybka"}}) {
        for (const int fish : {BIG, SMALL}) {
            calls.clear();
            Game game = open();
            run(game, 5);
            ASSERT_TRUE(runUntilQuiet(game));
            field(0, "hl1") = field(0, "hl2") = -1;
            for (int push = 0; push < 100; ++push) {
                game.model_change_setLocation(creature, 33, y);
                game.model_change_setLocation(fish, 37, fish == BIG ? 30 : 31);
                swim(game, fish == BIG ? "L" : "l");
            }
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
        save(game);
        game.load();
        run(game, 20);
        field(0, timer) = 1;
        ASSERT_TRUE(runUntil(game, [&] { return field(0, timer) == -1; }));
        ASSERT_TRUE(runUntilQuiet(game));
        told.push_back(timesSaid("bar-m-rada") + timesSaid("bar-m-mutanti"));
    }
    EXPECT_EQ(told.front(), 1) << "a kind topic comes first";
    for (const char* line : {"bar-m-rada", "bar-m-mutanti", "bar-v-lih", "bar-x-vypr", "bar-v-sbirka"})
        EXPECT_EQ(timesSaid(line), 1) << line;
}

TEST_F(barrel_level, every_creature_shows_all_its_pictures_and_no_others) {
    const std::map<int, int> pictures{{1, 5},  {4, 9},  {5, 12},  {6, 5},   {7, 18}, {8, 6},  {9, 9}, {10, 6},
                                      {12, 2}, {13, 12}, {14, 14}, {15, 4}, {16, 14}, {18, 7}, {19, 7}};
    std::map<int, std::set<int>> seen;
    Game game = open();
    for (int cycle = 0; cycle < 8000; ++cycle) {
        if (cycle % 500 == 0) game.model_change_setLocation(PLD, 5, 28);
        game.cycle();
        for (const auto& [index, count] : pictures) seen[index].insert(game.picture(index).phase);
        ASSERT_TRUE(field(FOOT, "cinnost") <= 0 || field(FOOT, "dup") == 0) << "the foot rests in mid-air";
        ASSERT_TRUE(field(DUCK, "cinnost") >= 0 || field(DUCK, "cinnost") <= -30 || model(DUCK)->isTalking());
        ASSERT_TRUE(field(DUCK, "cinnost") <= 0 || field(DUCK, "cinnost") >= 30 || !model(DUCK)->isTalking());
        ASSERT_EQ(field(18, "cinnost") == 2, field(19, "cinnost") == 2) << "the heads act together";
        calls.clear();
    }
    EXPECT_TRUE(seen[PLD].insert(8).second) << "the one picture that is never shown";
    for (const auto& [index, count] : pictures) {
        EXPECT_EQ(std::ssize(seen[index]), count) << "model " << index;
        EXPECT_EQ(*seen[index].rbegin(), count - 1) << "model " << index;
    }
}

}  // namespace
