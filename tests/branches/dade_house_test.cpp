// The levels of Dade House.
#include "tests/scenes.h"

namespace {

// ---- start

using start_level = Scenes;

TEST_F(start_level, remarks) {
    // The entries in again can be shorter than the lines they cover: "1st-v-navod" is the common
    // beginning of navod1, navod5 and navod7.
    expectScenes({
        {.cycles = 1300,
         .lines = {she("1st-m-cotobylo"), he("1st-v-netusim"), he("1st-v-ven"), she("1st-m-pockej"), she("1st-m-hej"),
                   he("1st-v-navod1"), she("1st-m-navod4"), he("1st-v-navod5"), she("1st-m-navod6"), he("1st-v-navod7"),
                   she("1st-m-navod8"), he("1st-v-davej"), she("1st-m-nechtoho"), he("1st-v-takdobre")},
         .again = {"1st-m-hej", "1st-v-navod", "1st-m-navod"}},
        {.attempt = 2, .places = {{5, 13, 9}}, .cycles = 100, .lines = {she("1st-m-neprojedu")}},
        {.attempt = 2, .places = {{6, 21, 15}}, .cycles = 100, .lines = {he("1st-v-nemuzu")}},
        {.attempt = 2,
         .places = {{4, 9, 10}, {5, 4, 12}},
         .cycles = 300,
         .lines = {she("1st-m-pokud"), he("1st-v-znovu"), he("1st-v-najit")}},
        {.attempt = 2, .places = {{5, 12, 10}}, .cycles = 100, .lines = {she("1st-m-nepohnu")}},
    });
}

// ---- briefcase

using briefcase_level = Scenes;

TEST_F(briefcase_level, remarks) {
    expectScenes({
        {.cycles = 200, .lines = {she("kuf-m-je"), he("kuf-v-noco"), he("kuf-v-hod")}},
        {.attempt = 2, .places = {{2, 29, 22}}, .cycles = 100, .lines = {she("kuf-m-nezvednu")}},
        {.moves = wayOut(17), .lines = {he("kuf-v-doprace"), she("kuf-m-ven"), he("kuf-v-jeste"), she("kuf-m-disk")}},
        {.moves = wayOut(97), .lines = {she("kuf-m-dodilny"), he("kuf-v-napad")}},
    });
}

// ---- cellar

using cellar_level = Scenes;

TEST_F(cellar_level, remarks) {
    // Several scenes share a placement and differ in a detail. Model 7 at (14, 27) occurs in four
    // of them, and what is placed or moved besides decides which line is due. The line
    // pra-v-spatne is expected twice, once for model 10 and once for model 15, so either placement
    // has to bring it by itself.
    expectScenes({
        {.cycles = 100, .lines = {she("pra-m-pravidla")}},
        {.attempt = 2,
         .places = {{1, 10, 5}},
         .cycles = 300,
         .lines = {she("pra-m-kniha"), he("pra-v-valec"), she("pra-m-jakudelat"), he("pra-v-nezapomen")}},
        {.attempt = 2,
         .places = {{7, 14, 27}, {2, 30, 20}},
         .cycles = 300,
         .lines = {he("pra-v-problem"), she("pra-m-reseni")}},
        {.attempt = 2, .places = {{10, 35, 30}}, .cycles = 100, .lines = {he("pra-v-spatne")}},
        {.attempt = 2, .places = {{15, 15, 11}}, .cycles = 100, .lines = {he("pra-v-spatne")}},
        {.attempt = 2,
         .places = {{1, 22, 27}},
         .cycles = 300,
         .lines = {he("pra-v-zapeklita"), she("pra-m-vyrazit"), he("pra-v-dobrynapad")}},
        {.attempt = 2,
         .places = {{7, 14, 27}, {1, 15, 28}},
         .cycles = 200,
         .lines = {he("pra-v-vzit"), she("pra-m-prisun")}},
        {.attempt = 2,
         .places = {{1, 10, 5}, {2, 30, 4}, {14, 26, 7}},
         .cycles = 900,
         .lines = {he("pra-v-objet"), she("pra-m-neradit"), he("pra-v-nezapomen")},
         .again = {"pra-v-objet", "pra-v-nezapomen"}},
        {.moves = "uuu", .places = {{2, 2, 27}, {1, 2, 30}}, .cycles = 100, .lines = {he("pra-v-klesnout")}},
        {.moves = wayOut(17), .places = {{1, 8, 26}}, .cycles = 100, .lines = {she("pra-m-nepohnu")}},
        {.moves = wayOut(17), .places = {{7, 14, 27}, {8, 19, 29}}, .lines = {she("pra-m-chytit")}},
        {.attempt = 2, .places = {{7, 14, 27}, {1, 30, 6}, {2, 30, 4}}, .lines = {he("pra-v-ukladani")}},
        {.moves = wayOut(18), .places = {{1, 28, 21}}, .lines = {she("pra-m-uvazovat")}},
        {.moves = wayOut(223), .lines = {she("pra-m-pustis")}},
    });
}

// The candle in the hole is a trap; only who steps back out of it hears the fish own up.
TEST_F(cellar_level, the_trap_in_the_cellar_is_admitted_after_an_undo) {
    Game game = play("cellar");
    run(game, 10);
    // This is the one move made before the candle is placed, and stepBack(1) further down goes
    // back over it.
    swim(game, "U");
    // The opening talk has to be over here, or it could still be running when the lines about the
    // trap fall due.
    ASSERT_TRUE(runUntilQuiet(game));
    constexpr int CANDLE = 16;
    put(game, {CANDLE, 3, 21});
    run(game, 200);
    EXPECT_TRUE(wasSpoken("pra-m-stava") && wasSpoken("pra-v-dopredu") && wasSpoken("pra-m-restart"));
    // The admission must not come with the trap itself; without this check a level that owned up
    // at once would pass too.
    EXPECT_FALSE(wasSpoken("pra-v-schvalne"));
    game.stepBack(1);
    game.endStepping();
    run(game, 200);
    EXPECT_TRUE(wasSpoken("pra-v-schvalne") && wasSpoken("pra-m-znovu"));
    // By now pra-v-schvalne has been spoken, so the last check of this test could not hold unless
    // the record is emptied here.
    calls.clear();
    // In the remarks test this same placement brings pra-m-kniha within 300 cycles, so its absence
    // here shows that the hints have stopped.
    put(game, {1, 10, 5});
    run(game, 300);
    EXPECT_FALSE(wasSpoken("pra-m-kniha")) << "no more hints in this attempt";
    // The record is not emptied at the restart, so the check below covers the rest of the old
    // attempt as well as the new one.
    game.restart();
    run(game, 300);
    EXPECT_FALSE(wasSpoken("pra-v-schvalne"));
}

// ---- library

using library_level = Scenes;

TEST_F(library_level, remarks) {
    // Model 1 at (13, 31) starts the talk about the books, which the next test takes up again to
    // look at the single titles.
    expectScenes({
        {.cycles = 150, .lines = {he("vrak-v-vraky"), she("vrak-m-vrak")}},
        {.places = {{1, 13, 31}},
         .cycles = 1500,
         .lines = {she("vrak-m-naco"), he("vrak-v-vyhodit"), she("vrak-m-pohadky")}},
        {.places = {{3, 10, 31}, {2, 7, 31}}, .cycles = 300, .lines = {she("vrak-m-zivocich")}},
        {.cycles = 3000, .lines = {he("vrak-v-policky")}},
        {.moves = wayOut(70), .lines = {he("vrak-v-snek")}},
        {.moves = wayOut(53), .lines = {she("vrak-m-ostnatec")}},
    });
}

TEST_F(library_level, book_titles_are_not_named_twice) {
    // The choice of titles can change with the seed, so a repetition might not show in a single
    // game.
    for (unsigned seed = 0; seed < 5; ++seed) {
        Game game = play("library", seed);
        run(game, 200);
        calls.clear();
        put(game, {1, 13, 31});
        ASSERT_TRUE(runUntilSaid(game, "vrak-m-pohadky"));
        std::map<std::string, std::set<std::string>> titles;
        std::map<std::string, int> named;
        for (const auto& [cycle, line] : spoken()) {
            // Titles of one set differ in their last character. Without it they share a key,
            // "vrak-m-knihy" for hers and "vrak-v-knihy" for his. Other lines lose a character
            // too, which does no harm because their keys are not looked up.
            const std::string set = line.substr(0, line.size() - 1);
            titles[set].insert(line);
            // This counts speeches, while titles collects different lines. Three speeches with one
            // title repeated give 3 here but a set of 2, and the comparison below fails.
            ++named[set];
        }
        for (const std::string set : {"vrak-m-knihy", "vrak-v-knihy"})
            EXPECT_EQ(titles[set].size(), static_cast<size_t>(named[set])) << set;
        // The bounds also keep the comparison above from passing on nothing: had no title been
        // named, it would have compared 0 with 0.
        EXPECT_TRUE(named["vrak-m-knihy"] == 3 || named["vrak-m-knihy"] == 4);
        EXPECT_TRUE(named["vrak-v-knihy"] == 2 || named["vrak-v-knihy"] == 3);
    }
}

// ---- stairs

using stairs_level = Scenes;

TEST_F(stairs_level, remarks) {
    // The second and third scenes both wait for sch-m-spadlo; in the second attempt he has to add
    // sch-v-lastura to it.
    expectScenes({
        {.places = {{1, 22, 17}}, .cycles = 100, .lines = {she("sch-m-moc")}},
        {.cycles = 100, .lines = {she("sch-m-spadlo")}},
        {.attempt = 2, .cycles = 200, .lines = {she("sch-m-spadlo"), he("sch-v-lastura")}},
        {.places = {{1, 10, 14}}, .cycles = 100, .lines = {he("sch-v-setkani")}},
    });
}

// ---- broom

using broom_level = Scenes;

TEST_F(broom_level, remarks) {
    expectScenes({
        {.cycles = 400, .lines = {she("kos-m-uklid"), he("kos-v-poradek"), he("kos-v-koste")}},
        {.places = {{2, 3, 20}}, .cycles = 900, .lines = {she("kos-m-zamet")}},
    });
}

TEST_F(broom_level, the_broom_that_came_down_on_him_is_not_forgotten) {
    constexpr int BROOM = 2, BIG = 11;
    Game game = play("broom");
    put(game, {BIG, 20, 13});
    run(game, 10);
    // The broom has to be in place before he dies, and the three cycles after the death let the
    // level see the two together.
    put(game, {BROOM, 12, 12});
    kill(game, BIG);
    run(game, 3);
    // The awaited line is his own, so he is brought back to life by hand. The broom is then put
    // elsewhere, so what he says must come from memory and not from where it lies.
    game.model_change_setExtraParams(BIG, Value::Table{{"alive", true}});
    put(game, {BROOM, 21, 6});
    EXPECT_TRUE(runUntilSaid(game, "kos-v-koste2", 600));
}

// ---- reef

using reef_level = Scenes;

TEST_F(reef_level, remarks) {
    // Model 6 decides three of these scenes by its place: (41, 12) together with model 2, (3, 10)
    // alone, and (40, 13) alone each bring another line.
    expectScenes({
        {.places = {{6, 41, 12}, {2, 37, 12}}, .cycles = 100, .lines = {she("uts-m-snek")}},
        {.places = {{6, 3, 10}}, .cycles = 200, .lines = {he("uts-v-konecne"), she("uts-m-chudak")}},
        {.cycles = 1600,
         .lines = {he("uts-v-koraly"), she("uts-m-tvorove"), he("uts-v-mikroskop"), she("uts-m-zivocich")}},
        {.moves = wayOut(21), .lines = {she("uts-m-matrace")}},
        {.moves = wayOut(55), .lines = {she("uts-m-otresy")}},
        {.places = {{5, 1, 11}, {4, 4, 10}}, .cycles = 100, .lines = {she("uts-m-lastura")}},
        {.places = {{6, 40, 13}}, .cycles = 100, .lines = {she("uts-m-nezvedneme")}},
    });
}

TEST_F(reef_level, the_snail_is_remembered) {
    expectRemembered({.places = {{6, 3, 10}}, .lines = {he("uts-v-konecne")}});
}

// ---- wc

using wc_level = Scenes;

TEST_F(wc_level, remarks) {
    expectScenes({
        {.cycles = 200, .lines = {she("wc-m-prasecinky"), he("wc-v-hygiena")}},
        {.places = {{5, 13, 19}}, .cycles = 100, .lines = {she("wc-m-vlezt")}},
    });
}

// ---- all of them

TEST_F(GameTest, the_rooms_of_the_house_begin_as_they_should) {
    for (const char* level : {"library", "wc"}) {
        Game game = play(level);
        // A single cycle is enough here, since a room with something unsupported in it would not
        // be at rest after it.
        game.cycle();
        EXPECT_TRUE(game.room().isAtRest()) << level << ": nothing moves by itself";
    }
    Game broom = play("broom");
    // The twenty cycles give the bracket time to fall if nothing holds it; an unchanged place
    // after them is the proof.
    run(broom, 20);
    EXPECT_EQ(broom.model_getLoc(1), (Cell{7, 18})) << "the big fish holds the bracket up";
    Game start = play("start");
    run(start, 40);
    EXPECT_EQ(start.model_getLoc(4), (Cell{15, 10})) << "the cylinder stands on the table";
}

// Whoever moves in a level's solution, or all by itself, shows all its pictures and no others.
TEST_F(GameTest, the_creatures_of_the_house_move) {
    const std::tuple<const char*, int, int> creatures[] = {// level, model, number of pictures
                                                           {"start", 4, 9},  {"briefcase", 1, 11}, {"library", 3, 3},
                                                           {"stairs", 1, 6}, {"stairs", 8, 44},    {"broom", 2, 3},
                                                           {"reef", 6, 4}};
    session.trace = {};
    for (const auto& [name, model, pictures] : creatures) {
        Game game = play(name);
        std::set<int> shown;
        // The loop stops as soon as enough different pictures have been seen, so 60000 is reached
        // only when some fail to appear.
        for (int cycle = 0; cycle < 60000 && std::ssize(shown) < pictures; ++cycle) {
            // For the first 5000 cycles the creature is left to itself. Then the whole solution is
            // pressed at once and worked off in the cycles that follow, for creatures that need
            // the level to be played.
            if (cycle == 5000)
                for (const char letter : solution(name)) game.press(letter);
            game.cycle();
            shown.insert(game.picture(model).phase);
        }
        EXPECT_EQ(std::ssize(shown), pictures) << name;
        // The count alone would accept a wrong picture in place of a right one. With 9 pictures
        // the phases must run from 0 to 8; a set of nine that ends in 9 has skipped one and fails
        // here.
        EXPECT_TRUE(*shown.begin() == 0 && *shown.rbegin() == pictures - 1) << name;
    }
}

}  // namespace
