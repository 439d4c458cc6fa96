// The command line under the room. The two Linux users type on it, a key a cycle: commands that change the music,
// a joke, and the laugh at it.
#pragma once

#include <array>
#include <string_view>
#include <utility>

#include "models.h"

namespace linux {

// Plans a line of one of the two, or of the command line.
inline void planLine(Level& level, Model* speaker, int delay, const std::string& line) {
    level.planDialogSet(delay, line, 1, speaker, "mluvi");
}

class CommandLine {
  public:
    // Starts the music, too.
    explicit CommandLine(LinuxModels& level) : level(level) { play(level.random(TRACKS)); }

    // After an undo or a load, the music is that of the restored state.
    void restoreMusic() {
        if (hudba != playing) play(hudba);
    }

    void startMusicCommand() {
        const int track = level.random(TRACKS - 1);
        prepare(track >= hudba ? track + 1 : track, 2);
    }

    void startJoke() { prepare(JOKE, 10); }

    // One cycle. False when nothing is being typed.
    bool update() {
        if (std::exchange(hasJustBegun, false)) return true;
        if (count <= 0) return false;
        pis();
        return true;
    }

  private:
    // The texts are numbered: first the command for each track, then these two.
    static constexpr int TRACKS = 14, JOKE = 14, LAUGH = 15;
    // The phases of a typist; those in between are for talking.
    static constexpr int RESTING = 0, FIRST_TYPING = 3, LAST_TYPING = 5;

    static std::string trackFile(int track) {
        static constexpr std::array<std::string_view, TRACKS> NAMES = {
            "kufrik",  "menu",    "rybky01", "rybky02", "rybky03", "rybky04", "rybky05",
            "rybky06", "rybky07", "rybky09", "rybky10", "rybky13", "rybky14", "rybky15"};
        return std::string(NAMES.at(static_cast<size_t>(track))) + ".ogg";
    }

    // The keys that are pressed, whatever the language of the subtitle.
    static std::string keystrokes(int text) {
        if (text == JOKE) return "man chattr > 1; man chmod > 2; diff 1 2";
        if (text == LAUGH) return "ha ha ha";
        return "mplayer " + trackFile(text);
    }

    void play(int track) {
        level.host->sound_playMusic("music/" + trackFile(track));
        hudba = playing = track;
    }

    // Chooses the text, and plans its first keystroke and its subtitle.
    void prepare(int number, int delay) {
        text = number;
        level.text->updateAnim();
        delka = static_cast<int>(keystrokes(number).size());
        level.planTimeAction(delay, [this] {
            pis();
            hasJustBegun = true;
        });
        planLine(level, level.text, 0, "text" + std::to_string(number));
    }

    // One step of typing, or of what follows it.
    void pis() {
        const int sinceLastKey = ++count - delka;
        if (sinceLastKey <= 0) pressKey();
        else if (text < TRACKS) runCommand(sinceLastKey);
        else erase(sinceLastKey);
    }

    void pressKey() {
        showTyped(count);
        const bool isSpace = keystrokes(text).at(static_cast<size_t>(int{count} - 1)) == ' ';
        level.cursor->talk(isSpace ? level.oneOf("space", 18) : level.oneOf("key", 30));

        // The hands go one to three places round a ring of four phases, with rest just before the typing ones.
        int phase = max(typist()->afaze, FIRST_TYPING - 1) + 1 + level.random(3);
        if (phase > LAST_TYPING) phase -= 4;
        showTypist(phase < FIRST_TYPING ? RESTING : phase);
    }

    void runCommand(int sinceLastKey) {
        if (sinceLastKey == 29) showTypist(FIRST_TYPING);
        if (sinceLastKey < 30) return;
        showTypist(RESTING);
        count = 0;
        showTyped(0);
        level.cursor->talk(level.oneOf("enter", 14));
        play(text);
        remarkOnNewMusic();
    }

    void remarkOnNewMusic() {
        if (level.random(3) == 0) {
            planLine(level, level.linuxak2, 0, "2-skriptik");
        } else if (dialneba >= 0 && level.random(8) < dialneba) {
            dialneba = -1;
            level.addv(10, "v-prepinani");
        }
        if (dialneba >= 0) ++dialneba;
    }

    // The joke and the laugh stand for a while, and are then erased from the end.
    void erase(int sinceLastKey) {
        constexpr int STANDS = 40;
        if (typist()->afaze != RESTING) showTypist(RESTING);
        if (sinceLastKey == STANDS && text == JOKE) planLine(level, level.linuxak2, 0, "2-trapnejsi");
        if (sinceLastKey <= STANDS) return;
        const int left = max(delka + STANDS - sinceLastKey, 0);
        showTyped(left);
        if (left > 0) return;
        count = 0;
        if (text != JOKE) return;
        planLine(level, level.linuxak1, 10, "1-trilobyte");
        prepare(LAUGH, 2);
    }

    Model* typist() const { return text == LAUGH ? level.linuxak2 : level.linuxak1; }
    void showTyped(int characters) { level.cursor->setAnim("default", characters); }
    void showTypist(int phase) { typist()->showPhase(phase); }

    LinuxModels& level;
    Value& text = level.text->afaze;            // which text is on the line
    Value& count = level.cursor->afaze;         // steps since the typing began; 0 while the line is idle
    Value& delka = level.text->field("delka");  // the length of the text
    // The track that is playing. It changes with the enter key and no sooner: a planned command may yet be dropped.
    Value& hudba = level.text->field("hudba");
    Value& dialneba = level.room->field("dialneba", 0);  // changes of music so far; -1 once he has complained
    int playing = 0;                                     // the track that the host plays: no undo changes that
    bool hasJustBegun = false;                           // the plan has made this cycle's keystroke
};

}  // namespace linux
