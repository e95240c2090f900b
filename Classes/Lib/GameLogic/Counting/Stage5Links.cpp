#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::MakeAllLinkGroup() {}
void CBadukCalcEngine::SearchAllLinkGroup(int) {}
int CBadukCalcEngine::SearchFourDirLinkGroup(int, int) { return CALC_NONE; }
int CBadukCalcEngine::SearchFourDirLinkGroupByArea(int, int) { return CALC_NONE; }
int CBadukCalcEngine::IsRoundStoneCheck(int, int) { return 0; }
void CBadukCalcEngine::DeleteAllLinkGroupInfo(int) {}
void CBadukCalcEngine::SearchAllCrossLinkGroup(int) {}
int CBadukCalcEngine::SearchFourDirCrossLinkGroup(int, int, int*) { return CALC_NONE; }
int CBadukCalcEngine::SearchFourDirCrossLinkGroupByArea(int, int) { return CALC_NONE; }
int CBadukCalcEngine::IsSameColorOneSideDoubleCrossPoint(int, int) { return 0; }
int CBadukCalcEngine::IsSameColorOneSideDoubleCrossEnableGroup(int, int, int) { return 0; }
