// Damaged files: whatever they hold, the game goes on and nothing of the player's is lost.
#include "fixture.h"

#include <climits>
#include <fstream>
#include <random>
#include <set>
#include <sstream>
#include <thread>

#include "host/terminal/shell.h"

namespace {

using Lines = std::vector<std::string>;

// ---- Saved games, in every level

using FieldNames = std::set<Value::Key>;

// The names of the models' fields: all of them, or only the level's own, which not every model has.
FieldNames fieldNames(const Value& models, bool ownOnly) {
    // Counts for each name how many models have it. With five models, a field found in all five is
    // taken as common, while one found in two is the level's own.
    std::map<Value::Key, size_t> holders;
    for (const auto& [index, fields] : models.allPlaces())
        for (const auto& [name, value] : fields.allPlaces()) ++holders[name];
    FieldNames names;
    for (const auto& [name, count] : holders)
        if (!ownOnly || count < models.allPlaces().size()) names.insert(name);
    return names;
}

// The odd value in place of the field, or of each entry where it is a table.
Value spoilEntries(const Value& field, const Value& odd) {
    // Goes down through nested tables and replaces what is not a table, so the keys and the shape
    // stay and a script still finds its table, but with odd contents. An empty table stays empty.
    if (!field.holds<Value::Table>()) return odd;
    Value::Table entries = field.allPlaces();
    for (auto& [key, entry] : entries) entry = spoilEntries(entry, odd);
    return entries;
}

// Gives back the models as text, with the named fields spoilt. A model that lacks a field doesn't
// gain it. With keepsTables false a whole table gives way to the odd value, so a script that
// indexes it meets something else.
std::string spoilFields(const Value& models, const FieldNames& names, const Value& odd, bool keepsTables) {
    Value::Table spoilt;
    for (const auto& [index, model] : models.allPlaces()) {
        Value::Table fields = model.allPlaces();
        for (auto& [name, field] : fields)
            if (names.contains(name)) field = keepsTables ? spoilEntries(field, odd) : odd;
        spoilt[index] = std::move(fields);
    }
    return writeValue(std::move(spoilt));
}

// Runs once for each level. The helpers make a sound save, derive damaged ones from it and load
// them into the running game.
class DamagedSaveTest : public GameTest, public testing::WithParamInterface<std::string> {
  protected:
    DamagedSaveTest() { session.trace = {}; }

    std::string file() const { return "saves/" + GetParam() + ".txt"; }

    // Plays the first moves of the way out, and saves there.
    std::string playAndSave(Game& game) {
        for (const char letter : solution(GetParam()).substr(0, 6)) game.press(letter);
        run(game, 40);
        while (game.movesToCome() > 0 && game.cycles() < 1000) game.cycle();  // things may be falling at first
        // The save isn't there at once: the game has to go on until takeSaved() reports it. The
        // bound is on the game's whole clock, and a save that never comes gives an empty string,
        // which the caller refuses.
        game.save();
        while (!game.takeSaved() && game.cycles() < 2000) game.cycle();
        return files.read(file()).value_or("");
    }

    // Tells how many lines the game had to say about it.
    size_t load(Game& game, const std::string& text) {
        // Written directly and in binary mode, so that each byte, damaged or not, reaches the
        // loader as given.
        std::ofstream(folder / file(), std::ios::binary) << text;
        // Cleared first, so that the count belongs to this load alone: 0 means that the save was
        // accepted without a word.
        console.clear();
        game.load();
        return console.size();
    }

    FieldNames someOf(const FieldNames& names, size_t count) {
        FieldNames some;
        // Draws without repetition, and takes all the names when there are fewer than asked for.
        std::ranges::sample(names, std::inserter(some, some.end()), static_cast<std::ptrdiff_t>(count), chance);
        return some;
    }

    // Each odd value goes into all of the level's own fields, into a third of them, and into any two fields.
    std::vector<Save> spoiltSaves(const Save& good) {
        const Value models = readValue(good.models);
        const FieldNames own = fieldNames(models, true), all = fieldNames(models, false);
        // All of these are within the limits for saved numbers, or aren't numbers at all, so they
        // test the level's scripts more than the loader.
        const Value odds[] = {MAX_SAVED_NUMBER, -MAX_SAVED_NUMBER, -1, 0.5, "a???", Value::Table{{0, "x"}}, Value()};
        std::vector<Save> saves;
        for (const Value& odd : odds) {
            saves.emplace_back(good).models = spoilFields(models, own, odd, true);
            // A third, rounded down, plus one: five own fields give two, and a level with one or
            // two still gets one spoilt.
            saves.emplace_back(good).models = spoilFields(models, someOf(own, own.size() / 3 + 1), odd, false);
            saves.emplace_back(good).models = spoilFields(models, someOf(all, 2), odd, false);
        }
        // These lie beyond MAX_SAVED_NUMBER, up to a number that fits no integer.
        for (const Value& huge : {Value(INT_MAX), Value(INT_MIN), Value(1e300)})
            saves.emplace_back(good).models = spoilFields(models, own, huge, true);
        // From here on one part of the save is damaged at a time: no models at all, an unknown
        // move, then the faces, the seed and the clock.
        saves.emplace_back(good).models = "{}";
        saves.emplace_back(good).moves += "x";
        saves.emplace_back(good).faces = "r";
        saves.emplace_back(good).seed = UINT_MAX;
        saves.emplace_back(good).cycles = MAX_SAVED_NUMBER;
        return saves;
    }

    // The fixed seed makes each run draw the same fields, cuts and keys, so a failure can be
    // repeated.
    std::mt19937 chance{1};
};

// What must not happen here is a crash, a hang or a finding of the sanitizers.
TEST_P(DamagedSaveTest, costs_a_script_error_at_worst) {
    // For each damaged save the test first makes sure that two broken files are refused, then
    // loads the damage under a fitting checksum and plays on with it. At the end the sound save
    // must still work in the same game.
    Game game = play(GetParam());
    const std::string good = playAndSave(game);
    ASSERT_FALSE(good.empty());
    const std::string movesSaved = game.moves(), oldChecksum = good.substr(good.rfind("checksum("));

    int accepted = 0;
    for (const Save& save : spoiltSaves(Save::fromText(good, file()))) {
        // toText() works out a new checksum for the damaged contents, so the damage gets past that
        // check.
        const std::string fitting = save.toText();
        // In a level without own fields some of the damage changes nothing, and then there is
        // nothing to test.
        if (fitting == good) continue;
        const std::string movesBefore = game.moves();
        const int cyclesBefore = game.cycles();
        // The damaged contents under the old checksum must be refused, with one line on the
        // console.
        ASSERT_EQ(load(game, fitting.substr(0, fitting.rfind("checksum(")) + oldChecksum), 1u);
        // A file cut off at a random length, from 0 to size - 2, so at least its last two
        // characters are gone.
        ASSERT_EQ(load(game, good.substr(0, chance() % (good.size() - 1))), 1u);
        // A refused file must not touch the running game.
        ASSERT_EQ(game.moves(), movesBefore);
        ASSERT_EQ(game.cycles(), cyclesBefore) << "the running game goes on";

        // Being refused is as good as being accepted here. What counts is that the moves and the
        // steps back and forth below run on whatever the game now holds.
        accepted += load(game, fitting) == 0;
        game.press("udlrUDLR"[chance() % 8]);
        run(game, 8);
        game.stepBack(1);
        game.endStepping();
        run(game, 2);
    }
    EXPECT_GT(accepted, 0) << "no damage has reached the level";

    // The damage may have caused script errors already, so only new ones count against the sound
    // save.
    const int errors = game.scriptErrors();
    EXPECT_EQ(load(game, good), 0u);
    EXPECT_EQ(game.moves(), movesSaved);
    run(game, 10);
    EXPECT_EQ(game.scriptErrors(), errors) << "a sound save brings back a sound game";
}

// The folder's name becomes the test's name, so a folder may hold only letters, digits and
// underscores.
INSTANTIATE_TEST_SUITE_P(All, DamagedSaveTest, testing::ValuesIn(levelFolders()),
                         [](const auto& info) { return info.param; });

TEST_F(GameTest, a_game_that_could_not_be_loaded_does_not_replace_the_saved_one) {
    Game game = draw("sss.BBBB\n########");
    // The first number can just be saved; the next one is over the limit, gives the single script
    // error expected below, and must leave the first file in place.
    for (const int number : {MAX_SAVED_NUMBER, MAX_SAVED_NUMBER + 1}) {
        level->room->field("stav") = number;
        game.save();
        run(game, 4);
    }
    EXPECT_EQ(game.scriptErrors(), 1);
    game.load();
    EXPECT_EQ(level->room->field("stav"), MAX_SAVED_NUMBER);
}

TEST_F(GameTest, a_field_that_would_break_a_levels_arithmetic_is_a_script_error) {
    const std::tuple<std::string, std::string, int> cases[] = {{"imprisoned", "akcnost", 0},
                                                               {"pyramid", "konstanta", MAX_SAVED_NUMBER}};
    for (const auto& [codename, name, number] : cases) {
        const std::string file = "saves/" + codename + ".txt";
        Game game = play(codename);
        run(game, 4);
        game.save();
        run(game, 40);
        Save save = Save::fromText(files.read(file).value_or(""), file);
        save.models = spoilFields(readValue(save.models), {name}, number, false);
        save.models = spoilFields(readValue(save.models), {"faze", "delay"}, 0, false);
        // The spoilt save gets a fitting checksum again, so it is the level's script that has to
        // notice the number.
        files.write(file, save.toText());
        game.load();
        run(game, 4);
        EXPECT_GT(game.scriptErrors(), 0) << codename;
    }
}

TEST_F(GameTest, the_clock_of_a_saved_game_is_bounded_and_under_its_checksum_and_may_be_absent) {
    const auto isRefused = [](const std::string& text) {
        EXPECT_THROW(Save::fromText(text, "file"), DataError) << text;
    };
    // toText() supplies a matching checksum, so these can be refused only for their range.
    for (const int cycles : {-1, MAX_SAVED_NUMBER + 1}) isRefused(Save{.cycles = cycles}.toText());
    const std::string sound = Save{.cycles = 77}.toText(), clock = "cycles(77)\n";
    EXPECT_EQ(Save::fromText(sound, "file").cycles, 77);
    // Here the checksum stays as it was. Changing the clock or taking its line out must both be
    // noticed, or a player could lose the clock silently.
    for (const char* forged : {"cycles(78)\n", ""})
        isRefused(std::string(sound).replace(sound.find(clock), clock.size(), forged));

    // The checksum of this text was made without a clock, so the missing line is in order and
    // counts as 0.
    const std::string old = R"(level("pond") seed(3) faces("ll") saved_moves("u") saved_models("{}")
                               checksum("14625766061458389534"))";
    EXPECT_EQ(Save::fromText(old, "file").cycles, 0);
}

// ---- The player's other files

TEST_F(GameTest, a_change_of_options_leaves_the_rest_as_the_player_wrote_it) {
    // In turn: the value is replaced in its place, with comments and line ends kept; an option in
    // a comment is none, so a line is added; a # or a bracket within quotes means nothing; a call
    // split over two lines is left alone and overruled by a new line at the end.
    const std::pair<std::string, std::string> cases[] = {
        {"# mine\n\noption(\"lang\", \"cs\")  # (for now)\r\n# end",
         "# mine\n\noption(\"lang\", \"fr\")  # (for now)\r\n# end\n"},
        {"# option(\"lang\", \"cs\")", "# option(\"lang\", \"cs\")\noption(\"lang\", \"fr\")\n"},
        {"option(\"a\", \"#)\") option(\"lang\", \"cs\") # two",
         "option(\"a\", \"#)\") option(\"lang\", \"fr\") # two\n"},
        {"option(\"lang\", # split\n\"cs\")", "option(\"lang\", # split\n\"cs\")\noption(\"lang\", \"fr\")\n"}};
    for (const auto& [before, after] : cases) {
        files.write("options.txt", before);
        // Kept twice, so that where a line was added for "de", the second change must replace that
        // line and not add another.
        for (const char* lang : {"de", "fr"}) settings.keep("lang", lang);
        EXPECT_EQ(files.read("options.txt"), after);
    }
}

TEST_F(GameTest, a_typo_in_the_options_costs_its_own_line_alone) {
    // A missing quote, a missing bracket and a misspelt name.
    for (const std::string typo : {R"(option("speech", "nl))", R"(option("speech", "nl")", R"(optoin("a", "b"))"}) {
        files.write("options.txt", "option(\"lang\", \"cs\")\n" + typo + "\noption(\"subtitles\", \"0\")");
        // Both games load before either changes anything, so the second doesn't know of the volume
        // that the first one keeps. Its own change must go into the file as it is by then, not
        // write back what it once read.
        Settings first(files), second(files), next(files);
        EXPECT_TRUE(first.load().starts_with("options.txt:")) << typo;
        EXPECT_EQ(first.get("lang"), "cs");
        EXPECT_EQ(first.get("subtitles"), "0");
        second.load();
        first.keep("volume_music", "30");
        second.keep("lang", "fr");

        next.load();
        EXPECT_EQ(next.get("lang"), "fr");
        EXPECT_EQ(next.get("subtitles"), "0");
        EXPECT_EQ(next.get("volume_music"), "30") << "one game doesn't undo what was chosen in another";
        EXPECT_TRUE(files.read("options.txt")->starts_with("option(\"lang\", \"fr\")\n" + typo + "\n"))
            << "it stays to be mended";
    }
}

TEST_F(GameTest, two_games_that_save_at_once_leave_one_whole_file) {
    // Different letters and lengths, so that a mixture, a half-written file or the tail of the
    // longer text would all be told from a whole one.
    const std::string one(100000, 'a'), other(30000, 'b');
    const auto saveAgainAndAgain = [&](const std::string& text) {
        for (int i = 0; i < 20; ++i) {
            EXPECT_TRUE(files.write("saves/pond.txt", text));
            std::ifstream in(folder / "saves/pond.txt");
            const std::string found(std::istreambuf_iterator<char>(in), {});
            // The other thread may have written in between, so either text will do.
            EXPECT_TRUE(found == one || found == other);
        }
    };
    std::thread second(saveAgainAndAgain, other);
    saveAgainAndAgain(one);
    // The thread works with this function's variables by reference, so it has to end before they
    // do.
    second.join();
    EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder / "saves"), {}), 1) << "no draft is left";
}

// ---- The game's data files

class DamagedDataTest : public GameTest {
  protected:
    // The same temporary folder serves for both of its places, so the game's data are just what a
    // test writes. The order of the three members matters, as each is built from the one before.
    Files data{folder, folder};
    Session other{data, settings, [this](const std::string& line) { console.push_back(line); }};
    Stage host{other};
};

TEST_F(DamagedDataTest, a_fault_in_the_world_map_gets_one_line) {
    data.write("script/labels.txt", "");
    data.write("host/labels.txt", "");
    data.write("script/more.txt", "file_include(\"script/worldmap.txt\")");
    const std::pair<std::string, std::string> faults[] = {
        {R"(file_include("script/worldmap.txt"))", "script/worldmap.txt includes itself"},
        {R"(file_include("script/more.txt"))", "script/worldmap.txt includes itself"},
        {R"(branch_addNode("a", "b", "", 2147483647, 0))", "b lies outside the map"},
        {R"(branch_addNode("a", "b", "", 0, -2147483648))", "b lies outside the map"},
        {R"(branch_setEnding("z", "", "") branch_addNode("z", "b", "", 0, 0))", "there is no level z on the map"}};
    for (const auto& [fault, message] : faults) {
        // Each map starts with the sound node a. That one node has to remain, so the fault costs
        // neither what stands before it nor a second message.
        data.write("script/worldmap.txt", R"(branch_addNode("", "a", "", 5, 5))" + fault);
        console.clear();
        EXPECT_EQ(World(host).nodes().size(), 1u) << fault;
        ASSERT_EQ(console.size(), 1u) << fault;
        EXPECT_TRUE(console[0].ends_with(message)) << console[0];
    }
}

TEST_F(DamagedDataTest, a_fault_in_an_english_file_is_not_buried_under_its_translations) {
    data.write("script/select_lang.txt", R"(select_addFlag("en", "") select_addFlag("cs", ""))");
    // The first line never closes its quote, so English registers neither a nor b. Left alone, the
    // Czech file would then draw a warning for each as an extra dialog, and those would hide the
    // real cause.
    data.write("script/dialogs_en.txt", "dialogId(\"a\", \"f\", \"Hi)\ndialogId(\"b\", \"f\", \"Bye\")");
    data.write("script/dialogs_cs.txt", R"(dialogId("a", "f", "Hi") dialogId("b", "f", "Bye") dialogStr("Ahoj"))");
    DialogState(host, "pond").dialogLoad("script/");
    EXPECT_EQ(console, Lines{"script/dialogs_en.txt:1: a text lacks its closing quote"});
    EXPECT_EQ(host.talk().subtitle("b", "cs").text, "Ahoj");
}

TEST_F(DamagedDataTest, a_byte_order_mark_is_no_fault) {
    // The mark stands directly before a comment, which must still be taken for one.
    data.write("script/select_lang.txt", "\xEF\xBB\xBF# languages\r\nselect_addFlag(\"cs\", \"\")");
    EXPECT_EQ(readChoices(host, LANGUAGE_LIST), Lines{"cs"});
    EXPECT_EQ(console, Lines{});
}

TEST_F(DamagedDataTest, without_its_data_the_game_names_the_folder_and_reports_no_success) {
    for (const char* command : {"score()", "hf()"}) {
        console.clear();
        std::istringstream input(command);
        EXPECT_EQ(readCommands(other, input), Outcome::wrongCall);
        EXPECT_TRUE(console.at(0).starts_with(folder.string())) << console[0];
        // Without data nothing can be counted, and a score of 0 would look like a true answer.
        EXPECT_EQ(std::ranges::count(console, "Solved:\t0"), 0);
    }
    // The constructor has to throw; reaching the next statement is the failure.
    try {
        Shell shell(data, settings, "C", 1);
        ADD_FAILURE() << "it has started";
    } catch (const ScriptError& error) {
        EXPECT_TRUE(std::string(error.what()).starts_with(folder.string())) << error.what();
    }
}

TEST(HarmlessTest, no_text_commands_the_terminal) {
    // The tab and the line end stay. Escape, bell and carriage return become spaces, and so does
    // the control character U+009B, which some terminals take for Escape and a bracket. A lone
    // byte 9B becomes a question mark, and C0 9B, an overlong spelling of Escape, a space.
    EXPECT_EQ(harmless("Žluť\t\x1b[2J\a\r\xc2\x9b|\x9b|\xc0\x9b|\n"), "Žluť\t [2J   |?| |\n");
}

}  // namespace
