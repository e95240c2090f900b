#include "GameLogic/Counting/shapes/Shapes.h"

// What the verdict on a dead shape needs to know about its empty points (m_DeathShapeMap of the cluster around it) and
// the stones beside them.

// Whether every empty point of the shape touches both clusters, at least diagonally. For a corner it is enough that its
// 2-2 point does.
int CCalcShapes::IsEmptyAreaAttachByTwoGroup(int c, int t) {
    const auto touches_both = [&](int p) {
        const auto around = AllAround(p);
        return AnyOf(around, [&](int q) { return !IsEnablePoint(q) || m_DolMuri[c].m_StoneMap[q]; }) &&
               AnyOf(around, [&](int q) { return IsEnablePoint(q) && m_DolMuri[t].m_StoneMap[q]; });
    };
    return !AnyOf(Points(), [&](int p) {
        if (StoneAt(p) != NO_STONE || !m_DolMuri[c].m_DeathShapeMap[p] || touches_both(p)) return false;
        const int* corner = std::find(CORNER_EDGE_ARRAY6, CORNER_EDGE_ARRAY6 + 8, p);
        return !IsCornerPoint(p) || !touches_both(corner[1]);
    });
}

int CCalcShapes::IsSingleEmptyAreaAttachByTwoGroup(int c, int t) {
    return !AnyOf(Points(), [&](int p) {
        return StoneAt(p) == NO_STONE && m_DolMuri[c].m_DeathShapeMap[p] && IsSideInsideEmpty(c, p);
    }) && IsEmptyAreaAttachByTwoGroup(c, t);
}

int CCalcShapes::IsSideInsideEmpty(int c, int p) {
    return AnyOf(Around(p), [&](int q) { return OrgStoneAt(q) == NO_STONE && m_DolMuri[c].m_DeathShapeMap[q]; });
}

int CCalcShapes::IsEmptyAreaIndepensibleSub(int c, int p) { return !IsSideInsideEmpty(c, p); }

int CCalcShapes::IsEmptyAreaShape3Point(int c, int) {
    return AnyOf(Points(), [&](int p) {
        return StoneAt(p) == NO_STONE && m_DolMuri[c].m_DeathShapeMap[p] &&
               CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == NO_STONE; }) == 2;
    });
}

// Whether a third cluster, an opponent of c like t, owns a point diagonal to p
int CCalcShapes::IsEmptyAreaNoOtherGroupStoneByCrossSub(int c, int t, int p) {
    return AnyOf(Diagonals(p), [&](int q) {
        if (!IsEnablePoint(q)) return false;
        const int k = StoneAt(q) != NO_STONE ? GetLinkGroupByStone(c, q) : GetGroupIndexByStoneAreaExceptGroup(q, c);
        return k != t && IsEnableGroup(k) && m_DolMuri[k].m_nColor != m_DolMuri[c].m_nColor;
    });
}

int CCalcShapes::IsRestPointSplit(int c) {
    const uint8_t* liberties = m_DolMuri[c].m_RaceLibertyMap;
    return !AnyOf(Points(), [&](int p) {
        return liberties[p] && AnyOf(Around(p), [&](int q) { return IsEnablePoint(q) && liberties[q]; });
    });
}

// Whether the cluster reaches into a corner along the first line, and the point on the corner's other side is open
int CCalcShapes::GetEdgeSideEmptyGroup(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int t = cluster.m_nBattleRole == ROLE_NONE ? int{CALC_NONE} : cluster.m_nBattleTarget;
    if (cluster.m_nInsideGroupCount == 0 || (IsEnableGroup(t) && m_DolMuri[t].m_nHouseNum >= 2)) return 0;
    const auto open = [&](int p) {
        return StoneAt(p) == NO_STONE && (cluster.m_EmptyMap[p] || (IsEnableGroup(t) && m_DolMuri[t].m_EmptyMap[p]));
    };
    for (int i = 0; i < 8; i += 2) {
        const int a = CORNER_EDGE_ARRAY3[i], b = CORNER_EDGE_ARRAY3[i + 1];
        if (cluster.m_StoneMap[a] && open(b)) return 1;
        if (cluster.m_StoneMap[b] && open(a) && StoneAt(CORNER_EDGE_ARRAY1[i]) == NO_STONE) return 1;
    }
    return 0;
}

int CCalcShapes::GetEmptyCountByThisGroupEdgeSideSub(int, int p) {
    return AnyOf(Around(p), [this](int q) { return OrgStoneAt(q) == NO_STONE && IsSidePoint(q); });
}

// Whether the cluster encloses a single empty point where the other side would be in atari, but the cluster would not
int CCalcShapes::IsGetSelfDead3PointInside(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    if (CountMask(cluster.m_EmptyMap) != 1) return 0;
    const CCalcLend lend(this);
    const CCalcSnapshot trial(this);
    const int p = FirstPoint(cluster.m_EmptyMap);
    return m_pBadukEngine->CheckSelfDeathPos(p, GetAntiColor(cluster.m_nColor), nullptr) &&
           !m_pBadukEngine->CheckSelfDeathPos(p, cluster.m_nColor, nullptr);
}

int CCalcShapes::IsCorner3CurvePointDeadShape(int c, int t) {
    const bool beside_corner = AnyOf(std::span(SIDE_CORNER_ABLE_ARRAY1), [&](int& p) {
        const int corner = SIDE_CORNER_ABLE_ARRAY2[&p - SIDE_CORNER_ABLE_ARRAY1];
        return m_DolMuri[c].m_StoneMap[p] && OrgStoneAt(p) != NO_STONE && OrgStoneAt(corner) == NO_STONE;
    });
    return beside_corner && AnyOf(Points(), [&](int p) {
               return OrgStoneAt(p) == NO_STONE && m_DolMuri[t].m_AreaMap[p] && IsSidePoint(p) &&
                      IsThisEmptyTouchDoubleGroup(t, p, c);
           });
}

int CCalcShapes::IsThisEmptyTouchDoubleGroup(int c, int p, int t) {
    int first = CALC_NONE, second = CALC_NONE;
    for (int q : AllAround(p)) {
        if (!IsEnablePoint(q) || OrgStoneAt(q) == NO_STONE) continue;
        const int k = GetLinkGroupByStone(c, q);
        if (!IsEnableGroup(k)) continue;
        if (first == CALC_NONE) first = k;
        if (k != first) second = k;
    }
    return second != CALC_NONE && (first == t || second == t);
}

int CCalcShapes::IsThisEmptyTouchOtherGroup(int c, int p) {
    int first = CALC_NONE, second = CALC_NONE;
    for (int q : AllAround(p)) {
        if (!IsEnablePoint(q) || OrgStoneAt(q) == NO_STONE) continue;
        const int k = GetLinkGroupByStone(c, q);
        if (!IsEnableGroup(k)) continue;
        (first == CALC_NONE ? first : second) = k;
    }
    return second != CALC_NONE && (first == second || (!m_DolMuri[first].m_bDead && !m_DolMuri[second].m_bDead));
}

// Whether a diagonal connection of c leaves a tiger's mouth on the second line, and t stands next to the point below it
int CCalcShapes::IsHoguEmptyAndReattackEmpty(int c, int t) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto mouth = [&](int p, int beside) {
        return IsSecondLinePoint(p) && IsCheckHoGuPointOnly(p, cluster.m_nColor) && StoneAt(beside) != NO_STONE &&
               IsEnableGroup(GetLinkGroupByStone(t, beside));
    };
    for (const CROSS_EMPTY_INFO& link : Entries(cluster.m_nCrossEmptyCount, cluster.m_CrossEmpty)) {
        const bool first = mouth(link.m_nPoint1, link.m_nPoint2);
        if (!first && !mouth(link.m_nPoint2, link.m_nPoint1)) continue;
        const int p = first ? link.m_nPoint1 : link.m_nPoint2;
        const int x = p % m_nWidth, y = p / m_nWidth, last = m_nWidth - 3;
        const int below = x == 2 ? -1 : x == last ? 1 : y == 2 ? -m_nWidth : m_nWidth;
        return IsRoundStoneMatchTargetGroup(p + below, t);
    }
    return 0;
}

int CCalcShapes::IsRoundStoneMatchTargetGroup(int p, int t) {
    return AnyOf(Around(p), [&](int q) { return IsEnablePoint(q) && GetLinkGroupByStone(CALC_NONE, q) == t; });
}

// Counts the empty neighbours of a stone. Adds those beside a corner to a, and the others that lie diagonal to another
// cluster of c's colour to b.
int CCalcShapes::GetCountEmptyAreayThisStone(int c, int p, int* a, int* b) {
    int count = 0;
    for (int q : Around(p)) {
        if (OrgStoneAt(q) != NO_STONE) continue;
        ++count;
        if (IsCornerSidePoint(q)) {
            ++*a;
        } else if (GetGroupIndexByCommonEmptyByCross(c, q) != CALC_NONE) {
            ++*b;
        }
    }
    return count;
}
