#pragma once

#include <random>

#include "GameLogic/BadukEngine.h"

// Makes a computer player as strong as a person of a given rank. It overlooks moves, and the weaker it is, the more of
// them. Levels go from 0 for 18 kyu to 26 for 9 dan.

struct Choice {
    int x = 0, y = 0;  // from 1; 0: pass
    bool operator==(const Choice&) const = default;
};

enum { kFirstReader = 9, kStrongestLevel = 26 };

// Whether a player of this level reads ahead. Weaker ones play by a quick look at the board.
inline bool Reads(int level) { return level >= kFirstReader; }

// Chooses by a quick look. This will do for stronger players, too, in games that nobody watches.
Choice ChooseMove(const CBadukEngine& board, int colour, int level, std::mt19937& random);

// Chooses among the moves that the move generator has just found for this board and, further down the list, those of a
// quick look. A player who does not read has only the quick look. If the generator passes, so does the player.
Choice ChooseGenerated(const CBadukEngine& board, Choice best, int colour, int level, std::mt19937& random);

// Whether the move captures stones, or extends a group that is in atari.
bool EndsAtari(const CBadukEngine& board, Choice move, int colour);

// Conversion to and from the generator's points. Its rows are our columns, which puts the handicap stones of both on
// the same points.
int PointOf(Choice move);
Choice ChoiceOf(int point);
