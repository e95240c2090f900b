#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::GetAddInputStoneCountProcess(int, bool) {}
void CBadukCalcEngine::InsertDansuPointInfo(int, int, int, int, int, int) {}
void CBadukCalcEngine::InsertNoDeadDansuPointInfo(int, int, int, int, int, int, bool) {}
int CBadukCalcEngine::IsMatchChocChocCountByTwoGroup(int, int) { return 0; }
int CBadukCalcEngine::IsAttachPoint(int, int) { return 0; }
int CBadukCalcEngine::IsMultiStoneGroupAndIsHoguPoint(int) { return 0; }
