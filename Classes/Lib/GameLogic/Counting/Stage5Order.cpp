#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CalcProcess5() {}
void CBadukCalcEngine::CheckAllOpenHouseEdgeProcess() {}
void CBadukCalcEngine::CheckFillSelfDeadLastPointAll() {}
void CBadukCalcEngine::SearchAllEmptyInside() {}
void CBadukCalcEngine::MakeAllVSGroupToPerfectHouse() {}
void CBadukCalcEngine::CheckAllPreCheckAddValuePoint() {}
int CBadukCalcEngine::IsEnableGroupLinkedCrossSearchStone(int, int*) { return 0; }
