#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::IsOkZipPoint(int, int, bool, int*, bool, bool) { return 0; }
int CBadukCalcEngine::ExapndOkZipCheckPointOneCross(int, int, int) { return 0; }
int CBadukCalcEngine::ExpandOkZipCheckPoint(int, int, int) { return 0; }
int CBadukCalcEngine::GetGroupIndexByStoneAreaExceptGroup(int, int) { return CALC_NONE; }
int CBadukCalcEngine::IsSideDoublePointOkzip(int, int, int) { return 0; }
int CBadukCalcEngine::GetRoundEmtpyResult(int, int) { return 0; }
int CBadukCalcEngine::IsSideDeathStoneFirst(int) { return 0; }
void CBadukCalcEngine::CheckAllInsideOkZipIndex(int) {}
void CBadukCalcEngine::CheckAllReadyOkzipByOutSideGroup(int) {}
int CBadukCalcEngine::GetOkZipTargetGroupAndArray(int, int, int*, int*) { return 0; }
