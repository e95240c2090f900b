#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::GetAbleDeathShapeAndDeathCountByTarget(int, int, int, int*, int*, int*, int*, int*, int*, int*, int*, int*) { return 0; }
void CBadukCalcEngine::CheckFourDeathMask4(int, int, int, int) {}
int CBadukCalcEngine::GetDeathMaskGroupCount() { return 0; }
void CBadukCalcEngine::CheckFourDeadMaskSub1(int) {}
void CBadukCalcEngine::GetDeathMask1SeperateCountSelfCall(int, int) {}
