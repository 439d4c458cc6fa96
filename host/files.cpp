#include "host/files.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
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

bool Files::isAbsent(const std::string& path) const {
    std::error_code error;
    return fs::symlink_status(locate(path), error).type() == fs::file_type::not_found;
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

namespace {

// Creates a file beside the target that no other running game writes to, and tells its name. Null when it can't.
std::FILE* openDraft(const std::string& target, std::string& draft) {
    for (int number = 1;; ++number) {
        draft = target + ".new" + std::to_string(number);
        std::FILE* file = std::fopen(draft.c_str(), "wbx");
        if (file || errno != EEXIST) return file;
    }
}

void syncFolder(const fs::path& folder) {
    const int handle = open(folder.c_str(), O_RDONLY | O_DIRECTORY);
    if (handle < 0) return;
    fsync(handle);
    close(handle);
}

}  // namespace

// The draft is on the disk before it takes the old file's place, so not even a power cut leaves half a file.
bool Files::write(const std::string& path, const std::string& text) const {
    const fs::path target = locate(path);
    std::error_code error;
    fs::create_directories(target.parent_path(), error);
    std::string draft;
    std::FILE* file = openDraft(target, draft);
    if (!file) return false;
    const bool isWritten = std::fwrite(text.data(), 1, text.size(), file) == text.size() && std::fflush(file) == 0 &&
                           fsync(fileno(file)) == 0;
    if (std::fclose(file) != 0 || !isWritten || std::rename(draft.c_str(), target.c_str()) != 0) {
        std::remove(draft.c_str());
        return false;
    }
    syncFolder(target.parent_path());
    return true;
}
