// The film from the briefcase: a narrator gives the fish their orders while numbered frames run by.
#include <sstream>

#include "script/share/level_dialog.h"

namespace briefcase {

// Each line is started as its row begins. 000 is a frame, 001-003 a run of them, p7 a pause, and `wait` lasts until
// the narrator has finished.
constexpr const char* FILM_SCHEDULE = R"(
p7 000 p1 001-003
kd-uvod: 004-051 p9 052 p2 053 p2 054 p2 055 p8 wait
kd-ufo: p6 056 p12 057 p12 058 p12 059 p12 060 p12 061 p13 062 p23 063-071 p3 072-073 p2 074 p1 075 p1 076
    p1 077 p2 078-082 p3 083 p1 084 p1 085 p1 086-087 p1 088 p2 089-093 p2 094 wait
kd-mesto: p14 095 p31 096 p23 097-125 wait
kd-bermudy: p4 126 p31 127-169 wait
kd-silver: p9 170 p14 171 p2 172 p13 173 p11 174 p8 175 p8 176 p7 177 p7 178 p6 179 p6 180 p5 181 p5 182 p5
    183 p3 184 p2 185 wait
kd-pocitac: p14 186 p4 187-192 p15 193 p1 194 p1 195 p1 196 p28 197 p17 198-208 wait
kd-zelva: p2 209-220 p9 221 p25 222 p25 223-246 wait
kd-elektr: p6 247 p19 248-257 p10 258 p14 wait
kd-gral: 259-279 wait
kd-zaver: p3 280-290 p26 291 p34 292 wait
kd-znici: p27)";

constexpr int actor_index = 1;  // the narrator; no model has this voice

class Film {
  public:
    explicit Film(Host& host) : host(host) {}

    void plan() {
        host.game_planAction([&host = host](int) {
            host.sound_playMusic("music/kufrik.ogg");
            host.demo_display("images/demo_briefcase/kufr256.png", 0, 0);
            return true;
        });
        std::istringstream schedule(FILM_SCHEDULE);
        for (std::string word; schedule >> word;) planWord(word);
    }

  private:
    void planWord(const std::string& word) {
        if (word.ends_with(':')) {
            talk(word.substr(0, word.size() - 1));
        } else if (word == "wait") {
            waitForTalker();
        } else if (word.starts_with('p')) {
            planDelay(std::stoi(word.substr(1)));
        } else {
            const size_t dash = word.find('-');
            planAnim(dash == std::string::npos ? 1 : std::stoi(word.substr(dash + 1)) - std::stoi(word) + 1);
        }
    }

    void planDelay(int delay) {
        if (delay > 0) host.game_planAction([=](int count) { return count >= delay - 1; });
    }

    void talk(const std::string& line) {
        host.game_planAction([=, &host = host](int) {
            host.model_talk(actor_index, line);
            return true;
        });
    }

    void waitForTalker() {
        host.game_planAction([&host = host](int) { return !host.model_isTalking(actor_index); });
    }

    void planAnim(int count) {
        for (int i = 0; i < count; ++i) nextPicture();
    }

    // Some frames hold writing and exist once for each language.
    void nextPicture() {
        host.game_planAction([&host = host, frame = picture_counter++](int) {
            const std::string digits = std::to_string(frame);
            const std::string picture = "images/demo_briefcase/demo_" + std::string(3 - digits.size(), '0') + digits;
            const std::string code = host.options_getParam("lang").value_or("").substr(0, 2);
            const std::string localized = picture + "_" + code + ".png";
            host.demo_display(host.file_exists(localized) ? localized : picture + ".png", 135, 25);
            return true;
        });
    }

    Host& host;
    int picture_counter = 0;
};

void demo_briefcase(Host& host) {
    DialogState(host, "briefcase").dialogLoad("script/briefcase/brief_");
    Film(host).plan();
}

}  // namespace briefcase
