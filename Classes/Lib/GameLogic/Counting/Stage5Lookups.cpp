#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::GetGroupIndexByRoundSameColor(int, int) { return CALC_NONE; }
int CBadukCalcEngine::GetCrossPointGroupIndex(int, int) { return CALC_NONE; }
int CBadukCalcEngine::GetPaeCheckOtherGroupIndex(int, int) { return CALC_NONE; }
int CBadukCalcEngine::GetGroupIndexByCommonEmptyByCross(int, int) { return CALC_NONE; }
int CBadukCalcEngine::GetRoundEnableGroupByExceptNoCheckFlag(int, int, int) { return CALC_NONE; }
int CBadukCalcEngine::IsOnlyAttachStoneByTwoGroup(int, int, int) { return 0; }
int CBadukCalcEngine::IsTwoStoneAttachByGroup(int, int) { return 0; }
int CBadukCalcEngine::IsRoundOutSideFillPoint(int, int) { return 0; }
int CBadukCalcEngine::IsPerfectSafelyPoint(int, int) { return 0; }
int CBadukCalcEngine::GetNoDeadDansuPointCountByInsideEmpty(int, int) { return 0; }
int CBadukCalcEngine::GetNoDeadDansuCountByThreeGroup(int, int) { return 0; }
void CBadukCalcEngine::IfFillYunDansuProcess(int, int) {}
int CBadukCalcEngine::IsChocChocPointMatchYundansuPoint(int) { return 0; }
