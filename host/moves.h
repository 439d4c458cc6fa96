// The letters that moves are written in: which fish each one moves, whose turn it is, and how the second pair of fish
// is called in.
#pragma once

#include "host/room.h"

int fishOf(const Room& room, char letter);   // the model that the letter moves, or -1
bool movesBigFish(char letter);              // of either pair
bool isFree(const Room& room, char letter);  // there is such a fish, and the level does not hold it busy

// Where there is a second pair of fish, the pairs take turns: it is theirs while the level holds the first busy.
bool isExtraTurn(const Room& room);
char letterOf(const Room& room, bool big, int dir);  // for the pair whose turn it is; 0 for no direction

// Moves a fish as a key does: it turns if need be and goes on in one go. False when it stays where it is.
bool swim(Room& room, char letter);
// Its fish faces the other way. Where moves are made in single steps, it then only turns.
bool turnsFirst(const Room& room, char letter);

// The second pair is called in by a push that moves nothing, which no list of moves holds. So their first move stands
// for it too: this is the letter by which the big fish presses against the thing that they are in, or 0 when he is
// not there to do so.
char knockFor(const Room& room, const Body& captive);
