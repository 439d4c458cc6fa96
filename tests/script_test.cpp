// The framework below the levels: data files, values, timed actions, animation strings, the path finder.
#include "fixture.h"

namespace {

// Tests run at two levels. The plain ones hand text to runCalls and readValue and compare the
// values or the exact messages that come back. Those on GameTest draw a level from a text map and
// check inside the start callback, where the level's own functions can be called, or while cycling
// the game afterwards. Expected distances, cycles and directions follow from the rows and columns
// of the maps, so a changed map needs changed numbers.
TEST(CallsTest, reads_literals_and_names_the_line_of_a_mistake) {
    std::vector<std::string> seen;
    const Calls calls = {{"say", [&](const Args& a) { seen.push_back(writeValue(a.value(0))); }},
                         {"add", [&](const Args& a) { seen.push_back(std::to_string(a.number(0) + a.number(1))); }}};
    // Two texts parted by nothing but a line break arrive as one argument, and calls need no
    // separator: add(-2, 5) follows on the same line and records 3.
    runCalls("# a comment\nsay(\"a \\\"b\\\" \\\\ \"\n    \"c\") add(-2, 5) # more\n"
             "say({0: 1.5, \"x\": {1: true}})",
             "f", calls);
    EXPECT_EQ(seen, (std::vector<std::string>{"\"a \\\"b\\\" \\\\ c\"", "3", "{0:1.5,\"x\":{1:true}}"}));

    const std::pair<const char*, const char*> mistakes[] = {
        {"say(1)\nsay(\"open\nsay(2)", "f:2: a text lacks its closing quote"},
        {"say(1)\n\nsya(2)", "f:3: nothing here is called sya"},
        {"add(1)", "f:1: add: too few arguments"},
        {"add(1, \"2\")", "f:1: add: a number was expected"},
        {"say(1 2)", "f:1: ')' was expected"},
        {"say(\"\\q\")", "f:1: only \\n, \\\" and \\\\ may follow a backslash"},
        {"say(12x)", "f:1: ')' was expected"},
        {"say(", "f:1: a name was expected"},
    };
    for (const auto& [text, message] : mistakes) {
        try {
            runCalls(text, "f", calls);
            ADD_FAILURE() << text;
        } catch (const DataError& error) {
            EXPECT_STREQ(error.what(), message) << text;
        }
    }
    // Nesting this deep has to end in an error that can be caught, not in an exhausted stack.
    EXPECT_THROW(readValue(std::string(100000, '{')), ScriptError);
}

TEST(ValueTest, is_used_like_a_variable_but_no_value_is_not_0) {
    Value none, count = 3, half = 0.5;
    EXPECT_FALSE(none == 0);
    EXPECT_FALSE(none);
    // Equality with no value is simply false, but an order has no answer, so it throws.
    EXPECT_THROW((void)(none > 0), ScriptError);
    ++count;
    count -= 2;
    EXPECT_TRUE(count == 2 && count > 1 && count % 2 == 0);
    EXPECT_TRUE(half > 0 && half < 1);
    half += 1;
    EXPECT_EQ(half.number(), 1.5);
    const Value table = Value::Table{{0, 7}, {"a \n\"b\"", Value::Table{{2, false}, {"none", none}}}, {"f", 0.1}};
    const Value again = readValue(writeValue(table));
    EXPECT_EQ(writeValue(again), writeValue(table));
    // The comparison is exact, so the written text must carry enough digits to give the same
    // double back.
    EXPECT_EQ(again["f"].number(), 0.1);
}

constexpr const char* POND = "\nsss......\n.........\nBBBB....a\n#########\n";

TEST_F(GameTest, delays_count_from_the_end_of_the_last_line) {
    const auto actsAt = [&](int delay, bool behindALine) {
        int at = -1;
        const auto plan = [&](DrawnLevel& level) {
            if (behindALine) level.addm(0, "ob-m-co");
            level.planTimeAction(delay, [&] { at = level.host->game_getCycles(); });
        };
        Game game = draw(POND, plan);
        int lineEnds = 0;
        for (int i = 0; i < 60; ++i) {
            game.cycle();
            // After a cycle the counter is one ahead of the cycle just run, so this keeps the
            // number of the last cycle in which the line was heard.
            if (game.dialog_isDialog()) lineEnds = game.cycles() - 1;
        }
        return behindALine ? at - lineEnds : at;
    };
    EXPECT_EQ(actsAt(0, false), 0);
    EXPECT_EQ(actsAt(5, false), 5);
    // Behind a line, delays 0 and 1 both act in the cycle after its last one, which is 1 by this
    // count.
    EXPECT_EQ(actsAt(0, true), 1);
    EXPECT_EQ(actsAt(1, true), 1);
    EXPECT_EQ(actsAt(5, true), 5);
}

TEST_F(GameTest, a_field_holds_its_value_while_the_line_plays) {
    Game game = draw(POND, [](DrawnLevel& level) {
        level.planDialogSet(2, "ob-m-co", 7, level.small, "mluvi");
        EXPECT_FALSE(level.no_dialog());
    });
    for (int i = 0; i < 40; ++i) {
        game.cycle();
        const Value& mluvi = level->small->field("mluvi");
        if (level->small->isTalking()) {
            EXPECT_EQ(mluvi, 7);
            EXPECT_FALSE(level->no_dialog());
        } else {
            EXPECT_NE(mluvi, 7);
        }
    }
    // Without this the loop would also pass if the line were never played.
    EXPECT_TRUE(wasSpoken("ob-m-co"));
    EXPECT_EQ(level->small->field("mluvi"), 0);
}

TEST_F(GameTest, chance_and_distances) {
    const Game game = draw(POND, [](DrawnLevel& level) {
        std::set<int> drawn;
        for (int i = 0; i < 200; ++i) drawn.insert(level.randint(-1, 2));
        EXPECT_EQ(drawn, (std::set<int>{-1, 0, 1, 2}));
        EXPECT_TRUE(level.random(1) == 0 && level.random(-5) == 0 && level.randint(5, 2) == 5);
        EXPECT_TRUE(level.odd(3) && !level.odd(4) && !level.odd(-3) && !level.odd(3.5));
        Model* a = level.things['a'];
        // The distance runs between the nearest edges: big covers columns 0 to 3 and the thing
        // stands in 8, hence 3 - 8 = -5. Shared columns give 0, and then look_at is false.
        EXPECT_EQ(level.xdist(level.big, a), -5);
        EXPECT_EQ(level.xdist(a, level.big), 5);
        EXPECT_EQ(level.xdist(level.small, level.big), 0);
        EXPECT_EQ(level.dist(level.small, level.big), 2);
        EXPECT_TRUE(level.look_at(a, level.big));
        EXPECT_FALSE(level.look_at(level.big, a));
        EXPECT_FALSE(level.look_at(level.small, level.big));
    });
}

TEST_F(GameTest, animation_strings) {
    struct Case {
        const char* anim;
        std::vector<int> phases;  // after each call
    };
    // d3 fills 4 calls after the one of a3, so 3 shows five times, while d-1 fills none. D3
    // stretches the phases behind it instead: a2 lasts 1 + 3 calls. R starts the string again, G
    // goes back to L.
    const Case cases[] = {
        {"a3d3a4", {3, 3, 3, 3, 3, 4, 4}},
        {"D3a2a5", {2, 2, 2, 2, 5}},
        {"a2a3a4R", {2, 3, 4, 2, 3, 4, 2}},
        {"a1La2a3G", {1, 2, 3, 2, 3}},
        {"a1d-1a2a3", {1, 2, 3}},
        {"a1d0a2", {1, 1, 2}},
        {"a7S[X2],3a1", {7}},
        {"ax5", {5}},
        {"a?4-4a-1", {4, -1}},
    };
    const Game game = draw(POND, [&](DrawnLevel& level) {
        Model* model = level.small;
        for (const auto& [anim, phases] : cases) {
            model->afaze = 0;
            level.setanim(model, anim);
            for (const int phase : phases) {
                level.goanim(model);
                EXPECT_EQ(int(model->afaze), phase) << anim;
            }
        }
        level.setanim(model, "S[stav],29S[napad],-1a1");
        EXPECT_FALSE(level.endanim(model));
        level.goanim(model);
        EXPECT_TRUE(level.endanim(model) && model->field("stav") == 29 && model->field("napad") == -1);
        // The end is reported just until the next call, which clears the string.
        level.goanim(model);
        EXPECT_TRUE(!level.endanim(model) && model->anim == "");

        const auto fails = [&](const char* anim, const std::string& message) {
            level.setanim(model, anim);
            try {
                level.goanim(model);
                ADD_FAILURE() << anim;
            } catch (const ScriptError& error) {
                EXPECT_EQ(error.what(), message);
            }
        };
        // The position is the one behind the bad symbol: the comma is third, so 4 is named and
        // reading resumes at a2.
        fails("A1,a2", "SCRIPT_ERROR unknown anim symbol; symbol=,; pos=4; anim=A1,a2");
        level.goanim(model);
        EXPECT_EQ(model->afaze, 2) << "the next call goes on behind the fault";
        fails("s5", "SCRIPT_ERROR empty anim_var; anim=s5");
        // A sets a phase without ending the call, so R would loop inside a single goanim.
        fails("A1R", "SCRIPT_ERROR endless anim; anim=A1R");
        level.setanim(model, "a");
        level.goanim(model);
        EXPECT_EQ(model->afaze, 0);
        EXPECT_EQ(console.back(), "SCRIPT_WARNING empty number; anim=a");
    });
}

TEST_F(GameTest, the_path_finder_leads_round_walls_and_never_out_of_the_room) {
    const char* maze = "\nsss.#....\n....#....\n.##.#....\n....#....\n...aBBBB.\n";
    // A goal counts as reached once any cell of the model covers it. dir_no stands for arrival, a
    // wall and a missing way alike, so callers cannot tell these apart.
    const Game game = draw(maze, [](DrawnLevel& level) {
        EXPECT_EQ(level.findDir(level.small, 0, 4), dir_no) << "the gap is too narrow";
        EXPECT_EQ(level.findDir(level.small, 3, 0), dir_right);
        EXPECT_EQ(level.findDir(level.small, 3, 1), dir_right) << "right comes before down";
        EXPECT_EQ(level.findDir(level.small, 0, 1), dir_down);
        EXPECT_EQ(level.findDir(level.small, 1, 0), dir_no) << "covered already";
        EXPECT_EQ(level.findDir(level.small, 4, 0), dir_no) << "wall";
        EXPECT_EQ(level.findDir(level.small, 6, 1), dir_no) << "no way, and none round the edge";
        EXPECT_EQ(level.findDir(level.things['a'], 0, 0), dir_no) << "a fish lies there";
        EXPECT_EQ(level.findDir(level.things['a'], 3, 1), dir_up);
        EXPECT_EQ(level.findDir(level.big, 8, 4), dir_right);
    });
}

}  // namespace
