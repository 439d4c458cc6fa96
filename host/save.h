// A saved game, and the text that stands for it in the player's file.
#pragma once

#include <string>

struct Save {
    std::string level, moves;
    std::string models;  // the fields of the level's models, as the level has written them
    std::string faces;   // "l" or "r" for each model: turns are not among the moves
    unsigned seed = 0;   // some rooms are built by chance

    std::string toText() const;
    // Throws a ScriptError when the text is damaged: it lacks a part, or its checksum doesn't fit.
    static Save fromText(const std::string& text, const std::string& file);
};
