#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::GetOkZipCountExceptTargetGroup(int, int) { return 0; }
int CBadukCalcEngine::GetOkZipCountIncludeTargetGroup(int, int, int) { return 0; }
int CBadukCalcEngine::GetOkZipCountByTargetGroupAndCheckSelfDead(int, int, int*, int*) { return 0; }
int CBadukCalcEngine::GetOkZipCountByTargetGroupGetInfo(int, int, int*) { return 0; }
int CBadukCalcEngine::GetSideBySideOkZipCount(int, int) { return 0; }
int CBadukCalcEngine::IfFillMatchPointDansuOkzipCount(int, int) { return 0; }
int CBadukCalcEngine::GetEmptyAttachSideAndOtherGroup(int) { return 0; }
int CBadukCalcEngine::IsThisGroupIfLive(int, bool) { return 0; }
int CBadukCalcEngine::IsThisGroupDeadByOkzipHwal(int, int) { return 0; }
int CBadukCalcEngine::IsInsideEmptyTypeReattackShape(int) { return 0; }
int CBadukCalcEngine::IsMakeOneHouseByInputEmptyPointSub(int, int) { return 0; }
int CBadukCalcEngine::CheckBigProcessEnableByTwoGroup(int, int) { return 0; }
int CBadukCalcEngine::IsMatchingGroupByCrossMain(int, int, int, int) { return 0; }
int CBadukCalcEngine::IsMatchingGroupByCrossSub(int, int) { return 0; }
int CBadukCalcEngine::IsMatchingGroupByCrossSub2(int, int, int, int, int, int) { return 0; }
int CBadukCalcEngine::IsCrossGroupByThisGroupSelfCall(int, int, int, int) { return 0; }
int CBadukCalcEngine::IntegerCompare(const void*, const void*) { return 0; }
