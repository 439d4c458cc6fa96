// A full car park, worked from afar. The fish wonder what moves the cars, and keep an eye on the red one.
#include "lights.h"

namespace rush {

enum Intro { warningDue, waitingForACar, introOver };

struct Rush : Lights {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky14.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", random(2));
        auto& myslim = room->field("myslim", 999);       // quiet cycles until they talk about the player; -1 after that
        auto& vysunout = room->field("vysunout", true);  // she has yet to suggest getting the red car out

        return [&, this] {
            if (uvod == warningDue) {
                uvod = introOver;
                addv(0, "v-upozornit");
                addm(9, "m-silou");
            }
            if (uvod == introOver && no_dialog() && myslim > 0) --myslim;
            if (bothReady()) {
                if (myslim == 0) {
                    myslim = -1;
                    addv(0, "v-mdneni");
                    addm(0, "m-myslis");
                    addv(0, "v-zopakuje");
                    addm(0, "m-obdivovat");
                }
                if (cervene->X == 11 && cervene->dir == dir_left && vysunout) {
                    vysunout = false;
                    addm(0, "m-vysunout");
                    addv(0, "v-chytra");
                }
                watchTheGate();
                if (uvod == waitingForACar && no_dialog() && isACarMoving()) {
                    uvod = introOver;
                    addm(5, "m-hraje");
                }
            }
            updateLights();
        };
    }

    // The red car's light still tells on which side of the gate it was in the cycle before.
    void watchTheGate() {
        const bool isOutside = cervene->X > CAR_PARK_WALL, wasOutside = cervene->afaze == outside;
        if (isOutside && !wasOutside) {
            addm(1, "sp-shout_small_02");
            addv(0, "v-codelas");
        }
        if (wasOutside && !isOutside) addm(1, "smrt-m-restart");
    }

    bool isACarMoving() const { return isAnyMoving(modelsFrom(cervene, zlute->index - cervene->index + 1)); }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Rush>(opening); }

}  // namespace rush
