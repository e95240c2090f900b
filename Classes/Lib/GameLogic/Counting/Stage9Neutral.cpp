/*
 * Constant results for the ninth stage of the count and its helpers. The void methods leave
 * stones, clusters and maps as earlier stages left them, and the queries return a fixed value for
 * any argument.
 */
#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CalcProcess9() {}
void CBadukCalcEngine::CheckAllNewtralInfo() {}
void CBadukCalcEngine::TransferAllNewtralPoint() {}
int CBadukCalcEngine::IsSideNewtralPoint(int, bool) { return 0; }
void CBadukCalcEngine::TransferBigHouseNewtral() {}
void CBadukCalcEngine::TransferPaeStoneNewtral() {}
int CBadukCalcEngine::IsOneDeathPaeStone(int, int) { return 0; }
void CBadukCalcEngine::NewtralSidePoint(int) {}
void CBadukCalcEngine::ExpandReviveDeathStone(int, int) {}
void CBadukCalcEngine::CheckReviveDeathStone(int, int) {}
// Returns CALC_NONE, which the cluster code uses for no result, where the other queries here
// return 0.
int CBadukCalcEngine::GetCheckReviveNewtralPoint(int) { return CALC_NONE; }
int CBadukCalcEngine::GetRoundCheckNewtral(int, int*) { return 0; }
void CBadukCalcEngine::ReviveCheckFlagStone(int) {}
void CBadukCalcEngine::NewtralCheckAllPoint(int, int) {}
