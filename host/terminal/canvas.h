// What the terminal is to show: a grid of letters in colour. Screens draw here and know nothing of the terminal.
#pragma once

#include <string>
#include <vector>

#include "host/talk.h"
#include "host/text.h"

namespace colour {
constexpr Colour black{0, 0, 0}, white{255, 255, 255}, grey{138, 138, 138}, yellow{255, 215, 95}, green{95, 215, 95},
    orange{255, 135, 0}, blue{0, 135, 255};
}

// Its number among the eight colours that every terminal has: 0 is black; red adds 1, green 2 and blue 4.
int basicColour(Colour colour);

class Canvas {
  public:
    struct Glyph {
        char32_t letter = U' ';
        Colour ink = colour::white, paper = colour::black;
    };

    Canvas(int width, int height) : w(width), h(height), glyphs(static_cast<size_t>(width * height)) {}

    int width() const { return w; }
    int height() const { return h; }
    const Glyph& at(int x, int y) const { return glyphs.at(static_cast<size_t>(y * w + x)); }

    // Whatever lies beyond the edges is left out.
    void put(int x, int y, Glyph glyph);
    // Returns the column behind the text.
    int write(int x, int y, const std::string& text, Colour ink, Colour paper = colour::black);
    void writeCentred(int y, const std::string& text, Colour ink);
    void writeRight(int y, const std::string& text, Colour ink);
    // A letter holds two pixels, one above the other: `row` counts those halves.
    void pixel(int x, int row, Colour colour);

  private:
    int w, h;
    std::vector<Glyph> glyphs;
};
