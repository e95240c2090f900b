#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::GetShapeEmptyAddStone3() { return 0; }
int CBadukCalcEngine::GetShapeEmptyAddStone4() { return 0; }
int CBadukCalcEngine::GetShapeEmptyAddStone5(int) { return 0; }
int CBadukCalcEngine::GetShapeEmptyAddStone6(int, int*) { return 0; }
int CBadukCalcEngine::GetShapeEmptyAddStone7(int, int*, int*, int*) { return 0; }
int CBadukCalcEngine::GetShapeEmptyAddStone8(int, int*, int*) { return 0; }
int CBadukCalcEngine::GetDeathMask4Shape() { return 0; }
int CBadukCalcEngine::GetDeathMask5Shape(int*) { return 0; }
int CBadukCalcEngine::GetDeathMask6Shape(int*, int*) { return 0; }
int CBadukCalcEngine::GetDeathMask6Shape2(int*, int*) { return 0; }
int CBadukCalcEngine::GetDeathMask7Shape(int*, int*) { return 0; }
int CBadukCalcEngine::IsDeath6Box(int) { return 0; }
int CBadukCalcEngine::IsDeath6BoxCorner(int, int) { return 0; }
