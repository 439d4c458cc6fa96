// Much like the first mate's cabin, as the fish notice. A second parrot comes to life whenever she looks away.
#include "models.h"
#include "script/share/mates_cabin.h"
#include "script/share/octopus.h"

namespace cabin2 {

struct Cabin2 : Cabin2Models {
    // What the live parrot is doing. Waking up and turning back count through one state a picture.
    enum {
        dead = 0,
        waking = 1,
        awake = 5,
        dazed = 6,
        settling = 7,
        resting = 8,
        fidgeting = 9,
        turningBack = 20,
        turnedBack = 24
    };
    static constexpr int SKELETON = 9;  // the picture in which it plays dead

    int boring = 0;  // cycles for which both fish have rested; neither saved nor undone

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky09.ogg");
        return {prog_init_room(), creakingChest(*this, truhla), prog_init_papouch(), Octopus(*this, chobot),
                prog_init_papzivy()};
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);                  // the opening is decided
        auto& operenej = room->field("operenej", 0);          // he has seen the live parrot, and she has not answered
        auto& zivy = room->field("zivy", 0);                  // quiet cycles since then; 0 when it is too late
        auto& poklad = room->field("poklad", 0);              // she has asked about the treasure
        auto& chobotnicka = room->field("chobotnicka", 0);    // she has complained of the octopus
        auto& chobotnicka1 = room->field("chobotnicka1", 0);  // -1 when she has spoken to it
        auto& posvitime = room->field("posvitime", 0);        // she has made her joke about the lamp
        // Quiet cycles until the talk about skeletons, about the other cabin, and about his back; -1 when done.
        auto& kostricky = room->field("kostricky", randint(200, 1000));
        auto& mysleni = room->field("mysleni", randint(1000, 5000));
        auto& hrbet = room->field("hrbet", randint(25, 100));

        return [&, this] {
            boring = bothRest() ? boring + 1 : 0;
            if (!isQuiet()) return;
            if (zivy > 0 && ++zivy > 50) zivy = 0;
            countDown(kostricky, mysleni);
            if (hrbet > 0 && carriesHatch()) --hrbet;

            if (uvod == 0) {
                uvod = 1;
                if (pokus == 1 || chance(50)) intro();
            } else if (operenej == 0 && papzivy->afaze != SKELETON) {
                operenej = zivy = 1;
                addv(0, "ka2-v-papousek");
            } else if (operenej == 1 && zivy > 0 && zivy < 50 && look_at(small, papzivy)) {
                operenej = zivy = 0;
                addm(0, "ka2-m-kostra");
            } else if (poklad == 0 && dist(small, truhla) <= 3 && look_at(small, truhla) && chance(10)) {
                poklad = 1;
                treasureTalk();
            } else if (chobotnicka == 0 && liesOnOctopus() && chance(2)) {
                chobotnicka = 1;
                tentacleTalk();
            } else if (chobotnicka == 1 && chobotnicka1 == 0 && facesOctopus() && chance(3)) {
                chobotnicka1 = -1;
                addm(1, "ka2-m-hej");
                if (random(3) <= 1) addm(randint(30, 50), "ka2-m-diky");
            } else if (kostricky == 0 && small->X > 8 && big->X > 8) {
                kostricky = -1;
                addv(random(5), "ka2-v-kostry");
                if (chance(70)) addm(random(5), "ka2-m-patrne");
            } else if (mysleni == 0 && boring > 40) {
                mysleni = -1;
                addv(random(10), "ka2-v-myslet");
                addm(random(5), "ka2-m-tezko");
            } else if (posvitime == 0 && lampa->isMoving() && chance(40)) {
                posvitime = 1;
                addm(10, "ka2-m-svitit");
            } else if (hrbet == 0 && carriesHatch()) {
                hrbet = -1;
                addv(0, "ka2-v-hrbet");
            }
        };
    }

    bool carriesHatch() { return big->Y == poklop->Y + 1 && poklop->Y < poklop->YStart; }
    bool liesOnOctopus() { return small->Y == chobot->Y - 1 && isRange(small->X - chobot->X, 0, 4); }
    bool facesOctopus() { return dist(small, chobot) <= 2 && look_at(small, chobot); }

    void intro() {
        addv(randint(20, 30), "ka2-v-nekde");
        if (chance(40)) addm(random(5), "ka2-m-kdepak");
    }

    void treasureTalk() {
        addm(random(5), "ka2-m-posledni");
        const int reply = random(7) / 2;
        if (reply < 3) addv(random(5), "ka2-v-mapa" + std::to_string(reply));
    }

    void tentacleTalk() {
        addm(1, "ka2-m-chapadlo");
        const int sequel = random(3);
        if (sequel < 2) addv(random(5) + 10, "ka2-v-fik");
        if (sequel == 1) {
            chobot->planDialog(5, "k1-chob-p");
            addv(random(5), "ka2-v-napad");
        }
    }

    Update prog_init_papouch() {
        auto& stav = papouch->field("stav", PARROT_IDLE);
        return [&, this] {
            if (stav == PARROT_SPEAKING) papouch->afaze = random(2);
            if (stav == PARROT_IDLE && random(250) == 0 && no_dialog()) planParrotIdleTalk(*this, papouch);
            papouch->updateAnim();
        };
    }

    Update prog_init_papzivy() {
        auto& cinnost = papzivy->field("cinnost", dead);
        auto& delay = papzivy->field("delay");
        auto& sawLeft = papzivy->field("sawLeft", small->isLeft());  // the side she faced a cycle ago
        auto& afaze = papzivy->afaze = SKELETON;
        return [&, this] {
            // A fish that turns and swims off in one go reports only its move.
            const bool turns = small->getAction() == "turn" || sawLeft != small->isLeft();
            sawLeft = small->isLeft();
            if (turns && isRange(cinnost, waking, fidgeting))
                cinnost = cinnost < awake ? turnedBack - int(cinnost) : turningBack;

            if (cinnost == dead) {
                if (random(1000) < 4 && looksAwayFromParrot()) cinnost = waking;
            } else if (cinnost < awake) {
                afaze = SKELETON - cinnost;
                ++cinnost;
            } else if (cinnost <= fidgeting) {
                live(cinnost, delay);
            } else if (cinnost < turnedBack) {
                afaze = 6 + (cinnost - turningBack);
                ++cinnost;
            } else {
                cinnost = dead;
            }
            papzivy->updateAnim();
        };
    }

    bool looksAwayFromParrot() { return small->isLeft() ? xdist(small, papzivy) < -1 : xdist(small, papzivy) > 1; }

    // While it is alive, the parrot rests and fidgets by turns.
    void live(Value& cinnost, Value& delay) {
        switch (cinnost) {
            case awake:
                delay = random(5) + 2;
                cinnost = dazed;
                break;
            case settling:
                papzivy->afaze = 0;
                delay = random(100) + 10;
                cinnost = resting;
                break;
            case resting:
                if (delay > 0) {
                    --delay;
                } else {
                    delay = random(60) + 20;
                    cinnost = fidgeting;
                }
                break;
            case fidgeting:
                if (isOddCycle()) papzivy->afaze = random(4) + 1;
                [[fallthrough]];
            case dazed:
                if (delay > 0) --delay;
                else cinnost = settling;
                break;
        }
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Cabin2>(opening); }

}  // namespace cabin2
