/*
 * Reruns single stages, edits cluster records and places further stones on the working board,
 * using the questions of CCalcClusterStudy and the masks of CCalcPointStudy. Most steps return
 * nothing and leave their result in the object, so their order matters: a later step or question
 * sees what the earlier ones have changed. CBadukCalcStudy derives from this class and adds the
 * notes, scores and final map.
 */
#pragma once

#include "Spare/Counting/ClusterStudy.h"

// What changes the findings or the working board. The position that was given stays as it is.
class CCalcStepStudy : public CCalcClusterStudy {
public:
    // Single steps of the stages, to be run again after a change (steps/Steps.cpp)
    void MakeRoundStoneCountMap();
    void GroupLinkHorceRun();
    int SmallStoneGroupToBigGroup();
    void DeleteSameStoneGroup();
    void DeleteAllPrevDolMuri();
    void CheckAllDolMuriByEmpty();
    void SearchAllHoGuPoint();
    void MakeFirstAreaMapInfo(int c);
    void AllMakeFirstAreaMapInfo();
    void GetAllThisGroupStyle();
    void MakeAllDoublePointHouse();
    void CheckAllAbleEmptyIsSideStone();
    void SearchAllSelfPointType();
    void CheckAllInsideOkZipAll();
    // The flag has no default, so whoever reruns this step must say whether it is meant as in
    // stage 6.
    void SearchAllInsideGroupByOhterOutSide(bool stage6);
    void CheckGroupOutSide(int c);
    void ReverseSideByInsideGroup(int c);
    void CheckAllEmtpyInside(int c);
    void CheckAllEmptyByOneHouse(int c);
    void SearchAllEmptyByOneHouse();
    void PreDeleteAll(int c);
    void CheckAllOneLineTwoStoneSelfFill();
    void FillOutSideOkZipAll();
    void AllFillNonHouseByColor();
    void CheckAllCrossAndEmptyGroup();
    void ReCheckAllSuSangJunCount();
    void ReviveAbleEmptyGroupAll();
    void CheckAllTwoPointHouseDisable();
    void CheckStoneGroupAbleEmptyPointCount(int c);
    int MustRace(int c);
    void PreSearchAllHouseNumBattle();
    void SearchAllHouseNumBattle();
    void SearchAllDoubleInsideGroupProcess();
    void SearchAllInsideBigGroupProcess();
    void KillMatchLinkGroup();
    void ProcessYangBigAll();
    void ReCheckPreYangDansuArea();

    // Changing the record of a cluster by hand; a full list ignores new entries (steps/Edits.cpp)
    void InsertInsideGroupInfo(int c, int inside);
    // The order is the reverse of InsertInsideGroupInfo(). To name cluster 5 as the inside one and
    // 3 as the other, call (5, 3) here and (3, 5) there; both compile either way.
    void InsertInsideGroup(int inside, int c);
    void IfSingleLinkGroupCheck(int c);
    void InsideGroupConvert(int c, int inside);
    // Returns nothing, so a caller is not told when a full list has dropped the entry. If that
    // matters, look the point up afterwards.
    void InsertChocChocPointInfo(int c, int p, int t);
    // Takes no t, although the insertion does: an entry is singled out for removal by cluster and
    // point alone.
    void DeleteChocChocPointInfo(int c, int p);
    void InsertMultiPointInfo(int c, int p, int t);
    void InsertOutSideFillPointInfo(int c, int p);
    void ConvertSelfDeadStoneArray(int c, int i);
    void DisableAllAbleEmpty(int c);
    void ChangeDeadAreaToAbleEmpty(int c, const int* map);
    void ConvertOpenHousePosition(int c);
    void MakeVSGroupToPerfectHouseReverseExcept(int c, int p, int colour);
    void MakeVSGroupToPerfectHouseReverse(int c, int p);
    void ConvertDeleteStoneCount(int c);
    void PreDeleteStoneRePair();

    // Other rules for life and death (steps/Verdicts.cpp)
    void ProcessOneHouseDeadProcess(int c);
    void FinalDeadProcessInsideForceDeadFlagHouse(int c);
    void ReviveGroupByInside(int c, int t);
    void ReviveInsideGroup(int c);
    void ReplaceLinkBigGroupNone(int c);
    void CheckDeadGroupAfterHouseBattle();
    void CheckAllLinkHouseByResult(int c);
    void SearchAllLinkHouseNumBattleByResult();
    void FinalProcessBig(int c);
    void FinalBigGroupDeathProcessLinkGroupBySelfDeath(int c);
    // The code of the shape comes before the cluster, unlike in most methods here that start with
    // c. All five values are int, so a swapped pair goes unnoticed.
    int SetDeathFlagByShape(int code, int c, int size, int stones, int stoneShape);

    // The shape of an eye space, by itself (steps/Shapes.cpp)
    int IsDeathOrBigShape(int code);
    int IsBigMatchDeadShapeType(int code);
    int IsDeath6BoxSide(int, int edge);
    // May be called without an argument, which then counts as 0. IsDeath6BoxSide() has no defaults
    // and needs both of its values.
    int IsDeath6BoxCenter(int = 0);
    int GetDeathMask3Shape();
    int GetShapeEmptyAddStone2();
    void CheckFourDeathMask5(int c, int p);
    // Three results come back through the pointers, under the names and in the order of the last
    // three arguments of SetDeathFlagByShape(), which takes them by value.
    int GetAbleDeathShapeAndDeathCount(int c, int, int* size, int* stones, int* stoneShape);
    int GetAbleEmptyShapeByThisGroup(int c);
    int GetDeathMask1SeperateCount(int c);
    void CheckFourDeathMask1(int inside, int p, int* contact);
    int IsAllInsideEmptyByOneHouse(int c, int, int* stones, int* type);
    void DeleteSideOpenHouseAddPoint(int p);
    void DeleteReadyOkZipAndSide(int c);
    void DeleteDansuPointByOutGroup(int c);
    void RecoverBlackWhiteArea();
    void MakeUpInsideDeadShape(int c);
    int IsEmptyAreaNoOtherGroupStoneByCross(int c, int t);
    int IsEmptyAreaIndepensible(int c);
    int IsDeadStoneIsSideTableOn(int c, int stones);

    // Stones that settle the working board further (steps/Fills.cpp)
    void CheckStraitStoneByLineTwo();
    void CheckStraitStoneByLineTwoSub(int side, int p, int step);
    // Takes the side, p and step of CheckStraitStoneByLineTwoSub() in the same order, followed by
    // first and last and then the colour.
    void FillStraitStoneByLineTwo(int side, int p, int step, int first, int last, int colour);
    void SetCornerSideEdgePaeInput();
    void PreFillPaeStonePosition();
    // A question among steps: it returns its answer, while most of its neighbours return nothing.
    int IsThrowIn(int p, int colour);
    void PreReattackProcessByInput();
    void ReInputInReAttackPoint();
    void PreCheckSelfDeathPos(int p);
    void PreSearchSelfDeathPos();
    void CheckAllDeleteAddStoneInsideGroup(int c);
    void SearchAllDeleteAddStoneInsideGroup();
    void PreSelfDeathPosByOtherStone();
    void DeleteAllCheckMaskStone();
    void MakeDoubleCheckMakeHousePoint(int c);
    int IsIfInputStoneBeSaved(int c, int p, int q, int colour);
    void ReverseAllOutSideOkZip();
    void CheckSideNewtralPoint(int p);

    // A plainer measure of power than that of stage 1 (steps/RoundPower.cpp)
    void CheckallRoundPowerMask(int p, int* ring, int* counter);
    // Both pointers are writable and of the same type, ring before counter, so an exchange would
    // compile and mix up the two.
    void CheckAllPowerMask();
    void CheckRoundPowerByStone(int p, int value);
    void CheckRoundPowerByMask(int p);
    int GetCheckResult(int p);
    void CheckAllRoundPower();
    void CheckAllSidePower();

    // A cluster grown anew over an eyeless one inside it; the clusters get new numbers (steps/Regrowth.cpp)
    void MakeEmptyListByTwoGroup(int c);
    void CheckFourDeathMask3(int c, int p);
    int GetEnableEmptyType2(int c, int p, int colour);
    void CheckOneDolMuriByEmpty2(int c);
    // Cluster numbers change in this group of steps, so a c or t that was stored before the call
    // may denote another cluster afterwards and must be looked up again.
    void ResearchGroupByInside(int c, int p);
    // The inside cluster comes first here, whereas InsideGroupConvert() takes it second.
    void CheckAllNoneHouseGroupByInside(int inside, int c);
    void SearchAllNoneHouseGroupByInside();

    // Other names for the same
    void ConvertMakeHouseFlag(int c) { AddHousePoints(c); }
};
