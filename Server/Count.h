#pragma once

#include "GameLogic/BadukEngine.h"

// The outcome of a finished board. Points are captures and territory, without komi.
struct Count {
    int black = 0, white = 0;
    uint8_t map[361] = {};  // as BADUK_ENDGAME.map
    bool settled = false;   // nothing is left to be played
};

Count CountBoard(const CBadukEngine& board);
