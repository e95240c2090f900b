#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CheckAllInsideGroupByOtherOutSide(int, bool) {}
int CBadukCalcEngine::GetAllSelfPointIsInsideGroupAttach(int) { return 0; }
int CBadukCalcEngine::IsThisGroupIsMinRestCountByDirGroup(int) { return 0; }
void CBadukCalcEngine::CheckOutSideAreaPoint(int, int, int) {}
int CBadukCalcEngine::IsOtherColorStoneSide(int, int, int) { return 0; }
int CBadukCalcEngine::IsInsideGroupEmpty(int, int) { return 0; }
int CBadukCalcEngine::IsDansuedPointOtherColorCross(int, int, int) { return 0; }
void CBadukCalcEngine::FillOutSideByInsideGroup(int, int) {}
int CBadukCalcEngine::IsCheckHoGuAndFill(int, int, int*) { return 0; }
int CBadukCalcEngine::IsOkZipCrossRoundByThisGroup(int, int) { return 0; }
void CBadukCalcEngine::ReCheckOneDolMuriByEmpty(int) {}
int CBadukCalcEngine::IsSideDoublePointOkzipBySide(int, int, int) { return 0; }
