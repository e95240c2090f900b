#include "GameLogic/Counting/life/Life.h"

// Points where one more stone would make an eye, and whether the other side can spoil them all.

// Whether c holds the 2-2 point of the corner beside p and, as long as it has no eye, the point across the corner, too
static int IsCornerHeld(const CCalcLife& engine, int c, int p) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int entry =
        static_cast<int>(std::find(SIDE_CORNER_ABLE_ARRAY1, SIDE_CORNER_ABLE_ARRAY1 + 8, p) - SIDE_CORNER_ABLE_ARRAY1);
    const int across = SIDE_CORNER_ABLE_ARRAY1[entry ^ 1], inner = CORNER_EDGE_ARRAY4[entry];
    return cluster.m_StoneMap[inner] && engine.OrgStoneAt(inner) != NO_STONE &&
           (cluster.m_nHouseNum > 0 || cluster.m_StoneMap[across]);
}

// Notes whether t can make an eye with a stone on p, a point in the area of c.
static void AddMakeHousePoint(CCalcLife& engine, int c, int t, int p) {
    DOLMURI_INFO &cluster = engine.m_DolMuri[c], &owner = engine.m_DolMuri[t];
    MAKE_HOUSE_INFO eye{};
    if (engine.m_pBadukEngine->CheckSelfDeathPos(p, owner.m_nColor, nullptr)) return;
    const int matches = engine.CheckSameColorPointHouse(t, p, &eye.m_nMakePoint);
    // A stone there makes no eye: "corner: the L group with a descent, taken in the middle: dead".
    if (matches == 0 || !engine.IsMakeHousePointEnable(eye.m_nMakePoint) ||
        !engine.IsPrevMakeHousePoint(t, eye.m_nMakePoint, p)) {
        return;
    }
    eye.m_nPoint = p;
    eye.m_nMatchCount = c == t ? matches : 0;
    eye.m_nOpenCount = engine.GetRoundEmptyCount(eye.m_nMakePoint, p, owner.m_nColor);
    if (!Append(owner.m_nMakeHousePointCount, owner.m_MakeHousePoint, eye)) return;
    owner.m_nMakeHouseCornerCount += IsCornerPoint(eye.m_nMakePoint) != 0;
    if (eye.m_nOpenCount == 1 || eye.m_nMatchCount == 1) {
        Append(cluster.m_nMakeHouseOnePointCount, cluster.m_MakeHouseOnePoint, eye.m_nMakePoint);
    }
}

// Looks through the area of c for points where a stone makes an eye, either for c or for a cluster beside it.
void CCalcLife::GetMakeHousePoint(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (cluster.m_nStoneCount < 2) return;
    cluster.m_nHouseSpaceCount = cluster.m_nHouseSpaceOutCount = 0;
    for (int p : Points()) {
        if ((cluster.m_AbleEmptyMap[p] || cluster.m_AbleEmptyMap2[p]) &&
            (IsCornerPoint(p) || cluster.m_nStoneCount > 3)) {
            ++cluster.m_nHouseSpaceCount;
            cluster.m_nHouseSpaceOutCount +=
                AnyOf(Diagonals(p), [&](int q) { return IsEnablePoint(q) && !cluster.m_AreaMap[q]; });
        }
        // A trial on this point would remove the stone that stands here in the given position:
        // "9 lines, the only eye of a chain turns out false".
        if (OrgStoneAt(p) != NO_STONE || (StoneAt(p) != NO_STONE && !m_OutSideFillMap[p])) continue;
        if (!cluster.m_AreaMap[p] || cluster.m_AbleEmptyMap[p] || m_PreInputPointMap[p]) continue;
        const bool beside_corner = IsCornerSidePoint(p) != 0;
        if (beside_corner ? !IsCornerHeld(*this, c, p) : !IsCornerPoint(p) && cluster.m_nStoneCount < 4) continue;

        const int t = GetGroupIndexByStoneAreaExceptGroup(p, c);
        if (IsEnableGroup(t) && m_DolMuri[t].m_nStoneCount > (beside_corner ? 1 : 3)) AddMakeHousePoint(*this, c, t, p);
        AddMakeHousePoint(*this, c, c, p);
    }
}

// How many points around p become an eye of c once it plays at p. `makePoint` gets the last of them.
int CCalcLife::CheckSameColorPointHouse(int c, int p, int* makePoint) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    int matches = 0;
    for (int q : AllAround(p)) {
        // A point that is an eye already is not a new one:
        // "seki with an eye on either side, though one cuts the other".
        if (!IsEnablePoint(q) || !cluster.m_AreaMap[q] || cluster.m_AbleEmptyMap[q] == 1 || m_PreDansuStoneMap[q] ||
            (StoneAt(q) != NO_STONE && OrgStoneAt(q) != NO_STONE) || !IsAbleEmptyPointSide(c, q) ||
            !CheckAllSameColorPointMakeHouseSub(c, q, cluster.m_nColor, p)) {
            continue;
        }
        ++matches;
        *makePoint = q;
    }
    return matches;
}

int CCalcLife::IsAbleEmptyPointSide(int c, int p) {
    return !AnyOf(Around(p),
                  [&](int q) { return m_DolMuri[c].m_AbleEmptyMap[q] == 1 || m_DolMuri[c].m_AbleEmptyMap2[q] == 1; });
}

int CCalcLife::IsMakeHousePointEnable(int p) {
    if (!IsSidePoint(p) && !IsCornerPoint(p)) return 1;
    return !AnyOf(Diagonals(p), [&](int q) { return m_PaeDeadMap[q] || m_PreDansuMarkMap[q]; });
}

// What the points that make an eye are worth

// How many points one stone surely turns into an eye: nearly closed, and among connected stones
int CCalcLife::GetMakeHousePointCountByOne(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto groups = Entries(cluster.m_nStoneGroupCount, cluster.m_StoneGroup);
    return CountIf(Entries(cluster.m_nMakeHousePointCount, cluster.m_MakeHousePoint), [&](const MAKE_HOUSE_INFO& eye) {
        const int p = eye.m_nMakePoint;
        return eye.m_nMatchCount == 1 && eye.m_nOpenCount < 3 && !cluster.m_AbleEmptyMap[p] &&
               AnyOf(groups,
                     [&](const STONE_GROUP_INFO& group) {
                         return group.m_bLinkPrev && AnyOf(Around(p), [&](int q) { return group.m_PointMap[q] != 0; });
                     }) &&
               IsRoundAllSameColorCrossCount(c, eye.m_nPoint, p, cluster.m_nColor);
    });
}

// Whether only stones of this colour and eye space of c lie around p, except for one diagonal point at most
int CCalcLife::IsRoundAllSameColorCrossCount(int c, int except, int p, int colour) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto open = [&](int q) {
        if (q == except || !IsEnablePoint(q) || OrgStoneAt(q) == colour) return false;
        return OrgStoneAt(q) != NO_STONE || (!cluster.m_AbleEmptyMap[q] && !cluster.m_AbleEmptyMap2[q]);
    };
    return !AnyOf(Around(p), open) && CountIf(Diagonals(p), open) < 2;
}

// Whether c can make an eye away from the eye space that it has, and no third cluster is in the way
int CCalcLife::IsMakeHouseUnMatchAbleDeathPoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    if (IsNonLinkableStoneGroupCount(c) > 1 ||
        AnyOf(Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu), [c](const NO_DEAD_DANSU_INFO& atari) {
            return atari.m_nAttacker != atari.m_nPointGroup && atari.m_nAttacker != c && atari.m_nPointGroup != c;
        })) {
        return 0;
    }
    bool closed = false;
    for (const MAKE_HOUSE_INFO& eye : Entries(cluster.m_nMakeHousePointCount, cluster.m_MakeHousePoint)) {
        const int p = eye.m_nMakePoint;
        const bool inner = !IsCornerPoint(p) && !IsSidePoint(p);
        closed |= eye.m_nMatchCount >= 2 || eye.m_nOpenCount < (inner ? 2 : 1);
        for (int step : {-2 * m_nWidth, -m_nWidth, -2, -1, 0, 1, 2, m_nWidth, 2 * m_nWidth}) {
            const int q = p + step;
            if (IsEnablePoint(q) && (cluster.m_AbleEmptyMap[q] == 1 || cluster.m_AbleEmptyMap2[q] == 1)) return 0;
        }
    }
    return closed;
}

// Whether an atari by c and its answer leave stones whose last liberty is a connection point of other clusters. See
// "White is dead on the right, Black on the left".
int CCalcLife::IsDansuChocChocPointMatch(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int other = GetAntiColor(cluster.m_nColor);
    for (const DANSU_POINT_INFO& atari : Entries(cluster.m_nDansuPointCount, cluster.m_DansuPoint)) {
        const CCalcSnapshot snapshot(this);
        int liberty = CALC_NONE;
        if (m_pBadukEngine->CheckDansu2(atari.m_nDansuPoint, nullptr, &liberty)) {
            m_pBadukEngine->CalcAddStone(liberty, other, false);
        }
        for (const POINT_GROUP_INFO& joint : Entries(cluster.m_nChocChocByOtherCount, cluster.m_ChocChocByOther)) {
            if (joint.m_nPoint == atari.m_nDansuPoint) {
                m_pBadukEngine->CalcAddStone(atari.m_nInputPoint, cluster.m_nColor, false);
                m_pBadukEngine->CalcAddStone(atari.m_nDansuPoint, other, false);
                m_pBadukEngine->CheckDansu2(atari.m_nDansuPoint, nullptr, &liberty);
            }
            if (joint.m_nPoint == liberty) return 1;
        }
    }
    return 0;
}

// Whether a stone that stage 1 has added beside an eye stands in a false eye
int CCalcLife::IsAddDansuMatchMakeDansuPoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return AnyOf(Entries(cluster.m_nAddStoneCount, cluster.m_AddStone), [&](const POINT_VALUE_INFO& added) {
        return AnyOf(Entries(cluster.m_nHousePointCount, cluster.m_HousePoint),
                     [&](int eye) { return IsDirPoint(added.m_nPoint, eye) && cluster.m_AbleEmptyMap2[eye] == 1; }) &&
               IsOkZipPoint(c, added.m_nPoint);
    });
}

// Whether c has eye space beside a corner, and a stone on the corner's other side
int CCalcLife::IsAbleEmptyGetSideCornerPoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int i = 0; i < 8; ++i) {
        if (cluster.m_AbleEmptyMap[CORNER_EDGE_ARRAY2[i]] == 1 &&
            OrgStoneAt(CORNER_EDGE_ARRAY2[i ^ 1]) == cluster.m_nColor) {
            return 1;
        }
    }
    return 0;
}

int CCalcLife::CheckRoundIsLinkableEmpty(int c, int p) {
    return AnyOf(Around(p), [&](int q) { return OrgStoneAt(q) == NO_STONE && IsThisEmptyTouchLiveGroup(c, q); });
}

// Whether another cluster around p lives, or has much room
int CCalcLife::IsThisEmptyTouchLiveGroup(int c, int p) {
    return AnyOf(AllAround(p), [&](int q) {
        const int t = OrgStoneAt(q) == NO_STONE ? int{CALC_NONE} : GetLinkGroupByStone(c, q);
        return IsEnableGroup(t) &&
               (m_DolMuri[t].m_nHouseNum > 1 || m_DolMuri[t].m_bLiveByHouse || m_DolMuri[t].m_nEmptyCount > 7);
    });
}
