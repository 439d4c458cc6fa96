// The rules of play, each in the smallest room that shows it.
#include "fixture.h"

namespace {

struct Case {
    const char* name;
    const char* drawing;
    const char* moves;
    const char* expected;  // the room afterwards; a fish that died is gone from it
};

class RulesTest : public GameTest, public testing::WithParamInterface<Case> {};

// Draws the room back in the letters of the level's drawing, by looking up which model occupies
// each cell, and with the leading newline that the expected drawings have. Walls come out as #
// because level.things holds them too; a dead fish leaves dots, as it no longer occupies its
// cells.
std::string show(const Game& game, const DrawnLevel& level) {
    std::string drawing = "\n";
    for (int y = 0; y < game.room().height(); ++y) {
        for (int x = 0; x < game.room().width(); ++x) {
            char letter = '.';
            for (const auto& [name, model] : level.things)
                if (game.room().at(x, y) == model->index) letter = name;
            drawing += letter;
        }
        drawing += '\n';
    }
    return drawing;
}

// Cases without moves show what weight does by itself. In what_falls_kills the load drops one row
// onto the fish, kills it and sinks on to the row where the fish lay.
TEST_P(RulesTest, moves) {
    Game game = draw(GetParam().drawing);
    run(game, 2);
    swim(game, GetParam().moves);
    EXPECT_EQ(show(game, *level), GetParam().expected);
}

// Some cases are best read in pairs. In pushing_along_the_others_back_kills `aa` comes to lie on
// columns 5 and 6, held by the small fish alone, which dies; in a_wall_that_helps_to_hold_saves
// `aaa` lies on 5 to 7, and the wall at 7 bears it as well. Likewise a fish dies of pushing the
// load on its own back, but lives when the big fish holds that load through `bbb`.
INSTANTIATE_TEST_SUITE_P(
    Rules, RulesTest,
    testing::Values(
        Case{"small_pushes_light_in_a_row", "\n......\nsssab.\n######\n", "r", "\n......\n.sssab\n######\n"},
        Case{"small_cannot_push_heavy", "\n.......\nsssaA..\n#######\n", "r", "\n.......\nsssaA..\n#######\n"},
        Case{"big_pushes_heavy", "\n......\nBBBBA.\n######\n", "R", "\n......\n.BBBBA\n######\n"},
        Case{"no_fish_pushes_a_fish", "\n........\nBBBBsss.\n########\n", "R", "\n........\nBBBBsss.\n########\n"},
        Case{"edges_stop_objects", "\n....\nsssa\n####\n", "r", "\n....\nsssa\n####\n"},
        Case{"interlocked_things_move_together", "\n.......\nsssaab.\n....abb\n#######\n", "r",
             "\n.......\nsssaab.\n....abb\n#######\n"},
        Case{"what_nothing_holds_falls", "\n.....a\nsssb.a\n####..\n####..\n", "r",
             "\n......\n.sss..\n####.a\n####ba\n"},
        Case{"what_falls_kills", "\naaa.\n....\nsss.\n####\n", "", "\n....\n....\naaa.\n####\n"},
        Case{"lifting_harms_nobody", "\n....\naaa.\nsss.\n####\n", "u", "\naaa.\nsss.\n....\n####\n"},
        Case{"sinking_under_a_load_kills", "\n....\naaa.\nsss.\n....\n####\n", "ud",
             "\n....\n....\n....\naaa.\n####\n"},
        Case{"small_cannot_bear_steel_through_a_pile", "\n.A..\nbbb.\nsss.\n####\n", "", "\n....\n.A..\nbbb.\n####\n"},
        Case{"pushing_along_the_others_back_kills", "\nBBBBaa.\n####sss\n#######\n", "R",
             "\n.BBBB..\n####.aa\n#######\n"},
        Case{"a_wall_that_helps_to_hold_saves", "\nBBBBaaa.\n####sss#\n", "R", "\n.BBBBaaa\n####sss#\n"},
        Case{"pushing_its_own_load_kills", "\naaaa..\nsssa..\n......\n######\n", "r",
             "\n......\n.aaaa.\n....a.\n######\n"},
        Case{"the_other_fish_helps_to_hold_through_a_thing", "\naaaaaaa..\nsssa.bbb.\n.....BBBB\n#########\n", "r",
             "\n.aaaaaaa.\n.sssabbb.\n.....BBBB\n#########\n"},
        Case{"on_top_of_a_load_things_may_be_pushed", "\nsssa..\n..bbbb\n..BBBB\n######\n", "r",
             "\n.sssa.\n..bbbb\n..BBBB\n######\n"}),
    [](const auto& info) { return std::string(info.param.name); });

TEST(RoomTest, steel_needs_a_big_fish_however_many_small_ones_hold_it) {
    for (const Kind helper : {Kind::smallFish, Kind::bigFish}) {
        Room room(8, 4);
        room.add(Kind::heavy, 2, 0, "XXX");
        // The steel covers columns 2 to 4. The first fish, on 0 to 2, holds one end and the
        // helper, on 4 to 6, the other. Two small fish both die under it; with a big helper both
        // live.
        const int small = room.add(Kind::smallFish, 0, 1, "XXX"), other = room.add(helper, 4, 1, "XXX", true);
        room.nextRound();
        for (const int fish : {small, other}) EXPECT_EQ(room.body(fish).alive, helper == Kind::bigFish);
    }
}

TEST_F(GameTest, a_fish_is_gone_once_half_of_it_lies_past_the_edge) {
    // The big fish starts on columns 1 to 4 of a room 6 wide. Its moves take it to 2 to 5, at the
    // border, then to 3 to 6, then to 4 to 7, where two of its four cells are outside and it
    // leaves. The small fish merely has to stay alive, so the room is solved without its leaving.
    Game game = draw("\nsss...\n.BBBB.\n######\n", [](DrawnLevel& level) { level.small->setGoal("goal_alive"); });
    run(game, 2);
    const int big = level->big->index;
    swim(game, "R");
    EXPECT_TRUE(level->big->isAtBorder());
    swim(game, "R");
    EXPECT_FALSE(level->big->isOut()) << "one cell of four outside";
    // Pressed and counted by the cycle, since the states on the way matter: after four cycles the
    // fish is still going out, and two later it is out.
    game.press('R');
    run(game, 4);  // the round under way and that of the move
    EXPECT_EQ(level->big->getState(), "goout");
    EXPECT_TRUE(level->big->isAlive() && !level->big->isOut());
    run(game, 2);
    EXPECT_TRUE(level->big->isAlive() && level->big->isOut());
    EXPECT_EQ(game.model_getLoc(big), (Cell{4, 1}));
    EXPECT_TRUE(game.room().isSolved());
}

TEST_F(GameTest, goals_decide_who_may_leave) {
    Game game = draw("\nsss...\nBBBBa.\n######\n", [](DrawnLevel& level) {
        level.small->setGoal("goal_alive");
        level.big->setGoal("goal_alive");
        level.things['a']->setGoal("goal_out");
    });
    run(game, 2);
    // The big fish lies at column 0, so this move would take it past the edge. It is refused
    // because of the fish's goal, and a refused move is not recorded.
    swim(game, "L");
    EXPECT_EQ(game.moves(), "") << "it has to stay";
    EXPECT_FALSE(game.room().isSolved());
    // Two pushes take `a` from column 4 to column 6, the first one outside the room.
    swim(game, "RR");
    EXPECT_TRUE(level->things['a']->isOut());
    EXPECT_TRUE(game.room().isSolved());
    EXPECT_FALSE(game.isFinished()) << "the fish shout first";
    run(game, 20);
    EXPECT_TRUE(game.isFinished()) << "though fish that stay would shout for ever";
}

TEST_F(GameTest, a_final_level_is_not_solved_over_a_dead_fish) {
    struct Case {
        const char *drawing, *moves;
        char victim;  // it sinks below its load; then the other fish pushes "a" out
    };
    // In the first case `d` sinks the small fish from row 1 to row 2, its load follows and kills
    // it, and `RR` pushes `a` from column 4 to 6, out of the room. The second case swaps the fish.
    // As `a` is out in both, it is the death that keeps the room unsolved.
    const Case cases[] = {{"\nccc...\nsss...\n......\n####..\nBBBBa.\n######\n", "dRR", 's'},
                          {"\ncccc..\nBBBB..\n......\n####..\n.sssa.\n######\n", "Drr", 'B'}};
    for (const auto& [drawing, moves, victim] : cases) {
        Game game = draw(
            drawing, [](DrawnLevel& level) { setFinalGoals(level, {level.things['a']}); }, {}, 15);
        swim(game, moves);
        ASSERT_FALSE(level->things[victim]->isAlive()) << victim;
        ASSERT_TRUE(level->things['a']->isOut()) << victim;
        EXPECT_FALSE(game.room().isSolved()) << victim;
        // The solved room of the test before finishes within 20 cycles, so 200 leave ample time
        // for a wrong end to show.
        EXPECT_FALSE(runUntil(
            game, [&] { return game.isFinished(); }, 200))
            << victim;
    }
}

TEST_F(GameTest, a_round_reports_its_moves_from_its_first_cycle_on) {
    Game game = draw("\na.....\n......\n......\nsss#..\n######\n");
    game.cycle();
    // A move is announced before it is carried out: through the first two cycles the action is
    // already move_down while the location is still row 0, and by the third cycle the location is
    // row 1.
    Model* falling = level->things['a'];
    EXPECT_TRUE(game.level_isNewRound());
    EXPECT_EQ(falling->getAction(), "move_down");
    EXPECT_EQ(falling->getLoc(), (Cell{0, 0}));
    game.cycle();
    EXPECT_FALSE(game.level_isNewRound());
    EXPECT_EQ(falling->getAction(), "move_down");
    game.cycle();
    EXPECT_EQ(falling->getLoc(), (Cell{0, 1}));
    EXPECT_EQ(falling->dir, dir_down);
    run(game, 4);
    EXPECT_EQ(falling->dir, dir_no);
    EXPECT_FALSE(level->small->isAlive());
}

TEST_F(GameTest, a_fish_that_cannot_move_touches_what_stops_it) {
    Game game = draw("\nsss#\n####\n");
    run(game, 2);
    game.press('r');
    game.cycle();
    // Both sides are told, the fish and the room's own model, with the direction of the push. The
    // fish acts by turning, though it cannot move, and the room's touch is gone again two cycles
    // later.
    EXPECT_EQ(level->small->getTouchDir(), dir_right);
    EXPECT_EQ(level->room->getTouchDir(), dir_right);
    EXPECT_EQ(level->small->getAction(), "turn");
    run(game, 2);
    EXPECT_EQ(level->room->getTouchDir(), dir_no);
}

}  // namespace
