// The two telephones and the alarm clock. They ring one at a time, and the clock has the last word.
#pragma once

#include <array>

#include "models.h"

namespace bathyscaph {

enum Device { FINISHED = -1, IDLE, YELLOW_RINGS, BLUE_RINGS, YELLOW_CALL, BLUE_CALL, ALARM_CLOCK };
enum Call { NO_CALL, LIFTED, CALL_PLANNED };

class Devices {
  public:
    Devices(BathyscaphModels& level, int pokus)
        : aktivni(level.room->field("aktivni", IDLE)),
          poc(level.room->field("poc", 100 + level.random(50 + pokus))),
          pronej(level.room->field("pronej", 10 + level.random(50))),
          halo(level.room->field("halo", NO_CALL)),
          zvon(level.room->field("zvon")),
          level(level),
          pokus(pokus) {}

    void update() {
        switch (aktivni) {
            case IDLE:
                if (poc > 0) --poc;
                else chooseDevice();
                break;
            case YELLOW_RINGS: telephoneRings(level.zluty, level.ztel, "bat-t-phone0", YELLOW_CALL); break;
            case BLUE_RINGS: telephoneRings(level.modry, level.mtel, "bat-t-phone1", BLUE_CALL); break;
            case YELLOW_CALL:
            case BLUE_CALL: awaitEndOfCall(); break;
            case ALARM_CLOCK: alarmClock(); break;
        }
        if (halo == LIFTED) planCall();
    }

    // The receiver whose telephone rings, if any does.
    const Model* ringing() const {
        return aktivni == YELLOW_RINGS ? level.zluty : aktivni == BLUE_RINGS ? level.modry : nullptr;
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
        if (yellow && blue) aktivni = level.odd(level.random(10)) ? YELLOW_RINGS : BLUE_RINGS;
        else aktivni = yellow ? YELLOW_RINGS : blue ? BLUE_RINGS : ALARM_CLOCK;
    }

    void telephoneRings(Model* receiver, const Model* telephone, const char* bell, Device call) {
        if (poc == 0) {
            stopRinging(receiver, IDLE);
            poc = 30 + level.random(30);
        } else {
            --poc;
            countDown(pronej);
            if (rests(receiver, telephone)) {
                rattle(receiver, bell);
            } else {
                stopRinging(receiver, call);
                halo = LIFTED;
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
        halo = CALL_PLANNED;
        const int draw = level.random(pokus > 5 ? 11 : 8);
        if (draw < 8) {
            for (const char* line : calls.at(draw)) level.room->planDialog(5, line);
        } else {
            level.room->planDialog(5, level.oneOf("bat-p-zhov", 2));
        }
        level.planReset(level.room, "halo", NO_CALL);
    }

    void awaitEndOfCall() {
        if (halo == CALL_PLANNED) return;
        poc = 30 + level.random(100);
        aktivni = IDLE;
    }

    void alarmClock() {
        Model* clock = level.ibudik;
        if (poc > 0) {
            --poc;
        } else if (!clock->isTalking()) {
            clock->talk("bat-t-budik", VOLUME_FULL, -1);
        } else if (clock->isMoving()) {
            clock->killSound();
            aktivni = FINISHED;
        }
    }

    Value& halo;  // how far the Call has got
    Value& zvon;  // counts up during a ring, and down in the pause after it
    BathyscaphModels& level;
    const int pokus;
};

}  // namespace bathyscaph
