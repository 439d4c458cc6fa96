// The poster after the sunken city: the report on why it sank.
#include "script/share/prog_demo.h"

namespace atlantis {

void demo_poster(Host& host) {
    Poster poster(host, "atlantis");
    poster.planTalk("dlg-x-poster1");
    poster.planStop();
}

}  // namespace atlantis
