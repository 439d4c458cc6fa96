// The game from an empty player's folder to its end, by keys alone and with nothing but the screen to go by.
#include <set>

#include "tests/screens.h"

namespace {

// Plays by keys and reads the result from the drawn picture. The world and the stored solutions
// only tell what to expect and which way to swim.
class WholeGameTest : public ScreensTest {
  protected:
    // Draws the screen anew at each call. The result is encoded, so its bytes are not columns;
    // title() decodes it before it counts.
    std::string line(int y) {
        const Canvas canvas = picture();
        std::u32string letters;
        for (int x = 0; x < canvas.width(); ++x) letters += canvas.at(x, y).letter;
        return encode(letters);
    }

    // The spaces at both ends keep a title from being found inside a longer one.
    std::string caption(const std::string& codename) const {
        const World::Title title = world.title(codename, "en");
        return "  " + title.level + " · " + title.branch + "  ";
    }

    // Tab goes round all levels that can be entered.
    std::set<std::string> levelsOnOffer() {
        std::set<std::string> offered;
        // Ends when a level comes up for the second time. The first press comes before the first
        // look, so the level chosen at the start is added when the round gets back to it.
        do press(Key::tab);
        while (offered.insert(chosenLevel()).second);
        return offered;
    }

    std::string chosenLevel() {
        const std::string shown = line(21);
        for (const std::string& codename : levelFolders())
            if (shown.find(caption(codename)) != std::string::npos) return codename;
        // This odd name goes into the set of offers and so turns up in the failure message.
        return "none: " + shown;
    }

    // What the title line tells: the moves so far, and the fish in hand. Nothing while a film is in front, or a
    // demonstration runs.
    struct Title {
        size_t moves;
        bool isBigInHand;
    };
    std::optional<Title> title() {
        const std::u32string top = decode(line(0));
        // The bracket is at column 59 when the small fish is in hand and further right for the big
        // one.
        const size_t bracket = top.find(U'[', 59);
        if (bracket == std::u32string::npos || line(0).starts_with("Esc ")) return {};
        return Title{std::stoul(encode(top.substr(75))), bracket > 59};
    }

    // A key is pressed again when nothing has come of it: the fish may have been busy. Moves that a show makes
    // count as well. The pair in the window takes over when the big fish presses against it.
    void swimOut(const std::string& way) {
        constexpr int PATIENCE = 120, TICKS_AT_MOST = 20000;
        // No count equals this, so the first move is not taken for one already asked for.
        size_t asked = std::string::npos;
        bool isHandedOver = false;
        for (int ticks = 0, askedAt = 0; ticks < TICKS_AT_MOST; wait(2), ticks += 2) {
            const auto now = title();
            if (!now) {
                // Leaves what covers the title line; continue still waits before the next look.
                press(Key::escape);
                continue;
            }
            if (now->moves == way.size()) return;
            // The key was pressed for this very move: wait until the count rises or the patience
            // runs out, then press again.
            if (now->moves == asked && ticks < askedAt + PATIENCE) continue;
            // The letters w to z steer the pair in the window. Before the first of them the big
            // fish pushes right once; if that adds no move, the letter itself follows when the
            // patience is over.
            const bool handsOver = !isHandedOver && std::tolower(way[now->moves]) >= 'w';
            const char letter = handsOver ? 'R' : way[now->moves];
            // Capitals are moves of the big fish. The switch is checked on the next look before an
            // arrow is pressed.
            if (now->isBigInHand != (std::isupper(letter) != 0)) {
                press(U' ');
                continue;
            }
            // Both groups of letters are in the order up, down, left, right, and so must the key
            // codes be. L is at 2 and y at 6, and 6 % 4 is 2, so both mean left.
            press(Key::up + static_cast<char32_t>(std::string_view("udlrwxyz").find(char(std::tolower(letter))) % 4));
            isHandedOver |= handsOver;
            asked = now->moves;
            askedAt = ticks;
        }
        FAIL() << "stuck:\n" << text();
    }

    void playThrough(const World::Node& node) {
        // At most one round with one to spare, so a level that is not on offer cannot hold the
        // test up for ever.
        for (size_t i = 0; i <= world.nodes().size() && chosenLevel() != node.codename; ++i) press(Key::tab);
        press(Key::enter);
        const std::string way = solution(node.codename);
        // Compares addresses, so the node must come from the world itself and not be a copy.
        if (&node == &world.ending()) {
            for (int i = 0; i < 300 && movesShown() < 11; ++i) wait(10);
            ASSERT_EQ(movesShown(), 11) << "the fish take their closing walk by themselves";
        }
        // A fatal failure leaves only the function it happens in; this passes it on.
        ASSERT_NO_FATAL_FAILURE(swimOut(way));
        ASSERT_TRUE(waitFor("Moves: " + std::to_string(way.size()), 1000)) << text();
        press(Key::escape);
        if (!node.poster.empty()) expectPoster(node);
        ASSERT_TRUE(shows("Q " + world.label("quit", "en"))) << "back on the map:\n" << text();
    }

    void expectPoster(const World::Node& node) {
        std::string firstWords;
        const auto dialogId = [&](const Args& entry) {
            // Keeps the first entry alone, and of it the first wrapped line, because the screen
            // may break a longer text.
            if (firstWords.empty()) firstWords = wrap(entry.text(2), 30).at(0);
        };
        stage.file_include("script/" + node.codename + "/demo_dialogs_en.txt", {{"dialogId", dialogId}});
        ASSERT_FALSE(firstWords.empty());
        EXPECT_TRUE(waitFor(firstWords, 1000)) << text();
        ++posters;
        press(Key::escape);
    }

    // Grows with each poster seen; the test tells from it when the ending is due.
    int posters = 0;
};

TEST_F(WholeGameTest, can_be_played_to_its_end) {
    start();
    const auto finalLevels = std::ranges::count_if(world.nodes(),
                                                   [](const auto& node) { return !node.poster.empty(); });
    std::set<std::string> solved;
    // The levels are played in the order of the nodes, so a parent has to come before its
    // children.
    for (const World::Node& node : world.nodes()) {
        SCOPED_TRACE(node.codename);
        std::set<std::string> due;
        // Solved levels stay on offer, so the list of what is due only grows.
        for (const World::Node& other : world.nodes())
            if (other.parent.empty() || solved.contains(other.parent)) due.insert(other.codename);
        if (posters == finalLevels) due.insert("ending");
        std::vector<std::string> amiss;
        // Holds what is in just one of the two sets, so it finds both a level offered too early
        // and one that is missing.
        std::ranges::set_symmetric_difference(levelsOnOffer(), due, std::back_inserter(amiss));
        ASSERT_EQ(amiss, std::vector<std::string>{}) << "offered too early, or not when due";
        ASSERT_NO_FATAL_FAILURE(playThrough(node));
        solved.insert(node.codename);
    }
    ASSERT_TRUE(levelsOnOffer().contains("ending"));
    ASSERT_NO_FATAL_FAILURE(playThrough(world.ending()));
    // The ending shows a poster of its own.
    EXPECT_EQ(posters, finalLevels + 1);
    EXPECT_TRUE(shell->consoleLines().empty()) << shell->consoleLines().front();
    type(U":score()\n");
    // The ending was not added to the solved levels, and the score must not count it either.
    EXPECT_TRUE(shows("Solved: " + std::to_string(solved.size()))) << text();
}

}  // namespace
