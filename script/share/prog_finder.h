// The path finder.
#pragma once

#include "script/host.h"

// The first step of a shortest way on which a model touches nothing until its box covers the cell; else dir_no.
// A fish that is dead or gone has no way, so a show that leads it somewhere ends.
int findDir(Host& host, int model, int destX, int destY);
