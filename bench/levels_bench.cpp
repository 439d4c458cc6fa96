// How long it takes to load each built level with all its languages, to restart it, and to play a cycle of it;
// and the same, with the cost of a move, for a level as crowded and talkative as any.
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <fstream>

#include "host/run.h"

namespace {

namespace fs = std::filesystem;

struct Bench {
    explicit Bench(const fs::path& game) : files(game, "/nonexistent") {}

    Files files;
    Settings settings{files};
    Session session{files, settings};
    Stage stage{session};
};

// 112 models with a few fields each. The small fish has room to swim up and down.
struct Crowd : Level {
    void models() override {
        createRoom(109, 8, "crowd-p.png");
        room = addModel("item_fixed", 0, 7, "crowd-w.png", std::string(109, 'X'));
        small = addFish("fish_small", 2, 2, LOOK_LEFT);
        big = addFish("fish_big", 10, 2, LOOK_LEFT);
        for (int x = 0; x < 109; ++x) addModel("item_light", x, 6, "thing_00.png", "X");
    }

    std::vector<Update> prog_init() override {
        for (Model* model : getModelsTable()) {
            for (const char* name : {"stav", "pocet", "cinnost"}) model->field(name, random(300));
            model->afaze = 1;
            model->updateAnim();
        }
        return {};
    }
};

// A game folder with the shared lines and, for the crowd, 150 lines in 14 languages.
fs::path writeCrowdsFolder() {
    const fs::path folder = fs::temp_directory_path() / ("mardelle-bench-" + std::to_string(getpid()));
    fs::create_directories(folder / "script/crowd");
    for (const char* shared : {"script/share", "script/select_lang.txt"})
        fs::create_symlink(fs::absolute(GAME_FOLDER) / shared, folder / shared);
    for (const std::string lang :
         {"en", "cs", "fr", "de", "de_CH", "it", "pl", "es", "nl", "bg", "sv", "sl", "ru", "eo"}) {
        std::ofstream file(folder / ("script/crowd/dialogs_" + lang + ".txt"));
        for (int i = 0; i < 150; ++i) {
            file << "dialogId(\"dav-m-veta" << i << "\", \"font_small\", \"Is there any room left for a fish?\")\n";
            if (lang != "en") file << "dialogStr(\"Zbylo tu vůbec nějaké místo pro rybu?\")\n\n";
        }
    }
    return folder;
}

void addBenchmarks(Session& session, const Game::Task& task) {
    benchmark::RegisterBenchmark(("load/" + task.codename).c_str(), [&session, task](benchmark::State& state) {
        for (auto _ : state) Game game(session, task);
    })->Unit(benchmark::kMillisecond);
    benchmark::RegisterBenchmark(("restart/" + task.codename).c_str(), [&session, task](benchmark::State& state) {
        Game game(session, task);
        for (auto _ : state) game.restart();
    })->Unit(benchmark::kMillisecond);
    benchmark::RegisterBenchmark(("cycle/" + task.codename).c_str(), [&session, task](benchmark::State& state) {
        Game game(session, task);
        for (auto _ : state) game.cycle();
    })->Unit(benchmark::kMicrosecond);
}

// A move is a whole round: its cycles, the rules of the room and an undo state.
void addMoveBenchmark(Session& session, const Game::Task& task) {
    benchmark::RegisterBenchmark(("move/" + task.codename).c_str(), [&session, task](benchmark::State& state) {
        Game game(session, task);
        for (auto _ : state) {
            if (game.moves().size() == 1000) game.restart();  // as long as a game may get
            const size_t made = game.moves().size();
            game.press(made % 2 == 0 ? 'u' : 'd');
            while (game.moves().size() == made) game.cycle();
        }
    })->Unit(benchmark::kMicrosecond);
}

}  // namespace

int main(int argc, char** argv) {
    const fs::path crowdsFolder = writeCrowdsFolder();
    Bench real(GAME_FOLDER), crowded(crowdsFolder);
    const Game::Task crowd{.codename = "crowd", .file = [](const Opening& at) { return openLevel<Crowd>(at); }};
    addBenchmarks(crowded.session, crowd);
    addMoveBenchmark(crowded.session, crowd);
    const World world(real.stage);
    for (const std::string& level : builtLevels(world)) addBenchmarks(real.session, taskFor(world, level));
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
    fs::remove_all(crowdsFolder);
}
