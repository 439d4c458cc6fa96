// The poster after the secret computer: the advertisement that was on the diskette, and what the agency makes of it.
#include "script/share/prog_demo.h"

namespace floppy {

void demo_poster(Host& host) {
    Poster poster(host, "floppy");
    const auto planLines = [&](int first, int last) {
        for (int line = first; line <= last; ++line) poster.planTalk("dlg-x-poster" + std::to_string(line));
    };
    planLines(1, 2);
    poster.planSpace();
    planLines(3, 3);
    poster.planSpace();
    planLines(4, 9);
    poster.planSpace();
    planLines(10, 13);
    poster.planStop();
}

}  // namespace floppy
