#include "GameLogic/Counting/eyes/Eyes.h"

// Which cluster stands beside a point, and which ataris on a cluster involve a third cluster

int CCalcEyes::GetGroupIndexByRoundSameColor(int p, int colour) {
    for (int q : Around(p)) {
        const int k = StoneAt(q) == colour ? GetLinkGroupByStone(CALC_NONE, q) : CALC_NONE;
        if (IsEnableGroup(k)) return k;
    }
    return CALC_NONE;
}

// A cluster diagonal to p that is neither c nor the one beside p
int CCalcEyes::GetCrossPointGroupIndex(int c, int p) {
    int beside = CALC_NONE;
    for (int q : Around(p)) {
        if (!IsEnablePoint(q)) continue;
        const int k = StoneAt(q) != NO_STONE ? GetLinkGroupByStone(CALC_NONE, q) : GetGroupIndexByStoneArea(q);
        if (k != c) beside = k;
    }
    for (int q : Diagonals(p)) {
        if (!IsEnablePoint(q) || StoneAt(q) == NO_STONE) continue;
        const int k = GetLinkGroupByStone(c, q);
        if (IsEnableGroup(k) && k != beside) return k;
    }
    return CALC_NONE;
}

int CCalcEyes::GetPaeCheckOtherGroupIndex(int c, int p) {
    for (int q : AllAround(p)) {
        if (OrgStoneAt(q) != GetAntiColor(m_DolMuri[c].m_nColor)) continue;
        const int k = GetLinkGroupByStone(c, q);
        if (IsEnableGroup(k)) return k;
    }
    return CALC_NONE;
}

int CCalcEyes::GetGroupIndexByCommonEmptyByCross(int c, int p) {
    for (int q : Diagonals(p)) {
        if (StoneAt(q) != m_DolMuri[c].m_nColor) continue;
        const int k = GetLinkGroupByStone(c, q);
        if (IsEnableGroup(k)) return k;
    }
    return CALC_NONE;
}

int CCalcEyes::GetRoundEnableGroupByExceptNoCheckFlag(int c, int except, int p) {
    for (int q : Around(p)) {
        if (!IsEnablePoint(q) || OrgStoneAt(q) == NO_STONE) continue;
        const int k = GetLinkGroupByStone(c, q);
        if (IsEnableGroup(k) && k != except) return k;
    }
    return CALC_NONE;
}

// Whether no third cluster stands beside p
int CCalcEyes::IsOnlyAttachStoneByTwoGroup(int a, int b, int p) {
    return !AnyOf(Around(p), [&](int q) {
        if (!IsEnablePoint(q) || OrgStoneAt(q) == NO_STONE) return false;
        const int k = GetLinkGroupByStone(CALC_NONE, q);
        return IsEnableGroup(k) && k != a && k != b;
    });
}

int CCalcEyes::IsTwoStoneAttachByGroup(int c, int p) {
    const int colour = m_DolMuri[c].m_nColor, other = GetAntiColor(colour);
    const auto around = Around(p);
    return !AnyOf(around, [&](int q) { return OrgStoneAt(q) == other; }) &&
           CountIf(around, [&](int q) { return OrgStoneAt(q) == colour; }) >= 2;
}

int CCalcEyes::IsRoundOutSideFillPoint(int c, int p) {
    return AnyOf(AllAround(p), [&](int q) {
        return IsEnablePoint(q) && m_OutSideFillMap[q] && m_OutSideFillColorMap[q] == m_DolMuri[c].m_nColor;
    });
}

// Whether no stone of the other side stands around p, and the other side can come near in one place at most
int CCalcEyes::IsPerfectSafelyPoint(int p, int colour) {
    if (!IsEnablePoint(p) || GetRoundAntiColorCount(p, colour, true) > 0) return 0;
    return CountIf(AllAround(p), [&](int q) { return StoneAt(q) == NO_STONE && !IsPerfectSafelyPointSub(q, colour); }) <
           2;
}

// How many safe ataris against c are given from a point that touches the attacker, and c or the edge
int CCalcEyes::GetNoDeadDansuPointCountByInsideEmpty(int c, int attacker) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu), [&](const NO_DEAD_DANSU_INFO& atari) {
        const auto around = AllAround(atari.m_nInputPoint);
        return IsEnablePoint(atari.m_nInputPoint) &&
               AnyOf(around, [&](int q) { return !IsEnablePoint(q) || cluster.m_StoneMap[q]; }) &&
               AnyOf(around, [&](int q) { return IsEnablePoint(q) && m_DolMuri[attacker].m_StoneMap[q]; });
    });
}

// How often third clusters stand diagonal to the points of safe ataris
int CCalcEyes::GetNoDeadDansuCountByThreeGroup(int c, int attacker) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto is_third = [&](int q) {
        const int k = GetLinkGroupByStone(c, q);
        return IsEnableGroup(k) && k != attacker;
    };
    const auto apart = [&](int p) { return IsEnablePoint(p) && !AnyOf(Around(p), is_third); };
    int count = 0;
    for (const NO_DEAD_DANSU_INFO& atari : Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu)) {
        if (!apart(atari.m_nInputPoint)) continue;
        count += CountIf(Diagonals(atari.m_nInputPoint), is_third);
        if (apart(atari.m_nDansuPoint)) count += CountIf(Diagonals(atari.m_nDansuPoint), is_third);
    }
    return count;
}

// Plays a chase that begins with a stone on p, and lists where the chased group of four or more stones extends.
void CCalcEyes::IfFillYunDansuProcess(int c, int p) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const CCalcLend lend(this);
    const CCalcSnapshot trial(this);
    m_pBadukEngine->CalcAddStone(p, GetAntiColor(cluster.m_nColor), false);
    int stones = 0, liberty = CALC_NONE;
    const auto is_chased = [&](int q) {
        return IsEnablePoint(q) && StoneAt(q) != NO_STONE && cluster.m_StoneMap[q] &&
               m_pBadukEngine->CheckDansuAndGetInfo(q, &stones, &liberty) && stones >= 4 &&
               !m_pBadukEngine->CheckSelfCapture(liberty, cluster.m_nColor);
    };
    while (cluster.m_nYunDansuFillCount < CALC_LIST_MAX && AnyOf(Around(p), is_chased)) {
        m_pBadukEngine->CalcAddStone(liberty, cluster.m_nColor, false);
        Append(cluster.m_nYunDansuFillCount, cluster.m_YunDansuFill, {liberty, stones});
    }
}

// Whether c has two or more connection points, all of them lie on a chase, and one of them saves several groups
int CCalcEyes::IsChocChocPointMatchYundansuPoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto joints = Entries(cluster.m_nChocChocCount, cluster.m_ChocChoc);
    return joints.size() >= 2 &&
           !AnyOf(joints,
                  [this](const POINT_GROUP_INFO& joint) {
                      const int p = joint.m_nPoint;
                      return IsEnablePoint(p) && !m_ChasePointMap[p] && !m_ChaseNextMap[p];
                  }) &&
           AnyOf(joints, [this](const POINT_GROUP_INFO& joint) {
               return IsEnablePoint(joint.m_nPoint) && m_MultiGroupCountMap[joint.m_nPoint] != 0;
           });
}

// Whether the single point that a stone on p has enclosed is an eye; it is marked in m_CheckMask[GROWN_AREA].
static int IsOnePointVSHouse(CCalcEyes& engine, int c, int p, int* onePointAreas) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const auto points = engine.Points();
    const int eye = *std::find_if(points.begin(), points.end(),
                                  [&engine](int q) { return engine.m_CheckMask[GROWN_AREA][q] != 0; });
    if (IsCornerPoint(p) && IsCornerSidePoint(eye)) {
        const auto entry =
            std::find(SIDE_CORNER_ABLE_ARRAY1, SIDE_CORNER_ABLE_ARRAY1 + 8, eye) - SIDE_CORNER_ABLE_ARRAY1;
        if (engine.OrgStoneAt(SIDE_CORNER_ABLE_ARRAY1[entry ^ 1]) == NO_STONE ||
            engine.OrgStoneAt(CORNER_EDGE_ARRAY4[entry]) == NO_STONE)
            return 0;
    }
    *onePointAreas += cluster.m_AbleEmptyMap[eye] == 1;
    const auto taken = [&](int q) { return cluster.m_VSHouseMap[q] || cluster.m_InsideStoneMap[q]; };
    const auto held = [&](const OKZIP_INFO& okzip) {
        return okzip.m_nPoint == eye && CountIf(okzip.m_Target, [c](int t) { return t != c; }) >= 2;
    };
    if (engine.IsOkZipPoint(c, eye) || AnyOf(engine.Around(eye), taken) ||
        AnyOf(Entries(cluster.m_nReadyOkZipCount, cluster.m_ReadyOkZip), held)) {
        return 0;
    }
    cluster.m_VSHouseMap[eye] = 1;
    return 1;
}

// On how many points one more stone of c would make an eye. The areas found by the eye count are left out.
int CCalcEyes::GetVSHouseNum(int c, int* onePointAreas) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    if (m_nHouseMaskCluster != c) GetPerfectHouseNum(c, false);
    int eyes = 0;
    *onePointAreas = 0;
    for (int p : Points()) {
        // A trial on a point with a stone would remove it: "corner: rectangular six with two outside liberties: alive".
        // Eyes in other areas are not for c: "13 lines, a double atari in the upper side that nobody has played".
        if (StoneAt(p) != NO_STONE || !cluster.m_AreaMap[p] || m_CheckMask[EYE_AREAS][p]) continue;
        SetStone(p, cluster.m_nColor);
        const int size = CheckAllVSHouseRound(c, p);
        eyes += size == 1 ? IsOnePointVSHouse(*this, c, p, onePointAreas) : size != 2 && size != CALC_NONE;
        SetStone(p, NO_STONE);
    }
    return eyes;
}

int CCalcEyes::GetRoundAntiColorOrNetralAreaCount(int c, int p, int colour) {
    return CountIf(AllAround(p), [&](int q) {
        return IsEnablePoint(q) ? StoneAt(q) == GetAntiColor(colour) && !m_DolMuri[c].m_AreaMap[q] : IsDirPoint(p, q);
    });
}

int CCalcEyes::GetRoundAntiEmptyColorCount(int c, int p) {
    return CountIf(AllAround(p), [&](int q) { return StoneAt(q) == NO_STONE && !m_DolMuri[c].m_AreaMap[q]; });
}

int CCalcEyes::GetCrossGroupCountByEmptyPoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Entries(cluster.m_nCrossLinkCount, cluster.m_CrossLink), [this](const CROSS_LINK_INFO& link) {
        return link.m_bOneEmpty && (m_DolMuri[link.m_nGroup].m_nHouseNum >= 2 || IsPerfectSafeHouse(link.m_nGroup));
    });
}
