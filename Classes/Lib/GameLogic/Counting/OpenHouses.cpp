#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::FinalProcessByOpenHouseAll() {}
void CBadukCalcEngine::FinalProcessByOpenHouse(int) {}
int CBadukCalcEngine::IsOutBoundaryArea(int, int) { return 0; }
int CBadukCalcEngine::IsAbleEmptyOutBoundaryArea(int, int) { return 0; }
