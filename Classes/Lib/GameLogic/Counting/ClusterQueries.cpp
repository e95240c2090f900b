/*
 * Answers questions about clusters and points with constants. No body reads its arguments or the
 * engine's state, so the calls depend on no order and leave no trace. The two lookups that can say
 * "no cluster" return CALC_NONE, the others 0, which a condition takes as false and a sum as
 * nothing to add.
 */
#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::ClearCheckMask() {}
// CALC_NONE is 0xffff, the mark the records use for no cluster. It lies far beyond CALC_GROUP_MAX
// (24), so test for it before using the result as an index.
int CBadukCalcEngine::GetLinkGroupByStone(int, int) { return CALC_NONE; }
int CBadukCalcEngine::GetGroupIndexByStoneArea(int) { return CALC_NONE; }
int CBadukCalcEngine::GetLinkListIndex(int, int) { return 0; }
int CBadukCalcEngine::IsInsideGroupByThisGroup(int, int) { return 0; }
int CBadukCalcEngine::GetMakingDansuPointCountByGroup(int) { return 0; }
int CBadukCalcEngine::GetSelfDeadPointByTwoGroup(int, int, bool) { return 0; }
int CBadukCalcEngine::GetSelfDeadMatchPointByTwoGroup(int, int) { return 0; }
int CBadukCalcEngine::GetChocChocCountByTwoGroup(int, int) { return 0; }
int CBadukCalcEngine::GetSideChocChocPointCount(int) { return 0; }
int CBadukCalcEngine::GetMultiDansuPointCountTargetGroup(int, int) { return 0; }
int CBadukCalcEngine::GetAttackYundansuPoint(int) { return 0; }
int CBadukCalcEngine::GetPaeCountByTwoGroup(int, int) { return 0; }
int CBadukCalcEngine::GetSideSingleDansuSSangRipPointCountByTwoGroup(int, int) { return 0; }
// The bool makes no difference here: true and false both give 0.
int CBadukCalcEngine::GetNoDeadDansuCountByGroup(int, int, bool) { return 0; }
int CBadukCalcEngine::GetNoDeadDansuCountAbleDeadPointByOtherGroup(int) { return 0; }
int CBadukCalcEngine::GetCrossGroupCountByEmptyPoint(int) { return 0; }
int CBadukCalcEngine::IsRegistOkZipPoint(int, int) { return 0; }
int CBadukCalcEngine::IsNonLinkableStoneGroupCount(int) { return 0; }
int CBadukCalcEngine::IsPrevMakeHousePoint(int, int, int) { return 0; }
int CBadukCalcEngine::IsEmptyListOnlyOne(int) { return 0; }
int CBadukCalcEngine::IsEmptyDeadAttachTwoFace(int) { return 0; }
int CBadukCalcEngine::IsNotSideAttachGroup(int) { return 0; }
int CBadukCalcEngine::GetOutBoundaryCount(int) { return 0; }
int CBadukCalcEngine::IsExpectablePaeOkzipPoint(int, int, int) { return 0; }
int CBadukCalcEngine::IsOkZipPointIsTargetGroupsMatching(int, int, int) { return 0; }
// With a count of 0, a loop that runs up to it is not entered.
int CBadukCalcEngine::GetAbleEmptyListCountByThisGroup(int) { return 0; }
