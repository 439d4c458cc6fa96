/*
 * Gives each movable object in a room a shade from the family that its kind and goal select. An
 * update first enrols the bodies again if their families no longer match, then finds who touches
 * whom, then picks shades one object at a time in order of precedence. Shades persist between
 * updates, and that is what keeps colours steady while things move. Bodies are known by their
 * index in the room throughout, so the list of wearers must stay parallel to it.
 */
#include "host/terminal/palette.h"

#include <algorithm>
#include <cstdlib>

namespace {

// Orange and blue, and all that comes near them, belong to the fish.
constexpr Shade WALL[] = {{{0, 135, 95}, {0, 175, 95}}};
// The position in the table is the number of the shade, and earlier ones win ties. The first four
// are at least 40 apart in each channel; the last three fill the gaps between them.
constexpr Shade STEEL[] = {{{188, 188, 188}, {198, 198, 198}}, {{148, 148, 148}, {158, 158, 158}},
                           {{228, 228, 228}, {238, 238, 238}}, {{108, 108, 108}, {118, 118, 118}},
                           {{168, 168, 168}, {178, 178, 178}}, {{208, 208, 208}, {218, 218, 218}},
                           {{128, 128, 128}, {138, 138, 138}}};
// None of these is so pale or dull that it would pass for steel.
constexpr Shade LIGHT[] = {
    {{215, 95, 175}, {255, 95, 175}},  {{135, 215, 135}, {135, 255, 135}}, {{135, 0, 175}, {135, 0, 215}},
    {{135, 95, 175}, {175, 95, 135}},  {{175, 0, 95}, {215, 0, 95}},       {{175, 135, 255}, {175, 175, 255}},
    {{95, 135, 0}, {95, 175, 0}},      {{215, 0, 215}, {255, 0, 215}},     {{255, 175, 215}, {255, 135, 175}},
    {{175, 255, 215}, {95, 255, 215}}, {{255, 135, 255}, {255, 175, 255}}, {{135, 0, 0}, {175, 0, 0}},
    {{175, 95, 215}, {175, 95, 255}},  {{0, 215, 0}, {0, 255, 0}},         {{215, 135, 135}, {175, 95, 95}}};
// Both tones are plainly yellow: a paler one would pass for steel.
constexpr Shade LEAVING[] = {{{255, 255, 0}, {215, 215, 0}},
                             {{215, 215, 95}, {255, 255, 95}},
                             {{175, 175, 0}, {175, 215, 0}},
                             {{215, 255, 0}, {215, 255, 95}},
                             {{255, 215, 95}, {255, 255, 135}}};

// The shades from here on lie between the others: they are for a crowd that leaves no better choice.
size_t firstSpare(Family family) {
    // Steel has spares from index 4 and leaving from 3. The light family has none, as its limit is
    // its own size.
    return family == Family::steel ? 4 : family == Family::leaving ? 3 : std::size(LIGHT);
}

Family familyOf(const Body& body) {
    if (body.kind == Kind::fixed || body.isFish()) return Family::wall;
    // The goal is tested before the weight, so a heavy object that has to leave belongs to the
    // leaving family and not to steel.
    if (body.goal == Goal::out || body.goal == Goal::escape) return Family::leaving;
    return body.kind == Kind::heavy ? Family::steel : Family::light;
}

bool areAlike(Colour a, Colour b) {
    // The bound is strict: steel 188 and 148 differ by 3 * 40 = 120 and count as distinct, while
    // 188 and the spare 168 differ by 60 and are alike.
    return std::abs(a.red - b.red) + std::abs(a.green - b.green) + std::abs(a.blue - b.blue) < 120;
}

bool isReddish(Colour c) {
    const int rest = std::max(c.green, c.blue);
    return rest <= 135 && c.red >= rest + 80;
}

bool isGreenish(Colour c) { return c.green >= std::max(c.red, c.blue) + 40; }

// Whoever is told of "the red one" takes any red for it.
bool passesFor(Colour colour, Colour named) {
    // Distance alone would not do: (135, 0, 0) and (215, 135, 135) are 350 apart, yet both are
    // reddish.
    return areAlike(colour, named) || (isReddish(colour) && isReddish(named)) ||
           (isGreenish(colour) && isGreenish(named));
}

// Whether some of its cells are joined to the others not even by a corner.
bool isScattered(const Body& body) {
    // The copy is sorted into three stretches: cells whose neighbours have been gathered, cells
    // reached but not yet looked at, and from joined onward those not reached. Each pass pulls the
    // neighbours of one cell across that border. If the walk catches up with it before the end,
    // the rest is separate. A body without cells is not scattered.
    std::vector<Cell> cells = body.cells;
    auto joined = cells.begin() + (cells.empty() ? 0 : 1);
    for (auto cell = cells.begin(); cell != joined; ++cell)
        joined = std::partition(joined, cells.end(), [&](Cell other) {
            return std::abs(other.x - cell->x) <= 1 && std::abs(other.y - cell->y) <= 1;
        });
    return joined != cells.end();
}

}  // namespace

std::span<const Shade> shadesOf(Family family) {
    switch (family) {
        case Family::steel: return STEEL;
        case Family::light: return LIGHT;
        case Family::leaving: return LEAVING;
        case Family::wall: break;
    }
    return WALL;
}

Cell shownPlace(const Body& body) {
    const Cell step = getDirShift(body.dir);
    return {body.x + step.x, body.y + step.y};
}

void Palette::keepClearOf(Colour named) {
    // Either tone is enough to bar a shade, since an object may show both.
    for (size_t i = 0; i < std::size(LIGHT); ++i)
        if (passesFor(LIGHT[i].plain, named) || passesFor(LIGHT[i].lit, named)) barred.insert(i);
}

void Palette::enrol(const Room& room) {
    wearers.clear();
    order.clear();
    for (const Body& body : room.bodies()) {
        const Family family = familyOf(body);
        // The size of the list is the index of this body only until it is pushed. Bodies left out
        // of the order still get a wearer, which keeps the indices in step.
        if (family != Family::wall && !leftOut.contains(wearers.size())) order.push_back(wearers.size());
        wearers.push_back({family, family != Family::wall && isScattered(body)});
    }
    // Scattered objects come first whatever their size, then larger before smaller. Ties keep the
    // order of the room, so the result does not waver.
    std::ranges::stable_sort(order, std::greater(), [&](size_t model) {
        return std::pair(wearers[model].isScattered, room.bodies()[model].cells.size());
    });
}

std::vector<Palette::Neighbours> Palette::findNeighbours(const Room& room) const {
    const size_t none = wearers.size();
    std::vector<Neighbours> neighbours(wearers.size());
    // A border of one cell lets the surroundings of a cell at the edge be looked up without
    // leaving the grid.
    std::vector<size_t> grid(static_cast<size_t>((room.width() + 2) * (room.height() + 2)), none);
    const auto at = [&](int x, int y) -> size_t& {
        return grid[static_cast<size_t>((y + 1) * (room.width() + 2) + x + 1)];
    };
    const auto meet = [&](size_t model, size_t other, bool atSide) {
        if (other == none || other == model) return;
        // Contact is noted for both objects, as each pair is found only when the later one is
        // placed. A corner creates the entry as false, and a side anywhere along the two turns it
        // true for good.
        neighbours[model][other] |= atSide;
        neighbours[other][model] |= atSide;
    };
    for (const size_t model : order) {
        const Body& body = room.bodies()[model];
        const Cell place = shownPlace(body);
        for (const Cell cell : body.cells) {
            const int x = place.x + cell.x, y = place.y + cell.y;
            if (body.out || room.at(x, y) == Room::OUTSIDE) continue;
            for (const int dy : {-1, 0, 1})
                for (const int dx : {-1, 0, 1}) meet(model, at(x + dx, y + dy), dx == 0 || dy == 0);
            at(x, y) = model;
        }
    }
    return neighbours;
}

void Palette::update(const Room& room) {
    // Enrolling forgets all shades, so it happens only when the number of bodies or the family of
    // one has changed.
    if (!std::ranges::equal(room.bodies(), wearers, {}, familyOf, &Wearer::family)) enrol(room);
    const auto neighbours = findNeighbours(room);
    for (const size_t model : order) wearers[model].shade = bestShade(model, neighbours[model]);
}

int Palette::bestShade(size_t model, const Neighbours& neighbours) const {
    // What speaks against a shade. Each count outweighs all those behind it; elders have the better right.
    struct Flaws {
        // The order of these fields is the rule, since the comparison goes through them from first
        // to last. An object gives up a shade it holds only for what stands before isChange: a
        // touching elder or a bar. A spare is taken sooner than the shade of a scattered object,
        // but later than one worn by a whole object that is not touching.
        int eldersAtSide = 0, isBarred = 0, eldersAtCorner = 0, isChange = 0, onNeighbours = 0, onScattered = 0,
            isSpare = 0, isWorn = 0, likeNeighbours = 0, worn = 0;
        auto operator<=>(const Flaws&) const = default;
    };
    const Family family = wearers[model].family;
    const auto shades = shadesOf(family);
    std::vector<Flaws> flaws;
    for (size_t i = 0; i < shades.size(); ++i)
        flaws.push_back({.isBarred = family == Family::light && barred.contains(i),
                         .isChange = static_cast<int>(i) != wearers[model].shade,
                         .isSpare = i >= firstSpare(family)});
    // Those met before the object itself are its elders and have already chosen in this update;
    // those after it still wear their earlier shade.
    for (bool isElder = true; const size_t other : order) {
        const Wearer& wearer = wearers[other];
        if (other == model) isElder = false;
        if (other == model || wearer.family != family || wearer.shade < 0) continue;
        const auto worn = static_cast<size_t>(wearer.shade);
        flaws[worn].isWorn = 1;
        ++flaws[worn].worn;
        flaws[worn].onScattered += wearer.isScattered;
        if (!neighbours.contains(other)) continue;
        ++flaws[worn].onNeighbours;
        if (isElder) ++(neighbours.at(other) ? flaws[worn].eldersAtSide : flaws[worn].eldersAtCorner);
        for (size_t i = 0; i < shades.size(); ++i)
            flaws[i].likeNeighbours += areAlike(shades[i].plain, shades[worn].plain);
    }
    // The first of equals wins. With two new steel objects side by side and no others, the elder
    // gets shade 0 and the younger, finding eldersAtSide at 1 there, gets shade 1.
    return static_cast<int>(std::ranges::min_element(flaws) - flaws.begin());
}

Shade Palette::shade(int model) const {
    const Wearer& wearer = wearers.at(static_cast<size_t>(model));
    // Walls, fish and models left out of the order keep -1 and get the first shade of their
    // family.
    return shadesOf(wearer.family)[static_cast<size_t>(std::max(0, wearer.shade))];
}
