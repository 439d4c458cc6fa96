/*
 * Keeps a number, a flag, a text or a table in one object, where kind tells which member counts:
 * amount, letters or places. Assignment replaces the contents but leaves the places of a table
 * standing, so that references to its elements hold; take() sees to this. Arithmetic runs through
 * compute() in double and is cut back to a whole number when no operand is real.
 */
#include "script/base/value.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

#include "script/base/error.h"

namespace {

// Whole numbers are kept in a double, which holds every int exactly.
void checkWhole(double number) {
    if (number < std::numeric_limits<int>::min() || number > std::numeric_limits<int>::max())
        throw ScriptError("a number is too large");
}

}  // namespace

Value::Value() = default;
Value::~Value() = default;

Value::Value(Kind kind, double amount) : kind(kind), amount(amount) {
    if (!std::isfinite(amount)) throw ScriptError("a number is too large");
    if (kind == Kind::whole) checkWhole(amount);
}

Value::Value(std::string text) : kind(Kind::text), letters(std::move(text)) {}
Value::Value(std::string_view text) : kind(Kind::text), letters(text) {}
Value::Value(const char* text) : kind(Kind::text), letters(text) {}
Value::Value(Table table) : kind(Kind::table), places(std::make_unique<Table>(std::move(table))) {}

Value::Value(const Value& other) { take(other); }

// The places of a table stay where they are, even when it is moved.
Value::Value(Value&& other) : kind(other.kind), amount(other.amount), letters(std::move(other.letters)) {
    if (kind == Kind::table) places = std::make_unique<Table>(*other.places);
}

Value& Value::operator=(const Value& other) {
    // take() begins by emptying the places of this value. In t = t[0] that would wipe the source
    // before it is read, hence the copy.
    if (places || other.places) take(Value(other));  // one of the two may lie within the other
    else take(other);
    return *this;
}

// The source must not lie within this value. Old places are emptied, not removed: {0: 1, 1: 2}
// assigned {1: 5} keeps both, the first without a value. They outlast even a change to a number
// and serve again when the value becomes a table.
void Value::take(const Value& other) {
    kind = other.kind;
    amount = other.amount;
    if (kind == Kind::text) letters = other.letters;
    if (places)
        for (auto& [key, place] : *places) place.take({});
    if (kind != Kind::table) return;
    if (!places) places = std::make_unique<Table>();
    for (const auto& [key, entry] : *other.places)
        if (entry.isSet()) (*places)[key].take(entry);
}

Value& Value::setWhole(int whole) {
    if (places) return *this = Value(whole);
    kind = Kind::whole;
    amount = whole;
    return *this;
}

Value& Value::step(int by) {
    // Other kinds take the way through compute(): 1.5 becomes 2.5, and an unset value throws.
    // Below, the range is checked before amount changes, so a step that fails leaves the value as
    // it was.
    if (kind != Kind::whole) return *this += by;
    checkWhole(amount + by);
    amount += by;
    return *this;
}

// ---- What it holds

Value::operator int() const volatile {
    if (kind == Kind::whole) return static_cast<int>(amount);
    const double exact = plain().number();
    // Casting a double beyond the range of int is undefined, so the check comes first. The cast
    // cuts towards zero: -2.7 gives -2.
    checkWhole(exact);
    return static_cast<int>(exact);
}

double Value::number() const {
    if (isNumber() || kind == Kind::flag) return amount;
    throw ScriptError(isSet() ? "a number was expected" : "a value was used before it was set");
}

const std::string& Value::text() const {
    if (kind != Kind::text) throw ScriptError("a text was expected");
    return letters;
}

std::string Value::toText() const {
    if (kind == Kind::text) return letters;
    // A flag gives 1 or 0; an unset value or a table throws in int().
    if (kind != Kind::real) return std::to_string(int(*this));
    char digits[32];
    return {digits, std::to_chars(digits, std::end(digits), amount).ptr};
}

// An unset value has the amount 0 and so is false.
bool Value::isTrue() const { return kind == Kind::text || kind == Kind::table || amount != 0; }

bool Value::operator==(const Value& other) const {
    if (isNumber() && other.isNumber()) return amount == other.amount;
    if (kind != other.kind) return false;
    if (kind == Kind::text) return letters == other.letters;
    if (kind != Kind::table) return amount == other.amount;
    // The maps are not compared directly, since either may have places without a value. keys()
    // leaves those out and keeps the order of the map, so equal sets of keys are equal lists.
    const std::vector<Value> own = keys();
    return own == other.keys() && std::ranges::all_of(own, [&](const Value& at) { return (*this)[at] == other[at]; });
}

// ---- Tables

const Value::Table& Value::allPlaces() const {
    if (kind != Kind::table) throw ScriptError("a table was expected");
    return *places;
}

Value::Key Value::toKey() const {
    if (kind == Kind::text) return letters;
    // 2.0 serves as the key 2, while 1.5 is refused.
    if (int(*this) != amount) throw ScriptError("a whole number was expected");
    return int(*this);
}

Value& Value::place(const Value& key) {
    if (kind != Kind::table) throw ScriptError("a table was expected");
    // A missing place is made here without a value, so it counts as no entry until something is
    // assigned.
    return (*places)[key.toKey()];
}

const Value& Value::entry(const Value& key) const {
    static const Value none;
    const auto place = allPlaces().find(key.toKey());
    // Missing entries share none, so this reference does not become the element when that is set
    // later.
    return place == places->end() ? none : place->second;
}

std::vector<Value> Value::keys() const {
    std::vector<Value> found;
    for (const auto& [key, entry] : allPlaces())
        if (entry.isSet()) found.push_back(std::visit([](const auto& held) { return Value(held); }, key));
    return found;
}

// ---- Arithmetic

Computed Value::compute(char operation, const Value& left, const Value& right) {
    if (operation == '+' && left.kind == Kind::text) return Computed(left.letters + right.toText());
    const double a = left.number(), b = right.number();
    if (b == 0 && (operation == '/' || operation == '%')) throw ScriptError("a number was divided by zero");
    const double result = operation == '+'   ? a + b
                          : operation == '-' ? a - b
                          : operation == '*' ? a * b
                          : operation == '/' ? a / b
                                             : std::fmod(a, b);
    if (left.kind == Kind::real || right.kind == Kind::real) return Computed(result);
    // Whole operands are exact in a double, so an overflow shows in the result: 2147483647 + 1
    // gives 2147483648 and is refused. The cast then cuts 7 / 2 from 3.5 to 3.
    checkWhole(result);
    return Computed(static_cast<int>(result));
}

// The result is complete before the assignment begins, so a fault leaves the value untouched.
Value& Value::change(char operation, const Value& other) { return *this = compute(operation, *this, other); }

Value& Value::operator+=(std::string_view more) { return *this = text() + std::string(more); }

Computed Value::operator++(int) {
    Computed before(*this);
    ++*this;
    return before;
}

Computed Value::operator--(int) {
    Computed before(*this);
    --*this;
    return before;
}

// Subtracting from 0 brings in the checks of compute(): the lowest int is refused, as its negative
// does not fit.
Computed Value::operator-() const { return compute('-', 0, *this); }
Computed Value::operator+() const { return compute('+', 0, *this); }
