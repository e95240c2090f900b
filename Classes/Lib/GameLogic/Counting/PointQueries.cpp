#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::IsAllSameColorPoint(int, int) { return 0; }
int CBadukCalcEngine::IsAllSameColorPoint(int) { return 0; }
int CBadukCalcEngine::IsCheckHoGuPointOnly(int, int) { return 0; }
int CBadukCalcEngine::GetRoundAntiColorCount(int, int, bool) { return 0; }
int CBadukCalcEngine::GetRoundEmptyCount(int) { return 0; }
int CBadukCalcEngine::GetRoundDirAntiColorCountExcept(int, int, int) { return 0; }
int CBadukCalcEngine::IsTwoColorPoint(int) { return 0; }
int CBadukCalcEngine::IsRoundAllSameColor(int, int, int, bool) { return 0; }
int CBadukCalcEngine::IsRoundMakeOnePoint(int, int) { return 0; }
