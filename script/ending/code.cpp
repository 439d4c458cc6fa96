// Home again. There is nothing to solve: the fish talk the mission over, a narrator tells how long it took, and they
// swim to the middle of the room to congratulate the player.
#include "models.h"
#include "play_time.h"
#include "script/share/led_fish.h"
#include "script/share/sucking_pet.h"

namespace ending {

struct Ending : EndingModels {
    enum Step { notBegun, comingHome, timeTold, congratulations };
    static constexpr int ACTOR_SUCK = 251;  // the pet's noises can be stopped without cutting off its answer

    bool zavermode = false;  // marks the level that closes the game

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky04.ogg");
        return {prog_init_room(), prog_init_pldik()};
    }

    Update prog_init_room() {
        zavermode = true;
        auto& uvod = room->field("uvod", notBegun);   // the Step of the show
        auto& hlaska = room->field("hlaska", 0);      // the narrator's next clip, from 1; 0 while he has nothing to say
        auto& cas = room->field("cas");               // the play time in hours
        auto& hotovo = room->field("hotovo", false);  // the player has been congratulated

        return [&, this, hasHeard = false]() mutable {
            hasHeard |= hotovo == true;
            // An undo may cost the plan, but not the congratulations; nor does it bring them back.
            if (isUndone() && !hasHeard && !host->game_isPlanning()) {
                if (uvod == congratulations) uvod = timeTold;
                if (uvod == comingHome && hlaska == 0) hlaska = 1;
            }
            if (uvod == notBegun) {
                uvod = comingHome;
                homecoming();
            } else if (uvod == timeTold) {
                uvod = congratulations;
                closingWalk();
            }
            if (hlaska == 1) cas = wholeHours(optionsGetAsInt("playtime"));
            if (hlaska < 1 || room->isTalking()) return;

            const std::vector<std::string> clips = playTimeClips(cas);
            room->talk(clips.at(static_cast<size_t>(int(hlaska) - 1)));
            if (++hlaska > std::ssize(clips)) {
                hlaska = 0;
                uvod = timeTold;
            }
        };
    }

    void homecoming() {
        addv(20, "z-v-doma");
        addm(10, "z-m-pocit");
        planDialogSet(5 + random(10), "bar-x-suckano", SuckingPet::sayingYes, pldik, "cinnost");
        addv(10 + random(20), "z-v-sef");
        addm(5, "z-m-nemluv");
        addv(2, "z-v-slyset");
        addm(6, "z-m-netusi");
        room->planDialog(5, "z-c-konkretne");
        adddel(3);
        planSet(room, "hlaska", 1);
    }

    // A busy fish faces the player.
    void closingWalk() {
        adddel(5);
        planTimeAction(0, [this] { planHyb(small, 14, 16); });
        addm(5, "z-m-dlouho");
        planBusy(big, true);
        addv(10, "z-v-pozdrav");
        planBusy(small, true);
        planBusy(big, false);
        addm(5, "z-m-oblicej");
        planTimeAction(0, [this] { planHyb(big, 15, 15); });
        addv(0, "z-v-forky");
        adddel(2);
        planBusy(big, true);
        planBusy(small, true);
        planDialog(TALK_INDEX_BOTH, 2, "z-o-blahoprejeme", [this] { room->field("hotovo") = true; });
        adddel(20);
        planBusy(big, false);
        planBusy(small, false);
    }

    void planHyb(const Model* fish, int x, int y) { planLeading(*this, fish, x, y); }

    Update prog_init_pldik() {
        return [this, pet = SuckingPet{*this, pldik, 2, ACTOR_SUCK, VOLUME_FULL}] {
            const bool isAnswering = pet.cinnost == SuckingPet::sayingYes;
            pet.act();
            if (isAnswering || pet.suckani == 0) host->model_killSound(ACTOR_SUCK);
            pet.show();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Ending>(opening); }

}  // namespace ending
