/*
 * Gives the engine's make-house queries constant answers. Each int method returns 0 whatever
 * point, cluster or colour it is asked about, and GetMakeHousePoint leaves the engine's state as
 * it was. Nothing here reads the board, so these calls may come in any order.
 */
#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::GetMakeHousePoint(int) {}
// The pointer arguments are not written, so a caller that reads them afterwards finds its own
// values.
int CBadukCalcEngine::CheckSameColorPointHouse(int, int, int*, int*, int*) { return 0; }
int CBadukCalcEngine::IsAbleEmptyPointSide(int, int) { return 0; }
int CBadukCalcEngine::GetRoundEmptyCount(int, int, int) { return 0; }
int CBadukCalcEngine::IsMakeHousePointEnable(int, int, int, int) { return 0; }
int CBadukCalcEngine::GetMakeHousePointCountByOne(int) { return 0; }
int CBadukCalcEngine::IsRoundAllSameColorCrossCount(int, int, int, int) { return 0; }
int CBadukCalcEngine::IsMakeHouseUnMatchAbleDeathPoint(int) { return 0; }
int CBadukCalcEngine::IsDansuChocChocPointMatch(int) { return 0; }
int CBadukCalcEngine::IsAddDansuMatchMakeDansuPoint(int) { return 0; }
int CBadukCalcEngine::IsAbleEmptyGetSideCornerPoint(int) { return 0; }
int CBadukCalcEngine::CheckRoundIsLinkableEmpty(int, int) { return 0; }
int CBadukCalcEngine::IsThisEmptyTouchLiveGroup(int, int) { return 0; }
