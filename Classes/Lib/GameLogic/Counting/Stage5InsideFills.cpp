#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::SearchInsideDansuPointAndFill(int) { return 0; }
int CBadukCalcEngine::SearchDansuPointAndFill(int) { return 0; }
int CBadukCalcEngine::IsNotSideLinkStone(int, int, int*) { return 0; }
int CBadukCalcEngine::IsOkZipPointOnly(int, int) { return 0; }
void CBadukCalcEngine::CheckAllInsideGroup(int, int) {}
int CBadukCalcEngine::IsAllInsideEmpty(int, int, int*, int*) { return 0; }
int CBadukCalcEngine::CheckOnePointIsInside(int, int) { return 0; }
int CBadukCalcEngine::GetDeathMask2Type() { return 0; }
void CBadukCalcEngine::CheckAllInsideEmptyByOneHouse(int) {}
int CBadukCalcEngine::IsAllInsideEmptyByOneHouse(int, int, int*, int*) { return 0; }
void CBadukCalcEngine::CheckFourDeathMask2(int, int) {}
