// A room as the terminal draws it, with one pixel a cell.
#pragma once

#include "host/moves.h"
#include "host/terminal/room_view.h"

// The room fills a canvas of its own size, but for a free line above and below.
inline Canvas look(RoomView& view, const Game& game) {
    const int lines = (game.room().height() + 1) / 2;
    Canvas canvas(game.room().width(), lines + 2);
    view.draw(canvas, 1, lines, fishOf(game.room(), 'u'));
    return canvas;
}

inline Colour colourAt(const Canvas& canvas, Cell cell) {
    const Canvas::Glyph& glyph = canvas.at(cell.x, 1 + cell.y / 2);
    return glyph.letter == U'▀' && cell.y % 2 == 0 ? glyph.ink : glyph.paper;
}

// Of a model's first cell.
inline Colour colourOn(const Canvas& canvas, const Game& game, int model) {
    const Body& body = game.room().body(model);
    const Cell place = shownPlace(body);
    return colourAt(canvas, {place.x + body.cells.at(0).x, place.y + body.cells.at(0).y});
}

inline int distance(Colour a, Colour b) {
    return std::abs(a.red - b.red) + std::abs(a.green - b.green) + std::abs(a.blue - b.blue);
}

inline bool isPlainlyYellow(Colour c) {
    const int yellow = std::min(c.red, c.green);
    return yellow >= 175 && std::abs(c.red - c.green) <= 40 && c.blue <= yellow - 120;
}

inline std::vector<Colour> pixels(const Canvas& canvas) {
    std::vector<Colour> all;
    for (int y = 0; y < 2 * (canvas.height() - 2); ++y)
        for (int x = 0; x < canvas.width(); ++x) all.push_back(colourAt(canvas, {x, y}));
    return all;
}
