#pragma once

#include <string>

// Lets the generator choose a move, and tells what it found for and against the move at pos, or for and against its
// choice if pos is NO_MOVE: patterns, reasons, and what they add up to.
std::string ShowChoice(int color, int pos);

// Why two strings cannot be connected, or cannot be cut: the moves that are tried, and how the other side answers each
std::string ExplainConnection(int str1, int str2, bool cuts);
