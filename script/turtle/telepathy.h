// The turtle's rides: it takes over a resting fish and steers it to some far cell. At first the two wonder what has
// come over them; after a number of rides they see who is behind it, and protest.
#pragma once

#include "script/share/led_fish.h"

namespace turtle {

constexpr int HYB_SMALL = 1, HYB_BIG = 2;
constexpr int PATIENCE_AFTER_UNDO = 600;

struct Telepathy {
    enum Stage { unsuspecting, puzzled, knowing };
    // What `cosedelo` holds besides the number of the fish that was driven.
    enum Owed { unasked = 0, asked = 2, seeingThrough = 4 };

    Level& level;
    Model *room = level.room, *small = level.small, *big = level.big;
    Value& natvrdo = room->field("natvrdo", 0);      // 1 during a ride
    Value& tvrdaryba = room->field("tvrdaryba", 0);  // the fish last chosen: HYB_SMALL or HYB_BIG
    Value& tvrdex = room->field("tvrdex");           // where the ride goes
    Value& tvrdey = room->field("tvrdey");
    Value& blbnout = room->field("blbnout", 300 + level.random(300));  // counts down to the next attempt
    Value& kolikrat = room->field("kolikrat", 0);                      // rides so far
    Value& cosedelo = room->field("cosedelo", 0);                      // the talk Owed after the ride; 0 none
    int boring = 0;                                                    // cycles for which both fish have rested
    Stage roompole = unsuspecting;                                     // neither saved nor undone

    bool isRiding() const { return natvrdo == 1; }
    bool isTalkOwed() const { return cosedelo > 0; }
    bool isSeenThrough() const { return roompole == knowing; }
    Model* chosenFish() const { return tvrdaryba == HYB_SMALL ? small : big; }

    void watchAndSteer() {
        if (level.isUndone()) letGo();
        boring = level.bothRest() ? boring + 1 : 0;
        if (isRiding()) planHyb(chosenFish(), tvrdex, tvrdey);
    }

    // A ride that went on, or a new one, would store the very states that the player is stepping back through. So the
    // turtle waits until a fish has moved again, or has rested for much longer than usual.
    void letGo() {
        natvrdo = 0;
        boring = -PATIENCE_AFTER_UNDO;
    }

    // Asked in every cycle of a ride, so that it goes on after a load.
    void planHyb(const Model* fish, int x, int y) const {
        if (!level.host->level_isShowing()) planLeading(level, fish, x, y, [&natvrdo = natvrdo] { natvrdo = 0; });
    }

    bool isCarring(const Model* fish) const {
        const auto [left, top] = fish->getLoc();
        for (int x = left; x < left + fish->getW(); ++x)
            if (!level.isWater(x, top - 1) && !level.modelEquals(room, x, top - 1)) return true;
        return false;
    }

    void tryTakeover() const {
        blbnout = std::max(0, int(blbnout - 5));
        if (blbnout != 0 || boring <= 40) return;
        tvrdaryba = level.random(2) + 1;
        const Model* fish = chosenFish();
        if (isCarring(fish)) return;
        tvrdex = level.random(room->getW() - 2) + 1;
        tvrdey = level.random(room->getH() - 2) + 1;
        if (abs(fish->X - tvrdex) + abs(fish->Y - tvrdey) <= 8 || level.findDir(fish, tvrdex, tvrdey) == dir_no) return;
        natvrdo = 1;
        blbnout = (kolikrat + 3) * (level.random(100) + 50);
    }

    void rideTalk() {
        ++kolikrat;
        const bool isHers = tvrdaryba == HYB_SMALL;
        if (roompole != knowing) {
            const int question = level.random(3);
            const bool asksNow = question != 1;
            if (asksNow) ask(isHers, question);
            cosedelo = tvrdaryba + (asksNow ? asked : unasked);
        } else if (level.chance(60)) {
            const int delay = level.random(60);
            if (isHers) level.addmOneOf(delay, "zel-m-potvora", 2);
            else level.addvOneOf(delay, "zel-v-stacit", 2);
        }
        if (roompole == unsuspecting) roompole = puzzled;
        if (level.chance(kolikrat * 10 - 50) && roompole == puzzled) {
            roompole = knowing;
            cosedelo = tvrdaryba + seeingThrough;
        }
    }

    // The other fish asks: questions 0 and 2 are for during the ride, 1 for after it.
    void ask(bool rideIsHers, int question) const {
        if (rideIsHers) level.addv(level.random(10), "zel-v-coto" + std::to_string(question));
        else level.addm(level.random(10), "zel-m-coto" + std::to_string(question));
    }

    void afterRideTalk() const {
        const bool wasHers = level.odd(cosedelo), seesThrough = cosedelo > seeingThrough;
        if (cosedelo <= asked) ask(wasHers, 1);
        if (seesThrough || level.chance(50) || kolikrat <= 2) {
            const int delay = level.random(3) + 3;
            if (wasHers) level.addmOneOf(delay, "zel-m-nevim", 2);
            else level.addvOneOf(delay, "zel-v-nevim", 2);
        }
        if (seesThrough || (level.chance(40) && kolikrat >= 3)) {
            if (wasHers) level.addv(level.random(30) + 10, "zel-v-cosedeje");
            else level.addm(level.random(30) + 10, "zel-m-cimtoje");
        }
        if (seesThrough) recogniseTurtle();
        cosedelo = 0;
    }

    void recogniseTurtle() const {
        level.adddel(level.random(30) + 10);
        big->planDialog(0, "zel-v-tazelva", [small = small] { small->talk("zel-m-tazelva"); });
        if (level.random(2) == 0) level.addm(level.random(20) + 4, "zel-m-jasne");
        else level.addv(level.random(20) + 4, "zel-v-pochyby");
    }
};

}  // namespace turtle
