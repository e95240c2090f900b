#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CalcSelfDeadPosAddValue(int) {}
void CBadukCalcEngine::CalcSelfDeadPosAddValueByRealSelf(int) {}
void CBadukCalcEngine::ChangeSidePointValue(int, int) {}
void CBadukCalcEngine::CalcAddRoundEmptyArea(int, int, int) {}
int CBadukCalcEngine::IsSSangLipPoint(int, int, int*, int*) { return 0; }
int CBadukCalcEngine::IsSSangLipPointByReal(int, int, int*, int*) { return 0; }
int CBadukCalcEngine::IsSSangLipPointByAll(int, int, int*, int*) { return 0; }
