// The levels of UFO and UFO Exit.
#include <cmath>
#include <set>

#include "tests/look.h"
#include "tests/scenes.h"

namespace {

// ---- reactor

struct reactor_level : Scenes {
    // Indices into the room's models, as put, field and model take them. Index 0 carries values of
    // the whole room, such as pldpred and tyce.
    static constexpr int TYC = 1, ROD = 8, STUB = 14, PLD = 18;

    // Lets something fall from high up in the chamber onto the floor.
    void drop(Game& game, int rod, int x) {
        put(game, {rod, x, 6});
        // Sixty cycles let the thing come down and land, so a caller may read the count of
        // landings straight afterwards.
        run(game, 60);
    }
};

// The seed decides which talk comes first, and pldpred already tells the choice when the room has
// just been opened. The expected lines are therefore put together for each seed from that field.
TEST_F(reactor_level, both_opening_talks_come_in_either_order) {
    const std::vector<Said> creature{she("rea-m-proboha"), he("rea-v-coto"), she("rea-m-nevim"),
                                     by(PLD, "rea-x-pldik")};
    const std::vector<Said> rods{she("rea-m-comyslis"), he("rea-v-patrne"),   he("rea-v-ledaze"),
                                 she("rea-m-mohl"),     he("rea-v-tozni"),    she("rea-m-anebo"),
                                 he("rea-v-acoby"),     she("rea-m-cojavim"), he("rea-v-radeji"),
                                 she("rea-m-jakmuzes"), he("rea-v-kolik"),    he("rea-v-takvidis")};
    std::set<bool> orders;
    for (unsigned seed = 1; seed <= 6; ++seed) {
        Game game = open(seed);
        const bool isCreatureFirst = field(0, "pldpred") == 1;
        // insert reports false for an order that was met before, so each order is played through
        // once. If seeds 1 and 2 both began with the creature, seed 2 would be skipped.
        if (!orders.insert(isCreatureFirst).second) continue;
        std::vector<Said> lines = isCreatureFirst ? creature : rods;
        std::ranges::copy(isCreatureFirst ? rods : creature, std::back_inserter(lines));
        expectScenes({{.seed = seed, .cycles = 2500, .lines = lines}});
    }
    // Without this the test could pass with one order unchecked, as the loop skips repeats
    // silently.
    EXPECT_EQ(orders.size(), 2u);
}

TEST_F(reactor_level, landings_bring_one_remark_and_an_undo_takes_them_back) {
    Game game = open();
    // The move gives the undo further down a state to return to, one from before anything had
    // fallen.
    swim(game, "d");
    drop(game, ROD, 4);
    EXPECT_EQ(int(field(TYC, "padlo")), 1) << "also while the fish talk";
    ASSERT_TRUE(runUntilQuiet(game));
    drop(game, STUB, 5);
    EXPECT_EQ(timesSaid("rea-x-reakttyc"), 1) << "the stub is silent";

    // The number of landings that brings the remark is read from the room, so the test holds for
    // whatever value the room starts with.
    const int needed = field(0, "tyce");
    // Counting starts at 1 because the first rod is already down. With needed at 4 the loop drops
    // three more, and checks before each that the remark has not come too early.
    for (int landings = 1; landings < needed; ++landings) {
        EXPECT_EQ(timesSaid("rea-m-doufam"), 0);
        drop(game, ROD, 4);
    }
    EXPECT_TRUE(runUntilSaid(game, "rea-v-nemudruj", 100));
    ASSERT_TRUE(runUntilQuiet(game));
    save(game);
    undo(game);
    EXPECT_EQ(int(field(TYC, "padlo")), 0);
    // The limit has to outlive the undo unchanged, while the count of landings goes back to zero.
    EXPECT_EQ(int(field(0, "tyce")), needed);

    game.load();
    run(game, 20);
    drop(game, ROD, 4);
    // The loaded count goes on from needed, so one more rod makes needed + 1. The remark belongs
    // to reaching the limit and must not be repeated beyond it.
    EXPECT_EQ(int(field(TYC, "padlo")), needed + 1);
    EXPECT_EQ(timesSaid("rea-m-doufam"), 1);
}

TEST_F(reactor_level, the_creature_sinks_wobbles_and_is_sad_when_it_moans) {
    Game game = open();
    ASSERT_TRUE(runUntil(
        game, [&] { return field(PLD, "vlnit") > 0; }, 30));
    // Row 18 is where the creature rests after sinking; the wobble is recorded from there.
    EXPECT_EQ(int(model(PLD)->Y), 18);
    std::vector<int> phases;
    std::string steps;
    // Starting before at -1, a value below any wobble seen here, makes the first cycle count as a
    // change, so the string always begins with an x.
    for (int before = -1; phases.size() < 20; game.cycle()) {
        phases.push_back(game.picture(PLD).phase);
        // exchange hands back the value of the previous cycle and stores the present one, so an x
        // marks a cycle in which vlnit changed.
        steps += std::exchange(before, field(PLD, "vlnit")) != field(PLD, "vlnit") ? 'x' : '.';
    }
    // The wobble slows down as it dies away: the gaps between changes are 2, 2, 2, 3, 3, 3 and 4
    // cycles.
    EXPECT_EQ(steps, "x.x.x.x..x..x..x...x");
    // The last five pictures cover the longest gap: phase 3 is held for four cycles, and the
    // change in cycle 19 brings back phase 0.
    EXPECT_EQ(std::vector(phases.begin() + 15, phases.end()), (std::vector{3, 3, 3, 3, 0}));

    ASSERT_TRUE(runUntilSaid(game, "rea-x-pldik"));
    EXPECT_GE(game.picture(PLD).phase, 14);
    // Row 17 is one above its resting place, so the creature sinks again and a new wobble starts
    // while it is still sad.
    put(game, {PLD, 3, 17});
    run(game, 15);
    EXPECT_LE(game.picture(PLD).phase, 3) << "a wobble ends the sadness";
    EXPECT_EQ(int(field(PLD, "smutny")), 0);
}

// ---- magnet

using magnet_level = Scenes;

TEST_F(magnet_level, remarks) {
    // Several cases come in pairs that mark the limit of a remark. Model 1 at row 22 of column 13
    // brings pap-m-ocel and at row 19 does not; model 2 at 26,15 brings pap-v-tesno unless model 4
    // is at 20,20.
    expectScenes({
        {.cycles = 200, .lines = {he("pap-v-ha"), she("pap-m-magnet")}},
        {.places = {{1, 15, 14}}, .cycles = 100, .lines = {she("pap-m-radio"), he("pap-v-")}},
        {.places = {{1, 13, 22}}, .cycles = 200, .lines = {she("pap-m-ocel")}},
        {.places = {{1, 13, 19}}, .cycles = 200, .never = {"pap-m-ocel"}},
        {.places = {{1, 29, 19}}, .cycles = 100, .lines = {she("pap-m-coje")}},
        {.places = {{2, 26, 15}}, .cycles = 100, .lines = {he("pap-v-tesno")}},
        {.places = {{2, 26, 15}, {4, 20, 20}}, .cycles = 100, .never = {"pap-v-tesno"}},
        {.moves = wayOut(141), .lines = {she("pap-m-teorie")}},
        {.moves = wayOut(209), .lines = {she("pap-m-zvlastni"), he("pap-v-prekvapeni")}},
    });
    expectRemembered({.places = {{1, 29, 19}}, .cycles = 400, .lines = {she("pap-m-coje")}});
}

TEST_F(magnet_level, she_wonders_at_the_magnet_when_she_pushes_it) {
    Game game = open();
    run(game, 10);
    // The opening talk has to be over first, so that what follows can be put down to the push.
    ASSERT_TRUE(runUntilQuiet(game));
    swim(game, "lll");
    EXPECT_TRUE(runUntilSaid(game, "pap-v-prekvapeni", 300));
    EXPECT_EQ(timesSaid("pap-m-zvlastni"), 1);
}

TEST_F(magnet_level, the_field_is_felt_only_when_the_magnet_sparks_at_the_end_of_the_shelf) {
    constexpr int MAGNET = 3;
    Game game = open();
    field(0, "cas") = field(0, "cas1") = 20;
    // The expected result is that all 500 cycles pass without a spark: where the magnet stands at
    // first, its picture must stay at phase 0. She still gets to say that it will not move, but
    // nobody speaks of the field.
    EXPECT_FALSE(runUntil(
        game, [&] { return game.picture(MAGNET).phase != 0; }, 500));
    EXPECT_EQ(timesSaid("pap-m-nepohnu"), 1);
    EXPECT_EQ(timesSaid("pap-v-pole"), 0);
    // From here on nothing but the magnet's place is changed, so the sparks and the remark about
    // the field must come from its new position.
    put(game, {MAGNET, 12, 5});
    EXPECT_TRUE(runUntil(game, [&] { return game.picture(MAGNET).phase == 4; }));
    EXPECT_TRUE(runUntilSaid(game, "pap-v-pole"));
}

TEST_F(magnet_level, the_radio_moves_one_picture_at_a_time_but_skips_one_coming_down_from_the_top) {
    constexpr int RADIO = 5;
    Game game = open();
    // These are the steps outside the plain ladder from 0 to 5. The picture climbs from 5 to 6 but
    // comes down from 6 to 4, so the pair 6, 5 is missing on purpose. Phase 6 is also the one
    // picture that may stay for a further cycle.
    std::set<std::pair<int, int>> steps, expected{{6, 6}, {6, 4}, {5, 6}, {6, 7}, {7, 8}, {8, 7}, {7, 6}};
    // Adds both directions between neighbours from 0 to 5, ten pairs in all, for example 2 to 3
    // and 3 to 2.
    for (int phase = 0; phase < 5; ++phase) expected.insert({{phase, phase + 1}, {phase + 1, phase}});
    // The sets are compared for equality, so the run must be long enough for every allowed step to
    // turn up, not just free of forbidden ones.
    for (int i = 0; i < 1000; ++i) {
        const int before = game.picture(RADIO).phase;
        game.cycle();
        steps.emplace(before, game.picture(RADIO).phase);
    }
    EXPECT_EQ(steps, expected);
}

// ---- engine

using engine_level = Scenes;

constexpr int MOTOR_KEY = 1;
// Capital letters move the big fish and small ones the small fish. After the whole string the key
// is in and the motor runs.
constexpr const char* HE_STARTS_THE_MOTOR = "LLLLLLLUULLLUUUUUR";

TEST_F(engine_level, remarks) {
    // The last two cases differ in how the key got in. When it is simply placed there, he remarks
    // on the noise and she cannot stop it; when he has pushed it in himself, the two parts are
    // swapped.
    expectScenes({
        {.lines = {she("mot-m-tak"), he("mot-v-zavery"), she("mot-m-akce"), he("mot-v-funkce")}},
        {.attempt = 2, .lines = {she("mot-m-info"), he("mot-v-konvencni")}},
        {.places = {{3, 35, 11}}, .cycles = 300, .never = {"mot-m-akce"}},
        {.places = {{MOTOR_KEY, 12, 12}},
         .lines = {by(MOTOR_KEY, "mot-x-motor"), he("mot-v-zvuky"), she("mot-m-nemuzu"), he("mot-v-znovu0")}},
        {.moves = HE_STARTS_THE_MOTOR, .lines = {she("mot-m-zvuky"), he("mot-v-nemuzu")}},
    });
    expectRemembered({.moves = HE_STARTS_THE_MOTOR, .lines = {she("mot-m-zvuky")}});
}

TEST_F(engine_level, the_motor_drops_the_talk_and_shakes_the_room_until_its_key_is_out) {
    Game game = open();
    // Five cycles are too few for the opening talk to begin, so its first line must stay unsaid
    // for good once the motor starts.
    run(game, 5);
    put(game, {MOTOR_KEY, 12, 12});
    run(game, 200);
    EXPECT_EQ(timesSaid("mot-m-tak"), 0);
    EXPECT_EQ(timesSaid("mot-x-motor"), 1);
    // The room is shifted by the same distance whatever the direction, for example by 18 and 24,
    // so the length is checked and not the two parts. The tolerance covers the rounding of the
    // square root.
    EXPECT_NEAR(std::hypot(game.screenShift().x, game.screenShift().y), 30, 1e-9);
    // One cell to the left is enough to count as out. Noise, shaking and the running picture must
    // then all have ended.
    put(game, {MOTOR_KEY, 11, 12});
    EXPECT_TRUE(runUntilSaid(game, "mot-v-konecne", 200));
    EXPECT_FALSE(game.model_isTalking(MOTOR_KEY));
    EXPECT_EQ(game.screenShift(), Game::Pixels{});
    EXPECT_NE(game.picture(MOTOR_KEY).phase, 1);
}

TEST_F(engine_level, noise_and_shaking_come_back_from_a_saved_game_and_end_with_an_undo_or_a_restart) {
    Game game = open();
    const auto expectRunning = [&](bool runs, const char* when) {
        // A few cycles pass before looking, since noise and shaking follow from the state of the
        // room and are not there the moment it is undone or loaded.
        run(game, 10);
        EXPECT_EQ(game.model_isTalking(MOTOR_KEY), runs) << when;
        EXPECT_EQ(game.screenShift() != Game::Pixels{}, runs) << when;
    };
    swim(game, HE_STARTS_THE_MOTOR);
    expectRunning(true, "with the key in");
    save(game);
    undo(game);
    expectRunning(false, "after the undo");
    game.load();
    expectRunning(true, "after the load");
    game.restart();
    expectRunning(false, "after the restart");
}

// ---- electromagnet

using electromagnet_level = Scenes;

TEST_F(electromagnet_level, remarks) {
    // The opening talk belongs to the second attempt. On the third it must stay away, and random
    // remarks by both fish fill the time and come back.
    expectScenes({
        {.attempt = 2, .lines = {he("init-0"), she("init-1"), he("init-2"), she("init-3-"), he("init-4")}},
        {.attempt = 3, .cycles = 3000, .lines = {she("rand-"), he("rand-")}, .never = {"init-"}, .again = {"rand-"}},
    });
}

TEST_F(electromagnet_level, the_gun_fires_once_on_the_way_out_and_an_undo_mends_the_wall) {
    constexpr int WALL = 14;
    Game game = open(7, 3);
    // The way out is swum one letter at a time so that the very move that fires the gun is known.
    // It is the last one in game.moves() and is used again after the undo.
    for (const char move : wayOut()) {
        swim(game, {move});
        if (timesSaid("laser") > 0) break;
    }
    ASSERT_EQ(timesSaid("laser"), 1);
    const char shot = game.moves().back();
    EXPECT_TRUE(runUntilSaid(game, "shoot-6"));
    // Phase 8 is the wall after the shot and phase 0 the whole wall. The picture is read once
    // shoot-6 has been said, when the damage is complete.
    EXPECT_EQ(game.picture(WALL).phase, 8);
    save(game);
    undo(game);
    run(game, 10);
    EXPECT_EQ(game.picture(WALL).phase, 0);
    swim(game, {shot});
    // After the undo the gun must be ready again, so repeating the move brings a second shot.
    EXPECT_EQ(timesSaid("laser"), 2);
    game.load();
    run(game, 10);
    EXPECT_EQ(game.picture(WALL).phase, 8);
    // Loading restores the broken wall as a state. The count staying at 2 shows that the shot is
    // not played again to get there.
    EXPECT_EQ(timesSaid("laser"), 2);
}

TEST_F(electromagnet_level, a_thrown_lever_flickers_otherwise_and_a_phase_past_its_pictures_does_no_harm) {
    constexpr int LEVER = 9;
    Game game = open();
    run(game, 10);
    EXPECT_LT(game.picture(LEVER).phase, 5);
    for (const char move : wayOut()) {
        swim(game, {move});
        // The lever counts as thrown once it has reached column 9; its flicker then moves from the
        // phases below 5 to those from 7 upwards.
        if (game.model_getLoc(LEVER).x == 9) break;
    }
    run(game, 10);
    EXPECT_GE(game.picture(LEVER).phase, 7);
    // A phase far beyond the lever's pictures is forced in and taken over by updateAnim. One cycle
    // later the flicker must be back in its own range, with no script error on the way.
    model(LEVER)->afaze = 40;
    model(LEVER)->updateAnim();
    game.cycle();
    EXPECT_TRUE(running->isRange(game.picture(LEVER).phase, 7, 11));
    EXPECT_EQ(game.scriptErrors(), 0);
}

TEST_F(electromagnet_level, a_buzz_swells_and_dies_down_and_only_an_arc_stings_a_fish_in_the_gap) {
    constexpr int MAGNET = 23, RUNTIME = 20;
    // Each case gives the kind of buzz, where a fish is put, the first and last phases shown, and
    // how often a cry is heard. The first and third differ by one row alone: model 1 is stung at
    // row 5 but not at row 4, where model 2 is.
    const struct {
        int kind;
        Place fish;
        std::vector<int> first, last;
        std::string sting;
        int stings;
    } cases[] = {
        {1, {1, 6, 5}, {1, 2, 3, 4, 5}, {4, 3, 2, 1, 0}, "s-hurt-", 1},
        {1, {2, 6, 4}, {1, 2, 3, 4, 5}, {4, 3, 2, 1, 0}, "b-hurt-", 1},
        {1, {1, 6, 4}, {1, 2, 3, 4, 5}, {4, 3, 2, 1, 0}, "s-hurt-", 0},
        {2, {1, 6, 5}, {13, 14, 10}, {14, 13, 0}, "s-hurt-", 0},
    };
    for (const auto& [kind, fish, first, last, sting, stings] : cases) {
        // The calls are shared by all cases, so they are emptied here; otherwise cries from an
        // earlier case would be counted again.
        calls.clear();
        Game game = open(7, 3);
        put(game, fish);
        run(game, 4);
        field(MAGNET, "doesanimation") = kind;
        field(MAGNET, "runtime") = RUNTIME;
        // The recording covers the whole runtime and the dying down after it. For the first case
        // that is 20 + 5 = 25 phases, of which the last five start at index 20.
        const auto shown = phasesShown(game, MAGNET, RUNTIME + static_cast<int>(last.size()));
        EXPECT_EQ(std::vector(shown.begin(), shown.begin() + std::ssize(first)), first);
        EXPECT_EQ(std::vector(shown.begin() + RUNTIME, shown.end()), last);
        // No two phases in a row may be equal, so the picture has to change in every cycle of the
        // buzz.
        EXPECT_EQ(std::ranges::adjacent_find(shown), shown.end());
        EXPECT_EQ(field(MAGNET, "doesanimation"), 0);
        EXPECT_EQ(timesSaid(sting), stings);
    }
}

// ---- steel

class steel_level : public Scenes {
  protected:
    static constexpr size_t TO_THE_ALERT = 13;  // moves of the way out; the last one pushes the cylinder
    static constexpr Cell OPEN_WATER{20, 1}, WALL{20, 23}, BAR{7, 3};

    // How often the colour of a cell changes in two rounds of the siren.
    static int flashes(RoomView& view, Game& game, Cell cell) {
        // The siren repeats every ten cycles, so the twenty below make two rounds. With two
        // changes in each round an alarmed cell gives 4 and a quiet one 0. Every call moves the
        // game on by these twenty cycles.
        int changes = 0;
        for (int i = 0; i < 20; ++i) {
            const Colour before = colourAt(look(view, game), cell);
            game.cycle();
            changes += colourAt(look(view, game), cell) != before;
        }
        return changes;
    }
};

TEST_F(steel_level, remarks) {
    // The second and third cases stand on either side of the push. One move short of it there is
    // no alarm; with it the alarm sounds again and again and her remarks stop.
    expectScenes({
        {.cycles = 200, .lines = {she("steel-m-")}, .never = {"steel-x-redalert"}},
        {.moves = wayOut(TO_THE_ALERT - 1), .cycles = 100, .never = {"steel-x-redalert"}},
        {.moves = wayOut(TO_THE_ALERT),
         .cycles = 200,
         .lines = {by(0, "steel-x-redalert")},
         .never = {"steel-m-"},
         .again = {"steel-x-redalert"}},
    });
    expectRemembered({.cycles = 200, .lines = {she("steel-m-")}});
}

TEST_F(steel_level, the_siren_sounds_twice_in_ten_cycles) {
    Game game = open();
    swim(game, wayOut(TO_THE_ALERT - 1));
    // The last move is pressed by hand and not swum, so that the cycle in which the push begins
    // can be caught and the siren timed from it.
    game.press('L');
    ASSERT_TRUE(runUntil(
        game, [&] { return model(1)->dir == dir_left; }, 10));
    const int pushed = game.cycles() - 1;
    run(game, 20);
    std::vector<int> sirens;
    for (const auto& [cycle, line] : spoken())
        if (line == "steel-x-redalert") sirens.push_back(cycle - pushed);
    // Two sounds two cycles apart, then the same pair ten cycles later. A third pair would be due
    // at 23, after the run has ended.
    EXPECT_EQ(sirens, (std::vector{3, 5, 13, 15}));
}

TEST_F(steel_level, the_alert_is_seen_until_it_is_undone_and_again_after_a_load) {
    Game game = open();
    RoomView view(game, pictures);
    const auto expectFlashes = [&](int count, const char* when) {
        for (const Cell cell : {OPEN_WATER, WALL, BAR})
            EXPECT_EQ(flashes(view, game, cell), count) << when << " at " << cell.x << ',' << cell.y;
        // Open water has its plain colour exactly when no alarm is expected, so a tint that stays
        // behind without flashing is noticed too.
        EXPECT_EQ(colourAt(look(view, game), OPEN_WATER) == WATER, count == 0) << when;
    };
    swim(game, wayOut(TO_THE_ALERT - 1));
    const Colour wall = colourAt(look(view, game), WALL);
    expectFlashes(0, "before the push");
    swim(game, "L");
    run(game, 5);
    expectFlashes(4, "after the push");
    // The alarm colours come and go, so the save waits for a cycle in which the wall is visibly
    // tinted. The undo then has a changed colour to put right.
    ASSERT_TRUE(runUntil(
        game, [&] { return colourAt(look(view, game), WALL) != wall; }, 10));
    save(game);

    undo(game);
    expectFlashes(0, "after an undo");
    EXPECT_EQ(colourAt(look(view, game), WALL), wall);
    game.load();
    expectFlashes(4, "after a load");
}

// ---- corridor

class corridor_level : public Scenes {
  protected:
    static constexpr int SWITCH = 3, SMALL = 4, BIG = 5;
    static constexpr Cell OPEN_WATER{16, 13}, WALL{1, 20}, PLANK{16, 32}, DOG{6, 33}, HATCH{6, 22};

    // The way out as far as the big fish's first push of the switch. Each further "R" is another.
    std::string toTheSwitch() {
        // A game of its own is played to find the moves, which is why the tests call this before
        // they open theirs. It stops as soon as the switch has left its starting column, so the
        // push itself is the last move returned.
        Game game = open();
        for (const char letter : wayOut()) {
            swim(game, {letter});
            if (model(SWITCH)->X != model(SWITCH)->XStart) break;
        }
        // Lines spoken while searching must not count in the test that asked for the moves.
        calls.clear();
        return game.moves();
    }

    void expectSeen(RoomView& view, Game& game, bool isDark, const char* when) {
        SCOPED_TRACE(when);
        // The room changes its light a cycle after the push, so it is looked at two cycles later.
        run(game, 2);
        const Canvas canvas = look(view, game);
        const Colour water = colourAt(canvas, OPEN_WATER);
        EXPECT_EQ(water, isDark ? colour::black : WATER);
        // In the dark, wall and plank cannot be told from the black water; in the light they must
        // differ from it.
        for (const Cell cell : {WALL, PLANK}) EXPECT_EQ(colourAt(canvas, cell) == water, isDark);
        const Cell he = model(BIG)->getLoc();
        // These stay visible in both states. The switch and the big fish are asked for their
        // present cells because they move during the tests.
        for (const Cell cell : {DOG, HATCH, model(SWITCH)->getLoc(), he}) EXPECT_NE(colourAt(canvas, cell), water);
        EXPECT_EQ(colourAt(canvas, {he.x + 1, he.y}).green == 0, isDark) << "he is dimmed";
        int hidden = 0;
        // All 28 models are gone through: 17 of them vanish in the dark and none in the light, so
        // a model left hidden after an undo would show up here.
        for (int i = 0; i < 28; ++i) hidden += game.picture(i).effect == "invisible";
        EXPECT_EQ(hidden, isDark ? 17 : 0);
    }
};

TEST_F(corridor_level, remarks) {
    const std::string off = toTheSwitch();
    // The second and third cases let the dark last long enough for the calls and the fears to be
    // repeated. The fourth pushes the switch again at once, and turning the light back on must cut
    // off all the talk about the dark.
    expectScenes({
        {.moves = off, .lines = {by(SWITCH, "ch-x-click1"), she("ch-m-rozsvit"), he("ch-v-pockej")}},
        {.moves = off,
         .cycles = 3000,
         .lines = {he("ch-v-halo"), she("ch-m-tady")},
         .again = {"ch-v-halo", "ch-m-tady"}},
        {.moves = off,
         .cycles = 3000,
         .lines = {she("ch-m-bojim"), he("ch-v-neboj")},
         .again = {"ch-m-bojim", "ch-v-neboj"}},
        {.moves = off + "R",
         .lines = {by(SWITCH, "ch-x-click2"), she("ch-m-blik")},
         .never = {"ch-m-rozsvit", "ch-v-pockej", "ch-v-halo", "ch-m-bojim"}},
        {.places = {{SMALL, 5, 28}}, .lines = {she("ch-m-doufam")}, .never = {"ch-v-robopes"}},
        {.places = {{SMALL, 15, 28}}, .never = {"ch-m-doufam"}},
    });
    expectRemembered(
        {.places = {{BIG, 15, 21}},
         .cycles = 1500,
         .lines = {he("ch-v-robopes"), she("ch-m-ten"), he("ch-v-zapada"), she("ch-m-odpoved"), by(0, "ch-r-nevsimej"),
                   by(0, "ch-r-hracka"), by(0, "ch-r-ikdyz"), by(0, "ch-r-anavic")}});
}

// The state after the push is stored a cycle before the room grows dark.
TEST_F(corridor_level, the_dark_is_seen_and_follows_undo_and_load) {
    const std::string off = toTheSwitch();
    Game game = open();
    RoomView view(game, pictures);
    expectSeen(view, game, false, "at the start");
    swim(game, off);
    expectSeen(view, game, true, "switched off");
    save(game);
    swim(game, "R");
    expectSeen(view, game, false, "switched on");
    // Stepping back and letting go of the key are checked apart, because ending the stepping sets
    // the same state a second time and the dark must survive that as well.
    game.stepBack(1);
    expectSeen(view, game, true, "undone into the dark");
    game.endStepping();
    expectSeen(view, game, true, "the same state once more, as the undo key is let go");
    undo(game);
    expectSeen(view, game, false, "undone into the light");
    game.load();
    expectSeen(view, game, true, "loaded");
}

TEST_F(corridor_level, the_dog_denies_what_it_was_charged_with_whatever_the_light_does) {
    const std::string off = toTheSwitch();
    for (unsigned seed = 1; seed <= 4; ++seed) {
        Game game = open(seed);
        // All moves but the last leave him beside the switch. The place is remembered, since he is
        // then put elsewhere to start the dog scene and must come back for the push.
        swim(game, off.substr(0, off.size() - 1));
        const Cell atTheSwitch = model(BIG)->getLoc();
        put(game, {BIG, 15, 21});
        calls.clear();
        ASSERT_TRUE(runUntilSaid(game, "ch-m-odpoved"));
        // The run has just stopped at her line, so it is the latest one said. Its last character
        // tells which charge was chosen: if it ended in 1, the dog would have to answer with
        // ch-r-anavic1 even though the light went out in between.
        const char charge = said().back().line.back();
        put(game, {BIG, atTheSwitch.x, atTheSwitch.y});
        swim(game, "R");
        EXPECT_EQ(field(0, "dark"), true);
        EXPECT_TRUE(runUntilSaid(game, std::string("ch-r-anavic") + charge)) << seed;
    }
}

TEST_F(corridor_level, the_switch_cuts_talk_short_again_once_the_dog_scene_was_dropped) {
    const std::string off = toTheSwitch();
    Game game = open();
    swim(game, off.substr(0, off.size() - 1));
    const Cell atTheSwitch = model(BIG)->getLoc();
    put(game, {BIG, 15, 21});
    ASSERT_TRUE(runUntilSaid(game, "ch-v-robopes"));
    put(game, {BIG, atTheSwitch.x, atTheSwitch.y});
    // Saving and loading drops the dog scene in the middle. The switch must not go on behaving as
    // if the scene were still running.
    saveAndLoad(game);
    run(game, 2);
    // The first push turns the light off and the second turns it on at once. Her plea for light
    // must be cut off before it is said, leaving just the remark on the flicker.
    swim(game, "RR");
    EXPECT_TRUE(runUntilSaid(game, "ch-m-blik"));
    EXPECT_EQ(timesSaid("ch-m-rozsvit"), 0);
}

// ---- experiments

using experiments_level = Scenes;

namespace lab {

constexpr int SMALL = 2, BIG = 3, BARRICADE = 7, UPPER = 10, LOWER = 11, TUBE = 12, CORPSE = 35, BLOB = 39;
// COLONY is the first of 27 models in a row, 51 to 77, which draw the creatures in the cage.
// NO_CREATURE is not a model but the phase such a cell shows while it is empty.
constexpr int BOTTLE = 42, STALKS = 43, COLONY = 51, NO_CREATURE = 36;

}  // namespace lab

TEST_F(experiments_level, remarks) {
    using namespace lab;
    expectScenes({
        {.cycles = 900, .lines = {she("bank-m-labolator"), he("bank-v-zije")}},
        {.places = {{SMALL, 13, 27}}, .lines = {she("bank-m-bojim"), she("bank-m-kouka")}},
        {.places = {{SMALL, 28, 5}, {BIG, 28, 6}}, .lines = {she("bank-m-nesetkala"), he("bank-v-mnozeni")}},
        {.attempt = 20, .places = {{SMALL, 28, 5}}, .never = {"bank-m-nesetkala", "bank-v-zije"}},
        {.places = {{SMALL, 32, 22}}, .lines = {she("bank-m-nervozni")}},
        {.places = {{SMALL, 32, 5}}, .never = {"bank-m-nervozni"}},
        {.places = {{SMALL, 16, 24}}, .lines = {she("bank-m-zkumavka")}},
        {.places = {{BIG, 40, 14}}, .lines = {he("bank-v-neproplavu")}},
        {.places = {{SMALL, 36, 28}}, .lines = {she("bank-m-prehnal")}},
        {.places = {{SMALL, 24, 5}, {UPPER, 22, 10}}, .lines = {she("bank-m-jejda")}},
        {.places = {{UPPER, 22, 10}}, .never = {"bank-m-jejda"}},
        {.places = {{BOTTLE, 19, 12}}, .lines = {he("bank-v-flaska")}},
        {.attempt = 3, .places = {{BOTTLE, 19, 12}}, .never = {"bank-v-flaska"}},
    });
    expectRemembered({.places = {{SMALL, 16, 24}}, .lines = {she("bank-m-zkumavka")}});
}

TEST_F(experiments_level, he_asks_for_more_at_five_things_on_the_shelf_and_at_seven) {
    Game game = open();
    for (int things = 1; things <= 7; ++things) {
        // Models 13 to 19 go side by side onto row 19, in columns 16 to 22; the fifth is model 17
        // in column 20. Comparing with a truth value also demands that each line is said once and
        // not again for later things.
        put(game, {lab::TUBE + things, 15 + things, 19});
        run(game, 300);
        EXPECT_EQ(timesSaid("bank-v-nahazet"), things >= 5) << things;
        EXPECT_EQ(timesSaid("bank-v-jeste"), things == 7) << things;
    }
}

TEST_F(experiments_level, a_barricade_that_has_moved_is_not_complained_of) {
    Game game = open();
    // He is put at the same place that brings the complaint in the remarks test, so the moved
    // barricade is the one difference.
    put(game, {lab::BARRICADE, 37, 17});
    run(game, 20);
    put(game, {lab::BIG, 40, 14});
    run(game, 600);
    EXPECT_EQ(timesSaid("bank-v-neproplavu"), 0);
}

TEST_F(experiments_level, her_disgust_is_not_held_back_by_a_cycle_from_a_save_without_a_clock) {
    Game game = open();
    swim(game, wayOut(1));
    run(game, 2000);
    // Her last disgust is noted as a cycle number of 2000 or so. Once the clock has gone back to
    // zero that lies far in the future, and waiting for it would silence her.
    field(0, "fuja") = game.game_getCycles();
    save(game);
    const std::string file = "saves/experiments.txt";
    Save old = Save::fromText(*files.read(file), file);
    old.cycles = 0;
    files.write(file, old.toText());
    game.load();
    run(game, 5);
    ASSERT_TRUE(runUntilQuiet(game));
    // Makes sure that the clock really is behind the noted cycle; otherwise the remark would prove
    // nothing.
    ASSERT_LT(game.game_getCycles(), 1000);
    put(game, {lab::SMALL, 23, 28});
    put(game, {lab::STALKS, 26, 27});
    EXPECT_TRUE(runUntilSaid(game, "bank-m-fuj", 300));
}

TEST_F(experiments_level, exhibits_answer_to_being_moved_and_an_undo_calms_them) {
    using namespace lab;
    Game game = open();
    // The phase is noted before each cycle, so the first entry is the picture already showing when
    // next is called.
    const auto next = [&](int index, int cycles) {
        std::vector<int> phases;
        for (int i = 0; i < cycles; ++i, game.cycle()) phases.push_back(model(index)->afaze);
        return phases;
    };
    // Puts a thing somewhere and gives it 50 cycles to bring one of its own fields to the wanted
    // value.
    const auto dropUntil = [&](Place place, const std::string& name, int value) {
        put(game, place);
        return runUntil(
            game, [&] { return field(place.model, name) == value; }, 50);
    };
    swim(game, wayOut(1));
    EXPECT_EQ(next(BLOB, 50), std::vector(50, 5));
    EXPECT_TRUE(dropUntil({BLOB, 29, 14}, "zije", 1));
    ASSERT_TRUE(dropUntil({BOTTLE, 19, 12}, "afaze", 24));
    // The bottle breaks in four pictures, 24 to 27, and stays on the last.
    EXPECT_EQ(next(BOTTLE, 6), (std::vector{24, 25, 26, 27, 27, 27}));
    ASSERT_TRUE(runUntil(
        game, [&] { return field(BOTTLE, "rozbit") == 7; }, 70));
    EXPECT_TRUE(dropUntil({BOTTLE, 19, 12}, "rozbit", 10));
    ASSERT_TRUE(dropUntil({STALKS, 26, 27}, "impuls", 3));
    EXPECT_EQ(next(STALKS, 13), (std::vector{14, 7, 8, 9, 12, 13, 14, 7, 8, 13, 14, 7, 14}));
    EXPECT_TRUE(dropUntil({LOWER, 22, 10}, "zije", 1));

    // The undo goes back behind everything that was dropped, so the exhibits must be calm again
    // and stay so for the next 20 cycles.
    undo(game);
    run(game, 20);
    EXPECT_EQ(field(BLOB, "zije"), 0);
    EXPECT_EQ(field(BOTTLE, "rozbit"), 0);
    EXPECT_EQ(model(LOWER)->afaze, 0);
    run(game, 3200);
    EXPECT_EQ(model(CORPSE)->afaze, 8);
}

TEST_F(experiments_level, the_first_creature_falls_onto_the_post) {
    using namespace lab;
    using Shown = std::map<int, int>;  // phases by the room's row
    Game game = open();
    // One entry for each cycle from the opening on. While falling, the creature is drawn across
    // two cells, as in rows 9 and 10 with phases 20 and 19, and in the next cycle it fills the
    // lower one. It drops from row 9 to row 11 this way.
    for (const Shown& expected :
         std::vector<Shown>{{{9, 0}}, {{9, 20}, {10, 19}}, {{10, 2}}, {{10, 20}, {11, 19}}, {{11, 2}}, {{11, 18}}}) {
        Shown shown;
        for (int i = COLONY; i < COLONY + 27; ++i) {
            if (model(i)->afaze == NO_CREATURE) continue;
            EXPECT_EQ(model(i)->getLoc().x, 35);
            shown[model(i)->getLoc().y] = model(i)->afaze;
        }
        EXPECT_EQ(shown, expected);
        game.cycle();
    }
}

TEST_F(experiments_level, the_colony_fills_its_cage_and_no_two_share_a_cell) {
    using namespace lab;
    for (unsigned seed = 1; seed <= 4; ++seed) {
        SCOPED_TRACE(seed);
        Game game = open(seed);
        // These are references, so the loop below reads the colony as it is after each cycle.
        const Value &pocet = field(COLONY, "pocet"), &pldik = field(COLONY, "pldik");
        std::map<std::pair<int, int>, Model*> cells;
        // The keys are counted from the cage's corner at 32,8, as the creatures' own xs and ys
        // are. The cell at 35,9 becomes 3,1.
        for (int i = COLONY; i < COLONY + 27; ++i)
            cells[{model(i)->getLoc().x - 32, model(i)->getLoc().y - 8}] = model(i);
        // full counts the cycles with all 27 cells taken, and the test goes on for 100 of them, so
        // that the crowded cage is checked as well as the growing one.
        for (int cycle = 0, full = 0; full < 100; ++cycle, full += pocet == 27) {
            ASSERT_LT(cycle, 20000) << "it stays at " << int(pocet);
            game.cycle();
            auto free = cells;
            for (int i = 0; i < pocet; ++i) {
                // Taking the cell out of this cycle's copy is the check: a second creature in the
                // same cell, or one inside a wall, finds nothing left under its key.
                const auto cell = free.extract({int(pldik[i]["xs"]), int(pldik[i]["ys"])});
                ASSERT_TRUE(cell) << "creature " << i << " is in a wall or in another, in cycle " << cycle;
                // A creature in the first phase of its birth already holds its cell but is not
                // drawn yet. All others must be visible there.
                const bool isJustBorn = pldik[i]["cinnost"] == 3 && pldik[i]["faze"] == 0;
                ASSERT_EQ(cell.mapped()->afaze == NO_CREATURE, isJustBorn) << i << " in cycle " << cycle;
            }
        }
        EXPECT_EQ(game.scriptErrors(), 0);
    }
}

TEST_F(experiments_level, the_colony_goes_on_from_an_undone_or_loaded_state) {
    Game game = open();
    const auto count = [&] { return int(field(lab::COLONY, "pocet")); };
    swim(game, wayOut(1));
    ASSERT_TRUE(runUntil(game, [&] { return count() >= 8; }));
    save(game);
    const int saved = count();
    undo(game);
    run(game, 100);
    // After the undo the colony starts over from one creature, and the next check sees that it
    // still grows.
    EXPECT_EQ(count(), 1);
    EXPECT_TRUE(runUntil(game, [&] { return count() == 2; }));
    game.load();
    run(game, 2);
    // The two cycles after the load may already bring a birth, hence the margin of one.
    EXPECT_NEAR(count(), saved, 1);
    EXPECT_TRUE(runUntil(game, [&] { return count() > saved + 3; }));
    EXPECT_EQ(game.scriptErrors(), 0);
}

// ---- propulsion

class propulsion_level : public Scenes {
  protected:
    static constexpr int CAGE = 1, HOSE = 3, ANGRY = 6, SAD = 10, SMALL = 20;
};

TEST_F(propulsion_level, remarks) {
    expectScenes({
        {.cycles = 6000,
         .lines = {he("poh-v-takhle"), she("poh-m-tosnadne"), he("poh-v-biosila"), she("poh-m-reaktor"),
                   he("poh-v-automat"), she("poh-m-motor"), he("poh-v-tocit"), he("poh-v-neuveri"),
                   she("poh-m-projekt"), he("poh-v-zarizeni"), she("poh-m-sest"), he("poh-v-klec"), she("poh-m-dobre"),
                   he("poh-v-forma"), she("poh-m-princip"), he("poh-v-pomoct")}},
        {.cycles = 9000, .lines = {she("poh-m-pohadali")}, .again = {"poh-m-pohadali"}},
        {.places = {{SMALL, 0, 32}}, .cycles = 1500, .lines = {she("cil-m-hlaska"), he("poh-v-ukol")}},
    });
    expectRemembered({.cycles = 1500, .lines = {he("poh-v-zarizeni")}});
}

TEST_F(propulsion_level, each_alien_is_asked_once_and_in_other_words) {
    Game game = open();
    ASSERT_TRUE(runUntilSaid(game, "poh-m-dobre"));
    // Each entry names an alien and the cell beside it where she is put. The angry one comes
    // twice, and the second visit must not bring a question.
    for (const Place& beside : {Place{ANGRY, 11, 4}, {ANGRY, 10, 4}, {SAD, 35, 4}}) {
        runUntilQuiet(game);
        put(game, {SMALL, beside.x, beside.y});
        if (beside.model == SAD) put(game, {12, 27, 8});  // the staircase, out of its way
        swim(game, "l");
        run(game, 5);
    }
    EXPECT_EQ(timesSaid("poh-m-dobryden0"), 1);
    EXPECT_EQ(timesSaid("poh-m-dobryden1"), 1);
}

TEST_F(propulsion_level, the_quarrel_faces_end_with_a_dropped_talk) {
    for (const bool isLoaded : {false, true}) {
        Game game = open();
        // Sets off the quarrel without waiting for its time to come.
        field(0, "ohadce") = 0;
        ASSERT_TRUE(runUntil(game, [&] { return field(0, "obadva") == 1; }));
        const auto faces = phasesSeen(game, ANGRY, 90);
        // During the quarrel the angry one keeps a single face, which is either phase 3 or phase
        // 10.
        EXPECT_TRUE(faces == std::set{3} || faces == std::set{10});
        if (isLoaded) {
            saveAndLoad(game);
        } else {
            game.game_killPlan();
        }
        // More than two faces show that the usual changes are back. A face left over from the
        // quarrel would stay alone, since the talk that should have ended it is gone.
        EXPECT_GT(phasesSeen(game, ANGRY, 600).size(), 2u) << isLoaded;
    }
}

TEST_F(propulsion_level, the_hose_pulses_while_it_joins_a_working_cage) {
    Game game = open();
    EXPECT_EQ(phasesSeen(game, CAGE, 100), (std::set{8, 9, 10, 11}));
    EXPECT_EQ(phasesSeen(game, HOSE, 10).size(), 2u);
    ASSERT_TRUE(runUntil(game, [&] { return field(CAGE, "cinnost") != 0; }));
    // Once the cage is at work the hose must hold one picture, while the cage itself goes through
    // twelve.
    EXPECT_EQ(phasesSeen(game, HOSE, 80).size(), 1u);
    EXPECT_EQ(phasesSeen(game, CAGE, 5000).size(), 12u);

    game.restart();
    // Moved away from the cage, the hose must be still even though the cage has just been
    // restarted.
    put(game, {HOSE, 13, 25});
    run(game, 5);
    EXPECT_EQ(phasesSeen(game, HOSE, 80).size(), 1u);
}

}  // namespace
