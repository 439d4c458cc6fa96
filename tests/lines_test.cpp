// Every level's lines, held against its code and against their translations.
#include <regex>
#include <set>
#include <sstream>

#include "tests/fixture.h"

namespace {

namespace fs = std::filesystem;

constexpr const char* DIGITS = "0123456789";

// A text in quotes in a level's code, and where it stands.
struct Literal {
    std::string text;
    std::string call;       // the function that it is handed to, looking through oneOf
    std::string fish;       // "small" or "big", where the call shows that this fish speaks it
    int count = 0;          // of the numbered lines that oneOf draws from
    bool isStem = false;    // something is added to it at run time
    bool isTail = false;    // it is added to something
    bool isShared = false;  // it stands in code that other levels use too
};

// Reads just enough of C++ to find the literals and the calls around them.
class Scanner {
  public:
    explicit Scanner(std::string code) : code(std::move(code)) {}

    std::vector<Literal> literals() {
        while (at < code.size()) step();
        return found;
    }
    std::vector<std::string> includes;

  private:
    struct Call {
        std::string name, fish;
        bool draws = false;  // oneOf, or a call that has it built in
    };

    bool sees(std::string_view text) const { return code.compare(at, text.size(), text) == 0; }
    void skipPast(std::string_view end) { at = std::min(code.find(end, at), code.size()) + end.size(); }
    static bool isWordLetter(char c) { return std::isalnum(static_cast<unsigned char>(c)) || c == '_'; }

    void step() {
        if (sees("//")) return skipPast("\n");
        if (sees("/*")) return skipPast("*/");
        if (sees("R\"(")) return readScript();
        if (sees("'\"'") || sees("'('") || sees("')'") || sees("'{'") || sees("'}'")) return void(at += 3);
        if (sees("\"")) return readLiteral();
        if (isWordLetter(code[at])) {
            for (last.clear(); at < code.size() && isWordLetter(code[at]); ++at) last += code[at];
            return;
        }
        const char sign = code[at++];
        if (sign == '(') open.push_back(callOpened());
        if (sign == '{') open.push_back({last == "(" || last == "," ? "{" : "a block"});
        if ((sign == ')' || sign == '}') && !open.empty()) open.pop_back();
        if (!std::isspace(static_cast<unsigned char>(sign))) last = sign;
    }

    Call callOpened() const {
        if (last == "addmOneOf") return {"addm", "small", true};
        if (last == "addvOneOf") return {"addv", "big", true};
        return {last, speaker(), last == "oneOf"};
    }

    // Of the call just opened: addm(…), small->talk(…) and say(small, …) are all hers.
    std::string speaker() const {
        const std::string_view before(code.data(), at - 1 - std::min(last.size(), at - 1));
        for (const auto& [fish, add] : {std::pair<std::string, std::string>{"small", "addm"}, {"big", "addv"}})
            if (last == add || before.ends_with(fish + "->") || (last != "dist" && sees(fish + ","))) return fish;
        return "";
    }

    // In a raw text, such as the schedule of a film, every word may be an id.
    void readScript() {
        const size_t from = at + 3;
        skipPast(")\"");
        std::istringstream words(code.substr(from, at - 2 - from));
        for (std::string word; words >> word;) found.push_back({word.substr(0, word.find(':'))});
    }

    void readLiteral() {
        Literal literal{.isTail = last == "+"};
        for (++at; at < code.size() && code[at] != '"'; ++at) literal.text += code[code[at] == '\\' ? ++at : at];
        const char next = code[std::min(code.find_first_not_of(" \n)", ++at), code.size())];
        const bool isDrawn = !open.empty() && open.back().draws;
        literal.isStem = next == '+' || isDrawn;
        if (isDrawn && sees(", ")) literal.count = plainNumber(at + 2);
        for (auto call = open.rbegin(); call != open.rend() && literal.call.empty(); ++call) {
            if (call->name == "oneOf" || call->name == "{" || call->name == "string") continue;
            literal.call = call->name;
            literal.fish = call->fish;
        }
        if (!open.empty() && sees(", \"")) open.back().fish = "";  // a second line may well be the answer
        if (last == "include") includes.push_back(literal.text);
        else found.push_back(literal);
        last = "\"";
    }

    // The last argument of a call, or 0 when that is more than a number.
    int plainNumber(size_t from) const {
        const size_t end = code.find_first_not_of(DIGITS, from);
        return end > from && end < code.size() && code[end] == ')' ? std::stoi(code.substr(from, end - from)) : 0;
    }

    std::string code, last;
    size_t at = 0;
    std::vector<Call> open;
    std::vector<Literal> found;
};

struct Line {
    std::string font, english;
    std::optional<std::string> text;
};
using Lines = std::map<std::string, Line>;

class LinesTest : public GameTest, public testing::WithParamInterface<std::string> {
  protected:
    LinesTest() {
        Calls kinds;
        for (const char* kind : {"unspoken", "unwritten", "borrowed", "alike"})
            kinds[kind] = [this, kind](const Args& row) {
                for (size_t i = 1; i < row.size() && row.text(0) == GetParam(); ++i)
                    exceptions[kind].insert(row.text(i));
            };
        stage.file_include("tests/line_exceptions.txt", kinds);
    }
    bool isMeant(const char* kind, const std::string& id) { return exceptions[kind].contains(id); }

    // The files of the level's folder whose names end like this, from the game's folder.
    std::vector<std::string> filesEnding(std::string_view end) const {
        std::vector<std::string> paths;
        for (const auto& entry : fs::directory_iterator(fs::path(GAME_FOLDER) / "script" / GetParam()))
            if (const std::string name = entry.path().filename(); name.ends_with(end))
                paths.push_back("script/" + GetParam() + "/" + name);
        return paths;
    }

    Lines read(const std::string& path) {
        Lines lines;
        Line* opened = nullptr;
        const auto dialogId = [&](const Args& line) {
            const auto given = [&](size_t i) { return i < line.size() ? line.text(i) : ""; };
            EXPECT_FALSE(lines.contains(line.text(0))) << path << " has " << line.text(0) << " twice";
            opened = &(lines[line.text(0)] = {given(1), given(2)});
        };
        const auto dialogStr = [&](const Args& line) {
            ASSERT_TRUE(opened) << path;
            opened->text = line.text(0);
        };
        stage.file_include(path, {{"dialogId", dialogId}, {"dialogStr", dialogStr}});
        return lines;
    }

    // The lines of the idle talk, which any level may speak too.
    Lines sharedLines() {
        Lines lines;
        for (const auto& entry : fs::directory_iterator(fs::path(GAME_FOLDER) / "script/share"))
            if (const std::string name = entry.path().filename(); name.ends_with("dialogs_en.txt"))
                lines.merge(read("script/share/" + name));
        return lines;
    }

    // Those of the level's own code, and of what it includes from script/share/.
    std::vector<Literal> literals() {
        std::vector<std::string> paths = filesEnding(".cpp");
        std::ranges::copy(filesEnding(".h"), std::back_inserter(paths));
        const size_t own = paths.size();
        std::vector<Literal> all;
        for (size_t i = 0; i < paths.size(); ++i) {
            Scanner scanner(files.read(paths[i]).value_or(""));
            for (Literal literal : scanner.literals()) {
                literal.isShared = i >= own;
                all.push_back(literal);
            }
            for (const std::string& header : scanner.includes)
                if (header.starts_with("script/share/") && !std::ranges::count(paths, header))
                    paths.insert(paths.end(), {header, fs::path(header).replace_extension(".cpp")});
        }
        return all;
    }

    std::map<std::string, std::set<std::string>> exceptions;
};

// "zr-m-komu" belongs to the family "zr-"; an id without a hyphen to none.
std::string family(const std::string& id) { return id.substr(0, id.find('-') + 1); }

bool isSpoken(const Literal& literal) {
    const std::set<std::string> calls{"addm", "addv", "tellThePlayer", "talk", "planDialog", "planTalk", "model_talk"};
    return calls.contains(literal.call);
}

// The ids that a literal stands for, whether or not they have lines.
std::vector<std::string> idsOf(const Literal& literal, const Lines& lines) {
    const std::string text = literal.text.substr(0, literal.text.find('@'));
    std::vector<std::string> ids;
    for (int i = 0; i < literal.count; ++i) ids.push_back(text + std::to_string(i));
    if (!ids.empty()) return ids;
    // A function of the level's own may add a number to what it is given.
    const bool isWhole = text != literal.text || (!literal.isStem && (isSpoken(literal) || lines.contains(text)));
    if (isWhole || text.empty()) return {text};
    for (const auto& [id, line] : lines)
        if (id.starts_with(text) && (text.ends_with('-') || id.find_first_not_of(DIGITS, text.size()) == id.npos))
            ids.push_back(id);
    return ids.empty() ? std::vector{text} : ids;
}

TEST_P(LinesTest, fit_the_code) {
    Lines lines;
    for (const std::string& path : filesEnding("dialogs_en.txt")) lines.merge(read(path));
    std::set<std::string> families, used;
    for (const auto& [id, line] : lines) families.insert(family(id));
    families.erase("");

    Lines known = lines;
    known.merge(sharedLines());
    for (const Literal& literal : literals()) {
        const bool isPicture = literal.text.find('.') != std::string::npos || literal.call == "setBackground";
        const bool isId = isSpoken(literal) || (families.contains(family(literal.text)) && !isPicture);
        for (const std::string& id : idsOf(literal, known)) {
            const auto line = known.find(id);
            if (line == known.end()) {
                if (isId && !literal.isTail && !literal.isShared && !isMeant("unwritten", id))
                    ADD_FAILURE() << "there is no line " << id;
                continue;
            }
            used.insert(id);
            const std::string& font = line->second.font;
            if (!literal.fish.empty() && !font.empty() && font != "font_" + literal.fish && !isMeant("borrowed", id))
                ADD_FAILURE() << id << " has " << font << " and is spoken by the " << literal.fish << " fish";
        }
    }
    for (const auto& [id, line] : lines)
        if (!used.contains(id) && !isMeant("unspoken", id))
            ADD_FAILURE() << id << " is never spoken: remove it, or name it in tests/line_exceptions.txt";
    for (const char* kind : {"unspoken", "borrowed", "alike"})
        for (const std::string& id : exceptions[kind]) EXPECT_TRUE(lines.contains(id)) << kind << " names " << id;
    EXPECT_EQ(console, std::vector<std::string>{});
}

// A single word, such as a name or a cry, may well be the same in two languages.
bool hasWords(const std::string& text) { return std::ranges::count(text, ' ') > 0 && text.size() > 10; }

TEST_P(LinesTest, are_translated) {
    for (const std::string& path : filesEnding("dialogs_en.txt"))
        DialogState(stage, GetParam()).dialogLoad(path.substr(0, path.rfind("dialogs_")));
    for (const std::string& path : filesEnding(".txt")) {
        const size_t at = path.rfind("dialogs_");
        if (at == std::string::npos || path.ends_with("_en.txt")) continue;
        const Lines english = read(path.substr(0, at) + "dialogs_en.txt");
        const std::string lang = fs::path(path.substr(at + std::string_view("dialogs_").size())).stem();
        ASSERT_EQ(std::ranges::count(readChoices(stage, LANGUAGE_LIST), lang), 1)
            << path << " is not read until " << LANGUAGE_LIST << " names its language";
        for (const auto& [id, line] : read(path)) {
            SCOPED_TRACE(path + ": " + id);
            const auto prime = english.find(id);
            ASSERT_NE(prime, english.end()) << "English has no such line";
            EXPECT_EQ(line.font, prime->second.font);
            EXPECT_EQ(line.english, prime->second.english);
            const std::string text = line.text.value_or("");
            EXPECT_EQ(stage.talk().subtitle(id, lang).text, text) << "it has no text, and is shown in another language";
            if (text.empty()) continue;
            EXPECT_FALSE(text == line.english && hasWords(text) && !isMeant("alike", id)) << "left in English";
            EXPECT_EQ(text.find("%1") == std::string::npos, line.english.find("%1") == std::string::npos);
        }
    }
    EXPECT_EQ(console, std::vector<std::string>{});
}

INSTANTIATE_TEST_SUITE_P(All, LinesTest, testing::ValuesIn(levelFolders()),
                         [](const auto& info) { return info.param; });

// Yellow must leave, blue is he and white passes for steel: named of anything else, they send the player astray.
TEST_F(GameTest, lines_that_point_at_a_thing_name_no_colour_of_the_legend) {
    const std::regex colour("[Yy]ellow|[Gg]elb|[Gg]eel|[Gg]ele|[Gg]ul|[Jj]aun|iall|marill|lut[éá]|ółt|umen|ълт|ёлт|"
                            "[Bb]l(u|au|eu|å)|zul|[Mm]odr|iebiesk|(С| с)ин(и|е|,)|"
                            "[Ww]hite|wei(ß|ss)|witte|vita|blanc|bianc|bíl|biał|бял|бел");
    const std::pair<std::string, std::vector<std::string>> sets[] = {
        {"gods/", {"lod-m-bohove", "lod-m-modry", "lod-v-modry", "lod-m-zluty", "lod-v-zluty"}},
        {"gods/demo_", {"dlg-x-poster1"}},
        {"barrel/", {"bar-m-kachna"}},
        {"cave/", {"jes-m-ryba"}},
    };
    for (const auto& [prefix, ids] : sets) {
        DialogState(stage, "pond").dialogLoad("script/" + prefix);
        for (const std::string& lang : readChoices(stage, LANGUAGE_LIST))
            for (const std::string& id : ids) {
                const std::string text = stage.talk().subtitle(id, lang).text;
                EXPECT_FALSE(text.empty() || std::regex_search(text, colour)) << id << " in " << lang << ": " << text;
            }
    }
}

}  // namespace
