// Texts as a terminal shows them: their letters, how wide they are, and where a line breaks.
#pragma once

#include <string>
#include <vector>

// Between UTF-8 and letters. What is no UTF-8 becomes a question mark.
std::u32string decode(const std::string& text);
std::string encode(const std::u32string& letters);
int textWidth(const std::string& text);
// Cuts a text that is too wide, and says so with three dots.
std::string shorten(const std::string& text, int width);
// Breaks a text at its line breaks, and between words where a line would be too long.
std::vector<std::string> wrap(const std::string& text, int width);
// Into as many lines, but of about the same length, so that no word is left alone on the last.
std::vector<std::string> wrapEvenly(const std::string& text, int width);
// Whether it commands a terminal. Texts come from files that anybody edits: none of their letters may.
bool isControl(char32_t letter);
// A text fit to be printed: of the letters that command a terminal, only tabs and line breaks are left.
std::string harmless(const std::string& text);
