// The one format of all data files: a list of calls with literal arguments, such as
//
//     dialogId("1st-v-ven", "font_big", "Let's go and look.")   # a comment
//
// Arguments are numbers, texts in double quotes, true, false and tables {0: 1, "name": "value"}. A text knows
// the escapes \n, \" and \\; texts that follow one another are one text. Whoever reads a file says what its calls mean.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "script/base/error.h"
#include "script/base/value.h"

// A mistake in a data file; the message begins with the file's name and the line.
struct DataError : ScriptError {
    using ScriptError::ScriptError;
};

// The arguments of one call. Asking for one that is missing or of another kind is a mistake in the file.
class Args {
  public:
    explicit Args(std::vector<Value> values) : values(std::move(values)) {}

    size_t size() const { return values.size(); }
    const std::string& text(size_t i) const;
    int number(size_t i) const;
    const Value& value(size_t i) const;

  private:
    std::vector<Value> values;
};

using Calls = std::map<std::string, std::function<void(const Args&)>, std::less<>>;

// Carries out the calls in the text of a file, in order, up to the first mistake.
void runCalls(std::string_view text, const std::string& file, const Calls& calls);

// Writes values as they would stand in a data file, piece by piece: within a table, a key before each value.
// Thousands are written with every move, hence the buffer of its own.
class ValueWriter {
  public:
    void beginTable() { put('{'); }
    void key(int number);
    void key(std::string_view name);
    void value(const Value& value);
    void endTable() { put('}'); }
    std::string text() const { return buffer.substr(0, used); }

  private:
    void table(const Value& table);
    char* space(size_t count);
    void put(char c);
    void putWord(std::string_view word);
    void putText(std::string_view text);
    template <class T>
    std::string_view putNumber(T number);

    std::string buffer;
    size_t used = 0;
};

// A value as it would stand in a data file, and back.
std::string writeValue(const Value& value);
Value readValue(std::string_view text);
std::string quote(std::string_view text);
