/*
 * Answers questions about empty areas and points with 0 in every case, which is false for the
 * tests and zero for the counts. The board and the cluster records are neither read nor changed,
 * so a call has no effect on later ones.
 */
#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::IsEmptyAreaAttachByTwoGroup(int, int) { return 0; }
int CBadukCalcEngine::IsSingleEmptyAreaAttachByTwoGroup(int, int) { return 0; }
int CBadukCalcEngine::IsSideInsideEmpty(int, int) { return 0; }
int CBadukCalcEngine::IsEmptyAreaIndepensibleSub(int, int) { return 0; }
int CBadukCalcEngine::IsEmptyAreaShape3Point(int, int) { return 0; }
int CBadukCalcEngine::IsEmptyAreaNoOtherGroupStoneByCrossSub(int, int, int) { return 0; }
int CBadukCalcEngine::IsRestPointSplit(int) { return 0; }
int CBadukCalcEngine::GetEdgeSideEmptyGroup(int) { return 0; }
int CBadukCalcEngine::GetEmptyCountByThisGroupEdgeSideSub(int, int) { return 0; }
int CBadukCalcEngine::IsGetSelfDead3PointInside(int) { return 0; }
int CBadukCalcEngine::IsCorner3CurvePointDeadShape(int, int) { return 0; }
int CBadukCalcEngine::IsThisEmptyTouchDoubleGroup(int, int, int) { return 0; }
int CBadukCalcEngine::IsThisEmptyTouchOtherGroup(int, int) { return 0; }
int CBadukCalcEngine::IsHoguEmptyAndReattackEmpty(int, int) { return 0; }
int CBadukCalcEngine::IsRoundStoneMatchTargetGroup(int, int) { return 0; }
// Nothing is written through the two pointers, so the variables behind them keep their old values;
// a caller that reads them afterwards has to set them before the call.
int CBadukCalcEngine::GetCountEmptyAreayThisStone(int, int, int*, int*) { return 0; }
