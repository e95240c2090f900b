#include "Spare/Counting/ClusterStudy.h"

int CCalcClusterStudy::GetRestSuCountWithTwoGroup(int c, int t) {
    return RaceWith(c, t) ? RaceWith(c, t)->m_nRestSu : int{CALC_NONE};
}

// Whether t had a single liberty in its race with c, and there is no ko.
int CCalcClusterStudy::IsGetHouseBattleLinkRestSuOnlyOne(int c, int t) {
    return RaceWith(c, t) && RaceWith(c, t)->m_nTargetLiberty == 1 && m_DolMuri[c].m_nPaeCheckCount == 0 &&
           m_DolMuri[t].m_nPaeCheckCount == 0;
}

// The lowest race value of any rival but t
int CCalcClusterStudy::GetGroupIndexMinimumHouseBattle(int c, int t, int) {
    int lowest = CALC_NONE;
    for (const HOUSE_BATTLE_INFO& race : Races(c)) {
        if (race.m_nTarget != t && IsEnableGroup(race.m_nTarget)) lowest = std::min(lowest, race.m_nRestSu);
    }
    return lowest;
}

// The last weak rival but t whose race value lies below the limit
int CCalcClusterStudy::GetGroupIndexMinimumOtherHouseBattleSub2(int c, int t, int limit) {
    int found = CALC_NONE;
    for (const HOUSE_BATTLE_INFO& race : Races(c)) {
        if (race.m_nTarget != t && IsEnableGroup(race.m_nTarget) && !HasTwoEyes(race.m_nTarget) &&
            race.m_nRestSu < limit)
            found = race.m_nTarget;
    }
    return found;
}

int CCalcClusterStudy::GetNoRestSuLinkGroup(int c) {
    return AnyOf(Races(c), [&](const auto& race) {
        return race.m_nRestSu == 0 && IsDead(race.m_nTarget) && LinkTo(c, race.m_nTarget);
    });
}

int CCalcClusterStudy::IsHouseBattleWinGroupOK(int c) {
    return AnyOf(Rivals(c), [&](int k) {
        const DOLMURI_INFO& rival = m_DolMuri[k];
        return rival.m_nBattleStatus == NOT_IN_SEKI && rival.m_nStoneCount > 5 &&
               rival.m_nLibertyCount < m_DolMuri[c].m_nLibertyCount - 2;
    });
}

// Whether every rival but t shares a self point with c.
int CCalcClusterStudy::IsHouseBattleLoseWithOtherGroup(int c, int t) {
    return !SelfPoints(c).empty() &&
           AllOf(Rivals(c), [&](int k) { return k == t || GetSelfDeadMatchPointByTwoGroup(c, k) > 0; });
}

int CCalcClusterStudy::IsHouseBattleWinOtherGroupAndExceptThis(int c, int t) {
    return AnyOf(Links(c),
                 [&](int k) { return k != t && IsDead(k) && m_DolMuri[k].m_nInsideGroupNum == 0 && LinkTo(k, c); });
}

int CCalcClusterStudy::IsPrevInsertBigInfo(int c, int t) { return HasBigPair(m_DolMuri[c], t); }

int CCalcClusterStudy::IsDoubleMatchBigGroup(int c, int t) {
    return IsPrevInsertBigInfo(c, t) && IsPrevInsertBigInfo(t, c);
}

int CCalcClusterStudy::IsTargetBigGroupByThisGroup(int c, int t) { return Contains(SekiPartners(c), t); }

// Whether a diagonal friend without eyes is in seki with the cluster that c has beaten.
int CCalcClusterStudy::GetBigCrossLinkGroupByOpenHouse(int c) {
    return AnyOf(CrossLinks(c), [&](int k) {
        return IsTargetBigGroupByThisGroup(k, m_DolMuri[c].m_nPairGroup) && m_DolMuri[k].m_nBattleStatus == IN_SEKI &&
               EyesOf(k) == 0 && m_DolMuri[k].m_nInsideGroupNum == 0;
    });
}
