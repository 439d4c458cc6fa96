// The demonstration in the workshop: the game plays itself, and the fish explain what they may do and what not.
//
// The show goes on through the restarts that are part of it, so it knows the fish by their indices alone.
#pragma once

#include <sstream>

#include "script/level_funcs.h"

namespace briefcase {

// Each line is spoken as its row begins. w3 waits, letters are single moves, "small 17,25" swims there straight.
constexpr const char* HELP_SCHEDULE = R"(
help1 small: w3 small 17,25 w3 w3 LLL
help2 big: big 18,21 DLD w1 w27 w18 save w6 small 9,25
help3 small: w1 uull small 7,17 w3 r w5
help4 big: w7 w3 LLLL w13
help5 small: w7 w10 r w13 r w3 r w13 lll
help6 small: ddrr small 9,25 w1 small 7,25 w6 uuuu w19 d w39 restart w11
help7 big: w66 load w8
help8 big: w7 w29 big 9,23 DDLL big 7,30 RRR w3 U w3
help9 small: w3 U w5 w10 l w26 l w3 small 7,25 w3
help10 small: w5 uuuuuuu w16 l w25 l w44 restart w12
help11 big: w39 load w4 w5 big 9,23 DDLL big 7,30 RRR w2 U w1 U w6 w3
help12 small: w4 lulu w1 small 8,23 w1 small 8,17 w7 r w8 r w3 rrrrddrddd w1 rrr small 17,25
help13 small: w7 d w22 lll w11 rrd w2 llll w45 restart w8 load w4
help14 big: w10 small 7,25 w5 l w13
help15 small: uuu w7 rrrr w5 w2 LDD w2 LLLLL w1 LLLLDDDDDRRRU w2
help16 small: w6 w4 dddlldd w7 r w29 r w3 small 4,27 ddd w4 w3 U w2 U w6 w4 small 10,30 ur
help17 small: w11 w8 LLL w8 D big 3,28 w5 w6
help18 small: w4 small 7,29 small 7,25 l w3 u w6 d w6 uuuuu w4 u w4 l w5 rrrruu w5 rr w4 w3 big 8,28 DR w5
    U w1 UU w11 w3
help19 small: w4 llldd w1 rrrddd w8 r w2 r small 6,22 small 6,28 w1 small 14,28 urrr small 17,22 w2 ll w1 l
    w9
help20 big: rrr w3 w3 RRR w3 LLL w2 w3 small 17,26 lll w3 w3 LLL w4 big 10,26 w4 w3 small 18,26 w15 u w2 l
    w1
help21 small: w5 w4 big 15,26 w4 R w5 w7 l w5 l w8 r w2 r w3
help22 big: w70
help23 small: w114)";

class HelpDemo {
  public:
    HelpDemo(Host& host, int small, int big) : host(&host), small(small), big(big) {}

    void plan() const {
        std::istringstream schedule(HELP_SCHEDULE);
        for (std::string word; schedule >> word;) planWord(word, schedule);
    }

  private:
    void planWord(const std::string& word, std::istream& schedule) const {
        if (word.starts_with("help")) {
            std::string speaker;
            schedule >> speaker;
            planLine(speaker == "small:" ? small : big, word);
        } else if (word == "small" || word == "big") {
            int x, y;
            char comma;
            schedule >> x >> comma >> y;
            const HelpDemo demo = *this;
            host->level_planShow([=](int) { return word == "small" ? demo.smallMoveXY(x, y) : demo.bigMoveXY(x, y); });
        } else if (word == "save") {
            host->level_planShow([host = host](int) { return host->level_action_save(); });
        } else if (word == "restart") {
            host->level_planShow([host = host](int) { return host->level_action_restart(); });
        } else if (word == "load") {
            host->level_planShow([host = host](int) { return host->level_action_load(); });
        } else if (word.starts_with('w')) {
            planDelay(std::stoi(word.substr(1)));
        } else {
            for (const char letter : word) showMove(letter);
        }
    }

    // In some languages the line before outlasts its scene: the next scene waits for it.
    void planLine(int fish, const std::string& line) const {
        host->level_planShow([=, host = host](int) {
            if (host->dialog_isDialog() || host->game_isPlanning() || !host->level_isAtRest()) return false;
            planDialog(*host, fish, 0, line);
            return true;
        });
    }

    void planDelay(int delay) const {
        host->level_planShow([=](int count) { return count >= delay; });
    }

    void showMove(char letter) const {
        host->level_planShow([=, host = host](int) { return host->level_action_move(letter); });
    }

    bool smallMoveXY(int x, int y) const { return moveXY(small, "udlr", x, y); }
    bool bigMoveXY(int x, int y) const { return moveXY(big, "UDLR", x, y); }

    // One step on the straight way to a cell; true once the fish is there.
    bool moveXY(int fish, std::string_view letters, int destX, int destY) const {
        if (!host->level_isAtRest()) return false;
        const auto [x, y] = host->model_getLoc(fish);
        const auto isWater = [&](int column, int row) { return host->model_equals(-1, column, row); };
        const auto go = [&](int dir) {
            host->level_action_move(letters[static_cast<size_t>(dir - dir_up)]);
            return false;
        };
        if (x > destX && isWater(x - 1, y)) return go(dir_left);
        if (x < destX && isWater(x + host->model_getW(fish), y)) return go(dir_right);
        if (y > destY && isWater(x, y - 1)) return go(dir_up);
        if (y < destY && isWater(x, y + host->model_getH(fish))) return go(dir_down);
        if (x != destX || y != destY) throw ScriptError("moveXY - fish cannot move");
        return true;
    }

    Host* host;
    int small, big;
};

}  // namespace briefcase
