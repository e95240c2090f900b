#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::IsInsideOkZipByThisGroup(int, int) { return 0; }
int CBadukCalcEngine::IsPreCheckInsideDansuPointSide(int, int) { return 0; }
int CBadukCalcEngine::GetStoneAttachOutSideGroup(int, int, int) { return 0; }
int CBadukCalcEngine::IsEmptyAnotherGroupAttach(int, int, int) { return 0; }
int CBadukCalcEngine::GetPointByTwoPointCross(int, int) { return CALC_NONE; }
int CBadukCalcEngine::IsPerfectSafelyPointSub(int, int) { return 0; }
int CBadukCalcEngine::IsAllSameColorPointByThisGroup(int, int, int) { return 0; }
int CBadukCalcEngine::IsAllSameColorPointByThisGroupSub(int, int, int) { return 0; }
int CBadukCalcEngine::GetManyStoneColor(int) { return 0; }
int CBadukCalcEngine::GetStoneCountColor(int, int) { return 0; }
int CBadukCalcEngine::GetSideOurColorStoneByTotal(int, int, int) { return 0; }
