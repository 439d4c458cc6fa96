/*
 * Compares the fish at the edge with those of the previous check, so that only a new arrival
 * counts, and lets a partly random counter decide whether it plans a line.
 */
#include "script/share/prog_border.h"

void setFinalGoals(Level& level, const std::vector<Model*>& things) {
    for (Model* fish : {level.small, level.big}) fish->setGoal("goal_alive");
    for (Model* thing : things) thing->setGoal("goal_out");
}

void BorderReport::stdBorderReportLoad() {
    if (loaded) return;
    loaded = true;
    level.dialogLoad("script/share/border_", "sound/share/border/");
}

bool BorderReport::stdBorderReport() {
    stdBorderReportLoad();
    if (!level.no_dialog() || !level.small->isAlive() || !level.big->isAlive()) return false;
    bool hasArrival = false, hasReport = false;
    for (const Model* fish : level.getUnitTable()) {
        if (!fish->isAtBorder()) {
            wereAtBorder.erase(fish);
        } else if (wereAtBorder.insert(fish).second && !hasArrival) {
            // A second newcomer in the same check is recorded but not counted.
            hasArrival = true;
            hasReport = countArrival(fish);
        }
    }
    return hasReport;
}

bool BorderReport::countArrival(const Model* fish) {
    if (++reportRate != reportLimit) return false;
    // After the first report the limit is 2 and the count restarts at 0 or 1, so one or two more
    // arrivals bring the next.
    reportRate = level.random(++reportLimit);
    lastMessage = level.randomOrSpare(3, lastMessage);
    if (fish == level.small) level.addm(0, "cil-m-hlaska" + std::to_string(lastMessage));
    if (fish == level.big) level.addv(0, "cil-v-hlaska" + std::to_string(lastMessage));
    return true;
}
