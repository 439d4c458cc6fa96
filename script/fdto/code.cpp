// The agency's building: a sign that turns and boasts, a traffic light that follows the small fish, and a seahorse
// that never winks while he is looking.
#include <array>

#include "models.h"

namespace fdto {

enum Start { buildingTalk, redLightTalk, started };
enum Lamp { red, amber, green, unlit };

constexpr int LAST_SIGN_PHASE = 23, WHALE_PHASES = 12, BLINK_OVER = 3;

struct Fdto : FdtoModels {
    // None of this is saved or undone: it runs on through the whole attempt.
    int semafodp = 0;     // cycles until the broken light flashes
    int nakresleni = 0;   // cycles until they talk about their picture
    int otocka = 0;       // cycles until the sign turns; 0 while it does
    int mrka = 0;         // blinks of the seahorse until they talk about it
    int proc = 0;         // cycles in which the O has moved, or, below 0, the coral
    bool funkcni = true;  // the traffic light works
    Start zacatek = started;
    bool zelena = false;  // he has told her to wait, and has yet to say that the light is green

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/kufrik.ogg");
        return {prog_init_room()};
    }

    Update prog_init_room() {
        konik->afaze = -random(100);
        nakresleni = 500 + random(300);
        otocka = 300 + random(200);
        mrka = 8 + random(4);
        zacatek = random(2) == 0 ? buildingTalk : redLightTalk;

        return [this] {
            countPushes();
            turnSign();
            pictureTalk();
            intro();
            obrryb->showNextPhase(WHALE_PHASES);
            blinkSeahorse();
            trafficLight();
        };
    }

    // Whichever of the two the player works on, one fish thinks it is the wrong one.
    void countPushes() {
        if (o->isMoving()) proc = proc < 0 ? 0 : proc + 1;
        if (proc == 15) {
            ++proc;
            addm(5, "proc-m");
        }
        if (koral->isMoving()) proc = proc > 0 ? 0 : proc - 1;
        if (proc == -15) {
            --proc;
            addv(5, "proc-v");
        }
    }

    void turnSign() {
        if (otocka != 0) {
            --otocka;
            return;
        }
        const int phase = vrsek->afaze;
        if (phase == 0 && !no_dialog()) {
            otocka = 20;
            return;
        }
        if (phase == 0) vrsek->planDialog(0, random(2) == 1 ? "nevi-b" : "nejlepsi-b");
        if (phase == LAST_SIGN_PHASE) otocka = 300 + random(200);
        for (Model* piece : {vrsek, spodek, dole, nahore, f, o})
            piece->showPhase(phase == LAST_SIGN_PHASE ? 0 : piece->afaze + 1);
    }

    void pictureTalk() {
        if (--nakresleni != 0 || !bothReady()) return;
        if (!no_dialog() || zelena) {
            nakresleni = 50;
            return;
        }
        addv(0, "hybeme-v");
        addm(0, "agenti-m");
        addv(0, "podvodou-v");
        addm(10, "mene-m");
        addv(0, "kecas-v");
        addm(0, "cely-m");
    }

    void intro() {
        if (zacatek != buildingTalk || !no_dialog()) return;
        addv(0, "vidis-v");
        addm(0, "budova-m");
        addv(0, "rozkladaci-v");
        addm(0, "drzel-m");
        zacatek = started;
    }

    // Below 0 its phase counts the cycles until the next blink.
    void blinkSeahorse() {
        if (konik->afaze == BLINK_OVER) {
            konik->showPhase(0);
            konik->afaze = -afterBlink();
        }
        if (konik->afaze >= 0) konik->updateAnim();
        ++konik->afaze;
    }

    // Gives the wait for the next blink.
    int afterBlink() {
        if (mrka != 0 || !bothReady()) --mrka;
        else if (no_dialog() && !zelena) return winkTalk();
        return random(100);
    }

    // Each take of her "now" has its own wait for the blink that goes with it.
    int winkTalk() {
        static constexpr std::array<std::pair<const char*, int>, 4> TAKES{
            {{"ted1-m", 85}, {"ted2-m", 80}, {"ted3-m", 80}, {"ted4-m", 90}}};
        const auto& [now, wait] = TAKES.at(static_cast<size_t>(random(4)));
        addm(10, "mrka-m");
        addv(0, "nemrka-v");
        addm(0, now);
        addv(0, "nebyl-v");
        mrka = -1;
        return wait;
    }

    void trafficLight() {
        if (funkcni && !isReady(small) && isReady(big)) {
            funkcni = false;
            addv(5, "rozbil-v");
        }
        semafor->showPhase(funkcni ? workingLight() : brokenLight());
    }

    // Green while she swims below its second row, red above it.
    Lamp workingLight() {
        const int row = semafor->Y + 1;
        if (small->Y == row) return amber;
        if (small->Y > row) {
            if (zelena && no_dialog() && isReady(big)) {
                addv(5, "zelena-v");
                zelena = false;
            }
            return green;
        }
        if (zacatek == redLightTalk && no_dialog() && isReady(big)) {
            addv(0, "semafor-v");
            addm(0, "nacekala-m");
            zelena = true;
            zacatek = started;
        }
        return red;
    }

    Lamp brokenLight() {
        const bool flashes = semafodp == 0;
        semafodp = flashes ? 5 : semafodp - 1;
        return flashes ? amber : unlit;
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Fdto>(opening); }

}  // namespace fdto
