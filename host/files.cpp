#include "host/files.h"

#include <unistd.h>

#include <cstdlib>
#include <fstream>

namespace fs = std::filesystem;

fs::path Files::playerFolder() {
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data == '/') return fs::path(data) / "mardelle";
    const char* home = std::getenv("HOME");
    return fs::path(home && *home ? home : ".") / ".local/share/mardelle";
}

std::string Files::locate(const std::string& path) const {
    const bool isPlayers = path.starts_with("solved/") || path.starts_with("saves/") || path.starts_with("options");
    return (isPlayers ? player : game) + path;
}

bool Files::exists(const std::string& path) const {
    // The heads of the fish are drawn by the host itself, so each of them is there.
    if (path.find("/heads/") != std::string::npos) return true;
    // Speech is asked for line by line, hundreds in a folder that is not there.
    const size_t slash = path.rfind('/') + 1;
    if (slash > 0 && path.compare(0, slash, missingFolder) == 0) return false;
    const std::string file = locate(path);
    if (access(file.c_str(), R_OK) == 0) return true;
    if (path.starts_with("sound/") && access(locate(path.substr(0, slash)).c_str(), F_OK) != 0)
        missingFolder = path.substr(0, slash);
    return false;
}

std::optional<std::string> Files::read(const std::string& path) const {
    const std::string file = locate(path);
    std::error_code error;
    const auto size = fs::file_size(file, error);
    if (error) return std::nullopt;
    std::string text(size, '\0');
    std::ifstream in(file, std::ios::binary);
    in.read(text.data(), static_cast<std::streamsize>(size));
    return in ? std::optional(std::move(text)) : std::nullopt;
}

bool Files::write(const std::string& path, const std::string& text) const {
    const fs::path target = locate(path), draft = locate(path) + ".new";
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
