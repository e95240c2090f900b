#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CheckMaskGroupRoundPoint(int) {}
void CBadukCalcEngine::CheckFourDirMask3(int) {}
int CBadukCalcEngine::IsInsideEmptyPoint(int) { return 0; }
int CBadukCalcEngine::GetLinkGroupByEmpty(int, int, int) { return CALC_NONE; }
int CBadukCalcEngine::GetRoundLinkGroupByEmpty(int, int) { return CALC_NONE; }
void CBadukCalcEngine::CheckAllSelfPointType(int) {}
int CBadukCalcEngine::IsAllOnlyColorPoint(int) { return 0; }
int CBadukCalcEngine::IsNotAddInputPointByRound(int, int) { return 0; }
int CBadukCalcEngine::GetSelfPointType(int, int, int*, int*, bool) { return 0; }
void CBadukCalcEngine::CheckContinueProcessSelfPointType(int, int, int, int, int, bool) {}
