#include "GameLogic/Counting/clusters/Clusters.h"

// Stage 3: clusters with hardly a liberty are dead at first sight. The cluster that surrounds them takes in their
// stones and points.

enum { NEAR_FRIEND = 0 };  // a plane of m_CheckMask

void CCalcClusters::CalcProcess3() {
    m_nPrevDolMuriCount = 0;
    std::memset(m_PrevDolMuri, 0, sizeof m_PrevDolMuri);
    SortDolMuri();
    int before = m_nDolMuriCount;
    for (int round = 0;; ++round) {
        for (int c = 0; c < m_nDolMuriCount && !ConfirmDeathFlag(c);) ++c;
        AddAndDeleteDolMuri();
        for (int c = m_nDolMuriCount - 1; c > 0; --c) {
            if (c < m_nDolMuriCount) DeleteAllPrevByNext(c);
        }
        if (m_nDolMuriCount == before || round >= 2 * m_nDolMuriCount) break;
        before = m_nDolMuriCount;
    }
    MakeDolMuriMapInfo1();
}

// If the cluster is dead at first sight, grows the cluster around it anew, through its stones.
int CCalcClusters::ConfirmDeathFlag(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int colour = cluster.m_nColor, stones = cluster.m_nStoneCount;
    const auto is_stone = [&](int p) { return cluster.m_StoneMap[p] != 0; };
    // A cluster with more liberties may live. Later stages judge it: "corner: the L group with two legs: alive".
    if (cluster.m_nLibertyCount > 2) return 0;
    if (cluster.m_nLibertyCount == 2) {
        // Both liberties may be eyes: "an inner eye past one stone of the other side".
        if (stones >= 3) return 0;
        if (stones == 1 &&
            AnyOf(Marked(cluster.m_StoneMap), [&](int p) { return GetSideOurColorStone(c, p, colour) > 1; }))
            return 0;
        if (stones == 2 &&
            (CountIf(CORNER_EDGE_ARRAY2, is_stone) >= 2 ||
             AnyOf(Marked(cluster.m_StoneMap), [&](int p) { return IsSameColorOneSideDoubleCrossPoint(p, colour); }) ||
             IsAllSelfDeadPointPrevCheck(c) || GetRoundTracePointCount(c) > 1 || GetAllRoundEmptyByThisGroup(c) > 0))
            return 0;
    }
    if (cluster.m_nBothLibertyCount >= 3 && stones >= 5 && (stones > 9 || AnyOf(CORNER_EDGE_ARRAY3, is_stone)))
        return 0;

    // Copied first, because growing the cluster around changes the table, this record included.
    BytePlane area;
    for (int p = 0; p < CALC_POINT_MAX; ++p) {
        area[p] = cluster.m_StoneMap[p] || cluster.m_EmptyMap[p];
        if (cluster.m_StoneMap[p]) {
            m_DeadStoneMap[p] = m_ConfirmDeadMap[p] = 1;
            m_ConfirmDeadColorMap[p] = m_pBadukPan->m_Color[p];
        } else if (cluster.m_EmptyMap[p]) {
            m_DeadAreaMap[p] = 1;
        }
    }
    const bool grown = AnyOf(Marked(area), [&](int p) { return SearchRoundFourDir(p, colour) != 0; });
    SortDolMuri();
    return grown;
}

// Counts the liberties of a stone that touch stones of the colour outside its own cluster. If the stone is on the first
// line, those that touch such stones diagonally count again.
int CCalcClusters::GetSideOurColorStone(int c, int stone, int colour) {
    int count = 0;
    for (int q : Around(stone)) {
        if (StoneAt(q) != NO_STONE) continue;
        count += GetSideOurColorStoneBySub(c, stone, q, colour);
        if (IsSidePoint(stone)) count += GetSideOurColorStoneBySub2(c, stone, q, colour);
    }
    return count;
}

int CCalcClusters::GetSideOurColorStoneBySub(int c, int stone, int p, int colour) {
    return AnyOf(Around(p), [&](int q) { return q != stone && StoneAt(q) == colour && !m_DolMuri[c].m_StoneMap[q]; });
}

int CCalcClusters::GetSideOurColorStoneBySub2(int c, int stone, int p, int colour) {
    return AnyOf(Diagonals(p),
                 [&](int q) { return q != stone && StoneAt(q) == colour && !m_DolMuri[c].m_StoneMap[q]; });
}

// Whether the other side would be in atari, or captured, on each liberty of the cluster
int CCalcClusters::IsAllSelfDeadPointPrevCheck(int c) {
    const int other = GetAntiColor(m_DolMuri[c].m_nColor);
    const CCalcLend lend(this);
    return !AnyOf(Points(), [&](int p) {
        return m_DolMuri[c].m_LibertyMap[p] && !m_pBadukEngine->CheckSelfCapture(p, other) &&
               !m_pBadukEngine->CheckSelfDeathPos(p, other, nullptr);
    });
}

// How many points beside c there are from which its colour starts a chase
int CCalcClusters::GetRoundTracePointCount(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Points(), [&](int p) {
        return m_DansuChaseMap[p] == 1 && m_DansuChaseColorMap[p] == cluster.m_nColor &&
               AnyOf(Around(p), [&](int q) { return cluster.m_StoneMap[q] != 0; });
    });
}

// How many empty points around the cluster touch a larger cluster of its colour with more liberties
int CCalcClusters::GetAllRoundEmptyByThisGroup(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    ClearCheckMask();
    for (int p : Marked(cluster.m_StoneMap)) {
        for (int q : AllAround(p)) {
            if (OrgStoneAt(q) != NO_STONE || IsSidePoint(q) || m_FillMarkMap[q] || m_DansuEscapeMap[q]) continue;
            if (GetAllRoundEmptyByThisGroupSub(c, q)) m_CheckMask[NEAR_FRIEND][q] = cluster.m_RoundEmptyMap[q] = 1;
        }
    }
    return CountMask(m_CheckMask[NEAR_FRIEND]);
}

// How many stones of larger clusters of the same colour, with more liberties, touch p
int CCalcClusters::GetAllRoundEmptyByThisGroupSub(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Around(p), [&](int q) {
        if (OrgStoneAt(q) != cluster.m_nColor || cluster.m_StoneMap[q]) return false;
        const int friendly = GetLinkGroupByStone(c, q);
        return friendly != CALC_NONE && cluster.m_nStoneCount < m_DolMuri[friendly].m_nStoneCount &&
               cluster.m_nLibertyCount < m_DolMuri[friendly].m_nLibertyCount;
    });
}

int CCalcClusters::IsSameColorOneSideDoubleCrossPoint(int p, int colour) {
    return IsDiagonalPair(p, [&](int q) { return StoneAt(q) == colour; });
}
