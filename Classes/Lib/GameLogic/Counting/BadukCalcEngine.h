#pragma once

#ifdef BEFORE_ENGINE
#error "the folders of a count know only those before them"
#endif

#include "GameLogic/Counting/BadukCalcOrientation.h"
#include "GameLogic/Counting/result/Result.h"

// Decides at the end of a game which stones are dead, where a seki stands, which points are neutral and whose the rest
// is. Give it a board, call Process, then read the result. It works in ten stages: the first settles small captures on
// a working copy of the board, the next ones gather clusters and their eyes, the sixth and seventh decide which
// clusters are dead, the last three write the map. The position is given back as it was.
//
// The result does not depend on how the board lies or on which colour is whose (BadukCalcOrientation.h). The clusters
// do: they are left as the last look found them, unless m_bOneLook is set.
//
// Each folder here declares what it adds, on top of the one before it.
class CBadukCalcEngine : public CCalcResult {
public:
    void ResetAll();  // clears what the run before has found
    int SetBadukPanInfo(BADUK_INFO* board);
    // finalMode estimates a game that is still going on. 1; -1 size outside 9 to 19, -2 even size
    int Process(int size, bool finalMode);
    void ProcessReady(int size);
    void CalcProcess1();
};
