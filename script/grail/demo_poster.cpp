// The poster of Treasure Cave: the laboratory's report on the grails.
#include "script/share/prog_demo.h"

namespace grail {

void demo_poster(Host& host) {
    Poster poster(host, "grail");
    poster.planTalk("dlg-x-poster1");
    poster.planTalk("dlg-x-poster2");
    poster.planTalk("dlg-x-poster3");
    poster.planStop();
}

}  // namespace grail
