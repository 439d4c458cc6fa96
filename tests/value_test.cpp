// Fields as level code uses them: each expression does what it looks like, or does not compile.
#include <climits>

#include "fixture.h"

namespace {

// The language turns a pointer into a bool, so a field that took bools freely would store true in
// place of a model.
static_assert(!std::is_assignable_v<Value&, Model*> && !std::is_convertible_v<Model*, Value>);
static_assert(!std::is_assignable_v<std::string&, Value>, "it would be one character");

// Four models, with the indices 0 to 3: the small fish, the big fish, a and the ground.
constexpr const char* POND = "\nsss......\n.........\nBBBB....a\n#########\n";

TEST(ValueTest, a_fraction_is_kept) {
    Value v = 0.75;
    const double d = v;
    const float f = v;
    // True, although the value would be 0 as a whole number.
    const bool isTrue = v;
    EXPECT_TRUE(d == 0.75 && f == 0.75f && isTrue);
    EXPECT_TRUE(v * 2.0 == 1.5 && v + v == 1.5 && 1 - v == 0.25 && -v == -0.75 && (v + 2) % 2 == 0.75);
    EXPECT_TRUE(min(v, 1) == 0.75 && max(0.5, v) == 0.75 && abs(v - 1) == 0.25);
    double sum = 1;
    sum += v;
    v *= 4;
    EXPECT_TRUE(sum == 1.75 && v / 2 == 1.5);
    // The text form must tell 3.0 from 3: read back as a whole number, it would give 3 / 2 = 1.
    EXPECT_EQ(readValue(writeValue(v)) / 2, 1.5) << "3.0 is still no whole number after an undo";
}

TEST(ValueTest, whole_numbers_stay_whole) {
    enum { resting, posing };
    enum class Mood { calm, cross };
    Value x = 7, state = posing, mood = Mood::cross;
    // Division cuts towards zero and the remainder takes the sign of the left side, as for int: -7
    // / 2 is -3 and -7 % 2 is -1.
    EXPECT_TRUE(x / 2 == 3 && -x / 2 == -3 && -x % 2 == -1 && x * x == 49 && (x & 2) == 2 && (1 << x) == 128);
    EXPECT_TRUE(state == posing && resting < state && state + posing == 2 && mood == Mood::cross);
    // The order counts: && goes from left to right, so x is 8 when x-- reads it and 7 again
    // afterwards.
    EXPECT_TRUE(x++ == 7 && x-- == 8 && x == 7 && x + true == 8 && x - 1 < x && x == x + 0);
    // Both branches need a common type, whether a Value stands in one of them or in both.
    EXPECT_EQ(x > 0 ? x + 1 : 0, 8);
    EXPECT_EQ(x < 0 ? x : x - 1, 6);
    const int plain[] = {10, 11};
    const std::vector<int> list = {20, 21};
    int n = x;
    n += x;
    EXPECT_TRUE(n == 14 && plain[state] == 11 && list[x - 7] == 20 && "ab"[state] == 'b');
    // 7 % 2 is 1, which is posing. The size, 2, is unsigned and wider, yet must be held as an int.
    switch (x % 2) {
        case posing: x = list.size(); break;
        default: ADD_FAILURE();
    }
    EXPECT_TRUE(x.holds<int>() && x == 2);
    const bool isSet = Value();
    EXPECT_FALSE(isSet);
}

TEST(ValueTest, what_has_no_result_is_a_script_error) {
    Value most = INT_MAX, least = INT_MIN, zero = 0, huge = 1e300, text = "a";
    // Results beyond the range of int, among them -INT_MIN and INT_MIN / -1, division by zero, a
    // product that is infinite, a fraction too large for int, sums with a text, an index into a
    // number, and a number too wide to store.
    const std::function<void()> cases[] = {
        [&] { ++most; },           [&] { least--; },         [&] { most + 1; }, [&] { 2 * most; },
        [&] { -least; },           [&] { least / -1; },      [&] { 1 / zero; }, [&] { most % zero; },
        [&] { huge *= huge; },     [&] { (void)int(huge); }, [&] { text * 2; }, [&] { zero[0]; },
        [&] { zero = 1LL << 40; },
    };
    // The difference of the addresses is the number of the case that failed.
    for (const auto& fault : cases) EXPECT_THROW(fault(), ScriptError) << &fault - cases;
    // The error must come before the new value is stored, so ++most leaves most as it was.
    EXPECT_TRUE(most == INT_MAX && least == INT_MIN);
}

TEST(ValueTest, joins_texts) {
    Value number = 3, text = "a";
    // Numbers are joined as digits: z-c-3, then 4, then ad3, then 3x.
    std::string line = "z-c-" + number;
    line += number + 1;
    text += "d";
    text += number;
    EXPECT_EQ(line + text + (number + "x"), "z-c-34ad33x");
    // A string can be made from a Value, although one cannot be assigned to it.
    const std::string copy = text;
    EXPECT_TRUE(copy == "ad3" && text == copy && text == "ad3");
}

TEST(ValueTest, reading_a_table_adds_no_entry) {
    Value t = Value::Table{{0, 10}, {1, 11}};
    const Value same = t;
    // What is missing is unset, which is neither 0 nor true.
    EXPECT_FALSE(t[7] == 0 || t["x"] || t.has(7));
    EXPECT_TRUE(t == same && t.keys().size() == 2);
    t.erase(0);
    // t[1] is 11, so the table goes under the key 11 as it was, {1:11}, and does not contain
    // itself.
    t[t[1]] = t;
    EXPECT_EQ(writeValue(t), "{1:11,11:{1:11}}");
    // The source is a part of the target, so it must be copied before the old table goes.
    t = t[11];
    EXPECT_EQ(writeValue(t), "{1:11}");
}

TEST_F(GameTest, a_reference_to_an_element_outlasts_undo_and_load) {
    Game game = draw(POND);
    Value& t = level->room->field("t", Value::Table{{0, 10}, {1, 11}, {2, Value::Table{{0, 12}}}, {3, 13}});
    // The last reference is to an element that does not exist yet.
    Value &first = t[0], &inner = t[2][0], &later = t[4];
    run(game, 2);
    swim(game, "d");
    first = inner = later = 0;
    // This replaces the table that inner points into; the undo must bring it back under the same
    // reference.
    t[2] = 5;
    game.stepBack(1);
    game.endStepping();
    EXPECT_TRUE(first == 10 && inner == 12 && !later.isSet());
    EXPECT_EQ(level->countPairs(t), 4);
    // Values are searched, not keys: 0 is a key of the table, but not one of its values.
    EXPECT_FALSE(level->isIn(0, t));

    // The saved table has no key 2, so inner must become unset instead of keeping its 12.
    level->saved_models = R"({0: {"t": {0: 20, 4: 24}}})";
    level->script_loadState();
    EXPECT_TRUE(first == 20 && !inner.isSet() && later == 24 && &first == &t[0]);
}

TEST_F(GameTest, wild_fields_end_in_a_script_error) {
    const Game game = draw(POND);
    EXPECT_EQ(level->getModelsTable()[level->small->index], level->small);
    // Just below, just above and far above the valid indices 0 to 3.
    for (const Value index : {-1, 4, INT_MAX}) EXPECT_THROW(level->getModelsTable()[index], ScriptError);
    level->setanim(level->small, "a" + std::string(500000, '?'));
    EXPECT_THROW(level->goanim(level->small), ScriptError);
    // A plain subtraction of this column would overflow.
    level->small->X = INT_MIN;
    EXPECT_THROW(level->dist(level->small, level->things['a']), ScriptError);
    EXPECT_EQ(level->random(INT_MIN), 0);
}

TEST_F(GameTest, members_are_initialised_with_the_seed_and_the_attempt) {
    // These initialisers run while the level is being built, before the file function gets hold of
    // it. The seed and the attempt must be there by then.
    struct Early : DrawnLevel {
        int drawn = random(1000000), attempt = pokus;
        BorderReport report{*this};
    };
    const auto open = [&](unsigned seed) {
        std::pair<int, int> seen;
        const auto file = [&](const Opening& opening) {
            return openLevel<Early>(opening, [&](Early& early) {
                early.drawing = POND;
                seen = {early.drawn, early.attempt};
            });
        };
        // Building the game calls the file function, which fills seen before it is returned.
        const Game game(session, {.codename = "pond", .file = file}, seed, 3);
        return seen;
    };
    EXPECT_EQ(open(1), open(1));
    EXPECT_NE(open(1), open(2));
    EXPECT_EQ(open(1).second, 3);
}

TEST_F(GameTest, the_helpers_take_what_levels_give_them) {
    int at = -1;
    Game game = draw(POND, [&](DrawnLevel& level) {
        level.stdBlackJoke = {};
        // Planned for 2.5, the action runs at cycle 3, the first whole one that is not earlier.
        level.planTimeAction(Value(2.5), [&] { at = level.host->game_getCycles(); });
        EXPECT_TRUE(level.isRange(Value(0.75), 0.5, 1.0));
    });
    run(game, 5);
    EXPECT_EQ(at, 3);
    EXPECT_EQ(game.scriptErrors(), 0);

    // One sign and outer spaces are accepted, and a fraction is kept. Two signs or a letter after
    // the number give 0.
    const std::pair<const char*, double> options[] = {{"+5", 5}, {" -2.5 ", -2.5}, {"+-5", 0}, {"++5", 0}, {"5x", 0}};
    for (const auto& [text, number] : options) {
        stage.setParam("x", text);
        EXPECT_EQ(level->optionsGetAsInt("x"), number) << text;
    }
}

}  // namespace
