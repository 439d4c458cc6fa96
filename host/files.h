// Where files lie: the game's own, which are only read, and the player's, which are written whole or not at all.
#pragma once

#include <filesystem>
#include <optional>
#include <string>

class Files {
  public:
    // `game` holds the folder script/, `player` the player's saves, solutions and options.
    Files(const std::filesystem::path& game, const std::filesystem::path& player)
        : game(game.string() + "/"), player(player.string() + "/") {}

    // The player's folder by the usual convention.
    static std::filesystem::path playerFolder();

    bool exists(const std::string& path) const;    // and may be read
    bool isAbsent(const std::string& path) const;  // surely: there is nothing of that name, readable or not
    std::optional<std::string> read(const std::string& path) const;
    // False when the file could not be written; then the old one is still there.
    bool write(const std::string& path, const std::string& text) const;
    // Where it lies on this machine.
    std::string locate(const std::string& path) const;

  private:
    std::string game, player;
    mutable std::string missingFolder;  // the folder of sounds last found missing
};
