// What is left of the party: five guests take turns in the cabin's windows, each with an act made up as it starts.
// They never move: only their pictures are shifted.
#pragma once

#include "models.h"
#include "script/share/party_boat.h"

namespace party2 {

// A guest's zprava. Between the two, 1 and 2 ask it to show in that window.
enum { unasked = 0, onShow = 3 };

struct Guests : Party2Models {
    // 1 while a guest holds the window, else 0.
    Value& windowHeld(int window) { return room->field(window == 1 ? "okno1" : "okno2"); }

    // Now and then a free window is offered to one of the guests.
    void offerWindow(bool firstFree, bool secondFree) {
        if (!(firstFree || secondFree) || random(1000) >= 25) return;
        const int window = firstFree && secondFree ? random(2) + 1 : firstFree ? 1 : 2;
        Model* const guests[] = {frkavec, hnat, lahev, kuk, ruka};
        Value& zprava = guests[random(5)]->field("zprava");
        if (zprava != unasked) return;
        zprava = window;
        windowHeld(window) = 1;
    }

    Update prog_init_kuk() {
        return guestUpdate(kuk, [this]() -> std::string {
            const int act = random(3);
            if (act == 0) return "a0a1a2a3a4a5d?1-10a4a3a2a1a0";
            if (act == 2) return "a17a18a19a20a21a22a23d?1-10a22a21a20a19a18a17";
            const std::string look = oneOf({"d?1-10", "d?1-4a11a12a13a14a15a16d4a15a14d?5-10a13a12a11",
                                            "d?1-4a11a12a13a14a15a16d?3-10a15a14a13a12a11"});
            return "a6a7a8a9a10" + look + "a10a9a8a7a6";
        });
    }

    // The hand rises, waves between phases 5 and 6 if it gets so far, and sinks again.
    Update prog_init_ruka() {
        return guestUpdate(ruka, [this] {
            std::string act;
            int phase = 0;
            for (int steps = random(14) + 2; steps > 0; --steps) {
                act.append("a").append(std::to_string(phase)).append(phase >= 5 ? "d1" : "");
                phase = phase == 6 ? 5 : phase + 1;
            }
            while (phase > 0) act.append("a").append(std::to_string(--phase));
            return act;
        });
    }

    Update prog_init_frkavec() {
        frkavec->field("frkacka", 0);  // his horn: 0 rolled up, 1 short, 2 long
        return guestUpdate(frkavec, [this] {
            std::string act = "a0a1a2a3a4a5";
            for (int blows = random(5) + 1; blows > 0; --blows) {
                act += oneOf({"d?5-20a6d6a5", "d?5-20a6s[frkacka],1s[frkacka],2d6s[frkacka],1s[frkacka],0a5"});
            }
            return act + "a4a3a2a1a0";
        });
    }

    // The leg teases a few times, then shows in full, and repeats that a few times.
    Update prog_init_hnat() {
        auto& drazdit = hnat->field("drazdit", random(5) + 1);  // teasings left; below 0, repeats left
        return guestUpdate(hnat, [&, this]() -> std::string {
            if (drazdit > 0) {
                --drazdit;
                return teasing();
            }
            if (drazdit == 0) {
                const std::string end = oneOf({"a14a15a16a17a18a19a20a21", "d3a15a17a19a21", "d7a15a18a21"});
                drazdit = -random(5) - 2;
                return "a0a1a2a3a4a5a6a7a8a9a10a11a12a13" + end;
            }
            if (++drazdit == 0) drazdit = random(5) + 1;
            return hnat->anim.text();
        });
    }

    Update prog_init_lahev() {
        return guestUpdate(lahev, [this] {
            std::string act = "a0a1a2a3a4a5a6a7a8";
            for (int bouts = random(4); bouts > 0; --bouts) {
                for (int gulps = random(3) + 1; gulps > 0; --gulps) act += "a9a10";
                act += "a11a12a13a14a9d?1-6";
            }
            return act + "a8a7a6a5a4a3a2a1a0";
        });
    }

    // The horn unrolls into the other window, if that is the way the blower faces.
    Update prog_init_frk() {
        auto& okno = frk->field("okno", 0);
        auto& frkacka = frkavec->field("frkacka");
        auto& blowersWindow = frkavec->field("okno");
        auto& strana = frkavec->field("strana");
        frk->setEffect("invisible");
        return [&, this] {
            okno = 0;
            if (frkacka > 0 && blowersWindow == (strana == 0 ? 2 : 1)) {
                okno = 3 - int(blowersWindow);
                frk->afaze = int(frkacka) - 1;
            }
            drawInWindow(frk, okno, strana == 1);
        };
    }

  private:
    std::string teasing() {
        std::string act = "a0a1a2a3a4a5a6a7";
        act += oneOf({"d1a6a4", "a8d1a6a4", "a8a9d1a8a6a4", "a8a9a10d1a8a6a4"});
        for (int wiggles = random(5); wiggles > 0; --wiggles) act += "d1a3d1a4";
        return act + "a3a2a1a0";
    }

    Update guestUpdate(Model* guest, std::function<std::string()> makeUpAct) {
        auto& zprava = guest->field("zprava", unasked);
        auto& okno = guest->field("okno", 0);      // the window it shows in, or 0
        auto& strana = guest->field("strana", 0);  // 1 mirrored
        guest->setEffect("invisible");
        return [&, guest, makeUpAct, this] {
            if (zprava == 1 || zprava == 2) {
                okno = zprava;
                zprava = onShow;
                strana = random(2);
                setanim(guest, makeUpAct());
            }
            if (guest->hasAnim() && !endanim(guest)) {
                goanim(guest);
            } else if (zprava == onShow) {
                windowHeld(okno) = 0;
                zprava = unasked;
                okno = 0;
            }
            drawInWindow(guest, okno, strana == 1);
        };
    }

    void setViewShift(Model* model, const Model* reference, int dx, int dy) {
        model->setViewShift(int(reference->X) + dx - int(model->X), int(reference->Y) + dy - int(model->Y));
    }

    // Window 0 hides the figure.
    void drawInWindow(Model* figure, int window, bool reversed) {
        setViewShift(figure, kabina, window == 2 ? 9 : 3, 1);
        showFigure(figure, window != 0, reversed);
        figure->updateAnim();
    }
};

}  // namespace party2
