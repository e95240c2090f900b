#pragma once

#ifdef BEFORE_SHAPES
#error "shapes/ comes later in a count than the folder that includes this"
#endif

#include "GameLogic/Counting/eyes/Eyes.h"

// Life or death by the shape of an eye space and of the stones inside it
class CCalcShapes : public CCalcEyes {
public:
    // The shape that one cluster holds inside another (DeadShapes.cpp)
    DEAD_SHAPE_INFO GetAbleDeathShapeAndDeathCountByTarget(int c, int t);
    void CheckFourDeathMask4(int t, int p, int ignored, int c);
    int GetDeathMaskGroupCount();
    void CheckFourDeadMaskSub1(int p);

    // Life or death by the shape between two clusters (Verdict.cpp)
    // a VERDICT_ code
    int SetDeathFlagByShapeByTarget(int c, int t, const DEAD_SHAPE_INFO& shape);
    int KillInside(int loser, int winner, int answer = VERDICT_DEATH);
    int KillByForce(int loser, int winner);
    int MakeSeki(int c, int t);
    int IsOnFirstLine(int c);
    int HasOkZipOnlyAgainst(int c, int t);

    // That verdict for shapes of seven and more points (VerdictLarge.cpp)
    int SettleSeven(int c, int t, const DEAD_SHAPE_INFO& shape);
    int SettleEight(int c, int t, const DEAD_SHAPE_INFO& shape);
    int SettleLarge(int c, int t, const DEAD_SHAPE_INFO& shape);

    // Empty areas in such a shape (EmptyAreas.cpp)
    int IsEmptyAreaAttachByTwoGroup(int c, int t);
    int IsSingleEmptyAreaAttachByTwoGroup(int c, int t);
    int IsSideInsideEmpty(int c, int p);
    int IsEmptyAreaIndepensibleSub(int c, int p);
    int IsEmptyAreaShape3Point(int c, int ignored = 0);
    int IsEmptyAreaNoOtherGroupStoneByCrossSub(int c, int t, int p);
    int IsRestPointSplit(int c);
    int GetEdgeSideEmptyGroup(int c);
    int GetEmptyCountByThisGroupEdgeSideSub(int ignored, int p);
    int IsGetSelfDead3PointInside(int c);
    int IsCorner3CurvePointDeadShape(int c, int t);
    int IsThisEmptyTouchDoubleGroup(int c, int p, int t);
    int IsThisEmptyTouchOtherGroup(int c, int p);
    int IsHoguEmptyAndReattackEmpty(int c, int t);
    int IsRoundStoneMatchTargetGroup(int p, int t);
    int GetCountEmptyAreayThisStone(int c, int p, int* a, int* b);  // a count; adds to a and b

    // Settling a fight for one eye (Settlements.cpp)
    void ProcessOneHouseDeadProcessByForceInside(int loser, int winner, bool noRole, bool skipSelfCheck);
    void ProcessOneHouseDeadProcessByForce(int loser, int winner);  // whatever their self points are
    void FinalProcessBigByInside(int c, int t);
    int IsLinkedGroupDoubleCrossSub(int c, int p);
    int IsCrossLinkedGroupGetDoubleCrossPointSubCheck(int c, int t, int p);
    int IsMakeHousePointThisGroupLink(int c, int t);
    int GetInsideOkZipCountExceptSelfLast(int c, int t);
    int GetSelfDeadPointByExceptTargetGroupWithDouble(int c, int t);
    int GetDoubleEdgeAttachGroup(int c);
};
