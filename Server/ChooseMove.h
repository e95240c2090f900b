#pragma once

#include <random>
#include <vector>

#include "GameLogic/BadukEngine.h"

struct Choice {
    int x = 0, y = 0;  // from 1; 0: pass
    bool operator==(const Choice&) const = default;
};

// The quick look of a house player whom nobody watches. Takes well under a millisecond, so the server's loop can wait
// for it. Level: 0 for 18 kyu to 26 for 9 dan.
Choice ChooseMove(const CBadukEngine& board, int colour, int level, std::mt19937& random);

// All that the quick look finds, the best first
std::vector<Choice> MovesAtAGlance(const CBadukEngine& board, int colour, std::mt19937& random);

// Of these moves, the best first, the one that somebody of a level plays: the first that he sees. The weaker he is, the
// more he overlooks, but less beside the last stone.
Choice FirstSeen(const CBadukEngine& board, std::vector<Choice> moves, int colour, int level, std::mt19937& random);

// Does the move capture, or lead out of an atari?
bool EndsAtari(const CBadukEngine& board, Choice move, int colour);
