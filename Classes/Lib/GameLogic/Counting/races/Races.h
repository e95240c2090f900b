#pragma once

#ifdef BEFORE_RACES
#error "races/ comes later in a count than the folder that includes this"
#endif

#include "GameLogic/Counting/life/Life.h"

// Stage 6, clusters against each other: capturing races, seki; stage 7: the second look
class CCalcRaces : public CCalcLife {
public:
    // The order of stage 6 (Stage.cpp)
    void CalcProcess6();

    // Capturing races: values and pre-check (RaceValues.cpp)
    void PreCheckAllHouseNumBattler(int a);
    int IsHouseBattleGroupByCrossSub(int a, int b);
    void PreProcessHouseNumBattle(int a, int b);
    int CalcHouseBattleValue(int a, int b, RACE_INFO* race);
    int HasFilledJoint(int x);

    // Capturing races: who races whom, and what follows (Races.cpp)
    void CheckAllHouseNumBattler(int a);
    static int LinkGroupCompare(const void* a, const void* b);
    int IsThisGroupOtherSelfDeadStatus(int a, int t);  // 0, 1, 2
    int IsSelfPointMatchByAnotherTargetGroup(int a, int t);
    void ProcessOneHouseDeadProcessByTargetHouseBattle(int loser, int winner);
    void ProcessSameHouseDeadProcess(int a, int b);

    // Capturing races: who wins (RaceVerdict.cpp)
    void ProcessHouseNumBattle(int a, int b);

    // Seki: the passes, pairs that cannot stand in seki (Seki.cpp)
    void SearchAllProcessBig();
    void CheckAllProcessBig(int c);
    int HasDeadLink(int a, int except);
    int IsEyeAtariOf(int x, int y);
    void FinalProcessBig(int a, int b, bool force);

    // Seki: the liberties compared (SekiCounts.cpp)
    // SEKI_NEXT_LINK, SEKI_PASS or SEKI_END
    int CheckProcessBigCount(int c, int t, SEKI_COUNT_INFO* s);
    int CountCommonSelfPoints(int a, int b);
    int IsLinkedSingle(int a, int b);
    int CountEdgeOkZip(int a, int b);
    int IsCornerSquare(int x);
    int CanOutlastEye(int a, int b, int shared, int onlyA, int onlyB);

    // Seki: the verdict (SekiVerdict.cpp)
    int CheckProcessBigVerdict(int c, int t, SEKI_COUNT_INFO* s);  // SEKI_NEXT_LINK or SEKI_END
    int SharesAllSelfPoints(int c, int t);

    // Decisions about several clusters together (BigGroups.cpp)
    void KillSeki(int c);
    void FinalBigGroupDeathProcessAll();
    void FinalBigGroupDeathProcessLinkGroup(int a);
    void FinalBigGroupDeathProcessCrossGroup(int a);
    int FinalBigGroupDeathProcessByLinkGroup(int a);
    void CheckAllInsideBigGroup(int b);
    int GetMatchLinkGroup(int a);  // cluster
    void SearchDoubleInsideGroupProcess(int b);
    int CanConnectOrMakeEye(int c);

    // Clusters with an open eye space (OpenHouses.cpp)
    void FinalProcessByOpenHouseAll();
    void FinalProcessByOpenHouse(int a);
    int IsAbleEmptyOutBoundaryArea(int a, int p);

    // Life by false eyes, double seki (SecondLook.cpp)
    void CalcProcess7();
    void CheckProcessYangBig(int a);
    int FinalBigGroupDeathProcessByLinkGroup2(int a);
    void ProcessOkJipHwal();

    // Two clusters side by side (PairTests.cpp)
    int IsCrossSeperateGroupByTargetStone(int a, int b);
    int GetSelfDeadContinueExceptGroup(int a, int b);                       // a number of steps
    int GetGroupIndexMinimumOtherHouseBattle(int a, int b, int limit);      // cluster
    int GetGroupIndexMinimumOtherHouseBattleSub1(int c, int a, int limit);  // cluster
    int GetOutSideOkZipByTwoGroup(int a, int b);
    int GetSelfDeadPointByExceptTargetGroup(int a, int b);
    int GetSelfDeadExpandPointCountByTwoGroup(int a, int b);
    int GetSelfDeadExpandPointCount(int a, int b);
    int IsThisGroupGetInsideAndSelfDead(int a, int b, int* inside);
    int GetMatchPointAttachOkzipMakeIndex(int a, int b);  // reads m_CheckMask[LIBERTY_OWNERS]
    int IsEdgeStoneCrossGroup(int a, int b);
    void GetSelfRecommandPointByOtherBigGroup(int a, int t, int* shared, int* onlyA, int* onlyOther);
    int CheckAllRoundPointIsOtherSelfDeath(int a, int b);

    // Two clusters and the false eyes between them (PairFalseEyes.cpp)
    int GetOkZipBehindSelfPoints(int x, int atariSize);
    int GetOkZipCountExceptTargetGroup(int x, int y);
    int GetOkZipCountIncludeTargetGroup(int x, int y, int k);
    int GetOkZipCountByTargetGroupAndCheckSelfDead(int x, int y, int* strong, int* rest);
    int GetOkZipCountByTargetGroupGetInfo(int x, int y, int* p);
    int GetSideBySideOkZipCount(int x, int y);
    int IfFillMatchPointDansuOkzipCount(int x, int y);
    int GetEmptyAttachSideAndOtherGroup(int x);
    int IsThisGroupIfLive(int x, bool cornerRule);
    int IsThisGroupDeadByOkzipHwal(int x, int y);
    int IsInsideEmptyTypeReattackShape(int x);
    int IsMakeOneHouseByInputEmptyPointSub(int x, int p);

    // Two clusters and those around them (PairCrossings.cpp)
    int CountOpenLinks(int x, int except);
    int CheckBigProcessEnableByTwoGroup(int x, int y);
    int IsMatchingGroupByCrossSub(int x, int y);
    int IsCrossLinked(int c, int k);
    int HasSameSelfPoints(int a, int b);
    int IsMatchingGroupByCrossMain(int x, int y, int except, int length);
    int IsMatchingGroupByCrossSub2(int x, int b, int z, int except, int depth);  // chain length
    int IsCrossGroupByThisGroupSelfCall(int x, int target, int from, int depth);
};
