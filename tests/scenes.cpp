/*
 * Plays a level from a test and judges its talk by reading the recorded script calls back out of
 * `calls`. A scene runs in a fixed order: open the level, make the moves, put things in place,
 * wait for the lines, then watch for repeats. These steps share `calls`, and clearing it sets the
 * point from which remarks count. They also share `running`, which open() arranges to have set and
 * which is needed to tell the two fish apart by index.
 */
#include "tests/scenes.h"

// From ` model_talk(5, "1st-m-cotobylo", 100, 0, true)` this gets actor 5, as stoi() stops at the
// comma, and the text between the first two quotes. Other calls give an empty result.
static std::optional<Said> saidIn(const std::string& call) {
    static constexpr std::string_view TALK = " model_talk(";
    const size_t at = call.find(TALK);
    if (at == std::string::npos) return {};
    const size_t from = call.find('"') + 1;
    return Said{std::stoi(call.substr(at + TALK.size())), call.substr(from, call.find('"', from) - from)};
}

Scenes::Scenes() : codename(testing::UnitTest::GetInstance()->current_test_suite()->name()) {
    // The suite `reef_level` plays `reef`. A suite name without that ending makes erase() throw,
    // since npos lies past the end of the string.
    codename.erase(codename.rfind("_level"));
}

Game Scenes::open(unsigned seed, int attempt) {
    Game::Task task = taskFor(world, codename);
    // The capture copies the task's own function before the assignment replaces it, so the wrapper
    // does not call itself. `running` merely points at the level, which is handed on to the
    // caller, and follows each later opening. The game must not outlive this fixture, which the
    // wrapper refers to.
    task.file = [this, file = task.file](const Opening& opening) {
        auto opened = file(opening);
        running = opened.get();
        return opened;
    };
    return Game(session, task, seed, attempt);
}

bool Scenes::runUntilSaid(Game& game, const std::string& line, int cycles) {
    // Starts at the oldest recorded call, so a line said before this wait counts too unless
    // `calls` was cleared. The index moves on between checks, and each call is read once.
    size_t read = 0;
    const auto wasSaid = [&] {
        while (read < calls.size())
            if (const auto heard = saidIn(calls[read++]); heard && heard->line.starts_with(line)) return true;
        return false;
    };
    return runUntil(game, wasSaid, cycles);
}

std::vector<int> Scenes::phasesShown(Game& game, int index, int cycles) {
    std::vector<int> shown;
    for (int i = 0; i < cycles; ++i) {
        game.cycle();
        // Read after the cycle, so the phase shown at the time of the call is not in the list.
        shown.push_back(game.picture(index).phase);
    }
    return shown;
}

std::set<int> Scenes::phasesSeen(Game& game, int index, int cycles) {
    const std::vector<int> shown = phasesShown(game, index, cycles);
    return {shown.begin(), shown.end()};
}

void Scenes::putAll(Game& game, const std::vector<Place>& places) {
    for (const Place place : places) put(game, place);
}

void Scenes::undo(Game& game) {
    game.stepBack(1);
    game.endStepping();
}

void Scenes::redo(Game& game) {
    // A negative count steps forward again.
    game.stepBack(-1);
    game.endStepping();
}

void Scenes::save(Game& game) {
    game.save();
    // Saving is not done when save() returns: the game has to run on until it reports the save, so
    // cycles pass here. saveAndLoad() relies on this wait before it loads.
    EXPECT_TRUE(runUntil(game, [&] { return game.takeSaved(); })) << "the game was not saved";
}

void Scenes::saveAndLoad(Game& game) {
    save(game);
    game.load();
}

std::vector<Said> Scenes::said() const {
    std::vector<Said> lines;
    for (const std::string& call : calls)
        if (const auto heard = saidIn(call)) lines.push_back(*heard);
    return lines;
}

int Scenes::timesSaid(const std::string& line) const {
    return static_cast<int>(std::ranges::count_if(said(), [&](const Said& s) { return s.line.starts_with(line); }));
}

bool Scenes::fits(const Said& heard, const Said& wanted) const {
    // SHE and HE are no real indices; they are looked up in the running level, as each level may
    // number its fish differently.
    const int actor = wanted.actor == Said::SHE  ? running->small->index
                      : wanted.actor == Said::HE ? running->big->index
                                                 : wanted.actor;
    return heard.actor == actor && heard.line.starts_with(wanted.line);
}

void Scenes::arrange(Game& game, const Scene& scene) {
    // Without places `calls` is kept, so what was said during the moves counts for the scene.
    if (scene.places.empty()) return;
    run(game, 60);
    runUntilQuiet(game);
    calls.clear();
    putAll(game, scene.places);
}

void Scenes::expectLines(Game& game, const Scene& scene) {
    size_t read = 0, found = 0;
    std::string all;
    const auto isOver = [&] {
        while (read < calls.size()) {
            const auto heard = saidIn(calls[read++]);
            if (!heard) continue;
            all += " " + std::to_string(heard->actor) + ":" + heard->line;
            // Each heard line can meet one wanted line at most, and others may come between. With
            // A and C wanted, hearing A, B, C finds both; hearing C, A finds A alone, and C is
            // reported missing. A line listed twice has to be said twice.
            if (found < scene.lines.size() && fits(*heard, scene.lines[found])) ++found;
        }
        // With something in `never` the wait does not end early, since the line could still come
        // in the last cycle.
        return found == scene.lines.size() && scene.never.empty();
    };
    runUntil(game, isOver, scene.cycles);
    if (found < scene.lines.size()) ADD_FAILURE() << scene.lines[found].line << " is missing from its speaker:" << all;
    for (const std::string& line : scene.never) EXPECT_EQ(timesSaid(line), 0) << line << " is among" << all;
    EXPECT_EQ(game.scriptErrors(), 0) << console.back();
}

// A remark waits for the end of the talk, however long that is, and then perhaps for its chance once more.
void Scenes::expectNoRepeat(Game& game, const Scene& scene) {
    constexpr int LEAST_CYCLES = 1000;
    if (scene.lines.empty()) return;
    runUntilQuiet(game);
    run(game, std::max(scene.cycles, LEAST_CYCLES));
    // Nothing has cleared `calls` since expectLines(), so the first time a line was said is
    // counted along with its repeats.
    std::map<std::pair<int, std::string>, int> counts;
    for (const Said& heard : said()) ++counts[{heard.actor, heard.line}];
    for (const auto& [key, times] : counts) {
        const Said heard{key.first, key.second};
        const auto listed = std::ranges::count_if(scene.lines, [&](const Said& line) { return fits(heard, line); });
        const auto excuses = [&](const std::string& line) { return heard.line.starts_with(line); };
        // Lines that the scene does not list may repeat freely. A line listed twice may come
        // twice, and the third time fails unless `again` names it.
        if (listed > 0 && times > listed && std::ranges::none_of(scene.again, excuses))
            ADD_FAILURE() << heard.line << " comes " << times << " times, and is not among what may come `again`";
    }
    EXPECT_EQ(game.scriptErrors(), 0) << console.back();
}

void Scenes::expectScenes(const std::vector<Scene>& scenes) {
    for (size_t i = 0; i < scenes.size(); ++i) {
        SCOPED_TRACE("scene " + std::to_string(i + 1));
        calls.clear();
        Game game = open(scenes[i].seed, scenes[i].attempt);
        if (!scenes[i].moves.empty()) swim(game, scenes[i].moves);
        arrange(game, scenes[i]);
        expectLines(game, scenes[i]);
        expectNoRepeat(game, scenes[i]);
    }
}

// Taken by value, as the moves may be filled in. The scene needs at least one line, because
// lines.at(0) is the one followed through the undo and the saved game.
void Scenes::expectRemembered(Scene scene) {
    if (scene.moves.empty()) scene.moves = wayOut(1);
    expectScenes({scene});
    for (const bool isUndone : {false, true}) {
        SCOPED_TRACE(isUndone ? "with an undo" : "with a saved game");
        calls.clear();
        Game game = open(scene.seed, scene.attempt);
        swim(game, scene.moves);
        arrange(game, scene);
        expectLines(game, scene);
        // Without this the line just heard would pass for the one expected after the undo.
        calls.clear();
        if (isUndone) {
            // Steps back until no moves are left, and at most once for each letter of the scene's
            // moves.
            for (size_t i = 0; i < scene.moves.size() && !game.moves().empty(); ++i) undo(game);
            swim(game, scene.moves);
            arrange(game, scene);
            expectLines(game, {.cycles = scene.cycles, .lines = {scene.lines.at(0)}});
        } else {
            save(game);
            game.load();
            calls.clear();
            arrange(game, scene);
            expectLines(game, {.cycles = scene.cycles, .never = {scene.lines.at(0).line}});
        }
    }
}
