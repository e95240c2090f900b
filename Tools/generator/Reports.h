#pragma once

#include <string>

// What Spare/Generator prints about the position on the board; false when no report has this name
bool PrintReport(const std::string& what, int pos, int color);
