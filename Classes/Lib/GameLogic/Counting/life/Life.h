#pragma once

#ifdef BEFORE_LIFE
#error "life/ comes later in a count than the folder that includes this"
#endif

#include "GameLogic/Counting/shapes/Shapes.h"

// Stage 6, each cluster for itself: life and death, liberties in a race
class CCalcLife : public CCalcShapes {
public:
    // Verdicts looked at again after races and sekis (Corrections.cpp)
    int HasWeakInsideGroup(int c);
    void CheckFalseLife(int c);
    void ReviveInOpenGame(int c);
    void InsideDeathCheck(int c);
    int IsSeperateGroupByOtherGroupStone(int c);

    // Is a cluster dead? (Death.cpp)
    void ConfirmDeathDolMuriFlag(int c);
    int SettleByShape(int c, int t);  // answer of SetDeathFlagByShapeByTarget

    // Points that would make an eye (MakeEyes.cpp)
    void GetMakeHousePoint(int c);
    int CheckSameColorPointHouse(int c, int p, int* makePoint);
    int IsAbleEmptyPointSide(int c, int p);
    int IsMakeHousePointEnable(int p);
    int GetMakeHousePointCountByOne(int c);
    int IsRoundAllSameColorCrossCount(int c, int except, int p, int colour);
    int IsMakeHouseUnMatchAbleDeathPoint(int c);
    int IsDansuChocChocPointMatch(int c);
    int IsAddDansuMatchMakeDansuPoint(int c);
    int IsAbleEmptyGetSideCornerPoint(int c);
    int CheckRoundIsLinkableEmpty(int c, int p);
    int IsThisEmptyTouchLiveGroup(int c, int p);

    // Eye space looked at again (EyeSpaceResearch.cpp)
    void ResearchAbleEmptyHouseGroupAll();
    void ResearchAbleEmptyHouseGroup(int c);
    void ResearchAbleDeathHouseGroup(int c);
    void ReviveAbleEmptyGroup(int c);
    void CheckTwoPointHouseDisable(int c);
    int ResearchAbleEmptyRoundSearch(int c, int p);
    int GetAntiDirCheck(int c, int p, int direction);               // direction 0 to 3
    int ResearchAbleEmptyRoundSearchColor(int c, int p, int mode);  // mode 1 or 2
    int IsAllSameColorPointByCross(int c, int p, int colour);
    int ResearchAbleEmptyCenterByPreDansu(int c, int p);
    int IsSideCornerAbleToEmpty(int c, int p);
    int IsCrossEmtpyAndSideOtherStone(int c, int p);
    int IsCrossEmtpyAndSideOtherStoneSub(int c, int p);
    int IsSidePreAddDansuInputPoint(int p, int colour);
    int ResearchAbleEmptyRoundStoneContact(int c, int p);
    int IsCrossStoneEnableGroup(int c, int p);
    int IsAllSameColorPointBySide(int c, int p, int colour);
    int IsAllSameColorPointByCorner(int c, int p, int colour);

    // Stones that hang together across empty points (StoneGroups.cpp)
    void CheckCrossAndEmptyGroup(int c);
    int AddCurStoneToStoneGroup(int c, const uint8_t* points, const STONE_GROUP_STEP& step);
    int CheckFourDirMask5(int c, int p, int eyes);
    int CheckFourDirMask6(int c, int p, int* to);
    int GetNextLinkFlagByIndex(int c, int entry);
    int GetMatchPointTwoGroupStoneCross(const uint8_t* a, const uint8_t* b);  // point

    // Liberties in a race, false eyes filled, shared eyes (RaceCounts.cpp)
    void CheckGroupSuSangJunCount(int c);
    CHAIN_LIBERTY_INFO GetChainLiberties(int c);
    int GetDoubleDeadPointCount(int c);
    int GetEmptyInsertOtherStoneDansuPoint(int c);
    int GetDoubleAbleEmptyIsOtherGroupCrossPoint(int c);
    void FillNonHouseByColor(int c);
    int GetOkZipTargetGroup(int c, int p, int targets[4]);  // 0 to 4
};
