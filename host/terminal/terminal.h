// The terminal itself, through ncurses: it shows the shell's canvas, and brings it keys and the passing of time.
#pragma once

#include "host/files.h"
#include "host/settings.h"

// Until the player quits. However it ends, the terminal is left as it was found.
void playOnTerminal(const Files& files, Settings& settings);
