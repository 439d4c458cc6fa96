// The poster after the dump: a holiday postcard to the chief.
#include "script/share/prog_demo.h"

namespace barrel {

void demo_poster(Host& host) {
    Poster poster(host, "barrel");
    poster.planTalk("dlg-x-poster1");
    poster.planTalk("dlg-x-poster2");
    poster.planTalk("dlg-x-poster3");
    poster.planSpace();
    poster.planTalk("dlg-x-poster4");
    poster.planStop();
}

}  // namespace barrel
