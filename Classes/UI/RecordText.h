#pragma once

#include <string>

#include "State/Records.h"

// How a game ended: "Black wins by 6.5 points". The winner is 1 black or 2 white, the end an END_KIND; what nobody
// knows is left out.
std::string ResultText(int winner, int end_kind, float margin);
float MarginOf(const BADUK_ENDGAME& end);  // in points, of black

std::string HandicapText(int handicap);  // "Even", "No komi", "3 stones"
