#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::PreCheckYangDansu() {}
void CBadukCalcEngine::DansuAndMakeOnePoint() {}
void CBadukCalcEngine::PreCheckCrossPointByDansu() {}
void CBadukCalcEngine::CheckAllSideOnePointByShape() {}
int CBadukCalcEngine::IsOnePointShapeCorrect(int, int*) { return 0; }
