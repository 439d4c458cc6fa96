// The narrator's sentence about the play time. It is joined from recordings of number words, by Czech grammar.
#pragma once

#include <algorithm>
#include <string>
#include <vector>

namespace ending {

constexpr double MOST_HOURS = 20999;  // there are no words for more

inline int wholeHours(double seconds) { return static_cast<int>(std::clamp(0.5 + seconds / 3600, 0.0, MOST_HOURS)); }

// The number words, and last the line whose subtitle has the hours in digits.
inline std::vector<std::string> playTimeClips(int hours) {
    std::vector<std::string> clips;
    const auto addNumber = [&](int number) {
        if (number > 0) clips.push_back("z-c-" + std::to_string(number));
    };
    const int thousands = hours / 1000, hundreds = hours % 1000 / 100, rest = hours % 100;

    if (thousands >= 2) addNumber(thousands);
    if (thousands >= 1) clips.push_back(thousands >= 2 && thousands <= 4 ? "z-c-tisice" : "z-c-tisic");

    addNumber(hundreds <= 2 ? 100 * hundreds : hundreds);
    if (hundreds > 2) clips.push_back(hundreds <= 4 ? "z-c-sta" : "z-c-set");

    const int units = rest < 20 ? rest : rest % 10;
    addNumber(rest - units);
    addNumber(units);

    clips.push_back("z-c-hodin@" + std::to_string(hours));
    return clips;
}

}  // namespace ending
