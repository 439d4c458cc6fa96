// A hall of old art, where the fish wonder at the exhibits and a totem laughs and growls at them.
#include <algorithm>

#include "models.h"

namespace aztec {

// Runs the talk and the movement of the hall through four update functions, one each for the room,
// the totem, the gold dragon and the skull. prog_init hands them over as a list, and what they
// must remember from call to call lives in named fields of the models. The room's update plans
// remarks when nobody is speaking and starts at most one group of them per call. It meets the
// totem in two places: it plans a write to the totem's cinnost field to make it laugh, and it
// watches isTalking to learn when a sound begins and ends.
struct Aztec : AztecModels {
    // The order matters, since a random number is stored as one of these: 0 means no introduction,
    // 1 the full one and 2 the short one.
    enum Intro { noIntro, fullIntro, shortIntro };
    // waiting and heard can alternate many times; commented is the end, as no branch leads out of
    // it.
    enum Listening { waiting, heard, commented };
    // Even tens start an action and the number after them waits for it to end. The distance from
    // rest to rested is the length of the pause, so changing either number changes the pause.
    enum Totem { idle = 0, laugh = 10, laughing = 11, growl = 20, growling = 21, rest = 100, rested = 120 };
    static constexpr int SHELF = 10;  // the row on which the pyramid stands

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky06.ogg");
        return {prog_init_room(), prog_init_sklebak(), prog_init_zlaty(), prog_init_lebzna()};
    }

    // Binds the fields once and returns a closure that tests its cases from top to bottom. A case
    // that does not hold, or whose random draw fails, lets the later ones have their turn in the
    // same call.
    Update prog_init_room() {
        auto& olebce = room->field("olebce", 0);                                      // the skull has had its remark
        // While pokus is 1 the draw is skipped and the remark is still to come; later it may be
        // marked as made from the start.
        auto& odrackovi = room->field("odrackovi", pokus > 1 && chance(50) ? 1 : 0);  // so has the gold dragon
        auto& osklebakovi = room->field("osklebakovi", 500 + random(2000));    // quiet cycles to the totem's; -1 done
        auto& osklebu = room->field("osklebu", waiting);                       // listening for the totem's sounds
        auto& opadu = room->field("opadu", 0);                                 // she has remarked on a falling amphora
        auto& uvod = room->field("uvod", pokus == 1 ? fullIntro : random(3));  // the introduction still to come

        // The names captured by reference are themselves references to fields, so they stay valid
        // after this method returns. A plain local would not, which is why the list of amphoras is
        // moved into the closure as its own member.
        return [&, this, amphoras = findAmphoras()] {
            if (!isQuiet()) return;
            // Placed after the quiet test, so the time spent on talk does not count towards the
            // totem's remark.
            countDown(osklebakovi);

            if (uvod == fullIntro) {
                uvod = noIntro;
                seahorseTalk();
                addm(10 + random(50), "bot-m-zajem");
                addv(random(10), "bot-v-podivat");
            } else if (uvod == shortIntro && small->Y < SHELF) {
                // Reached once the small fish is above the shelf. Until then the short
                // introduction stays pending and does not hold up the remarks below.
                uvod = noIntro;
                seahorseTalk();
            } else if (olebce == 0 && dist(small, lebzna) < 4) {
                olebce = 1;
                if (random(2) == 0) addv(5, "bot-v-lebka");
                else addm(5, "bot-m-vidim");
            } else if (odrackovi == 0 && look_at(small, zlaty) && dist(small, zlaty) < 4 && chance(6)) {
                odrackovi = 1;
                addm(5, "bot-m-zivy");
            } else if (osklebakovi == 0) {
                // Moves the counter off 0, so that this case stops matching.
                osklebakovi = -1;
                addv(50, "bot-v-vsim");
                addm(random(20), "bot-m-vypada");
                // Planned behind the two lines, so the laugh answers them. The write replaces
                // whatever state the totem is in, even a rest half counted.
                planSet(sklebak, "cinnost", laugh);
            } else if (osklebu == waiting && sklebak->isTalking()) {
                osklebu = heard;
            } else if (osklebu == heard && !sklebak->isTalking()) {
                // Judged when the sound ends: if the small fish is too far away by then, listening
                // starts afresh and the next sound gives another chance.
                osklebu = dist(small, sklebak) < 3 ? commented : waiting;
                if (osklebu == commented) {
                    addm(10, "bot-m-ble");
                    if (chance(60)) addv(5 + random(10), "bot-v-totem");
                }
            } else if (opadu == 0 && std::ranges::count_if(amphoras, fallsBelowShelf) == 1 && chance(5)) {
                // The case wants exactly one piece falling; two at the same moment do not set it
                // off.
                opadu = 1;
                addm(10, "bot-m-padaji");
                addvOneOf(random(20), "bot-v-vsak", 2);
            }
        };
    }

    // Whatever has two cells, the steel bar too, passes for an amphora. The seahorse does not.
    std::vector<const Model*> findAmphoras() const {
        // Width plus height is 3 just for one by two and two by one; a small head gives 2 and a
        // tall vase 4. The list is built once, so the models must exist before prog_init runs.
        std::vector<const Model*> found;
        for (const Model* model : getModelsTable())
            if (model != konik && model->getW() + model->getH() == 3) found.push_back(model);
        return found;
    }

    // Bottom-tier pieces are added at row 8, so a fall has to take them two rows down, to 10,
    // before it counts.
    static bool fallsBelowShelf(const Model* model) { return model->dir == dir_down && model->Y >= SHELF; }

    // Shared by both introductions. The full one plans two more lines behind it, the short one
    // stops here.
    void seahorseTalk() {
        addm(20 + random(40), "bot-m-vidis");
        addvOneOf(random(10), "bot-v-uveznen", 2);
    }

    // A state machine in one field. Each sound has a state that starts it and one that waits for
    // its end, so talk and setanim are called once per sound and not on every update.
    Update prog_init_sklebak() {
        auto& cinnost = sklebak->field("cinnost", idle);  // what it is doing; counts up while it rests
        return [&, this] {
            switch (cinnost) {
                case idle:
                    sklebak->afaze = 0;
                    // Five draws in a thousand leave idle, on average one in 200 updates; laugh
                    // and growl are then equally likely.
                    if (random(1000) < 5) cinnost = random(2) == 0 ? laugh : growl;
                    break;
                case laugh:
                    setanim(sklebak, "a2a3a4R");
                    sklebak->talk("bot-x-smich");
                    cinnost = laughing;
                    break;
                case laughing:
                    // Steps the animation set in the laugh state; setting it here instead would
                    // restart it on every update.
                    goanim(sklebak);
                    if (!sklebak->isTalking()) cinnost = rest;
                    break;
                case growl:
                    // Stays in place through growling, which does not touch the phase.
                    sklebak->afaze = 5;
                    sklebak->talk(oneOf("bot-x-gr", 2));
                    cinnost = growling;
                    break;
                case growling:
                    if (!sklebak->isTalking()) cinnost = rest;
                    break;
                case rest:
                    sklebak->afaze = 0;
                    // Takes 100 to 101; the default case then adds one per update up to 120, and
                    // rested returns to idle. From the first rest update to idle makes 21 updates.
                    ++cinnost;
                    break;
                case rested: cinnost = idle; break;
                default: ++cinnost;
            }
            sklebak->updateAnim();
        };
    }

    Update prog_init_zlaty() { return animated(zlaty, "a0d2a1d2R"); }

    Update prog_init_lebzna() {
        return [this] {
            if (isEvery(2)) return;
            lebzna->showNextPhase(4);
        };
    }
};

// The caller owns the level through the returned pointer and sees it as a plain Level.
std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Aztec>(opening); }

}  // namespace aztec
