#pragma once

#include <string>

// Prints a report of Spare/Generator about the position on the board. False if no report has this name
bool PrintReport(const std::string& what, int pos, int color);
