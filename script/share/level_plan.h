// Timed lines and actions on the host's plan queue. A delay counts from the end of the last planned line.
#pragma once

#include "script/host.h"

void planTimeAction(Host& host, double delay, std::function<void()> action);

// The actor speaks a line; the optional action runs when the line starts.
void planDialog(Host& host, int actor_index, double delay, const std::string& dialog,
                std::function<void()> action = {});
