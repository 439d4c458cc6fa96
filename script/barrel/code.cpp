// The last room of the dump: a barrel of waste has to go, and the fish find something to say about all that it bred.
#include <array>

#include "models.h"
#include "noisy_creatures.h"
#include "script/share/prog_border.h"
#include "script/share/roving_eye.h"
#include "script/share/sucking_pet.h"
#include "script/share/wobbling_creature.h"
#include "silent_creatures.h"
#include "two_heads.h"

namespace barrel {

// Gives the dump its talk and sets its creatures going. prog_init names the barrel as the final
// goal and gathers the update functions, most of them built by helpers that take the level and one
// model. The room's update first answers border reports, then in quiet moments plans the
// introduction, a timed topic or a remark on a single creature, at most one of these three per
// call. Talk and creatures meet in fields: planned lines carry the little pink creature's cinnost
// with them, and the foot's cinnost decides whether it may be spoken of.
struct Barrel : BarrelModels {
    // The values also serve as keys in the table of topics told.
    enum Topic { fondness, souls, sideshow, collection };
    using Timers = std::array<Value*, 4>;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky05.ogg");
        setFinalGoals(*this, {barel});
        // The items are built from left to right, so the room's fields are bound before the
        // creatures' own setup has run.
        std::vector<Update> updates{prog_init_room(),
                                    prog_init_barel(),
                                    prog_init_kachnicka(*this, kachnicka),
                                    prog_init_had(*this, had),
                                    RovingEye(*this, ocicko),
                                    prog_init_kukajda(*this, kukajda),
                                    prog_init_killer(*this, killer),
                                    prog_init_hlubinna(*this, hlubinna),
                                    prog_init_krabik(*this, krabik),
                                    prog_init_baget(*this, baget),
                                    prog_init_nozka(*this, nozka),
                                    SuckingPet{*this, pldik, 4, pldik->index, VOLUME_LOW},
                                    prog_init_shark(*this, shark),
                                    WobblingCreature{*this, pldotec}};
        // These two are locals, so the closures below must capture them by value; a reference
        // would dangle as soon as prog_init returns.
        const Head left{*this, levahlava}, right{*this, pravahlava};
        // Needs both heads, since the left one leads; the right one also gets an update of its own
        // behind it.
        updates.push_back([left, right] { left.lead(right); });
        updates.push_back([right] { right.update(); });
        return updates;
    }

    Update prog_init_room() {
        auto& uvod = room->field("uvod", 0);                             // the introduction is planned
        auto& celakrajni = room->field("celakrajni", 0);                 // a border report has been answered
        auto& ozviratkach = room->field("ozviratkach", Value::Table{});  // the topics told so far
        const Timers timers = initTimers();

        // mutable, because the border report and the remarks live inside the closure and are
        // called on the same copies each time.
        return [&, this, timers, remarks = initRemarks(), border = BorderReport(*this)]() mutable {
            // Asked before the quiet test, so a report is dealt with even while somebody is
            // speaking.
            if (border.stdBorderReport()) {
                addm(6, "bar-m-barel");
                // The first report gets this answer for certain, as celakrajni is still 0; later
                // ones depend on the draw.
                if (chance(30) || celakrajni == 0) addv(5 + random(10), "bar-v-genofond");
                celakrajni = 1;
            }
            if (!isQuiet()) return;
            // Runs just in quiet cycles, so a long conversation pushes the topics back.
            for (Value* timer : timers) countDown(*timer);

            if (uvod == 0) {
                uvod = 1;
                intro();
            } else if (takeExpired(timers)) {
                tellNewTopic(ozviratkach);
            } else {
                remarks();
            }
        };
    }

    // Quiet cycles until each of the four topics; every gap is about twice the one before.
    Timers initTimers() {
        // The four timers run side by side from the start, so each is built on the one before.
        // With every draw at 0 they are 400, 1200, 2800 and 6000, which leaves gaps of 800, 1600
        // and 3200.
        auto& hl1 = room->field("hl1", 400 + random(400));
        auto& hl2 = room->field("hl2", hl1 + 800 + random(800));
        auto& hl3 = room->field("hl3", hl2 + 1600 + random(1600));
        auto& hl4 = room->field("hl4", hl3 + 3200 + random(3200));
        // Hands out the addresses of the fields, so these must stay where they are for as long as
        // the room's update is in use.
        return {&hl1, &hl2, &hl3, &hl4};
    }

    // Marks timers at 0 as used by setting them to -1 and tells whether there was one. It does not
    // stop at the first, so two that ran out together would bring one topic, not two.
    static bool takeExpired(const Timers& timers) {
        bool hasExpired = false;
        for (Value* timer : timers) {
            if (*timer != 0) continue;
            *timer = -1;
            hasExpired = true;
        }
        return hasExpired;
    }

    void intro() {
        // Depth decides how much is said. At 5 the whole introduction comes; at 3 the opening
        // exchange and the line bar-m-no drop out, but the closing line stays; at 2 that goes too.
        const int depth = pokus == 1 ? 5 : pokus == 2 ? randint(2, 4) : randint(0, 5);
        adddel(10 + random(20));
        // The pause is already planned, so depths 0 and 1 give a short silence and no words.
        if (depth < 2) return;
        if (depth >= 4) {
            if (random(2) == 0) addv(0, "bar-v-videt0");
            else addm(0, "bar-m-videt1");
        }
        if (depth == 5) addv(5, "bar-v-co");
        addm(10, "bar-m-pobit");
        // Passes the pet's model and field along with the line, so the pet's own update can act on
        // the answer. The matching yes follows the next remark.
        planDialogSet(2, "bar-x-suckne", SuckingPet::sayingNo, pldik, "cinnost");
        addv(10, "bar-v-priciny");
        planDialogSet(2, "bar-x-suckano", SuckingPet::sayingYes, pldik, "cinnost");
        if (depth >= 4) addm(10 + random(30), "bar-m-no");
        addv(5, "bar-v-sud");
        if (depth >= 3) addm(5, "bar-m-panb");
    }

    // Each topic comes once, and the first is one of the two kind ones.
    void tellNewTopic(Value& told) {
        // Candidates are rebuilt on each call. If souls has been told, the list becomes fondness,
        // sideshow and collection.
        std::vector<Topic> untold{fondness, souls};
        // An empty table means this is the first topic, and the other two are held back.
        if (countPairs(told) > 0) untold.insert(untold.end(), {sideshow, collection});
        std::erase_if(untold, [&](Topic topic) { return told.has(topic); });
        // random needs at least one entry to choose from. Four timers and four topics keep the
        // list from running out with the present numbers.
        if (untold.empty()) return;
        const Topic topic = untold[static_cast<size_t>(random(static_cast<int>(untold.size())))];
        // Noted as soon as it is chosen, so a later call cannot pick it while its lines are still
        // waiting.
        told[topic] = true;
        tell(topic);
    }

    // Opens with a pause, then plans the lines of one topic; the choice and the record of it
    // belong to tellNewTopic.
    void tell(Topic topic) {
        adddel(50 + random(100));
        switch (topic) {
            case fondness:
                addm(0, "bar-m-rada");
                addvOneOf(7, "bar-v-kdyby", 2);
                break;
            case souls:
                addm(0, "bar-m-mutanti");
                if (chance(50)) addv(10, "bar-v-ufouni");
                addm(10 + random(50), "bar-m-zmeni");
                break;
            case sideshow:
                addv(0, "bar-v-lih");
                addm(8, "bar-m-fdto");
                // Planned through the pink creature itself, so its line falls between the two of
                // the fish.
                pldotec->planDialog(3, "bar-x-vypr");
                addm(10, "bar-m-promin");
                break;
            case collection:
                addv(0, "bar-v-sbirka");
                addmOneOf(10, "bar-m-dost", 2);
                break;
        }
    }

    // Remarks on single creatures. Each is made once, and its field is 1 from then on.
    Update initRemarks() {
        auto& onoze = room->field("onoze", 0);        // on the foot
        auto& opldech = room->field("opldech", 0);    // on the pink creature and its little one
        auto& okukajde = room->field("okukajde", 0);  // on the goggling fish
        auto& okrabovi = room->field("okrabovi", 0);  // on the crab
        auto& okachne = room->field("okachne", 0);    // on the duck
        // Just the reference is taken here; the foot's setup comes later in prog_init, and the
        // value is read when the remarks run.
        auto& footsRest = nozka->field("cinnost");

        return [&, this] {
            // The random draw stands last, so it is made only when the foot is near and its state
            // is below 20. Two in a thousand keeps the remark from coming the moment she swims
            // past.
            if (onoze == 0 && footsRest < 20 && dist(small, nozka) < 5 && random(1000) < 2) {
                onoze = 1;
                addm(3, "bar-m-noha");
            } else if (opldech == 0 && dist(big, pldotec) <= 5 && chance(1)) {
                opldech = 1;
                addv(10, "bar-v-pld");
                addm(6, "bar-m-pudy");
                addv(2, "bar-v-traverza");
                // The pet answers the talk about it through the same field that the introduction
                // uses.
                planDialogSet(2, "bar-x-suckne", SuckingPet::sayingNo, pldik, "cinnost");
            } else if (okukajde == 0 && kukajda->isMoving() && chance(2) && small->isMoving()) {
                okukajde = 1;
                addm(10, "bar-m-rybka");
                if (chance(70)) addv(5 + random(30), "bar-v-fotka");
            } else if (okrabovi == 0 && look_at(big, krabik) && dist(big, krabik) <= 3 && chance(1)) {
                okrabovi = 1;
                addv(10, "bar-v-krab");
            } else if (okachne == 0 && kachnicka->isMoving() && small->isMoving() && chance(10)) {
                okachne = 1;
                addm(5, "bar-m-kachna");
            }
        };
    }

    Update prog_init_barel() { return animated(barel, "a0d8a1a2a3a4d3a3a2a1R"); }
};

// Passes ownership of the new level to the caller.
std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Barrel>(opening); }

}  // namespace barrel
