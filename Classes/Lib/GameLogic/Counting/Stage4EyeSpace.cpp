#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::MakeDolMuriMapInfo1() {}
int CBadukCalcEngine::GetMaxGroupNum(int) { return CALC_NONE; }
void CBadukCalcEngine::MakeDolMuriMapInfo2() {}
void CBadukCalcEngine::MakeDolMuriMapInfo3() {}
void CBadukCalcEngine::CalcProcess4() {}
void CBadukCalcEngine::CheckOneDolMuriByEmpty(int) {}
int CBadukCalcEngine::CheckAllEmptyMask(int) { return 0; }
int CBadukCalcEngine::GetMask2Shape() { return 0; }
int CBadukCalcEngine::IsSideBySideStone(int) { return 0; }
int CBadukCalcEngine::IsRoundAllSameColorAttachOneStone(int, int, int, bool) { return 0; }
void CBadukCalcEngine::AbleEmptyJoinProcess(int) {}
int CBadukCalcEngine::CheckOneDolMuriByEmptyLast(int) { return 0; }
int CBadukCalcEngine::GetEnableEmptyType(int, int, int) { return 0; }
int CBadukCalcEngine::IsSideOtherColorStone(int, int, int) { return 0; }
int CBadukCalcEngine::IsAllSameColorPointByOrigin(int, int) { return 0; }
