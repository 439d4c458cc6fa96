#include "host/save.h"

#include <map>

#include "script/share/calls.h"

std::string Save::toText() const {
    return "level(" + quote(level) + ")\nseed(" + std::to_string(static_cast<int>(seed)) + ")\nfaces(" + quote(faces) +
           ")\nsaved_moves(" + quote(moves) + ")\nsaved_models(" + quote(models) + ")\n";
}

Save Save::fromText(const std::string& text, const std::string& file) {
    std::map<std::string, Value> parts;
    Calls calls;
    for (const char* name : {"level", "seed", "faces", "saved_moves", "saved_models"})
        calls[name] = [&parts, name](const Args& part) { parts[name] = part.value(0); };
    runCalls(text, file, calls);
    if (parts.size() != calls.size()) throw DataError(file + ": a part of it is missing");
    return {.level = parts["level"].text(),
            .moves = parts["saved_moves"].text(),
            .models = parts["saved_models"].text(),
            .faces = parts["faces"].text(),
            .seed = static_cast<unsigned>(int(parts["seed"]))};
}
