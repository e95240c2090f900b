#pragma once

#include <random>

#include "Opponent/RandomBoard.h"

// Answers the last moves as any player would without thinking: with a capture, an escape, a hane, a cut. If nothing
// calls for an answer, the move is random. 0 if there are only eyes left to fill.
int QuickMove(const RandomBoard& board, int color, std::minstd_rand& random);

bool IsContactShape(const RandomBoard& board, int pos);  // whether it is a hane, a cut or a block, for either colour
bool IsWaste(const RandomBoard& board, int pos, int color);   // whether it puts own stones in atari for nothing
bool IsLadder(const RandomBoard& board, int pos, int color);  // whether a ladder would catch the new stone
