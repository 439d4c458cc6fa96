// The poster after the ship wrecks: the report on the captured god.
#include "script/share/prog_demo.h"

namespace gods {

void demo_poster(Host& host) {
    Poster poster(host, "gods");
    poster.planTalk("dlg-x-poster1");
    poster.planTalk("dlg-x-poster2");
    poster.planTalk("dlg-x-poster3");
    poster.planStop();
}

}  // namespace gods
