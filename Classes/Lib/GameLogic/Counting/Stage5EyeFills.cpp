#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::MakeAllDoublePointHouseSub(int) {}
int CBadukCalcEngine::GetAllSameColorPointHouse(int, int) { return 0; }
int CBadukCalcEngine::GetAllSameColorPointHouseSub(int, int, int, int, bool) { return 0; }
void CBadukCalcEngine::MakeAllThreePointHouseSub(int) {}
int CBadukCalcEngine::IsThreePointEmptyEdgeSide(int, int) { return 0; }
int CBadukCalcEngine::CheckEnableThreePointEmptyEdgeSide(int, int, int) { return 0; }
int CBadukCalcEngine::CheckAllSameColorPointMakeHouseSub(int, int, int, int) { return 0; }
int CBadukCalcEngine::GetAllSameColorPointOnlyEnable(int, int) { return 0; }
void CBadukCalcEngine::ConvertAbleEmptyToDisableByDoubleSideOkzip(int) {}
int CBadukCalcEngine::GetThisGroupCuttingPointSub(int, int) { return 0; }
void CBadukCalcEngine::MakeVSGroupToPerfectHouse(int) {}
int CBadukCalcEngine::IsLiveCornerInsideArea(int, int, int*) { return 0; }
int CBadukCalcEngine::GetRoundLinkGroupByEmptyAddCross(int, int) { return CALC_NONE; }
int CBadukCalcEngine::MakeVSGroupToPerfectHouseSub(int, int, int) { return 0; }
int CBadukCalcEngine::IsOkZipPointPreCheckWithGroupIndex(int, int, int, int*) { return 0; }
void CBadukCalcEngine::MakeVSGroupToPerfectHouseReverseExcept(int, int, int) {}
void CBadukCalcEngine::MakeVSGroupToPerfectHouseReverse(int, int) {}
