// A game within the game: when the big fish presses against the window, the two fish go on strike until the player
// has steered the old pair out of it. Before and after, they talk about the desktop.
#include <utility>

#include "models.h"

namespace windoze {

enum Phase { notBegun, running, over };  // of the game in the window
enum Topic { theWindow, theNotepad, theHole, countingWindows, theMess, TOPICS };

constexpr int RESTART_DELAY = 60;

// The four fish by their indices, for a show, which may outlive their models.
struct Players {
    Host& host;
    int small, big, oldSmall, oldBig;

    bool haveLost() const {
        const auto isDead = [this](int fish) { return !host.model_isAlive(fish); };
        const auto isGone = [&](int fish) { return isDead(fish) || host.model_isOut(fish); };
        return (isDead(oldSmall) && isGone(oldBig)) || (isDead(oldBig) && isGone(oldSmall)) ||
               (isDead(small) && isDead(big));
    }
};

struct Windoze : WindozeModels {
    bool hasHandedOver = false;  // in this attempt, even if that was undone
    bool autoRestart = false;    // the restart after a loss is planned
    std::function<void()> backup_stdBlackJokes;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky13.ogg");
        spuntik->setEffect("invisible");
        return {prog_init_room(), prog_init_remarks(), prog_init_bonuslevel(), prog_init_notepad()};
    }

    // ---- The game in the window

    Update prog_init_room() {
        auto& resit = room->field("resit", notBegun);
        auto& umrela = room->field("umrela", 0);  // the death of an old fish has been remarked on
        backup_stdBlackJokes = stdBlackJoke;
        giveTurn(false);  // the first move may come before the first update

        return [&, this] {
            if (isRestored()) giveTurn(resit == running);
            keepPhase(resit);
            restartAfterLoss();
            if (resit == notBegun && big->getTouchDir() != dir_no && bonuslevel->getTouchDir() != dir_no) {
                resit = running;
                handOver();
            }
            if (resit != running || umrela != 0) return;
            if (isReady(staramala) && !staravelka->isAlive()) {
                umrela = 1;
                addm(5, "win-m-jejda");
            } else if (isReady(staravelka) && !staramala->isAlive()) {
                umrela = 1;
                addv(5, "win-v-real");
            }
        };
    }

    // One pair is free and the other busy. Nobody makes death remarks while the old pair plays.
    void giveTurn(bool toOldPair) {
        for (Model* fish : {big, small}) fish->setBusy(toOldPair);
        for (Model* fish : {staramala, staravelka}) fish->setBusy(!toOldPair);
        stdBlackJoke = toOldPair ? nullptr : backup_stdBlackJokes;
    }

    void keepPhase(Value& resit) {
        if (resit != running) {
            host->game_setFastFalling(false);
            for (Model* fish : {staramala, staravelka}) fish->setBusy(true);
        } else if (staramala->isOut() && staravelka->isOut()) {
            resit = over;
            for (Model* fish : {big, small}) fish->setBusy(false);
            stdBlackJoke = backup_stdBlackJokes;
        } else {
            host->game_setFastFalling(true);
            for (Model* fish : {big, small}) fish->setBusy(true);
        }
    }

    void restartAfterLoss() {
        if (autoRestart && !host->level_isShowing()) autoRestart = false;  // an undo has called it off
        const Players players{*host, small->index, big->index, staramala->index, staravelka->index};
        if (autoRestart || !players.haveLost()) return;
        autoRestart = true;
        host->level_planShow([players](int count) {
            return !players.haveLost() || (count >= RESTART_DELAY && players.host.level_action_restart());
        });
    }

    void handOver() {
        hasHandedOver = true;
        room->field("obonusu") = 0;
        giveTurn(true);
        host->game_checkActive();
        if (pokus == 1) {
            addv(0, "win-v-pockej");
            addm(2, "win-m-zavrene");
        }
        if (pokus < 3 || chance(40)) {
            addv(5, "win-v-osvobodit");
            addm(10, "win-m-ven");
            addv(0, "win-v-citim");
            addm(random(10) + 5, "win-m-vzit");
        }
        addv(5, "win-v-nehrajem");
    }

    // ---- Talk about the desktop

    Update prog_init_remarks() {
        auto& resit = room->field("resit");
        auto& navrhy = room->field("navrhy", random(500) + 200);  // quiet cycles until her next suggestion
        auto& poslnavrh = room->field("poslnavrh", 4);            // the last suggestion
        for (const char* topic : {"odire", "onotepadu", "ooknech", "obonusu", "obordelu"}) room->field(topic, 0);
        auto& ooceli = room->field("ooceli", 0);                 // she has mocked the steel in the window
        auto& hlasky = room->field("hlasky", random(100) + 20);  // quiet cycles until the next topic is drawn
        auto& nhlasek = room->field("nhlasek", 0);               // topics drawn so far

        return [&, this] {
            if (resit == running || !isQuiet()) return;
            countDown(navrhy, hlasky);
            if (navrhy == 0) {
                navrhy = random(1500) + 200;
                poslnavrh = randomOrSpare(4, poslnavrh);
                addm(30, "win-m-costim" + poslnavrh);
                adddel(30);
            } else if (ooceli == 0 && dist(small, bonuslevel) <= 1) {
                ooceli = 1;
                addm(5, "win-m-vga");
            } else if (hlasky == 0) {
                const int topic = random(TOPICS);
                ++nhlasek;
                hlasky = random(300) + 300;
                talkAbout(nhlasek == 2 ? theWindow : topic);
            }
        };
    }

    // Whether the topic with this field is still unused; from now on it is not.
    bool takeTopic(const char* field) { return std::exchange(room->field(field), 1) == 0; }

    void talkAbout(int topic) {
        if (topic == theWindow && takeTopic("obonusu")) {
            windowTalk();
        } else if (topic == theNotepad && takeTopic("onotepadu")) {
            addm(10, "win-m-blok");
            for (int typed = 1; typed <= 4; ++typed) {
                adddel(random(15) + 5);
                planReset(notepad, "napsano", typed);
            }
            addv(10, "win-v-premyslej");
        } else if (topic == theHole && takeTopic("odire")) {
            addm(30, "win-m-dira");
            addv(3, "win-v-tamhle");
        } else if (topic == countingWindows && takeTopic("ooknech")) {
            addv(20, "win-v-pocitala");
            addm(5, "win-m-nemusim");
        } else if (topic == theMess && takeTopic("obordelu")) {
            addv(30, "win-v-plocha");
        }
    }

    void windowTalk() {
        addm(10, "win-m-okno");
        addv(8, "win-v-hra");
        addm(random(10) + 10, "win-m-chodila");
        addv(2, "win-v-nic0");
        addm(2, "win-m-nic1");
        addv(2, "win-v-nic2");
        addm(5, "win-m-nic3");
        addv(random(10) + 10, "win-v-hav");
        if (!hasHandedOver) addm(random(30) + 10, "win-m-zahrat");
    }

    // ---- Pictures

    Update prog_init_bonuslevel() {
        auto& resit = room->field("resit");
        return [&, this] { bonuslevel->showPhase(resit == running ? 1 : 0); };
    }

    // Two pictures for each step of typing: the cursor blinks.
    Update prog_init_notepad() {
        auto& napsano = notepad->field("napsano", 0);  // steps typed so far
        return [&, this] { notepad->showPhase(2 * napsano + getCycles() % 10 / 5); };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Windoze>(opening); }

}  // namespace windoze
