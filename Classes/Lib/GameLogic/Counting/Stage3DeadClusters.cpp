#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

int CBadukCalcEngine::SearchRoundFourDir(int, int) { return 0; }
int CBadukCalcEngine::SetReCheckDolMuri(int) { return 0; }
void CBadukCalcEngine::CheckFourDirFlag4(int) {}
void CBadukCalcEngine::AddAndDeleteDolMuri() {}
void CBadukCalcEngine::DeletePrevDolMuriByNew(int) {}
void CBadukCalcEngine::DeleteAllPrevByNext(int) {}
void CBadukCalcEngine::CalcProcess3() {}
int CBadukCalcEngine::ConfirmDeathFlag(int) { return 0; }
int CBadukCalcEngine::GetSideOurColorStone(int, int, int) { return 0; }
int CBadukCalcEngine::GetSideOurColorStoneBySub(int, int, int, int) { return 0; }
int CBadukCalcEngine::GetSideOurColorStoneBySub2(int, int, int, int) { return 0; }
int CBadukCalcEngine::IsAllSelfDeadPointPrevCheck(int) { return 0; }
int CBadukCalcEngine::GetRoundTracePointCount(int) { return 0; }
int CBadukCalcEngine::GetAllRoundEmptyByThisGroup(int) { return 0; }
int CBadukCalcEngine::GetAllRoundEmptyByThisGroupSub(int, int) { return 0; }
