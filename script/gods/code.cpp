// The last of the ship wrecks: two gods play battleships with real ships, and the fish come to take one away.
#include "figures.h"
#include "match.h"
#include "script/share/prog_border.h"

namespace gods {

// Runs the level as five updates: for the room, for each god, for the big fish and for the falling
// wreck. The room's update lets the fish talk and advances the match, which orders a god to shoot
// through his fields; that god's own update then makes the shot and redraws him. A sunk ship comes
// back through match->shodit and is handed to the wreck. The order of setup counts, because the
// gods' updates bind to the match that the room's setup creates.
struct Gods : GodsModels {
    enum Choice { noGod, blueGod, yellowGod };

    std::optional<BorderReport> border;
    std::optional<Match> match;
    std::optional<Wreck> wreck;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky01.ogg");
        setFinalGoals(*this, {buh2});
        // A braced list is evaluated from left to right, and this one relies on it:
        // prog_init_room() has to fill match before the next two calls read match->blue and
        // match->yellow.
        return {prog_init_room(), prog_init_buh2(), prog_init_buh1(), prog_init_big(), prog_init_objekty()};
    }

    Update prog_init_room() {
        border.emplace(*this);
        match.emplace(*this);
        return [this, conversation = initConversation()] {
            if (border->stdBorderReport()) addm(random(10) + 5, "lod-m-bohove");
            conversation();
            match->step();
            if (match->shodit >= 0) wreck->shinkShip(match->shodit);
            // Cleared even when shinkShip() did nothing because an earlier wreck is still falling:
            // the second ship then gets no picture at all, not a late one.
            match->shodit = -1;
        };
    }

    Update initConversation() {
        auto& uvod = room->field("uvod", 0);                          // the opening is planned
        auto& costim = room->field("costim", randint(25, 100));       // quiet cycles until they plan; -1 after that
        auto& oholi = room->field("oholi", 0);                        // the club has had its remark
        auto& opalce = room->field("opalce", 0);                      // so has the bat
        auto& omicich = room->field("omicich", randint(1200, 4000));  // quiet cycles until the balls have theirs

        // Capturing by reference works after the return only because each local above is itself a
        // reference to a field. A plain local added there would dangle.
        return [&, this] {
            if (!isQuiet()) return;
            countDown(costim, omicich);
            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (costim == 0) {
                costim = -1;
                whatToDo();
                whichToTake();
            } else if (oholi == 0 && hul->isMoving() && big->isMoving() && chance(1)) {
                oholi = 1;
                addv(0, "lod-v-hul");
                addm(random(7), "lod-m-ozizlana");
            } else if (opalce == 0 && random(1000) < 1) {
                opalce = 1;
                addv(random(10), "lod-v-hravost");
                // 23, 2 is where models() puts the bat, so the small fish answers only while it
                // lies there. If its starting place changes, this has to follow.
                if (isAt(palka, 23, 2)) addm(random(7), "lod-m-palka");
            } else if (omicich == 0) {
                omicich = -1;
                ballTalk();
            }
        };
    }

    void intro() {
        addvOneOf(randint(10, 20), "lod-v-silenost", 3);
        addmOneOf(random(5), "lod-m-pravda", 3);
    }

    void whatToDo() {
        const bool isLong = random(2) == 0;
        addm(random(5), "lod-m-costim");
        addv(random(5), "lod-v-internovat");
        if (isLong) {
            addm(random(5), "lod-m-co");
            addv(random(5), "lod-v-cvok");
        }
        addm(random(5), "lod-m-oba");
        addv(random(5), "lod-v-golf");
        addm(random(5), "lod-m-jednoho");
    }

    // Both answer at once, and never alike.
    void whichToTake() {
        addv(random(7), "lod-v-koho");
        const Choice his = random(2) == 0 ? blueGod : yellowGod;
        // His answer does not go through addv: planSet puts the choice into hlaska, and the update
        // from prog_init_big() speaks it straight away with talk(). If he gets blueGod he says
        // "lod-v-modry", and she is given "lod-m-zluty".
        planSet(big, "hlaska", his);
        addm(random(3), his == blueGod ? "lod-m-zluty" : "lod-m-modry");
        if (random(2) == 0) addm(random(5), "lod-m-hrac");
        else addv(random(5), "lod-v-hrac");
    }

    void ballTalk() {
        // Holds at the start, when the ball is at 39, 31. Once it is at column 24 or less, or at
        // row 19 or above, only the last two lines remain.
        if (kriketak->X > 24 && kriketak->Y > 19) {
            addv(random(5), "lod-v-micky");
            addm(random(5), "lod-m-vyznam");
            addv(random(5), "lod-v-kdovi");
        }
        addm(random(5), "lod-m-micek");
        addv(random(5), "lod-v-rozliseni");
    }

    Update prog_init_buh2() {
        // The lambda owns the figure, but the figure only refers to match->blue, so match must not
        // be emplaced again while this update is in use.
        return [this, figure = BlueFigure{*this, match->blue}] {
            match->play(match->blue);
            figure.update();
        };
    }

    Update prog_init_buh1() {
        return [this, figure = YellowFigure{*this, match->yellow}] {
            match->play(match->yellow);
            figure.update();
        };
    }

    Update prog_init_big() {
        auto& hlaska = big->field("hlaska", noGod);  // the Choice that he is to blurt out
        return [&, this] {
            if (hlaska == blueGod) big->talk("lod-v-modry");
            if (hlaska == yellowGod) big->talk("lod-v-zluty");
            // Reset in the same call, so that one choice is spoken once.
            hlaska = noGod;
        };
    }

    Update prog_init_objekty() {
        wreck.emplace(*this, objekty);
        return [this] { wreck->update(); };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Gods>(opening); }

}  // namespace gods
