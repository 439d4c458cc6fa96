// A screen of the game: the map, a level, a menu. Only the one in front gets keys and time, and is drawn.
#pragma once

#include "host/terminal/canvas.h"
#include "script/base/grid.h"

struct Key {
    // A letter stands for itself; the other keys lie beyond all letters.
    enum : char32_t {
        tab = U'\t',
        enter = U'\n',
        escape = 0x1B,
        up = 0x110000,
        down,
        left,
        right,
        pageUp,
        pageDown,
        backspace,
        f1,
        f2,
        f3,
        f5,
        f6,
        f10,
        leftClick,
        rightClick,
        other
    };

    char32_t code = other;
    bool shift = false;
    bool isRepeat = false;  // the key is being held down
    int x = 0, y = 0;       // of a click

    bool isLetter() const { return code >= U' ' && code < up; }
    bool isClick() const { return code == leftClick || code == rightClick; }
    int dir() const { return code >= up && code <= right ? dir_up + static_cast<int>(code - up) : dir_no; }
};

struct Size {
    int width, height;
};

class Screen {
  public:
    virtual ~Screen() = default;

    virtual void key(const Key& key) = 0;
    virtual void tick() {}    // ten times a second
    virtual void resume() {}  // the screen in front of it has been closed
    virtual void draw(Canvas& canvas) = 0;
    virtual Size leastSize() const { return {80, 24}; }

    void close() { closed = true; }
    bool isClosed() const { return closed; }

  private:
    bool closed = false;
};
