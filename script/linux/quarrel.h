// What is said in the quiet moments: the quarrels of the two Linux users, and what the fish think of them.
#pragma once

#include "command_line.h"
#include "models.h"

namespace linux {

constexpr int CORRIDOR_ROW = 29;  // the corridor at the bottom, under the bubbles

class Quarrel {
  public:
    Quarrel(LinuxModels& level, CommandLine& commandLine) : level(level), commandLine(commandLine) {}

    // One cycle in which nobody talks or types.
    void update() {
        const int out = level.linuxak1->isOut() + level.linuxak2->isOut();
        if (out == 0) withBothInside();
        if (out == 1) withOneOut();
    }

  private:
    // The quarrel about the alphabet sets off three more, which follow in their order.
    enum Phase { anyTopic, afterAlphabet, afterCopy, afterRoot };
    enum Topic { snakes, mascot, alphabet, music, TOPICS };

    int nextPause() { return level.random(100) + 100; }

    void withBothInside() {
        if (--cas == 0) {
            vyber_dialog();
            cas = nextPause();
        } else if (level.small->Y == CORRIDOR_ROW && dialdole) {
            dialdole = false;
            level.addv(0, "v-dole");
            argue({"2-bubliny", "1-odpadnou"});
        }
    }

    void withOneOut() {
        if (jenjeden < 0 || --jenjeden >= 0) return;
        level.addv(0, "v-snazit");
        level.addm(5, "m-nestaci");
    }

    // Chooses the next conversation. One time in three, those that come only once are in the draw as well.
    void vyber_dialog() {
        const int regular = linfaze == anyTopic ? TOPICS : 1;
        const std::vector<SingleTopic> singles = level.random(3) == 0 ? openSingles() : std::vector<SingleTopic>{};
        const int choice = level.random(regular + static_cast<int>(singles.size()));
        if (choice >= regular) {
            const SingleTopic& topic = singles[static_cast<size_t>(choice - regular)];
            *topic.isOpen = false;
            (this->*topic.plan)();
        } else if (linfaze != anyTopic) {
            carryOn();
        } else if (choice == music) {
            argue({"1-nebavi"});
            commandLine.startMusicCommand();
        } else {
            pickQuarrel(choice);
            noticeRepeat(choice);
        }
    }

    // The lines of the two, one after another. An id begins with the number of its speaker.
    void argue(std::initializer_list<const char*> lines, int firstDelay = 0) {
        for (const char* line : lines)
            planLine(level, line[0] == '1' ? level.linuxak1 : level.linuxak2, std::exchange(firstDelay, 0), line);
    }

    void pickQuarrel(int topic) {
        switch (topic) {
            case snakes: argue({"2-hadi", "1-jazyka", "2-C", "1-prekonane", "2-pomala", "1-pohodli", "2-prave"}); break;
            case mascot: argue({"1-wilber", "2-maskot", "1-dohnat", "2-neni", "1-zamaskovali"}); break;
            case alphabet:
                argue({"2-nezaujata", "1-prvni", "2-abecedy"});
                argue({"1-archlinux", "2-zapomel", "1-podruhe"}, 20);
                linfaze = afterAlphabet;
                break;
        }
    }

    void carryOn() {
        switch (linfaze) {
            case afterAlphabet:
                argue({"2-naprogramovana", "1-ubuntu", "2-vykradacka"});
                linfaze = afterCopy;
                break;
            case afterCopy:
                argue({"1-zkousel", "2-root", "1-nepotrebuje", "2-postavene", "1-rozhrani"});
                linfaze = afterRoot;
                break;
            default: argue({"2-slackware", "1-balickovaci", "2-svuj"}); linfaze = anyTopic;
        }
    }

    void noticeRepeat(int topic) {
        if (!dialopak) return;
        if (opak[topic]) {
            level.addm(20, "m-samem");
            level.addv(5, "v-argumenty");
            dialopak = false;
        }
        opak[topic] = true;
    }

    // A conversation that comes once in an attempt.
    struct SingleTopic {
        Value* isOpen;
        void (Quarrel::*plan)();
    };

    std::vector<SingleTopic> openSingles() {
        std::vector<SingleTopic> topics;
        if (dialkolik) topics.push_back({&dialkolik, &Quarrel::howManyTalk});
        if (dialkaslat) topics.push_back({&dialkaslat, &Quarrel::giveUpTalk});
        if (dialnebrat) topics.push_back({&dialnebrat, &Quarrel::notSeriouslyTalk});
        if (dialvtipy && linfaze == anyTopic) topics.push_back({&dialvtipy, &Quarrel::joke});
        return topics;
    }

    void howManyTalk() {
        if (level.random(2) == 0) {
            level.addv(0, "v-musime");
            level.addm(5, "m-radi");
            level.addv(5, "v-radeji");
        } else {
            level.addm(0, "m-nemyslis");
            level.addv(10, "v-forkovat");
        }
    }

    void giveUpTalk() {
        level.addm(0, "m-vykaslat");
        level.addv(5, "v-nabourali");
    }

    void notSeriouslyTalk() {
        if (level.random(2) == 0) {
            level.addv(0, "v-vyrobil");
            level.addm(5, "m-sileny");
        } else {
            level.addv(0, "v-osobne");
            level.addm(5, "m-ostatni");
        }
    }

    void joke() {
        level.addm(0, "m-vtipni");
        argue({"1-rozdil"});
        commandLine.startJoke();
    }

    LinuxModels& level;
    CommandLine& commandLine;
    Model* room = level.room;
    Value& cas = room->field("cas", nextPause());       // quiet cycles until the next conversation
    Value& linfaze = room->field("linfaze", anyTopic);  // the Phase
    Value& jenjeden = room->field("jenjeden", 6);       // quiet cycles until "one is not enough"; -1 once said
    // Which of the three opening quarrels have been heard.
    Value& opak = room->field("opak", Value::Table{{snakes, false}, {mascot, false}, {alphabet, false}});
    // What is still to be said:
    Value& dialkolik = room->field("dialkolik", true);    // how many of the two must go
    Value& dialkaslat = room->field("dialkaslat", true);  // why not leave them be
    Value& dialnebrat = room->field("dialnebrat", true);  // no offence meant
    Value& dialvtipy = room->field("dialvtipy", true);    // the joke
    Value& dialopak = room->field("dialopak", true);      // they repeat themselves
    Value& dialdole = room->field("dialdole", true);      // the things at the bottom
};

}  // namespace linux
