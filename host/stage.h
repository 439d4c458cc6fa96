// What every screen offers to its scripts: talk, a plan queue, settings, files and the console.
#pragma once

#include <functional>
#include <string>
#include <utility>

#include "host/files.h"
#include "host/queue.h"
#include "host/settings.h"
#include "host/talk.h"
#include "script/host.h"

// What the screens of one game have in common.
struct Session {
    const Files& files;
    Settings& settings;
    std::function<void(const std::string&)> console = [](const std::string&) {};
    std::function<void(const std::string&)> trace = {};  // is told every host call that changes something
};

// The console's answer to a line that it does not know.
inline std::string noSuchCommand(const std::string& line) {
    return "There is no such command: " + line + " (there are score() and hf())";
}

class Stage : public Host {
  public:
    explicit Stage(Session& session) : session(session) {}

    const Talk& talk() const { return lines; }
    int faultyFiles() const { return faults; }  // that could not be read, or not to their end
    // The language that the player reads.
    std::string lang() const { return session.settings.get("lang").value_or("en"); }

    void model_talk(int actor, const std::string& line, int volume, int loops, bool dialogue) override;
    bool model_isTalking(int actor) override { return lines.isTalking(actor); }
    void model_killSound(int actor) override;
    bool dialog_isDialog() override { return lines.isDialog(); }
    void dialog_addDialog(const std::string& line, const std::string& lang, const std::string& sound,
                          const std::string& font, const std::string& subtitle) override;
    void dialog_addFont(const std::string& font, int red, int green, int blue) override;
    void sound_addSound(const std::string& name, const std::string& file) override;
    void sound_playSound(const std::string& name, int volume) override;
    void sound_playMusic(const std::string& file) override;
    void sound_stopMusic() override { note("sound_stopMusic"); }

    void game_planAction(Action action) override;
    bool game_isPlanning() override { return !plan.isEmpty(); }
    void game_killPlan() override;

    std::optional<std::string> options_getParam(const std::string& name) override;
    std::optional<std::string> getParam(const std::string& name) override { return session.settings.get(name); }
    void setParam(const std::string& name, const std::string& value) override { session.settings.set(name, value); }
    bool file_exists(const std::string& path) override { return session.files.exists(path); }
    bool file_include(const std::string& path, const Calls& calls) override;
    void sendMsg(const std::string&, const std::string&) override {}
    void print(const std::string& line) override { session.console(line); }

  protected:
    // True when a line is passed over: it is not shown, and takes no time.
    virtual bool passesOver(const std::string& /*line*/, bool /*dialogue*/) { return false; }

    // Tells a call as it was made: model_talk(5, "1st-m-cotobylo", 100, 0, true)
    template <class... Values>
    void note(const char* operation, const Values&... values) const {
        if (!session.trace) return;
        std::string call = std::to_string(noteCycle());
        call.append(" ").append(operation).append("(");
        [[maybe_unused]] const char* separator = "";
        ((call += std::exchange(separator, ", "), write(call, values)), ...);
        session.trace(call += ')');
    }
    virtual int noteCycle() const { return 0; }

    Session& session;
    Talk lines;
    ActionQueue plan;

  private:
    std::map<std::string, std::string> optionsTold;  // in the trace
    int faults = 0;

    template <class T>
    static void write(std::string& call, const T& value) {
        if constexpr (std::is_convertible_v<T, std::string_view>) writeText(call, value);
        else if constexpr (std::same_as<T, bool>) call += value ? "true" : "false";
        else if constexpr (std::floating_point<T>) writeFraction(call, value);
        else call += std::to_string(value);
    }
    static void writeText(std::string& call, std::string_view text);
    static void writeFraction(std::string& call, double number);
};
