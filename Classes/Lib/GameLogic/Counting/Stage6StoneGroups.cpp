#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CheckCrossAndEmptyGroup(int) {}
void CBadukCalcEngine::AddCurStoneToStoneGroup(int, bool, bool, int, int, bool) {}
int CBadukCalcEngine::CheckFourDirMask5(int, int, int*, int) { return CALC_NONE; }
int CBadukCalcEngine::CheckFourDirMask6(int, int, int*, int*) { return CALC_NONE; }
int CBadukCalcEngine::GetNextLinkFlagByIndex(int, int) { return 0; }
int CBadukCalcEngine::GetMatchPointTwoGroupStoneCross(const uint8_t*, const uint8_t*) { return CALC_NONE; }
int CBadukCalcEngine::GetRoundAntiColorOrNetralAreaCount(int, int, int) { return 0; }
int CBadukCalcEngine::GetRoundAntiEmptyColorCount(int, int, int, bool) { return 0; }
int CBadukCalcEngine::GetRoundSameAreaCount(int, int) { return 0; }
