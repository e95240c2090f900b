#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::IsPerfactHouseByOne(int, int*) { return 0; }
int CBadukCalcEngine::IsPerfactHouseByOneSub(int, int*, int*, int*, int*, int*, int*, int*) { return 0; }
int CBadukCalcEngine::IsDeadPerfactHouseByOne(int, int, int, int, int, int, int, int) { return 0; }
int CBadukCalcEngine::GetEmptyAreaShapeByThisGroup(int) { return 0; }
int CBadukCalcEngine::IsAllCrossCheckSafety(int, int) { return 0; }
int CBadukCalcEngine::GetAbleEmptyRoundEmptySub(int, int) { return 0; }
int CBadukCalcEngine::CheckMakingDansuIsOtherChocChocPoint(int) { return 0; }
int CBadukCalcEngine::IsDeathStoneLinkable(int) { return 0; }
int CBadukCalcEngine::IsOutsideAddPointAddIsDieShape(int) { return 0; }
int CBadukCalcEngine::IsOpenHouseAddPointIsLinkableAbleEmpty(int) { return 0; }
int CBadukCalcEngine::IsOpenHouseAddPointIsLinkableAbleEmptySub(int, int) { return 0; }
void CBadukCalcEngine::DeleteOpenHouseAddPointBySide(int) {}
