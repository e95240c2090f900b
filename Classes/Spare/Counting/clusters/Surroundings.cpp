#include "Spare/Counting/ClusterStudy.h"

// A stone of the other colour stands beside p in the given position.
int CCalcClusterStudy::IsThisGroupAttachEmpty(int c, int p) {
    return IsSameColorStoneDirPoint(p, GetAntiColor(ColorOf(c)));
}

int CCalcClusterStudy::CheckOnePointIsInsideByOneHouse(int c, int p) {
    return GetStoneCountColor(p, ColorOf(c)) > 0 && !IsOtherStoneSidePos(ColorOf(c), p);
}

// All beside p is area of c.
int CCalcClusterStudy::ResearchAbleEmptyRoundSearchSub(int c, int p) {
    return AllOf(Beside(p), [&](int q) { return IsEmptyInGroupIndex(q, c); });
}

int CCalcClusterStudy::GetOtherGroupCountByCrossCheck(int c, int p) {
    return CountIf(Across(p), [&](int q) { return !IsEmptyInGroupIndex(q, c); });
}

// Own stones and eye space around p; 0 when the other side touches it
int CCalcClusterStudy::GetRoundSameAreaCount(int c, int p) {
    if (IsOtherStoneSidePos(ColorOf(c), p)) return 0;
    return CountIf(Ring(p), [&](int q) {
        return StoneAt(q) == NO_STONE ? m_DolMuri[c].m_AbleEmptyMap[q] != 0 : StoneAt(q) == ColorOf(c);
    });
}

// Too few stones of the other colour stand around p to spoil an eye there.
int CCalcClusterStudy::IsAllSameColorPointByCrossSub(int c, int p, int colour) {
    const int others =
        CountIf(Ring(p), [&](int q) { return StoneAt(q) == GetAntiColor(colour) && !m_DolMuri[c].m_AbleEmptyMap2[q]; });
    return others < (IsSidePoint(p) ? 1 : 2);
}

int CCalcClusterStudy::GetRoundDeathStoneCount(int c, int p) {
    return CountIf(Ring(p), [&](int q) { return StoneAt(q) == GetAntiColor(ColorOf(c)) && !m_DeadStoneFlag[q]; });
}

// Stones of the other colour beside p whose cluster has its eyes
int CCalcClusterStudy::GetRoundAntiColorEnableGroupCount(int p, int colour, bool withDiagonals) {
    return CountIf(withDiagonals ? Ring(p) : Beside(p),
                   [&](int q) { return StoneAt(q) == GetAntiColor(colour) && LivesByEyes(OwnerOf(q)); });
}

// Another cluster that has its eyes stands beside p, the point q apart.
int CCalcClusterStudy::ResearchAbleEmptyCenterByPreDansuSub(int c, int p, int q) {
    return AnyOf(Beside(p),
                 [&](int r) { return r != q && OrgStoneAt(r) != NO_STONE && LivesByEyes(GetLinkGroupByStone(c, r)); });
}

// No living stone of the colour stands beside p.
int CCalcClusterStudy::ExpandOkZipCheckPointOnly(int, int p, int colour) {
    return !AnyOf(Beside(p), [&](int q) { return StoneAt(q) == colour && IsGroupLiveByStone(q); });
}

// A cluster of the other colour with five stones or more stands a jump away.
int CCalcClusterStudy::IsJumpPointOtherColor(int c, int p, int colour) {
    return AnyOf(Beside(p), [&](int q) {
        const int beyond = 2 * q - p, k = GetLinkGroupByStone(c, beyond);
        return StoneAt(q) == NO_STONE && StoneAt(beyond) == GetAntiColor(colour) && IsEnableGroup(k) &&
               m_DolMuri[k].m_nStoneCount > 4;
    });
}

// The first area beside p that is not c's
int CCalcClusterStudy::GetGroupIndexByCommonEmpty(int c, int p) {
    const int q = FirstOf(Beside(p), [&](int r) { return m_MapInfo2[MAP_GROUP][r] != c; });
    return q == CALC_NONE ? q : m_MapInfo2[MAP_GROUP][q];
}

int CCalcClusterStudy::GetGroupIndexByRoundSameColorExcept(int p, int colour, int except) {
    return OwnerOf(FirstOf(
        Beside(p), [&](int q) { return StoneAt(q) == colour && IsEnableGroup(OwnerOf(q)) && OwnerOf(q) != except; }));
}

// A living friend beside p whose stone is not marked
int CCalcClusterStudy::GetRoundEnableGroupByExcept(int c, int p) {
    for (int q : Beside(p)) {
        const int k = GetLinkGroupByStone(c, q);
        if (!m_CheckMask[GROWN_STONES][q] && OrgStoneAt(q) == ColorOf(c) && IsEnableGroup(k) && !IsDead(k)) return k;
    }
    return CALC_NONE;
}

// Adds to the shape what is beside p and not the other side's; the last cluster of that side there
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

// t, when a stone of it stands around p
int CCalcClusterStudy::GetThisEmptyTouchTargetGroup(int c, int p, int t) {
    return AnyOf(Ring(p), [&](int q) { return OrgStoneAt(q) != NO_STONE && GetLinkGroupByStone(c, q) == t; })
               ? t
               : int{CALC_NONE};
}

// Around p stand c, and t or the edge.
int CCalcClusterStudy::IsStoneAttachByTwoGroup(int p, int t, int c) {
    const auto is_t = [&](int q) { return !IsEnablePoint(q) || m_DolMuri[t].m_StoneMap[q]; };
    return AnyOf(AllAround(p), is_t) &&
           AnyOf(AllAround(p), [&](int q) { return !is_t(q) && m_DolMuri[c].m_StoneMap[q]; });
}

// The first and the last stone beside p lie in the areas of c and t.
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

// Empty points of the three that touch c
int CCalcClusterStudy::GetCountGroupTouchEmpty(int c, int t, int k) {
    return CountIf(Points(), [&](int p) {
        return (m_DolMuri[c].m_EmptyMap[p] || m_DolMuri[t].m_EmptyMap[p] || m_DolMuri[k].m_EmptyMap[p]) &&
               IsTouchGroupByStone(c, p);
    });
}

// Visits the next empty diagonal of p outside c; whose area it is
int CCalcClusterStudy::SearchFourDirCrossLinkGroupByEmpty(int c, int p) {
    const int q = FirstOf(Across(p), [&](int r) {
        return StoneAt(r) == NO_STONE && !IsEmptyInGroupIndex(r, c) && !m_CheckMask[FLOOD_VISITED][r];
    });
    if (q == CALC_NONE) return q;
    m_CheckMask[FLOOD_VISITED][q] = 1;
    return m_DolMuriIndexMap[q];
}

// No liberty of c lies beside p.
int CCalcClusterStudy::IsRoundSuSangJunArea(int c, int p) { return !AnyIn(Beside(p), m_DolMuri[c].m_RaceLibertyMap); }

// None of its inside stones does, none of its shared eyes.
int CCalcClusterStudy::IsRoundDeadAreaByThisGroup(int c, int p) {
    return !AnyIn(Beside(p), m_DolMuri[c].m_InsideStoneMap);
}

int CCalcClusterStudy::CheckVSHouseFlagRound(int c, int p) { return !AnyIn(Beside(p), m_DolMuri[c].m_VSHouseMap); }

int CCalcClusterStudy::IsRoundOneSideDansuPointNot(int c, int p) {
    return !AnyOf(Across(p), [&](int q) { return m_DolMuri[c].m_InputStoneMap[q] == 1; });
}
