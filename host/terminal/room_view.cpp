#include "host/terminal/room_view.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace {

constexpr Colour BONE{238, 238, 238}, MOUTH{95, 0, 0}, ROPE{215, 175, 135}, STAR{135, 135, 175};
// For backgrounds without a colour of their own. The first change puts out the light; between two others, it flashes.
// The purple is darker than any thing's, so that it is black among eight colours.
constexpr std::array<Colour, 3> CHANGED_WATER{{colour::black, {95, 0, 0}, {60, 0, 60}}};

struct Scales {
    Colour tail, body, face;
};
struct Fish {
    Scales inHand, waiting;
    Colour inTheDark;
};
constexpr Fish SMALL_FISH{{{255, 95, 0}, colour::orange, {255, 175, 95}},
                          {{215, 95, 0}, {255, 95, 0}, colour::orange},
                          {135, 95, 0}};
constexpr Fish BIG_FISH{{colour::blue, {0, 175, 255}, {135, 255, 255}},
                        {{0, 95, 215}, {0, 95, 255}, {95, 175, 255}},
                        {0, 0, 175}};

struct Face {
    const char* eye;
    bool isMouthOpen;
};

// The faces that a fish pulls, from phase 1: straining, blinking, shocked, smiling, gaping, laughing, and two scowls.
std::optional<Face> pulledFace(const Game::Picture& picture) {
    constexpr Face FACES[] = {{"=", false}, {"-", false}, {"O", true},  {"^", false},
                              {"°", true},  {"^", true},  {"¬", false}, {"¬", true}};
    if (picture.head != "head_all" || picture.headPhase < 1 || picture.headPhase > std::ssize(FACES)) return {};
    return FACES[picture.headPhase - 1];
}

bool opensMouth(const Game::Picture& picture) {
    if (const auto face = pulledFace(picture)) return face->isMouthOpen;
    return (picture.head == "head_talking" && picture.headPhase != 0) || (picture.anim == "talk" && picture.phase != 0);
}

const char* eyeOf(const Body& fish, const Game::Picture& picture) {
    if (!fish.alive) return "x";
    if (const auto face = pulledFace(picture)) return face->eye;
    if (picture.head == "head_blink" || picture.head == "head_pushing") return "-";
    return fish.extra ? "o" : "°";
}

// It has turned away from the room, to tell the player something.
bool facesPlayer(const Body& fish, const Game::Picture& picture) {
    return fish.busy && (picture.anim == "turn" || picture.anim == "talk");
}

// Seen from the front, its face is in the middle: the eyes, and below them the mouth. In a single row there is the
// mouth alone, and white when it opens.
Colour frontColour(const Body& fish, const Game::Picture& picture, Cell cell, const Scales& scales) {
    const bool isOpen = opensMouth(picture);
    if (fish.h == 1) return isOpen ? colour::white : MOUTH;
    if (cell.y == 0) return colour::white;
    return isOpen ? MOUTH : scales.face;
}

Colour fishColour(const Body& fish, const Game::Picture& picture, Cell cell, bool isInHand) {
    const Fish& look = fish.kind == Kind::smallFish ? SMALL_FISH : BIG_FISH;
    const Scales& scales = isInHand ? look.inHand : look.waiting;
    const int fromNose = fish.left ? cell.x : fish.w - 1 - cell.x;
    const bool isFront = facesPlayer(fish, picture);
    const bool isFace = isFront ? cell.x > 0 && cell.x < fish.w - 1 : fromNose == 0;
    if (picture.head == "head_dark")
        return isFace && cell.y == 0 && picture.headPhase == 0 ? scales.face : look.inTheDark;
    if (isFront) return isFace ? frontColour(fish, picture, cell, scales) : scales.body;
    if (!isFace) return fromNose == fish.w - 1 ? scales.tail : scales.body;
    if (cell.y == fish.h - 1 && opensMouth(picture)) return colour::white;
    const bool isEye = fish.h > 1 && cell.y == 0;
    return isEye && picture.head != "head_blink" ? colour::white : scales.face;
}

Colour legibleOn(Colour paper) { return paper.red + 2 * paper.green > 450 ? colour::black : colour::white; }

// Farther than this, whatever a level has shifted is out of sight anyway.
int withinReach(double shift) { return static_cast<int>(std::lround(std::fmin(std::fmax(shift, -1000), 1000))); }

}  // namespace

RoomView::RoomView(const Game& game, const Pictures& pictures) : game(game), room(game.room()), pictures(pictures) {
    for (int model = 0; model < std::ssize(room.bodies()); ++model) {
        const std::string& picture = game.picture(model).file;
        for (const Colour named : pictures.coloursOf(picture)) palette.keepClearOf(named);
        if (pictures.shade(picture, 0)) palette.leaveOut(model);
    }
}

void RoomView::draw(Canvas& canvas, int top, int lines, int fishInHand) {
    layOut(canvas.width(), top, lines);
    water = chooseWater();
    palette.update(room);
    findReach();
    followPhases();
    const int models = static_cast<int>(room.bodies().size());

    for (int y = 0; y < room.height(); ++y)
        for (int x = 0; x < room.width(); ++x) drawCell(canvas, {x, y}, water);
    for (const Body& body : room.bodies())
        if (!body.alive) drawBones(canvas, body);
    for (int model = 0; model < models; ++model)
        if (isShown(model) && !isParked(model)) drawBody(canvas, model, model == fishInHand);

    for (int model = 0; model < models; ++model)
        if (isShown(model) && room.body(model).cells.empty()) drawBackdrop(canvas, model);
    for (const Game::Rope& rope : game.ropes()) drawRope(canvas, rope);
    for (int model = 0; model < models; ++model) {
        if (!isShown(model) || room.body(model).cells.empty()) continue;
        if (game.picture(model).shift != Cell{0, 0}) drawShifted(canvas, model);
        if (game.picture(model).effect == "mirror") drawReflection(canvas, room.body(model));
    }
}

void RoomView::layOut(int columns, int top, int lines) {
    scale = std::max(1, std::min(columns / room.width(), 2 * lines / room.height()));
    const auto [shakeX, shakeY] = game.screenShift();
    left = (columns - scale * room.width()) / 2 + withinReach(shakeX * scale / CELL_PIXELS);
    topRow = 2 * (top + (lines - (scale * room.height() + 1) / 2) / 2) + withinReach(shakeY * scale / CELL_PIXELS);
    firstRow = 2 * top;
    endRow = 2 * (top + lines);
}

Colour RoomView::chooseWater() {
    if (const auto named = pictures.water(game.background())) return *named;
    if (!game.isBackgroundChanged()) return WATER;
    const auto seen = static_cast<size_t>(std::ranges::find(backgrounds, game.background()) - backgrounds.begin());
    if (seen == backgrounds.size()) backgrounds.push_back(game.background());
    return CHANGED_WATER[seen % CHANGED_WATER.size()];
}

// Walls stay where they are, so what has been found once holds, also when the fish have left.
void RoomView::findReach() {
    std::vector<Cell> open;
    for (const Body& body : room.bodies())
        if (body.isFish()) open.push_back({body.x, body.y});
    while (!open.empty()) {
        const auto [x, y] = open.back();
        open.pop_back();
        const int there = room.at(x, y);
        if (there == Room::OUTSIDE || (there != Room::WATER && room.body(there).kind == Kind::fixed)) continue;
        if (reach.emplace(x, y).second) open.insert(open.end(), {{x - 1, y}, {x + 1, y}, {x, y - 1}, {x, y + 1}});
    }
}

bool RoomView::isShown(int model) const {
    const Body& body = room.body(model);
    return body.alive && !body.out && game.picture(model).effect != "invisible";
}

// An object that is walled off from the fish and shown somewhere else is a mere picture: its cells mean nothing.
bool RoomView::isParked(int model) const {
    const Body& body = room.body(model);
    if (body.kind == Kind::fixed || game.picture(model).shift == Cell{0, 0}) return false;
    return std::ranges::none_of(body.cells, [&](Cell at) { return reach.contains({body.x + at.x, body.y + at.y}); });
}

// Whatever phase follows another, the thing changes to its other tone. So does a picture that is turned over, since
// its cells stay as they are.
void RoomView::followPhases() {
    shimmers.resize(room.bodies().size());
    for (int model = 0; auto& last : shimmers) {
        const Game::Picture& picture = game.picture(model++);
        const bool isReversed = picture.effect == "reverse";
        if (picture.phase != last.phase || isReversed != last.isReversed)
            last = {picture.phase, isReversed, !last.isLit};
    }
}

Colour RoomView::colourOf(int model, Cell cell, bool isInHand) const {
    const Body& body = room.body(model);
    const Game::Picture& picture = game.picture(model);
    if (body.isFish()) return fishColour(body, picture, cell, isInHand);
    // The stripes of an old computer that is loading its tape.
    if (picture.effect == "zx") return palette.shade(model).tone((cell.y + game.cycles() / 4) / 2 % 2 != 0);
    return pictures.shade(picture.file, picture.phase).value_or(palette.shade(model)).tone(isLit(model));
}

// ---- What fills cells

void RoomView::drawCell(Canvas& canvas, Cell cell, Colour colour) const {
    if (room.at(cell.x, cell.y) == Room::OUTSIDE) return;
    const int top = topRow + cell.y * scale;
    for (int row = std::max(top, firstRow); row < std::min(top + scale, endRow); ++row)
        for (int x = 0; x < scale; ++x) canvas.pixel(left + cell.x * scale + x, row, colour);
}

void RoomView::drawBones(Canvas& canvas, const Body& fish) const {
    for (const Cell cell : fish.cells)
        if ((cell.x + cell.y) % 2 == 0) drawCell(canvas, {fish.x + cell.x, fish.y + cell.y}, BONE);
}

void RoomView::drawBody(Canvas& canvas, int model, bool isInHand) const {
    const Cell place = shownPlace(room.body(model));
    for (const Cell cell : room.body(model).cells)
        drawCell(canvas, {place.x + cell.x, place.y + cell.y}, colourOf(model, cell, isInHand));
}

// ---- What is a mere picture

// The colour of the letter that holds this pixel. A letter of two colours has none to spare for a sign.
std::optional<Colour> RoomView::paperAt(const Canvas& canvas, int x, int row) const {
    const bool isInRoom = x >= left && x < left + scale * room.width() && row >= topRow &&
                          row < topRow + scale * room.height();
    if (!isInRoom || x < 0 || x >= canvas.width() || row < firstRow || row >= endRow) return std::nullopt;
    const Canvas::Glyph& glyph = canvas.at(x, row / 2);
    if (glyph.letter == U'▀' && glyph.ink != glyph.paper) return std::nullopt;
    return glyph.paper;
}

void RoomView::signWater(Canvas& canvas, int x, int row, char32_t sign, Colour ink) const {
    if (paperAt(canvas, x, row) == water) canvas.put(x, row / 2, {sign, ink, water});
}

// Where the cell's own letter cannot take the sign, the one above or below does.
void RoomView::signCell(Canvas& canvas, Cell cell, char32_t sign, std::optional<Colour> ink) const {
    if (room.at(cell.x, cell.y) == Room::OUTSIDE) return;
    const int x = left + cell.x * scale + scale / 2, middle = topRow + cell.y * scale + scale / 2;
    for (const int row : {middle, middle - 1, middle + 1, middle - 2, middle + 2})
        if (const auto paper = paperAt(canvas, x, row))
            return canvas.put(x, row / 2, {sign, ink.value_or(legibleOn(*paper)), *paper});
}

// A model without cells lies behind the whole room: specks in the water, which move as it is shifted.
void RoomView::drawBackdrop(Canvas& canvas, int model) const {
    constexpr int SPACING = 37;
    const Cell shift = game.picture(model).shift;
    for (int y = 0; y < room.height(); ++y)
        for (int x = 0; x < room.width(); ++x) {
            const int column = x - shift.x % SPACING, row = y - shift.y % SPACING;
            if ((column * column * column + 11 * column + row) % SPACING == 0)
                signWater(canvas, left + x * scale, topRow + y * scale, BACKDROP_SIGN, STAR);
        }
}

void RoomView::drawRope(Canvas& canvas, const Game::Rope& rope) const {
    const auto pixelOf = [&](const Game::Rope::End& end) {
        const Cell place = shownPlace(room.body(end.model));
        return Cell{left + place.x * scale + withinReach(std::floor(end.at.x * scale / CELL_PIXELS)),
                    topRow + place.y * scale + withinReach(std::floor(end.at.y * scale / CELL_PIXELS))};
    };
    if (room.body(rope.from.model).out || room.body(rope.to.model).out) return;
    const Cell from = pixelOf(rope.from), to = pixelOf(rope.to);
    const int across = to.x - from.x, down = to.y - from.y, steps = std::max({std::abs(across), std::abs(down), 1});
    const char32_t sign = std::abs(across) > std::abs(down) ? U'─' : ROPE_SIGN;
    for (int i = 0; i <= steps; ++i)
        signWater(canvas, from.x + across * i / steps, from.y + down * i / steps, sign, ROPE);
}

// A picture begins at the corner of its model's box, however far from there the model has parked its cells.
void RoomView::drawShifted(Canvas& canvas, int model) const {
    const Body& body = room.body(model);
    const Game::Picture& picture = game.picture(model);
    const auto [first, last] = std::ranges::minmax(body.cells, {}, &Cell::x);
    const int top = std::ranges::min(body.cells, {}, &Cell::y).y;
    const Cell place = shownPlace(body);
    const Cell corner{place.x + withinReach(picture.shift.x), place.y + withinReach(picture.shift.y)};
    for (const Cell cell : body.cells) {
        const int column = picture.effect == "reverse" ? last.x - cell.x : cell.x - first.x;
        signCell(canvas, {corner.x + column, corner.y + cell.y - top}, isLit(model) ? U'+' : PICTURE_SIGN);
    }
}

// A mirror faces left, and shows the fish that swim up to it.
void RoomView::drawReflection(Canvas& canvas, const Body& mirror) const {
    const Cell place = shownPlace(mirror);
    for (const Cell cell : mirror.cells) {
        const int seen = room.at(mirror.x - 1 - cell.x, mirror.y + cell.y);
        if (seen < 0 || !room.body(seen).isFish()) continue;
        const Colour ink = room.body(seen).kind == Kind::smallFish ? colour::orange : colour::blue;
        signCell(canvas, {place.x + cell.x, place.y + cell.y}, PICTURE_SIGN, ink);
    }
}

Cell RoomView::cellAt(int x, int y, int fishInHand) const {
    const auto cellsFrom = [&](int start, int pixel) { return pixel < start ? -1 : (pixel - start) / scale; };
    const int column = cellsFrom(left, x);
    const Cell upper{column, cellsFrom(topRow, 2 * y)}, lower{column, cellsFrom(topRow, 2 * y + 1)};
    const auto rank = [&](Cell cell) {
        const Cell nearest = room.nearest(cell);
        const int model = room.at(nearest.x, nearest.y);
        if (model == fishInHand) return 2;
        if (model == Room::WATER) return 1;
        return cell == nearest && room.body(model).isFish() ? 3 : 0;
    };
    return upper.y < 0 || rank(lower) > rank(upper) ? lower : upper;
}

std::string portrait(const Body& fish, const Game::Picture& picture) {
    const std::string eye = eyeOf(fish, picture);
    const bool isOpen = fish.alive && opensMouth(picture);
    if (facesPlayer(fish, picture)) {
        const size_t cheeks = fish.kind == Kind::smallFish ? 1 : 2;
        return std::string(cheeks, fish.extra ? '#' : '(') + (isOpen ? "°o°" : "°_°") +
               std::string(cheeks, fish.extra ? '#' : ')');
    }
    const size_t gills = fish.kind == Kind::smallFish ? 1 : 3;
    if (fish.left) return (isOpen ? ">" : "<") + eye + std::string(gills, fish.extra ? '#' : ')') + "><";
    return "><" + std::string(gills, fish.extra ? '#' : '(') + eye + (isOpen ? "<" : ">");
}
