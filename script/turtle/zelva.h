// The turtle's eight poses, each with faces of its own. They form a tree, along which it goes from one to the next:
//
//     2, 3, 8 --- 1 --- 4 --- 5, 6, 7
//
// It takes pose 7 while it drives a fish and pose 8 when it has been moved; through the others it wanders at will.
#pragma once

#include <algorithm>

#include "script/level_funcs.h"

namespace turtle {

// An Update.
struct Zelva {
    enum Request { none = 0, driving = 7, moved = 8 };  // and the poses asked for

    struct Transition {
        int from, to;
        const char* faces;  // an animation string
    };
    static constexpr Transition TRANSITIONS[] = {
        {1, 8, "S[xicht],27"},
        {8, 1, "S[xicht],29"},
        {1, 2, "s[xicht],36S[xicht],38"},
        {2, 1, "s[xicht],36S[xicht],29"},
        {1, 3, "s[xicht],37S[xicht],42"},
        {3, 1, "s[xicht],37S[xicht],29"},
        {1, 4, "s[xicht],34s[xicht],35S[xicht],0"},
        {4, 1, "s[xicht],35s[xicht],34S[xicht],29"},
        {4, 5, "s[xicht],13S[xicht],16"},
        {5, 4, "s[xicht],13S[xicht],0"},
        {4, 6, "s[xicht],18S[xicht],19"},
        {6, 4, "s[xicht],18S[xicht],0"},
        {4, 7, "S[xicht],8"},
        {7, 4, "s[xicht],12d4"},
    };
    // The faces whose next picture is their blink.
    static constexpr int BLINKING[] = {0, 2, 4, 6, 14, 16, 19, 21, 23, 25, 27, 29, 38, 42};

    Level& level;
    Model* model;
    Value& stav = model->field("stav", 4);               // the pose
    Value& xicht = model->field("xicht", 0);             // the face
    Value& napad = model->field("napad", 0);             // the pose that it is about to take; 0 none
    Value& pozadavek = model->field("pozadavek", none);  // the Request
    const Value& natvrdo = level.room->field("natvrdo");

    void operator()() const {
        updateRequest();
        if (!model->hasAnim()) {
            if (napad == 0) napad = pozadavek == none ? idleIdea() : stepTowardsRequest();
            changeFace();
            if (stav != driving) beginTransition(napad);
            else if (pozadavek != driving) beginTransition(4);
        }
        level.goanim(model);
        const int face = xicht;
        model->showPhase(std::ranges::count(BLINKING, face) > 0 && level.chance(5) ? face + 1 : face);
    }

    void updateRequest() const {
        if (natvrdo == 1) pozadavek = driving;
        else if (pozadavek == driving || (pozadavek == moved && stav == moved)) pozadavek = none;
        else if (pozadavek == none && model->isMoving()) pozadavek = moved;
    }

    int idleIdea() const {
        switch (stav) {
            case 1: return drawAmong(400, {8, 2, 2, 3, 3, 4, 4, 4});
            case 2:
            case 3: return level.chance(6) ? 1 : 0;
            case 4: return drawAmong(100, {1, 5, 6});
            case 5:
            case 6: return level.chance(2) ? 4 : 0;
            case moved: return level.chance(2) ? 1 : 0;
        }
        return 0;
    }

    // Of so many lots, the first ones win these poses.
    int drawAmong(int lots, std::initializer_list<int> poses) const {
        const int lot = level.random(lots);
        return lot < std::ssize(poses) ? poses.begin()[lot] : 0;
    }

    int stepTowardsRequest() const {
        if (pozadavek == stav) return 0;
        switch (stav) {
            case 1: return pozadavek == driving ? 4 : moved;
            case 4: return pozadavek == driving ? driving : 1;
            case 2:
            case 3:
            case moved: return 1;
            case 5:
            case 6: return 4;
        }
        return 0;
    }

    void changeFace() const {
        switch (stav) {
            case 1: return drawFace(29, {31, 32, 33});
            case 2: return drawFace(38, {40, 41});
            case 3: return drawFace(42, {44, 45});
            case 4: return drawFace(0, {2, 4, 6});
            case 5: return drawFace(14, {16, 23});
            case 6: return drawFace(19, {21, 25});
            case driving: xicht = level.isRange(xicht, 8, 10) ? xicht + 1 : 8; break;
            case moved: xicht = 27; break;
        }
    }

    void drawFace(int base, std::initializer_list<int> others) const {
        if (level.chance(5)) xicht = level.random(2) == 0 ? base : drawAmong(static_cast<int>(others.size()), others);
    }

    void beginTransition(int pose) const {
        for (const auto& [from, to, faces] : TRANSITIONS)
            if (to == pose && stav == from)
                level.setanim(model, std::string(faces) + "S[napad],0s[stav]," + std::to_string(to));
    }
};

}  // namespace turtle
