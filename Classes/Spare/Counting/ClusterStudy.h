/*
 * Answers questions about clusters of stones, building on the point questions of CCalcPointStudy;
 * CCalcStepStudy and CBadukCalcStudy build on it in turn. Clusters and points both travel as plain
 * int, so the compiler cannot tell them apart and the argument order of each declaration has to be
 * followed exactly. The class adds no fields of its own: beyond their arguments, the questions
 * rely on state held below this class, and an answer holds only for the moment of the call. The
 * names at the end pass straight on to other questions and give the same results.
 */
#pragma once

#include "Spare/Counting/PointStudy.h"

// Questions about a cluster c, or about c facing t, put to the records that a run has left.
class CCalcClusterStudy : public CCalcPointStudy {
public:
    // Where the stones of a cluster stand (clusters/Stones.cpp)
    int IsNotSameGroupStone(int c, int p);
    // The point comes first here and the cluster second, while IsNotSameGroupStone() has them the
    // other way round. For cluster 3 and point 72 that is (72, 3) here and (3, 72) there; swapped
    // numbers still compile and then ask about another cluster.
    int IsEmptyInGroupIndex(int p, int c);
    int IsStoneInTwoGroup(int p, int c, int t);
    int GetPosIndexSidePositionByThisGroup(int p, int c);
    int IsSidePointThisGroup(int c, int p);
    int GetMyTotalAreaCount(int c);
    int GetOtherStoneCountByThisGroup(int c);
    int IsTargetGroupIsLive(int c);
    int GetSameStoneGroupIndex(int c);
    // Asked with a byte mask instead of a cluster number. The pointer is const and carries no
    // length, so the caller must hand over a mask at least as large as the body reads.
    int GetStoneAreaMatchGroup(const uint8_t* mask);
    int IsDeadGroupStone(int p);
    // Takes a point, where IsTargetGroupIsLive() takes the number of the cluster itself. A cluster
    // number passed here would be read as a point.
    int IsGroupLiveByStone(int p);
    // The first argument has no name here but no default either, so a call must fill it. The point
    // then precedes the cluster: with 1 in the first place, point 72 and cluster 3 are passed as
    // (1, 72, 3).
    int IsCheckCornerHouseByAntiPoint(int, int p, int c);
    int IsEmptyAreaSplit(int c);
    int IsEdgeGroup(int c);
    int IsEdgeStoneGroup(int c);
    int IsSideGroupByThisGroup(int c);
    // Besides the returned int, a result can come back through edge, so the caller provides a
    // variable for it. The value between c and edge has no default and must be given as well.
    int IsNotSideLinkStoneSub(int c, int, int* edge);
    int IsCrossPanThisGroup(int c);
    int IsEdgeSideStoneGroup(int c);
    int IsDoubleEdgeStoneGroup(int c);
    int IsSideStoneDolMuri(int c);
    int GetEmptyCountByThisGroupEdgeSide(int c);
    // Up to three results come out of one call: the returned int and what is written through the
    // two pointers. Both pointers have the same type, so exchanging corners and touching compiles
    // without complaint.
    int IsThisGroupStoneDoubleRoundEmtpy(int c, int* corners, int* touching);
    int IsSafeFirstLowStone(int c);
    int IsSafeForLowStone(int c);
    // The list is bound by const reference, so what Chain() returns can be passed directly,
    // without a named variable in between.
    int HasFriendAmong(const List& points, int c, int p, int colour);
    int GetSideOurColorStoneBySubByTotal(int c, int p, int q, int colour);
    // The parameters are the same as those of GetSideOurColorStoneBySubByTotal(), so a 2 too many
    // or too few in a call is not caught by the compiler.
    int GetSideOurColorStoneBySubByTotal2(int c, int p, int q, int colour);
    int IsDoubleCrossLinkStoneGroup(int c);
    int IsDoubleCrossLinkStoneEnableGroup(int c);
    int IsLinkedGroupDoubleCross(int c);
    int IsDoubleSideCheckAndOneOtherLinkPoint(int c);
    int GetAllEmptyCrossStoneCount(int c);
    // The two pointers follow the order of GetCrossTwoPointByTwoPoint(): beside first, then below.
    // The entry before them is a plain int like c and p, so only its place tells it apart.
    int GetDoublePointPrevStoneGroupLinkPoint(int c, int p, int entry, int* beside, int* below);
    int GetMajorStoneGroup(int c);
    int GetStoneGroupCountWithAbleEmpty(int c);
    int IsOneStoneGroupGetAbleEmpty(int c);
    int GetAllStoneGroupIsAbleEmpty(int c);
    int IsThisHouseLinkableStoneGroupAttach(int c, int p);

    // Whose stones stand around a point (clusters/Surroundings.cpp)
    int IsThisGroupAttachEmpty(int c, int p);
    int CheckOnePointIsInsideByOneHouse(int c, int p);
    int ResearchAbleEmptyRoundSearchSub(int c, int p);
    int GetOtherGroupCountByCrossCheck(int c, int p);
    int GetRoundSameAreaCount(int c, int p);
    int IsAllSameColorPointByCrossSub(int c, int p, int colour);
    int GetRoundDeathStoneCount(int c, int p);
    // No cluster is passed, although the neighbours mostly start with one. The last argument is a
    // bool, and an int put there converts silently: 3 becomes true, 0 becomes false.
    int GetRoundAntiColorEnableGroupCount(int p, int colour, bool withDiagonals);
    int ResearchAbleEmptyCenterByPreDansuSub(int c, int p, int q);
    int ExpandOkZipCheckPointOnly(int, int p, int colour);
    int IsJumpPointOtherColor(int c, int p, int colour);
    int GetGroupIndexByCommonEmpty(int c, int p);
    int GetGroupIndexByRoundSameColorExcept(int p, int colour, int except);
    int GetRoundEnableGroupByExcept(int c, int p);
    int GetEmptyExpandRoundStone(int c, int p, int colour);
    int GetThisEmptyTouchTargetGroup(int c, int p, int t);
    // Three neighbouring declarations use three orders. For clusters c = 3 and t = 5 at point 72,
    // GetThisEmptyTouchTargetGroup() takes (3, 72, 5), this one (72, 5, 3) and
    // IsOnlyAttachPointByTwoGroup() (3, 5, 72).
    int IsStoneAttachByTwoGroup(int p, int t, int c);
    int IsOnlyAttachPointByTwoGroup(int c, int t, int p);
    int GetOutSideFillPointCountByTwoGroup(int c, int t);
    int GetCountGroupTouchEmpty(int c, int t, int k);
    int SearchFourDirCrossLinkGroupByEmpty(int c, int p);
    int IsRoundSuSangJunArea(int c, int p);
    int IsRoundDeadAreaByThisGroup(int c, int p);
    int CheckVSHouseFlagRound(int c, int p);
    int IsRoundOneSideDansuPointNot(int c, int p);

    // Linked clusters, and those inside (clusters/Links.cpp)
    int GetIndexByTargetGroup(int c, int t);
    int IsPreLinkGroup(int c, int t);
    int IsPreLinkCrossGroup(int c, int t);
    int GetLinkGroupType(int c, int t);
    int GetRoundPointCount(int c, int t);
    int GetAllLinkGroupStoneCount(int c);
    int GetCommonGroupIndexByTwoGroup(int c, int t);
    int IsLinkGroupBySelfFunc(int c, int t);
    // Each cluster is followed by its own index, i beside c and j beside t. To ask with the
    // clusters exchanged, both pairs have to move together: (3, 0, 5, 2) becomes (5, 2, 3, 0).
    int IsMatchRoundStone(int c, int i, int t, int j);
    int IsMatchRoundStone2(int c, int i, int t, int j);
    int IsCrossLinkedGroupGetDoubleCrossPoint(int c, int t);
    int CountDeadLinksBut(int c, int except, int stones);
    // The second number concerns stones, while in GetCountDeadGroupByThisGroup() it is a cluster
    // to leave out. The call (3, 5) is therefore valid for both but asks two different things;
    // CountDeadLinksBut() takes both, the exception first.
    int GetLinkGroupDeadCount(int c, int stones);
    // GetDeathGroupCountByLinkGroup() hands its call to this one, so a change in the counting
    // reaches the callers of both names.
    int GetDeadLinkGroupCount(int c);
    int GetCountDeadGroupByThisGroup(int c, int except);
    int GetDeathGroupCountByLinkGroupExcept(int c, int except);
    int GetRoundDeadGroup(int c);
    int GetDeadLinkGroupByOpenHouse(int c);
    int IsGetDeathAnotherGroup(int c, int t);
    int IsAllLiveGroupExceptDoubleInsideGroup(int c, int t, int k);
    int IsCrossLinkGroupByTwoGroup(int c, int t);
    int GetCrossGroupCount(int c);
    int GetCrossGroupCountDead(int c);
    int GetAbleEmptyCrossGroupByThisGroup(int c);
    int IsCrossLinkChainedGroupMain(int c, int t);
    // Nothing has a default, so the first caller must supply the starting values of from, limit
    // and depth itself. The target t stands fourth, not second as in
    // IsCrossLinkChainedGroupMain().
    int IsCrossLinkGroupBySelfFunc(int c, int k, int from, int t, int limit, int depth);
    int IsCrossOtherStoneEnablePoint(int c);
    int IsInsideGroup(int c);
    // Declared on its own and not as the negation of IsInsideGroup(). Compare both bodies before
    // replacing one with the opposite of the other.
    int IsNoInsideGroup(int c);
    int IsInsideGroupByCheckGroup(int c, int t);
    int IsInsideGroupCheckDetail(int c, int t);
    int GetInsideGroupNum(int c);
    int GetInsideGroupIndex(int c);
    int IsInsideGroupStone(int c, int p);
    int GetNonHouseInsideGroupNum(int c);
    int GetInsideLinkGroupCountNoHouse(int c);
    int GetDeadInsideLinkGroupCount(int c, int except);
    // The second number changes its role between siblings: except in
    // GetDeadInsideLinkGroupCount(), stones here, limit in GetInsideGroupUnderCount(). All are
    // int, so a call moved from one to another needs its argument rethought.
    int GetInsideGroupDeadCount(int c, int stones);
    int GetInsideGroupDeadable(int c);
    int GetInsideGroupUnderCount(int c, int limit);
    int CheckIsInsideGroupTwoThreeByThisGroup(int c);
    int IsInsideDeathStoneUnderGroup(int c);
    int IsInsideGroupDeadable(int c);
    int CheckIsDeadInsideGroupByThisGroup(int c);
    int CheckGetDeadInsideGroupByThisGroup(int c);
    int IsDoubleInsideGroupIndex(int c, int t);
    int IsTargetGroupIsSandwitchGroup(int c, int t);
    int GetExceptDoubleInsideGroupCount(int c);
    int GetExceptTargetGroupCount(int c, int except);
    int IsDoubleInsideGetGroupByTwoGroup(int c, int t);
    int IsDoubleInsideGroup(int c, int t, int k);

    // Eye space, and the points that would make an eye (clusters/EyeSpace.cpp)
    int GetEnableEmptyNum(int c);
    int GetEnableEmptyDeathNum(int c);
    int GetEnableEmptyDeathStoneNum(int c);
    int LastProcessAbleEmpty(int c);
    int GetOutAbleEmptyBoundaryCount(int c);
    int GetAbleEmptyRoundEmpty(int c);
    int CheckAllAbleEmptyIsSideStoneSub(int c);
    int IsSoloAbleEmpty(int c, int p);
    int IsCloseSideAbleEmptyArea(int c, int p);
    int IsCloseMakeHouseAndAbleEmpty(int c, int p);
    int IsPrevRegistEmptyIndex(int c, int p);
    // Interchangeable with IsPrevRegistEmptyIndex() as far as the compiler can see; only the body
    // decides how the answers differ.
    int IsPrevRegistEmptyIndex2(int c, int p);
    int IsTwoEmtpyArea(int c, int p);
    int GetMaxEmptyListCount(int c);
    int IsAllEmptyIsAbleEmpty(int c);
    int GetCountPerfectHouseEmpty(int c);
    int GetEmptyIsPreCheckDansuIndex(int c);
    int GetAllLastChangeOnePointCount(int c);
    int GetThisGroupCuttingPoint(int c);
    int IsCheckHoguPointAllEmptyArea(int c);
    int IsMakeOneHouseByInputEmptyPoint(int c);
    int IsAllDeathStoneSafety(int c);
    int IsDeadStoneLinkableOtherGroup(int c);
    int IsAbleEmptyCornerAndCornerInside(int c);
    int IsCornerAbleEmptyGroup(int c);
    int IsBigHouseBigType(int c);
    int IsTotalLiveHouseCheck(int c);
    int GetRealMakeHousePointCount(int c);
    int GetLiveOpenHousePosition(int c);
    int IsOpenHouseByThisGroup(int c, int p);
    int IsOpenHouseCrossPointByAddDansu(int c, int p);
    int IsSidePointMakeHousePoint(int c, int p);
    int GetMakeHousePointIsCheckEnableEmpty(int c);
    int IsMakeHouseUnMatchSingleMakeHousePoint(int c);
    // The second argument is a cluster, whereas the other two-argument questions about eye space
    // take a point there.
    int IsMakeHousePointMatchOtherDansuPoint(int c, int t);

    // False eyes (clusters/FalseEyes.cpp)
    int IsPreOkZipCheck(int c, int p, int colour);
    int GetAnotherEmpty(int c);
    int IsPreAddDansuSinglePointIsOkZip(int c);
    int IsReadyOkzipByThisGroup(int c, int p);
    int IsReadyOkzipByThisGroupNoOverOtherGroup(int c, int p);
    int IsOkZipPointByTargetGroup(int c, int t, int p);
    int IsOkZipPointByOtherGroup(int c, int p);
    int IsOkZipPointByOtherLiveGroup(int c, int p);
    int IsInsideOkZipByThisGroupByGroupCheck(int c, int p);
    int IsInsideDeadStoneIsOkZipMakePoint(int c);
    int GetInsideOkZipCount(int c);
    int GetOutsideOkZipCount(int c);
    int GetOnlyOutsideOkZipCount(int c);
    int GetOkZipCountByFourSide(int c);
    int GetOkZipPointByTwoGroup(int c, int t);
    int GetInSideOkZipByTwoGroup(int c, int t);
    int GetOkZipCountByTwoGroup(int c, int t);
    int GetOkZipCountByJustTargetGroup(int c, int t);
    // The flag has no default, so a caller must decide about pairs. GetOkZipCountByTwoGroup()
    // takes the same two clusters without that choice.
    int GetOkZipCountByTwoGroupByDouble(int c, int t, bool withPairs);
    int IsTwoGroupOkZipKindMatch(int c, int t);
    int GetSelfDeadLastPointMatchOkzip(int c, int t, int p);
    int GetSelfDeadAndOkzipPointMatch(int c, bool large);
    // Takes a second cluster where GetSelfDeadAndOkzipPointMatch() takes a bool. If the longer
    // name is cut short by mistake, cluster 5 turns into true and cluster 0 into false, and the
    // call still compiles.
    int GetSelfDeadAndOkzipPointMatchByTargetGroup(int c, int t);
    int GetReattackablePointCount(int c, int t);

    // Ataris, kos and connection points (clusters/Ataris.cpp)
    int IsMakingDansuPointByThisGroup(int c, int p);
    int IsLiveDansuPointCount(int c);
    int GetMakeDansuPointInCorner(int c);
    int GetMakingDansuPointCountColorMatch(int c);
    int IsMakeDansuPointMatchLinkEmpty(int c, int t);
    int IsPrevInsertInsideDansuPoint(int c, int p);
    int IsPreCheckDansuPoint(int c, int p);
    int IsPreCheckDansuPointByExceptGroup(int c, int p, int except);
    int IsDansuPointByOutGroup(int c, int p);
    int GetPointMatchAbleEmptyAndDansuPoint(int c);
    int GetPreCheckInsideDansuPointCountByOtherColor(int c);
    int GetPreCheckInsideDansuPointCountBySideMakeHousePoint(int c);
    int GetPreCheckDanduPointMatchChocChocPoint(int c, int t);
    int IsPrevInsertDansuPointByLifeGroup(int c, int p);
    int GetPointMatchAbleEmptyAndInsideDansu(int c);
    int GetDansuPointCountByLifeGroupByOver(int c, int stones);
    // Stands between two counts that take a number of stones in second place; here that place
    // holds the cluster to leave out.
    int GetDansuPointByLifeGroupByExcept(int c, int except);
    int GetDansuPointByLifeGroupByCount(int c, int stones);
    int GetNoDeadDansuPointByStoneOver(int c, int stones);
    int GetNoDeadDansuPointCountByOver(int c, int stones);
    int GetNoDeadDansuPointCountByGroup(int c, int t, bool check);
    int GetNoDeadDansuCountByOtherGroup(int c);
    int GetNoDeadDansuCountByNotGroup(int c);
    int GetNoDeadDansuCountIsUnMatchChocChocPoint(int c);
    int CheckNoDeadDansuPointGroupByOutGroup(int c, int t);
    int IsInsideInDansuPoint(int c, int p);
    int GetInsideInDansuPointCount(int c, int t);
    int GetInsideInDansuPointSideMatchCount(int c);
    int IsPreRegistNoDeadDansuInfo(int c, int p);
    int GetNoDeadDansuPointGroupByTarget(int c, int t);
    int CheckNoDeadDansuPointGroup(int c);
    int CheckNoDeadDansuPointGroupByYunDansu(int c);
    int IsAddDansuInputPointByThisGroup(int c, int p);
    int IsAddDansuCrossPointByOpenHousePoint(int c, int p);
    int IsPreAddInputPointSideAndWithHouse(int c, int p);
    int GetPreAddInputPointCount(int c);
    int IsPreCheckPaePoint(int c, int p);
    int GetPrePaeCheckByEachOther(int c, int t);
    int GetHoguPointCountByTarget(int c, int t);
    int IsChocChocPointByThisGroup(int c, int p);
    int IsSideChocChocPointByThisPoint(int c, int p);
    int IsMatchDeadWeekPointAndChocChoc(int c, int p);
    int IsMatchChocChocCountByTwoGroupOnly(int c, int t);
    int GetSingleChocChocPointCount(int c);
    int IsRegistSideSingleDansuSSangRipPoint(int c, int p);
    int IsChocChockMatchSideSingleDansuSSangRipPoint(int c);

    // Self points (clusters/SelfPoints.cpp)
    int IsSelfDeathPointByThisGroup(int c, int p);
    int IsPrevInsertSideSelfDeadPoint(int c, int p);
    // Can also report through liberty. IsThisPointSelfDeadPointByThisLinkGroup() has no such
    // pointer, so a caller that needs the number cannot simply switch to it.
    int IsThisPointSelfDeadPointByThisGroup(int c, int p, int* liberty);
    int IsThisPointSelfDeadPointByThisLinkGroup(int c, int p);
    int IsAllSelfDeadHouse(int c);
    int IsThisPointSelfDeadLastPointByThisGroup(int c, int p);
    int IsSelfDeadLastPointIsCornerSide(int c);
    int IsSelfDeadLastPointIsAbleEmpty(int c);
    int IsMakeHouseNotSelfDeadTargetPoint(int c);
    int GetSelfDeadMatchLastPointByTwoGroup(int c, int t);
    int GetSelfAllDeadPointByTwoGroup(int c, int t);
    int GetSelfDeadPointByTwoGroupExceptInsideDansu(int c, int t);
    int IsOneSideMatchSelfPoint(int c, int t);
    int GetTwoGroupMatchSelfPointStoneOver(int c, int t);
    int IsMatchGroupSelfDeadPointByTwoGroup(int c, int t, int k);
    int IsDoubleMatchGroupSelfDeadPointByTwoGroup(int c, int t, int k);
    int GetGroupCountWithSelfDeadPointByThisGroup(int c, int except);
    int GetTwoGroupMatchSelfPoint(int c, int t);
    int GetTwoGroupNonMatchSelfPoint(int c, int t);
    int GetTwoGroupNonMatchSelfPosition(int c, int t);
    int IsSelfPointCheckByAnotherTargetGroup(int c, int t);
    // At least three arguments are needed: c, an unnamed value without a default, and t. A fourth
    // that is left out becomes 0, so (3, 1, 5) means (3, 1, 5, 0), while (3, 5) does not compile.
    int GetWinGroupByBig(int c, int, int t, int = 0);
    // Here the point leads and the two clusters follow; IsOkZipPointByTargetGroup() puts the point
    // last.
    int IsSelfDeathPointMatchByTwoGroup(int p, int c, int t);
    int GetSelfDeathPointCountByTwoGroup(int c, int t);
    // Returns an answer and can deliver a number through count as well, so the caller must not
    // take the returned int for that number.
    int IsSelfDeathPointMatch(int c, int t, int* count);
    int CheckPreBigCheck(int c);
    int IsMatchSelfDeathStone(int c, int i, int t, int j);
    int CheckYangBig(int c, int t);
    int IsMatchSelfDeadPointAllLinkGroup(int c);
    int IsAllSelfDeathGroupIsIfDeath(int c);
    int CheckLiveGroupAndOtherGroupSelfPoint(int c, int t);
    int IsLiveLinkGroupBySelfPoint(int c, int t);
    int IsGetTotalDeadSelfDeadPointGroup(int c, int t);
    int IsSelfDeadStoneAllLinkTargetGroup(int c, int t);
    int CheckMakingDansuPointTargetSelfPoint(int c);

    // Races and seki, as they were decided (clusters/Races.cpp)
    int GetRestSuCountWithTwoGroup(int c, int t);
    int IsGetHouseBattleLinkRestSuOnlyOne(int c, int t);
    // Left out, the third argument becomes 0. GetGroupIndexMinimumOtherHouseBattleSub2() has no
    // default in that place, so its limit must be written out.
    int GetGroupIndexMinimumHouseBattle(int c, int t, int = 0);
    int GetGroupIndexMinimumOtherHouseBattleSub2(int c, int t, int limit);
    int GetNoRestSuLinkGroup(int c);
    int IsHouseBattleWinGroupOK(int c);
    int IsHouseBattleLoseWithOtherGroup(int c, int t);
    int IsHouseBattleWinOtherGroupAndExceptThis(int c, int t);
    int IsPrevInsertBigInfo(int c, int t);
    int IsDoubleMatchBigGroup(int c, int t);
    int IsTargetBigGroupByThisGroup(int c, int t);
    int GetBigCrossLinkGroupByOpenHouse(int c);

    // Other names for the same
    int GetGroupIndexByStone(int c, int p) { return GetLinkGroupByStone(c, p); }
    // Only the name differs from IsSidePointThisGroup(), and the order (c, p) is kept. Any rule
    // added there also applies to callers that use this name.
    int IsRoundStoneAreaByThisGroup(int c, int p) { return IsSidePointThisGroup(c, p); }
    int IsStoneSideAttachGroup(int c) { return IsEdgeStoneGroup(c); }
    // The word Side in the name adds no check: the result is that of IsCrossPanThisGroup() for the
    // same cluster.
    int IsCrossSidePanThisGroup(int c) { return IsCrossPanThisGroup(c); }
    int GetDeathGroupCountByLinkGroup(int c) { return GetDeadLinkGroupCount(c); }
    int IsSingleAbleEmptyPoint(int c, int p) { return IsSoloAbleEmpty(c, p); }
    // Makes no comparison of its own but returns what IsPrevInsertDansuPointByLifeGroup() finds
    // for c and p. GetPointMatchAbleEmptyAndInsideDansu(), which takes only a cluster, is a
    // separate method and not reached from here.
    int IsPointMatchAbleEmptyAndInsideDansu(int c, int p) { return IsPrevInsertDansuPointByLifeGroup(c, p); }
    // Leads to the question with Inside in its name, while the alias above, whose own name has
    // Inside, leads to the one about life groups. Follow the call and not the wording when
    // choosing between them.
    int IsPointMatchAbleEmptyAndDansuPoint(int c, int p) { return IsPrevInsertInsideDansuPoint(c, p); }
    // Equals IsSelfDeathPointByThisGroup(); IsPrevInsertSideSelfDeadPoint() looks similar but is a
    // question of its own.
    int IsPrevInsertSelfDeadPoint(int c, int p) { return IsSelfDeathPointByThisGroup(c, p); }
};
