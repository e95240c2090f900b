#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::GetLastData(int, uint8_t*, int*, int*, int*, int*, bool) { return 0; }
void CBadukCalcEngine::SaveProcessData() {}
bool CBadukCalcEngine::IsGyegaStatus(int, int, int*, uint8_t*, int, bool) { return false; }
int CBadukCalcEngine::IsGyegaStatusCount() { return 0; }
int CBadukCalcEngine::CheckRoundPosEmptyArea(int) { return 0; }
int CBadukCalcEngine::CheckRoundPosNewtralArea(int) { return 0; }
int CBadukCalcEngine::IsCheckCriticalBattle(int) { return 0; }
int CBadukCalcEngine::IsPaePointByBattle() { return 0; }
