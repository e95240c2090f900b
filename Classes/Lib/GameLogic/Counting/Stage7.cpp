#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CalcProcess7() {}
void CBadukCalcEngine::CheckProcessYangBig(int) {}
void CBadukCalcEngine::ProcessOkJipHwal() {}
int CBadukCalcEngine::FinalBigGroupDeathProcessByLinkGroup2(int) { return 0; }
