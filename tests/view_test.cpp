// What a player can make out of a room that is drawn with one pixel a cell.
#include "fixture.h"

#include <random>

#include "tests/look.h"

namespace {

class ViewTest : public GameTest {
  protected:
    // Columns and lines of the room.
    static std::vector<Cell> signs(const Canvas& canvas, char32_t sign) {
        std::vector<Cell> found;
        for (int y = 0; y < canvas.height(); ++y)
            for (int x = 0; x < canvas.width(); ++x)
                if (canvas.at(x, y).letter == sign) found.push_back({x, y - 1});
        return found;
    }
    Colour colourOf(const Canvas& canvas, const Game& game, char letter) const {
        return colourOn(canvas, game, index(letter));
    }
    // An unknown letter throws instead of adding an empty model.
    int index(char letter) const { return level->things.at(letter)->index; }
};

// Columns and rows count from 0 with the walls: the small fish begins at (1, 1), the big one at
// (1, 2), a at (7, 2), d at (6, 6) and E at (9, 6).
constexpr const char* POND = R"(
############
#sss.......#
#BBBB..aa..#
#BBBB......#
#..........#
#..........#
#.cc..d..EE#
############
)";

TEST_F(ViewTest, no_tone_serves_twice_or_comes_near_a_fish_and_no_light_one_passes_for_steel) {
    Game game = draw(POND);
    RoomView view(game, pictures);
    std::vector<Colour> fish, tones{WATER};
    // A fish may look different when it is in hand, so both are read in both states: four colours.
    for (const char inHand : {'s', 'B'}) {
        Canvas canvas(12, 6);
        view.draw(canvas, 1, 4, index(inHand));
        for (const Cell body : {Cell{2, 1}, Cell{2, 2}}) fish.push_back(colourAt(canvas, body));
    }
    for (const Family family : {Family::wall, Family::steel, Family::light, Family::leaving})
        for (const Shade& shade : shadesOf(family))
            for (const Colour tone : {shade.plain, shade.lit}) {
                // Counted before it is added, so a tone meets only those before it. Water is first
                // in the list, so no tone may equal it either.
                EXPECT_EQ(std::ranges::count(tones, tone), 0) << tone.red << ' ' << tone.green << ' ' << tone.blue;
                tones.push_back(tone);
                for (const Colour scales : fish)
                    EXPECT_GE(distance(tone, scales), 120) << tone.red << ' ' << tone.green << ' ' << tone.blue;
                // The gap between the strongest and the weakest part tells a colour from a grey:
                // (200, 200, 200) has 0, and a light object needs at least 80.
                const auto [weakest, strongest] = std::minmax({tone.red, tone.green, tone.blue});
                if (family == Family::light) {
                    EXPECT_GE(strongest - weakest, 80) << tone.red << ' ' << tone.green << ' ' << tone.blue;
                }
            }
}

TEST_F(ViewTest, objects_that_touch_differ_however_a_crowd_is_stirred) {
    // A fixed seed: a failure comes back in the next run.
    std::mt19937 chance(5);
    for (const auto& [kind, goal] :
         {std::pair{Kind::light, Goal::none}, {Kind::heavy, Goal::none}, {Kind::light, Goal::out}}) {
        Room room(12, 10);
        std::vector<Cell> places;
        // The small objects fill rows 0 to 8 completely, 12 times 9, and one wide block fills row
        // 9. The number i is also the index of the object.
        for (int i = 0; i < 108; ++i) {
            places.push_back({i % 12, i / 12});
            room.setGoal(room.add(kind, i % 12, i / 12, "X"), goal);
        }
        room.setGoal(room.add(kind, 0, 9, "XXXXXXXXXXXX"), goal);
        Palette palette;
        for (int round = 0; round < 20; ++round) {
            palette.update(room);
            // Looking to the right and down meets each touching pair without looking back.
            for (const Cell cell : places)
                for (const int other : {room.at(cell.x + 1, cell.y), room.at(cell.x, cell.y + 1)}) {
                    // Beyond the edge there is no object, and its index could not be looked up.
                    if (other < 0) continue;
                    ASSERT_NE(palette.shade(room.at(cell.x, cell.y)).plain, palette.shade(other).plain) << round;
                }
            std::ranges::shuffle(places, chance);
            // The same cells are dealt out anew, so the room stays full. Two objects may share a
            // cell halfway through; the palette looks only after the last one is placed. It is
            // kept from round to round, so it has to mend old colours too.
            for (int i = 0; i < 108; ++i) room.place(i, places[size_t(i)].x, places[size_t(i)].y);
        }
    }
}

TEST_F(ViewTest, colours_stay_until_two_alike_meet_and_separate_blocks_have_theirs_alone) {
    Room room(100, 5);
    // Steps of three leave a gap between the objects, so none touch and colours may repeat.
    for (int i = 0; i < 30; ++i) room.add(Kind::light, 3 * i, 0, i == 0 ? "X" : "XX");
    // One object in two pieces. A piece could be taken for a neighbour's if the colour occurred
    // elsewhere, so its tone must occur once.
    const int scattered = room.add(Kind::light, 0, 4, "X...X");
    Palette palette;
    const auto colours = [&] {
        palette.update(room);
        std::vector<Colour> all;
        for (int i = 0; i <= scattered; ++i) all.push_back(palette.shade(i).plain);
        return all;
    };
    std::vector<Colour> before = colours();
    EXPECT_EQ(std::ranges::count(before, before.back()), 1);
    // Moved to where it touches nothing, it gives no reason for a change.
    room.place(0, 50, 3);
    EXPECT_EQ(colours(), before);

    // The search starts at 1, as the object would find itself at 0.
    const auto twin = std::find(before.begin() + 1, before.end(), before[0]) - before.begin();
    // Row 1, right below its twin: now two objects of one colour touch. The moved one has one cell
    // and the twin has two.
    room.place(0, room.body(int(twin)).x, 1);
    const std::vector<Colour> after = colours();
    EXPECT_NE(after[0], before[0]);
    // With the one allowed change copied over, the comparison shows that the other objects kept
    // their colours.
    before[0] = after[0];
    EXPECT_EQ(after, before) << "only the smaller one gives way";
}

TEST_F(ViewTest, what_must_leave_is_plainly_yellow_in_every_phase) {
    Game game = draw(POND, [](DrawnLevel& pond) {
        for (const char letter : {'c', 'E'}) pond.things[letter]->setGoal("goal_out");
    });
    RoomView view(game, pictures);
    for (const int phase : {0, 1, 2})
        for (const char letter : std::string("acdE#")) {
            // The colour must hold for each picture of the animation, not just for the first.
            level->things[letter]->setAnim("default", phase);
            const Colour seen = colourOf(look(view, game), game, letter);
            EXPECT_EQ(isPlainlyYellow(seen), letter == 'c' || letter == 'E') << letter << phase;
        }
    for (const Shade& shade : shadesOf(Family::leaving))
        EXPECT_TRUE(isPlainlyYellow(shade.plain) && isPlainlyYellow(shade.lit));
}

TEST_F(ViewTest, shifted_pictures_ropes_and_backdrops_change_no_cell) {
    // So far above the room that only its picture can reach into it.
    Game game = draw(POND, [](DrawnLevel& pond) { pond.things['*'] = pond.addModel("item_fixed", 0, -37, "."); });
    RoomView view(game, pictures);
    const Canvas before = look(view, game);
    game.model_setViewShift(index('*'), 0, 2);
    EXPECT_NE(signs(look(view, game), BACKDROP_SIGN), signs(before, BACKDROP_SIGN));

    game.game_addDecor("rope", index('d'), index('#'), 7, 0, 97, 0);
    // The rope runs in column 6 from d, in row 6, to the wall at the top. It shows on the two
    // lines between them.
    EXPECT_EQ(signs(look(view, game), ROPE_SIGN), (std::vector<Cell>{{6, 1}, {6, 2}}));
    game.model_setViewShift(index('a'), -4, 2);
    EXPECT_EQ(signs(look(view, game), PICTURE_SIGN), (std::vector<Cell>{{3, 2}, {4, 2}}));
    for (int y = -4; y < 8; ++y)
        for (int x = -10; x < 7; ++x) {
            game.model_setViewShift(index('a'), x, y);
            const Canvas canvas = look(view, game);
            // The old canvas dates from before the backdrop was shifted and the rope was hung, so
            // this covers them too: a picture may change letters, but no pixel.
            ASSERT_EQ(pixels(canvas), pixels(before)) << x << ' ' << y;
            // The object covers columns 7 and 8 in row 2. Shifted by -8 its right half is in
            // column 0, and by 4 its left half is in column 11. The rows 0 and 7 are reached with
            // -2 and 5.
            const bool isInRoom = x >= -8 && x <= 4 && y >= -2 && y <= 5;
            if (isInRoom && y < 1) continue;  // up there, some letters have no colour to spare
            EXPECT_EQ(signs(canvas, PICTURE_SIGN).empty(), !isInRoom) << x << ' ' << y;
        }
}

TEST_F(ViewTest, what_is_walled_off_and_shown_elsewhere_is_a_mere_picture) {
    Game game = draw(R"(
a.#########
###sss....#
#c#BBBB...#
###BBBB...#
#.........#
#.......d.#
###########
)");
    RoomView view(game, pictures);
    game.model_setViewShift(index('a'), 4, 4);
    game.model_setViewShift(index('d'), -2, -1);
    const Canvas canvas = look(view, game);
    EXPECT_EQ(signs(canvas, PICTURE_SIGN), (std::vector<Cell>{{4, 2}, {6, 2}}));
    EXPECT_EQ(colourOf(canvas, game, 'a'), WATER);
    EXPECT_NE(colourOf(canvas, game, 'c'), WATER) << "it is shown where it is";
    EXPECT_NE(colourOf(canvas, game, 'd'), WATER) << "it can be in the way";
}

TEST_F(ViewTest, effects_and_backgrounds_show_and_go_again) {
    Game game = draw(POND);
    RoomView view(game, pictures);
    const auto usual = pixels(look(view, game));
    for (const auto& [letter, effect] : {std::pair{'c', "reverse"}, {'#', "zx"}, {'#', "invisible"}}) {
        game.model_setEffect(index(letter), effect);
        EXPECT_NE(pixels(look(view, game)), usual) << effect;
        // Taken back at once, so that the next effect is compared with the usual picture alone.
        game.model_setEffect(index(letter), "none");
    }
    game.model_setEffect(index('a'), "invisible");
    // Neither the cell nor the shifted picture of an invisible object may show.
    game.model_setViewShift(index('a'), 0, 2);
    EXPECT_EQ(colourOf(look(view, game), game, 'a'), WATER);
    EXPECT_TRUE(signs(look(view, game), PICTURE_SIGN).empty());

    game.model_setEffect(index('c'), "mirror");
    // The big fish ends at column 4, so the mirror in columns 5 and 6 is right in front of him.
    game.model_change_setLocation(index('c'), 5, 3);
    EXPECT_EQ(signs(look(view, game), PICTURE_SIGN).size(), 2u) << "he looks into it";

    std::vector<Colour> waters;
    const std::string first = game.background();
    // Night comes twice, with another background between: the water depends on the present
    // picture, not on the one before.
    for (const char* background : {"night.png", "alarm.png", "night.png", first.c_str()}) {
        game.game_changeBg(background);
        waters.push_back(colourAt(look(view, game), {9, 4}));
    }
    EXPECT_EQ(waters, (std::vector<Colour>{colour::black, {95, 0, 0}, colour::black, WATER}));
}

TEST_F(ViewTest, a_busy_fish_faces_the_player) {
    Game game = draw(R"(
##########
#sss.....#
#BBBB....#
#BBBB....#
##########
)");
    RoomView view(game, pictures);
    const auto faces = [&] {
        std::string all;
        for (const char fish : {'s', 'B'}) all += portrait(game.room().body(index(fish)), game.picture(index(fish)));
        return all;
    };
    const auto rows = [&] {  // hers, and the two of his
        const Canvas canvas = look(view, game);
        std::vector<std::vector<Colour>> all;
        // Each entry is a row and its width: she has three cells, he has two rows of four.
        for (const auto& [y, width] : {std::pair{1, 3}, {2, 4}, {3, 4}}) {
            all.emplace_back();
            for (int x = 1; x <= width; ++x) all.back().push_back(colourAt(canvas, {x, y}));
        }
        return all;
    };
    run(game, 2);
    EXPECT_EQ(faces(), "<°)><<°)))><");
    const auto fromTheSide = rows();
    for (const char fish : {'s', 'B'}) level->things[fish]->setBusy(true);
    run(game, 2);
    EXPECT_EQ(faces(), "(°_°)((°_°))");
    const auto silent = rows();
    // Seen from the front, a fish is the same from left to right and from right to left.
    for (const auto& row : silent) EXPECT_TRUE(std::ranges::equal(row, std::vector(row.rbegin(), row.rend())));
    EXPECT_EQ(silent[1][1], colour::white);
    game.model_useSpecialAnim(index('B'), "head_dark", 0);
    EXPECT_TRUE(rows()[1][0] != silent[1][0] && rows()[1][1] != colour::white) << "in the dark it stays dim";

    level->host->dialog_addDialog("speech", "en", "", "", "Hello there! Can you hear us?");
    level->host->model_talk(TALK_INDEX_BOTH, "speech");
    // Their mouths open at different times, so the test waits for a moment when both are open. The
    // comparisons below need exactly that picture.
    ASSERT_TRUE(runUntil(
        game, [&] { return faces() == "(°o°)((°o°))"; }, 30));
    const auto talking = rows();
    EXPECT_NE(talking[0][1], silent[0][1]);
    // His eyes are white again as well: the dark head was for a moment only.
    EXPECT_EQ(talking[1], silent[1]) << "only his mouth moves";
    EXPECT_NE(talking[2][1], silent[2][1]);

    for (const char fish : {'s', 'B'}) level->things[fish]->setBusy(false);
    // Turning back takes time, hence the wait.
    EXPECT_TRUE(runUntil(
        game, [&] { return rows() == fromTheSide; }, 100));
}

TEST_F(ViewTest, a_click_on_both_fish_means_the_other_one_and_beside_the_room_the_one_in_hand) {
    Game game = draw("\n...sss\n..BBBB\n######\n");
    RoomView view(game, pictures);
    Canvas canvas(12, 4);
    view.draw(canvas, 1, 2, level->small->index);
    const int she = level->small->index, he = level->big->index;
    // The room is 6 wide on a canvas of 12, so it starts at column 3 and a click at 7 is column 4.
    // The line covers rows 0 and 1, with her above him; the fish in hand decides which row is
    // meant.
    EXPECT_EQ(view.cellAt(7, 1, she), (Cell{4, 1}));
    EXPECT_EQ(view.cellAt(7, 1, he), (Cell{4, 0}));
    // Column 7 is outside the room. Here the row is that of the fish in hand.
    EXPECT_EQ(view.cellAt(10, 1, she), (Cell{7, 0}));
    EXPECT_EQ(view.cellAt(10, 1, he), (Cell{7, 1}));
}

TEST_F(ViewTest, a_shaken_room_keeps_to_its_lines_and_takes_clicks_where_it_is_seen) {
    Game game = draw(POND);
    RoomView view(game, pictures);
    const Colour steel = colourAt(look(view, game), {9, 6});
    game.game_setScreenShift(-13.5, -29);
    // The shift moves the picture one column left and two rows up, from (9, 6) to (8, 4). A click
    // is led back the same way: the cell seen at (1, 0) is (2, 2).
    EXPECT_EQ(colourAt(look(view, game), {8, 4}), steel);
    EXPECT_EQ(view.cellAt(1, 1, 0), (Cell{2, 2}));
    // The last number is far beyond int, so it must be limited before it becomes a row. The first
    // and the last line of the canvas lie outside the room and must stay empty.
    for (const double shift : {-30.0, 30.0, 1e300}) {
        game.game_setScreenShift(0, shift);
        const Canvas canvas = look(view, game);
        for (const int line : {0, canvas.height() - 1}) EXPECT_EQ(canvas.at(5, line).letter, U' ') << shift;
    }
}

}  // namespace
