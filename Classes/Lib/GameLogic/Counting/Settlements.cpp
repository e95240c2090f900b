#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::ProcessOneHouseDeadProcessByForceInside(int, int, bool, bool) {}
void CBadukCalcEngine::ProcessOneHouseDeadProcessByForce(int, int) {}
void CBadukCalcEngine::FinalProcessBigByInside(int, int) {}
int CBadukCalcEngine::IsLinkedGroupDoubleCrossSub(int, int) { return 0; }
int CBadukCalcEngine::IsCrossLinkedGroupGetDoubleCrossPointSubCheck(int, int, int) { return 0; }
int CBadukCalcEngine::IsMakeHousePointThisGroupLink(int, int) { return 0; }
int CBadukCalcEngine::IsJumpPoint(int, int) { return 0; }
int CBadukCalcEngine::GetInsideOkZipCountExceptSelfLast(int, int) { return 0; }
int CBadukCalcEngine::GetSelfDeadPointByExceptTargetGroupWithDouble(int, int) { return 0; }
int CBadukCalcEngine::GetDoubleEdgeAttachGroup(int) { return 0; }
int CBadukCalcEngine::CheckDeadPointSideBySideSub(int, int) { return 0; }
void CBadukCalcEngine::GetSelfRecommandPointByTwoGroup(int, int, int*, int*, int*, int*, int*) {}
int CBadukCalcEngine::IsDeadGroupLink(int, int, bool) { return 0; }
int CBadukCalcEngine::IsSameDeadGroupLink(int, int) { return 0; }
