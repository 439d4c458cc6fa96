// Three loudspeakers play until they are knocked off their pillars; then the head sings by itself. A crab dances.
#include "models.h"

namespace music {

enum AmpState { waiting, playing, falling, broken };
enum HeadState { silent, announcing, expecting, listening, sulking, fedUp = 51, singing = 100, done };

// `rozbito` counts the broken loudspeakers, and then goes on: one up for each of the two closing remarks, one when
// the head's song begins and one when it ends. A remark that finds no quiet moment in its turn is left out.
enum Progress { allBroken = 3, peaceRemarked, songHeard, songRemarked };

// What each step of a playing loudspeaker adds to its frame. One more step leads back to frame 0 and step 0.
constexpr int FRAME_CHANGES[] = {1, -1, 2, 1, 1, 2, -1, 1, -2, -1, -1, -2, 1};

constexpr int CRAB_AT_REST = 1;

struct Music : MusicModels {
    // Neither saved nor undone. After an undo it may be past any start, and only the announcement is then left out.
    int updateCycles = 0;

    std::vector<Update> prog_init() override {
        return {prog_init_room(),
                prog_init_amp(amp1, {.offset = 0, .frame = 0, .step = 0}),
                prog_init_amp(amp2, {.offset = 3, .frame = 3, .step = 4}),
                prog_init_amp(amp3, {.offset = 5, .frame = 6, .step = 6}),
                prog_init_hlava(),
                prog_init_krabik()};
    }

    bool isTunePlaying() const { return amp1->isTalking() || amp2->isTalking() || amp3->isTalking(); }

    Update prog_init_room() {
        auto& hlaskam = room->field("hlaskam", 0);  // she has made her remark on the crab
        auto& hlaskav = room->field("hlaskav", 0);  // he has made his on the tune
        auto& rozbito = room->field("rozbito", 0);

        return [&, this, startVolume = optionsGetAsInt("volume_sound")]() mutable {
            ++updateCycles;
            if (!isQuiet()) return;
            if (isTunePlaying()) {
                if (hlaskam == 0 && random(1000) == 0) {
                    hlaskam = 1;
                    addm(10, "ves-m-krab");
                } else if (hlaskav == 0 && random(1000) < 2) {
                    hlaskav = 1;
                    addvOneOf(10, {"ves-v-veci", "ves-v-vyp"});
                } else if (const double volume = optionsGetAsInt("volume_sound"); volume < startVolume && volume < 16) {
                    startVolume = 0;
                    addm(15, "ves-m-dik");
                    addv(10 + random(20), "ves-v-stejne");
                }
            } else if (rozbito == allBroken) {
                rozbito = peaceRemarked;
                addv(10, "ves-v-pokoj");
            } else if (rozbito == songHeard) {
                addm(3, "ves-m-uz");
                rozbito = songRemarked;
            }
        };
    }

    // How many cycles after the first a loudspeaker joins in, and where in the round of frames.
    struct Entry {
        int offset, frame, step;
    };

    Update prog_init_amp(Model* amp, Entry entry) {
        auto& stav = amp->field("stav", waiting);
        auto& faze = amp->field("faze");  // the next step of its frames
        auto& zac2 = hlava->field("zac2");
        auto& rozbito = room->field("rozbito");
        amp->afaze = entry.frame;

        return [&, this, amp, entry] {
            // An undo or a load has ended the tune.
            if (stav == playing && updateCycles >= 2 + entry.offset && !amp->isTalking()) playTune(amp);
            switch (stav) {
                case waiting:
                    if (updateCycles < zac2 + entry.offset) break;
                    faze = entry.step;
                    playTune(amp);
                    stav = playing;
                    break;
                case playing:
                    if (amp->dir == dir_down) {
                        stav = falling;
                        amp->afaze = 7;
                    } else if (isOddCycle()) {
                        stepFrames(amp->afaze, faze);
                    }
                    break;
                case falling:
                    if (amp->dir != dir_down) {
                        crash(amp);
                        stav = broken;
                        ++rozbito;
                    } else if (isOddCycle()) {
                        amp->afaze = 15 - amp->afaze;
                    }
                    break;
                case broken: break;
            }
            amp->updateAnim();
        };
    }

    static void playTune(Model* amp) { amp->talk("ves-ampliony", VOLUME_LOW, -1); }

    static void stepFrames(Value& frame, Value& step) {
        if (const int now = step++; now >= 0 && now < std::ssize(FRAME_CHANGES)) frame += FRAME_CHANGES[now];
        else frame = step = 0;
    }

    void crash(Model* amp) {
        amp->killSound();
        room->talk("sp-smrt", VOLUME_FULL);
        amp->afaze = 9;
    }

    Update prog_init_hlava() {
        auto& stav = hlava->field("stav", silent);
        auto& zac1 = hlava->field("zac1", 30);  // the update in which it announces the music
        auto& zac2 = hlava->field("zac2", 65);  // the one in which the first loudspeaker starts
        auto& rozbito = room->field("rozbito");
        auto& afaze = hlava->afaze;

        return [&, this] {
            switch (stav) {
                case silent:
                    if (updateCycles < zac1) break;
                    if (updateCycles == zac1) hlava->talk("ves-hs-hrajeme", VOLUME_FULL);
                    stav = announcing;
                    break;
                case announcing:
                    if (hlava->isTalking()) {
                        constexpr int MOUTHS[] = {0, 17, 14};
                        afaze = MOUTHS[random(3)];
                    } else {
                        afaze = 5;
                        stav = expecting;
                    }
                    break;
                case expecting:
                    if (updateCycles >= zac2 + 10) stav = listening;
                    break;
                case listening:
                    if (rozbito < allBroken) {
                        afaze = isOnBeat() ? 10 : 11;
                    } else {
                        afaze = 13;
                        stav = sulking;
                    }
                    break;
                case fedUp:
                    hlava->talk("ves-hs-papa");
                    ++rozbito;
                    stav = singing;
                    break;
                case singing:
                    if (hlava->isTalking()) {
                        afaze = isOnBeat() ? 4 : 18;
                    } else {
                        ++rozbito;
                        afaze = 5;
                        stav = done;
                    }
                    break;
                case done: break;
                default: ++stav;  // from sulking to fed up
            }
            hlava->updateAnim();
        };
    }

    bool isOnBeat() { return odd(getCycles() / 2); }

    Update prog_init_krabik() {
        krabik->afaze = CRAB_AT_REST;
        return [this] {
            constexpr int DANCE[] = {0, 5, 2, 3, 4};
            if (isTunePlaying() || hlava->isTalking()) krabik->afaze = DANCE[random(5)];
            else if (random(20) == 0) krabik->afaze = CRAB_AT_REST;
            krabik->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Music>(opening); }

}  // namespace music
