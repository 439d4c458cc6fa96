/*
 * Reads what a Value holds as the type the caller wants and throws a ScriptError where the content
 * doesn't fit, with number() as the common path for the int conversion, the truth test and the
 * equality of numbers.
 */
#include "script/share/value.h"

#include <limits>

#include "script/share/error.h"

Value::operator int() const {
    if (const int* whole = std::get_if<int>(&data)) return *whole;
    const double real = number();
    // Casting a double outside the range of int is undefined, so this check comes first; the cast
    // then drops the fraction, 2.9 giving 2.
    if (real < std::numeric_limits<int>::min() || real > std::numeric_limits<int>::max())
        throw ScriptError("a number is too large");
    return static_cast<int>(real);
}

double Value::number() const {
    if (const int* whole = std::get_if<int>(&data)) return *whole;
    if (const double* real = std::get_if<double>(&data)) return *real;
    if (const bool* flag = std::get_if<bool>(&data)) return *flag;
    throw ScriptError(isSet() ? "a number was expected" : "a value was used before it was set");
}

const std::string& Value::text() const {
    if (const auto* text = std::get_if<std::string>(&data)) return *text;
    throw ScriptError("a text was expected");
}

Value::Table& Value::table() {
    if (auto* table = std::get_if<Table>(&data)) return *table;
    throw ScriptError("a table was expected");
}

const Value::Table& Value::table() const {
    if (const auto* table = std::get_if<Table>(&data)) return *table;
    throw ScriptError("a table was expected");
}

Value::operator bool() const {
    // These have to be answered first, as number() throws for them; even an empty text is true.
    if (holds<std::string>() || holds<Table>()) return true;
    return isSet() && number() != 0;
}

bool Value::operator==(const Value& other) const {
    // So 2 equals 2.0 although the variant holds different types. A flag isn't a number here: true
    // differs from 1.
    if (isNumber() && other.isNumber()) return number() == other.number();
    return data == other.data;
}
