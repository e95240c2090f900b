#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CalcProcess8() {}
void CBadukCalcEngine::MakeFinalStoneMap() {}
void CBadukCalcEngine::MinimumStoneToReviveAll() {}
void CBadukCalcEngine::CheckFourDirByTotalArea(int, int) {}
void CBadukCalcEngine::FinalCheckAllEmptyBlock() {}
void CBadukCalcEngine::FinalCheckEmptyBlock(int) {}
void CBadukCalcEngine::CheckFourDeathMask6(int) {}
