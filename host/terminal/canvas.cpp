#include "host/terminal/canvas.h"

#include <algorithm>
#include <bit>
#include <sstream>

// Texts come from files that anybody edits: none of their letters may command the terminal.
static bool isControl(char32_t letter) { return letter < U' ' || (letter >= 0x7F && letter < 0xA0); }

std::string harmless(const std::string& text) {
    std::u32string letters = decode(text);
    std::ranges::replace_if(
        letters, [](char32_t c) { return isControl(c) && c != U'\t' && c != U'\n'; }, U' ');
    return encode(letters);
}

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

std::u32string decode(const std::string& text) {
    std::u32string letters;
    for (size_t i = 0; i < text.size();) {
        const auto lead = static_cast<unsigned char>(text[i++]);
        const int length = std::countl_one(lead);  // 0 for a letter of one byte
        char32_t letter = lead & (0x7Fu >> length);
        int bytes = 1;
        for (; bytes < length && i < text.size() && (text[i] & 0xC0) == 0x80; ++bytes)
            letter = letter << 6 | (text[i++] & 0x3F);
        const bool isWhole = length == 0 || (length >= 2 && length <= 4 && bytes == length);
        letters += isWhole ? letter : U'?';
    }
    return letters;
}

std::string encode(const std::u32string& letters) {
    std::string text;
    for (const char32_t letter : letters) {
        const int more = letter < 0x80 ? 0 : letter < 0x800 ? 1 : letter < 0x10000 ? 2 : 3;
        text += static_cast<char>((more == 0 ? 0 : 0xFF80u >> more) | letter >> 6 * more);
        for (int i = more - 1; i >= 0; --i) text += static_cast<char>(0x80 | (letter >> 6 * i & 0x3F));
    }
    return text;
}

int textWidth(const std::string& text) { return static_cast<int>(decode(text).size()); }

std::string shorten(const std::string& text, int width) {
    if (textWidth(text) <= width) return text;
    return width < 1 ? "" : encode(decode(text).substr(0, static_cast<size_t>(width - 1))) + "…";
}

std::vector<std::string> wrap(const std::string& text, int width) {
    const auto most = static_cast<size_t>(std::max(1, width));
    std::vector<std::string> lines;
    std::istringstream paragraphs(text);
    for (std::string paragraph; std::getline(paragraphs, paragraph);) {
        std::u32string rest = decode(paragraph);
        while (rest.size() > most) {
            const size_t blank = rest.rfind(U' ', most);
            const bool hasBlank = blank != rest.npos && blank > 0;
            lines.push_back(encode(rest.substr(0, hasBlank ? blank : most)));
            rest.erase(0, hasBlank ? blank + 1 : most);
        }
        lines.push_back(encode(rest));
    }
    return lines;
}
