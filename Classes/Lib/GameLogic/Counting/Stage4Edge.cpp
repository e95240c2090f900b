#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CheckAllHoGuPoint(int) {}
int CBadukCalcEngine::IsCheckHoGuPoint(int, int, int, int*) { return 0; }
int CBadukCalcEngine::IsCheckHoGuPointOnlyByReal(int, int) { return 0; }
int CBadukCalcEngine::GetCountRoundSameColorEmpty(int, int, int) { return 0; }
int CBadukCalcEngine::GetAllSameColorPointByCount(int, int) { return 0; }
int CBadukCalcEngine::IsOtherGroupAttachByCrossCheck(int, int, bool) { return 0; }
int CBadukCalcEngine::ChangeAllRoundEmptyByThisGroup(int) { return 0; }
