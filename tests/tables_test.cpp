// The tables that people edit, and the console commands that read them.
#include "fixture.h"

#include "host/demo.h"
#include "script/share/prog_demo.h"
#include "tests/figures.h"

namespace {

// One call of worldmap_addDesc, with its four arguments in the order in which the table gives
// them.
struct Row {
    std::string key, lang, level, branch;
};

// Runs the table as a script whose one command collects rows. They keep the order of the file; the
// hall of fame test counts on that when it folds neighbouring branches.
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
    const auto offered = readChoices(stage, LANGUAGE_LIST);
    // A level and a language may meet once. The set finds the second title, which a map would
    // overwrite without a word.
    std::set<std::pair<std::string, std::string>> seen;
    std::map<std::string, int> languages;
    std::map<std::string, std::map<std::string, std::set<std::string>>> branches;  // by English title and language
    for (const Row& row : rows) {
        ++languages[row.lang];
        // Rows are grouped by the English branch of their level, so two levels of one branch put
        // their translations into the same set. If the translations are spelt differently, the set
        // has two names and the last loop fails.
        branches[world.title(row.key, "en").branch][row.lang].insert(row.branch);
        EXPECT_FALSE(row.level.empty()) << row.key << " " << row.lang;
        EXPECT_TRUE(seen.emplace(row.key, row.lang).second) << row.key << " has two titles in " << row.lang;
        // Two keys carry titles without being a place on the map.
        EXPECT_TRUE(world.find(row.key) || row.key == "menu" || row.key == "score")
            << row.key << " is not in script/worldmap.txt";
        // Exactly one: a language that is not offered gives 0, and one that is listed twice gives
        // 2.
        EXPECT_EQ(std::ranges::count(offered, row.lang), 1) << row.lang << " is not in " << LANGUAGE_LIST;
    }
    // The other direction: from the folders to the table. Only English is demanded of each level;
    // the other languages just have to keep a least number.
    for (const std::string& codename : levelFolders())
        EXPECT_TRUE(seen.contains({codename, "en"})) << codename << " has no English title in script/worlddesc.txt";
    // The index adds a zero for a language without rows, so a language that is gone altogether is
    // still compared.
    for (const auto& [lang, least] : figures::LEAST_TITLES)
        EXPECT_GE(languages[lang], least) << lang << " has lost a title" << figures::WHERE;
    for (const auto& [title, texts] : branches)
        for (const auto& [lang, names] : texts) EXPECT_EQ(names.size(), 1u) << title << " in " << lang;
}

TEST_F(GameTest, the_world_map_is_one_tree) {
    // The message is evaluated only when the check fails, so console[0] is not touched while the
    // console is empty.
    EXPECT_TRUE(console.empty()) << console[0];
    EXPECT_GE(levelFolders().size(), figures::LEAST_LEVELS) << "a level is lost" << figures::WHERE;
    for (const std::string& codename : levelFolders())
        EXPECT_TRUE(world.find(codename)) << codename << " has no place in script/worldmap.txt";
    // The ending has a folder but is not among the nodes, hence the one. The loop above finds each
    // folder on the map; the equal count then rules out nodes without a folder.
    EXPECT_EQ(world.nodes().size() + 1, levelFolders().size()) << "each folder is on the map once, or is the ending";
    int posters = 0, hidden = 0;
    for (const World::Node& node : world.nodes()) {
        posters += !node.poster.empty();
        hidden += node.hidden;
        // Comparing the two conditions tests both directions: a poster at another depth fails, and
        // so does depth 15 without a poster.
        EXPECT_EQ(node.depth == 15, !node.poster.empty())
            << node.codename << ": final levels, and they alone, lie at depth 15 and have a poster";
        EXPECT_TRUE(world.best(node.codename)) << node.codename << " has no record in script/worldfame.txt";
    }
    EXPECT_EQ(posters, figures::FINAL_LEVELS) << "levels with a poster" << figures::WHERE;
    EXPECT_EQ(hidden, figures::HIDDEN_BRANCHES) << "hidden branches" << figures::WHERE;
    EXPECT_EQ(world.find("electromagnet")->depth, 10);
    // A regional code must give the title of its base language, and an unknown code must still
    // give a title.
    EXPECT_EQ(world.title("library", "de_CH").level, world.title("library", "de").level);
    EXPECT_EQ(world.title("library", "xx").level, "Library Flotsam");
}

TEST_F(GameTest, the_best_solutions_are_those_that_the_tests_replay) {
    std::set<std::string> solvers;
    size_t rows = 0;
    // Called for each row with the codename, the number of moves and the solver.
    const auto check = [&](const Args& row) {
        ++rows;
        solvers.insert(row.text(2));
        const std::string& codename = row.text(0);
        // For these levels the number is checked against the figures, and no solution is asked
        // for. For the others it must equal the length of the replayed way, so a shorter way calls
        // for a new number in the table too.
        if (figures::LONG_RECORDS.contains(codename))
            EXPECT_EQ(row.number(1), figures::LONG_RECORDS.at(codename)) << codename << figures::WHERE;
        else
            EXPECT_EQ(row.number(1), std::ssize(solution(codename)))
                << codename << ": script/worldfame.txt must give the length of its way out in tests/solutions/";
    };
    stage.file_include("script/worldfame.txt", {{"node_bestSolution", check}});
    // The map test demands a record for each node. With the same number of rows, there is no room
    // for a second row or for one of an unknown level.
    EXPECT_EQ(rows, world.nodes().size()) << "script/worldfame.txt has one row for each level on the map";
    EXPECT_GE(solvers.size(), figures::LEAST_SOLVERS) << "a solver is lost" << figures::WHERE;
}

TEST_F(GameTest, labels_keep_their_places_and_breaks_in_every_language) {
    // By key, then by language. A second text for the same pair would replace the first.
    std::map<std::string, std::map<std::string, std::string>> labels;
    stage.file_include("script/labels.txt",
                       {{"label_text", [&](const Args& a) { labels[a.text(0)][a.text(1)] = a.text(2); }}});
    EXPECT_GE(labels.size(), figures::LEAST_LABELS) << "a label is lost" << figures::WHERE;
    for (const auto& [key, texts] : labels) {
        for (const std::string& lang : figures::LABELLED_LANGUAGES)
            EXPECT_TRUE(texts.contains(lang)) << key << " is missing in " << lang << figures::WHERE;
        // Without an English text at() throws, which ends the test here: there would be nothing to
        // compare with.
        const std::string& english = texts.at("en");
        for (const auto& [lang, text] : texts) {
            EXPECT_EQ(text.ends_with('\n'), english.ends_with('\n')) << key << " " << lang;
            // Only whether a part occurs is compared, not where or how often, as word order
            // differs between languages.
            for (const char* part : {"%1", "%2", "http://mardelle.example/halloffame.php"})
                EXPECT_EQ(text.find(part) == std::string::npos, english.find(part) == std::string::npos) << key << lang;
            // For other keys the first half is already true; the help needs its eleven line breaks
            // in each language.
            EXPECT_TRUE(key != "help" || std::ranges::count(text, '\n') == 11) << lang;
            // A text equal to the English one counts as not translated.
            EXPECT_TRUE(lang == "en" || text != english) << key << " " << lang;
        }
    }
}

TEST_F(GameTest, the_host_has_its_own_labels_in_all_its_languages) {
    std::map<std::string, std::set<std::string>> languages;
    stage.file_include("host/labels.txt",
                       {{"label_text", [&](const Args& a) { languages[a.text(0)].insert(a.text(1)); }}});
    for (const auto& [key, given] : languages)
        for (const std::string& lang : figures::LABELLED_LANGUAGES)
            EXPECT_TRUE(given.contains(lang)) << key << " is missing in " << lang << figures::WHERE;
}

TEST_F(GameTest, start_up_settles_the_languages) {
    const std::pair<const char*, const char*> cases[] = {{"Czech", "cs"},      {"English_Europe", "en"},
                                                         {"Portuguese", "pt"}, {"cs_CZ", "cs_CZ"},
                                                         {"czech", "czech"},   {"En", "En"}};
    // The names Czech, English_Europe and Portuguese become codes; what is not such a name stays
    // as it is. The comparison minds capitals, so czech is left alone.
    for (const auto& [before, after] : cases) {
        settings.set("lang", before);
        script::init(stage);
        EXPECT_EQ(settings.get("lang"), after);
    }
    EXPECT_EQ(settings.get("speech"), "cs");
    // A setting changed after the first start must survive the next one.
    settings.set("speech", "");
    script::init(stage);
    EXPECT_EQ(settings.get("speech"), "");
}

TEST_F(GameTest, score_and_hall_of_fame) {
    // Empties the console first, so the result holds the lines of this command alone. It is
    // returned as a copy, because the next command empties the console again.
    const auto command = [&](const char* line) {
        console.clear();
        EXPECT_TRUE(script::command(stage, line));
        return console;
    };
    // A line that is no known command is refused, not run.
    EXPECT_FALSE(script::command(stage, "os.execute('ls')"));
    // With nothing solved the loss would be 0 divided by 0; it has to be shown as 0%.
    EXPECT_EQ(command("score()"), (std::vector<std::string>{"Solved:\t0", "Steps:\t0/0\t(loss: 0%)"}));
    // Only the length of the saved moves counts. The records are 54 for start and 39 for cannons,
    // so 74 + 50 = 124 moves stand against 93, and 31 / 93 is a loss of 33.3%. The file of
    // noground has no saved_moves, so two levels are solved, not three.
    files.write("solved/start.txt", "saved_moves(\"" + std::string(74, 'u') + "\")\n");
    files.write("solved/cannons.txt", "saved_moves(\"" + std::string(50, 'u') + "\")\n");
    files.write("solved/noground.txt", "# nothing here\n");
    EXPECT_EQ(command("score()"), (std::vector<std::string>{"Solved:\t2", "Steps:\t124/93\t(loss: 33.333333333333%)"}));

    settings.set("package", "Mardelle");
    settings.set("version", "1.0");
    const auto page = command("hf()");
    const auto isLevel = [](const std::string& line) { return line.starts_with("<tr><td align"); };
    EXPECT_EQ(std::ranges::count_if(page, isLevel), std::ssize(world.nodes()));
    std::vector<std::string> branches;
    // Titles without a record, such as that of the menu, are left out. unique() then folds equal
    // neighbours only, so a branch that came back later in the table would count again.
    for (const Row& row : titleRows(stage))
        if (row.lang == "en" && world.best(row.key)) branches.push_back(row.branch);
    branches.erase(std::ranges::unique(branches).begin(), branches.end());
    // 19 lines come before the first level, which is why page[19] is its row, and 3 come after the
    // last total.
    constexpr size_t FRAME = 19 + 3, TOTALS = 2 * 2;  // each total and each further branch follows an empty row
    EXPECT_EQ(page.size(), FRAME + world.nodes().size() + branches.size() - 1 + TOTALS);
    EXPECT_EQ(page[8], "<h3>Mardelle 1.0</h3>");
    // The columns hold the record, 54, its solver, the player's own 74 moves and the difference,
    // 20.
    EXPECT_EQ(page[19], "<tr><td align=\"right\">01&nbsp;</td><td>&nbsp;How It All Started</td><td>&nbsp;start</td><td "
                        "align=\"right\">54&nbsp;</td><td>&nbsp;Mardelle</td><td align=\"right\">&nbsp;74</td><td "
                        "align=\"right\">&nbsp;20</td></tr>");
    EXPECT_EQ(std::ranges::count_if(page, [](const std::string& l) { return l.find("<b>Total</b>") != l.npos; }), 2);

    // Well-formed: every tag that opens closes, in the right order.
    std::vector<std::string> open;
    for (const std::string& line : page)
        for (size_t at = line.find('<'); at != std::string::npos; at = line.find('<', at + 1)) {
            // The name ends at a space or at the bracket: a cell with an align attribute gives td,
            // and its end gives /td.
            const std::string tag = line.substr(at + 1, line.find_first_of(" >", at) - at - 1);
            // Declarations, and tags that close themselves, have no partner to wait for.
            if (tag[0] == '!' || line[line.find('>', at) - 1] == '/') continue;
            if (tag[0] != '/') {
                open.push_back(tag);
            } else {
                // This has to stop the test: back() on an empty vector is undefined.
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
    // A silent console could also mean that nothing was loaded, so one line is looked up.
    EXPECT_NE(stage.talk().subtitle("smrt-m-restart", "it").text, "");
}

// A poster hands its lines over at once and then nothing but fillers.
TEST_F(GameTest, a_poster_shows_its_lines_one_after_another_and_stays) {
    DemoScreen screen(session, "script/share/demo_intro");
    screen.game_killPlan();
    // Each line has its own name as its text, so the page shows which lines have come.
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
    // Four lines: first, an empty one, second, and an empty one at the end. The bars make the
    // empty ones visible. A thousand cycles add no more.
    EXPECT_EQ(texts(), "first||second||");
    EXPECT_FALSE(screen.isFinished());
}

}  // namespace
