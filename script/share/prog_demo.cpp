/*
 * Fills the host's plan with actions that report by their result whether they are done, so a
 * poster's lines and waits follow one another in the order of the calls.
 */
#include "script/share/prog_demo.h"

#include "script/share/level_dialog.h"

static constexpr int NARRATOR = 1;  // no model has this voice
static const char* const FILLER = "dlg-x-SPACE";

Poster::Poster(Host& host) : host(host) { prog_demo(); }

Poster::Poster(Host& host, const std::string& codename) : host(host) {
    DialogState(host, codename).dialogLoad("script/" + codename + "/demo_");
    prog_demo();
    host.demo_display("images/" + codename + "/poster.jpg", 0, 0);
}

void Poster::prog_demo() {
    host.dialog_addDialog(FILLER, "en", "", "font_poster", " ");
    host.dialog_addFont("font_poster", 255, 255, 255);
    host.dialog_addFont("font_orange", 255, 204, 0);
}

void Poster::planDelay(double delay) {
    host.game_planAction([=](int count) { return count >= delay; });
}

void Poster::planTalk(const std::string& dialogName) {
    // The action holds the host and a copy of the name, not the Poster, so it does not need the
    // Poster to live on.
    host.game_planAction([=, &host = host](int) {
        host.model_talk(NARRATOR, dialogName);
        return true;
    });
}

void Poster::planSpace() { planTalk(FILLER); }

void Poster::planStop() {
    // It never reports that it is done, so nothing planned after it gets its turn.
    host.game_planAction([&host = host](int) {
        host.model_talk(NARRATOR, FILLER);
        return false;
    });
}
