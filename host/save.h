// A saved game, and the text that stands for it in the player's file.
#pragma once

#include <string>

struct Save {
    std::string level, moves;
    std::string models;  // the fields of the level's models, as the level has written them
    std::string faces;   // "l" or "r" for each model: turns are not among the moves
    unsigned seed = 0;   // some rooms are built by chance
    int cycles = 0;      // the game's clock: fields hold counts of it

    std::string toText() const;
    // Throws a ScriptError when the text is damaged: it lacks a part, its checksum doesn't fit, or its clock is out
    // of bounds.
    static Save fromText(const std::string& text, const std::string& file);
};
