// The undo store: the states of a level that the player can step back and forward to.
#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

// No number in a saved game is larger, so a level may copy a field into an int and go on adding to it.
constexpr int MAX_SAVED_NUMBER = 100'000'000;

// The states of an attempt are long texts, and there is one for each move. But they say the same things again and
// again: each of those is kept once, and a text is a list of their numbers.
class Phrases {
  public:
    using Text = std::vector<int>;

    Phrases() = default;
    Phrases(const Phrases&) = delete;

    Text shorten(const std::string& text);
    std::string write(const Text& text) const;

  private:
    std::unordered_map<std::string, int> numbers;
    std::vector<const std::string*> phrases;  // by number
};

struct UndoState {
    std::string moves;
    Phrases::Text serialized;
    std::string bg;
};

struct UndoStore {
    std::map<int, std::shared_ptr<const UndoState>> stack;  // by slot; the current state is in slot index - 1
    std::shared_ptr<Phrases> phrases = std::make_shared<Phrases>();
    int index = 0;  // the slot for the next state
    // Above 0, so many of the next states replace the top one. At 0, the next state takes a slot of its own, and those
    // after it replace it. At -1, the next state takes a slot of its own, and so does the one after it.
    int num_overwrites = -1;
    std::optional<int> seen_restarts;  // the attempt that the stack belongs to; none after a game was loaded
    int hold = -1;                     // key repeat: -1 idle, 2 and 1 ignore the next call, 0 lets every call through
    bool stepped = false;              // this run of the key has loaded a state
};
