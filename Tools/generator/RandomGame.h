#pragma once

#include <random>

#include "BadukAiEngine/switched_off/LightBoard.h"

using zavgo::LightBoard;

// A move that answers the last ones as any player would without thinking: a capture, an escape, a hane, a cut. Where
// nothing calls for one it is drawn by lot. 0 when only eyes are left to fill.
int QuickMove(const LightBoard& board, int color, std::minstd_rand& lot);

bool IsContactShape(const LightBoard& board, int pos);       // a hane, a cut or a block, for either colour
bool IsWaste(const LightBoard& board, int pos, int color);   // puts own stones in atari for nothing
bool IsLadder(const LightBoard& board, int pos, int color);  // the stone and its string are caught in one
