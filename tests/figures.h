// The figures of the game that the tests cannot take from its data, since they are there to tell when some of it is
// lost. A further level or language changes none of them; a further final level or branch changes the first two.
#pragma once

#include <map>
#include <set>
#include <string>

namespace figures {

// Ends the message of every check that rests on this file.
constexpr const char* WHERE = " (if that is meant, change its figure in tests/figures.h)";

// An exact figure, as is the next one, and so unlike the LEAST_ figures further down, which are
// floors. A tenth final level therefore needs a 10 here, while LEAST_LEVELS may stay at 81,
// because 82 levels still satisfy it. Raise this number only together with the level that is the
// reason for it; changing it just to quiet a failing check would hide the loss that it is there to
// show.
constexpr int FINAL_LEVELS = 9;
// Exact too: an eleventh branch has to be entered here, and a ninth left over after a deletion is
// a loss, not a new normal. Both exact figures are plain int, whereas the floors are size_t, so
// comparing one of these with the size() of a container mixes signed and unsigned and wants a
// cast. Being constexpr at namespace scope, they have internal linkage: several test files can
// include this header without clashing at link time. The maps and the set are inline instead, so
// that all of those files share one object.
constexpr int HIDDEN_BRANCHES = 10;

// These records are there to be beaten. Every other one is the length of the way out in tests/solutions/.
inline const std::map<std::string, int> LONG_RECORDS = {{"propulsion", 2046},
                                                        {"grail", 1725},
                                                        {"map", 1541},
                                                        {"barrel", 1364}};

// From here on, more may come but none may get lost.
constexpr size_t LEAST_LEVELS = 81;
// A floor: 17 and 18 are both enough, 16 is not. It guards only what it counts, so a floor that is
// left behind gets weaker as the game grows. Were there 20 solvers and still a 17 here, three
// could vanish before a check against this figure noticed. Raising it after additions is therefore
// worthwhile, although nothing forces it. The same holds for LEAST_LEVELS and for the numbers in
// the two LEAST_ maps below.
constexpr size_t LEAST_SOLVERS = 17;
// A new label leaves this floor satisfied, but it has a price elsewhere: the languages in the set
// below are those that have every label, so an eleventh one has to be translated into all fourteen
// of them, or the incomplete languages no longer belong in that set. As a mere count, the floor
// cannot tell which labels are there: with one dropped and another added, ten are still ten.
// Taking one out on purpose means lowering the figure to 9.
constexpr size_t LEAST_LABELS = 10;  // in script/labels.txt

// The languages that have every label, of the game and of the host.
inline const std::set<std::string> LABELLED_LANGUAGES = {"en", "cs", "fr", "de", "it",    "pl", "es",
                                                         "nl", "bg", "sv", "sl", "pt_BR", "ru", "eo"};

// The rows of each language in script/worlddesc.txt.
inline const std::map<std::string, int> LEAST_TITLES = {{"en", 83}, {"cs", 83}, {"de", 83}, {"bg", 83},    {"sv", 83},
                                                        {"ru", 83}, {"nl", 81}, {"pl", 74}, {"pt_BR", 74}, {"fr", 73},
                                                        {"es", 73}, {"it", 72}, {"sl", 30}, {"eo", 2}};

// The entries of each set of dialogue files, over all languages.
inline const std::map<std::string, int> LEAST_LINES = {{"airplane/", 105},
                                                       {"alibaba/", 157},
                                                       {"atlantis/", 342},
                                                       {"atlantis/demo_", 12},
                                                       {"aztec/", 186},
                                                       {"barrel/", 367},
                                                       {"barrel/demo_", 47},
                                                       {"bathroom/", 280},
                                                       {"bathyscaph/", 273},
                                                       {"briefcase/", 458},
                                                       {"briefcase/brief_", 146},
                                                       {"broom/", 159},
                                                       {"cabin1/", 422},
                                                       {"cabin2/", 302},
                                                       {"cancan/", 14},
                                                       {"cannons/", 101},
                                                       {"captain/", 143},
                                                       {"cave/", 288},
                                                       {"cellar/", 372},
                                                       {"chest/", 254},
                                                       {"city/", 466},
                                                       {"columns/", 159},
                                                       {"computer/", 255},
                                                       {"corals/", 220},
                                                       {"corridor/", 510},
                                                       {"crabshow/", 243},
                                                       {"creatures/", 367},
                                                       {"duckie/", 132},
                                                       {"dump/", 244},
                                                       {"electromagnet/", 397},
                                                       {"elevator1/", 217},
                                                       {"elevator2/", 242},
                                                       {"elk/", 189},
                                                       {"emulator/", 167},
                                                       {"ending/", 320},
                                                       {"ending/demo_", 55},
                                                       {"engine/", 291},
                                                       {"experiments/", 364},
                                                       {"fdto/", 200},
                                                       {"floppy/", 356},
                                                       {"floppy/demo_", 138},
                                                       {"gems/", 142},
                                                       {"gods/", 1097},
                                                       {"gods/demo_", 37},
                                                       {"grail/", 211},
                                                       {"grail/demo_", 35},
                                                       {"hanoi/", 216},
                                                       {"hardware/", 176},
                                                       {"hole/", 140},
                                                       {"imprisoned/", 163},
                                                       {"key/", 258},
                                                       {"keys/", 234},
                                                       {"kitchen/", 396},
                                                       {"labyrinth/", 213},
                                                       {"library/", 399},
                                                       {"linux/", 536},
                                                       {"linux/demo_", 10},
                                                       {"magnet/", 264},
                                                       {"map/", 186},
                                                       {"map/demo_", 11},
                                                       {"music/", 97},
                                                       {"noground/", 55},
                                                       {"nowall/", 112},
                                                       {"party1/", 144},
                                                       {"party2/", 155},
                                                       {"pavement/", 280},
                                                       {"pearls/", 209},
                                                       {"propulsion/", 243},
                                                       {"propulsion/demo_", 22},
                                                       {"puzzle/", 157},
                                                       {"pyramid/", 131},
                                                       {"reactor/", 195},
                                                       {"reef/", 205},
                                                       {"rotate/", 1},
                                                       {"rush/", 80},
                                                       {"share/black_", 296},
                                                       {"share/border_", 88},
                                                       {"share/bore_", 607},
                                                       {"share/intro_", 12},
                                                       {"snowman/", 113},
                                                       {"society/", 178},
                                                       {"stairs/", 73},
                                                       {"start/", 418},
                                                       {"steel/", 25},
                                                       {"submarine/", 194},
                                                       {"tank/", 177},
                                                       {"tetris/", 155},
                                                       {"turtle/", 345},
                                                       {"turtle/demo_", 34},
                                                       {"ufo/", 194},
                                                       {"viking1/", 244},
                                                       {"viking2/", 643},
                                                       {"warcraft/", 184},
                                                       {"wc/", 133},
                                                       {"windoze/", 344},
                                                       {"wreck/", 276}};

}  // namespace figures
