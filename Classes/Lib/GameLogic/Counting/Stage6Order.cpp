#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CalcProcess6() {}
void CBadukCalcEngine::InsideDeathCheck(int) {}
int CBadukCalcEngine::IsSeperateGroupByOtherGroupStone(int) { return 0; }
