// Lines: loading them in all languages, and which text a player reads.
#include "fixture.h"

#include <fstream>

namespace {

// A host with a few files of its own that remembers what is registered.
struct Shelf : Host {
    // Contents by path. An include of a path that isn't here throws, so the loader has to ask
    // file_exists() first.
    std::map<std::string, std::string> files;
    std::vector<std::string> lines, printed;
    std::string lang = "en";

    bool file_exists(const std::string& path) override { return files.contains(path); }
    bool file_include(const std::string& path, const Calls& calls) override {
        runCalls(files.at(path), path, calls);
        return true;
    }
    // Answers the same to each option asked for, so lang stands for the player's language.
    std::optional<std::string> options_getParam(const std::string&) override { return lang; }
    void print(const std::string& line) override { printed.push_back(line); }
    void dialog_addDialog(const std::string& line, const std::string& language, const std::string& sound,
                          const std::string& font, const std::string& subtitle) override {
        // Joined with bars, so that a part left empty shows as two bars in a row.
        lines.push_back(line + "|" + language + "|" + sound + "|" + font + "|" + subtitle);
    }
};

// English comes first and is the measure for the rest. The Czech file differs in font and default
// text for a, repeats b unchanged, and adds c, which English lacks.
TEST(DialogStateTest, registers_every_language_and_tells_what_differs_from_the_first) {
    Shelf host;
    host.files = {
        {"script/select_lang.txt",
         "select_addFlag(\"en\", \"\") select_addFlag(\"cs\", \"\") select_addFlag(\"de_CH\", \"\")"},
        {"pond/dialogs_en.txt",
         "dialogId(\"a\", \"f\", \"Hi\") dialogId(\"b\", \"f\", \"Bye\") dialogId(\"a\", \"f\", \"Hi\")"},
        {"pond/dialogs_cs.txt", "dialogId(\"a\", \"g\", \"Hello\") dialogStr(\"Ahoj\") dialogId(\"b\", \"f\", \"Bye\")"
                                "dialogId(\"c\", \"f\", \"New\") dialogStr(\"Nová\")"},
        {"sound/pond/cs/a.ogg", ""}};
    DialogState loader(host, "pond");
    loader.dialogLoad("pond/");
    // The second English a is dropped, and so is the Czech b, which brings neither a translation
    // nor a sound. The Czech a has both, the sound because its file exists. The extra c is
    // registered in spite of its warning.
    EXPECT_EQ(host.lines, (std::vector<std::string>{"a|en||f|Hi", "b|en||f|Bye", "a|cs|sound/pond/cs/a.ogg|g|Ahoj",
                                                    "c|cs||f|Nová"}));
    EXPECT_EQ(host.printed,
              (std::vector<std::string>{
                  "WARNING: bad font for foreign dialog; file=\"pond/dialogs_cs.txt\"; name=\"a\"; primeFont=\"f\"; "
                  "font=\"g\"",
                  "WARNING: bad defaultSubtitle for foreign dialog; file=\"pond/dialogs_cs.txt\"; name=\"a\"; "
                  "primeSubtitle=\"Hi\"; defaultSubtitle=\"Hello\"",
                  "WARNING: extra foreign dialog; file=\"pond/dialogs_cs.txt\"; name=\"c\"; subtitle=\"New\""}));

    // Now both languages lack their file, but only cs is reported: a missing de_CH is passed over.
    host.printed.clear();
    host.files.erase("pond/dialogs_cs.txt");
    for (const char* lang : {"cs", "de_CH"}) {
        host.lang = lang;
        loader.dialogLoad("pond/", "sound/else/");
    }
    EXPECT_EQ(host.printed,
              std::vector<std::string>{"DEBUG: missing translation; lang=\"cs\"; file=\"pond/dialogs_cs.txt\""});
}

TEST(DialogStateTest, what_is_not_given_is_empty) {
    Shelf host;
    // The three calls give one, two and three arguments, and each one left out must arrive as an
    // empty string.
    host.files = {{"script/select_lang.txt", R"(select_addFlag("en", ""))"},
                  {"pond/dialogs_en.txt", R"(dialogId("a") dialogId("b", "f") dialogId("c", "f", "Hi"))"}};
    DialogState(host, "pond").dialogLoad("pond/");
    EXPECT_EQ(host.lines, (std::vector<std::string>{"a|en|||", "b|en||f|", "c|en||f|Hi"}));
}

TEST(TalkTest, a_text_is_looked_up_when_it_is_shown) {
    Talk talk;
    talk.addLine("a", "en", {"", "small", "Hi %1"});
    talk.addLine("a", "de", {"", "small", "Hallo %1"});
    talk.addLine("a", "ru", {"", "small", ""});
    // The font comes after the lines that name it, which works because the colour is looked up
    // when the text is asked for.
    talk.addFont("small", {1, 2, 3});
    // What follows the @ replaces %1, and de_CH, which has no line of its own, falls back on de.
    EXPECT_EQ(talk.subtitle("a@5", "de_CH").text, "Hallo 5");
    EXPECT_EQ(talk.subtitle("a", "ru").text, "Hi %1") << "an empty translation shows the English text";
    // Nothing is registered for eo, so the English line and its font are used.
    EXPECT_EQ(talk.subtitle("a", "eo").colour, (Colour{1, 2, 3}));
    talk.addLine("a", "de", {"", "small", "Tach"});
    EXPECT_EQ(talk.subtitle("a", "de").text, "Tach") << "the latest registration wins";

    talk.speak(5, "unknown", "en", 0, true);
    EXPECT_FALSE(talk.isTalking(5)) << "silence, not an error";
    // A line with -1 repeats until it is silenced, and the false keeps it from counting as
    // dialogue. After 1000 passes the line spoken once is over, so isDialog() is false while 99
    // still talks.
    talk.speak(99, "a", "en", -1, false);
    talk.speak(99, "a@another line", "en", 0, true);  // the loop goes on beside it
    for (int i = 0; i < 1000; ++i) talk.pass();
    EXPECT_TRUE(talk.isTalking(99) && !talk.isDialog());
    talk.silence(99);
    EXPECT_FALSE(talk.isTalking(99));
}

TEST_F(GameTest, a_restart_keeps_the_lines_without_reading_them_again) {
    Game game = play("start");
    // A repeating line that would go on playing if the restart didn't stop it.
    game.model_talk(0, "ob-m-co", 100, -1, false);
    const std::string own = game.talk().subtitle("1st-m-cotobylo", "cs").text;
    // Cleared so that the loop below sees only what the restart itself calls; a mention of either
    // line would mean that it was registered again.
    calls.clear();
    game.restart();
    for (const std::string& call : calls)
        EXPECT_FALSE(call.find("1st-m-cotobylo") != call.npos || call.find("ob-m-co") != call.npos) << call;
    EXPECT_TRUE(game.talk().playing().empty());
    EXPECT_TRUE(!own.empty() && game.talk().subtitle("1st-m-cotobylo", "cs").text == own);
    EXPECT_NE(game.talk().subtitle("ob-m-co", "cs").text, "");
}

TEST_F(GameTest, a_broken_dialogue_file_costs_its_own_lines_alone) {
    // An output stream doesn't create folders, so this one has to exist before the files are
    // written.
    std::filesystem::create_directories(folder / "script");
    std::ofstream(folder / "script/select_lang.txt") << "select_addFlag(\"en\", \"\")\nselect_addFlag(\"cs\", \"\")";
    std::ofstream(folder / "script/dialogs_en.txt") << "dialogId(\"a\", \"f\", \"Hi\")\n";
    // The first call is sound, and the second lacks its closing quote. Only the second may be
    // lost, with its line number in the message.
    std::ofstream(folder / "script/dialogs_cs.txt") << "dialogId(\"a\", \"f\", \"Hi\")\ndialogStr(\"Ahoj)\n";
    const Files broken(folder, folder);
    Session other{broken, settings, [this](const std::string& line) { console.push_back(line); }};
    Stage host(other);
    DialogState(host, "pond").dialogLoad("script/");
    EXPECT_EQ(console, std::vector<std::string>{"script/dialogs_cs.txt:2: a text lacks its closing quote"});
    // The translation is gone, so the Czech player reads the default text and not an empty line.
    EXPECT_EQ(host.talk().subtitle("a", "cs").text, "Hi");
}

}  // namespace
