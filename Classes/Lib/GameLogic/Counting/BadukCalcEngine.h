#pragma once

#ifdef BEFORE_ENGINE
#error "the rooms of a count know only those before them"
#endif

#include "GameLogic/Counting/result/Result.h"

// Decides at the end of a game which stones are dead, where a seki stands, which points are neutral and whose the rest
// is. Give it a board, call Process, then read the result. It works in nine stages: the first settles small captures on
// a working copy of the board, the next ones gather clusters and their eyes, the sixth and seventh decide which
// clusters are dead, the last two write the map. The position given to it is never changed.
//
// Each room of this folder declares what it adds, on top of the room before it.
class CBadukCalcEngine : public CCalcResult {
public:
    void ResetAll();  // clears what the run before has found
    int SetBadukPanInfo(BADUK_INFO* board);
    int Process(int size, bool finalMode);  // 1; -1 size outside 9 to 19, -2 even size
    void ProcessReady(int size);
    void CalcProcess1();
};
