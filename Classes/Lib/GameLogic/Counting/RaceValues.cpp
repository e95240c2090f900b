#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::PreCheckAllHouseNumBattler(int) {}
int CBadukCalcEngine::IsHouseBattleGroupByCrossSub(int, int) { return 0; }
void CBadukCalcEngine::PreProcessHouseNumBattle(int, int) {}
