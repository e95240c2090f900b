#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::IsCrossSeperateGroupByTargetStone(int, int) { return 0; }
int CBadukCalcEngine::GetSelfDeadContinueExceptGroup(int, int) { return 0; }
int CBadukCalcEngine::GetGroupIndexMinimumOtherHouseBattle(int, int, int) { return CALC_NONE; }
int CBadukCalcEngine::GetGroupIndexMinimumOtherHouseBattleSub1(int, int, int) { return CALC_NONE; }
int CBadukCalcEngine::GetOutSideOkZipByTwoGroup(int, int) { return 0; }
int CBadukCalcEngine::GetSelfDeadPointByExceptTargetGroup(int, int) { return 0; }
int CBadukCalcEngine::GetSelfDeadExpandPointCountByTwoGroup(int, int) { return 0; }
int CBadukCalcEngine::GetSelfDeadExpandPointCount(int, int) { return 0; }
int CBadukCalcEngine::IsThisGroupGetInsideAndSelfDead(int, int, int*) { return 0; }
int CBadukCalcEngine::GetMatchPointAttachOkzipMakeIndex(int, int, int) { return 0; }
int CBadukCalcEngine::IsEdgeStoneCrossGroup(int, int) { return 0; }
void CBadukCalcEngine::GetSelfRecommandPointByOtherBigGroup(int, int, int*, int*, int*) {}
int CBadukCalcEngine::CheckAllRoundPointIsOtherSelfDeath(int, int) { return 0; }
