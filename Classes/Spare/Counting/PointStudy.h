/*
 * Answers questions about single points and pairs of points, and keeps the masks that counts and
 * floods work on. CCalcClusterStudy inherits all of it, so the cluster questions and the steps
 * above them can use the same helpers. The mask methods pass their results through the object and
 * not through arguments, which makes the order of clearing, marking and counting the caller's
 * concern. The names at the end forward to methods that come in through StudyBase.h or stand in
 * this class.
 */
#pragma once

#include "Spare/Counting/StudyBase.h"

// Questions about points, and the scratch masks.
class CCalcPointStudy : public CCalcStudyBase {
public:
    // Where a point lies (points/Geometry.cpp)
    int GetCornerSidePoint(int p, int flag);
    int IsCornerEdgeIndex(int p);
    int IsCornerEdgeSideIndex(int p);
    int IsCornerEdgeSideIndexByArray(int p);
    // Takes an entry, not a point as its neighbours do; both are int, so a point passed by mistake
    // compiles.
    int IsAntiCornerEdgeSideIndex(int entry);
    int GetAntiSideCornerPoint(int p);
    int GetCornerPointBySide(int p);
    int GetInCornerPoint(int p);
    int IsInCornerPoint(int p);
    int IsSideCornerIndex(int p);
    int IsOutSidePostion(int p);
    int IsSecondPostion(int p);
    int IsSideOnePoint(int p);
    int GetSideInPoint(int p);
    int GetSideOutPoint(int p);
    int GetAntiSidePointByOneCross(int p, int q);
    int GetAntiSidePointByTwoCross(int p, int q);
    int IsRoundPoint(int p, int q);
    int IsCloseTwoPoint(int p, int q);
    // Returns nothing: the two points come back only through beside and below, so both pointers
    // need a variable behind them.
    void GetCrossTwoPointByTwoPoint(int p, int q, int* beside, int* below);
    int IsInAreaPoint(int p);

    // What stands around a point (points/Neighbours.cpp)
    int GetEmptyPointThisPoint(int p);
    int IsOnePointEmpty(int p);
    int IsOnePointEmptyByMix(int p);
    int GetDeadStoneExtendFlag(int p);
    int IsEmptyAreaShape3PointSub(int p);
    int IsTripleOpenHouse(int p);
    int IsOneEmptyByTwoPoint(int p, int q);
    // The point is the second argument. The first has no name here but must still be filled, since
    // it has no default.
    int GetDoubleEdgeAttachGroupSub(int, int p);
    int IsSameColorStoneDirPoint(int p, int colour);
    int IsOtherStoneSidePos(int colour, int p);
    int IsRoundColorOnlyOne(int p, int colour);
    int GetAcrossSameColorCount(int p, int colour);
    int IsQuarterCheckByFlag(int p, int quarter, int colour);
    int IsCrossPointCheckByFlag(int p, int colour);
    int GetRoundStoneCount(int p, int radius);
    int GetSearchIndexStepByStep(int p, int step, int colour);
    int IsOutSideHoGuPosition(int p, int side);
    int IsOneSideEmptyPosition(int p, int side);
    int IsCheckOneLineJumpOK(int p, int* flanking);
    int IsOneStoneBySide(int p);
    int IsOneStoneByDansuBySide(int p);
    int PreCheckAllOneStoneBattleBySide(int p);
    int IsDansuedPoint(int p);
    int CheckYangDansuByVirtualPan(int p, int colour);
    int IsInputAndTwoDansuPoint(int p);
    int GetSelfPointTypeByOtherStone(int p, int colour);
    int GetOtherSelfPointType(int, int p, int colour);
    int GetRoundBlackWhiteStoneByPaeBySub(int p, int* stones, int colour);
    // The two pointers are for results and the last two numbers are input. Own comes before other
    // in both pairs, and the order has to stay matched or the counts are credited to the wrong
    // side.
    int GetRoundBlackWhiteStoneByPae(int p, int* ownFound, int* otherFound, int own, int other);
    int GetReAttackOkzipPoint(const int* map, int colour);

    // What the stages have marked at a point and beside it (points/Marks.cpp)
    int IsSideAttachPointByDoubleDansu(int p);
    int IsLinkedDoubleDansuIndex(int p, int* partner);
    int IsNotSideSSangRipCheckPoint(int p);
    int IsNoneCheckCalcAddStoneFlag(int p);
    int IsSidePreYangDansuPoint(int p);
    int IsClosePointByAddInputPoint(int p);
    int IsFourCornerPreDansuPoint(int p);
    int IsCheckPrevDansuInputStone(int p, int colour);
    int IsPreDeadStoneInfoCheck(const DEAD_READY_INFO* record);
    // The records are passed as a first element and a count, so count must not exceed the number
    // of records behind first. For records 2 to 4 of an array, pass the address of record 2 and
    // the count 3.
    int IsOtherStoneSideOnDeadList(const DEAD_READY_INFO* first, int count, int p);
    int IsEdgeDeadIndex(int p);
    // The pointer may be left out and is then null, so the body has to cope with null.
    // GetPreCheckSelfPosLastIndex() has no such default and its caller must pass played.
    int GetPreCheckSelfPosIndex(int p, int* = nullptr);
    int GetPreCheckSelfPosLastIndex(int p, int* played);
    int GetLinkedStonePaeCount(int p, int colour);
    int IsThisStoneArrayAttachPaePoint(const int* map, int colour);
    // Works on bytes, while IsThisStoneArrayAttachPaePoint() and GetCaptureStoneCount() take maps
    // of int. The compiler rejects one for the other, and a cast would misread the elements.
    int IsInPaeStoneIndex(const uint8_t* mask);
    int GetCaptureStoneCount(const int* map);
    int IsProcess2EndCheck();
    int CheckMakeDolMuriMapMaked();
    int IsPreStoneIndex(int p);
    int IsColorStoneAttachArea(int p, int colour);
    int IsDeathStoneSidePos(int p);
    int IsBlackWhiteAttach(int p);
    int IsFourDeathStone(int p);
    int IsCheckPointSidePrevEmptyCheck(int p);

    // The scratch masks: counting, clearing, flooding (points/Masks.cpp)
    int GetCheckFlag1Count();
    int GetCheckFlag2Count();
    int GetCheckFlag3Count();
    int GetCheckFlag4Count();
    int GetProcessMask1Count();
    int GetProcessMask2Count();
    int GetProcessMask4Count();
    int GetDeathMask1Count();
    int GetDeathMask2Count();
    int GetDeathMask5Count();
    int GetCheckFlag2SpaceCount();
    int GetVSHousePoint();
    int GetLastEmptyMaskNum();
    int GetSideBySideMaskNum();
    // The masks belong to the object and are not handed in, so a helper that clears or marks one
    // also changes it for the method that called the helper.
    void ResetCheckFlag1();
    void ResetCheckFlag2();
    void ResetCheckFlag3();
    void ResetCheckFlag4();
    void ResetProcessMask1();
    void ResetProcessMask2();
    void ResetProcessMask3();
    void ResetDeathFlagAll();
    void ResetAddDeathFlagAll();
    void ConvertMask1_To_MuriCheck();
    void ChnageMask2ToMask1();
    void PreReattackSetCheckMask();
    List Chain(int p, int colour);
    // Delivers the stones into an array of the caller, with count before points. No capacity is
    // passed, so the array must have room for the longest chain that can occur; Chain() returns a
    // List instead and needs no such array.
    int GetLinkedStoneArrayByThisStone(int p, int* count, int* points);
    void MarkJoinedStones(int p, int plane);
    void CheckFourDirFlag1(int p);
    void CheckFourDirFlag3(int p);
    void CheckFourDirStoneMask2(int p);
    void CheckFourDirMask1(int p, bool withFills);
    void Grow(int p);
    // The marks go into the bytes behind reached, which the caller owns, so the caller also
    // decides when they are cleared.
    void AddToShape(int p, uint8_t* reached);
    void MakeMaskCheckFourSide(int p);
    void CheckFourDirMask4(int p);
    int MakeAllEmtpyMaskGroup();
    void CheckFourDirMask2(int c, int p);
    int CheckAllDeathMask(int c);
    int CheckAllEmptyHouseMask2(int c, int colour);
    int CheckAllEmptyHouseMask3(int c, int colour);
    int GetAbleEmptyCountBySide(int c, int p);
    int GetDeathMaskGroupCountSub();
    int CountCrossCuts(int c, int p);
    int GetProcessMask1CountByCrossSub(int c, int p);
    int GetProcessMask1CountByCross(int c);

    // Other names for the same
    int IsEnableArea(int p) { return IsEnablePoint(p); }
    int IsCrossAttachPoint(int p, int q) { return IsDiagonalPoint(p, q); }
    int IsSideByTwoPoint(int p, int q) { return IsDirPoint(p, q); }
    // Shares IsDirPoint() with IsSideByTwoPoint(), so for the same two points both names give the
    // same answer.
    int IsHoguPointClose(int p, int q) { return IsDirPoint(p, q); }
    int IsEdgeStone(int p, int q) { return IsAttachPoint(p, q); }
    // Despite Get and Index in the name, the result is that of IsAttachPoint(), just as for
    // IsEdgeStone().
    int GetSideBySideStoneIndex(int p, int q) { return IsAttachPoint(p, q); }
    int IsOutSideBigPostion(int p) { return IsSideCornerIndex(p); }
    int IsEdgeSidePos(int p) { return IsSideCornerIndex(p); }
    int IsOnlyEmptyPoint(int p) { return IsOnePointEmpty(p); }
    int IsAllSameColorPointOnlyEnable(int p, int colour) { return IsPerfectSafelyPointSub(p, colour); }
    void ResetCheckFlagAll() { ClearCheckMask(); }
    void ChangeLinkedStoneToCheckMask1(int p) { MarkHandledChain(p); }
};
