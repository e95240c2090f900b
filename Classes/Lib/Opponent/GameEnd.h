#pragma once

#include "GameLogic/BadukEngine.h"

// Whether the game can end here, with up to `open_points` points still unsettled. App and server get the same answer,
// because it depends on the moves only. Takes about 10 ms on 9 lines and 30 ms on 19, now and then 100 ms.
bool Is_Countable(const CBadukEngine& game, int komi, int open_points);
