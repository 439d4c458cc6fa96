// A room that is all too quiet, until a cylinder is pushed to the left and the red alert goes off for good.
#include "models.h"

namespace steel {

struct Steel : SteelModels {
    std::vector<Update> prog_init() override { return {prog_init_room()}; }

    Update prog_init_room() {
        auto& citac = room->field("citac", 40 + random(40));  // cycles until she remarks on the quiet; -1 once she has
        auto& houk = room->field("houk", -1);                 // cycles since the alert began; -1 before

        return [&, this] {
            countDown(citac);
            if (houk != -1) {
                alert(houk++ % 10);
            } else if (valec->dir == dir_left) {
                houk = 0;
            } else if (citac == 0 && isReady(small)) {
                addmOneOf(0, "steel-m-", 2);
                citac = -1;
            }
        };
    }

    void alert(int beat) {
        if (beat == 2 || beat == 4) room->talk("steel-x-redalert", VOLUME_FULL);
        if (beat == 2) flash(1);
        if (beat == 9) flash(2);
    }

    // The background and everything but the fish show one of their two alert pictures.
    void flash(int bgfaze) {
        for (Model* model : getModelsTable()) {
            if (model == small || model == big) continue;
            model->showPhase(bgfaze);
        }
        setBackground("steel-pozadi" + std::to_string(bgfaze) + ".jpg");
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Steel>(opening); }

}  // namespace steel
