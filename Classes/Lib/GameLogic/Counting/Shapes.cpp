#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::GetShapeType2() { return 0; }
int CBadukCalcEngine::GetShapeType3(int*) { return 0; }
int CBadukCalcEngine::GetShapeType4(int*) { return 0; }
int CBadukCalcEngine::GetShapeType5(int*) { return 0; }
int CBadukCalcEngine::GetShapeType6(int*) { return 0; }
void CBadukCalcEngine::SetReAttackChiJungSu(int*, int) {}
int CBadukCalcEngine::IsOkZipPointPreCheck(int, int, int*) { return 0; }
int CBadukCalcEngine::GetDeathShape2() { return 0; }
int CBadukCalcEngine::GetDeathShape3() { return 0; }
int CBadukCalcEngine::GetDeathShape4() { return 0; }
int CBadukCalcEngine::GetDeathShape5() { return 0; }
int CBadukCalcEngine::GetDeathShape6() { return 0; }
int CBadukCalcEngine::GetDeathShape8() { return 0; }
