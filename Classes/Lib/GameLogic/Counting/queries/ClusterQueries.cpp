/*
 * Reads the cluster records in m_DolMuri and turns them into counts, indexes and yes or no
 * answers; apart from ClearCheckMask, nothing here writes. The records must be filled before a
 * question is asked. Most queries walk a list together with its own count, and many keep just the
 * entries that name a second cluster. Such an answer comes from the first cluster's record, so
 * swapping the two arguments can change it. Cluster indexes mostly go straight into m_DolMuri, so
 * callers must pass valid ones.
 */
#include "GameLogic/Counting/queries/Queries.h"

// Answers that the record of a cluster gives, or the records of two that face each other.

void CCalcQueries::ClearCheckMask() {
    // sizeof spans all the masks only as long as the member is an array; for a pointer it would
    // give the size of the pointer.
    std::memset(m_CheckMask, 0, sizeof m_CheckMask);
    // Clusters are numbered from 0, so -1 matches none of them once the masks are empty.
    m_nHouseMaskCluster = -1;
}

// The lowest matching index wins. A stone that belongs only to `except` gives CALC_NONE, just as
// an empty or off-board point does, so callers cannot tell these cases apart.
int CCalcQueries::GetLinkGroupByStone(int except, int p) {
    if (!IsEnablePoint(p)) return CALC_NONE;
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        if (c != except && m_DolMuri[c].m_StoneMap[p]) return c;
    }
    return CALC_NONE;
}

// Goes by area instead of stones, so an empty point can have an answer too. Where areas overlap,
// the lowest index is returned.
int CCalcQueries::GetGroupIndexByStoneArea(int p) {
    if (!IsEnablePoint(p)) return CALC_NONE;
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        if (m_DolMuri[c].m_AreaMap[p]) return c;
    }
    return CALC_NONE;
}

// The result is a position in the link list of c, not a cluster index.
int CCalcQueries::GetLinkListIndex(int c, int t) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int i = 0; i < cluster.m_nLinkCount; ++i) {
        if (cluster.m_LinkGroup[i].m_nGroupIndex == t) return i;
    }
    return CALC_NONE;
}

int CCalcQueries::IsInsideGroupByThisGroup(int c, int t) {
    // The link test comes first, so the record of t is read only when the list of c names t. The
    // single link of t is not compared with c.
    return GetLinkListIndex(c, t) != CALC_NONE && m_DolMuri[t].m_nHouseNum <= 1 && m_DolMuri[t].m_nLinkCount == 1;
}

// Atari points, self points, connection points

int CCalcQueries::GetMakingDansuPointCountByGroup(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    // Two stones in atari do not count, three do.
    return CountIf(Entries(cluster.m_nDansuPointCount, cluster.m_DansuPoint),
                   [](const DANSU_POINT_INFO& atari) { return atari.m_nStones > 2; });
}

int CCalcQueries::GetSelfDeadPointByTwoGroup(int c, int t, bool strong) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
        // With `strong`, a point with one capture point and two stones in atari is left out, while
        // three stones, or a second capture point, let it in.
        return self.m_nPartner == t && (!strong || self.m_nCapturePointCount >= 2 || self.m_nAtariSize > 2);
    });
}

int CCalcQueries::GetSelfDeadMatchPointByTwoGroup(int c, int t) {
    const DOLMURI_INFO &one = m_DolMuri[c], &two = m_DolMuri[t];
    int count = 0;
    for (const SELF_POINT_INFO& own : Entries(one.m_nSelfPointInfoCount, one.m_SelfPointInfo)) {
        if (own.m_nPartner != t) continue;
        // Matches are counted as pairs: if c lists a point twice for t and t lists it once for c,
        // the result is 2.
        count += CountIf(Entries(two.m_nSelfPointInfoCount, two.m_SelfPointInfo), [&](const SELF_POINT_INFO& other) {
            return other.m_nPartner == c && other.m_nPoint == own.m_nPoint;
        });
    }
    return count;
}

int CCalcQueries::GetChocChocCountByTwoGroup(int c, int t) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto self_points = Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo);
    return CountIf(Entries(cluster.m_nChocChocCount, cluster.m_ChocChoc), [&](const POINT_GROUP_INFO& joint) {
        // A joint is dropped when it is the first capture point of a self point that puts three or
        // more stones in atari, whichever partner that self point has. The count is tested first
        // because an empty capture list has no first entry to compare.
        return joint.m_nGroup == t && IsEnablePoint(joint.m_nPoint) &&
               !AnyOf(self_points, [&](const SELF_POINT_INFO& self) {
                   return self.m_nCapturePointCount > 0 && self.m_CapturePoint[0] == joint.m_nPoint &&
                          self.m_nAtariSize > 2;
               });
    });
}

int CCalcQueries::GetSideChocChocPointCount(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto ko_points = Entries(cluster.m_nPaeCheckCount, cluster.m_PaeCheck);
    return CountIf(Entries(cluster.m_nChocChocCount, cluster.m_ChocChoc), [&](const POINT_GROUP_INFO& joint) {
        // A ko entry at the same point removes the joint, no matter which cluster the ko is with.
        return IsSidePoint(joint.m_nPoint) &&
               !AnyOf(ko_points, [&](const POINT_GROUP_INFO& ko) { return ko.m_nPoint == joint.m_nPoint; });
    });
}

int CCalcQueries::GetMultiDansuPointCountTargetGroup(int c, int t) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Entries(cluster.m_nMultiPointCount, cluster.m_MultiPoint),
                   [t](const POINT_GROUP_INFO& entry) { return entry.m_nGroup == t; });
}

int CCalcQueries::GetAttackYundansuPoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    int stones = 0;
    // The last fill is left out of the sum: values 3, 2 and 4 give 5, and a list of one or none
    // gives 0.
    for (int i = 0; i + 1 < cluster.m_nYunDansuFillCount; ++i) stones += cluster.m_YunDansuFill[i].m_nValue;
    return stones;
}

int CCalcQueries::GetPaeCountByTwoGroup(int c, int t) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Entries(cluster.m_nPaeCheckCount, cluster.m_PaeCheck),
                   [t](const POINT_GROUP_INFO& entry) { return entry.m_nGroup == t; });
}

int CCalcQueries::GetSideSingleDansuSSangRipPointCountByTwoGroup(int c, int t) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Entries(cluster.m_nPreInputCount, cluster.m_PreInput),
                   [t](const POINT_GROUP_INFO& entry) { return entry.m_nGroup == t; });
}

int CCalcQueries::GetNoDeadDansuCountByGroup(int c, int attacker, bool check) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto false_eyes = Entries(cluster.m_nOkZipCount, cluster.m_OkZip);
    return CountIf(Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu), [&](const NO_DEAD_DANSU_INFO& atari) {
        if (atari.m_nAttacker != attacker) return false;
        const bool at_false_eye = AnyOf(false_eyes, [&](const OKZIP_INFO& eye) {
            return eye.m_nPoint == atari.m_nDansuPoint && eye.m_Target[0] == attacker;
        });
        // Without `check`, every atari by this attacker counts. With it, one at a false eye whose
        // first target is the attacker counts only if the attacker's own record confirms it for
        // one or two stones.
        return !check || !at_false_eye || IsOkZipPointIsTargetGroupsMatching(c, attacker, atari.m_nDansuPoint);
    });
}

int CCalcQueries::GetNoDeadDansuCountAbleDeadPointByOtherGroup(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu), [&](const NO_DEAD_DANSU_INFO& atari) {
        // The point is checked before it is used as an index into the map.
        return atari.m_nAttacker != c && atari.m_nAttacker != atari.m_nPointGroup &&
               IsEnablePoint(atari.m_nDansuPoint) && cluster.m_AbleEmptyMap2[atari.m_nDansuPoint];
    });
}

// False eyes

int CCalcQueries::IsRegistOkZipPoint(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return AnyOf(Entries(cluster.m_nOkZipCount, cluster.m_OkZip),
                 [p](const OKZIP_INFO& eye) { return eye.m_nPoint == p; });
}

// Whether b can put one or two stones of a in atari, and no other group, so that their last liberty is p. Such an atari
// counts even if p is a false eye of a.
int CCalcQueries::IsOkZipPointIsTargetGroupsMatching(int a, int b, int p) {
    if (!IsEnableGroup(b) || !IsEnablePoint(p) || m_MultiGroupCountMap[p] >= 2) return 0;
    const DOLMURI_INFO& cluster = m_DolMuri[b];
    return AnyOf(Entries(cluster.m_nDansuPointCount, cluster.m_DansuPoint), [&](const DANSU_POINT_INFO& atari) {
        return atari.m_nDansuPoint == p && atari.m_nGroup == a && atari.m_nStones <= 2;
    });
}

int CCalcQueries::IsExpectablePaeOkzipPoint(int c, int t, int p) {
    // The neighbours of p are judged on the working board, so stones the engine has played count
    // here.
    if (!IsEnableGroup(t) || m_DolMuri[c].m_bInsideGroup || !IsAllSameColorPoint(p, m_DolMuri[c].m_nColor)) return 0;
    const DOLMURI_INFO& cluster = m_DolMuri[t];
    // Exactly two stones are required; an atari on one or three does not qualify.
    return AnyOf(Entries(cluster.m_nDansuPointCount, cluster.m_DansuPoint),
                 [p](const DANSU_POINT_INFO& atari) { return atari.m_nDansuPoint == p && atari.m_nStones == 2; });
}

// Eye space and stone groups

int CCalcQueries::IsNonLinkableStoneGroupCount(int c) {
    // Gives the number of groups without a link to a previous one, not just a yes or no.
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Entries(cluster.m_nStoneGroupCount, cluster.m_StoneGroup),
                   [](const STONE_GROUP_INFO& group) { return group.m_bLinkPrev == 0; });
}

int CCalcQueries::IsPrevMakeHousePoint(int c, int a, int b) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    // The answer is 1 when neither a nor b occurs in any entry, as either of its two points; an
    // empty list therefore gives 1.
    return !AnyOf(Entries(cluster.m_nMakeHousePointCount, cluster.m_MakeHousePoint), [&](const MAKE_HOUSE_INFO& eye) {
        return eye.m_nMakePoint == a || eye.m_nMakePoint == b || eye.m_nPoint == a || eye.m_nPoint == b;
    });
}

int CCalcQueries::IsEmptyListOnlyOne(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto areas = Entries(cluster.m_nEmptyAreaCount, cluster.m_EmptyArea);
    // An area passes if it has at most one point or if its size equals its side stone count: size
    // 3 with count 3 passes, with count 2 it fails the whole cluster. No areas at all gives 0.
    return !areas.empty() && !AnyOf(areas, [](const EMPTY_AREA_INFO& area) {
        return area.m_nSize > 1 && area.m_nSize != area.m_nSideStoneCount;
    });
}

int CCalcQueries::GetAbleEmptyListCountByThisGroup(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int count = CountIf(Entries(cluster.m_nLastAreaCount, cluster.m_LastArea), [&](const EMPTY_AREA_INFO& area) {
        return area.m_bValid == 1 && IsEnablePoint(area.m_nSeed) && cluster.m_AbleEmptyMap2[area.m_nSeed] == 1;
    });
    // Never below 1, so a result of 1 can also mean that no area qualified.
    return std::max(count, 1);
}

// Whether the dead shape under judgement lies along two edges
int CCalcQueries::IsEmptyDeadAttachTwoFace(int c) {
    int first = 0;
    for (int p : Points()) {
        const int side = m_DolMuri[c].m_DeathShapeMap[p] ? IsSidePoint(p) : 0;
        // Comparing with the first side found is enough, since two different sides cannot both
        // equal it.
        if (side && first && side != first) return 1;
        if (side) first = side;
    }
    return 0;
}

int CCalcQueries::IsNotSideAttachGroup(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    int others = 0;
    for (int p : Points()) {
        if (!IsSidePoint(p)) continue;
        // One stone or one point of eye space on the first line settles the answer; other area
        // points there are tolerated up to a single one.
        if (cluster.m_StoneMap[p] || cluster.m_AbleEmptyMap[p] || cluster.m_AbleEmptyMap2[p]) return 0;
        others += cluster.m_AreaMap[p] != 0;
    }
    return others < 2;
}

int CCalcQueries::GetOutBoundaryCount(int c) {
    const auto points = Points();
    // Emptiness is judged on the original board, so a point where only the engine has played still
    // counts.
    return CountIf(points, [&](int p) {
        return m_DolMuri[c].m_AreaMap[p] && OrgStoneAt(p) == NO_STONE && IsOutBoundaryArea(c, p);
    });
}

// Whether an empty point or a stone of the other side lies beside p, outside the area of the cluster
int CCalcQueries::IsOutBoundaryArea(int a, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    // Stones of the cluster's own colour outside its area do not make p a boundary point.
    // Off-board neighbours are dropped before the map is read.
    return AnyOf(Around(p),
                 [&](int q) { return IsEnablePoint(q) && !cluster.m_AreaMap[q] && OrgStoneAt(q) != cluster.m_nColor; });
}

int CCalcQueries::CountOkZipHeldBy(int c, int g) {
    int held = 0;
    for (const OKZIP_INFO& eye : Entries(m_DolMuri[c].m_nOkZipCount, m_DolMuri[c].m_OkZip)) {
        // Each eye adds up to 2, one for the targets and one for the pair. With g as second target
        // and first of the pair it adds 2; with g in both target slots alone it adds 1.
        held += eye.m_Target[0] == g || eye.m_Target[1] == g;
        held += eye.m_TargetPair[0] == g || eye.m_TargetPair[1] == g;
    }
    return held;
}
