#include "Spare/Counting/ClusterStudy.h"

int CCalcClusterStudy::IsNotSameGroupStone(int c, int p) { return m_DolMuri[c].m_StoneMap[p] != 0; }

int CCalcClusterStudy::IsEmptyInGroupIndex(int p, int c) { return m_DolMuri[c].m_AreaMap[p] != 0; }

int CCalcClusterStudy::IsStoneInTwoGroup(int p, int c, int t) {
    return IsEmptyInGroupIndex(p, c) || IsEmptyInGroupIndex(p, t) || !m_MapInfo2[MAP_STONE][p];
}

int CCalcClusterStudy::GetPosIndexSidePositionByThisGroup(int p, int c) {
    return FirstOf(Beside(p), [&](int q) { return m_DolMuri[c].m_StoneMap[q]; });
}

int CCalcClusterStudy::IsSidePointThisGroup(int c, int p) {
    return GetPosIndexSidePositionByThisGroup(p, c) != CALC_NONE;
}

int CCalcClusterStudy::GetMyTotalAreaCount(int c) { return CountMask(m_DolMuri[c].m_AreaMap); }

int CCalcClusterStudy::GetOtherStoneCountByThisGroup(int c) {
    return CountStones(Marked(m_DolMuri[c].m_AreaMap), GetAntiColor(ColorOf(c)));
}

// Whether a stone of c is still on the working board.
int CCalcClusterStudy::IsTargetGroupIsLive(int c) {
    return AnyOf(Stones(c), [this](int p) { return StoneAt(p) != NO_STONE; });
}

// A later cluster that shares a stone with c
int CCalcClusterStudy::GetSameStoneGroupIndex(int c) {
    return FirstOf(Clusters(), [&](int t) { return t > c && AnyIn(Stones(c), m_DolMuri[t].m_StoneMap); });
}

// The cluster of the first marked stone
int CCalcClusterStudy::GetStoneAreaMatchGroup(const uint8_t* mask) {
    return OwnerOf(FirstOf(Points(), [&](int p) { return mask[p] == 1 && OwnerOf(p) != CALC_NONE; }));
}

int CCalcClusterStudy::IsDeadGroupStone(int p) { return IsDead(OwnerOf(p)); }

int CCalcClusterStudy::IsGroupLiveByStone(int p) { return IsEnableGroup(OwnerOf(p)) && !IsDeadGroupStone(p); }

int CCalcClusterStudy::IsCheckCornerHouseByAntiPoint(int, int p, int c) {
    return OwnerOf(p) != c && IsGroupLiveByStone(p);
}

// Whether the grid index of some empty point differs from that of the first one by more than three.
int CCalcClusterStudy::IsEmptyAreaSplit(int c) {
    const List points = Marked(m_DolMuri[c].m_EmptyMap);
    return AnyOf(points, [&](int p) { return std::abs(p % m_nPointCount - points[0] % m_nPointCount) > 3; });
}

int CCalcClusterStudy::IsEdgeGroup(int c) {
    return AnyOf(Marked(m_DolMuri[c].m_AreaMap), [this](int p) { return IsSidePoint(p); });
}

int CCalcClusterStudy::IsEdgeStoneGroup(int c) {
    return AnyOf(Stones(c), [this](int p) { return IsSidePoint(p); });
}

int CCalcClusterStudy::IsSideGroupByThisGroup(int c) { return EyesOf(c) == 0 && IsEdgeStoneGroup(c); }

// Whether no stone of c is on the first line. Otherwise `edge` is the edge of the first such stone, counted from 0.
int CCalcClusterStudy::IsNotSideLinkStoneSub(int c, int, int* edge) {
    const int stone = FirstOf(Stones(c), [this](int p) { return IsSidePoint(p); });
    *edge = stone == CALC_NONE ? stone : IsSidePoint(stone) - TOP_SIDE;
    return stone == CALC_NONE;
}

// Whether c has stones on two edges.
int CCalcClusterStudy::IsCrossPanThisGroup(int c) {
    int first = CALC_NONE;
    IsNotSideLinkStoneSub(c, 0, &first);
    return AnyOf(Stones(c), [&](int p) { return IsSidePoint(p) && IsSidePoint(p) - TOP_SIDE != first; });
}

// Whether c has a stone beside a corner.
int CCalcClusterStudy::IsEdgeSideStoneGroup(int c) { return AnyIn(CORNER_EDGE_ARRAY3, m_DolMuri[c].m_StoneMap); }

// Whether c has two stones beside corners.
int CCalcClusterStudy::IsDoubleEdgeStoneGroup(int c) {
    return CountIn(CORNER_EDGE_ARRAY2, m_DolMuri[c].m_StoneMap) >= 2;
}

// Whether c has a stone beside a corner, or one with room along the edge.
int CCalcClusterStudy::IsSideStoneDolMuri(int c) {
    return IsEdgeSideStoneGroup(c) || AnyOf(Stones(c), [this](int p) {
               return IsOutSideHoGuPosition(p, IsSidePoint(p)) || IsOneSideEmptyPosition(p, IsSidePoint(p));
           });
}

int CCalcClusterStudy::GetEmptyCountByThisGroupEdgeSide(int c) {
    return CountIf(Stones(c), [&](int p) { return GetEmptyCountByThisGroupEdgeSideSub(c, p); });
}

// Whether every stone has three liberties.
int CCalcClusterStudy::IsThisGroupStoneDoubleRoundEmtpy(int c, int* corners, int* touching) {
    return AllOf(Stones(c), [&](int p) { return GetCountEmptyAreayThisStone(c, p, corners, touching) == 3; });
}

// Whether friends are near.
int CCalcClusterStudy::IsSafeFirstLowStone(int c) {
    return SumOf(Stones(c), [&](int p) { return GetSideOurColorStone(c, p, ColorOf(c)); }) > 1;
}

int CCalcClusterStudy::IsSafeForLowStone(int c) {
    return SumOf(Stones(c), [&](int p) { return GetSideOurColorStoneByTotal(c, p, ColorOf(c)); }) > 1;
}

// Whether one of the points other than p holds a living stone of the colour that does not belong to c.
int CCalcClusterStudy::HasFriendAmong(const List& points, int c, int p, int colour) {
    return AnyOf(points, [&](int q) {
        return q != p && StoneAt(q) == colour && !m_DolMuri[c].m_StoneMap[q] && !m_FinalDeadMap[q];
    });
}

int CCalcClusterStudy::GetSideOurColorStoneBySubByTotal(int c, int p, int q, int colour) {
    return HasFriendAmong(Beside(q), c, p, colour);
}

int CCalcClusterStudy::GetSideOurColorStoneBySubByTotal2(int c, int p, int q, int colour) {
    return HasFriendAmong(Across(q), c, p, colour);
}

int CCalcClusterStudy::IsDoubleCrossLinkStoneGroup(int c) {
    return AnyOf(Stones(c), [&](int p) { return IsSameColorOneSideDoubleCrossPoint(p, ColorOf(c)); });
}

int CCalcClusterStudy::IsDoubleCrossLinkStoneEnableGroup(int c) {
    return AnyOf(Stones(c), [&](int p) { return IsSameColorOneSideDoubleCrossEnableGroup(c, p, ColorOf(c)); });
}

int CCalcClusterStudy::IsLinkedGroupDoubleCross(int c) {
    return AnyOf(Stones(c), [&](int p) { return IsLinkedGroupDoubleCrossSub(c, p); });
}

// Whether two of the empty points near c lie on the edge, and another leads to a friend.
int CCalcClusterStudy::IsDoubleSideCheckAndOneOtherLinkPoint(int c) {
    ResetCheckFlag1();
    const List near = Marked(m_DolMuri[c].m_RoundEmptyMap);
    return CountIf(near, [this](int p) { return IsSidePoint(p); }) == 2 &&
           AnyOf(near, [&](int p) { return !IsSidePoint(p) && IsOtherGroupAttachByCrossCheck(c, p, true); });
}

// What diagonal steps between its stone groups cost in a race
int CCalcClusterStudy::GetAllEmptyCrossStoneCount(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return SumOf(Marked(cluster.m_CrossStartMap), [&](int p) {
        const bool corner = IsCornerPoint(p) || IsCornerPoint(cluster.m_CrossStartFrom[p]);
        if (const int open = cluster.m_CrossStartEmpty[p]) return (corner ? 3 : 5) - open;
        return corner ? 2 : cluster.m_nStoneGroupCount < 3 ? 3 : 4;
    });
}

// The point of the previous stone group that is diagonal to p, and the two points between them
int CCalcClusterStudy::GetDoublePointPrevStoneGroupLinkPoint(int c, int p, int entry, int* beside, int* below) {
    if (entry < 1 || entry > std::ssize(StoneGroups(c))) return CALC_NONE;
    const int from =
        FirstOf(Marked(StoneGroups(c)[entry - 1].m_PointMap), [&](int q) { return IsDiagonalPoint(p, q); });
    if (from != CALC_NONE) GetCrossTwoPointByTwoPoint(p, from, beside, below);
    return from;
}

// How many stone groups have three points or more, and a link that stays off the edge
int CCalcClusterStudy::GetMajorStoneGroup(int c) {
    return CountIf(StoneGroups(c), [this](const auto& group) {
        return group.m_nGroupPointCount > 2 && (group.m_nCrossPoint1 == 0 || (!IsSidePoint(group.m_nCrossPoint1) &&
                                                                              !IsSidePoint(group.m_nCrossPoint2)));
    });
}

int CCalcClusterStudy::GetStoneGroupCountWithAbleEmpty(int c) {
    return CountIf(StoneGroups(c), [](const auto& group) { return group.m_nHouseCount != 0; });
}

int CCalcClusterStudy::IsOneStoneGroupGetAbleEmpty(int c) {
    return AnyOf(StoneGroups(c), [](const auto& group) { return group.m_nHouseCount > 3; });
}

// How many stone groups have eye space, and neighbours in the list that are not linked
int CCalcClusterStudy::GetAllStoneGroupIsAbleEmpty(int c) {
    const auto groups = StoneGroups(c);
    const auto linked = [&](size_t i) { return i < groups.size() && groups[i].m_bLinkPrev; };
    int count = 0;
    for (size_t i = 0; i < groups.size(); ++i)
        count += groups[i].m_nHouseCount != 0 && !linked(i - 1) && !linked(i + 1);
    return groups.size() > 1 ? count : 0;
}

int CCalcClusterStudy::IsThisHouseLinkableStoneGroupAttach(int c, int p) {
    return AnyOf(StoneGroups(c),
                 [&](const auto& group) { return group.m_bLinkPrev && AnyIn(Beside(p), group.m_PointMap); });
}
