#include "Spare/Counting/ClusterStudy.h"

// Whether a stone of the other colour stands beside p in the given position.
int CCalcClusterStudy::IsThisGroupAttachEmpty(int c, int p) {
    return IsSameColorStoneDirPoint(p, GetAntiColor(ColorOf(c)));
}

int CCalcClusterStudy::CheckOnePointIsInsideByOneHouse(int c, int p) {
    return GetStoneCountColor(p, ColorOf(c)) > 0 && !IsOtherStoneSidePos(ColorOf(c), p);
}

// Whether all points beside p belong to the area of c.
int CCalcClusterStudy::ResearchAbleEmptyRoundSearchSub(int c, int p) {
    return AllOf(Beside(p), [&](int q) { return IsEmptyInGroupIndex(q, c); });
}

int CCalcClusterStudy::GetOtherGroupCountByCrossCheck(int c, int p) {
    return CountIf(Across(p), [&](int q) { return !IsEmptyInGroupIndex(q, c); });
}

// How many points around p are eye space of c or stones of its colour; 0 if the other side touches p
int CCalcClusterStudy::GetRoundSameAreaCount(int c, int p) {
    if (IsOtherStoneSidePos(ColorOf(c), p)) return 0;
    return CountIf(Ring(p), [&](int q) {
        return StoneAt(q) == NO_STONE ? m_DolMuri[c].m_AbleEmptyMap[q] != 0 : StoneAt(q) == ColorOf(c);
    });
}

// Whether too few stones of the other colour stand around p to spoil an eye there.
int CCalcClusterStudy::IsAllSameColorPointByCrossSub(int c, int p, int colour) {
    const int others =
        CountIf(Ring(p), [&](int q) { return StoneAt(q) == GetAntiColor(colour) && !m_DolMuri[c].m_AbleEmptyMap2[q]; });
    return others < (IsSidePoint(p) ? 1 : 2);
}

int CCalcClusterStudy::GetRoundDeathStoneCount(int c, int p) {
    return CountIf(Ring(p), [&](int q) { return StoneAt(q) == GetAntiColor(ColorOf(c)) && !m_DeadStoneFlag[q]; });
}

// How many stones of the other colour beside p belong to a cluster that lives by its eyes
int CCalcClusterStudy::GetRoundAntiColorEnableGroupCount(int p, int colour, bool withDiagonals) {
    return CountIf(withDiagonals ? Ring(p) : Beside(p),
                   [&](int q) { return StoneAt(q) == GetAntiColor(colour) && LivesByEyes(OwnerOf(q)); });
}

// Whether another cluster that lives by its eyes stands beside p, not counting the point q.
int CCalcClusterStudy::ResearchAbleEmptyCenterByPreDansuSub(int c, int p, int q) {
    return AnyOf(Beside(p),
                 [&](int r) { return r != q && OrgStoneAt(r) != NO_STONE && LivesByEyes(GetLinkGroupByStone(c, r)); });
}

// Whether no living stone of the colour stands beside p.
int CCalcClusterStudy::ExpandOkZipCheckPointOnly(int, int p, int colour) {
    return !AnyOf(Beside(p), [&](int q) { return StoneAt(q) == colour && IsGroupLiveByStone(q); });
}

// Whether a cluster of the other colour with five stones or more stands a jump away.
int CCalcClusterStudy::IsJumpPointOtherColor(int c, int p, int colour) {
    return AnyOf(Beside(p), [&](int q) {
        const int beyond = 2 * q - p, k = GetLinkGroupByStone(c, beyond);
        return StoneAt(q) == NO_STONE && StoneAt(beyond) == GetAntiColor(colour) && IsEnableGroup(k) &&
               m_DolMuri[k].m_nStoneCount > 4;
    });
}

// The owner of the first point beside p that does not lie in the area of c
int CCalcClusterStudy::GetGroupIndexByCommonEmpty(int c, int p) {
    const int q = FirstOf(Beside(p), [&](int r) { return m_MapInfo2[MAP_GROUP][r] != c; });
    return q == CALC_NONE ? q : m_MapInfo2[MAP_GROUP][q];
}

int CCalcClusterStudy::GetGroupIndexByRoundSameColorExcept(int p, int colour, int except) {
    return OwnerOf(FirstOf(
        Beside(p), [&](int q) { return StoneAt(q) == colour && IsEnableGroup(OwnerOf(q)) && OwnerOf(q) != except; }));
}

// A living cluster of the same colour beside p whose stone there is not marked
int CCalcClusterStudy::GetRoundEnableGroupByExcept(int c, int p) {
    for (int q : Beside(p)) {
        const int k = GetLinkGroupByStone(c, q);
        if (!m_CheckMask[GROWN_STONES][q] && OrgStoneAt(q) == ColorOf(c) && IsEnableGroup(k) && !IsDead(k)) return k;
    }
    return CALC_NONE;
}

// Adds the points beside p to the shape, except stones of the other side. Returns the last cluster with such a stone.
int CCalcClusterStudy::GetEmptyExpandRoundStone(int c, int p, int colour) {
    int other = CALC_NONE;
    for (int q : Beside(p)) {
        if (StoneAt(q) != GetAntiColor(colour)) {
            m_ShapeMask[SHAPE_POINTS][q] = 1;
        } else if (const int k = GetLinkGroupByStone(c, q); IsEnableGroup(k)) {
            other = k;
        }
    }
    return other;
}

// Returns t if a stone of it stands around p, otherwise CALC_NONE.
int CCalcClusterStudy::GetThisEmptyTouchTargetGroup(int c, int p, int t) {
    return AnyOf(Ring(p), [&](int q) { return OrgStoneAt(q) != NO_STONE && GetLinkGroupByStone(c, q) == t; })
               ? t
               : int{CALC_NONE};
}

// Whether stones of c stand around p, and also stones of t or the edge.
int CCalcClusterStudy::IsStoneAttachByTwoGroup(int p, int t, int c) {
    const auto is_t = [&](int q) { return !IsEnablePoint(q) || m_DolMuri[t].m_StoneMap[q]; };
    return AnyOf(AllAround(p), is_t) &&
           AnyOf(AllAround(p), [&](int q) { return !is_t(q) && m_DolMuri[c].m_StoneMap[q]; });
}

// Whether the first and the last stone beside p lie in the areas of c and t.
int CCalcClusterStudy::IsOnlyAttachPointByTwoGroup(int c, int t, int p) {
    List owners;
    for (int q : Beside(p)) {
        if (OrgStoneAt(q) != NO_STONE && IsEnableGroup(GetGroupIndexByStoneArea(q)))
            owners.push_back(GetGroupIndexByStoneArea(q));
    }
    return owners.size() >= 2 && std::minmax(owners.front(), owners.back()) == std::minmax(c, t);
}

int CCalcClusterStudy::GetOutSideFillPointCountByTwoGroup(int c, int t) {
    return CountIf(Entries(m_DolMuri[c].m_nOutSideFillCount, m_DolMuri[c].m_OutSideFill),
                   [&](const auto& fill) { return IsOnlyAttachPointByTwoGroup(c, t, fill.m_nPoint); });
}

// How many empty points of the three clusters touch c
int CCalcClusterStudy::GetCountGroupTouchEmpty(int c, int t, int k) {
    return CountIf(Points(), [&](int p) {
        return (m_DolMuri[c].m_EmptyMap[p] || m_DolMuri[t].m_EmptyMap[p] || m_DolMuri[k].m_EmptyMap[p]) &&
               IsTouchGroupByStone(c, p);
    });
}

// Marks the next empty diagonal of p outside c as visited, and returns whose area it is.
int CCalcClusterStudy::SearchFourDirCrossLinkGroupByEmpty(int c, int p) {
    const int q = FirstOf(Across(p), [&](int r) {
        return StoneAt(r) == NO_STONE && !IsEmptyInGroupIndex(r, c) && !m_CheckMask[FLOOD_VISITED][r];
    });
    if (q == CALC_NONE) return q;
    m_CheckMask[FLOOD_VISITED][q] = 1;
    return m_DolMuriIndexMap[q];
}

// Whether no liberty of c lies beside p.
int CCalcClusterStudy::IsRoundSuSangJunArea(int c, int p) { return !AnyIn(Beside(p), m_DolMuri[c].m_RaceLibertyMap); }

// Whether no stone that lies inside c is beside p.
int CCalcClusterStudy::IsRoundDeadAreaByThisGroup(int c, int p) {
    return !AnyIn(Beside(p), m_DolMuri[c].m_InsideStoneMap);
}

// Whether no one-point eye that c could still make lies beside p.
int CCalcClusterStudy::CheckVSHouseFlagRound(int c, int p) { return !AnyIn(Beside(p), m_DolMuri[c].m_VSHouseMap); }

int CCalcClusterStudy::IsRoundOneSideDansuPointNot(int c, int p) {
    return !AnyOf(Across(p), [&](int q) { return m_DolMuri[c].m_InputStoneMap[q] == 1; });
}
