#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::PreCheckDansuInfoMake() {}
void CBadukCalcEngine::PreCheckDansuInfoMakeAll() {}
void CBadukCalcEngine::PreCheckDoublePointAfter() {}
void CBadukCalcEngine::PreSelfDeadPosInfoMake(int) {}
