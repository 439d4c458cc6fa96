// What a field of a model object may hold: nothing yet, a number, a text, a flag, or a table of such values.
// In level code it is used like a variable; as long as it has no value it equals nothing, not even 0.
#pragma once

#include <compare>
#include <concepts>
#include <map>
#include <string>
#include <type_traits>
#include <variant>

template <class T>
concept Number = (std::is_arithmetic_v<T> || std::is_enum_v<T>) && !std::same_as<T, bool>;

class Value {
  public:
    using Key = std::variant<int, std::string>;
    using Table = std::map<Key, Value>;

    Value() = default;
    Value(bool flag) : data(flag) {}
    Value(int number) : data(number) {}
    Value(double number) : data(number) {}
    Value(std::string text) : data(std::move(text)) {}
    Value(const char* text) : data(std::string(text)) {}
    Value(Table table) : data(std::move(table)) {}

    bool isSet() const { return data.index() != 0; }
    template <class T>
    bool holds() const {
        return std::holds_alternative<T>(data);
    }

    // The number, whole or with its fraction; a flag counts as 0 or 1. Anything else is a script error.
    operator int() const;
    double number() const;
    const std::string& text() const;
    Table& table();
    const Table& table() const;

    // False as long as there is no value, and for false and 0.
    explicit operator bool() const;

    Value& operator[](const Key& key) { return table()[key]; }

    template <Number T>
    Value& operator+=(T step) {
        if (const int* whole = std::get_if<int>(&data)) return *this = *whole + step;
        return *this = number() + step;
    }
    template <Number T>
    Value& operator-=(T step) {
        return *this += -step;
    }
    Value& operator++() { return *this += 1; }
    Value& operator--() { return *this -= 1; }

    bool operator==(const Value& other) const;
    auto operator<=>(const Value& other) const { return number() <=> other.number(); }
    template <Number T>
    bool operator==(T other) const {
        return isNumber() && number() == static_cast<double>(other);
    }
    template <std::same_as<bool> T>
    bool operator==(T other) const {
        return holds<bool>() && static_cast<bool>(*this) == other;
    }
    template <Number T>
    auto operator<=>(T other) const {
        return number() <=> static_cast<double>(other);
    }

  private:
    bool isNumber() const { return holds<int>() || holds<double>(); }

    std::variant<std::monostate, bool, int, double, std::string, Table> data;
};
