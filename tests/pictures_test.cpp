// The screen agrees with the talk: what the levels animate is seen, and things have the colours that it names.
#include <set>

#include "host/terminal/level_screen.h"
#include "tests/look.h"
#include "tests/screens.h"

namespace {

// Blue may reach 95 but green may not: (215, 0, 95) is red, (215, 95, 0) is not.
bool isRed(Colour c) { return c.red >= 135 && c.green < 95 && c.blue <= 95 && c.red > c.blue; }
// Blue must lie above green and below 255, so (255, 135, 175) is pink and the magenta (255, 135,
// 255) is not.
bool isPink(Colour c) { return c.red == 255 && c.green >= 135 && c.blue > c.green && c.blue < 255; }
bool isGreen(Colour c) { return c.green > c.red && c.green > c.blue; }
bool isGrey(Colour c) { return c.red == c.green && c.green == c.blue; }
// Water and black are left out, so that a thing which merges with its background does not pass for
// a dark one.
bool isDark(Colour c) { return std::max({c.red, c.green, c.blue}) <= 95 && c != WATER && c != colour::black; }
bool isDarkGrey(Colour c) { return isGrey(c) && isDark(c); }
// Greys are left out, so (215, 255, 255) is pale and pure white is not.
bool isPale(Colour c) { return std::min({c.red, c.green, c.blue}) >= 175 && c.blue >= c.green && !isGrey(c); }
int brightness(Colour c) { return c.red + c.green + c.blue; }

// A level, and how it is drawn.
struct Shown {
    Shown(Session& session, const World& world, const Pictures& pictures, const std::string& codename)
        : game(session, taskFor(world, codename)), view(game, pictures) {}

    // Compares only the end of the file name and returns the models in the order of their numbers.
    // A short name needs its slash, as in "/p_00.png", or it would also match longer names with
    // the same ending.
    std::vector<int> modelsOf(const std::string& picture) const {
        std::vector<int> models;
        for (int i = 0; i < std::ssize(game.room().bodies()); ++i)
            if (game.picture(i).file.ends_with(picture)) models.push_back(i);
        return models;
    }
    // Throws when no model has the picture, so a renamed file fails the test instead of yielding a
    // wrong model.
    int modelOf(const std::string& picture) const { return modelsOf(picture).at(0); }
    Colour colour(int model) { return colourOn(look(view, game), game, model); }
    // The phase stays set afterwards: a later call without a phase draws the model as this one
    // left it, unless the game has changed it since.
    Colour colour(int model, int phase) {
        game.model_setAnim(model, "default", phase);
        return colour(model);
    }

    // Must stay declared before the view, which is built from it: members are initialised in the
    // order of their declaration.
    Game game;
    RoomView view;
};

class PicturesTest : public ScreensTest {
  protected:
    PicturesTest() { session.trace = {}; }
    // The braces build the result directly in the caller's variable, without a copy or a move, so
    // the view stays beside the very game that it was built from.
    Shown show(const std::string& codename) { return {session, world, pictures, codename}; }
};

TEST_F(PicturesTest, things_have_the_colour_that_the_fish_call_them_and_nothing_else_comes_near) {
    // The numbers are the phases in which the picture must have the colour. One picture may stand
    // here twice, as the traffic light does: red in phase 0 and green in phase 2.
    const std::tuple<const char*, const char*, bool (*)(Colour), std::vector<int>> cases[] = {
        {"rush", "ceauto_00.png", isRed, {0, 1, 2, 4}}, {"cave", "zahavec_00.png", isRed, {0, 2, 8}},
        {"fdto", "semafor_00.png", isRed, {0}},         {"fdto", "semafor_00.png", isGreen, {2}},
        {"hole", "barva_00.png", isRed, {5}},           {"hole", "zsluch_00.png", isGreen, {0, 1}},
        {"duckie", "kachna.png", isPink, {0}},          {"reactor", "pld_00.png", isPink, {0, 2, 5}},
        {"puzzle", "pld_00.png", isPink, {0, 2, 5}},    {"barrel", "pld_00.png", isPink, {0, 2, 5}}};
    for (const auto& [codename, picture, fits, phases] : cases) {
        SCOPED_TRACE(codename);
        Shown room = show(codename);
        const int named = room.modelOf(picture);
        for (const int phase : phases) EXPECT_TRUE(fits(room.colour(named, phase))) << phase;
        // At most the first 200 moves are swum, and the room is drawn once after each, so that
        // things which only come into view or change on the way are compared too.
        for (const char move : solution(codename).substr(0, 200)) {
            swim(room.game, {move});
            const Canvas canvas = look(room.view, room.game);
            // Bodies are numbered by their order, so the count must go up for skipped bodies as
            // well. Only light things are compared with the named one.
            for (int other = 0; const Body& body : room.game.room().bodies()) {
                if (body.kind == Kind::light && other != named) {
                    ASSERT_FALSE(fits(colourOn(canvas, room.game, other))) << "model " << other;
                }
                ++other;
            }
        }
    }
}

TEST_F(PicturesTest, a_phase_with_a_meaning_shows_it) {
    const std::tuple<const char*, const char*, int, bool (*)(Colour)> cases[] = {
        {"fdto", "semafor_00.png", 1, isPale},
        {"fdto", "semafor_00.png", 3, isDark},
        {"hole", "ocel_00.png", 10, isDarkGrey},
        {"electromagnet", "damage-wall_00.png", 8, isDarkGrey}};
    for (const auto& [codename, picture, phase, fits] : cases) {
        Shown room = show(codename);
        const int model = room.modelOf(picture);
        EXPECT_TRUE(fits(room.colour(model, phase))) << codename << ' ' << phase;
        // The phase must also differ from water once both are reduced to the basic colours, or it
        // would be lost on a terminal that has no others.
        EXPECT_NE(basicColour(room.colour(model, phase)), basicColour(WATER)) << codename << ' ' << phase;
        // Phase 0 must not fit, otherwise the picture would look the same before and after the
        // change that it is to show.
        EXPECT_FALSE(fits(room.colour(model, 0))) << codename << ' ' << phase;
    }
}

TEST_F(PicturesTest, no_pad_has_the_colour_of_a_car_even_where_two_meet) {
    Shown room = show("rush");
    const auto pads = room.modelsOf("podlozka.png"), cars = room.modelsOf("auto_00.png");
    // With a fixed number of cars, the loops below cannot pass merely because no car was found.
    ASSERT_EQ(cars.size(), 11u);
    const Cell other = shownPlace(room.game.room().body(pads.at(1)));
    // Puts the first pad three cells to the left of the second in the same row: if that one is
    // shown at x = 12, this one goes to 9.
    room.game.model_change_setLocation(pads.at(0), other.x - 3, other.y);
    for (const int pad : pads)
        for (const int car : cars) EXPECT_NE(room.colour(pad), room.colour(car)) << pad << ' ' << car;
}

TEST_F(PicturesTest, the_traffic_light_turns_red_as_she_swims_up) {
    Shown room = show("fdto");
    const int light = room.modelOf("semafor_00.png");
    swim(room.game, "uuuuuu");
    EXPECT_TRUE(isGreen(room.colour(light)));
    // The distance is summed over the three channels, so a difference of 40 in each is just
    // enough.
    EXPECT_GE(distance(room.colour(light), room.colour(0)), 120) << "it is unlike the walls";
    swim(room.game, "uu");
    // No phase is set by the test: the colour comes from what the level itself does during the
    // last two moves.
    EXPECT_TRUE(isRed(room.colour(light)));
}

TEST_F(PicturesTest, the_skull_reddens_and_the_steel_fades_step_by_step) {
    Shown room = show("hole");
    const int skull = room.modelOf("barva_00.png"), steel = room.modelOf("ocel_00.png");
    const auto redness = [&](int phase) {
        const Colour c = room.colour(skull, phase);
        // Weighs red against the mean of the other two: (215, 95, 95) gives 430 / 191, about 2.25.
        // The 1 keeps a pure red from dividing by zero.
        return 2.0 * c.red / (1 + c.green + c.blue);
    };
    for (int phase = 1; phase <= 5; ++phase) EXPECT_GT(redness(phase), redness(phase - 1)) << phase;
    for (int phase = 1; phase <= 10; ++phase) {
        const Colour before = room.colour(steel, phase - 1), after = room.colour(steel, phase);
        // Each step must be strictly darker than the one before, and still grey, since a tint
        // would break the legend for steel.
        EXPECT_TRUE(isGrey(after) && brightness(after) < brightness(before)) << phase;
    }
}

TEST_F(PicturesTest, the_colony_is_seen_to_grow) {
    Shown room = show("experiments");
    const auto cells = room.modelsOf("/p_00.png");
    const auto emptyCells = [&] {
        const Canvas canvas = look(room.view, room.game);
        std::vector<Colour> dark;
        for (const int cell : cells)
            if (const Colour c = colourOn(canvas, room.game, cell); isDark(c)) dark.push_back(c);
        // Looks for two neighbours in the list that differ. Finding none means that all empty
        // cells share one colour, which also holds for an empty list.
        EXPECT_EQ(std::ranges::adjacent_find(dark, std::not_equal_to()), dark.end());
        return dark.size();
    };
    // Exactly one cell is alive at the start, so all the others are dark.
    EXPECT_EQ(emptyCells(), cells.size() - 1);
    run(room.game, 6000);
    EXPECT_LT(emptyCells(), cells.size() / 2);
}

TEST_F(PicturesTest, the_finished_picture_is_lighter_and_its_pieces_still_differ) {
    Shown room = show("puzzle");
    const auto pieces = room.modelsOf("-mona_00.png");
    ASSERT_EQ(pieces.size(), 20u);
    std::vector<Colour> scattered, finished;
    for (const int piece : pieces) {
        scattered.push_back(room.colour(piece, 0));
        // The phases in between are drawn for their effect on the view alone, so that it reaches
        // phase 4 step by step.
        for (const int phase : {1, 2, 3}) room.colour(piece, phase);
        finished.push_back(room.colour(piece, 4));
        EXPECT_GE(brightness(finished.back()), brightness(scattered.back()) + 120) << piece;
        // Each new colour is compared with those gathered so far, itself included, so a count of 1
        // for every piece means that all 20 differ in the end.
        for (const auto& all : {scattered, finished}) EXPECT_EQ(std::ranges::count(all, all.back()), 1) << piece;
    }
}

TEST_F(PicturesTest, each_background_of_the_alarm_has_its_colour_whichever_comes_first) {
    for (const std::string order : {"12", "21"}) {
        Shown room = show("steel");
        for (const char number : order) {
            // Both backgrounds go through the same view, so a colour kept from the first would
            // show up in the second. The outer loop makes a new room for each order.
            room.game.game_changeBg(std::string("images/steel/steel-pozadi") + number + ".jpg");
            EXPECT_EQ(colourAt(look(room.view, room.game), {20, 1}),
                      number == '1' ? colour::black : Colour({95, 0, 0}));
        }
    }
}

TEST_F(PicturesTest, among_eight_colours_all_water_is_black_and_no_thing_is) {
    Game game = draw("sss.BBBB\n########");
    RoomView view(game, pictures);
    const auto expectBlackWater = [&](const std::string& background) {
        game.game_changeBg(background);
        // Cell (3, 0) is the dot in the drawn map, between the two fish, and so shows bare water.
        // Basic colour 0 is black.
        EXPECT_EQ(basicColour(colourAt(look(view, game), {3, 0})), 0) << background;
    };
    const auto expectSeen = [](Colour c, const std::string& what) {
        EXPECT_NE(basicColour(c), 0) << what << " is too dark: " << c.red << ' ' << c.green << ' ' << c.blue;
    };
    for (const char* background : {"pond.png", "night.png", "alarm.png", "flash.png"}) expectBlackWater(background);
    for (const Family family : {Family::wall, Family::steel, Family::light, Family::leaving})
        for (const Shade& shade : shadesOf(family))
            for (const Colour tone : {shade.plain, shade.lit}) expectSeen(tone, "a shade of the palette");
    const auto thing = [&](const Args& row) {
        for (const Colour named : pictures.coloursOf(row.text(0))) expectSeen(named, row.text(0));
    };
    const auto water = [&](const Args& row) { expectBlackWater(row.text(0)); };
    // Reads the game's own list of pictures with handlers that check instead of store, so a new
    // row is tested without a change here.
    EXPECT_TRUE(stage.file_include("host/terminal/pictures.txt",
                                   {{"picture", thing}, {"phases", thing}, {"background", water}}));
}

TEST_F(PicturesTest, each_face_that_a_fish_pulls_is_a_face_of_its_own) {
    Game game = draw("sss.BBBB\n########");
    for (const Model* fish : {level->small, level->big})
        for (const char* side : {"left", "right"}) {
            std::set<std::string> faces;
            for (int phase = 0; phase <= 8; ++phase) {
                // Phase 0 takes the special animation away and gives the resting face, which makes
                // nine faces together with the eight of "head_all".
                game.model_useSpecialAnim(fish->index, phase == 0 ? "" : "head_all", phase);
                faces.insert(portrait(game.room().body(fish->index), game.picture(fish->index)));
            }
            EXPECT_EQ(faces.size(), 9u) << side;
            // Turned only after all phases, so that the second pass draws the other side.
            game.model_change_turnSide(fish->index);
        }
}

TEST_F(PicturesTest, his_faces_at_the_duck_reach_the_title_line) {
    start();
    shell->open<LevelScreen>(*world.find("duckie"));
    // Tries up to 29 times, pressing backspace after each wait in vain; the check below then
    // decides.
    for (int attempt = 1; attempt < 30 && !waitFor("¬", 1500); ++attempt) press(Key::backspace);  // he may not care to
    EXPECT_TRUE(shows("¬")) << "his scowl";
}

TEST_F(PicturesTest, a_fault_in_the_file_costs_one_line_and_its_colour) {
    // Reads from the test's own folder, where the file does not exist yet, while messages still
    // reach the console that the test looks at.
    const Files data(folder, folder);
    const Session other{data, settings, session.console};
    EXPECT_FALSE(Pictures(other).water("b"));
    EXPECT_EQ(console.size(), 1u) << "it is missing";
    // The faults are an argument too many, one too few, a text left open, a number as large as an
    // int can hold, and control characters over two lines.
    for (const std::string fault : {R"(picture("a", "red", "d70000"))", R"(picture("a", "d70000"))", "picture(\"a",
                                    R"(phases("a", 2147483647, "d70000", "d70000"))", "\x01\n\x02"}) {
        data.write("host/terminal/pictures.txt", "# colours\n" + fault + "\nbackground(\"b\", \"5f0000\")");
        console.clear();
        const Pictures damaged(other);
        EXPECT_FALSE(damaged.shade("a", 0));
        EXPECT_EQ(damaged.water("b"), (Colour{95, 0, 0}));
        ASSERT_EQ(console.size(), 1u) << fault;
        EXPECT_TRUE(console[0].starts_with("host/terminal/pictures.txt:2: ")) << console[0];
    }
}

class DrawnTest : public PicturesTest, public testing::WithParamInterface<std::string> {
  protected:
    static bool isInSight(const Game& game, int model) {
        const Body& body = game.room().body(model);
        const Game::Picture& picture = game.picture(model);
        const Cell place = shownPlace(body);
        // The empty check must come before cells[0] is read. Only the first cell matters, as that
        // is the one whose colour colourOn returns.
        return !body.isFish() && body.isReady() && !body.cells.empty() && picture.effect != "invisible" &&
               picture.effect != "zx" && picture.shift == Cell{0, 0} &&
               game.room().at(place.x + body.cells[0].x, place.y + body.cells[0].y) != Room::OUTSIDE;
    }

    static void expectLegend(const Game& game, const Canvas& canvas, int model) {
        const Body& body = game.room().body(model);
        const Colour seen = colourOn(canvas, game, model);
        ASSERT_NE(seen, WATER);
        // Both comparisons work in both directions: a thing that must leave is yellow and nothing
        // else is, and grey belongs to heavy things alone. A heavy thing that must leave counts as
        // yellow, not grey.
        ASSERT_EQ(isPlainlyYellow(seen), body.goal == Goal::out);
        ASSERT_EQ(isGrey(seen), body.kind == Kind::heavy && body.goal != Goal::out);
    }
};

// While the fish rest. Things that have just met may change their shades, so only a room at rest is compared.
TEST_P(DrawnTest, a_thing_changes_exactly_when_its_phase_does_and_keeps_to_the_legend) {
    Shown room = show(GetParam());
    Game& game = room.game;
    for (int cycle = 0; cycle < 200; ++cycle) {
        const Canvas before = look(room.view, game);
        const Room roomBefore = game.room();
        // Holds copies of the pictures, because the cycle changes the originals. Only models in
        // sight before the cycle are entered.
        std::map<int, Game::Picture> was;
        for (int model = 0; model < std::ssize(roomBefore.bodies()); ++model)
            if (isInSight(game, model)) was[model] = game.picture(model);
        game.cycle();
        const Canvas after = look(room.view, game);
        for (const auto& [model, picture] : was) {
            // A change anywhere in the room drops the comparison for every model in this cycle, as
            // neighbours may influence a shade.
            if (!isInSight(game, model) || game.room() != roomBefore) continue;
            SCOPED_TRACE(picture.file + " in cycle " + std::to_string(cycle));
            // A failed ASSERT in the helper leaves only the helper; this wrapper ends the test as
            // well.
            ASSERT_NO_FATAL_FAILURE(expectLegend(game, after, model));
            // A new effect may alter the colour while the phase stays the same, so such a cycle
            // proves nothing.
            if (picture.effect != game.picture(model).effect) continue;
            // Fails both ways: when the phase goes from 2 to 3 and the colour stays, and when the
            // colour changes within one phase.
            ASSERT_EQ(colourOn(after, game, model) != colourOn(before, game, model),
                      game.picture(model).phase != picture.phase);
        }
    }
}

INSTANTIATE_TEST_SUITE_P(All, DrawnTest, testing::ValuesIn(levelFolders()),
                         [](const auto& info) { return info.param; });

}  // namespace
