#include <array>

#include "GameLogic/Counting/clusters/Clusters.h"

// Maps of which cluster has a point, and as what. They are snapshots, not kept up to date. See
// "corner: the L group with two legs: alive".

static void WriteMaps(BytePlane (&maps)[8], const DOLMURI_INFO& cluster, int index) {
    const std::pair<int, const uint8_t*> copies[] = {
        {MAP_AREA, cluster.m_AreaMap},      {MAP_STONE, cluster.m_StoneMap},
        {MAP_EMPTY, cluster.m_EmptyMap},    {MAP_INSIDE_STONE, cluster.m_InsideStoneMap},
        {MAP_ABLE, cluster.m_AbleEmptyMap}, {MAP_ABLE2, cluster.m_AbleEmptyMap2}};
    for (int p : MARKED_POINTS{cluster.m_AreaMap}) {
        maps[MAP_GROUP][p] = static_cast<uint8_t>(index);
        maps[MAP_COLOR][p] = static_cast<uint8_t>(cluster.m_nColor);
    }
    for (const auto& [map, plane] : copies) {
        for (int p : MARKED_POINTS{plane}) maps[map][p] = plane[p];
    }
}

// Made after stage 3. A point that belongs to no cluster goes to the one that surrounds it most.
void CCalcClusters::MakeDolMuriMapInfo1() {
    std::memset(m_MapInfo1, 0, sizeof m_MapInfo1);
    for (int p : Points()) m_MapInfo1[MAP_GROUP][p] = NO_CLUSTER_BYTE;
    for (int c = 0; c < m_nDolMuriCount; ++c) WriteMaps(m_MapInfo1, m_DolMuri[c], c);

    bool open = true;
    for (int round = 0; open && round < 6; ++round) {
        open = false;
        for (int p : Points()) {
            if (m_MapInfo1[MAP_AREA][p]) continue;
            const int c = GetMaxGroupNum(p);
            if (!IsEnableGroup(c)) {
                open = true;
                continue;
            }
            m_MapInfo1[MAP_AREA][p] = m_MapInfo1[MAP_EMPTY][p] = 1;
            m_MapInfo1[MAP_GROUP][p] = static_cast<uint8_t>(c);
            m_MapInfo1[MAP_COLOR][p] = static_cast<uint8_t>(m_DolMuri[c].m_nColor);
            m_DolMuri[c].m_AreaMap[p] = m_DolMuri[c].m_EmptyMap[p] = 1;
        }
    }
}

// The cluster that has most of the points around p and of those one step further in the same directions
int CCalcClusters::GetMaxGroupNum(int p) {
    std::array<int, CALC_GROUP_MAX> votes = {};
    const auto vote = [&](int q) {
        if (IsEnablePoint(q) && m_MapInfo1[MAP_GROUP][q] < CALC_GROUP_MAX) ++votes[m_MapInfo1[MAP_GROUP][q]];
    };
    for (int q : AllAround(p)) {
        if (!IsEnablePoint(q)) continue;
        vote(q);
        vote(2 * q - p);
    }
    const auto most = std::max_element(votes.begin(), votes.end());
    return *most == 0 ? int{CALC_NONE} : static_cast<int>(most - votes.begin());
}

static void MakeMaps(CCalcClusters& engine, BytePlane (&maps)[8]) {
    ClearMask(engine.m_FinalColorMap);
    ClearMask(engine.m_FinalDeadMap);
    std::memset(maps, 0, sizeof maps);
    for (int c = 0; c < engine.m_nDolMuriCount; ++c) WriteMaps(maps, engine.m_DolMuri[c], c);
}

void CCalcClusters::MakeDolMuriMapInfo2() { MakeMaps(*this, m_MapInfo2); }

void CCalcClusters::MakeDolMuriMapInfo3() { MakeMaps(*this, m_MapInfo3); }
