#pragma once

#ifdef BEFORE_POINTS
#error "points/ comes later in a count than the folder that includes this"
#endif

#include "GameLogic/Counting/queries/Queries.h"

// Stage 1: small captures are settled on the working board; power of the stones
class CCalcPoints : public CCalcQueries {
public:
    int& Power(int p, int colour) {
        return colour == BLACK_STONE ? m_PowerMask[p].m_nBlackPower : m_PowerMask[p].m_nWhitePower;
    }

    // Snapbacks (Snapbacks.cpp)
    void PreCheckInReattackProcess();
    void PreReattackProcess();
    void MarkHandledChain(int p);
    void InputRoundEmptyStone(int p, int except, int colour);
    int IsCheckDeadReattackShape(int a, int b, int* map);
    int IsPreCheckCrossPointByDansu(int p, int colour, int* near, int* far);
    void SetReAttackChiJungSu(int* map, int colour);

    // What a stone on each empty point would put in atari (Ataris.cpp)
    int IsSafeStone(int p, int colour);  // it has two liberties or more
    void PreCheckDansuInfoMake();
    void PreCheckDansuInfoMakeAll();
    void PreCheckDoublePointAfter();
    void PreSelfDeadPosInfoMake(int pass);  // pass 0 or 1

    // Settling stones in atari on the working board (Settling.cpp)
    void PreDansuStoneDelete(int run);  // RUN_CHAINS and so on
    static int DeadStoneCompare(const void* a, const void* b);
    void PlayFill(int p, int colour);
    void MarkFill(int p, int colour);
    void MarkSettled(const DEAD_READY_INFO& record);
    void MarkCaptured(const DEAD_READY_INFO& record);
    bool IsJoinedToFriends(int p, int colour, int stones);

    // Single stones in atari (SingleStones.cpp)
    void SettleStone(const DEAD_READY_INFO& record, int run);

    // What the settlement asks about a point (SettlingQueries.cpp)
    void CheckFourDirStoneMask2SelfCall(int p, int depth);
    int GetLinkedStonePaeCountSub(int p, int colour);
    int IsRoundPreCheckPaeDeadPoint(int p);
    int IsCrossPreCheckPaePointIndex(int p, int colour);
    int IsAllSameColorHouse(int p, int colour, int except);  // except 0xffff for none
    int GetCountCrossMakeHousePoint(int p, int colour);
    void SingleIndexAddProcess(int p, int colour);
    int IsPreSingleDeadReadyInfo(int ignored, int p);
    int GetRoundSameColorStoneCount(int p, int colour, bool withDiagonals);
    int IsOtherCrossOtherColorIndex(int p, int colour);
    int IsAllSameColorHouseOverFour(int p, int colour, int except);
    int IsOtherColorPointByDir(int p, int colour, int except);
    int IsReverseSideHoguPoint(int p, int colour, int from);
    int IsSideSSangLipPoint(int p, int colour, int* ignored, int* joint);
    int IsSafeSameColorPoint(int p, int colour);
    int IsOnlyColorPoint(int p, int colour);
    int IsCrossPreYangDansuPoint(int p, int colour);  // point
    int IsPerfectSameColorPoint(int p, int colour);
    int GetRoundSideStoneIndexByDouble(int p, int colour);  // point
    int GetRoundSideStoneIndexByDoubleSub(int p, int colour);
    int GetRoundSideStoneIndex(int p, int colour);  // point
    void CheckFourDirFlag1SelfCall(int p, int depth, int limit);
    int GetCountRoundSameColorEmpty(int p, int colour, int except);
    int GetAllSameColorPointByCount(int p, int colour);  // -1 with a stone of the other colour

    // Double ataris and pinches (DoubleAtaris.cpp)
    void PreCheckYangDansu();
    void DansuAndMakeOnePoint();
    void PreCheckCrossPointByDansu();

    // Pinched stones on the first line (SideShapes.cpp)
    void CheckAllSideOnePointByShape();
    int IsOnePointShapeCorrect(int p, int* throwIn);

    // Power of the stones, and who owns a point by it (Power.cpp)
    void CheckAllPowerMaskNew();
    void CheckallRoundPowerMaskCross1(int p, int colour);
    void CheckallRoundPowerMaskCross2(int p, int colour);
    void CheckallRoundPowerMaskCross3(int p, int colour);
    void CalcOnePointCrossStoneAddValue(int p);
    int IsCrossLinkStoneIndex(int p);
    int GetRoundColorAreaByCross3(int p);  // colour or NO_COLOR

    // What the stones around a point make of it (PowerPoints.cpp)
    void AddFilledJointPower(int p);
    void CorrectEmptyPointPower(int p);
    void CorrectAtariPairPower(int p);
    void CorrectFirstLinePower(int p);
    void CorrectInnerPower(int p);
    int IsSecondLinePoint(int p);
    int GetRoundSameValuePoint(int p);   // point
    int GetTripleSameColorPoint(int p);  // colour, NO_COLOR or -1
    int IsDoubleCrossPoint(int p);       // colour, none or both
    int GetColorCrossCutterble(int p);   // colour or NO_COLOR
    void CheckCrossPointAddValueBy2Add(int p, int colour);
    int GetEnableStoneColorByExtend(int p, int step, int* distance);  // colour or NO_COLOR
    int GetColorByExtendCheck(int p);                                 // colour or NO_COLOR
    int GetColorSideStoneByCrossCheck(int p);                         // colour or NO_COLOR
    int IsSideDoubleDansuIndex(int p, int colour);                    // point
    int IsOnlyOneColorPoint(int p);
    int GetJumpPointRoundEmptyPosition(int p);
    int GetDoubleRoundEmptyPosition(int p);
    int GetDoubleRoundColorIndex(int p);  // colour
    int GetRoundPowerCount(int p);        // colour or NO_COLOR

    // Power of ataris, bamboo joints (PowerAtaris.cpp)
    void CalcSelfDeadPosAddValue(int p);
    void CalcSelfDeadPosAddValueByRealSelf(int p);
    void ChangeSidePointValue(int p, int colour);
    void CalcAddRoundEmptyArea(int p, int colour, int value);
    int IsSSangLipPoint(int p, int colour, int* count, int* second);
    int IsSSangLipPointByReal(int p, int colour, int* count, int* second);
    int IsSSangLipPointByAll(int p, int colour, int* count, int* second);
};
