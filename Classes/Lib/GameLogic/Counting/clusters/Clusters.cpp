#include <array>
#include <numeric>
#include <utility>

#include "GameLogic/Counting/clusters/Clusters.h"

// Stage 2: stones of one colour that hang together, also diagonally across two empty points, make a cluster with the
// empty points that they own.

// Masks of a cluster that is being grown
enum { GROW_AREA = 1, GROW_LIBERTIES = 4, GROW_ORG_LIBERTIES = 7 };

void CCalcClusters::CalcProcess2() {
    for (int p : Points()) {
        // Each cluster is grown once. Otherwise copies of the large ones would push a small one out of the table:
        // "no eyes, two liberties against three". An empty point would make a cluster without a colour:
        // "corner: the L group: dead".
        if (m_DolMuriDoneMap[p] || StoneAt(p) == NO_STONE) continue;
        m_nCheckPoint = p;
        m_nCheckColor = StoneAt(p);
        ClearCheckMask();
        m_CheckMask[GROWN_STONES][p] = 1;
        SetCheckCurDolMuri();
    }
    SortDolMuri();
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        if (m_DolMuri[c].m_nStoneCount == 1) SmallStoneGroupToBigGroupSub(c);
    }

    // A single stone that has just joined a big cluster still has a cluster of its own, which is deleted.
    const auto share_a_stone = [this](int a, int b) {
        return AnyOf(Marked(m_DolMuri[a].m_StoneMap), [&](int p) { return m_DolMuri[b].m_StoneMap[p] != 0; });
    };
    for (int i = 0; i < m_nDolMuriCount; ++i) {
        for (int l = i + 1; l < m_nDolMuriCount && !m_DolMuri[i].m_bDelete; ++l) {
            m_DolMuri[i].m_bDelete = share_a_stone(i, l);
        }
    }
    DeleteMarkedDolMuri();
}

// Grows the cluster of the stone at m_nCheckPoint and enters it in the table. See
// "corner: the L group with two legs: alive".
void CCalcClusters::SetCheckCurDolMuri() {
    const uint8_t* stones = m_CheckMask[GROWN_STONES];
    uint8_t* area = m_CheckMask[GROW_AREA];
    uint8_t* liberties = m_CheckMask[GROW_LIBERTIES];
    uint8_t* org_liberties = m_CheckMask[GROW_ORG_LIBERTIES];
    CheckFourDirFlag1SelfCall(m_nCheckPoint, 0, 300);
    area[m_nCheckPoint] = 1;
    FloodMask(area, [this](int p) { CheckFourDirFlag2(p); });
    for (int p : Marked(stones)) {
        m_DolMuriDoneMap[p] = 1;
        for (int q : Around(p)) {
            if (StoneAt(q) == NO_STONE) liberties[q] = 1;
            if (OrgStoneAt(q) == NO_STONE) org_liberties[q] = 1;
        }
    }

    DOLMURI_INFO* cluster = NewDolMuri(CountMask(stones), CountMask(liberties));
    if (cluster) {
        cluster->m_nColor = m_nCheckColor;
        cluster->m_nBothLibertyCount = cluster->m_nLibertyCount + CountMask(org_liberties);
        cluster->m_nAreaEmptyCount = CountMask(area) - cluster->m_nStoneCount;
        cluster->m_nOtherAtariCount = IsOtherColorStoneDansuCheck(m_nCheckColor);
        for (int p : Points()) {
            cluster->m_AreaMap[p] = area[p];
            cluster->m_StoneMap[p] = area[p] && stones[p];
            cluster->m_EmptyMap[p] = area[p] && !stones[p];
            cluster->m_LibertyMap[p] = cluster->m_RaceLibertyMap[p] = liberties[p];
        }
    }
    ClearCheckMask();
}

// A cleared record for a cluster of that size, null if there is no room. A full table gives up its smallest cluster for
// a larger one. The stones of a cluster without a record count with the area around them. See
// "corner: the L group: dead".
DOLMURI_INFO* CCalcClusters::NewDolMuri(int stones, int liberties) {
    DOLMURI_INFO* place = &m_DolMuri[m_nDolMuriCount];
    if (m_nDolMuriCount < CALC_GROUP_MAX) {
        ++m_nDolMuriCount;
    } else {
        place =
            std::min_element(m_DolMuri, m_DolMuri + CALC_GROUP_MAX,
                             [](const DOLMURI_INFO& a, const DOLMURI_INFO& b) { return DolMuriCompare(&a, &b) < 0; });
        if (std::pair(stones, liberties) <= std::pair(place->m_nStoneCount, place->m_nLibertyCount)) return nullptr;
    }
    std::memset(place, 0, sizeof *place);
    place->m_nStoneCount = stones;
    place->m_nLibertyCount = liberties;
    return place;
}

// Adds what lies around p: stones of the cluster, and the empty points that it owns, because its eyes are looked for
// among them. See "corner: the L group: dead" and "corner: the L group with two legs: alive".
void CCalcClusters::CheckFourDirFlag2(int p) {
    uint8_t* stones = m_CheckMask[GROWN_STONES];
    uint8_t* area = m_CheckMask[GROW_AREA];
    for (int q : Around(p)) {
        const int stone = StoneAt(q);
        if (stone == m_nCheckColor) {
            stones[q] = area[q] = 1;
        } else if (stone == NO_STONE && m_RoundPower[q].m_nOwner == m_nCheckColor) {
            const int attacker = m_DansuPointColorMap[q];
            const bool pressed =
                m_DansuPointMap[q] && attacker != m_nCheckColor && GetRoundEmtpyResult(q, attacker) >= 4;
            if (!pressed) area[q] = 1;
        }
    }
    if (StoneAt(p) == NO_STONE) return;
    for (int q : Diagonals(p)) {
        if (StoneAt(q) == m_nCheckColor && IsOpenDiagonal(p, q)) stones[q] = area[q] = 1;
    }
}

// How many liberties there are where the other side gives atari and this one does not
int CCalcClusters::IsOtherColorStoneDansuCheck(int colour) {
    const CCalcLend lend(this);
    return CountIf(Points(), [&](int p) {
        int stones = 0;
        return m_CheckMask[GROW_LIBERTIES][p] && StoneAt(p) == NO_STONE && IsTwoColorStoneAttach(p) &&
               m_pBadukEngine->CheckDansuInputStone(p, GetAntiColor(colour), &stones) &&
               !m_pBadukEngine->CheckDansuInputStone(p, colour, &stones);
    });
}

int CCalcClusters::IsTwoColorStoneAttach(int p) {
    int stones[4] = {};
    for (int q : AllAround(p)) ++stones[StoneAt(q)];
    return stones[BLACK_STONE] >= 2 && stones[WHITE_STONE] >= 2;
}

// The table is sorted by size, smallest first, so that what lies inside comes before what surrounds it. See
// "three stones in a bulky five: seki".

int CCalcClusters::DolMuriCompare(const void* a, const void* b) {
    const auto &one = *static_cast<const DOLMURI_INFO*>(a), &two = *static_cast<const DOLMURI_INFO*>(b);
    return one.m_nStoneCount != two.m_nStoneCount ? one.m_nStoneCount - two.m_nStoneCount
                                                  : one.m_nLibertyCount - two.m_nLibertyCount;
}

// Equal clusters keep their order.
void CCalcClusters::SortDolMuri() {
    std::array<int, CALC_GROUP_MAX> order;
    std::iota(order.begin(), order.end(), 0);
    std::stable_sort(order.begin(), order.begin() + m_nDolMuriCount,
                     [this](int a, int b) { return DolMuriCompare(&m_DolMuri[a], &m_DolMuri[b]) < 0; });
    for (int i = 0; i < m_nDolMuriCount; ++i) {
        int from = order[i];
        while (from < i) from = order[from];  // it has changed places already
        if (from == i) continue;
        auto* one = reinterpret_cast<char*>(&m_DolMuri[i]);
        std::swap_ranges(one, one + sizeof(DOLMURI_INFO), reinterpret_cast<char*>(&m_DolMuri[from]));
    }
}

// Removes the marked clusters and moves the others up. Otherwise the last ones would be cut off, such as Black's in
// "corner: three in a row, taken in the middle: dead".
void CCalcClusters::DeleteMarkedDolMuri() {
    int kept = 0;
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        if (m_DolMuri[c].m_bDelete) continue;
        if (kept != c) m_DolMuri[kept] = m_DolMuri[c];
        ++kept;
    }
    m_nDolMuriCount = kept;
}

int CCalcClusters::GetRoundEmtpyResult(int p, int colour) {
    return CountIf(AllAround(p), [&](int q) { return StoneAt(q) == NO_STONE && m_RoundPower[q].m_nOwner == colour; });
}
