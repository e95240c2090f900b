#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::SearchAllProcessBig() {}
void CBadukCalcEngine::CheckAllProcessBig(int) {}
void CBadukCalcEngine::FinalProcessBig(int, int, bool) {}
