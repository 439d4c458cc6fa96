// A queue of actions: its head is called once a cycle until it is done, then it is the next one's turn.
#pragma once

#include <deque>
#include <memory>

#include "script/host.h"

class ActionQueue {
  public:
    void add(Action action) { entries.push_back(std::make_shared<Entry>(Entry{std::move(action)})); }
    bool isEmpty() const { return entries.empty(); }
    void clear() { entries.clear(); }

    // An action that fails is dropped. An action may clear the queue, or add to it, while it runs.
    void callHead() {
        if (entries.empty()) return;
        const std::shared_ptr<Entry> head = entries.front();
        const auto drop = [&] {
            if (!entries.empty() && entries.front() == head) entries.pop_front();
        };
        try {
            if (head->action(head->count++)) drop();
        } catch (...) {
            drop();
            throw;
        }
    }

  private:
    struct Entry {
        Action action;
        int count = 0;
    };
    std::deque<std::shared_ptr<Entry>> entries;
};
