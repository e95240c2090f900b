#pragma once

#include "GameLogic/BadukEngine.h"

// The outcome of a finished board. Points are territory, captures and dead stones, without komi.
struct Count {
    int black = 0, white = 0;
    uint8_t map[361] = {};  // as BADUK_ENDGAME.map
};

Count CountBoard(const CBadukEngine& board);

// Is nothing left to be played? komi: its whole part
bool IsSettled(const CBadukEngine& board, int komi);
