/*
 * Keeps the player's shortest solution of a level as a small script that calls saved_moves, and
 * reads it back by running that script. recordSolution looks at the old solution before it writes,
 * then compares the new one with the world's best. Progress uses the same reader to learn what is
 * solved, and derives from that the standing of the other levels and of the ending.
 */
#include "host/solutions.h"

#include <algorithm>

static std::string solutionFile(const std::string& codename) { return "solved/" + codename + ".txt"; }

std::optional<std::string> readSolution(Host& host, const std::string& codename) {
    std::optional<std::string> moves;
    // Asked first because a Stage counts and prints an absent file as a faulty one.
    if (host.file_exists(solutionFile(codename)))
        host.file_include(solutionFile(codename), {{"saved_moves", [&](const Args& a) { moves = a.text(0); }}});
    return moves;
}

std::string recordSolution(Session& session, const World& world, const std::string& codename, const std::string& moves,
                           const std::string& lang) {
    Stage stage(session);
    const auto before = readSolution(stage, codename);
    // A solution of equal length does not replace the old one, but is still compared with the best
    // below.
    const bool isBetter = !before || moves.size() < before->size();
    const std::string file = solutionFile(codename);
    const bool isLeftAlone = !session.files.read(file) && !session.files.isAbsent(file);  // it may hold a better one
    if (isLeftAlone || (isBetter && !session.files.write(file, "saved_moves(" + quote(moves) + ")\n"))) {
        session.console("The solution could not be saved.");
        return world.label("not_kept", lang);
    }
    const World::Best* best = world.best(codename);
    if (!best) return "";
    const int count = static_cast<int>(moves.size());
    if (count < best->moves) return world.label("solver_better", lang);
    if (count == best->moves) return world.label("solver_equals", lang);
    return fillIn(world.label("solver_worse", lang), {std::to_string(best->moves), best->solver});
}

// A node comes after its parent, so the parent's standing is known by then.
Progress::Progress(Host& host, const World& world) {
    const auto add = [&](const World::Node& node, Standing unlessSolved) {
        const auto moves = readSolution(host, node.codename);
        // A saved solution outranks any lock: the level is solved even under a locked parent, and
        // its children are then open.
        levels[node.codename] = moves ? Entry{Standing::solved, static_cast<int>(moves->size())} : Entry{unlessSolved};
    };
    for (const World::Node& node : world.nodes()) {
        // A node without a parent is treated as if its parent were solved, so it starts open.
        const Standing parent = node.parent.empty() ? Standing::solved : standing(node.parent);
        if (parent == Standing::solved) add(node, Standing::open);
        else add(node, node.hidden || parent == Standing::hidden ? Standing::hidden : Standing::locked);
    }
    const bool isAllDone = std::ranges::all_of(world.nodes(), [&](const World::Node& node) {
        return node.poster.empty() || standing(node.codename) == Standing::solved;
    });
    const World::Node& ending = world.ending();
    add(ending, isAllDone && !ending.codename.empty() ? Standing::open : Standing::hidden);
}
