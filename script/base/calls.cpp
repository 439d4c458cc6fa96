#include "script/base/calls.h"

#include <algorithm>
#include <charconv>
#include <optional>

namespace {

bool isNameStart(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || c == '_'; }
bool isDigit(char c) { return c >= '0' && c <= '9'; }
bool isNumberPart(char c) { return isDigit(c) || c == '-' || c == '+' || c == '.' || c == 'e' || c == 'E'; }

class Reader {
  public:
    explicit Reader(std::string_view text) : text(text) {}

    // Where the word being read begins.
    size_t position() const { return start; }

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
            if (text[pos] == '#')
                pos = std::min(text.find('\n', pos), text.size());
            else if (text[pos] == ' ' || text[pos] == '\n' || text[pos] == '\t' || text[pos] == '\r')
                ++pos;
            else
                break;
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
        if (const auto read = std::from_chars(first, last, whole); read.ec == std::errc() && read.ptr == last)
            return whole;
        double real;
        if (const auto read = std::from_chars(first, last, real); read.ec == std::errc() && read.ptr == last)
            return real;
        throw ScriptError("this is no number");
    }

    Value table() {
        if (++depth > 50) throw ScriptError("tables are nested too deeply");
        Value::Table result;
        expect('{');
        if (!follows('}')) {
            do {
                Value key = value();
                expect(':');
                if (key.holds<std::string>())
                    result[key.text()] = value();
                else
                    result[int(key)] = value();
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

void write(const Value& value, std::string& out) {
    if (value.holds<std::string>()) {
        out += quote(value.text());
    } else if (value.holds<bool>()) {
        out += value ? "true" : "false";
    } else if (value.holds<Value::Table>()) {
        out += '{';
        for (const auto& [key, entry] : value.table()) {
            if (!entry.isSet()) continue;
            if (out.back() != '{') out += ',';
            if (const int* index = std::get_if<int>(&key))
                out += std::to_string(*index);
            else
                out += quote(std::get<std::string>(key));
            out += ':';
            write(entry, out);
        }
        out += '}';
    } else {
        char digits[32];
        const auto end = value.holds<int>() ? std::to_chars(digits, std::end(digits), int(value))
                                            : std::to_chars(digits, std::end(digits), value.number());
        const std::string_view written(digits, end.ptr);
        out += written;
        // 2.0 must not come back as a whole number, which divides otherwise.
        if (value.holds<double>() && written.find_first_of(".e") == written.npos) out += ".0";
    }
}

}  // namespace

const Value& Args::value(size_t i) const {
    if (i >= values.size()) throw ScriptError("too few arguments");
    return values[i];
}

const std::string& Args::text(size_t i) const { return value(i).text(); }

int Args::number(size_t i) const { return value(i); }

void runCalls(std::string_view text, const std::string& file, const Calls& calls) {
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
        if (c == '"' || c == '\\' || c == '\n') out += '\\';
        out += c;
    }
    return out + '"';
}

std::string writeValue(const Value& value) {
    std::string out;
    write(value, out);
    return out;
}

Value readValue(std::string_view text) {
    Reader reader(text);
    Value value = reader.value();
    if (!reader.atEnd()) throw ScriptError("something follows the value");
    return value;
}
