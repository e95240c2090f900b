#pragma once

#include <random>

#include "RandomBoard.h"

// A move that answers the last ones as any player would without thinking: a capture, an escape, a hane, a cut. Where
// nothing calls for one it is drawn by lot. 0 when only eyes are left to fill.
int QuickMove(const RandomBoard& board, int color, std::minstd_rand& lot);

bool IsContactShape(const RandomBoard& board, int pos);       // a hane, a cut or a block, for either colour
bool IsWaste(const RandomBoard& board, int pos, int color);   // puts own stones in atari for nothing
bool IsLadder(const RandomBoard& board, int pos, int color);  // the stone and its string are caught in one
