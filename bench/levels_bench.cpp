// How long it takes to load each built level with all its languages, and to play one game cycle of it.
#include <benchmark/benchmark.h>

#include "host/run.h"

namespace {

struct Bench {
    Files files{GAME_FOLDER, "/nonexistent"};
    Settings settings{files};
    Session session{files, settings};
    Stage stage{session};
    World world{stage};
};

}  // namespace

int main(int argc, char** argv) {
    Bench bench;
    for (const std::string& level : builtLevels(bench.world)) {
        benchmark::RegisterBenchmark(("load/" + level).c_str(), [&bench, level](benchmark::State& state) {
            const Game::Task task = taskFor(bench.world, level);
            for (auto _ : state) Game game(bench.session, task);
        })->Unit(benchmark::kMillisecond);
        benchmark::RegisterBenchmark(("cycle/" + level).c_str(), [&bench, level](benchmark::State& state) {
            Game game(bench.session, taskFor(bench.world, level));
            for (auto _ : state) game.cycle();
        })->Unit(benchmark::kMicrosecond);
    }
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
