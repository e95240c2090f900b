#pragma once

#include <string>

// Lets the generator choose a move, and tells what it found for and against this one, or against its choice when pos is
// NO_MOVE: patterns, reasons, and what they add up to.
std::string ShowChoice(int color, int pos);

// What the side that fails tries between two strings, or to keep them apart, and how the other answers each move
std::string ExplainConnection(int str1, int str2, bool cuts);
