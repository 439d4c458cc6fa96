// The border report: in a level that the fish must not leave, a fish that comes to the edge reminds the player of
// their task, the first time always and then ever more rarely. A final level keeps one and asks it in its update.
#pragma once

#include <set>

#include "script/level_funcs.h"

// The task of a final level: these things must leave the room, and the fish stay in it alive.
void setFinalGoals(Level& level, const std::vector<Model*>& things);

class BorderReport {
  public:
    explicit BorderReport(Level& level) : level(level), lastMessage(level.random(4)) {}

    // True when it has just planned a line; the level may then add one of its own.
    bool stdBorderReport();

  private:
    void stdBorderReportLoad();
    bool countArrival(const Model* fish);

    Level& level;
    std::set<const Model*> wereAtBorder;
    int reportLimit = 1;  // which arrival brings the next report
    int reportRate = 0;   // arrivals since the last one
    int lastMessage;
    bool loaded = false;
};
