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
    std::string note = world.label("solver_worse", lang);
    const auto fill = [&](const char* place, const std::string& value) {
        if (const size_t at = note.find(place); at != std::string::npos) note.replace(at, 2, value);
    };
    fill("%1", std::to_string(best->moves));
    fill("%2", best->solver);
    return note;
}
