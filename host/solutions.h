// The player's best solution of each level, and how it compares with the best one known.
#pragma once

#include <optional>
#include <string>

#include "host/world.h"

std::optional<std::string> readSolution(Host& host, const std::string& codename);

// Keeps the moves when they are fewer than before; returns the note for the player, in that language.
std::string recordSolution(Session& session, const World& world, const std::string& codename,
                           const std::string& moves, const std::string& lang);
