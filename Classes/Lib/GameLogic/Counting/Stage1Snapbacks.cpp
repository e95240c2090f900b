#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::PreCheckInReattackProcess() {}
void CBadukCalcEngine::PreReattackProcess() {}
void CBadukCalcEngine::InputRoundEmptyStone(int, int, int) {}
int CBadukCalcEngine::IsCheckDeadReattackShape(int, int, int*) { return 0; }
int CBadukCalcEngine::IsPreCheckCrossPointByDansu(int, int, int*, int*) { return 0; }
