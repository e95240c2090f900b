/*
 * Constant results for the engine's race counts: the int methods return 0, the void ones change no
 * state, and what the pointer arguments refer to stays as it was.
 */
#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CheckGroupSuSangJunCount(int) {}
int CBadukCalcEngine::GetDoubleDeadPointCount(int) { return 0; }
int CBadukCalcEngine::GetEmptyInsertOtherStoneDansuPoint(int) { return 0; }
int CBadukCalcEngine::GetDoubleAbleEmptyIsOtherGroupCrossPoint(int) { return 0; }
void CBadukCalcEngine::FillNonHouseByColor(int) {}
int CBadukCalcEngine::GetOkZipTargetGroup(int, int, int*) { return 0; }
int CBadukCalcEngine::GetVSHouseNum(int, int*) { return 0; }
