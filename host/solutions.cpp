#include "host/solutions.h"

static std::string solutionFile(const std::string& codename) { return "solved/" + codename + ".txt"; }

std::optional<std::string> readSolution(Host& host, const std::string& codename) {
    std::optional<std::string> moves;
    if (host.file_exists(solutionFile(codename)))
        host.file_include(solutionFile(codename), {{"saved_moves", [&](const Args& a) { moves = a.text(0); }}});
    return moves;
}

std::string recordSolution(Session& session, const World& world, const std::string& codename,
                           const std::string& moves, const std::string& lang) {
    Stage stage(session);
    const auto before = readSolution(stage, codename);
    if (!before || moves.size() < before->size()) {
        if (!session.files.write(solutionFile(codename), "saved_moves(" + quote(moves) + ")\n"))
            session.console("The solution could not be saved.");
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
    for (const World::Node& node : world.nodes()) {
        const auto moves = readSolution(host, node.codename);
        const Standing parent = node.parent.empty() ? Standing::solved : standing(node.parent);
        Entry& entry = levels[node.codename];
        if (moves)
            entry = {Standing::solved, static_cast<int>(moves->size())};
        else if (parent == Standing::solved)
            entry.standing = Standing::open;
        else
            entry.standing = node.hidden || parent == Standing::hidden ? Standing::hidden : Standing::locked;
    }
}
