#include "GameLogic/Counting/eyes/Eyes.h"

// Finds out which clusters touch: those of the other colour at a liberty, those of the same colour across a diagonal. A
// cluster that touches only one of the other colour lies inside it.

// Stones that a search has already come upon
enum { SEEN = 4 };

template <class T>
static void RemoveEntry(int& count, T (&list)[CALC_LIST_MAX], int entry) {
    std::copy(list + entry + 1, list + count, list + entry);
    --count;
}

// Adds a link to t to the record of c. Returns the type of the link.
static int AddLinkGroup(CCalcEyes& engine, int c, int t) {
    LINK_GROUP_INFO link{};
    link.m_nGroupIndex = t;
    link.m_nLinkType = LINK_ENCLOSED;
    for (int p : engine.Marked(engine.m_DolMuri[t].m_StoneMap)) {
        // Only c touches this stone: "a big eye beats as many liberties outside".
        if (engine.IsRoundStoneCheck(c, p)) continue;
        link.m_nLinkType = LINK_SHARED;
        break;
    }
    Append(engine.m_DolMuri[c].m_nLinkCount, engine.m_DolMuri[c].m_LinkGroup, link);
    return link.m_nLinkType;
}

void CCalcEyes::MakeAllLinkGroup() {
    m_nLinkPairCount = 0;
    for (int c = 0; c < m_nDolMuriCount; ++c) SearchAllLinkGroup(c);
    for (int i = 0; i < m_nLinkPairCount; ++i) {
        const auto [finder, found] = m_LinkPair[i];
        if (GetLinkListIndex(found, finder) == CALC_NONE) AddLinkGroup(*this, found, finder);
    }
    for (int c = 0; c < m_nDolMuriCount; ++c) SearchAllCrossLinkGroup(c);

    // A cluster that touches a single other one lies inside it.
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        if (m_DolMuri[c].m_nLinkCount != 1) continue;
        DOLMURI_INFO& around = m_DolMuri[m_DolMuri[c].m_LinkGroup[0].m_nGroupIndex];
        // Two entries would pass for two clusters: "three stones in a bulky five: seki".
        if (HasInsideGroup(around, c)) continue;
        m_DolMuri[c].m_bInsideGroup = 1;
        Append(around.m_nInsideGroupCount, around.m_InsideGroup, {c});
    }
}

// Links c to the clusters whose stones touch its own, and to those whose area does. An enclosed cluster lies inside:
// "one stone among six points does not kill".
void CCalcEyes::SearchAllLinkGroup(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    ClearCheckMask();
    for (bool again = true; again;) {
        again = false;
        for (int p : Marked(cluster.m_StoneMap)) {
            int found = SearchFourDirLinkGroup(c, p);
            // Where stones touch, the area does not matter: "a seki without eyes".
            const bool by_stone = IsEnableGroup(found);
            // A single stone in a big eye touches none: "a big eye beats as many liberties outside".
            if (!by_stone) found = SearchFourDirLinkGroupByArea(p);
            // Each cluster is linked once: "corner: the L group with a descent, taken in the middle: dead".
            const bool listed = !IsEnableGroup(found) || found == c || GetLinkListIndex(c, found) != CALC_NONE ||
                                cluster.m_nLinkCount == CALC_LIST_MAX;
            again |= by_stone || !listed;
            if (listed) continue;
            if (AddLinkGroup(*this, c, found) == LINK_ENCLOSED) {
                DOLMURI_INFO& inside = m_DolMuri[found];
                inside.m_bInsideGroup = 1;
                for (int q : Points()) cluster.m_InsideGroupMap[q] |= inside.m_StoneMap[q];
                if (!HasInsideGroup(cluster, found))
                    Append(cluster.m_nInsideGroupCount, cluster.m_InsideGroup, {found});
                ++cluster.m_nInsideGroupNum;
            }
            if (!by_stone && m_nLinkPairCount < 64) {
                m_LinkPair[m_nLinkPairCount][0] = c;
                m_LinkPair[m_nLinkPairCount++][1] = found;
            }
        }
    }
}

int CCalcEyes::SearchFourDirLinkGroup(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int q : Around(p)) {
        if (StoneAt(q) != GetAntiColor(cluster.m_nColor) || cluster.m_AreaMap[q] || m_CheckMask[SEEN][q]) continue;
        m_CheckMask[SEEN][q] = 1;
        return GetLinkGroupByStone(c, q);
    }
    return CALC_NONE;
}

int CCalcEyes::SearchFourDirLinkGroupByArea(int p) {
    for (int q : Around(p)) {
        if (!IsEnablePoint(q) || m_DolMuriIndexMap[q] == m_DolMuriIndexMap[p] || m_CheckMask[SEEN][q]) continue;
        m_CheckMask[SEEN][q] = 1;
        return m_DolMuriIndexMap[q];
    }
    return CALC_NONE;
}

// Whether the stone at p touches no stone of c's colour but those of c: "a big eye beats as many liberties outside".
// Diagonal stones touch across two empty points.
int CCalcEyes::IsRoundStoneCheck(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int q : AllAround(p)) {
        if (StoneAt(q) != cluster.m_nColor || cluster.m_StoneMap[q]) continue;
        // Another cluster touches it as well: "a seki with one eye each".
        if (IsDirPoint(p, q) || IsOpenDiagonal(p, q)) return 0;
    }
    return 1;
}

void CCalcEyes::DeleteAllLinkGroupInfo(int c) {
    for (int i = 0; i < m_nDolMuriCount; ++i) {
        DOLMURI_INFO& cluster = m_DolMuri[i];
        if (const int link = GetLinkListIndex(i, c); link != CALC_NONE) {
            RemoveEntry(cluster.m_nLinkCount, cluster.m_LinkGroup, link);
            const int around = cluster.m_LinkGroup[0].m_nGroupIndex;
            if (cluster.m_nLinkCount == 1 && i < around && !HasInsideGroup(m_DolMuri[around], i)) {
                Append(m_DolMuri[around].m_nInsideGroupCount, m_DolMuri[around].m_InsideGroup, {i});
                ++m_DolMuri[around].m_nInsideGroupNum;
            }
        }
        for (int link = cluster.m_nCrossLinkCount - 1; link >= 0; --link) {
            if (cluster.m_CrossLink[link].m_nGroup == c) {
                RemoveEntry(cluster.m_nCrossLinkCount, cluster.m_CrossLink, link);
            }
        }
    }
}

// Diagonal links between clusters of one colour

// Links c to the clusters of its colour that stand diagonal to it.
void CCalcEyes::SearchAllCrossLinkGroup(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    ClearCheckMask();
    for (bool again = true; again;) {
        again = false;
        for (int p : Marked(cluster.m_StoneMap)) {
            CROSS_LINK_INFO link{};
            int stone = 0;
            link.m_nGroup = SearchFourDirCrossLinkGroup(c, p, &stone);
            if (IsEnableGroup(link.m_nGroup)) {
                const auto [a, b] = Between(p, stone);
                link.m_nOwnStone = p;
                link.m_nOtherStone = stone;
                link.m_bOneEmpty = OrgStoneAt(a) == NO_STONE || OrgStoneAt(b) == NO_STONE;
            } else {
                link.m_nGroup = SearchFourDirCrossLinkGroupByArea(p);
            }
            // The cluster itself is no link: "four points that their owners fill in the end".
            if (!IsEnableGroup(link.m_nGroup) || link.m_nGroup == c) continue;
            if (m_DolMuri[link.m_nGroup].m_nColor != cluster.m_nColor) continue;
            again = true;
            ++cluster.m_nCrossLinkNum;
            const bool listed = AnyOf(Entries(cluster.m_nCrossLinkCount, cluster.m_CrossLink),
                                      [&](const CROSS_LINK_INFO& entry) { return entry.m_nGroup == link.m_nGroup; });
            if (!listed) Append(cluster.m_nCrossLinkCount, cluster.m_CrossLink, link);
        }
    }
}

int CCalcEyes::SearchFourDirCrossLinkGroup(int c, int p, int* stone) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int q : Diagonals(p)) {
        if (StoneAt(q) != cluster.m_nColor || cluster.m_AreaMap[q] || m_CheckMask[SEEN][q]) continue;
        m_CheckMask[SEEN][q] = 1;
        *stone = q;
        return GetLinkGroupByStone(c, q);
    }
    return CALC_NONE;
}

int CCalcEyes::SearchFourDirCrossLinkGroupByArea(int p) {
    for (int q : Around(p)) {
        if (!IsEnablePoint(q) || m_DolMuriIndexMap[q] != m_DolMuriIndexMap[p] || m_CheckMask[SEEN][q]) continue;
        m_CheckMask[SEEN][q] = 1;
        return m_DolMuriIndexMap[q];
    }
    return CALC_NONE;
}

int CCalcEyes::IsSameColorOneSideDoubleCrossEnableGroup(int c, int p, int colour) {
    return IsDiagonalPair(p, [&](int q) {
        const int t = StoneAt(q) == colour ? GetLinkGroupByStone(c, q) : int{CALC_NONE};
        return IsEnableGroup(t) && !m_DolMuri[t].m_bDead;
    });
}
