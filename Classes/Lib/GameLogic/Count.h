#pragma once

#include <cstdint>
#include <span>

#include "GameLogic/BadukEngine.h"

// What app and server ask the counting engine about the game on a board

struct COUNT_RESULT {
    int count[4] = {};      // points of black and white, stones captured by black and by white
    uint8_t map[361] = {};  // x * 19 + y: the MARK_ codes in Counting/BadukCalcCodes.h

    int Black() const { return count[0] + count[2]; }
    int White() const { return count[1] + count[3]; }  // without komi
};

// Counts the position after the given number of moves. `early` estimates a game that is still going on. False if the
// position was refused; then nothing has changed.
bool Count_Game(const CBadukEngine& game, int moves, bool early, COUNT_RESULT& result);

// Counts the whole game. The result is empty if the game is refused.
COUNT_RESULT Count_Game(const CBadukEngine& game);

// Counts a finished game. The group of each marked stone gets the other verdict: dead for alive, alive for dead.
struct MARKED_STONE {
    int x, y;  // from 0
};
bool Count_Marked(const CBadukEngine& game, std::span<const MARKED_STONE> marks, COUNT_RESULT& result);

// Whether the count finds no more than `open_points` unsettled points. In the middle of a fight it often finds none, so
// only Is_Countable in Opponent/GameEnd.h tells whether the game can end.
bool Is_Settled(const CBadukEngine& game, int komi, int open_points);

// Whether a stone there would be worth nothing to either side, and no open ko decides the game. At (-1, -1) no stone is
// added, so only the ko counts.
bool Is_Worthless(const CBadukEngine& game, int komi, int x, int y, int color);
