// Animation strings: small programs that step a model's picture phase, wait, set fields and loop.
//
// A command is a letter and its operand: a phase, d wait, s[field] set a field, l set the label, g go to the label,
// r restart. A small letter ends the cycle's work; after a capital the next command runs at once. ?a-b is a random
// number from a to b.
#include <cctype>
#include <charconv>

#include "script/level_funcs.h"

namespace {

// More commands than any string needs in one cycle: beyond that it is a loop without an end.
constexpr int MAX_COMMANDS = 10000;
// How deep the bounds of a random number may be random numbers themselves.
constexpr int MAX_NESTING = 20;

class AnimReader {
  public:
    AnimReader(Level& level, const std::string& anim, size_t pos) : level(level), anim(anim), pos(pos) {}

    size_t position() const { return pos; }  // of the next character, from 0
    bool atEnd() const { return pos >= anim.size(); }
    char letter() { return anim[pos++]; }

    int number(int nesting = 0) {
        if (atEnd() || anim[pos] != '?') return plainNumber();
        if (nesting == MAX_NESTING) throw ScriptError("SCRIPT_ERROR random numbers are nested too deeply in anim");
        ++pos;
        const int from = number(nesting + 1);
        ++pos;
        return level.randint(from, number(nesting + 1));
    }

    // The next run of digits; whatever stands before it is skipped.
    int plainNumber() {
        size_t first = pos;
        while (first < anim.size() && !isDigit(first)) ++first;
        if (first >= anim.size()) {
            level.host->print("SCRIPT_WARNING empty number; anim=" + anim);
            return 0;
        }
        if (first > pos && anim[first - 1] == '-') --first;
        int value = 0;
        const auto read = std::from_chars(anim.data() + first, anim.data() + anim.size(), value);
        if (read.ec != std::errc()) throw ScriptError("SCRIPT_ERROR number too large; anim=" + anim);
        pos = static_cast<size_t>(read.ptr - anim.data());
        return value;
    }

    std::string fieldName() {
        for (size_t open = anim.find('[', pos); open != std::string::npos; open = anim.find('[', open + 1)) {
            size_t end = open + 1;
            while (end < anim.size() && std::isalpha(static_cast<unsigned char>(anim[end]))) ++end;
            if (end == open + 1 || end == anim.size() || anim[end] != ']') continue;
            pos = open + 1;
            return anim.substr(pos, end - pos);
        }
        throw ScriptError("SCRIPT_ERROR empty anim_var; anim=" + anim);
    }

  private:
    bool isDigit(size_t i) const { return anim[i] >= '0' && anim[i] <= '9'; }

    Level& level;
    const std::string& anim;
    size_t pos;
};

}  // namespace

void Level::resetanim(Model* model) {
    model->anim_delay = 0;
    model->anim_pos = 1;
    model->anim_label = 1;
}

void Level::setanim(Model* model, const std::string& anim_string) {
    resetanim(model);
    model->anim = anim_string;
}

bool Level::endanim(const Model* model) const {
    const std::string& anim = model->anim.text();
    return !anim.empty() && model->anim_pos > static_cast<int>(anim.size());
}

Update Level::animated(Model* model, const std::string& anim_string) {
    setanim(model, anim_string);
    return [this, model] {
        goanim(model);
        model->updateAnim();
    };
}

void Level::goanim(Model* model) {
    if (model->anim_delay > 0) {
        --model->anim_delay;
        return;
    }
    const std::string anim = model->anim.text();
    if (model->anim_pos > static_cast<int>(anim.size())) {
        model->anim = "";
        model->anim_pos = 1;
        return;
    }
    bool goesOn = true;
    for (int commands = 0; goesOn && model->anim_pos <= static_cast<int>(anim.size()); ++commands) {
        if (commands == MAX_COMMANDS) throw ScriptError("SCRIPT_ERROR endless anim; anim=" + anim);
        AnimReader reader(*this, anim, static_cast<size_t>(std::max(1, int(model->anim_pos)) - 1));
        const char letter = reader.letter();
        const auto moveOn = [&] { model->anim_pos = static_cast<int>(reader.position()) + 1; };
        moveOn();
        goesOn = letter >= 'A' && letter <= 'Z';
        switch (std::tolower(static_cast<unsigned char>(letter))) {
            case 'a':
                model->afaze = reader.number();
                moveOn();
                break;
            case 'd': {
                const int delay = reader.number();
                moveOn();
                model->anim_delay = std::max(0, delay);
                if (delay < 0) goesOn = true;
                break;
            }
            case 's': {
                const std::string name = reader.fieldName();
                const int value = reader.plainNumber();
                moveOn();
                model->field(name) = value;
                break;
            }
            case 'l': model->anim_label = model->anim_pos; break;
            case 'g': model->anim_pos = model->anim_label; break;
            case 'r': model->anim_pos = 1; break;
            default:
                throw ScriptError(std::string("SCRIPT_ERROR unknown anim symbol; symbol=") + letter +
                                  "; pos=" + model->anim_pos + "; anim=" + anim);
        }
    }
}
