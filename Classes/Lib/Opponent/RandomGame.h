#pragma once

#include <random>

#include "Opponent/RandomBoard.h"

// Answers the last move as any player would without thinking: with a capture, an escape, or the vital point of an eye
// space. If nothing calls for an answer, the move is random. 0 if there are only eyes left to fill.
int QuickMove(const RandomBoard& board, int color, std::minstd_rand& random);
