#include "Spare/Counting/StepStudy.h"

// c dies, unless it touches a dead cluster that does not lie inside another.
void CCalcStepStudy::ProcessOneHouseDeadProcess(int c) {
    m_DolMuri[c].m_bDead = !AnyOf(Links(c), [this](int k) { return IsDead(k) && IsNoInsideGroup(k); });
    m_DolMuri[c].m_bDecided = 1;
}

// c dies, unless a link other than its opponent is dead.
void CCalcStepStudy::FinalDeadProcessInsideForceDeadFlagHouse(int c) {
    if (!IsGetDeathAnotherGroup(c, m_DolMuri[c].m_nBattleTarget)) m_DolMuri[c].m_bDead = 1;
}

// c dies and t lives.
void CCalcStepStudy::ReviveGroupByInside(int c, int t) {
    m_DolMuri[c].m_bDead = 1;
    m_DolMuri[t].m_bDead = 0;
    m_DolMuri[c].m_bDecided = m_DolMuri[t].m_bDecided = 1;
}

void CCalcStepStudy::ReviveInsideGroup(int c) {
    for (int k : Insiders(c)) {
        if (k != c) m_DolMuri[k].m_bDead = 0;
    }
}

// Ends the seki of all links of c.
void CCalcStepStudy::ReplaceLinkBigGroupNone(int c) {
    for (int k : Links(c)) m_DolMuri[k].m_nBattleStatus = NOT_IN_SEKI;
}

// Kills all clusters that have not raced, are not in seki, and lack room.
void CCalcStepStudy::CheckDeadGroupAfterHouseBattle() {
    for (int c : Clusters()) {
        DOLMURI_INFO& cluster = m_DolMuri[c];
        if (!cluster.m_bHouseBattleDone && cluster.m_nBattleStatus == NOT_IN_SEKI && !HasTwoEyes(c) &&
            cluster.m_nEmptyCount < 4)
            cluster.m_bDead = 1;
    }
}

// c dies with a diagonal friend that has the same opponent.
void CCalcStepStudy::CheckAllLinkHouseByResult(int c) {
    for (int k : CrossLinks(c)) {
        if (IsDead(k) && !CheckPreBigCheck(k) && AnyOf(Links(k), [&](int t) { return LinkTo(c, t); }))
            m_DolMuri[c].m_bDead = 1;
    }
}

void CCalcStepStudy::SearchAllLinkHouseNumBattleByResult() {
    for (int c : Clusters()) {
        if (IsDead(c) || HasTwoEyes(c) || m_DolMuri[c].m_nBothLibertyCount >= 5) continue;
        int size = 0;
        if (EyesOf(c) == 0 || !IsPerfactHouseByOne(c, &size)) CheckAllLinkHouseByResult(c);
    }
}

// c lives, in seki if none of its links is dead.
void CCalcStepStudy::FinalProcessBig(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    cluster.m_bDead = 0;
    cluster.m_bDecided = 1;
    if (!AnyOf(Links(c), [this](int t) { return IsDead(t); })) cluster.m_nBattleStatus = IN_SEKI;
}

// Kills a cluster in seki behind a link of c if that link would lose many stones to it.
void CCalcStepStudy::FinalBigGroupDeathProcessLinkGroupBySelfDeath(int c) {
    for (int middle : Links(c)) {
        for (int k : Links(middle)) {
            const DOLMURI_INFO& behind = m_DolMuri[k];
            if (k != c && behind.m_nBattleStatus != NOT_IN_SEKI && behind.m_nBigPairCount <= 1 &&
                GetSelfAllDeadPointByTwoGroup(middle, k) > 0)
                KillSeki(k);
        }
    }
}

// Judges c by an eye space of up to six points, without a look at the cluster inside. Returns 1 if its shape is dead,
// which settles c.
int CCalcStepStudy::SetDeathFlagByShape(int code, int c, int size, int stones, int stoneShape) {
    bool dead = size <= 3;
    if (size == 4) dead = IsLumpOfFour(code) || IsCornerFour(code) || stones >= 2;
    if (size == 5) {
        const bool hooked = stoneShape == SHAPE_STRAIGHT_THREE || stoneShape == SHAPE_CORNER_TWO;
        dead = IsLumpOfFour(stoneShape) || IsLumpOfFive(code) || (code == SHAPE_CORNER_HOOK_FIVE && hooked);
    }
    if (size == 6)
        dead = IsLumpOfFive(stoneShape) || code == SHAPE_FLOWER_SIX || (IsRectangleOfSix(code) && IsDeath6Box(code));
    if (dead) ProcessOneHouseDeadProcess(c);
    return dead;
}
