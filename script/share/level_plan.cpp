// Chance, small helpers for tables and options, and the timed actions of the plan queue.
#include "script/share/level_plan.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "script/level_funcs.h"

// Both ends can be drawn. If start is not below max, start is returned and the generator is not
// advanced.
int Level::randint(int start, int max) {
    if (start >= max) return start;
    // Counted in 64 bits, since the width of a large range would overflow an int.
    const uint64_t span = static_cast<uint64_t>(int64_t{max} - start + 1);
    // Scales a 32-bit draw to the range by keeping the upper half of the product: a draw of
    // 2147483648 with a span of 6 gives 3.
    return static_cast<int>(start + static_cast<int64_t>(generator() * span >> 32));
}

int Level::random(int limit) { return limit > 0 ? randint(0, limit - 1) : 0; }

// Draws until the number differs from the last one, so limit must be at least 2 when last can be
// drawn. A last of -1 rules nothing out.
int Level::randomExcept(int limit, int last) {
    int drawn = random(limit);
    while (drawn == last) drawn = random(limit);
    return drawn;
}

// Draws just once and puts limit in place of a repeat: with limit 3 and last 1 the result is 0, 2
// or 3.
int Level::randomOrSpare(int limit, int last) {
    const int drawn = random(limit);
    return drawn == last ? limit : drawn;
}

// The list must not be empty, as random(0) is 0 and would read past its end.
std::string Level::oneOf(std::initializer_list<const char*> lines) {
    return lines.begin()[random(static_cast<int>(lines.size()))];
}

bool Level::isEvery(int cycles) const {
    if (cycles == 0) throw ScriptError("nothing happens every 0 cycles");
    return getCycles() % cycles == 0;
}

Value Level::createArray(int size) const {
    Value::Table table;
    for (int i = 0; i < size; ++i) table[i] = 0;
    return table;
}

bool Level::isIn(const Value& item, const Value& table) const {
    if (!item.isSet()) return false;
    return std::ranges::any_of(table.allPlaces(), [&](const auto& entry) { return entry.second == item; });
}

// Fractions are kept in spite of the name. A missing option or a text that is not wholly a number,
// such as "12px", gives 0.
double Level::optionsGetAsInt(const std::string& name) {
    std::string text = optionsGetParam(name).value_or("");
    const auto isBlank = [](char c) { return c == ' ' || (c >= '\t' && c <= '\r'); };
    while (!text.empty() && isBlank(text.back())) text.pop_back();
    text.erase(0, static_cast<size_t>(std::ranges::find_if_not(text, isBlank) - text.begin()));
    // from_chars accepts no leading plus, so "+5" is read as 5; "+-5" is left alone and gives 0.
    if (text.starts_with('+') && !text.starts_with("+-")) text.erase(0, 1);
    double number = 0;
    const auto read = std::from_chars(text.data(), text.data() + text.size(), number);
    const bool isNumber = read.ec == std::errc() && read.ptr == text.data() + text.size() && std::isfinite(number);
    return isNumber ? number : 0;
}

void planTimeAction(Host& host, double delay, std::function<void()> action) {
    host.game_planAction([&host, delay, action = std::move(action), waitTime = 0](int count) mutable {
        if (host.dialog_isDialog()) {
            // Each cycle with dialogue moves the start of the wait: with delay 5 and dialogue last
            // seen at count 12, the action runs at 17.
            waitTime = count;
            return false;
        }
        if (count < delay + waitTime) return false;
        action();
        return true;
    });
}

void planDialog(Host& host, int actor_index, double delay, const std::string& dialog, std::function<void()> action) {
    planTimeAction(host, delay, [&host, actor_index, dialog, action = std::move(action)] {
        host.model_talk(actor_index, dialog, VOLUME_FULL, 0, true);
        // Calling an empty std::function would throw, and the action is optional.
        if (action) action();
    });
}
