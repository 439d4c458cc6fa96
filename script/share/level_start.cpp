// Starting a level and running it: what happens once, and what happens in every game cycle.
#include <utility>

#include "script/level_funcs.h"

LevelBase::LevelBase(const Opening& opening)
    : host(&opening.host),
      codename(opening.codename),
      pokus(opening.host.level_getRestartCounter()),
      generator(opening.seed) {}

void Level::init(const Opening& opening) {
    host->game_onPlanDropped([this] { tidyUpPlan(); });
    // A DialogState handed in by the opening still knows which sets it has loaded, so
    // dialogLoadOnce skips them.
    dialogs = opening.dialogs ? opening.dialogs : std::make_shared<DialogState>(*host, codename);
    borejokes.emplace(*this);
    blackjokes.emplace(*this);
    stdBlackJoke = [this] { blackjokes->stdBlackJoke(); };
    undo = opening.undo;
    if (!undo) {
        undo = std::make_shared<UndoStore>();
        undo->seen_restarts = getRestartCount();
    }

    // The order matters: models() fills the table that initModels goes through, and prog_init
    // comes last, so that it finds positions and phases set and its own first values are not
    // overwritten.
    models();
    dialogLoad("script/" + codename + "/");
    initModels();
    update_table = prog_init();
}

void Level::initModels() {
    for (const auto& model : modelsTable) {
        const Cell loc = model->getLoc();
        model->afaze = 0;
        model->X = model->XStart = loc.x;
        model->Y = model->YStart = loc.y;
        model->dir = dir_no;
        setanim(model.get(), "");
    }
    borderShoutLoad();
    borejokes->stdBoreJokeLoad();
    blackjokes->stdBlackJokeLoad();
    stdBublesLoad();
    loadFonts();
}

// Runs once a cycle. updateModels comes before prog_update, so that the level's own updates see
// the positions and directions of the current round.
void Level::script_update() {
    // The mark is taken and cleared in one step, so restored tells of a restoring for one cycle
    // only.
    restored = std::exchange(justRestored, Restored::no);
    animateUnits();
    borderShout();
    updateModels();
    prog_update();
    stdBubles();
    borejokes->stdBoreJoke();
    // Called through a copy, because a function that replaced stdBlackJoke while running from it
    // would destroy itself.
    const auto deathRemark = stdBlackJoke;  // it may put another function in its own place
    if (deathRemark) deathRemark();
}

void Level::prog_update() {
    for (const Update& update : update_table)
        if (update) update();
}

static int movingDir(std::string_view action) {
    if (action == "move_up") return dir_up;
    if (action == "move_down") return dir_down;
    if (action == "move_left") return dir_left;
    return action == "move_right" ? dir_right : dir_no;
}

void Level::updateModels() {
    // Between rounds the fields keep their values. wasRestart forces one reading even if no new
    // round has begun.
    if (!wasRestart && !host->level_isNewRound()) return;
    wasRestart = false;
    for (const auto& model : modelsTable) {
        const Cell loc = model->getLoc();
        model->X = loc.x;
        model->Y = loc.y;
        model->lookLeft = model->isLeft();
        model->dir = movingDir(model->getAction());
    }
}
