#include "GameLogic/Counting/races/Races.h"

// Clusters that look dead are tested against each opponent: bound in seki, decided for one side, or left as they are.
// The gates here sort out pairs that cannot stand in seki; then the liberties are compared (races/SekiCounts.cpp) and
// the verdict follows (races/SekiVerdict.cpp).

// Both sides of a seki may look dead so far: "a seki without eyes".
void CCalcRaces::SearchAllProcessBig() {
    do {
        m_bBigChanged = 0;
        for (int c = 0; c < m_nDolMuriCount; ++c) {
            if (!m_DolMuri[c].m_bDead) continue;
            m_DolMuri[c].m_nDeadLinkCount = IsDeadGroupLink(c, NO_CLUSTER_BYTE, false);
            m_DolMuri[c].m_bSekiRetest = 1;
        }
        for (int c = 0; c < m_nDolMuriCount; ++c) {
            if (m_DolMuri[c].m_nHouseNum == 1 && m_DolMuri[c].m_nDeadLinkCount >= 2) m_DolMuri[c].m_bDead = 0;
        }
        for (int c = 0; c < m_nDolMuriCount; ++c) {
            const DOLMURI_INFO& cluster = m_DolMuri[c];
            if (cluster.m_bActive && (cluster.m_bDead || cluster.m_bShapeBattle || cluster.m_bSekiRetest) &&
                cluster.m_nOneHouseDeadCount <= 2)
                CheckAllProcessBig(c);
        }
    } while (m_bBigChanged);
}

// Whether a has won a race and cuts off some of b's stones, while it is in no seki and has no other dead neighbour
static int IsCutBesides(CCalcRaces& engine, int a, int b) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[a];
    return cluster.m_bWinnerListed && engine.IsCrossSeperateGroupByTargetStone(b, a) &&
           cluster.m_nBattleStatus == NOT_IN_SEKI && !engine.HasDeadLink(a, b);
}

// One eye each, and nobody is ahead by as many liberties as they share: whoever fills those is in atari first. See
// "seki with an eye on either side, though one cuts the other".
static int IsStandoff(CCalcRaces& engine, int c, int t) {
    if (engine.m_DolMuri[c].m_nHouseNum != 1 || engine.m_DolMuri[t].m_nHouseNum != 1) return 0;
    const auto [shared, only_c, only_t] = engine.CompareLiberties(c, t);
    return shared >= 2 && std::abs(only_c - only_t) < shared;
}

// Whether one of the two has an eye and room for another
static int CanMakeMoreEyes(CCalcRaces& engine, int c, int t) {
    const auto has_room = [&engine](int x) {
        const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
        return cluster.m_nHouseNum == 1 && cluster.m_nEmptyCount >= 3 && cluster.m_nAbleEmptyCount2 >= 3 &&
               cluster.m_nMakeHousePointCount >= 1;
    };
    const auto takes_inside = [&engine](int x, int y) {
        const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
        return cluster.m_nHouseNum == 1 && engine.m_DolMuri[y].m_nHouseNum == 0 &&
               AnyOf(Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup), [&](const INSIDE_GROUP_INFO& inside) {
                   const int k = inside.m_nGroup;
                   return k != x && engine.IsEnableGroup(k) && engine.m_DolMuri[k].m_nHouseNum < 2 &&
                          engine.m_DolMuri[k].m_nAbleEmptyCount2 < 2 && engine.m_DolMuri[k].m_nStoneCount >= 3 &&
                          engine.m_DolMuri[k].m_nStoneCount + engine.m_DolMuri[k].m_nAreaEmptyCount >= 6;
               });
    };
    return takes_inside(c, t) || takes_inside(t, c) || has_room(c) || has_room(t);
}

// Gates that apply whatever eyes the two have. "a seki without eyes" passes them all.
static int CanTestSeki(CCalcRaces& engine, int c, int t) {
    if (!engine.IsEnableGroup(t)) return 0;
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    if (engine.GetLinkListIndex(t, c) == CALC_NONE || target.m_nColor == cluster.m_nColor || !target.m_bActive ||
        target.m_nStoneCount == 1)
        return 0;
    if (cluster.m_nLinkCount == 1 && cluster.m_nAbleEmptyCount2 == 0 && target.m_nAbleEmptyCount2 >= 1 &&
        target.m_nNoDeadDansuCount >= 1)
        return 0;
    if ((IsCutBesides(engine, c, t) || IsCutBesides(engine, t, c)) && !IsStandoff(engine, c, t)) return 0;
    if (engine.IsEyeAtariOf(c, t) || engine.IsEyeAtariOf(t, c)) return 0;
    for (int x : {c, t}) {
        const auto stands_free = [&](const STONE_GROUP_INFO& group) {
            return group.m_nGroupPointCount > 2 &&
                   (group.m_nCrossPoint1 == 0 ||
                    (!engine.IsSidePoint(group.m_nCrossPoint1) && !engine.IsSidePoint(group.m_nCrossPoint2)));
        };
        if (engine.m_DolMuri[x].m_nHouseNum < 2 &&
            CountIf(Entries(engine.m_DolMuri[x].m_nStoneGroupCount, engine.m_DolMuri[x].m_StoneGroup), stands_free) >=
                3)
            return 0;
    }
    if (CanMakeMoreEyes(engine, c, t) || engine.IsSeperateGroupByOtherGroupStone(t) ||
        engine.GetOutBoundaryCount(t) >= target.m_nStoneCount || !engine.CheckBigProcessEnableByTwoGroup(c, t))
        return 0;
    const auto crosses = [&engine](int x, int y) {
        return AnyOf(Entries(engine.m_DolMuri[x].m_nCrossTrialCount, engine.m_DolMuri[x].m_CrossTrial),
                     [y](const CROSS_TRIAL_INFO& trial) { return trial.m_nCrossGroup == y; });
    };
    return !(target.m_nHouseNum >= 1 && crosses(c, t)) && !(cluster.m_nHouseNum >= 1 && crosses(t, c));
}

// Whether every opponent of x has a self point where x can give atari. In "a seki without eyes" the living one has
// none.
static int CoversAllLinks(const CCalcRaces& engine, int x) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
    const auto links = Entries(cluster.m_nLinkCount, cluster.m_LinkGroup);
    const auto ataris = Entries(cluster.m_nDansuPointCount, cluster.m_DansuPoint);
    return links.size() >= 2 && !AnyOf(links, [&](const LINK_GROUP_INFO& link) {
               return !engine.IsEnableGroup(link.m_nGroupIndex) || !AnyOf(ataris, [&](const DANSU_POINT_INFO& atari) {
                   return engine.m_DolMuri[link.m_nGroupIndex].m_SelfPointMap[atari.m_nInputPoint] != 0;
               });
           });
}

// Whether there is a third cluster that lives and that x cannot approach
static int FacesStrongThird(const CCalcRaces& engine, int x, int y) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
    return AnyOf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
        if (self.m_nPartner == y || !engine.IsEnableGroup(self.m_nPartner)) return false;
        const DOLMURI_INFO& third = engine.m_DolMuri[self.m_nPartner];
        return third.m_nHouseNum >= 2 ||
               (third.m_bLiveByHouse && (third.m_nLibertyCount >= 7 || third.m_nHouseSpaceCount >= 7));
    });
}

// Whether each opponent that x cannot approach is weak and cannot approach x either
static int IsHeldByWeakPartners(const CCalcRaces& engine, int x) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
    int last = CALC_NONE;
    return cluster.m_nSelfPointInfoCount > 0 &&
           !AnyOf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
               const int k = self.m_nPartner;
               const bool repeated = k == last;
               last = k;
               if (repeated || !engine.IsEnableGroup(k) || engine.m_DolMuri[k].m_nHouseNum >= 2) return true;
               return CountIf(Entries(engine.m_DolMuri[k].m_nSelfPointInfoCount, engine.m_DolMuri[k].m_SelfPointInfo),
                              [&](const SELF_POINT_INFO& its) { return its.m_nPoint == self.m_nPoint; }) != 1;
           });
}

// Two clusters without eyes are not in seki if one of them can still make an eye, or was in atari in their race.
static int PassesEyelessGates(CCalcRaces& engine, int c, int t) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const auto makes_eye = [&engine](int x) {
        return AnyOf(engine.Points(), [&](int p) {
            return engine.m_DolMuri[x].m_EmptyMap[p] && engine.IsMakeOneHouseByInputEmptyPointSub(x, p);
        });
    };
    if (makes_eye(c) || makes_eye(t)) return 0;
    if (std::abs(cluster.m_nSelfPointInfoCount - target.m_nSelfPointInfoCount) >= 2 &&
        cluster.m_nAbleEmptyCount2 != target.m_nAbleEmptyCount2)
        return 0;
    if (CoversAllLinks(engine, c) || CoversAllLinks(engine, t)) return 0;
    if (engine.GetPaeCountByTwoGroup(c, t) + engine.GetPaeCountByTwoGroup(t, c) < 2) {
        const auto squeezed = [&engine](int x, int y) {
            return engine.m_DolMuri[x].m_nSelfPointInfoCount < 2 && engine.m_DolMuri[y].m_nStoneCount >= 5 &&
                   engine.m_DolMuri[x].m_nOutSideFillCount >= 1 && HasInsideGroup(engine.m_DolMuri[x], y) &&
                   engine.m_DolMuri[y].m_nLinkCount == 1 && engine.m_DolMuri[x].m_nChocChocByOtherCount > 0 &&
                   engine.m_DolMuri[y].m_nChocChocCount > 0;
        };
        if (squeezed(c, t) || squeezed(t, c)) return 0;
    }
    const auto in_atari_after_race = [&engine](int x, int y) {
        return AnyOf(Entries(engine.m_DolMuri[x].m_nRaceResult, engine.m_DolMuri[x].m_HouseBattle),
                     [y](const HOUSE_BATTLE_INFO& race) { return race.m_nTarget == y && race.m_nTargetLiberty == 1; });
    };
    if (cluster.m_nStoneCount >= 4 && target.m_nStoneCount >= 4 && cluster.m_nPaeCheckCount == 0 &&
        target.m_nPaeCheckCount == 0 && (in_atari_after_race(c, t) || in_atari_after_race(t, c)))
        return 0;
    if (cluster.m_nInsideGroupCount > 0 || target.m_nInsideGroupCount > 0) return 1;
    for (const auto [x, y] : {std::array{c, t}, std::array{t, c}}) {
        if (!FacesStrongThird(engine, x, y) || engine.GetSelfDeadMatchPointByTwoGroup(x, y) != 1) continue;
        if (IsHeldByWeakPartners(engine, y)) engine.m_DolMuri[y].m_bDead = 0;
        return 0;
    }
    return 1;
}

// May they be in seki? See "a seki with one eye each" and "a seki without eyes".
static int PassesEyeGates(CCalcRaces& engine, int c, int t, int houseC, int houseT) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    if (cluster.m_nBattleRole + target.m_nBattleRole == ROLE_LOST + ROLE_WON && cluster.m_nBattleRole > ROLE_NONE &&
        target.m_nBattleRole > ROLE_NONE)
        return 0;
    const bool one_makes_eyes = (cluster.m_nMakeHousePointCount > 0) != (target.m_nMakeHousePointCount > 0);
    if (houseC == 1 && houseT == 1) {
        const auto trapped = [&engine](int x, int y) {
            return engine.m_DolMuri[x].m_nLinkCount == 1 && engine.m_DolMuri[x].m_nCrossLinkCount == 0 &&
                   engine.IsNotSideAttachGroup(x) && engine.GetOkZipCountByTargetGroup(x, y) == 0 &&
                   engine.GetOkZipCountByTargetGroup(y, x) >= 1;
        };
        const auto far_smaller = [](const DOLMURI_INFO& x, const DOLMURI_INFO& y) {
            return 2 * x.m_nLibertyCount < y.m_nLibertyCount && 2 * x.m_nEmptyCount < y.m_nEmptyCount;
        };
        const bool large = cluster.m_nStoneCount >= 7 && target.m_nStoneCount >= 7;
        return !trapped(c, t) && !trapped(t, c) && !one_makes_eyes &&
               !(large && (far_smaller(cluster, target) || far_smaller(target, cluster)));
    }
    if (houseC != 0 || houseT != 0) return 1;
    return !one_makes_eyes && PassesEyelessGates(engine, c, t);
}

// Tries each opponent: "a seki without eyes".
void CCalcRaces::CheckAllProcessBig(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (cluster.m_nStoneCount == 1 || GetOutBoundaryCount(c) > cluster.m_nStoneCount) return;
    if (cluster.m_nHouseNum >= 2 && !IsSeperateGroupByOtherGroupStone(c)) {
        cluster.m_bDead = 0;
        cluster.m_nBattleStatus = NOT_IN_SEKI;
        return;
    }
    for (int i = 0; i < cluster.m_nLinkCount; ++i) {
        const int t = cluster.m_LinkGroup[i].m_nGroupIndex;
        if (!CanTestSeki(*this, c, t)) continue;
        SEKI_COUNT_INFO counts{};
        counts.m_nHouseC = cluster.m_nHouseNum;
        counts.m_nHouseT = GetPerfectHouseNum(t, true);
        if (!PassesEyeGates(*this, c, t, counts.m_nHouseC, counts.m_nHouseT)) continue;
        if (counts.m_nHouseC >= 2 || counts.m_nHouseT >= 2) continue;
        int phase = CheckProcessBigCount(c, t, &counts);
        if (phase == SEKI_PASS) phase = CheckProcessBigVerdict(c, t, &counts);
        if (phase == SEKI_END) return;
    }
}

// A dead opponent may save a: "one stone among six points does not kill".
int CCalcRaces::HasDeadLink(int a, int except) {
    return AnyOf(Entries(m_DolMuri[a].m_nLinkCount, m_DolMuri[a].m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
        const int k = link.m_nGroupIndex;
        return k != except && IsEnableGroup(k) && m_DolMuri[k].m_bDead;
    });
}

// Whether y gives atari inside x's eyes, and the last liberty lies there too
int CCalcRaces::IsEyeAtariOf(int x, int y) {
    const auto eyes = Entries(m_DolMuri[x].m_nHousePointCount, m_DolMuri[x].m_HousePoint);
    const auto ataris = Entries(m_DolMuri[y].m_nDansuPointCount, m_DolMuri[y].m_DansuPoint);
    const auto in_eyes = [&](int p) { return IsEnablePoint(p) && AnyOf(eyes, [p](int eye) { return eye == p; }); };
    return eyes.size() >= 5 &&
           AnyOf(ataris, [&](const DANSU_POINT_INFO& atari) { return in_eyes(atari.m_nInputPoint); }) &&
           AnyOf(ataris, [&](const DANSU_POINT_INFO& atari) { return in_eyes(atari.m_nDansuPoint); });
}

// Both live in seki. A cluster that had won a race only because one of them was dead dies now.
void CCalcRaces::FinalProcessBig(int a, int b, bool force) {
    const auto lost_against = [this](int x, int y) {
        return m_DolMuri[x].m_nBattleRole == ROLE_LOST && m_DolMuri[x].m_nBattleTarget == y;
    };
    if (!force && (lost_against(a, b) || lost_against(b, a))) return;
    for (const auto [x, partner] : {std::array{a, b}, std::array{b, a}}) {
        DOLMURI_INFO& cluster = m_DolMuri[x];
        cluster.m_bDead = cluster.m_bOneHouseLost = 0;
        cluster.m_bDecided = 1;
        cluster.m_nBattleStatus = IN_SEKI;
        Append(cluster.m_nBigGroupCount, cluster.m_BigGroup, partner);
    }
    for (int x : {b, a}) {
        for (int w : Entries(m_DolMuri[x].m_nWinnerCount, m_DolMuri[x].m_Winner)) {
            if (IsEnableGroup(w) && w != a && w != b && m_DolMuri[w].m_bWinnerListed && !HasDeadLink(w, x) &&
                m_DolMuri[w].m_nBattleStatus == NOT_IN_SEKI)
                m_DolMuri[w].m_bDead = 1;
        }
    }
    for (const auto [x, partner] : {std::array{a, b}, std::array{b, a}}) {
        DOLMURI_INFO& cluster = m_DolMuri[x];
        ++cluster.m_nOneHouseDeadCount;
        if (!HasBigPair(cluster, partner))
            Append(cluster.m_nBigPairCount, cluster.m_BigPair, {SEKI_BY_LIBERTIES, partner});
    }
    m_bBigChanged = 1;
}
