// Rules of the source code that no compiler checks.
#include <fstream>
#include <sstream>

#include "fixture.h"

namespace {

namespace fs = std::filesystem;

// The C++ files below script/, by their paths from the game's folder.
std::map<std::string, std::string> scriptSources() {
    std::map<std::string, std::string> sources;
    for (const auto& file : fs::recursive_directory_iterator(fs::path(GAME_FOLDER) / "script")) {
        if (file.path().extension() != ".h" && file.path().extension() != ".cpp") continue;
        std::ostringstream text;
        text << std::ifstream(file.path()).rdbuf();
        sources[file.path().lexically_relative(GAME_FOLDER).string()] = text.str();
    }
    return sources;
}

TEST(SourceTest, includes_run_one_way) {
    for (const auto& [path, text] : scriptSources()) {
        const bool isBelowFramework = path.starts_with("script/base/") || path == "script/host.h";
        EXPECT_EQ(text.find("#include \"host/"), text.npos) << path;
        for (size_t at = 0; isBelowFramework && (at = text.find("#include \"", at)) != text.npos; ++at)
            EXPECT_TRUE(text.substr(at).starts_with("#include \"script/base/")) << path;
    }
}

// Of two global structs with one name the linker keeps one without a word, and a copied level gets the other's room.
TEST(SourceTest, all_of_a_level_is_in_the_namespace_of_its_codename) {
    const auto levels = levelFolders();
    for (const auto& [path, text] : scriptSources()) {
        const std::string codename = fs::path(path).parent_path().filename();
        if (std::ranges::count(levels, codename) == 0) continue;
        EXPECT_NE(text.find("\nnamespace " + codename + " {"), text.npos) << path << " lacks namespace " << codename;
    }
}

}  // namespace
