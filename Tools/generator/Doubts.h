#pragma once

#include <string>

// Looks over the move generator's shoulder at a move that it has just chosen and that is not on the board yet. Says
// what is wrong with it, or nothing. What needs a judgement is left to the search by random games.
std::string DoubtAbout(int move, int color);
