// The poster of Silver's Ship: where the map led.
#include "script/share/prog_demo.h"

namespace map {

void demo_poster(Host& host) {
    Poster poster(host, "map");
    poster.planTalk("dlg-x-poster1");
    poster.planStop();
}

}  // namespace map
