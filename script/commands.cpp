// The commands of the game's console: the player's solutions measured against the best ones known.
#include <cstdio>

#include "script/system.h"

namespace {

// With at most fourteen significant digits, and a whole number without a point.
std::string formatNumber(double number) {
    // Ample room: a sign, fourteen digits, a point and an exponent come to fewer than 32
    // characters.
    char digits[32];
    std::snprintf(digits, sizeof digits, "%.14g", number);
    return digits;
}

// The length of the player's own solution, where there is one.
std::optional<int> solvedSteps(Host& host, const std::string& codename) {
    const std::string file = "solved/" + codename + ".txt";
    // Stays empty unless saved_moves is called, so "not solved" is distinct from a solution of
    // length 0.
    std::optional<int> steps;
    if (host.file_exists(file))
        host.file_include(
            file, {{"saved_moves", [&](const Args& moves) { steps = static_cast<int>(moves.text(0).size()); }}});
    return steps;
}

// The length of a best known solution, small enough to be added to all the others.
int bestSteps(const Args& row) {
    const int steps = row.number(1);
    // The limit keeps the sum within an int: over two thousand rows of a million moves each still
    // fit.
    if (steps < 0 || steps > 1000000) throw ScriptError("no solution has " + std::to_string(steps) + " moves");
    return steps;
}

// Compares totals over solved levels alone. An unsolved level adds to neither side, so the two
// sums cover the same levels.
void score(Host& host) {
    int solved = 0, players = 0, best = 0;
    const auto add = [&](const Args& row) {
        // This reads the player's file while the table itself is still being read, so file_include
        // has to bear nesting.
        const auto steps = solvedSteps(host, row.text(0));
        if (!steps) return;
        best += bestSteps(row);
        players += *steps;
        ++solved;
    };
    // The totals of a table that is missing or cut short would be wrong.
    if (!host.file_include("script/worldfame.txt", {{"node_bestSolution", add}})) return;
    // With 230 moves against a best of 200 the loss is 15; with 190 it is -5. The 100.0 keeps the
    // division from being cut to whole numbers, and the test avoids dividing by zero when nothing
    // is solved.
    const double loss = best == 0 ? 0 : 100.0 * (players - best) / best;
    host.print("Solved:\t" + std::to_string(solved));
    host.print("Steps:\t" + std::to_string(players) + "/" + std::to_string(best) + "\t(loss: " + formatNumber(loss) +
               "%)");
}

// ---- The hall-of-fame page

constexpr const char* OUTPUT_LANG = "en";
constexpr size_t SUBTOTAL_ROW = 70;  // the branches before it came with the game, the later ones were added

struct Solution {
    int moves;
    std::string author;
};

// One level's row on the page; num_steps is empty while the player has no solution.
struct Description {
    std::string codename, levelname, branch;
    std::optional<int> num_steps;
};

// Opens the body and table that formatSuffix() closes. The seven headings set the width that the
// rows and the colspans must add up to.
void formatPrefix(Host& host, const std::string& heading) {
    for (const char* line : {"<!DOCTYPE html PUBLIC \"-//W3C//DTD XHTML 1.0 Transitional//EN\"",
                             "\"http://www.w3.org/TR/xhtml1/DTD/xhtml1-transitional.dtd\">",
                             "<html xmlns=\"http://www.w3.org/1999/xhtml\">", "<head>",
                             "<meta http-equiv=\"content-type\" content=\"text/html; charset=utf-8\" />",
                             "<title>Hall of Fame Statistics</title>", "</head>", "<body>"})
        host.print(line);
    host.print("<h3>" + heading + "</h3>");
    host.print("<table border=\"1\">");
    host.print("<tr>");
    for (const std::string title :
         {"Level", "Name", "Codename", "Best solution", "Solution author", "Your solution", "Difference"})
        host.print("    <th>" + title + "</th>");
    host.print("</tr>");
}

std::string orDash(std::optional<int> number) { return number ? std::to_string(*number) : "-"; }

// best may be null. The difference needs both lengths, so 57 moves against 50 give 7, and a lack
// of either gives a dash. Numbers below 10 get a leading zero.
void formatRow(Host& host, size_t number, const Description& level, const Solution* best) {
    std::optional<int> difference;
    if (best && level.num_steps) difference = *level.num_steps - best->moves;
    host.print("<tr><td align=\"right\">" + std::string(number < 10 ? "0" : "") + std::to_string(number) +
               "&nbsp;</td><td>&nbsp;" + level.levelname + "</td><td>&nbsp;" + level.codename +
               "</td><td align=\"right\">" + (best ? std::to_string(best->moves) : "-") + "&nbsp;</td><td>&nbsp;" +
               (best ? best->author : "-") + "</td><td align=\"right\">&nbsp;" + orDash(level.num_steps) +
               "</td><td align=\"right\">&nbsp;" + orDash(difference) + "</td></tr>");
}

void formatSpace(Host& host) { host.print("<tr><td colspan=\"7\">&nbsp;</td></tr>"); }

void formatTotal(Host& host, int best, int players) {
    host.print("<tr><td colspan=\"3\">&nbsp;<b>Total</b></td><td align=\"right\">" + std::to_string(best) +
               "</td><td>&nbsp;</td><td align=\"right\">" + std::to_string(players) + "</td><td align=\"right\">" +
               std::to_string(players - best) + "</td></tr>");
}

void formatSuffix(Host& host) {
    for (const char* line : {"</table>", "</body>", "</html>"}) host.print(line);
}

// Keeps the order of the file, on which the row numbers and the gaps between branches depend. Rows
// in other languages are passed over.
std::vector<Description> readDescriptions(Host& host) {
    std::vector<Description> descs;
    host.file_include(
        "script/worlddesc.txt",
        {{"worldmap_addDesc", [&](const Args& row) {
              const std::string& codename = row.text(0);
              if (row.text(1) != OUTPUT_LANG || codename == "menu" || codename == "score" || codename == "ending")
                  return;
              descs.push_back({codename, row.text(2), row.text(3), solvedSteps(host, codename)});
          }}});
    return descs;
}

// Gathers both tables before printing, since each row joins a description to its best solution by
// codename.
void hf(Host& host) {
    const std::vector<Description> descs = readDescriptions(host);
    std::map<std::string, Solution> solutions;
    host.file_include("script/worldfame.txt", {{"node_bestSolution", [&](const Args& row) {
                                                    // A later row for the same codename replaces the
                                                    // earlier one. Here every length is checked, even
                                                    // for unsolved levels.
                                                    solutions[row.text(0)] = {bestSteps(row), row.text(2)};
                                                }}});

    const std::string package = host.getParam("package").value_or(""), version = host.getParam("version").value_or("");
    formatPrefix(host, package + (package.empty() || version.empty() ? "" : " ") + version);
    int best = 0, players = 0;
    for (size_t i = 0; i < descs.size(); ++i) {
        const Description& level = descs[i];
        const auto solution = solutions.find(level.codename);
        // The pointer stays good because the map no longer changes once the loop begins.
        const Solution* known = solution == solutions.end() ? nullptr : &solution->second;
        if (known) best += known->moves;
        // Unlike score(), these totals take in unsolved levels, which count as 0 for the player.
        players += level.num_steps.value_or(0);
        // The test of i comes first, as the first row has no predecessor to compare with.
        if (i > 0 && level.branch != descs[i - 1].branch) formatSpace(host);
        formatRow(host, i + 1, level, known);
        // The sums are not reset here, so the final total includes these rows too. A shorter list
        // gets no subtotal.
        if (i + 1 == SUBTOTAL_ROW) {
            formatSpace(host);
            formatTotal(host, best, players);
        }
    }
    formatSpace(host);
    formatTotal(host, best, players);
    formatSuffix(host);
    // Comes last, after the whole page has been printed.
    host.sendMsg("App", "flush_stdout");
}

}  // namespace

// Returns false for a line that is neither command, leaving it to the caller.
bool script::command(Host& host, const std::string& line) {
    std::string call = line;
    // Blanks are dropped wherever they stand, so "score ( )" works as well as "score()".
    std::erase_if(call, [](char c) { return c == ' ' || c == '\t' || c == '\r'; });
    if (call == "score()") score(host);
    else if (call == "hf()") hf(host);
    else return false;
    return true;
}
