/*
 * Takes UTF-8 apart into code points, so that widths and line breaks are counted in letters and
 * not in bytes. Measuring, cutting, wrapping and cleaning go through decode(), and what is left is
 * put together again by encode(). Each code point counts as one column.
 */
#include "host/text.h"

#include <algorithm>
#include <bit>
#include <sstream>

std::u32string decode(const std::string& text) {
    std::u32string letters;
    for (size_t i = 0; i < text.size();) {
        const auto lead = static_cast<unsigned char>(text[i++]);
        const int length = std::countl_one(lead);  // 0 for a letter of one byte
        char32_t letter = lead & (0x7Fu >> length);
        int bytes = 1;
        // Stops at the first byte that is no continuation and leaves it unread, so that it starts
        // the next letter: a sequence cut short costs one question mark and not its neighbour.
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
        // The low eight bits of the shifted 0xFF80 are the marker of the lead byte. For é, 0xE9,
        // more is 1: 0xC0 | 3 gives 0xC3, and the loop adds 0xA9.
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
            // The search takes in the letter just past the width: "ab cd ef" at width 5 breaks at
            // blank 5 and keeps "ab cd" whole.
            const size_t blank = rest.rfind(U' ', most);
            // A blank at 0 would give an empty line, so it counts as none and the text is cut at
            // the full width.
            const bool hasBlank = blank != rest.npos && blank > 0;
            lines.push_back(encode(rest.substr(0, hasBlank ? blank : most)));
            rest.erase(0, hasBlank ? blank + 1 : most);
        }
        lines.push_back(encode(rest));
    }
    return lines;
}

std::vector<std::string> wrapEvenly(const std::string& text, int width) {
    int longestWord = 1;
    std::istringstream words(text);
    for (std::string word; words >> word;) longestWord = std::max(longestWord, textWidth(word));
    // The line count at full width is the one to keep. "aa bb cc dd" takes two lines at width 8
    // and still at 5, but more at 4, so it is wrapped at 5. Stopping at the longest word keeps
    // words uncut.
    const size_t lines = wrap(text, width).size();
    while (width > longestWord && wrap(text, width - 1).size() == lines) --width;
    return wrap(text, width);
}

bool isControl(char32_t letter) { return letter < U' ' || (letter >= 0x7F && letter < 0xA0); }

std::string harmless(const std::string& text) {
    std::u32string letters = decode(text);
    std::ranges::replace_if(
        letters, [](char32_t c) { return isControl(c) && c != U'\t' && c != U'\n'; }, U' ');
    return encode(letters);
}
