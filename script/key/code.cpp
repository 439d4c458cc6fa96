// A door that opens when all three pins of its lock are raised, and talk about the key that will not come loose.
#include "models.h"
#include "script/share/boredom.h"

namespace key {

// One update, run cycle by cycle, turns what happens on the board into talk. It remembers what has
// been said or seen in fields of the room, which keep a lasting condition from bringing up the
// same lines again and again. Whether the door is open is read from the rows of the bars, and
// nothing here moves them.
struct Key : KeyModels {
    // TOPICS must stay last: it is the count, so random(TOPICS) draws from 0 to 6.
    enum Topic { handItOver, theBroom, theNet, manners, jiggling, theCoral, theIcicle, TOPICS };

    Boredom boredom;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky09.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        // The update outlives this call, so these must be references to fields. With a plain auto
        // it would hold on to locals that are gone.
        auto& was_intro = room->field("was_intro", false);
        auto& moved_cactus = room->field("moved_cactus", false);
        auto& moved_coral = room->field("moved_coral", false);
        auto& keyupdown = room->field("keyupdown", 0);  // openings and closings of the door: odd while it is open

        return [&, this] {
            if (pokus < 3 && !was_intro) {
                was_intro = true;
                intro();
            }
            // A push during a dialogue leaves moved_cactus false, so a later push can still bring
            // the remark.
            if (no_dialog() && item_named_cactus->isMoving() && !moved_cactus) {
                move_cactus();
                moved_cactus = true;
            }
            if (item_named_coral->isMoving()) moved_coral = true;
            // Acts only when the door and the parity disagree. The first opening makes the count
            // 1, the first closing 2, and the second opening 3, which gets the shorter talk.
            if (isDoorOpen() != odd(keyupdown)) {
                ++keyupdown;
                if (odd(keyupdown)) doorOpened(keyupdown == 1);
                else doorClosed(keyupdown == 2);
            }
            if (boredom.runsOver(*this)) idleTalk(random(TOPICS), moved_coral);
        };
    }

    // In row 1 a bar fills rows 1 to 5 and leaves the doorway, rows 6 and 7, free. The right bar
    // starts there, so all three must be asked.
    bool isDoorOpen() const { return item_named_A->Y == 1 && item_named_B->Y == 1 && item_named_C->Y == 1; }

    void intro() {
        addm(20, "start-0");
        addv(27, "start-1");
        addm(34, "start-2");
        addv(41, "start-3");
        addm(48, "start-4");
    }

    void move_cactus() {
        // The mover gets the first word. If the small fish is still, the big one is taken to be
        // pushing.
        if (small->isMoving()) {
            addm(0, "cactus-0small");
            addv(1, "cactus-1small");
            addm(2, "cactus-2small");
        } else {
            addv(0, "cactus-0big");
            addm(1, "cactus-1big");
            addv(2, "cactus-2big");
        }
    }

    void doorOpened(bool isFirstTime) {
        if (isFirstTime) {
            addv(0, "up-0-0");
            addm(7, "up-0-1");
            addm(14, "up-0-2");
            addv(21, "up-0-3");
        } else {
            addv(0, "up-1-0");
            addm(7, "up-1-1");
        }
    }

    void doorClosed(bool isFirstTime) {
        addv(0, isFirstTime ? "down-0-0" : "down-1-0");
        addm(7, isFirstTime ? "down-0-1" : "down-1-1");
    }

    // The lines of the last three topics are shown in the colour of the fish that listens.
    void idleTalk(int topic, bool hasCoralMoved) {
        switch (topic) {
            case handItOver:
                addv(0, "rd-0-0");
                addm(7, "rd-0-1");
                break;
            case theBroom:
                addv(0, "rd-1-0");
                addm(5, "rd-1-1");
                addv(14, "rd-1-2");
                addm(21, "rd-1-3");
                break;
            case theNet:
                addm(0, "rd-2-0");
                addv(7, "rd-2-1");
                break;
            case manners:
                addm(0, "rd-3-0");
                addv(7, "rd-3-1");
                addm(14, "rd-3-2");
                addv(21, "rd-3-3");
                addm(28, "rd-3-4");
                addv(35, "rd-3-5");
                break;
            case jiggling:
                addm(0, "rd-4-0");
                addv(7, "rd-4-1");
                break;
            case theCoral:
                // No other topic is drawn instead, so this turn passes in silence.
                if (hasCoralMoved) break;
                addm(0, "rdopt-0-0");
                addv(7, "rdopt-0-1");
                break;
            case theIcicle:
                // The icicle starts in row 1, so a greater Y means that it has come down.
                if (icicle->Y > 1) break;
                addm(0, "rdopt-1-0");
                addv(7, "rdopt-1-1");
                addm(14, "rdopt-1-2");
                addv(21, "rdopt-1-3");
                break;
        }
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Key>(opening); }

}  // namespace key
