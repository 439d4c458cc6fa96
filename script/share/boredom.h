// The boredom that makes the fish start a conversation in some rooms: it grows by chance while nothing is said.
// It belongs to the attempt, and is neither saved nor undone.
#pragma once

#include "script/level_funcs.h"

class Boredom {
  public:
    // One cycle. True when it is time for a topic: first after about 800 quiet cycles, then after every 550.
    bool runsOver(Level& level) {
        if (!level.no_dialog() || level.random(200) >= 4 || ++bore <= 10) return false;
        bore = 0;
        return true;
    }

  private:
    int bore = -5;
};
