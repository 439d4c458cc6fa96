// The statue head, which still makes the city's public announcements and pulls faces in between.
#pragma once

#include "script/level_funcs.h"
#include "script/share/statue_head.h"

namespace city {

class Head {
  public:
    // What the head does next, as soon as its face is free.
    enum Activity {
        idle = 0,
        welcome = 1,
        // The general announcements
        exorcism = 2,
        lostChild,
        ship,
        festival,
        restaurant,
        // The special ones
        heretic = 7,
        waterSupply,
        sketch,
        calmDown,
        insurance,
        // How the longer ones go on
        fishProtest = 61,
        heardOut,
        apology,
        sketchLine1 = 91,
        sketchLine2,
        sketchLine3,
        sketchLine4,
        sketchLine5,
        sketchEnd,
        noDanger = 101,
        falter,
        hesitate,
        justSinking,
        allInHand,
        falterAgain,
        firstTwitch,
        secondTwitch,
        calmDownEnd,
    };

    // The crab plays the jingles of the advertisement sketch.
    Head(Level& level, Model* vladce, Model* krabi) : level(level), vladce(vladce), krabi(krabi) {}

    void operator()() {
        if (isUsedUp(obecne) && isUsedUp(specialni)) {
            prodleva *= 2;
            obecne = Value::Table{};
            specialni = Value::Table{};
        }
        if (delay < 0) delay = prodleva + level.random(prodleva);
        if (ksichty == noFace) {
            if (cinnost == idle) schedule();
            act();
        }
        moveFace();
        vladce->updateAnim();
    }

  private:
    // The phases in which the face can come to rest.
    enum Look { plain = 0, fleeting = 1, halfGrave = 5, aside = 9, grave = 10, bright = 13 };

    // What the face is busy with: one of the expressions to talk with, or a short run of pictures.
    enum Face {
        noFace = 0,
        talkPlainly = 1,
        talkWarmly,
        talkBrightly,
        talkGravely,
        plainToAside = 10,
        asideToPlain,
        plainToGrave,
        graveToPlain,
        asideToBright,
        grimace = 20,
        plainTwitch,
        graveTwitch,
    };

    static constexpr int SET_SIZE = 5;       // announcements of each kind
    static constexpr int NEW_INTERVAL = -1;  // as `delay`: the wait for the next announcement is yet to be drawn

    static bool isUsedUp(const Value& set) {
        for (int number = 0; number < SET_SIZE; ++number)
            if (!set.has(number)) return false;
        return true;
    }

    void schedule() {
        if (!runsOut(delay) || !level.no_dialog()) return;
        if (vital == 0) {
            vital = 1;
            cinnost = welcome;
        } else if (level.countPairs(obecne) == 0 || level.chance(60)) {
            drawFrom(obecne, exorcism);
        } else {
            drawFrom(specialni, heretic);
        }
    }

    // An announcement that has been made already starts nothing: the next cycle draws again.
    void drawFrom(Value& set, Activity first) {
        const int number = level.random(SET_SIZE);
        if (set.has(number)) return;
        set[number] = true;
        cinnost = first + number;
        ++promluvila;
    }

    void act() {
        switch (cinnost) {
            case idle:
                if (level.random(50) == 0) pullIdleFace();
                break;
            case welcome:
                say(level.oneOf({"vit-hs-vitejteA", "vit-hs-vitejteB", "vit-hs-vitejteC", "vit-hs-vitejteD"}),
                    talkWarmly);
                break;
            case exorcism: say("vit-hs-demoni0", talkPlainly); break;
            case lostChild: say("vit-hs-dite0", talkBrightly); break;
            case ship: say("vit-hs-lod0", talkPlainly); break;
            case festival: say("vit-hs-soud0", talkGravely); break;
            case heretic: say("vit-hs-kacir", talkGravely); break;
            case waterSupply: say("vit-hs-vodovod0", talkWarmly); break;
            case insurance: say("vit-hs-pojis0", talkWarmly); break;

            case restaurant: say("vit-hs-jidelna1", talkPlainly, fishProtest); break;
            case fishProtest:
                level.addm(0, "vit-m-jakze");
                level.addv(0, "vit-v-vazne");
                level.addm(0, "vit-m-nechutne");
                level.planSet(vladce, "cinnost", apology);
                cinnost = heardOut;
                break;
            case apology: say("vit-hs-jidelna2", talkGravely); break;

            case sketch: playJingle("vit-x-beg", sketchLine1); break;
            case sketchLine1:
                if (!krabi->isTalking()) say("vit-hs-reklama1", talkBrightly, sketchLine2);
                break;
            case sketchLine2: say("vit-hs-reklama2", talkGravely, sketchLine3); break;
            case sketchLine3: say("vit-hs-reklama3", talkBrightly, sketchLine4); break;
            case sketchLine4: say("vit-hs-reklama4", talkGravely, sketchLine5); break;
            case sketchLine5: say("vit-hs-reklama5", talkWarmly, sketchEnd); break;
            case sketchEnd: playJingle("vit-x-end", idle); break;

            case calmDown: say("vit-hs-klid1", talkWarmly, noDanger); break;
            case noDanger: say("vit-hs-klid2", talkGravely, falter); break;
            case falter: pause(plainToGrave, 5, hesitate); break;
            case hesitate:
                if (runsOut(delay)) goOn(graveToPlain, justSinking);
                break;
            case justSinking: say("vit-hs-klid3", talkBrightly, allInHand); break;
            case allInHand: say("vit-hs-klid4", talkWarmly, falterAgain); break;
            case falterAgain: pause(plainToGrave, 3, firstTwitch); break;
            case firstTwitch:
                if (runsOut(delay)) pause(graveTwitch, 1, secondTwitch);
                break;
            case secondTwitch:
                if (runsOut(delay)) pause(graveTwitch, 1, calmDownEnd);
                break;
            case calmDownEnd: goOn(noFace, idle); break;

            default: cinnost = idle; break;
        }
    }

    // Going back to idling ends the announcement, and the wait for the next one begins.
    void goOn(Face face, Activity next) {
        ksichty = face;
        if (face >= plainToAside) faze = 0;
        cinnost = next;
        if (next == idle) delay = NEW_INTERVAL;
    }

    void say(const std::string& line, Face face, Activity next = idle) {
        vladce->talk(line);
        goOn(face, next);
    }

    void playJingle(const std::string& sound, Activity next) {
        krabi->talk(sound);
        goOn(plainToAside, next);
    }

    void pause(Face face, int cycles, Activity next) {
        delay = cycles;
        goOn(face, next);
    }

    void pullIdleFace() {
        faze = 0;
        switch (afaze) {
            case plain:
                switch (level.random(5)) {
                    case 0: ksichty = grimace; break;
                    case 1: ksichty = plainToAside; break;
                    case 2: ksichty = plainToGrave; break;
                    case 3: afaze = fleeting; break;
                    case 4: ksichty = plainTwitch; break;
                }
                break;
            case aside: ksichty = level.random(2) == 0 ? asideToPlain : asideToBright; break;
            case grave: ksichty = level.random(2) == 0 ? graveToPlain : graveTwitch; break;
            case bright:
                if (level.random(3) < 2) {
                    ksichty = talkPlainly;  // with nothing to say, which only straightens the face
                } else {
                    afaze = plain;
                    cinnost = calmDown;
                }
                break;
            case halfGrave:
                switch (level.random(3)) {
                    case 0: ksichty = plainToGrave; break;
                    case 1: afaze = plain; break;
                }
                break;
            default: afaze = plain; break;
        }
    }

    void moveFace() {
        switch (ksichty) {
            case plainToAside: runThrough({4, 8, aside}); break;
            case asideToPlain: runThrough({8, 4, plain}); break;
            case plainToGrave: runThrough({halfGrave, 6, grave}); break;
            case graveToPlain: runThrough({6, halfGrave, plain}); break;
            case asideToBright: runThrough({8, 4, bright}); break;
            case grimace: runThrough({halfGrave, 7, 7, halfGrave}); break;
            case plainTwitch: runThrough({plain, 3, plain, plain, plain}); break;
            case graveTwitch: runThrough({grave, 11, grave, grave, grave}); break;
            default: moveStatueMouth(level, vladce, ksichty); break;
        }
    }

    // Shows one phase a cycle. The face is free one cycle after the last.
    void runThrough(std::initializer_list<int> phases) {
        const int step = faze++;
        if (step >= 0 && step < std::ssize(phases)) afaze = phases.begin()[step];
        else ksichty = noFace;
    }

    Level& level;
    Model *vladce, *krabi;
    Value& afaze = vladce->afaze;
    Value& promluvila = vladce->field("promluvila", 0);             // general and special announcements so far
    Value& delay = vladce->field("delay", level.random(80) + 80);   // idle cycles to the next one; or a pause in one
    Value& prodleva = vladce->field("prodleva", 100);               // the shortest wait between two of them
    Value& vital = vladce->field("vital", 0);                       // 1 once it has welcomed the visitors
    Value& obecne = vladce->field("obecne", Value::Table{});        // the general announcements made in this pass
    Value& specialni = vladce->field("specialni", Value::Table{});  // and the special ones
    Value& cinnost = vladce->field("cinnost", idle);                // an Activity
    Value& ksichty = vladce->field("ksichty", noFace);              // a Face
    Value& faze = vladce->field("faze");                            // steps taken in a run of pictures
};

}  // namespace city
