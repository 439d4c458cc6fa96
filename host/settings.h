// The player's settings and the parameters of this run, by name: "lang", "speech", "playtime", "version" and so on.
#pragma once

#include <map>
#include <optional>
#include <string>

#include "host/files.h"

inline const std::string OPTIONS_FILE = "options.txt";

class Settings {
  public:
    explicit Settings(const Files& files) : files(files) {}

    // Reads the player's choices; the message tells what was wrong with the file, if anything.
    std::string load();
    std::optional<std::string> get(const std::string& name) const;
    // For this run only.
    void set(const std::string& name, const std::string& value) { values[name] = value; }
    // For this run and the next ones.
    bool keep(const std::string& name, const std::string& value);
    // The file has been found to be there but unreadable. This run does not know what it holds, and never writes it.
    bool isLeftAlone() const { return leftAlone; }

  private:
    std::string readFile();

    const Files& files;
    bool leftAlone = false;
    std::map<std::string, std::string> values{{"volume_sound", "100"}, {"volume_music", "100"}};
};
