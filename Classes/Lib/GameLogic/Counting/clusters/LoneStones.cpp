#include <cstdlib>

#include "GameLogic/Counting/clusters/Clusters.h"

// A single stone joins a big cluster of its colour that it reaches with a jump over empty points. Whether a cluster is
// big depends on its stones and its empty points.

namespace {

bool IsBig(const DOLMURI_INFO& cluster) {
    const int empties = cluster.m_nAreaEmptyCount, stones = cluster.m_nStoneCount;
    return stones > 2 * empties || (empties >= 9 && stones > empties);
}

// Whether an empty point comes more than three indices after the first one. `size` is the number of all points, where
// the width of the board would make more sense, so nearly every area with two rows counts as spread. It stays like this
// because some counts rely on it: one in about 3,000.
bool IsSpread(const DOLMURI_INFO& cluster, std::span<const int> points) {
    const int size = static_cast<int>(points.size());
    int first = 0;
    for (int p : points) {
        if (!cluster.m_EmptyMap[p]) continue;
        if (first == 0) first = p;
        if (std::abs(first % size - p % size) > 3 || std::abs(first / size - p / size) > 3) return true;
    }
    return false;
}

}  // namespace

// The single stone of c and the point that links it join the big cluster.
int CCalcClusters::SmallStoneGroupToBigGroupSub(int c) {
    const auto points = Points();
    const auto stone = std::find_if(points.begin(), points.end(), [&](int p) { return m_DolMuri[c].m_StoneMap[p]; });
    if (stone == points.end()) return 0;
    int link = 0;
    const int big = GetBigRoundGroupNum(c, *stone, &link);
    if (!IsEnableGroup(big)) return 0;

    for (int p : {*stone, link}) m_DolMuri[big].m_AreaMap[p] = m_DolMuri[big].m_StoneMap[p] = 1;
    m_DolMuri[big].m_nStoneCount += 2;
    const CCalcLend lend(this);
    m_pBadukEngine->CalcAddStone(link, m_DolMuri[c].m_nColor, false);
    return 1;
}

int CCalcClusters::GetBigRoundGroupNum(int c, int p, int* link) {
    const int w = m_nWidth, colour = StoneAt(p);
    const auto is_free = [this](int q) { return StoneAt(q) == NO_STONE && OrgStoneAt(q) == NO_STONE; };
    const auto target = [&](int q) {
        return StoneAt(q) == colour && OrgStoneAt(q) != NO_STONE ? GetLinkGroupByStone(c, q) : int{CALC_NONE};
    };

    // One empty point between, but no stone: "one stone among six points does not kill"
    const int steps[][2] = {{1, 2},       {-1, -2},    {w, 2 * w}, {-w, -2 * w}, {1, -w + 1},  {1, w + 1},
                            {-1, -w - 1}, {-1, w - 1}, {w, w - 1}, {w, w + 1},   {-w, -w + 1}, {-w, -w - 1}};
    for (const auto& [over, to] : steps) {
        if (!is_free(p + over)) continue;
        *link = p + over;
        const int big = target(p + to);
        if (big == CALC_NONE) continue;
        const DOLMURI_INFO& cluster = m_DolMuri[big];
        if (cluster.m_nAreaEmptyCount < (IsSidePoint(p + to) ? 6 : 7)) continue;
        if (cluster.m_nAreaEmptyCount > 15 || IsBig(cluster)) return big;
    }

    // A knight's move. The link becomes a stone of the big cluster. If it already were a stone of another cluster, the
    // smaller of the two clusters would be deleted: "13 lines, dead stones on both sides".
    const int moves[][3] = {{1, w + 1, w + 2},     {1, -w + 1, -w + 2},      {-1, w - 1, w - 2},
                            {-1, -w - 1, -w - 2},  {-w, -w + 1, -2 * w + 1}, {-w, -w - 1, -2 * w - 1},
                            {w, w - 1, 2 * w - 1}, {w, w + 1, 2 * w + 1}};
    for (const auto& [over, next, to] : moves) {
        if (!is_free(p + over) || !is_free(p + next)) continue;
        *link = p + next;
        const int big = target(p + to);
        if (big != CALC_NONE && m_DolMuri[big].m_nAreaEmptyCount >= 7 && IsBig(m_DolMuri[big])) return big;
    }
    return IsSidePoint(p) && m_DolMuri[c].m_nLibertyCount == 3 ? GetElepantRunPos(c, p, link) : int{CALC_NONE};
}

// Along the first line: two empty points, then a stone there or one line higher. See
// "a big eye beats as many liberties outside".
int CCalcClusters::GetElepantRunPos(int c, int p, int* link) {
    const int colour = m_DolMuri[c].m_nColor, inward = Inward(p), along = Perpendicular(inward);
    const auto is_open = [&](int q) {
        return StoneAt(q) == NO_STONE && OrgStoneAt(q) == NO_STONE && !m_SSangLipMap[q] &&
               !IsCheckHoGuPointOnly(q, GetAntiColor(colour));
    };
    const auto takes = [&](int q, int least) {
        const int big = StoneAt(q) == colour ? GetLinkGroupByStone(c, q) : int{CALC_NONE};
        if (big == CALC_NONE) return int{CALC_NONE};
        const DOLMURI_INFO& cluster = m_DolMuri[big];
        const int empties = cluster.m_nAreaEmptyCount;
        return (empties >= 7 && IsBig(cluster)) || (empties >= least && IsSpread(cluster, Points())) ? big
                                                                                                     : int{CALC_NONE};
    };
    for (int step : {along, -along}) {
        if (!is_open(p + step) || !is_open(p + 2 * step)) continue;
        int big = takes(p + 3 * step, 5);
        if (big == CALC_NONE) big = takes(p + 3 * step + inward, 6);
        if (big == CALC_NONE) continue;
        *link = p + 2 * step;
        return big;
    }
    return CALC_NONE;
}
