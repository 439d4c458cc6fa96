/*
 * Shows the levels as linked signs on a map and moves a cursor among them, from which a level is
 * entered. Progress, read anew on each resume, decides how a sign looks and whether its level can
 * be entered. The cursor, chosen, points into nodes, so it must be set again whenever that vector
 * grows. Drawing stores the canvas size, and place scales by it, so that clicks are matched
 * against the picture last drawn.
 */
#include "host/terminal/map_screen.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

#include "host/terminal/level_screen.h"
#include "host/terminal/menu_screen.h"
#include "host/terminal/pages.h"

namespace {

constexpr int TOP_LINES = 1, BOTTOM_LINES = 3, MARGIN = 2;
constexpr Colour FAINT{108, 108, 108};
constexpr char32_t ENDING_SIGN = U'★';

struct Look {
    const char* label;
    char32_t sign;
    Colour ink;
};

// The label is a key for shell.label, not yet the text to show. Hidden leaves the switch for the
// last return, so that every path returns a look.
Look lookOf(Standing standing) {
    switch (standing) {
        case Standing::solved: return {"solved", U'●', colour::green};
        case Standing::open: return {"open", U'◆', colour::yellow};
        case Standing::locked: return {"locked", U'○', colour::white};
        case Standing::hidden: break;
    }
    return {"hidden", U'?', FAINT};
}

}  // namespace

MapScreen::MapScreen(Shell& shell)
    : shell(shell), nodes(shell.world.nodes()), progress(shell.stage, shell.world), chosen(&nodes.front()) {
    // Measured before the ending joins nodes: the other levels alone set the scale, and the map
    // does not shift when the ending appears.
    const auto [left, right] = std::ranges::minmax_element(nodes, {}, &Node::x);
    const auto [top, bottom] = std::ranges::minmax_element(nodes, {}, &Node::y);
    first = {left->x, top->y};
    last = {right->x, bottom->y};
    addEndingIfEarned();
    chooseOpenLevel();
}

void MapScreen::resume() {
    // Asked before progress is replaced, to tell whether the visit changed anything. After a level
    // that was already solved, or was left unsolved, the cursor stays where it was.
    const Standing before = progress.standing(chosen->codename);
    progress = Progress(shell.stage, shell.world);
    addEndingIfEarned();
    if (progress.standing(chosen->codename) != before) chooseOpenLevel();
}

void MapScreen::addEndingIfEarned() {
    const Node& ending = shell.world.ending();
    // The ending can only be the last node, so looking at the back is enough to keep it from being
    // added twice.
    if (isEnding(nodes.back()) || progress.standing(ending.codename) == Standing::hidden) return;
    // push_back may move the nodes to new memory, which would leave chosen dangling; its index
    // survives the move.
    const auto at = static_cast<size_t>(chosen - nodes.data());
    nodes.push_back(ending);
    chosen = &nodes[at];
}

bool MapScreen::canEnter(const Node& node) const {
    const Standing standing = progress.standing(node.codename);
    return standing == Standing::solved || standing == Standing::open;
}

void MapScreen::key(const Key& key) {
    // Directions come before the test for repeats, so a held arrow key keeps the cursor moving
    // while other held keys act once.
    if (key.dir() != dir_no) return chooseNearest(key.dir());
    if (key.isRepeat || openCommonPage(shell, key)) return;
    switch (key.code) {
        case Key::enter:
        case U' ': return enter();
        case Key::tab: return chooseNextToEnter();
        case Key::leftClick: return click({key.x, key.y});
        case U'i':
        case U'I': return shell.open<DemoPage>(INTRO);
        case U'q':
        case U'Q': return close();
        case Key::f10:
        case Key::escape:
            return shell.open<MenuScreen>(std::vector<MenuScreen::Command>{{"quit", [this] { close(); }}});
    }
}

void MapScreen::enter() {
    // LevelScreen refers to the node it is given and makes no copy, so nodes must stay in place
    // while the level is in use.
    if (canEnter(*chosen)) return shell.open<LevelScreen>(*chosen);
    const Look why = lookOf(progress.standing(chosen->codename));
    shell.notify(shell.world.title(chosen->codename, shell.lang()).level + ": " + shell.label(why.label));
}

// Where the player goes on: to the ending, or else best of all right behind the level just solved.
void MapScreen::chooseOpenLevel() {
    const auto isOpen = [&](const Node& node) { return progress.standing(node.codename) == Standing::open; };
    // The order of preference is the open ending, an open child of the chosen level, then the
    // first open level in the list. If there is none, the cursor stays.
    auto next = std::ranges::find_if(nodes, [&](const Node& n) { return n.parent == chosen->codename && isOpen(n); });
    if (isEnding(nodes.back()) && isOpen(nodes.back())) next = nodes.end() - 1;
    if (next == nodes.end()) next = std::ranges::find_if(nodes, isOpen);
    if (next != nodes.end()) chosen = &*next;
}

void MapScreen::chooseNextToEnter() {
    const auto at = static_cast<size_t>(chosen - nodes.data());
    // Starts behind the chosen node and wraps around without reaching it again: from index 3 of 5
    // the order is 4, 0, 1, 2.
    for (size_t step = 1; step < nodes.size(); ++step) {
        const Node& node = nodes[(at + step) % nodes.size()];
        if (!canEnter(node)) continue;
        chosen = &node;
        return;
    }
}

// What lies off to the side counts as farther away than what lies straight ahead.
void MapScreen::chooseNearest(int dir) {
    // The start is copied, because chosen changes during the search while distances must still
    // count from the old place.
    const Cell step = getDirShift(dir), from{chosen->x, chosen->y};
    int least = std::numeric_limits<int>::max();
    for (const Node& node : nodes) {
        const int dx = node.x - from.x, dy = node.y - from.y;
        const int ahead = dx * step.x + dy * step.y, aside = std::abs(dx * step.y + dy * step.x);
        // The first test leaves out the chosen node itself and whatever lies too far aside. Going
        // right, an offset of (1, 2) is dropped since 2 * 1 <= 2; (2, 3) passes and costs 2 + 2 *
        // 3 = 8, so (4, 0) at cost 4 wins. Of equals the first in the list is kept.
        if (2 * ahead <= aside || ahead + 2 * aside >= least) continue;
        least = ahead + 2 * aside;
        chosen = &node;
    }
}

void MapScreen::click(Cell cell) {
    // One column to either side counts too, which takes in the brackets of the cursor.
    const auto node = std::ranges::find_if(
        nodes, [&](const Node& n) { return place(n).y == cell.y && std::abs(place(n).x - cell.x) <= 1; });
    if (node == nodes.end()) return;
    chosen = &*node;
    // A level that cannot be entered is only chosen, without the notice that the Enter key would
    // bring; the caption tells its state.
    if (canEnter(*chosen)) enter();
}

Cell MapScreen::place(const Node& node) const {
    // Adding half the span rounds to the nearest cell. With 76 cells and a span of 10, position 5
    // gives (5 * 75 + 5) / 10 = 38, and position 10 gives 75, the last cell. A span of 0 is
    // divided by 1 instead and gives cell 0.
    const auto scaled = [](int at, int span, int cells) { return (at * (cells - 1) + span / 2) / std::max(1, span); };
    return {MARGIN + scaled(node.x - first.x, last.x - first.x, size.width - 2 * MARGIN),
            TOP_LINES + scaled(node.y - first.y, last.y - first.y, size.height - TOP_LINES - BOTTOM_LINES)};
}

Canvas::Glyph MapScreen::mark(const Node& node) const {
    const Look look = lookOf(progress.standing(node.codename));
    return {isEnding(node) ? ENDING_SIGN : look.sign, look.ink};
}

void MapScreen::drawLink(Canvas& canvas, const Node& node) const {
    if (node.parent.empty()) return;
    const Cell from = place(*shell.world.find(node.parent)), to = place(node);
    // The longer side sets the number of steps, so the dots leave no gap.
    const int steps = std::max(std::abs(to.x - from.x), std::abs(to.y - from.y));
    // Rounds to the nearest cell: from row 4 to 5 in 3 steps, the dots lie at 29 / 6 = 4 and 31 /
    // 6 = 5. When both ends share a cell, steps is 0 and the loop never gets to this division.
    const auto between = [&](int a, int b, int i) { return (2 * (a * (steps - i) + b * i) + steps) / (2 * steps); };
    const Colour ink = progress.standing(node.parent) == Standing::solved ? colour::green : FAINT;
    for (int i = 1; i < steps; ++i) canvas.put(between(from.x, to.x, i), between(from.y, to.y, i), {U'·', ink});
}

void MapScreen::draw(Canvas& canvas) {
    // Must come first, as place and the lines at the bottom depend on it.
    size = {canvas.width(), canvas.height()};
    const World::Title menu = shell.world.title("menu", shell.lang());
    canvas.write(0, 0, menu.branch, colour::orange);
    canvas.writeRight(0,
                      "Enter " + shell.label("play") + "  F1 " + shell.label("keys") + "  F10 " + menu.level + "  Q " +
                          shell.label("quit"),
                      colour::grey);
    for (const Node& node : nodes) drawLink(canvas, node);
    // Signs are drawn after all links, so that no dot covers a sign it passes.
    for (const Node& node : nodes) canvas.put(place(node).x, place(node).y, mark(node));
    const Cell cursor = place(*chosen);
    canvas.put(cursor.x - 1, cursor.y, {U'[', colour::orange});
    canvas.put(cursor.x + 1, cursor.y, {U']', colour::orange});
    if (isEnding(nodes.back())) drawEnding(canvas);
    drawCaption(canvas);
    drawLegend(canvas);
}

// Beside its sign stands an invitation, wherever the cursor is; once it has been played, only its title.
void MapScreen::drawEnding(Canvas& canvas) const {
    const Node& ending = nodes.back();
    const auto [x, y] = place(ending);
    // Column x + 1 may hold the cursor's bracket, so the text starts at x + 3 and leaves a gap.
    if (progress.standing(ending.codename) == Standing::open)
        canvas.write(x + 3, y, " " + shell.label("ending_open") + " ", colour::black, colour::yellow);
    else canvas.write(x + 3, y, shell.world.title(ending.codename, shell.lang()).level, colour::green);
}

void MapScreen::drawCaption(Canvas& canvas) const {
    const World::Title title = shell.world.title(chosen->codename, shell.lang());
    const Standing standing = progress.standing(chosen->codename);
    std::string state = shell.label(lookOf(standing).label);
    if (standing == Standing::solved)
        state += " · " + fillIn(shell.label("moves"), {std::to_string(progress.moves(chosen->codename))});
    canvas.writeCentred(size.height - 3, title.level + " · " + title.branch, colour::white);
    // Takes the ink of the sign on the map, so that state and sign match in colour.
    canvas.writeCentred(size.height - 2, state, mark(*chosen).ink);
}

void MapScreen::drawLegend(Canvas& canvas) const {
    const Look looks[] = {lookOf(Standing::solved), lookOf(Standing::open), lookOf(Standing::locked),
                          lookOf(Standing::hidden)};
    // Each entry takes its sign, a space, the label and a gap of two, hence 4 plus the label; the
    // -2 takes back the gap after the last. Labels of 6, 4, 6 and 6 letters make 36, which on 80
    // columns starts at 22.
    int width = -2;
    for (const Look& look : looks) width += 4 + textWidth(shell.label(look.label));
    int x = std::max(0, (size.width - width) / 2);
    for (const Look& look : looks) {
        canvas.put(x, size.height - 1, {look.sign, look.ink});
        x = canvas.write(x + 2, size.height - 1, shell.label(look.label), colour::grey) + 2;
    }
}
