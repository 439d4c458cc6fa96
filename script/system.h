// The system as the host sees it: what it can open by the path that the world map or a level names.
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>

#include "script/level_funcs.h"

namespace script {

using LevelFile = std::function<std::unique_ptr<Level>(const Opening&)>;
using DemoFile = std::function<void(Host&)>;

// All levels by data file ("script/start/init"), and all films and posters by script.
const std::map<std::string, LevelFile>& levelFiles();
const std::map<std::string, DemoFile>& demoFiles();

// Runs once as the game starts.
void init(Host& host);

// Carries out a command of the console, `score()` or `hf()`. False when there is no such command.
bool command(Host& host, const std::string& line);

}  // namespace script
