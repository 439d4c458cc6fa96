// The colours in which each speaker's subtitles are shown.
#include "script/level_funcs.h"

// The names are the link to the dialogue files: the second argument of a dialogId entry names a
// font, and dialogStr passes it on with the text. Renaming one here means changing each file that
// uses it. The three numbers are red, green and blue, from 0 to 255.
void Level::loadFonts() {
    host->dialog_addFont("font_small", 255, 197, 102);
    host->dialog_addFont("font_big", 162, 244, 255);
    host->dialog_addFont("font_parrot", 255, 255, 255);
    host->dialog_addFont("font_elk", 210, 210, 160);
    host->dialog_addFont("font_statue", 220, 220, 220);
    host->dialog_addFont("font_robodog", 255, 220, 190);
    host->dialog_addFont("font_crab", 245, 111, 100);
    host->dialog_addFont("font_snail", 120, 200, 50);
    host->dialog_addFont("font_pizla", 90, 210, 50);
    host->dialog_addFont("font_white", 255, 255, 255);
    host->dialog_addFont("font_yellow", 255, 255, 128);
    host->dialog_addFont("font_darkgrey", 120, 120, 120);
    host->dialog_addFont("font_lightgrey", 190, 190, 190);
    host->dialog_addFont("font_pink", 255, 190, 190);
    host->dialog_addFont("font_brown", 150, 100, 40);
    host->dialog_addFont("font_cyan", 120, 255, 255);
    host->dialog_addFont("font_red", 255, 130, 130);
    host->dialog_addFont("font_green", 20, 245, 50);
    host->dialog_addFont("font_magenta", 200, 80, 210);
    // The same colour as font_small, so lines spoken by both fish look like those of the small
    // one.
    host->dialog_addFont("font_both", 255, 197, 102);
    host->dialog_addFont("font_viking1", 128, 128, 255);
    host->dialog_addFont("font_viking2", 255, 180, 100);
    host->dialog_addFont("font_viking3", 255, 96, 96);
    // Shares its colour with font_viking2; the two speakers cannot be told apart by it.
    host->dialog_addFont("font_viking4", 255, 180, 100);
    host->dialog_addFont("font_viking5", 255, 192, 128);
    host->dialog_addFont("font_viking6", 128, 255, 255);
    host->dialog_addFont("font_viking8", 255, 255, 128);
}
