#include "Spare/Counting/ClusterStudy.h"

int CCalcClusterStudy::GetIndexByTargetGroup(int c, int t) {
    return IsEnableGroup(c) && IsEnableGroup(t) ? GetLinkListIndex(c, t) : int{CALC_NONE};
}

// Whether no link to t could be added, because there is one or the list is full.
int CCalcClusterStudy::IsPreLinkGroup(int c, int t) {
    return m_DolMuri[c].m_nLinkCount == CALC_LIST_MAX || Contains(Links(c), t);
}

int CCalcClusterStudy::IsPreLinkCrossGroup(int c, int t) {
    return m_DolMuri[c].m_nCrossLinkCount == CALC_LIST_MAX || Contains(CrossLinks(c), t);
}

int CCalcClusterStudy::GetLinkGroupType(int c, int t) {
    return AllOf(Stones(t), [&](int p) { return IsRoundStoneCheck(c, p); }) ? LINK_ENCLOSED : LINK_SHARED;
}

int CCalcClusterStudy::GetRoundPointCount(int c, int t) {
    return LinkTo(c, t) ? LinkTo(c, t)->m_nRoundPointCount : int{CALC_NONE};
}

int CCalcClusterStudy::GetAllLinkGroupStoneCount(int c) {
    return SumOf(Links(c), [this](int k) { return m_DolMuri[k].m_nStoneCount; });
}

// The first cluster that both are linked to; 1 when they are linked themselves
int CCalcClusterStudy::GetCommonGroupIndexByTwoGroup(int c, int t) {
    return Contains(Links(c), t) ? 1 : FirstOf(Links(c), [&](int k) { return Contains(Links(t), k); });
}

int CCalcClusterStudy::IsLinkGroupBySelfFunc(int c, int t) {
    return AnyOf(Links(c), [&](int k) { return k != c && Contains(Links(k), t); });
}

// Whether link i of c and link j of t run through the same liberties.
int CCalcClusterStudy::IsMatchRoundStone(int c, int i, int t, int j) {
    const List points = Marked(m_DolMuri[c].m_LinkGroup[i].m_RoundPointMap);
    return m_DolMuri[c].m_nRoundEmptyCount == m_DolMuri[t].m_nRoundEmptyCount && !points.empty() &&
           points == Marked(m_DolMuri[t].m_LinkGroup[j].m_RoundPointMap);
}

// Whether link i of c and link j of t run through equally many liberties, two or more.
int CCalcClusterStudy::IsMatchRoundStone2(int c, int i, int t, int j) {
    const DOLMURI_INFO &one = m_DolMuri[c], &two = m_DolMuri[t];
    const int points = one.m_LinkGroup[i].m_nRoundPointCount;
    return points >= 2 && points == two.m_LinkGroup[j].m_nRoundPointCount &&
           std::abs(one.m_nRoundEmptyCount - two.m_nRoundEmptyCount) <= points;
}

int CCalcClusterStudy::IsCrossLinkedGroupGetDoubleCrossPoint(int c, int t) {
    return SumOf(Links(c), [&](int k) {
               return CountIf(Marked(LinkTo(c, k)->m_RoundPointMap),
                              [&](int p) { return IsCrossLinkedGroupGetDoubleCrossPointSubCheck(c, t, p); });
           }) > 1;
}

// How many links are dead and have more stones than the limit, `except` left out
int CCalcClusterStudy::CountDeadLinksBut(int c, int except, int stones) {
    return CountIf(Links(c), [&](int k) { return k != except && IsDead(k) && m_DolMuri[k].m_nStoneCount > stones; });
}

int CCalcClusterStudy::GetLinkGroupDeadCount(int c, int stones) { return CountDeadLinksBut(c, CALC_NONE, stones); }

int CCalcClusterStudy::GetDeadLinkGroupCount(int c) {
    return CountIf(Links(c), [this](int k) { return IsDead(k); });
}

int CCalcClusterStudy::GetCountDeadGroupByThisGroup(int c, int except) { return CountDeadLinksBut(c, except, 2); }

int CCalcClusterStudy::GetDeathGroupCountByLinkGroupExcept(int c, int except) {
    return CountDeadLinksBut(c, except, 4);
}

int CCalcClusterStudy::GetRoundDeadGroup(int c) {
    return CountIf(Links(c), [&](int k) { return IsDead(k) && ColorOf(k) != ColorOf(c); });
}

// Whether no link is dead.
int CCalcClusterStudy::GetDeadLinkGroupByOpenHouse(int c) { return GetDeadLinkGroupCount(c) == 0; }

// Whether a link other than t is dead.
int CCalcClusterStudy::IsGetDeathAnotherGroup(int c, int t) { return IsAllLiveGroupExceptDoubleInsideGroup(c, t, t); }

// Whether a link other than t and k is dead.
int CCalcClusterStudy::IsAllLiveGroupExceptDoubleInsideGroup(int c, int t, int k) {
    return AnyOf(Links(c), [&](int link) { return link != t && link != k && IsDead(link); });
}

int CCalcClusterStudy::IsCrossLinkGroupByTwoGroup(int c, int t) {
    return Contains(CrossLinks(c), t) && Contains(CrossLinks(t), c);
}

int CCalcClusterStudy::GetCrossGroupCount(int c) {
    return CountIf(CrossLinks(c), [c](int k) { return k != c; });
}

int CCalcClusterStudy::GetCrossGroupCountDead(int c) {
    return CountIf(CrossLinks(c), [&](int k) { return k != c && IsDead(k); });
}

int CCalcClusterStudy::GetAbleEmptyCrossGroupByThisGroup(int c) {
    return SumOf(CrossLinks(c), [this](int k) { return m_DolMuri[k].m_nEmptyCount; });
}

// Whether t is one or two diagonal steps away.
int CCalcClusterStudy::IsCrossLinkChainedGroupMain(int c, int t) {
    return AnyOf(CrossLinks(c), [&](int k) { return k == t || (k != c && Contains(CrossLinks(k), t)); });
}

// Whether diagonal steps lead from k to t without passing c.
int CCalcClusterStudy::IsCrossLinkGroupBySelfFunc(int c, int k, int from, int t, int limit, int depth) {
    return depth + 1 < limit && AnyOf(CrossLinks(k), [&](int next) {
               return next != from && next != k && next != c &&
                      (next == t || IsCrossLinkGroupBySelfFunc(c, next, k, t, limit, depth + 1));
           });
}

// Whether a diagonal link joins stones of the given position, and no point between them is empty.
int CCalcClusterStudy::IsCrossOtherStoneEnablePoint(int c) {
    const auto stands = [this](int p) { return IsEnablePoint(p) && OrgStoneAt(p) != NO_STONE; };
    return AnyOf(Entries(m_DolMuri[c].m_nCrossLinkCount, m_DolMuri[c].m_CrossLink), [&](const auto& link) {
        return !link.m_bOneEmpty && stands(link.m_nOwnStone) && stands(link.m_nOtherStone);
    });
}

int CCalcClusterStudy::IsInsideGroup(int c) { return m_DolMuri[c].m_nLinkCount == 1; }

int CCalcClusterStudy::IsNoInsideGroup(int c) { return !m_DolMuri[c].m_bInsideGroup; }

int CCalcClusterStudy::IsInsideGroupByCheckGroup(int c, int t) { return Contains(Insiders(c), t) && IsInsideGroup(t); }

// Whether t encloses c and can simply capture it, so that c makes no eye of t false.
int CCalcClusterStudy::IsInsideGroupCheckDetail(int c, int t) { return c != t && !IsFreeTarget(t, c); }

int CCalcClusterStudy::GetInsideGroupNum(int c) {
    return CountIf(Links(c), [this](int k) { return IsInsideGroup(k); });
}

int CCalcClusterStudy::GetInsideGroupIndex(int c) {
    return FirstOf(Links(c), [this](int k) { return !IsNoInsideGroup(k); });
}

int CCalcClusterStudy::IsInsideGroupStone(int c, int p) {
    return IsInsideGroupByThisGroup(c, GetLinkGroupByStone(c, p));
}

// How many weak clusters inside c have no eye that is worth two
int CCalcClusterStudy::GetNonHouseInsideGroupNum(int c) {
    int size = 0;
    return CountIf(Links(c), [&](int k) {
        return IsInsideGroupByThisGroup(c, k) && (EyesOf(k) == 0 || !IsPerfactHouseByOne(k, &size));
    });
}

int CCalcClusterStudy::GetInsideLinkGroupCountNoHouse(int c) {
    return CountIf(Insiders(c), [this](int k) { return EyesOf(k) == 0; });
}

int CCalcClusterStudy::GetDeadInsideLinkGroupCount(int c, int except) {
    return CountIf(Insiders(c), [&](int k) { return k != c && k != except && EyesOf(k) == 0 && IsInsideGroup(k); });
}

int CCalcClusterStudy::GetInsideGroupDeadCount(int c, int stones) {
    return CountIf(Insiders(c), [&](int k) { return IsDead(k) && m_DolMuri[k].m_nStoneCount > stones; });
}

int CCalcClusterStudy::GetInsideGroupDeadable(int c) {
    return m_DolMuri[c].m_nInsideGroupCount < 2 ? 0 : CountIf(Insiders(c), [&](int k) { return k != c && IsDead(k); });
}

// How many small clusters inside c have two liberties
int CCalcClusterStudy::GetInsideGroupUnderCount(int c, int limit) {
    return CountIf(Insiders(c), [&](int k) {
        return m_DolMuri[k].m_nStoneCount > 1 && m_DolMuri[k].m_nStoneCount < limit &&
               m_DolMuri[k].m_nOrgLibertyCount == 2;
    });
}

int CCalcClusterStudy::CheckIsInsideGroupTwoThreeByThisGroup(int c) {
    return AnyOf(Insiders(c),
                 [this](int k) { return m_DolMuri[k].m_nStoneCount == 2 || m_DolMuri[k].m_nStoneCount == 3; });
}

int CCalcClusterStudy::IsInsideDeathStoneUnderGroup(int c) {
    const int most = m_DolMuri[c].m_nOutSideFillCount == 0 ? 3 : 2;
    return AnyOf(Insiders(c), [&](int k) { return !LivesByEyes(k) && m_DolMuri[k].m_nStoneCount <= most; });
}

// Whether a cluster inside is large enough to leave c an eye when it is captured.
int CCalcClusterStudy::IsInsideGroupDeadable(int c) {
    return AnyOf(Insiders(c), [&](int k) {
        const DOLMURI_INFO& inside = m_DolMuri[k];
        const bool large = inside.m_nStoneCount >= 3 && inside.m_nStoneCount + inside.m_nAreaEmptyCount >= 6;
        return k != c && large && EyesOf(k) <= 1 && inside.m_nAbleEmptyCount2 <= 1 &&
               (!SafeAtaris(k).empty() || EyesOf(c) > 0);
    });
}

int CCalcClusterStudy::CheckIsDeadInsideGroupByThisGroup(int c) {
    return AnyOf(Insiders(c), [&](int k) {
        return EyesOf(k) == 0 && (m_DolMuri[k].m_nStoneCount == 1 || IsEmptyAreaAttachByTwoGroup(c, k));
    });
}

int CCalcClusterStudy::CheckGetDeadInsideGroupByThisGroup(int c) {
    return AnyOf(Insiders(c),
                 [this](int k) { return IsDead(k) && (EyesOf(k) == 0 || m_DolMuri[k].m_nBothLibertyCount <= 2); });
}

// Whether c lies between one cluster outside and one inside, which is not t.
int CCalcClusterStudy::IsDoubleInsideGroupIndex(int c, int t) {
    const List inside = Insiders(c);
    return m_DolMuri[c].m_nLinkCount <= 2 && inside.size() == 1 && inside[0] != t && Contains(Links(c), inside[0]);
}

int CCalcClusterStudy::IsTargetGroupIsSandwitchGroup(int c, int t) {
    return m_DolMuri[t].m_nLinkCount == 2 && AnyOf(Links(t), [&](int k) { return k != c && Contains(Insiders(t), k); });
}

int CCalcClusterStudy::GetExceptDoubleInsideGroupCount(int c) {
    return CountIf(Insiders(c), [&](int k) { return !IsDoubleInsideGroupIndex(k, c); });
}

int CCalcClusterStudy::GetExceptTargetGroupCount(int c, int except) {
    return CountIf(Links(c), [&](int k) { return k != except && !IsDoubleInsideGroupIndex(k, c); });
}

// Whether c and t each enclose exactly one cluster: not the same one, and not each other.
int CCalcClusterStudy::IsDoubleInsideGetGroupByTwoGroup(int c, int t) {
    const List one = Insiders(c), two = Insiders(t);
    return one.size() == 1 && two.size() == 1 && one != two && one[0] != t && two[0] != c;
}

// Whether t and k are weak and inside c, and one of them has no eye.
int CCalcClusterStudy::IsDoubleInsideGroup(int c, int t, int k) {
    return IsInsideGroupByThisGroup(c, t) && IsInsideGroupByThisGroup(c, k) && (EyesOf(t) == 0 || EyesOf(k) == 0);
}
