// The last room of the sunken city: the fish find the plug that somebody pulled, and have to get it out as evidence.
#include "models.h"
#include "script/share/prog_border.h"
#include "script/share/startled_snail.h"

namespace atlantis {

struct Atlantis : AtlantisModels {
    std::optional<BorderReport> border;

    std::vector<Update> prog_init() override {
        host->sound_playMusic("music/rybky14.ogg");
        setFinalGoals(*this, {spunt});
        return {prog_init_room(),        prog_init_krab(krab1),
                prog_init_hlava(hlava3), startledSnail(*this, snecik1),
                prog_init_krab(krab2),   startledSnail(*this, snecik2),
                prog_init_hlava(hlava2), prog_init_hlava(hlava1)};
    }

    Update prog_init_room() {
        border.emplace(*this);
        auto& uvod = room->field("uvod", 0);                              // the introduction has had its chance
        auto& vratit = room->field("vratit", 0);                          // they have talked of putting the plug back
        auto& nechat = room->field("nechat", randint(1000, 2500));        // quiet cycles until one would give up
        auto& zatraceny = room->field("zatraceny", randint(2000, 4000));  // and until she makes up an excuse

        return [&, this] {
            if (border->stdBorderReport()) addv(5 + random(10), "sp-v-ven");
            if (!isQuiet()) return;
            countDown(nechat, zatraceny);

            if (uvod == 0) {
                if (pokus == 1 || chance(70)) intro();
                uvod = 1;
            } else if (vratit == 0 && chance(1)) {
                vratit = 1;
                putBackTalk();
            } else if (nechat == 0) {
                nechat = randint(500, 2000);
                leaveItTalk();
            } else if (zatraceny == 0) {
                zatraceny = randint(1000, 4000);
                excusesTalk();
            }
        };
    }

    void intro() {
        switch (random(4)) {
            case 0: addv(randint(20, 30), "sp-v-no0"); break;
            case 1: addm(randint(20, 30), "sp-m-no1"); break;
            case 2: addv(randint(20, 30), "sp-v-kdoby"); break;
            case 3: addm(randint(20, 30), "sp-m-neopatrnost"); break;
        }
        addv(random(10), "sp-v-zahynuli");
        addm(random(8), "sp-m-vytazeny");
        addv(random(8), "sp-v-trapne");
    }

    void putBackTalk() {
        addm(random(5), "sp-m-costim");
        if (random(2) == 0) {
            addv(random(5), "sp-v-vratit0");
            addm(random(5), "sp-m-vratit0");
        } else {
            addv(random(5), "sp-v-vratit1");
            addm(random(5), "sp-m-vratit1");
        }
        putBackArguments();
        if (random(2) == 0) {
            addm(random(5), "sp-m-taky");
            addv(random(5), "sp-v-dotoho");
        }
    }

    void putBackArguments() {
        switch (random(4)) {
            case 0:
                addm(random(5), "sp-m-kalet");
                addv(random(5), "sp-v-pocit");
                [[fallthrough]];
            case 1:
                addm(random(5), "sp-m-potize");
                addv(random(5), "sp-v-vzit");
                break;
            case 2:
                addm(random(5), "sp-m-kalet");
                addv(random(5), "sp-v-vzit");
                break;
            case 3:
                addm(random(5), "sp-m-potize");
                addv(random(5), "sp-v-pocit");
                break;
        }
    }

    void leaveItTalk() {
        if (random(2) == 0) {
            addm(random(5), "sp-m-nechat");
            addv(random(5), "sp-v-centrala");
        } else {
            addv(random(5), "sp-v-jedno");
            addm(random(5), "sp-m-vydrz");
        }
    }

    void excusesTalk() {
        addm(random(5), "sp-m-spunt");
        addv(random(7), "sp-v-co");
        addmOneOf(random(7), "sp-m-vymluva", 5);
        if (random(2) == 0) addv(random(7), "sp-v-nesmysl");
    }

    // A crab looks about and nods off now and then.
    Update prog_init_krab(Model* krab) {
        constexpr int ASLEEP = 1;
        auto& oci = krab->field("oci", 0);               // the picture of its eyes: any but the sleeping one
        auto& spi = krab->field("spi", randint(2, 70));  // the length of its next sleep, or what is left of it
        return [&, this, krab] {
            if (krab->afaze == ASLEEP && spi > 0) {
                --spi;
            } else if (spi == 0) {
                spi = randint(2, 70);
                krab->afaze = oci;
            } else if (chance(5)) {
                oci = random(5);
                if (oci >= ASLEEP) ++oci;
            } else if (random(100) > 97) {
                krab->afaze = ASLEEP;
            } else {
                krab->afaze = oci;
            }
            krab->updateAnim();
        };
    }

    // A stone head pulls a face once in a long while.
    Update prog_init_hlava(Model* hlava) {
        auto& huba = hlava->field("huba", 0);                     // the picture of its grimace; 0 for none
        auto& ksicht = hlava->field("ksicht", randint(10, 100));  // the length of the next one, or what is left of it
        return [&, this, hlava] {
            if (huba != 0 && ksicht > 0) {
                --ksicht;
                hlava->afaze = huba;
            } else if (ksicht == 0) {
                ksicht = randint(10, 100);
                huba = 0;
            } else if (random(1000) < 3) {
                huba = 1 + random(2);
            } else {
                hlava->afaze = 0;
            }
            hlava->updateAnim();
        };
    }
};

std::unique_ptr<Level> init(const Opening& opening) { return openLevel<Atlantis>(opening); }

}  // namespace atlantis
