#pragma once

#include <string>

std::string NameOf(int pos);  // C3, or nothing for no point

// What the analysis of the position says, as text that begins on a new line
std::string ShowOwned();
std::string ShowTerritory(int color_to_move);
std::string ShowEyes();
std::string ShowDragons();
