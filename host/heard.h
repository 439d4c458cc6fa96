// What the player has just heard. A step back makes a level forget what it has said since, and it says all of that
// again: this tells which lines are to be passed over.
#pragma once

#include <map>
#include <set>
#include <string>

class Heard {
  public:
    // The state after so many moves has been stored.
    void noteState(size_t moves, int cycle) { stored[moves] = cycle; }
    // The plan was empty: whatever is planned until it is empty again is one talk.
    void beginTalk() { talk.clear(); }
    // A planned line is due. True when it is to be passed over: a talk that begins with a known line is known as a
    // whole. But one that a step has cut off goes on with the first line that is new.
    bool passesOver(const std::string& line, int cycle);
    // A step has led to the state after so many moves: whatever has been said since that was stored is known.
    void stepTo(size_t moves, int cycle, bool cutsTalkOff);

  private:
    std::map<size_t, int> stored;      // when; 0 for a state that is older than this memory
    std::map<std::string, int> said;   // when last
    std::map<std::string, int> known;  // until when; each line is passed over once
    std::set<std::string> cutOff;      // all lines of such talks: a level may leave out the first when it repeats one
    // Of the talk that is under way:
    std::set<std::string> talk;  // its lines so far
    bool isKnown = false, goesOn = false;
};
