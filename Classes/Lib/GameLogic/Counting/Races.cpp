#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CheckAllHouseNumBattler(int) {}
int CBadukCalcEngine::LinkGroupCompare(const void*, const void*) { return 0; }
int CBadukCalcEngine::IsThisGroupOtherSelfDeadStatus(int, int) { return 0; }
int CBadukCalcEngine::IsSelfPointMatchByAnotherTargetGroup(int, int) { return 0; }
void CBadukCalcEngine::ProcessOneHouseDeadProcessByTargetHouseBattle(int, int, bool) {}
void CBadukCalcEngine::ProcessSameHouseDeadProcess(int, int) {}
void CBadukCalcEngine::ProcessHouseNumBattle(int, int) {}
void CBadukCalcEngine::CalcHouseBattleValue(int, int, bool, int*, int*) {}
