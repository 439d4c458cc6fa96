// The poster at the start of the game.
#include "script/share/level_dialog.h"
#include "script/share/prog_demo.h"

namespace share {

void demo_intro(Host& host) {
    DialogState(host, "INTRO").dialogLoad("script/share/intro_", "sound/share/intro/");
    Poster poster(host);
    host.demo_display("images/menu/intro.png", 0, 0);
    poster.planTalk("dlg-x-poster1");
    poster.planStop();
}

}  // namespace share
