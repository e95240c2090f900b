#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CalcProcess2() {}
void CBadukCalcEngine::SetCheckCurDolMuri() {}
void CBadukCalcEngine::CheckFourDirFlag1SelfCall(int, int, int) {}
void CBadukCalcEngine::CheckFourDirFlag2(int) {}
int CBadukCalcEngine::IsOtherColorStoneDansuCheck(int) { return 0; }
int CBadukCalcEngine::IsTwoColorStoneAttach(int) { return 0; }
int CBadukCalcEngine::DolMuriCompare(const void*, const void*) { return 0; }
int CBadukCalcEngine::SmallStoneGroupToBigGroupSub(int) { return 0; }
int CBadukCalcEngine::GetBigRoundGroupNum(int, int, int*) { return CALC_NONE; }
int CBadukCalcEngine::GetElepantRunPos(int, int, int*) { return CALC_NONE; }
