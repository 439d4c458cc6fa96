/*
 * Turns the text of a data file into calls and values, and values back into such text. runCalls
 * lets a Reader take a name and its arguments, looks the name up and carries the call out before
 * it reads on, so the calls ahead of a mistake have already had their effect. The Reader moves
 * through the text by one position and never goes back; readValue uses it for a single value.
 * ValueWriter does the reverse into a buffer that may be longer than what is written, where used
 * marks the end.
 */
#include "script/base/calls.h"

#include <algorithm>
#include <charconv>
#include <optional>

namespace {

// Some editors begin every file with it.
constexpr std::string_view BYTE_ORDER_MARK = "\xEF\xBB\xBF";

bool isNameStart(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || c == '_'; }
bool isDigit(char c) { return c >= '0' && c <= '9'; }
bool isNumberPart(char c) { return isDigit(c) || c == '-' || c == '+' || c == '.' || c == 'e' || c == 'E'; }

// Keeps a view of the text, not a copy, and name() returns a piece of it, so the text must outlive
// both.
class Reader {
  public:
    explicit Reader(std::string_view text) : text(text) {}

    // Where the word being read begins.
    size_t position() const { return start; }

    // Has to come before position() when the start of a call is wanted, since skipping the blanks
    // moves start to the next word.
    bool atEnd() {
        skipBlanks();
        return pos == text.size();
    }

    std::string_view name() {
        skipBlanks();
        const size_t from = pos;
        if (pos < text.size() && isNameStart(text[pos]))
            while (pos < text.size() && (isNameStart(text[pos]) || isDigit(text[pos]))) ++pos;
        if (pos == from) throw ScriptError("a name was expected");
        return text.substr(from, pos - from);
    }

    // After a comma another value must follow, so (1, 2,) is a mistake.
    Args arguments() {
        std::vector<Value> values;
        expect('(');
        if (!follows(')')) {
            do values.push_back(value());
            while (follows(','));
            expect(')');
        }
        return Args(std::move(values));
    }

    // The first character decides the kind. At the end of the text c is a zero character, which
    // fits no case, and name() then throws.
    Value value() {
        skipBlanks();
        const char c = pos < text.size() ? text[pos] : '\0';
        if (c == '"') return quotedText();
        if (c == '{') return table();
        if (isDigit(c) || c == '-') return number();
        const std::string_view word = name();
        if (word == "true") return true;
        if (word == "false") return false;
        throw ScriptError("a number, a text in double quotes, true or false was expected");
    }

  private:
    void skipBlanks() {
        while (pos < text.size()) {
            // Without a line break find gives npos, which min brings back to the end of the text.
            if (text[pos] == '#') pos = std::min(text.find('\n', pos), text.size());
            else if (text[pos] == ' ' || text[pos] == '\n' || text[pos] == '\t' || text[pos] == '\r') ++pos;
            else break;
        }
        start = pos;
    }

    bool follows(char c) {
        skipBlanks();
        if (pos == text.size() || text[pos] != c) return false;
        ++pos;
        return true;
    }

    void expect(char c) {
        if (!follows(c)) throw ScriptError(std::string("'") + c + "' was expected");
    }

    // The outer loop joins neighbours, so "ab" "cd" gives abcd. The inner one copies runs of plain
    // characters. A bare line break leaves the text unclosed, so a forgotten quote is reported at
    // its own line and does not swallow the lines after it.
    std::string quotedText() {
        std::string result;
        while (follows('"')) {
            for (;;) {
                const size_t from = pos;
                while (pos < text.size() && text[pos] != '"' && text[pos] != '\\' && text[pos] != '\n') ++pos;
                result.append(text, from, pos - from);
                if (pos == text.size() || text[pos] != '\\') break;
                result += escape();
            }
            if (pos == text.size() || text[pos] != '"') throw ScriptError("a text lacks its closing quote");
            ++pos;
        }
        return result;
    }

    char escape() {
        const char c = pos + 1 < text.size() ? text[pos + 1] : '\0';
        // This may go past the end of the text, but c is then a zero character and the throw below
        // keeps pos from being used again.
        pos += 2;
        if (c == 'n') return '\n';
        if (c == '"' || c == '\\' || c == '\n') return c;
        throw ScriptError("only \\n, \\\" and \\\\ may follow a backslash");
    }

    Value number() {
        size_t end = pos;
        while (end < text.size() && isNumberPart(text[end])) ++end;
        const char *first = text.data() + pos, *last = text.data() + end;
        pos = end;
        int whole;
        // The whole word must be used up: 12 stays whole, while 12.0 stops at the point and is
        // read again as a real number. So is 3000000000, which an int cannot hold. 1-2 fails both
        // ways.
        if (const auto read = std::from_chars(first, last, whole); read.ec == std::errc() && read.ptr == last)
            return whole;
        double real;
        if (const auto read = std::from_chars(first, last, real); read.ec == std::errc() && read.ptr == last)
            return real;
        throw ScriptError("this is no number");
    }

    Value table() {
        // value() and table() call each other, so this bounds the stack: the 51st open brace is
        // refused.
        if (++depth > 50) throw ScriptError("tables are nested too deeply");
        Value::Table result;
        expect('{');
        if (!follows('}')) {
            do {
                Value key = value();
                expect(':');
                // A key other than a text goes through int, so true is the key 1. When a key comes
                // twice, the later value stays.
                if (key.holds<std::string>()) result[key.text()] = value();
                else result[int(key)] = value();
            } while (follows(','));
            expect('}');
        }
        --depth;
        return result;
    }

    std::string_view text;
    size_t pos = 0;
    size_t start = 0;
    int depth = 0;
};

bool needsBackslash(char c) { return c == '"' || c == '\\' || c == '\n'; }

}  // namespace

const Value& Args::value(size_t i) const {
    if (i >= values.size()) throw ScriptError("too few arguments");
    return values[i];
}

const std::string& Args::text(size_t i) const { return value(i).text(); }

int Args::number(size_t i) const { return value(i); }

void runCalls(std::string_view text, const std::string& file, const Calls& calls) {
    if (text.starts_with(BYTE_ORDER_MARK)) text.remove_prefix(BYTE_ORDER_MARK.size());
    Reader reader(text);
    const auto mistake = [&](size_t at, const std::string& what) {
        const auto line = 1 + std::count(text.begin(), text.begin() + static_cast<std::ptrdiff_t>(at), '\n');
        return DataError(file + ":" + std::to_string(line) + ": " + what);
    };
    while (!reader.atEnd()) {
        const size_t start = reader.position();
        std::string_view name;
        std::optional<Args> args;
        try {
            name = reader.name();
            args = reader.arguments();
        } catch (const ScriptError& error) {
            throw mistake(reader.position(), error.what());
        }
        const auto call = calls.find(name);
        if (call == calls.end()) throw mistake(start, "nothing here is called " + std::string(name));
        // DataError is a ScriptError too, so its handler has to stand first. The second one uses
        // start, because the Reader is already past the closing bracket.
        try {
            call->second(*args);
        } catch (const DataError&) {
            throw;  // from a file that this one includes: it has told its own line
        } catch (const ScriptError& error) {
            throw mistake(start, std::string(name) + ": " + error.what());
        }
    }
}

std::string quote(std::string_view text) {
    std::string out = "\"";
    for (const char c : text) {
        if (needsBackslash(c)) out += '\\';
        out += c;
    }
    return out + '"';
}

// Where so many more characters may be written.
char* ValueWriter::space(size_t count) {
    // Growing to twice the need keeps resizing rare: with 10 used, 32 asked for and a size of 40,
    // it becomes 84. Growth may move the buffer, so earlier pointers into it are void.
    if (used + count > buffer.size()) buffer.resize(2 * (used + count));
    return buffer.data() + used;
}

void ValueWriter::put(char c) {
    *space(1) = c;
    ++used;
}

void ValueWriter::putWord(std::string_view word) { used += word.copy(space(word.size()), word.size()); }

void ValueWriter::putText(std::string_view text) {
    // Room for the worst case, a backslash before each character and the two quotes, so the loop
    // writes without further checks.
    char* out = space(2 * text.size() + 2);
    *out++ = '"';
    for (const char c : text) {
        if (needsBackslash(c)) *out++ = '\\';
        *out++ = c;
    }
    *out++ = '"';
    used = static_cast<size_t>(out - buffer.data());
}

// The digits returned lie in the buffer and hold until it next grows. They are the fewest that
// read back as the same number.
template <class T>
std::string_view ValueWriter::putNumber(T number) {
    constexpr size_t MOST_DIGITS = 32;
    char* const first = space(MOST_DIGITS);
    const std::string_view digits(first, std::to_chars(first, first + MOST_DIGITS, number).ptr);
    used += digits.size();
    return digits;
}

void ValueWriter::key(int number) {
    // An opening brace as the last character means the first entry, which takes no comma. No value
    // ends in one, since a text ends in its quote. beginTable() must have come before.
    if (buffer[used - 1] != '{') put(',');
    putNumber(number);
    put(':');
}

void ValueWriter::key(std::string_view name) {
    if (buffer[used - 1] != '{') put(',');
    putText(name);
    put(':');
}

// An unset value ends in the last branch, where number() throws. There 2.0 is put as 2 and gets
// its .0, while 1e+20 has an e and stays.
void ValueWriter::value(const Value& value) {
    if (value.holds<int>()) {
        putNumber(int(value));
    } else if (value.holds<std::string>()) {
        putText(value.text());
    } else if (value.holds<bool>()) {
        putWord(value ? "true" : "false");
    } else if (value.holds<Value::Table>()) {
        table(value);
    } else if (putNumber(value.number()).find_first_of(".e") == std::string_view::npos) {
        putWord(".0");  // it must not come back as a whole number, which divides otherwise
    }
}

void ValueWriter::table(const Value& table) {
    beginTable();
    for (const auto& [at, entry] : table.allPlaces()) {
        // An erased entry leaves a place without a value, which must not come back as an entry.
        if (!entry.isSet()) continue;
        std::visit([this](const auto& held) { key(held); }, at);
        value(entry);
    }
    endTable();
}

std::string writeValue(const Value& value) {
    ValueWriter writer;
    writer.value(value);
    return writer.text();
}

Value readValue(std::string_view text) {
    Reader reader(text);
    Value value = reader.value();
    if (!reader.atEnd()) throw ScriptError("something follows the value");
    return value;
}
