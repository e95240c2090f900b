#pragma once

#include <random>
#include <utility>
#include <vector>

#include "GameLogic/BadukEngine.h"

// What a player sees on a board without reading. Points are those of the rules engine's grid.

// All moves that a quick look finds, the best first. Takes well under a millisecond.
std::vector<int> MovesAtAGlance(const CBadukEngine& board, int colour, std::mt19937& random);

// By how many points somebody seems to lead, without komi: whoever is nearer to a point has it.
int LeadAtAGlance(const CBadukEngine& board, int colour);

// A stone on the first line, away from its own, or in the very corner; unless it takes or saves something
bool IsThrownAway(CBadukEngine& board, int colour, int point);

std::pair<int, int> LinesFromSides(const CBadukEngine& board, int point);  // from 1; the nearer side first
int FromLastStone(const CBadukEngine& board, int point);  // along the lines; far when nothing is recorded
