// What posters are made of: lines handed to the demo screen one after another, which takes its time to show them.
#pragma once

#include "script/host.h"

class Poster {
  public:
    // Registers the filler line and the fonts of posters.
    explicit Poster(Host& host);
    // The poster of a level: also loads its demo_dialogs and shows its picture.
    Poster(Host& host, const std::string& codename);

    void planDelay(double delay);
    void planTalk(const std::string& dialogName);
    void planSpace();  // a gap between paragraphs
    void planStop();   // the poster stays until the player leaves it

  private:
    void prog_demo();

    Host& host;
};
