#pragma once

#include <random>

#include "GameLogic/BadukEngine.h"

// Makes the computer player as strong as somebody of a rank: he overlooks moves, the more of them the weaker he is.
// Level: 0 for 18 kyu to 26 for 9 dan.

struct Choice {
    int x = 0, y = 0;  // from 1; 0: pass
    bool operator==(const Choice&) const = default;
};

enum { kFirstReader = 9, kStrongestLevel = 26 };

// Does he read at all? The others play by a quick look.
inline bool Reads(int level) { return level >= kFirstReader; }

// By a quick look, which also does for stronger players in a game that nobody watches
Choice ChooseMove(const CBadukEngine& board, int colour, int level, std::mt19937& random);

// By what the move generator has just found for the same board, if he reads, and then by the quick look. A pass stays
// a pass.
Choice ChooseGenerated(const CBadukEngine& board, Choice best, int colour, int level, std::mt19937& random);

// Does the move capture, or lead out of an atari?
bool EndsAtari(const CBadukEngine& board, Choice move, int colour);

// The generator's points. Its rows are our columns: only so do the handicap stones of both stand on the same points.
int PointOf(Choice move);
Choice ChoiceOf(int point);
