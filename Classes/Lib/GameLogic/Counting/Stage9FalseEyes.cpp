/*
 * Constant results for the engine's queries about points and the stones around them. Every int
 * method returns 0 without looking at the board, and the two void methods leave the engine's state
 * alone.
 */
#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::SearchAllOkZip() {}
void CBadukCalcEngine::CheckAllOkZipInfo(int) {}
int CBadukCalcEngine::IsRoundDeadStone(int) { return 0; }
int CBadukCalcEngine::GetSideRoundColor(int) { return 0; }
int CBadukCalcEngine::GetSideRoundColor2(int, int) { return 0; }
int CBadukCalcEngine::GetRoundColorByStone(int) { return 0; }
// The int behind the pointer keeps the caller's value, here and in the queries below that take
// one.
int CBadukCalcEngine::IsXCrossNewtralPoint(int, int*) { return 0; }
int CBadukCalcEngine::IsDoubleXCrossNewtralPoint(int, int*) { return 0; }
int CBadukCalcEngine::GetAXCrossNewtralPoint(int) { return 0; }
int CBadukCalcEngine::IsAcrossNewtralPoint(int, int*) { return 0; }
int CBadukCalcEngine::IsCrossOverOtherCheckPoint(int, int*) { return 0; }
