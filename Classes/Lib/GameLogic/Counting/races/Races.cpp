#include "GameLogic/Counting/races/Races.h"

// Capturing races: which of the opponents of a dead-looking cluster really race it, and what follows from the outcome.

// How many stones of c are left on the working board. If none are, stage 1 has captured them. The others may race:
// "no eyes, two liberties against three".
static int CountStonesLeft(const CCalcRaces& engine, int c) {
    return CountIf(engine.Points(),
                   [&](int p) { return engine.m_DolMuri[c].m_StoneMap[p] && engine.StoneAt(p) != NO_STONE; });
}

// Whether c is nothing but scattered dead stones around an open space
static int IsDeadShell(CCalcRaces& engine, int c) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    int closed = 0;
    return cluster.m_bDead && cluster.m_nStoneGroupCount >= 5 && cluster.m_nMakeHousePointCount == 0 &&
           cluster.m_nEmptyAreaCount < 2 &&
           !AnyOf(Entries(cluster.m_nStoneGroupCount, cluster.m_StoneGroup),
                  [](const STONE_GROUP_INFO& group) { return group.m_nHouseCount != 0; }) &&
           engine.GetOpenHouseNum(c, &closed) == cluster.m_nHouseNum;
}

// Whether c has a single neighbour and fewer than two eyes. Capturing a few such stones leaves room for one eye, not
// for two: "false eyes and cuts kill the white group at the top".
static int HangsOnOne(const CCalcRaces& engine, int c) {
    return engine.m_DolMuri[c].m_nHouseNum <= 1 && engine.m_DolMuri[c].m_nLinkCount == 1;
}

// An earlier stage has captured v, so a lives if v was large enough.
static void ReviveByCapture(CCalcRaces& engine, int a, int v) {
    const int eyes = engine.m_DolMuri[a].m_nHouseNum, needed = eyes == 0 || HangsOnOne(engine, v) ? 6 : 2;
    if (eyes <= 1 && engine.m_DolMuri[v].m_nStoneCount >= needed) engine.m_DolMuri[a].m_bDead = 0;
}

// Whether `owner` cannot hold the few stones of `small`
static int EscapesFrom(CCalcRaces& engine, int owner, int small) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[owner], &prey = engine.m_DolMuri[small];
    if (cluster.m_nAbleEmptyCount2 != 0 && !engine.IsAddDansuMatchMakeDansuPoint(owner)) return 0;
    if (cluster.m_nCrossTrialCount > 0) {
        if (cluster.m_CrossTrial[0].m_bAtari) return 1;
    } else if (cluster.m_nOkZipCount == 0 && prey.m_nStoneCount >= 2 &&
               AnyOf(Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu),
                     [small](const NO_DEAD_DANSU_INFO& atari) { return atari.m_nAttacker == small; })) {
        return 1;
    }
    return AnyOf(engine.Points(), [&](int p) {
        return prey.m_StoneMap[p] && engine.IsSameColorOneSideDoubleCrossEnableGroup(small, p, prey.m_nColor);
    });
}

// Only clusters that look dead race: "no eyes, two liberties against three". A living one does not, whatever it holds
// inside: "corner: a bulky five, taken in the middle: dead".
static int CanRace(CCalcRaces& engine, int a, int v) {
    const auto looks_dead = [&engine](int x) {
        return engine.m_DolMuri[x].m_bDead || engine.m_DolMuri[x].m_bShapeBattle;
    };
    if (engine.m_DolMuri[a].m_nColor == engine.m_DolMuri[v].m_nColor || !engine.IsHouseBattleGroupByCrossSub(a, v) ||
        !looks_dead(v))
        return 0;
    for (const auto [x, y] : {std::array{a, v}, std::array{v, a}}) {
        const DOLMURI_INFO &cluster = engine.m_DolMuri[x], &other = engine.m_DolMuri[y];
        if (cluster.m_nHouseNum == 1 && engine.IsSelfPointMatchByAnotherTargetGroup(x, y)) return 0;
        const int status = engine.IsThisGroupOtherSelfDeadStatus(x, y);
        if (status == 2 || (status == 1 && !looks_dead(y))) return 0;
        if (HangsOnOne(engine, x) && cluster.m_nStoneCount < 3 && EscapesFrom(engine, y, x)) return 0;
        if ((cluster.m_nLinkCount == 1 || other.m_nLinkCount == 1) && cluster.m_nInsideGroupCount == 1 &&
            cluster.m_nHouseNum == 0 && cluster.m_nVSHouseNum == 0 && other.m_nHouseNum >= 1 &&
            other.m_nVSHouseNum >= 2)
            return 0;
    }
    return 1;
}

// Stones captured in stage 1 do not race. If they did, the cluster that captured them would win and live:
// "false eyes and cuts kill the white group at the top".
void CCalcRaces::CheckAllHouseNumBattler(int a) {
    DOLMURI_INFO& cluster = m_DolMuri[a];
    if (CountStonesLeft(*this, a) == 0) return;
    std::stable_sort(cluster.m_LinkGroup, cluster.m_LinkGroup + cluster.m_nLinkCount,
                     [](const LINK_GROUP_INFO& x, const LINK_GROUP_INFO& y) { return LinkGroupCompare(&x, &y) < 0; });
    for (int i = 0; i < cluster.m_nLinkCount; ++i) {
        const int v = cluster.m_LinkGroup[i].m_nGroupIndex;
        if (!IsEnableGroup(v) || !m_DolMuri[v].m_bActive || GetLinkListIndex(v, a) == CALC_NONE) continue;
        if ((IsDeadShell(*this, v) && HangsOnOne(*this, a)) || (IsDeadShell(*this, a) && HangsOnOne(*this, v)))
            continue;
        if (CountStonesLeft(*this, v) == 0) {
            ReviveByCapture(*this, a, v);
            return;
        }
        if (CanRace(*this, a, v)) ProcessHouseNumBattle(a, v);
    }
}

int CCalcRaces::LinkGroupCompare(const void* a, const void* b) {
    return static_cast<const LINK_GROUP_INFO*>(a)->m_nGroupIndex -
           static_cast<const LINK_GROUP_INFO*>(b)->m_nGroupIndex;
}

// Whether all liberties of a are self points against weak third clusters, which share some of them: 2 if a has no eye,
// 1 if it has one, otherwise 0
int CCalcRaces::IsThisGroupOtherSelfDeadStatus(int a, int t) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    if (cluster.m_nSelfPointInfoCount <= 1 || cluster.m_nSelfPointInfoCount != cluster.m_nBothLibertyCount) return 0;
    int last = CALC_NONE, matched = 0;
    for (const SELF_POINT_INFO& self : Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo)) {
        const int p = self.m_nPartner;
        if (p == t || p == last || !IsEnableGroup(p) || m_DolMuri[p].m_nHouseNum > 1) return 0;
        last = p;
        matched += GetSelfDeadMatchPointByTwoGroup(a, p) == 1;
    }
    if (cluster.m_nHouseNum == 0) return matched > 1 ? 2 : 0;
    return cluster.m_nHouseNum == 1 && matched > 0;
}

// Whether a and a weak third cluster hold each other at one point, so that a does not race t
int CCalcRaces::IsSelfPointMatchByAnotherTargetGroup(int a, int t) {
    const auto has_two_eyes = [this](int x) {
        const int eyes = GetPerfectHouseNum(x, true);
        int size = 0;
        return eyes >= 2 || (eyes == 1 && IsPerfactHouseByOne(x, &size));
    };
    if (has_two_eyes(a)) return 0;
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    return AnyOf(Entries(cluster.m_nLinkCount, cluster.m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
        const int k = link.m_nGroupIndex;
        if (!IsEnableGroup(k) || k == t || k == a || GetLinkListIndex(k, a) == CALC_NONE) return false;
        const DOLMURI_INFO& third = m_DolMuri[k];
        if (third.m_nHouseNum > 1 || third.m_nLibertyCount >= 5 || has_two_eyes(k)) return false;
        const int common =
            CountIf(Points(), [&](int p) { return cluster.m_SelfPointMap[p] && third.m_SelfPointMap[p]; });
        return common == 1 && SharesAllSelfPoints(a, k);
    });
}

// The winner lives. A cluster that had beaten it before dies now.
static void SaveRaceWinner(CCalcRaces& engine, int c) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    cluster.m_bDead = 0;
    cluster.m_bHouseBattleDone = 1;
    if (cluster.m_nBattleRole == ROLE_LOST && engine.IsEnableGroup(cluster.m_nBattleTarget))
        engine.m_DolMuri[cluster.m_nBattleTarget].m_bDead =
            engine.m_DolMuri[cluster.m_nBattleTarget].m_bHouseBattleDone = 1;
}

// Notes who has lost a race, and to whom.
void CCalcRaces::ProcessOneHouseDeadProcessByTargetHouseBattle(int loser, int winner) {
    DOLMURI_INFO &lost = m_DolMuri[loser], &won = m_DolMuri[winner];
    lost.m_bDead = lost.m_bShapeBattle = lost.m_bHouseBattleDone = 1;
    ++lost.m_nPairLostCount;
    SaveRaceWinner(*this, winner);
    ++won.m_nHouseBattleWinCount;
    won.m_nPairGroup = loser;
    if (GetSelfDeadMatchPointByTwoGroup(winner, loser) > 0) return;
    if (won.m_nLibertyCount != won.m_nSelfPointInfoCount && won.m_nHouseNum >= 2) return;
    Append(lost.m_nWinnerCount, lost.m_Winner, winner);
    won.m_bWinnerListed = 1;
}

// Perfectly even: each lives when it can connect to friends outside.
void CCalcRaces::ProcessSameHouseDeadProcess(int a, int b) {
    for (int x : {a, b}) {
        int friends = 0;
        for (int p : Marked(m_DolMuri[x].m_StoneMap))
            friends += GetSideOurColorStoneByTotal(x, p, m_DolMuri[x].m_nColor);
        if (friends > 1) {
            SaveRaceWinner(*this, x);
        } else {
            m_DolMuri[x].m_bDead = m_DolMuri[x].m_bHouseBattleDone = 1;
        }
    }
}
