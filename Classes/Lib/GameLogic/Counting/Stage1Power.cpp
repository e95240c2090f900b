#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CheckAllPowerMaskNew() {}
void CBadukCalcEngine::CheckallRoundPowerMaskCross1(int, int) {}
void CBadukCalcEngine::CheckallRoundPowerMaskCross2(int, int) {}
void CBadukCalcEngine::CheckallRoundPowerMaskCross3(int, int) {}
void CBadukCalcEngine::CalcOnePointCrossStoneAddValue(int) {}
int CBadukCalcEngine::IsCrossLinkStoneIndex(int) { return 0; }
int CBadukCalcEngine::GetRoundColorAreaByCross3(int) { return 0; }
int CBadukCalcEngine::GetRoundSameValuePoint(int) { return CALC_NONE; }
int CBadukCalcEngine::GetTripleSameColorPoint(int) { return 0; }
int CBadukCalcEngine::IsDoubleCrossPoint(int) { return 0; }
int CBadukCalcEngine::GetColorCrossCutterble(int) { return 0; }
void CBadukCalcEngine::CheckCrossPointAddValueBy2Add(int, int) {}
int CBadukCalcEngine::GetEnableStoneColorByExtend(int, int, int*) { return 0; }
int CBadukCalcEngine::GetColorByExtendCheck(int) { return 0; }
int CBadukCalcEngine::GetColorSideStoneByCrossCheck(int) { return 0; }
int CBadukCalcEngine::IsSideDoubleDansuIndex(int, int) { return CALC_NONE; }
int CBadukCalcEngine::IsOnlyOneColorPoint(int) { return 0; }
int CBadukCalcEngine::GetJumpPointRoundEmptyPosition(int) { return 0; }
int CBadukCalcEngine::GetDoubleRoundEmptyPosition(int) { return 0; }
int CBadukCalcEngine::GetDoubleRoundColorIndex(int) { return 0; }
int CBadukCalcEngine::GetRoundPowerCount(int) { return 0; }
