#include "host/terminal/canvas.h"

#include <algorithm>

// Red, green and blue count when they are near the strongest. What is dark becomes black, as the water does, but
// for the greys and purples: things have those, and must be seen.
int basicColour(Colour colour) {
    const int strongest = std::max({colour.red, colour.green, colour.blue});
    const bool isBright = strongest >= 100 || std::min(colour.red, colour.blue) >= 64;
    const auto counts = [&](int part) { return isBright && 4 * part > 3 * strongest; };
    return counts(colour.red) + 2 * counts(colour.green) + 4 * counts(colour.blue);
}

void Canvas::put(int x, int y, Glyph glyph) {
    if (x < 0 || x >= w || y < 0 || y >= h) return;
    if (isControl(glyph.letter)) glyph.letter = U' ';
    glyphs[static_cast<size_t>(y * w + x)] = glyph;
}

int Canvas::write(int x, int y, const std::string& text, Colour ink, Colour paper) {
    for (const char32_t letter : decode(text)) put(x++, y, {letter, ink, paper});
    return x;
}

void Canvas::writeCentred(int y, const std::string& text, Colour ink) {
    write(std::max(0, (w - textWidth(text)) / 2), y, text, ink);
}

void Canvas::writeRight(int y, const std::string& text, Colour ink) { write(w - textWidth(text), y, text, ink); }

void Canvas::pixel(int x, int row, Colour colour) {
    if (x < 0 || x >= w || row < 0 || row >= 2 * h) return;
    Glyph glyph = at(x, row / 2);
    if (glyph.letter != U'▀') glyph = {U'▀', glyph.paper, glyph.paper};
    (row % 2 == 0 ? glyph.ink : glyph.paper) = colour;
    put(x, row / 2, glyph);
}
