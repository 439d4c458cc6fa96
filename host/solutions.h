// The player's best solution of each level, how it compares with the best one known, and which levels it opens.
#pragma once

#include <map>
#include <optional>
#include <string>

#include "host/world.h"

std::optional<std::string> readSolution(Host& host, const std::string& codename);

// Keeps the moves when they are fewer than before; returns the note for the player, in that language: how they
// compare, or that they could not be kept.
std::string recordSolution(Session& session, const World& world, const std::string& codename, const std::string& moves,
                           const std::string& lang);

// A level is open once its parent is solved. Until then it is locked, or hidden along with the head of its branch.
// The ending is hidden until all final levels, those with a poster, are solved.
enum class Standing { solved, open, locked, hidden };

class Progress {
  public:
    Progress(Host& host, const World& world);

    Standing standing(const std::string& codename) const { return levels.at(codename).standing; }
    int moves(const std::string& codename) const { return levels.at(codename).moves; }

  private:
    struct Entry {
        Standing standing = Standing::locked;
        int moves = 0;
    };
    std::map<std::string, Entry> levels;
};
