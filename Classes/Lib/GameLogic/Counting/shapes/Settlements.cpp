#include "GameLogic/Counting/shapes/Shapes.h"

// What becomes of two clusters that fight for one eye, and the questions that decide it.

static void SetOneHouse(DOLMURI_INFO& cluster, bool dead) {
    cluster.m_bDead = dead;
    cluster.m_bDecided = cluster.m_bOneHouseDecided = 1;
}

static void SetBattle(DOLMURI_INFO& cluster, int role, int target) {
    cluster.m_nBattleRole = role;
    cluster.m_nBattleTarget = target;
}

// The loser dies and the winner lives. Both note their role and their opponent, unless they have exactly the same self
// points: then neither can start.
void CCalcShapes::ProcessOneHouseDeadProcessByForceInside(int loser, int winner, bool noRole, bool skipSelfCheck) {
    if (loser < 0 || loser >= CALC_GROUP_MAX || winner < 0 || winner >= CALC_GROUP_MAX) return;
    DOLMURI_INFO &lost = m_DolMuri[loser], &won = m_DolMuri[winner];
    if (!skipSelfCheck) {
        bool both = false, one = false;
        for (int p : Points()) {
            const bool a = lost.m_SelfPointTypeMap[p] == SELF_POINT, b = won.m_SelfPointTypeMap[p] == SELF_POINT;
            both |= a && b;
            one |= a != b;
        }
        noRole |= both && !one;
    }
    SetOneHouse(lost, true);
    lost.m_bOneHouseLost = 1;
    if (!noRole) SetBattle(lost, ROLE_LOST, winner);
    if (!IsEnableGroup(winner)) return;
    SetOneHouse(won, false);
    if (!noRole) SetBattle(won, ROLE_WON, loser);
    won.m_nBattleStatus = NOT_IN_SEKI;
    // Without this return the living group around both would die with the loser:
    // "one stone among six points does not kill".
    if (won.m_nStage5Type != HOLDS_ONE_OF_TWO) return;
    for (const INSIDE_GROUP_INFO& inside : Entries(won.m_nInsideGroupCount, won.m_InsideGroup)) {
        if (IsEnableGroup(inside.m_nGroup)) m_DolMuri[inside.m_nGroup].m_bDead = 1;
    }
}

// The loser dies and the winner lives, whatever their self points are. If the winner had lost to a third cluster
// before, that cluster dies now.
void CCalcShapes::ProcessOneHouseDeadProcessByForce(int loser, int winner) {
    DOLMURI_INFO& lost = m_DolMuri[loser];
    SetOneHouse(lost, true);
    lost.m_bOneHouseLost = 1;
    SetBattle(lost, ROLE_LOST, winner);
    ++lost.m_nOneHouseDeadCount;
    m_bBigChanged = 1;
    if (!IsEnableGroup(winner)) return;
    DOLMURI_INFO& won = m_DolMuri[winner];
    SetOneHouse(won, false);
    ++won.m_nOneHouseDeadCount;
    if (won.m_nBattleRole == ROLE_LOST && IsEnableGroup(won.m_nBattleTarget))
        m_DolMuri[won.m_nBattleTarget].m_bDead = m_DolMuri[won.m_nBattleTarget].m_bDecided = 1;
}

// Both live in seki, unless one of them has already lost to the other.
void CCalcShapes::FinalProcessBigByInside(int c, int t) {
    const auto lost_against = [this](int a, int b) {
        return m_DolMuri[a].m_nBattleRole == ROLE_LOST && m_DolMuri[a].m_nBattleTarget == b;
    };
    if (lost_against(c, t) || lost_against(t, c)) return;
    for (const auto [a, partner] : {std::array{c, t}, std::array{t, c}}) {
        DOLMURI_INFO& cluster = m_DolMuri[a];
        cluster.m_bDead = 0;
        cluster.m_bDecided = 1;
        cluster.m_nBattleStatus = IN_SEKI;
        SetBattle(cluster, ROLE_SEKI, partner);
        Append(cluster.m_nBigGroupCount, cluster.m_BigGroup, partner);
        if (!HasBigPair(cluster, partner)) Append(cluster.m_nBigPairCount, cluster.m_BigPair, {SEKI_BY_SHAPE, partner});
    }
}

// Whether c can link p to a friendly cluster three points away: the points between are empty, and once c plays the
// nearer one, a stone that cuts at the farther one is in atari.
int CCalcShapes::IsLinkedGroupDoubleCrossSub(int c, int p) {
    const int colour = m_DolMuri[c].m_nColor;
    for (int step : {1, -1, m_nWidth, -m_nWidth}) {
        const int far = p + 3 * step;
        // No link leads past a stone: "three stones in a bulky five: seki".
        if (OrgStoneAt(p + step) != NO_STONE || OrgStoneAt(p + 2 * step) != NO_STONE) continue;
        if (OrgStoneAt(far) != colour || m_DolMuri[c].m_StoneMap[far]) continue;
        const CCalcSnapshot trial(this);
        m_pBadukEngine->CalcAddStone(p + step, colour, false);
        if (m_pBadukEngine->CheckDansuOnlyOne(p + 2 * step, GetAntiColor(colour))) return 1;
    }
    return 0;
}

// Whether a living cluster has a stone diagonal to p, or next to an empty point that is diagonal to p
int CCalcShapes::IsCrossLinkedGroupGetDoubleCrossPointSubCheck(int c, int t, int p) {
    return AnyOf(Diagonals(p), [&](int q) {
        if (!IsEnablePoint(q)) return false;
        const int k =
            OrgStoneAt(q) != NO_STONE ? GetLinkGroupByStone(c, q) : GetRoundEnableGroupByExceptNoCheckFlag(c, t, q);
        return IsEnableGroup(k) && !m_DolMuri[k].m_bDead;
    });
}

// Whether t can disturb a point where c would make an eye: the point has several openings, or a stone of t is close.
int CCalcShapes::IsMakeHousePointThisGroupLink(int c, int t) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return AnyOf(Entries(cluster.m_nMakeHousePointCount, cluster.m_MakeHousePoint), [&](const MAKE_HOUSE_INFO& eye) {
        const int p = eye.m_nMakePoint;
        return eye.m_nOpenCount != 1 || AnyOf(Points(), [&](int q) {
                   return m_DolMuri[t].m_StoneMap[q] &&
                          (IsDirPoint(p, q) || IsJumpPoint(p, q) || IsDiagonalPoint(p, q));
               });
    });
}

// Counts the eyes that clusters inside c make false, and that c does not reach when it plays on from its self points.
// No more are counted once two living clusters other than t have been found beside them.
int CCalcShapes::GetInsideOkZipCountExceptSelfLast(int c, int t) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    int live = 0, count = 0;
    for (const OKZIP_INFO& eye : Entries(cluster.m_nOkZipCount, cluster.m_OkZip)) {
        if (eye.m_nKind != OKZIP_INSIDE || m_PaeDeadMap[eye.m_nPoint]) continue;
        live += CountIf(eye.m_Target, [&](int k) {
            return IsEnableGroup(k) && k != t && (m_DolMuri[k].m_nHouseNum > 1 || m_DolMuri[k].m_bLiveByHouse);
        });
        if (live >= 2 || cluster.m_nSelfPointInfoCount == 0) continue;
        count +=
            !AnyOf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
                return AnyOf(Entries(self.m_nCapturePointCount, self.m_CapturePoint),
                             [&](int p) { return p == eye.m_nPoint; });
            });
    }
    return count;
}

// How many self points third clusters without two eyes have against c
int CCalcShapes::GetSelfDeadPointByExceptTargetGroupWithDouble(int c, int t) {
    int count = 0;
    for (const LINK_GROUP_INFO& link : Entries(m_DolMuri[c].m_nLinkCount, m_DolMuri[c].m_LinkGroup)) {
        const int k = link.m_nGroupIndex;
        if (k == t || !IsEnableGroup(k) || m_DolMuri[k].m_nHouseNum >= 2) continue;
        const DOLMURI_INFO& other = m_DolMuri[k];
        if (other.m_nLinkCount == 1 && other.m_nHouseNum == 0) continue;
        count += CountIf(Entries(other.m_nSelfPointInfoCount, other.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
            return self.m_nPartner == c && (self.m_nCapturePointCount >= 2 || self.m_nAtariSize > 2);
        });
    }
    return count;
}

// Whether the stones of c reach two edges
int CCalcShapes::GetDoubleEdgeAttachGroup(int c) {
    const uint8_t* stones = m_DolMuri[c].m_StoneMap;
    int first = 0, second = 0;
    for (int i = 0; i < m_nSideCount && second == 0; ++i) {
        const int p = BADUK_PAN_SIDE_INDEX_ARRAY[i];
        if (!stones[p] || !IsSidePoint(p)) continue;
        (first == 0 ? first : second) = IsSidePoint(p);
    }
    if (first == 0) return 0;
    return (second != 0 && second != first) || AnyOf(Points(), [&](int p) {
               return stones[p] && IsSidePoint(p) && IsSidePoint(p) != first &&
                      AnyOf(Around(p), [this](int q) { return OrgStoneAt(q) == NO_STONE; });
           });
}
