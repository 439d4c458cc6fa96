// What a field of a model object may hold: nothing yet, a number, a text, a flag, or a table of such values.
//
// In level code it is used like a variable:
//
//     auto& stav = plzik->field("stav", resting);    an enum is its number
//     switch (stav)   stav == 3   ++stav   stav--   stav *= 2   int n = stav   double d = stav   if (stav)
//     addm(0, "z-c-" + stav);                        a text and a number make a text
//     min(stav, 5)   max(stav, 0)   abs(stav - 7)    without std::, which wants one plain type
//
// As long as it has no value it equals nothing, not even 0, and computing with it is a script error. Arithmetic is
// that of C++: on whole numbers it stays whole (7 / 2 is 3), and where an operand has a fraction, so has the result.
// An overflow or a division by zero is a script error. Only where an int is asked for is the fraction cut off, as in
// `int n = v`, `random(v)` and `flag ? v + 1 : 0`.
//
// A table is made by createArray(size) or as Value::Table{{0, 10}, {"name", 11}}:
//
//     t[i] = 3   t.has(i)   t.erase(i)   t.keys()    reading t[7] adds no entry
//     auto& first = t[0];                            stays that element through assignments, undo and load
#pragma once

#include <compare>
#include <concepts>
#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

// The formatter garbles concepts and requires clauses.
// clang-format off

class Value;
class Computed;

template <class T>
concept Number = (std::is_arithmetic_v<T> || std::is_enum_v<T>) && !std::same_as<T, bool>;
template <class T>
concept AnyValue = std::same_as<T, Value> || std::same_as<T, Computed>;
template <class T>
concept Operand = AnyValue<T> || std::is_arithmetic_v<T> || std::is_enum_v<T>;

class Value {
  public:
    using Key = std::variant<int, std::string>;
    using Table = std::map<Key, Value>;

    Value();
    template <std::same_as<bool> T>
    Value(T flag) : Value(Kind::flag, flag) {}
    template <Number T>
    Value(T number) : Value(std::floating_point<T> ? Kind::real : Kind::whole, static_cast<double>(number)) {}
    Value(std::string text);
    Value(std::string_view text);
    Value(const char* text);
    Value(Table table);
    Value(std::nullptr_t) = delete;

    Value(const Value& other);
    Value(Value&& other);
    Value& operator=(const Value& other);
    template <std::same_as<int> T>
    Value& operator=(T whole) { return setWhole(whole); }
    ~Value();

    bool isSet() const { return kind != Kind::none; }
    // T is bool, int, double, std::string or Table.
    template <class T>
    bool holds() const {
        if constexpr (std::same_as<T, bool>) return kind == Kind::flag;
        else if constexpr (std::same_as<T, int>) return kind == Kind::whole;
        else if constexpr (std::same_as<T, double>) return kind == Kind::real;
        else if constexpr (std::same_as<T, std::string>) return kind == Kind::text;
        else return std::same_as<T, Table> && kind == Kind::table;
    }

    // The number, whole or with its fraction; a flag counts as 0 or 1. Anything else is a script error.
    double number() const;
    const std::string& text() const;
    // A text as it is, a number in digits.
    std::string toText() const;

    // `switch` wants exactly one conversion to a whole type, and every other type needs its own or would go by way
    // of that one. So the floating ones are templates, which serve their own type alone, and truth is told by a
    // pointer, which for a bool wins over the int because that is volatile.
    operator int() const volatile;
    template <class = void>
    operator double() const volatile { return plain().number(); }
    template <class = void>
    operator float() const volatile { return static_cast<float>(plain().number()); }
    template <class = void>
    operator std::string() const { return text(); }
    // False as long as there is no value, and for false and 0.
    using Truth = double Value::*;
    operator Truth() const { return isTrue() ? &Value::amount : nullptr; }

    // An element of a table, by a whole number or a text. One that has no value is no entry.
    template <class K>
    Value& operator[](const K& key) { return place(key); }
    template <class K>
    const Value& operator[](const K& key) const { return entry(key); }
    bool has(const Value& key) const { return entry(key).isSet(); }
    void erase(const Value& key) { place(key) = {}; }
    std::vector<Value> keys() const;  // of the entries: numbers in rising order, then texts
    // For the framework: all places of a table, those without a value too.
    const Table& allPlaces() const;

    template <Operand T>
    Value& operator+=(const T& other) { return change('+', other); }
    template <Operand T>
    Value& operator-=(const T& other) { return change('-', other); }
    template <Operand T>
    Value& operator*=(const T& other) { return change('*', other); }
    template <Operand T>
    Value& operator/=(const T& other) { return change('/', other); }
    template <Operand T>
    Value& operator%=(const T& other) { return change('%', other); }
    Value& operator+=(std::string_view more);
    Value& operator++() { return step(1); }
    Value& operator--() { return step(-1); }
    Computed operator++(int);
    Computed operator--(int);
    Computed operator-() const;
    Computed operator+() const;

    bool operator==(const Value& other) const;
    std::partial_ordering operator<=>(const Value& other) const { return number() <=> other.number(); }
    template <Number T>
    bool operator==(T other) const {
        return isNumber() && amount == static_cast<double>(other);
    }
    template <std::same_as<bool> T>
    bool operator==(T other) const {
        return kind == Kind::flag && isTrue() == other;
    }
    template <Number T>
    std::partial_ordering operator<=>(T other) const {
        return number() <=> static_cast<double>(other);
    }

    // The operation is one of + - * / %.
    static Computed compute(char operation, const Value& left, const Value& right);

  private:
    enum class Kind : char { none, flag, whole, real, text, table };

    Value(Kind kind, double amount);
    bool isNumber() const { return kind == Kind::whole || kind == Kind::real; }
    bool isTrue() const;
    const Value& plain() const volatile { return const_cast<const Value&>(*this); }
    Value& place(const Value& key);
    const Value& entry(const Value& key) const;
    Key toKey() const;
    Value& change(char operation, const Value& other);
    void take(const Value& other);
    // What levels do most, without a temporary value.
    Value& setWhole(int whole);
    Value& step(int by);

    Kind kind = Kind::none;
    double amount = 0;
    std::string letters;
    std::unique_ptr<Table> places;  // once made, a place stays as long as this value: level code may refer to it
};

// The result of arithmetic on values. No int turns into one by itself, so `flag ? stav + 1 : 0` has a type.
class Computed : public Value {
  public:
    explicit Computed(const Value& value) : Value(value) {}
    using Value::operator=;
};

template <class L, class R>
concept Operands = Operand<L> && Operand<R> && (AnyValue<L> || AnyValue<R>);
// Beside a plain floating number the result is a plain double.
template <class L, class R>
using Result = std::conditional_t<std::floating_point<L> || std::floating_point<R>, double, Computed>;

template <class L, class R> requires Operands<L, R>
Result<L, R> operator+(const L& left, const R& right) { return Value::compute('+', left, right); }
template <class L, class R> requires Operands<L, R>
Result<L, R> operator-(const L& left, const R& right) { return Value::compute('-', left, right); }
template <class L, class R> requires Operands<L, R>
Result<L, R> operator*(const L& left, const R& right) { return Value::compute('*', left, right); }
template <class L, class R> requires Operands<L, R>
Result<L, R> operator/(const L& left, const R& right) { return Value::compute('/', left, right); }
template <class L, class R> requires Operands<L, R>
Result<L, R> operator%(const L& left, const R& right) { return Value::compute('%', left, right); }

template <class L, class R> requires Operands<L, R>
Result<L, R> min(const L& left, const R& right) { return Computed(right < left ? Value(right) : Value(left)); }
template <class L, class R> requires Operands<L, R>
Result<L, R> max(const L& left, const R& right) { return Computed(left < right ? Value(right) : Value(left)); }
template <AnyValue V>
Computed abs(const V& value) { return value < 0 ? -value : +value; }

// A plain variable changed by a value.
template <Number T, AnyValue V>
T& operator+=(T& left, const V& right) { return left = left + right; }
template <Number T, AnyValue V>
T& operator-=(T& left, const V& right) { return left = left - right; }
template <Number T, AnyValue V>
T& operator*=(T& left, const V& right) { return left = left * right; }
template <Number T, AnyValue V>
T& operator/=(T& left, const V& right) { return left = left / right; }

template <std::convertible_to<std::string_view> T, AnyValue V>
std::string operator+(const T& text, const V& value) { return std::string(text) + value.toText(); }
template <AnyValue V, std::convertible_to<std::string_view> T>
std::string operator+(const V& value, const T& text) { return value.toText().append(text); }
template <AnyValue V>
std::string& operator+=(std::string& text, const V& value) { return text += value.toText(); }
