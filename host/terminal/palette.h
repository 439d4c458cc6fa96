// The colours of a room. Each kind of thing has a family of its own, and each object its shade of that family.
// All are among the 256 that most terminals have, so none is rounded to another.
#pragma once

#include <map>
#include <set>
#include <span>
#include <vector>

#include "host/room.h"
#include "host/talk.h"

// The two tones between which a thing changes as its picture does.
struct Shade {
    Colour plain, lit;

    Colour tone(bool isLit) const { return isLit ? lit : plain; }
};

enum class Family { wall, steel, light, leaving };

std::span<const Shade> shadesOf(Family family);

// Where a model will be when the round ends. It is drawn there, so that a key shows at once.
Cell shownPlace(const Body& body);

// Which object wears which shade. Objects that touch never wear the same, and an object made of separate blocks
// shares its shade with no other while the family has enough of them.
class Palette {
  public:
    // Something in the room is known by this colour: no light object gets a shade that could be taken for it.
    void keepClearOf(Colour named);
    // It always has colours of its own: the shade that it would hold is left to the others.
    void leaveOut(int model) { leftOut.insert(static_cast<size_t>(model)); }
    // An object keeps its shade until it meets one that wears the same; then the smaller one gives way.
    void update(const Room& room);
    Shade shade(int model) const;

  private:
    struct Wearer {
        Family family = Family::wall;
        bool isScattered = false;
        int shade = -1;  // none yet
    };

    // The objects that one touches, each with whether they share a side or a mere corner.
    using Neighbours = std::map<size_t, bool>;

    void enrol(const Room& room);
    std::vector<Neighbours> findNeighbours(const Room& room) const;
    int bestShade(size_t model, const Neighbours& neighbours) const;

    std::vector<Wearer> wearers;  // one for each model
    std::vector<size_t> order;    // the objects, those first that have the better right to their shade
    std::set<size_t> barred;      // shades of the light family
    std::set<size_t> leftOut;     // models
};
