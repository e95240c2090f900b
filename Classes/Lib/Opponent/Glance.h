#pragma once

#include <random>
#include <utility>
#include <vector>

#include "GameLogic/BadukEngine.h"

// What a player sees on a board without reading. Points are those of the rules engine's grid.

// All moves that a quick look finds, the best first. Takes well under a millisecond.
std::vector<int> MovesAtAGlance(const CBadukEngine& board, int colour, std::mt19937& random);

// By how many points the colour seems to lead, without komi. A point counts for the side whose stones are nearer.
int LeadAtAGlance(const CBadukEngine& board, int colour);

// Whether a stone there would be thrown away: on the first line with no stone of its colour around it, or in the very
// corner. Not if it captures or saves something.
bool IsThrownAway(CBadukEngine& board, int colour, int point);

std::pair<int, int> LinesFromSides(const CBadukEngine& board, int point);  // from 1; the nearer side first
int FromLastStone(const CBadukEngine& board, int point);  // along the lines; far when nothing is recorded
