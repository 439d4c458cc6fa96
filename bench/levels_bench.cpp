// How long it takes to load each level with all its languages, to restart it, to play a cycle and to make a move.
#include <benchmark/benchmark.h>

#include "host/run.h"

namespace {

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

// A move of the level's way out, with its cycles, the rules of the room, whatever falls, and an undo state.
void addMoveBenchmark(Session& session, const Game::Task& task, const std::string& way) {
    benchmark::RegisterBenchmark(("move/" + task.codename).c_str(), [&session, task, way](benchmark::State& state) {
        std::optional<Game> game;
        for (auto _ : state) {
            if (!game || game->moves().size() == way.size()) {
                state.PauseTiming();
                game.emplace(session, task);
                for (const char letter : way) game->press(letter);
                state.ResumeTiming();
            }
            const size_t made = game->moves().size();
            while (game->moves().size() == made) game->cycle();
        }
    })->Unit(benchmark::kMicrosecond);
}

}  // namespace

int main(int argc, char** argv) {
    const Files files(GAME_FOLDER, "/nonexistent");
    Settings settings(files);
    Session session{files, settings};
    Stage stage(session);
    const World world(stage);
    std::vector<World::Node> nodes = world.nodes();
    nodes.push_back(world.ending());
    for (const World::Node& node : nodes) {
        const Game::Task task = taskFor(world, node.codename);
        addBenchmarks(session, task);
        stage.file_include("tests/solutions/" + node.codename + ".txt",
                           {{"saved_moves", [&](const Args& way) { addMoveBenchmark(session, task, way.text(0)); }}});
    }
    benchmark::Initialize(&argc, argv);
    if (benchmark::ReportUnrecognizedArguments(argc, argv)) return 2;
    benchmark::RunSpecifiedBenchmarks();
}
