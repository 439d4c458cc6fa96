// The poster after the branch of Orvane: what the agency has done with the two Linux users.
#include "script/share/prog_demo.h"

namespace linux {

void demo_poster(Host& host) {
    Poster poster(host, "linux");
    poster.planTalk("poster1");
    poster.planTalk("poster2");
    poster.planStop();
}

}  // namespace linux
