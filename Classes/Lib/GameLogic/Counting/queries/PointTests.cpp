#include "GameLogic/Counting/queries/Queries.h"

// What a point is to the clusters around it.

// Whether c has one cluster inside, and at most one other cluster helps to make its eye at p false
int CCalcQueries::IsInsideOkZipByThisGroup(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    if (cluster.m_nInsideGroupCount != 1) return 0;
    const int inside = cluster.m_InsideGroup[0].m_nGroup;
    for (const OKZIP_INFO& eye : Entries(cluster.m_nOkZipCount, cluster.m_OkZip)) {
        if (eye.m_nPoint != p) continue;
        return eye.m_nKind != OKZIP_OUTSIDE &&
               CountIf(eye.m_Target, [&](int t) { return t != CALC_NONE && t != inside; }) < 2;
    }
    return 0;
}

int CCalcQueries::IsPreCheckInsideDansuPointSide(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return AnyOf(Around(p), [&](int q) {
        return AnyOf(Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint),
                     [q](const ATARI_POINT_INFO& atari) { return atari.m_nPoint == q; }) &&
               AnyOf(Entries(cluster.m_nChocChocCount, cluster.m_ChocChoc),
                     [q](const POINT_GROUP_INFO& joint) { return joint.m_nPoint == q; });
    });
}

// How many stones of third clusters of the other colour stand beyond an empty neighbour of p
int CCalcQueries::GetStoneAttachOutSideGroup(int p, int t, int c) {
    return CountIf(Around(p), [&](int q) {
        const int beyond = 2 * q - p;
        if (OrgStoneAt(q) != NO_STONE || OrgStoneAt(beyond) == NO_STONE) return false;
        const int k = GetLinkGroupByStone(c, beyond);
        return IsEnableGroup(k) && k != t && m_DolMuri[k].m_nColor != m_DolMuri[c].m_nColor;
    });
}

// Whether no third cluster has a point beside p; on the first line also none a diagonal or a knight's move away
int CCalcQueries::IsEmptyAnotherGroupAttach(int p, int t, int c) {
    const int inward = Inward(p), along = Perpendicular(inward);
    for (int k = 0; k < m_nDolMuriCount; ++k) {
        if (k == t || k == c) continue;
        const auto is_its = [&](int q) { return m_DolMuri[k].m_AreaMap[q] != 0; };
        if (AnyOf(Around(p), is_its)) return 0;
        if (!IsSidePoint(p)) continue;
        if (AnyOf(Diagonals(p), is_its)) return 0;
        for (int step : {-along, along}) {
            const int knight = p + 2 * step + inward;
            if (IsEnablePoint(knight) && is_its(knight) && !m_MapInfo3[MAP_STONE][p + step]) return 0;
        }
    }
    return 1;
}

int CCalcQueries::GetPointByTwoPointCross(int a, int b) {
    for (int p : Around(a)) {
        if (IsDirPoint(p, b) && OrgStoneAt(p) == NO_STONE) return p;
    }
    return CALC_NONE;
}

int CCalcQueries::IsPerfectSafelyPointSub(int p, int colour) {
    return IsEnablePoint(p) && GetRoundAntiColorCount(p, colour, false) == 0;
}

// Whether the neighbours of p are stones of the colour or eye space of c, and so are the neighbours of that eye space
int CCalcQueries::IsAllSameColorPointByThisGroup(int c, int p, int colour) {
    return !AnyOf(Around(p), [&](int q) {
        if (StoneAt(q) != NO_STONE) return StoneAt(q) == GetAntiColor(colour);
        return !m_DolMuri[c].m_AbleEmptyMap[q] || !IsAllSameColorPointByThisGroupSub(c, q, colour);
    });
}

int CCalcQueries::IsAllSameColorPointByThisGroupSub(int c, int p, int colour) {
    return !AnyOf(Around(p), [&](int q) {
        return StoneAt(q) == GetAntiColor(colour) || (StoneAt(q) == NO_STONE && !m_DolMuri[c].m_AbleEmptyMap[q]);
    });
}

int CCalcQueries::GetManyStoneColor(int p) {
    const auto around = AllAround(p);
    const auto count = [&](int colour) { return CountIf(around, [&](int q) { return StoneAt(q) == colour; }); };
    return count(WHITE_STONE) > count(BLACK_STONE) ? WHITE_STONE : BLACK_STONE;
}

int CCalcQueries::GetStoneCountColor(int p, int colour) {
    return CountIf(Around(p), [&](int q) { return StoneAt(q) == colour; });
}

// Counts the empty neighbours of p that touch living stones of other clusters of the colour. If p is on the first line,
// those that touch such stones diagonally count again.
int CCalcQueries::GetSideOurColorStoneByTotal(int c, int p, int colour) {
    const auto helps = [&](int q) {
        return q != p && StoneAt(q) == colour && !m_FinalDeadMap[q] && !m_DolMuri[c].m_StoneMap[q];
    };
    int total = 0;
    for (int q : Around(p)) {
        if (StoneAt(q) != NO_STONE) continue;
        total += AnyOf(Around(q), helps);
        total += IsSidePoint(p) && AnyOf(Diagonals(q), helps);
    }
    return total;
}

int CCalcQueries::IsJumpPoint(int a, int b) {
    return IsEnablePoint(b) && (std::abs(a - b) == 2 || std::abs(a - b) == 2 * m_nWidth);
}

// Whether the other side's stones inside c touch its eye space in more than one place
int CCalcQueries::CheckDeadPointSideBySide(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    int open = 0;
    for (int p : Points()) {
        if (cluster.m_DeathStoneMap[p] || (cluster.m_AbleEmptyMap2[p] && !cluster.m_AbleEmptyMap[p]))
            open += CheckDeadPointSideBySideSub(c, p);
    }
    return open > 1;
}

int CCalcQueries::CheckDeadPointSideBySideSub(int c, int p) {
    return CountIf(Around(p), [&](int q) {
        return IsEnablePoint(q) && (m_DolMuri[c].m_DeathShapeMap[q] || m_DolMuri[c].m_AbleEmptyMap[q] == 1);
    });
}

// Whether p could be a false eye of that colour; `kind` tells why.
int CCalcQueries::IsOkZipPointPreCheck(int colour, int p, int* kind) {
    const int other = GetAntiColor(colour);
    const int touching = CountIf(Around(p), [&](int q) { return StoneAt(q) == other; });
    const int diagonal = CountIf(Diagonals(p), [&](int q) { return StoneAt(q) == other; });
    const int open = CountIf(Diagonals(p), [&](int q) { return StoneAt(q) == NO_STONE; });
    const int needed = IsSidePoint(p) || IsCornerPoint(p) ? 1 : 2;
    if (touching == 0 && diagonal + open / 2 < needed) return 0;
    *kind = touching > 0 ? FALSE_BY_CONTACT : FALSE_BY_DIAGONALS;
    return 1;
}
