#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::GroupLinkHorceRunSub(int, int) {}
int CBadukCalcEngine::IsEmptyHorceRunCheck(int, int, int) { return 0; }
int CBadukCalcEngine::IsAbleEmptyHorceRunCheck(int, int, int) { return 0; }
int CBadukCalcEngine::IsAbleEmptyDoubleHorceElepantRunCheck(int, int, int) { return 0; }
int CBadukCalcEngine::IsDeathStoneElepantRunCheck(int, int, int) { return 0; }
int CBadukCalcEngine::IsEmptyHorceRunPreCheck(int, int) { return 0; }
