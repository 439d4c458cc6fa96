// The four vikings who sing: the score of their song, their complaints before it, and their faces.
#pragma once

#include <array>

#include "models.h"

namespace viking1 {

// The voices of the song are channels of their own, so that singing doesn't count as talking.
// The whistler's is the clock: a block lasts as long as his part. The two melody singers share one.
constexpr int PISKAC_SONG = 111, BASAK_SONG = 121, MELODAK_SONG = 131;

// The room's field `blok`, apart from the blocks 1 to 16 themselves.
enum { beforeSong = -1, armed = 0 };
constexpr int LAST_BLOCK = 16;

// Each singer's part in the blocks 1 to 16.
using Score = std::array<int, LAST_BLOCK>;
constexpr int no = -1;
// clang-format off
constexpr Score PISKAC_SCORE   = { 1,  1,  2,  2,  1,  1,  2,  2,  1,  1,  2,  2,  1,  1,  2,  2};
constexpr Score BASAK_SCORE    = {no, no, no,  1,  2,  2,  3,  3,  2,  2,  3,  3,  2,  2,  3,  3};
constexpr Score MELODAK1_SCORE = {no, no, no, no, no, no,  0,  0, no, no,  0,  0, no, no,  0,  0};
constexpr Score MELODAK2_SCORE = {no, no, no, no, no, no, no, no,  1,  2, no, no,  1,  2, no, no};
// clang-format on

struct Band : Viking1Models {
    static int partOf(const Score& score, int block) { return score.at(static_cast<size_t>(block - 1)); }

    void sing(int channel, const std::string& part) {
        host->model_killSound(channel);
        host->model_talk(channel, part);
    }

    // A viking grumbles about the silence as often as the plan has told him to, never twice alike in a row.
    Update grumbling(Model* viking, const std::string& line) {
        auto& hlasky = viking->field("hlasky", 0);  // lines still to speak
        auto& posl = viking->field("posl", -1);     // the variant spoken last
        return [&, this, viking, line] {
            if (hlasky <= 0 || viking->isTalking()) return;
            posl = randomExcept(3, posl);
            viking->talk(line + posl);
            --hlasky;
        };
    }

    Update prog_init_melodak1() {
        auto &blok = room->field("blok"), &startblok = room->field("startblok"), &afaze = melodak1->afaze;
        auto& hrat = melodak1->field("hrat", no);  // his part in this block
        auto& mrk = melodak1->field("mrk", 0);     // 1 while he blinks

        return [&, this, grumble = grumbling(melodak1, "d1-2-brb")] {
            grumble();
            if (startblok == 1) {
                hrat = partOf(MELODAK1_SCORE, blok);
                if (hrat == no) {
                    setanim(melodak1, "d?5-10a0");
                } else {
                    sing(MELODAK_SONG, "d1-z-v0");
                    setanim(melodak1, "a4a2a4a2a4a2a4a2"
                                      "a4a2d2a4a2d2a4a2d2a4a2d2a4a2d2a4a2d2"
                                      "a4a2a4a2a4a2a4a2"
                                      "a4a2d2a4a2d2a4a2d2a4a2d2"
                                      "a4a2d4a4");
                }
            }
            if (mrk == 1 && afaze != 0) ++afaze;
            goanim(melodak1);
            if (melodak1->isTalking()) afaze = random(2) * 2 + 2;
            else if (blok == beforeSong && chance(5)) afaze = 0;
            mrk = chance(5) ? 1 : 0;
            if (mrk == 1 && afaze > 0) --afaze;
            melodak1->updateAnim();
        };
    }

    Update prog_init_basak() {
        auto &blok = room->field("blok"), &startblok = room->field("startblok"), &afaze = basak->afaze;
        auto& hrat = basak->field("hrat", no);
        auto& mrk = basak->field("mrk", 0);
        afaze = 2;

        return [&, this, grumble = grumbling(basak, "d1-4-brb")] {
            grumble();
            if (startblok == 1) {
                const int part = partOf(BASAK_SCORE, blok);
                hrat = part;
                if (part != no) {
                    sing(BASAK_SONG, "d1-z-b" + std::to_string(part));
                    setanim(basak, part == 1 ? "a0d3a2d3a0d19a2d3"
                                               "a0d3a2d3a0d19a2d3"
                                             : "a0d3a2d3a0d19a2d3"
                                               "a0d3a2d3a0d6a2"
                                               "a0d3a2d3a0d6a2");
                }
            }
            if (mrk == 1) --afaze;
            if (basak->isTalking()) afaze = random(2) * 2;
            else if (blok == beforeSong) afaze = 2;
            goanim(basak);
            mrk = chance(5) ? 1 : 0;
            if (mrk == 1) ++afaze;
            basak->updateAnim();
        };
    }

    Update prog_init_piskac() {
        auto &blok = room->field("blok"), &startblok = room->field("startblok");
        auto& hrat = piskac->field("hrat", no);
        auto& xicht = piskac->field("xicht", 0);  // his face: the phase that he shows unless he blinks

        return [&, this, grumble = grumbling(piskac, "d1-3-brb")] {
            grumble();
            xicht = piskac->isTalking() ? random(2) * 2 : 0;
            if (blok >= armed) xicht = 6;
            if (startblok == 1) {
                const int part = partOf(PISKAC_SCORE, blok);
                hrat = part;
                xicht = 4;
                sing(PISKAC_SONG, "d1-z-p" + std::to_string(part));
            }
            piskac->afaze = xicht;
            if (chance(5)) ++piskac->afaze;
            piskac->updateAnim();
        };
    }

    Update prog_init_melodak2() {
        auto &blok = room->field("blok"), &startblok = room->field("startblok"), &afaze = melodak2->afaze;
        auto& hrat = melodak2->field("hrat", no);
        auto& mrk = melodak2->field("mrk", 0);

        return [&, this] {
            if (startblok == 1) {
                const int part = partOf(MELODAK2_SCORE, blok);
                hrat = part;
                if (part == no) {
                    afaze = 0;
                } else {
                    sing(MELODAK_SONG, "d1-z-v" + std::to_string(part));
                    setanim(melodak2, part == 1 ? "a2d15a3d15a2d28a0" : "a3d15a2d15a3d15a2d7");
                }
            }
            if (mrk == 1 && afaze == 1) afaze = 0;
            goanim(melodak2);
            mrk = chance(5) ? 1 : 0;
            if (mrk == 1 && afaze == 0) afaze = 1;
            melodak2->updateAnim();
        };
    }
};

}  // namespace viking1
