// The poster after the coral reef: a notice on the keeping of the captured turtle.
#include "script/share/prog_demo.h"

namespace turtle {

void demo_poster(Host& host) {
    Poster poster(host, "turtle");
    poster.planTalk("dlg-x-poster1");
    poster.planTalk("dlg-x-poster2");
    poster.planSpace();
    poster.planTalk("dlg-x-poster3");
    poster.planStop();
}

}  // namespace turtle
