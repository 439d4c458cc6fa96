// The tables that people edit, and the console commands that read them.
#include "fixture.h"

#include "host/demo.h"
#include "script/share/prog_demo.h"

namespace {

struct Row {
    std::string key, lang, level, branch;
};

std::vector<Row> titleRows(Host& host) {
    std::vector<Row> rows;
    host.file_include("script/worlddesc.txt", {{"worldmap_addDesc", [&](const Args& a) {
                                                    EXPECT_EQ(a.size(), 4u);
                                                    rows.push_back({a.text(0), a.text(1), a.text(2), a.text(3)});
                                                }}});
    return rows;
}

TEST_F(GameTest, titles_exist_in_every_language_as_planned) {
    const auto rows = titleRows(stage);
    EXPECT_EQ(rows.size(), 977u);
    std::map<std::string, int> languages;
    std::map<std::string, std::map<std::string, std::set<std::string>>> branches;  // by English title and language
    std::string english;
    for (const Row& row : rows) {
        ++languages[row.lang];
        if (row.lang == "en") english = row.branch;
        branches[english][row.lang].insert(row.branch);
        EXPECT_FALSE(row.level.empty()) << row.key << " " << row.lang;
    }
    const std::map<std::string, int> expected = {{"en", 83}, {"cs", 83}, {"de", 83}, {"bg", 83},    {"sv", 83},
                                                 {"ru", 83}, {"nl", 81}, {"pl", 74}, {"pt_BR", 74}, {"fr", 73},
                                                 {"es", 73}, {"it", 72}, {"sl", 30}, {"eo", 2}};
    EXPECT_EQ(languages, expected);
    for (const auto& [title, texts] : branches)
        for (const auto& [lang, names] : texts) EXPECT_EQ(names.size(), 1u) << title << " in " << lang;
}

TEST_F(GameTest, the_world_map_is_one_tree) {
    EXPECT_TRUE(console.empty()) << console[0];
    EXPECT_EQ(world.nodes().size(), 80u);
    int posters = 0, hidden = 0;
    for (const World::Node& node : world.nodes()) {
        posters += !node.poster.empty();
        hidden += node.hidden;
        EXPECT_EQ(node.depth == 15, !node.poster.empty()) << node.codename;
        EXPECT_TRUE(world.best(node.codename)) << node.codename;
    }
    EXPECT_EQ(posters, 9);
    EXPECT_EQ(hidden, 10);
    EXPECT_EQ(world.find("electromagnet")->depth, 10);
    EXPECT_EQ(world.title("library", "de_CH").level, world.title("library", "de").level);
    EXPECT_EQ(world.title("library", "eo").level, "Library Flotsam");
}

TEST_F(GameTest, the_best_solutions_are_those_that_the_tests_replay) {
    // These four records are there to be beaten.
    const std::map<std::string, int> longRecords = {
        {"propulsion", 2046}, {"grail", 1725}, {"map", 1541}, {"barrel", 1364}};
    std::set<std::string> solvers;
    int rows = 0;
    const auto check = [&](const Args& row) {
        ++rows;
        solvers.insert(row.text(2));
        EXPECT_TRUE(row.number(1) >= 39 && row.number(1) <= 2046);
        const auto record = longRecords.find(row.text(0));
        EXPECT_EQ(record == longRecords.end() ? std::ssize(solution(row.text(0))) : record->second, row.number(1))
            << row.text(0);
    };
    stage.file_include("script/worldfame.txt", {{"node_bestSolution", check}});
    EXPECT_EQ(rows, 80);
    EXPECT_EQ(solvers.size(), 17u);
}

TEST_F(GameTest, labels_keep_their_places_and_breaks_in_every_language) {
    std::map<std::string, std::map<std::string, std::string>> labels;
    stage.file_include("script/labels.txt",
                       {{"label_text", [&](const Args& a) { labels[a.text(0)][a.text(1)] = a.text(2); }}});
    EXPECT_EQ(labels.size(), 10u);
    for (const auto& [key, texts] : labels) {
        EXPECT_EQ(texts.size(), 14u) << key;
        const std::string& english = texts.at("en");
        for (const auto& [lang, text] : texts) {
            EXPECT_EQ(text.ends_with('\n'), english.ends_with('\n')) << key << " " << lang;
            for (const char* part : {"%1", "%2", "http://mardelle.example/halloffame.php"})
                EXPECT_EQ(text.find(part) == std::string::npos, english.find(part) == std::string::npos) << key << lang;
            EXPECT_TRUE(key != "help" || std::ranges::count(text, '\n') == 11) << lang;
            EXPECT_TRUE(lang == "en" || text != english) << key << " " << lang;
        }
    }
}

TEST_F(GameTest, start_up_settles_the_languages) {
    const std::pair<const char*, const char*> cases[] = {
        {"Czech", "cs"}, {"English_Europe", "en"}, {"Portuguese", "pt"},
        {"cs_CZ", "cs_CZ"}, {"czech", "czech"}, {"En", "En"}};
    for (const auto& [before, after] : cases) {
        settings.set("lang", before);
        script::init(stage);
        EXPECT_EQ(settings.get("lang"), after);
    }
    EXPECT_EQ(settings.get("speech"), "cs");
    settings.set("speech", "");
    script::init(stage);
    EXPECT_EQ(settings.get("speech"), "");
}

TEST_F(GameTest, score_and_hall_of_fame) {
    const auto command = [&](const char* line) {
        console.clear();
        EXPECT_TRUE(script::command(stage, line));
        return console;
    };
    EXPECT_FALSE(script::command(stage, "os.execute('ls')"));
    EXPECT_EQ(command("score()"), (std::vector<std::string>{"Solved:\t0", "Steps:\t0/0\t(loss: 0%)"}));
    files.write("solved/start.txt", "saved_moves(\"" + std::string(74, 'u') + "\")\n");
    files.write("solved/cannons.txt", "saved_moves(\"" + std::string(50, 'u') + "\")\n");
    files.write("solved/noground.txt", "# nothing here\n");
    EXPECT_EQ(command("score()"), (std::vector<std::string>{"Solved:\t2", "Steps:\t124/93\t(loss: 33.333333333333%)"}));

    settings.set("package", "Mardelle");
    settings.set("version", "1.0");
    const auto page = command("hf()");
    EXPECT_EQ(page.size(), 116u);
    EXPECT_EQ(page[8], "<h3>Mardelle 1.0</h3>");
    EXPECT_EQ(page[19], "<tr><td align=\"right\">01&nbsp;</td><td>&nbsp;How It All Started</td><td>&nbsp;start</td><td "
                        "align=\"right\">54&nbsp;</td><td>&nbsp;Mardelle</td><td align=\"right\">&nbsp;74</td><td "
                        "align=\"right\">&nbsp;20</td></tr>");
    EXPECT_EQ(std::ranges::count_if(page, [](const std::string& l) { return l.find("<b>Total</b>") != l.npos; }), 2);

    // Well-formed: every tag that opens closes, in the right order.
    std::vector<std::string> open;
    for (const std::string& line : page)
        for (size_t at = line.find('<'); at != std::string::npos; at = line.find('<', at + 1)) {
            const std::string tag = line.substr(at + 1, line.find_first_of(" >", at) - at - 1);
            if (tag[0] == '!' || line[line.find('>', at) - 1] == '/') continue;
            if (tag[0] != '/') {
                open.push_back(tag);
            } else {
                ASSERT_FALSE(open.empty()) << line;
                EXPECT_EQ("/" + open.back(), tag) << line;
                open.pop_back();
            }
        }
    EXPECT_TRUE(open.empty());
}

TEST_F(GameTest, shared_lines_load_without_a_warning) {
    DialogState loader(stage, "CODENAME");
    loader.dialogLoad("script/share/bore_", "sound/share/borejokes/");
    loader.dialogLoad("script/share/black_", "sound/share/blackjokes/");
    loader.dialogLoad("script/share/border_", "sound/share/border/");
    EXPECT_TRUE(console.empty()) << console[0];
    EXPECT_NE(stage.talk().subtitle("smrt-m-restart", "it").text, "");
}

// A poster hands its lines over at once and then nothing but fillers.
TEST_F(GameTest, a_poster_shows_its_lines_one_after_another_and_stays) {
    DemoScreen screen(session, "script/share/demo_intro");
    screen.game_killPlan();
    for (const char* line : {"first", "second"}) screen.dialog_addDialog(line, "en", "", "font_poster", line);
    Poster poster(screen);
    poster.planTalk("first");
    poster.planSpace();
    poster.planTalk("second");
    poster.planStop();
    const auto texts = [&] {
        std::string all;
        for (const Subtitle& line : screen.page()) all += line.text + "|";
        return all;
    };
    for (int i = 0; i < 4; ++i) screen.cycle();
    EXPECT_EQ(texts(), "first|") << "it takes its time to be read";
    for (int i = 0; i < 1000; ++i) screen.cycle();
    EXPECT_EQ(texts(), "first||second||");
    EXPECT_FALSE(screen.isFinished());
}

}  // namespace
