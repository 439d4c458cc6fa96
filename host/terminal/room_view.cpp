#include "host/terminal/room_view.h"

#include <algorithm>
#include <array>

namespace {

// Each kind has a family of colours to itself, also on a terminal that has only eight.
constexpr Colour WATER{0, 0, 95}, WALL{0, 135, 95}, BONE{238, 238, 238};
constexpr std::array<Colour, 3> STEEL{{{178, 178, 178}, {138, 138, 138}, {218, 218, 218}}};
constexpr std::array<Colour, 7> LIGHT{
    {{175, 175, 0}, {215, 95, 175}, {215, 215, 0}, {175, 95, 215}, {175, 215, 95}, {255, 135, 215}, {175, 0, 175}}};

struct Scales {
    Colour tail, body, face;
};
constexpr Scales SMALL_FISH{{215, 95, 0}, colour::orange, {255, 215, 135}};
constexpr Scales BIG_FISH{{0, 95, 255}, colour::blue, {135, 215, 255}};

Colour shaded(Colour colour, int percent) {
    return {colour.red * percent / 100, colour.green * percent / 100, colour.blue * percent / 100};
}

bool opensMouth(const Game::Picture& picture) {
    return (picture.head == "head_talking" && picture.headPhase != 0) || (picture.anim == "talk" && picture.phase != 0);
}

Colour fishColour(const Body& fish, const Game::Picture& picture, Cell cell, bool isInHand) {
    const Scales& scales = fish.kind == Kind::smallFish ? SMALL_FISH : BIG_FISH;
    const int fromNose = fish.left ? cell.x : fish.w - 1 - cell.x;
    if (fromNose > 0) return shaded(fromNose == fish.w - 1 ? scales.tail : scales.body, isInHand ? 100 : 75);
    if (cell.y == fish.h - 1 && opensMouth(picture)) return colour::white;
    const bool isEye = fish.h > 1 && cell.y == 0;
    return isEye && picture.head != "head_blink" ? colour::white : scales.face;
}

// Neighbours differ in colour, and a changing phase shows as a shimmer.
Colour objectColour(const Body& body, const Game::Picture& picture, size_t model) {
    if (body.kind == Kind::fixed) return WALL;
    const Colour own = body.kind == Kind::heavy ? STEEL[model % STEEL.size()] : LIGHT[model % LIGHT.size()];
    return shaded(own, 100 - 8 * (picture.phase & 3));
}

}  // namespace

RoomView::RoomView(const Room& room, int top, Size space) {
    scale = std::max(1, std::min(space.width / room.width(), 2 * space.height / room.height()));
    left = (space.width - scale * room.width()) / 2;
    topRow = 2 * (top + (space.height - (scale * room.height() + 1) / 2) / 2);
}

void RoomView::drawCell(Canvas& canvas, const Room& room, Cell cell, Colour colour) const {
    if (room.at(cell.x, cell.y) == Room::OUTSIDE) return;
    for (int y = 0; y < scale; ++y)
        for (int x = 0; x < scale; ++x) canvas.pixel(left + cell.x * scale + x, topRow + cell.y * scale + y, colour);
}

void RoomView::drawBones(Canvas& canvas, const Room& room, const Body& fish) const {
    for (const Cell cell : fish.cells)
        if ((cell.x + cell.y) % 2 == 0) drawCell(canvas, room, {fish.x + cell.x, fish.y + cell.y}, BONE);
}

void RoomView::draw(Canvas& canvas, const Game& game, int fishInHand) const {
    const Room& room = game.room();
    for (int y = 0; y < room.height(); ++y)
        for (int x = 0; x < room.width(); ++x) drawCell(canvas, room, {x, y}, WATER);
    for (const Body& body : room.bodies())
        if (!body.alive) drawBones(canvas, room, body);

    for (int model = 0; model < std::ssize(room.bodies()); ++model) {
        const Body& body = room.body(model);
        const Game::Picture& picture = game.picture(model);
        if (!body.alive || body.out || picture.effect == "invisible") continue;
        // Where it will be when the round ends, so that a key shows at once.
        const Cell step = getDirShift(body.dir);
        for (const Cell cell : body.cells) {
            const Colour colour = body.isFish() ? fishColour(body, picture, cell, model == fishInHand)
                                                : objectColour(body, picture, static_cast<size_t>(model));
            drawCell(canvas, room, {body.x + cell.x + step.x, body.y + cell.y + step.y}, colour);
        }
    }
}

Cell RoomView::cellAt(const Room& room, int x, int y) const {
    if (x < left || 2 * y < topRow) return {-1, -1};
    const int column = (x - left) / scale;
    const Cell upper{column, (2 * y - topRow) / scale}, lower{column, (2 * y + 1 - topRow) / scale};
    const auto rank = [&](Cell cell) {
        const int model = room.at(cell.x, cell.y);
        return model == Room::WATER ? 1 : model >= 0 && room.body(model).isFish() ? 2 : 0;
    };
    return rank(lower) > rank(upper) ? lower : upper;
}

std::string portrait(const Body& fish, const Game::Picture& picture) {
    const bool squints = picture.head == "head_blink" || picture.head == "head_pushing";
    const std::string eye = !fish.alive ? "x" : squints ? "-" : "°";
    const size_t gills = fish.kind == Kind::smallFish ? 1 : 3;
    const bool isOpen = fish.alive && opensMouth(picture);
    if (fish.left) return (isOpen ? ">" : "<") + eye + std::string(gills, ')') + "><";
    return "><" + std::string(gills, '(') + eye + (isOpen ? "<" : ">");
}
