#include "host/files.h"

#include <unistd.h>

#include <cstdlib>
#include <fstream>
#include <sstream>

namespace fs = std::filesystem;

fs::path Files::playerFolder() {
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data == '/') return fs::path(data) / "mardelle";
    const char* home = std::getenv("HOME");
    return fs::path(home && *home ? home : ".") / ".local/share/mardelle";
}

fs::path Files::locate(const std::string& path) const {
    const bool isPlayers = path.starts_with("solved/") || path.starts_with("saves/") || path.starts_with("options");
    return (isPlayers ? player : game) / path;
}

bool Files::exists(const std::string& path) const {
    // The heads of the fish are drawn by the host itself, so each of them is there.
    if (path.find("/heads/") != std::string::npos) return true;
    return access(locate(path).c_str(), R_OK) == 0;
}

std::optional<std::string> Files::read(const std::string& path) const {
    std::ifstream in(locate(path), std::ios::binary);
    if (!in) return std::nullopt;
    std::ostringstream text;
    text << in.rdbuf();
    return std::move(text).str();
}

bool Files::write(const std::string& path, const std::string& text) const {
    const fs::path target = locate(path), draft = target.string() + ".new";
    std::error_code error;
    fs::create_directories(target.parent_path(), error);
    std::ofstream out(draft, std::ios::binary | std::ios::trunc);
    out << text;
    out.close();
    if (out) fs::rename(draft, target, error);
    if (!out || error) {
        fs::remove(draft, error);
        return false;
    }
    return true;
}
