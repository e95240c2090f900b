#pragma once

#include <string>

// Lets the generator choose a move, and tells what it found for and against the move at pos, or for and against its
// choice if pos is NO_MOVE: patterns, reasons, and what they add up to.
std::string ShowChoice(int color, int pos);

// What the side that fails tries to connect two strings, or to cut them, and how the other side answers each move
std::string ExplainConnection(int str1, int str2, bool cuts);
