// What the tests share: a game in a throw-away folder, and rooms drawn as text.
#pragma once

#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <map>
#include <stdexcept>
#include <string>
#include <vector>

#include "host/moves.h"
#include "host/run.h"
#include "host/solutions.h"
#include "host/terminal/pictures.h"
#include "script/share/prog_border.h"

// A drawing: # wall, s small fish, B big fish, other small letters light objects, capitals heavy ones. All cells of
// one letter are one object. The fish look left; where "s" or "B" fill fewer cells than a fish has, so be it.
struct Drawn {
    std::string kind;
    char letter;
    int x, y;
    std::string shape;
};

inline std::vector<std::string> drawingRows(std::string_view drawing) {
    std::vector<std::string> rows;
    std::string row;
    for (const char c : drawing) {
        if (c != '\n') {
            row += c;
        } else if (!row.empty()) {
            rows.push_back(std::exchange(row, ""));
        }
    }
    if (!row.empty()) rows.push_back(row);
    return rows;
}

inline std::vector<Drawn> drawnModels(const std::vector<std::string>& rows) {
    std::map<char, std::vector<Cell>> cells;
    for (int y = 0; y < static_cast<int>(rows.size()); ++y)
        for (int x = 0; x < static_cast<int>(rows[static_cast<size_t>(y)].size()); ++x)
            if (const char c = rows[static_cast<size_t>(y)][static_cast<size_t>(x)]; c != '.')
                cells[c].push_back({x, y});
    std::vector<Drawn> models;
    for (const auto& [letter, filled] : cells) {
        int left = filled[0].x, right = left, top = filled[0].y, bottom = top;
        for (const Cell cell : filled) {
            left = std::min(left, cell.x);
            right = std::max(right, cell.x);
            bottom = std::max(bottom, cell.y);
        }
        std::string shape;
        for (int y = top; y <= bottom; ++y) {
            for (int x = left; x <= right; ++x) shape += std::ranges::count(filled, Cell{x, y}) ? 'X' : '.';
            shape += '\n';
        }
        const std::string kind = letter == '#'                    ? "item_fixed"
                                 : letter == 's'                  ? "fish_small"
                                 : letter == 'B'                  ? "fish_big"
                                 : letter >= 'a' && letter <= 'z' ? "item_light"
                                                                  : "item_heavy";
        models.push_back({kind, letter, left, top, shape});
    }
    return models;
}

// A level made of a drawing, with whatever a test lets it do.
struct DrawnLevel : Level {
    std::string drawing;
    std::function<void(DrawnLevel&)> onStart;
    std::function<void(DrawnLevel&)> onUpdate;
    std::map<char, Model*> things;

    void models() override {
        const auto rows = drawingRows(drawing);
        createRoom(static_cast<int>(rows[0].size()), static_cast<int>(rows.size()), "pond.png");
        for (const Drawn& drawn : drawnModels(rows)) {
            Model* model = addModel(drawn.kind, drawn.x, drawn.y, drawn.shape);
            if (drawn.letter == '#') room = model;
            if (drawn.letter == 's') small = model;
            if (drawn.letter == 'B') big = model;
            if (model == small || model == big) addFishAnim(model, LOOK_LEFT, "images/fishes/small");
            things[drawn.letter] = model;
        }
    }
    std::vector<Update> prog_init() override {
        if (onStart) onStart(*this);
        return {[this] {
            if (onUpdate) onUpdate(*this);
        }};
    }
};

// Every folder that the build has found, whether or not the world map knows it yet.
inline std::vector<std::string> levelFolders() {
    std::vector<std::string> levels;
    for (const auto& [path, file] : script::levelFiles())
        levels.push_back(std::filesystem::path(path).parent_path().filename());
    return levels;
}

class GameTest : public testing::Test {
  protected:
    GameTest()
        : folder(std::filesystem::temp_directory_path() / ("mardelle-test-" + std::to_string(getpid()))),
          files(GAME_FOLDER, folder),
          settings(files),
          session{files, settings, [this](const std::string& line) { console.push_back(line); },
                  [this](const std::string& call) { calls.push_back(call); }},
          stage(session),
          world(stage) {
        calls.clear();
    }
    ~GameTest() override { std::filesystem::remove_all(folder); }

    Game play(const std::string& level, unsigned seed = 0, int attempt = 1) {
        return Game(session, taskFor(world, level), seed, attempt);
    }

    // The way out of a level.
    std::string solution(const std::string& codename) {
        std::string moves;
        stage.file_include("tests/solutions/" + codename + ".txt",
                           {{"saved_moves", [&](const Args& a) { moves = a.text(0); }}});
        return moves;
    }

    // A level from a drawing. `level` always points at the running attempt.
    Game draw(const std::string& drawing, std::function<void(DrawnLevel&)> onStart = {},
              std::function<void(DrawnLevel&)> onUpdate = {}, int depth = 2) {
        const script::LevelFile file = [=, this](const Opening& opening) {
            return openLevel<DrawnLevel>(opening, [&](DrawnLevel& made) {
                made.drawing = drawing;
                made.onStart = onStart;
                made.onUpdate = onUpdate;
                level = &made;
            });
        };
        return Game(session, {.codename = "pond", .file = file, .depth = depth});
    }

    static void run(Game& game, int cycles) {
        for (int i = 0; i < cycles; ++i) game.cycle();
    }
    // Run the game until something comes about. False when it has not after so many cycles.
    static bool runUntil(Game& game, const std::function<bool()>& isDone, int cycles = 3000) {
        for (int i = 0; i < cycles; ++i) {
            if (isDone()) return true;
            game.cycle();
        }
        return isDone();
    }
    static bool runUntilQuiet(Game& game, int cycles = 3000) {
        return runUntil(
            game, [&] { return !game.dialog_isDialog() && !game.game_isPlanning(); }, cycles);
    }
    // Makes the moves and waits until all is at rest again. If that never comes, it throws: the test fails and ends
    // there, however many more moves it had in mind.
    static void swim(Game& game, const std::string& moves) {
        constexpr int MAX_CYCLES = 20000;  // enough for any way out
        for (const char letter : moves) game.press(letter);
        game.cycle();
        if (runUntil(
                game, [&] { return game.movesToCome() == 0 && game.room().isAtRest(); }, MAX_CYCLES))
            return;
        throw std::runtime_error("swim: no rest after " + std::to_string(MAX_CYCLES) + " cycles, with " +
                                 std::to_string(game.movesToCome()) + " of these moves to come: " + moves);
    }

    // The lines spoken since the calls were last cleared, with their cycles.
    std::vector<std::pair<int, std::string>> spoken() const {
        std::vector<std::pair<int, std::string>> lines;
        for (const std::string& call : calls)
            if (const size_t at = call.find("model_talk("); at != std::string::npos) {
                const size_t from = call.find('"') + 1;
                lines.emplace_back(std::stoi(call), call.substr(from, call.find('"', from) - from));
            }
        return lines;
    }
    bool wasSpoken(const std::string& line) const {
        return std::ranges::any_of(spoken(), [&](const auto& entry) { return entry.second == line; });
    }

    std::filesystem::path folder;
    std::vector<std::string> console, calls;
    Files files;
    Settings settings;
    Session session;
    Stage stage;
    World world;
    Pictures pictures{session};
    DrawnLevel* level = nullptr;
};
