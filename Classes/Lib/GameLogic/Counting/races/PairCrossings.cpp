#include "GameLogic/Counting/races/Races.h"

// Two clusters can stand in seki only when the clusters around them hold each other, too.

// Whether c touches nothing but x and the cluster inside c
static int IsPlainLink(const CCalcRaces& engine, int x, int c) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    return cluster.m_nLinkCount >= 1 && cluster.m_nLinkCount <= 2 && cluster.m_nInsideGroupCount == 1 &&
           AnyOf(Entries(cluster.m_nLinkCount, cluster.m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
               return link.m_nGroupIndex != x && link.m_nGroupIndex == cluster.m_InsideGroup[0].m_nGroup;
           });
}

// How many clusters linked to x have other neighbours too (IsPlainLink); `except` does not count.
int CCalcRaces::CountOpenLinks(int x, int except) {
    return CountIf(Entries(m_DolMuri[x].m_nLinkCount, m_DolMuri[x].m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
        const int k = link.m_nGroupIndex;
        return k != except && IsEnableGroup(k) && !IsPlainLink(*this, x, k);
    });
}

int CCalcRaces::CheckBigProcessEnableByTwoGroup(int x, int y) {
    const auto has_cross_link = [this](int c) {
        return AnyOf(Entries(m_DolMuri[c].m_nCrossLinkCount, m_DolMuri[c].m_CrossLink),
                     [&](const CROSS_LINK_INFO& link) { return link.m_nGroup != c && IsEnableGroup(link.m_nGroup); });
    };
    if (m_DolMuri[x].m_nLinkCount == 1 || m_DolMuri[y].m_nLinkCount == 1 || !has_cross_link(x) || !has_cross_link(y))
        return 1;
    const auto matches = [this](int a, int b) {
        const DOLMURI_INFO& cluster = m_DolMuri[a];
        const int inside =
            CountIf(Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup), [&](const INSIDE_GROUP_INFO& entry) {
                return IsEnableGroup(entry.m_nGroup) && !IsPlainLink(*this, a, entry.m_nGroup);
            });
        return IsMatchingGroupByCrossMain(a, b, CALC_NONE, CountOpenLinks(a, b) - inside) ||
               IsMatchingGroupByCrossSub(a, b);
    };
    // Each lies among the other's friends: "a seki without eyes".
    if (matches(x, y) && matches(y, x)) return 1;
    const auto touches_two_edges = [this](int c) {
        int first = 0;
        return AnyOf(Points(), [&](int p) {
            const int side = m_DolMuri[c].m_StoneMap[p] ? IsSidePoint(p) : 0;
            if (first == 0) first = side;
            return side != NO_SIDE && side != first;
        });
    };
    return touches_two_edges(x) || touches_two_edges(y);
}

// Whether one of these sets contains the other: the clusters diagonal to y, and the clusters that touch x
int CCalcRaces::IsMatchingGroupByCrossSub(int x, int y) {
    int beside = 0, across = 0, both = 0;
    for (int k = 0; k < m_nDolMuriCount; ++k) {
        if (k == x || k == y) continue;
        const int linked = GetLinkListIndex(x, k) != CALC_NONE, crossed = IsCrossLinked(y, k);
        beside += linked;
        across += crossed;
        both += linked && crossed;
    }
    return both == std::min(beside, across);
}

int CCalcRaces::IsCrossLinked(int c, int k) {
    return AnyOf(Entries(m_DolMuri[c].m_nCrossLinkCount, m_DolMuri[c].m_CrossLink),
                 [k](const CROSS_LINK_INFO& link) { return link.m_nGroup == k; });
}

// Whether a and b have exactly the same self points, at least one
int CCalcRaces::HasSameSelfPoints(int a, int b) {
    bool any = false;
    for (int p : Points()) {
        const bool one = m_DolMuri[a].m_SelfPointTypeMap[p] == SELF_POINT,
                   two = m_DolMuri[b].m_SelfPointTypeMap[p] == SELF_POINT;
        if (one != two) return 0;
        any |= one;
    }
    return any;
}

// Whether the chains of diagonal clusters that start at y and touch x add up to `length`, or the longest alone does
int CCalcRaces::IsMatchingGroupByCrossMain(int x, int y, int except, int length) {
    int sum = 0, longest = 0;
    for (const CROSS_LINK_INFO& link : Entries(m_DolMuri[y].m_nCrossLinkCount, m_DolMuri[y].m_CrossLink)) {
        const int k = link.m_nGroup;
        if (k == y || k == except || !IsEnableGroup(k)) continue;
        const bool step = GetLinkListIndex(x, k) != CALC_NONE && !HasSameSelfPoints(x, k);
        const int chain = step ? IsMatchingGroupByCrossSub2(x, k, y, y, 1) : 0;
        sum += chain;
        longest = std::max(longest, chain);
    }
    return sum == length || longest == length;
}

int CCalcRaces::IsMatchingGroupByCrossSub2(int x, int b, int z, int except, int depth) {
    while (depth + 1 < m_nDolMuriCount) {
        const auto links = Entries(m_DolMuri[b].m_nCrossLinkCount, m_DolMuri[b].m_CrossLink);
        const auto next = std::find_if(links.begin(), links.end(), [&](const CROSS_LINK_INFO& link) {
            const int k = link.m_nGroup;
            return IsEnableGroup(k) && k != except && k != z && k != x && k != b &&
                   GetLinkListIndex(x, k) != CALC_NONE && !HasSameSelfPoints(x, k);
        });
        if (next == links.end()) return depth;
        z = b;
        b = next->m_nGroup;
        ++depth;
    }
    return 0;
}

// Whether target can be reached from x over at most seven diagonal clusters
int CCalcRaces::IsCrossGroupByThisGroupSelfCall(int x, int target, int from, int depth) {
    if (depth > 6) return 0;
    return AnyOf(Entries(m_DolMuri[x].m_nCrossLinkCount, m_DolMuri[x].m_CrossLink), [&](const CROSS_LINK_INFO& link) {
        const int k = link.m_nGroup;
        if (k == x || k == from || !IsEnableGroup(k)) return false;
        return k == target || IsCrossGroupByThisGroupSelfCall(k, target, x, depth + 1) != 0;
    });
}
