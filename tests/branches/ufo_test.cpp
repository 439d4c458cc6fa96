// The levels of UFO and UFO Exit.
#include "tests/scenes.h"

namespace {

// ---- reactor

struct reactor_level : Scenes {
    static constexpr int TYC = 1, ROD = 8, STUB = 14, PLD = 18;

    // Lets something fall from high up in the chamber onto the floor.
    void drop(Game& game, int rod, int x) {
        game.model_change_setLocation(rod, x, 6);
        run(game, 60);
    }
};

TEST_F(reactor_level, both_opening_talks_come_in_either_order) {
    const std::vector<Said> creature{she("rea-m-proboha"), he("rea-v-coto"), she("rea-m-nevim"),
                                     by(PLD, "rea-x-pldik")};
    const std::vector<Said> rods{she("rea-m-comyslis"), he("rea-v-patrne"), he("rea-v-ledaze"), she("rea-m-mohl"),
                                 he("rea-v-tozni"), she("rea-m-anebo"), he("rea-v-acoby"), she("rea-m-cojavim"),
                                 he("rea-v-radeji"), she("rea-m-jakmuzes"), he("rea-v-kolik"), he("rea-v-takvidis")};
    std::set<bool> orders;
    for (unsigned seed = 1; seed <= 6; ++seed) {
        Game game = open(seed);
        const bool isCreatureFirst = field(0, "pldpred") == 1;
        if (!orders.insert(isCreatureFirst).second) continue;
        std::vector<Said> lines = isCreatureFirst ? creature : rods;
        std::ranges::copy(isCreatureFirst ? rods : creature, std::back_inserter(lines));
        expectScenes({{.seed = seed, .cycles = 2500, .lines = lines}});
    }
    EXPECT_EQ(orders.size(), 2u);
}

TEST_F(reactor_level, landings_bring_one_remark_and_an_undo_takes_them_back) {
    Game game = open();
    swim(game, "d");
    drop(game, ROD, 4);
    EXPECT_EQ(int(field(TYC, "padlo")), 1) << "also while the fish talk";
    ASSERT_TRUE(runUntilQuiet(game));
    drop(game, STUB, 5);
    EXPECT_EQ(timesSaid("rea-x-reakttyc"), 1) << "the stub is silent";

    const int needed = field(0, "tyce");
    for (int landings = 1; landings < needed; ++landings) {
        EXPECT_EQ(timesSaid("rea-m-doufam"), 0);
        drop(game, ROD, 4);
    }
    EXPECT_TRUE(runUntilSaid(game, "rea-v-nemudruj", 100));
    ASSERT_TRUE(runUntilQuiet(game));
    save(game);
    undo(game);
    EXPECT_EQ(int(field(TYC, "padlo")), 0);
    EXPECT_EQ(int(field(0, "tyce")), needed);

    game.load();
    run(game, 20);
    drop(game, ROD, 4);
    EXPECT_EQ(int(field(TYC, "padlo")), needed + 1);
    EXPECT_EQ(timesSaid("rea-m-doufam"), 1);
}

TEST_F(reactor_level, the_creature_sinks_wobbles_and_is_sad_when_it_moans) {
    Game game = open();
    ASSERT_TRUE(runUntil(game, [&] { return field(PLD, "vlnit") > 0; }, 30));
    EXPECT_EQ(int(model(PLD)->Y), 18);
    std::vector<int> phases;
    std::string steps;
    for (int before = -1; phases.size() < 20; game.cycle()) {
        phases.push_back(game.picture(PLD).phase);
        steps += std::exchange(before, field(PLD, "vlnit")) != field(PLD, "vlnit") ? 'x' : '.';
    }
    EXPECT_EQ(steps, "x.x.x.x..x..x..x...x");
    EXPECT_EQ(std::vector(phases.begin() + 15, phases.end()), (std::vector{3, 3, 3, 3, 0}));

    ASSERT_TRUE(runUntilSaid(game, "rea-x-pldik"));
    EXPECT_GE(game.picture(PLD).phase, 14);
    game.model_change_setLocation(PLD, 3, 17);
    run(game, 15);
    EXPECT_LE(game.picture(PLD).phase, 3) << "a wobble ends the sadness";
    EXPECT_EQ(int(field(PLD, "smutny")), 0);
}

// ---- magnet

using magnet_level = Scenes;

// ---- engine

using engine_level = Scenes;

// ---- electromagnet

using electromagnet_level = Scenes;

// ---- steel

using steel_level = Scenes;

// ---- corridor

using corridor_level = Scenes;

// ---- experiments

using experiments_level = Scenes;

// ---- propulsion

using propulsion_level = Scenes;

}  // namespace
