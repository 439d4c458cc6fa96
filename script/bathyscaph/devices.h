// The two telephones and the alarm clock. They ring one at a time, and the clock has the last word.
#pragma once

#include <array>

#include "models.h"

namespace bathyscaph {

enum Device { finished = -1, idle, yellowRings, blueRings, yellowCall, blueCall, clockRings };
enum Call { noCall, lifted, callPlanned };

class Devices {
  public:
    Devices(BathyscaphModels& level, int pokus)
        : aktivni(level.room->field("aktivni", idle)),
          poc(level.room->field("poc", 100 + level.random(50 + pokus))),
          pronej(level.room->field("pronej", 10 + level.random(50))),
          halo(level.room->field("halo", noCall)),
          zvon(level.room->field("zvon")),
          level(level),
          pokus(pokus) {}

    void update() {
        switch (aktivni) {
            case idle:
                if (poc > 0) --poc;
                else chooseDevice();
                break;
            case yellowRings: telephoneRings(level.zluty, level.ztel, "bat-t-phone0", yellowCall); break;
            case blueRings: telephoneRings(level.modry, level.mtel, "bat-t-phone1", blueCall); break;
            case yellowCall:
            case blueCall: awaitEndOfCall(); break;
            case clockRings: alarmClock(); break;
        }
        if (halo == lifted) planCall();
    }

    // The receiver whose telephone rings, if any does.
    const Model* ringing() const {
        return aktivni == yellowRings ? level.zluty : aktivni == blueRings ? level.modry : nullptr;
    }

    Value& aktivni;  // the active Device
    Value& poc;      // cycles left of the idle wait, the ringing or the clock's delay
    Value& pronej;   // cycles of ringing until the snail may claim the call

  private:
    static bool rests(const Model* receiver, const Model* telephone) {
        return receiver->X == telephone->X && telephone->Y == int(receiver->Y) + 3;
    }

    void chooseDevice() {
        poc = 50 + level.random(80);
        zvon = 0;
        const bool yellow = rests(level.zluty, level.ztel), blue = rests(level.modry, level.mtel);
        if (yellow && blue) aktivni = level.odd(level.random(10)) ? yellowRings : blueRings;
        else aktivni = yellow ? yellowRings : blue ? blueRings : clockRings;
    }

    void telephoneRings(Model* receiver, const Model* telephone, const char* bell, Device call) {
        if (poc == 0) {
            stopRinging(receiver, idle);
            poc = 30 + level.random(30);
        } else {
            --poc;
            countDown(pronej);
            if (rests(receiver, telephone)) {
                rattle(receiver, bell);
            } else {
                stopRinging(receiver, call);
                halo = lifted;
            }
        }
        receiver->updateAnim();
    }

    // Each ring is followed by a pause of the same length.
    void rattle(Model* receiver, const char* bell) {
        if (receiver->isTalking()) {
            ++zvon;
            receiver->afaze = level.odd(int(zvon)) ? 1 : 2;
        } else if (zvon > 0) {
            --zvon;
            receiver->afaze = 0;
        } else {
            receiver->talk(bell);
        }
    }

    void stopRinging(Model* receiver, Device next) {
        receiver->killSound();
        receiver->afaze = 0;
        aktivni = next;
    }

    void planCall() {
        static const std::array<std::vector<const char*>, 8> calls{{
            {"bat-p-0", "bat-p-1"},
            {"bat-p-0", "bat-p-2", "bat-p-4"},
            {"bat-p-0", "bat-p-3"},
            {"bat-p-5"},
            {"bat-p-5", "bat-p-4"},
            {"bat-p-1", "bat-p-2"},
            {"bat-p-0", "bat-p-3", "bat-p-4"},
            {"bat-p-1"},
        }};
        halo = callPlanned;
        const int draw = level.random(pokus > 5 ? 11 : 8);
        if (draw < 8) {
            for (const char* line : calls.at(draw)) level.room->planDialog(5, line);
        } else {
            level.room->planDialog(5, level.oneOf("bat-p-zhov", 2));
        }
        level.planReset(level.room, "halo", noCall);
    }

    void awaitEndOfCall() {
        if (halo == callPlanned) return;
        poc = 30 + level.random(100);
        aktivni = idle;
    }

    void alarmClock() {
        Model* clock = level.ibudik;
        if (poc > 0) {
            --poc;
        } else if (!clock->isTalking()) {
            clock->talk("bat-t-budik", VOLUME_FULL, -1);
        } else if (clock->isMoving()) {
            clock->killSound();
            aktivni = finished;
        }
    }

    Value& halo;  // how far the Call has got
    Value& zvon;  // counts up during a ring, and down in the pause after it
    BathyscaphModels& level;
    const int pokus;
};

}  // namespace bathyscaph
