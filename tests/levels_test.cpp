// Every built level: it can be finished, its lines are complete, and the fish speak when they should.
#include "fixture.h"

#include <random>

namespace {

// Every folder that the build has found, whether or not the world map knows it yet.
std::vector<std::string> levelFolders() {
    std::vector<std::string> levels;
    for (const auto& [path, file] : script::levelFiles())
        levels.push_back(std::filesystem::path(path).parent_path().filename());
    return levels;
}

class LevelTest : public GameTest, public testing::WithParamInterface<std::string> {};

TEST_P(LevelTest, has_a_way_out) {
    const std::string moves = solution(GetParam());
    ASSERT_FALSE(moves.empty());
    Game game = play(GetParam());
    for (const char letter : moves) game.press(letter);
    while (!game.isFinished() && game.cycles() < 20000) game.cycle();
    EXPECT_TRUE(game.isFinished());
    EXPECT_EQ(game.moves(), moves);
    EXPECT_EQ(game.scriptErrors(), 0);
    EXPECT_EQ(console, std::vector<std::string>{}) << "no warning while it is loaded or played";
}

// Whatever a player may do, no script fails and the room stays sound.
TEST_P(LevelTest, stands_whatever_the_player_does) {
    for (unsigned seed = 1; seed <= 2; ++seed) {
        std::mt19937 chance(seed);
        Game game = play(GetParam(), seed, 1 + static_cast<int>(seed) * 2);
        for (int cycle = 0; cycle < 10000; ++cycle) {
            const unsigned draw = chance() % 1000;
            if (game.movesToCome() < 2 && draw < 400) game.press("udlrUDLR"[chance() % 8]);
            if (draw == 400) game.restart();
            if (draw == 401) game.save();
            if (draw == 402) game.load();
            if (draw > 402 && draw < 440) game.stepBack(draw % 3 ? 1 : -1);
            if (draw > 440 && draw < 460) game.endStepping();
            game.cycle();
            game.takeDemo();

            std::set<std::pair<int, int>> taken;
            for (const Body& body : game.room().bodies())
                for (const Cell cell : body.isReady() ? body.cells : std::vector<Cell>{})
                    ASSERT_TRUE(taken.emplace(body.x + cell.x, body.y + cell.y).second)
                        << "two models on one cell in cycle " << cycle << " of seed " << seed;
        }
        ASSERT_EQ(game.scriptErrors(), 0) << console.back();
    }
}

INSTANTIATE_TEST_SUITE_P(Built, LevelTest, testing::ValuesIn(levelFolders()),
                         [](const auto& info) { return info.param; });

TEST_F(GameTest, all_lines_exist_in_all_their_languages) {
    struct Counter : Stage {
        using Stage::Stage;
        std::map<std::string, int> fonts;
        int entries = 0;
        void dialog_addDialog(const std::string&, const std::string&, const std::string&, const std::string& font,
                              const std::string&) override {
            ++entries;
            ++fonts[font];
        }
    };
    const std::pair<const char*, int> sets[] = {
        {"start/", 418}, {"briefcase/", 458}, {"briefcase/brief_", 146}, {"cellar/", 372}, {"library/", 399},
        {"stairs/", 73}, {"broom/", 159},     {"reef/", 205},            {"wc/", 133},     {"share/bore_", 607},
        {"share/black_", 296}, {"share/border_", 88}, {"share/intro_", 12}};
    for (const auto& [prefix, entries] : sets) {
        Counter counter(session);
        DialogLoader(counter, "pond").dialogLoad(std::string("script/") + prefix);
        EXPECT_EQ(counter.entries, entries) << prefix;
    }
    EXPECT_EQ(console, std::vector<std::string>{});
}

// Things are put where a remark is due, once the talk at the start is over.
struct Place {
    int model, x, y;
};
struct Scene {
    const char* level;
    int attempt;
    std::vector<Place> places;
    int cycles;
    std::vector<std::string> lines;  // in this order, perhaps without their numbers; others may come between
};

class SceneTest : public GameTest, public testing::WithParamInterface<Scene> {};

TEST_P(SceneTest, brings_its_lines) {
    const Scene& scene = GetParam();
    Game game = play(scene.level, 7, scene.attempt);
    if (!scene.places.empty()) {
        run(game, 60);
        while (game.dialog_isDialog() || game.game_isPlanning()) game.cycle();
        calls.clear();
    }
    for (const auto& [model, x, y] : scene.places) game.model_change_setLocation(model, x, y);
    run(game, scene.cycles);
    size_t found = 0;
    std::string all;
    for (const auto& [cycle, line] : spoken()) {
        all += line + " ";
        if (found < scene.lines.size() && line.starts_with(scene.lines[found])) ++found;
    }
    EXPECT_EQ(found, scene.lines.size()) << all;
}

INSTANTIATE_TEST_SUITE_P(
    Scenes, SceneTest,
    testing::Values(
        Scene{"start", 1, {}, 1300,
              {"1st-m-cotobylo", "1st-v-netusim", "1st-v-ven", "1st-m-pockej", "1st-m-hej", "1st-v-navod1",
               "1st-m-navod4", "1st-v-navod5", "1st-m-navod6", "1st-v-navod7", "1st-m-navod8", "1st-v-davej",
               "1st-m-nechtoho", "1st-v-takdobre"}},
        Scene{"start", 2, {{5, 13, 9}}, 100, {"1st-m-neprojedu"}},
        Scene{"start", 2, {{6, 21, 15}}, 100, {"1st-v-nemuzu"}},
        Scene{"start", 2, {{4, 9, 10}, {5, 4, 12}}, 300, {"1st-m-pokud", "1st-v-znovu", "1st-v-najit"}},
        Scene{"briefcase", 1, {}, 200, {"kuf-m-je", "kuf-v-noco", "kuf-v-hod"}},
        Scene{"briefcase", 2, {{2, 29, 22}}, 100, {"kuf-m-nezvednu"}},
        Scene{"cellar", 1, {}, 100, {"pra-m-pravidla"}},
        Scene{"cellar", 2, {{1, 10, 5}}, 300, {"pra-m-kniha", "pra-v-valec", "pra-m-jakudelat", "pra-v-nezapomen"}},
        Scene{"cellar", 2, {{7, 14, 27}, {2, 30, 20}}, 300, {"pra-v-problem", "pra-m-reseni"}},
        Scene{"cellar", 2, {{10, 35, 30}}, 100, {"pra-v-spatne"}},
        Scene{"cellar", 2, {{15, 15, 11}}, 100, {"pra-v-spatne"}},
        Scene{"cellar", 2, {{1, 22, 27}}, 300, {"pra-v-zapeklita", "pra-m-vyrazit", "pra-v-dobrynapad"}},
        Scene{"cellar", 2, {{7, 14, 27}, {1, 15, 28}}, 200, {"pra-v-vzit", "pra-m-prisun"}},
        Scene{"cellar", 2, {{1, 10, 5}, {2, 30, 4}, {14, 26, 7}}, 900, {"pra-v-objet", "pra-m-neradit", "pra-v-nezapomen"}},
        Scene{"broom", 1, {}, 400, {"kos-m-uklid", "kos-v-poradek", "kos-v-koste"}},
        Scene{"broom", 1, {{2, 3, 20}}, 900, {"kos-m-zamet"}},
        Scene{"stairs", 1, {{1, 22, 17}}, 100, {"sch-m-moc"}},
        Scene{"library", 1, {}, 150, {"vrak-v-vraky", "vrak-m-vrak"}},
        Scene{"library", 1, {{1, 13, 31}}, 1500, {"vrak-m-naco", "vrak-v-vyhodit", "vrak-m-pohadky"}},
        Scene{"library", 1, {{3, 10, 31}, {2, 7, 31}}, 300, {"vrak-m-zivocich"}},
        Scene{"stairs", 1, {}, 100, {"sch-m-spadlo"}},
        Scene{"stairs", 2, {}, 200, {"sch-m-spadlo", "sch-v-lastura"}},
        Scene{"stairs", 1, {{1, 10, 14}}, 100, {"sch-v-setkani"}},
        Scene{"reef", 1, {{6, 41, 12}, {2, 37, 12}}, 100, {"uts-m-snek"}},
        Scene{"reef", 1, {{6, 3, 10}}, 200, {"uts-v-konecne", "uts-m-chudak"}},
        Scene{"reef", 1, {}, 1600, {"uts-v-koraly", "uts-m-tvorove", "uts-v-mikroskop", "uts-m-zivocich"}},
        Scene{"wc", 1, {}, 200, {"wc-m-prasecinky", "wc-v-hygiena"}},
        Scene{"wc", 1, {{5, 13, 19}}, 100, {"wc-m-vlezt"}}),
    [](const auto& info) { return std::string(info.param.level) + std::to_string(info.index); });

TEST_F(GameTest, the_rooms_begin_as_they_should) {
    for (const char* level : {"library", "wc"}) {
        Game game = play(level);
        game.cycle();
        EXPECT_TRUE(game.room().isAtRest()) << level << ": nothing moves by itself";
    }
    Game broom = play("broom");
    run(broom, 20);
    EXPECT_EQ(broom.model_getLoc(1), (Cell{7, 18})) << "the big fish holds the bracket up";
    Game start = play("start");
    run(start, 40);
    EXPECT_EQ(start.model_getLoc(4), (Cell{15, 10})) << "the cylinder stands on the table";
}

// Whoever moves in a level's solution, or all by itself, shows all its pictures and no others.
TEST_F(GameTest, the_creatures_move) {
    const std::tuple<const char*, int, int> creatures[] = {  // level, model, number of pictures
        {"start", 4, 9},  {"briefcase", 1, 11}, {"library", 3, 3}, {"stairs", 1, 6},
        {"stairs", 8, 44}, {"broom", 2, 3},     {"reef", 6, 4}};
    session.trace = {};
    for (const auto& [name, model, pictures] : creatures) {
        Game game = play(name);
        std::set<int> shown;
        for (int cycle = 0; cycle < 60000 && std::ssize(shown) < pictures; ++cycle) {
            if (cycle == 5000)
                for (const char letter : solution(name)) game.press(letter);
            game.cycle();
            shown.insert(game.picture(model).phase);
        }
        EXPECT_EQ(std::ssize(shown), pictures) << name;
        EXPECT_TRUE(*shown.begin() == 0 && *shown.rbegin() == pictures - 1) << name;
    }
}

TEST_F(GameTest, book_titles_are_not_named_twice) {
    for (unsigned seed = 0; seed < 5; ++seed) {
        Game game = play("library", seed);
        run(game, 200);
        calls.clear();
        game.model_change_setLocation(1, 13, 31);
        while (!wasSpoken("vrak-m-pohadky") && game.cycles() < 3000) game.cycle();
        std::map<std::string, std::set<std::string>> titles;
        std::map<std::string, int> named;
        for (const auto& [cycle, line] : spoken()) {
            const std::string set = line.substr(0, line.size() - 1);
            titles[set].insert(line);
            ++named[set];
        }
        for (const std::string set : {"vrak-m-knihy", "vrak-v-knihy"})
            EXPECT_EQ(titles[set].size(), static_cast<size_t>(named[set])) << set;
        EXPECT_TRUE(named["vrak-m-knihy"] == 3 || named["vrak-m-knihy"] == 4);
        EXPECT_TRUE(named["vrak-v-knihy"] == 2 || named["vrak-v-knihy"] == 3);
    }
}

// The candle in the hole is a trap; only who steps back out of it hears the fish own up.
TEST_F(GameTest, the_trap_in_the_cellar_is_admitted_after_an_undo) {
    Game game = play("cellar");
    run(game, 10);
    swim(game, "U");
    while (game.dialog_isDialog() || game.game_isPlanning()) game.cycle();
    constexpr int CANDLE = 16;
    game.model_change_setLocation(CANDLE, 3, 21);
    run(game, 200);
    EXPECT_TRUE(wasSpoken("pra-m-stava") && wasSpoken("pra-v-dopredu") && wasSpoken("pra-m-restart"));
    EXPECT_FALSE(wasSpoken("pra-v-schvalne"));
    game.stepBack(1);
    game.endStepping();
    run(game, 200);
    EXPECT_TRUE(wasSpoken("pra-v-schvalne") && wasSpoken("pra-m-znovu"));
    calls.clear();
    game.model_change_setLocation(1, 10, 5);
    run(game, 300);
    EXPECT_FALSE(wasSpoken("pra-m-kniha")) << "no more hints in this attempt";
    game.restart();
    run(game, 300);
    EXPECT_FALSE(wasSpoken("pra-v-schvalne"));
}

TEST_F(GameTest, the_broom_that_came_down_on_him_is_not_forgotten) {
    constexpr int BROOM = 2, BIG = 11;
    Game game = play("broom");
    game.model_change_setLocation(BIG, 20, 13);
    run(game, 10);
    game.model_change_setLocation(BROOM, 12, 12);
    game.model_change_setExtraParams(BIG, Value::Table{{"alive", false}});
    run(game, 3);
    game.model_change_setExtraParams(BIG, Value::Table{{"alive", true}});
    game.model_change_setLocation(BROOM, 21, 6);
    while (!wasSpoken("kos-v-koste2") && game.cycles() < 600) game.cycle();
    EXPECT_TRUE(wasSpoken("kos-v-koste2"));
}

}  // namespace
