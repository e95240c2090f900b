#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::CheckAbleEmptyIsSideStone(int, int) { return 0; }
int CBadukCalcEngine::GetOpenHouseNum(int, int*) { return 0; }
void CBadukCalcEngine::CheckOpenHouseEdgeProcess(int) {}
int CBadukCalcEngine::GetAnotherGroupArea(int, int, int*, bool) { return 0; }
int CBadukCalcEngine::GetAnotherInsidePointByThisGroup(int, int) { return CALC_NONE; }
int CBadukCalcEngine::IsSameColorSidePointAndEmpty(int, int, int) { return 0; }
int CBadukCalcEngine::IsSameColorSidePoint(int, int) { return 0; }
int CBadukCalcEngine::IsSameColorCrossPoint(int, int) { return 0; }
