// The poster of the UFO: what became of the captured drive.
#include "script/share/prog_demo.h"

namespace propulsion {

void demo_poster(Host& host) {
    Poster poster(host, "propulsion");
    poster.planTalk("dlg-x-poster1");
    poster.planTalk("dlg-x-poster2");
    poster.planStop();
}

}  // namespace propulsion
