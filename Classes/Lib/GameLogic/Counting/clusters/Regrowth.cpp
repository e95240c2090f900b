#include "GameLogic/Counting/clusters/Clusters.h"

// Grows the cluster around dead stones anew, through them. It goes to m_PrevDolMuri first and from there into the
// table, where it replaces every cluster that it covers.

// Masks of the cluster that is being grown
enum { REGROW_STONES = 0, REGROW_EMPTY = 1, REGROW_INSIDE = 2, REGROW_AREA = 3 };

// Begins at the nearest stone of the other side in the row or column of p.
int CCalcClusters::SearchRoundFourDir(int p, int deadColour) {
    m_nReCheckColor = GetAntiColor(deadColour);
    for (int distance = 1; distance <= 4; ++distance) {
        for (int step : {1, -1, m_nWidth, -m_nWidth}) {
            const int q = p + distance * step;
            const bool same_row = q / m_nWidth == p / m_nWidth;
            if (StoneAt(q) != m_nReCheckColor || same_row != (std::abs(step) == 1)) continue;
            ClearCheckMask();
            m_CheckMask[REGROW_AREA][q] = 1;
            return SetReCheckDolMuri(q);
        }
    }
    return 0;
}

// Grows the cluster that has the stone at start. Returns 1 if it is a new one.
int CCalcClusters::SetReCheckDolMuri(int start) {
    FloodMask(m_CheckMask[REGROW_AREA], [this](int p) { CheckFourDirFlag4(p); });

    int place = 0;
    while (place < m_nPrevDolMuriCount && !m_PrevDolMuri[place].m_StoneMap[start]) ++place;
    const bool known = place < m_nPrevDolMuriCount && place < m_nDolMuriCount;
    if (!known) place = m_nPrevDolMuriCount;
    if (place >= m_nDolMuriCount) return 0;

    DOLMURI_INFO& cluster = m_PrevDolMuri[place];
    std::memset(&cluster, 0, sizeof cluster);
    cluster.m_nColor = m_nReCheckColor;
    cluster.m_nStoneCount = CountMask(m_CheckMask[REGROW_STONES]);
    cluster.m_nLibertyCount = cluster.m_nAreaEmptyCount = CountMask(m_CheckMask[REGROW_EMPTY]);
    std::memcpy(cluster.m_AreaMap, m_CheckMask[REGROW_AREA], sizeof(BytePlane));
    std::memcpy(cluster.m_StoneMap, m_CheckMask[REGROW_STONES], sizeof(BytePlane));
    std::memcpy(cluster.m_EmptyMap, m_CheckMask[REGROW_EMPTY], sizeof(BytePlane));
    std::memcpy(cluster.m_InsideStoneMap, m_CheckMask[REGROW_INSIDE], sizeof(BytePlane));
    if (known) return 0;

    ++m_nPrevDolMuriCount;
    DeletePrevDolMuriByNew(place);
    AddAndDeleteDolMuri();
    return 1;
}

// Adds what lies around p: stones of the cluster, dead stones, and the empty points that it owns, which are its eyes:
// "three points that their owners fill in the end".
void CCalcClusters::CheckFourDirFlag4(int p) {
    uint8_t* area = m_CheckMask[REGROW_AREA];
    uint8_t* inside = m_CheckMask[REGROW_INSIDE];
    for (int q : Around(p)) {
        if (!IsEnablePoint(q)) continue;
        const int stone = StoneAt(q), owner = m_RoundPower[q].m_nOwner;
        const bool dead = m_DeadStoneMap[q] || m_DeadAreaMap[q];
        if (stone == m_nReCheckColor) {
            m_CheckMask[REGROW_STONES][q] = area[q] = 1;
        } else if (stone != NO_STONE) {
            if (dead) inside[q] = area[q] = 1;
        } else {
            m_CheckMask[REGROW_EMPTY][q] = 1;
            if (owner == m_nReCheckColor || (owner == NO_COLOR && IsSideDeathStoneFirst(q))) {
                area[q] = 1;
            } else if (owner != NO_COLOR && dead) {
                inside[q] = INSIDE_EMPTY;
                area[q] = 1;
            }
        }
    }
    for (int q : Diagonals(p)) {
        if (StoneAt(q) == m_nReCheckColor && IsOpenDiagonal(p, q)) area[q] = 1;
    }
}

// Puts the clusters grown anew into the table, in place of those whose stones they have taken in. See
// "corner: the J group after the hane and the placement: dead".
void CCalcClusters::AddAndDeleteDolMuri() {
    for (int i = 0; i < m_nPrevDolMuriCount; ++i) {
        const DOLMURI_INFO& grown = m_PrevDolMuri[i];
        for (int j = i; j < m_nDolMuriCount; ++j) {
            DOLMURI_INFO& cluster = m_DolMuri[j];
            const bool shared = AnyOf(Marked(cluster.m_StoneMap), [&](int p) {
                return grown.m_StoneMap[p] || grown.m_InsideStoneMap[p] == INSIDE_STONE;
            });
            if (shared && grown.m_nStoneCount >= cluster.m_nStoneCount - 1) cluster.m_bDelete = 1;
        }
    }
    DeleteMarkedDolMuri();

    for (int j = 0; j + 1 < m_nDolMuriCount; ++j) {
        DOLMURI_INFO &one = m_DolMuri[j], &next = m_DolMuri[j + 1];
        one.m_bDelete = one.m_nStoneCount == next.m_nStoneCount && one.m_nAreaEmptyCount == next.m_nAreaEmptyCount &&
                        AnyOf(Marked(one.m_StoneMap), [&](int p) { return next.m_StoneMap[p] != 0; });
    }
    DeleteMarkedDolMuri();

    for (int i = 0; i < m_nPrevDolMuriCount; ++i) {
        const DOLMURI_INFO& grown = m_PrevDolMuri[i];
        DOLMURI_INFO* place = NewDolMuri(grown.m_nStoneCount, grown.m_nLibertyCount);
        if (place) *place = grown;
    }
    SortDolMuri();
}

// Removes the clusters that the new one covers from the table. Links still name the same clusters afterwards; links to
// a removed one point past the end of the table. See "corner: three in a row, taken in the middle: dead".
void CCalcClusters::DeletePrevDolMuriByNew(int prev) {
    const DOLMURI_INFO& grown = m_PrevDolMuri[prev];
    int place[CALC_GROUP_MAX] = {}, kept = 0;
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        DOLMURI_INFO& cluster = m_DolMuri[c];
        cluster.m_bDelete = !AnyOf(Marked(cluster.m_StoneMap),
                                   [&](int p) { return !grown.m_StoneMap[p] && !grown.m_InsideStoneMap[p]; });
        place[c] = cluster.m_bDelete ? -1 : kept++;
    }
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        for (int i = 0; i < m_DolMuri[c].m_nLinkCount; ++i) {
            int& linked = m_DolMuri[c].m_LinkGroup[i].m_nGroupIndex;
            if (IsEnableGroup(linked)) linked = place[linked] < 0 ? kept : place[linked];
        }
    }
    DeleteMarkedDolMuri();
}

// Removes every cluster that the one at `cover` covers. See "corner: the L group with two legs: alive".
void CCalcClusters::DeleteAllPrevByNext(int cover) {
    const DOLMURI_INFO& next = m_DolMuri[cover];
    for (int c = 0; c < cover; ++c) {
        DOLMURI_INFO& cluster = m_DolMuri[c];
        cluster.m_bDelete = !AnyOf(Points(), [&](int p) {
            return cluster.m_StoneMap[p] && !next.m_StoneMap[p] && next.m_InsideStoneMap[p] != INSIDE_STONE;
        });
    }
    DeleteMarkedDolMuri();
}

// Whether a dead stone or a point of a dead cluster lies beside p
int CCalcClusters::IsSideDeathStoneFirst(int p) {
    return AnyOf(Around(p), [&](int q) { return m_DeadStoneMap[q] || m_DeadAreaMap[q]; });
}
