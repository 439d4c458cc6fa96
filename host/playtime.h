// Counts how long the player has played, over all runs of the game: the option "playtime", in seconds.
#pragma once

#include <algorithm>
#include <cstdlib>
#include <string>

#include "host/settings.h"

class Playtime {
  public:
    explicit Playtime(Settings& settings) : settings(settings) {}
    Playtime(const Playtime&) = delete;
    ~Playtime() {
        if (unkept > 0) keep();
    }

    // A tenth of a second has passed.
    void tick() {
        if (++ticks < TICKS_PER_SECOND) return;
        ticks = 0;
        const long long before = std::strtoll(settings.get(OPTION).value_or("").c_str(), nullptr, 10);
        seconds = std::clamp(before, 0LL, MOST_SECONDS) + 1;
        settings.set(OPTION, std::to_string(seconds));
        if (++unkept == SECONDS_AT_RISK) keep();
    }

  private:
    static constexpr const char* OPTION = "playtime";
    static constexpr int TICKS_PER_SECOND = 10;
    static constexpr int SECONDS_AT_RISK = 60;  // what a game that is killed may lose
    static constexpr long long MOST_SECONDS = 1'000'000'000;

    // Where nothing can be written, the player is not reminded of it every minute.
    void keep() {
        settings.keep(OPTION, std::to_string(seconds));
        unkept = 0;
    }

    Settings& settings;
    long long seconds = 0;
    int ticks = 0, unkept = 0;
};
