// The fish arrive at the dump by way of the toilet, and take turns at two talks about the computer they find there.
#include "models.h"

namespace computer {

struct Computer : ComputerModels {
    enum TalkSet { noneYet, aboutThePrize, aboutTheData };
    TalkSet lastTalk = noneYet;  // no field: undo and redo leave the alternation where it stands

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky14.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);                                // the arrival talk has had its chance
        auto& opocitaci1 = room->field("opocitaci1", randint(100, 399));    // quiet cycles until a computer talk
        auto& opocitaci2 = room->field("opocitaci2", randint(1500, 3499));  // and until another
        auto& onachazeni = room->field("onachazeni", 0);                    // he has had a look at the monitor
        auto& okramu = room->field("okramu", 0);                            // she has complained of the lifting
        auto& ovyvrtce = room->field("ovyvrtce", 1);                        // 0 while the corkscrew remark may come

        return [&, this] {
            if (!isQuiet()) return;
            countDown(opocitaci1, opocitaci2);

            if (uvod == 0) {
                uvod = 1;
                if (chance(200 / pokus)) arrivalTalk();
            } else if (onachazeni == 0 && dist(big, monitoor) <= 1 && look_at(big, monitoor) && chance(7)) {
                onachazeni = 1;
                if (chance(60)) addv(5, "poc-v-nenajde");
            } else if (opocitaci1 == 0 || opocitaci2 == 0) {
                (opocitaci1 == 0 ? opocitaci1 : opocitaci2) = randint(5000, 9999);
                lastTalk = nextTalk();
                if (lastTalk == aboutThePrize) {
                    prizeTalk();
                } else {
                    dataTalk();
                    ovyvrtce = 0;
                }
            } else if (ovyvrtce == 0 && carriesCorkscrew() && dist(small, vrtidlo) > 2 && chance(2)) {
                ovyvrtce = 1;
                addm(4, "poc-m-vyvrtka");
            } else if (okramu == 0 && (monitoor->dir == dir_up || pociitac->dir == dir_up) && chance(8)) {
                okramu = 1;
                addm(10, "poc-m-kram");
                addv(5, "poc-v-mono");
            }
        };
    }

    // Its bar lies on the big fish.
    bool carriesCorkscrew() const { return big->Y == vrtidlo->Y + 2 && dist(big, vrtidlo) == 0; }

    TalkSet nextTalk() {
        const bool isPrize = lastTalk == noneYet ? random(2) == 0 : lastTalk == aboutTheData;
        return isPrize ? aboutThePrize : aboutTheData;
    }

    void arrivalTalk() {
        addmOneOf(randint(5, 14), "poc-m-lezt", 3);
        addvOneOf(random(10), "poc-v-kam", 4);
    }

    void prizeTalk() {
        addm(30, "poc-m-myslis");
        addv(4, "poc-v-multimed");
        addv(randint(5, 24), "poc-v-vyresil");
        addm(randint(5, 14), "poc-m-kcemu");
        addv(0, "poc-v-pssst");
    }

    void dataTalk() {
        addv(30, "poc-v-napad");
        addm(randint(5, 24), "poc-m-mohlby");
        addv(2, "poc-v-stahni");
        addm(randint(4, 13), "poc-m-ukryta");
        switch (random(3)) {
            case 0:
                proposeTheSlot(randint(20, 219));
                addm(randint(5, 34), "poc-m-zezadu");
                break;
            case 1: addm(randint(20, 79), "poc-m-zezadu"); break;
            case 2:
                addm(randint(5, 34), "poc-m-zezadu");
                proposeTheSlot(randint(20, 69));
                break;
        }
    }

    void proposeTheSlot(int delay) {
        addv(delay, "poc-v-dira");
        addm(5, "poc-m-mechanika");
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Computer>(opening); }

}  // namespace computer
