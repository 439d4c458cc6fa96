// What the two gods have in common: the fields through which the match moves their pictures.
#pragma once

#include "prog_ships.h"
#include "script/level_funcs.h"

namespace gods {

// What a god is saying, or how he looks while he is about to.
enum Speech {
    SILENT = 0,
    BLUE_SULKS = 1,
    BLUE_IS_WEARY = 2,
    BLUE_IS_OUTRAGED = 3,
    YELLOW_TALKS = 101,
    YELLOW_MISS = 102,
    YELLOW_HIT = 103,
    YELLOW_SUNK = 104,
    YELLOW_ADMITS = 105,
    YELLOW_DENIES = 106,
    BLUE_TALKS = 201,
    BLUE_MISS = 202,
    BLUE_HIT = 203,
    BLUE_SUNK = 204,
    BLUE_COMPLAINS = 205,
    BLUE_PROTESTS = 220,
};

enum Activity { IDLE, SHOOTS, OWES_NUMBER };

struct God {
    Model* model;
    int player;
    std::string prefix;  // of his lines
    Speech talks;        // his ordinary way of speaking
    int volume;          // of his spoken numbers

    Value& cinnost = model->field("cinnost", IDLE);                // his Activity
    Value& cekat = model->field("cekat");                          // cycles until he speaks the number
    Value& px = model->field("px", 0);                             // the column of his last shot
    Value& py = model->field("py", 0);                             // and its row
    Value& lodi = model->field("lodi", Battleships::getNShips());  // ships that he has still to sink
    Value& mluveni = model->field("mluveni", SILENT);              // his Speech
    Value& cinruky = model->field("cinruky", 0);  // hand moves to come: above 0 slow ones, below 0 quick ones
    Value& ruka = model->field("ruka", 0);        // the position of his hands
};

}  // namespace gods
