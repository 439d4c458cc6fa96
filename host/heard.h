// What the player has just read. A step back makes a level forget what it has said since, and it says all of that
// again: this tells which lines are to be passed over.
#pragma once

#include <map>
#include <string>
#include <vector>

class Heard {
  public:
    // The plan was empty: whatever is planned until it is empty again is one talk.
    void beginTalk();
    // A planned line is due. True when it is to be passed over: a talk that begins with a known line is known as a
    // whole. But one that a step has just cut off goes on where it was. News is always told.
    bool passesOver(const std::string& line, int cycle, bool isNews);
    // So is the pause that comes now, unless it leads to a line that is new.
    bool passesOverPause() const { return isKnown; }
    // A step back or forward: what was read before it, and not long ago, is known.
    void noteStep(int cycle, bool cutsTalkOff);

  private:
    using Lines = std::vector<std::string>;

    void beginWith(const std::string& line, int cycle);

    std::map<std::string, int> read;  // when last
    int lastStep = 0;
    Lines cutOff;      // the talk that a step has cut off last
    int cutOffAt = 0;  // and when
    // Of the talk that is under way:
    Lines talk;            // its lines so far
    Lines before;          // if it goes on, those until it was cut off
    bool isKnown = false;  // what comes next
};
