// The last poster: a letter from the boss.
#include "script/share/prog_demo.h"

namespace ending {

void demo_poster(Host& host) {
    Poster poster(host, "ending");
    poster.planTalk("dlg-x-poster1");
    poster.planSpace();
    poster.planTalk("dlg-x-poster2");
    poster.planTalk("dlg-x-boss");
    poster.planSpace();
    poster.planTalk("dlg-x-poster3");
    poster.planTalk("dlg-x-poster4");
    poster.planStop();
}

}  // namespace ending
