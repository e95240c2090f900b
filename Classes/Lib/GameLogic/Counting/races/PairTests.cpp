#include "GameLogic/Counting/races/Races.h"

// Questions that the races and the seki tests ask about a cluster a and its opponent b, or about a and all its
// opponents.

// Whether b cuts off a group of a's stones on the edge
int CCalcRaces::IsCrossSeperateGroupByTargetStone(int a, int b) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    const auto groups = Entries(cluster.m_nStoneGroupCount, cluster.m_StoneGroup);
    if (m_DolMuri[b].m_nLinkCount < 2 || m_DolMuri[b].m_nEmptyCount == 0 ||
        CountIf(groups, [](const STONE_GROUP_INFO& group) { return group.m_nGroupPointCount > 2; }) < 2 ||
        !AnyOf(groups, [](const STONE_GROUP_INFO& group) { return group.m_nHouseCount != 0; }))
        return 0;
    return AnyOf(groups, [&](const STONE_GROUP_INFO& group) {
        return group.m_bMatchSide == 1 && group.m_nGroupPointCount >= 3 &&
               AnyOf(AllAround(group.m_nMatchPoint), [&](int q) {
                   return IsEnablePoint(q) && OrgStoneAt(q) != NO_STONE && GetLinkGroupByStone(a, q) == b;
               });
    });
}

// How many steps a could play on from its self points against clusters other than b; 0 if that leads to a false eye
// that b has no part in
int CCalcRaces::GetSelfDeadContinueExceptGroup(int a, int b) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    const auto self_points = Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo);
    if (cluster.m_nInsideGroupNum > 0) return 0;
    const bool ends = AnyOf(Entries(cluster.m_nOkZipCount, cluster.m_OkZip), [&](const OKZIP_INFO& eye) {
        return !AnyOf(eye.m_Target, [b](int k) { return k == b; }) &&
               AnyOf(self_points, [&](const SELF_POINT_INFO& self) {
                   return self.m_nCapturePointCount > 0 && self.m_CapturePoint[0] == eye.m_nPoint;
               });
    });
    if (ends) return 0;
    int sum = 0;
    for (const SELF_POINT_INFO& self : self_points) {
        if (self.m_nPartner != b && self.m_nContinueCount >= 2) sum += self.m_nContinueCount;
    }
    return sum;
}

// A cluster other than b that a beats in a race, because its race value is below `limit`
int CCalcRaces::GetGroupIndexMinimumOtherHouseBattle(int a, int b, int limit) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    int accepted = CALC_NONE;
    for (const HOUSE_BATTLE_INFO& race : Entries(cluster.m_nRaceResult, cluster.m_HouseBattle)) {
        const int c = race.m_nTarget;
        if (!IsEnableGroup(c) || c == a || c == b || m_DolMuri[c].m_nHouseNum > 1) continue;
        const DOLMURI_INFO& other = m_DolMuri[c];
        const bool lost_elsewhere =
            AnyOf(Entries(other.m_nSelfPointInfoCount, other.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
                const int p = self.m_nPartner;
                return IsEnableGroup(p) && p != a && m_DolMuri[p].m_nHouseNum == 1 &&
                       self.m_nAtariSize >= other.m_nStoneCount &&
                       other.m_SelfPointTypeMap[self.m_nPoint] == SELF_POINT &&
                       m_DolMuri[p].m_SelfPointTypeMap[self.m_nPoint] == SELF_POINT;
            });
        if (lost_elsewhere || GetGroupIndexMinimumOtherHouseBattleSub1(
                                  c, a, std::max(race.m_nRestSu, race.m_nTargetLiberty)) != CALC_NONE)
            continue;

        int strength = other.m_nHouseNum > 0 ? GetSelfDeadPointByTwoGroup(a, c, false) : 0;
        if (other.m_nHouseNum == 0) {
            const auto [shared, only_a, only_c] = CompareLiberties(a, c);
            const int apart = std::abs(only_a - only_c);
            if (cluster.m_nHouseNum > 0 && shared >= apart) continue;
            if (cluster.m_nHouseNum == 0 && only_a >= 1 && only_c >= 1 && apart >= 1) strength += shared / (2 * apart);
        }
        if (cluster.m_nHouseBattleWinCount > 0 && cluster.m_nPairGroup == c) return c;
        const int value = race.m_nRestSu + 2 * strength;
        const bool won_against_a = other.m_nHouseBattleWinCount > 0 && other.m_nPairGroup == a;
        const bool more_eyes = IsEnableGroup(b) && m_DolMuri[b].m_nHouseNum > other.m_nHouseNum;
        if (value < limit || (value == limit && !won_against_a && more_eyes)) accepted = c;
    }
    return accepted;
}

// A cluster that c beats in a race; never `a`
int CCalcRaces::GetGroupIndexMinimumOtherHouseBattleSub1(int c, int a, int limit) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    int accepted = CALC_NONE;
    for (const HOUSE_BATTLE_INFO& race : Entries(cluster.m_nRaceResult, cluster.m_HouseBattle)) {
        const int d = race.m_nTarget;
        if (!IsEnableGroup(d) || d == a || m_DolMuri[d].m_nHouseNum > 1) continue;
        const DOLMURI_INFO& other = m_DolMuri[d];
        if (AnyOf(Entries(other.m_nRaceResult, other.m_HouseBattle), [&](const HOUSE_BATTLE_INFO& its) {
                return IsEnableGroup(its.m_nTarget) && its.m_nTarget != c &&
                       m_DolMuri[its.m_nTarget].m_nHouseNum <= 1 && its.m_nRestSu < race.m_nRestSu;
            }))
            continue;
        if (other.m_bInsideGroup && cluster.m_nHouseNum == 1 && other.m_nHouseNum == 1) {
            const auto [shared, only_c, only_d] = CompareLiberties(c, d);
            if (std::abs(only_c - only_d) < shared - 1) return d;
        }
        const int mutual = race.m_nRestSu < limit ? 0 : GetSelfDeadMatchPointByTwoGroup(c, d);
        if (race.m_nRestSu < limit || std::abs(limit - race.m_nRestSu) < 2 * mutual) accepted = d;
    }
    return accepted;
}

// How many eyes of a are false because of b outside, not counting kos and captures on the first line
int CCalcRaces::GetOutSideOkZipByTwoGroup(int a, int b) {
    return CountIf(Entries(m_DolMuri[a].m_nOkZipCount, m_DolMuri[a].m_OkZip), [&](const OKZIP_INFO& eye) {
        const int p = eye.m_nPoint;
        return eye.m_nKind == OKZIP_OUTSIDE && AnyOf(eye.m_Target, [b](int k) { return k == b; }) && IsEnablePoint(p) &&
               !IsExpectablePaeOkzipPoint(a, b, p) && !m_SideDansuMap[p] && !m_SideDansuStoneMap[p];
    });
}

// How many self points a's weak neighbours other than b have against it
int CCalcRaces::GetSelfDeadPointByExceptTargetGroup(int a, int b) {
    int count = 0;
    for (const LINK_GROUP_INFO& link : Entries(m_DolMuri[a].m_nLinkCount, m_DolMuri[a].m_LinkGroup)) {
        const int c = link.m_nGroupIndex;
        if (c == b || !IsEnableGroup(c) || m_DolMuri[c].m_nHouseNum > 1) continue;
        if (m_DolMuri[c].m_nHouseNum == 0 && m_DolMuri[c].m_nLinkCount == 1) continue;
        count += GetSelfDeadPointByTwoGroup(c, a, false);
    }
    return count;
}

// How many liberties its self points against b cost a: two for each false eye that a fills on the way, and at least two
int CCalcRaces::GetSelfDeadExpandPointCountByTwoGroup(int a, int b) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    if (cluster.m_nAbleEmptyCount2 > m_DolMuri[b].m_nAbleEmptyCount2 + 1) return 0;
    int weight = 0;
    for (const SELF_POINT_INFO& self : Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo)) {
        if (self.m_bWholeAtari || self.m_nPartner != b || self.m_nAtariSize < 2) continue;
        for (int p : Entries(self.m_nCapturePointCount, self.m_CapturePoint)) {
            if (!IsEnablePoint(p)) break;
            const int eyes = CountIf(Entries(cluster.m_nOkZipCount, cluster.m_OkZip), [&](const OKZIP_INFO& eye) {
                return eye.m_nPoint == p && !IsExpectablePaeOkzipPoint(a, b, p);
            });
            if (eyes == 1) weight += 2;
        }
        weight = std::max(weight, 2);
    }
    return weight;
}

// How many false eyes a makes in its opponents other than b, at points where those opponents would be in atari
// themselves
int CCalcRaces::GetSelfDeadExpandPointCount(int a, int b) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    int count = 0, last = CALC_NONE;
    for (const SELF_POINT_INFO& self : Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo)) {
        const int c = self.m_nPartner;
        if (self.m_bWholeAtari || !IsEnableGroup(c) || c == last || c == b) continue;
        last = c;
        const DOLMURI_INFO& partner = m_DolMuri[c];
        for (const OKZIP_INFO& eye : Entries(partner.m_nOkZipCount, partner.m_OkZip)) {
            if (eye.m_nKind != OKZIP_OUTSIDE || !AnyOf(eye.m_Target, [a](int k) { return k == a; })) continue;
            count += CountIf(Entries(partner.m_nSelfPointInfoCount, partner.m_SelfPointInfo),
                             [&](const SELF_POINT_INFO& its) {
                                 return AnyOf(Entries(its.m_nCapturePointCount, its.m_CapturePoint),
                                              [&](int p) { return p == eye.m_nPoint; });
                             });
        }
    }
    return count;
}

// Whether a has a single cluster inside it, and the two have a self point in common
int CCalcRaces::IsThisGroupGetInsideAndSelfDead(int a, int b, int* inside) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    const int g = cluster.m_nInsideGroupCount == 1 ? cluster.m_InsideGroup[0].m_nGroup : int{CALC_NONE};
    if (!IsEnableGroup(g) || b == g) return 0;
    const bool tiny = m_DolMuri[g].m_nStoneCount <= 2 && m_DolMuri[g].m_nLibertyCount <= 2;
    if ((tiny && std::abs(cluster.m_nLibertyCount - m_DolMuri[b].m_nLibertyCount) > 1) ||
        GetSelfDeadMatchPointByTwoGroup(a, g) == 0)
        return 0;
    *inside = g;
    return 1;
}

// How many false eyes b has because of clusters of a's colour that stand next to b's own liberties. Reads these
// liberties (SECOND_LIBERTY) from m_CheckMask[LIBERTY_OWNERS].
int CCalcRaces::GetMatchPointAttachOkzipMakeIndex(int a, int b) {
    int count = 0, last = CALC_NONE;
    for (int p : Points()) {
        if (m_CheckMask[LIBERTY_OWNERS][p] != SECOND_LIBERTY) continue;
        for (int q : Around(p)) {
            const int c = StoneAt(q) == m_DolMuri[a].m_nColor ? GetLinkGroupByStone(CALC_NONE, q) : int{CALC_NONE};
            if (!IsEnableGroup(c) || c == b) continue;
            int eye = CALC_NONE;
            if (GetOkZipCountByTargetGroupGetInfo(b, c, &eye) == 1 && eye != last) {
                last = eye;
                ++count;
            }
            break;
        }
    }
    return count;
}

// Whether one of the two stands beside a corner on the first line and the other on the 2-2 point, while the corner and
// the point on its other side are empty
int CCalcRaces::IsEdgeStoneCrossGroup(int a, int b) {
    for (int i = 0; i < 8; ++i) {
        const int p = SIDE_CORNER_ABLE_ARRAY1[i], corner = SIDE_CORNER_ABLE_ARRAY2[i];
        const int beside = SIDE_CORNER_ABLE_ARRAY1[i ^ 1];
        const int inner = *(std::find(CORNER_EDGE_ARRAY6, CORNER_EDGE_ARRAY6 + 8, corner) + 1);
        if (OrgStoneAt(corner) != NO_STONE || OrgStoneAt(beside) != NO_STONE) continue;
        if ((m_DolMuri[a].m_StoneMap[p] && m_DolMuri[b].m_StoneMap[inner]) ||
            (m_DolMuri[b].m_StoneMap[p] && m_DolMuri[a].m_StoneMap[inner]))
            return 1;
    }
    return 0;
}

// Liberties of a against its other eyeless opponents, summed up
void CCalcRaces::GetSelfRecommandPointByOtherBigGroup(int a, int t, int* shared, int* onlyA, int* onlyOther) {
    *shared = *onlyA = *onlyOther = 0;
    for (const LINK_GROUP_INFO& link : Entries(m_DolMuri[a].m_nLinkCount, m_DolMuri[a].m_LinkGroup)) {
        const int c = link.m_nGroupIndex;
        if (!IsEnableGroup(c) || c == t || c == a || m_DolMuri[c].m_nHouseNum > 0 || m_DolMuri[c].m_nLinkCount == 1)
            continue;
        const auto [both, only_a, only_c] = CompareLiberties(a, c);
        *shared += both;
        *onlyA += only_a;
        *onlyOther += only_c;
    }
}

// How many of a's liberties are self points of its opponents other than b. Opponents that share a self point with a do
// not count.
int CCalcRaces::CheckAllRoundPointIsOtherSelfDeath(int a, int b) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    int count = 0;
    for (const LINK_GROUP_INFO& link : Entries(cluster.m_nLinkCount, cluster.m_LinkGroup)) {
        const int c = link.m_nGroupIndex;
        if (c == b || !IsEnableGroup(c)) continue;
        const DOLMURI_INFO& other = m_DolMuri[c];
        if (AnyOf(Points(), [&](int p) {
                return cluster.m_SelfPointTypeMap[p] == SELF_POINT && other.m_SelfPointTypeMap[p] == SELF_POINT;
            }))
            continue;
        count += CountIf(Entries(other.m_nSelfPointInfoCount, other.m_SelfPointInfo),
                         [&](const SELF_POINT_INFO& self) { return link.m_RoundPointMap[self.m_nPoint] != 0; });
    }
    return count;
}
