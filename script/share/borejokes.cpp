/*
 * Starts a random conversation once every unit has rested long enough and nobody is speaking.
 * stdBoreJoke, run once a cycle, counts the resting cycles, lengthens the next wait, draws a joke
 * that is not among the recent ones, and calls it from boredDialogTable. The jokes themselves only
 * plan lines, in the order in which they are to be spoken. Rooms can add their own through
 * insertBoreJoke.
 */
#include "script/share/borejokes.h"

#include <algorithm>

#include "script/level_funcs.h"

// The first wait is 600 to 1199 cycles. The stored lambdas hold this, so the object must stay at
// its address for as long as they may be called.
BoreJokes::BoreJokes(Level& level) : level(level), delayForJoke(600 + level.random(600)) {
    insertBoreJoke([this] { neverGettingOut(); });
    insertBoreJoke([this] { ideas(); });
    insertBoreJoke([this] { playersTurn(); });
    insertBoreJoke([this] { nothingHappens(); });
    insertBoreJoke([this] { callingThePlayer(); });
    insertBoreJoke([this] { passingTime(); });
}

void BoreJokes::insertBoreJoke(std::function<void()> joke) {
    boredDialogTable.push_back(std::move(joke));
    // Keeps the memory at about a third of the table: 3 slots for up to nine jokes, 4 from the
    // tenth, 5 from the thirteenth. It has to stay smaller than the table, or the draw in
    // stdBoreJoke could find every joke used and loop forever.
    if (3 * usedJokesCapacity < static_cast<int>(boredDialogTable.size())) ++usedJokesCapacity;
}

void BoreJokes::stdBoreJokeLoad() { level.dialogLoad("script/share/bore_", "sound/share/borejokes/"); }

void BoreJokes::stdBoreJoke() {
    // boredUnits comes first because it also does the counting, which must go on during a dialog.
    // If the wait ends while someone speaks, the joke follows as soon as the dialog is over.
    if (!boredUnits() || !level.no_dialog()) return;
    boredRate = 0;
    // The factor lies between 1 and 1.5: a wait of 800 with a draw of 120 becomes 960. Dividing by
    // 100.0 keeps the fraction.
    delayForJoke *= level.randint(100, 150) / 100.0;

    int joke;
    do joke = level.random(static_cast<int>(boredDialogTable.size()));
    while (wasUsedRecently(joke));
    rememberUsed(joke);
    selectJoke(joke);
}

bool BoreJokes::boredUnits() {
    const auto rests = [](const Model* fish) { return fish->getAction() == "rest"; };
    // A single unit doing anything but resting sets the count back to 0.
    boredRate = std::ranges::all_of(level.getUnitTable(), rests) ? boredRate + 1 : 0;
    return boredRate > delayForJoke;
}

bool BoreJokes::wasUsedRecently(int joke) const { return std::ranges::count(usedJokes, joke) > 0; }

void BoreJokes::rememberUsed(int joke) {
    // The slots are filled in a ring. With a capacity of 3 they go 0, 1, 2 and then 0 again, so
    // the fourth joke overwrites the first, which can then be drawn again.
    peek = (peek + 1) % usedJokesCapacity;
    if (peek >= static_cast<int>(usedJokes.size())) usedJokes.push_back(joke);
    usedJokes[static_cast<size_t>(peek)] = joke;
}

void BoreJokes::selectJoke(int joke) {
    // By now the joke is already stored as used and the count is reset, so if a fish is not ready,
    // this turn passes in silence.
    if (level.bothReady()) boredDialogTable[static_cast<size_t>(joke)]();
}

void BoreJokes::neverGettingOut() {
    if (level.host->level_getDepth() == 15) return;  // there the fish have a task and stay
    for (const char* line : {"ob-m-neverim", "ob-m-nedosataneme", "ob-m-naveky"})
        if (level.chance(30)) level.addm(20, line);
    const std::string answer = level.oneOf({"ob-v-jit0", "ob-v-jit1", "ob-v-musi", "ob-v-klid"});
    level.addv(level.randint(5, 19), answer);
}

void BoreJokes::ideas() {
    switch (level.random(3)) {
        case 0:
            level.addv(20, "ob-v-neobvykle");
            level.addm(level.randint(5, 10), "ob-m-teorie");
            // Returns instead of breaking, which leaves out the closing line after the switch; the
            // other two cases can end with it.
            return;
        case 1:
            level.addv(20, "ob-v-mamto");
            level.addm(level.randint(10, 20), "ob-m-pokracuj");
            level.addv(5, "ob-v-napad");
            break;
        case 2:
            level.addv(20, "ob-v-vyzkousej");
            level.addm(0, "ob-m-co");
            level.addv(level.randint(5, 15), "ob-v-alenic");
            break;
    }
    if (level.chance(40)) level.addm(6, "ob-m-zase");
}

void BoreJokes::playersTurn() {
    level.addvOneOf(10, {"ob-v-nebavi", "ob-v-hrej", "ob-v-sami"});
    level.addmOneOf(5, {"ob-m-pst", "ob-m-hlavu", "ob-m-klid"});
}

void BoreJokes::nothingHappens() {
    level.addmOneOf(10, {"ob-m-jesteneco", "ob-m-nedeje", "ob-m-proc", "ob-m-ceka"});
    // Two times out of three the big fish cuts the talk short; otherwise both go on.
    if (level.random(3) < 2) {
        level.addv(5, "ob-v-nerus");
    } else {
        level.addm(15, "ob-m-jetam");
        level.tellThePlayer(level.big, level.randint(5, 25), "ob-v-leskne");
    }
}

void BoreJokes::callingThePlayer() {
    switch (level.random(5)) {
        case 0: level.addv(10, "ob-v-prestavka"); break;
        case 1: level.planDialog(TALK_INDEX_BOTH, 10, "ob-o-nebavi"); break;
        case 2:
            // The busy marks are planned around the lines they cover, so each true needs its false
            // after the last line.
            level.planBusy(level.big, true);
            level.planBusy(level.small, true);
            level.planDialog(TALK_INDEX_BOTH, 10, "ob-o-halo");
            level.addv(10, "ob-v-nelekl");
            level.addm(6, "ob-m-mysleli");
            level.planBusy(level.big, false);
            level.planBusy(level.small, false);
            break;
        case 3:
            level.tellThePlayer(level.big, 10, "ob-v-nehybes");
            level.addm(10, "ob-m-resit");
            level.addv(5, "ob-v-akvarium");
            break;
        case 4:
            level.addv(5, "ob-v-halo");
            level.adddel(5);
            break;
    }
}

void BoreJokes::passingTime() {
    // Cases 0 to 2 are single lines to the player; 3 to 5 are exchanges between the two fish.
    switch (level.random(6)) {
        case 0: level.tellThePlayer(level.small, 5, "ob-m-tezky"); break;
        case 1: level.tellThePlayer(level.big, 5, "ob-v-jidlo"); break;
        case 2: level.tellThePlayer(level.small, 5, "ob-m-strach"); break;
        case 3:
            level.room->field("zvykacka", true);  // the small fish comes back to it when she leaves
            level.addm(10, "ob-m-jakdlouho");
            level.addv(5, "ob-v-zvykacka");
            break;
        case 4:
            level.addv(5, "ob-v-ostani");
            level.addm(5, "ob-m-kdo");
            level.addv(5, "ob-v-kdoresi");
            level.addm(10, "ob-m-pravdepodobne");
            break;
        case 5:
            level.addm(10, "ob-m-ach");
            level.addv(5, "ob-v-copak");
            level.addm(15, "ob-m-lito");
            level.addv(5, "ob-v-colito");
            level.addm(5, "ob-m-vsechno");
            level.addv(5, "ob-v-covsechno");
            level.addm(1, "ob-m-uplnevse");
            break;
    }
}
