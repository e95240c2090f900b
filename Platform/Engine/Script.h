#pragma once
// The script driver: plays a user, one command a line, for the app's --script option. A failed line ends the process
// with status 1, after printing the line and a dump of the node tree.

#include <functional>
#include <string>

#include "Base.h"

namespace Script {

bool Load(const std::string& file);  // false: an error was printed
bool Active();
void Step();  // the director calls it once a frame

// Commands and conditions that the engine cannot know: `java KEY VALUE`, `tappoint COLUMN ROW`, `scene NAME`.
// The function gets the rest of the line and answers whether the command was understood, or the condition holds.
void AddCommand(const std::string& word, std::function<bool(const std::string& rest)> command);
void Tap(Vec2 at);                                  // for such commands: a finger down now, up in the next frame
void AddState(std::function<std::string()> state);  // a line at the head of every dump

// Notes a sound, a message box or an opened address in events.log of the writable folder, while a script runs.
void Log(const std::string& line);
std::string Dump();  // the node tree

}  // namespace Script
