#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::CheckProcessBigCount(int, int, SEKI_COUNT_INFO*) { return 0; }
