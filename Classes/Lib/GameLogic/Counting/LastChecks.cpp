#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::LastCheckDiferent() {}
int CBadukCalcEngine::GetRoundCheckByDeadStone(int, int, int*) { return 0; }
void CBadukCalcEngine::LastCalcModeCheck() {}
void CBadukCalcEngine::LastCalcModeCheck2() {}
