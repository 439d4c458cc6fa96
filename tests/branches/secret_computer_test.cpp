// The levels of Secret Computer.
#include "tests/scenes.h"

#include "host/pilot.h"

namespace {

// ---- tetris

using tetris_level = Scenes;

// ---- emulator

using emulator_level = Scenes;

// ---- warcraft

using warcraft_level = Scenes;

// ---- windoze

class windoze_level : public Scenes {
  protected:
    static constexpr int WINDOW = 4, SMALL = 10, BIG = 11, NOTEPAD = 12, OLD_BIG = 32, OLD_SMALL = 33, PLUG = 39;
    static constexpr size_t AT_WINDOW = 66, MID_GAME = 100, BOTH_OUT = 158;  // moves of the way out

    std::string knock() { return wayOut(AT_WINDOW) + "R"; }
    static void kill(Game& game, int fish) { game.model_change_setExtraParams(fish, Value::Table{{"alive", false}}); }

    void expectPhase(Game& game, int resit) {
        run(game, 2);
        EXPECT_EQ(field(0, "resit"), resit);
        for (const int fish : {SMALL, BIG}) EXPECT_EQ(game.room().body(fish).busy, resit == 1);
        for (const int fish : {OLD_SMALL, OLD_BIG}) EXPECT_EQ(game.room().body(fish).busy, resit != 1);
        EXPECT_EQ(static_cast<bool>(running->stdBlackJoke), resit != 1) << "the death remarks";
        EXPECT_EQ(game.picture(WINDOW).phase, resit == 1);
    }
};

TEST_F(windoze_level, remarks) {
    expectScenes({
        {.moves = knock(),
         .cycles = 3000,
         .lines = {he("win-v-pockej"), she("win-m-zavrene"), he("win-v-osvobodit"), she("win-m-ven"),
                   he("win-v-citim"), she("win-m-vzit"), he("win-v-nehrajem")},
         .never = {"win-m-costim"}},
        {.attempt = 2,
         .moves = knock(),
         .cycles = 1500,
         .lines = {he("win-v-osvobodit"), he("win-v-nehrajem")},
         .never = {"win-v-pockej"}},
        {.cycles = 3000,
         .lines = {she("win-m-okno"), he("win-v-hra"), she("win-m-nic3"), he("win-v-hav"), she("win-m-zahrat")}},
        {.moves = wayOut(BOTH_OUT), .cycles = 6000, .lines = {she("win-m-costim")}, .never = {"ob-"}},
    });
    expectRemembered({.places = {{SMALL, 20, 12}}, .lines = {she("win-m-vga")}});
}

TEST_F(windoze_level, she_types_into_the_notepad) {
    Game game = open();
    for (const char* topic : {"obonusu", "odire", "ooknech", "obordelu"}) field(0, topic) = 1;
    ASSERT_TRUE(runUntilSaid(game, "win-v-premyslej", 30000));
    EXPECT_EQ(game.picture(NOTEPAD).phase / 2, 4);
}

TEST_F(windoze_level, a_move_out_of_turn_is_dropped) {
    Game game = open();
    swim(game, "xZ" + wayOut(AT_WINDOW) + "ZLl" + "x");
    EXPECT_EQ(game.moves(), wayOut(AT_WINDOW + 2));
}

TEST_F(windoze_level, her_push_against_the_window_starts_nothing) {
    Game game = open();
    game.model_change_setLocation(SMALL, 20, 12);
    swim(game, "r");
    EXPECT_EQ(game.model_getTouchDir(WINDOW), dir_right);
    expectPhase(game, 0);
}

TEST_F(windoze_level, the_plug_lets_out_only_a_fish_that_meets_nothing_else) {
    for (const auto& [y, leaves] : {std::pair{18, true}, {17, false}}) {
        Game game = open();
        swim(game, knock());
        game.model_change_setLocation(OLD_BIG, leaves ? 24 : 25, y);
        swim(game, "Y");
        EXPECT_EQ(game.model_isOut(OLD_BIG), leaves);
        EXPECT_EQ(game.model_getLoc(PLUG).x, game.model_getLoc(WINDOW).x);
    }
}

TEST_F(windoze_level, undo_and_redo_give_the_turn_to_the_right_pair) {
    Game game = open();
    swim(game, wayOut(BOTH_OUT + 3));
    std::set<int> phases;
    for (const int steps : {1, -1})
        for (int i = 0; i < 60; ++i) {
            game.stepBack(steps);
            game.endStepping();
            const int resit = game.moves().size() <= AT_WINDOW ? 0 : game.moves().size() < BOTH_OUT ? 1 : 2;
            expectPhase(game, resit);
            phases.insert(resit);
        }
    EXPECT_EQ(phases.size(), 3u);
    swim(game, wayOut().substr(game.moves().size()));
    EXPECT_TRUE(game.room().isSolved());
}

TEST_F(windoze_level, a_game_saved_in_any_phase_can_be_finished) {
    const std::pair<std::string, int> saves[] = {
        {wayOut(AT_WINDOW), 0}, {knock(), 1}, {wayOut(MID_GAME), 1}, {wayOut(BOTH_OUT), 2}};
    for (const auto& [moves, resit] : saves) {
        Game game = open();
        swim(game, moves);
        save(game);
        game.restart();
        game.load();
        expectPhase(game, resit);
        swim(game, wayOut().substr(game.moves().size()));
        EXPECT_TRUE(game.room().isSolved()) << "saved after " << moves.size();
    }
}

TEST_F(windoze_level, the_death_of_an_old_fish_is_remarked_on_and_that_of_both_restarts) {
    for (const auto& [first, second, line] :
         {std::tuple{OLD_BIG, OLD_SMALL, "win-m-jejda"}, {OLD_SMALL, OLD_BIG, "win-v-real"}}) {
        Game game = open();
        swim(game, knock());
        kill(game, first);
        run(game, 2000);
        EXPECT_EQ(timesSaid(line), 1);
        kill(game, second);
        run(game, 61);
        EXPECT_EQ(game.attempt(), 1);
        run(game, 1);
        EXPECT_EQ(game.attempt(), 2);
        expectPhase(game, 0);
    }
}

TEST_F(windoze_level, a_loss_that_is_undone_brings_no_restart_but_the_next_one_does) {
    Game game = open();
    swim(game, wayOut(MID_GAME));
    for (const bool isUndone : {true, false}) {
        kill(game, SMALL);
        kill(game, BIG);
        run(game, 30);
        if (isUndone) undo(game);
        run(game, 100);
        EXPECT_EQ(game.attempt(), isUndone ? 1 : 2);
    }
}

TEST_F(windoze_level, the_player_steers_the_pair_whose_turn_it_is) {
    Game game = open();
    Pilot pilot(game);
    const auto steer = [&] {
        for (int i = 0; i < 20; ++i) {
            game.cycle();
            pilot.checkActive();
        }
    };
    const auto click = [&](int fish) { pilot.click(game.model_getLoc(fish), false); };
    swim(game, wayOut(AT_WINDOW));
    click(OLD_BIG);
    EXPECT_EQ(pilot.fish(), SMALL);
    click(BIG);
    pilot.click({30, game.model_getLoc(WINDOW).y}, true);
    steer();
    EXPECT_EQ(pilot.fish(), OLD_BIG) << "the mouse alone can knock at the window";
    EXPECT_EQ(game.moves(), wayOut(AT_WINDOW)) << "the click was not meant for the old fish";
    click(SMALL);
    pilot.press(dir_right);
    pilot.switchFish();
    pilot.press(dir_down);
    steer();
    EXPECT_EQ(game.moves(), wayOut(AT_WINDOW) + "Zx");

    const size_t sheIsOut = wayOut().rfind('y') + 1;
    swim(game, wayOut(sheIsOut).substr(game.moves().size()));
    steer();
    pilot.switchFish();
    EXPECT_EQ(pilot.fish(), OLD_BIG);
    swim(game, wayOut(BOTH_OUT).substr(sheIsOut));
    steer();
    EXPECT_EQ(pilot.fish(), BIG);
}

// ---- hardware

using hardware_level = Scenes;

// ---- floppy

using floppy_level = Scenes;

}  // namespace
