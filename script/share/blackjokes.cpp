/*
 * Has the survivor remark on a death, eight cycles after the last cycle in which both fish lived.
 * stdBlackJoke has to run every cycle: it keeps alive_time, lets decide pick a kind of remark from
 * depth and chance, and passes it to the fish that is ready. The speaking methods turn the kind
 * into a dialog name and store it, so that a later draw can avoid it. A restart may follow, as a
 * spoken suggestion or, at depth 15, by countdown.
 */
#include "script/share/blackjokes.h"

#include "script/level_funcs.h"

namespace {

constexpr int SILENT_DEPTH = 2;  // the level in which deaths are part of a lesson
constexpr int FINAL_DEPTH = 15;

// What PoslSmrtVelke and PoslSmrtMale hold after other remarks than the numbered lines.
constexpr int ZAHROBI = 10, POSMRTNY = 11, AUTOREST = 20;

std::string numbered(const char* line, int number) { return line + std::to_string(number); }

}  // namespace

void BlackJokes::stdBlackJokeLoad() { level.dialogLoad("script/share/black_", "sound/share/blackjokes/"); }

void BlackJokes::stdBlackJoke() {
    if (level.host->level_getDepth() == SILENT_DEPTH) return;
    const int cycle = level.getCycles();
    if (level.small->isAlive() && level.big->isAlive()) {
        alive_time = cycle;
        return;
    }
    // An exact match, so the remark is decided once per death and this cycle must not be skipped.
    // With both fish last alive in cycle 100, it falls in cycle 108.
    if (cycle == alive_time + 8) {
        const Remark remark = decide();
        if (level.isReady(level.small)) smallSpeaks(remark.kind);
        else if (level.isReady(level.big)) bigSpeaks(remark.kind);
        else if (remark.kind == hobe) bothSpeak();
        // This can be set while the kind is hzadna. The speaking methods then return from their
        // default case and the suggestion is all that is heard.
        if (remark.hlrestart) suggestRestart();
    }
    countDownToRestart();
}

BlackJokes::Remark BlackJokes::decide() {
    const int depth = level.host->level_getDepth();
    if (level.isReady(level.small) || level.isReady(level.big)) return survivorsRemark(depth);
    const bool bothLieHere = !level.small->isOut() && !level.big->isOut();
    return {bothLieHere && depth >= 9 && level.chance(25) ? hobe : hzadna};
}

BlackJokes::Remark BlackJokes::survivorsRemark(int depth) {
    const bool smallSurvives = level.small->isAlive();
    Remark remark;
    int toZahrobni = 0;  // the chance that the dead fish speaks in the survivor's place
    if (depth == 1) {
        remark = {hbezna, true};
    } else if (depth == 3) {
        remark.kind = level.chance(70) ? hbezna : hzadna;
        // While no remark has been stored yet, both fields are -1 and the suggestion is certain.
        remark.hlrestart = level.chance(50) || (PoslSmrtMale == -1 && PoslSmrtVelke == -1);
    } else if (depth >= 4 && depth <= 8) {
        // At depth 4 the chances are 60 for a remark and 50 for a suggestion; at depth 8 they are
        // 40 and 10.
        if (level.chance(80 - 5 * depth)) remark.kind = level.chance(smallSurvives ? 5 : 10) ? hzertik : hbezna;
        remark.hlrestart = level.chance(90 - 10 * depth);
        toZahrobni = smallSurvives ? 6 : 10;
    } else if (depth >= 9 && depth < FINAL_DEPTH) {
        if (level.chance(30)) {
            // hmiluji is drawn only when the small fish survives, because bigSpeaks has no case
            // for it.
            if (!smallSurvives) remark.kind = level.chance(10) ? hzertik : hbezna;
            else if (level.chance(8)) remark.kind = level.random(8) < 5 ? hzertik : hmiluji;
            else remark.kind = hbezna;
        }
        remark.hlrestart = level.chance(5);
        toZahrobni = smallSurvives ? 10 : 18;
    } else if (depth == FINAL_DEPTH) {
        remark.kind = hauto;
        autoRestart = true;
        // countDownToRestart takes off the first one in this same cycle, so the restart comes 79
        // cycles after the remark.
        restartCountDown = 80;
    }
    // toZahrobni is still 0 at depths 1, 3 and 15. A hit also drops the restart suggestion.
    if (remark.kind != hzadna && level.chance(toZahrobni)) return {hzahrobni, false};
    return remark;
}

void BlackJokes::smallSpeaks(Kind kind) {
    const int last = PoslSmrtVelke;
    switch (kind) {
        case hbezna:
            do PoslSmrtVelke = level.randint(1, 5);
            while (PoslSmrtVelke == last);
            break;
        case hzertik: PoslSmrtVelke = 0; break;
        case hmiluji: PoslSmrtVelke = last == 6 ? 0 : 6; break;
        case hzahrobni:
            if (last == ZAHROBI) return;
            PoslSmrtVelke = ZAHROBI;
            return level.addv(level.random(30) + 20, "smrt-v-zahrobi");
        case hauto: PoslSmrtVelke = AUTOREST; return level.addm(0, "smrt-m-autorest");
        default: return;
    }
    level.addm(level.random(5), numbered("smrt-m-", PoslSmrtVelke));
}

void BlackJokes::bigSpeaks(Kind kind) {
    const int last = PoslSmrtMale;
    switch (kind) {
        case hbezna:
            do PoslSmrtMale = level.randint(1, 4);
            while (PoslSmrtMale == last);
            break;
        case hzertik:
            do {
                const int jokes[] = {0, 5, 6, 7};
                PoslSmrtMale = jokes[level.random(4)];
            } while (PoslSmrtMale == last);
            break;
        case hzahrobni:
            // After one of the two remarks the other is certain, so they alternate; only after
            // some different remark does chance choose.
            if (last != ZAHROBI && (last == POSMRTNY || level.chance(50))) {
                PoslSmrtMale = ZAHROBI;
                return level.addm(level.random(30) + 20, "smrt-m-zahrobi");
            }
            PoslSmrtMale = POSMRTNY;
            level.addv(level.random(30) + 20, "smrt-v-posmrtny");
            return level.addm(level.random(30) + 20, "smrt-m-posmrtny");
        case hauto: PoslSmrtMale = AUTOREST; return level.addv(0, "smrt-v-autorest");
        default: return;
    }
    level.addv(level.random(5), numbered("smrt-v-", PoslSmrtMale));
}

void BlackJokes::bothSpeak() {
    if (PoslSmrtObou) return;
    PoslSmrtObou = true;
    level.room->planDialog(0, "smrt-x-obe");
    level.addv(2, "smrt-v-obe");
    level.addm(0, "smrt-m-obe");
}

void BlackJokes::suggestRestart() {
    const int delay = level.random(20) + 10;
    if (level.isReady(level.big)) level.addv(delay, "smrt-v-restart");
    else if (level.isReady(level.small)) level.addm(delay, "smrt-m-restart");
}

void BlackJokes::countDownToRestart() {
    // The count moves only while autoRestart is set. Clearing the flag first means that one
    // countdown asks for one restart.
    if (!autoRestart || --restartCountDown > 0) return;
    autoRestart = false;
    level.host->level_action_restart();
}
