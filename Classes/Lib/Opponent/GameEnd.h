#pragma once

#include "GameLogic/BadukEngine.h"

// Whether the game can end here, with up to `open_points` points still unsettled. App and server get the same answer,
// because it depends on the moves only. Takes a few milliseconds, and about ten on 19 lines.
bool Is_Countable(const CBadukEngine& game, int komi, int open_points);
