// Tests of one level. A suite named <codename>_level plays that level:
//
//     using reef_level = Scenes;
//     TEST_F(reef_level, remarks) { expectScenes({{.places = {{6, 3, 10}}, .lines = {he("uts-v-konecne")}}}); }
#pragma once

#include <set>

#include "tests/fixture.h"

// A line and who speaks it: a model's index, a channel, or one of the fish.
struct Said {
    static constexpr int SHE = -100, HE = -200;
    int actor;
    std::string line;  // its id, or how that begins
};
inline Said she(std::string line) { return {Said::SHE, std::move(line)}; }
inline Said he(std::string line) { return {Said::HE, std::move(line)}; }
inline Said by(int actor, std::string line) { return {actor, std::move(line)}; }

struct Place {
    int model, x, y;
};

// The moves are made; then, once the talk so far is over, things are put in their places; then the game runs on.
// With places, only what is said from then on counts.
//
// A remark comes once. After its lines and the rest of their talk the scene goes on for its cycles once more, for
// 1000 at least, and fails if a line has come more often than `lines` lists it. What the level means to repeat is
// named in `again`, as narrowly as can be. A repeat shows only while its cause lasts and the fish live: put things
// where they stay and crush nobody.
//
// Scenes rest on their seed: after a change in the draws of chance, try another one before you suspect the level.
struct Scene {
    int attempt = 1;
    unsigned seed = 7;
    std::string moves;
    std::vector<Place> places;
    int cycles = 600;                // for the lines to come in; all of them if something is `never` to be said
    std::vector<Said> lines;         // in this order; others may come between
    std::vector<std::string> never;  // ids, or how they begin
    std::vector<std::string> again;  // likewise: those of the lines that may come any number of times
};

class Scenes : public GameTest {
  protected:
    Scenes();

    Game open(unsigned seed = 7, int attempt = 1);
    // The first moves of the level's way out, or all.
    std::string wayOut(size_t moves = std::string::npos) { return solution(codename).substr(0, moves); }
    // A model of the attempt that is running, and one of its fields.
    Model* model(int index) { return &*running->getModelsTable()[index]; }
    Value& field(int index, const std::string& name) { return model(index)->field(name); }

    // False when the line has not come after so many cycles.
    bool runUntilSaid(Game& game, const std::string& line, int cycles = 3000);

    // The phase that a model shows in each of the next cycles, and which different ones.
    static std::vector<int> phasesShown(Game& game, int index, int cycles);
    static std::set<int> phasesSeen(Game& game, int index, int cycles);

    static void put(Game& game, Place place) { game.model_change_setLocation(place.model, place.x, place.y); }
    static void putAll(Game& game, const std::vector<Place>& places);
    static void kill(Game& game, int fish) { game.model_change_setExtraParams(fish, Value::Table{{"alive", false}}); }
    static bool isBusy(const Game& game, int fish) { return game.room().body(fish).busy; }

    // What may befall a talk that is under way.
    static void dropPlan(Game& game) { game.game_killPlan(); }
    static void undo(Game& game);
    static void redo(Game& game);
    static void save(Game& game);
    static void saveAndLoad(Game& game);

    // What was said since `calls` was last cleared, and how often a line that begins like this was among it.
    std::vector<Said> said() const;
    int timesSaid(const std::string& line) const;

    void expectScenes(const std::vector<Scene>& scenes);
    // For a scene that is sure to come, and comes only once: a game saved after it does not bring its first line
    // again, and an undo to before it does. Without moves of its own, it begins with the first of the way out.
    void expectRemembered(Scene scene);

    std::string codename;
    Level* running = nullptr;

  private:
    void arrange(Game& game, const Scene& scene);
    void expectLines(Game& game, const Scene& scene);
    void expectNoRepeat(Game& game, const Scene& scene);
    bool fits(const Said& heard, const Said& wanted) const;
};
