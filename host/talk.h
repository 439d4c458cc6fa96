// The lines that the fish and others speak: their texts in all languages, and which are playing now.
#pragma once

#include <map>
#include <string>
#include <unordered_map>
#include <utility>
#include <vector>

struct Colour {
    int red = 255, green = 255, blue = 255;
    bool operator==(const Colour&) const = default;
};

struct Subtitle {
    std::string text;
    Colour colour;
};

class Talk {
  public:
    struct Entry {
        std::string sound, font, subtitle;
    };
    struct Playing {
        int actor;
        std::string line;
        Subtitle subtitle;
        int cyclesLeft;
        bool loops, dialogue;
    };

    void addLine(const std::string& line, const std::string& lang, Entry entry) {
        lines[line][lang] = std::move(entry);
    }
    void addFont(const std::string& font, Colour colour) { fonts[font] = colour; }
    void takeFonts(const Talk& other) { fonts = other.fonts; }

    // The text of a line as a player of that language reads it; "id@value" puts the value in place of "%1".
    Subtitle subtitle(const std::string& line, const std::string& lang) const;
    // A line cuts no other. `loops` is how often it is repeated, -1 until the actor is silenced.
    void speak(int actor, const std::string& line, const std::string& lang, int loops, bool dialogue);
    // Puts other lines in place of all that are playing, and returns those.
    std::vector<Playing> exchangePlaying(std::vector<Playing> other) { return std::exchange(nowPlaying, other); }
    // Lets lines of another attempt play to their end.
    void finish(const std::vector<Playing>& begun);
    void silence(int actor);
    void endLoops() {
        std::erase_if(nowPlaying, [](const Playing& line) { return line.loops; });
    }
    bool isTalking(int actor) const;
    bool isDialog() const;
    const std::vector<Playing>& playing() const { return nowPlaying; }
    // Until every line that ends by itself has ended.
    int cyclesLeft() const;
    // One game cycle passes.
    void pass();

  private:
    std::unordered_map<std::string, std::map<std::string, Entry>> lines;
    std::map<std::string, Colour> fonts;
    std::vector<Playing> nowPlaying;
};

// The language itself, its plain form and English: where to look for a text, in this order.
std::vector<std::string> fallbacks(const std::string& lang);
// A text with values in place of "%1", "%2" and so on.
std::string fillIn(const std::string& text, const std::vector<std::string>& values);
// How many game cycles it takes to read a text.
int readingTime(const std::string& text);
