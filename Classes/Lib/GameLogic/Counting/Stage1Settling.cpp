#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::PreDansuStoneDelete(int) {}
int CBadukCalcEngine::DeadStoneCompare(const void*, const void*) { return 0; }
void CBadukCalcEngine::CheckFourDirStoneMask2SelfCall(int, int) {}
int CBadukCalcEngine::GetLinkedStonePaeCountSub(int, int) { return 0; }
int CBadukCalcEngine::IsRoundPreCheckPaeDeadPoint(int) { return 0; }
int CBadukCalcEngine::IsCrossPreCheckPaePointIndex(int, int) { return 0; }
int CBadukCalcEngine::IsAllSameColorHouse(int, int, int) { return 0; }
int CBadukCalcEngine::GetCountCrossMakeHousePoint(int, int) { return 0; }
void CBadukCalcEngine::SingleIndexAddProcess(int, int) {}
int CBadukCalcEngine::IsPreSingleDeadReadyInfo(int, int) { return 0; }
int CBadukCalcEngine::GetRoundSameColorStoneCount(int, int, bool) { return 0; }
int CBadukCalcEngine::IsOtherCrossOtherColorIndex(int, int) { return 0; }
int CBadukCalcEngine::IsAllSameColorHouseOverFour(int, int, int) { return 0; }
int CBadukCalcEngine::IsOtherColorPointByDir(int, int, int) { return 0; }
int CBadukCalcEngine::IsReverseSideHoguPoint(int, int, int) { return 0; }
int CBadukCalcEngine::IsSideSSangLipPoint(int, int, int*, int*) { return 0; }
int CBadukCalcEngine::IsSafeSameColorPoint(int, int) { return 0; }
int CBadukCalcEngine::IsOnlyColorPoint(int, int) { return 0; }
int CBadukCalcEngine::IsCrossPreYangDansuPoint(int, int) { return CALC_NONE; }
int CBadukCalcEngine::IsPerfectSameColorPoint(int, int) { return 0; }
int CBadukCalcEngine::GetRoundSideStoneIndexByDouble(int, int) { return CALC_NONE; }
int CBadukCalcEngine::GetRoundSideStoneIndexByDoubleSub(int, int) { return 0; }
int CBadukCalcEngine::GetRoundSideStoneIndex(int, int) { return CALC_NONE; }
