#pragma once

#include <string>

#include "GameLogic/GameRecord.h"
#include "State/Records.h"

// How a game ended: "Black wins by 6.5 points". The winner is 1 black or 2 white, the end an END_KIND; what nobody
// knows is left out.
std::string ResultText(int winner, int end_kind, float margin);
float MarginOf(const BADUK_ENDGAME& end);  // in points, of black

std::string HandicapText(int handicap);  // "Even", "No komi", "3 stones"

// Black is 1, white 2. Those of two people at one device are called alike, in the language of today.
std::string PlayerName(const CGiboInfo& game, int color);
