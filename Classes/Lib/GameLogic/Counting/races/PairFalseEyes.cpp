#include "GameLogic/Counting/races/Races.h"

// False eyes of a cluster x, counted against an opponent y, and whether the two can stand in seki at all.

// How often a move on one of x's self points would leave a false eye as the last liberty of `atariSize` stones or more
int CCalcRaces::GetOkZipBehindSelfPoints(int x, int atariSize) {
    const DOLMURI_INFO& cluster = m_DolMuri[x];
    int count = 0;
    for (const OKZIP_INFO& eye : Entries(cluster.m_nOkZipCount, cluster.m_OkZip)) {
        count +=
            CountIf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
                return self.m_nCapturePointCount > 0 && self.m_CapturePoint[0] == eye.m_nPoint &&
                       self.m_nAtariSize >= atariSize;
            });
    }
    return count;
}

static int IsPaeCheckPoint(const CCalcRaces& engine, int x, int p) {
    return AnyOf(Entries(engine.m_DolMuri[x].m_nPaeCheckCount, engine.m_DolMuri[x].m_PaeCheck),
                 [p](const POINT_GROUP_INFO& ko) { return ko.m_nPoint == p; });
}

int CCalcRaces::GetOkZipCountExceptTargetGroup(int x, int y) {
    return CountIf(Entries(m_DolMuri[x].m_nOkZipCount, m_DolMuri[x].m_OkZip), [&](const OKZIP_INFO& eye) {
        return eye.m_Target[0] != CALC_NONE && eye.m_Target[1] == CALC_NONE &&
               !IsPaeCheckPoint(*this, x, eye.m_nPoint) && !IsExpectablePaeOkzipPoint(x, y, eye.m_nPoint);
    });
}

// How many false eyes cost x liberties in a seki with y; k is how many liberties the two share.
int CCalcRaces::GetOkZipCountIncludeTargetGroup(int x, int y, int k) {
    const DOLMURI_INFO &cluster = m_DolMuri[x], &other = m_DolMuri[y];
    int count = 0;
    for (const OKZIP_INFO& eye : Entries(cluster.m_nOkZipCount, cluster.m_OkZip)) {
        if (!IsEnableGroup(eye.m_Target[0]) || !IsEnableGroup(eye.m_Target[1])) continue;
        count += (eye.m_Target[0] == y) != (eye.m_Target[1] == y);
        for (int i : {2, 3}) {
            const int p = eye.m_TargetPoint[i];
            count += IsEnableGroup(eye.m_Target[i]) && IsEnablePoint(p) && cluster.m_RaceLibertyMap[p] &&
                     !cluster.m_AbleEmptyMap[p] &&
                     !AnyOf(Entries(other.m_nSelfPointInfoCount, other.m_SelfPointInfo),
                            [p](const SELF_POINT_INFO& self) { return self.m_nPoint == p; });
        }
    }
    if (other.m_nHouseNum == 0) return count;
    if (k >= 3) return count > (k - 1) / 2 ? std::max(0, count - (k - 1)) : count;
    if (k != 2) return count;
    if (count >= 2) return count - GetOkZipBehindSelfPoints(x, 0);
    return std::abs(cluster.m_nHouseSpaceCount - other.m_nHouseSpaceCount) > 2 ? count : 0;
}

// How many eyes of x are false because of y. `strong` gets how often a move on a self point would leave a false eye as
// the last liberty of three stones or more, `rest` the difference.
int CCalcRaces::GetOkZipCountByTargetGroupAndCheckSelfDead(int x, int y, int* strong, int* rest) {
    const int count = GetOkZipCountByTargetGroup(x, y);
    *strong = GetOkZipBehindSelfPoints(x, 3);
    *rest = m_DolMuri[x].m_nOkZipCount > 0 ? count - *strong : 0;
    return count;
}

int CCalcRaces::GetOkZipCountByTargetGroupGetInfo(int x, int y, int* p) {
    for (const OKZIP_INFO& eye : Entries(m_DolMuri[x].m_nOkZipCount, m_DolMuri[x].m_OkZip)) {
        if (IsOkZipAgainst(eye, x, y)) *p = eye.m_nPoint;
    }
    return GetOkZipCountByTargetGroup(x, y);
}

// How many diagonal points y holds around false eyes of x, though it is weak and touches nobody else
int CCalcRaces::GetSideBySideOkZipCount(int x, int y) {
    const DOLMURI_INFO& other = m_DolMuri[y];
    const bool eyeless_on_edge =
        other.m_nHouseNum == 0 && AnyOf(Points(), [&](int p) { return other.m_StoneMap[p] && IsSidePoint(p); });
    int count = 0;
    for (const OKZIP_INFO& eye : Entries(m_DolMuri[x].m_nOkZipCount, m_DolMuri[x].m_OkZip)) {
        if (IsSidePoint(eye.m_nPoint) && !eyeless_on_edge) continue;
        for (int i = 0; i < 4; ++i) count += eye.m_Target[i] == y && eye.m_TargetWeak[i];
    }
    return count;
}

// How many false eyes x must fill once the shared liberties are gone
int CCalcRaces::IfFillMatchPointDansuOkzipCount(int x, int y) {
    const DOLMURI_INFO& cluster = m_DolMuri[x];
    const CCalcLend lend(this);
    const CCalcSnapshot trial(this);
    CompareLiberties(x, y);  // marks the shared ones
    for (int p : Points()) {
        if (m_CheckMask[LIBERTY_OWNERS][p] == SHARED_LIBERTY) m_pBadukEngine->CalcAddStone(p, cluster.m_nColor, false);
    }
    const auto must_fill = [&](const OKZIP_INFO& eye) {
        const int p = eye.m_nPoint;
        if (eye.m_Target[0] == y || eye.m_Target[1] == y || !IsEnablePoint(p) || OrgStoneAt(p) != NO_STONE ||
            StoneAt(p) != NO_STONE || IsPaeCheckPoint(*this, x, p))
            return false;
        return AnyOf(Around(p), [&](int q) {
            int stones = 0;
            return StoneAt(q) == cluster.m_nColor && cluster.m_StoneMap[q] &&
                   m_pBadukEngine->CheckDansuAndGetInfo(q, &stones, nullptr) && stones >= 3;
        });
    };
    int count = 0;
    for (int before = -1; count != before;) {
        before = count;
        for (const OKZIP_INFO& eye : Entries(cluster.m_nOkZipCount, cluster.m_OkZip)) {
            if (!must_fill(eye)) continue;
            m_pBadukEngine->CalcAddStone(eye.m_nPoint, cluster.m_nColor, false);
            count += StoneAt(eye.m_nPoint) == cluster.m_nColor;
        }
    }
    return count;
}

// Whether x has at most three points of eye space, one of them on the edge and one diagonal to a living cluster
int CCalcRaces::GetEmptyAttachSideAndOtherGroup(int x) {
    const DOLMURI_INFO& cluster = m_DolMuri[x];
    if (cluster.m_nEmptyAreaCount < 1 || cluster.m_nEmptyAreaCount > 3) return 0;
    bool edge = false, threatened = false;
    for (const EMPTY_AREA_INFO& area : Entries(cluster.m_nEmptyAreaCount, cluster.m_EmptyArea)) {
        if (!IsEnablePoint(area.m_nSeed)) continue;
        edge |= IsSidePoint(area.m_nSeed) || IsCornerPoint(area.m_nSeed);
        threatened |= AnyOf(Diagonals(area.m_nSeed), [&](int q) {
            if (!IsEnablePoint(q) || StoneAt(q) == NO_STONE || cluster.m_AreaMap[q]) return false;
            const int k = GetLinkGroupByStone(x, q);
            return IsEnableGroup(k) && !m_DolMuri[k].m_bDead;
        });
        if (edge && threatened) return 1;
    }
    return 0;
}

// Whether every self point of x is also a self point of the opponent beside it
int CCalcRaces::IsThisGroupIfLive(int x, bool cornerRule) {
    const DOLMURI_INFO& cluster = m_DolMuri[x];
    const auto own = Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo);
    if (own.size() < 2) return 0;
    if (cluster.m_nStoneCount < 6 && AnyOf(own, [this](const SELF_POINT_INFO& self) {
            return IsEnableGroup(self.m_nPartner) && m_DolMuri[self.m_nPartner].m_nHouseNum >= 2;
        }))
        return 0;
    return !AnyOf(own, [&](const SELF_POINT_INFO& self) {
        if (!IsEnableGroup(self.m_nPartner)) return true;
        const DOLMURI_INFO& partner = m_DolMuri[self.m_nPartner];
        const bool small = cornerRule && partner.m_nSelfPointInfoCount == 1 && partner.m_nEmptyCount <= 2;
        return !AnyOf(Entries(partner.m_nSelfPointInfoCount, partner.m_SelfPointInfo), [&](const SELF_POINT_INFO& its) {
            return its.m_nPoint == self.m_nPoint && !(small && IsCornerPoint(its.m_nPoint) && its.m_nAtariSize < 3);
        });
    });
}

// Whether y lies inside x, off the edge, and dies because x keeps its false eyes
int CCalcRaces::IsThisGroupDeadByOkzipHwal(int x, int y) {
    const DOLMURI_INFO& cluster = m_DolMuri[x];
    if (cluster.m_nHouseNum == 0 || m_DolMuri[y].m_nHouseNum >= 2 || GetSelfDeadMatchPointByTwoGroup(x, y) > 0)
        return 0;
    if (GetOkZipCountByTargetGroup(x, y) == 0) {
        const auto [shared, only_x, only_y] = CompareLiberties(x, y);
        if (std::abs(only_x - only_y) < shared) return 0;
    }
    const auto links = Entries(cluster.m_nLinkCount, cluster.m_LinkGroup);
    const auto inside = std::find_if(links.begin(), links.end(), [this](const LINK_GROUP_INFO& link) {
        return IsEnableGroup(link.m_nGroupIndex) && m_DolMuri[link.m_nGroupIndex].m_bInsideGroup;
    });
    return inside != links.end() && inside->m_nGroupIndex == y && IsNotSideAttachGroup(y);
}

// Whether the eye space of x is a corner, the point beside it, and two captured stones
int CCalcRaces::IsInsideEmptyTypeReattackShape(int x) {
    const DOLMURI_INFO& cluster = m_DolMuri[x];
    const int a = cluster.m_EmptyArea[0].m_nSeed, b = cluster.m_EmptyArea[1].m_nSeed;
    return cluster.m_nEmptyAreaCount == 2 && cluster.m_nDeadEmptyCount == 2 &&
           ((IsCornerPoint(a) && IsCornerSidePoint(b)) || (IsCornerPoint(b) && IsCornerSidePoint(a)));
}

int CCalcRaces::IsMakeOneHouseByInputEmptyPointSub(int x, int p) {
    return AnyOf(Around(p), [&](int q) {
        return StoneAt(q) == NO_STONE && GetAllSameColorPointHouseSub(x, q, m_DolMuri[x].m_nColor, p);
    });
}
