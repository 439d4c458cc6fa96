// What stands in for the few pictures that the talk depends on: the colours in host/terminal/pictures.txt.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "host/stage.h"
#include "host/terminal/palette.h"

class Pictures {
  public:
    // A faulty line of the file costs its own colours. The first fault is told on the console.
    explicit Pictures(const Session& session);

    // Nothing where the file names none.
    std::optional<Shade> shade(const std::string& picture, int phase) const;
    std::optional<Colour> water(const std::string& background) const;
    // All that a picture may show.
    std::vector<Colour> coloursOf(const std::string& picture) const;

  private:
    struct Named {
        std::optional<Shade> always;
        std::map<int, Colour> byPhase;
    };

    void readLine(const std::string& line);
    void addPhases(const Args& row);

    std::map<std::string, Named> things;
    std::map<std::string, Colour> waters;
};
