#pragma once

#include <string>

// Checks a move that the move generator has just chosen, before it is played. Returns what is wrong with it, or
// nothing. Where that takes judgement, a search by random games decides.
std::string DoubtAbout(int move, int color);
