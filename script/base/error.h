// A fault in a script. It ends the call that reached it; the host reports it and the game goes on.
#pragma once

#include <stdexcept>

struct ScriptError : std::runtime_error {
    using std::runtime_error::runtime_error;
};
