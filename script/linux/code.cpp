// The last room of Orvane: two Linux users quarrel without end, and the fish have to show both of them out.
#include "command_line.h"
#include "models.h"
#include "quarrel.h"
#include "script/share/prog_border.h"

namespace linux {

struct Linux : LinuxModels {
    BorderReport border{*this};
    std::optional<CommandLine> commandLine;
    std::optional<Quarrel> quarrel;

    std::vector<Update> prog_init() override {
        host->dialog_addFont("font_linuxer1", 125, 73, 255);
        host->dialog_addFont("font_linuxer2", 0, 207, 58);
        commandLine.emplace(*this);
        setFinalGoals(*this, {linuxak1, linuxak2});
        quarrel.emplace(*this, *commandLine);
        return {prog_init_room(), prog_init_linuxak(linuxak1), prog_init_linuxak(linuxak2), [this] { bubbles(); }};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", true);  // the introduction is still to come

        return [&, this] {
            if (isRestored()) commandLine->restoreMusic();
            if (border.stdBorderReport()) {
                addm(random(10) + 5, "m-ukolem");
                addv(random(10) + 5, "v-alespon");
            }
            if (uvod) {
                uvod = false;
                intro();
            }
            const bool isTyping = commandLine->update();
            if (!isTyping && isQuiet()) quarrel->update();
        };
    }

    void intro() {
        if (random(2) == 0) {
            addm(20, "m-tatinek");
            addv(8, "v-kdojiny");
            addm(0, "m-zadarmo");
        } else {
            addm(20, "m-zamykali");
            addv(2, "v-horydoly");
            addm(5, "m-linuxaci");
            addv(10, "v-ven");
        }
    }

    // He talks with the phases 0 to 2; the higher ones belong to his typing.
    Update prog_init_linuxak(Model* linuxak) {
        auto& mluvi = linuxak->field("mluvi");  // 1 while a line of his is spoken
        return [&mluvi, linuxak, this] {
            auto& afaze = linuxak->afaze;
            if (mluvi == 1 && linuxak->isTalking()) {
                afaze += 1 + random(2);
                if (afaze >= 3) afaze -= 3;
                linuxak->updateAnim();
            } else if (afaze == 1 || afaze == 2) {
                linuxak->showPhase(0);
            }
        };
    }

    // While the small fish holds the two bubbles up in their shaft, they flash one after the other.
    void bubbles() {
        if (small->Y == CORRIDOR_ROW && isRange(small->X, 10, 12) && bubble1->Y < CORRIDOR_ROW) {
            auto& step = bubble1->afaze;  // it counts on, far beyond the two pictures
            ++step;
            if (step == 1) bubble1->setAnim("default", 1);
            if (step == 2) bubble1->setAnim("default", 0);
            if (step == 8) step = 0;
            if (bubble2->Y < CORRIDOR_ROW) {
                if (step == 2) bubble2->showPhase(1);
                if (step == 3) bubble2->showPhase(0);
            }
        }
        if (bubble1->dir == dir_down) {
            bubble1->showPhase(0);
            bubble2->showPhase(0);
        }
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Linux>(opening); }

}  // namespace linux
