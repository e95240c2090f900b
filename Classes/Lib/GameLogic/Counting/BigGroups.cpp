/*
 * Defines engine members that leave every cluster record as it is: five have empty bodies, and two
 * return a fixed value whatever index they get.
 */
#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::FinalBigGroupDeathProcessAll() {}
void CBadukCalcEngine::FinalBigGroupDeathProcessLinkGroup(int) {}
void CBadukCalcEngine::FinalBigGroupDeathProcessCrossGroup(int) {}
int CBadukCalcEngine::FinalBigGroupDeathProcessByLinkGroup(int) { return 0; }
void CBadukCalcEngine::CheckAllInsideBigGroup(int) {}
// The result is 0xffff, which counts as true in a plain condition, so compare it with CALC_NONE.
int CBadukCalcEngine::GetMatchLinkGroup(int) { return CALC_NONE; }
void CBadukCalcEngine::SearchDoubleInsideGroupProcess(int) {}
