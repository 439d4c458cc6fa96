// The pink creature's little one. It looks about, dozes and sucks, and has an opinion on what the fish say of it.
// Its pictures: seven looks, each followed by the same look while sucking. Its sounds are "bar-x-suck...".
#pragma once

#include "script/level_funcs.h"

// An Update.
struct SuckingPet {
    enum Activity { looking, dozing, sayingNo = 201, sayingYes = 202 };
    static constexpr int EYES_CLOSED = 6;

    Level& level;
    Model* model;
    int boutChance;  // in percent, of beginning to suck in a cycle
    int noiseActor, noiseVolume;
    Value& cinnost = model->field("cinnost", looking);  // its Activity; the conversations set the two answers
    Value& oci = model->field("oci", 0);                // its look
    Value& suckani = model->field("suckani", 0);        // sucks left of this bout
    Value& suckfaze = model->field("suckfaze");         // the step within a suck

    void operator()() const {
        act();
        show();
    }

    void show() const {
        model->afaze = 2 * (level.chance(5) ? EYES_CLOSED : int(oci));
        if (suckani > 0) suck();
        model->updateAnim();
    }

    void act() const {
        switch (cinnost) {
            case looking:
                if (level.random(1000) < 5) cinnost = dozing;
                if (level.chance(5)) {
                    oci = level.random(5);
                    if (oci != 0) ++oci;  // look 1 is kept for saying no
                }
                if (suckani == 0 && level.chance(boutChance)) startBout(level.randint(1, 5));
                break;
            case dozing:
                if (level.random(1000) < 10) cinnost = looking;
                oci = EYES_CLOSED;
                if (suckani == 0 && level.chance(boutChance)) startBout(level.randint(1, 4));
                break;
            case sayingNo: answer(1); break;
            case sayingYes: answer(0); break;
        }
    }

    // The bout that an answer starts goes on long after it.
    void answer(int look) const {
        if (!model->isTalking()) cinnost = looking;
        oci = look;
        if (suckani == 0) startBout(1000);
    }

    void startBout(int sucks) const {
        suckani = sucks;
        suckfaze = 0;
    }

    void suck() const {
        const bool isAnswering = cinnost == sayingNo || cinnost == sayingYes;
        if (suckfaze == 0 && !isAnswering)
            level.host->model_talk(noiseActor, level.oneOf("bar-x-suck", 4), noiseVolume);
        if (level.isRange(suckfaze, 1, 3)) ++model->afaze;
        if (suckfaze == 5) --suckani;
        suckfaze = (suckfaze + 1) % 6;
    }
};
