// Four keys that turn and rattle when they are pushed up into their locks, and talk about keys and locks.
#include "models.h"
#include "script/share/boredom.h"

namespace keys {

struct Keys : KeysModels {
    enum Topic { locksmith, whichKey, looseKeys, ramming, oldLock, noLocks, spareKey, justOpen, TOPICS };
    static constexpr int HALF_TURN = 3, FULL_TURN = 6;  // in phases; a key rests after each half turn
    static constexpr int LOCK_ROW = 10;                 // from this row upward a key is in its lock

    Boredom boredom;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky06.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        auto& was_intro = room->field("was_intro", false);

        return [&, this] {
            int pocetodemk = 0;  // keys that turn in this cycle
            for (Model* key : klic)
                if (turn(key)) ++pocetodemk;
            if (pocetodemk > 0 && !klic[0]->isTalking())
                klic[0]->talk(oneOf("unlocking-", 4), pocetodemk * VOLUME_FULL / 4);

            if (pokus < 3 && !was_intro) {
                was_intro = true;
                intro();
            }
            if (boredom.runsOver(*this)) idleTalk(random(TOPICS));
        };
    }

    // One cycle of a key. False when it rests.
    static bool turn(Model* key) {
        const bool isPushedIn = key->dir == dir_up && key->Y <= LOCK_ROW;
        if (!isPushedIn && (key->afaze == 0 || key->afaze == HALF_TURN)) return false;
        key->showNextPhase(FULL_TURN);
        return true;
    }

    // The time that a fish takes to think of an answer.
    int pause() { return randint(9, 20); }

    void intro() {
        addm(20, "init-0-0");
        addv(7, "init-0-1");
        addm(pause(), "init-0-2");
        addv(pause(), "init-0-3");
        addm(pause(), "init-0-4");
        addv(pause(), "init-0-5");
        addm(pause(), "init-0-6");
        addv(pause(), "init-0-7");
    }

    void idleTalk(int topic) {
        switch (topic) {
            case locksmith: locksmithTalk(); break;
            case whichKey:
                addv(0, "rand-1-0");
                addm(7, "rand-1-1");
                break;
            case looseKeys: addv(0, "rand-2-0"); break;
            case ramming: rammingTalk(); break;
            case oldLock: oldLockTalk(); break;
            case noLocks:
                addv(0, "rand-5-0");
                addm(7, "rand-5-1");
                break;
            case spareKey:
                addv(0, "rand-6-0");
                addm(7, "rand-6-1");
                break;
            case justOpen:
                addv(0, "rand-7-0");
                addm(7, "rand-7-1");
                break;
        }
    }

    // He names two different things that he sees, and never the keys.
    void locksmithTalk() {
        const int get1 = random(6);
        int get2 = random(5);
        if (get2 >= get1) ++get2;
        addm(0, "rand-0-0");
        addv(9, "rand-0-1");
        addm(16, "rand-0-2");
        addv(pause(), "rand-0-3");
        addm(pause(), "rand-0-4");
        addv(20 + pause(), "rand-0-5-" + std::to_string(get1));
        addm(pause(), "rand-0-6");
        addv(20 + pause(), "rand-0-5-" + std::to_string(get2));
        addm(pause(), "rand-0-7");
    }

    void rammingTalk() {
        const std::string objection = oneOf("rand-3-3-", 2);
        const std::string reply = oneOf("rand-3-4-", 2);
        addm(0, "rand-3-0");
        addv(7, "rand-3-1");
        addm(14, "rand-3-2");
        addv(pause(), objection);
        addm(pause(), reply);
    }

    void oldLockTalk() {
        const std::string guess = oneOf("rand-4-4-", 3);
        addv(0, "rand-4-0");
        addm(7, "rand-4-1");
        addv(14, "rand-4-2");
        addm(pause(), "rand-4-3");
        addv(pause(), guess);
        addm(pause(), "rand-4-5");
        addv(pause(), "rand-4-6");
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Keys>(opening); }

}  // namespace keys
