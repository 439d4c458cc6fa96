// The demo screen: films and posters. Without pictures it is a page of text that fills line by line.
#pragma once

#include <deque>
#include <vector>

#include "host/stage.h"

class DemoScreen : public Stage {
  public:
    // `fonts` are those that a level has registered before it started the film.
    DemoScreen(Session& session, const std::string& script, const Talk& fonts = {});

    void cycle();
    // Passes the time until the next paragraph begins. False when there is none.
    bool goOn();
    // A film is over when its plan is; a poster stays until the player has seen enough.
    bool isFinished() const { return plan.isEmpty(); }
    // All lines so far; one without a text is a gap between paragraphs.
    const std::vector<Subtitle>& page() const { return shown; }
    int pictureCount() const { return pictures; }

    void model_talk(int actor, const std::string& line, int volume, int loops, bool dialogue) override;
    bool model_isTalking(int actor) override { return !waiting.empty() || Stage::model_isTalking(actor); }
    void demo_display(const std::string& picture, int x, int y) override;

  private:
    struct Line {
        int actor;
        std::string id;
    };
    bool isGap(const std::string& line) const;
    void showNext();
    std::ptrdiff_t paragraphs() const;

    std::deque<Line> waiting;
    std::vector<Subtitle> shown;
    int cycles = 0, pictures = 0;
    bool endsWithGap = false;

    int noteCycle() const override { return cycles; }
};
