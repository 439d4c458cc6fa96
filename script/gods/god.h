// What the two gods have in common: the fields through which the match moves their pictures.
#pragma once

#include "prog_ships.h"
#include "script/level_funcs.h"

namespace gods {

// What a god is saying, or how he looks while he is about to.
enum Speech {
    silent = 0,
    blueSulks = 1,
    blueIsWeary = 2,
    blueIsOutraged = 3,
    yellowTalks = 101,
    yellowMiss = 102,
    yellowHit = 103,
    yellowSunk = 104,
    yellowAdmits = 105,
    yellowDenies = 106,
    blueTalks = 201,
    blueMiss = 202,
    blueHit = 203,
    blueSunk = 204,
    blueComplains = 205,
    blueProtests = 220,
};

enum Activity { idle, shoots, owesNumber };

struct God {
    Model* model;
    int player;
    std::string prefix;  // of his lines
    Speech talks;        // his ordinary way of speaking
    int volume;          // of his spoken numbers

    Value& cinnost = model->field("cinnost", idle);                // his Activity
    Value& cekat = model->field("cekat");                          // cycles until he speaks the number
    Value& px = model->field("px", 0);                             // the column of his last shot
    Value& py = model->field("py", 0);                             // and its row
    Value& lodi = model->field("lodi", Battleships::getNShips());  // ships that he has still to sink
    Value& mluveni = model->field("mluveni", silent);              // his Speech
    Value& cinruky = model->field("cinruky", 0);  // hand moves to come: above 0 slow ones, below 0 quick ones
    Value& ruka = model->field("ruka", 0);        // the position of his hands
};

}  // namespace gods
