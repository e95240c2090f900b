#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CheckOneLineTwoStoneSelfFill(int) {}
int CBadukCalcEngine::IsCheckOneLineTwoStonePos(int, int, int, int*, int, int*, int*) { return 0; }
void CBadukCalcEngine::FillOutSideOkZipIndex(int) {}
int CBadukCalcEngine::GetOkZipCountByTargetGroup(int, int) { return 0; }
void CBadukCalcEngine::CheckFillSelfDeadLastPoint(int) {}
