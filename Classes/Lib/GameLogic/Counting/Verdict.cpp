#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::SetDeathFlagByShapeByTarget(int, int, int, int, int, int, int, int, int, int, int, int) { return 0; }
int CBadukCalcEngine::SetDeathFlagByShapeByTarget2(int, int, int, int, int, int, int, int, int, int, int, int) { return 0; }
