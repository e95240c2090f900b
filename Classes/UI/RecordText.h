#pragma once

#include <string>

#include "GameLogic/GameRecord.h"
#include "State/Records.h"

// How a game ended: "Black wins by 6.5 points". The winner is 1 black or 2 white, the end an END_KIND. Empty if they
// are not known.
std::string ResultText(int winner, int end_kind, float margin);
float MarginOf(const BADUK_ENDGAME& end);  // points by which black leads

std::string HandicapText(int handicap);  // "Even", "No komi", "3 stones"

// Two players on one device are both shown as "Two Players", in the app's current language, and without a rank. Their
// records hold this rank.
inline constexpr int PAIR_RANK = 9;
bool IsOfPair(const CGiboInfo& game);
std::string PlayerName(const CGiboInfo& game, int color);  // black is 1, white 2
std::string PlayerRank(const CGiboInfo& game, int color);
