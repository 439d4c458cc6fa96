/*
 * Writes a saved game as a list of calls and reads it back by running them. The checksum is taken
 * over what contents gives, on reading too, where the text is first made into a Save and then
 * written out again. It thus guards the values, and contents must give the same text for the same
 * Save.
 */
#include "host/save.h"

#include <cstdint>
#include <map>

#include "script/base/calls.h"
#include "script/share/prog_save.h"

namespace {

// A clock at 0 is not written, so the saves from before there was one keep their checksums.
std::string contents(const Save& save) {
    const std::string clock = save.cycles == 0 ? "" : "cycles(" + std::to_string(save.cycles) + ")\n";
    // The seed is written as a signed number and cast back on reading: 4294967295 becomes -1 and
    // returns unchanged.
    return "level(" + quote(save.level) + ")\nseed(" + std::to_string(static_cast<int>(save.seed)) + ")\nfaces(" +
           quote(save.faces) + ")\nsaved_moves(" + quote(save.moves) + ")\nsaved_models(" + quote(save.models) + ")\n" +
           clock;
}

// The 64-bit FNV-1a hash: it tells of accidents, and is no lock.
std::string checksum(const std::string& text) {
    std::uint64_t hash = 0xcbf29ce484222325;
    // The byte must be unsigned, or one above 127 could be widened with its sign and change the
    // hash. The product wraps at 64 bits, as the hash requires.
    for (const unsigned char byte : text) hash = (hash ^ byte) * 0x100000001b3;
    return std::to_string(hash);
}

}  // namespace

std::string Save::toText() const {
    const std::string text = contents(*this);
    return text + "checksum(" + quote(checksum(text)) + ")\n";
}

Save Save::fromText(const std::string& text, const std::string& file) {
    // The clock starts out present as 0, so a text without it still has all seven parts; any other
    // part left out makes the count below fall short.
    std::map<std::string, Value> parts{{"cycles", 0}};
    Calls calls;
    for (const char* name : {"level", "seed", "faces", "saved_moves", "saved_models", "cycles", "checksum"})
        calls[name] = [&parts, name](const Args& part) { parts[name] = part.value(0); };
    runCalls(text, file, calls);
    if (parts.size() != calls.size()) throw DataError(file + ": a part of it is missing");
    Save save{.level = parts["level"].text(),
              .moves = parts["saved_moves"].text(),
              .models = parts["saved_models"].text(),
              .faces = parts["faces"].text(),
              .seed = static_cast<unsigned>(int(parts["seed"])),
              .cycles = parts["cycles"]};
    if (parts["checksum"].text() != checksum(contents(save))) throw DataError(file + ": its checksum does not fit");
    // A matching checksum says nothing about the range, so the clock is tested by itself.
    if (save.cycles < 0 || save.cycles > MAX_SAVED_NUMBER) throw DataError(file + ": its clock is out of bounds");
    return save;
}
