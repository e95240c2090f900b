#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::MakeJointGroupAll() {}
void CBadukCalcEngine::MakeJointGroup(int, int, int) {}
int CBadukCalcEngine::GetStoneShapeByThisGroup(int) { return 0; }
int CBadukCalcEngine::GetStoneShapeIsLinable(int) { return 0; }
int CBadukCalcEngine::IsTouchGroupByStone(int, int) { return 0; }
