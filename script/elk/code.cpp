// Two veterans who never heard that the war is over: a German parrot and a Russian elk, who speak ever more rarely.
#include "models.h"
#include "script/share/startled_snail.h"

namespace elk {

// What the elk and the parrot are doing, in their field `cinnost`. The end of a line sets it back to resting.
enum Activity {
    resting = 0,
    idling = 1,
    startShortGesture = 10,
    shortGesture = 11,
    startLongGesture = 20,
    longGesture = 21,
    chooseGesture = 30,
    elkTalks = 101,
    parrotTalks = 111,
};

// The kinds of timed remarks.
enum Remark { parrotAsks, parrotBarks, elkDeclares };

// The room script picks the lines and has the plan write the speaker's `cinnost`; the figures' own
// scripts turn that field into pictures, and the elk's also moves it on by itself.
struct Elk : ElkModels {
    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky09.ogg");
        return {prog_init_room(), prog_init_papouch(), startledSnail(*this, snecik), prog_init_loos()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);                               // the opening is over
        auto& olosech = room->field("olosech", 0);                         // the fish have met the elk
        auto& dalsihlaska = room->field("dalsihlaska", random(300) + 50);  // quiet cycles until the next remark
        auto& pochlasek = room->field("pochlasek", 0);                     // remarks so far
        auto& poslhlaska = room->field("poslhlaska", parrotAsks);          // the kind of the last one

        // The captured names are references to fields, so the closure stays bound to the fields
        // after this function returns. A plain local captured this way would dangle.
        return [&, this] {
            if (isQuiet()) {
                if (uvod == 0) {
                    uvod = 1;
                    intro();
                } else if (olosech == 0 && dist(small, loos) <= 2 && chance(3)) {
                    // Spent before the scene is chosen, so the meeting is used up even when
                    // meetTheElk draws variant 0 and nobody speaks.
                    olosech = 1;
                    meetTheElk();
                }
            }

            if (!no_dialog()) return;
            countDown(dalsihlaska);
            if (dalsihlaska == 0) {
                ++pochlasek;
                // The counter has already gone up, so the wait is at least 30 cycles after the
                // first remark and at least 300 after the tenth: the remarks thin out without
                // limit.
                dalsihlaska = random(300) + 30 * pochlasek;
                poslhlaska = randomOrSpare(elkDeclares, poslhlaska);
                remark(poslhlaska);
            }
        };
    }

    void parrotSays(int delay, const std::string& line) { planDialogSet(delay, line, parrotTalks, papouch, "cinnost"); }
    void elkSays(int delay, const std::string& line) { planDialogSet(delay, line, elkTalks, loos, "cinnost"); }
    // Planned rather than set at once, so that it takes its turn behind the elk's line. Set
    // directly, it would be overwritten when that line starts.
    void elkGestures() { planSet(loos, "cinnost", chooseGesture); }

    void intro() {
        // The first attempt gets both exchanges, the second only the first one, and later attempts
        // draw 0, 1 or 2. With 0 nothing but the opening delay is planned.
        const int exchanges = pokus == 1 ? 2 : pokus == 2 ? 1 : random(3);
        adddel(10 + random(20));
        if (exchanges >= 1) {
            addm(0, "deu-m-valka");
            addv(10, "deu-v-nepratelstvi");
        }
        if (exchanges == 2) {
            addm(5 + random(20), "deu-m-bojovat");
            addv(3, "deu-v-losa");
        }
    }

    void meetTheElk() {
        const int variant = pokus == 1 || pokus == 2 ? pokus : random(3);
        if (variant == 1) {
            addv(10, "deu-v-radsi");
            elkSays(5 + random(10), "deu-l-pozalsta");
            parrotSays(0, "deu-p-schnell");
        } else if (variant == 2) {
            addm(10, "deu-m-zvlastni");
            addv(8, "deu-v-slysel");
            elkSays(10, "deu-l-los");
            elkGestures();
        }
    }

    void remark(int kind) {
        switch (kind) {
            case parrotAsks:
                if (random(2) == 0) {
                    parrotSays(20, oneOf("deu-p-trinken", 2));
                } else {
                    parrotSays(20, "deu-p-los");
                    // C++ leaves the order in which a call's arguments are evaluated open. Drawn
                    // in its own statement, the delay surely takes its random number before oneOf
                    // runs.
                    const int delay = 5 + random(20);
                    elkSays(delay, oneOf("deu-l-los", 2));
                }
                break;
            case parrotBarks:
                parrotSays(20, oneOf({"deu-p-schnell", "deu-p-jawohl", "deu-p-stimmt", "deu-p-streng", "deu-p-ordnung",
                                      "deu-p-skoll"}));
                break;
            case elkDeclares: {
                const std::string line = oneOf({"deu-l-ja", "deu-l-neznaju", "deu-l-nesmotrel", "deu-l-zivjot",
                                                "deu-l-necital", "deu-l-tovarisci"});
                elkSays(20, line);
                // These two declarations are followed by a gesture, which is why the chosen line
                // is kept in a variable first.
                if (line == "deu-l-zivjot" || line == "deu-l-tovarisci") elkGestures();
                break;
            }
        }
    }

    Update prog_init_papouch() {
        auto& cinnost = papouch->field("cinnost", resting);
        return [&, this] {
            // A new draw each cycle makes the beak chatter. When the line is over, the picture
            // drawn last stays.
            if (cinnost == parrotTalks) papouch->afaze = random(2);
            papouch->updateAnim();
        };
    }

    Update prog_init_loos() {
        auto& cinnost = loos->field("cinnost", resting);
        return [&, this] {
            const bool thirdCycle = isEvery(3);
            switch (cinnost) {
                case resting:
                    loos->afaze = 3;
                    // At 3 in 1000 per cycle he rests for some 333 cycles on average; idling ends
                    // at 2 in 1000, after about 500.
                    if (random(1000) < 3) cinnost = idling;
                    break;
                case idling:
                    if (thirdCycle) loos->afaze = chance(5) ? 3 : 0;
                    if (random(1000) < 2) cinnost = resting;
                    break;
                // A start state lasts a single cycle. If it stayed, setanim would load the
                // animation afresh each cycle and it would never get past its beginning.
                case startShortGesture:
                    setanim(loos, "a3d3a4a5a6a7d2a6a5a4a3");
                    cinnost = shortGesture;
                    break;
                case shortGesture:
                    // The short gesture may go back to its start state and play again; the long
                    // one always ends in rest.
                    if (gestureEnds()) cinnost = chance(30) ? startShortGesture : resting;
                    break;
                case startLongGesture:
                    setanim(loos, "a3d5a4d1a5d1a6d1a7d12a6d1a5d1a4d1a3");
                    cinnost = longGesture;
                    break;
                case longGesture:
                    if (gestureEnds()) cinnost = resting;
                    break;
                case chooseGesture: cinnost = random(2) == 0 ? startShortGesture : startLongGesture; break;
                case elkTalks:
                    if (thirdCycle) loos->afaze = nextTalkingPhase();
                    break;
            }
            loos->updateAnim();
        };
    }

    // Plays the gesture on by one cycle.
    bool gestureEnds() {
        // The step comes before the question, so this both plays and tests. Call it once per
        // cycle, or the gesture runs too fast.
        goanim(loos);
        return !loos->hasAnim();
    }

    int nextTalkingPhase() {
        // Drawing the picture already shown gives 2 instead, so the mouth keeps moving: from 1, a
        // draw of 1 leads to 2, and a draw of 0 leads to 0 or now and then 3. Only 3 can follow
        // itself.
        const int phase = random(2);
        if (loos->afaze == phase) return 2;
        return phase == 0 && chance(8) ? 3 : phase;
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Elk>(opening); }

}  // namespace elk
