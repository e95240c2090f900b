#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::GetPerfectHouseNum(int, bool) { return 0; }
void CBadukCalcEngine::CheckFourDirMask2_2(int, int) {}
void CBadukCalcEngine::CheckFourDeathMask7(int, int) {}
int CBadukCalcEngine::CheckAllEmptyHouseMask(int, int*, int*) { return CALC_NONE; }
int CBadukCalcEngine::CheckFourDirMaskByHouse(int, int) { return 0; }
int CBadukCalcEngine::IsAbleEmptySide(int, int) { return 0; }
int CBadukCalcEngine::CheckTwoDepthIsSameArea(int, int) { return 0; }
int CBadukCalcEngine::CheckTwoDepthIsSameAreaSub(int, int) { return 0; }
int CBadukCalcEngine::IsNotAttachOtherGroupStone(int, int) { return 0; }
int CBadukCalcEngine::CheckFourDirMaskByHouse2(int, int, int) { return 0; }
int CBadukCalcEngine::CheckFourDirMaskByHouse3(int, int, int) { return 0; }
int CBadukCalcEngine::CheckVSHouseRound(int, int, int) { return CALC_NONE; }
int CBadukCalcEngine::CheckAllVSHouseRound(int, int, int) { return CALC_NONE; }
void CBadukCalcEngine::GetAbleEmptyCountBySideSub(int, int) {}
int CBadukCalcEngine::GetDoubleAbleEmptyIsOtherGroupCrossPointSub(int, int) { return 0; }
