// A room without a wall, under a sky that rolls by. She has questions about it, and he has an answer to everything.
#include "models.h"

namespace nowall {

struct Nowall : NowallModels {
    static constexpr int SKY_HEIGHT = 37, LAST_QUESTION = 4;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky01.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        auto& misto = room->field("misto", 0);       // how far down the sky is drawn
        auto& uvod = room->field("uvod", true);      // the opening is still to come
        auto& ptafaze = room->field("ptafaze", -1);  // the last question asked
        int zbyva = 70 + random(70);                 // quiet cycles until the next one

        return [&, this, zbyva]() mutable {
            if (isQuiet()) --zbyva;
            if (zbyva == 0) {
                ++ptafaze;
                zbyva = 100 + random(100);
                addm(0, "m-otazka" + ptafaze);
                if (ptafaze == LAST_QUESTION) ptafaze = 0;  // it gets the first answer, and so they go round
                addv(5, "v-odpoved" + ptafaze);
            }
            if (uvod) {
                const int variant = random(4);
                if (variant != 0) roomRemark();
                if (variant != 1) cylinderRemark();
                uvod = false;
            }
            if (++misto == SKY_HEIGHT) misto = 0;
            room->setViewShift(0, misto);
        };
    }

    void roomRemark() {
        addm(10, "m-zvlastni");
        addv(2, "v-zadne");
        if (random(3) != 0) addm(4, "m-zeme");
    }

    void cylinderRemark() {
        addm(30, "m-uvedomit");
        if (random(3) != 0) addv(0, "v-nad");
        addm(0, "m-predmet");
        if (random(3) != 0) addv(10, "v-krehci");
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Nowall>(opening); }

}  // namespace nowall
