#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::ResearchAbleEmptyHouseGroupAll() {}
void CBadukCalcEngine::ResearchAbleEmptyHouseGroup(int) {}
void CBadukCalcEngine::ResearchAbleDeathHouseGroup(int) {}
void CBadukCalcEngine::ReviveAbleEmptyGroup(int) {}
void CBadukCalcEngine::CheckTwoPointHouseDisable(int) {}
int CBadukCalcEngine::ResearchAbleEmptyRoundSearch(int, int) { return 0; }
int CBadukCalcEngine::GetAntiDirCheck(int, int, int) { return 0; }
int CBadukCalcEngine::ResearchAbleEmptyRoundSearchColor(int, int, int) { return 0; }
int CBadukCalcEngine::IsAllSameColorPointByCross(int, int, int) { return 0; }
int CBadukCalcEngine::ResearchAbleEmptyCenterByPreDansu(int, int) { return 0; }
int CBadukCalcEngine::IsSideCornerAbleToEmpty(int, int) { return 0; }
int CBadukCalcEngine::IsCrossEmtpyAndSideOtherStone(int, int) { return 0; }
int CBadukCalcEngine::IsCrossEmtpyAndSideOtherStoneSub(int, int) { return 0; }
int CBadukCalcEngine::IsSidePreAddDansuInputPoint(int, int) { return 0; }
int CBadukCalcEngine::ResearchAbleEmptyRoundStoneContact(int, int) { return 0; }
int CBadukCalcEngine::IsCrossStoneEnableGroup(int, int) { return 0; }
int CBadukCalcEngine::IsAllSameColorPointBySide(int, int, int) { return 0; }
int CBadukCalcEngine::IsAllSameColorPointByCorner(int, int, int) { return 0; }
