#pragma once

#ifdef BEFORE_RESULT
#error "result/ comes later in a count than the folder that includes this"
#endif

#include "GameLogic/Counting/races/Races.h"

// Stages 8 to 10: the map, neutral points, the answer for the caller
class CCalcResult : public CCalcRaces {
public:
    // The final map (FinalMap.cpp)
    void CalcProcess8();
    void MakeFinalStoneMap();
    void MinimumStoneToReviveAll();
    void CheckFourDirByTotalArea(int p, int colour);
    void FinalCheckAllEmptyBlock();
    void FinalCheckEmptyBlock(int p);
    void CheckFourDeathMask6(int p);

    // Neutral points (Neutral.cpp)
    void CalcProcess9();
    void CheckAllNewtralInfo();
    void TransferAllNewtralPoint();
    int IsSideNewtralPoint(int p, bool withDiagonals);
    void TransferBigHouseNewtral();
    void TransferPaeStoneNewtral();
    int IsOneDeathPaeStone(int p, int colour);
    void NewtralSidePoint(int p);
    void ExpandReviveDeathStone(int p, int code);
    void CheckReviveDeathStone(int p, int code);
    int GetCheckReviveNewtralPoint(int c);  // c may be 0xffff
    int GetRoundCheckNewtral(int p, int* out);
    void ReviveCheckFlagStone(int c);  // c may be 0xffff
    void NewtralCheckAllPoint(int p, int c);

    // False eyes inside territory (TerritoryFalseEyes.cpp)
    void SearchAllOkZip();
    void FillNewtralPoint(int p, int colour);
    void CheckAllOkZipInfo(int c);
    int IsRoundDeadStone(int p);
    int GetSideRoundColor(int p);             // colour
    int GetSideRoundColor2(int p, int edge);  // colour
    int GetRoundColorByStone(int p);          // colour
    int IsXCrossNewtralPoint(int p, int* diagonal);
    int IsDoubleXCrossNewtralPoint(int p, int* colour);
    int GetAXCrossNewtralPoint(int p);
    int IsAcrossNewtralPoint(int p, int* neutral);
    int IsCrossOverOtherCheckPoint(int p, int* colour);

    // The closing checks (LastChecks.cpp)
    void CalcProcess10();
    void LastCheckDiferent();
    void CheckAllCornerHouse();
    int GetRoundCheckByDeadStone(int p, int colour, int* out);
    void LastCalcModeCheck();
    void LastCalcModeCheck2();

    // Groups whose verdict the players have reversed (Groups.cpp)
    void TurnMarkedGroups();

    // Small groups are played out (ReadOut.cpp)
    void ReadOutGroups();

    // Stones that the first move captures or saves (FirstMoves.cpp)
    int MarkStonesAtStake();  // stones

    // The result for the caller (Result.cpp)
    // 0 for a null map, otherwise 1
    int GetLastData(int countMode, uint8_t* map, int* out1, int* out2, int* out3, int* out4, bool transposed);
    void SaveProcessData();
    void SetResultCode(int p, int code);
    bool IsGyegaStatus(int size, int limit, int* count, uint8_t* map, int scoreOffset, bool transposed);
    int IsGyegaStatusCount();
    void MarkUnsettled(int p);
    int CheckRoundPosEmptyArea(int p);
    int CheckRoundPosNewtralArea(int p);  // marks made
    int IsCheckCriticalBattle(int scoreOffset);
    int IsPaePointByBattle();
};

// Stones whose life the players have changed by hand: column and row from 0
extern int g_ChangePointArray[500][2];
extern int g_ChangePointCount;
extern bool g_bHandOverFlag;  // counts take the marked stones into account
extern int g_nHandOverLine;
