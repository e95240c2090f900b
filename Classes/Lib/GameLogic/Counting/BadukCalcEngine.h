#pragma once

#ifdef BEFORE_ENGINE
#error "the folders of a count know only those before them"
#endif

#include "GameLogic/Counting/BadukCalcOrientation.h"
#include "GameLogic/Counting/result/Result.h"

// Decides at the end of a game which stones are dead, where a seki stands, which points are neutral, and who owns the
// rest. Give it a board, call Process, then read the result. It works in ten stages: the first settles small captures
// on a working copy of the board, the next ones gather clusters and their eyes, the sixth and seventh decide which
// clusters are dead, the last three write the map. The position that was given is unchanged afterwards.
//
// The result stays the same if the board is turned or the colours are exchanged (BadukCalcOrientation.h). The clusters
// do not: they are those of the last look, which may have seen the board turned. With m_bOneLook the engine looks only
// once, at the board as it lies.
//
// Each folder here declares what it adds, on top of the one before it.
class CBadukCalcEngine : public CCalcResult {
public:
    void ResetAll();  // clears what the run before has found
    int SetBadukPanInfo(BADUK_INFO* board);
    // Returns 1; -1 for a size outside 9 to 19, -2 for an even one. finalMode estimates a game that still goes on.
    int Process(int size, bool finalMode);
    void ProcessReady(int size);
    void CalcProcess1();
};
